/*
 * Draws head and shoulders inside a ringed disc, as one inline SVG coloured through class names.
 * Callers may pass further SVG attributes; a class name of theirs joins the avatar's own and does
 * not replace it.
 */
import { type ComponentProps, useId } from 'react';
import { classNames } from '#ui/classNames.ts';
import styles from './AvatarProfile.module.css';

type Props = ComponentProps<'svg'> & { size?: 'large' | 'small' };

/** The avatar of the signed-in user. The surrounding style sets its colours. */
export function AvatarProfile({ size = 'large', className, ...others }: Props) {
  // Several avatars can stand on one page, and with a shared id they would all refer to the first
  // one's clip path.
  const clipId = useId();
  return (
    <svg
      viewBox="0 0 24 24"
      aria-hidden="true"
      {...others}
      className={classNames(styles.avatar, size === 'small' && styles.small, className)}
    >
      <clipPath id={clipId}>
        <circle cx="12" cy="12" r="10" />
      </clipPath>
      <circle cx="12" cy="12" r="12" className={styles.ground} />
      <circle cx="12" cy="12" r="12" className={styles.tint} />
      <circle cx="12" cy="12" r="10.5" className={styles.ring} />
      <circle cx="12" cy="12" r="10" className={styles.tint} />
      <g clipPath={`url(#${clipId})`} className={styles.person}>
        <circle cx="12" cy="9.5" r="3.6" />
        <ellipse cx="12" cy="20.2" rx="7" ry="5.6" />
      </g>
    </svg>
  );
}
