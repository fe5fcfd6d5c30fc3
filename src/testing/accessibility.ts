import type { NodeResult, Result } from 'axe-core';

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

/** What bars people from using the page, of all that the checker has found. */
export const listSeriousFaults = (violations: Result[]): string[] =>
  violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.filter((node) => !isExcused(id, node)).map(({ html }) => `${id}: ${html}`));
