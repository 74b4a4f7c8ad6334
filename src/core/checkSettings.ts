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

/** Lists what is wrong with a build's settings, one sentence each. */
export function checkSettings(env: Record<string, string | undefined>, release: boolean): string[] {
  const missing = release ? REQUIRED_FOR_RELEASE.filter((name) => !env[name]) : [];
  const problems = missing.map((name) => `${name} is missing.`);

  for (const [name, value] of Object.entries(env)) {
    if (!value) continue;
    if (ADDRESS.test(name) && !/^https?:\/\/[^\s/]+/.test(value)) {
      problems.push(`${name} must be an http or https address.`);
    }
    if (release && SAMPLE_SWITCH.test(name)) problems.push(`${name} must not be set in a release.`);
  }
  return problems;
}
