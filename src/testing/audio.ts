import { vi } from 'vitest';

/** Remembers what a test opens from now on, to tell what is still open. */
export function watchAudio() {
  const getUserMedia = vi.spyOn(navigator.mediaDevices, 'getUserMedia');
  const audioContexts: AudioContext[] = [];
  vi.stubGlobal(
    'AudioContext',
    class extends AudioContext {
      constructor(options?: AudioContextOptions) {
        super(options);
        audioContexts.push(this);
      }
    },
  );
  return {
    getUserMedia,
    getOpenMicrophones: () =>
      getUserMedia.mock.settledResults
        .flatMap(({ type, value }) => (type === 'fulfilled' ? value.getAudioTracks() : []))
        .filter(({ readyState }) => readyState === 'live'),
    getRunningAudioContexts: () => audioContexts.filter(({ state }) => state === 'running'),
  };
}

/** The loudest moment so far; the microphone of the tests beeps once a second. */
export function listen(stream: MediaStream) {
  // What comes from another end flows only into an element.
  const element = new Audio();
  element.muted = true;
  element.srcObject = stream;
  void element.play();

  const audioContext = new AudioContext();
  const analyser = new AnalyserNode(audioContext, { fftSize: 32_768 });
  audioContext.createMediaStreamSource(stream).connect(analyser);
  const samples = new Float32Array(analyser.fftSize);
  return {
    getLoudness() {
      analyser.getFloatTimeDomainData(samples);
      return Math.max(...samples);
    },
    async stop() {
      element.srcObject = null;
      await audioContext.close();
    },
  };
}
