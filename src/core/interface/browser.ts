import { UAParser } from 'ua-parser-js';

export const parseUserAgent = () => new UAParser(navigator.userAgent).getResult();
/** It is called during render, so it parses only the browser's name. */
export const getBrowserName = () => new UAParser(navigator.userAgent).getBrowser().name ?? '';

export const isChrome = () => /Chrom(e|ium)/.test(navigator.userAgent);
export const isSafari = () => navigator.userAgent.includes('Safari') && !isChrome();

export const isTouchDevice = () => 'ontouchstart' in window || navigator.maxTouchPoints > 0;

/** Noise suppression needs them. */
export const isAudioWorkletSupported = () =>
  'AudioWorklet' in window && 'AudioWorkletNode' in window && 'AudioContext' in window;

/** Browsers offer `mediaDevices` only in a secure context. */
export const hasMediaDevices = () => 'mediaDevices' in navigator;
