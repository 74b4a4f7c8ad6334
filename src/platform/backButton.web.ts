import type * as Native from './backButton';

/** A page cannot take over the browser's back button; Escape is what closes things here. */
export const onBackButton: typeof Native.onBackButton = (listener) => {
  const onKeyUp = ({ key }: KeyboardEvent) => key === 'Escape' && listener();
  window.addEventListener('keyup', onKeyUp);
  return () => window.removeEventListener('keyup', onKeyUp);
};
