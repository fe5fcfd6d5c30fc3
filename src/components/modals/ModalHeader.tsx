/*
 * Draws the top row of a modal from two optional parts, a title and a close button, and draws
 * nothing when it has neither. The title goes through `DialogHeading`, and the close icon takes
 * its accessible name from the shared UI labels. A click on the icon is passed on to the caller,
 * who does the closing.
 */
import type { MouseEventHandler } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { useUiLabels } from '#ui/labels/UiLabels.tsx';
import { DialogHeading } from '#ui/modal-frame/DialogHeading.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconButton } from '../icon-button/IconButton.tsx';
import styles from './ModalHeader.module.css';

type Props = {
  title?: string;
  /** With it, the header has a close button. */
  onCloseButtonClick?: MouseEventHandler;
  className?: string;
  classNameTitle?: string;
  isCloseButtonDisabled?: boolean;
  propTestId?: string;
  propTestIds?: { title?: string; closeButton?: string };
};

export function ModalHeader({
  title = '',
  onCloseButtonClick,
  className,
  classNameTitle,
  isCloseButtonDisabled = false,
  propTestId,
  propTestIds,
}: Props) {
  const labels = useUiLabels();
  // An empty title counts as none: `title=""` with a handler gives a row with the button alone.
  // The labels are read above this return because React needs the same hooks in each render, also
  // when the title or the handler comes and goes.
  if (!title && !onCloseButtonClick) return null;

  return (
    <div className={classNames(styles.header, className)} {...testIdProps(propTestId)}>
      <div>
        {title && (
          <DialogHeading
            type="h3"
            className={classNames(styles.title, classNameTitle)}
            {...testIdProps(propTestIds?.title)}
          >
            {title}
          </DialogHeading>
        )}
      </div>
      {onCloseButtonClick && (
        <IconButton
          iconName={IconName.CLOSE}
          aria-label={labels.close}
          className={styles.closeButton}
          isDisabled={isCloseButtonDisabled}
          onClick={onCloseButtonClick}
          propTestId={propTestIds?.closeButton}
        />
      )}
    </div>
  );
}
