/*
 * Turns the flags of a number into short lines, in the order of the array. Each entry pairs a
 * message with its condition, and an entry whose condition is false or undefined draws nothing. To
 * add a hint, add an entry with a message id of its own, since the id is also the React key.
 */
import { useIntl } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { testIds } from '#core/testIds.ts';
import { CategoryCommonInfoListItem } from './CategoryCommonInfoListItem.tsx';

type Props = {
  callEnabled: boolean;
  messageEnabled: boolean;
  voicemailEnabled: boolean;
  isPrivate?: boolean;
  isLandlineNumber: boolean;
  isScheduleTimezoneDifferent: boolean;
  isInGreetingsForwardList?: boolean;
};

type Line = { id: MessageId; isShown?: boolean; isWarning?: boolean; testId?: string };

/** One line for each way in which the number differs from one that is simply on. */
export function CategoryCommonInfoList(number: Props) {
  const { formatMessage } = useIntl();
  // Calls off with voicemail on gives the call routing line; with voicemail off too, it gives the
  // lines for calls off and voicemail off. A landline number gets its own line instead of the one
  // about messages.
  const lines: Line[] = [
    { id: 'Category.Scheduling.timezone_change', isShown: number.isScheduleTimezoneDifferent, isWarning: true },
    { id: number.voicemailEnabled ? 'Categories.call_routing' : 'Categories.call_off', isShown: !number.callEnabled },
    { id: 'Categories.message_off', isShown: !number.messageEnabled && !number.isLandlineNumber },
    { id: 'Categories.landline_number_info', isShown: number.isLandlineNumber },
    { id: 'Categories.voicemail_off', isShown: !number.voicemailEnabled },
    { id: 'Categories.stealth_mode', isShown: number.isPrivate },
    { id: 'Categories.in_greetings', isShown: number.isInGreetingsForwardList, testId: testIds.categoryInfoGreetings },
  ];

  return lines.map(
    ({ id, isShown, ...look }) =>
      isShown && <CategoryCommonInfoListItem key={id} text={formatMessage({ id })} {...look} />,
  );
}
