import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { MarcoDaEstrada } from '@/rules/pass/premios';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { FixedText } from '@/ui/theme/textScale';
import { ChipDeMetal } from '../appearance/ChipDeMetal';
import type { PerfilDoPasse } from '../replies';
import { linhaDosPremios, type PremioLabel } from '../usePremioLabel';
import type { ConfigDaEstrada } from './config';
import { colunas, MEDALHAO, TOPO_DA_PARAGEM } from './geometria';
import { Medalhao } from './Medalhao';

interface ParagemProps {
  marco: MarcoDaEstrada;
  config: ConfigDaEstrada;
  largura: number;
  perfil: PerfilDoPasse;
  labelDe: PremioLabel;
  chave: number;
  ocupada: boolean;
  aoAbrir: (nivel: number) => void;
}

const LIGACAO = 3;
const COR_DO_ESTADO = { aberto: 'text-primary', porAbrir: 'text-gold-ink', trancado: 'text-muted' };

/** A level with rewards: odd ones stand on one side of the track, even ones on the other. */
export function Paragem({ marco, config, largura, perfil, labelDe, chave, ocupada, aoAbrir }: ParagemProps) {
  const t = useTranslations('passe.estrada');
  const { coluna, ligacao } = colunas(largura);
  const impar = marco.nivel % 2 === 1;
  const estado = config.estadoDe(marco.nivel);
  const trancado = estado === 'trancado';
  const rotulo = config.rotulo(marco);
  const fita = config.fita(marco);
  const premios = linhaDosPremios(marco.premios, labelDe);
  const temFerramenta = marco.premios.some(({ tipo }) => tipo === 'ferramenta' || tipo === 'perfil');
  const situacao = {
    aberto: t(temFerramenta ? 'ativo' : 'ganho'),
    porAbrir: t('tocaParaAbrir'),
    trancado: config.falta(marco),
  }[estado];

  const conteudo = (
    <FixedText>
      <View className="items-center gap-0.5" style={{ width: coluna }}>
        <Medalhao
          premio={marco.premios[0]}
          estado={estado}
          metal={config.metal(marco)}
          perfil={perfil}
          chave={chave}
        />
        <View className="mt-1.5 flex-row flex-wrap items-center justify-center gap-x-1.5 gap-y-0.5">
          <Text className="text-center font-bold text-sm">{rotulo}</Text>
          {fita && <ChipDeMetal metal={fita.metal}>{fita.nome}</ChipDeMetal>}
        </View>
        <Text className={cn('text-center text-sm', trancado && 'text-muted')}>{premios}</Text>
        <Text className={cn('text-center font-semibold text-xs', COR_DO_ESTADO[estado])}>{situacao}</Text>
      </View>
    </FixedText>
  );

  return (
    <View
      pointerEvents="box-none"
      className={cn('pb-4.5', impar ? 'items-start' : 'items-end')}
      style={{ paddingTop: TOPO_DA_PARAGEM }}
    >
      <View
        className={cn(
          'pointer-events-none absolute rounded-full',
          impar ? 'end-1/2' : 'start-1/2',
          trancado ? 'bg-line' : 'bg-primary',
        )}
        style={{ top: TOPO_DA_PARAGEM + (MEDALHAO - LIGACAO) / 2, width: ligacao, height: LIGACAO }}
      />
      {estado === 'porAbrir' ? (
        <Pressable
          semBrilho
          aria-label={[rotulo, premios, situacao].join(' · ')}
          disabled={ocupada}
          onPress={() => aoAbrir(marco.nivel)}
        >
          {conteudo}
        </Pressable>
      ) : (
        <View accessible>{conteudo}</View>
      )}
    </View>
  );
}
