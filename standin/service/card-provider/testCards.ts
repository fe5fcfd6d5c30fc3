type TestCard = {
  /** The card is saved at once. */
  needsNoConfirmation?: true;
  /** The bank's response code, given before the confirmation. */
  refusesAdditionWith?: string;
  /** The bank's response code, given for each purchase. */
  declinesWith?: string;
  /** The country of a card that is not from the user's own. */
  country?: string;
};

export const WALLET_CARD_NUMBER = '4999000000000006';

const TEST_CARDS: Partial<Record<string, TestCard>> = {
  '0001': { needsNoConfirmation: true },
  '0003': { declinesWith: '20051' },
  '0004': { country: 'DE' },
  '0005': { refusesAdditionWith: '20062' },
};

/** The last four digits decide what a card does. Any card without an entry asks for a confirmation, and pays. */
export const getCardBehaviour = ({ last4 }: { last4: string }): TestCard => TEST_CARDS[last4] ?? {};
