import { useState } from 'react';
import { useIntl } from 'react-intl';
import { InfoBoxSimple } from '#components/info/InfoBoxSimple.tsx';
import { ModalBody } from '#components/modals/ModalBody.tsx';
import { ModalCore } from '#components/modals/ModalCore.tsx';
import { ModalFooter } from '#components/modals/ModalFooter.tsx';
import { ModalHeader } from '#components/modals/ModalHeader.tsx';
import { ModalSize } from '#components/modals/ModalSize.ts';
import { choosePremiumPlanPeriod } from '#core/billing/plans-and-offers/premiumPrices.ts';
import { selectSelectedPremiumPlan } from '#core/billing/plans-and-offers/selectors.ts';
import { useFormattedPremiumPlans } from '#core/billing/plans-and-offers/useFormattedPremiumPlans.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Button } from '#ui/button/Button.tsx';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import styles from './ModalsPremiumPlan.module.css';
import { PremiumFeatureList } from './PremiumFeatureList.tsx';
import { PremiumModalType } from './PremiumModalType.ts';
import { PremiumPlanSelector } from './PremiumPlanSelector.tsx';
import { getPremiumModalTexts } from './premiumModalTexts.ts';

type Props = {
  isOpen: boolean;
  type: PremiumModalType;
  /** True while the confirmed action runs. The buttons do nothing meanwhile. */
  loading?: boolean;
  onRequestClose?: () => void;
  /** The chosen period is already in the store when this is called. */
  onSubmit?: () => void;
};

/** Lists the features of Premium, to a user who may buy it, try it or give it up. */
export function ModalsPremiumPlan({ isOpen, ...contentProps }: Props) {
  return (
    <ModalCore isOpen={isOpen} size={ModalSize.XXL} onRequestClose={contentProps.onRequestClose}>
      <Content {...contentProps} />
    </ModalCore>
  );
}

function Content({ type, loading = false, onRequestClose, onSubmit }: Omit<Props, 'isOpen'>) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { isUserB2B } = useUserCapabilities();
  const { month: selectedPeriod, currencyCode } = useAppSelector(selectSelectedPremiumPlan);
  const [chosenPeriod, setChosenPeriod] = useState<number>();

  const isTrial = type === PremiumModalType.TRIAL;
  const isOffer = isTrial || type === PremiumModalType.UPGRADE;
  const plans = useFormattedPremiumPlans().filter(({ trialAvailable }) => !isTrial || trialAvailable);
  // The selected plan may have no trial. "Free trial" must then lead to a plan that has one.
  const plan = plans.find(({ month }) => month === (chosenPeriod ?? selectedPeriod)) ?? plans[0];
  const period = plan?.month ?? selectedPeriod;
  const texts = getPremiumModalTexts({ formatMessage, type, currencyCode, price: plan?.price, period });

  function confirm() {
    dispatch(choosePremiumPlanPeriod(period));
    onSubmit?.();
  }

  return (
    <Dialog>
      <ModalHeader
        title={texts.title}
        className={styles.header}
        isCloseButtonDisabled={loading}
        onCloseButtonClick={() => onRequestClose?.()}
      />
      <ModalBody className={styles.body}>
        <p>{texts.description}</p>
        {isOffer && plans.length === 2 && (
          <PremiumPlanSelector plans={plans} selectedPeriod={period} setSelectedPeriod={setChosenPeriod} />
        )}
        {type === PremiumModalType.UNSUBSCRIBE && <InfoBoxSimple>{texts.infoBox}</InfoBoxSimple>}
        <PremiumFeatureList />
        {isTrial && <p className={styles.note}>{texts.infoBox}</p>}
      </ModalBody>
      {texts.confirmButton && (
        <ModalFooter>
          {isOffer && (
            <div className={styles.offer}>
              <span>{texts.footerTitle}</span>
              <strong className={styles.price}>{texts.footerPrice}</strong>
            </div>
          )}
          {texts.cancelButton && (
            <Button variant="ghost" colorScheme="black" size="large" disabled={loading} onClick={onRequestClose}>
              {texts.cancelButton}
            </Button>
          )}
          <Button colorScheme={isUserB2B ? 'brand-b2b' : 'brand-b2c'} size="large" loading={loading} onClick={confirm}>
            {texts.confirmButton}
          </Button>
        </ModalFooter>
      )}
    </Dialog>
  );
}
