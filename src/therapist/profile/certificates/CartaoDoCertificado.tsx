import { use } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { CertType } from '@/rules/certificates/selos';
import { Button } from '@/ui/Button';
import { Cracha, FilaDeCrachas } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { TitleRef } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import type { Certificados, RecusaDoCertificado } from './certificados';

interface CartaoDoCertificadoProps {
  type: CertType;
  certificados: Certificados;
  aEnviar: boolean;
  destacado: boolean;
  onEnviar: (type: CertType) => unknown;
  onAbrir: (path: string) => unknown;
}

export function CartaoDoCertificado({
  type,
  certificados,
  aEnviar,
  destacado,
  onEnviar,
  onAbrir,
}: CartaoDoCertificadoProps) {
  const t = useTranslations('massagistaCert');
  const estado = certificados.certs[type];
  const verificado = certificados.verificados[type];
  const path = certificados.certPaths[type];
  const recusa = certificados.recusas[type];
  const nome = t(type === 'terapeuta' ? 'types.terapeuta.cartao' : `types.${type}.label`);
  const enviar = t(estado ? 'upload.replace' : 'upload.tenho');

  return (
    <View>
      <Card>
        <View className="gap-2">
          <Text ref={use(TitleRef)} className="font-semibold text-base">
            {nome}
          </Text>
          {estado && (
            <FilaDeCrachas>
              {verificado && (
                <Cracha tom="confirmado" icone="visto">
                  {t('status.verified')}
                </Cracha>
              )}
              {estado === 'pending' && (
                <Cracha tom="espera" icone="ampulheta">
                  {t(verificado ? 'novoEmAnalise' : 'status.pending')}
                </Cracha>
              )}
              {estado === 'rejected' && (
                <Cracha tom="alerta" icone="aviso">
                  {t('status.rejected')}
                </Cracha>
              )}
            </FilaDeCrachas>
          )}
          {recusa && <MotivoDaRecusa {...recusa} />}
          <Text className="text-muted text-sm">{t(`types.${type}.desc`)}</Text>
        </View>
        <View>
          <Button
            variant="secondary"
            label={aEnviar ? t('upload.sending') : enviar}
            rotulo={`${enviar} — ${nome}`}
            loading={aEnviar}
            onPress={() => onEnviar(type)}
          />
          {path ? (
            <Button
              variant="ghost"
              label={t('view')}
              rotulo={`${t('view')} — ${nome}`}
              onPress={() => onAbrir(path)}
            />
          ) : null}
        </View>
      </Card>
      {destacado && (
        <View className="pointer-events-none absolute inset-0 rounded-2xl border-2 border-primary" />
      )}
    </View>
  );
}

function MotivoDaRecusa({ motivo, nota }: RecusaDoCertificado) {
  const t = useTranslations('massagistaCert');
  const chave = motivo && motivo !== 'outro' && (`recusa.${motivo}` as const);
  const previsto = chave && t.has(chave) ? t(chave) : null;
  const porque = previsto ?? nota;
  if (!porque) return null;

  return (
    <View className="gap-1 rounded-xl bg-danger-tint px-3 py-2">
      <Text className="font-medium text-danger-ink text-sm">{t('recusa.porque', { motivo: porque })}</Text>
      {previsto && nota ? (
        <Text className="text-danger-ink text-sm">{t('recusa.nota', { nota })}</Text>
      ) : null}
    </View>
  );
}
