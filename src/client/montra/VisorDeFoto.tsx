import { Image } from 'expo-image';
import { Modal } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Pressable } from '@/ui/Pressable';

interface VisorDeFotoProps {
  visible: boolean;
  uri: string | undefined;
  descricao: string;
  onClose: () => void;
}

export function VisorDeFoto({ visible, uri, descricao, onClose }: VisorDeFotoProps) {
  const t = useTranslations('a11y');

  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      aria-label={descricao}
      onRequestClose={onClose}
    >
      <Pressable
        aria-label={t('fechar')}
        semTato
        semBrilho
        escala={1}
        onPress={onClose}
        className="flex-1 justify-center bg-black/90"
      >
        <Image
          source={{ uri }}
          accessibilityLabel={descricao}
          contentFit="contain"
          style={{ width: '100%', height: '72%' }}
        />
      </Pressable>
    </Modal>
  );
}
