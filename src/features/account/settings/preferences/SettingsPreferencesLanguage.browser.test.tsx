/*
 * Renders the language field in the app's store and checks that a language applied from outside
 * the field reaches both the select and the save button.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { applyLanguage } from '#core/user/language.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { SettingsPreferencesLanguage } from './SettingsPreferencesLanguage.tsx';

test('the field follows a change of the language that it has not made', async () => {
  const { store } = await renderApp(<SettingsPreferencesLanguage />);
  await expect.element(page.getByText('English').first()).toBeVisible();

  await store.dispatch(applyLanguage('FR'));

  await expect.element(page.getByRole('button').first()).toHaveTextContent('Français');
  // Pick and stored language are equal again, so there is nothing to save.
  await expect.element(page.getByRole('button').last()).toBeDisabled();
});
