import type { ComponentProps, ReactNode } from 'react';
import { PageUnFocusedStateCore } from '#components/page-kit/PageUnFocusedStateCore.tsx';
import styles from './DetailPane.module.css';

/** The card in the right column. It is a flex column of the page's height: what stands under the top bar scrolls itself. */
export const DetailPane = ({ children }: { children: ReactNode }) => <div className={styles.pane}>{children}</div>;

/** The right column while nothing is selected. */
export const UnfocusedPane = (props: ComponentProps<typeof PageUnFocusedStateCore>) => (
  <DetailPane>
    <div className={styles.invitation}>
      <PageUnFocusedStateCore {...props} />
    </div>
  </DetailPane>
);
