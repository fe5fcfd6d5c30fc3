import axe from 'axe-core';
import { afterEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { listSeriousFaults } from '#testing/accessibility.ts';
import { sections } from './sections.ts';

afterEach(() => {
  document.documentElement.dataset.theme = 'b2b';
});

const cases = ['b2b', 'b2c'].flatMap((theme) => sections.map((section) => ({ theme, ...section })));

test.each(cases)('under $theme, $title has no serious fault', async ({ theme, render: Section }) => {
  document.documentElement.dataset.theme = theme;
  const { container } = await render(
    <main style={{ background: 'white' }}>
      <Section />
    </main>,
  );
  const { violations } = await axe.run(container, { resultTypes: ['violations'] });
  expect(listSeriousFaults(violations)).toEqual([]);
});
