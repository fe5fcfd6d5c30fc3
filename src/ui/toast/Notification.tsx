import checkCircle from '@material-design-icons/svg/round/check_circle.svg?raw';
import error from '@material-design-icons/svg/round/error.svg?raw';
import info from '@material-design-icons/svg/round/info.svg?raw';
import warning from '@material-design-icons/svg/round/warning.svg?raw';
import type { ComponentProps, ReactNode } from 'react';
import { IconButton } from '../button/IconButton.tsx';
import { classNames } from '../classNames.ts';
import { createGlyph, type GlyphProps } from '../glyphs/createGlyph.tsx';
import { CloseGlyph } from '../glyphs/glyphs.ts';
import { useUiLabels } from '../labels/UiLabels.tsx';
import styles from './Notification.module.css';
import type { ToastAction, ToastType, ToastVariant } from './toastState.ts';

const TYPE_GLYPHS: Record<ToastType, (props: GlyphProps) => ReactNode> = {
  success: createGlyph(checkCircle),
  error: createGlyph(error),
  warning: createGlyph(warning),
  info: createGlyph(info),
};

type Props = Omit<ComponentProps<'div'>, 'title'> & {
  type: ToastType;
  variant?: ToastVariant;
  title?: string;
  description?: ReactNode;
  /** With it, the card has a close button. */
  onClose?: () => void;
  customIcon?: ReactNode;
  actions?: ToastAction[];
};

export function Notification({
  type,
  variant = 'default',
  title = '',
  description = '',
  onClose,
  customIcon,
  actions = [],
  children,
  className,
  ...others
}: Props) {
  const labels = useUiLabels();
  const TypeGlyph = TYPE_GLYPHS[type];

  return (
    <div
      role="alert"
      data-testid="zelvo-toast-notification-container"
      {...others}
      className={classNames(styles.card, styles[type], styles[variant], className)}
    >
      {title && (
        <div className={styles.header}>
          <span data-testid="zelvo-toast-notification-title">{title}</span>
        </div>
      )}
      {variant === 'default' && <span className={styles.glyph}>{customIcon ?? <TypeGlyph />}</span>}
      {onClose && (
        <IconButton
          colorScheme={variant === 'solid' ? 'white' : 'black'}
          className={styles.close}
          aria-label={labels.close}
          testId="zelvo-toast-notification-close-button"
          onClick={onClose}
        >
          <CloseGlyph size="small" />
        </IconButton>
      )}
      <div className={styles.message} data-testid="zelvo-toast-notification-description">
        {children ?? description}
      </div>
      {actions.length > 0 && (
        <div className={styles.footer} data-testid="zelvo-toast-notification-footer">
          {actions.map(({ label, onClick, variant: actionVariant = 'primary', testId }) => (
            <button
              key={label}
              type="button"
              className={classNames(styles.action, styles[actionVariant])}
              data-testid={testId}
              onClick={onClick}
            >
              {label}
            </button>
          ))}
        </div>
      )}
    </div>
  );
}
Notification.displayName = 'Notification';
