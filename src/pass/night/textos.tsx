import type { ReactNode } from 'react';
import { Text, type TextProps } from '@/ui/Text';
import { DOURADO, SOBRE_A_NOITE } from '../appearance/noite';

export function TextoNaNoite({
  tom = 'forte',
  style,
  ...rest
}: TextProps & { tom?: keyof typeof SOBRE_A_NOITE }) {
  return <Text {...rest} style={[{ color: SOBRE_A_NOITE[tom] }, style]} />;
}

export function KickerDaNoite({ children, cor = DOURADO.texto }: { children: ReactNode; cor?: string }) {
  return (
    <Text className="font-semibold text-2xs uppercase" style={{ color: cor, letterSpacing: 2 }}>
      {children}
    </Text>
  );
}

export function sombraDoTexto(opacidade: number, desfoque: number, descida = 0) {
  return {
    textShadowColor: `rgba(0,0,0,${opacidade})`,
    textShadowRadius: desfoque,
    textShadowOffset: { width: 0, height: descida },
  };
}
