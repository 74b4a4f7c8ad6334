import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

/** One line of pills that scrolls past the screen's side margins. */
export function FilaDePilulas({ children }: { children: ReactNode }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      className="-mx-5 grow-0"
      contentContainerClassName="items-center gap-2 px-5"
    >
      {children}
    </ScrollView>
  );
}
