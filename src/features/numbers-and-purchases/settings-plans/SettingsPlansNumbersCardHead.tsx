/*
 * Renders the head of a number's card, with its name, phone number, status badge, notices and
 * menu. The menu options only record which dialog is wanted; the dialogs for unsubscribing and
 * deleting, rendered here as well, do the work and report back through onRequestClose. An expired
 * number changes the background and gets a notice that may offer to subscribe again.
 */
import { type ReactNode, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { Info } from '#components/info/Info.tsx';
import { selectExpiredCategoryColor } from '#core/categories/selectors.ts';
import { type Category, PlanStatus } from '#core/categories/types.ts';
import { formatShortDate } from '#core/dates.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Badge } from '#ui/badge/Badge.tsx';
import { CategoryExpiredBadge } from '../cards/CategoryBadge.tsx';
import { useExpiredCategory } from '../cards/useExpiredCategory.ts';
import { ModalsDeleteCategory } from './ModalsDeleteCategory.tsx';
import { ModalsUnsubscribeNumber } from './ModalsUnsubscribeNumber.tsx';
import cardStyles from './PlanDetailsCard.module.css';
import { type PlanCardOption, PlanDetailsCardHead, UnsubscribeGlyph } from './PlanDetailsCard.tsx';
import styles from './SettingsPlansNumbersCardHead.module.css';

export function SettingsPlansNumbersCardHead({ category }: { category: Category }) {
  const { formatMessage } = useIntl();
  const { isUserB2C } = useUserCapabilities();
  const expiredColor = useAppSelector(selectExpiredCategoryColor);
  // One value instead of two flags, so the two dialogs can never be open together. Undefined means
  // that both are closed.
  const [openModal, setOpenModal] = useState<'unsubscribe' | 'delete'>();
  const { number, planStatus, expirationDate, cancellationAllowed } = category.virtualPhoneNumber;
  // Both flags come from the same status, so at most one of the two badges and notices shows.
  const isExpired = planStatus === PlanStatus.EXPIRED;
  const isCancelled = planStatus === PlanStatus.SUBSCRIPTION_CANCELLED;
  // Shared by both dialogs. Closing either one clears the same state.
  const modalProps = { categoryId: category.id, onRequestClose: () => setOpenModal(undefined) };

  const unsubscribeOption: PlanCardOption = {
    label: formatMessage({ id: 'Categories.unsubscribe' }),
    icon: <UnsubscribeGlyph />,
    onClick: () => setOpenModal('unsubscribe'),
  };
  const deleteOption: PlanCardOption = {
    label: formatMessage({ id: 'Categories.btn_delete_number' }),
    icon: <glyphs.DELETE />,
    colorScheme: 'destructive',
    onClick: () => setOpenModal('delete'),
  };
  // Deleting is always among the options, while unsubscribing depends on cancellationAllowed,
  // which comes with the number and is not derived from the status here.
  const options = cancellationAllowed ? [unsubscribeOption, deleteOption] : [deleteOption];

  // Users who are not B2C get an empty list, and the head then renders no menu at all. The notice
  // of a cancelled number also needs an expiration date, since its sentence is built around it;
  // without one just the badge remains.
  return (
    <PlanDetailsCardHead
      title={category.name}
      background={isExpired ? expiredColor : category.color}
      dropdownOptions={isUserB2C ? options : []}
    >
      <div className={styles.number}>
        {formatPhoneNumber(number)}
        {isExpired && <CategoryExpiredBadge />}
        {isCancelled && (
          <Badge size="small" variant="solid" colorScheme="black">
            <FormattedMessage id="Categories.cancelled" />
          </Badge>
        )}
      </div>
      {isExpired && <ExpiryNotice category={category} />}
      {isCancelled && expirationDate && (
        <Notice>
          <FormattedMessage id="Categories.cancelled_description" values={{ date: formatShortDate(expirationDate) }} />
        </Notice>
      )}
      <ModalsUnsubscribeNumber isOpen={openModal === 'unsubscribe'} {...modalProps} />
      <ModalsDeleteCategory isOpen={openModal === 'delete'} {...modalProps} />
    </PlanDetailsCardHead>
  );
}

/**
 * Gives the expiry and the cancellation notice the same look.
 */
const Notice = ({ children }: { children: ReactNode }) => (
  <Info iconSize={IconSize.TINY} className={styles.notice} classNameIcon={styles.noticeIcon}>
    {children}
  </Info>
);

/**
 * A component of its own so that useExpiredCategory runs only for expired numbers; a hook could
 * not be called conditionally in the head. The button to subscribe again appears only if the hook
 * allows it.
 */
function ExpiryNotice({ category }: { category: Category }) {
  const { description, canResubscribe, resubscribe } = useExpiredCategory(category);
  return (
    <Notice>
      {description}{' '}
      {canResubscribe && (
        <button type="button" className={cardStyles.link} onClick={resubscribe}>
          <FormattedMessage id="Categories.expired_button_b2c" />
        </button>
      )}
    </Notice>
  );
}
