import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { diaComAno } from '@/rules/time/emPortugues';
import { Cracha } from '@/ui/badges/Cracha';
import { Caixa } from '@/ui/Caixa';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { juntar, NBSP } from '../kit/texto';
import type { AdminDenunciaItem } from './replies';
import { idadeDaDenuncia, nomeOuUtilizador, paginaDaDenuncia, quemDenunciouQuem } from './textos';

/** What was reported, by whom and when: the same on both lists. */
export function ResumoDaDenuncia({ denuncia, agora }: { denuncia: AdminDenunciaItem; agora: number }) {
  const router = useRouter();
  const { reasonLabel, seguranca, createdAt, details } = denuncia;
  const quem = quemDenunciouQuem(denuncia);
  const ordem = denuncia.ordemContraDenunciado ?? 1;
  const pagina = paginaDaDenuncia(denuncia);

  return (
    <View className="gap-2">
      <View className="flex-row flex-wrap items-center justify-between gap-2">
        {reasonLabel || seguranca ? (
          <Cracha tom={seguranca ? 'alerta' : 'neutro'} icone={seguranca ? 'escudo' : undefined}>
            {reasonLabel}
          </Cracha>
        ) : null}
        {createdAt ? (
          <Text className="text-muted text-xs">{`${diaComAno(createdAt)} · ${idadeDaDenuncia(createdAt, agora)}`}</Text>
        ) : null}
      </View>
      <Text
        role="heading"
        aria-level={3}
        aria-label={juntar([juntar([reasonLabel, quem], ': '), createdAt && diaComAno(createdAt)], ', ')}
        className="font-semibold text-base"
      >
        {quem}
      </Text>
      {ordem > 1 && (
        <Text className="font-medium text-danger-ink text-sm">
          {`${ordem}.ª denúncia contra ${nomeOuUtilizador(denuncia.reportedNome)}.`}
        </Text>
      )}
      {pagina && (
        <Pressable
          role="link"
          accessibilityHint="Abre a página desta pessoa como o cliente a vê"
          semBrilho
          onPress={() => router.push(`/cliente/massagista/${pagina.id}`)}
          className="-my-2 min-h-11 justify-center self-start"
        >
          <Text className="font-semibold text-primary-ink text-sm">
            {`${juntar(['Ver a página', pagina.nome], ' de ')}${NBSP}→`}
          </Text>
        </Pressable>
      )}
      {details ? (
        <Caixa tom="fundo" espaco="justo">
          <Text selectable className="text-sm">
            {details}
          </Text>
        </Caixa>
      ) : null}
    </View>
  );
}
