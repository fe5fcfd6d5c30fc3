/*
 * Builds a radio group whose entries differ only in their logos. `createItem` binds a set of logos
 * to the shared item component, and the results hang on `PaymentMethodSelector` as its parts. No
 * choice is stored here: the caller passes `checked` and the handlers, which go on to the `Radio`,
 * while the item styles itself by `checked` and `disabled`.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Alert } from '../alert/Alert.tsx';
import { classNames } from '../classNames.ts';
import { CARD_BRAND_IMAGES, WALLET_IMAGES } from '../credit-card/cardImages.tsx';
import { Radio } from '../radio/Radio.tsx';
import styles from './PaymentMethodSelector.module.css';

/** The ways to pay, under each other. */
export function PaymentMethodSelector({ className, ...others }: ComponentProps<'div'>) {
  // The role stands before the spread, so a caller can replace it; the class is joined instead.
  return <div role="radiogroup" {...others} className={classNames(styles.group, className)} />;
}

type ItemProps = ComponentProps<'input'> & {
  label: ReactNode;
  /** Logos by their names. */
  icons: Partial<Record<string, string>>;
  /** Says why the method cannot be chosen. */
  disabledText?: string;
  iconsWrapperClassName?: string;
  iconClassName?: string;
};

/**
 * `className` styles the box around the whole entry, not the radio. The default `name` stands
 * before the spread, so that a second selector on the page can be given its own. The alert depends
 * on `disabledText` alone, whether or not `disabled` is set.
 */
function PaymentMethodSelectorItem({
  label,
  icons,
  disabledText,
  className,
  iconsWrapperClassName,
  iconClassName,
  children,
  ...radioProps
}: ItemProps) {
  const logos = Object.entries(icons);
  return (
    <div className={classNames(styles.item, radioProps.checked && styles.chosen, className)}>
      <Radio
        name="payment-method-selector-item"
        {...radioProps}
        className={classNames(styles.radio, radioProps.disabled && styles.faded)}
      >
        {label}
        {logos.length > 0 && (
          <span className={classNames(styles.logos, iconsWrapperClassName)} aria-hidden="true">
            {logos.map(([name, source]) => (
              <img key={name} src={source} alt={name} className={iconClassName} />
            ))}
          </span>
        )}
      </Radio>
      {disabledText && (
        <Alert colorScheme="warning" variant="translucent" className={styles.alert}>
          {disabledText}
        </Alert>
      )}
      {children && <div className={classNames(styles.content, radioProps.disabled && styles.faded)}>{children}</div>}
    </div>
  );
}

/**
 * Call this at module level: a component created during a render would be a new type each time,
 * and React would mount its radio anew.
 */
const createItem = (icons: ItemProps['icons']) => (props: Omit<ItemProps, 'icons'>) => (
  <PaymentMethodSelectorItem {...props} icons={icons} />
);

const CARD_BRANDS = ['americanexpress', 'dinersclubinternational', 'discover', 'jcb', 'mastercard', 'unionpay', 'visa'];

PaymentMethodSelector.CreditCard = createItem(
  Object.fromEntries(CARD_BRANDS.map((brand) => [brand, CARD_BRAND_IMAGES[brand]])),
);
PaymentMethodSelector.GooglePay = createItem({ googlepay: WALLET_IMAGES.GOOGLE });
PaymentMethodSelector.ApplePay = createItem({ applepay: WALLET_IMAGES.APPLE });
