import { type ReactNode, use, useId, useRef } from 'react';
import { classNames } from '../classNames.ts';
import styles from './Dialog.module.css';
import { DialogTitleIdContext } from './DialogTitleId.ts';
import { useDialogFocus } from './dialogFocus.ts';
import { FrameOpenContext } from './FrameOpenContext.ts';

type Props = { className?: string; children: ReactNode };

/** The content of a frame as a dialog: it has the focus while it is open, and the name of its title. */
export function Dialog({ className, children }: Props) {
  const element = useRef<HTMLDivElement>(null);
  const titleId = useId();
  useDialogFocus(element, use(FrameOpenContext));

  return (
    <div
      ref={element}
      role="dialog"
      aria-modal="true"
      aria-labelledby={titleId}
      tabIndex={-1}
      className={classNames(styles.dialog, className)}
    >
      <DialogTitleIdContext value={titleId}>{children}</DialogTitleIdContext>
    </div>
  );
}
