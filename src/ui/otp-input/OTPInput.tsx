import { type ClipboardEvent, type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import { classNames } from '../classNames.ts';
import styles from './OTPInput.module.css';
import { pressOtpKey, toOtpValue } from './otpKeys.ts';

type Props = {
  /** The number of boxes. */
  count: number;
  value: string;
  onChange: (value: string) => void;
  errorMessage?: string;
  className?: string;
  errorMessageClassName?: string;
  autoFocus?: boolean;
  /** Not needed when a `label` names the input by its id, "otp-input". */
  'aria-label'?: string;
};

const NONE = -1;

/** The field of a one-time code: a box for each digit, in front of one unseen input that takes keys and pastes. */
export function OTPInput({
  count,
  value,
  onChange,
  errorMessage = '',
  className,
  errorMessageClassName,
  autoFocus,
  'aria-label': label,
}: Props) {
  const input = useRef<HTMLInputElement>(null);
  const [selected, setSelected] = useState(NONE);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new text moves the caret to its end.
  useLayoutEffect(() => {
    if (selected === NONE) return;
    const placeCaret = () => input.current?.setSelectionRange(selected, selected);
    placeCaret();
    // On focus, the browser still sets a selection of its own after this.
    const timer = setTimeout(placeCaret);
    return () => clearTimeout(timer);
  }, [selected, value]);

  const replaceValue = (text: string) => {
    const newValue = toOtpValue(text, count);
    onChange(newValue);
    setSelected(newValue.length);
  };

  const onPaste = (event: ClipboardEvent) => {
    event.preventDefault();
    replaceValue(event.clipboardData.getData('text/plain'));
  };

  const onKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    const state = { value, caret: event.currentTarget.selectionStart ?? 0 };
    const next = pressOtpKey(state, event.key, count);
    if (!next) return;
    event.preventDefault();
    if (next.value !== value) onChange(next.value);
    setSelected(next.caret);
  };

  const onBoxClick = (index: number) => {
    input.current?.focus();
    setSelected(Math.min(index, value.length));
  };

  return (
    <div className={classNames(styles.root, errorMessage && styles.invalid, className)}>
      <input
        ref={input}
        type="text"
        id="otp-input"
        data-testid="otp-input"
        inputMode="numeric"
        autoComplete="one-time-code"
        // biome-ignore lint/a11y/noAutofocus: the caller's choice, as on any input.
        autoFocus={autoFocus}
        aria-label={label}
        aria-invalid={errorMessage !== ''}
        value={value}
        onChange={(event) => replaceValue(event.target.value)}
        onPaste={onPaste}
        onFocus={() => setSelected(Math.min(value.length, count - 1))}
        onBlur={() => setSelected(NONE)}
        onKeyDown={onKeyDown}
        className={styles.input}
      />
      <div className={styles.boxes} aria-hidden="true">
        {Array.from({ length: count }, (_, index) => (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: the boxes have no ids, and never change their order.
            key={index}
            type="button"
            tabIndex={-1}
            data-testid={`otp-input-segment-${index}`}
            // The focus stays in the input.
            onMouseDown={(event) => event.preventDefault()}
            onClick={() => onBoxClick(index)}
            className={classNames(styles.box, index === selected && styles.selected)}
          >
            <span className={classNames(styles.caret, value[index] && styles.onDigit)} />
            {value[index] && <span>{value[index]}</span>}
          </button>
        ))}
      </div>
      {errorMessage && (
        <div data-testid="otp-input-error" role="alert" className={classNames(styles.error, errorMessageClassName)}>
          {errorMessage}
        </div>
      )}
    </div>
  );
}
