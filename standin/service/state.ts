import { type Account, createDemoAccount } from './accounts.ts';

/** A device that is signed in. */
export interface Session {
  account: Account;
  /** The id that the device gave itself, and sends with every request. */
  mobileToken: string;
  userDeviceId: string;
}

/** All that one running service knows. */
export interface ServiceState {
  accounts: Account[];
  /** By access token. */
  sessions: Map<string, Session>;
  /** Who gave the right password and has still to finish the login, by session token. */
  pendingLogins: Map<string, Account>;
}

export const createServiceState = (): ServiceState => ({
  accounts: [createDemoAccount()],
  sessions: new Map(),
  pendingLogins: new Map(),
});
