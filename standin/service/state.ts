import type { Account } from './accounts.ts';
import { createCardProvider } from './card-provider/provider.ts';
import type { StoredFile } from './files.ts';
import { Inboxes } from './phone/Inboxes.ts';
import { type Call, findCall, onPartyAnswered, onPartyLeft } from './sip/calls.ts';
import { SipServer } from './sip/SipServer.ts';
import type { Transfer } from './sip/Transfer.ts';

/** A device that is signed in. */
export interface Session {
  account: Account;
  /** The id that the device gave itself, and sends with every request. */
  mobileToken: string;
  userDeviceId: string;
  /** How it described itself at the login. */
  device: { name?: string; os?: string; hardware?: string; timeZone?: string };
  /** Opens the channel of pushes to this device; without the right one it is denied. */
  authKey?: string;
}

export interface Email {
  to: string;
  text: string;
}

/** All that one running service knows. */
export interface ServiceState {
  /** Where this service is reached; known once it runs. */
  origin: string;
  accounts: Account[];
  /** By access token. */
  sessions: Map<string, Session>;
  /** Who gave the right password and has still to finish the login, by session token. */
  pendingLogins: Map<string, Account>;
  /** Who can sign in with a code from another site, by code. */
  exchangeCodes: Map<string, Account>;
  /** Who has asked for a new password, by the token of the link. */
  passwordRecoveries: Map<string, Account>;
  /** Devices that have not passed the bot check may not sign in. */
  isCaptchaRequired: boolean;
  checkedDevices: Set<string>;
  sendEmail: (email: Email) => void;
  /** The tokens of the e-mail subscriptions that were cancelled. */
  unsubscribedTokens: Set<string>;
  /** By id. */
  files: Map<string, StoredFile>;
  /** How long a recording takes to be transcribed, or a transcript to be evaluated. */
  processingTimeMs: number;
  cardProvider: ReturnType<typeof createCardProvider>;
  /** How long the lock of a prospect lasts after its last extension. */
  prospectLockTtlMs: number;
  inboxes: Inboxes;
  sip: SipServer;
  calls: Call[];
  /** By the id that the program got for it. */
  transfers: Map<string, Transfer>;
}

export function createServiceState(sendEmail: (email: Email) => void): ServiceState {
  const state: ServiceState = {
    origin: '',
    accounts: [],
    sessions: new Map(),
    pendingLogins: new Map(),
    exchangeCodes: new Map(),
    passwordRecoveries: new Map(),
    isCaptchaRequired: false,
    checkedDevices: new Set(),
    sendEmail,
    unsubscribedTokens: new Set(),
    files: new Map(),
    processingTimeMs: 4000,
    cardProvider: createCardProvider(),
    prospectLockTtlMs: 120_000,
    inboxes: new Inboxes(),
    sip: new SipServer({
      findCall: (invite) => findCall(state, invite),
      onPartyAnswered: (party) => onPartyAnswered(state, party),
      onPartyLeft: (party) => onPartyLeft(state, party),
    }),
    calls: [],
    transfers: new Map(),
  };
  return state;
}
