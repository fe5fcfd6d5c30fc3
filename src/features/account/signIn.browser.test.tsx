/*
 * Runs the sign-in pages in a real browser behind one router, so that a test can follow the user
 * from one page to the next. The backend is replaced at one of two depths: a test hands in its own
 * `authService.login`, or it spies on `rootApiClient.request`. Before each test the toasts are
 * emptied and requests are set to answer that no captcha is needed; a test that wants other
 * answers sets them afterwards. Tests of the second step save a login session before they open a
 * page, since the page leads back to the login form without one.
 */
import { Route, Routes } from 'react-router';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { AppRoute } from '#core/constants/routes.ts';
import { rootApiClient } from '#core/http/clients.ts';
import { saveMfaLoginSession, saveMfaResendCodeTimestamp } from '#core/session/mfaSession.ts';
import type { LoginDeviceInfo } from '#core/session/types.ts';
import { applyLanguage } from '#core/user/language.ts';
import { answerLater } from '#testing/answerLater.ts';
import type { TestStoreOptions } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import BackupCodePage from './BackupCodePage.tsx';
import LoginPage from './LoginPage.tsx';
import VerifyCodePage from './VerifyCodePage.tsx';

/**
 * All three routes are mounted whatever the start path is, so a redirect between them really
 * renders its target. `services` replaces parts of the store's services for one test.
 */
const openAt = (path: string, services: TestStoreOptions['services'] = {}) =>
  renderApp(
    <Routes>
      <Route path={AppRoute.ROOT} element={<LoginPage />} />
      <Route path={AppRoute.VERIFY_CODE} element={<VerifyCodePage />} />
      <Route path={AppRoute.BACKUP_CODE} element={<BackupCodePage />} />
    </Routes>,
    { path, services },
  );

/**
 * Without `exact`, a name also matches as a part of a longer one, and the locator could find
 * several buttons.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const field = (name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Reads the store and not the screen, so that a test can also state that there is no toast at all.
 */
const readToasts = () => toastNotifications.getState().toasts.map(({ message }) => message);

/**
 * Enter goes to the element in focus, which is the password field because it was filled last. The
 * form is thus submitted without its button.
 */
async function typeCredentials() {
  await field('Email address').fill('ann@zelvo.example');
  await field('Password').fill('Demo-1234');
  await userEvent.keyboard('{Enter}');
}

// The toasts live in a store outside the rendered app, so those of one test would still be there
// in the next.
beforeEach(() => {
  toastNotifications.reset();
  // A test that spies on `request` again gets this same spy and replaces its answer.
  vi.spyOn(rootApiClient, 'request').mockResolvedValue({ captchaRequired: false });
});

test('what is missing is named in the language of the moment, and nothing is sent', async () => {
  const login = vi.fn();
  const { store } = await openAt(AppRoute.ROOT, { authService: { login } });
  // The field has the focus from the start. The click on the button then takes it away, so the
  // same check further down shows that the form gave it back to the first empty field.
  await expect.element(field('Email address')).toHaveFocus();
  await button('Continue').click();
  await expect.element(page.getByText("Email can't be blank")).toBeVisible();
  await expect.element(page.getByText("Password can't be blank")).toBeVisible();
  await expect.element(field('Email address')).toHaveFocus();

  // The messages are already on the screen when the language changes. They must be translated on
  // rendering; a text stored at the time of the click would stay English.
  await store.dispatch(applyLanguage('FR'));
  await expect.element(page.getByText('Le champ E-mail ne peut pas être vide')).toBeVisible();
  expect(login).not.toHaveBeenCalled();
});

test('Enter counts while the status of the bot check is still on its way', async () => {
  const status = answerLater<{ captchaRequired: boolean }>();
  // Takes the place of the immediate answer from `beforeEach`, and holds the status back until the
  // test gives it.
  vi.spyOn(rootApiClient, 'request').mockImplementation(status.request);
  const login = vi.fn(answerLater<never>().request);
  await openAt(AppRoute.ROOT, { authService: { login } });
  await typeCredentials();
  // Waiting for the busy button proves that Enter was taken before the status came. Without this
  // step the answer could arrive first, and the test would pass without testing the delay.
  await expect.element(button('Continue')).toHaveAttribute('aria-busy', 'true');
  status.answer({ captchaRequired: false });
  await vi.waitFor(() => expect(login).toHaveBeenCalledOnce());
});

test('a login under way is not sent twice, and a failed one leaves the form as typed', async () => {
  const answer = answerLater<never>();
  const login = vi.fn(answer.request);
  await openAt(AppRoute.ROOT, { authService: { login } });
  await typeCredentials();
  await vi.waitFor(() => expect(login).toHaveBeenCalled());
  // The first login is still unanswered here, so this Enter must have no effect.
  await userEvent.keyboard('{Enter}');
  await expect.element(button('Continue')).toBeDisabled();

  // The form has no explanation of its own for this code, so the description reaches the user as a
  // toast.
  answer.refuse({ code: 'login.too-many-attempts', status: 209, description: 'Try again in an hour' });
  await expect.element(button('Continue')).toBeEnabled();
  expect(readToasts()).toEqual(['Try again in an hour']);
  await expect.element(field('Password')).toHaveValue('Demo-1234');
  // Counted at the end, so that a second login sent after the refusal would be noticed too.
  expect(login).toHaveBeenCalledOnce();
});

