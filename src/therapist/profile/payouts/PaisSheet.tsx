import { useState } from 'react';
import { useTranslations } from '@/core/i18n/useTranslations';
import { hapticSelection } from '@/platform/haptics';
import { NOME_PAIS, PAISES_ABERTOS, type PaisAberto } from '@/rules/places/paises';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

const NOMES: Partial<Record<string, string>> = NOME_PAIS;

interface PaisSheetProps {
  valor: string;
  onEscolhe: (pais: PaisAberto) => unknown;
  ocupado: boolean;
}

/** The country of the therapist's bank account: a field, and the sheet that it opens. */
export function PaisSheet({ valor, onEscolhe, ocupado }: PaisSheetProps) {
  const t = useTranslations('massagistaPagamento');
  const { tokens } = useTheme();
  const [aberta, setAberta] = useState(false);

  function abrir() {
    hapticSelection();
    setAberta(true);
  }

  function escolher(pais: PaisAberto) {
    hapticSelection();
    setAberta(false);
    if (pais !== valor) onEscolhe(pais);
  }

  return (
    <>
      <Pressable
        semTato
        escala={0.99}
        disabled={ocupado}
        onPress={abrir}
        className={cn(
          'min-h-12 flex-row items-center gap-3 rounded-lg border border-line-input bg-surface px-4',
          ocupado && 'opacity-50',
        )}
      >
        <Text className="flex-1 font-semibold text-base text-primary-ink">{NOMES[valor] ?? valor}</Text>
        <Text className="text-muted text-sm">{t('pais.mudar')}</Text>
      </Pressable>

      <Sheet
        visible={aberta}
        onClose={() => setAberta(false)}
        title={t('pais.titulo')}
        maxHeight={0.72}
        contentClassName="gap-0 px-3"
      >
        {PAISES_ABERTOS.map((pais) => {
          const atual = pais === valor;
          return (
            <Pressable
              key={pais}
              tato="forte"
              aria-selected={atual}
              semTato
              escala={0.99}
              onPress={() => escolher(pais)}
              className={cn(
                'min-h-12 flex-row items-center justify-between rounded-xl px-3',
                atual && 'bg-primary-tint',
              )}
            >
              <Text className={cn('shrink text-base', atual && 'font-bold text-primary-ink')}>
                {NOME_PAIS[pais]}
              </Text>
              {atual && <Icon name="visto" size={18} color={tokens.primaryInk} />}
            </Pressable>
          );
        })}
      </Sheet>
    </>
  );
}
