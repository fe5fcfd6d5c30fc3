/*
 * Handles the user's saved cards, from a typed card's token to the list in the account's billing.
 * A token is exchanged for a refusal, an immediately saved card, or the address of a confirmation
 * page. After a confirmation the card waits under a session id, with which add-new saves it. Both
 * ways of saving go through saveCard, so the default card is kept in one place.
 */
import type { PaymentMethodType } from '#core/billing/credit-cards/types.ts';
import { PUBLIC_KEY, type TokenizedCard, takeEntry } from './card-provider/provider.ts';
import { getCardBehaviour } from './card-provider/testCards.ts';
import { type AnonymousRequests, type Context, Refusal, type Requests } from './requests.ts';

type Billing = Context['account']['billing'];

/**
 * Writes the flag on all cards, so at most one is the default. An id that matches none leaves the
 * account without a default.
 */
function setDefaultCard({ creditCards }: Billing, paymentMethodId: string) {
  for (const card of creditCards) card.default = card.methodId === paymentMethodId;
}

type Addition = { isDefaultCreditCard: boolean; wallet?: PaymentMethodType };

/**
 * The card is added as not default and then promoted if asked, so setDefaultCard takes the flag
 * from the previous one. Gives the new id, which is made here and is unrelated to the token.
 */
function saveCard(billing: Billing, card: TokenizedCard, { isDefaultCreditCard, wallet }: Addition): string {
  const methodId = crypto.randomUUID();
  billing.creditCards.push({ ...card, methodId, default: false, created: new Date().toISOString(), wallet });
  if (isDefaultCreditCard) setDefaultCard(billing, methodId);
  return methodId;
}

export const cardRequests: Requests = {
  'GET /mobile/purchase/authenticated/config/external-payment-provider': () => ({ checkoutPublicKey: PUBLIC_KEY }),
  'POST /mobile/purchase/payment-session/create': () => ({
    id: crypto.randomUUID(),
    token: crypto.randomUUID(),
    secret: crypto.randomUUID(),
  }),
  /** Where a bank asks the owner of the card to confirm. */
  'POST /mobile/purchase/authenticated/credit-card/create-confirmation-url': (
    { token }: { token: string },
    { service: { cardProvider, origin }, account, headers },
  ) => {
    // Uses up the token before the card's behaviour is looked at, so another attempt after a
    // refusal needs a new token.
    const card = takeEntry(cardProvider.typedCards, token);
    const { needsNoConfirmation, refusesAdditionWith: paymentResponseCode } = getCardBehaviour(card);
    // A card ending in 0005, for example, is refused here with 20062 and is neither saved nor kept
    // for a confirmation.
    if (paymentResponseCode)
      throw new Refusal(209, { code: 'payment-declined', additionalInfo: { paymentResponseCode } });
    if (needsNoConfirmation) {
      // Applies to a card ending in 0001, which becomes the default and skips both later maps.
      saveCard(account.billing, card, { isDefaultCreditCard: true });
      return { redirectConfirmationURL: '' };
    }
    const id = crypto.randomUUID();
    // Remembers the origin of the program that asked, because the confirmation form is posted from
    // another page and the card holder has to be sent back to the program.
    cardProvider.confirmations.set(id, { card, returnOrigin: headers.origin ?? '' });
    return { redirectConfirmationURL: `${origin}/card-confirmation?id=${id}` };
  },

  'GET /mobile/purchase/authenticated/credit-card/list': (_query, { account: { billing } }) => ({
    creditCards: billing.creditCards,
  }),
  'POST /mobile/purchase/authenticated/credit-card/add-new': (
    { sid, ...addition }: Addition & { sid: string },
    { service, account },
  ) => ({ paymentMethodId: saveCard(account.billing, takeEntry(service.cardProvider.confirmedCards, sid), addition) }),
  'POST /mobile/purchase/authenticated/credit-card/delete-card': (
    { paymentMethodId }: { paymentMethodId: string },
    { account: { billing } },
  ) => {
    // An id that matches no card changes nothing.
    billing.creditCards = billing.creditCards.filter(({ methodId }) => methodId !== paymentMethodId);
  },
  'POST /mobile/purchase/authenticated/credit-card/set-default-card': (
    { paymentMethodId }: { paymentMethodId: string },
    { account: { billing } },
  ) => setDefaultCard(billing, paymentMethodId),

  'GET /mobile/purchase/authenticated/receipts/list': (_query, { account: { billing } }) => billing.receipts,
};

/**
 * The last part of the path names the receipt: /receipts/17 answers "Receipt 17".
 */
export const paymentPages: AnonymousRequests = {
  'GET /receipts/*': (_query, { url }) =>
    new Response(`Receipt ${url.pathname.split('/').at(-1)}`, { headers: { 'content-type': 'text/plain' } }),
};
