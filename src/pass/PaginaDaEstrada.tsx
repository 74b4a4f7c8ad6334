import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ErrorText } from '@/ui/form/ErrorText';
import { SectionTitle } from '@/ui/SectionTitle';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { Recompensa } from './celebration/Recompensa';
import { Subida } from './celebration/Subida';
import type { useAbertura } from './celebration/useAbertura';
import type { useSubida } from './celebration/useSubida';
import { Estrada } from './road/Estrada';
import { usePremioLabel } from './usePremioLabel';

interface PaginaDaEstradaProps {
  abertura: ReturnType<typeof useAbertura>;
  subida: ReturnType<typeof useSubida>;
  perfil: { nome: string; avatar: string | null };
  estrada: Pick<ComponentProps<typeof Estrada>, 'marcos' | 'config' | 'nivel' | 'pct' | 'dentro' | 'total'>;
  celebracao: Omit<ComponentProps<typeof Subida>, 'visivel' | 'premios' | 'aoFechar'>;
  aoRefrescar: () => Promise<unknown>;
  aRefrescar: boolean;
  heroi: ReactNode;
  /** Between the hero and the road. */
  cartoes?: ReactNode;
  /** Under the road. */
  nota: string;
  children?: ReactNode;
}

/** The page of an open pass, a client's or a therapist's: its road, the opening of rewards and the rise. */
export function PaginaDaEstrada(props: PaginaDaEstradaProps) {
  const { abertura, subida, perfil } = props;
  const t = useTranslations('passe');
  const labelDe = usePremioLabel();
  const rolagem = useSharedValue(0);

  return (
    <>
      <Screen rolagem={rolagem} aoRefrescar={props.aoRefrescar} aRefrescar={props.aRefrescar}>
        <TopBar title={t('titulo')} />
        {props.heroi}
        <ErrorText>{abertura.erro}</ErrorText>
        {props.cartoes}
        <View className="mt-2 gap-4">
          <SectionTitle variant="overline">{t('estrada.kicker')}</SectionTitle>
          <Estrada
            {...props.estrada}
            resgatados={abertura.resgatados}
            avatar={perfil.avatar}
            nome={perfil.nome}
            aAbrir={abertura.aAbrir}
            aoAbrir={abertura.abrir}
            recemAberto={abertura.recemAberto}
            labelDe={labelDe}
            rolagem={rolagem}
          />
          <Text className="text-center text-muted text-sm">{props.nota}</Text>
        </View>
        {props.children}
      </Screen>

      <Recompensa aberto={abertura.recompensa} aoFechar={abertura.fechar} />
      <Subida
        {...props.celebracao}
        visivel={subida.de !== null && abertura.recompensa === null}
        premios={abertura.porAbrir.length}
        aoFechar={subida.visto}
      />
    </>
  );
}
