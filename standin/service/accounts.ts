/*
 * Builds in-memory accounts filled with demo data: one ordinary account, and variations on it for
 * particular situations. createDemoAccount derives the related records from the same contacts,
 * categories and calls, so that they fit together. The entries of OTHER_USERS start from such an
 * account and replace the parts in which their user differs. Request handlers later change the
 * returned object itself, so it is the seed and the store at once.
 */
import type { CallLog } from '#core/calls/types.ts';
import type { KycAddress, KycStatus } from '#core/categories/kycApi.ts';
import type { Category } from '#core/categories/types.ts';
import type { StoredPreferences } from '#core/user/preferencesApi.ts';
import { createBilling, createPremiumBilling, createStarterBilling, createTrialBilling } from './demo/billing.ts';
import { createCallLogs, SPAM_NUMBER } from './demo/calls.ts';
import {
  createAddressCheck,
  createBusinessCheck,
  createCategories,
  createLandline,
  createSchedules,
  createSpecialCategories,
  createStatistics,
} from './demo/categories.ts';
import { BLOCKED_NUMBERS, createContacts, createManyContacts } from './demo/contacts.ts';
import { createIntegrations } from './demo/integrations.ts';
import { createConversations } from './demo/messages.ts';
import { createPlaybooks } from './demo/playbooks.ts';
import { createPowerDialer } from './demo/powerDialer.ts';
import { createTasks } from './demo/tasks.ts';
import { createNearlyUsedAllowance, createTranscripts, createUnlimitedAllowance } from './demo/transcripts.ts';
import { ANNOUNCEMENTS, createUser, OTHER_DEVICES } from './demo/user.ts';
import { createVoicemails } from './demo/voicemails.ts';
import { PushHistory } from './pushHistory.ts';
import { createSecondFactor } from './secondFactor.ts';

/**
 * Used when the caller gives no size. A given size replaces this object as a whole, so it has to
 * hold all three counts.
 */
const DEMO_SIZE = { callLogs: 120, conversations: 70, voicemails: 55 };

/**
 * An account with all that the service keeps for it.
 * `origin` serves its files; `place` is its index, which keeps its numbers apart from other accounts'.
 */
export function createDemoAccount(
  origin: string,
  place = 0,
  { contacts = createContacts(origin), size = DEMO_SIZE } = {},
) {
  // Made before the account object because several parts are derived from them: statistics,
  // billing and conversations take these categories, while transcripts and the power dialer take
  // these call logs. Building a second list for one of them could leave ids that match nothing.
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
    /** The devices that are signed in elsewhere. Those that use this service are found through their sessions. */
    otherDevices: OTHER_DEVICES.slice(0, 1),
    preferences: { iceMode: 'DEFAULT' } as StoredPreferences,

    categories,
    kyc: { kycRequired: false, description: '', countriesToValidate: [] } as KycStatus,
    /** By the id of the number that they were confirmed for. */
    addresses: {} as Record<string, KycAddress>,
    schedules: createSchedules(),
    statistics: createStatistics(categories),
    billing: createBilling(origin, categories),

    contacts,
    blockedNumbers: [SPAM_NUMBER, ...BLOCKED_NUMBERS],
    integrations: createIntegrations(origin),

    callLogs,
    /** Notes and tags of calls that still go on, by call id. */
    detailsOfOpenCalls: {} as Record<string, Pick<Partial<CallLog>, 'callNote' | 'callTagIds'>>,
    transcripts: createTranscripts(callLogs),
    transcriptionAllowance: createUnlimitedAllowance(),
    conversations: createConversations(origin, contacts, categories, size.conversations),
    voicemails: createVoicemails(origin, contacts, size.voicemails),

    powerDialer: createPowerDialer(callLogs),
    tasks: createTasks(contacts),
    playbooks: createPlaybooks(origin),
  };
}

/**
 * Follows from what createDemoAccount returns, so a field added there becomes part of the type,
 * and a variation that drops a field no longer compiles.
 */
export type Account = ReturnType<typeof createDemoAccount>;

/**
 * The creator gets the same origin and place as createDemoAccount, and has to pass both on so that
 * the account's files and numbers are its own.
 */
type OtherUser = { about: string; createAccount: (origin: string, place: number) => Account };

