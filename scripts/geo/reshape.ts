import { applyCommands } from 'mapshaper';

/** Runs mapshaper commands, which must end in `-o`, over JSON inputs and parses what they write. */
export async function reshape<T>(commands: string, input: Record<string, unknown>): Promise<T> {
  const [output] = Object.values(await applyCommands(`-quiet ${commands}`, input));
  return JSON.parse(String(output));
}
