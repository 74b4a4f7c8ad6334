import { useTranslations } from '@/core/i18n/useTranslations';
import type { Formacao } from '@/rules/records/massagista';
import { Caixa } from '@/ui/Caixa';
import { Text } from '@/ui/Text';
import { Section } from './Section';

export function Formacoes({ formacoes }: { formacoes: Formacao[] }) {
  const t = useTranslations('perfil');

  return (
    <Section title={t('formacaoTitulo')}>
      {formacoes.map(({ course_name, issuer, hours, completed_on }) => {
        const detalhes = [hours && t('formacaoHoras', { h: hours }), completed_on?.slice(0, 4)].filter(
          Boolean,
        );
        return (
          <Caixa key={[course_name, issuer, completed_on].join()} respiro="colado">
            <Text className="font-semibold text-body">{`✓ ${course_name}`}</Text>
            {issuer ? <Text className="text-muted text-sm">{issuer}</Text> : null}
            {detalhes.length > 0 && <Text className="text-muted text-xs">{detalhes.join(' · ')}</Text>}
          </Caixa>
        );
      })}
      <Text className="text-muted text-xs">{t('formacaoNota')}</Text>
    </Section>
  );
}
