import { subscribeToBroadcast } from './broadcast';

const PAUSE_MS = 2000;

/**
 * Calls `read` when something changed on a realtime topic, and returns the way to stop. Anyone can send there,
 * so a burst is read at once and then only every two seconds, the last time after its end.
 */
export function rereadOnBroadcast(name: string, event: string, read: () => unknown): () => void {
  let pause: ReturnType<typeof setTimeout> | undefined;
  let missed = false;

  function run() {
    missed = false;
    pause = setTimeout(() => {
      pause = undefined;
      if (missed) run();
    }, PAUSE_MS);
    read();
  }

  const leave = subscribeToBroadcast(name, event, () => {
    if (pause === undefined) run();
    else missed = true;
  });
  return () => {
    clearTimeout(pause);
    leave();
  };
}
