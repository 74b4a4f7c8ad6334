import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SITE } from '@/marketplace/links';
import { type ServiceSlug, serviceImage } from '@/rules/services/catalogue';
import {
  type ChaveDoMenu,
  chaveDe,
  intervaloDePrecos,
  type OpcaoDoMenu,
  type OpcoesDoMenu,
  opcoesLigadas,
} from '@/rules/services/menu';
import { serviceLabel } from '@/rules/services/textos';
import { DURATION_OPTIONS } from '@/rules/slots/horasLivres';
import { formatDuration } from '@/rules/time/formats';
import { Chevron } from '@/ui/icons/Chevron';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { PARA_BAIXO } from '../sinais';
import { FichaDeJuntar } from './FichaDeJuntar';
import { LinhaDeDuracao } from './LinhaDeDuracao';

const IMAGEM = { width: 44, height: 44, borderRadius: 8 };

interface ServicoDoMenuProps {
  slug: ServiceSlug;
  opts: OpcoesDoMenu;
  onMuda: (chave: ChaveDoMenu, mudanca: Partial<OpcaoDoMenu>) => void;
  /** The chooser of a further duration is open. */
  aEscolher: boolean;
  onAEscolher: (aberto: boolean) => void;
}

export function ServicoDoMenu({ slug, opts, onMuda, aEscolher, onAEscolher }: ServicoDoMenuProps) {
  const t = useTranslations('massagistaPerfil.card');
  const { locale } = useLocaleControl();
  const { tokens } = useTheme();
  const ligadas = opcoesLigadas(opts).filter(({ service }) => service === slug);
  const [aberto, setAberto] = useState(true);
  const [juntas, setJuntas] = useState<number[]>([]);

  const servico = serviceLabel(slug, locale);
  const precos = intervaloDePrecos(ligadas);
  const resumo = precos ? `${t('duracoes', { n: ligadas.length })} · ${precos}` : t('foraDoMenu');
  const mostradas = DURATION_OPTIONS.filter(
    (duracao) => juntas.includes(duracao) || opts[chaveDe(slug, duracao)]?.enabled,
  );
  if (mostradas.length > juntas.length) setJuntas(mostradas);
  const porMostrar = DURATION_OPTIONS.filter((duracao) => !mostradas.includes(duracao));
  const vazio = mostradas.length === 0;

  function juntar(duracao: number) {
    onMuda(chaveDe(slug, duracao), { enabled: true });
    onAEscolher(false);
  }

  return (
    <View
      className={cn(
        'overflow-hidden rounded-2xl border bg-surface',
        precos ? 'border-primary/40' : 'border-line',
      )}
    >
      <Pressable
        aria-label={`${servico}, ${resumo}`}
        aria-expanded={aberto}
        escala={1}
        onPress={() => setAberto(!aberto)}
        className="flex-row items-center gap-3 p-3"
      >
        <Image
          source={{ uri: SITE + serviceImage(slug) }}
          accessibilityLabel=""
          contentFit="cover"
          transition={150}
          style={IMAGEM}
        />
        <View className="flex-1">
          <Text className="font-semibold text-base">{servico}</Text>
          <Text className={cn('text-caption', precos ? 'font-medium text-primary-ink' : 'text-muted')}>
            {resumo}
          </Text>
        </View>
        {aberto ? <Icon def={PARA_BAIXO} size={16} color={tokens.muted} /> : <Chevron />}
      </Pressable>

      {aberto && (
        <View className="gap-2 px-3 pb-3">
          {mostradas.map((duracao) => {
            const chave = chaveDe(slug, duracao);
            const opt = opts[chave];
            return (
              opt && (
                <LinhaDeDuracao
                  key={chave}
                  servico={servico}
                  duracao={duracao}
                  opt={opt}
                  onMuda={(mudanca) => onMuda(chave, mudanca)}
                />
              )
            );
          })}
          {vazio && <Text className="text-muted text-sm">{t('escolheDuracao')}</Text>}
          {!vazio && porMostrar.length > 0 && (
            <FichaDeJuntar
              aria-label={t('acrescentarDuracaoA11y', { servico })}
              aria-expanded={aEscolher}
              onPress={() => onAEscolher(!aEscolher)}
              className="border-transparent"
            >
              {t('acrescentarDuracao')}
            </FichaDeJuntar>
          )}
          {(vazio || aEscolher) && (
            <View className="flex-row flex-wrap gap-2">
              {porMostrar.map((minutos) => {
                const duracao = formatDuration(minutos);
                return (
                  <FichaDeJuntar
                    key={minutos}
                    aria-label={t('duracaoA11y', { duracao, servico })}
                    onPress={() => juntar(minutos)}
                  >
                    {duracao}
                  </FichaDeJuntar>
                );
              })}
            </View>
          )}
        </View>
      )}
    </View>
  );
}
