import { beforeEach, expect, test, vi } from 'vitest';
import { ownNumber, textFromAnn, threadWithAnn } from '#testing/conversations.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { selectCallLogs, selectUnseenCallsCount } from '../calls/selectors.ts';
import type { CallLog } from '../calls/types.ts';
import { selectCategories } from '../categories/selectors.ts';
import { setAllCategories } from '../categories/state.ts';
import { selectActiveIntegrations } from '../contacts/integrations/selectors.ts';
import { selectSimpleContacts } from '../contacts/selectors.ts';
import { rootApiClient } from '../http/clients.ts';
import { selectNotificationsModal } from '../interface/notifications-modal/selectors.ts';
import { selectThreads } from '../messages/threads/selectors.ts';
import { addThreads } from '../messages/threads/state.ts';
import { selectVoicemails } from '../messages/voicemails/selectors.ts';
import { selectSipCalls } from '../sip/selectors.ts';
import { serviceRegistry } from '../store/serviceRegistry.ts';
import { selectUserData } from '../user/selectors.ts';
import { updateUserData } from '../user/state.ts';
import { pubNubMessageHandlerVoipCallTransfer } from './handlers/calls.ts';
import { PUSH_HANDLERS } from './pushHandlers.ts';
import type { PushType } from './types.ts';

function startProgram(options: Parameters<typeof createTestStore>[0] = {}) {
  const store = createTestStore(options);
  const receive = (type: PushType, payload?: unknown): unknown => {
    const task = PUSH_HANDLERS[type](payload);
    return task && store.dispatch(task);
  };
  return { ...store, receive };
}

const readToasts = () => toastNotifications.getState().toasts.map(({ type, message }) => `${type}: ${message}`);

beforeEach(() => toastNotifications.reset());

test('the call history follows the service', () => {
  const { getState, receive } = startProgram();
  const missedCall: Partial<CallLog> = { id: 'call', incoming: true, status: 'UNKNOWN' };

  receive('CALLLOG', missedCall);
  expect(selectUnseenCallsCount(getState())).toBe(1);
  receive('CALLLOG_READ');
  expect(selectUnseenCallsCount(getState())).toBe(0);
  receive('CALLLOG_CHANGE', { callLogId: 'call', callNote: 'Call back' });
  expect(selectCallLogs(getState())).toMatchObject([{ id: 'call', callNote: 'Call back', status: 'UNKNOWN' }]);
  receive('CALLLOG_DELETE', ['call']);
  expect(selectCallLogs(getState())).toEqual([]);
});

test('conversations follow the service', async () => {
  const { dispatch, getState, receive } = startProgram();
  dispatch(addThreads([threadWithAnn()], true));
  const readThread = () => selectThreads(getState())[0];

  await receive('MESSAGE', textFromAnn('hello', { createdAt: '2025-02-04T10:00:00Z' }));
  expect(readThread()).toMatchObject({ body: 'text hello', unreadMessages: 1 });
  receive('MESSAGE_THREAD_READ', ['ann']);
  expect(readThread()?.unreadMessages).toBe(0);
  receive('MESSAGE_THREAD_UNREAD', ['ann']);
  expect(readThread()?.unreadMessages).toBe(1);
  receive('MESSAGE_THREAD_DELETE', ['ann']);
  expect(selectThreads(getState())).toEqual([]);
});

test('voicemails follow the service', () => {
  const { getState, receive } = startProgram();
  const voicemail = { callingPartyPhone: '33612345678', categoryId: ownNumber.id, created: '2025-02-03T10:00:00Z' };
  const readListened = () => selectVoicemails(getState()).map(({ id, listened }) => [id, Boolean(listened)]);

  receive('VOICEMAIL', { id: 'new', ...voicemail });
  receive('VOICEMAIL_SILENT', { id: 'heard', ...voicemail });
  expect(readListened()).toEqual([
    ['heard', true],
    ['new', false],
  ]);
  receive('VOICEMAIL_READ', ['new']);
  receive('VOICEMAIL_DELETE', ['heard']);
  expect(readListened()).toEqual([['new', true]]);
});

test('contacts follow the service, which can also ask for a new load of all', async () => {
  const fetchAllContacts = vi.fn(async () => [{ id: 'bea' }]);
  const { getState, receive } = startProgram({ services: { contactsService: { fetchAllContacts } } });
  const readContacts = () => selectSimpleContacts(getState()).map(({ id, firstName }) => [id, firstName]);

  receive('SIMPLE_CONTACT', { id: 'ann', firstName: 'Ann' });
  receive('SIMPLE_CONTACT_CHANGE', { id: 'ann', firstName: 'Anna' });
  expect(readContacts()).toEqual([['ann', 'Anna']]);
  receive('SIMPLE_CONTACT_DELETE', ['ann']);
  expect(readContacts()).toEqual([]);

  for (const type of ['SIMPLE_CONTACT_DELETE_ALL', 'SIMPLE_CONTACT_SYNC_ALL', 'PHONEBOOK_SYNC_OFF'] as const) {
    await receive(type);
  }
  expect(fetchAllContacts).toHaveBeenCalledTimes(3);
  expect(readContacts()).toMatchObject([['bea', undefined]]);
});

test('numbers follow the service', () => {
  const { getState, receive } = startProgram();
  const readNames = () => selectCategories(getState()).map(({ name }) => name);

  receive('CATEGORY_V3', { createdCategories: [ownNumber] });
  receive('CATEGORY_CHANGE_V3', { category: { ...ownNumber, name: 'Reception' } });
  expect(readNames()).toEqual(['Reception']);
  receive('CATEGORY_DELETE', { deletedCategories: [ownNumber.id] });
  expect(readNames()).toEqual([]);
});

