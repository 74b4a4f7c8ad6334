import * as Apple from 'expo-apple-authentication';
import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { Platform } from 'react-native';

const OFFERED = Platform.OS === 'ios';

/** Null when the user closes Apple's dialog, and wherever Apple sign-in is not offered. */
export async function requestAppleIdToken(): Promise<{ token: string; nonce: string } | null> {
  if (!OFFERED) return null;
  // Apple signs the nonce's hash and the backend is given the nonce, so a stolen token cannot be replayed.
  const nonce = randomUUID();
  try {
    const { identityToken } = await Apple.signInAsync({
      requestedScopes: [Apple.AppleAuthenticationScope.FULL_NAME, Apple.AppleAuthenticationScope.EMAIL],
      nonce: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce),
    });
    if (!identityToken) throw new Error('Sem idToken da Apple.');
    return { token: identityToken, nonce };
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
