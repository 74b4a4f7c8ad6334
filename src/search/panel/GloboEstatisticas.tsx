import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import type { Translator } from '@/core/i18n/translator';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { EstatisticasDoPainel, RegiaoDaTerra } from '@/globe/zones/estatisticas';
import { serviceLabel } from '@/rules/services/textos';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { Barra } from '../charts/Barra';
import { Cartao } from './Cartao';
import { SemanaDaAgenda } from './SemanaDaAgenda';

const SERVICOS_NO_PAINEL = 6;

interface GloboEstatisticasProps {
  est: EstatisticasDoPainel;
  servico: string | null;
  onTerra: (i: number) => void;
  onServico: (slug: string) => void;
}

function nomeDaRegiao(t: Translator<'globoProcura'>, regiao: RegiaoDaTerra | null): string {
  if (!regiao) return '';
  if (!('nome' in regiao)) return t(regiao.tipo);
  return regiao.tipo === 'distrito' ? t('distritoDe', { d: regiao.nome }) : regiao.nome;
}

function Localidades({ est: { terras, resto }, onTerra }: Pick<GloboEstatisticasProps, 'est' | 'onTerra'>) {
  const t = useTranslations('globoProcura');
  const maior = Math.max(1, terras[0]?.pessoas ?? 0);

  return (
    <Cartao titulo={t('terrasTitulo')} nota={t('tocarVerNoMapa')}>
      {terras.map(({ i, nome, regiao, pessoas, posicao }) => (
        <Pressable
          key={i}
          aria-label={[nome, nomeDaRegiao(t, regiao), t('titulo', { n: pessoas })].filter(Boolean).join(', ')}
          accessibilityHint={t('centrarHint')}
          escala={0.98}
          onPress={() => onTerra(i)}
          className="min-h-11 flex-row items-center gap-3"
        >
          <Text className="w-3.5 text-caption text-muted tabular-nums">{posicao}</Text>
          <View className="flex-1 gap-1">
            <Text numberOfLines={1} className="text-muted text-xs">
              <Text className="font-bold text-ink text-sm">{nome}</Text>
              {`  ${nomeDaRegiao(t, regiao)}`}
            </Text>
            <Barra fracao={pessoas / maior} />
          </View>
          <Text className="min-w-5 text-center font-bold text-body tabular-nums">{pessoas}</Text>
        </Pressable>
      ))}
      {resto && (
        <Text className="mt-1 text-muted text-xs">
          {t(resto.pessoas === 1 ? 'maisLocalidadesUma' : 'maisLocalidades', { n: resto.terras })}
        </Text>
      )}
    </Cartao>
  );
}

function Servicos({ est: { servicos }, servico, onServico }: Omit<GloboEstatisticasProps, 'onTerra'>) {
  const t = useTranslations('globoProcura');
  const { locale } = useLocaleControl();
  const maior = Math.max(1, servicos[0]?.pct ?? 0);

  return (
    <Cartao titulo={t('servicosTitulo')} nota={t('tocarFiltrar')}>
      {servicos.slice(0, SERVICOS_NO_PAINEL).map(({ slug, pct }) => (
        <Pressable
          key={slug}
          aria-label={`${serviceLabel(slug, locale)}, ${pct}%`}
          aria-selected={slug === servico}
          escala={0.98}
          onPress={() => onServico(slug)}
          className="min-h-11 justify-center gap-1"
        >
          <View className="flex-row items-baseline gap-3">
            <Text
              numberOfLines={1}
              className={cn('flex-1 text-sm', slug === servico ? 'font-bold text-primary' : 'font-semibold')}
            >
              {serviceLabel(slug, locale)}
            </Text>
            <Text className="text-caption text-muted tabular-nums">{`${pct}%`}</Text>
          </View>
          <Barra fracao={pct / maior} forte={slug === servico} />
        </Pressable>
      ))}
      <Text className="mt-1 text-muted text-xs">{t('servicosNota')}</Text>
    </Cartao>
  );
}

export function GloboEstatisticas({ est, servico, onTerra, onServico }: GloboEstatisticasProps) {
  return (
    <View className="gap-3.5">
      {est.terras.length > 0 && <Localidades est={est} onTerra={onTerra} />}
      {est.servicos.length > 0 && <Servicos est={est} servico={servico} onServico={onServico} />}
      {est.agenda && <SemanaDaAgenda agenda={est.agenda} />}
    </View>
  );
}
