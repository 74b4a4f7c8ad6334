import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

/**
 * A short effect that respects the silent switch, leaves other audio playing and stops in the background.
 * Its one player is made at the first play; playing again starts it over. It never rejects.
 */
export function createSoundEffect(asset: number): () => Promise<void> {
  let player: AudioPlayer | undefined;

  return async () => {
    try {
      if (!player) {
        await setAudioModeAsync({
          playsInSilentMode: false,
          interruptionMode: 'mixWithOthers',
          shouldPlayInBackground: false,
        });
        player ??= createAudioPlayer(asset);
      }
      await player.seekTo(0);
      player.play();
    } catch {
      // An effect that cannot play is not worth a message.
    }
  };
}
