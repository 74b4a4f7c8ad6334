/** ARIA lets a button be pressed, never selected. */
export function selectedState(selected: boolean): object {
  return { 'aria-selected': undefined, 'aria-pressed': selected };
}
