import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ARTE } from '@/pass/art/arte';
import { nivelDaFerramenta } from '@/rules/pass/ferramentas';
import type { Ferramenta } from '@/rules/pass/premios';
import { NavCard } from '@/ui/NavCard';
import { SectionTitle } from '@/ui/SectionTitle';
import { TextLink } from '@/ui/TextLink';

const CAMINHO = '/massagista/caminho';

const FERRAMENTAS = [
  { id: 'despesas', icon: 'cartao', arte: ARTE.pasta },
  { id: 'resumo', icon: 'grafico', arte: ARTE.livro },
  { id: 'recibo', icon: 'lapis', arte: ARTE.recibo },
] as const;

interface FerramentasProps {
  ano: number;
  /** The server's list alone opens a tool; the level is only shown. */
  abertas: readonly Ferramenta[];
  comPasse: boolean;
}

export function Ferramentas({ ano, abertas, comPasse }: FerramentasProps) {
  const t = useTranslations('massagistaFiscalidade.ferramentas');
  const passe = useTranslations('passe.fiscalidade');
  if (!comPasse && abertas.length === 0) return null;

  return (
    <View className="gap-3">
      <SectionTitle
        variant="overline"
        hint={comPasse ? passe('desc') : undefined}
        right={comPasse && <TextLink label={passe('ir')} href={CAMINHO} />}
      >
        {t('kicker')}
      </SectionTitle>
      {FERRAMENTAS.filter(({ id }) => comPasse || abertas.includes(id)).map(({ id, icon, arte }) =>
        abertas.includes(id) ? (
          <NavCard
            key={id}
            icon={icon}
            arte={arte}
            title={t(`${id}Titulo`)}
            subtitle={t(`${id}Desc`)}
            href={`/massagista/fiscalidade/${id}?ano=${ano}`}
          />
        ) : (
          <NavCard
            key={id}
            icon="cadeado"
            arte={ARTE.cadeado}
            title={t(`${id}Titulo`)}
            subtitle={passe('ganhaNoNivel', { n: nivelDaFerramenta(id) })}
            href={CAMINHO}
          />
        ),
      )}
    </View>
  );
}
