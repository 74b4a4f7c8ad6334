import monochromeIcon from '@assets/app/monochrome-icon.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

const ICON_SIDE = 1024;
const SYMBOL = { x: 225, y: 255, width: 565, height: 330 };

interface MarcaDaguaProps {
  largura: number;
  cor: string;
  opacidade: number;
}

/** The product's symbol as a watermark, cropped out of the monochrome app icon. */
export function MarcaDagua({ largura, cor, opacidade }: MarcaDaguaProps) {
  const scale = largura / SYMBOL.width;

  return (
    <View
      aria-hidden
      className="pointer-events-none overflow-hidden"
      style={{ width: largura, height: SYMBOL.height * scale, opacity: opacidade }}
    >
      <Image
        source={monochromeIcon}
        tintColor={cor}
        style={{
          position: 'absolute',
          left: -SYMBOL.x * scale,
          top: -SYMBOL.y * scale,
          width: ICON_SIDE * scale,
          height: ICON_SIDE * scale,
        }}
      />
    </View>
  );
}
