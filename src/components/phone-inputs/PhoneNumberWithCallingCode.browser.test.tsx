import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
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

test('in a low window, the menu ends inside it', async () => {
  await page.viewport(900, 500);
  const countryList = Array.from({ length: 20 }, (_, index) => ({ code: `C${index}`, name: 'Italy', phoneCode: '39' }));
  const screen = await renderApp(
    <div style={{ position: 'fixed', top: 'calc(50vh - 22px)' }}>
      <PhoneNumberWithCallingCode countryCode="IT" countryList={countryList} onCountryChange={() => {}} />
    </div>,
  );
  await screen.getByRole('button', { name: 'Flag of IT' }).click();
  await expect.element(screen.getByPlaceholder('Enter country name or code')).toHaveFocus();
  await userEvent.keyboard('{ArrowUp}');

  const last = screen.getByRole('option').last();
  await expect.element(last).toHaveFocus();
  expect(last.element().getBoundingClientRect().bottom).toBeLessThanOrEqual(window.innerHeight);
});
