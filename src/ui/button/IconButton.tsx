import { classNames } from '../classNames.ts';
import { Button, type ButtonProps } from './Button.tsx';
import styles from './IconButton.module.css';

/** A square button that shows only an icon. Give it an `aria-label`. */
export function IconButton({ size = 'medium', variant = 'ghost', className, ...others }: ButtonProps) {
  return (
    <Button
      {...others}
      size={size}
      variant={variant}
      className={classNames(styles.iconButton, styles[size], styles[variant], className)}
    />
  );
}
IconButton.displayName = 'IconButton';
