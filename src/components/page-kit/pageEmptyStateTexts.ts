import type { MessageId } from '#core/intl.ts';
import type { PageEmptyStateType } from './PageEmptyStateType.ts';

type TextIds = Partial<Record<PageEmptyStateType, MessageId>>;

/** A premium plan reads like a business account. */
const getVariant = (isUserB2B: boolean, isUserPremium: boolean) => (isUserB2B || isUserPremium ? 'b2b' : 'b2c');

function findTextId(ids: TextIds, type: PageEmptyStateType): MessageId {
  const id = ids[type];
  if (!id) throw new Error('ERROR');
  return id;
}

type GetTextId = (type: PageEmptyStateType, isUserB2B: boolean, isUserPremium: boolean) => MessageId;

export const getPageEmptyStateTitleId: GetTextId = (type, isUserB2B, isUserPremium) =>
  findTextId(
    {
      calls: `PageEmptyState.Calls.title_${getVariant(isUserB2B, isUserPremium)}`,
      messages: 'PageEmptyState.Messages.title',
      messages_landline_numbers: 'PageEmptyState.Messages.title_landline_numbers',
      voicemails: 'PageEmptyState.Voicemails.title',
      contacts: 'PageEmptyState.Contacts.title',
    },
    type,
  );

export const getPageEmptyStateDescriptionId: GetTextId = (type, isUserB2B, isUserPremium) =>
  findTextId(
    {
      calls: `PageEmptyState.Calls.description_${getVariant(isUserB2B, isUserPremium)}`,
      messages: 'PageEmptyState.Messages.description',
      messages_landline_numbers: 'PageEmptyState.Messages.description_landline_numbers',
      voicemails: 'PageEmptyState.Voicemails.description',
      contacts: 'PageEmptyState.Contacts.description',
    },
    type,
  );

/** Pages of other kinds bring a button of their own. */
export const getPageEmptyStateButtonLabelId: GetTextId = (type, isUserB2B, isUserPremium) =>
  findTextId(
    {
      calls: `PageEmptyState.Calls.button_${getVariant(isUserB2B, isUserPremium)}`,
      messages: 'PageEmptyState.Messages.button',
      contacts: 'PageEmptyState.Contacts.button',
    },
    type,
  );
