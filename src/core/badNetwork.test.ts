/*
 * Runs the store's operations against a local service whose answers can be held back, refused or
 * cut off, and checks that the state still ends up right. Tables pair an action with the request
 * to disturb and a predicate on the state, and the parameterised tests put their rows through one
 * kind of trouble each. A test signs in a new account, starts one or more programs, registers the
 * interruption and only then dispatches the action, since an interruption applies to the next
 * matching request. The service is shared by the whole run, whereas stores and accounts are made
 * per test.
 */
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { createPremiumBilling, PRICES } from '#standin/service/demo/billing.ts';
import { Refusal, type RequestName } from '#standin/service/requests.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { deleteCreditCard, fetchCreditCards, setAsDefaultCreditCard } from './billing/credit-cards/operations.ts';
import { selectCreditCardList, selectCreditCardsStatus } from './billing/credit-cards/selectors.ts';
import { loadCreditProductsWithPrices, loadCredits, purchaseCredits } from './billing/credits/operations.ts';
import { selectCreditProductsWithPrices, selectCreditsAmount } from './billing/credits/selectors.ts';
import { loadPremiumPlans } from './billing/plans-and-offers/premiumPrices.ts';
import { changeRenewalPeriod } from './billing/plans-and-offers/renewalPeriod.ts';
import { loadAvailableOffersAndPlans } from './billing/plans-and-offers/renewalPlans.ts';
import {
  selectAvailableOffers,
  selectPlansAndOffersStatuses,
  selectPremiumPlans,
  selectUserOffer,
} from './billing/plans-and-offers/selectors.ts';
import { loadUserOffer, unsubscribePremiumOffer } from './billing/plans-and-offers/userOffer.ts';
import { fetchPlansAndSetSummary, startNumberRenewal } from './billing/purchase/operations.ts';
import { selectPurchasePlans } from './billing/purchase/selectors.ts';
import { saveCallTags } from './calls/call-tags/operations.ts';
import { callTranscriptionApi } from './calls/call-transcription/api.ts';
import { loadCallLogs, removeCallLog, submitCallNote } from './calls/operations.ts';
import { selectCallLogById, selectCallLogs } from './calls/selectors.ts';
import {
  cancelCategorySubscription,
  changeCategoryColor,
  loadCategories,
  renameCategory,
  toggleCategoryCalls,
  toggleCategoryStatus,
} from './categories/operations.ts';
import { removeCategory } from './categories/removal.ts';
import { schedulingApi } from './categories/schedulingApi.ts';
import {
  selectCategories,
  selectCategoriesById,
  selectCategoryStatistics,
  selectUnsubscribeNumberStatus,
} from './categories/selectors.ts';
import { loadCategoriesStatistics } from './categories/statistics.ts';
import { exportContactToIntegration, searchIntegrationContacts } from './contacts/integrations/operations.ts';
import { INTEGRATION_PATHS } from './contacts/integrations/paths.ts';
import { selectExportContactStatus, selectIntegrationContacts } from './contacts/integrations/selectors.ts';
import { loadAllContacts } from './contacts/loadContacts.ts';
import { removeContact, saveContactNotes, toggleContactBlocked, toggleContactFavorite } from './contacts/operations.ts';
import { blockPhoneNumber } from './contacts/privacy/operations.ts';
import { selectIsNumberBlocked } from './contacts/privacy/selectors.ts';
import { submitContact } from './contacts/saveContact.ts';
import { selectSimpleContacts, selectSimpleContactsMap } from './contacts/selectors.ts';
import { deleteSimpleContacts } from './contacts/state.ts';
import { loadThreadMessages } from './messages/operations.ts';
import { selectMessagesByThread, selectMessagesStatuses } from './messages/selectors.ts';
import { resendMessage, sendThreadMessage } from './messages/sending.ts';
import { deleteThreads, loadThreads, markThreadsRead, markThreadUnread } from './messages/threads/operations.ts';
import { selectThreadByThreadId, selectThreads } from './messages/threads/selectors.ts';
import { loadVoicemails, markVoicemailsListened, removeVoicemail } from './messages/voicemails/operations.ts';
import { selectVoicemails } from './messages/voicemails/selectors.ts';
import { createPushDispatcher } from './push/pushDispatcher.ts';
import { loginUser } from './session/login.ts';
import { leaveSession } from './session/logout.ts';
import { toggleNoiseCancellation } from './sip/noiseCancellation.ts';
import { selectIsNoiseSuppressionEnabled } from './sip/selectors.ts';
import { fetchUserAndInitialData } from './startup/fetchUserAndInitialData.ts';
import { loadInitialLists } from './startup/loadInitialLists.ts';
import type { RootState } from './store/rootReducer.ts';
import type { AppThunk } from './store/types.ts';
import { tasksApi } from './tasks/api.ts';
import { TaskType } from './tasks/types.ts';
import { loadDevices, signOutDevice } from './user/multi-device/operations.ts';
import { selectLoggedInDevices } from './user/multi-device/selectors.ts';
import {
  changeName,
  changeUserPassword,
  toggleCallQualitySurvey,
  updateBrowserNotificationPreference,
} from './user/operations.ts';
import { preferencesApi } from './user/preferencesApi.ts';
import { selectUserData, selectUserStatuses, selectWebNotificationsForCallsEnabled } from './user/selectors.ts';

/**
 * Hoisted code runs before the static imports are evaluated, so the service is already up when the
 * modules under test load. That is also why its starter is imported dynamically: a static import
 * could not be used yet at this point.
 */
const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

