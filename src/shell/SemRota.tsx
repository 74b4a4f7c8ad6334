import { Redirect, usePathname } from 'expo-router';
import { useEffect } from 'react';

/** Receives every path that matches no route, such as a link to a page only the web site has. */
export function SemRota() {
  const path = usePathname();

  useEffect(() => {
    // The redirect changes the path a moment before it unmounts this screen.
    if (path !== '/') console.log(`[rota] sem casa na app: ${path} — de volta ao início`);
  }, [path]);

  return <Redirect href="/" />;
}
