/*
 * Gives browser tests a second phone that can ring, call, send a tone and keep what it hears.
 * `startPhone` registers a user agent and collects its sessions in `calls`, where the listeners of
 * each session fill in the stream and the end later. A test can pass the `heard` stream to
 * `measureVolume` to learn whether sound arrives. The tone and the agent are cleaned up through
 * `onTestFinished`, so they have to be created while a test runs.
 */
import { expect, onTestFinished, vi } from 'vitest';
import { createUserAgent } from '#calling/sip/createUserAgent.ts';
import type { SessionEnd, SipSession } from '#calling/sip/types.ts';
import { generateRandomId } from '#core/ids.ts';

const mediaConstraints = { audio: true, video: false };

/** A call at the phone. */
export type PhoneCall = { session: SipSession; heard?: MediaStream; end?: SessionEnd };

/** A steady tone, as what a person says. */
function createTone(): MediaStream {
  const context = new AudioContext();
  onTestFinished(() => context.close());
  const destination = context.createMediaStreamDestination();
  const oscillator = context.createOscillator();
  oscillator.connect(destination);
  oscillator.start();
  return destination.stream;
}

/** How loud a stream is at the moment, from 0 to 1. */
export async function measureVolume(stream: MediaProvider | null | undefined): Promise<number> {
  if (!(stream instanceof MediaStream)) return 0;
  const context = new AudioContext();
  const analyser = context.createAnalyser();
  // This is also the number of samples that are read below: at 48,000 samples a second, 8192 of
  // them cover about 0.17 seconds.
  analyser.fftSize = 8192;
  context.createMediaStreamSource(stream).connect(analyser);
  const samples = new Float32Array(analyser.fftSize);
  // Until the context has run for longer than the window, part of the window is still silence from
  // before the start.
  await vi.waitFor(() => expect(context.currentTime * context.sampleRate).toBeGreaterThan(samples.length));
  analyser.getFloatTimeDomainData(samples);
  await context.close();
  // The result is the peak, not an average: samples of -0.4 and 0.3 give 0.4.
  return Math.max(...samples.map(Math.abs));
}

/** Another phone on the servers of `createSipNetwork`. It rings until the test picks it up. */
export async function startPhone(number: string) {
  const calls: PhoneCall[] = [];
  const onRegistered = vi.fn();
  const ignore = () => {};
  const agent = createUserAgent(
    {
      socketUrl: 'ws://phone.example',
      uri: `sip:${number}@sip.example`,
      contactUri: `sip:${number}@192.0.2.2;transport=ws`,
      displayName: number,
      authorizationUser: number,
      password: '',
      instanceId: generateRandomId(),
      userAgent: 'Phone',
      extraHeaders: [],
    },
    {
      onConnecting: ignore,
      onConnected: ignore,
      onDisconnected: ignore,
      onRegistered,
      onUnregistered: ignore,
      onRegistrationFailed: ignore,
      onRegistrationExpiring: ignore,
      onNewSession({ session }) {
        const call: PhoneCall = { session };
        // `answer` takes the first entry, so a new call has to go to the front.
        calls.unshift(call);
        const onEnd = (end: SessionEnd) => {
          call.end = end;
        };
        // The listeners write to the object that is already in `calls`, so a test can poll it for
        // changes.
        session.listen({
          onTrack({ streams }) {
            call.heard = streams[0];
          },
          onEnded: onEnd,
          onFailed: onEnd,
        });
      },
    },
  );
  // Registered before the start, so that the agent is also disposed of when the wait for the
  // registration fails.
  onTestFinished(() => agent.dispose());
  agent.start();
  await vi.waitFor(() => expect(onRegistered).toHaveBeenCalled());

  return {
    /** Newest first. */
    calls,
    // Without a call this does nothing and gives undefined; not even the tone is created then.
    answer: () => calls[0]?.session.answer({ mediaConstraints, mediaStream: createTone(), pcConfig: {} }),
    /** Calls the user, after the push that announces it. */
    call: (transactionId: string) =>
      agent.call('sip:me@sip.example', {
        mediaConstraints,
        mediaStream: createTone(),
        pcConfig: {},
        displayName: number,
        extraHeaders: [`X-zelvo-uuid: ${transactionId}`],
      }),
  };
}
