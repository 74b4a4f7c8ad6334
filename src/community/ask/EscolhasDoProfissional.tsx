import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Card } from '@/ui/Card';
import { FichaDeEscolha } from '@/ui/form/FichaDeEscolha';
import { GrupoDeEscolha } from '@/ui/form/GrupoDeEscolha';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Pilula } from '../kit/Pilula';
import { CANAIS, TIPOS_DE_TOPICO } from '../records';
import type { CamposDaPergunta } from './pergunta';

type Props = { formulario: CamposDaPergunta; mudar: (campos: Partial<CamposDaPergunta>) => void };

/** What only a verified therapist chooses: the kind of topic, and then its channel or its anonymity. */
export function EscolhasDoProfissional({ formulario, mudar }: Props) {
  const t = useTranslations('comunidade');
  const { tokens } = useTheme();
  const { anonimo } = formulario;

  return (
    <View className="gap-5">
      <GrupoDeEscolha rotulo={t('form.tipo')} nota={t(`tiposAjuda.${formulario.tipo}`)}>
        {TIPOS_DE_TOPICO.map((tipo) => (
          <Pilula
            key={tipo}
            radio
            rotulo={t(`tipos.${tipo}`)}
            activa={tipo === formulario.tipo}
            aoTocar={() => mudar({ tipo })}
          />
        ))}
      </GrupoDeEscolha>
      {formulario.tipo === 'desabafo' && (
        <Card respiro="colado">
          <Pressable
            role="checkbox"
            aria-checked={anonimo}
            escala={0.99}
            semBrilho
            onPress={() => mudar({ anonimo: !anonimo })}
            className="-mt-2 min-h-11 flex-row items-center gap-2.5"
          >
            <Icon
              name={anonimo ? 'vistoCirculo' : 'fechar'}
              size={20}
              color={anonimo ? tokens.accent : tokens.muted}
            />
            <Text className="flex-1 font-semibold text-body">{t('form.anonimo')}</Text>
          </Pressable>
          <Text className="text-caption text-muted">{t('form.anonimoNota')}</Text>
        </Card>
      )}
      {formulario.tipo === 'pergunta' && (
        <GrupoDeEscolha rotulo={t('form.canal')} nota={t('perguntas.regraProfissional')}>
          {CANAIS.map((canal) => (
            <FichaDeEscolha
              key={canal}
              rotulo={t(canal === 'aberta' ? 'perguntas.canalAberta' : 'perguntas.canalProfissional')}
              escolhida={canal === formulario.canal}
              onEscolher={() => mudar({ canal })}
            />
          ))}
        </GrupoDeEscolha>
      )}
    </View>
  );
}
