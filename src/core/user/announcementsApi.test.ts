/*
 * Runs the announcement endpoints against a local service that refuses the confirmation, and
 * checks that the cached list loses the entry all the same.
 */
import { expect, test, vi } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { loginUser } from '../session/login.ts';
import { AnnouncementType, announcementsApi } from './announcementsApi.ts';

/**
 * `vi.hoisted` runs before the imports are evaluated, so the service is already started when those
 * modules load.
 */
const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

test('an announcement that was seen does not come back, even when the service could not note it', async () => {
  const account = service.addAccount();
  account.announcements = [AnnouncementType.NOISE_CANCELLATION, AnnouncementType.CATEGORY_SCHEDULING];
  const { dispatch, getState } = createTestStore();
  await dispatch(loginUser({ email: account.user.email, password: account.password }));
  const { confirmUserAnnouncement, getUserAnnouncements } = announcementsApi.endpoints;
  // Fills the cache entry first, because `updateQueryData` changes nothing where no answer is
  // cached.
  await dispatch(getUserAnnouncements.initiate());

  // The entry is removed when the mutation starts, and no refusal puts it back. Of the two
  // announcements, the unconfirmed one remains.
  service.interruptions.failNext('POST /mobile/confirm-user-announcement', new Refusal(500));
  await dispatch(confirmUserAnnouncement.initiate(AnnouncementType.NOISE_CANCELLATION));

  expect(getUserAnnouncements.select()(getState()).data).toEqual({
    announcements: [AnnouncementType.CATEGORY_SCHEDULING],
  });
});
