import type { ComponentProps } from 'react';
import { classNames } from '../classNames.ts';
import { InfoFilledGlyph, InfoOutlinedGlyph } from '../glyphs/glyphs.ts';
import type { PaletteColor } from '../tokens/palette.ts';
import styles from './InfoAlert.module.css';

const ICONS = { filled: InfoFilledGlyph, outlined: InfoOutlinedGlyph };

type Props = ComponentProps<'div'> & {
  colorScheme?: 'default' | 'green' | 'grey' | 'dark';
  fontSize?: 'default' | 'large';
  /** `null` means no icon. */
  icon?: { type: keyof typeof ICONS; color?: PaletteColor } | null;
};

export function InfoAlert({
  children,
  className,
  colorScheme = 'default',
  fontSize = 'default',
  icon = { type: 'filled' },
  ...others
}: Props) {
  const Icon = icon && ICONS[icon.type];

  return (
    <div
      data-testid="zelvo-ui-component-info-alert"
      {...others}
      className={classNames(styles.box, styles[`scheme_${colorScheme}`], className, !icon && styles.withoutIcon)}
    >
      {Icon && <Icon size="medium" color={icon.color || 'primary'} />}
      <span className={styles[`text_${fontSize}`]}>{children}</span>
    </div>
  );
}
InfoAlert.displayName = 'InfoAlert';
