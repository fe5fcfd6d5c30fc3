import { UAParser } from 'ua-parser-js';

export const parseUserAgent = () => new UAParser(navigator.userAgent).getResult();
/** Asked while drawing, so it reads no more than the name. */
export const getBrowserName = () => new UAParser(navigator.userAgent).getBrowser().name ?? '';

export const isChrome = () => /Chrom(e|ium)/.test(navigator.userAgent);
export const isSafari = () => navigator.userAgent.includes('Safari') && !isChrome();

export const isTouchDevice = () => 'ontouchstart' in window || navigator.maxTouchPoints > 0;

/** This program is the edition for businesses; it counts as long as no user is known. */
export const isProjectB2B: boolean = true;

/** Noise suppression needs them. */
export const isAudioWorkletSupported = () =>
  'AudioWorklet' in window && 'AudioWorkletNode' in window && 'AudioContext' in window;

/** A page that was not loaded safely has none. */
export const hasMediaDevices = () => 'mediaDevices' in navigator;

type SinkChoice = { element: HTMLMediaElement; sinkId: string; onError: (error: unknown) => void };

/** Plays the element on the given device; a browser that cannot choose keeps to the device of the system. */
export async function setMediaElementSinkId({ element, sinkId, onError }: SinkChoice): Promise<void> {
  if (!('setSinkId' in element)) return;
  try {
    await element.setSinkId(sinkId === 'default' ? '' : sinkId);
  } catch (error) {
    onError(error);
  }
}
