import { Image } from 'expo-image';
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { IconButton } from '../IconButton';
import { Pressable } from '../Pressable';
import { Hairline } from '../surfaces/Hairline';
import { cn } from '../theme/classes';
import { useTheme } from '../theme/ThemeProvider';
import { FixedText } from '../theme/textScale';
import { LanguageSheet } from './LanguageSheet';
import { LOGO_ASPECT_RATIO, useLogo } from './logos';
import { NewsButton } from './NewsButton';

const LOGO_HEIGHT = 40;
const REGULAR = { className: 'size-9', hitSlop: { top: 6, bottom: 6, left: 4, right: 4 } };
const CROWDED = { className: 'size-8', hitSlop: { top: 8, bottom: 8, left: 4, right: 4 } };

/** The header of the home screens: logo, then `right`, chat, news, theme and language. */
export function BrandHeader({ right, comChat = false }: { right?: ReactNode; comChat?: boolean }) {
  const t = useTranslations();
  const { name, tokens, toggle } = useTheme();
  const logo = useLogo();
  const isDark = name === 'dark';
  const size = comChat ? CROWDED : REGULAR;

  return (
    <View>
      <View className="flex-row items-center justify-between gap-1 pt-1 pb-2 xs:px-1">
        <Pressable aria-label="Quorela" hitSlop={8} semBrilho onPress={() => router.dismissTo('/')}>
          <Image
            source={logo}
            accessibilityLabel=""
            contentFit="contain"
            style={{ height: LOGO_HEIGHT, width: LOGO_HEIGHT * LOGO_ASPECT_RATIO }}
          />
        </Pressable>
        <FixedText>
          <View className={cn('shrink flex-row items-center gap-1', !comChat && 'xs:gap-2')}>
            {right}
            {comChat && (
              <IconButton
                {...size}
                icon="conversa"
                color={tokens.primary}
                label={t('tabs.falar')}
                onPress={() => router.push('/falar')}
              />
            )}
            <NewsButton {...size} />
            <IconButton
              {...size}
              icon={isDark ? 'sol' : 'lua'}
              iconSize={17}
              label={t('a11y.alternarTema')}
              aria-selected={isDark}
              onPress={toggle}
            />
            <LanguageSheet compact />
          </View>
        </FixedText>
      </View>
      <Hairline />
    </View>
  );
}
