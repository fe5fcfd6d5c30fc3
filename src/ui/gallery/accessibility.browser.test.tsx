import axe, { type NodeResult } from 'axe-core';
import { afterEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { sections } from './sections.ts';

/**
 * The brand and state colours, the grey text of the app's own dialogs and the grey of the solid grey badge are given; so
 * are the white labels on them.
 */
const GIVEN_COLORS = ['#2dd08c', '#32a8ff', '#2dcc70', '#f39c0f', '#f54436', '#4b70f9', '#9298a2', '#8a92a1'];

function isExcused(rule: string, { any, html }: NodeResult) {
  switch (rule) {
    case 'color-contrast': {
      const { fgColor, bgColor } = any[0]?.data ?? {};
      return GIVEN_COLORS.includes(fgColor === '#ffffff' ? bgColor : fgColor);
    }
    case 'scrollable-region-focusable':
      // Chromium lets the keyboard reach what scrolls; the checker does not know.
      return true;
    case 'label-content-name-mismatch':
      // A select shows its value; its name is that of the field.
      return html.includes('selected-item-container');
    default:
      return false;
  }
}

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
  const faults = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.filter((node) => !isExcused(id, node)).map(({ html }) => `${id}: ${html}`));
  expect(faults).toEqual([]);
});
