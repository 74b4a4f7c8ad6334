/** What only the owner of a hosted installation can know. Every other setting has a usable default. */
const REQUIRED_FOR_RELEASE = [
  'EXPO_PUBLIC_WEB_ORIGIN',
  'EXPO_PUBLIC_SUPABASE_URL',
  'EXPO_PUBLIC_SUPABASE_KEY',
  'EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID',
  'EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID',
  'EXPO_PUBLIC_APP_ID',
  'EXPO_PUBLIC_CONTACT_EMAIL',
];

const SAMPLE_SWITCH = /^EXPO_PUBLIC_(DEMO|WEB_PREVIEW|PREVIEW_.+)$/;
const ADDRESS = /^EXPO_PUBLIC_.+_(URL|ORIGIN)$/;
const SCHEME = /^(\w+):\/\/[^\s/]/;

type Env = Record<string, string | undefined>;

/**
 * The store profile is known by the name that EAS gives its builder. It cannot set `QUORELA_RELEASE`:
 * the `eas` command reads the app's config with a profile's `env` before it has fetched the settings.
 */
export const isRelease = (env: Env) => env.QUORELA_RELEASE === '1' || env.EAS_BUILD_PROFILE === 'store';

/** Lists what is wrong with a build's settings, one sentence each. */
export function checkSettings(env: Env, release: boolean): string[] {
  // Firebase's file, without which an Android app gets no push. EAS names the system that it builds for.
  const forTheSystem = env.EAS_BUILD_PLATFORM === 'android' ? ['GOOGLE_SERVICES_JSON'] : [];
  const missing = release ? [...REQUIRED_FOR_RELEASE, ...forTheSystem].filter((name) => !env[name]) : [];
  const problems = missing.map((name) => `${name} is missing.`);
  // Both systems refuse plain http to a release.
  const schemes = release ? ['https'] : ['http', 'https'];

  for (const [name, value] of Object.entries(env)) {
    if (!value) continue;
    if (ADDRESS.test(name) && !schemes.includes(SCHEME.exec(value)?.[1] ?? '')) {
      problems.push(`${name} must be an ${schemes.join(' or ')} address.`);
    }
    if (release && SAMPLE_SWITCH.test(name)) problems.push(`${name} must not be set in a release.`);
  }
  return problems;
}
