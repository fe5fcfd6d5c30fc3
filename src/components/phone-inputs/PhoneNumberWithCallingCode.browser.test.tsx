import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { renderApp } from '#app/renderApp.tsx';
import { PhoneNumberWithCallingCode } from './PhoneNumberWithCallingCode.tsx';

const COUNTRIES = [
  { code: 'FR', name: 'France', phoneCode: '33' },
  { code: 'IT', name: 'Italy', phoneCode: '39' },
];

test('the menu begins with an empty search each time, and every press of the flag is told', async () => {
  const onCountryMenuOpen = vi.fn();
  const screen = await renderApp(
    <PhoneNumberWithCallingCode
      countryCode="FR"
      countryList={COUNTRIES}
      onCountryChange={() => {}}
      onCountryMenuOpen={onCountryMenuOpen}
    />,
  );
  const flag = screen.getByRole('button', { name: 'Flag of FR' });
  const search = screen.getByPlaceholder('Enter country name or code');

  await flag.click();
  await expect.element(search).toHaveFocus();
  await userEvent.keyboard('xyz');
  await expect.element(screen.getByRole('option')).not.toBeInTheDocument();
  await flag.click();
  await expect.element(search).not.toBeInTheDocument();
  await flag.click();

  await expect.element(search).toHaveValue('');
  await expect.element(screen.getByRole('option', { name: 'Italy' })).toBeVisible();
  expect(onCountryMenuOpen).toHaveBeenCalledTimes(3);
});
