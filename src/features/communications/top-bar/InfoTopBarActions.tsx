import type { Category } from '#core/categories/types.ts';
import type { StoredContact } from '#core/contacts/types.ts';
import { CallCTA, type CallGreeting } from '#core/sip/types.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { MoreGlyph } from '#ui/glyphs/glyphs.ts';
import { ActionButton } from './ActionButton.tsx';
import { InfoTopBarActionsDropdown } from './dropdown/InfoTopBarActionsDropdown.tsx';
import { useDropdown } from './dropdown/useDropdown.ts';
import styles from './InfoTopBarActions.module.css';
import { InfoTopBarActionsCallAndMessage } from './InfoTopBarActionsCallAndMessage.tsx';
import { InfoTopBarActionsContact } from './InfoTopBarActionsContact.tsx';
import { InfoTopBarPageType } from './InfoTopBarPageType.ts';
import { InfoTopBarActionsGroupRecipients } from './recipients/InfoTopBarActionsGroupRecipients.tsx';

/** The pages from which the other party can be called. */
const CALL_ORIGINS: Partial<Record<InfoTopBarPageType, CallCTA>> = {
  PAGE_CALLS: CallCTA.CTA_CALLLOGS,
  PAGE_MESSAGES: CallCTA.CTA_MESSAGES,
  PAGE_VOICEMAILS: CallCTA.CTA_VOICEMAILS,
};

type Props = {
  type: InfoTopBarPageType;
  phoneNumberOrEmpty?: string;
  contact?: StoredContact;
  category?: Category;
  /** The greeting through which a call back goes. */
  greeting?: CallGreeting;
  isCallbackDisabled?: boolean;
};

export function InfoTopBarActions({
  type,
  phoneNumberOrEmpty = '',
  contact,
  category,
  greeting,
  isCallbackDisabled = false,
}: Props) {
  const { isOpened, areaProps, buttonProps } = useDropdown();
  const analyticsCTA = CALL_ORIGINS[type];

  return (
    <div {...testIdProps(testIds.infoTopBarActionsRoot)} {...areaProps} className={styles.actions}>
      {type === InfoTopBarPageType.PAGE_CONTACTS && contact && <InfoTopBarActionsContact contact={contact} />}
      {analyticsCTA && !isCallbackDisabled && (
        <InfoTopBarActionsCallAndMessage
          phoneNumber={phoneNumberOrEmpty}
          contact={contact}
          category={category}
          greeting={greeting}
          analyticsCTA={analyticsCTA}
          hasMessageButton={type !== InfoTopBarPageType.PAGE_MESSAGES}
        />
      )}
      {type === InfoTopBarPageType.PAGE_MESSAGES_GROUP && <InfoTopBarActionsGroupRecipients />}
      <ActionButton {...buttonProps} labelId="General.Labels.more" testId={testIds.infoTopBarActionsButtonMore}>
        <MoreGlyph />
      </ActionButton>
      <InfoTopBarActionsDropdown
        isOpened={isOpened}
        type={type}
        phoneNumberOrEmpty={phoneNumberOrEmpty}
        contact={contact}
        isCallbackDisabled={isCallbackDisabled}
      />
    </div>
  );
}
