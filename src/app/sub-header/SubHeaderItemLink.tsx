/*
 * Draws one tab as a list item, so it belongs inside a list; the caller decides whether it is
 * active.
 */
import { Link } from 'react-router';
import type { AppRoute } from '#core/constants/routes.ts';
import styles from './SubHeaderItemLink.module.css';

type Props = {
  to: AppRoute;
  isActive: boolean;
  text: string;
  /**
   * Left out or 0, no badge is drawn.
   */
  unseenContentCount?: number;
  className?: string;
};

export function SubHeaderItemLink({ to, isActive, text, unseenContentCount = 0, className }: Props) {
  return (
    <li className={className}>
      <Link to={to} aria-current={isActive ? 'page' : undefined} className={styles.link}>
        {text}
        {unseenContentCount > 0 && <span className={styles.count}>{unseenContentCount}</span>}
      </Link>
    </li>
  );
}
