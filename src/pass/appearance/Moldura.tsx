import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { molduraPorId } from '@/rules/pass/molduras';
import { Avatar } from '@/ui/Avatar';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Joia } from './Joia';
import { paragensDoMetal } from './metais';
import { DIAGONAL } from './noite';
import { metalDoTom, tomEscuro, tomMedio } from './tons';

interface MolduraProps {
  url?: string | null;
  nome?: string | null;
  molduraId?: string | null;
  /** The avatar's diameter. The frame adds to it, and its shine and jewel spill a little further. */
  size?: number;
}

const FOLGA_DO_ANEL_DUPLO = 6;

/** An avatar in one of the pass's frames. */
export function Moldura({ url, nome, molduraId, size = 48 }: MolduraProps) {
  const { tokens } = useTheme();
  const { anel, joia } = molduraPorId(molduraId);
  const metal = metalDoTom(anel.tom);
  const cor = tomMedio(anel.tom, tokens);
  const escuro = metal?.escuro ?? tomEscuro(anel.ate ?? anel.tom, tokens);
  const gradiente = metal ? paragensDoMetal(metal) : anel.ate && { colors: [cor, escuro] as const };

  const diametro = size + 2 * anel.espessura;
  const lado = diametro + (anel.duplo ? FOLGA_DO_ANEL_DUPLO : 0);
  const disco = {
    width: diametro,
    height: diametro,
    borderRadius: diametro / 2,
    alignItems: 'center',
    justifyContent: 'center',
  } as const;
  const avatar = <Avatar url={url} name={nome} size={size} />;

  return (
    <View className="items-center justify-center" style={{ width: lado, height: lado }}>
      {anel.brilho && (
        <View
          className="pointer-events-none absolute inset-0 rounded-full"
          style={{ backgroundColor: cor, opacity: 0.22, transform: [{ scale: 1.12 }] }}
        />
      )}
      {anel.duplo && (
        <View
          className="pointer-events-none absolute inset-0 rounded-full border"
          style={{ borderColor: escuro, opacity: 0.55 }}
        />
      )}
      {gradiente ? (
        <LinearGradient {...gradiente} {...DIAGONAL} style={disco}>
          {avatar}
        </LinearGradient>
      ) : (
        <View className="bg-surface" style={[disco, { borderWidth: anel.espessura, borderColor: cor }]}>
          {avatar}
        </View>
      )}
      {joia !== 'nenhuma' && <Joia forma={joia} cor={escuro} tamanho={anel.espessura <= 1 ? 6 : 8} />}
    </View>
  );
}
