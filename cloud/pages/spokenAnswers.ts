/*
 * Makes a WAV file in memory, a 44-byte header followed by samples, and serves it under a path
 * that holds the number of characters. The header's sizes follow from `length`, so they have to
 * change together with the sample format.
 */
import type { FastifyInstance } from 'fastify';

const rate = 16_000;
const syllable = 0.14;
/** Hertz. */
const notes = [392, 440, 523, 440, 587, 523, 440, 659];

/** Hums a note for each character: the stand-in has no voice. */
export function hum(characters: number): Buffer {
  // One character takes 0.14 * 16,000 = 2,240 samples; the cap of 100 characters keeps a file to
  // 14 seconds.
  const length = Math.round(Math.min(characters, 100) * syllable * rate);
  const data = Buffer.alloc(44 + 2 * length);
  data.write('RIFF');
  data.writeUInt32LE(36 + 2 * length, 4);
  data.write('WAVEfmt ', 8);
  // PCM of one channel, 16 bits a sample.
  for (const [at, value] of [
    [20, 1],
    [22, 1],
    [32, 2],
    [34, 16],
  ])
    data.writeUInt16LE(value, at);
  for (const [at, value] of [
    [16, 16],
    [24, rate],
    [28, 2 * rate],
    [40, 2 * length],
  ])
    data.writeUInt32LE(value, at);
  data.write('data', 36);
  for (let sample = 0; sample < length; sample++) {
    const time = sample / rate;
    const note = notes[Math.floor(time / syllable) % notes.length];
    // Rises from zero and returns to it within each note, so the change of pitch makes no click.
    const swell = Math.sin((Math.PI * (time % syllable)) / syllable);
    const tone = Math.sin(2 * Math.PI * note * time) + 0.3 * Math.sin(4 * Math.PI * note * time);
    // The tone stays below 1.3, so samples keep within 6,500, far inside the 16-bit range.
    data.writeInt16LE(Math.round(5000 * swell * tone), 44 + 2 * sample);
  }
  return data;
}

/** Serves the spoken answers of the speech service. */
export function spokenAnswers(app: FastifyInstance) {
  // A length of 0 or one that isn't a number counts as 1.
  app.get<{ Params: { length: string } }>('/qz-speech/answers/:length.wav', ({ params }, reply) =>
    reply.type('audio/wav').send(hum(Number(params.length) || 1)),
  );
}
