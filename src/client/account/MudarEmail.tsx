import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { ErrorText } from '@/ui/form/ErrorText';
import { Field } from '@/ui/form/Field';
import { SectionTitle } from '@/ui/SectionTitle';
import { pedirMudancaDeEmail } from './api';
import { Nota } from './Nota';

const EMAIL_MAIS_CURTO = 5;

export function MudarEmail({ atual }: { atual: string }) {
  const t = useTranslations('conta.email');
  const { refreshUser } = useAuth();
  const [texto, setTexto] = useState('');
  const [estado, setEstado] = useState<'idle' | 'busy' | 'sent' | 'erro'>('idle');
  const novo = texto.trim();

  async function mudar() {
    if (novo.toLowerCase() === atual.toLowerCase()) return;
    setEstado('busy');
    const pedida = await pedirMudancaDeEmail(novo);
    setEstado(pedida ? 'sent' : 'erro');
    // The session may have ended on another device.
    if (!pedida) void refreshUser();
  }

  return (
    <Card>
      <SectionTitle hint={t('atual', { email: atual })}>{t('titulo')}</SectionTitle>
      <Field
        aria-label={t('titulo')}
        placeholder={t('placeholder')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        value={texto}
        onChangeText={setTexto}
      />
      <Button
        variant="secondary"
        tato="forte"
        label={t('mudar')}
        loading={estado === 'busy'}
        disabled={novo.length < EMAIL_MAIS_CURTO}
        onPress={mudar}
      />
      {estado === 'sent' && <Nota>{t('enviado')}</Nota>}
      <ErrorText>{estado === 'erro' && t('erro')}</ErrorText>
    </Card>
  );
}
