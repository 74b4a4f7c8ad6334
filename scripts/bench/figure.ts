export type Figure = { name: string; value: number; budget: number; unit: string };

export const median = (values: ArrayLike<number>) =>
  Float64Array.from(values).sort()[values.length >> 1] ?? Number.NaN;

export const withinBudget = ({ value, budget }: Figure) => value <= budget;

/** A Markdown table, padded so that it also reads in a terminal. */
export function tableOf(figures: Figure[]): string {
  const amount = (value: number, unit: string) => `${Number(value.toFixed(2))} ${unit}`;
  const width = Math.max(...figures.map(({ name }) => name.length));
  const row = (name: string, ...cells: string[]) =>
    `| ${name.padEnd(width)} | ${cells.map((cell) => cell.padStart(9)).join(' | ')} |`;

  return [
    row('Figure', 'Measured', 'Budget', 'Verdict'),
    row('', '', '', '').replaceAll(' ', '-'),
    ...figures.map((figure) =>
      row(
        figure.name,
        amount(figure.value, figure.unit),
        amount(figure.budget, figure.unit),
        withinBudget(figure) ? 'met' : 'MISSED',
      ),
    ),
  ].join('\n');
}
