import { useState } from 'react';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { passaNosFiltros } from '@/globe/zones/massagistaNoGlobo';
import { useDialogFocus } from '@/platform/accessibility/useDialogFocus';
import { SelosDaVerificacao } from '@/ui/badges/didit';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import type { Disponibilidade } from '../data/filtrar';
import { AvisoDaZona } from './AvisoDaZona';
import { BotoesDaZona } from './BotoesDaZona';
import { Etiqueta } from './Etiqueta';
import { estrelas, fraseDaZonaVazia, ondeAtendem, rotuloDeVer, SEM_VALOR } from './frases';
import { LinhaDaPessoa } from './LinhaDaPessoa';
import { Numeros } from './Numeros';
import { ServicosEAgenda } from './ServicosEAgenda';
import { TituloDaZona } from './TituloDaZona';
import type { AcoesDaZona } from './useAcoesDaZona';
import { usePessoasDaZona } from './usePessoasDaZona';
import type { ZonaAberta } from './useZonas';

const PESSOAS_NO_CARTAO = 3;
const ROTULO_DA_DISP = { agora: 'agora', hoje: 'hoje', semana: 'dispSemana' } as const;
const BOTAO = 'h-12 items-center justify-center overflow-hidden rounded-full px-1.5';

interface CartaoDaZonaProps extends ZonaAberta, AcoesDaZona {
  servico: string | null;
  disp: Disponibilidade;
  aviso: string | null;
  onFechar: () => void;
  onVer: () => void;
  onPerfil: (id: string) => void;
}

export function CartaoDaZona(props: CartaoDaZonaProps) {
  const { zona, est, dados, servico, disp, aviso, onFechar, onVer, onPerfil, ...acoes } = props;
  const t = useTranslations('globoFolha');
  const tProcura = useTranslations('globoProcura');
  const { locale } = useLocaleControl();
  const [aberto, setAberto] = useState(false);
  const pessoas = usePessoasDaZona(est, dados, servico).slice(0, PESSOAS_NO_CARTAO);
  const disponiveis = est.ids.filter((id) => passaNosFiltros(dados.get(id), null, disp)).length;
  const onde = ondeAtendem(t, est);

  return (
    <View
      ref={useDialogFocus()}
      role="region"
      aria-label={t('cartaoAria', { nome: zona.nome })}
      className="gap-3 rounded-3xl border border-line bg-surface p-4 shadow-sm"
    >
      <TituloDaZona zona={zona} onFechar={onFechar}>
        {est.pessoas > 0 && <SelosDaVerificacao soltos />}
      </TituloDaZona>
      <Numeros
        numeros={[
          [t('massagistas'), est.pessoas],
          [tProcura(ROTULO_DA_DISP[disp]), est.agenda ? disponiveis : SEM_VALOR],
          [t('avaliacaoMedia'), estrelas(est.avaliacao, locale)],
        ]}
      />
      <View className="h-px bg-line" />
      {aberto ? (
        <>
          {onde !== '' && <Etiqueta texto={onde} />}
          <ServicosEAgenda est={est} />
          <BotoesDaZona {...acoes} />
        </>
      ) : (
        <View className="-my-2">
          {est.pessoas === 0 && <Text className="py-2 text-muted text-sm">{fraseDaZonaVazia(t, est)}</Text>}
          {pessoas.map((pessoa, k) => (
            <LinhaDaPessoa
              key={pessoa.id}
              pessoa={pessoa}
              primeira={k === 0}
              onPress={() => onPerfil(pessoa.id)}
            />
          ))}
        </View>
      )}
      <View className="flex-row gap-2">
        <Pressable
          aria-expanded={aberto}
          redondo={false}
          onPress={() => setAberto(!aberto)}
          className={`${BOTAO} flex-1 border border-line-input`}
        >
          <Text numberOfLines={1} adjustsFontSizeToFit className="font-semibold text-caption">
            {t(aberto ? 'menosOpcoes' : 'maisOpcoes')}
          </Text>
        </Pressable>
        <Pressable tato="medio" redondo={false} onPress={onVer} className={`${BOTAO} flex-[1.7] bg-primary`}>
          <Text numberOfLines={1} adjustsFontSizeToFit className="font-semibold text-caption text-on-primary">
            {rotuloDeVer(t, est)}
          </Text>
        </Pressable>
      </View>
      <AvisoDaZona texto={aviso} />
    </View>
  );
}
