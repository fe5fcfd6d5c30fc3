/** The colours that can be asked for by name. */
const APP_COLOR_PALETTE = {
  primary: '#273348',
  'b2b-green': '#2DD08C',
  'b2c-blue': '#32A8FF',
  'grey-01': '#ECEDEE',
  'grey-02': '#D4D7DB',
  'grey-03': '#BEC1C8',
  'grey-04': '#515B6C',
  'grey-05': '#9298A2',
  white: '#FFFFFF',
  warning: '#F39C0F',
  danger: '#F54436',
  success: '#2DCC70',
  info: '#4B70F9',
  'warning-light': '#FFF9E7',
  'success-light': '#D5F5E3',
  'danger-light': '#FDDAD7',
} as const;

/**
 * Derived from the constant, so a colour added above is accepted here without a second edit.
 */
export type PaletteColor = keyof typeof APP_COLOR_PALETTE;

/**
 * Own keys alone count: 'white' gives '#FFFFFF', but 'toString' gives undefined and not the
 * inherited function.
 */
export const getPaletteColor = (name: string): string | undefined =>
  Object.hasOwn(APP_COLOR_PALETTE, name) ? APP_COLOR_PALETTE[name as PaletteColor] : undefined;
