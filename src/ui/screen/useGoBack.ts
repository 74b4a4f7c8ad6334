import { router, usePathname } from 'expo-router';
import { backFallback } from './backFallback';

/** "Back" that also works on a screen opened straight from a link or a notification. */
export function useGoBack(): () => void {
  const pathname = usePathname();
  return () => (router.canGoBack() ? router.back() : router.replace(backFallback(pathname)));
}
