import { parsePhoneNumber } from '#core/phone/phoneNumbers.ts';

type Options<Card> = {
  cards: Card[];
  /** The country assumed for a number without "+". */
  countryCode: string;
};

/** Writes the numbers for the eye, and leaves out the cards that have none. */
export const formatPhoneNumberCards = <Card extends { phoneNumber: string }>({ cards, countryCode }: Options<Card>) =>
  cards
    .filter(({ phoneNumber }) => phoneNumber)
    .map((card) => ({
      ...card,
      phoneNumber: parsePhoneNumber(card.phoneNumber, countryCode)?.formatInternational() ?? card.phoneNumber,
    }));
