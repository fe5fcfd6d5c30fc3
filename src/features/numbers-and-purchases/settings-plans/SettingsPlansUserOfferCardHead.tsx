/*
 * Renders the coloured head of the plan card, with the plan's name and, for an active premium
 * offer, a menu entry to unsubscribe. The entry opens a dialog, and confirming there dispatches
 * the cancellation. Its progress comes back through the `cancelUserOffer` status in the store,
 * which drives the loading state of both head and dialog. Whether the dialog is open is local
 * state.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { selectPlansAndOffersStatuses, selectUserOffer } from '#core/billing/plans-and-offers/selectors.ts';
import { OfferStatus } from '#core/billing/plans-and-offers/types.ts';
import { unsubscribePremiumOffer } from '#core/billing/plans-and-offers/userOffer.ts';
import { formatShortDate } from '#core/dates.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { type MessageId, translate } from '#core/intl.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { selectUserData } from '#core/user/selectors.ts';
import type { AccountType } from '#core/user/types.ts';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { ModalsPremiumPlan } from '../plans/ModalsPremiumPlan.tsx';
import { PremiumModalType } from '../plans/PremiumModalType.ts';
import { PlanDetailsCardHead, UnsubscribeGlyph } from './PlanDetailsCard.tsx';

/**
 * Takes the names of colour variables without their `--color-` prefix.
 */
const gradient = (from: string, to: string) => `linear-gradient(100deg, var(--color-${from}), var(--color-${to}))`;

const CONSUMER_BACKGROUND = gradient('b2c-dark', 'b2c-main');

/**
 * An account type that is missing here has no title, and no background either unless the user is
 * B2C.
 */
const PLANS: Partial<Record<AccountType, { nameId: MessageId; background: string }>> = {
  STARTER: { nameId: 'Pages.Settings.Plans.UserOffer.Banner.title_starter', background: CONSUMER_BACKGROUND },
  PREMIUM: { nameId: 'Pages.Settings.Plans.UserOffer.Banner.title_premium', background: CONSUMER_BACKGROUND },
  ZIVODUZU_1: { nameId: 'General.Plans.Names.b2b_1', background: gradient('b2b-secondary', 'b2b-main') },
  ZIVODUZU_2: { nameId: 'General.Plans.Names.b2b_2', background: gradient('crystal-blue', 'b2b-main') },
  ZIVODUZU_3: { nameId: 'General.Plans.Names.b2b_3', background: gradient('text', 'b2b-secondary') },
};

export function SettingsPlansUserOfferCardHead() {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { isUserPremium, isUserB2C } = useUserCapabilities();
  const plan = PLANS[useAppSelector(selectUserData).accountType];
  const { fetchUserOffer, cancelUserOffer } = useAppSelector(selectPlansAndOffersStatuses);
  const { status, subscriptionId, expirationDate } = useAppSelector(selectUserOffer);
  const [isModalOpen, setIsModalOpen] = useState(false);
  // Read from the store rather than kept locally, so it follows the request itself and not the
  // click that started it.
  const isUnsubscribing = cancelUserOffer === RequestStatus.LOADING;

  // Cancels the offer, then announces until when it still runs. The toast uses the expiry date
  // from the render in which the user confirmed, even if the store changes while the request is
  // under way.
  async function unsubscribe() {
    // The request needs the id and the success text needs the date, so nothing is sent until the
    // offer has both.
    if (!subscriptionId || !expirationDate) return;
    try {
      await dispatch(unsubscribePremiumOffer({ subscriptionId }));
    } catch (error) {
      // Leaving here skips the success toast and keeps the dialog open, so the user can try again.
      handleApiError({ error });
      return;
    }
    // The toast has no time-out and stays until it is closed, as it carries the date the user may
    // want to note.
    showSuccessToast({
      heading: translate('ModalPremiumPlan.Unsubscribe.Notification.success_title'),
      message: translate('ModalPremiumPlan.Unsubscribe.Notification.success_description', {
        expirationDate: formatShortDate(expirationDate),
      }),
      duration: Number.POSITIVE_INFINITY,
      closable: true,
    });
    setIsModalOpen(false);
  }

  const unsubscribeOption = {
    label: formatMessage({ id: 'Pages.Settings.Plans.UserOffer.Banner.Options.button_unsubscribe' }),
    icon: <UnsubscribeGlyph />,
    onClick: () => setIsModalOpen(true),
  };

  // The menu is empty unless the offer is active, so a cancelled one cannot be cancelled again
  // from here. While the request runs, the dialog ignores attempts to close it, which keeps it in
  // place for the outcome.
  return (
    <>
      <PlanDetailsCardHead
        title={
          plan && (
            <>
              {isUserPremium && <glyphs.PREMIUM_CROWN />}
              {formatMessage({ id: plan.nameId })}
            </>
          )
        }
        background={isUserB2C ? CONSUMER_BACKGROUND : plan?.background}
        isLoading={isUnsubscribing || fetchUserOffer === RequestStatus.LOADING}
        dropdownOptions={isUserPremium && status === OfferStatus.ACTIVE ? [unsubscribeOption] : []}
      />
      <ModalsPremiumPlan
        isOpen={isModalOpen}
        type={PremiumModalType.UNSUBSCRIBE}
        loading={isUnsubscribing}
        onRequestClose={() => !isUnsubscribing && setIsModalOpen(false)}
        onSubmit={unsubscribe}
      />
    </>
  );
}