// These codes are explained in the form itself and must not raise a toast as well. A `link` of
// null means that the alert holds no link.
test.each([
  { code: 'validation.invalid', text: 'Your login details were incorrect', link: null },
  { code: 'user-blocked-invalid-password', text: 'Too many attempts, user is blocked', link: null },
  { code: 'regular-user-with-b2b-client-login-attempt', text: 'from the wrong url', link: 'https://app.zelvo.example' },
])('the form explains $code', async ({ code, text, link }) => {
  await openAt(AppRoute.ROOT, { authService: { login: () => Promise.reject({ code, status: 209 }) } });
  await typeCredentials();
  const alert = page.getByRole('alert');
  await expect.element(alert).toHaveTextContent(text);
  // `query()` gives null where `getByRole` alone would fail on a missing link. The chain then
  // yields undefined, which `?? null` turns into the null of the table.
  expect(alert.getByRole('link').query()?.getAttribute('href') ?? null).toBe(link);
  expect(readToasts()).toEqual([]);

  // The click moves the focus away from the form's fields, so finding it in the password field
  // shows that the form put it there.
  await button('Continue').click();
  await expect.element(field('Password')).toHaveFocus();
});

const CODE_PAGE = { path: AppRoute.VERIFY_CODE, code: '123456' };
const BACKUP_PAGE = { path: AppRoute.BACKUP_CODE, code: 'abcd-1234' };
const EXPIRED = 'Session expired. Please start again.';
const TOO_MANY = 'You entered the wrong code several times.';

// `isOver` says whether the refusal ends the second step. After `invalid-mfa-code` the session
// token stays and the user may try again; after `attempt-limit-reached` it is gone. The two pages
// get different codes for the same two cases, a wrong code and an expired session, but show the
// same texts.
test.each([
  { ...CODE_PAGE, refusal: 'invalid-mfa-code', text: 'The code is invalid', isOver: false },
  { ...CODE_PAGE, refusal: 'mfa.session-invalid', text: EXPIRED, isOver: true },
  { ...CODE_PAGE, refusal: 'attempt-limit-reached', text: TOO_MANY, isOver: true },
  { ...BACKUP_PAGE, refusal: 'invalid-recovery-code', text: 'The code is invalid', isOver: false },
  { ...BACKUP_PAGE, refusal: 'session-expired', text: EXPIRED, isOver: true },
  { ...BACKUP_PAGE, refusal: 'attempt-limit-reached', text: TOO_MANY, isOver: true },
])('$path: after $refusal the user reads "$text"', async ({ path, code, refusal, text, isOver }) => {
  saveMfaLoginSession({ sessionToken: 's', availableMethods: [{ type: 'EMAIL' }], deviceInfo: {} as LoginDeviceInfo });
  saveMfaResendCodeTimestamp(0);
  const { store } = await openAt(path);
  // Set only after the page has opened, so that the refusal meets the submitted code and not a
  // request made on opening.
  vi.spyOn(rootApiClient, 'request').mockRejectedValue({ code: refusal, status: 209 });
  // Nothing is clicked first, so this also relies on the code field having the focus.
  await userEvent.keyboard(`${code}{Enter}`);
  await expect.element(page.getByText(text)).toBeVisible();
  expect(sessionStorage.getItem('mfaSessionToken') === null).toBe(isOver);

  // What follows holds only where the user stays on the page: the message changes with the
  // language, and the emptied field takes the next code without a click.
  if (isOver) return;
  await store.dispatch(applyLanguage('FR'));
  await expect.element(page.getByText("Le code n'est pas valide")).toBeVisible();
  await expect.element(page.getByRole('textbox')).toHaveValue('');
  await userEvent.keyboard('1');
  await expect.element(page.getByRole('textbox')).toHaveValue('1');
});

test('another code can be typed as soon as it is asked for', async () => {
  saveMfaLoginSession({ sessionToken: 's', availableMethods: [{ type: 'EMAIL' }], deviceInfo: {} as LoginDeviceInfo });
  saveMfaResendCodeTimestamp(0);
  await openAt(AppRoute.VERIFY_CODE);
  const answer = answerLater<object>();
  vi.spyOn(rootApiClient, 'request').mockImplementation(answer.request as typeof rootApiClient.request);
  await button('Resend code').click();
  // Half of the code is typed while the request is under way and half after its answer. The value
  // `1234` shows that neither moment loses the focus or empties the field.
  await userEvent.keyboard('12');
  answer.answer({ resendInSeconds: 30 });
  await expect.element(page.getByText('Resend in')).toBeVisible();
  await userEvent.keyboard('34');
  await expect.element(page.getByRole('textbox')).toHaveValue('1234');
});

test('without a login that waits for its second factor, its pages lead to the first step', async () => {
  await openAt(AppRoute.VERIFY_CODE);
  await expect.element(field('Email address')).toBeVisible();
});
