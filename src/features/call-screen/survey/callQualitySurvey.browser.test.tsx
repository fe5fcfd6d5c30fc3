import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { initializeCallQualitySurvey } from '#core/calls/call-quality-survey/operations.ts';
import { takeActiveTab } from '#core/interface/browser-tabs/operations.ts';
import { ModalProvider } from '#core/modals/ModalProvider.tsx';
import { modalStackStore } from '#core/modals/modalStackStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import ModalsCallQualitySurvey from '../ModalsCallQualitySurvey.tsx';
import { useCallQualitySurveyPrompt } from '../useCallQualitySurveyPrompt.ts';

const survey = {
  transactionId: 'call',
  reasons: [
    { key: 'call-drop', value: 'Background noise' },
    { key: 'other', value: 'Other' },
  ],
};
const button = (name: string) => page.getByRole('button', { name, exact: true });
const shownMessages = () => toastNotifications.getState().toasts.map(({ message }) => message);

function Program() {
  useCallQualitySurveyPrompt();
  return <ModalProvider modals={{ CALL_QUALITY_SURVEY: ModalsCallQualitySurvey }}>the page</ModalProvider>;
}

async function openSurvey() {
  const submitSurvey = vi.fn(() => Promise.resolve());
  const { store } = await renderApp(<Program />, {
    services: { callQualitySurveyService: { getSurveyData: () => Promise.resolve(survey), submitSurvey } },
  });
  const startSurvey = () => store.dispatch(initializeCallQualitySurvey());
  store.dispatch(takeActiveTab());
  await startSurvey();
  await expect.element(page.getByRole('dialog', { name: 'How was your call?' })).toBeVisible();
  return { submitSurvey, startSurvey };
}

beforeEach(() => toastNotifications.reset());

test('a low rating needs a reason, and one in own words needs the words', async () => {
  const { submitSurvey } = await openSurvey();
  await expect.element(button('Send')).toBeDisabled();
  await button('3 stars').click();
  await expect.element(button('Send')).toBeDisabled();
  await button('Background noise').click();
  await expect.element(button('Send')).toBeEnabled();

  await button('Other').click();
  await page.getByRole('textbox').fill('  ');
  await expect.element(button('Send')).toBeDisabled();
  await page.getByRole('textbox').fill('Wind');
  await button('Send').click();

  await expect.poll(shownMessages).toEqual(['We got your feedback!']);
  expect(submitSurvey).toHaveBeenCalledWith({
    transactionId: 'call',
    rating: 3,
    reasons: ['call-drop', 'other'],
    otherReason: 'Wind',
  });
  await expect.poll(() => modalStackStore.getSnapshot().modalStack).toEqual([]);
});

test('a good rating goes out alone, without the reasons of the one before', async () => {
  const { submitSurvey } = await openSurvey();
  await button('1 star').click();
  await button('Background noise').click();
  await button('1 star').click();
  await expect.element(button('Background noise')).not.toBeInTheDocument();
  await expect.element(button('Send')).toBeDisabled();

  await button('5 stars').click();
  submitSurvey.mockRejectedValueOnce({ code: 'internal.error', description: 'Try again later' });
  await button('Send').click();
  await expect.poll(shownMessages).toEqual(['Try again later']);
  await button('Send').click();
  await expect.poll(shownMessages).toContain('We got your feedback!');
  expect(submitSurvey).toHaveBeenLastCalledWith({ transactionId: 'call', rating: 5 });
});

test('after "Not now" the next call can be asked about', async () => {
  const { startSurvey } = await openSurvey();
  await button('Not now').click();
  await expect.poll(() => modalStackStore.getSnapshot().modalStack).toEqual([]);
  await startSurvey();
  await expect.element(button('5 stars')).toBeVisible();
});
