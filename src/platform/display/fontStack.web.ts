/** Given no stand-ins, a browser draws the scripts a face lacks in its default serif. Inter has the Cyrillic that Sora lacks. */
export const fontStack = (face: string) => `${face}, ${face.replace('Sora', 'Inter')}, system-ui, sans-serif`;
