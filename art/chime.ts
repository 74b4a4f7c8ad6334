const RATE = 22_050;
const SECONDS = 0.4;
const PITCH = 784;
const HEADER_BYTES = 44;

/** A struck note with a faint fifth. It starts and ends at silence, so the speaker does not click. */
function level(time: number): number {
  const envelope = Math.min(1, time / 0.008) * Math.exp(-time * 11) * (1 - time / SECONDS);
  const phase = 2 * Math.PI * PITCH * time;
  return 0.35 * envelope * (Math.sin(phase) + 0.25 * Math.sin(phase * 1.5));
}

/** The reaction sound, as a mono 16-bit PCM WAV file. */
export function chime(): Buffer {
  const samples = Math.round(RATE * SECONDS);
  const file = Buffer.alloc(HEADER_BYTES + samples * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16); // size of the format chunk
  file.writeUInt16LE(1, 20); // PCM
  file.writeUInt16LE(1, 22); // channels
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28); // bytes per second
  file.writeUInt16LE(2, 32); // bytes per sample
  file.writeUInt16LE(16, 34); // bits per sample
  file.write('data', 36);
  file.writeUInt32LE(samples * 2, 40);
  for (let index = 0; index < samples; index++) {
    file.writeInt16LE(Math.round(level(index / RATE) * 0x7fff), HEADER_BYTES + index * 2);
  }
  return file;
}
