/*
 * Shows the credit balance as a button that opens a menu with two ways on: buying credits and
 * looking at prices. The balance is loaded once while its status is idle, and opening the menu
 * after a failure tries again. Buying goes through the shared modal stack, whereas the price
 * overview is mounted here from local state.
 */
import { lazy, Suspense, useEffect, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { loadCredits } from '#core/billing/credits/operations.ts';
import { selectCreditsAmount, selectCreditsStatuses } from '#core/billing/credits/selectors.ts';
import { ModalId } from '#core/modals/modalIds.ts';
import { showModal } from '#core/modals/modalStackStore.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { classNames } from '#ui/classNames.ts';
import { MoreGlyph } from '#ui/glyphs/glyphs.ts';
import { Menu } from '#ui/menu/Menu.tsx';
import styles from './BalanceCore.module.css';
import { CreditsDisplay } from './CreditsDisplay.tsx';
import { CalculatorGlyph, CreditsGlyph } from './creditsGlyphs.ts';

/**
 * The overview's code is fetched only when it is first rendered, which keeps it out of the side
 * menu's own load. Its `Suspense` has no fallback, so nothing appears until the code has arrived.
 */
const ModalsCreditsOverview = lazy(() => import('./ModalsCreditsOverview.tsx'));

/** The credit balance on top of a private user's side menu, with the ways to more credits and to their prices. */
export function BalanceCore({ isMinimized }: { isMinimized: boolean }) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const status = useAppSelector(selectCreditsStatuses).fetchCredits;
  const credits = useAppSelector(selectCreditsAmount);
  // The overview is rendered beside the menu and not inside its content, so it does not depend on
  // the menu staying open. Closing unmounts it, and its choices start afresh next time.
  const [isOverviewOpen, setIsOverviewOpen] = useState(false);
  // Used both as the visible text and in the `aria-label`, which has to carry the balance alone
  // when the minimized button shows just an icon. Unknown credits become an empty string there,
  // not the word "null".
  const label = formatMessage({ id: 'SideMenuCategories.balance_current' });

  // Only the idle status starts a load. Including the failed one would send request after request
  // for as long as the server refuses.
  useEffect(() => {
    if (status === RequestStatus.IDLE) void dispatch(loadCredits());
  }, [dispatch, status]);

  // Runs on each press of the trigger but does nothing unless the last load failed, so opening the
  // menu does not reload a known balance.
  function retryFailedLoad() {
    if (status === RequestStatus.FAILED) void dispatch(loadCredits());
  }

  return (
    <>
      <Menu placement="bottom-end" gutter={isMinimized ? 3 : 0} usePortal>
        <Menu.Trigger onClick={retryFailedLoad}>
          <button
            type="button"
            aria-label={`${label} ${credits ?? ''}`}
            className={classNames(styles.root, isMinimized && styles.minimized)}
          >
            <CreditsGlyph className={styles.icon} />
            {!isMinimized && (
              <>
                <span className={styles.text}>
                  {label} <CreditsDisplay credits={credits} />
                </span>
                <MoreGlyph size="small" className={styles.more} />
              </>
            )}
          </button>
        </Menu.Trigger>
        <Menu.Content className={styles.menuContent}>
          <Menu.Item icon={<glyphs.ADD />} onClick={() => showModal(ModalId.PURCHASE_CREDITS, {})}>
            <FormattedMessage id="SideMenuCategories.Balance.add_credits" />
          </Menu.Item>
          <Menu.Item icon={<CalculatorGlyph />} onClick={() => setIsOverviewOpen(true)}>
            <FormattedMessage id="SideMenuCategories.Balance.overview" />
          </Menu.Item>
        </Menu.Content>
      </Menu>
      {isOverviewOpen && (
        <Suspense>
          <ModalsCreditsOverview isOpen onClose={() => setIsOverviewOpen(false)} />
        </Suspense>
      )}
    </>
  );
}
