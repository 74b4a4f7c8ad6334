import { Redirect, useLocalSearchParams } from 'expo-router';
import { useAsync } from '@/ui/data/useAsync';
import { lerIdDoSlug } from './api';
import { PerfilEmFalta } from './PerfilEmFalta';

/** Turns a shared link into the therapist's profile. */
export function PerfilPublicoPorSlug() {
  const { slug } = useLocalSearchParams<{ slug: string }>();
  const leitura = useAsync(() => lerIdDoSlug(slug), [slug]);

  if (leitura.loading || leitura.error || !leitura.data) return <PerfilEmFalta leitura={leitura} />;
  return <Redirect href={`/cliente/massagista/${leitura.data}`} />;
}
