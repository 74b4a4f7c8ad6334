import { View } from 'react-native';
import { ErrorText } from '@/ui/form/ErrorText';

/** Why signing in or choosing a role failed. Draws nothing without a text. */
export function ErroDeEntrada({ texto }: { texto: string | null }) {
  if (!texto) return null;
  return (
    <View className="rounded-xl bg-danger-tint px-4 py-3">
      <ErrorText>{texto}</ErrorText>
    </View>
  );
}
