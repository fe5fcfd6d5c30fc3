/*
 * Draws one voicemail as a row of the side list, with the caller, the time, the length and a mark
 * while it has not been listened to. The parent passes the voicemail and the search text, while
 * contact, category and the active state come from the store. A click only writes the id to the
 * store, and the row then learns through its own selector that it is active.
 */
import { memo } from 'react';
import { useIntl } from 'react-intl';
import { getContactAvatar } from '#components/avatar/getContactAvatar.ts';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { SideBarListItem } from '#components/page-kit/SideBarListItem.tsx';
import { SideBarListItemType } from '#components/page-kit/SideBarListItemType.ts';
import { useListItemTimeLabel } from '#components/time-labels/useListItemTimeLabel.ts';
import { selectDisplayCategoryById } from '#core/categories/selectors.ts';
import { getPhoneNumberDisplayLabel } from '#core/contacts/labels.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { formatAudioDuration } from '#core/dates.ts';
import { selectActiveVoicemailId } from '#core/messages/voicemails/selectors.ts';
import { setActiveVoicemailId } from '#core/messages/voicemails/state.ts';
import type { Voicemail } from '#core/messages/voicemails/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import styles from './VoicemailsListItem.module.css';

type Props = { voicemail: Voicemail; searchTerm: string };

/**
 * `memo` skips a render while both props keep their identity. Changes in the store still get
 * through, by way of the hooks inside.
 */
export const VoicemailsListItem = memo(function VoicemailsListItem({ voicemail, searchTerm }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // The default covers a missing length only, not `null`.
  const { id, callingPartyPhone, categoryId, created, listened, audioLength = 0 } = voicemail;
  const category = useAppSelector(selectDisplayCategoryById(categoryId));
  const contact = useAppSelector(selectContactByPhoneNumber(callingPartyPhone));
  // Comparing inside the selector gives a boolean, so a new choice changes this value just for the
  // row that loses the mark and the row that gains it.
  const isActive = useAppSelector((state) => selectActiveVoicemailId(state) === id);
  const time = useListItemTimeLabel(created);
  const clirText = formatMessage({ id: 'App.clir_calling_line_identification_restriction' });

  // `backgroundColor` stands after the spread, so the category's colour wins over one from the
  // avatar.
  return (
    <SideBarListItem
      type={SideBarListItemType.VOICEMAILS}
      title={getPhoneNumberDisplayLabel({ phoneNumberOrEmpty: callingPartyPhone, contact, clirText })}
      phoneNumber={callingPartyPhone}
      searchTerm={searchTerm}
      time={time}
      avatarProps={{ ...getContactAvatar(contact), backgroundColor: category?.color }}
      hasNotification={!listened}
      isActive={isActive}
      onClick={() => dispatch(setActiveVoicemailId(id))}
    >
      <span className={styles.length}>
        <IconCommon name={IconName.VOICEMAIL} size={IconSize.TINY} />
        {formatAudioDuration(audioLength)}
      </span>
    </SideBarListItem>
  );
});
