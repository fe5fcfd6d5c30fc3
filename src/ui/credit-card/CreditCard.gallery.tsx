import { useState } from 'react';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { CreditCard } from './CreditCard.tsx';
import { CARD_BRAND_IMAGES, renderCardBrandImage, renderWalletImage } from './cardImages.tsx';

const card = {
  last4: '4242',
  expiry: { month: '03', year: '2099' },
  texts: { default: 'Default', expired: 'Expired' },
};

function CreditCardGallery() {
  const [isSelected, setIsSelected] = useState(true);
  return (
    <>
      <GalleryRow label="Variants">
        <CreditCard {...card} cardType="Visa" isDefault showDefaultCardLozenge />
        <CreditCard {...card} cardType="Mastercard" variant="variant01" walletType="GOOGLE" />
        <CreditCard {...card} cardType="American Express" variant="variant02" walletType="APPLE" />
      </GalleryRow>
      <GalleryRow label="Small: to choose, with actions, expired">
        <CreditCard
          {...card}
          cardType="Maestro"
          size="small"
          variant="variant01"
          isSelected={isSelected}
          onClick={(wasSelected) => setIsSelected(!wasSelected)}
        />
        <CreditCard
          {...card}
          cardType="JCB"
          size="small"
          variant="variant02"
          isDefault
          showDefaultCardLozenge
          actions={[{ children: 'Set as default card' }, { children: 'Remove card', colorScheme: 'destructive' }]}
        />
        <CreditCard
          {...card}
          cardType="Diners Club International"
          size="small"
          variant="variant02"
          expiry={{ month: '12', year: '2020' }}
        />
      </GalleryRow>
      <GalleryRow label="Marks" dark>
        {Object.keys(CARD_BRAND_IMAGES).map((brand) => (
          <span key={brand}>{renderCardBrandImage(brand)}</span>
        ))}
        {renderWalletImage('GOOGLE')}
        {renderWalletImage('APPLE')}
      </GalleryRow>
    </>
  );
}

export default { title: 'CreditCard', render: CreditCardGallery } satisfies GallerySection;
