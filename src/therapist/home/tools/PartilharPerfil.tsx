/*
 * Offers three ways to hand on a profile link: the share function of the platform, a button for
 * each entry of `destinosDaPartilha`, and a copy button. The message is built once from `link` and
 * goes to the share call and to the destinations that take text, while copying hands over the bare
 * link.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { openUrl } from '@/platform/linking';
import { share } from '@/platform/share';
import { useCopy } from '@/ui/actions/useCopy';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { destinosDaPartilha } from './destinosDaPartilha';

const COPIADO_MS = 2200;

/** Hands on `link`; `visivel` is its short form, for the eye alone. */
export function PartilharPerfil({ link, visivel }: { link: string; visivel: string }) {
  const t = useTranslations('massagistaAreaPessoal.partilha');
  const { tokens } = useTheme();
  // Copies `link`, not `visivel`, so the pasted text is the full link although the line above the
  // button shows the short one. The time is in milliseconds: 2200 is 2.2 seconds.
  const { copied, copy } = useCopy(link, COPIADO_MS, t('copiado'));
  const mensagem = t('mensagem', { link });

  // The e-mail entry has a null `cor`, so its dot takes the muted theme colour. `rotulo` is the
  // React key, so the translated e-mail label must differ from the brand names.
  return (
    <Card respiro="largo">
      <Button label={t('botao')} onPress={() => share({ message: mensagem })} />
      <View className="flex-row flex-wrap gap-2">
        {destinosDaPartilha(link, mensagem, t('email')).map(({ rotulo, cor, url }) => (
          <Pressable
            key={rotulo}
            role="link"
            redondo={false}
            onPress={() => openUrl(url)}
            className="min-h-11 grow basis-2/5 flex-row items-center justify-center gap-2 rounded-full border border-line-input bg-surface px-4"
          >
            <View className="size-2 rounded-full" style={{ backgroundColor: cor ?? tokens.muted }} />
            <Text className="font-medium text-sm">{rotulo}</Text>
          </Pressable>
        ))}
      </View>
      <Text className="text-muted text-xs">{t('instagram')}</Text>
      <Caixa tom="fundo" espaco="justo" respiro="justo">
        <Text className="font-semibold text-2xs text-muted uppercase tracking-wider">{t('linkLabel')}</Text>
        <Text numberOfLines={1} className="font-medium text-sm">
          {visivel}
        </Text>
        <Button variant="secondary" label={t(copied ? 'copiado' : 'copiar')} onPress={copy} />
      </Caixa>
    </Card>
  );
}
