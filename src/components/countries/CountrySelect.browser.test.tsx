import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import { CountrySelect } from './CountrySelect.tsx';
import { countryCodes } from './countryCodes.ts';

test.each([
  { language: 'EN', searched: '', first: ['Andorra', 'United Arab Emirates', 'Afghanistan'] },
  { language: 'EN', searched: 'aland', first: ['New Zealand'] },
  { language: 'EN', searched: 'ÅLAND', first: ['Åland Islands'] },
  { language: 'FR', searched: 'aume-uni', first: ['Royaume-Uni'] },
] as const)('in $language, "$searched" offers $first', async ({ language, searched, first }) => {
  const screen = await renderApp(<CountrySelect countries={countryCodes} onChange={() => {}} />, { language });
  const trigger = screen.getByTestId('selected-item-container');
  await trigger.click();

  await screen.getByRole('searchbox').fill(searched);

  const names = () =>
    screen
      .getByRole('option')
      .elements()
      .slice(0, 3)
      .map((option) => option.textContent);
  await expect.poll(names).toEqual(first);
});

test('the list opens whole again after a search, and reports another country only', async () => {
  const onChange = vi.fn();
  const screen = await renderApp(
    <CountrySelect countries={['FR', 'GB', 'US', 'AQ']} countryCode="FR" onChange={onChange} withCallingCode />,
  );
  const trigger = screen.getByTestId('selected-item-container');
  const options = () =>
    screen
      .getByRole('option')
      .elements()
      .map((option) => option.textContent);

  await trigger.click();
  await expect.element(screen.getByRole('searchbox')).toHaveFocus();
  await userEvent.keyboard('united k');
  await expect.poll(options).toEqual(['+(44) GB']);
  await userEvent.keyboard('{Escape}');
  await trigger.click();
  await expect.element(screen.getByRole('searchbox')).toHaveValue('');
  expect(options()).toEqual(['AQ', '+(33) FR', '+(44) GB', '+(1) US']);

  await screen.getByRole('option', { name: 'FR' }).click();
  await trigger.click();
  await screen.getByRole('option', { name: 'GB' }).click();
  expect(onChange.mock.calls).toEqual([['GB']]);
});

test('flags that wait for scrolling are grey until they are seen', async () => {
  const screen = await renderApp(
    <CountrySelect countries={countryCodes} countryCode="ZW" onChange={() => {}} lazyLoadFlags />,
  );
  const isLoaded = (country: string) =>
    screen.getByRole('option', { name: country }).getByRole('img').elements().length === 1;

  await screen.getByTestId('selected-item-container').click();
  await expect.poll(() => isLoaded('Zambia')).toBe(true);
  expect([isLoaded('Zimbabwe'), isLoaded('France')]).toEqual([true, false]);

  screen.getByRole('option', { name: 'France' }).element().scrollIntoView();
  await expect.poll(() => isLoaded('France')).toBe(true);
});