// Registered at the top level, so it runs before the sign-in hook of the describe block further
// down, and code that reads the window during sign-in finds the stub.
beforeEach(() => void vi.stubGlobal('window', { innerWidth: 1280, location: { search: '' } }));

/** A program of the signed-in user, with all lists loaded. */
async function startProgram() {
  // Each call makes its own store, so two programs in one test act as two devices of the same
  // account that share nothing but the service and whatever is kept outside the store.
  const store = createTestStore();
  await store.dispatch(fetchUserAndInitialData());
  await store.dispatch(loadInitialLists());
  return { ...store, ...createPushDispatcher(store) };
}

async function signIn() {
  // The sign-in goes through a store that is dropped right away. The session therefore has to
  // outlive that store, because startProgram picks it up in a new one.
  const account = service.addAccount();
  // Billing is built from the account's own categories, so it can only be set once the account
  // exists, and it has to be there before a program asks for it.
  account.billing = createPremiumBilling(service.origin, account.categories);
  await createTestStore().dispatch(loginUser({ email: account.user.email, password: account.password }));
}

/**
 * One row of the tables. The tests interrupt `request` and run `act`, which is a factory so that a
 * second try gets a new thunk. `isDone` is judged by truthiness, so it may return a record instead
 * of a boolean, but it has to be falsy on a freshly started program or the row would prove
 * nothing.
 */
interface Change {
  action: string;
  request: RequestName;
  act: () => AppThunk<Promise<unknown>>;
  isDone: (state: RootState) => unknown;
  /** Other devices learn of it only when they start. */
  isUnpushed?: boolean;
  /** Its push, or a question to the service, makes up for a lost answer. */
  isConfirmed?: boolean;
}

const { generateCallRecordingTranscription } = callTranscriptionApi.endpoints;

/**
 * Gives undefined once the category is gone, which is what the row for deleting a number checks.
 */
const category = (state: RootState, id = 'category-1') => selectCategoriesById(state)[id];
const contact = (state: RootState) => selectSimpleContactsMap(state).get('contact-2');
const thread = (state: RootState, id = 'thread-1') => selectThreadByThreadId(id)(state);
/**
 * Takes the first entry as the newest, so it relies on the messages being listed newest first. It
 * is undefined while the conversation has no messages in the state, and callers then treat it as
 * not failed.
 */
const newestMessage = (state: RootState) => selectMessagesByThread(state)['thread-1']?.[0];
const voicemail = (state: RootState) => selectVoicemails(state).find(({ id }) => id === 'voicemail-1');

const photo = new File(['pixels'], 'photo.png', { type: 'image/png' });
const send =
  (content: string | File): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    // The sender is looked up when the thunk runs, not when the table is built, as there is no
    // state at that time. The throw happens before a promise exists, so a `.catch` behind the
    // dispatch does not swallow it and a missing category fails the test.
    const sender = category(getState());
    if (!sender) throw new Error('There is no number to send from');
    return dispatch(
      sendThreadMessage({ content, category: sender, targetPhoneNumbers: ['33639981001'], threadId: 'thread-1' }),
    );
  };

/** Sends a text, or tries the one that has failed again. */
const sendOrResend =
  (content: string): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    // Only a message marked as failed is tried again; otherwise a new one is sent. The first of
    // several tries thus sends, and later ones resend the same record instead of adding a second
    // text.
    const newest = newestMessage(getState());
    if (!newest?.failedToSend) return dispatch(send(content));
    await dispatch(resendMessage(newest.id, newest.threadId));
    // Waits for the sending status to settle, so that the next try sees whether this one has
    // failed too.
    await vi.waitFor(() => expect(selectMessagesStatuses(getState()).sendMessage).not.toBe('LOADING'));
  };

/**
 * The rows depend on the ids and starting values of the demo account, such as a first conversation
 * with unread messages and a second without. Three groups of tests use this table: the describe
 * block below, the one on lost answers for rows with isConfirmed, and the one on logging out.
 */
