/** Who may book a therapist; `fechado` is a pause. */
export const PUBLICOS_ALVO = ['todos', 'feminino', 'masculino', 'fechado'] as const;
export type AcceptsGender = (typeof PUBLICOS_ALVO)[number];
export const PUBLICO_ALVO_DEFAULT: AcceptsGender = 'todos';

export const GENEROS_DECLARAVEIS = ['feminino', 'masculino', 'nao_dizer'] as const;
export type DeclaredGender = (typeof GENEROS_DECLARAVEIS)[number];

export const COLUNAS_DO_PUBLICO = 'accepts_gender, accepts_gender_before_pause';

/** The database's code for an unknown column, and the REST layer's. */
const CODIGOS_DE_COLUNA_EM_FALTA = ['42703', 'PGRST204'];

export function isPublicoAlvo(value: unknown): value is AcceptsGender {
  return PUBLICOS_ALVO.some((publico) => publico === value);
}

export function restringe(value: unknown): value is Exclude<AcceptsGender, 'todos'> {
  return isPublicoAlvo(value) && value !== 'todos';
}

/** The audience that a paused therapist returns to. */
export function aQuemVolta(before: unknown): Exclude<AcceptsGender, 'fechado'> {
  return before === 'feminino' || before === 'masculino' ? before : 'todos';
}

/** Whether the backend failed for lack of the column that remembers the audience before a pause. */
export function semColunaDaMemoria(error: { code?: string; message?: string } | null | undefined): boolean {
  if (!error) return false;
  return (
    CODIGOS_DE_COLUNA_EM_FALTA.includes(error.code ?? '') ||
    (error.message ?? '').includes('accepts_gender_before_pause')
  );
}

/** The audience gate. Its refusals are the error codes of a booking request. */
export function podeMarcarCom(
  acceptsGender: unknown,
  declaredGender: string | null | undefined,
): 'ok' | 'fechado' | 'genero_por_declarar' | 'genero_incompativel' {
  if (!restringe(acceptsGender)) return 'ok';
  if (acceptsGender === 'fechado') return 'fechado';
  if (!declaredGender) return 'genero_por_declarar';
  return declaredGender === acceptsGender ? 'ok' : 'genero_incompativel';
}
