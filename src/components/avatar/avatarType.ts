export const AvatarType = {
  DEFAULT: 'default',
  LABEL: 'label',
  IMAGE: 'image',
  GROUP: 'group',
  PHOTO: 'photo',
} as const;
export type AvatarType = (typeof AvatarType)[keyof typeof AvatarType];

type AvatarContent = { isGroup?: boolean; imageSrc?: string; fullName?: string; hasPhotoIcon?: boolean };

/** What an avatar shows. A name that is a phone number has no initials. */
export function getAvatarType({ isGroup, imageSrc, fullName = '', hasPhotoIcon }: AvatarContent): AvatarType {
  if (isGroup) return AvatarType.GROUP;
  if (imageSrc) return AvatarType.IMAGE;
  if (!fullName.trim().startsWith('+') && getNameInitials(fullName)) return AvatarType.LABEL;
  return hasPhotoIcon ? AvatarType.PHOTO : AvatarType.DEFAULT;
}

/** Returns the initials of the first and the last word. */
export function getNameInitials(name: string): string {
  const initials = name
    .split(/\s+/)
    .filter(Boolean)
    .map(([initial]) => initial);
  return [initials[0], initials.length > 1 && initials.at(-1)].filter(Boolean).join('').toUpperCase();
}
