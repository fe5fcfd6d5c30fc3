import { isAbortError } from '#core/http/errors.ts';
import { SIP_CONSTANTS } from '#core/sip/constants.ts';
import { sentryService } from '#services/sentry/sentryService.ts';
import { routeAudioOutput, routeToPreferredSpeaker } from './audioOutput.ts';
import styles from './callAudio.module.css';
import { routeLoopingAudio } from './loopingAudio.ts';
import { unrouteAudioElement } from './loopingAudioContext.ts';

/* Each call sounds through a hidden element of its own. */

const { ELEMENT_WRAPPER_ID, ELEMENT_AUDIO_ID_PREFIX } = SIP_CONSTANTS.CONFIGURATIONS.AUDIO_MANAGEMENT;

const RETRY_MS = 1000;

type CallId = { idWebRTC: string };

const getElementId = (idWebRTC: string) => `${ELEMENT_AUDIO_ID_PREFIX}${idWebRTC}`;

function findAudio(id: string): HTMLAudioElement | undefined {
  const element = document.getElementById(id);
  return element instanceof HTMLAudioElement ? element : undefined;
}

function getOrCreateCallAudioWrapper(): HTMLElement {
  const existing = document.getElementById(ELEMENT_WRAPPER_ID);
  if (existing) return existing;
  const wrapper = document.createElement('div');
  wrapper.id = ELEMENT_WRAPPER_ID;
  wrapper.className = styles.hidden ?? '';
  document.body.append(wrapper);
  return wrapper;
}

export function removeCallAudioWrapper(): void {
  const wrapper = document.getElementById(ELEMENT_WRAPPER_ID);
  wrapper?.querySelectorAll('audio').forEach(unrouteAudioElement);
  wrapper?.remove();
}

export function getOrCreateCallAudioElement({ idWebRTC }: CallId): HTMLAudioElement {
  const id = getElementId(idWebRTC);
  const existing = findAudio(id);
  if (existing) return existing;
  const element = new Audio();
  element.id = id;
  element.className = styles.hidden ?? '';
  element.autoplay = false;
  // The browser stops it for good when the only speaker is pulled out. Loaded again, it plays if it is to play.
  element.addEventListener('error', () => setTimeout(() => element.load(), RETRY_MS));
  getOrCreateCallAudioWrapper().append(element);
  return element;
}

/** Lets the other party be heard on the preferred speaker, once the audio is played. */
export function attachRemoteStreams({ idWebRTC, streams }: CallId & { streams: readonly MediaStream[] }): void {
  const element = getOrCreateCallAudioElement({ idWebRTC });
  element.srcObject = streams[0] ?? null;
  void routeToPreferredSpeaker(element);
}

export async function playCallAudio({ idWebRTC }: CallId): Promise<void> {
  const element = findAudio(getElementId(idWebRTC));
  if (!element) return;
  element.autoplay = true;
  try {
    await element.play();
  } catch (error) {
    if (isAbortError(error)) return;
    sentryService.log({ level: 'error', message: 'sipAudioManagementAudioPlay', data: { error: String(error) } });
  }
}

export function pauseCallAudio({ idWebRTC }: CallId): void {
  const elementAudioId = getElementId(idWebRTC);
  const element = findAudio(elementAudioId);
  sentryService.log({
    message: 'sipAudioManagementAudioPause',
    data: { elementAudioId, elementAudio: element !== undefined },
  });
  if (!element) return;
  element.autoplay = false;
  element.pause();
}

export function removeCallAudioElement({ idWebRTC }: CallId): void {
  const elementAudioId = getElementId(idWebRTC);
  const element = findAudio(elementAudioId);
  sentryService.log({
    message: 'sipAudioManagementAudioPause',
    data: {
      elementAudioId,
      elementAudio: element !== undefined,
      elementAudioParentNode: element?.parentElement?.id,
    },
  });
  if (!element) return;
  unrouteAudioElement(element);
  element.pause();
  element.srcObject = null;
  element.removeAttribute('src');
  element.load();
  element.remove();
}

/** Moves the sound of all calls to another speaker. */
export async function routeAllCallAudio(sinkId: string): Promise<void> {
  const elements = document.querySelectorAll<HTMLAudioElement>(`audio[id^="${ELEMENT_AUDIO_ID_PREFIX}"]`);
  await Promise.all([
    ...[...elements].map((element) => routeAudioOutput({ element, sinkId, restartOnlyIfSinkChanged: false })),
    routeLoopingAudio(sinkId),
  ]);
}
