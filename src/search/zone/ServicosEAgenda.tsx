import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { Estatisticas } from '@/globe/zones/estatisticas';
import { serviceLabel } from '@/rules/services/textos';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { Barra } from '../charts/Barra';
import { NomesDosDias } from '../charts/NomesDosDias';
import { agendaPorExtenso, DIAS_DA_SEMANA, diaDePico } from '../charts/semana';
import { fraseDaZonaVazia } from './frases';

const BARRA_DO_DIA = { min: 4, max: 36 };

function Coluna({ titulo, children }: { titulo: string; children: ReactNode }) {
  return (
    <View className="flex-1 gap-1.5">
      <Text className="font-bold text-2xs text-muted uppercase tracking-wider">{titulo}</Text>
      {children}
    </View>
  );
}

function Agenda({ agenda }: { agenda: readonly number[] }) {
  const t = useTranslations('globoFolha');
  const maiorDia = Math.max(1, ...agenda);
  const pico = diaDePico(agenda);
  const alturaDo = (dia: number) =>
    Math.max(BARRA_DO_DIA.min, Math.round(((agenda[dia] ?? 0) / maiorDia) * BARRA_DO_DIA.max));

  return (
    <Coluna titulo={t('agenda')}>
      <View
        accessible
        role="img"
        aria-label={t('agendaAria', { lista: agendaPorExtenso(agenda, t('diasLongos').split(',')) })}
        className="h-9.5 flex-row items-end border-line border-b"
      >
        {DIAS_DA_SEMANA.map((dia) => (
          <View
            key={dia}
            className={cn('mx-0.75 flex-1 rounded-t', dia === pico ? 'bg-bronze' : 'bg-line')}
            style={{ height: alturaDo(dia) }}
          />
        ))}
      </View>
      <NomesDosDias nomes={t('dias')} pico={pico} />
    </Coluna>
  );
}

export function ServicosEAgenda({ est }: { est: Estatisticas }) {
  const t = useTranslations('globoFolha');
  const { locale } = useLocaleControl();
  const { servicos } = est;
  const maiorQuota = Math.max(1, servicos[0]?.pct ?? 0);

  return (
    <View className="flex-row gap-5">
      <Coluna titulo={t('oQueFazem')}>
        {est.pessoas === 0 && <Text className="text-muted text-xs">{fraseDaZonaVazia(t, est)}</Text>}
        {servicos.map(({ slug, pct }) => (
          <View key={slug} accessible className="gap-0.5">
            <View className="flex-row gap-2">
              <Text numberOfLines={1} className="flex-1 font-medium text-xs">
                {serviceLabel(slug, locale)}
              </Text>
              <Text className="text-muted text-xs tabular-nums">{`${pct}%`}</Text>
            </View>
            <Barra fracao={pct / maiorQuota} minimo={0.06} />
          </View>
        ))}
      </Coluna>
      {est.agenda && <Agenda agenda={est.agenda} />}
    </View>
  );
}
