import { useIntl } from 'react-intl';
import { ButtonDashboard, ButtonDashboardVariant } from '#components/buttons/ButtonDashboard.tsx';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { classNames } from '#ui/classNames.ts';
import { CategoryList } from './cards/CategoryList.tsx';
import { BalanceCore } from './credits/BalanceCore.tsx';
import { openNumberShop } from './plans/openNumberShop.ts';
import styles from './SideMenuCategories.module.css';

/** The column of the user's numbers beside the pages. */
export function SideMenuCategories({ isMinimized }: { isMinimized: boolean }) {
  const { formatMessage } = useIntl();
  const { isUserB2C, hasCategories } = useUserCapabilities();

  return (
    <aside
      aria-label={formatMessage({ id: 'Settings.account_plans' })}
      className={classNames(styles.root, isMinimized && styles.minimized)}
    >
      {isUserB2C && (
        <div className={styles.balance}>
          <BalanceCore isMinimized={isMinimized} />
        </div>
      )}
      <div className={styles.categories}>
        <CategoryList isMinimized={isMinimized} />
        {isUserB2C && hasCategories && !isMinimized && (
          <ButtonDashboard
            variant={ButtonDashboardVariant.OUTLINED}
            text={formatMessage({ id: 'SideMenuCategories.get_number_button_text' })}
            className={styles.getNumberButton}
            onClick={openNumberShop}
          />
        )}
      </div>
      <div className={styles.shadow} />
    </aside>
  );
}
