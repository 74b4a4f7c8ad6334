/** `inert` also takes the view out of the keyboard's tab order. */
export function inertState(inert: boolean): object {
  return { 'aria-hidden': inert, inert };
}
