import type { SipSession } from '../sip/types.ts';

/** A session, with the ids by which the rest of the program knows it. */
export type LiveCall = { session: SipSession; idWebRTC: string; idTransaction: string };
