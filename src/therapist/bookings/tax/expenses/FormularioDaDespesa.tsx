import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { ErrorText } from '@/ui/form/ErrorText';
import { FichaDeEscolha } from '@/ui/form/FichaDeEscolha';
import { GrupoDeEscolha } from '@/ui/form/GrupoDeEscolha';
import { TextField } from '@/ui/form/TextField';
import { DataDaDespesa } from './DataDaDespesa';
import { Feito } from './Feito';
import { CATEGORIAS, DESCRICAO_MAX } from './registo';
import type { Registo } from './useRegisto';

interface FormularioDaDespesaProps {
  registo: Registo;
  fimDoAno: string | null;
}

export function FormularioDaDespesa({ registo, fimDoAno }: FormularioDaDespesaProps) {
  const t = useTranslations('massagistaFiscalidade.despesas');
  const { hoje, rascunho, erros, sucesso, mudar } = registo;

  return (
    <Card respiro="largo">
      <DataDaDespesa
        valor={rascunho.data ?? hoje}
        hoje={hoje}
        fimDoAno={fimDoAno}
        onEscolher={registo.escolherData}
      />
      <View className="gap-1.5">
        <GrupoDeEscolha rotulo={t('categoria')}>
          {CATEGORIAS.map((categoria) => (
            <FichaDeEscolha
              key={categoria}
              rotulo={t(`categorias.${categoria}`)}
              escolhida={categoria === rascunho.categoria}
              onEscolher={() => mudar({ categoria })}
            />
          ))}
        </GrupoDeEscolha>
        <ErrorText className="text-caption">{erros.categoria && t('erros.categoria')}</ErrorText>
      </View>
      <TextField
        label={t('valor')}
        placeholder="0,00"
        keyboardType="decimal-pad"
        error={erros.valor ? t('erros.valor') : null}
        value={rascunho.valor}
        onChangeText={(valor) => mudar({ valor })}
      />
      <TextField
        label={t('descricao')}
        placeholder={t('descricaoPlaceholder')}
        maxLength={DESCRICAO_MAX}
        value={rascunho.descricao}
        onChangeText={(descricao) => mudar({ descricao })}
      />
      <Button tato="forte" label={t('adicionar')} loading={registo.aAdicionar} onPress={registo.adicionar} />
      {sucesso ? <Feito>{sucesso}</Feito> : null}
    </Card>
  );
}
