/** This audio worklet posts the sound in pieces of 20 ms, each of which overlaps the previous one by half. */

declare class AudioWorkletProcessor {
  readonly port: MessagePort;
}
declare function registerProcessor(name: string, processor: typeof AudioWorkletProcessor): void;

const PIECE_LENGTH = 960;

class Tap extends AudioWorkletProcessor {
  #piece = new Float32Array(PIECE_LENGTH);
  #length = 0;

  process([channels]: Float32Array[][]) {
    for (const sample of channels?.[0] ?? []) {
      this.#piece[this.#length] = sample;
      this.#length += 1;
      if (this.#length === PIECE_LENGTH) {
        this.port.postMessage(this.#piece);
        this.#length = PIECE_LENGTH / 2;
        this.#piece.copyWithin(0, this.#length);
      }
    }
    return true;
  }
}

registerProcessor('tap', Tap);
