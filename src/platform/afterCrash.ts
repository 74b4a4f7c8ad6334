/** Gives the app another try after a render has thrown. `redraw` mounts again what failed. */
export function retryAfterCrash(redraw: () => void): void {
  redraw();
}
