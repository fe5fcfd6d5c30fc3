import americanExpress from './images/american-express.svg';
import applePay from './images/apple-pay.svg';
import dinersClubInternational from './images/diners-club-international.svg';
import discover from './images/discover.svg';
import googlePay from './images/google-pay.svg';
import jcb from './images/jcb.svg';
import maestro from './images/maestro.svg';
import mastercard from './images/mastercard.svg';
import unionPay from './images/unionpay.svg';
import visa from './images/visa.svg';

/** By the brand's name in lower case and without blanks. */
export const CARD_BRAND_IMAGES: Partial<Record<string, string>> = {
  americanexpress: americanExpress,
  amex: americanExpress,
  dinersclubinternational: dinersClubInternational,
  discover,
  jcb,
  mastercard,
  maestro,
  unionpay: unionPay,
  visa,
};

export const WALLET_IMAGES: Partial<Record<string, string>> = { GOOGLE: googlePay, APPLE: applePay };

const normaliseCardBrand = (brand: string) => brand.toLowerCase().replace(/\s/g, '');

export const renderCardBrandImage = (brand = '') => renderImage(CARD_BRAND_IMAGES[normaliseCardBrand(brand)], brand);

export const renderWalletImage = (wallet = '') => renderImage(WALLET_IMAGES[wallet], wallet);

const renderImage = (source: string | undefined, name: string) => (source ? <img src={source} alt={name} /> : null);
