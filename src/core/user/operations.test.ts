import { beforeEach, expect, test, vi } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import {
  applyAccountTypeChange,
  changeName,
  toggleCallQualitySurvey,
  updateBrowserNotificationPreference,
} from './operations.ts';
import {
  selectCallQualitySurveyEnabled,
  selectUserNames,
  selectUserStatuses,
  selectWebNotificationsForCallsEnabled,
  selectWebNotificationsForMessagesEnabled,
} from './selectors.ts';
import { setNotificationPreferences } from './state.ts';

const refusal = { code: 'internal.error', status: 209, description: 'Try again later' };
const refuse = () => Promise.reject(refusal);
const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

beforeEach(() => toastNotifications.reset());

test('a notification preference is sent under the name that the service knows, and kept with the others', async () => {
  const updateWebNotificationsPreferences = vi.fn(() => Promise.resolve({}));
  const store = createTestStore({ services: { userService: { updateWebNotificationsPreferences } } });
  store.dispatch(setNotificationPreferences({ webNotificationsForCallsEnabled: true }));

  await store.dispatch(updateBrowserNotificationPreference('webNotificationsForMessagesEnabled', true));

  expect(updateWebNotificationsPreferences).toHaveBeenCalledWith('notificationsForMessagesEnabled', true);
  expect(selectWebNotificationsForMessagesEnabled(store.getState())).toBe(true);
  expect(selectWebNotificationsForCallsEnabled(store.getState())).toBe(true);
});

test('a preference that the service refuses stays as it was, and the user is told', async () => {
  const store = createTestStore({ services: { userService: { updateWebNotificationsPreferences: refuse } } });
  store.dispatch(setNotificationPreferences({ webNotificationsForCallsEnabled: true }));

  await store.dispatch(updateBrowserNotificationPreference('webNotificationsForCallsEnabled', false));

  expect(selectWebNotificationsForCallsEnabled(store.getState())).toBe(true);
  expect(selectUserStatuses(store.getState()).updateIncomingCallNotification).toBe('FAILED');
  expect(shownMessages()).toEqual(['Try again later']);
});

test('the survey switch turns at once, and back when the service refuses', async () => {
  const store = createTestStore({ services: { userService: { toggleCallQualitySurveyPermission: refuse } } });

  const toggling = store.dispatch(toggleCallQualitySurvey());
  expect(selectCallQualitySurveyEnabled(store.getState())).toBe(true);

  await expect(toggling).rejects.toBe(refusal);
  expect(selectCallQualitySurveyEnabled(store.getState())).toBe(false);
});

test('a name that was not saved is not shown, and the caller hears why', async () => {
  const store = createTestStore({ services: { userService: { updateName: refuse } } });

  await expect(store.dispatch(changeName({ firstName: 'Ann', lastName: 'Lee' }))).rejects.toBe(refusal);

  expect(selectUserNames(store.getState())).toEqual({ firstName: '', lastName: '' });
  expect(selectUserStatuses(store.getState()).updateName).toBe('FAILED');
});

test.each([
  { accountType: 'PREMIUM' as const, isVisible: true },
  { accountType: 'STARTER' as const, isVisible: false },
])('a change to $accountType is celebrated: $isVisible', ({ accountType, isVisible }) => {
  const store = createTestStore();
  store.dispatch(applyAccountTypeChange({ accountType, userFeatures: { calls: true } }));

  const { user, notificationsModal } = store.getState();
  expect(user.data).toMatchObject({ accountType, features: { calls: true } });
  expect(notificationsModal.isVisible).toBe(isVisible);
});
