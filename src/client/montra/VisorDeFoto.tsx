import { Image } from 'expo-image';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Pressable } from '@/ui/Pressable';
import { ModalWindow } from '@/ui/sheet/ModalWindow';

interface VisorDeFotoProps {
  visible: boolean;
  uri: string | undefined;
  descricao: string;
  onClose: () => void;
}

export function VisorDeFoto({ visible, uri, descricao, onClose }: VisorDeFotoProps) {
  const t = useTranslations('a11y');

  return (
    <ModalWindow visible={visible} label={descricao} onClose={onClose}>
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
          enforceEarlyResizing
          style={{ width: '100%', height: '72%' }}
        />
      </Pressable>
    </ModalWindow>
  );
}
