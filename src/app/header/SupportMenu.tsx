/*
 * Puts a help button in the header that opens a menu with a single entry, the help center. The
 * button's colour scheme and the address both depend on whether the user is a business user, and
 * the address also on the language. The help center opens in a new tab, so the program stays where
 * it is.
 */
import type { ComponentProps } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { isTouchDevice } from '#core/interface/browser.ts';
import { HELP_CENTER_URLS } from '#core/settings.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectUserLanguage } from '#core/user/selectors.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { Menu } from '#ui/menu/Menu.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import styles from './SupportMenu.module.css';

/** The tooltip stands inside the trigger, so that the open menu does not bring it up. */
function SupportButton(props: ComponentProps<'button'>) {
  const { formatMessage } = useIntl();
  const { isUserB2B } = useUserCapabilities();
  const label = formatMessage({ id: 'Header.Support.help_center' });
  // The tooltip is off on touch devices and while aria-expanded is true. The incoming props are
  // spread before size, colour scheme and label, so they cannot override these three.
  return (
    <Tooltip
      content={label}
      placement="bottom"
      zIndex={103}
      isDisabled={isTouchDevice() || props['aria-expanded'] === true}
    >
      <IconButton
        {...props}
        size="small"
        colorScheme={isUserB2B ? 'brand-b2b-nav' : 'brand-b2c-nav'}
        aria-label={label}
      >
        <IconCommon name={IconName.HELP} />
      </IconButton>
    </Tooltip>
  );
}

export function SupportMenu() {
  const language = useAppSelector(selectUserLanguage);
  const { isUserB2B } = useUserCapabilities();
  // The lookup goes by language first, then by kind of customer: a consumer who reads English gets
  // the entry under EN and B2C.
  const helpCenterUrl = HELP_CENTER_URLS[language][isUserB2B ? 'B2B' : 'B2C'];
  return (
    <Menu placement="bottom-end">
      <Menu.Trigger>
        <SupportButton />
      </Menu.Trigger>
      <Menu.Content>
        <Menu.Item
          icon={<IconCommon name={IconName.HELP} />}
          onClick={() => window.open(helpCenterUrl, '_blank', 'noreferrer')}
        >
          <span className={styles.label}>
            <FormattedMessage id="Header.Support.help_center" />
          </span>
          <IconCommon name={IconName.NEW_TAB} size={IconSize.TINY} className={styles.outside} />
        </Menu.Item>
      </Menu.Content>
    </Menu>
  );
}
