/*
 * Draws at most one badge on an avatar, however many flags are set. The checks run from spam
 * through blocked to favourite, and the first that holds decides, so their order is the ranking.
 */
import report from '@material-design-icons/svg/round/report.svg?raw';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import styles from './AvatarBadge.module.css';
import blockedBadge from './blocked.svg';
import favouriteBadge from './favourite.svg';

const SpamGlyph = createGlyph(report);

export type AvatarBadgeProps = {
  hasStarIcon?: boolean;
  hasBlockedIcon?: boolean;
  hasSpamIcon?: boolean;
};

/** Shows the most important of the person's badges. */
export function AvatarBadge({ hasStarIcon, hasBlockedIcon, hasSpamIcon }: AvatarBadgeProps) {
  if (hasSpamIcon) {
    return (
      <span role="img" aria-label="spam" className={styles.badge}>
        <SpamGlyph className={styles.spam} />
      </span>
    );
  }
  if (hasBlockedIcon) return <img className={styles.badge} src={blockedBadge} alt="blocked" />;
  // Without a star this returns false or undefined, for which React renders nothing.
  return hasStarIcon && <img className={styles.badge} src={favouriteBadge} alt="favourite" />;
}
