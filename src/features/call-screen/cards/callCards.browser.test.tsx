import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setInitiateCallTransferStatus } from '#core/sip/actions.ts';
import { setCallAnsweredTimestamp, setCallViewStatus, setCallWebRtcStatus } from '#core/sip/callRecords.ts';
import type { CallTransferRole, SipCall } from '#core/sip/types.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { SIPCallsList } from './SIPCallsList.tsx';

type CallFields = Parameters<typeof callFromAnn>[1];

const incoming: CallFields = { statuses: { webRTC: 'ringing_180' }, timestamps: { callRang: 1 } };
const ongoing = (statuses: Partial<SipCall['statuses']> = {}, others: CallFields = {}): CallFields => ({
  ...others,
  statuses: { webRTC: 'active', ...statuses },
  timestamps: { callRang: 1, callAnswered: Date.now() },
});
const ended: CallFields = {
  statuses: { webRTC: 'terminated', view: 'completed' },
  timestamps: { callAnswered: 1, callTerminated: 2 },
};

/** Shows the calls, and the party who waits while one of them is transferred. */
const renderCalls = (dataCalls: SipCall[], waitingParty?: SipCall) =>
  renderApp(<SIPCallsList />, {
    state: {
      sip: {
        dataCalls,
        warmTransferTransferableCalls: {
          byCallIds: waitingParty ? { [waitingParty.ids.callIdentifier]: waitingParty } : {},
        },
      },
    },
  });

/** The names of the buttons on the page, those that cannot be pressed in parentheses. */
const getButtons = () =>
  page
    .getByRole('button')
    .elements()
    .map((button) => {
      const name = button.getAttribute('aria-label') ?? button.textContent;
      return button.matches(':disabled') ? `(${name})` : name;
    })
    .filter((name) => name !== 'Number info')
    .join(', ');

const inTransfer = (transferType: CallTransferRole): CallFields => ({
  ids: { callTransfer: 'transfer' },
  metaData: { transferType },
});

test.each<{ state: string; call: CallFields; buttons: string }>([
  { state: 'rings', call: incoming, buttons: 'Mute, Collapse, Answer, End call' },
  { state: 'is to be answered', call: { statuses: { webRTC: 'answer' } }, buttons: 'Collapse, End call' },
  { state: 'is answered', call: { statuses: { webRTC: 'answered' } }, buttons: 'Collapse, End call' },
  {
    state: 'is prepared',
    call: { ids: { webRTC: '' }, originator: 'local', statuses: { callInitialising: 'initialising' } },
    buttons: '(Collapse), (End call)',
  },
  { state: 'rings elsewhere', call: { ...incoming, originator: 'local' }, buttons: 'Collapse, End call' },
  {
    state: 'is in progress',
    call: ongoing(),
    buttons: 'Collapse, Turn off microphone, Audio, Open dialpad, More actions, Put call on hold, End call',
  },
  {
    state: 'is muted',
    call: ongoing({ featureMute: 'muted' }),
    buttons: 'Collapse, Turn on microphone, Audio, Open dialpad, More actions, Put call on hold, End call',
  },
  {
    state: 'is muted by the system',
    call: ongoing({ featureMute: 'os_muted' }),
    buttons: 'Collapse, (Muted in system settings), Audio, Open dialpad, More actions, Put call on hold, End call',
  },
  {
    state: 'is on hold',
    call: ongoing({ webRTC: 'waiting', featureHold: 'held' }),
    buttons: 'Collapse, (Turn off microphone), (Audio), (Open dialpad), (More actions), Resume call, End call',
  },
  { state: 'is small', call: ongoing({ view: 'minimized' }), buttons: 'Expand' },
  { state: 'has ended', call: ended, buttons: 'Call details, Dismiss' },
  {
    state: 'goes to the one who is to take over',
    call: { ...inTransfer('transferee'), originator: 'local', statuses: { webRTC: 'ringing_180' } },
    buttons: 'Collapse, End call',
  },
])('a call that $state offers: $buttons', async ({ call, buttons }) => {
  await renderCalls([callFromAnn('ann', call)]);
  expect(getButtons()).toBe(buttons);
});

test('once the one who is to take over has answered, the transfer can be completed on both cards', async () => {
  const leg = callFromAnn('ann', ongoing({}, inTransfer('transferee')));
  const waitingParty = callFromAnn(
    'ann',
    ongoing({ webRTC: 'waiting', featureHold: 'held' }, inTransfer('transferable')),
  );
  await renderCalls([leg], waitingParty);
  expect(getButtons()).toBe(
    [
      'Collapse, Turn off microphone, Audio, Open dialpad, More actions, Transfer the call, Put call on hold, End call',
      'Collapse, (Turn off microphone), (Audio), (Open dialpad), (More actions), Transfer the call, (Resume call), End both calls',
    ].join(', '),
  );
});