const CHANGES: Change[] = [
  {
    action: 'deleting a call',
    request: 'POST /mobile/delete-call-log',
    act: () => removeCallLog({ id: 'call-log-1' }),
    isDone: (state) => !selectCallLogById('call-log-1')(state),
    isConfirmed: true,
  },
  {
    action: 'noting something for a call',
    request: 'POST /mobile/v2/save-call-note',
    act: () => submitCallNote({ callNote: 'Call back', callLogId: 'call-log-1' }),
    isDone: (state) => selectCallLogById('call-log-1')(state)?.callNote === 'Call back',
    isConfirmed: true,
  },
  {
    action: 'tagging a call',
    request: 'POST /mobile/v2/call-tags/assign',
    // The tag is assigned by the id of the call, but the check reads the call log that belongs to
    // it, which has an id of its own.
    act: () => saveCallTags({ callId: 'call-1', tagIds: ['tag-new'], origin: 'call log' }),
    isDone: (state) => selectCallLogById('call-log-1')(state)?.callTagIds.includes('tag-new'),
    isConfirmed: true,
  },
  {
    action: 'sending a text',
    request: 'POST /mobile/v4/send-message',
    act: () => send('On my way'),
    // A text that did not go out is kept in its conversation, marked as such.
    isDone: (state) => thread(state)?.body === 'On my way' && !newestMessage(state)?.failedToSend,
    isConfirmed: true,
  },
  {
    action: 'sending a picture',
    request: 'PUT /files/*',
    // The interrupted request is the upload of the file, not the sending of the message, so this
    // row covers a failure halfway through the operation.
    act: () => send(photo),
    isDone: (state) => thread(state)?.type === 'IMAGE',
  },
  {
    action: 'deleting a conversation',
    request: 'POST /mobile/v4/delete-message-threads',
    act: () => deleteThreads(['thread-1']),
    isDone: (state) => !thread(state),
    isConfirmed: true,
  },
  {
    action: 'reading a conversation',
    request: 'POST /mobile/v4/mark-as-read-threads',
    // Proves something only because the conversation starts with unread messages; the next row
    // uses thread-2, which has to start without its one unread message.
    act: () => markThreadsRead(['thread-1']),
    isDone: (state) => thread(state)?.unreadMessages === 0,
  },
  {
    action: 'marking a conversation unread',
    request: 'POST /mobile/v4/mark-as-unread-threads',
    act: () => markThreadUnread('thread-2'),
    isDone: (state) => thread(state, 'thread-2')?.unreadMessages === 1,
    isConfirmed: true,
  },
  {
    action: 'listening to a voicemail',
    request: 'POST /mobile/mark-voicemails-as-listened',
    act: () => markVoicemailsListened(['voicemail-1']),
    isDone: (state) => voicemail(state)?.listened,
  },
  {
    action: 'deleting a voicemail',
    request: 'POST /mobile/delete-voicemail',
    act: () => removeVoicemail('voicemail-1'),
    isDone: (state) => !voicemail(state),
    isConfirmed: true,
  },
  {
    action: 'adding a contact with a photo',
    request: 'POST /mobile/save-simple-contact',
    act: () => submitContact({ firstName: 'Newcomer', phones: [{ number: '+33639981999' }], imageUrl: [photo] }),
    // Returns the contact that was found, not a boolean, which is why the tests check with
    // toBeTruthy.
    isDone: (state) => selectSimpleContacts(state).find(({ firstName }) => firstName === 'Newcomer'),
    isConfirmed: true,
  },
  {
    action: 'changing the photo of a contact',
    request: 'POST /mobile/contacts/save-simple-contact-image',
    // The whole contact is read from the state at dispatch and sent back with the photo added, so
    // a second try starts from what the first one left. The interrupted request is the one for the
    // image, unlike in the next row.
    act: () => (dispatch, getState) => dispatch(submitContact({ ...contact(getState()), imageUrl: [photo] })),
    isDone: (state) => contact(state)?.imageUrl,
    isConfirmed: true,
  },
  {
    action: 'changing the company of a contact',
    request: 'POST /mobile/save-simple-contact',
    act: () => (dispatch, getState) => dispatch(submitContact({ ...contact(getState()), company: 'Oak & Co' })),
    isDone: (state) => contact(state)?.company === 'Oak & Co',
    isConfirmed: true,
  },
  {
    action: 'changing the notes of a contact',
    request: 'POST /mobile/save-simple-contact',
    act: () => saveContactNotes('contact-2', 'Likes oak'),
    isDone: (state) => contact(state)?.notes === 'Likes oak',
    isConfirmed: true,
  },
  {
    action: 'marking a favourite',
    request: 'POST /mobile/mark-simple-contact-favorite',
    // The call names no target state, so running it again after a success could undo it. The test
    // for a lost answer therefore repeats an action only if its result does not show.
    act: () => toggleContactFavorite('contact-2'),
    isDone: (state) => contact(state)?.favorite,
    isConfirmed: true,
  },
  {
    action: 'blocking a contact',
    request: 'POST /mobile/block-simple-contact',
    act: () => toggleContactBlocked('contact-2'),
    isDone: (state) => contact(state)?.blocked,
    isConfirmed: true,
  },
  {
    action: 'deleting a contact',
    request: 'POST /mobile/delete-simple-contact',
    act: () => removeContact('contact-2'),
    isDone: (state) => !contact(state),
    isConfirmed: true,
  },
  {
    action: 'blocking a number',
    request: 'POST /mobile/block-number',
    act: () => blockPhoneNumber('33639981777'),
    isDone: selectIsNumberBlocked('33639981777'),
    isUnpushed: true,
  },
  {
    action: 'switching the calls of a number off',
    request: 'POST /mobile/switch-category-status',
    // This row and the next interrupt the same request but look at different fields: callEnabled
    // here, active there.
    act: () => toggleCategoryCalls({ categoryId: 'category-1', switchTo: false }),
    isDone: (state) => category(state)?.callEnabled === false,
    isConfirmed: true,
  },
  {
    action: 'switching a number off',
    request: 'POST /mobile/switch-category-status',
    act: () => toggleCategoryStatus({ categoryId: 'category-1', switchTo: false }),
    isDone: (state) => category(state)?.active === false,
    isConfirmed: true,
  },
  {
    action: 'renaming a number',
    request: 'POST /mobile/update-category',
    act: () => renameCategory({ categoryId: 'category-1', newName: 'Front desk' }),
    isDone: (state) => category(state)?.name === 'Front desk',
    isConfirmed: true,
  },
  {
    action: 'colouring a number',
    request: 'POST /mobile/update-category-core',
    act: () => changeCategoryColor({ categoryId: 'category-1', colorType: 'COLOR_TYPE_5', newColor: '#8A3DB5' }),
    isDone: (state) => category(state)?.color === '#8A3DB5',
    isConfirmed: true,
  },
  {
    action: 'setting a schedule',
    request: 'POST /mobile/authenticated/category/v2/schedule',
    // An RTK Query mutation resolves even when it fails, with the error inside the result.
    // Unwrapping turns that into a rejection, so this row fails in the same way as the plain
    // thunks.
    act: () => (dispatch) =>
      dispatch(
        schedulingApi.endpoints.changeCategoryScheduling.initiate({ categoryId: 'category-1', enabled: true }),
      ).unwrap(),
    isDone: (state) => category(state)?.scheduling?.enabled,
    isConfirmed: true,
  },
  {
    action: 'cancelling a subscription',
    request: 'POST /mobile/authenticated/category/cancel-subscription',
    act: () => cancelCategorySubscription('category-1'),
    isDone: (state) => category(state)?.virtualPhoneNumber.planStatus === 'SUBSCRIPTION_CANCELLED',
    isConfirmed: true,
  },
  {
    action: 'deleting a number',
    request: 'POST /mobile/delete-category',
    act: () => removeCategory('category-1'),
    // Deleting the number must also take its calls out of the list, so the category being gone is
    // not enough.
    isDone: (state) => !category(state) && !selectCallLogs(state).some(({ categoryId }) => categoryId === 'category-1'),
    isConfirmed: true,
  },
  {
    action: 'changing the name',
    request: 'POST /mobile/change-name',
    act: () => changeName({ firstName: 'Zoé', lastName: 'Moreau' }),
    isDone: (state) => selectUserData(state).firstName === 'Zoé',
    isConfirmed: true,
  },
  {
    action: 'switching the questions about calls off',
    request: 'POST /mobile/update-call-quality-survey',
    // Takes no target value either, and the account has to start with the survey switched on for
    // the check below to mean anything.
    act: () => toggleCallQualitySurvey(),
    isDone: (state) => !selectUserData(state).callQualitySurvey,
    isConfirmed: true,
  },
  {
    action: 'switching notifications off',
    request: 'POST /mobile/web-notification-preferences/update',
    act: () => updateBrowserNotificationPreference('webNotificationsForCallsEnabled', false),
    isDone: (state) => !selectWebNotificationsForCallsEnabled(state),
    isConfirmed: true,
  },
  {
    action: 'suppressing noise',
    request: 'POST /mobile/update-call-noise-cancellation',
    act: () => toggleNoiseCancellation(true),
    isDone: selectIsNoiseSuppressionEnabled,
    isConfirmed: true,
  },
  {
    action: 'signing another device out',
    request: 'POST /mobile/devices/logout',
    act: () => signOutDevice('phone-1'),
    // The condition also holds for an empty list, so the check before the action matters: it shows
    // that phone-1 was listed at first.
    isDone: (state) => selectLoggedInDevices(state).every(({ deviceId }) => deviceId !== 'phone-1'),
    isUnpushed: true,
  },
];

