/** The family to ask for. A phone finds its own stand-in for the scripts a face lacks. */
export const fontStack = (face: string) => face;
