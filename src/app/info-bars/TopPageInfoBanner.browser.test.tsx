/*
 * Drives the stack of info bars through the store and spies on the browser, and finds the bars by
 * the role alert. That locator must match a single bar where a text is checked, so the starting
 * state has to keep the others away. The cases cover country verification, a microphone taken
 * away, sound held back and the dismissed browser advice.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { KycStep, kycApi } from '#core/categories/kycApi.ts';
import type { Category } from '#core/categories/types.ts';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import {
  PlayAudioPermissionStatus,
  PlayAudioPromptSource,
  setMicrophonePermission,
  setPlayAudioPermission,
} from '#core/interface/browser-permissions/state.ts';
import { setIsCurrentTabActive } from '#core/interface/browser-tabs/state.ts';
import { updateUserData } from '#core/user/state.ts';
import { ownNumber } from '#testing/conversations.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { TopPageInfoBanner } from './TopPageInfoBanner.tsx';

// Otherwise the spies on navigator would carry over into the next test.
afterEach(() => void vi.restoreAllMocks());

const numberIn = (countryIsoCode: string, id: string): Category => ({
  ...ownNumber,
  id,
  virtualPhoneNumber: { ...ownNumber.virtualPhoneNumber, countryIsoCode },
});

// In the last case gb and FR must be verified: of the numbers in GB, FR, FR and BE three are
// blocked, so the plural text appears. A single blocked number gives the singular.
test.each([
  { countries: ['FR'], numbers: ['fr'], message: 'The number from France cannot be used because' },
  { countries: ['FR', 'BEL'], numbers: ['fr'], message: 'The number from France cannot be used because' },
  {
    countries: ['gb', 'FR'],
    numbers: ['GB', 'FR', 'FR', 'BE'],
    message: 'Numbers from United Kingdom, France cannot be used because',
  },
])(
  'a business reads that $countries must be verified; a consumer does not',
  async ({ countries, numbers, message }) => {
    // The index serves as key because countries can repeat: the two FR numbers become entries 1
    // and 2.
    const categories = numbers.map((country, index) => [String(index), numberIn(country, String(index))]);
    const { store, ...screen } = await renderApp(<TopPageInfoBanner />, {
      state: { categories: { data: Object.fromEntries(categories) } },
    });
    // Fills the query cache directly, so the test needs no answer from a server.
    store.dispatch(
      kycApi.util.upsertQueryData('getKycStatusData', undefined, {
        kycRequired: true,
        description: '',
        countriesToValidate: countries.map((countryIso) => ({
          countryIso,
          nextStep: KycStep.FINISH_STEP,
          categoryId: '',
        })),
      }),
    );
    await expect.element(screen.getByRole('alert')).toHaveTextContent(message);

    store.dispatch(updateUserData({ userId: 'ann', b2bUser: false }));
    await expect.element(screen.getByRole('alert')).not.toBeInTheDocument();
  },
);

test('who takes the microphone away from the program is told, and can grant it after all', async () => {
  const query = vi.spyOn(navigator.permissions, 'query');
  query.mockResolvedValue({ state: 'granted' } as PermissionStatus);
  const { store, ...screen } = await renderApp(<TopPageInfoBanner />);
  // Must come before the dispatch, which makes the bar query the browser. The answer prompt is
  // what brings up the button.
  query.mockResolvedValue({ state: 'prompt' } as PermissionStatus);
  store.dispatch(setMicrophonePermission('denied'));
  await expect.element(screen.getByRole('alert')).toHaveTextContent('ensure that microphone permission is granted');

  await screen.getByRole('button', { name: 'Grant it now' }).click();
  // The mocked query still answers prompt, so the bar goes because the store no longer says
  // denied.
  await expect.element(screen.getByRole('alert')).not.toBeInTheDocument();
  expect(selectMicrophonePermission(store.getState())).toBe('granted');
});

test('sounds that the browser holds back need a click, anywhere, in the window that rings', async () => {
  const { store, ...screen } = await renderApp(<TopPageInfoBanner />);
  const { PROMPT } = PlayAudioPermissionStatus;
  store.dispatch(setPlayAudioPermission({ status: PROMPT, source: PlayAudioPromptSource.INCOMING_CALL }));
  await expect.element(screen.getByRole('alert')).toHaveTextContent('unable to play incoming call ringtone');
  store.dispatch(setIsCurrentTabActive(false));
  await expect.element(screen.getByRole('alert')).not.toBeInTheDocument();
  store.dispatch(setIsCurrentTabActive(true));
  await expect.element(screen.getByRole('alert')).toBeVisible();

  // The body lies outside the bar, which shows that the click need not hit the bar itself.
  document.body.click();
  await expect.element(screen.getByRole('alert')).not.toBeInTheDocument();
});

test('the advice to take another browser, once put away, does not come back', async () => {
  // Has to be in place before rendering, because the bar reads the browser name once, on mounting.
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla/5.0 (X11; rv:128.0) Gecko/20100101 Firefox/128.0');
  const screen = await renderApp(<TopPageInfoBanner />);
  await screen.getByRole('button', { name: 'Click here' }).click();
  await expect.element(screen.getByRole('alert')).not.toBeInTheDocument();

  // Mounting anew discards the component state, so the value in local storage must keep the bar
  // away.
  await screen.unmount();
  expect((await renderApp(<TopPageInfoBanner />)).getByRole('alert').query()).toBeNull();
});
