import { purchaseApiClient } from '../../http/clients.ts';
import { UNREADABLE_ANSWER } from '../../http/readAnswer.ts';

/** Sends a request that takes money. Its answer holds nothing, but a web page in its place is a proxy's and no success. */
export async function sendPurchase(path: string, body: object): Promise<unknown> {
  const answer = await purchaseApiClient.post(path, body);
  if (typeof answer === 'string' && answer.trimStart().startsWith('<')) throw UNREADABLE_ANSWER;
  return answer;
}
