import { parseLocalNumber } from '#core/phone/phoneNumbers.ts';

type Options<Card> = {
  cards: Card[];
  /** The country assumed for a number without "+". */
  countryCode: string;
};

/** Formats the numbers for display, and drops the cards without a number. */
export const formatPhoneNumberCards = <Card extends { phoneNumber: string }>({ cards, countryCode }: Options<Card>) =>
  cards
    .filter(({ phoneNumber }) => phoneNumber)
    .map((card) => ({
      ...card,
      phoneNumber: parseLocalNumber(card.phoneNumber, countryCode)?.formatInternational() ?? card.phoneNumber,
    }));
