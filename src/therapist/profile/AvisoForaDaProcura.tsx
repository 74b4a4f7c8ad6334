/*
 * Turns the reason a therapist is out of the search into a card with a title, an explanation and a
 * button that opens the matching screen. The reason is only a key into one table, so texts and
 * destinations change there and not in the component.
 */
import { useRouter } from 'expo-router';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { ForaDaProcura } from '@/rules/therapist/sentences/portas';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { areaPessoal } from './rotas';

/**
 * `desativado` and `escondido` share a title but differ in text, button and destination. Each
 * `ForaDaProcura` needs an entry, or the lookup fails the type check.
 */
const AVISOS = {
  desativado: {
    titulo: 'massagistaHome.progress.escondidoTitulo',
    corpo: 'conta.desativar.estadoOff',
    botao: 'conta.desativar.reativar',
    href: '/conta',
  },
  pausa: {
    titulo: 'massagistaHome.progress.pausaTitulo',
    corpo: 'massagistaHome.progress.pausaCorpo',
    botao: 'massagistaHome.progress.pausaCta',
    href: areaPessoal('publico'),
  },
  escondido: {
    titulo: 'massagistaHome.progress.escondidoTitulo',
    corpo: 'massagistaHome.progress.escondidoCorpo',
    botao: 'massagistaHome.progress.escondidoCta',
    href: areaPessoal('visibilidade'),
  },
} as const;

/** Says why clients do not find her, and leads to where she changes it. */
export function AvisoForaDaProcura({ motivo }: { motivo: ForaDaProcura }) {
  const t = useTranslations();
  const router = useRouter();
  const { titulo, corpo, botao, href } = AVISOS[motivo];

  return (
    <Card destacado>
      <SectionTitle hint={t(corpo)}>{t(titulo)}</SectionTitle>
      <Button label={t(botao)} onPress={() => router.push(href)} />
    </Card>
  );
}
