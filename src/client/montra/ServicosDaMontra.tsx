import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { FicaContigoAprox } from '@/marketplace/money/FicaContigo';
import { formatEurRedondo } from '@/rules/money/eur';
import type { MassagistaService } from '@/rules/records/massagista';
import { serviceLabel } from '@/rules/services/textos';
import { formatDuration } from '@/rules/time/formats';
import { Caixa } from '@/ui/Caixa';
import { Chevron } from '@/ui/icons/Chevron';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { DadosDaMontra, MontraProps } from './dados';
import { EditarBloco } from './EditPill';
import { gruposDeServicos, taxaDeDeslocacao } from './resumos';
import { Section } from './Section';

const PILULA = 'min-h-11 flex-row items-center gap-1.5 rounded-full border border-primary/40 ps-3.5 pe-2.5';

export function ServicosDaMontra({ d, onEdit }: MontraProps) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const { tokens } = useTheme();
  const deslocacao = taxaDeDeslocacao(d);

  return (
    <Section title={t('montra.blocoServicos')} action={<EditarBloco bloco="servicos" onEdit={onEdit} />}>
      {d.services.length === 0 ? (
        <Text className="text-muted text-sm">{t('montra.semServicos')}</Text>
      ) : (
        <Caixa espaco="nenhum" respiro="nenhum">
          {gruposDeServicos(d.services).map(({ service, opcoes }, index) => (
            <View
              key={service}
              className={cn(
                'gap-2.5 px-4 py-3.5',
                index > 0 && 'border-line border-t',
                opcoes.length === 1 && !onEdit && 'flex-row flex-wrap items-center justify-between',
              )}
            >
              <Text className="shrink font-semibold text-body">{serviceLabel(service, locale)}</Text>
              <View className="flex-row flex-wrap gap-2">
                {opcoes.map((opcao) =>
                  onEdit ? (
                    <OpcaoComLiquido key={opcao.duration_min} opcao={opcao} />
                  ) : (
                    <OpcaoParaMarcar key={opcao.duration_min} opcao={opcao} onBook={d.onBookService} />
                  ),
                )}
              </View>
            </View>
          ))}
        </Caixa>
      )}
      {deslocacao && (
        <View className="flex-row items-center gap-2">
          <Icon name="casa" size={15} color={tokens.muted} />
          <Text className="flex-1 text-muted text-sm">
            {t(deslocacao.varia ? 'perfil.deslocacaoAte' : 'perfil.deslocacaoJunto', { fee: deslocacao.fee })}
          </Text>
        </View>
      )}
    </Section>
  );
}

function PrecoEDuracao({ opcao }: { opcao: MassagistaService }) {
  return (
    <>
      <Text className="font-display text-body text-primary-ink">{`${opcao.price_eur} €`}</Text>
      <Text className="text-caption text-primary-ink">·</Text>
      <Text className="text-caption text-primary-ink">{formatDuration(opcao.duration_min)}</Text>
    </>
  );
}

function OpcaoComLiquido({ opcao }: { opcao: MassagistaService }) {
  return (
    <View accessible className="items-start gap-1">
      <View className="flex-row items-center gap-1.5 rounded-full bg-primary-tint px-3.5 py-1.5">
        <PrecoEDuracao opcao={opcao} />
      </View>
      <FicaContigoAprox preco={opcao.price_eur} className="px-1" />
    </View>
  );
}

function OpcaoParaMarcar({
  opcao,
  onBook,
}: {
  opcao: MassagistaService;
  onBook: DadosDaMontra['onBookService'];
}) {
  const t = useTranslations('montra');
  const { locale } = useLocaleControl();
  const { tokens } = useTheme();
  const conteudo = (
    <>
      <PrecoEDuracao opcao={opcao} />
      <Chevron size={13} color={tokens.primaryInk} />
    </>
  );

  if (!onBook) {
    return (
      <View accessible className={PILULA}>
        {conteudo}
      </View>
    );
  }
  return (
    <Pressable
      aria-label={t('marcarServicoAria', {
        servico: serviceLabel(opcao.service, locale),
        duracao: formatDuration(opcao.duration_min),
        preco: formatEurRedondo(opcao.price_eur, locale),
      })}
      redondo={false}
      onPress={() => onBook(opcao.service, opcao.duration_min)}
      className={PILULA}
    >
      {conteudo}
    </Pressable>
  );
}
