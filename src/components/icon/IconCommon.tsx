/*
 * Looks up the drawing of a name and hands it classes for size and colour; the drawing itself
 * knows neither. A name without a drawing renders nothing.
 */
import { classNames } from '#ui/classNames.ts';
import { glyphs, type IconGlyph } from './glyphs.ts';
import { IconColor } from './IconColor.ts';
import styles from './IconCommon.module.css';
import { IconName } from './IconName.ts';
import { IconSize } from './IconSize.ts';

type Props = {
  name: IconName;
  size?: IconSize;
  /** Without a colour, the icon takes that of the text around it. */
  iconColor?: IconColor;
  className?: string;
};

/**
 * The same table under a looser type. `glyphs` has no entry for some names, so a lookup by any
 * `IconName` must count on `undefined`.
 */
const drawnGlyphs: Partial<Record<IconName, IconGlyph>> = glyphs;

export function IconCommon({ name, size = IconSize.DEFAULT, iconColor, className }: Props) {
  const Glyph = drawnGlyphs[name];
  // `DELETE` is drawn in the danger colour and ignores `iconColor`. Use `BASKET` for the same bin
  // in a colour of choice.
  const color = name === IconName.DELETE ? IconColor.DANGER : iconColor;

  // With no colour, no colour class is set, and the icon inherits from the text around it.
  return (
    Glyph && <Glyph className={classNames(styles[`size-${size}`], color && styles[`color-${color}`], className)} />
  );
}
