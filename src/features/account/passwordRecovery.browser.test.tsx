/*
 * Runs the recovery page in a browser against mocked service calls, from the link to the changed
 * password and through the failures. The page is rendered beside a small component that prints the
 * query, so the tests can see what happens to the address. Toasts are read from their store, which
 * the tests share and reset.
 */
import { useLocation } from 'react-router';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { rootApiClient } from '#core/http/clients.ts';
import { applyLanguage } from '#core/user/language.ts';
import type { TestStoreOptions } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import PasswordRecoveryPage from './PasswordRecoveryPage.tsx';

/**
 * An `output` element has the implicit role `status`, by which the first test finds it.
 */
const Address = () => <output>{useLocation().search}</output>;

const openWith = (query: string, authService: NonNullable<TestStoreOptions['services']>['authService']) =>
  renderApp(
    <>
      <PasswordRecoveryPage />
      <Address />
    </>,
    { path: `/password-recovery${query}`, services: { authService } },
  );

const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Without `exact`, "New password" would match "Repeat new password" too, since loose matching
 * ignores case and accepts a part of the name.
 */
const field = (name: string) => page.getByRole('textbox', { name, exact: true });
const readToasts = () => toastNotifications.getState().toasts.map(({ message }) => message);

// The toast store is a module-level object, so toasts of one test would otherwise count in the
// next.
beforeEach(() => toastNotifications.reset());

test('a good link leaves the address; the old password is refused until the user types another one', async () => {
  // The first call is refused as the old password, and later calls succeed.
  const passwordRecoveryChangePassword = vi
    .fn()
    .mockRejectedValueOnce({ code: 'same-password', status: 209 })
    .mockResolvedValue({ status: 'OK' });
  await openWith('?token=abc&source=email', {
    passwordRecoveryVerifyRecoveryToken: async () => ({ status: 'OK' }),
    passwordRecoveryChangePassword,
  });
  // The token is gone and the other parameter has stayed.
  await expect.element(page.getByRole('status')).toHaveTextContent(/^\?source=email$/);

  await field('New password').fill('Demo-1234');
  await expect.element(page.getByText('1 number (met)')).toBeVisible();
  await field('Repeat new password').fill('Demo-123');
  await expect.element(button('Change password')).toBeDisabled();
  // The two passwords differ already, yet the message is held back until Enter is pressed.
  await expect.element(page.getByText('Passwords do not match')).not.toBeInTheDocument();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('Passwords do not match')).toBeVisible();
  // Focus is still in the repetition, so the 4 completes "Demo-1234" there and Enter submits a
  // matching pair.
  await userEvent.keyboard('4{Enter}');
  await expect.element(page.getByText('New password must be different')).toBeVisible();
  await expect.element(field('New password')).toHaveFocus();

  // Typed without choosing a field: it reaches the new password only because the refusal moved the
  // focus there, and makes it "Demo-12345".
  await userEvent.keyboard('5');
  await expect.element(page.getByText('New password must be different')).not.toBeInTheDocument();
  await field('Repeat new password').fill('Demo-12345');
  await button('Change password').click();
  await expect.element(page.getByRole('heading', { name: 'Successful password change!' })).toBeVisible();
  // The token still arrives, though the address lost it before the first submit.
  expect(passwordRecoveryChangePassword).toHaveBeenLastCalledWith({
    firstPwd: 'Demo-12345',
    secondPwd: 'Demo-12345',
    token: 'abc',
  });
  // Neither the refused password nor the success may raise a toast.
  expect(readToasts()).toEqual([]);
});

test('a link that is no longer good takes no password', async () => {
  await openWith('?token=old', { passwordRecoveryVerifyRecoveryToken: async () => ({ status: 'INVALID' }) });
  await expect.element(field('New password')).toBeDisabled();
  // Compares the whole list, so a second toast for the same refusal would fail the test.
  expect(readToasts()).toEqual([expect.stringContaining('Please submit another password recovery request.')]);
});

// The expected counts differ: a failure with a status and a description ends in two toasts, one
// without them in a single toast.
test.each([
  { outcome: 'is refused', failure: { code: 'internal.error', status: 209, description: 'Try later' }, toastCount: 2 },
  { outcome: 'gets no answer', failure: { code: 'unknown_error' }, toastCount: 1 },
])('a request that $outcome is told of once, and stays as typed', async ({ failure, toastCount }) => {
  // Answers requests through the root client without the network and says that no captcha is
  // needed.
  vi.spyOn(rootApiClient, 'request').mockResolvedValue({ captchaRequired: false });
  const { store } = await openWith('?token=', {
    passwordRecoveryRequestRecovery: () => Promise.reject(failure),
  });
  // Nothing follows the @, so the check stops this submit at the field.
  await field('Email address').fill('ann@');
  await button('Reset password').click();
  await expect.element(page.getByText('Email is invalid')).toBeVisible();

  await field('Email address').fill('ann@zelvo.example');
  await button('Reset password').click();
  await vi.waitFor(() => expect(readToasts()).toHaveLength(toastCount));
  // The status is still FAILED at this point, so a toast effect that depended on the language
  // would run again.
  await store.dispatch(applyLanguage('FR'));
  // Finding the French label proves that the switch has taken effect before the toasts are counted
  // again.
  await expect.element(field('Adresse e-mail')).toHaveValue('ann@zelvo.example');
  expect(readToasts()).toHaveLength(toastCount);
});
