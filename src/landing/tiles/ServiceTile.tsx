import { use, useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { type ServiceSlug, serviceImage } from '@/rules/services/catalogue';
import { Pressable } from '@/ui/Pressable';
import { softShadow } from '@/ui/surfaces/softShadow';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { FixedText } from '@/ui/theme/textScale';
import { NaTira } from '../carousel/Carousel';
import { Aguada, Sombra } from '../kit/fundos';
import { FolhaDoServico } from './FolhaDoServico';
import { Fotografia } from './Fotografia';

interface ServiceTileProps {
  slug: ServiceSlug;
  name: string;
  body: string;
  /** A client's tile is bronze, and its sheet leads to the search. */
  tone: 'cliente' | 'massagista';
}

export function ServiceTile({ slug, name, body, tone }: ServiceTileProps) {
  const t = useTranslations('home.services');
  const theme = useTheme();
  const { repetido, acabouDeArrastar } = use(NaTira);
  const [comFoto, setComFoto] = useState(true);
  const [aberta, setAberta] = useState(false);

  const paraCliente = tone === 'cliente';
  const { bronzeTint, primaryTint, surface } = theme.tokens;
  const fundo = [paraCliente ? bronzeTint : primaryTint, surface] as const;
  const foto = comFoto && <Fotografia path={serviceImage(slug)} onError={() => setComFoto(false)} />;

  return (
    <>
      <Pressable
        aria-label={t('abrirInfo', { nome: name })}
        tabIndex={repetido ? -1 : 0}
        onPress={() => setAberta(!acabouDeArrastar())}
        className={cn(
          'h-44 w-72 justify-end overflow-hidden rounded-2xl border',
          paraCliente ? 'border-bronze/30' : 'border-primary/20',
        )}
        style={softShadow(theme.name === 'dark')}
      >
        <Aguada cores={fundo} />
        {foto}
        {comFoto && <Sombra altura={110} opacidades={[0.55, 0.78]} />}
        <FixedText>
          <View className="gap-0.5 p-4">
            <Text className={cn('font-display text-base', comFoto && 'text-white')}>{name}</Text>
            <Text className={cn('text-xs leading-5', comFoto ? 'text-white/85' : 'text-muted')}>{body}</Text>
          </View>
        </FixedText>
      </Pressable>
      <FolhaDoServico
        visible={aberta}
        onClose={() => setAberta(false)}
        servico={{ slug, name }}
        fundo={fundo}
        foto={foto}
        comProcura={paraCliente}
      />
    </>
  );
}
