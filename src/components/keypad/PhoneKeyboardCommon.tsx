/*
 * Lays out the twelve keys of a phone and passes the value of a pressed one to the owner. One size
 * sets the look of the keypad and its keys and decides whether the zero has a long press.
 */
import { classNames } from '#ui/classNames.ts';
import { PhoneKeyboardButton } from './PhoneKeyboardButton.tsx';
import styles from './PhoneKeyboardCommon.module.css';

/**
 * These values are also class names in the stylesheet and the sizes that a key accepts.
 */
export const PhoneKeyboardSize = {
  /** Stands in a call and sends tones. */
  SMALL: 's',
  /** Types a number. */
  MEDIUM: 'm',
} as const;
export type PhoneKeyboardSize = (typeof PhoneKeyboardSize)[keyof typeof PhoneKeyboardSize];

/**
 * The keys are rendered in this order, and each must be unique, as it is also the React key.
 */
const KEYS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '*', '0', '#'];

type Props = {
  onClickKey: (value: string) => void;
  size?: PhoneKeyboardSize;
  /**
   * Left undefined, it lets the key's own default apply.
   */
  longPressThreshold?: number;
  isDisabled?: boolean;
  className?: string;
};

export function PhoneKeyboardCommon({
  onClickKey,
  size = PhoneKeyboardSize.MEDIUM,
  longPressThreshold,
  isDisabled = false,
  className,
}: Props) {
  return (
    <div className={classNames(styles.keypad, styles[size], className)}>
      {KEYS.map((key) => (
        <PhoneKeyboardButton
          key={key}
          value={key}
          // There is no tone for a plus.
          longPressValue={key === '0' && size !== PhoneKeyboardSize.SMALL ? '+' : ''}
          longPressThreshold={longPressThreshold}
          onClick={onClickKey}
          size={size}
          disabled={isDisabled}
        />
      ))}
    </div>
  );
}