/**
 * The default lets callers pass the subscription id of a category that may be missing from the
 * state. The periods go from 1 to 12, and the renewal rows look for that same 12 in
 * nextPlanDuration.
 */
const renewYearly = (subscriptionId = '', productId: string) =>
  changeRenewalPeriod({
    subscriptionId,
    productId,
    currentPlanDuration: 1,
    nextPlanDuration: 12,
    additionallyApplyToPremiumOffer: false,
    additionallyApplyToAllNumbers: false,
  });

/** What a screen asks for when it opens, scrolls or searches. */
const QUESTIONS: Omit<Change, 'isUnpushed'>[] = [
  {
    action: 'the next calls',
    request: 'GET /mobile/v2/retrieve-all-call-logs',
    act: () => loadCallLogs(),
    // Counts the whole list after loading more, not just the part that was added, so a part that
    // is lost or appended twice gives a number other than 100. The next two rows work the same way
    // with 70 and 55.
    isDone: (state) => selectCallLogs(state).length === 100,
  },
  {
    action: 'the next conversations',
    request: 'GET /mobile/v4/retrieve-threads',
    act: () => loadThreads(),
    isDone: (state) => selectThreads(state).length === 70,
  },
  {
    action: 'the next voicemails',
    request: 'GET /mobile/v2/get-voicemails',
    act: () => loadVoicemails(),
    isDone: (state) => selectVoicemails(state).length === 55,
  },
  {
    action: 'the messages of a conversation',
    request: 'GET /mobile/v4/retrieve-thread-messages',
    act: () => loadThreadMessages('thread-2'),
    isDone: (state) => selectMessagesByThread(state)['thread-2']?.length === 30,
  },
  {
    action: 'all contacts anew',
    request: 'GET /mobile/v2/get-simple-contacts',
    // The contact is first taken out of the local state only, so it can come back in no other way
    // than through the reload. When the reload fails it stays away, which is what makes the check
    // falsy after a refusal.
    act: () => async (dispatch) => {
      dispatch(deleteSimpleContacts(['contact-2']));
      await dispatch(loadAllContacts());
    },
    isDone: contact,
  },
  {
    action: 'what the CRMs know of a name',
    request: `POST /mobile${INTEGRATION_PATHS.BASIC_SEARCH}`,
    act: () => searchIntegrationContacts('Vauquelard'),
    // Both integrations must have exactly one match, so an answer that fills in only one of them
    // does not count.
    isDone: (state) =>
      selectIntegrationContacts(state).CLIENTELO?.length === 1 &&
      selectIntegrationContacts(state).DEALHARBOUR?.length === 1,
  },
  {
    action: 'a copy of a contact in a CRM',
    request: `POST /mobile${INTEGRATION_PATHS.EXPORT_CONTACT}`,
    act: () => exportContactToIntegration('CLIENTELO', 'contact-2'),
    isDone: (state) => selectExportContactStatus(state).CLIENTELO === 'SUCCEEDED',
  },
  {
    action: 'another password',
    request: 'POST /mobile/change-password',
    act: () => changeUserPassword({ password: 'Demo-1234', newPassword: 'Demo-5678' }),
    isDone: (state) => selectUserStatuses(state).updatePassword === 'SUCCEEDED',
  },
  {
    action: 'what is left of the plans',
    request: 'POST /mobile/plans/v2/statistics',
    // The categories are read at dispatch, because the statistics are asked for the numbers the
    // program has loaded by then.
    act: () => (dispatch, getState) => dispatch(loadCategoriesStatistics(selectCategories(getState()))),
    isDone: (state) => selectCategoryStatistics('category-1')(state),
  },
  {
    action: 'the balance of credits',
    request: 'GET /mobile/get-user-credits',
    act: () => loadCredits(),
    isDone: (state) => selectCreditsAmount(state) === 12.4,
  },
  {
    action: 'the prices of credits',
    request: 'POST /mobile/purchase/authenticated/products/get-prices',
    act: () => loadCreditProductsWithPrices(),
    isDone: (state) => selectCreditProductsWithPrices(state).length === 4,
  },
  {
    action: 'more credits',
    request: 'POST /mobile/purchase/credit-card/buy-credits',
    act: () => purchaseCredits({ paymentMethodId: 'card-1', creditsProductId: 'credits-25' }),
    // The balance starts at 12.4, as in the row on the balance above, and the purchase of
    // credits-25 adds 25: 12.4 + 25 = 37.4.
    isDone: (state) => selectCreditsAmount(state) === 37.4,
  },
  {
    action: 'a transcript',
    request: 'POST /mobile/cdr/v3/call-recording/transcription',
    act: () => (dispatch) => dispatch(generateCallRecordingTranscription.initiate({ callLogId: 'call-log-12' })),
    // Done means that the call log shows the transcription as begun; the row does not wait for a
    // finished text.
    isDone: (state) => selectCallLogById('call-log-12')(state)?.callRecording.transcriptionStatus === 'IN_PROGRESS',
  },
];

