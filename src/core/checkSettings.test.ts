import eas from '../../eas.json';
import { checkSettings, isRelease } from './checkSettings';

const hosted = {
  EXPO_PUBLIC_WEB_ORIGIN: 'https://quorela.example',
  EXPO_PUBLIC_SUPABASE_URL: 'https://db.quorela.example',
  EXPO_PUBLIC_SUPABASE_KEY: 'sb_publishable_x',
  EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID: 'web',
  EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID: 'ios',
  EXPO_PUBLIC_APP_ID: 'example.quorela',
  EXPO_PUBLIC_CONTACT_EMAIL: 'ola@quorela.example',
};

test('a local build needs no settings and a complete release passes', () => {
  expect(checkSettings({}, false)).toEqual([]);
  expect(checkSettings({ EXPO_PUBLIC_WEB_ORIGIN: 'http://192.168.1.5:4000' }, false)).toEqual([]);
  expect(checkSettings(hosted, true)).toEqual([]);
  expect(checkSettings({ ...hosted, EAS_BUILD_PLATFORM: 'ios' }, true)).toEqual([]);
  const android = { ...hosted, EAS_BUILD_PLATFORM: 'android' };
  expect(checkSettings(android, true)).toEqual(['GOOGLE_SERVICES_JSON is missing.']);
  expect(checkSettings({ ...android, GOOGLE_SERVICES_JSON: 'google-services.json' }, true)).toEqual([]);
});

test('of the EAS profiles, the one for the store is a release, and only once it is on the builder', () => {
  for (const [name, profile] of Object.entries(eas.build)) {
    expect(isRelease({ EAS_BUILD_PROFILE: name })).toBe(profile.distribution === 'store');
    expect(profile).not.toHaveProperty('env.QUORELA_RELEASE');
  }
});

test.each([
  ['EXPO_PUBLIC_SUPABASE_KEY', ''],
  ['EXPO_PUBLIC_WEB_ORIGIN', 'quorela.example'],
  ['EXPO_PUBLIC_SUPABASE_URL', 'http://db.quorela.example'],
  ['EXPO_PUBLIC_DEMO', '1'],
])('a release with %s="%s" is refused by name', (name, value) => {
  expect(checkSettings({ ...hosted, [name]: value }, true)).toEqual([expect.stringContaining(name)]);
});
