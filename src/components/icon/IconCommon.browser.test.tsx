/*
 * Checks in a real browser which colour an icon ends up with, after the stylesheet and inheritance
 * have had their say.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { IconColor } from './IconColor.ts';
import { IconCommon } from './IconCommon.tsx';
import { IconName } from './IconName.ts';

// The cases cover, in order: `DELETE` keeping its red although white is asked for, the same bin as
// `BASKET` obeying, an icon without a colour taking that of the paragraph, and two names without a
// drawing. The cast lets a name through that the type would reject.
test.each([
  { name: IconName.DELETE, iconColor: IconColor.WHITE, drawn: 'rgb(245, 68, 54)' },
  { name: IconName.BASKET, iconColor: IconColor.WHITE, drawn: 'rgb(255, 255, 255)' },
  { name: IconName.CALL, iconColor: undefined, drawn: 'rgb(1, 2, 3)' },
  { name: IconName.MORE_VERTICAL, iconColor: IconColor.WHITE, drawn: undefined },
  { name: 'UNKNOWN' as IconName, iconColor: IconColor.WHITE, drawn: undefined },
])('$name asked for in $iconColor is drawn in $drawn', async ({ name, iconColor, drawn }) => {
  const { container } = await render(
    <p style={{ color: 'rgb(1, 2, 3)' }}>
      <IconCommon name={name} iconColor={iconColor} />
    </p>,
  );
  const icon = container.querySelector('svg');
  // No `svg` means that nothing was drawn, which the table writes as `undefined`.
  expect(icon ? getComputedStyle(icon).color : undefined).toBe(drawn);
});
