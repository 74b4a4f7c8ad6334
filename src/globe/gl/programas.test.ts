/*
 * Compares the uniforms that `programas` looks up with those the GLSL sources declare and use. The
 * names are read from the shader text, and a fake context stands in for the driver.
 */
import { glFalso } from '../testing/glFalso';
import { programas } from './programas';
import { CORO, FITA, LINHA, MARCA, SOLIDO } from './shaders';

const FONTES = { solido: SOLIDO, linha: LINHA, fita: FITA, marca: MARCA, coro: CORO };

/**
 * Finds only declarations that start a line and hold a single name.
 */
function declarados(tipo: 'uniform' | 'varying', fonte: string): string[] {
  return [...fonte.matchAll(new RegExp(`^${tipo} .* (\\w+);`, 'gm'))].map(([, nome]) => nome!);
}

/** Named again after its declaration. */
const usa = (fonte: string, nome: string) => fonte.split(new RegExp(`\\b${nome}\\b`)).length > 2;

test.each(['solido', 'linha', 'fita', 'marca', 'coro'] as const)(
  '%s sets no uniform that a driver could drop',
  (nome) => {
    const { vertice, fragmento } = FONTES[nome];
    const usados = [vertice, fragmento].flatMap((fonte) =>
      declarados('uniform', fonte).filter((uniforme) => usa(fonte, uniforme)),
    );
    // Sets, because a uniform such as `meia` is declared in both stages.
    expect(new Set(Object.keys(programas(glFalso())[nome].u))).toEqual(new Set(usados));
    // What feeds only an unread varying is dropped with it.
    expect(declarados('varying', vertice).filter((saida) => !usa(fragmento, saida))).toEqual([]);
  },
);
