import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Field } from '@/ui/form/Field';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { Nota } from './Nota';
import { useEliminacao } from './useEliminacao';

export function EliminarConta({ email, onEliminada }: { email: string; onEliminada: () => Promise<void> }) {
  const t = useTranslations('conta.eliminar');
  const { fase, busy, codigo, setCodigo, codigoCompleto, pedirCodigo, verificar, eliminar } = useEliminacao(
    email,
    onEliminada,
  );

  return (
    <Caixa tom="perigo">
      <Text role="heading" aria-level={2} className="font-display text-danger-ink text-lg">
        {t('titulo')}
      </Text>
      <Text className="text-sm">{t('explica')}</Text>
      <Text className="text-muted text-xs">{t('retencao')}</Text>

      {fase === 'inicio' && (
        <Button variant="secondary" label={t('pedirEmail')} loading={busy} onPress={pedirCodigo} />
      )}
      {fase === 'enviado' && (
        <>
          <Nota>{t('emailEnviado')}</Nota>
          <Field
            aria-label={t('codigoPlaceholder')}
            placeholder={t('codigoPlaceholder')}
            inputMode="numeric"
            autoComplete="one-time-code"
            value={codigo}
            onChangeText={setCodigo}
          />
          <Button
            variant="secondary"
            label={t('verificarCodigo')}
            disabled={!codigoCompleto}
            loading={busy}
            onPress={verificar}
          />
          <Pressable semBrilho disabled={busy} className="min-h-11 justify-center" onPress={pedirCodigo}>
            <Text className="text-center text-muted text-sm underline">{t('pedirEmail')}</Text>
          </Pressable>
        </>
      )}
      {fase === 'armada' && (
        <>
          <Nota tom="perigo">{t('armada')}</Nota>
          <Pressable
            aria-label={t('botaoFinal')}
            redondo={false}
            disabled={busy}
            onPress={eliminar}
            className={cn('min-h-12 justify-center rounded-full bg-danger px-5', busy && 'opacity-50')}
          >
            <Text className="text-center font-semibold text-base text-on-danger">
              {busy ? '…' : t('botaoFinal')}
            </Text>
          </Pressable>
        </>
      )}
    </Caixa>
  );
}
