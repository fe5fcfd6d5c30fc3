/*
 * Lists blocked contacts and blocked numbers in two sections of the same shape, each of which can
 * unblock an entry or load its list again. Both read entries and statuses from the store and
 * dispatch operations that change it, so the lists follow the store and no copy is kept here. The
 * numbers are also refreshed at mount; the contacts are not.
 */
import { useEffect } from 'react';
import { PageSettingsWrapper } from '#components/page-settings/PageSettingsWrapper.tsx';
import { loadAllContacts } from '#core/contacts/loadContacts.ts';
import { toggleContactBlocked } from '#core/contacts/operations.ts';
import { changeNumberBlock } from '#core/contacts/privacy/changeNumberBlock.ts';
import { loadBlockedNumbers, refreshBlockedNumbers } from '#core/contacts/privacy/operations.ts';
import { selectBlockedNumbers, selectPrivacyStatuses } from '#core/contacts/privacy/selectors.ts';
import { selectBlockedContacts, selectContactsStatuses } from '#core/contacts/selectors.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { BlockedSection } from './settings/blocked/BlockedSection.tsx';

const BlockedSectionAnchor = { BLOCKED_NUMBERS: '#blocked-numbers', BLOCKED_CONTACTS: '#blocked-contacts' } as const;

/**
 * Shared by actions the user has started, whose failure has to be seen.
 */
const tellFailure = (error: unknown) => handleApiError({ error });

export default function SettingsBlockedPage() {
  return (
    <PageSettingsWrapper>
      <SettingsBlockedContacts />
      <SettingsBlockedNumbers />
    </PageSettingsWrapper>
  );
}

function SettingsBlockedContacts() {
  const dispatch = useAppDispatch();
  const contacts = useAppSelector(selectBlockedContacts);
  const { fetchContacts, toggleBlockContact } = useAppSelector(selectContactsStatuses);

  // The contact's key serves as the entry's id and comes back through onUnblock, so it must be the
  // value toggleContactBlocked expects. That operation is a toggle: it unblocks here because only
  // blocked contacts are listed.
  return (
    <BlockedSection
      anchor={BlockedSectionAnchor.BLOCKED_CONTACTS}
      titleId="Settings.Blocked.title_contacts"
      emptyId="Settings.Blocked.empty_contacts"
      status={fetchContacts}
      entries={contacts.map(({ key, displayName }) => ({ id: key, name: displayName }))}
      isUnblocking={toggleBlockContact === RequestStatus.LOADING}
      onRetry={() => void dispatch(loadAllContacts()).catch(tellFailure)}
      onUnblock={(id) => void dispatch(toggleContactBlocked(id)).catch(tellFailure)}
    />
  );
}

function SettingsBlockedNumbers() {
  const dispatch = useAppDispatch();
  const numbers = useAppSelector(selectBlockedNumbers);
  // Each operation has one status for the whole list, so isUnblocking applies to the section and
  // not to a single number.
  const { fetchBlockedNumbers, unblockNumber } = useAppSelector(selectPrivacyStatuses);

  // Another device may have blocked a number. Until the answer, or without one, the known list shows.
  useEffect(() => void dispatch(refreshBlockedNumbers()).catch(() => {}), [dispatch]);

  // The raw number is the id and only the name is formatted: 33612345678 is shown as +33 6 12 34
  // 56 78, but goes back to changeNumberBlock as the raw digits. Retry uses loadBlockedNumbers and
  // reports a failure, unlike the silent refresh at mount.
  return (
    <BlockedSection
      anchor={BlockedSectionAnchor.BLOCKED_NUMBERS}
      titleId="Settings.Blocked.title"
      emptyId="Settings.Blocked.empty"
      status={fetchBlockedNumbers}
      entries={numbers.map((number) => ({ id: number, name: formatPhoneNumber(number) }))}
      isUnblocking={unblockNumber === RequestStatus.LOADING}
      onRetry={() => void dispatch(loadBlockedNumbers()).catch(tellFailure)}
      onUnblock={(number) => void dispatch(changeNumberBlock(number, 'unblock'))}
    />
  );
}
