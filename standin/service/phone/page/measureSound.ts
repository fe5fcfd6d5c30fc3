export const SAMPLE_RATE = 48_000;

const ROWS = [697, 770, 852, 941];
const COLUMNS = [1209, 1336, 1477];
const KEYS = ['123', '456', '789', '*0#'];

/** The root mean square, in decibels below the loudest possible sound. */
export function measureLevel(samples: Float32Array): number {
  const power = samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length;
  return Math.max(-100, 10 * Math.log10(power));
}

/** The pitch of a pure tone in hertz, from how often the sound rises through zero. */
export function measureFrequency(samples: Float32Array): number {
  const rises: number[] = [];
  for (let index = 1; index < samples.length; index += 1) {
    const [before = 0, after = 0] = [samples[index - 1], samples[index]];
    if (before < 0 && after >= 0) rises.push(index - after / (after - before));
  }
  const [first = 0] = rises;
  const last = rises.at(-1) ?? 0;
  return rises.length < 2 ? 0 : ((rises.length - 1) * SAMPLE_RATE) / (last - first);
}

/** The share of this pitch in the power of the sound, from 0 to 1. */
function measureShare(samples: Float32Array, frequency: number): number {
  let [cosine, sine, power] = [0, 0, 0];
  samples.forEach((sample, index) => {
    const angle = (2 * Math.PI * frequency * index) / SAMPLE_RATE;
    cosine += sample * Math.cos(angle);
    sine += sample * Math.sin(angle);
    power += sample * sample;
  });
  return power === 0 ? 0 : (2 * (cosine ** 2 + sine ** 2)) / (samples.length * power);
}

/** The one of these pitches that stands out from the others, if one does. */
function findPitch(samples: Float32Array, pitches: number[]): number | undefined {
  const shares = pitches.map((pitch) => measureShare(samples, pitch));
  const [strongest = 0, next = 0] = shares.toSorted((one, other) => other - one);
  return strongest > 0.04 && strongest > 4 * next ? shares.indexOf(strongest) : undefined;
}

/** The key of a dial pad whose two tones are heard, if one is. A short tone comes mixed with the voice around it. */
export function findKey(samples: Float32Array): string | undefined {
  if (measureLevel(samples) < -50) return undefined;
  const row = findPitch(samples, ROWS);
  const column = findPitch(samples, COLUMNS);
  return row === undefined || column === undefined ? undefined : KEYS[row]?.[column];
}
