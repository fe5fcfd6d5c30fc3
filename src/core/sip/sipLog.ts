import { redactCallSecrets } from './redactCallSecrets.ts';

/** Lines for whoever works on the engine. The program that users have writes none. */
export function sipLog(message: string, ...data: object[]): void {
  if (import.meta.env.MODE === 'development') console.debug(`SIP: ${message}`, ...data.map(redactCallSecrets));
}
