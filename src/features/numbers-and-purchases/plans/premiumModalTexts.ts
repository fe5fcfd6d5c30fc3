/*
 * Turns a kind of premium dialog into its finished, translated texts. The caller hands in
 * formatMessage, so no hook is used here and the function can be called from anywhere. The type
 * decides which texts exist, and the period chooses between the monthly and yearly wordings.
 */
import type { IntlShape } from 'react-intl';
import { formatPrice } from '#core/billing/formatPrice.ts';
import type { MessageId } from '#core/intl.ts';
import { PremiumModalType } from './PremiumModalType.ts';

type Options = {
  formatMessage: IntlShape['formatMessage'];
  type: PremiumModalType;
  currencyCode: string;
  /** The price of the chosen period, formatted. */
  price?: string;
  /** In months. */
  period: number;
};

/**
 * The title and the description exist for every type. INFO has nothing more, and only UNSUBSCRIBE
 * has a text for cancelling; a field left out means that the dialog has no such text.
 */
type PremiumModalTexts = {
  title: string;
  description: string;
  infoBox?: string;
  footerTitle?: string;
  footerPrice?: string;
  cancelButton?: string;
  confirmButton?: string;
};

export function getPremiumModalTexts(options: Options): PremiumModalTexts {
  const { formatMessage, type, currencyCode, price = '', period } = options;
  // Values that are passed in replace the default ones altogether, so a message given a period
  // gets no price unless it is passed too.
  const text = (id: MessageId, values: Record<string, string> = { price }) => formatMessage({ id }, values);
  // Only a period of 1 is monthly; 12 and any other length take the yearly wording.
  const isMonthly = period === 1;

  // There is no default branch: if a type is added to PremiumModalType without a case here, strict
  // type checking reports a path that returns nothing.
  switch (type) {
    case PremiumModalType.INFO:
      return { title: text('ModalPremiumPlan.Info.title'), description: text('ModalPremiumPlan.Info.description') };
    // The footer shows a price of zero in the currency of the plan. The length of the trial
    // follows the period: 1 gives a week, 12 gives a month. That word is translated first and then
    // put into the label of the button.
    case PremiumModalType.TRIAL:
      return {
        title: `${text('ModalPremiumPlan.Trial.title')} 🚀`,
        description: text('ModalPremiumPlan.Trial.description'),
        infoBox: text('ModalPremiumPlan.Trial.info_box'),
        footerTitle: text(`ModalPremiumPlan.Trial.footer_title_${isMonthly ? 'monthly' : 'yearly'}`),
        footerPrice: text('ModalPremiumPlan.Trial.footer_price_info', {
          price: formatPrice({ price: 0, currencyCode }),
        }),
        confirmButton: text('ModalPremiumPlan.Trial.button_confirm', {
          period: text(`ModalPremiumPlan.Trial.period_one_${isMonthly ? 'week' : 'month'}`),
        }),
      };
    case PremiumModalType.UPGRADE:
      return {
        title: `${text('ModalPremiumPlan.Upgrade.title')} 🚀`,
        description: text('ModalPremiumPlan.Upgrade.description'),
        footerTitle: text('ModalPremiumPlan.Upgrade.footer_title'),
        footerPrice: text(`ModalPremiumPlan.Upgrade.footer_price_${isMonthly ? 'monthly' : 'yearly'}`),
        confirmButton: text('ModalPremiumPlan.Upgrade.button_confirm'),
      };
    case PremiumModalType.UNSUBSCRIBE:
      return {
        title: text('ModalPremiumPlan.Unsubscribe.title'),
        description: text('ModalPremiumPlan.Unsubscribe.description'),
        infoBox: text('ModalPremiumPlan.Unsubscribe.info_box'),
        cancelButton: text('ModalPremiumPlan.Unsubscribe.button_cancel'),
        confirmButton: text('ModalPremiumPlan.Unsubscribe.button_confirm'),
      };
  }
}
