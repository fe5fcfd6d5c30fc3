import type { ComponentProps, ReactNode } from 'react';
import { classNames } from '../classNames.ts';
import { createPart } from '../createPart.tsx';
import { DialogHeading } from '../modal-frame/DialogHeading.tsx';
import styles from './PopupHorizontal.module.css';

type Props = ComponentProps<'section'> & {
  /** The address of a picture, or a drawing. */
  illustration?: ReactNode;
};

/** A dialog card with its content on the left and a picture on the right. */
export function PopupHorizontal({ illustration, className, children, ...others }: Props) {
  return (
    <section {...others} className={classNames(styles.card, className)}>
      <div className={styles.content}>{children}</div>
      <div className={styles.illustration}>
        {typeof illustration === 'string' ? <img src={illustration} alt="illustration" /> : illustration}
      </div>
    </section>
  );
}
PopupHorizontal.displayName = 'PopupHorizontal';
PopupHorizontal.Header = createPart('header', styles.header);
PopupHorizontal.Heading = DialogHeading;
PopupHorizontal.Body = createPart('div', styles.body);
PopupHorizontal.Footer = createPart('footer', styles.footer);
