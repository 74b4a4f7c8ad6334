import type * as Native from './googleSignIn';

export const configureGoogleSignIn: typeof Native.configureGoogleSignIn = () => {};

export const requestGoogleIdToken: typeof Native.requestGoogleIdToken = () =>
  Promise.reject(new Error('Google sign-in needs the phone app'));

export const signOutOfGoogle: typeof Native.signOutOfGoogle = async () => {};
