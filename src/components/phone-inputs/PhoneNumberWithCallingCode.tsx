import { type ReactNode, type Ref, useState } from 'react';
import { useIntl } from 'react-intl';
import { testIdProps } from '#core/testIds.ts';
import type { Country } from '#core/user/types.ts';
import { classNames } from '#ui/classNames.ts';
import { ChevronDownGlyph } from '#ui/glyphs/glyphs.ts';
import { Popover } from '#ui/popover/Popover.tsx';
import { setDropdownRoom } from '#ui/popover/useDropdownPopper.ts';
import { FlagRound } from '../flags/FlagRound.tsx';
import { CountryMenu } from './CountryMenu.tsx';
import styles from './PhoneNumberWithCallingCode.module.css';

type Props = {
  /** Whose flag is shown. */
  countryCode: string;
  countryList: Country[];
  onCountryChange: (countryCode: string) => void;
  /** The flag was pressed: the menu opens or closes. */
  onCountryMenuOpen?: () => void;
  isDisabled?: boolean;
  hasError?: boolean;
  className?: string;
  /** The test id of the flag. */
  propTestId?: string;
  /** The number field. */
  children?: ReactNode;
  /** The element around the number field. */
  ref?: Ref<HTMLDivElement>;
};

const GUTTER = 12;
const POPPER_MODIFIERS = [setDropdownRoom(GUTTER)];

/** The frame of a phone number, in which its country is chosen. */
export function PhoneNumberWithCallingCode({
  countryCode,
  countryList,
  onCountryChange,
  onCountryMenuOpen,
  isDisabled = false,
  hasError = false,
  className,
  propTestId,
  children,
  ref,
}: Props) {
  const { formatMessage } = useIntl();
  const [searchField, setSearchField] = useState<HTMLInputElement | null>(null);
  return (
    <div className={classNames(styles.row, hasError && styles.hasError, isDisabled && styles.isDisabled, className)}>
      <Popover
        placement="bottom-start"
        gutter={GUTTER}
        popperModifiers={POPPER_MODIFIERS}
        isLazy
        returnFocusOnClose
        initialFocusRef={searchField}
      >
        <Popover.Trigger aria-haspopup="dialog">
          <button
            type="button"
            disabled={isDisabled}
            onClick={onCountryMenuOpen}
            className={styles.flag}
            {...testIdProps(propTestId)}
          >
            <FlagRound country={countryCode} />
            <ChevronDownGlyph size="small" className={styles.chevron} />
          </button>
        </Popover.Trigger>
        <Popover.Content aria-label={formatMessage({ id: 'Components.CountrySelect.label' })}>
          <CountryMenu countryList={countryList} onCountryChange={onCountryChange} searchRef={setSearchField} />
        </Popover.Content>
      </Popover>
      <span className={styles.separator} />
      <div ref={ref} className={styles.number}>
        {children}
      </div>
    </div>
  );
}
