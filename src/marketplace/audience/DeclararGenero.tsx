import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { type DeclaredGender, GENEROS_DECLARAVEIS } from '@/rules/audience/publicoAlvo';
import { Button } from '@/ui/Button';
import { useBusy } from '@/ui/data/useBusy';
import { Pressable } from '@/ui/Pressable';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { guardarGenero } from './api';

const ROTULOS = { feminino: 'souMulher', masculino: 'souHomem', nao_dizer: 'naoDizer' } as const;

interface DeclararGeneroProps {
  visivel: boolean;
  aoFechar: () => void;
  /** Called after every attempt to save, whether it held or not. */
  aoGuardar: () => void;
}

/** Asks a client for a gender, when a therapist with a restricted audience needs to know it. */
export function DeclararGenero({ visivel, aoFechar, aoGuardar }: DeclararGeneroProps) {
  const t = useTranslations('perfil.publicoAlvo');
  const tTornar = useTranslations('clienteHome.tornar');
  const [escolha, setEscolha] = useState<DeclaredGender | null>(null);
  const [busy, run] = useBusy();

  const guardar = () =>
    run(async () => {
      if (!escolha) return;
      await guardarGenero(escolha);
      aoGuardar();
    });

  return (
    <Sheet
      visible={visivel}
      onClose={aoFechar}
      scrimCloses={false}
      label={t('declarar')}
      contentClassName="gap-3 px-6 pb-2"
    >
      <Text role="heading" aria-level={2} className="font-display text-xl">
        {t('declarar')}
      </Text>
      <Text className="text-muted text-sm">{t('declararAjuda')}</Text>
      <View className="flex-row flex-wrap gap-2">
        {GENEROS_DECLARAVEIS.map((genero) => (
          <Opcao
            key={genero}
            rotulo={t(ROTULOS[genero])}
            escolhida={genero === escolha}
            onEscolher={() => setEscolha(genero)}
          />
        ))}
      </View>
      {escolha === 'nao_dizer' && (
        <View className="rounded-xl bg-gold/10 p-3">
          <Text className="text-ink text-xs">{t('naoDizerAviso')}</Text>
        </View>
      )}
      <Button label={t('declarar')} disabled={!escolha} loading={busy} onPress={guardar} />
      <Pressable onPress={() => aoFechar()} className="min-h-11 items-center justify-center">
        <Text className="text-muted text-sm">{tTornar('cancelar')}</Text>
      </Pressable>
    </Sheet>
  );
}

function Opcao({
  rotulo,
  escolhida,
  onEscolher,
}: {
  rotulo: string;
  escolhida: boolean;
  onEscolher: () => void;
}) {
  return (
    <Pressable
      aria-selected={escolhida}
      onPress={onEscolher}
      className={cn(
        'min-h-11 justify-center rounded-xl border px-4',
        escolhida ? 'border-primary bg-primary-tint' : 'border-line bg-surface',
      )}
    >
      <Text className={cn('text-sm', escolhida ? 'font-semibold text-primary-ink' : 'text-muted')}>
        {rotulo}
      </Text>
    </Pressable>
  );
}
