/*
 * Shows a drawing, a title and a description for a page with nothing selected. Unlike
 * PageEmptyStateCore it looks up no texts itself: the caller passes them already formatted.
 */
import { testIdProps, testIds } from '#core/testIds.ts';
import styles from './PageUnFocusedStateCore.module.css';
import { PageUnFocusedStateIllustration } from './PageUnFocusedStateIllustration.tsx';
import { PageUnFocusedStateType } from './PageUnFocusedStateType.ts';

/**
 * Without a title or description the heading and paragraph are still rendered, only empty.
 */
type Props = { type?: PageUnFocusedStateType; title?: string; description?: string };

/** Fills the right column of a page while nothing is chosen in its list. */
export const PageUnFocusedStateCore = ({
  type = PageUnFocusedStateType.CALLS,
  title = '',
  description = '',
}: Props) => (
  <div {...testIdProps(testIds.pageUnFocusedStateRoot)} className={styles.box}>
    <PageUnFocusedStateIllustration type={type} propTestId={testIds.pageUnFocusedStateIllustration} />
    <h2 {...testIdProps(testIds.pageUnFocusedStateTitle)} className={styles.title}>
      {title}
    </h2>
    <p {...testIdProps(testIds.pageUnFocusedStateDescription)} className={styles.description}>
      {description}
    </p>
  </div>
);
