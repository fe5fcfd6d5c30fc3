/** The colour as `red,green,blue`, for styles that add a transparency of their own. Only the last six digits count. */
export function hexToRgbTriplet(color: unknown): string {
  if (typeof color !== 'string') return '';
  const digits = color.replace(/[^\da-f]/gi, '').slice(-6);
  const value = Number.parseInt(digits || '0', 16);
  return [value >> 16, (value >> 8) & 0xff, value & 0xff].join(',');
}
