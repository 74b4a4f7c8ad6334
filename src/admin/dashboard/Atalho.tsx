/*
 * Draws an inline link that pushes href on the router when pressed. Assistive technology gets
 * rotulo instead of the children, so callers can show a short text and still announce a full one.
 */
import { type Href, useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

/** A small link with a chevron. */
export function Atalho({ rotulo, href, children }: { rotulo: string; href: Href; children: ReactNode }) {
  const router = useRouter();

  return (
    <Pressable
      role="link"
      aria-label={rotulo}
      semBrilho
      hitSlop={8}
      onPress={() => router.push(href)}
      className="min-h-7 max-w-full flex-row items-center gap-1 self-start"
    >
      <Text className="shrink font-medium text-caption text-primary-ink">{children}</Text>
      <Chevron size={12} />
    </Pressable>
  );
}
