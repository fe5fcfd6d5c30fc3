/*
 * Draws the settings navigation from the entries that useSettingsEntries allows for this user.
 * Those lead to pages inside the program; below them LegalLinks adds the legal texts. The
 * isMinimized flag changes only what is drawn, not which entries there are.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { Link, useLocation } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';
import { classNames } from '#ui/classNames.ts';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import { Heading } from '#ui/typography/Heading.tsx';
import styles from './SideMenuSettings.module.css';
import { useLegalLinks } from './useLegalLinks.ts';
import { useSettingsEntries } from './useSettingsEntries.ts';

/** The navigation of the settings. Minimized, it shows only icons. */
export function SideMenuSettings({ isMinimized }: { isMinimized: boolean }) {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  // Used twice, as the heading and as the label of the nav element, so the navigation still has a
  // name when the heading is hidden.
  const title = formatMessage({ id: 'Settings.sidemenu_title' });
  // The order here is the order in the menu. Pages that the user lacks drop out: a business below
  // the largest plan sees five of these seven, without playbooks and billing.
  const entries = useSettingsEntries([
    AppRoute.SETTINGS_ACCOUNT,
    AppRoute.SETTINGS_PLANS,
    AppRoute.SETTINGS_PLAYBOOK,
    AppRoute.SETTINGS_BILLING,
    AppRoute.SETTINGS_PREFERENCES,
    AppRoute.SETTINGS_SECURITY,
    AppRoute.SETTINGS_BLOCKED,
  ]);

  // Minimized, an entry loses its visible text, so the tooltip is switched on and aria-label keeps
  // the link named for screen readers.
  return (
    <nav aria-label={title} className={classNames(styles.menu, isMinimized && styles.minimized)}>
      {!isMinimized && (
        <Heading type="h2" weight="bold" className={styles.title}>
          {title}
        </Heading>
      )}
      <ul className={styles.entries}>
        {entries.map(({ path, labelId, Icon }) => (
          <li key={path}>
            <Tooltip
              content={formatMessage({ id: labelId })}
              placement="right"
              isDisabled={!isMinimized}
              referenceStyle={{ display: 'block' }}
            >
              <Link
                to={path}
                aria-label={formatMessage({ id: labelId })}
                // A page below an entry, such as one playbook, belongs to it.
                aria-current={pathname.includes(path) ? 'page' : undefined}
                className={styles.entry}
              >
                <Icon />
                {!isMinimized && <FormattedMessage id={labelId} />}
              </Link>
            </Tooltip>
          </li>
        ))}
      </ul>
      {!isMinimized && <LegalLinks />}
    </nav>
  );
}

/**
 * The texts from useLegalLinks are outside addresses and open in a new tab. The licenses are a
 * page of the program, so they use the router's Link and stay in this window.
 */
function LegalLinks() {
  return (
    <ul className={styles.legalLinks}>
      {useLegalLinks().map(({ labelId, url }) => (
        <li key={labelId}>
          <a href={url} target="_blank" rel="noreferrer">
            <FormattedMessage id={labelId} />
          </a>
        </li>
      ))}
      <li>
        <Link to={AppRoute.OPEN_SOURCE_LICENSES}>
          <FormattedMessage id="Settings.LegalLinks.open_source_licenses" />
        </Link>
      </li>
    </ul>
  );
}
