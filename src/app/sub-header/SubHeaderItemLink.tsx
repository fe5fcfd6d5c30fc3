import { Link } from 'react-router';
import type { AppRoute } from '#core/constants/routes.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import styles from './SubHeaderItemLink.module.css';

type Props = {
  to: AppRoute;
  isActive: boolean;
  text: string;
  unseenContentCount?: number;
  className?: string;
};

export function SubHeaderItemLink({ to, isActive, text, unseenContentCount = 0, className }: Props) {
  const { isUserB2B } = useUserCapabilities();
  return (
    <li className={className} data-theme={isUserB2B ? 'b2b' : 'b2c'}>
      <Link to={to} aria-current={isActive ? 'page' : undefined} className={styles.link}>
        {text}
        {unseenContentCount > 0 && <span className={styles.count}>{unseenContentCount}</span>}
      </Link>
    </li>
  );
}
