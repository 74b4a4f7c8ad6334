import { Pressable } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { settings } from '@/core/settings';
import { useOpenPage } from '../actions/useOpenPage';
import { Text, type TextProps } from '../Text';
import { useTheme } from '../theme/ThemeProvider';
import { DARK, LIGHT } from '../theme/tokens';
import { Cracha, type CrachaTamanho, FilaDeCrachas } from './Cracha';

const DIDIT = 'Didit';
const PAGINA_DA_DIDIT = settings.identityHelpUrl;

export function useDiditLink() {
  const t = useTranslations('selos');
  const openPage = useOpenPage();
  return {
    role: 'link',
    accessibilityHint: t('diditHint'),
    onPress: () => openPage(PAGINA_DA_DIDIT),
  } as const;
}

/** The name of the identity-verification service, set as a wordmark. */
export function LogoDidit({ sobreEscuro, tocavel = true }: { sobreEscuro?: boolean; tocavel?: boolean }) {
  const { name } = useTheme();
  const link = useDiditLink();
  const { ink } = (sobreEscuro ?? name === 'dark') ? DARK : LIGHT;
  const wordmark = (
    <Text className="font-display-bold text-caption leading-[15px] tracking-tight" style={{ color: ink }}>
      {DIDIT}
    </Text>
  );

  if (!tocavel) return wordmark;
  return (
    <Pressable {...link} aria-label={DIDIT} hitSlop={8}>
      {wordmark}
    </Pressable>
  );
}

interface CrachaDiditProps {
  frase?: 'identidadePor' | 'verificadoPor';
  tamanho?: CrachaTamanho;
}

export function CrachaDidit({ frase = 'identidadePor', tamanho = 'md' }: CrachaDiditProps) {
  const t = useTranslations('selos');
  const link = useDiditLink();

  return (
    <Pressable
      {...link}
      aria-label={`${t(frase)} ${DIDIT}`}
      hitSlop={{ top: 13, bottom: 13, left: 4, right: 4 }}
      className="max-w-full self-start"
    >
      <Cracha tom="confirmado" icone="escudo" tamanho={tamanho} sufixo={<LogoDidit tocavel={false} />}>
        {t(frase)}
      </Cracha>
    </Pressable>
  );
}

/** The identity and certificate seals: in a row of their own, or `soltos` for the parent to lay out. */
export function SelosDaVerificacao({
  tamanho = 'sm',
  soltos = false,
}: {
  tamanho?: CrachaTamanho;
  soltos?: boolean;
}) {
  const t = useTranslations('selos');
  const seals = (
    <>
      <CrachaDidit tamanho={tamanho} />
      <Cracha tom="confirmado" icone="visto" tamanho={tamanho}>
        {t('certificado')}
      </Cracha>
    </>
  );

  return soltos ? seals : <FilaDeCrachas>{seals}</FilaDeCrachas>;
}

/** A paragraph in which every "Didit" is a link to the service's help page. */
export function TextoComDidit({
  texto,
  ...paragraph
}: { texto: string } & Pick<TextProps, 'className' | 'style'>) {
  const link = useDiditLink();

  return (
    <Text {...paragraph}>
      {texto.split(/(Didit)/).map((piece, index) =>
        piece === DIDIT ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the links differ only by their place in the text
          <Text key={index} {...link} className="font-semibold text-primary underline">
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  );
}
