import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { MarcaDeFundo } from '@/client/MarcaDeFundo';
import { avatarUrl } from '@/core/files/bucketUrls';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Avatar } from '@/ui/Avatar';
import { Cracha, FilaDeCrachas } from '@/ui/badges/Cracha';
import { IconButton } from '@/ui/IconButton';
import { softShadow } from '@/ui/surfaces/softShadow';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

const MOLDURA = { borderRadius: 21.5, padding: 1.5 };

interface CartaoDoClienteProps {
  nome: string;
  avatar: string | null;
  generoLabel: string | null;
  nomeConfirmado: boolean;
  confiancaGanha: boolean;
  recebidas: number;
  /** Already formatted. */
  membroDesde: string;
  onEditar: () => void;
}

export function CartaoDoCliente(props: CartaoDoClienteProps) {
  const { nome, avatar, generoLabel, nomeConfirmado, confiancaGanha, recebidas, membroDesde, onEditar } =
    props;
  const t = useTranslations();
  const { name: theme, tokens } = useTheme();
  const detalhes = [generoLabel, t('clienteHome.membroDesde', { quando: membroDesde })];

  return (
    <LinearGradient
      colors={[tokens.primary, tokens.bronze, tokens.primary]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[MOLDURA, softShadow(theme === 'dark')]}
    >
      <View className="gap-3 overflow-hidden rounded-panel bg-surface p-4">
        <View className="absolute -end-4 -bottom-3">
          <MarcaDeFundo largura={150} />
        </View>
        <View className="flex-row items-center gap-3">
          <Avatar url={avatarUrl(avatar)} name={nome} size={60} />
          <View className="flex-1 gap-0.5">
            <Text className="font-display text-lg">{nome}</Text>
            <Text className="text-muted text-xs">{detalhes.filter(Boolean).join(' · ')}</Text>
          </View>
          <IconButton
            icon="pessoa"
            label={t('clienteHome.editarPerfil')}
            className="size-10"
            onPress={onEditar}
          />
        </View>
        {(nomeConfirmado || confiancaGanha || recebidas > 0) && (
          <FilaDeCrachas>
            {nomeConfirmado && <Cracha tom="confirmado">{t('identidadeCliente.seloNome')}</Cracha>}
            {confiancaGanha && <Cracha tom="premium">{t('clienteConfianca.selo')}</Cracha>}
            {recebidas > 0 && (
              <Text className="text-muted text-xs">
                {t(`clienteHome.massagensRecebidas${recebidas === 1 ? 'One' : 'Other'}`, {
                  count: recebidas,
                })}
              </Text>
            )}
          </FilaDeCrachas>
        )}
      </View>
    </LinearGradient>
  );
}
