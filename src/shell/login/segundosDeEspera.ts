const ESPERA_MAXIMA_S = 3600;

/** The wait that a rate-limit message names ("… after 45 seconds"), when it is a believable one. */
export function segundosDeEspera(message: string | null | undefined): number | null {
  const segundos = Number(message?.match(/after (\d+) second/i)?.[1]);
  return segundos >= 1 && segundos <= ESPERA_MAXIMA_S ? segundos : null;
}
