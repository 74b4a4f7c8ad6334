/** `id` travels to the server; `nome` is the key of the label under `comunidade.categorias`. */
export const CATEGORIAS_ARTIGO = [
  { id: 'bem-estar', nome: 'bemEstar' },
  { id: 'tecnica', nome: 'tecnica' },
  { id: 'corpo', nome: 'corpo' },
  { id: 'oficio', nome: 'oficio' },
] as const;

export function categoriaPorId(id: string | null | undefined) {
  return CATEGORIAS_ARTIGO.find((categoria) => categoria.id === id) ?? null;
}