test('the account follows the service', async () => {
  const { getState, receive } = startProgram();

  receive('ACCOUNT_TYPE_CHANGE', { accountType: 'PREMIUM', userFeatures: {} });
  expect(selectUserData(getState()).accountType).toBe('PREMIUM');
  expect(selectNotificationsModal(getState()).isVisible).toBe(true);
  receive('INTEGRATIONS_STATUS_CHANGE', { integrationsEnabled: [{ name: 'CLIENTELO', titleLabel: 'Clientelo' }] });
  expect(selectActiveIntegrations(getState())).toMatchObject([{ id: 'CLIENTELO' }]);
});

test.each([
  { notification: 'You have insufficient credits', toasts: ["error: You've run out of credits."] },
  { notification: 'Your number expires soon', toasts: [] },
])('"$notification" shows $toasts', ({ notification, toasts }) => {
  const { dispatch, receive } = startProgram({
    services: { creditsService: { fetchCredits: async () => ({ totalCredits: 0 }) } },
  });
  dispatch(updateUserData({ b2bUser: true }));
  receive('NOTIFICATION', notification);
  expect(readToasts()).toEqual(toasts);
});

test('a caller who gives up is reported', () => {
  const reportIncomingCallState = vi.fn(async () => ({}));
  const { receive } = startProgram({ services: { callStateReportingService: { reportIncomingCallState } } });
  receive('CALLING_CANCELLED', { transactionId: 'transaction' });
  expect(reportIncomingCallState).toHaveBeenCalledWith({
    transactionId: 'transaction',
    callState: 'CALLING_CANCELLED_RECEIVED',
  });
});

const TRANSCRIPT_READY = 'success: Your call transcript is ready!';
const EVALUATION_READY = 'success: The call has been successfully evaluated and is now available.';

test.each([
  {
    news: 'a transcript',
    recording: { transcriptionStatus: 'READY' },
    loads: ['transcription'],
    toasts: [TRANSCRIPT_READY],
  },
  {
    news: 'an evaluation with its transcript',
    recording: { transcriptionStatus: 'READY', evaluationStatus: 'READY' },
    loads: ['evaluation'],
    toasts: [EVALUATION_READY],
  },
  {
    news: 'an evaluation without a transcript',
    recording: { transcriptionStatus: 'ERROR', evaluationStatus: 'READY' },
    loads: ['evaluation'],
    toasts: [EVALUATION_READY, 'error: We couldn’t generate the call transcript. Please try again later.'],
  },
  { news: 'a start', recording: { transcriptionStatus: 'IN_PROGRESS' }, loads: [], toasts: [] },
])('the push of $news: loads $loads and shows $toasts', async ({ recording, loads, toasts }) => {
  const request = vi.spyOn(rootApiClient, 'request').mockResolvedValue({});
  const { getState, receive } = startProgram();
  receive('CALLLOG', { id: 'call' });

  await receive('CALLLOG_CHANGE', { callLogId: 'call', callRecording: recording });

  expect(request.mock.calls.map(([{ url }]) => url?.split('/').at(-1))).toEqual(loads);
  expect(readToasts()).toEqual(toasts);
  expect(selectCallLogs(getState())).toMatchObject([{ callRecording: recording }]);
  request.mockRestore();
});

const incomingCall = {
  incomingCallId: 'push',
  transactionId: 'transaction',
  calleeId: '+33170000000',
  callerId: '+33612345678',
  callId: 'call',
  sipConfig: {
    domain: 'sip.example',
    techDomain: 'tech.example',
    wss: [{ name: 'wss.example', port: 443, priority: 1 }],
    iceServers: [{ urls: ['turn:turn.example'], username: 'secret', credential: 'secret' }],
  },
  sipCredentials: { sipUsername: 'user', sipSecret: 'secret', instanceId: 'instance' },
};

test.each([
  { window: 'the active window', activeTab: null, transactions: ['transaction'], reports: ['RECEIVED'] },
  { window: 'another window', activeTab: 'elsewhere', transactions: [], reports: [] },
])('an incoming call reaches $window: $transactions', async ({ activeTab, transactions, reports }) => {
  if (activeTab) localStorage.setItem('browserTabsActiveId', activeTab);
  for (const key of ['accessToken', 'authKey', 'userDeviceId']) localStorage.setItem(key, 'x');
  const reportIncomingCallState = vi.fn(async () => ({}));
  const [log, addBreadcrumb] = [vi.fn(), vi.fn()];
  const { dispatch, getState, receive } = startProgram({
    state: { browserPermissions: { microphone: 'denied' } },
    services: {
      callStateReportingService: { reportIncomingCallState },
      sentryService: { log, addBreadcrumb },
      userService: { fetchUserGeoLocation: async () => ({ ip: '192.0.2.1' }) },
    },
  });
  dispatch(updateUserData({ userId: 'user' }));
  dispatch(setAllCategories([ownNumber]));

  await receive('VOIP_CALLING', incomingCall);

  expect(selectSipCalls(getState()).dataSIPCalls.map(({ ids }) => ids.transaction)).toEqual(transactions);
  expect(reportIncomingCallState.mock.calls).toMatchObject(reports.map((callState) => [{ callState }]));
  expect(JSON.stringify([log.mock.calls, addBreadcrumb.mock.calls])).not.toContain('secret');
  expect(readToasts()).toEqual([]);
});

test('a step of a transfer that is named after an inherited property is no step', async () => {
  const store = createTestStore();
  const dispatch = vi.fn();
  const task = pubNubMessageHandlerVoipCallTransfer({ callId: 'call', status: 'constructor' });
  await task(dispatch, store.getState, serviceRegistry);
  expect(dispatch).not.toHaveBeenCalledWith({ transferCallId: 'call' });
});
