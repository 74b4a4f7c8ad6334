import { ESTRADA } from './estrada';
import type { Ferramenta, FerramentaDoPerfil, PremioTipo, Resgatados } from './premios';

export const FOTOS_NA_GALERIA = 8;
export const FOTOS_NA_GALERIA_PREMIO = 12;

type Acesso = { admin: boolean; resgatados: Resgatados };

function nivelNaEstrada(tipo: PremioTipo, id: string, nome: string): number {
  const marco = ESTRADA.find(({ premios }) =>
    premios.some((premio) => premio.tipo === tipo && 'id' in premio && premio.id === id),
  );
  if (!marco) throw new Error(`passe: a ${nome} «${id}» não está na estrada`);
  return marco.nivel;
}

export function nivelDaFerramenta(id: Ferramenta): number {
  return nivelNaEstrada('ferramenta', id, 'ferramenta');
}

export function nivelDaFerramentaDoPerfil(id: FerramentaDoPerfil): number {
  return nivelNaEstrada('perfil', id, 'ferramenta do perfil');
}

export function temFerramenta(id: Ferramenta, { admin, resgatados }: Acesso): boolean {
  return admin || resgatados.has(nivelDaFerramenta(id));
}

export function temFerramentaDoPerfil(id: FerramentaDoPerfil, { admin, resgatados }: Acesso): boolean {
  return admin || resgatados.has(nivelDaFerramentaDoPerfil(id));
}

export function fotosNaGaleria(resgatados: Resgatados): number {
  return resgatados.has(nivelDaFerramentaDoPerfil('galeria')) ? FOTOS_NA_GALERIA_PREMIO : FOTOS_NA_GALERIA;
}
