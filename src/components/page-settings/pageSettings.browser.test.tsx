import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import { PageSettingsSectionContainer } from './PageSettingsSectionContainer.tsx';
import { useScrollToHashSection } from './useScrollToHashSection.ts';

function Section({ hash }: { hash: string }) {
  const [isOn, setIsOn] = useState(false);
  useScrollToHashSection(hash);
  return (
    <PageSettingsSectionContainer dataHashId={hash}>
      <button type="button" aria-pressed={isOn} onClick={() => setIsOn(!isOn)}>
        {hash}
      </button>
    </PageSettingsSectionContainer>
  );
}

test.each([
  { path: '/settings#audio', scrolledTo: ['#audio'] },
  { path: '/settings#plan', scrolledTo: [] },
  { path: '/settings', scrolledTo: [] },
])('$path scrolls to $scrolledTo, and a switch there scrolls no more', async ({ path, scrolledTo }) => {
  const scroll = vi.spyOn(Element.prototype, 'scrollIntoView').mockImplementation(() => {});
  await renderApp([<Section key="1" hash="#calling" />, <Section key="2" hash="#audio" />], { path });
  await page.getByRole('button', { name: '#audio' }).click();
  await expect.element(page.getByRole('button', { pressed: true })).toBeVisible();
  expect(scroll.mock.contexts.map((section) => (section as HTMLElement).dataset.hashId)).toEqual(scrolledTo);
  scroll.mockRestore();
});
