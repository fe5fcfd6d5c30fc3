import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setCallHoldStatus } from '#core/sip/callRecords.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { createCaller, office } from '#testing/caller.ts';
import { callFromAnn } from '#testing/calls.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { ModalsCallTransfer } from './ModalsCallTransfer.tsx';

const initiateCallTransfer = vi.fn();
beforeEach(() => {
  toastNotifications.reset();
  initiateCallTransfer.mockReset().mockResolvedValue({ transferCallId: 'transfer' });
});

function Call() {
  const [call] = useAppSelector(selectSipCalls).dataSIPCalls;
  return call && <ModalsCallTransfer callData={call} />;
}

async function openTransferDialog() {
  const call = callFromAnn('ann', {
    ids: { categoryLocal: office.id },
    statuses: { webRTC: 'active', modalCallTransfer: 'opened' },
  });
  const caller = createCaller({ calls: [call] });
  const ben = { id: 'ben', firstName: 'Ben', phones: [{ number: '06 99 99 99 99', normalNumber: '33699999999' }] };
  const { data } = caller.state.user;
  return renderApp(<Call />, {
    services: { voipService: { initiateCallTransfer } },
    state: {
      ...caller.state,
      user: { data: { ...data, countryIsoCode: 'FR' } },
      contacts: { simpleContacts: [ben] as never },
    },
  });
}

const search = () => page.getByRole('searchbox');
const start = () => page.getByRole('button', { name: 'Start transferring' });

test.each([
  { type: 'Direct Transfer', isWarmTransfer: false, toasts: ['Call transfer initiated successfully.'] },
  { type: 'Chat & Transfer', isWarmTransfer: true, toasts: [] },
])('$type to a contact', async ({ type, isWarmTransfer, toasts }) => {
  await openTransferDialog();
  await expect.element(start()).toBeDisabled();
  await page.getByRole('button', { name: type }).click();
  await search().fill('ben');
  await userEvent.keyboard('{Tab} ');
  await expect.element(page.getByRole('radio', { name: 'Ben' })).toBeChecked();
  await start().click();

  await vi.waitFor(() =>
    expect(initiateCallTransfer).toHaveBeenCalledWith({
      categoryId: office.id,
      calleeNumber: '+33699999999',
      transferredCallId: 'ann-call',
      isWarmTransfer,
    }),
  );
  await vi.waitFor(() => expect(toastNotifications.getState().toasts.map(({ message }) => message)).toEqual(toasts));
});

test('a call that goes on hold while the dialog is open cannot be transferred', async () => {
  const { store } = await openTransferDialog();
  await search().fill('0612345678');
  await page.getByText('+33 6 12 34 56 78').click();
  await expect.element(start()).toBeEnabled();
  store.dispatch(setCallHoldStatus({ propCallIdWebRTC: 'ann', propCallStatusFeatureHold: 'held' }));
  await expect.element(start()).toBeDisabled();
});

test.each([
  { code: 'invalid-callee-number', message: 'Number validation failed.' },
  { code: 'internal.error', message: 'The call transfer was unsuccessful. Please, try again.' },
])('a transfer refused with $code can be tried with another number', async ({ code, message }) => {
  initiateCallTransfer.mockRejectedValue({ code, description: '' });
  await openTransferDialog();
  await search().fill('0612345678');
  await expect.element(page.getByText('New number:')).toBeVisible();
  await page.getByText('+33 6 12 34 56 78').click();
  await start().click();

  await expect.element(page.getByRole('alert')).toHaveTextContent(message);
  await expect.element(search()).toHaveValue('');
  await expect.element(start()).toBeDisabled();

  await search().fill('nobody');
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument();
  await expect.element(page.getByText('No matching contact was found or the number is invalid.')).toBeVisible();
});
