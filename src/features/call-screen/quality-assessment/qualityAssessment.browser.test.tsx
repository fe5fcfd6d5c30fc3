import { expect, test } from 'vitest';
import { createCaller, office } from '#testing/caller.ts';
import { createCallingUser } from '#testing/callingUser.ts';
import { renderApp } from '#testing/renderApp.tsx';
import QualityAssessmentPage from '../QualityAssessmentPage.tsx';

test('the checks call the echo number, and then show the sample report', async () => {
  const { prepareOutgoingCall, ...caller } = createCaller();
  prepareOutgoingCall.mockImplementation(createCallingUser().services.voipService.prepareOutgoingCall as never);
  const screen = await renderApp(<QualityAssessmentPage />, caller);

  await screen.getByRole('button', { name: 'Run checks' }).click();

  for (const text of ['Errors occurred', '2 Passed', '2 Warnings', '3 Errors', 'STUN reachability']) {
    await expect.element(screen.getByText(text, { exact: text !== 'STUN reachability' })).toBeVisible();
  }
  expect(prepareOutgoingCall.mock.calls).toMatchObject([[{ calleeNumber: 'echo_number_5', categoryId: office.id }]]);
});

test('without a number that can call, the checks cannot be run', async () => {
  const screen = await renderApp(<QualityAssessmentPage />, createCaller({ categories: [] }));
  await expect.element(screen.getByRole('button', { name: 'Run checks' })).toBeDisabled();
});
