import { hexToRgbTriplet } from '#core/categories/colors.ts';

/** Up to this luminance, white text has the contrast of 4.5 that makes it readable. */
const MAX_LUMINANCE_FOR_WHITE = 1.05 / 4.5 - 0.05;

function getLuminance(hexColor: string): number {
  const [red = 0, green = 0, blue = 0] = hexToRgbTriplet(hexColor)
    .split(',')
    .map((component) => Number(component) / 255)
    .map((share) => (share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** The style of a surface whose colour the service chooses, with a text colour that is readable on it. */
export const getSurfaceColors = (hexColor: string) => ({
  backgroundColor: hexColor,
  color: getLuminance(hexColor) <= MAX_LUMINANCE_FOR_WHITE ? 'var(--color-white)' : 'var(--color-text-strong)',
});
