import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { ErrorText } from '@/ui/form/ErrorText';
import { AvisoDoNome } from './AvisoDoNome';
import { porGuardar, type SeccaoEditavel } from './rascunho';
import type { Editor } from './useRascunho';

const ERROS = {
  morada: 'massagistaPerfil.erroMoradaNaZona',
  save: 'massagistaPerfil.erroGuardar',
  semResposta: 'comum.semResposta',
} as const;

/** A section's save button, shown only when it has something to do or to say, and the notices under it. */
export function SectionSave({
  editor,
  seccao,
  nome,
}: {
  editor: Editor;
  seccao: SeccaoEditavel;
  nome: string;
}) {
  const t = useTranslations('massagistaPerfil');
  const raiz = useTranslations();
  const { aGuardar, guardada, erro, avisoDoNome } = editor.rascunho;
  const dirty = porGuardar(editor.rascunho, seccao);
  const label = t(guardada === seccao && !dirty ? 'acoes.guardado' : 'acoes.guardar');

  return (
    <>
      {(dirty || aGuardar === seccao || guardada === seccao) && (
        <>
          <Button
            label={label}
            rotulo={`${label}, ${nome}`}
            variant={dirty ? 'primary' : 'secondary'}
            loading={aGuardar === seccao}
            disabled={!dirty || aGuardar !== null}
            onPress={() => editor.saveSection(seccao)}
          />
          {erro?.seccao === seccao && (
            <ErrorText>{raiz(ERROS[erro.motivo], { seccao: t('zona.kicker') })}</ErrorText>
          )}
        </>
      )}
      {avisoDoNome === seccao && <AvisoDoNome texto="nomeFicou" />}
    </>
  );
}
