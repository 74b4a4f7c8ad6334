import 'react-native-gesture-handler/jestSetup';
import './fakeLibraries';
import { nodeFetch } from './keepFetch';

globalThis.fetch = nodeFetch;

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@maplibre/maplibre-react-native', () => ({ Map: 'Map', Camera: 'Camera', Marker: 'Marker' }));
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('expo-audio', () => ({ createAudioPlayer: () => ({ play: jest.fn() }) }));
jest.mock('@shopify/react-native-skia', () => {
  const elements = ['Blur', 'Canvas', 'Circle', 'ColorMatrix', 'Group', 'Paint', 'Rect', 'Shadow'];
  return Object.fromEntries(elements.map((name) => [name, name]));
});
