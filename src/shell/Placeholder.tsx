import { usePathname } from 'expo-router';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';

/** Stands in for a screen that is not built yet. */
export function Placeholder() {
  return (
    <Screen>
      <TopBar title={usePathname()} />
    </Screen>
  );
}
