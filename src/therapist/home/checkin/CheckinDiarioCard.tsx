/*
 * Shows the therapist's daily check-in, with data and actions from `useCheckin`. It has three
 * forms: an empty space while there is no data, a closed pill with the progress, and the open card
 * with trail, prize and today's button. A tap opens the pill, and a waiting or just applied prize
 * skips it. `Pilula` and `Presenca` both follow `hojeFeito`, so they agree on whether today is
 * marked.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { eur } from '@/rules/money/eur';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { ErrorText } from '@/ui/form/ErrorText';
import { Chevron } from '@/ui/icons/Chevron';
import { Icon } from '@/ui/icons/Icon';
import { useLoop } from '@/ui/motion/useLoop';
import { Pressable } from '@/ui/Pressable';
import { Row } from '@/ui/Row';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CHECKIN_META, type DadosDoCheckin } from './checkin';
import { PremioDoCheckin } from './PremioDoCheckin';
import { Trilha } from './Trilha';
import { type Checkin, useCheckin } from './useCheckin';

const RESPIRACAO_MS = 1500;

/** The daily check-in: a pill that opens into the trail of days and, at its end, the prize. */
export function CheckinDiarioCard() {
  const t = useTranslations('checkinDiario');
  // A translator without a namespace, because `erro` is a full translation key.
  const texto = useTranslations();
  const checkin = useCheckin();
  const respira = useLoop(RESPIRACAO_MS);
  const [expandido, setExpandido] = useState(false);
  // Last measured height of the open card, used as the height of the empty space during a reload.
  // It stays 0 until the card has been open once, so the first load takes no room.
  const [altura, setAltura] = useState(0);
  const { dados, premioAEspera, aplicadoCentimos, erro } = checkin;

  // The card keeps its room while it reloads: it ends the page, which would jump under the finger.
  if (!dados) return <View style={{ height: altura }} />;

  const progresso = t('progresso', { feito: dados.contagem, meta: CHECKIN_META });
  // The pill needs all three: not opened, no prize waiting, none just applied. The amount is
  // compared with null so that 0 would still count as applied. Nothing here sets `expandido` back
  // to false, so once tapped the card stays open while mounted.
  if (!expandido && !premioAEspera && aplicadoCentimos === null) {
    return <Pilula hojeFeito={dados.hojeFeito} progresso={progresso} onPress={() => setExpandido(true)} />;
  }

  // The height is taken on the outer view. The gold frame of a waiting prize is absolute, so it
  // adds nothing to that height, and it lets touches through to the buttons beneath it.
  return (
    <View onLayout={(event) => setAltura(event.nativeEvent.layout.height)}>
      <Card>
        <SectionTitle right={<Text className="text-muted text-sm">{progresso}</Text>}>
          {t('titulo')}
        </SectionTitle>
        <Trilha contagem={dados.contagem} rotulo={progresso} respira={respira} onda={checkin.onda} />
        {premioAEspera && <PremioDoCheckin sessoes={dados.sessoes} checkin={checkin} />}
        {aplicadoCentimos !== null && (
          <Text aria-live="polite" className="font-semibold text-primary-ink text-sm">
            {t('aplicado', { valor: eur(aplicadoCentimos / 100) })}
          </Text>
        )}
        <Presenca dados={dados} checkin={checkin} />
        <ErrorText>{erro && texto(erro)}</ErrorText>
      </Card>
      {premioAEspera && (
        <View className="pointer-events-none absolute inset-0 rounded-2xl border-[1.5px] border-gold" />
      )}
    </View>
  );
}

function Pilula({
  hojeFeito,
  progresso,
  onPress,
}: {
  hojeFeito: boolean;
  progresso: string;
  onPress: () => void;
}) {
  const t = useTranslations('checkinDiario');
  const { tokens } = useTheme();
  const texto = t(hojeFeito ? 'marcado' : 'marcar');

  // The label joins action and progress, as in "Marcar presença · 1 de 30 dias", so a screen
  // reader gets both at once. The tap only opens the card; marking the day is left to the button
  // inside.
  return (
    <Pressable
      aria-label={`${texto} · ${progresso}`}
      escala={0.98}
      redondo={false}
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-2 rounded-full border border-line bg-surface px-4 py-2"
    >
      {hojeFeito ? (
        <Icon name="visto" size={16} color={tokens.muted} />
      ) : (
        <View className="size-2 rounded-full bg-primary" />
      )}
      <Row className="flex-1 gap-2">
        <Text className="shrink grow font-semibold text-sm">{texto}</Text>
        <Text className="shrink-0 text-muted text-xs">{progresso}</Text>
      </Row>
      <Chevron />
    </Pressable>
  );
}

/**
 * Today's part of the open card. It also shows while a prize waits, so the prize doesn't keep the
 * therapist from marking the day.
 */
function Presenca({ dados, checkin }: { dados: DadosDoCheckin; checkin: Checkin }) {
  const t = useTranslations('checkinDiario');
  const { hojeFeito, contagem, folgas } = dados;

  // Once today is marked, the button gives way to plain text and the explanation to the days left:
  // 12 of 30 leaves 18, and a count past the goal shows 0 rather than a negative number. The days
  // off show in both cases.
  return (
    <View className="gap-3">
      <View className="gap-1">
        <Text className="text-caption">
          {hojeFeito ? t('faltam', { n: Math.max(0, CHECKIN_META - contagem) }) : t('explica')}
        </Text>
        <Text className="text-muted text-xs">{t('folgas', { n: folgas })}</Text>
      </View>
      {hojeFeito ? (
        <Text className="font-semibold text-accent-ink text-sm">{t('marcado')}</Text>
      ) : (
        <Button calmo label={t('marcar')} loading={checkin.ocupado} onPress={checkin.marcar} />
      )}
    </View>
  );
}
