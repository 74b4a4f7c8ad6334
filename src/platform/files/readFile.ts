import { File } from 'expo-file-system';

/** The whole of a picked file. */
export async function readFile(uri: string): Promise<Uint8Array> {
  return new File(uri).bytes();
}
