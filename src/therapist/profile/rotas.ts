import type { ResumoDaEntrada } from '@/rules/therapist/passosDaEntrada';

/** "publico" and "visibilidade" both name the audience control. */
export type SecaoDaAreaPessoal = 'kyc' | 'certificados' | 'pagamentos' | 'publico' | 'visibilidade';
export type SecaoDaMontra = 'sobre' | 'servicos' | 'zona' | 'galeria';

/** The personal area, opened at its top or at a section. */
export function areaPessoal(to?: SecaoDaAreaPessoal) {
  return { pathname: '/massagista/area-pessoal', ...(to && { params: { to } }) } as const;
}

/** The profile editor, opened at its top or at a section. */
export function editar(to?: SecaoDaMontra) {
  return { pathname: '/massagista/editar', ...(to && { params: { to } }) } as const;
}

/** Where the onboarding step of services and hours leads. */
export function rotaDoPassoMarcar(marcarVai: ResumoDaEntrada['marcarVai']) {
  return marcarVai === 'horario' ? '/massagista/disponibilidade' : editar('servicos');
}
