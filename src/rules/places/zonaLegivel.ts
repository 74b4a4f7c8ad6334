/** Tidies the area that a therapist typed: a blank after each comma and no runs of blanks. */
export function zonaLegivel(zone: string | null | undefined): string | null {
  const tidy = (zone ?? '')
    .replace(/,(?=\S)/g, ', ')
    .replace(/\s{2,}/g, ' ')
    .trim();
  return tidy || null;
}
