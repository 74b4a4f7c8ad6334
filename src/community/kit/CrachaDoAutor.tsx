import { useTranslations } from '@/core/i18n/useTranslations';
import { Cracha } from '@/ui/badges/Cracha';

type Props = { papel: string | null; daCasa?: boolean; cargo?: string | null; anonimo?: boolean };

const NA_LINHA = { tamanho: 'sm', style: { alignSelf: 'center' } } as const;

/** The one badge that stands beside an author's name, unless they have none. */
export function CrachaDoAutor({ papel, daCasa, cargo, anonimo }: Props) {
  const t = useTranslations('comunidade');

  if (anonimo)
    return (
      <Cracha {...NA_LINHA} icone="cadeado">
        {t('desabafoSelo')}
      </Cracha>
    );
  if (daCasa && cargo)
    return (
      <Cracha {...NA_LINHA} tom="premium">
        {cargo}
      </Cracha>
    );
  if (!papel) return null;
  if (papel !== 'massagista') return <Cracha {...NA_LINHA}>{t('papel.cliente')}</Cracha>;
  return (
    <Cracha {...NA_LINHA} tom="confirmado" icone="folha">
      {t('papel.massagista')}
    </Cracha>
  );
}

export function CrachaDaCasa() {
  const t = useTranslations('comunidade');
  return (
    <Cracha {...NA_LINHA} tom="confirmado">
      {t('perguntas.daCasa')}
    </Cracha>
  );
}

export function SeloVerificado() {
  const t = useTranslations('comunidade');
  return (
    <Cracha {...NA_LINHA} tom="feito" icone="vistoCirculo">
      {t('selos.massagistaVerificado')}
    </Cracha>
  );
}
