/*
 * Builds a humming voice from sine waves, note by note with pauses in between, and packs it into
 * the bytes of a WAV file. The choices drawn from `luck` depend on their order, so one more draw
 * in between would change the recordings.
 */
import { luckOf } from './luck';

const RATE = 8000;

/** Generates a WAV recording of somebody humming. The same name always gives the same recording. */
export function humming(name: string, seconds: number): Uint8Array<ArrayBuffer> {
  const luck = luckOf(name);
  // In unsigned samples of 8 bits, 128 is silence.
  const samples = new Uint8Array(Math.round(seconds * RATE)).fill(128);
  const voice = luck.between(95, 190);
  for (let at = RATE / 5; at < samples.length;) {
    const length = luck.whole(RATE / 8, RATE / 2);
    const pitch = voice * luck.between(0.85, 1.25);
    for (let i = 0; i < length && at + i < samples.length; i += 1) {
      // Rises from 0 to 1 and falls back over the note, which avoids a click at its ends.
      const swell = Math.sin((Math.PI * i) / length);
      const turn = (2 * Math.PI * pitch * i) / RATE;
      const tone = Math.sin(turn) + Math.sin(turn * 2) / 2 + Math.sin(turn * 5) / 5;
      // The tone stays within 1.7 of zero, so the values lie between 70 and 186. Outside 0 to 255,
      // the array would wrap them around.
      samples[at + i] = 128 + 34 * swell * tone;
    }
    at += length + luck.whole(RATE / 20, RATE / 4);
  }
  return wave(samples);
}

/** Encodes samples as a WAV file, in mono with 8 bits per sample. */
function wave(samples: Uint8Array): Uint8Array<ArrayBuffer> {
  const file = new DataView(new ArrayBuffer(44 + samples.length));
  const text = (at: number, word: string) =>
    [...word].forEach((letter, i) => file.setUint8(at + i, letter.charCodeAt(0)));
  text(0, 'RIFF');
  file.setUint32(4, 36 + samples.length, true);
  text(8, 'WAVEfmt ');
  file.setUint32(16, 16, true);
  file.setUint16(20, 1, true);
  file.setUint16(22, 1, true);
  file.setUint32(24, RATE, true);
  file.setUint32(28, RATE, true);
  file.setUint16(32, 1, true);
  file.setUint16(34, 8, true);
  text(36, 'data');
  file.setUint32(40, samples.length, true);
  const bytes = new Uint8Array(file.buffer);
  bytes.set(samples, 44);
  return bytes;
}
