import type { ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import { Link } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { useScreenSize } from '#core/interface/useScreenSize.ts';
import { EXTERNAL_URLS } from '#core/settings.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { lazyWithFallback } from '../routes/lazyWithFallback.tsx';
import { AppLogo } from './AppLogo.tsx';
import styles from './Header.module.css';
import { LanguageSwitcher } from './LanguageSwitcher.tsx';

// A signed-out user sees no menus, and they are all that needs tooltips and popovers at the start.
const HeaderMenus = lazyWithFallback(() => import('./HeaderMenus.tsx'), { name: 'frame', whileLoading: null });

type Props = {
  /** Narrows and widens the side menu. Its layout brings it along, so that it never moves the logo by coming later. */
  menuButton?: ReactNode;
  hasUserMenu?: boolean;
  /** For signed-out users. It also shows the language switcher. */
  hasCreateAccountLink?: boolean;
};

export function Header({ menuButton, hasUserMenu = true, hasCreateAccountLink = false }: Props) {
  const { isUserB2B } = useUserCapabilities();
  return (
    <header className={styles.header}>
      {menuButton}
      <Link to={AppRoute.CALLS} className={styles.logo}>
        <AppLogo />
      </Link>
      {hasUserMenu && <HeaderMenus />}
      {hasCreateAccountLink && (
        <>
          <LanguageSwitcher />
          {!isUserB2B && <CreateAccountLink />}
        </>
      )}
    </header>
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
