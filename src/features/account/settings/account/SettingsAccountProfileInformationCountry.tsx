import { useState } from 'react';
import { useIntl } from 'react-intl';
import { FlagRound } from '#components/flags/FlagRound.tsx';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { BorderWrapperCore } from '#components/inputs/BorderWrapperCore.tsx';
import type { Country } from '#core/user/types.ts';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import styles from './SettingsAccountProfileInformationCountry.module.css';

/** The user's country, and a word on why it is not a field. */
export function SettingsAccountProfileInformationCountry({ country }: { country: Country }) {
  const { formatMessage } = useIntl();
  const [isHintOpen, setIsHintOpen] = useState(false);
  const openHint = () => setIsHintOpen(true);
  const closeHint = () => setIsHintOpen(false);
  const hint = formatMessage({ id: 'Settings.country_tooltip' });

  return (
    <BorderWrapperCore isDisabled className={styles.box}>
      <FlagRound country={country.code} />
      <span className={styles.name}>{country.name}</span>
      <Tooltip
        content={hint}
        placement="right"
        gutter={25}
        isOpen={isHintOpen}
        callbackOnShow={openHint}
        callbackOnHide={closeHint}
      >
        <button type="button" aria-label={hint} className={styles.hint} onFocus={openHint} onBlur={closeHint}>
          <IconCommon name={IconName.INFO_OUTLINED} />
        </button>
      </Tooltip>
    </BorderWrapperCore>
  );
}
