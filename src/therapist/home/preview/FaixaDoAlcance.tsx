/*
 * Draws the highlighted band above a therapist's preview: one sentence on who can reach the page
 * and, below it, a bullet for each thing that is missing. Both values come from `vistaDoCliente`,
 * which fills `falta` only together with `ninguem`.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Caixa } from '@/ui/Caixa';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { VistaDoCliente } from './alcance';

/**
 * The lookup by `alcance` needs an entry for each `Alcance`, so a new reach without one fails the
 * type check.
 */
const FAIXAS = {
  procura: { icone: undefined, texto: 'kicker' },
  soPorLink: { icone: 'partilhar', texto: 'soPorLink' },
  ninguem: { icone: 'cadeado', texto: 'ninguemVe' },
} as const;

export function FaixaDoAlcance({ alcance, falta }: Omit<VistaDoCliente, 'd'>) {
  const t = useTranslations('massagistaPerfil.preview');
  const { tokens } = useTheme();
  // `texto` is shown only while `falta` is empty. With one item or more the sentence becomes
  // `ninguemVeFalta`, which leads into the bullets.
  const { icone, texto } = FAIXAS[alcance];

  return (
    <Caixa tom="destaque" espaco="justo" respiro="colado">
      <View className="flex-row items-center gap-2">
        <Icon name={icone} size={15} color={tokens.primaryInk} />
        <Text
          className={cn(
            'flex-1 text-primary-ink text-sm',
            alcance === 'ninguem' ? 'font-bold' : 'font-medium',
          )}
        >
          {t(falta.length > 0 ? 'ninguemVeFalta' : texto)}
        </Text>
      </View>
      {falta.map((item) => (
        <Text key={item} className="ps-6 text-primary-ink text-sm">{`• ${t(`falta.${item}`)}`}</Text>
      ))}
    </Caixa>
  );
}
