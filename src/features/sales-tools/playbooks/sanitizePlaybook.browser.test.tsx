/*
 * Runs samples of playbook HTML through the sanitiser and compares the markup that is left.
 */
import { expect, test } from 'vitest';
import { sanitizePlaybook } from './sanitizePlaybook.ts';

// A row without `kept` expects its HTML back unchanged. Kept styles come out in the order of the
// sanitiser's own list, so in the third row the size stands before the weight and the style.
test.each([
  { html: '<p style="color: red; text-align: center;">Hi</p>' },
  { html: '<font color="#ff0000">Hi</font>' },
  {
    html: '<span style="background: yellow url(a.png); font: italic bold 20px Arial">Hi</span>',
    kept: '<span style="background-color: yellow; font-size: 20px; font-weight: bold; font-style: italic;">Hi</span>',
  },
  {
    html: '<p style="text-decoration: underline 900px; position: fixed; inset: 0; margin: -9px; line-height: 0">Hi</p>',
    kept: '<p style="text-decoration-line: underline;">Hi</p>',
  },
  { html: '<p style="transform: scale(9); opacity: 0 !important">Hi</p>', kept: '<p>Hi</p>' },
])('of the playbook $html the formatting of its text stays', ({ html, kept = html }) => {
  // A fragment has no `innerHTML`, so a box has to hold it.
  const box = document.createElement('div');
  box.append(sanitizePlaybook(html));
  expect(box.innerHTML).toBe(kept);
});
