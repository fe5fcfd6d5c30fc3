import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { rootApiClient } from '#core/http/clients.ts';
import type { UserData } from '#core/user/types.ts';
import { answerLater } from '#testing/answerLater.ts';
import type { TestStoreOptions } from '#testing/createTestStore.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import AccountSettingsPage from '../../AccountSettingsPage.tsx';

const ann = {
  userId: 'ann',
  firstName: 'Ann',
  lastName: 'Lee',
  email: 'ann@zelvo.example',
  nationalCountryIsoCode: 'fr',
  allowedCountries: { supported: [{ code: 'FR', name: 'France', phoneCode: '33' }] },
} as UserData;

const showAccount = (user: Partial<UserData> = {}, services: TestStoreOptions['services'] = {}) =>
  renderApp(<AccountSettingsPage />, { state: { user: { data: { ...ann, ...user } } }, services });

const button = (name: string) => page.getByRole('button', { name, exact: true });
const field = (name: string) => page.getByRole('textbox', { name, exact: true });
const readToasts = () => toastNotifications.getState().toasts.map(({ message }) => message);

beforeEach(() => toastNotifications.reset());
afterEach(() => void vi.restoreAllMocks());

test('a business reads its account here, and changes it elsewhere', async () => {
  await showAccount({ b2bUser: true });
  await expect.element(field('First name')).toBeDisabled();
  await expect.element(field('Email address')).toHaveValue('ann@zelvo.example');
  await expect.element(page.getByText('France')).toBeVisible();
  expect(button('Save changes').query()).toBeNull();
  expect(field('New email address').query()).toBeNull();
  expect(button('Delete account').query()).toBeNull();
});

test('a new name is saved once; one that was refused stays as typed, and the user reads why', async () => {
  const saving = answerLater<unknown>();
  const updateName = vi.fn(saving.request).mockRejectedValueOnce({ code: 'internal.error', description: 'Try later' });
  await showAccount({}, { userService: { updateName } });
  await expect.element(button('Save changes')).toBeDisabled();

  await field('Last name').fill('Moreau');
  await button('Save changes').click();
  await vi.waitFor(() => expect(readToasts()).toEqual(['Try later']));
  await expect.element(field('Last name')).toHaveValue('Moreau');

  await button('Save changes').click();
  await expect.element(field('Last name')).toBeDisabled();
  saving.answer({});
  await vi.waitFor(() => expect(readToasts()).toContain('Your name has been successfully changed'));
  expect(updateName).toHaveBeenLastCalledWith({ firstName: 'Ann', lastName: 'Moreau' });
  await expect.element(button('Save changes')).toBeDisabled();
});

test('a wrong password is corrected without another code, and the new address takes the place of the old', async () => {
  const request = vi.spyOn(rootApiClient, 'request').mockResolvedValue({});
  const readRequests = () => request.mock.calls.map(([{ url, data }]) => ({ url, ...data }));
  const email = 'ann@new.example';
  await showAccount();

  await field('New email address').fill(ann.email);
  await expect.element(button('Change email')).toBeDisabled();
  await field('New email address').fill(email);
  await userEvent.keyboard('{Enter}');
  await expect.element(field('Password')).toHaveFocus();
  await userEvent.keyboard('wrong{Enter}');
  await expect.element(page.getByRole('heading', { name: 'Email verification' })).toBeVisible();
  await userEvent.keyboard('12345');
  await expect.element(button('Verify code')).toBeDisabled();

  const refusal = { code: 'password.invalid', status: 209, description: 'This is not your password' };
  request.mockRejectedValueOnce(refusal);
  await userEvent.keyboard('6{Enter}');
  await expect.element(page.getByRole('alert')).toHaveTextContent('This is not your password');
  expect(readToasts()).toEqual([]);
  await field('Password').fill('right');
  expect(page.getByRole('alert').query()).toBeNull();
  await userEvent.keyboard('{Enter}');

  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(readToasts()).toEqual(['Your email has been successfully changed!']);
  await expect.element(field('Email address')).toHaveValue(email);
  await expect.element(field('New email address')).toHaveValue('');
  expect(readRequests()).toEqual([
    { url: 'mobile/auth/email-validation/send-code', email },
    { url: 'mobile/auth/change-email', email, emailVerificationCode: '123456', password: 'wrong' },
    { url: 'mobile/auth/change-email', email, emailVerificationCode: '123456', password: 'right' },
  ]);
});

test('a wrong code behind a wrong password gives way to a new code', async () => {
  const request = vi.spyOn(rootApiClient, 'request').mockResolvedValue({});
  await showAccount();
  await field('New email address').fill('ann@new.example');
  await userEvent.keyboard('{Enter}');
  await userEvent.keyboard('wrong{Enter}');
  await expect.element(page.getByRole('heading', { name: 'Email verification' })).toBeVisible();
  request.mockRejectedValueOnce({ code: 'password.invalid', status: 209, description: 'Wrong password' });
  await userEvent.keyboard('000000{Enter}');
  await expect.element(page.getByRole('alert')).toHaveTextContent('Wrong password');

  request.mockRejectedValueOnce({ code: 'mfa-verification.code-invalid', status: 209, description: 'Wrong code' });
  await field('Password').fill('right');
  await userEvent.keyboard('{Enter}');
  await vi.waitFor(() => expect(readToasts()).toEqual(['Wrong code']));
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByRole('heading', { name: 'Email verification' })).toBeVisible();
  await expect.element(page.getByRole('textbox', { name: 'Email verification' })).toHaveValue('');
});

test('a change of address that the user has cancelled does not close the next one', async () => {
  const sending = answerLater<unknown>();
  const changing = answerLater<unknown>();
  const request = vi.spyOn(rootApiClient, 'request');
  request.mockResolvedValueOnce({}).mockImplementationOnce(changing.request).mockImplementationOnce(sending.request);
  await showAccount();
  await field('New email address').fill('ann@new.example');
  await userEvent.keyboard('{Enter}');
  await userEvent.keyboard('secret{Enter}');
  await expect.element(page.getByRole('heading', { name: 'Email verification' })).toBeVisible();
  await userEvent.keyboard('123456{Enter}');
  await button('Cancel').click();

  await field('New email address').fill('ann@other.example');
  await userEvent.keyboard('{Enter}');
  await expect.element(field('Password')).toHaveValue('');
  changing.answer({});
  await vi.waitFor(() => expect(readToasts()).toEqual(['Your email has been successfully changed!']));
  await expect.element(page.getByText('New email: ann@other.example')).toBeVisible();
});

test('an account is deleted after three ticks and the password, and each attempt starts afresh', async () => {
  const deleteUser = vi.fn(() => Promise.reject({ code: 'password.invalid' }));
  await showAccount({}, { userService: { deleteUser } });
  const boxes = page.getByRole('checkbox');

  await button('Select a reason').click();
  await page.getByRole('option', { name: 'Other' }).click();
  await button('Delete account').click();
  await boxes.nth(0).click();
  await boxes.nth(1).click();
  await expect.element(button('Continue')).toBeDisabled();
  await button('No way!').click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();

  await button('Delete account').click();
  for (const box of boxes.all()) {
    await expect.element(box).not.toBeChecked();
    await box.click();
  }
  await button('Continue').click();
  await expect.element(button('Delete my account')).toBeDisabled();
  await userEvent.keyboard('wrong{Enter}');
  await vi.waitFor(() => expect(readToasts()).toEqual(['Password is invalid']));
  expect(deleteUser).toHaveBeenCalledWith({ password: 'wrong' });
  await expect.element(field('Enter your password to confirm')).toHaveValue('wrong');
});
