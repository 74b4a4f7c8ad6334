import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'expo-status-bar';

/** The `style` of what the system draws over the app: the status bar, and the buttons at the foot of some Android phones. */
export function SystemBars({ style }: { style: 'light' | 'dark' }) {
  return (
    <>
      <StatusBar style={style} />
      <NavigationBar style={style} />
    </>
  );
}
