import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { TestPhone } from '#standin/service/phone/openPhone.ts';
import { measureFrequency } from '#standin/service/phone/page/measureSound.ts';

/** Hears what the program plays to its user in a call. To be had before the call begins. */
export async function listenToProgram(page: Page) {
  await page.evaluate(() => {
    const property = Object.getOwnPropertyDescriptor(HTMLMediaElement.prototype, 'srcObject');
    Object.defineProperty(HTMLMediaElement.prototype, 'srcObject', {
      ...property,
      set(stream: MediaProvider | null) {
        property?.set?.call(this, stream);
        if (stream) Object.assign(globalThis, { playedStream: stream });
      },
    });
  });

  const record = () =>
    page.evaluate(async () => {
      const stream = (globalThis as { playedStream?: MediaStream }).playedStream;
      if (!stream?.getAudioTracks().some(({ readyState }) => readyState === 'live')) return [];
      const context = new AudioContext({ sampleRate: 48_000 });
      const analyser = context.createAnalyser();
      analyser.fftSize = 8192;
      context.createMediaStreamSource(stream).connect(analyser);
      await new Promise((resolve) => setTimeout(resolve, 400));
      const samples = new Float32Array(analyser.fftSize);
      analyser.getFloatTimeDomainData(samples);
      await context.close();
      return [...samples];
    });

  return {
    /** Waits until the user hears a tone of this pitch. */
    hears: (tone: number) =>
      expect
        .poll(async () => Math.round(measureFrequency(Float32Array.from(await record()))))
        .toBeOneOf([tone - 1, tone, tone + 1]),
  };
}

/** Waits until the phone hears the user. It shows each beep of the test microphone only briefly, so every frame is checked. */
export const hearsSomeone = (phone: TestPhone) =>
  phone.page.waitForFunction(() => document.querySelector('[aria-label="Heard sound"]')?.textContent?.includes('Hz'));
