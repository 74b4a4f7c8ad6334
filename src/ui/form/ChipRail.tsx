import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { alfa } from '../theme/color';
import { useTheme } from '../theme/ThemeProvider';

const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

/** A row of chips that scrolls sideways inside a card and fades out across the card's padding. */
export function ChipRail({ children }: { children: ReactNode }) {
  const { surface } = useTheme().tokens;
  const colors = [surface, alfa(surface, 0)] as const;

  return (
    <View className="-mx-4">
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerClassName="gap-2 px-4"
      >
        {children}
      </ScrollView>
      <View className="pointer-events-none absolute inset-0 flex-row justify-between [direction:ltr]">
        <LinearGradient colors={colors} start={LEFT} end={RIGHT} style={styles.fade} />
        <LinearGradient colors={colors} start={RIGHT} end={LEFT} style={styles.fade} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fade: { width: 16 } });
