/*
 * Shows the therapist's credits as a wallet: the total still available on top, then one box per
 * credit. Whether a credit is available, as `disponivel` tells, decides nearly everything in its
 * box: the code or a mask, the look of the badge, and the buttons to copy or share. The texts come
 * from the 'creditos' translations, apart from the name of one source.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { share } from '@/platform/share';
import { diaComAno } from '@/rules/time/emPortugues';
import { comPontos } from '@/therapist/bookings/textos';
import { useCopy } from '@/ui/actions/useCopy';
import { Cracha } from '@/ui/badges/Cracha';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { outline, path } from '@/ui/icons/icons';
import { Pressable } from '@/ui/Pressable';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { disponivel, type MilestoneCreditCarteira, saldoEur } from './creditos';

/**
 * Stands in for the code of a credit that is no longer available, so a code that can't be used is
 * neither read nor copied. Its length is fixed and doesn't follow the code's.
 */
const MASCARA = '•••• •••• ••••';
const COPIADO_MS = 1800;
/**
 * Shared by both buttons. A minimum of 45% plus `grow` lets two fit side by side with the gap and
 * fill the row; three could not.
 */
const PILULA =
  'min-h-11 min-w-[45%] grow flex-row items-center justify-center gap-1.5 rounded-full border px-3';
const PRESENTE = outline(
  path('M3 8h18v4H3zM5 12v9h14v-9M12 8v13'),
  path('M12 8C10 8 7 7.5 7 5.2 7 2.5 11 2.5 12 8c1-5.5 5-5.5 5-2.8C17 7.5 14 8 12 8z'),
);

/** Codes that pay for a massage, to use or to give away. */
export function CreditWalletCard({ credits }: { credits: readonly MilestoneCreditCarteira[] | null }) {
  const t = useTranslations('creditos');
  // Null and an empty list both leave the card out, title included.
  if (!credits?.length) return null;

  // Counts only available credits, while the list below shows the others too, so the total can be
  // lower than the sum of the badges.
  const saldo = (
    <Text className="font-semibold text-gold-ink text-sm">
      {t('saldoTotal', { amount: saldoEur(credits) })}
    </Text>
  );

  return (
    <Card>
      <SectionTitle hint={t('intro')} right={saldo}>
        {t('titulo')}
      </SectionTitle>
      {credits.map((credit) => (
        <Credito key={credit.id} credit={credit} />
      ))}
    </Card>
  );
}

function Credito({ credit }: { credit: MilestoneCreditCarteira }) {
  const t = useTranslations('creditos');
  // A second translator, because a credit from 'passe' takes its name from that feature's own
  // texts instead of a `fonte.` key.
  const passe = useTranslations('passe');
  const { source, status, code, expires_at } = credit;
  const ativo = disponivel(credit);
  /** Nothing for a state or a source that only a newer server knows. */
  const nomeDe = (chave: string) => t.has(chave) && t(chave);

  // Amounts are kept in cents, so 2500 shows as 25€. A credit with a null `expires_at` gets no
  // expiry text.
  return (
    <Caixa espaco="justo" respiro="colado">
      <View className="flex-row flex-wrap items-center justify-between gap-2">
        <Text
          selectable={ativo}
          className={cn('font-semibold text-body', ativo ? 'tracking-widest' : 'text-muted')}
        >
          {ativo ? code : MASCARA}
        </Text>
        <Cracha tom={ativo ? 'premium' : 'neutro'}>
          {comPontos(`${credit.amount_cents / 100}€`, nomeDe(`estado.${status}`))}
        </Cracha>
      </View>
      <Text className="text-muted text-xs">
        {comPontos(
          source === 'passe' ? passe('kicker') : nomeDe(`fonte.${source}`),
          expires_at && t('expira', { data: diaComAno(expires_at) }),
        )}
      </Text>
      {ativo && <GiftActions code={code} />}
    </Caixa>
  );
}

/**
 * Rendered for available credits only, so it always has a usable code to copy or to put in the
 * shared message.
 */
function GiftActions({ code }: { code: string }) {
  const t = useTranslations('creditos');
  const { tokens } = useTheme();
  // `copied` switches the label to the confirmation text; the same text is handed to `useCopy`.
  const { copied, copy } = useCopy(code, COPIADO_MS, t('copiado'));

  return (
    <View className="mt-2 flex-row flex-wrap gap-2">
      <Pressable redondo={false} onPress={copy} className={cn(PILULA, 'border-line-input bg-surface')}>
        <Text className="font-semibold text-sm">{t(copied ? 'copiado' : 'copiar')}</Text>
      </Pressable>
      <Pressable
        redondo={false}
        onPress={() => share({ message: t('partilhaTexto', { code }) })}
        className={cn(PILULA, 'border-gold/40 bg-gold-tint')}
      >
        <Icon def={PRESENTE} size={13} strokeWidth={1.9} color={tokens.ink} />
        <Text className="font-semibold text-sm">{t('oferecer')}</Text>
      </Pressable>
    </View>
  );
}
