import { View } from 'react-native';
import { pelePorId } from '@/rules/pass/peles';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { estiloDaPele } from './tons';

/** A small chat bubble that shows off a skin. */
export function MiniPele({ peleId }: { peleId: string }) {
  const estilo = estiloDaPele(pelePorId(peleId), useTheme().tokens);
  const linha = { backgroundColor: estilo.borderColor, opacity: 0.55 };

  return (
    <View
      aria-hidden
      className="h-8.5 w-12 justify-center gap-1 px-1.75"
      style={[estilo, { borderRadius: 10, borderBottomLeftRadius: 3 }]}
    >
      <View className="h-1 w-[85%] rounded-full" style={linha} />
      <View className="h-1 w-[55%] rounded-full" style={linha} />
    </View>
  );
}
