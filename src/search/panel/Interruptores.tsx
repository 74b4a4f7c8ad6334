import { useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { Disponibilidade } from '../data/filtrar';
import type { Regiao } from '../mode/regiao';
import { BANDEIRAS, ListaDosPaises } from './ListaDosPaises';
import type { Ancora } from './lugarDaLista';
import { Calha, Segmento } from './Segmento';

const DISPONIBILIDADES = ['agora', 'hoje', 'semana'] as const;

export interface InterruptoresProps {
  regiao: Regiao;
  onRegiao: (regiao: Regiao) => void;
  disp: Disponibilidade;
  onDisp: (disp: Disponibilidade) => void;
}

/** World or country, and when. A second tap on the country opens the list of the others. */
export function Interruptores({ regiao: { modo, pais }, onRegiao, disp, onDisp }: InterruptoresProps) {
  const t = useTranslations('globoProcura');
  const tPaises = useTranslations('paises');
  const segmentoDoPais = useRef<ViewInstance>(null);
  const [ancora, setAncora] = useState<Ancora | null>(null);

  function tocarNoPais() {
    if (modo === 'pais') segmentoDoPais.current?.measureInWindow((x, y, _w, h) => setAncora({ x, y, h }));
    else onRegiao({ modo: 'pais', pais });
  }

  return (
    <View className="flex-row gap-2">
      <Calha rotulo={t('regiaoAria')} largura={1}>
        <Segmento
          texto={t('mundo')}
          escolhido={modo === 'mundo'}
          onPress={() => onRegiao({ modo: 'mundo', pais })}
        />
        <Segmento
          ref={segmentoDoPais}
          abreLista
          texto={tPaises(pais)}
          escolhido={modo === 'pais'}
          bandeira={BANDEIRAS[pais]}
          accessibilityHint={modo === 'pais' ? t('escolherPais') : undefined}
          onPress={tocarNoPais}
        />
      </Calha>
      <Calha rotulo={t('dispAria')} largura={1.45}>
        {DISPONIBILIDADES.map((quando) => (
          <Segmento
            key={quando}
            texto={t(quando)}
            escolhido={quando === disp}
            onPress={() => onDisp(quando)}
          />
        ))}
      </Calha>
      <ListaDosPaises
        ancora={ancora}
        pais={pais}
        onFechar={() => setAncora(null)}
        onPais={(escolhido) => {
          setAncora(null);
          onRegiao({ modo: 'pais', pais: escolhido });
        }}
      />
    </View>
  );
}
