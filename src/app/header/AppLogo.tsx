import { PAGE_TITLE_BASE } from '#core/constants/routes.ts';
import styles from './AppLogo.module.css';

/** The mark of the desktop icon in the colour of the user's edition, and the program's name. */
export function AppLogo() {
  return (
    <span className={styles.logo}>
      <svg className={styles.mark} viewBox="0 0 64 64" aria-hidden="true">
        <path d="M20 4h24a16 16 0 0 1 16 16v16a16 16 0 0 1-16 16H31L17 61.4a2 2 0 0 1-3.2-1.6v-9A16 16 0 0 1 4 36V20A16 16 0 0 1 20 4z" />
        <g className={styles.handset} transform="translate(-3 3) rotate(45 32 28)">
          <path d="M19.5 25a12.5 10 0 0 0 25 0" />
          <rect x="15" y="17" width="9.5" height="9" rx="2" />
          <rect x="39.5" y="17" width="9.5" height="9" rx="2" />
        </g>
      </svg>
      {PAGE_TITLE_BASE}
    </span>
  );
}
