/** Where the bounds cross, `max` wins. Gestures call it on the UI thread too. */
export function clamp(value: number, min: number, max: number): number {
  'worklet';
  return Math.min(Math.max(value, min), max);
}