/**
 * Some operations reject on failure and others settle quietly. Tests that expect a failure accept
 * both and judge by the state instead.
 */
const ignoreFailure = () => {};

/** Checks that no request stays loading and no record is listed twice. */
async function expectOrder(getState: () => RootState) {
  // Retried until it passes, because follow-up requests may still be running when the action's own
  // promise has settled.
  await vi.waitFor(() => {
    // The sip slice is left out of the search for unfinished work. The pattern covers "pending",
    // the status RTK Query keeps for its requests, as well as the "LOADING" of the slices, and it
    // matches whole quoted strings only.
    const { sip: _sip, ...slices } = getState();
    expect(/"(pending|LOADING)"/.exec(JSON.stringify(slices))).toBeNull();
  });
  // Read after the wait, so the lists are those of the settled state.
  const { callLogs, threads, voicemails, contacts, messages } = getState();
  // Each list is checked by itself, and messages per conversation, so the same id may occur in two
  // lists. Threads are added separately because their key is threadId, not id.
  const ids = [callLogs.data, voicemails.data, contacts.simpleContacts, ...Object.values(messages.data)]
    .map((list) => list.map(({ id }) => id))
    .concat([threads.data.map(({ threadId }) => threadId)]);
  // A Set keeps the first of equal ids and their order: a list of a, b, a becomes a, b and no
  // longer equals the original.
  for (const listed of ids) expect(listed).toEqual([...new Set(listed)]);
}

describe.each(CHANGES)('$action', ({ request, act, isDone, isUnpushed = false }) => {
  // A new account for each test, since the tests change it and a row needs its starting values
  // back.
  beforeEach(signIn);

  test('reaches all devices, and those that start later, also when the answer comes after the push', async () => {
    const { dispatch, getState, syncPushHistory } = await startProgram();
    const otherDevice = await startProgram();
    // Makes sure the change is not there beforehand, or the checks at the end would pass without
    // it.
    expect(isDone(getState())).toBeFalsy();

    // Has to be registered before the dispatch, as the request could otherwise get through first.
    const held = service.interruptions.holdNext(request);
    const change = dispatch(act());
    // From here on the service has the request while the program still waits for the answer.
    // Reading the pushes now brings the news of the change in first, and the answer then meets a
    // state that may already contain it.
    await held.arrived;
    await syncPushHistory();
    held.release();
    await change;
    await syncPushHistory();
    await otherDevice.syncPushHistory();

    expect(isDone(getState())).toBeTruthy();
    await expectOrder(getState);
    // Works in both directions: a pushed change must show on the other device, and an unpushed one
    // must not. The conversion is needed because isDone can return a record or undefined, which
    // toBe would not match with a boolean.
    expect(Boolean(isDone(otherDevice.getState()))).toBe(!isUnpushed);
    // A third program, started only now, has seen neither the answer nor the earlier state, so it
    // shows what the service itself has kept.
    expect(isDone((await startProgram()).getState())).toBeTruthy();
  });

  test('can be done again when the service has refused it', async () => {
    const { dispatch, getState, syncPushHistory } = await startProgram();
    // Only the next matching request is refused, so the second dispatch below goes through without
    // any reset.
    service.interruptions.failNext(request, new Refusal(500));

    await dispatch(act()).catch(ignoreFailure);
    // Reading the pushes before the check makes sure that nothing arriving late turns the refused
    // change into a finished one.
    await syncPushHistory();
    expect(isDone(getState())).toBeFalsy();
    await expectOrder(getState);

    await dispatch(act());
    await syncPushHistory();
    expect(isDone(getState())).toBeTruthy();
    await expectOrder(getState);
  });

  test('ends well when its answer is lost', async () => {
    const { dispatch, getState, syncPushHistory } = await startProgram();
    // The program gets no answer here, so it cannot tell from the request alone whether the
    // service has made the change.
    service.interruptions.cutNext(request);

    await dispatch(act()).catch(ignoreFailure);
    await syncPushHistory();
    // Does what a user would: look first and repeat only if the change is missing. Repeating
    // blindly could turn a toggle back or act on a record that is already gone.
    if (!isDone(getState())) await dispatch(act());

    await syncPushHistory();
    expect(isDone(getState())).toBeTruthy();
    await expectOrder(getState);
  });
});

