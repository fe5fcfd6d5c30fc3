/*
 * Pins down which initials a name yields and which content wins when an avatar could show several.
 */
import { expect, test } from 'vitest';
import { AvatarType, getAvatarType, getNameInitials } from './avatarType.ts';

// An emoji counts as one letter although it takes two UTF-16 units, and `ß` becomes two letters
// when put in upper case.
test.each([
  ['Jean-Pierre Dupont', 'JD'],
  ['  marie  ', 'M'],
  ['Anne Marie\tSmith', 'AS'],
  ['06 12', '01'],
  ['🦊 fox', '🦊F'],
  ['ßen', 'SS'],
  ['   ', ''],
])('the initials of "%s" are "%s"', (name, initials) => {
  expect(getNameInitials(name)).toBe(initials);
});

// The space before `+33` checks that the name is trimmed before the test for a number.
test.each([
  { isGroup: true, imageSrc: 'a.png', fullName: 'Ann', type: AvatarType.GROUP },
  { imageSrc: 'a.png', fullName: 'Ann', type: AvatarType.IMAGE },
  { fullName: 'Ann', hasPhotoIcon: true, type: AvatarType.LABEL },
  { fullName: ' +33 6 00 00 00 00', type: AvatarType.DEFAULT },
  { fullName: '+33 6 00 00 00 00', hasPhotoIcon: true, type: AvatarType.PHOTO },
  { type: AvatarType.DEFAULT },
])('$type is shown for $fullName', ({ type, ...content }) => {
  expect(getAvatarType(content)).toBe(type);
});
