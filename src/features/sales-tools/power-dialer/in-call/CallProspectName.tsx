/*
 * Shows who is on the line during a campaign call: a small avatar, the name and the formatted
 * number, with the person taken from the session phase and the avatar's colour from the category
 * stored with the dialled prospect.
 */
import { AvatarCommon } from '#components/avatar/AvatarCommon.tsx';
import { AvatarSize } from '#components/avatar/AvatarSize.ts';
import { selectDisplayCategoryById } from '#core/categories/selectors.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { usePowerDialerSessionState } from '#core/power-dialer/phase.ts';
import { formatFullName, formatProspectName } from '#core/power-dialer/prospects.ts';
import { selectDialledProspect } from '#core/power-dialer/selectors.ts';
import { PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { CallNameLine } from '#features/call-screen/CallNameLine.tsx';

export function CallProspectName() {
  const phase = usePowerDialerSessionState();
  // Both selectors run before the early return, because hooks must be called on each render, also
  // in phases without a call.
  const categoryId = useAppSelector(selectDialledProspect)?.categoryId ?? '';
  const category = useAppSelector(selectDisplayCategoryById(categoryId));
  // The check also narrows the type: `prospect` is read from the phase only past this point.
  if (phase.status !== PowerDialerSessionState.CALLING) return null;

  const { prospect } = phase;
  return (
    <CallNameLine
      avatar={
        <AvatarCommon size={AvatarSize.SMALL} fullName={formatFullName(prospect)} backgroundColor={category?.color} />
      }
      name={<span data-testid="power-dialer-call-prospect-name">{formatProspectName(prospect)}</span>}
      number={formatPhoneNumber(prospect.phoneNumber)}
    />
  );
}
