/*
 * Drives the list of numbers in a real browser, with one number in the store and stubbed services
 * behind it. The tests cover the texts of the card, the dialog for the renewal period and the
 * unsubscription. They set the page up through `renderNumber`, directly or by way of
 * `unsubscribe`, and pass just what differs from an ordinary active number. Where timing matters,
 * `answerLater` holds a response back until the test releases it.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { DurationChangeResult } from '#core/billing/plans-and-offers/types.ts';
import type { ListedPrice } from '#core/billing/purchase/types.ts';
import { setAllCategories, setCategoriesIsLoading } from '#core/categories/state.ts';
import type { Category, CategoryStatistics, VirtualPhoneNumber } from '#core/categories/types.ts';
import { dayjs } from '#core/dates.ts';
import { updateUserData } from '#core/user/state.ts';
import { answerLater } from '#testing/answerLater.ts';
import { office } from '#testing/caller.ts';
import type { TestStoreOptions } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { SettingsPlansNumbers } from './SettingsPlansNumbers.tsx';

/**
 * What a test may change about the number. Fields not picked out by `renderNumber` go to the store
 * options under `services`, or replace methods of the plans service.
 */
type Options = TestStoreOptions & {
  phoneNumber?: Partial<VirtualPhoneNumber>;
  category?: Partial<Category>;
  statistics?: Partial<CategoryStatistics>;
  /** For how many months the number can be renewed. */
  periods?: number[];
  /** The prices of these periods are answered with it. */
  fetchProductPrices?: () => Promise<{ productPrices: ListedPrice[] }>;
  changeDurations?: () => Promise<DurationChangeResult[]>;
  cancelChangeDuration?: () => Promise<unknown>;
};

/**
 * Prices grow with the period: at 5 a month, `[1, 12]` gives 5 and 60, which the dialog shows as
 * €60.00 for the year.
 */
const listPrices = (periods: number[], pricePerMonth: number) => ({
  productPrices: periods.map((months) => ({
    productId: `number-${months}`,
    price: months * pricePerMonth,
    currencyCode: 'EUR',
  })),
});

/**
 * Renders the page first and fills the store afterwards, so the components also go through the
 * change from an empty store to a loaded one.
 */
async function renderNumber({
  phoneNumber,
  category,
  statistics,
  services,
  periods = [],
  fetchProductPrices = async () => listPrices(periods, 5),
  ...renewalServices
}: Options) {
  const planStatus = 'SUBSCRIPTION_ACTIVE';
  // The overrides come last and win over the defaults. The category id ties these statistics to
  // the number put in the store below.
  const entry = { categoryId: office.id, unlimited: false, planDuration: 1, planStatus, ...statistics } as const;
  const { store, unmount } = await renderApp(<SettingsPlansNumbers />, {
    services: {
      ...services,
      plansAndOffersService: {
        fetchPlansStatistics: async () => ({ planStatistics: [entry] }),
        fetchAvailableUserOffer: async () => ({ offers: [] }),
        // The product ids are built as in `listPrices`, so each period finds its price.
        fetchAvailablePlans: async () => ({
          plans: [{ productIds: periods.map((month) => ({ productId: `number-${month}`, month })) }],
        }),
        fetchProductPrices,
        ...renewalServices,
      },
    },
  });
  // `phoneNumber` is spread after `planStatus`, which lets `expired` replace the active status.
  const virtualPhoneNumber = { ...office.virtualPhoneNumber, smsSupported: true, planStatus, ...phoneNumber } as const;
  store.dispatch(updateUserData({ userId: 'user', b2bUser: false }));
  // `virtualPhoneNumber` follows the spread of `category`, so changes to the phone number have to
  // be passed as `phoneNumber`.
  store.dispatch(
    setAllCategories([
      { ...office, isVisible: true, subscriptionId: 's1', source: 'CREDIT_CARD', ...category, virtualPhoneNumber },
    ]),
  );
  store.dispatch(setCategoriesIsLoading(false));
  return { leavePage: unmount };
}

/**
 * Counts back from the current time, so the days left in the expected texts do not depend on when
 * the test runs.
 */
const expired = (days: number) =>
  ({ planStatus: 'EXPIRED', expirationDate: dayjs().subtract(days, 'day').toISOString() }) as const;

// Label and value are joined without a space in the text content, hence `Calls60/100`. The 60 is
// 100 minus the 40 remaining. `unlimited` wins over the same figures, and a total without a
// remainder reads as a failure. For expired numbers, 10 days past leaves 20, and at 30 the text no
// longer counts.
test.each<Options & { number: string; text: string }>([
  { number: 'with minutes left', statistics: { calls: 100, remainingCalls: 40 }, text: 'Calls60/100 Minutes' },
  { number: 'without limits', statistics: { calls: 100, remainingCalls: 40, unlimited: true }, text: 'CallsUnlimited' },
  { number: 'without figures', statistics: { calls: 100 }, text: 'CallsSomething went wrong' },
  { number: 'on a landline', phoneNumber: { smsSupported: false }, text: 'National SMS/MMSN/A' },
  { number: 'that expired 10 days ago', phoneNumber: expired(10), text: 'deleted in 20 days Re-subscribe' },
  { number: 'that expired 30 days ago', phoneNumber: expired(30), text: 'deleted soon' },
])('the card of a number $number reads "$text"', async ({ text, ...options }) => {
  await renderNumber(options);
  await expect.element(page.getByRole('article')).toHaveTextContent(text);
});

const dialog = page.getByRole('dialog');
const UPDATE = { name: 'Update renewal period' };

