/*
 * Runs in the Node process of Vitest and starts the local service on behalf of browser tests. The
 * first command starts it and signs in its first user; later ones get the same promise. What comes
 * back is plain data, as it has to travel to the browser.
 */
import type { BrowserCommand, Vitest } from 'vitest/node';
import type { CallLog } from '#core/calls/types.ts';
import type { LocalService } from '#standin/service/service.ts';
import { importSource } from '../../scripts/import-source.mjs';

type SignedIn = {
  origin: string;
  accessToken: string;
  callLogs: CallLog[];
  /** For tests that sign in by themselves. */
  user: { email: string; password: string; phoneNumber: string };
};

/**
 * Adds the command to the types of Vitest only; the function itself is exported below.
 */
declare module 'vitest/browser' {
  interface BrowserCommands {
    /** For tests in the browser, which cannot start it themselves. All of them share one service and its first user. */
    startLocalService: () => Promise<SignedIn>;
  }
}

async function start(vitest: Vitest): Promise<SignedIn> {
  const { startService } = await importSource('standin/service/service.ts');
  const { origin, state, close }: LocalService = await startService({ port: 0 });
  vitest.onClose(close);
  const [account] = state.accounts;
  if (!account) throw new Error('The local service knows no user');
  const accessToken = 'token-of-the-browser-tests';
  // The session is entered directly, so tests can use the token without going through a login.
  state.sessions.set(accessToken, { account, mobileToken: 'browser-tests', userDeviceId: 'browser-tests', device: {} });
  const { user, password, categories, callLogs } = account;
  const phoneNumber = categories[0]?.virtualPhoneNumber.number ?? '';
  return { origin, accessToken, callLogs, user: { email: user.email, password, phoneNumber } };
}

/**
 * Holds the promise rather than its result, so that test files asking at the same moment do not
 * start two services.
 */
let service: Promise<SignedIn> | undefined;

export const startLocalService: BrowserCommand<[]> = ({ project }) => {
  service ??= start(project.vitest);
  return service;
};
