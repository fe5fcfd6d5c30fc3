import { findKey, measureFrequency, measureLevel, SAMPLE_RATE } from './measureSound.ts';

export interface HeardSound {
  /** In hertz. */
  frequency: number;
  /** In decibels below the loudest possible sound. */
  level: number;
}

/** What the phone says and hears: it sends one tone, and measures what comes in. */
export class Sound {
  heard: HeardSound = { frequency: 0, level: -100 };
  onKey: (key: string) => void = () => {};
  readonly #context = new AudioContext({ sampleRate: SAMPLE_RATE });
  readonly #tone = this.#context.createMediaStreamDestination();
  readonly #isReady = this.#context.audioWorklet.addModule('/phone/tap.js');

  constructor(frequency: number) {
    const oscillator = new OscillatorNode(this.#context, { frequency });
    oscillator.connect(new GainNode(this.#context, { gain: 0.3 })).connect(this.#tone);
    oscillator.start();
    // Without a click the browser keeps the page silent.
    addEventListener('pointerdown', () => void this.#context.resume());
  }

  get tone(): MediaStream {
    return this.#tone.stream;
  }

  get isAllowed(): boolean {
    return this.#context.state === 'running';
  }

  async listen(stream: MediaStream): Promise<void> {
    await this.#isReady;
    // The browser gives the sound of a call only to a page that also plays it.
    const player = new Audio();
    player.muted = true;
    player.srcObject = stream;

    const tap = new AudioWorkletNode(this.#context, 'tap');
    this.#context.createMediaStreamSource(stream).connect(tap);
    let lastKey: string | undefined;
    tap.port.onmessage = ({ data }: MessageEvent<Float32Array>) => {
      this.heard = { frequency: measureFrequency(data), level: measureLevel(data) };
      const key = findKey(data);
      if (key && key !== lastKey) this.onKey(key);
      lastKey = key;
    };
  }
}
