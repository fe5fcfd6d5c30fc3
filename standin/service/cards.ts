import type { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import { AppRoute } from '#core/constants/routes.ts';
import type { AnonymousRequests, Context, Requests } from './requests.ts';

function setDefaultCard({ creditCards }: Context['account']['billing'], paymentMethodId: string) {
  for (const card of creditCards) card.default = card.methodId === paymentMethodId;
}

export const cardRequests: Requests = {
  'GET /mobile/purchase/authenticated/config/external-payment-provider': () => ({ checkoutPublicKey: 'public-key' }),
  'POST /mobile/purchase/payment-session/create': () => ({
    id: crypto.randomUUID(),
    token: crypto.randomUUID(),
    secret: crypto.randomUUID(),
  }),
  /** Where a bank asks the owner of the card to confirm. */
  'POST /mobile/purchase/authenticated/credit-card/create-confirmation-url': (
    { token }: { token: string },
    { service, headers },
  ) => {
    const query = new URLSearchParams({ token, page: headers.origin ?? '' });
    return { redirectConfirmationURL: `${service.origin}/card-confirmation?${query}` };
  },

  'GET /mobile/purchase/authenticated/credit-card/list': (_query, { account: { billing } }) => ({
    creditCards: billing.creditCards,
  }),
  'POST /mobile/purchase/authenticated/credit-card/add-new': (
    { isDefaultCreditCard, wallet }: { isDefaultCreditCard: boolean; wallet: PaymentMethodType },
    { account: { billing } },
  ) => {
    const paymentMethodId = crypto.randomUUID();
    billing.creditCards.push({
      methodId: paymentMethodId,
      brand: 'Visa',
      last4: '1881',
      expiryMonth: 8,
      expiryYear: new Date().getFullYear() + 4,
      default: false,
      created: new Date().toISOString(),
      wallet,
    });
    if (isDefaultCreditCard) setDefaultCard(billing, paymentMethodId);
    return { paymentMethodId };
  },
  'POST /mobile/purchase/authenticated/credit-card/delete-card': (
    { paymentMethodId }: { paymentMethodId: string },
    { account: { billing } },
  ) => {
    billing.creditCards = billing.creditCards.filter(({ methodId }) => methodId !== paymentMethodId);
  },
  'POST /mobile/purchase/authenticated/credit-card/set-default-card': (
    { paymentMethodId }: { paymentMethodId: string },
    { account: { billing } },
  ) => setDefaultCard(billing, paymentMethodId),

  'GET /mobile/purchase/authenticated/receipts/list': (_query, { account: { billing } }) => billing.receipts,
};

export const paymentPages: AnonymousRequests = {
  'GET /card-confirmation': ({ token, page }: { token: string; page: string }) => {
    const confirmed = `${page}${AppRoute.CHECKOUT_SUCCESS}?cko-session-id=${encodeURIComponent(token)}`;
    const html = `<!doctype html><title>Your bank</title><h1>Is it you who adds this card?</h1>
      <p><a href="${confirmed}">Yes</a> <a href="${page}${AppRoute.CHECKOUT_FAILURE}">No</a></p>`;
    return new Response(html, { headers: { 'content-type': 'text/html' } });
  },
  'GET /receipts/*': (_query, { url }) =>
    new Response(`Receipt ${url.pathname.split('/').at(-1)}`, { headers: { 'content-type': 'text/plain' } }),
};
