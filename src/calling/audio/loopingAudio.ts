import { routeAudioOutput, routeToPreferredSpeaker } from './audioOutput.ts';
import { loopingAudioElements, syncAudioContextState, unrouteAudioElement } from './loopingAudioContext.ts';

/** A sound that repeats on the preferred speaker until it is stopped. The caller starts it. */
export function playLoopingAudio(url: string): HTMLAudioElement {
  const element = new Audio(url);
  element.loop = true;
  loopingAudioElements.add(element);
  void routeToPreferredSpeaker(element);
  return element;
}

export function stopLoopingAudio(element: HTMLAudioElement | undefined): void {
  if (!element) return;
  loopingAudioElements.delete(element);
  unrouteAudioElement(element);
  element.pause();
  element.removeAttribute('src');
  element.load();
  void syncAudioContextState();
}

export const routeLoopingAudio = (sinkId: string) =>
  Promise.all(
    [...loopingAudioElements].map((element) => routeAudioOutput({ element, sinkId, restartOnlyIfSinkChanged: false })),
  );
