import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Category, PlanStatus } from '../categories/types.ts';
import { mergeFunnelAnalyticsData } from './funnelData.ts';
import { buildDataLayerVariables, getDeviceClass } from './pageVariables.ts';
import { computeAnalyticsUserVariables } from './userVariables.ts';

beforeEach(() => {
  vi.stubGlobal('navigator', { language: 'fr-CA', userAgent: 'Mozilla/5.0 Chrome/140.0.0.0 Safari/537.36' });
  vi.stubGlobal('window', { innerWidth: 1280 });
  vi.useFakeTimers({ now: new Date('2026-03-15T12:00:00Z') });
});
afterEach(() => vi.useRealTimers());

test.each([
  [767, 'm'],
  [1000, 't'],
  [1024, 'd'],
])('a window %i wide is of class %s', (innerWidth, deviceClass) => {
  vi.stubGlobal('window', { innerWidth });
  expect(getDeviceClass()).toBe(deviceClass);
});

test('a page view tells of the page, and of the user only when all is known of them', () => {
  localStorage.setItem('funnelAnalyticsData', 'not JSON');
  const page = { envDevice: 'd', envLanguage: 'FR', envWork: 'production' };
  expect(buildDataLayerVariables({ pathname: '/settings/plans/' })).toEqual(page);

  mergeFunnelAnalyticsData({ userId: '7', userEmail: 'a', userFirstname: 'b', isUserPremium: true });
  expect(buildDataLayerVariables()).toEqual(page);
  mergeFunnelAnalyticsData({ userLastname: 'c' });
  expect(buildDataLayerVariables({ pathname: '/settings/plans', customVariables: { envWork: 'mine' } })).toEqual({
    ...page,
    envWork: 'mine',
    envTemplate: 'webapp_plans',
    userId: '7',
    userEmail: 'a',
    userFirstname: 'b',
    userLastname: 'c',
    userPremium: 'Y',
  });
});

test('a purchase adds its plan and its payment', () => {
  sessionStorage.setItem('selectedPremiumPlan', '{"productId":"premium.12","price":99}');
  mergeFunnelAnalyticsData({ paymentMethod: 'CREDIT_CARD' });
  const items = [{ index: 0, item_id: 'premium.12', price: 99, quantity: 1 }];
  expect(buildDataLayerVariables()).toMatchObject({ ecommerce: { items } });
  expect(buildDataLayerVariables({ customECommerceVariables: { currency: 'EUR' } })).toMatchObject({
    ecommerce: { items, payment_type: 'CREDIT_CARD', currency: 'EUR' },
  });
});

test('an account is counted up', () => {
  const number = (created: string, planStatus: PlanStatus) =>
    ({ created, virtualPhoneNumber: { planStatus } }) as Category;
  const card = (expiryMonth: number, expiryYear: number) => ({ expiryMonth, expiryYear }) as never;
  const variables = computeAnalyticsUserVariables({
    categories: [number('2026-03-10T12:00:00Z', PlanStatus.EXPIRED), number('2026-03-05T13:00:00Z', 'PURCHASE_ACTIVE')],
    creditCards: [card(3, 2026), card(2, 2026), card(12, 2025)],
    devices: [{ loggedIn: true }, { loggedIn: false }],
    integrations: [
      { id: 'b', name: 'b' },
      { id: '', name: '' },
      { id: 'a', name: '' },
    ],
    calls: { callAnswerMethod: 'CALLBACK', zelvoCallStatus: 'DISABLED' },
  });
  expect(variables).toMatchObject({
    browserName: 'Chrome',
    daysUserLifetime: 10,
    countCategoriesActive: 1,
    countCreditCardsActive: 1,
    countCreditCardsExpired: 2,
    countDevicesConnected: 1,
    namesIntegrations: 'a, b',
    countIntegrationsActive: 2,
    callAnswerMethod: 'callBack',
    callIsCodecPCMA: 'false',
  });
});
