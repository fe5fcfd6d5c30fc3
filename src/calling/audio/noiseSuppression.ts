import wasmUrl from '@sapphi-red/web-noise-suppressor/rnnoise.wasm?url';
import NOISE_SUPPRESSOR_WORKLET_URL from '@sapphi-red/web-noise-suppressor/rnnoiseWorklet.js?url';
import type { NoiseSuppression } from './types.ts';

/** The filter supports only this sample rate. */
export const NOISE_SUPPRESSOR_SAMPLE_RATE = 48_000;

const MAX_CHANNELS = 2;

export async function startNoiseSuppression(
  audioContext: AudioContext,
  sourceStream: MediaStream,
): Promise<NoiseSuppression> {
  const { loadRnnoise, RnnoiseWorkletNode } = await import('@sapphi-red/web-noise-suppressor');
  const [wasmBinary] = await Promise.all([
    loadRnnoise({ url: wasmUrl, simdUrl: wasmUrl }),
    audioContext.audioWorklet.addModule(NOISE_SUPPRESSOR_WORKLET_URL),
  ]);
  // With a broken binary the filter fails silently, and the other party would hear nothing.
  if (!WebAssembly.validate(wasmBinary)) throw new Error('The code of the noise filter is damaged');

  const noiseSuppressorNode = new RnnoiseWorkletNode(audioContext, { wasmBinary, maxChannels: MAX_CHANNELS });
  const sourceNode = audioContext.createMediaStreamSource(sourceStream);
  const destinationNode = audioContext.createMediaStreamDestination();
  sourceNode.connect(noiseSuppressorNode).connect(destinationNode);
  const processedStream = destinationNode.stream;
  for (const track of sourceStream.getVideoTracks()) processedStream.addTrack(track);

  return { sourceNode, noiseSuppressorNode, sourceStream, processedStream };
}

/** Connects the filter to another microphone, and closes the previous one. The call keeps its track. */
export function changeSource(suppression: NoiseSuppression, sourceStream: MediaStream): NoiseSuppression {
  const { noiseSuppressorNode, sourceNode: previousNode, sourceStream: previousStream } = suppression;
  const sourceNode = new MediaStreamAudioSourceNode(noiseSuppressorNode.context as AudioContext, {
    mediaStream: new MediaStream(sourceStream.getAudioTracks()),
  });
  for (const track of previousStream.getAudioTracks()) track.stop();
  previousNode.disconnect();
  sourceNode.connect(noiseSuppressorNode);
  return { ...suppression, sourceNode, sourceStream };
}

export function stopNoiseSuppression(suppression: NoiseSuppression): void {
  const { sourceNode, noiseSuppressorNode, sourceStream, processedStream } = suppression;
  for (const track of [...sourceStream.getTracks(), ...processedStream.getTracks()]) track.stop();
  sourceNode.disconnect();
  noiseSuppressorNode.destroy();
  noiseSuppressorNode.disconnect();
}
