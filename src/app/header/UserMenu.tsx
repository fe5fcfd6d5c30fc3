/*
 * Shows the user's avatar and name as a button, and behind it the settings pages, an upgrade offer
 * for some users and the logout. The names come from the store, so the menu follows when they
 * change. The other entries just navigate, while the logout runs in order: the store is reset
 * first, and the route changes afterwards.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { useNavigate } from 'react-router';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { selectIsPremiumTrialAvailable } from '#core/billing/plans-and-offers/selectors.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { logoutAndResetStore } from '#core/session/logout.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectUserNames } from '#core/user/selectors.ts';
import { Menu } from '#ui/menu/Menu.tsx';
import { useSettingsEntries } from '../settings-menu/useSettingsEntries.ts';
import { AvatarProfile } from './AvatarProfile.tsx';
import { PremiumBadge } from './PremiumBadge.tsx';
import { Separator } from './Separator.tsx';
import styles from './UserMenu.module.css';

/** The signed-in user, and the way to their settings and out. */
export function UserMenu() {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  const { formatMessage } = useIntl();
  const { firstName, lastName } = useAppSelector(selectUserNames);
  const { isUserPremium, isUserStarter, hasCategories } = useUserCapabilities();
  const isTrialAvailable = useAppSelector(selectIsPremiumTrialAvailable);
  // The menu draws what the hook returns for these routes, each entry with its path, label and
  // icon.
  const entries = useSettingsEntries([
    AppRoute.SETTINGS_ACCOUNT,
    AppRoute.SETTINGS_PLANS,
    AppRoute.SETTINGS_PLAYBOOK,
    AppRoute.SETTINGS_PREFERENCES,
    AppRoute.SETTINGS_BILLING,
    AppRoute.SETTINGS_SECURITY,
    AppRoute.SETTINGS_BLOCKED,
  ]);
  // Used when there is no name at all. The button takes the first name, else the last name, else
  // this. The full name is trimmed before the check, so an empty first name with Lee gives Lee
  // without a leading space.
  const nameless = formatMessage({ id: 'Header.Actions.button_trigger' });

  // The session is checked after the dispatch, so a user who is still logged in stays on the page.
  // Replacing the history entry, not adding one, keeps the page just left from being one step
  // back.
  async function logOut() {
    await dispatch(logoutAndResetStore());
    // The login would otherwise lead back to this page, which the next user may not have.
    if (!isLoggedIn()) await navigate(AppRoute.ROOT, { replace: true });
  }

  // The upgrade entry needs a starter user who has categories. Its label ends in trial_available
  // while a premium trial is available, else in upgrade_to_premium; both lead to the same purchase
  // route.
  return (
    <Menu placement="bottom-end">
      <Menu.Trigger>
        <button type="button" className={styles.trigger}>
          <AvatarProfile size="small" />
          <span className={styles.name}>{firstName || lastName || nameless}</span>
          <IconCommon name={IconName.EXPAND_MORE} />
        </button>
      </Menu.Trigger>
      <Menu.Content className={styles.content}>
        <div className={styles.user}>
          <AvatarProfile />
          <div className={styles.names}>
            <span className={styles.fullName}>{`${firstName} ${lastName}`.trim() || nameless}</span>
            {isUserPremium && <PremiumBadge />}
          </div>
        </div>
        <Separator />
        {entries.map(({ path, labelId, Icon }) => (
          <Menu.Item key={path} icon={<Icon />} onClick={() => navigate(path)}>
            <FormattedMessage id={labelId} />
          </Menu.Item>
        ))}
        <Separator />
        {isUserStarter && hasCategories && (
          <Menu.Item
            icon={<IconCommon name={IconName.PREMIUM_CROWN} />}
            className={styles.premium}
            onClick={() => navigate(AppRoute.PURCHASE_PREMIUM_UPGRADE)}
          >
            <FormattedMessage
              id={`Header.Actions.button_${isTrialAvailable ? 'trial_available' : 'upgrade_to_premium'}`}
            />
          </Menu.Item>
        )}
        <Menu.Item icon={<IconCommon name={IconName.LOGOUT} />} onClick={logOut}>
          <FormattedMessage id="Header.Actions.button_logout" />
        </Menu.Item>
      </Menu.Content>
    </Menu>
  );
}
