import type * as Native from './pointer';

export const pointsWithMouse: typeof Native.pointsWithMouse = matchMedia('(pointer: fine)').matches;
