import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { numero, parteInteira } from '@/rules/money/numero';
import { pareceMorada } from '@/rules/places/textoDaZona';
import { tetoDaDeslocacao } from '@/rules/services/menu';
import { LIMITES_DO_PERFIL } from '@/rules/therapist/perfil';
import { ErrorText } from '@/ui/form/ErrorText';
import { Field } from '@/ui/form/Field';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { EscolherLugar } from '../places/EscolherLugar';
import { EscolhaDoModo } from './EscolhaDoModo';
import { EscolhaDoTema } from './EscolhaDoTema';
import { menuDe } from './rascunho';
import { SectionSave } from './SectionSave';
import type { Editor } from './useRascunho';

export function SeccaoDaZona({ editor }: { editor: Editor }) {
  const t = useTranslations('massagistaPerfil');
  const tCalendario = useTranslations('calendario');
  const { mudar } = editor;
  const { campos } = editor.rascunho;
  const zonaEMorada = pareceMorada(campos.zone);
  const max = tetoDaDeslocacao(menuDe(campos));

  return (
    <View className="gap-4">
      <SectionTitle>{t('zona.kicker')}</SectionTitle>

      <Campo rotulo={t('modo.titulo')} ajuda={t('modo.ajuda')}>
        <EscolhaDoModo valor={campos.service_mode} onEscolher={(service_mode) => mudar({ service_mode })} />
      </Campo>

      <Campo rotulo={t('zona.label')} ajuda={!zonaEMorada && t('zona.ajuda')}>
        <EscolherLugar
          rotulo={t('zona.label')}
          valor={campos.zone}
          marcador={t('zona.placeholder')}
          onMuda={(zone) => mudar({ zone })}
          onEscolhe={editor.juntarLugar}
        />
        <ErrorText still className="text-caption">
          {zonaEMorada && t('zona.morada')}
        </ErrorText>
      </Campo>

      {campos.service_mode !== 'domicilio' && (
        <Campo
          rotulo={t('morada.label')}
          nota={t('morada.opcional')}
          ajuda={t.rich('morada.ajuda', {
            strong: (texto) => <Text className="font-semibold">{texto}</Text>,
          })}
        >
          <Field
            aria-label={t('morada.label')}
            value={campos.space_address}
            maxLength={LIMITES_DO_PERFIL.space_address}
            placeholder={t('morada.placeholder')}
            onChangeText={(space_address) => mudar({ space_address })}
          />
        </Campo>
      )}

      {campos.service_mode !== 'espaco' && (
        <Campo rotulo={t('travel.titulo')} ajuda={t('travel.ajuda', { max })}>
          <View className="flex-row items-center gap-2">
            <Field
              aria-label={t('travel.titulo')}
              value={campos.travel_fee_eur}
              keyboardType="number-pad"
              onChangeText={(texto) => mudar({ travel_fee_eur: parteInteira(texto) })}
              className="w-22 text-center"
            />
            <Text className="font-semibold text-base">€</Text>
          </View>
          <ErrorText still className="text-caption">
            {numero(campos.travel_fee_eur) > max && t('travel.acimaDoTeto', { max })}
          </ErrorText>
        </Campo>
      )}

      <Campo rotulo={tCalendario('temaTitulo')} ajuda={tCalendario('temaAjuda')}>
        <EscolhaDoTema
          valor={campos.calendar_theme}
          onEscolher={(calendar_theme) => mudar({ calendar_theme })}
        />
      </Campo>

      <SectionSave editor={editor} seccao="zona" nome={t('zona.kicker')} />
    </View>
  );
}

interface CampoProps {
  rotulo: string;
  /** Follows the label, muted. */
  nota?: string;
  ajuda: ReactNode;
  children: ReactNode;
}

function Campo({ rotulo, nota, ajuda, children }: CampoProps) {
  return (
    <View className="gap-1.5">
      <Text className="font-medium text-sm">
        {rotulo}
        {nota ? <Text className="text-muted"> {nota}</Text> : null}
      </Text>
      {children}
      {ajuda ? <Text className="text-caption text-muted">{ajuda}</Text> : null}
    </View>
  );
}
