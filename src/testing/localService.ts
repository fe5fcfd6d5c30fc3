import { afterAll, vi } from 'vitest';
import { createDemoAccount } from '#standin/service/accounts.ts';
import { startService } from '#standin/service/service.ts';
import type { Email } from '#standin/service/state.ts';

/**
 * Starts the local service for one test file, and has the program speak with it. The program reads its settings when it
 * is imported, so this comes first: `const service = await vi.hoisted(async () => (await import(...)).startLocalService())`.
 */
export async function startLocalService() {
  const emails: Email[] = [];
  const service = await startService({ port: 0, onEmail: (email) => void emails.push(email) });
  vi.stubEnv('VITE_LOCAL_SERVICE_ORIGIN', service.origin);
  afterAll(() => service.close());

  return {
    ...service,
    emails,
    /** So that no test meets what another one has left behind. */
    addAccount(fields: Partial<ReturnType<typeof createDemoAccount>['user']> = {}) {
      const account = createDemoAccount(service.origin, service.state.accounts.length);
      Object.assign(account.user, { email: `${account.user.userId}@zelvo.example`, ...fields });
      service.state.accounts.push(account);
      return account;
    },
  };
}
