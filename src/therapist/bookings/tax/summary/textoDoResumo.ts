import { horaCerta } from '@/core/horaCerta';
import type { YearSummary } from '@/rules/earnings/earnings';
import { formatEarningPeriod } from '@/rules/earnings/years';
import { bcp47 } from '@/rules/locales';
import { formatEur } from '@/rules/money/eur';
import { comDoisPontos } from '@/rules/text/comDoisPontos';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { monthName } from '@/rules/time/formats';
import { linhasDasContas, type TextosFiscais } from '../contas';

/** The year as plain text, to share with an accountant. */
export function textoDoResumo(s: YearSummary, nome: string, t: TextosFiscais, locale: string): string {
  const meses = s.byMonth.map(({ month, count, grossEur }) => {
    const mes = comMaiuscula(monthName(month, locale), bcp47(locale));
    return comDoisPontos(mes, `${t('ganhos.sessoes', { count })} · ${formatEur(grossEur, locale)}`, locale);
  });
  const contas = linhasDasContas(s, t, locale).map(({ rotulo, valor, nota }) =>
    comDoisPontos(rotulo, nota ? `${valor} — ${nota}` : valor, locale),
  );

  return [
    `Quorela — ${t('resumo.titulo', { year: s.year })}`,
    ...(nome ? [nome] : []),
    t('resumo.periodo', { periodo: formatEarningPeriod(s.year, locale, new Date(horaCerta())) }),
    '',
    comDoisPontos(t('resumo.totalBruto'), formatEur(s.grossReportedEur, locale), locale),
    ...meses,
    '',
    ...contas,
    '',
    t('resumo.disclaimer'),
  ].join('\n');
}
