/** Resolves once a module that imports Skia may be loaded. On a phone Skia is part of the app. */
export function prepareCanvas(): Promise<void> {
  return Promise.resolve();
}