test.each<{ press: string; call?: CallFields; asksFor: Partial<SipCall['statuses']> }>([
  { press: 'Answer', call: incoming, asksFor: { webRTC: 'answer' } },
  { press: 'End call', call: incoming, asksFor: { webRTC: 'reject' } },
  { press: 'Mute', call: incoming, asksFor: { ringtone: 'mute' } },
  { press: 'End call', asksFor: { webRTC: 'terminate' } },
  { press: 'Turn off microphone', asksFor: { featureMute: 'mute' } },
  { press: 'Turn on microphone', call: ongoing({ featureMute: 'muted' }), asksFor: { featureUnMute: 'unmute' } },
  { press: 'Put call on hold', asksFor: { featureHold: 'hold' } },
  { press: 'Resume call', call: ongoing({ featureHold: 'held' }), asksFor: { featureUnHold: 'unhold' } },
  { press: 'Collapse', asksFor: { view: 'minimized' } },
])('"$press" asks the engine for $asksFor', async ({ press, call = ongoing(), asksFor }) => {
  const { store } = await renderCalls([callFromAnn('ann', call)]);
  await page.getByRole('button', { name: press, exact: true }).click();
  await expect.poll(() => store.getState().sip.dataCalls[0]?.statuses).toMatchObject(asksFor);
});

afterEach(() => vi.restoreAllMocks());

test('without a microphone a call goes on ringing', async () => {
  const getUserMedia = vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockRejectedValue(new Error('NotAllowedError'));
  const { store } = await renderCalls([callFromAnn('ann', incoming)]);
  await page.getByRole('button', { name: 'Answer' }).click();
  await expect.poll(() => getUserMedia.mock.settledResults[0]?.type).toBe('rejected');
  expect(store.getState().sip.dataCalls[0]?.statuses.webRTC).toBe('ringing_180');
});

test('a call can be answered while a dialog is open, which no ended call covers', async () => {
  const { store } = await renderApp(
    <>
      <SIPCallsList />
      <Modal isOpen>
        <p>A dialog</p>
      </Modal>
    </>,
    { state: { sip: { dataCalls: [callFromAnn('ann', incoming), callFromAnn('ben', ended)] } } },
  );
  await expect.element(page.getByText('Call details')).not.toBeVisible();
  await page.getByRole('button', { name: 'Answer' }).click();
  await expect.poll(() => store.getState().sip.dataCalls[0]?.statuses.webRTC).toBe('answer');
});

test('who waits on hold is not kept from the user by the question for the tags of another call', async () => {
  const { store } = await renderCalls([
    callFromAnn('ann', ongoing({ webRTC: 'waiting', featureHold: 'held' })),
    callFromAnn('ben', { ...ended, statuses: { ...ended.statuses, modalCallDetails: 'opened_by_reminder' } }),
  ]);
  await expect.element(page.getByRole('dialog')).toBeVisible();
  await page.getByRole('button', { name: 'Resume call' }).click();
  await expect.poll(() => store.getState().sip.dataCalls[0]?.statuses.featureUnHold).toBe('unhold');
});

test('a screen reader hears of the call and of each change of its state', async () => {
  const { store } = await renderCalls([callFromAnn('ann', incoming)]);
  const spoken = () => document.querySelector('[aria-live=assertive]')?.textContent;
  const ann = { propCallIdWebRTC: 'ann' };
  expect(spoken()).toBe('Incoming call... +33 6 12 34 56 78');

  store.dispatch(setCallWebRtcStatus({ ...ann, propCallStatusWebRTC: 'active' }));
  store.dispatch(setCallAnsweredTimestamp({ ...ann, propCallTimestampAnswered: Date.now() }));
  await expect.poll(spoken).toBe('Call in progress +33 6 12 34 56 78');

  store.dispatch(setCallWebRtcStatus({ ...ann, propCallStatusWebRTC: 'terminated' }));
  store.dispatch(setCallViewStatus({ ...ann, propCallStatusView: 'completed' }));
  await expect.poll(spoken).toBe('Call ended +33 6 12 34 56 78');
});

