import type { Account } from './accounts.ts';
import type { ServiceState } from './state.ts';

export const readDigits = (number: string): string => number.replace(/\D/g, '');

/** The two ends of a message or a voicemail, each as bare digits. */
export type Route = { from: string; to: string };

/** The user who has this number, whether it is switched on or not. */
export function findOwner({ accounts }: ServiceState, number: string) {
  for (const account of accounts) {
    const category = account.categories.find(
      ({ virtualPhoneNumber }) => readDigits(virtualPhoneNumber.number) === number,
    );
    if (category) return { account, category };
  }
}

export const isBlocked = ({ blockedNumbers, contacts }: Account, number: string) =>
  blockedNumbers.some((blocked) => readDigits(blocked) === number) ||
  contacts.some(({ blocked, phones }) => blocked && phones?.some(({ normalNumber }) => normalNumber === number));
