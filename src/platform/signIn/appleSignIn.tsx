import * as Apple from 'expo-apple-authentication';
import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { Platform } from 'react-native';

const OFFERED = Platform.OS === 'ios';

/** Apple tells a person's name only once, and the sign-in that it came with may fail. */
const toldNames = new Map<string, string>();

/** Null when the user closes Apple's dialog, and wherever Apple sign-in is not offered. */
export async function requestAppleIdToken(): Promise<{ token: string; nonce: string; name: string } | null> {
  if (!OFFERED) return null;
  // Apple signs the nonce's hash and the backend is given the nonce, so a stolen token cannot be replayed.
  const nonce = randomUUID();
  try {
    const { identityToken, user, fullName } = await Apple.signInAsync({
      requestedScopes: [Apple.AppleAuthenticationScope.FULL_NAME, Apple.AppleAuthenticationScope.EMAIL],
      nonce: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce),
    });
    if (!identityToken) throw new Error('Sem idToken da Apple.');
    const name = [fullName?.givenName, fullName?.middleName, fullName?.familyName].filter(Boolean).join(' ');
    if (name) toldNames.set(user, name);
    return { token: identityToken, nonce, name: toldNames.get(user) ?? '' };
  } catch (error) {
    if (error instanceof Error && 'code' in error && error.code === 'ERR_REQUEST_CANCELED') return null;
    throw error;
  }
}

/** Apple's own button. It draws nothing where Apple sign-in is not offered. */
export function AppleSignInButton({ dark, onPress }: { dark: boolean; onPress: () => void }) {
  if (!OFFERED) return null;
  return (
    <Apple.AppleAuthenticationButton
      buttonType={Apple.AppleAuthenticationButtonType.SIGN_IN}
      buttonStyle={
        dark ? Apple.AppleAuthenticationButtonStyle.WHITE : Apple.AppleAuthenticationButtonStyle.BLACK
      }
      cornerRadius={24}
      style={{ width: '100%', height: 48 }}
      onPress={onPress}
    />
  );
}