// Runs only the rows whose operation has to find out by itself that the change was made; rows
// without isConfirmed may report a failure in this situation.
test.each(CHANGES.filter(({ isConfirmed }) => isConfirmed))(
  '$action is neither undone nor told as failed when only its answer is lost',
  async ({ request, act, isDone }) => {
    await signIn();
    const { dispatch, getState } = await startProgram();
    service.interruptions.cutNext(request);
    // The toasts live outside the store, so errors from earlier tests would still be listed here.
    toastNotifications.reset();

    // No catch and no reading of pushes by the test: a rejection fails it, and by the time this
    // settles the operation must already have made up for the lost answer.
    await dispatch(act());

    expect(isDone(getState())).toBeTruthy();
    await expectOrder(getState);
    // Searches all slices for a field with the value "FAILED", so a status left behind by any
    // operation is found, not only by the one under test.
    expect(/"\w+":"FAILED"/.exec(JSON.stringify(getState()))).toBeNull();
    expect(toastNotifications.getState().toasts.filter(({ type }) => type === 'error')).toEqual([]);
  },
);

const SEND_MESSAGE: RequestName = 'POST /mobile/v4/send-message';
const READ_PUSHES: RequestName = 'GET /mobile/push/get-pushes';
const newcomer = { firstName: 'Newcomer', phones: [{ number: '+33639981999' }] };
const schedule = { date: '2050-02-03', time: '09:30', timeZone: 'UTC' };
const task = { targetNumber: '+33639980002', taskType: TaskType.CALL, ...schedule };

// `news` is the request through which the program could learn that the thing exists. It falls back
// to the reading of pushes; the task row names the task list instead.
test.each<{
  thing: string;
  request: RequestName;
  news?: RequestName;
  make: (form: object) => AppThunk<Promise<unknown>>;
}>([
  { thing: 'text', request: SEND_MESSAGE, make: () => sendOrResend('On my way') },
  { thing: 'picture', request: SEND_MESSAGE, make: () => send(photo) },
  { thing: 'contact', request: 'POST /mobile/save-simple-contact', make: (form) => submitContact(newcomer, form) },
  {
    thing: 'task',
    request: 'POST /mobile/task/create',
    news: 'POST /mobile/task/list',
    // The form travels with the task in the argument of the mutation, and unwrapping makes a
    // failed try reject.
    make: (form) => (dispatch) => dispatch(tasksApi.endpoints.createTask.initiate({ task, form })).unwrap(),
  },
])(
  'a $thing is made once, although an outage hides the answer and the news of it from two tries',
  async ({ request, news = READ_PUSHES, make }) => {
    await signIn();
    const { dispatch, getState } = await startProgram();
    // One and the same object goes into all three tries, as with a form that stays open. The
    // contact and task rows pass it on; the text and picture rows ignore it.
    const form = {};
    // Emptied in place, because the service keeps adding to this very array; what was received
    // during sign-in and start is not to be counted.
    service.received.length = 0;
    // The answer is cut once, outside the loop, and the news once in each of the two tries. The
    // third try below is undisturbed and must succeed, as it has no catch.
    service.interruptions.cutNext(request);
    for (const _try of [1, 2]) {
      service.interruptions.cutNext(news);
      await dispatch(make(form)).catch(ignoreFailure);
    }

    await dispatch(make(form));

    // Counts over all three tries: the request that lost its answer is the only one allowed, so
    // the later tries have to find the existing thing instead of making another.
    expect(service.received.filter(({ name }) => name === request)).toHaveLength(1);
    await expectOrder(getState);
  },
);

test.each(QUESTIONS)('$action can be asked for again after a failure', async ({ request, act, isDone }) => {
  await signIn();
  const { dispatch, getState, syncPushHistory } = await startProgram();

  service.interruptions.failNext(request, new Refusal(500));
  await dispatch(act()).catch(ignoreFailure);
  await expectOrder(getState);
  // The failed question must leave the state without a result, otherwise the success below could
  // not be told from what was there before.
  expect(isDone(getState())).toBeFalsy();

  await dispatch(act());
  await syncPushHistory();
  expect(isDone(getState())).toBeTruthy();
  await expectOrder(getState);
});

const { getCategoryScheduling, changeCategoryScheduling } = schedulingApi.endpoints;
const { getPreferences, updatePreference } = preferencesApi.endpoints;
const { getCallRecordingTranscription, updateTranscriptionActionItem } = callTranscriptionApi.endpoints;
/**
 * Shared by the request, the update and the lookup, since RTK Query finds a cached answer by its
 * argument; a different argument would select another entry.
 */
const transcribedCall = { callLogId: 'call-log-3' };

/**
 * Here `request` belongs to `ask`, the loading that gets overtaken, and not to `act` as in the
 * tables above. The test for lost answers further down replaces it where it takes over these rows.
 */
type Crossing = Omit<Change, 'isUnpushed'> & { ask: () => AppThunk<Promise<unknown>> };

