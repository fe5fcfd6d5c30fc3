/*
 * Fills a `PopupVertical` card with a drawing, a title, the content and one button. The type goes
 * straight to `Illustration` as the name, so no table stands between the two. The edition of the
 * user colours the drawing and the button alike. The card keeps no state, and a click on the
 * button goes to the caller.
 */
import type { ComponentProps, MouseEventHandler, ReactNode } from 'react';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Button } from '#ui/button/Button.tsx';
import { classNames } from '#ui/classNames.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { Illustration } from '../illustrations/Illustration.tsx';
import accentStyles from './brandAccent.module.css';
import styles from './ModalsDialog.module.css';
import type { ModalsDialogType } from './ModalsDialogType.ts';

/**
 * `content` and `children` are taken out because the card sets its own children and gives
 * `content` a type of its own. The other props of `PopupVertical` pass through to it.
 */
type Props = Omit<ComponentProps<typeof PopupVertical>, 'content' | 'children'> & {
  /** The type also picks the drawing. */
  type: ModalsDialogType;
  title: string;
  content: ReactNode;
  buttonText: string;
  onButtonClick: MouseEventHandler;
};

/** The card of a dialog that tells an outcome; its caller shows it in a modal. */
export function ModalsDialog({ type, title, content, buttonText, onButtonClick, ...cardProps }: Props) {
  const { isUserB2B } = useUserCapabilities();
  // Has to be both a colour scheme of `Button` and a class in `brandAccent.module.css`, as it is
  // used for both below.
  const brandScheme = isUserB2B ? 'brand-b2b' : 'brand-b2c';

  return (
    <PopupVertical {...cardProps}>
      <PopupVertical.Body
        data-testid="modal-dialog-content"
        className={styles.body}
        illustration={
          <Illustration name={type} className={classNames(styles.illustration, accentStyles[brandScheme])} />
        }
      >
        <PopupVertical.Heading type="h3" className={styles.title} data-testid="modal-dialog-title">
          {title}
        </PopupVertical.Heading>
        {content}
        <Button
          size="large"
          colorScheme={brandScheme}
          className={styles.button}
          testId="modal-dialog-button"
          onClick={onButtonClick}
        >
          {buttonText}
        </Button>
      </PopupVertical.Body>
    </PopupVertical>
  );
}
