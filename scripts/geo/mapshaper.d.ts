declare module 'mapshaper' {
  export function applyCommands(
    commands: string,
    input: Record<string, unknown>,
  ): Promise<Record<string, string | Buffer>>;
}