const RENEWALS: Crossing[] = [
  {
    action: 'another renewal period of a number',
    request: 'POST /mobile/plans/v2/statistics',
    ask: () => (dispatch, getState) => dispatch(loadCategoriesStatistics(selectCategories(getState()))),
    act: () => (dispatch, getState) => dispatch(renewYearly(category(getState())?.subscriptionId, 'number-12')),
    isDone: (state) => selectCategoryStatistics('category-1')(state)?.nextPlanDuration === 12,
  },
  {
    action: 'another renewal period of Premium',
    request: 'GET /mobile/authenticated/user-offer/info',
    ask: () => loadUserOffer(),
    act: () => renewYearly('subscription-premium', 'premium-12'),
    isDone: (state) => selectUserOffer(state).nextPlanDuration === 12,
  },
];

/** What is asked for again while the user changes it. */
const CROSSINGS: Crossing[] = [
  ...RENEWALS,
  {
    action: 'a schedule that is switched off',
    request: 'GET /mobile/authenticated/category/v2/schedule',
    // The question is itself a change: switching the calls off also fetches the schedule, and that
    // fetch is the request held back.
    ask: () => toggleCategoryCalls({ categoryId: 'category-3', switchTo: false }),
    act: () => (dispatch) =>
      dispatch(changeCategoryScheduling.initiate({ categoryId: 'category-3', enabled: false })).unwrap(),
    // The schedule is kept twice, in the category and in the RTK Query cache. Both copies have to
    // show the change, or screens reading different ones would disagree.
    isDone: (state) =>
      category(state, 'category-3')?.scheduling?.enabled === false &&
      getCategoryScheduling.select({ categoryId: 'category-3' })(state).data?.enabled === false,
  },
  {
    action: 'a device that is signed out',
    request: 'GET /mobile/devices/list',
    ask: () => loadDevices(),
    act: () => signOutDevice('phone-1'),
    isDone: (state) => selectLoggedInDevices(state).every(({ deviceId }) => deviceId !== 'phone-1'),
  },
  {
    action: 'a deleted card',
    request: 'GET /mobile/purchase/authenticated/credit-card/list',
    ask: () => fetchCreditCards(),
    act: () => deleteCreditCard({ paymentMethodId: 'card-2' }),
    isDone: (state) => selectCreditCardList(state).every(({ methodId }) => methodId !== 'card-2'),
  },
  {
    action: 'another way through the network',
    request: 'POST /mobile/user/preference/get',
    // The test asks twice. Without a forced refetch the second time could be served from the
    // cache, no request would arrive, and the test would wait for it in vain.
    ask: () => (dispatch) => dispatch(getPreferences.initiate(undefined, { forceRefetch: true })),
    act: () => (dispatch) => dispatch(updatePreference.initiate({ key: 'ICE_MODE', value: 'TURN_UDP' })),
    isDone: (state) => getPreferences.select()(state).data?.iceMode === 'TURN_UDP',
  },
  {
    action: 'a task of a transcript that is done',
    request: 'POST /mobile/cdr/v3/call-recording/transcription',
    ask: () => (dispatch) => dispatch(getCallRecordingTranscription.initiate(transcribedCall, { forceRefetch: true })),
    act: () => (dispatch) =>
      dispatch(
        updateTranscriptionActionItem.initiate({
          ...transcribedCall,
          actionItemId: 'action-1',
          version: 1,
          done: true,
        }),
      ),
    // Follows the first action item only, the one that the update above marks as done; until a
    // transcript is cached the result is undefined.
    isDone: (state) =>
      getCallRecordingTranscription.select(transcribedCall)(state).data?.transcription?.actionItems?.items?.[0]?.done,
  },
];

test.each(CROSSINGS)('$action stays when an older answer comes later', async ({ request, ask, act, isDone }) => {
  await signIn();
  const { dispatch, getState, subscribe } = await startProgram();
  // The first loading is undisturbed and gives the action something to change. The second one is
  // then held, so that its answer dates from before the action but comes after it.
  await dispatch(ask());
  const held = service.interruptions.holdNext(request);
  const asking = dispatch(ask());
  await held.arrived;
  expect(isDone(getState())).toBeFalsy();
  // The action runs to its end while the older question is still open, and its result must already
  // show.
  await dispatch(act());
  expect(isDone(getState())).toBeTruthy();

  const shown: unknown[] = [];
  // Looks at the state after every dispatch, so it also catches an older answer that undoes the
  // change for a moment before something corrects it; the final state alone would hide that.
  subscribe(() => shown.push(isDone(getState())));
  held.release();
  await asking;

  expect([...shown, isDone(getState())]).not.toContain(false);
  await expectOrder(getState);
});

