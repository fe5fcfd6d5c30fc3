/*
 * Flattens an account's categories, cards, devices, integrations and call settings into one object
 * of strings and numbers for analytics. The account data comes from the caller, while the browser,
 * the package version and the codec setting in localStorage are read on each call, so the same
 * account can give different results.
 */
import { filterValidCreditCards, getDaysSinceCreated } from '../billing/credit-cards/cardRules.ts';
import type { CreditCardInfo } from '../billing/credit-cards/types.ts';
import { type Category, PlanStatus } from '../categories/types.ts';
import { LOCAL_STORAGE_KEYS } from '../constants/storageKeys.ts';
import { packageVersion } from '../constants/version.ts';
import type { Integration } from '../contacts/integrations/types.ts';
import { parseUserAgent } from '../interface/browser.ts';
import { CallAnswerMethod, type UserData } from '../user/types.ts';

type Sources = {
  categories: Category[];
  creditCards: CreditCardInfo[];
  devices: { loggedIn: boolean }[];
  integrations: Pick<Integration, 'id' | 'name'>[];
  calls: Pick<UserData, 'callAnswerMethod' | 'zelvoCallStatus'>;
};

/** What product analytics want to know of an account. */
export function computeAnalyticsUserVariables({ categories, creditCards, devices, integrations, calls }: Sources) {
  const { browser } = parseUserAgent();
  // Expired cards are counted as the remainder: of 5 cards, 3 that pass the filter leave 2
  // expired.
  const countCreditCardsActive = filterValidCreditCards(creditCards).length;
  // An integration with neither a name nor an id drops out here, so the count below can be smaller
  // than the list.
  const integrationNames = integrations.map(({ name, id }) => name || id).filter(Boolean);
  return {
    webAppVersion: packageVersion,
    browserName: browser.name ?? '',
    browserVersion: browser.version ?? '',
    daysUserLifetime: getDaysSinceFirstNumber(categories),
    countCategoriesActive: categories.filter(
      ({ virtualPhoneNumber }) => virtualPhoneNumber.planStatus !== PlanStatus.EXPIRED,
    ).length,
    countCreditCardsExpired: creditCards.length - countCreditCardsActive,
    countCreditCardsActive,
    countDevicesConnected: devices.filter(({ loggedIn }) => loggedIn).length,
    namesIntegrations: integrationNames.toSorted().join(', '),
    countIntegrationsActive: integrationNames.length,
    callAnswerMethod: describeAnswerMethod(calls),
    callIsCodecPCMA: String(localStorage.getItem(LOCAL_STORAGE_KEYS.SIP_CALLS_WEBRTC_HD_CODEC_ENABLED) === 'true'),
  };
}

function getDaysSinceFirstNumber(categories: Category[]): number {
  const days = categories.flatMap(({ created }) => (created ? [getDaysSinceCreated({ created })] : []));
  // The 0 stands in when no category has a creation date, as Math.max of nothing is -Infinity;
  // ages of 3 and 40 days give 40.
  return Math.max(0, ...days);
}

function describeAnswerMethod({ callAnswerMethod, zelvoCallStatus }: Sources['calls']) {
  // An enabled status wins, whatever callAnswerMethod holds.
  if (zelvoCallStatus === 'ENABLED') return 'zelvoCalls';
  return callAnswerMethod === CallAnswerMethod.CALLBACK ? 'callBack' : 'voip';
}
