import { View } from 'react-native';
import { CERT_TYPES } from '@/rules/certificates/selos';
import { diaPorExtenso } from '@/rules/time/emPortugues';
import { Button } from '@/ui/Button';
import { Cracha } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { estadoDoBotao } from '../kit/estadoDoBotao';
import { LadoALado } from '../kit/LadoALado';
import { CamposDoCurso } from './CamposDoCurso';
import { Escolhas } from './Escolhas';
import type { AdminCertItem } from './replies';
import { ESCALOES, espera, nomeDoCandidato } from './textos';
import type { Revisao } from './useCertificados';

const IDENTIDADE = {
  approved: { children: 'Identidade verificada (KYC)', tom: 'confirmado', icone: 'identidade' },
  pending: { children: 'Nome declarado — KYC em análise', tom: 'espera' },
  not_started: { children: 'Nome declarado — KYC por fazer', tom: 'espera' },
  declined: { children: 'Nome declarado — KYC recusado', tom: 'alerta' },
  expired: { children: 'Nome declarado — KYC expirado', tom: 'espera' },
} as const;

interface CartaoDeRevisaoProps {
  item: AdminCertItem;
  revisao: Revisao;
  agora: number;
  onRejeitar: () => void;
}

export function CartaoDeRevisao({ item, revisao, agora, onRejeitar }: CartaoDeRevisaoProps) {
  const { rascunho, editar, emCurso } = revisao;
  const nome = nomeDoCandidato(item);
  const declarado = `Declarado como ${ESCALOES[item.type].curto}`;
  const temDocumento = item.temDocumento ?? item.docUrl !== null;
  const ver = revisao.aberto ? 'Ver documento outra vez' : 'Ver documento';
  const aprovar = estadoDoBotao(emCurso, 'approve');

  return (
    <Card respiro="largo">
      <View className="gap-1.5">
        <SectionTitle>{nome}</SectionTitle>
        <Cracha tamanho="sm" {...(IDENTIDADE[item.kyc ?? 'not_started'] ?? IDENTIDADE.not_started)} />
        <View
          accessible
          role="group"
          aria-label={`${declarado}. Submetido a ${diaPorExtenso(item.submittedAt)}, ${espera(item, agora)}.`}
        >
          <Text className="text-caption text-muted">{`${declarado} · ${espera(item, agora)}`}</Text>
        </View>
      </View>
      {temDocumento ? (
        <Button
          variant="secondary"
          label={ver}
          rotulo={`${ver} — ${nome}`}
          loading={revisao.aAbrir}
          onPress={revisao.abrir}
        />
      ) : (
        <Text className="font-medium text-danger-ink text-sm">
          Documento indisponível · puxa para atualizar
        </Text>
      )}
      <Escolhas
        legenda="Escalão — o que vamos afirmar ao cliente"
        valores={CERT_TYPES}
        textoDe={(type) => `${ESCALOES[type].longo}${type === item.type ? ' — declarado' : ''}`}
        escolhido={rascunho.type}
        onEscolher={(type) => editar({ type })}
      />
      <CamposDoCurso nome={nome} rascunho={rascunho} editar={editar} />
      <View className="gap-2.5 border-line border-t pt-4">
        <Text className="font-medium text-sm">Decisão sobre {nome}</Text>
        <LadoALado>
          <Button
            calmo
            label="Aprovar"
            rotulo={`Aprovar o certificado de ${nome}`}
            loading={aprovar.loading}
            disabled={aprovar.disabled || !temDocumento}
            onPress={revisao.aprovar}
          />
          <Button
            variant="danger"
            tato="medio"
            label="Rejeitar"
            rotulo={`Rejeitar o certificado de ${nome}`}
            {...estadoDoBotao(emCurso, 'reject')}
            onPress={onRejeitar}
          />
        </LadoALado>
        <Button
          variant="secondary"
          label="Já enviado noutro escalão"
          rotulo={`Já enviado noutro escalão — ${nome}`}
          {...estadoDoBotao(emCurso, 'duplicate')}
          onPress={revisao.marcarRepetido}
        />
        <Text className="text-muted text-xs">
          Não avisa ninguém: sai da fila e o escalão volta a ficar livre para a pessoa.
        </Text>
      </View>
    </Card>
  );
}
