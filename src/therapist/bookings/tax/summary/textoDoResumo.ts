import type { YearSummary } from '@/rules/earnings/earnings';
import { formatEarningPeriod } from '@/rules/earnings/years';
import { bcp47 } from '@/rules/locales';
import { formatEur } from '@/rules/money/eur';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { monthName } from '@/rules/time/formats';
import { linhasDasContas, type TextosFiscais } from '../contas';

/** The year as plain text, to share with an accountant. */
export function textoDoResumo(s: YearSummary, nome: string, t: TextosFiscais, locale: string): string {
  const meses = s.byMonth.map(({ month, count, grossEur }) => {
    const mes = comMaiuscula(monthName(month, locale), bcp47(locale));
    return `${mes}: ${t('ganhos.sessoes', { count })} · ${formatEur(grossEur, locale)}`;
  });
  const contas = linhasDasContas(s, t, locale).map(
    ({ rotulo, valor, nota }) => `${rotulo}: ${valor}${nota ? ` — ${nota}` : ''}`,
  );

  return [
    `Quorela — ${t('resumo.titulo', { year: s.year })}`,
    ...(nome ? [nome] : []),
    t('resumo.periodo', { periodo: formatEarningPeriod(s.year, locale) }),
    '',
    `${t('resumo.totalBruto')}: ${formatEur(s.grossReportedEur, locale)}`,
    ...meses,
    '',
    ...contas,
    '',
    t('resumo.disclaimer'),
  ].join('\n');
}