// The number renews monthly and is due to change to 12 months. The dialog starts on the pending
// period, where confirming would change nothing, and returning to monthly counts as a real choice.
test('with a change pending, the current period can be chosen again and the pending one cannot', async () => {
  await renderNumber({ statistics: { nextPlanDuration: 12 }, periods: [1, 12] });
  await page.getByRole('button', UPDATE).click();
  await expect.element(dialog.getByRole('radio', { name: '12 months' })).toBeChecked();
  await expect.element(dialog.getByRole('button', UPDATE)).toBeDisabled();
  await expect.element(dialog.getByRole('checkbox')).not.toBeInTheDocument();

  await dialog.getByRole('radio', { name: 'Billed monthly' }).click();
  await expect.element(dialog.getByRole('button', UPDATE)).toBeEnabled();
});

// Two reasons for having no choice: the current period is the sole one on offer, or the
// subscription is not paid by card.
test.each<Options & { text: string }>([
  { periods: [1], text: 'There is no other renewal period' },
  {
    periods: [1, 12],
    category: { source: 'APPLE' },
    text: 'only be changed here for subscriptions paid by card',
  },
])('the renewal dialog says "$text", and offers no choice', async ({ text, ...options }) => {
  await renderNumber(options);
  await page.getByRole('button', UPDATE).click();
  await expect.element(dialog).toHaveTextContent(text);
  await expect.element(dialog.getByRole('radio')).not.toBeInTheDocument();
  await expect.element(dialog.getByRole('button', UPDATE)).toBeDisabled();
});

// The first visit is answered at once with 5 a month, and later visits wait for `today`. The
// second opening therefore still shows the earlier €60.00 while its own request is pending.
test('the renewal dialog asks for the prices at each visit, and takes no choice before they have come', async () => {
  const periods = [1, 12];
  const today = answerLater<ReturnType<typeof listPrices>>();
  const fetchProductPrices = vi.fn(today.request).mockResolvedValueOnce(listPrices(periods, 5));
  await renderNumber({ periods, fetchProductPrices });
  await page.getByRole('button', UPDATE).click();
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await page.getByRole('button', UPDATE).click();

  // The old price can be selected but not confirmed.
  await dialog.getByRole('radio', { name: '€60.00' }).click();
  await expect.element(dialog.getByRole('button', UPDATE)).toBeDisabled();
  today.answer(listPrices(periods, 6));

  // The selection belongs to the period and not to the price: 12 months stay checked as the price
  // goes from €60.00 to €72.00.
  await expect.element(dialog.getByRole('radio', { name: '€72.00' })).toBeChecked();
  await expect.element(dialog.getByRole('button', UPDATE)).toBeEnabled();
});

// Covers both changes that can be pending, a new period and the withdrawal of a planned one. The
// request of the first dialog is still open when the second dialog appears.
test.each([
  { opener: 'Update renewal period', confirm: 'Update renewal period' },
  { opener: 'Cancel', confirm: 'Confirm' },
])('a late answer to "$confirm" does not close the dialog that was opened since', async ({ opener, confirm }) => {
  // Both service methods get the same held request, since a single case calls just one of them.
  const late = answerLater<never>();
  const chooseMonthly = () => dialog.getByRole('radio', { name: 'Billed monthly' }).click();
  await renderNumber({
    statistics: { nextPlanDuration: 12 },
    periods: [1, 12],
    changeDurations: late.request,
    cancelChangeDuration: late.request,
  });
  await page.getByRole('button', { name: opener }).click();
  // The renewal dialog opens on the pending period with its button disabled, so another one must
  // be chosen first. The dialog behind `Cancel` has no such choice.
  if (opener === confirm) await chooseMonthly();
  await dialog.getByRole('button', { name: confirm }).click();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();

  await page.getByRole('button', { name: opener }).click();
  if (opener === confirm) await chooseMonthly();
  // Shows that the first request is still pending, so the answer below really arrives late.
  await expect.element(dialog.getByRole('button', { name: confirm })).toBeDisabled();
  // Clears earlier toasts, so the one counted below can be no other than the failure.
  toastNotifications.reset();
  late.refuse({ code: 'internal.error', status: 209 });
  await vi.waitFor(() => expect(toastNotifications.getState().toasts).toHaveLength(1));
  // The button works again and is still there, which proves that the dialog has survived the
  // answer.
  await expect.element(dialog.getByRole('button', { name: confirm })).toBeEnabled();
});

/**
 * Goes from the card's menu through the confirmation, with the given answer of the service. It
 * returns the handle for leaving the page.
 */
async function unsubscribe(cancelSubscription: () => Promise<unknown>) {
  const number = await renderNumber({
    phoneNumber: { cancellationAllowed: true },
    services: { categoriesService: { cancelSubscription } },
  });
  await page.getByRole('button', { name: 'More actions' }).click();
  await page.getByRole('menu').getByText('Unsubscribe').click();
  await dialog.getByRole('button', { name: 'Unsubscribe' }).click();
  return number;
}

// The mock rejects each call, and the second click can succeed only if the dialog is still there
// with its button enabled.
test('after a failed unsubscription the dialog stays open for another try', async () => {
  const cancelSubscription = vi.fn().mockRejectedValue({ code: 'unknown_error' });
  await unsubscribe(cancelSubscription);
  await dialog.getByRole('button', { name: 'Unsubscribe' }).click();
  expect(cancelSubscription).toHaveBeenCalledTimes(2);
});

// The request is refused after the page has been unmounted, so the error must not depend on a
// mounted component to be reported.
test('whoever has left the page still hears that an unsubscription has failed', async () => {
  const late = answerLater<never>();
  const { leavePage } = await unsubscribe(late.request);
  toastNotifications.reset();
  await leavePage();

  late.refuse({ code: 'internal.error', status: 209 });

  await vi.waitFor(() => expect(toastNotifications.getState().toasts).toHaveLength(1));
});
