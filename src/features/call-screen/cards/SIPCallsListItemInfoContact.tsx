import { AvatarCommon } from '#components/avatar/AvatarCommon.tsx';
import { AvatarSize } from '#components/avatar/AvatarSize.ts';
import { selectDisplayCategoryById } from '#core/categories/selectors.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { CallViewStatus } from '#core/sip/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { CallNameLine } from '../CallNameLine.tsx';
import { useContactDisplayInfo } from '../contact-display/useContactDisplayInfo.ts';

type Props = {
  statusView: CallViewStatus;
  idCategoryLocal: string;
  phoneNumberRemote: string;
  isCallOngoing?: boolean;
};

/** Who is at the other end. */
export function SIPCallsListItemInfoContact({
  statusView,
  idCategoryLocal,
  phoneNumberRemote,
  isCallOngoing = false,
}: Props) {
  const contact = useAppSelector(selectContactByPhoneNumber(phoneNumberRemote));
  const category = useAppSelector(selectDisplayCategoryById(idCategoryLocal));
  const info = useContactDisplayInfo({ phoneNumberRemote, contact });
  const isLarge = statusView === CallViewStatus.DEFAULT;
  const hasAvatar = isLarge || (statusView === CallViewStatus.MINIMIZED && !isCallOngoing);

  const avatar = hasAvatar && (
    <AvatarCommon
      size={AvatarSize.SMALL}
      fullName={info.contactDisplayName}
      imageSrc={info.contactImageUrl}
      backgroundColor={category?.color}
      hasStarIcon={info.isContactFavorited}
      hasBlockedIcon={info.isContactBlocked}
    />
  );

  return (
    <CallNameLine
      data-testid={testIds.sipCallsListItemInfoContactRoot}
      avatar={avatar}
      name={info.callDisplayNameOrPhoneNumber}
      company={info.callDisplayCompanyName}
      number={isLarge && info.contactDisplayName && `${info.callDisplayPhoneNumber} ${info.callDisplayPhoneNumberType}`}
    />
  );
}
