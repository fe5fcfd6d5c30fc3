import type { ChangeEvent, ComponentProps, Ref } from 'react';
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { IconButton } from '#components/icon-button/IconButton.tsx';
import { keepDigits } from '#core/text.ts';
import styles from './PhoneNumberInput.module.css';
import { changeText, findCaret, type TypedNumber, typeText } from './typedNumber.ts';

type Props = Omit<ComponentProps<'input'>, 'value' | 'onChange'> & {
  typedNumber: TypedNumber;
  onNumberChange: (changed: TypedNumber) => void;
  ref: Ref<HTMLInputElement>;
};

/** A text field that groups the digits of a phone number, and leaves the caret where the user types. */
export function PhoneNumberInput({ typedNumber, onNumberChange, ...others }: Props) {
  const { formatMessage } = useIntl();
  const { text, contactName } = typedNumber;

  const onChange = ({ currentTarget: input }: ChangeEvent<HTMLInputElement>) => {
    const changed = typeText(typedNumber, input.value);
    if (changed.text !== input.value) {
      const digitsAfterCaret = keepDigits(input.value.slice(input.selectionEnd ?? undefined)).length;
      const caret = findCaret(changed.text, digitsAfterCaret);
      input.value = changed.text;
      input.setSelectionRange(caret, caret);
    }
    onNumberChange(changed);
  };

  return (
    <span className={styles.field}>
      <label className={styles.label}>
        <input
          {...others}
          type="tel"
          autoComplete="off"
          value={text}
          onChange={onChange}
          onFocus={(event) => {
            others.onFocus?.(event);
            const input = event.currentTarget;
            requestAnimationFrame(() => input.setSelectionRange(input.value.length, input.value.length));
          }}
          className={styles.input}
          data-has-name={Boolean(contactName)}
        />
        {contactName && <span className={styles.contactName}>{contactName}</span>}
      </label>
      {text && (
        <IconButton
          iconName={IconName.BACKSPACE}
          iconSize={IconSize.TINY}
          isDisabled={others.disabled}
          aria-label={formatMessage({ id: contactName ? 'General.Labels.clear' : 'DialPad.delete_last_digit' })}
          onClick={() => onNumberChange(changeText(typedNumber, contactName ? '' : text.slice(0, -1)))}
          className={styles.backspace}
        />
      )}
    </span>
  );
}
