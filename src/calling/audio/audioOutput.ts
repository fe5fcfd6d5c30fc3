import { isSpeakerSelectionSupported } from './audioDevices.ts';
import {
  isRoutedThroughContext,
  logRoutingFailure,
  loopingAudioElements,
  routeThroughContext,
  unrouteAudioElement,
} from './loopingAudioContext.ts';
import { resolvePreferredOutputDevice } from './preferredSpeaker.ts';
import { setMediaElementSinkId } from './setMediaElementSinkId.ts';

type AudioOutput = {
  element: HTMLAudioElement;
  /** An empty text, as `default`, means the speaker that the system takes. */
  sinkId: string;
  restartOnlyIfSinkChanged: boolean;
};

async function setSinkIdAndRestart({ element, sinkId, restartOnlyIfSinkChanged }: AudioOutput): Promise<void> {
  const previousSinkId = element.sinkId;
  await setMediaElementSinkId({ element, sinkId, onError: logRoutingFailure });
  if (element.paused || (restartOnlyIfSinkChanged && element.sinkId === previousSinkId)) return;
  element.pause();
  await element.play().catch(() => {});
}

/** Plays the element on the given speaker. If that fails, it stays on its current one. */
export async function routeAudioOutput(output: AudioOutput): Promise<void> {
  const { element, sinkId } = output;
  const isRouted = isRoutedThroughContext(element);
  if (!isSpeakerSelectionSupported() || (!sinkId && !isRouted && !element.sinkId)) return;

  if (!loopingAudioElements.has(element)) {
    unrouteAudioElement(element);
    await setMediaElementSinkId({ element, sinkId, onError: logRoutingFailure });
    return;
  }
  if ((await routeThroughContext(element, sinkId)) || isRouted) return;
  await setSinkIdAndRestart(output);
}

export async function routeToPreferredSpeaker(element: HTMLAudioElement): Promise<void> {
  const { resolvedDevice, storedDevice } = await resolvePreferredOutputDevice();
  const sinkId = (resolvedDevice ?? storedDevice)?.deviceId ?? '';
  await routeAudioOutput({ element, sinkId, restartOnlyIfSinkChanged: true });
}
