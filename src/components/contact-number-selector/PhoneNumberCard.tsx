import type { ContactPhoneOption } from '#core/contacts/labels.ts';
import { classNames } from '#ui/classNames.ts';
import { Radio } from '#ui/radio/Radio.tsx';
import { AvatarCommon } from '../avatar/AvatarCommon.tsx';
import { AvatarSize } from '../avatar/AvatarSize.ts';
import { NameAndNumber } from '../name-and-number/NameAndNumber.tsx';
import styles from './PhoneNumberCard.module.css';

type Props = Pick<ContactPhoneOption, 'avatarProps' | 'contactFullName' | 'phoneNumber'> & {
  /** The name of the radio group: the arrow keys move between cards of the same name. */
  name?: string;
  isSelected: boolean;
  onSelect: (phoneNumber: string) => void;
};

/** A number that can be chosen, and whose it is. */
export const PhoneNumberCard = ({ avatarProps, contactFullName, phoneNumber, name, isSelected, onSelect }: Props) => (
  <Radio
    name={name}
    checked={isSelected}
    onChange={() => onSelect(phoneNumber)}
    className={classNames(styles.card, isSelected && styles.selected)}
  >
    <span className={styles.content}>
      <AvatarCommon {...avatarProps} size={AvatarSize.SMALL} />
      <NameAndNumber name={contactFullName} number={phoneNumber} />
    </span>
  </Radio>
);
