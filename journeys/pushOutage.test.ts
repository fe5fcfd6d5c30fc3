import { expect, test } from 'vitest';
import { startCalls } from './startCalls.ts';

const { page, service, account, userNumber, ann, user } = await startCalls();

const countSubscriptions = () => service.received.filter(({ name }) => name.startsWith('GET /v2/subscribe/')).length;

test('after an outage of the channel of pushes, what came meanwhile is there and a call rings', async () => {
  await expect.poll(countSubscriptions).toBeGreaterThan(1);
  const subscriptionsBefore = countSubscriptions();
  const headers = { 'content-type': 'text/html' };
  for (const status of [502, 200]) {
    service.interruptions.answerNext('GET /v2/subscribe/*', new Response('<html>Sorry</html>', { status, headers }));
  }
  // Any push ends the request that is waiting, so the next one meets the outage.
  account.pushes.add('SYNC_PUSH_HISTORY', {});
  await expect.poll(countSubscriptions).toBeGreaterThanOrEqual(subscriptionsBefore + 2);

  account.pushes.add('USER_CHANGE', { firstName: 'Meanwhile' });
  await page.getByText('Meanwhile').first().waitFor();

  await ann.call(userNumber);
  await page.getByRole('region', { name: 'Calls' }).getByRole('button', { name: 'Answer', exact: true }).click();
  await user.hears(ann.tone);
  await ann.hangUp();
});
