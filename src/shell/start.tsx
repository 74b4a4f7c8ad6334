import '@expo/metro-runtime';
import { App } from 'expo-router/build/qualified-entry';
import { renderRootComponent } from 'expo-router/build/renderRootComponent';
import { finishHostedFlow } from '@/platform/browser';
import { AppBoundary } from './crash/AppBoundary';

finishHostedFlow();

// What `expo-router/entry` does, inside a boundary.
renderRootComponent(() => (
  <AppBoundary>
    <App />
  </AppBoundary>
));
