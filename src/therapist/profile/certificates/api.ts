/*
 * Reads a therapist's certificate rows, sends a new document and makes a link to open one. Sending
 * uploads the file first, then records its path in a row, and clears the unverified rows of the
 * same type; the notice to the site goes out last and is not awaited. A failed upload or record
 * ends the send early with the reason.
 */
import { LINHA_REPETIDA } from '@/core/backend/codigosDeErro';
import { newIntention } from '@/core/backend/intentions';
import type { Failure, Outcome } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { extOf, shortId } from '@/core/files/fileNames';
import { uploadToBucket } from '@/core/files/uploadToBucket';
import { SAMPLES } from '@/core/settings';
import { SITE } from '@/marketplace/links';
import type { PickedFile } from '@/platform/files/pickers';
import { tipoReal } from '@/rules/certificates/ficheiros';
import type { CertType } from '@/rules/certificates/selos';
import type { CertSubmittedRequest } from './certificados';

/**
 * In seconds, as createSignedUrl takes it: a link works for one minute after it is made.
 */
const VALIDADE_DO_ENDERECO_S = 60;

/**
 * Newest first, because dobrarCertificados goes through the rows in the order given to settle what
 * a card shows. A failed read rejects instead of resolving with an error.
 */
export const lerCertificados = (userId: string) =>
  supabase
    .from('certifications')
    .select('type, status, document_path, rejection_reason, rejection_note')
    .eq('massagista_id', userId)
    .order('created_at', { ascending: false })
    .throwOnError();

/** The new row goes in before the ones it replaces go out, so that a failure loses nothing. */
async function registar(userId: string, type: CertType, path: string): Promise<Outcome> {
  const inserir = () =>
    supabase
      .from('certifications')
      .insert({ massagista_id: userId, type, document_path: path })
      .select('id')
      .single();
  // Verified rows are kept. The query is sent only when awaited, so a caller can still add a
  // filter to it.
  const apagarNaoVerificados = () =>
    supabase
      .from('certifications')
      .delete()
      .eq('massagista_id', userId)
      .eq('type', type)
      .neq('status', 'verified');

  const { data, error } = await inserir();
  // Only the reply may have been lost.
  const lido = data
    ? { data }
    : await supabase.from('certifications').select('id').eq('document_path', path).maybeSingle();
  // The path holds a newly made id, so a row found by it is the one just inserted. Its id is left
  // out of the delete, which would otherwise match it as unverified too.
  if (lido.data) {
    await apagarNaoVerificados().neq('id', lido.data.id);
    return 'done';
  }
  // A look-up that failed leaves the outcome unknown; one that found no row means the insert
  // failed. Past this line the insert was refused as a repeat, so the old row has to go before a
  // second try.
  if (error?.code !== LINHA_REPETIDA) return lido.error ? 'unknown' : 'failed';
  await apagarNaoVerificados();
  return (await inserir()).error ? 'failed' : 'done';
}

/** `motivo` is the storage service's own message, when it refused the file. */
export async function enviarCertificado(
  userId: string,
  type: CertType,
  escolhido: PickedFile,
): Promise<{ ok: true } | { ok: false; motivo?: string; falha?: Failure }> {
  const file = { ...escolhido, mimeType: tipoReal(escolhido.name, escolhido.mimeType) };
  // The extension falls back on the corrected type: a JPEG named digitalizacao, with no extension,
  // is stored as u1/dgert-id.jpg when the id is "id".
  const path = `${userId}/${type}-${shortId()}.${extOf(file, file.mimeType === 'image/jpeg' ? 'jpg' : 'pdf')}`;

  const upload = await uploadToBucket('certificates', path, file);
  if (!upload.ok) return upload;
  const desfecho = await registar(userId, type, path);
  if (desfecho !== 'done') return { ok: false, falha: desfecho };
  // Only a courtesy to the reviewers: the row is the record that counts.
  void postJson('/api/app/cert/submitted', newIntention(), { type } satisfies CertSubmittedRequest);
  return { ok: true };
}

export async function enderecoDoDocumento(path: string): Promise<string | null> {
  if (SAMPLES) return `${SITE}/cartao.png`;
  const { data } = await supabase.storage.from('certificates').createSignedUrl(path, VALIDADE_DO_ENDERECO_S);
  return data?.signedUrl ?? null;
}
