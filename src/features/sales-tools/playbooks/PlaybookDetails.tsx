import { useCallback } from 'react';
import type { Playbook } from '#core/playbooks/api.ts';
import styles from './PlaybookDetails.module.css';
import { sanitizePlaybook } from './sanitizePlaybook.ts';

/** The formatted text of a playbook. */
export function PlaybookDetails({ playbook: { content } }: { playbook: Playbook }) {
  const fill = useCallback(
    (element: HTMLElement | null) => element?.replaceChildren(sanitizePlaybook(content)),
    [content],
  );
  return <div ref={fill} className={styles.content} />;
}
