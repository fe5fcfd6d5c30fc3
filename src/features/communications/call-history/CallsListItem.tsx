import { memo } from 'react';
import { useIntl } from 'react-intl';
import { getContactAvatar } from '#components/avatar/getContactAvatar.ts';
import { SideBarListItem } from '#components/page-kit/SideBarListItem.tsx';
import { SideBarListItemType } from '#components/page-kit/SideBarListItemType.ts';
import { useListItemTimeLabel } from '#components/time-labels/useListItemTimeLabel.ts';
import { isFraudCall, isMissedCall } from '#core/calls/callOutcome.ts';
import { setActiveCallLogId } from '#core/calls/state.ts';
import type { CallLog } from '#core/calls/types.ts';
import { selectDisplayCategoriesById } from '#core/categories/selectors.ts';
import { getPhoneNumberDisplayLabel, getPhoneTypeLabel } from '#core/contacts/labels.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { CallDirectionIcon } from './CallDirectionIcon.tsx';
import { CallKind } from './CallKind.tsx';
import { CallMarks } from './CallMarks.tsx';
import styles from './CallsListItem.module.css';

type Props = { callLog: CallLog; searchTerm: string; isActive: boolean };

export const CallsListItem = memo(function CallsListItem({ callLog, searchTerm, isActive }: Props) {
  const { id, secondPartyPhone: phoneNumber, categoryId, startedAt } = callLog;
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const contact = useAppSelector(selectContactByPhoneNumber(phoneNumber));
  const color = useAppSelector((state) => selectDisplayCategoriesById(state)[categoryId]?.color);
  const time = useListItemTimeLabel(startedAt);
  const clirText = formatMessage({ id: 'App.clir_calling_line_identification_restriction' });

  return (
    <SideBarListItem
      type={isMissedCall(callLog) ? SideBarListItemType.CALLS_MISSED : SideBarListItemType.CALLS}
      phoneNumber={phoneNumber}
      title={getPhoneNumberDisplayLabel({ phoneNumberOrEmpty: phoneNumber, contact, clirText })}
      time={time}
      searchTerm={searchTerm}
      isActive={isActive}
      avatarProps={{ ...getContactAvatar(contact), backgroundColor: color, hasSpamIcon: isFraudCall(callLog) }}
      onClick={() => dispatch(setActiveCallLogId(id))}
    >
      <span className={styles.line}>
        <CallDirectionIcon callLog={callLog} />
        <span className={styles.kind}>
          <CallKind callLog={callLog}>
            {getPhoneTypeLabel(phoneNumber, contact) || formatMessage({ id: 'Universal.PhoneTypes.unknown' })}
          </CallKind>
        </span>
        <CallMarks callLog={callLog} />
      </span>
    </SideBarListItem>
  );
});
