import { Link, Route, Routes } from 'react-router';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { useScrollToHashSection } from '#components/page-settings/useScrollToHashSection.ts';
import { createCaller } from '#testing/caller.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { LayoutCommon } from './LayoutCommon.tsx';
import { LayoutSettings } from './LayoutSettings.tsx';

test('the side menu narrows to its icons, and stays so after the next start', async () => {
  const screen = await renderApp(<LayoutSettings />, { path: '/settings/account' });
  // At once, since a later button would push the logo aside.
  expect(screen.getByRole('button', { name: 'Collapse' }).elements()).toHaveLength(1);
  const entry = screen.getByRole('link', { name: 'Account information' });
  await expect.element(entry).toHaveAttribute('aria-current', 'page');
  await expect.element(entry).toHaveTextContent('Account information');

  await screen.getByRole('button', { name: 'Collapse' }).click();
  await expect.element(entry).toHaveTextContent('');
  await expect.element(screen.getByRole('link', { name: 'Privacy Policy' })).not.toBeInTheDocument();

  await screen.unmount();
  const restarted = await renderApp(<LayoutSettings />);
  await restarted.getByRole('button', { name: 'Expand' }).click();
  await expect.element(restarted.getByRole('link', { name: 'Privacy Policy' })).toBeVisible();
});

test.each([
  { menu: 'numbers', Layout: LayoutCommon, lastEntry: 'Office' },
  { menu: 'settings', Layout: LayoutSettings, lastEntry: 'Open Source Licences' },
])(
  'the menu of the $menu scrolls to its end above high calls, and the frame around it stays still',
  async ({ Layout, lastEntry }) => {
    await page.viewport(960, 600);
    document.documentElement.style.setProperty('--size-calls', '520px');
    const screen = await renderApp(<Layout />, { state: createCaller().state });
    const entry = screen.getByText(lastEntry, { exact: true }).element();

    entry.scrollIntoView({ block: 'end' });
    expect(entry.getBoundingClientRect().bottom).toBeCloseTo(600 - 520, 0);
    for (let frame = screen.getByRole('main').element().parentElement; frame; frame = frame.parentElement) {
      expect(frame.scrollHeight, frame.className).toBe(frame.clientHeight);
    }
    document.documentElement.style.removeProperty('--size-calls');
  },
);

function LongPage() {
  useScrollToHashSection('#numbers', { behavior: 'instant' });
  return (
    <div style={{ height: 5000 }}>
      <Link to="/settings/plans#numbers">The numbers</Link>
      <PageSettingsSectionContainer dataHashId="#numbers" style={{ marginTop: 2000 }} />
    </div>
  );
}

test('a page opens at its top after one that was scrolled, and a link to a section leads there', async () => {
  const screen = await renderApp(
    <Routes>
      <Route element={<LayoutSettings />}>
        <Route path="*" element={<LongPage />} />
      </Route>
    </Routes>,
    { path: '/settings/account' },
  );
  const main = screen.getByRole('main').element();
  main.scrollTop = 1000;

  await screen.getByRole('link', { name: 'Preferences' }).click();
  await expect.poll(() => main.scrollTop).toBe(0);

  await screen.getByRole('link', { name: 'The numbers' }).click();
  await expect.poll(() => main.scrollTop).toBeGreaterThan(1500);
});

test.each([
  { language: 'EN', links: ['Terms & Conditions', 'Privacy Policy', 'Open Source Licences'] },
  {
    language: 'FR',
    links: [
      'Conditions générales',
      'Conditions générales de vente',
      'Politique de confidentialité',
      'Licences open source',
    ],
  },
] as const)('the legal texts in $language are $links', async ({ language, links }) => {
  const screen = await renderApp(<LayoutSettings />, { language });
  const texts = screen.getByRole('navigation').getByRole('list').nth(1).getByRole('link').elements();
  expect(texts.map(({ textContent }) => textContent)).toEqual(links);
});
