import { readFile } from 'node:fs/promises';
import { setTimeout as wait } from 'node:timers/promises';
import type { Account } from './accounts.ts';
import { recordConversation } from './demo/conversation.ts';
import { findSessionByToken } from './headers.ts';
import { type AnonymousRequests, Refusal } from './requests.ts';
import type { ServiceState } from './state.ts';

const MP3_FILE = 'public/assets/audios/calls_incoming_ringtone_192kbps.mp3';
const SLOW_MS = 2100;

/** A player asks for parts, so that it can jump to any place. */
function answerAudio(audio: Uint8Array<ArrayBuffer>, type: string, range = ''): Response {
  const headers = { 'content-type': type, 'accept-ranges': 'bytes' };
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  if (!first) return new Response(audio, { headers });
  const part = audio.subarray(Number(first), last ? Number(last) + 1 : undefined);
  const place = `bytes ${first}-${Number(first) + part.length - 1}/${audio.length}`;
  return new Response(part, { status: 206, headers: { ...headers, 'content-range': place } });
}

const findCall = ({ callLogs }: Account, address: string) =>
  callLogs.find(({ callRecording }) => callRecording.link === address);

const findVoicemail = ({ accounts }: ServiceState, address: string) =>
  accounts.flatMap(({ voicemails }) => voicemails).find(({ url }) => url === address);

/** What was recorded of calls, voicemails and messages. Only its user may hear a call. */
export const recordingRequests: AnonymousRequests = {
  'GET /call-recordings/*': (_query, { service, url, headers }) => {
    const address = service.origin + url.pathname;
    // The demo users' calls have the same ids, and so the same addresses.
    const isCall = service.accounts.some((account) => findCall(account, address));
    const call = isCall ? findCall(findSessionByToken(headers, service).account, address) : undefined;
    if (isCall && call?.callRecording.accessStatus !== 'AVAILABLE') throw new Refusal(403);
    const seconds = call?.duration ?? findVoicemail(service, address)?.audioLength ?? 12;
    return answerAudio(recordConversation(seconds), 'audio/wav', headers.range);
  },

  // These let a person try other recordings, and failures.
  'GET /call-recordings/ringtone.mp3': async (_query, { headers }) =>
    answerAudio(new Uint8Array(await readFile(MP3_FILE)), 'audio/mpeg', headers.range),
  'GET /call-recordings/slow.wav': async () => {
    await wait(SLOW_MS);
    return answerAudio(recordConversation(12), 'audio/wav');
  },
  // So long that a player knows its end only after a while.
  'GET /call-recordings/no-length.wav': () => {
    const headers = { 'content-type': 'audio/wav', 'transfer-encoding': 'chunked' };
    return new Response(recordConversation(900), { headers });
  },
  'GET /call-recordings/broken.wav': () => {
    throw new Refusal(500);
  },
};
