import { View } from 'react-native';
import { parteInteira } from '@/rules/money/numero';
import { ErrorText } from '@/ui/form/ErrorText';
import { TextField } from '@/ui/form/TextField';
import { errosDoRascunho } from './rascunho';
import type { Revisao } from './useCertificados';

export function CamposDoCurso({
  nome,
  rascunho,
  editar,
}: { nome: string } & Pick<Revisao, 'rascunho' | 'editar'>) {
  const deQuem = `Certificado de ${nome}`;

  return (
    <>
      <TextField
        label="Curso — é o que o cliente lê no perfil"
        aria-label={`Curso — é o que o cliente lê no perfil. ${deQuem}`}
        placeholder="Ex.: Esteticista (nível 4 do QNQ)"
        maxLength={200}
        value={rascunho.course_name}
        onChangeText={(course_name) => editar({ course_name })}
      />
      <TextField
        label="Quem emitiu (opcional)"
        aria-label={`Quem emitiu, opcional. ${deQuem}`}
        placeholder="Ex.: IEFP — Centro de Beja"
        maxLength={200}
        value={rascunho.issuer}
        onChangeText={(issuer) => editar({ issuer })}
      />
      <View className="flex-row items-end gap-2.5">
        <View className="flex-2">
          <TextField
            label="Horas (opcional)"
            aria-label={`Horas, opcional. ${deQuem}`}
            placeholder="Ex.: 80"
            keyboardType="number-pad"
            maxLength={5}
            value={rascunho.hours}
            onChangeText={(texto) => editar({ hours: parteInteira(texto, 5) })}
          />
        </View>
        <View className="flex-3">
          <TextField
            label="Concluído em (opcional)"
            aria-label={`Concluído em, opcional, dia, mês e ano. ${deQuem}`}
            placeholder="Ex.: 30/06/2021"
            keyboardType="numbers-and-punctuation"
            autoCapitalize="none"
            maxLength={10}
            value={rascunho.completed_on}
            onChangeText={(completed_on) => editar({ completed_on })}
          />
        </View>
      </View>
      <ErrorText still>{errosDoRascunho(rascunho)}</ErrorText>
    </>
  );
}
