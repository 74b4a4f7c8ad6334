/** For decisions that exclude one another: the one under way spins, and the others wait. */
export function estadoDoBotao<Acao>(emCurso: readonly Acao[], acao: Acao) {
  const loading = emCurso.includes(acao);
  return { loading, disabled: !loading && emCurso.length > 0 };
}
