/*
 * Checks how a raw location answer becomes the stored geo info. Each test fakes the system time
 * zone, runs the real loadUserGeoInfo against a test store with a stubbed userService, and reads
 * the outcome through the selectors.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { loadUserGeoInfo } from './operations.ts';
import { selectUserGeoInfo, selectUserGeoInfoStatuses } from './selectors.ts';

const loadFrom = async (fetchUserGeoLocation: () => Promise<unknown>) => {
  const store = createTestStore({ services: { userService: { fetchUserGeoLocation } } });
  await store.dispatch(loadUserGeoInfo());
  return store.getState();
};

const setSystemTimeZone = (timeZone: string | undefined) =>
  vi.spyOn(Intl, 'DateTimeFormat').mockImplementation(function fake() {
    // The code under test uses only the time zone of the resolved options, so nothing else is
    // imitated.
    return { resolvedOptions: () => ({ timeZone }) } as unknown as Intl.DateTimeFormat;
  });

// Puts the real Intl.DateTimeFormat back, so that one test's time zone does not reach the next.
afterEach(() => vi.restoreAllMocks());

// The city is an object and not an id, so it ends up as the empty default without spoiling the
// other fields.
test('known fields of the right kind are kept, whatever their spelling; an empty time zone is that of the system', async () => {
  setSystemTimeZone('Europe/Brussels');
  const state = await loadFrom(async () => ({
    country_code: 'FR',
    city: { name: 'Paris' },
    'zip-code': '75001',
    latitude: 48.85,
    time_zone: '',
    continent_name: 'Europe',
  }));

  expect(selectUserGeoInfo(state)).toMatchObject({
    countryCode: 'FR',
    city: '',
    zipCode: '75001',
    latitude: 48.85,
    timeZone: 'Europe/Brussels',
  });
  expect(selectUserGeoInfo(state)).not.toHaveProperty('continentName');
});

test('without an answer and a system time zone the login still has one to send', async () => {
  setSystemTimeZone(undefined);
  const state = await loadFrom(() => Promise.reject(new Error('offline')));

  expect(selectUserGeoInfo(state)).toMatchObject({ countryCode: '', timeZone: 'Europe/Paris' });
  expect(selectUserGeoInfoStatuses(state).fetchUserGeoInfo).toBe('FAILED');
});
