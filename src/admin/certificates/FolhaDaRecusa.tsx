import { useState } from 'react';
import type { RejectionReason } from '@/therapist/profile/certificates/certificados';
import { Button } from '@/ui/Button';
import { Carregando } from '@/ui/data/Carregando';
import { TextField } from '@/ui/form/TextField';
import { Pressable } from '@/ui/Pressable';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Escolhas } from './Escolhas';
import { REJECTION_REASONS } from './replies';
import { faltaNaRecusa } from './textos';

const MOTIVOS: Record<RejectionReason, string> = {
  ilegivel: 'Não se consegue ler',
  nome: 'O nome não corresponde',
  nao_massagem: 'Não é formação em massagem',
  outro: 'Outro motivo',
};

interface FolhaDaRecusaProps {
  nome: string;
  aEnviar: boolean;
  onRejeitar: (motivo: RejectionReason, nota: string) => void;
  onFechar: () => void;
}

/** Mounted for one certificate at a time, so it always opens blank. */
export function FolhaDaRecusa({ nome, aEnviar, onRejeitar, onFechar }: FolhaDaRecusaProps) {
  const { tokens } = useTheme();
  const [motivo, setMotivo] = useState<RejectionReason | null>(null);
  const [nota, setNota] = useState('');
  const falta = faltaNaRecusa(motivo, nota);
  const obrigatoria = motivo === 'outro';

  return (
    <Sheet
      visible
      onClose={onFechar}
      dismissible={!aEnviar}
      maxHeight={0.88}
      title={`Rejeitar o certificado de ${nome}?`}
      subtitle="Recebe «Certificado não aprovado» com o motivo que escolheres, e pode enviar outro. Não se desfaz aqui."
      footer={
        <>
          <Text aria-live="polite" className="text-center text-caption text-muted">
            {falta}
          </Text>
          <Pressable
            aria-label={`Rejeitar o certificado de ${nome}`}
            aria-busy={aEnviar}
            tato="forte"
            disabled={!!falta || aEnviar}
            onPress={() => motivo && onRejeitar(motivo, nota.trim())}
            className={cn(
              'min-h-12 items-center justify-center rounded-full',
              falta && !aEnviar ? 'bg-surface-2' : 'bg-danger',
            )}
          >
            {aEnviar ? (
              <Carregando color={tokens.onDanger} />
            ) : (
              <Text className={cn('font-semibold text-base', falta ? 'text-muted' : 'text-on-danger')}>
                Rejeitar o certificado
              </Text>
            )}
          </Pressable>
          <Button variant="ghost" label="Cancelar" disabled={aEnviar} onPress={onFechar} />
        </>
      }
    >
      <Escolhas
        legenda="Motivo — vai no aviso"
        rotulo="Motivo da recusa"
        valores={REJECTION_REASONS}
        textoDe={(valor) => MOTIVOS[valor]}
        escolhido={motivo}
        onEscolher={setMotivo}
      />
      <TextField
        label={obrigatoria ? 'Nota para a pessoa — obrigatória' : 'Nota para a pessoa (opcional)'}
        aria-label={`Nota para a pessoa, ${obrigatoria ? 'obrigatória' : 'opcional'}`}
        placeholder="Ex.: falta a página com as horas do curso"
        multiline
        maxLength={200}
        className="min-h-20"
        value={nota}
        onChangeText={setNota}
      />
    </Sheet>
  );
}
