import type { CallLog } from '#core/calls/types.ts';
import type { KycStatus } from '#core/categories/kycApi.ts';
import type { StoredPreferences } from '#core/user/preferencesApi.ts';
import { createBilling, createUserOffer } from './demo/billing.ts';
import { createCallLogs, SPAM_NUMBER } from './demo/calls.ts';
import { createAddressCheck, createCategories, createSchedules, createStatistics } from './demo/categories.ts';
import { createContacts, createManyContacts } from './demo/contacts.ts';
import { createIntegrations } from './demo/integrations.ts';
import { createConversations } from './demo/messages.ts';
import { createTranscripts } from './demo/transcripts.ts';
import { ANNOUNCEMENTS, createUser, OTHER_DEVICES } from './demo/user.ts';
import { createVoicemails } from './demo/voicemails.ts';
import { PushHistory } from './pushHistory.ts';
import { createSecondFactor } from './secondFactor.ts';

const DEMO_SIZE = { callLogs: 120, conversations: 70, voicemails: 55 };

/** An account with all that the service keeps for it. Its files are at `origin`, and its place tells it from others. */
export function createDemoAccount(
  origin: string,
  place = 0,
  { contacts = createContacts(origin), size = DEMO_SIZE } = {},
) {
  const categories = createCategories(place);
  const callLogs = createCallLogs(origin, contacts, size.callLogs);
  return {
    password: 'Demo-1234',
    secondFactor: createSecondFactor(),
    user: createUser(place),
    pushes: new PushHistory(),
    /** Sent to a new address, to prove that it is the user's. */
    emailVerificationCode: '',
    announcements: ANNOUNCEMENTS.slice(0, 1),
    /** Signed in elsewhere. Those that use this service are known by their sessions. */
    otherDevices: OTHER_DEVICES.slice(0, 1),
    preferences: { iceMode: 'DEFAULT' } as StoredPreferences,

    categories,
    kyc: { kycRequired: false, description: '', countriesToValidate: [] } as KycStatus,
    schedules: createSchedules(),
    statistics: createStatistics(categories),
    billing: createBilling(origin, categories),

    contacts,
    blockedNumbers: [SPAM_NUMBER.replace('+', '')],
    integrations: createIntegrations(origin),

    callLogs,
    /** Notes and tags of calls that still go on, by call id. */
    detailsOfOpenCalls: {} as Record<string, Pick<Partial<CallLog>, 'callNote' | 'callTagIds'>>,
    transcripts: createTranscripts(callLogs),
    conversations: createConversations(origin, contacts, categories, size.conversations),
    voicemails: createVoicemails(origin, contacts, size.voicemails),
  };
}

export type Account = ReturnType<typeof createDemoAccount>;

type OtherUser = { about: string; createAccount: (origin: string, place: number) => Account };

/** For what the first user does not show. Their accounts are made when they first sign in. */
export const OTHER_USERS: Record<string, OtherUser> = {
  'new@zelvo.example': {
    about: 'has one number, and no contacts, calls or messages yet',
    createAccount(origin, place) {
      const size = { callLogs: 0, conversations: 0, voicemails: 0 };
      const account = createDemoAccount(origin, place, { contacts: [], size });
      return { ...account, categories: account.categories.slice(0, 1), blockedNumbers: [], integrations: [] };
    },
  },
  'private@zelvo.example': {
    about: 'is a private user and still has to confirm an address',
    createAccount(origin, place) {
      const account = createDemoAccount(origin, place);
      Object.assign(account.user, { b2bUser: false, accountType: 'PREMIUM' });
      return {
        ...account,
        announcements: ANNOUNCEMENTS,
        integrations: [],
        kyc: createAddressCheck(),
        billing: { ...account.billing, userOffer: createUserOffer() },
      };
    },
  },
  'devices@zelvo.example': {
    about: 'is signed in on too many devices',
    createAccount: (origin, place) => ({ ...createDemoAccount(origin, place), otherDevices: OTHER_DEVICES }),
  },
  'busy@zelvo.example': {
    about: 'has 20,000 contacts, 10,000 calls and 2,000 conversations',
    createAccount: createBusyAccount,
  },
};

export function createBusyAccount(origin: string, place: number): Account {
  const size = { callLogs: 10_000, conversations: 2000, voicemails: 500 };
  return createDemoAccount(origin, place, { contacts: createManyContacts(20_000), size });
}
