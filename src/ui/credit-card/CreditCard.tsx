import check from '@material-design-icons/svg/round/check.svg?raw';
import { type KeyboardEvent, type MouseEvent, type ReactNode, useRef } from 'react';
import { IconButton } from '../button/IconButton.tsx';
import { classNames } from '../classNames.ts';
import { createGlyph } from '../glyphs/createGlyph.tsx';
import { MoreGlyph } from '../glyphs/glyphs.ts';
import { useUiLabels } from '../labels/UiLabels.tsx';
import { Lozenge } from '../lozenge/Lozenge.tsx';
import { Menu } from '../menu/Menu.tsx';
import type { MenuItemProps } from '../menu/MenuItem.tsx';
import styles from './CreditCard.module.css';
import { renderCardBrandImage, renderWalletImage } from './cardImages.tsx';
import { isCardExpired, maskCardNumber } from './cardTexts.ts';

const CheckGlyph = createGlyph(check);

type Props = {
  /** The brand as the payment service writes it. */
  cardType?: string;
  last4: string;
  expiry: { month: string; year: string };
  texts: { default: string; expired: string };
  isDefault?: boolean;
  showDefaultCardLozenge?: boolean;
  isSelected?: boolean;
  /** With it, the card is a button. A selection by keyboard passes no event. */
  onClick?: (isSelected: boolean, event?: MouseEvent) => void;
  actions?: MenuItemProps[];
  variant?: 'variant01' | 'variant02';
  size?: 'small';
  /** "GOOGLE" or "APPLE". */
  walletType?: string;
  children?: ReactNode;
};

export function CreditCard({
  cardType,
  last4,
  expiry,
  texts,
  isDefault = false,
  showDefaultCardLozenge = false,
  isSelected = false,
  onClick,
  actions = [],
  variant,
  size,
  walletType,
  children,
}: Props) {
  const labels = useUiLabels();
  const actionsRef = useRef<HTMLDivElement>(null);
  const isExpired = isCardExpired(expiry);

  const buttonProps = onClick && {
    role: 'button',
    tabIndex: 0,
    onClick: (event: MouseEvent) => {
      if (!actionsRef.current?.contains(event.target as Node)) onClick(isSelected, event);
    },
    onKeyDown: (event: KeyboardEvent) => {
      const isCharacter = event.key === 'Enter' || event.key.length === 1;
      if (event.target !== event.currentTarget || !isCharacter || event.ctrlKey || event.metaKey) return;
      event.preventDefault();
      onClick(isSelected);
    },
  };

  return (
    <div
      {...buttonProps}
      className={classNames(
        styles.card,
        variant && styles[variant],
        onClick && styles.clickable,
        isSelected && styles.selected,
        size && styles[size],
      )}
    >
      {isExpired && (
        <Lozenge
          colorScheme="red"
          className={styles.lozenge}
          data-testid="expired-lozenge"
          text={texts.expired.toUpperCase()}
        />
      )}
      {isDefault && showDefaultCardLozenge && !isExpired && (
        <Lozenge
          colorScheme="white"
          className={styles.lozenge}
          data-testid="default-lozenge"
          text={texts.default.toUpperCase()}
        />
      )}
      {isSelected && (
        <span className={styles.tick}>
          <CheckGlyph />
        </span>
      )}
      {actions.length > 0 && (
        <div ref={actionsRef} className={styles.actions}>
          <Menu gutter={2} placement="bottom-end">
            <Menu.Trigger>
              <IconButton colorScheme="black" aria-label={`${labels.more} ${last4}`}>
                <MoreGlyph />
              </IconButton>
            </Menu.Trigger>
            <Menu.Content>
              {actions.map((action, position) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the actions have no ids, and never change their order.
                <Menu.Item key={position} {...action} />
              ))}
            </Menu.Content>
          </Menu>
        </div>
      )}
      <div className={styles.information}>
        <div className={styles.number}>{maskCardNumber(last4)}</div>
        <div className={styles.expiry}>{`${expiry.month} / ${expiry.year}`}</div>
      </div>
      <div className={styles.images}>
        <span className={styles.wallet}>{renderWalletImage(walletType)}</span>
        <span className={styles.brand}>{renderCardBrandImage(cardType)}</span>
      </div>
      {children}
    </div>
  );
}
CreditCard.displayName = 'CreditCard';
