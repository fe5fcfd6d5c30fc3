import type { Language, MessageId } from '#core/intl.ts';

/** How each language is offered; the flag is that of a country. */
export const LANGUAGE_LABELS: Record<Language, { nameId: MessageId; flag: string }> = {
  EN: { nameId: 'Universal.Languages.en', flag: 'GB' },
  FR: { nameId: 'Universal.Languages.fr', flag: 'FR' },
};
