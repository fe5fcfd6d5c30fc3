/*
 * Renders one translated sentence whose parts are the password conditions, each marked as met or
 * missing. The results come ready from `getPasswordConditions`; nothing is tested here. The upper
 * length limit is not among them, as `usePasswordValidation` reports it in the field's error.
 */
import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { Spoken } from '#ui/spoken/Spoken.tsx';
import styles from './InputPasswordConditions.module.css';
import { PASSWORD_RULES, type PasswordConditions } from './passwordRules.ts';

/** Stands under the field of a new password, and marks what the password already has. */
export function InputPasswordConditions({ passwordConditions }: { passwordConditions?: PasswordConditions }) {
  if (!passwordConditions) return null;
  // Each condition fills a named place in the message, so a translation can order them as it
  // likes. A new rule needs a place in that message as well as a value here.
  const { hasLength, hasUpperCase, hasLowerCase, hasNumber, hasSpecialCharacter } = passwordConditions;
  return (
    <p className={styles.sentence}>
      <FormattedMessage
        id="InputPasswordConditions.sentence"
        values={{
          length: (
            <Condition isMet={hasLength}>
              <FormattedMessage id="InputPasswordConditions.length" values={{ length: PASSWORD_RULES.MIN_LENGTH }} />
            </Condition>
          ),
          upper_case: (
            <Condition isMet={hasUpperCase}>
              <FormattedMessage id="InputPasswordConditions.upper_case" />
            </Condition>
          ),
          lower_case: (
            <Condition isMet={hasLowerCase}>
              <FormattedMessage id="InputPasswordConditions.lower_case" />
            </Condition>
          ),
          number: (
            <Condition isMet={hasNumber}>
              <FormattedMessage id="InputPasswordConditions.number" />
            </Condition>
          ),
          special_character: (
            <Condition isMet={hasSpecialCharacter}>
              <FormattedMessage id="InputPasswordConditions.special_character" />
            </Condition>
          ),
        }}
      />
    </p>
  );
}

/**
 * Styles a met condition and adds its state in words, so that it does not depend on looks alone.
 * The explicit space keeps the words apart: a met digit rule reads "1 number (met)".
 */
const Condition = ({ isMet, children }: { isMet: boolean; children: ReactNode }) => (
  <span className={classNames(styles.condition, isMet && styles.met)}>
    {children}
    <Spoken>
      {' '}
      <FormattedMessage id={`InputPasswordConditions.${isMet ? 'met' : 'missing'}`} />
    </Spoken>
  </span>
);
