import { useId } from 'react';

/** In a browser, SVG ids are global to the page: without its own id a drawing would take another's gradient. */
export function useIdDoGradiente(): string {
  return `passe${useId().replace(/[^a-z0-9]/gi, '')}`;
}
