import monochromeIcon from '@assets/app/monochrome-icon.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

const ICON_SIDE = 1024;
/** Stands in the icon's middle. */
const SYMBOL = { width: 565, height: 330 };

interface MarcaDaguaProps {
  largura: number;
  cor: string;
  opacidade: number;
}

/** The product's symbol as a watermark, cropped out of the monochrome app icon. */
export function MarcaDagua({ largura, cor, opacidade }: MarcaDaguaProps) {
  const scale = largura / SYMBOL.width;
  const altura = SYMBOL.height * scale;
  const side = ICON_SIDE * scale;

  return (
    <View
      aria-hidden
      className="pointer-events-none overflow-hidden"
      style={{ width: largura, height: altura, opacity: opacidade }}
    >
      <Image
        source={monochromeIcon}
        tintColor={cor}
        style={{
          position: 'absolute',
          left: (largura - side) / 2,
          top: (altura - side) / 2,
          width: side,
          height: side,
        }}
      />
    </View>
  );
}
