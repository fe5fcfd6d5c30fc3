import { FormattedMessage, useIntl } from 'react-intl';
import { Link } from 'react-router';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { selectIsSideMenuOpen } from '#core/interface/side-menu/selectors.ts';
import { useScreenSize } from '#core/interface/useScreenSize.ts';
import { EXTERNAL_URLS } from '#core/settings.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { AppLogo } from './AppLogo.tsx';
import styles from './Header.module.css';
import { LanguageSwitcher } from './LanguageSwitcher.tsx';
import { SupportMenu } from './SupportMenu.tsx';
import { UserMenu } from './UserMenu.tsx';

type Props = {
  /** With `onClickMenu`, a button that narrows and widens the side menu. */
  hasMenu?: boolean;
  hasUserMenu?: boolean;
  /** For who is signed out: also the choice of the language. */
  hasCreateAccountLink?: boolean;
  onClickMenu?: () => void;
};

export function Header({ hasMenu = false, hasUserMenu = true, hasCreateAccountLink = false, onClickMenu }: Props) {
  const { isUserB2B } = useUserCapabilities();
  return (
    <header className={styles.header}>
      {hasMenu && onClickMenu && <SideMenuButton onClick={onClickMenu} />}
      <Link to={AppRoute.CALLS} className={styles.logo}>
        <AppLogo />
      </Link>
      {hasUserMenu && (
        <>
          <SupportMenu />
          <UserMenu />
        </>
      )}
      {hasCreateAccountLink && (
        <>
          <LanguageSwitcher />
          {!isUserB2B && <CreateAccountLink />}
        </>
      )}
    </header>
  );
}

function SideMenuButton({ onClick }: { onClick: () => void }) {
  const { formatMessage } = useIntl();
  const isMinimized = useAppSelector(selectIsSideMenuOpen);
  const label = formatMessage({ id: isMinimized ? 'Header.expand' : 'Header.collapse' });
  return (
    <Tooltip content={label} placement="bottom-start">
      <IconButton colorScheme="black" aria-label={label} aria-expanded={!isMinimized} onClick={onClick}>
        <IconCommon name={IconName.MENU} />
      </IconButton>
    </Tooltip>
  );
}

function CreateAccountLink() {
  const { isMobile } = useScreenSize();
  return (
    <a href={`${EXTERNAL_URLS.WEBSITE_DEZ}/create-account`} target="_blank" rel="noreferrer" className={styles.link}>
      <FormattedMessage id={isMobile ? 'Login.create_account_link_mobile' : 'Login.create_account_link'} />
    </a>
  );
}