const CHANGE_PERIOD: RequestName = 'POST /mobile/purchase/subscription/change-durations';
// These rows interrupt the request of the change itself. The renewal rows are reused with their
// request replaced, because there it names the loading and would leave the change undisturbed.
test.each<Pick<Crossing, 'action' | 'request' | 'ask' | 'act' | 'isDone'>>([
  ...RENEWALS.map((renewal) => ({ ...renewal, request: CHANGE_PERIOD })),
  {
    action: 'the end of Premium',
    request: 'POST /mobile/authenticated/user-offer/cancel-subscription',
    ask: () => loadUserOffer(),
    act: () => unsubscribePremiumOffer({ subscriptionId: 'subscription-premium' }),
    // The status of the operation has to be a success as well, so it is not enough that the offer
    // was loaded anew while the cancellation is still shown as failed.
    isDone: (state) =>
      selectUserOffer(state).status === 'CANCELLED' &&
      selectPlansAndOffersStatuses(state).cancelUserOffer === 'SUCCEEDED',
  },
  {
    action: 'the end of a number',
    request: 'POST /mobile/authenticated/category/cancel-subscription',
    ask: () => loadCategories(),
    act: () => cancelCategorySubscription('category-1'),
    isDone: (state) =>
      category(state)?.virtualPhoneNumber.planStatus === 'SUBSCRIPTION_CANCELLED' &&
      selectUnsubscribeNumberStatus(state) === 'SUCCEEDED',
  },
  {
    action: 'a deleted card',
    request: 'POST /mobile/purchase/authenticated/credit-card/delete-card',
    ask: () => fetchCreditCards(),
    act: () => deleteCreditCard({ paymentMethodId: 'card-2' }),
    // The status is checked too, because `every` also holds for an empty list, which alone would
    // pass for a deleted card.
    isDone: (state) =>
      selectCreditCardsStatus(state) === 'SUCCEEDED' &&
      selectCreditCardList(state).every(({ methodId }) => methodId !== 'card-2'),
  },
  {
    action: 'another default card',
    request: 'POST /mobile/purchase/authenticated/credit-card/set-default-card',
    ask: () => fetchCreditCards(),
    act: () => setAsDefaultCreditCard({ paymentMethodId: 'card-2' }),
    isDone: (state) =>
      selectCreditCardsStatus(state) === 'SUCCEEDED' &&
      selectCreditCardList(state).find((card) => card.default)?.methodId === 'card-2',
  },
])('$action shows, although its answer is lost and no push tells of it', async ({ request, ask, act, isDone }) => {
  await signIn();
  const { dispatch, getState } = await startProgram();
  await dispatch(ask());
  // Registered after the loading, so that only the action that follows is affected.
  service.interruptions.cutNext(request);

  await dispatch(act()).catch(ignoreFailure);

  // Retried, as the state may be put right after the action has settled. The test reads no pushes,
  // so the program has to ask the service of its own accord.
  await vi.waitFor(() => expect(isDone(getState())).toBeTruthy());
});

// `load` is one ready thunk per row, dispatched twice by the test as two visits to the same
// screen. `read` has to give an empty list until prices arrive.
test.each<{ product: string; load: AppThunk<Promise<void>>; read: (state: RootState) => { price: number }[] }>([
  { product: 'credits-25', load: loadCreditProductsWithPrices(), read: selectCreditProductsWithPrices },
  { product: 'premium-12', load: loadPremiumPlans(), read: selectPremiumPlans },
  { product: 'premium-1', load: loadAvailableOffersAndPlans(), read: selectAvailableOffers },
  {
    product: 'number-3',
    load: fetchPlansAndSetSummary({ categoryId: 'category-1', virtualPhoneNumber: '33757590101' }),
    read: selectPurchasePlans,
  },
])('no answer to an earlier visit shows an old price of $product', async ({ product, load, read }) => {
  await signIn();
  const { dispatch, getState } = await startProgram();
  dispatch(startNumberRenewal({ categoryId: 'category-1', virtualPhoneNumber: '33757590101', email: '' }));
  // This is the object inside PRICES itself, so setting its price changes what the service quotes.
  // For an unknown product the substitute belongs to no list, and the last expectation fails.
  const listed = PRICES.find(({ productId }) => productId === product) ?? { price: 0 };
  const { price } = listed;
  // PRICES is shared between tests, so the price is put back even if this one fails. It is
  // registered before the price is touched.
  onTestFinished(() => void Object.assign(listed, { price }));
  // Resolves once the request has arrived, with a function that lets the answer go. Returning the
  // loading promise itself would not work, since an async function waits for a returned promise
  // and the answer is still held.
  const visit = async () => {
    const held = service.interruptions.holdNext('POST /mobile/purchase/authenticated/products/get-prices');
    const loading = dispatch(load);
    await held.arrived;
    return async () => {
      held.release();
      await loading;
    };
  };

  const answerEarlierVisit = await visit();
  // Changed between the two arrivals: the first visit asked at the old price, the second asks at
  // 1234.
  listed.price = 1234;
  const answerThisVisit = await visit();

  await answerEarlierVisit();
  // The late answer to the first visit must be dropped altogether. An empty list is right here,
  // because the current visit has no answer yet.
  expect(read(getState())).toEqual([]);
  await answerThisVisit();
  expect(read(getState())).toContainEqual(expect.objectContaining({ price: 1234 }));
});

test.each([...CHANGES, ...QUESTIONS])('$action leaves no trace after the log-out', async ({ request, act }) => {
  await signIn();
  const { dispatch, getState } = await startProgram();
  // A new store gives the state to compare with. The api slice is set aside, as only its cached
  // queries are checked below.
  const { api: _api, ...untouchedSlices } = createTestStore().getState();
  const held = service.interruptions.holdNext(request);
  const cutOff = dispatch(act()).catch(ignoreFailure);
  // Logging out begins only when the request is under way, and its answer is let go after the
  // session has ended.
  await held.arrived;

  await dispatch(leaveSession());
  held.release();
  await cutOff;

  const { api: cache, ...slices } = getState();
  // Compares whole slices, so anything that the late answer, or a step following it, writes into
  // the emptied state is found.
  expect(slices).toEqual(untouchedSlices);
  expect(cache.queries).toEqual({});
  // The log-out has to be the last request received, so the interrupted operation may neither try
  // again nor ask the service what became of it.
  expect(service.received.at(-1)?.name).toBe('POST /mobile/logout');
});