/** For what the first user does not show. Their accounts are made when they first sign in. */
export const OTHER_USERS: Record<string, OtherUser> = {
  'new@zelvo.example': {
    about: 'has one number, and no contacts, calls or messages yet',
    // The empty lists go in as arguments, so records derived from contacts and calls start from
    // nothing too. What does not depend on them, such as tasks and playbooks, is emptied
    // afterwards. Of the power dialer only the campaigns are replaced; its other fields stay.
    createAccount(origin, place) {
      const size = { callLogs: 0, conversations: 0, voicemails: 0 };
      const account = createDemoAccount(origin, place, { contacts: [], size });
      return {
        ...withCategories(account, account.categories.slice(0, 1)),
        blockedNumbers: [],
        integrations: [],
        powerDialer: { ...account.powerDialer, campaigns: [] },
        tasks: [],
        playbooks: [],
      };
    },
  },
  'private@zelvo.example': {
    about: 'is a private user and still has to confirm an address',
    // Replaces the billing with one made from the same categories as the account, so the two agree
    // on the numbers.
    createAccount(origin, place) {
      const account = createConsumerAccount(origin, place, 'PREMIUM');
      return {
        ...account,
        announcements: ANNOUNCEMENTS,
        kyc: createAddressCheck(),
        billing: createPremiumBilling(origin, account.categories),
      };
    },
  },
  'devices@zelvo.example': {
    about: 'is signed in on too many devices',
    // Lists all the other devices, where the ordinary account has just the first of them.
    createAccount: (origin, place) => ({ ...createDemoAccount(origin, place), otherDevices: OTHER_DEVICES }),
  },
  'busy@zelvo.example': {
    about: 'has 20,000 contacts, 10,000 calls and 2,000 conversations',
    createAccount: createBusyAccount,
  },
  'connect@zelvo.example': {
    about: 'has the smallest business plan, and has nearly used up its transcriptions',
    // The account type is set on the user object itself, which the spread then carries over; the
    // allowance is a top-level field and can be replaced in the copy.
    createAccount(origin, place) {
      const account = createDemoAccount(origin, place);
      account.user.accountType = 'ZIVODUZU_1';
      return { ...account, transcriptionAllowance: createNearlyUsedAllowance() };
    },
  },
  'numbers@zelvo.example': {
    about: 'has a number in every special state: on trial, blocked, private, cancelled, long expired',
    // The special categories take the place of the ordinary ones, and withCategories counts the
    // statistics anew for them. The calls and conversations are still those of the ordinary
    // account.
    createAccount: (origin, place) => ({
      ...withCategories(createDemoAccount(origin, place), createSpecialCategories(place)),
      kyc: createBusinessCheck(),
    }),
  },
  'landline@zelvo.example': {
    about: 'has only a landline, which sends no messages',
    // Conversations are emptied separately, because withCategories changes nothing but the
    // categories and their statistics.
    createAccount: (origin, place) => ({
      ...withCategories(createDemoAccount(origin, place), [createLandline(place)]),
      conversations: [],
    }),
  },
  'starter@zelvo.example': {
    about: 'is a private user without Premium',
    // Cuts the categories down to the first one and hands that same list to the billing, since
    // withCategories leaves the billing as it was made for the full list.
    createAccount(origin, place) {
      const account = createConsumerAccount(origin, place, 'STARTER');
      const categories = account.categories.slice(0, 1);
      return { ...withCategories(account, categories), billing: createStarterBilling(origin, categories) };
    },
  },
  'trial@zelvo.example': {
    about: 'is a private user who can try Premium for free, and has no payment card yet',
    // Takes the same steps as the starter account and differs from it in the billing alone.
    createAccount(origin, place) {
      const account = createConsumerAccount(origin, place, 'STARTER');
      const categories = account.categories.slice(0, 1);
      return { ...withCategories(account, categories), billing: createTrialBilling(origin, categories) };
    },
  },
};

/**
 * Swaps the categories and recounts the statistics, which were made for the old list. The copy is
 * shallow: the user, the push history and the other fields are the same objects as in the given
 * account, so that account should not be used further. Being a constant, it can stand below
 * OTHER_USERS because the creators there run after the module has loaded.
 */
const withCategories = (account: Account, categories: Category[]): Account => ({
  ...account,
  categories,
  statistics: createStatistics(categories),
});

/**
 * Turns a fresh demo account into that of a private user. The user object is changed in place,
 * while the integrations are emptied in a copy, so callers must go on with the returned account.
 */
function createConsumerAccount(origin: string, place: number, accountType: 'PREMIUM' | 'STARTER'): Account {
  const account = createDemoAccount(origin, place);
  Object.assign(account.user, { b2bUser: false, accountType });
  return { ...account, integrations: [] };
}

/**
 * Passes its own contacts, so the default ones are not built at all: a parameter's default is
 * evaluated only when the value is missing. The call logs and conversations are then made from
 * these 20,000 contacts.
 */
export function createBusyAccount(origin: string, place: number): Account {
  const size = { callLogs: 10_000, conversations: 2000, voicemails: 500 };
  return createDemoAccount(origin, place, { contacts: createManyContacts(20_000), size });
}
