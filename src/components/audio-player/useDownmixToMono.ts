import { type RefObject, useCallback, useEffect, useRef } from 'react';

/** From here on the element is heard through this graph alone, which gives both of its channels to both ears. */
function connectDownmix(element: HTMLAudioElement): AudioContext {
  const context = new AudioContext();
  const channels = new ChannelSplitterNode(context, { numberOfOutputs: 2 });
  const sum = new GainNode(context, {
    channelCount: 1,
    channelCountMode: 'explicit',
    channelInterpretation: 'discrete',
  });
  context.createMediaElementSource(element).connect(channels);
  channels.connect(sum, 0);
  channels.connect(sum, 1);
  sum.connect(context.destination);
  return context;
}

/**
 * A call's recording has each party on its own channel. Returns the function that mixes them to mono. Call it whenever
 * playback starts, since the browser may have suspended the audio context.
 */
export function useDownmixToMono(audioElementRef: RefObject<HTMLAudioElement | null>, downmixToMono: boolean) {
  const context = useRef<AudioContext>(null);

  useEffect(() => () => void context.current?.close(), []);

  return useCallback(() => {
    if (!downmixToMono || !audioElementRef.current || !('AudioContext' in window)) return;
    context.current ??= connectDownmix(audioElementRef.current);
    if (context.current.state === 'suspended') void context.current.resume();
  }, [audioElementRef, downmixToMono]);
}
