const SAMPLE_RATE = 8000;
const HEADER_BYTES = 44;
const TURN_S = 4;
const PARTIES = [110, 190];

/** Somebody hums syllables, the pitch in hertz. Between -1 and 1. */
function hum(timeS: number, pitch: number): number {
  const phase = 2 * Math.PI * pitch * (timeS + 0.01 * Math.sin(5 * timeS));
  const syllable = Math.max(0, Math.sin(2 * Math.PI * 2.2 * timeS + Math.sin(3 * timeS)));
  return syllable * (0.5 * Math.sin(phase) + 0.3 * Math.sin(3 * phase) + 0.2 * Math.sin(5 * phase));
}

/** Both parties once, each on a channel of its own; 8 bits without a sign. */
function createExchange(): Uint8Array {
  const samples = new Uint8Array(PARTIES.length * TURN_S * SAMPLE_RATE * PARTIES.length).fill(128);
  PARTIES.forEach((pitch, party) => {
    for (let count = 0; count < TURN_S * SAMPLE_RATE; count += 1) {
      const index = (party * TURN_S * SAMPLE_RATE + count) * PARTIES.length + party;
      samples[index] = 128 + Math.round(90 * hum(count / SAMPLE_RATE, pitch));
    }
  });
  return samples;
}

const exchange = createExchange();

/** The WAV file of a call of this length, in which the parties take turns. */
export function recordConversation(seconds: number): Uint8Array<ArrayBuffer> {
  const bytesPerSecond = SAMPLE_RATE * PARTIES.length;
  const file = new Uint8Array(HEADER_BYTES + seconds * bytesPerSecond);
  const header = new DataView(file.buffer);
  const write = (at: number, text: string) => file.set(new TextEncoder().encode(text), at);

  write(0, 'RIFF');
  header.setUint32(4, file.length - 8, true);
  write(8, 'WAVEfmt ');
  header.setUint32(16, 16, true);
  header.setUint16(20, 1, true);
  header.setUint16(22, PARTIES.length, true);
  header.setUint32(24, SAMPLE_RATE, true);
  header.setUint32(28, bytesPerSecond, true);
  header.setUint16(32, PARTIES.length, true);
  header.setUint16(34, 8, true);
  write(36, 'data');
  header.setUint32(40, file.length - HEADER_BYTES, true);

  for (let at = HEADER_BYTES; at < file.length; at += exchange.length) {
    file.set(exchange.subarray(0, file.length - at), at);
  }
  return file;
}
