import { IconName } from '#components/icon/IconName.ts';
import type { Category } from '#core/categories/types.ts';
import type { StoredContact } from '#core/contacts/types.ts';
import type { CallCTA, CallGreeting } from '#core/sip/types.ts';
import { testIds } from '#core/testIds.ts';
import { useCallAndMessage } from '#features/call-screen/useCallAndMessage.ts';
import { ActionButton } from './ActionButton.tsx';

type Props = {
  phoneNumber: string;
  contact?: StoredContact;
  category?: Category;
  greeting?: CallGreeting;
  analyticsCTA: CallCTA;
  hasMessageButton: boolean;
};

export function InfoTopBarActionsCallAndMessage({ contact, hasMessageButton, ...options }: Props) {
  const actions = useCallAndMessage({
    ...options,
    contactId: contact?.id,
    analyticsHasContact: contact !== undefined,
    isCategoryRequired: true,
  });

  return (
    <>
      {actions.isCallVisible && (
        <ActionButton
          iconName={IconName.CALL}
          labelId="InfoTopBar.Actions.call"
          testId={testIds.infoTopBarActionsButtonCallsMakeCall}
          disabled={actions.isCallDisabled || !actions.canMakeCall}
          onClick={actions.makeCall}
        />
      )}
      {actions.isMessageVisible && hasMessageButton && (
        <ActionButton
          iconName={IconName.MESSAGE}
          labelId="InfoTopBar.Actions.message"
          testId={testIds.infoTopBarActionsButtonMessagesSendSMS}
          disabled={!actions.canSendMessage}
          onClick={actions.sendMessage}
        />
      )}
    </>
  );
}
