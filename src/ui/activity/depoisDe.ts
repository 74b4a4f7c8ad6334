/** Starts a timer and gives back what cancels it, ready to be returned from an effect. */
export function depoisDe(ms: number, acao: () => unknown): () => void {
  const timer = setTimeout(acao, ms);
  return () => clearTimeout(timer);
}
