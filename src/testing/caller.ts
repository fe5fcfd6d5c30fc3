/*
 * Builds the services and the starting state for tests in which a user places calls. Defaults
 * describe a user who is able to call, and a test overrides just the part it is about. Creating
 * the caller also writes the sign-in keys to local storage.
 */
import { vi } from 'vitest';
import type { Category } from '#core/categories/types.ts';
import { LOCAL_STORAGE_KEYS } from '#core/constants/storageKeys.ts';
import type { SipCall } from '#core/sip/types.ts';
import { createAppStore } from '#core/store/store.ts';
import { ownNumber } from './conversations.ts';

/** The user's number, switched on. */
export const office = { ...ownNumber, active: true, callEnabled: true } as Category;

type Situation = {
  calls?: SipCall[];
  isActiveTab?: boolean;
  microphone?: PermissionState;
  categories?: Category[];
  countryIsoCode?: string;
};

/**
 * A signed-in user who can place calls, for `renderApp`. The calls stay in preparation: what the service is asked for
 * stands in `prepareOutgoingCall`.
 */
export function createCaller({
  calls = [],
  isActiveTab = true,
  microphone = 'granted',
  categories = [office],
  countryIsoCode = 'FR',
}: Situation = {}) {
  // Each entry holds its own short name as its value. The shared browser setup empties storage
  // before each test, so a caller created once for a whole file would lose these.
  for (const key of ['ACCESS_TOKEN', 'AUTH_KEY', 'USER_DEVICE_ID'] as const) {
    localStorage.setItem(LOCAL_STORAGE_KEYS[key], key);
  }
  const prepareOutgoingCall = vi.fn<(call: { calleeNumber: string; categoryId: string }) => Promise<never>>();
  // This promise never settles, so neither success nor failure of the preparation can change the
  // state during a test.
  prepareOutgoingCall.mockReturnValue(new Promise(() => {}));
  return {
    prepareOutgoingCall,
    services: {
      voipService: { prepareOutgoingCall },
      userService: { fetchUserGeoLocation: () => Promise.resolve({ ip: '192.0.2.1' }) },
    },
    state: {
      user: { data: { ...createAppStore().getState().user.data, userId: 'me', b2bUser: true, countryIsoCode } },
      categories: { isLoading: false, data: Object.fromEntries(categories.map((category) => [category.id, category])) },
      browserPermissions: { microphone },
      browserTabs: { isActiveTab },
      sip: { dataCalls: calls },
    },
  };
}
