/*
 * Checks the fallback flag and the recovery from it, with images that the browser really loads.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { FlagRound } from './FlagRound.tsx';

test('a country without a flag shows the grey one until another country is set', async () => {
  const screen = await render(<FlagRound country="ZZ" />);
  const image = screen.getByRole('img').element() as HTMLImageElement;
  // A `naturalWidth` above 0 proves that the replacement image has loaded too. Loading takes time,
  // so both values are polled.
  await expect.poll(() => [image.alt, image.naturalWidth > 0]).toEqual(['Flag image missing', true]);

  // The lowercase code also checks that the flag is found and named as 'GB'.
  await screen.rerender(<FlagRound country="gb" />);
  await expect.poll(() => [image.alt, image.naturalWidth > 0]).toEqual(['Flag of GB', true]);
});
