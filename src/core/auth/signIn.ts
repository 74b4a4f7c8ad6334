import { isAuthRetryableFetchError } from '@supabase/supabase-js';
import { newIntention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { recover } from '@/core/failures';
import { settings } from '@/core/settings';
import { requestAppleIdToken } from '@/platform/signIn/appleSignIn';
import { configureGoogleSignIn, requestGoogleIdToken } from '@/platform/signIn/googleSignIn';
import { arrumarNome } from '@/rules/text/nomes';

type RevisaoLojaRequest = { email: string; codigo: string };
type RevisaoLojaReply = { token_hash?: string };

// A success shows up as an auth event. A failure is thrown, and a dialog that the user closes is neither.

configureGoogleSignIn({ webClientId: settings.googleWebClientId, iosClientId: settings.googleIosClientId });

export async function signInWithGoogle(): Promise<void> {
  const token = await requestGoogleIdToken();
  if (!token) return;
  const { error } = await supabase.auth.signInWithIdToken({ provider: 'google', token });
  if (error) throw error;
}

export async function signInWithApple(): Promise<void> {
  const credential = await requestAppleIdToken();
  if (!credential) return;
  const { name, ...token } = credential;
  const { data, error } = await supabase.auth.signInWithIdToken({ provider: 'apple', ...token });
  if (error) throw error;
  if (name) await guardarNome(data.user.id, name).catch(recover('nome'));
}

/** Gives a profile without a name the one that came with the sign-in. */
async function guardarNome(userId: string, nome: string): Promise<void> {
  await supabase
    .from('profiles')
    .update({ full_name: arrumarNome(nome) })
    .eq('id', userId)
    .or('full_name.is.null,full_name.eq.""')
    .throwOnError();
}

export async function sendEmailOtp(email: string): Promise<void> {
  const { error } = await supabase.auth.signInWithOtp({ email, options: { shouldCreateUser: true } });
  if (error) throw error;
}

/** The stores' reviewers cannot read our e-mails: the server may trade the code it gave them for a sign-in. */
async function signInAsStoreReviewer(request: RevisaoLojaRequest): Promise<boolean> {
  const reply = await postJson<RevisaoLojaReply>('/api/app/revisao-loja', newIntention(), request);
  if (!reply.ok || !reply.token_hash) return false;
  const { error } = await supabase.auth.verifyOtp({ token_hash: reply.token_hash, type: 'email' });
  return !error;
}

export async function verifyEmailOtp(email: string, code: string): Promise<void> {
  const { error } = await supabase.auth.verifyOtp({ email, token: code, type: 'email' });
  if (!error) return;
  if (isAuthRetryableFetchError(error) || !(await signInAsStoreReviewer({ email, codigo: code })))
    throw error;
}
