/** Skia reads CanvasKit while it is being imported, so the WebAssembly has to be fetched first. */
export async function prepareCanvas(): Promise<void> {
  const { LoadSkiaWeb } = await import('@shopify/react-native-skia/lib/module/web');
  await LoadSkiaWeb({ locateFile: (file: string) => `/${file}` });
}
