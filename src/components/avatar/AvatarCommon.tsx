import type { ReactNode, SyntheticEvent } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { glyphs } from '../icon/glyphs.ts';
import { AvatarBadge, type AvatarBadgeProps } from './AvatarBadge.tsx';
import styles from './AvatarCommon.module.css';
import { AvatarSize } from './AvatarSize.ts';
import { AvatarType, getAvatarType, getNameInitials } from './avatarType.ts';

type Props = AvatarBadgeProps & {
  imageSrc?: string;
  fullName?: string;
  /** Usually the colour of the user's number that the call, message or contact belongs to. */
  backgroundColor?: string;
  size?: AvatarSize;
  isGroup?: boolean;
  /** Invites to add a photo where there is neither one nor a name. */
  hasPhotoIcon?: boolean;
  propTestId?: string;
  className?: string;
};

/** A photo that fails to load is hidden, or the browser would show its clipped alt text in the circle. */
const hide = ({ currentTarget }: SyntheticEvent<HTMLElement>) => {
  currentTarget.hidden = true;
};

/** The circle that stands for a person, a group or a number. */
export function AvatarCommon({
  imageSrc = '',
  fullName = '',
  backgroundColor,
  size = AvatarSize.DEFAULT,
  isGroup = false,
  hasPhotoIcon = false,
  propTestId = '',
  className,
  ...badge
}: Props) {
  const type = getAvatarType({ isGroup, imageSrc, fullName, hasPhotoIcon });
  const initials = getNameInitials(fullName);

  const content: Record<AvatarType, ReactNode> = {
    [AvatarType.IMAGE]: <img key={imageSrc} className={styles.photo} src={imageSrc} alt={fullName} onError={hide} />,
    [AvatarType.LABEL]: (
      <span className={initials.length === 2 ? styles.twoLetters : styles.oneLetter}>{initials}</span>
    ),
    [AvatarType.GROUP]: <glyphs.PEOPLE className={styles.glyph} />,
    [AvatarType.PHOTO]: <glyphs.CAMERA className={styles.glyph} />,
    [AvatarType.DEFAULT]: <glyphs.USER className={styles.glyph} />,
  };

  return (
    <span
      {...testIdProps(propTestId)}
      className={classNames(styles.avatar, styles[`size-${size}`], styles[`type-${type}`], className)}
      style={{ backgroundColor }}
    >
      {content[type]}
      {size !== AvatarSize.TINY && <AvatarBadge {...badge} />}
    </span>
  );
}
