import { findKey, measureFrequency, measureLevel, SAMPLE_RATE } from './measureSound.ts';

interface HeardSound {
  /** In hertz. */
  frequency: number;
  /** In decibels below the loudest possible sound. */
  level: number;
}

/** A shorter pause in a key's tone is only a gap from the network. */
const PIECES_BETWEEN_KEYS = 4;

const SILENCE: HeardSound = { frequency: 0, level: -100 };

/** What a party of a call says and hears: it sends one tone, and measures what comes in. */
export class Sound {
  heard = SILENCE;
  onKey: (key: string) => void = () => {};
  readonly #context = new AudioContext({ sampleRate: SAMPLE_RATE });
  readonly #tone = this.#context.createMediaStreamDestination();
  readonly #tap: Promise<AudioWorkletNode>;
  readonly #player = new Audio();
  #source?: MediaStreamAudioSourceNode;

  constructor(frequency: number, origin = location.origin) {
    const oscillator = new OscillatorNode(this.#context, { frequency });
    oscillator.connect(new GainNode(this.#context, { gain: 0.3 })).connect(this.#tone);
    oscillator.start();
    this.#tap = this.#createTap(origin);
    this.#player.muted = true;
    // Without a click the browser keeps the page silent.
    addEventListener('pointerdown', () => void this.#context.resume());
  }

  /** Each call gets its own stream, since a call may mute it. */
  createTone(): MediaStream {
    return this.#tone.stream.clone();
  }

  get isAllowed(): boolean {
    return this.#context.state === 'running';
  }

  /** Measures this stream from now on, in place of the previous one. */
  async listen(stream: MediaStream): Promise<void> {
    const tap = await this.#tap;
    this.stopListening();
    // The browser gives the sound of a call only to a page that also plays it.
    this.#player.srcObject = stream;
    this.#source = this.#context.createMediaStreamSource(stream);
    this.#source.connect(tap);
  }

  stopListening(): void {
    this.#source?.disconnect();
    this.#player.srcObject = null;
    this.heard = SILENCE;
  }

  async #createTap(origin: string): Promise<AudioWorkletNode> {
    await this.#context.audioWorklet.addModule(`${origin}/phone/tap.js`);
    const tap = new AudioWorkletNode(this.#context, 'tap');
    let lastKey: string | undefined;
    let piecesWithoutKey = 0;
    tap.port.onmessage = ({ data }: MessageEvent<Float32Array>) => {
      this.heard = { frequency: measureFrequency(data), level: measureLevel(data) };
      const key = findKey(data);
      piecesWithoutKey = key ? 0 : piecesWithoutKey + 1;
      if (piecesWithoutKey === PIECES_BETWEEN_KEYS) lastKey = undefined;
      if (!key || key === lastKey) return;
      this.onKey(key);
      lastKey = key;
    };
    return tap;
  }
}
