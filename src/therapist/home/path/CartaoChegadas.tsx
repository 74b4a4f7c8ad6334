import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ARTE } from '@/pass/art/arte';
import type { Chegadas } from '@/pass/replies';
import { Text } from '@/ui/Text';
import { CartaoDoCaminho, Destaque, NotaDoCaminho } from './CartaoDoCaminho';
import { diaEMesUtc } from './diaEMesUtc';

const MAX_ORIGENS = 6;
/** These say when before how many. */
const PERIODO_PRIMEIRO = ['ja', 'zh'];
const REDES = new Map([
  ['facebook', 'Facebook'],
  ['instagram', 'Instagram'],
  ['google', 'Google'],
  ['whatsapp', 'WhatsApp'],
]);

/** How many people reached the public profile from outside, and from where. */
export function CartaoChegadas({ chegadas: { total, completa, desde, porOrigem } }: { chegadas: Chegadas }) {
  const t = useTranslations('passe.chegadas');
  const { locale } = useLocaleControl();
  const periodo = completa ? t('janela') : t('desde', { data: diaEMesUtc(`${desde}T12:00:00Z`, locale) });

  const periodoPrimeiro = PERIODO_PRIMEIRO.includes(locale);
  const frase = t('total', { count: total });

  function nomeDe(origem: string) {
    if (origem === 'direto') return t('origem.direto');
    if (origem === 'outros' || origem === 'desconhecido') return t('origem.outros');
    return REDES.get(origem) ?? origem;
  }

  return (
    <CartaoDoCaminho kicker={t('kicker')}>
      <Destaque arte={ARTE.porta}>
        {periodoPrimeiro && <Text className="text-muted text-sm">{periodo}</Text>}
        <Text className="font-display-bold text-3xl">{total}</Text>
        <Text className="text-muted text-sm">{periodoPrimeiro ? frase : `${frase} ${periodo}`}</Text>
      </Destaque>
      {porOrigem.length === 0 ? (
        <Text className="text-sm">{t('nada')}</Text>
      ) : (
        <View className="flex-row flex-wrap gap-2">
          {porOrigem.slice(0, MAX_ORIGENS).map(({ origem, n }) => (
            <View
              key={origem}
              className="max-w-full rounded-full border border-line bg-surface-2 px-3 py-1.5"
            >
              <Text className="text-caption">
                {`${nomeDe(origem)} · `}
                <Text className="font-bold text-caption">{n}</Text>
              </Text>
            </View>
          ))}
        </View>
      )}
      <NotaDoCaminho>{t('nota')}</NotaDoCaminho>
    </CartaoDoCaminho>
  );
}
