/** The props that put a view and all in it out of reach of touches and screen readers. */
export function inertState(inert: boolean): object {
  return { 'aria-hidden': inert, pointerEvents: inert ? 'none' : 'auto' };
}