test('the transfer dialog opens after an earlier transfer, and closes when its own has begun', async () => {
  const { store } = await renderCalls([callFromAnn('ann', ongoing())]);
  const getDialog = () => store.getState().sip.dataCalls[0]?.statuses.modalCallTransfer;
  store.dispatch(setInitiateCallTransferStatus('SUCCEEDED'));

  await page.getByRole('button', { name: 'More actions' }).click();
  await page.getByRole('menuitem', { name: 'Transfer' }).click();
  await expect.poll(getDialog).toBe('opened');

  store.dispatch(setInitiateCallTransferStatus('SUCCEEDED'));
  await expect.poll(getDialog).toBe('closed');
  expect(store.getState().sip.statuses.statusInitiateCallTransfer).toBe('IDLE');
});

test.each([
  { whoEndsIt: 'the other party', isOwnClick: false, statusAfterClicks: 'active' },
  { whoEndsIt: 'the user', isOwnClick: true, statusAfterClicks: 'terminate' },
])(
  'when $whoEndsIt ends the lower call, a double click leaves the one that slides into its place $statusAfterClicks',
  async ({ isOwnClick, statusAfterClicks }) => {
    vi.useFakeTimers({ toFake: ['performance'] });
    onTestFinished(() => void vi.useRealTimers());
    const { store } = await renderCalls([callFromAnn('ann', ongoing()), callFromAnn('bob', ongoing())]);
    const readStatus = () => store.getState().sip.dataCalls[0]?.statuses.webRTC;
    const endCall = page.getByRole('button', { name: 'End call' });
    if (isOwnClick) await endCall.nth(1).click();
    store.dispatch(setCallViewStatus({ propCallIdWebRTC: 'bob', propCallStatusView: 'completed' }));
    await expect.element(endCall.nth(1)).not.toBeInTheDocument();

    vi.advanceTimersByTime(400);
    await endCall.click();
    vi.advanceTimersByTime(400);
    endCall.element().dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 2 }));
    expect(readStatus()).toBe(statusAfterClicks);
    await endCall.click();
    expect(readStatus()).toBe('terminate');
  },
);

test('notes left open when their call ends do not stand in the way of those of the next', async () => {
  const { store } = await renderCalls([callFromAnn('ann', ongoing()), callFromAnn('bob', ongoing())]);
  const openNotes = async (index: number) => {
    await page.getByRole('button', { name: 'More actions' }).nth(index).click();
    await page.getByRole('menuitem', { name: 'Notes & Tags' }).click();
  };
  await openNotes(0);
  await expect.poll(() => store.getState().sip.popup?.callId).toBe('ann-call');
  await userEvent.keyboard('{Escape}');
  await expect.poll(() => store.getState().sip.popup).toBeFalsy();
  await openNotes(0);

  store.dispatch(setCallViewStatus({ propCallIdWebRTC: 'ann', propCallStatusView: 'completed' }));
  await expect.element(page.getByText('Call ended').first()).toBeVisible();
  await openNotes(0);
  await expect.poll(() => store.getState().sip.popup?.callId).toBe('bob-call');
});

test('ended calls lie in a stack that unfolds, and are cleared together', async () => {
  await renderCalls(['ann', 'bob', 'eve'].map((id) => callFromAnn(id, ended)));
  await expect.element(page.getByRole('button', { name: 'Clear all' })).toBeVisible();

  await page.getByRole('button', { name: 'Expand' }).click();
  await expect.element(page.getByRole('button', { name: 'Clear all' })).not.toBeInTheDocument();
  await page.getByRole('button', { name: 'Dismiss' }).first().click();
  await expect.poll(() => page.getByText('Call details').elements()).toHaveLength(2);

  await page.getByRole('button', { name: 'Hide' }).click();
  await page.getByRole('button', { name: 'Clear all' }).click();
  await expect.element(page.getByTestId('sip-calls-list-root')).not.toBeVisible();
});

test('the keypad sends each key, also a typed one, and shows them again after it was closed', async () => {
  const { store } = await renderCalls([callFromAnn('ann', ongoing())]);
  const opener = page.getByTestId('sip-calls-list-item-button-feature-dtmf-button');
  await opener.click();
  await page.getByRole('button', { name: '1', exact: true }).click();
  await userEvent.keyboard('#');
  expect(store.getState().sip.dataCalls[0]).toMatchObject({
    statuses: { featureDTMF: 'send' },
    values: { webRTCDTMF: '#' },
  });

  await userEvent.keyboard('{Escape}');
  await expect.element(opener).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByRole('dialog', { name: 'Open dialpad' })).toHaveTextContent(/^1#/);
});
