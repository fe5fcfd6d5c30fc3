import { memo, use } from 'react';
import type { SipCall } from '#core/sip/types.ts';
import { type CallScreenParts, CallScreenPartsContext } from '../CallScreenParts.ts';
import { isCallOngoing } from '../contact-display/callProgress.ts';
import { SIPCallsListItemGreetingCallIcon, SIPCallsListItemNotificationGreetingCall } from './GreetingCall.tsx';
import { SIPCallsListItem } from './SIPCallsListItem.tsx';
import { SIPCallsListItemInfoContact } from './SIPCallsListItemInfoContact.tsx';
import type { CallCardSlots } from './SIPCallsListItemUIDefault.tsx';
import { SIPCallsListItemUIDefaultFooter } from './SIPCallsListItemUIDefaultFooter.tsx';

function getSlots(call: SipCall, { powerDialer }: CallScreenParts): CallCardSlots {
  if (call.metaData?.isPowerDialer && powerDialer) {
    const { HeaderBadge, NameLine, Footer } = powerDialer;
    return { headerBadge: <HeaderBadge />, nameLine: <NameLine />, footer: <Footer /> };
  }

  const idCategoryLocal = call.ids.categoryLocal;
  const phoneNumberRemote = call.phoneNumbers.remote;
  const isOngoing = isCallOngoing(call.timestamps);
  return {
    notification: <SIPCallsListItemNotificationGreetingCall call={call} isCallOngoing={isOngoing} />,
    headerBadge: <SIPCallsListItemGreetingCallIcon call={call} isCallOngoing={isOngoing} />,
    nameLine: (
      <SIPCallsListItemInfoContact
        statusView={call.statuses.view}
        idCategoryLocal={idCategoryLocal}
        phoneNumberRemote={phoneNumberRemote}
        isCallOngoing={isOngoing}
      />
    ),
    footer: <SIPCallsListItemUIDefaultFooter idCategoryLocal={idCategoryLocal} phoneNumberRemote={phoneNumberRemote} />,
  };
}

/** The card of a call, with the parts for its kind. It renders again only when its own call changes. */
export const SIPCallsListItemByKind = memo(function SIPCallsListItemByKind({ data }: { data: SipCall }) {
  return <SIPCallsListItem data={data} {...getSlots(data, use(CallScreenPartsContext))} />;
});
