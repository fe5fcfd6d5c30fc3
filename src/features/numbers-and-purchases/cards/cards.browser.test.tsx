/*
 * Tests a category card in a real browser, from renaming through the colour strip to scheduling.
 * `renderCard` puts a single category into the store and mounts the list together with the toast
 * container. Requests end in the spy on `ApiClient`, while changes of name and colour end in the
 * mocked `categoriesService`, so no test reaches a server.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { updateCategory } from '#core/categories/state.ts';
import type { Category, CategoryColor } from '#core/categories/types.ts';
import { ApiClient } from '#core/http/ApiClient.ts';
import { answerLater } from '#testing/answerLater.ts';
import { createCaller, office } from '#testing/caller.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import { CategoryList } from './CategoryList.tsx';

/**
 * The colour test depends on this order, as it addresses the first entry as `Colour 1` and tabs on
 * to the second.
 */
const COLORS: CategoryColor[] = [
  { name: 'COLOR_TYPE_1', color: '#3A5ED6' },
  { name: 'COLOR_TYPE_2', color: '#B04A0A' },
];
/**
 * What a read of the schedule returns. It starts disabled, so the scheduling switch begins in the
 * off position.
 */
const SCHEDULE = {
  enabled: false,
  type: 'EVERYDAY',
  schedule: [{ timeRanges: [{ from: '08:00', until: '12:00', enabled: true }] }],
};

/**
 * Receives the body of each schedule change, so that a test can check it and decide how the
 * request ends.
 */
const changeSchedule = vi.fn();
beforeEach(() => {
  // The toasts live outside the rendered tree, so those of an earlier test would otherwise still
  // be there.
  toastNotifications.reset();
  vi.spyOn(ApiClient.prototype, 'request').mockImplementation(async ({ url, method, data }) => {
    // Requests for anything but the schedule get an empty answer; for the schedule, a post goes to
    // `changeSchedule` and other methods read `SCHEDULE`.
    if (!url?.endsWith('schedule')) return {};
    return method === 'post' ? changeSchedule(data) : SCHEDULE;
  });
});
afterEach(() => vi.restoreAllMocks());

/**
 * `fields` is spread last and so overrides the defaults. The colour is in lower case here and in
 * capitals in `COLORS`, so finding the current colour as pressed also needs a comparison that
 * ignores case.
 */
async function renderCard(fields: Partial<Category> = {}) {
  const { state } = createCaller({
    categories: [
      {
        ...office,
        name: 'Office',
        color: '#3a5ed6',
        isVisible: true,
        messageEnabled: true,
        voicemailEnabled: true,
        ...fields,
      },
    ],
  });
  // These mocks neither return anything nor touch the store, so a test sees only what the card
  // asked for.
  const categoriesService = { updateCategory: vi.fn(), updateCategoryCore: vi.fn() };
  const { store } = await renderApp(
    <>
      <CategoryList isMinimized={false} />
      <ToastNotificationContainer />
    </>,
    {
      state: {
        ...state,
        categories: {
          ...state.categories,
          categoryColors: COLORS,
          availableColorTypes: COLORS.map(({ name }) => name),
        },
      },
      services: { categoriesService },
    },
  );
  return { store, ...categoriesService };
}

const button = (name: string) => page.getByRole('button', { name, exact: true });
const nameField = page.getByRole('textbox');

// The locators name the state after the change, hence `Rename Shop`. The switch is found without a
// name, which works only while the card shows a single one. The press outside has no `focused`,
// and its focus check is skipped.
test.each([
  { way: 'Enter', leave: () => userEvent.keyboard('{Enter}'), focused: button('Rename Shop') },
  { way: 'Tab', leave: () => userEvent.tab(), focused: page.getByRole('switch') },
  { way: 'a press outside', leave: () => page.getByRole('heading', { level: 4 }).click() },
])('$way sends a new name once', async ({ leave, focused }) => {
  const service = await renderCard();
  await button('Rename Office').click();
  // Nothing is cleared first, so the field must have taken the focus on opening, and the typed
  // text must replace `Office` and not be added to it.
  await userEvent.keyboard('Shop');
  await leave();
  await expect.element(page.getByRole('heading', { name: 'Shop', exact: true })).toBeVisible();
  // Enter may also make the field lose the focus. If both the key and the blur sent the name, the
  // count here would be two.
  expect(service.updateCategory).toHaveBeenCalledOnce();
  if (focused) await expect.element(focused).toHaveFocus();
});

test('what is being typed outlasts other changes of the number, but not a new name', async () => {
  const { store } = await renderCard();
  await button('Rename Office').click();
  // Two characters more than the field accepts: 52 are typed and 50 are expected to remain.
  await userEvent.keyboard('x'.repeat(52));
  // Changes the store directly, as an update from elsewhere would, while the field is still open.
  // Waiting for the voicemail text proves that the card has rendered again before the draft is
  // checked.
  store.dispatch(updateCategory(office.id, { voicemailEnabled: false }));
  await expect.element(page.getByText('Voicemails are turned off')).toBeVisible();
  await expect.element(nameField).toHaveValue('x'.repeat(50));

  // A new name from outside does replace the draft, since the draft was based on the old one.
  store.dispatch(updateCategory(office.id, { name: 'Desk' }));
  await expect.element(nameField).toHaveValue('Desk');
});

test('the current colour only closes the strip; another is chosen by keyboard, and the focus comes back', async () => {
  const { updateCategoryCore } = await renderCard();
  await button('Options').click();
  await button('Colour of Office').click();
  // `pressed: true` makes the locator match only if this colour is marked as the current one.
  await page.getByRole('button', { name: 'Colour 1 of Office', pressed: true }).click();
  await expect.element(button('Colour of Office')).toHaveAttribute('aria-expanded', 'false');
  expect(updateCategoryCore).not.toHaveBeenCalled();

  // Enter reopens the strip only if the focus has returned to its button. Two tabs then reach the
  // second colour, and the last Enter chooses it, which is why `#B04A0A` is expected below.
  await userEvent.keyboard('{Enter}{Tab}{Tab}{Enter}');
  await expect.element(button('Colour of Office')).toHaveFocus();
  expect(updateCategoryCore).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ color: '#B04A0A' }));
});

test('the scheduling switch sends only its flag, and after a refusal is off again with the focus', async () => {
  await renderCard();
  // Keeps the answer open, so the state during saving can be checked before `refuse` ends the
  // request.
  const saving = answerLater();
  changeSchedule.mockImplementation(saving.request);
  await button('Options').click();
  const scheduling = page.getByRole('switch', { name: 'Scheduling of Office' });
  // Presses the visible text and not the switch, which also proves that the label is tied to it.
  await page.getByText('Scheduling', { exact: true }).click();
  await expect.element(scheduling).toBeDisabled();
  // The exact match fails if the type or the time ranges are sent along with the flag.
  expect(changeSchedule).toHaveBeenCalledExactlyOnceWith({ categoryId: office.id, enabled: true });

  saving.refuse({ code: 'internal.error', description: 'Try again later' });
  await expect.element(page.getByText('Try again later')).toBeVisible();
  await expect.element(scheduling).not.toBeChecked();
  // The switch was disabled while saving, and a disabled control cannot keep the focus, so the
  // card has to give it back.
  await expect.element(scheduling).toHaveFocus();
});
