import { classNames } from '#ui/classNames.ts';
import { ModalFrame, type ModalFrameProps } from '#ui/modal-frame/ModalFrame.tsx';
import styles from './ModalCore.module.css';
import { ModalSize } from './ModalSize.ts';

type Props = Omit<ModalFrameProps, 'testId' | 'overlayTestId'> & {
  size?: ModalSize;
  propTestIds?: { modalOverlay?: string; modal?: string };
};

/**
 * A white box above the dimmed page; its owner opens and closes it. Put a `Dialog` inside, so that the box takes the
 * focus and has a name for a screen reader.
 */
export function ModalCore({ size = ModalSize.M, className, propTestIds, ...frameProps }: Props) {
  return (
    <ModalFrame
      {...frameProps}
      className={classNames(styles.box, styles[`size-${size}`], className)}
      testId={propTestIds?.modal}
      overlayTestId={propTestIds?.modalOverlay}
    />
  );
}
