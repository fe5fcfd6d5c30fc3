import { useId, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import styles from './SIPCallsListItemUIDefaultFooter.module.css';
import { SIPCallsListItemUIDefaultFooterDetailContact } from './SIPCallsListItemUIDefaultFooterDetailContact.tsx';

type Props = { idCategoryLocal: string; phoneNumberRemote: string };

/** Unfolds what is known of the other party. */
export function SIPCallsListItemUIDefaultFooter({ idCategoryLocal, phoneNumberRemote }: Props) {
  const contact = useAppSelector(selectContactByPhoneNumber(phoneNumberRemote));
  const [isExpanded, setIsExpanded] = useState(false);
  const detailsId = useId();
  return (
    <div className={styles.footer}>
      <button
        type="button"
        aria-expanded={isExpanded}
        aria-controls={isExpanded ? detailsId : undefined}
        className={styles.toggle}
        onClick={() => setIsExpanded(!isExpanded)}
      >
        <FormattedMessage
          id={contact ? 'SIP.Calls.UI.Contacts.button_contact_info' : 'SIP.Calls.UI.Contacts.button_number_info'}
        />
        <IconCommon name={isExpanded ? IconName.EXPAND_MORE : IconName.EXPAND_LESS} size={IconSize.TINY} />
      </button>
      {isExpanded && (
        <div id={detailsId}>
          <SIPCallsListItemUIDefaultFooterDetailContact
            idCategoryLocal={idCategoryLocal}
            phoneNumberRemote={phoneNumberRemote}
            contact={contact}
          />
        </div>
      )}
    </div>
  );
}
