/**
 * Names the icon colours; `IconCommon` turns each value into a class, `b2b-green` into
 * `color-b2b-green`, so a new value needs a class in its stylesheet.
 */
export const IconColor = {
  PRIMARY: 'primary',
  B2B_GREEN: 'b2b-green',
  B2C_BLUE: 'b2c-blue',
  WHITE: 'white',
  WARNING: 'warning',
  SUCCESS: 'success',
  DANGER: 'danger',
} as const;
/**
 * The union of the values above, under the same name, so that one import serves as both value and
 * type.
 */
export type IconColor = (typeof IconColor)[keyof typeof IconColor];
