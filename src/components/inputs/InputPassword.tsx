/*
 * Renders a password field with its caption and messages and, on request, a button that makes the
 * text readable. The layout takes the caption, hint and error, the framed input takes the
 * remaining props, and the button stands in the frame after the input. One local state picks the
 * input's type, the button's label and its glyph, so the three change together.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { IconButton } from '#ui/button/IconButton.tsx';
import { TextHiddenGlyph, TextShownGlyph } from '#ui/glyphs/glyphs.ts';
import { FramedInput } from './FramedInput.tsx';
import { InputCommonLayout, type InputCommonLayoutProps } from './InputCommonLayout.tsx';
import type { InputCoreProps } from './InputCore.tsx';
import styles from './InputPassword.module.css';

/**
 * The type and the ariaLabel are not offered here, because the component sets both itself.
 */
type InputProps = Pick<
  InputCoreProps,
  | 'value'
  | 'onChange'
  | 'placeholder'
  | 'isDisabled'
  | 'propTestId'
  | 'maxLength'
  | 'autoComplete'
  | 'autoFocus'
  | 'ref'
>;
type Props = InputProps &
  Omit<InputCommonLayoutProps, 'children' | 'isWrappedByDiv'> & {
    /** Adds the button that shows what was typed. */
    hasToggleVisibility?: boolean;
  };

export function InputPassword({
  hasToggleVisibility = false,
  label,
  hint,
  error,
  isErrorMessageHidden,
  className,
  ...inputProps
}: Props) {
  // The hook needs an intl provider above it, even when the button is not shown.
  const { formatMessage } = useIntl();
  // Hidden again at each mount. A switch changes only the type of the same input, so the typed
  // text stays.
  const [isTextVisible, setIsTextVisible] = useState(false);
  return (
    <InputCommonLayout
      label={label}
      hint={hint}
      error={error}
      isErrorMessageHidden={isErrorMessageHidden}
      className={className}
    >
      <FramedInput
        {...inputProps}
        type={isTextVisible ? 'text' : 'password'}
        // Otherwise the label of the button beside it would be read as a part of the field's name.
        ariaLabel={label || inputProps.placeholder}
      >
        {hasToggleVisibility && (
          <IconButton
            size="small"
            colorScheme="black"
            className={styles.toggle}
            aria-label={formatMessage({
              id: isTextVisible ? 'Components.InputPassword.hide_password' : 'Components.InputPassword.show_password',
            })}
            onClick={() => setIsTextVisible(!isTextVisible)}
          >
            {isTextVisible ? <TextShownGlyph /> : <TextHiddenGlyph />}
          </IconButton>
        )}
      </FramedInput>
    </InputCommonLayout>
  );
}
