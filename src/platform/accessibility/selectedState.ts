/** The props that announce a button as the selected one. */
export function selectedState(selected: boolean): object {
  return { 'aria-selected': selected };
}
