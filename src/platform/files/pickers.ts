import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';

export type PickedFile = { uri: string; mimeType: string; name: string; size: number | null };

const IMAGE_QUALITY = 0.85;

/** Null when access to the photos is refused or the picker is closed. */
export async function pickImage(): Promise<PickedFile | null> {
  if (!(await requestMediaLibraryPermissionsAsync()).granted) return null;
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'], quality: IMAGE_QUALITY });
  const image = assets?.[0];
  if (!image) return null;
  return {
    uri: image.uri,
    mimeType: image.mimeType || 'image/jpeg',
    name: image.fileName || 'foto.jpg',
    size: image.fileSize ?? null,
  };
}

/** A picture or a PDF. Null when the picker is closed. */
export async function pickDocument(): Promise<PickedFile | null> {
  const { assets } = await getDocumentAsync({
    type: ['image/*', 'application/pdf'],
    copyToCacheDirectory: true,
  });
  const file = assets?.[0];
  if (!file) return null;
  return {
    uri: file.uri,
    mimeType: file.mimeType || 'application/pdf',
    name: file.name || 'documento',
    size: file.size ?? null,
  };
}
