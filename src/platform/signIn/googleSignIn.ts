import { GoogleSignin, isErrorWithCode, statusCodes } from '@react-native-google-signin/google-signin';

let configured = false;

/** A build without client ids leaves Google unconfigured, and its sign-in then fails. */
export function configureGoogleSignIn(ids: { webClientId?: string; iosClientId?: string }): void {
  configured = Boolean(ids.webClientId);
  if (configured)
    GoogleSignin.configure({ webClientId: ids.webClientId, iosClientId: ids.iosClientId || undefined });
}

/** Null when the user closes Google's dialog. */
export async function requestGoogleIdToken(): Promise<string | null> {
  if (!configured) throw new Error('This build has no Google client id');
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  try {
    const result = await GoogleSignin.signIn();
    if (result.type === 'cancelled') return null;
    if (!result.data.idToken) throw new Error('Sem idToken do Google.');
    return result.data.idToken;
  } catch (error) {
    if (isErrorWithCode(error) && error.code === statusCodes.SIGN_IN_CANCELLED) return null;
    throw error;
  }
}

/** It never rejects. */
export async function signOutOfGoogle(): Promise<void> {
  await GoogleSignin.signOut().catch(() => {});
}
