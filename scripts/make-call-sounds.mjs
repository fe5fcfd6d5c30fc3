/**
 * Makes the sounds of a call that rings, here and at the other end. Run it after a change of them, with the encoder
 * `lame` installed: node scripts/make-call-sounds.mjs
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const SAMPLE_RATE = 44_100;
const folder = fileURLToPath(new URL('../public/assets/audios/', import.meta.url));

/** A bar of wood, struck softly: the higher partials die away first. */
const MALLET_PARTIALS = [
  { ratio: 1, level: 1, decayS: 0.55 },
  { ratio: 2, level: 0.18, decayS: 0.3 },
  { ratio: 3.93, level: 0.28, decayS: 0.12 },
  { ratio: 9.2, level: 0.05, decayS: 0.04 },
];

/** Two rising phrases of D major, the second one answering; the pitches are in hertz. */
const MELODY = [
  { atS: 0, pitch: 587.33, side: -0.3 },
  { atS: 0.16, pitch: 739.99, side: 0.3 },
  { atS: 0.32, pitch: 880, side: -0.3 },
  { atS: 0.48, pitch: 1174.66, side: 0.3 },
  { atS: 0.96, pitch: 659.26, side: -0.3 },
  { atS: 1.12, pitch: 880, side: 0.3 },
  { atS: 1.28, pitch: 987.77, side: -0.3 },
  { atS: 1.44, pitch: 880, side: 0.3 },
];

/** @typedef {(timeS: number, side: number) => number} Sound The level at a time; `side` is -1 for left, 1 for right. */

/** @type {(pitch: number, timeS: number) => number} */
const strike = (pitch, timeS) =>
  timeS < 0
    ? 0
    : Math.min(timeS / 0.004, 1) *
      MALLET_PARTIALS.reduce(
        (sum, { ratio, level, decayS }) =>
          sum + level * Math.exp(-timeS / decayS) * Math.sin(2 * Math.PI * pitch * ratio * timeS),
        0,
      );

/** @type {Sound} */
const playMelody = (timeS, side) =>
  MELODY.reduce((sum, note) => sum + strike(note.pitch, timeS - note.atS) * (1 + side * note.side), 0);

/** @type {Sound} */
const ringtone = (timeS, side) =>
  0.3 * (playMelody(timeS, side) + 0.22 * playMelody(timeS - 0.24, -side) + 0.08 * playMelody(timeS - 0.48, side));

/** What a caller hears in most of Europe: 425 Hz, one second in five. */
const ringback = (/** @type {number} */ timeS) =>
  0.25 * Math.max(0, Math.min(timeS / 0.01, (1 - timeS) / 0.01, 1)) * Math.sin(2 * Math.PI * 425 * timeS);

function render(/** @type {Sound} */ sound, /** @type {number} */ durationS, /** @type {number} */ channels) {
  const samples = new Int16Array(durationS * SAMPLE_RATE * channels);
  for (let index = 0; index < samples.length; index += 1) {
    const timeS = Math.floor(index / channels) / SAMPLE_RATE;
    const side = index % channels === 0 ? -1 : 1;
    samples[index] = Math.round(32_767 * Math.max(-1, Math.min(1, sound(timeS, side))));
  }
  return samples;
}

/**
 * @param {string} name
 * @param {{ sound: Sound, durationS: number, channels: number, kilobits: number }} recording
 */
function encode(name, { sound, durationS, channels, kilobits }) {
  const mode = channels === 1 ? 'm' : 'j';
  execFileSync(
    'lame',
    [
      '--silent',
      '-r',
      '-s',
      '44.1',
      '--bitwidth',
      '16',
      '-m',
      mode,
      '--cbr',
      '-b',
      String(kilobits),
      '-',
      folder + name,
    ],
    { input: new Uint8Array(render(sound, durationS, channels).buffer) },
  );
}

mkdirSync(folder, { recursive: true });
encode('calls_incoming_ringtone_192kbps.mp3', { sound: ringtone, durationS: 4, channels: 2, kilobits: 192 });
encode('calls_outgoing_ringback_128kbps.mp3', { sound: ringback, durationS: 5, channels: 1, kilobits: 128 });
