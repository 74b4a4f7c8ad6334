const AREAS = ['/massagista', '/cliente', '/comunidade', '/admin'] as const;

/** Where "back" leads from `pathname` when there is no history: the area's home, or from there the landing. */
export function backFallback(pathname: string) {
  const [, area, page] = pathname.split('/');
  return (page && AREAS.find((home) => home === `/${area}`)) || '/';
}
