import { eur } from '@/rules/money/eur';
import { Text } from '@/ui/Text';

export interface TextosDosAjustes {
  estimado: string;
  penalizacao: (valor: string) => string;
  credito: (valor: string) => string;
}

interface AjustesDoEnvioProps {
  /** Zero or negative. */
  penalizacoesEur: number;
  creditosEur: number;
  estimado: boolean;
  textos: TextosDosAjustes;
}

/** Why a payout differs from the booking's plain net. */
export function AjustesDoEnvio({ penalizacoesEur, creditosEur, estimado, textos }: AjustesDoEnvioProps) {
  return (
    <>
      {penalizacoesEur < 0 && (
        <Text className="text-danger-ink text-xs">{textos.penalizacao(eur(-penalizacoesEur))}</Text>
      )}
      {creditosEur > 0 && <Text className="text-accent-ink text-xs">{textos.credito(eur(creditosEur))}</Text>}
      {estimado && <Text className="text-muted text-xs">{textos.estimado}</Text>}
    </>
  );
}
