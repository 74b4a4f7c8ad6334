/*
 * Reads from the backend what the cards on the home page show: identity and certificate status,
 * and the credits.
 */
import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import type { PortasDaConta } from './atencao';
import type { MilestoneCreditCarteira } from './creditos';

/** Leaves out what could not be read. */
export async function lerPortas(id: string): Promise<Partial<PortasDaConta>> {
  // The two reads run side by side. The second asks only for a count, with no rows sent back.
  const [perfil, certificados] = await Promise.all([
    supabase.from('profiles').select('kyc_status').eq('id', id).single(),
    supabase
      .from('certifications')
      .select('id', { count: 'exact', head: true })
      .eq('massagista_id', id)
      .eq('status', 'verified'),
  ]);
  // A count of 0 is an answer and gives `temCertificado` false; a null count means the read failed
  // and leaves the key out.
  return {
    ...(perfil.data && { kycStatus: perfil.data.kyc_status }),
    ...(certificados.count !== null && { temCertificado: certificados.count > 0 }),
  };
}

/**
 * Newest credits first. `issued_at` only orders the rows and isn't selected, which is why the row
 * type omits it.
 */
export function lerCreditos(): Promise<MilestoneCreditCarteira[]> {
  return readAll(
    supabase
      .from('milestone_credits_carteira')
      .select('id, amount_cents, source, status, code, expires_at, em_uso')
      .order('issued_at', { ascending: false }),
    'id',
  );
}
