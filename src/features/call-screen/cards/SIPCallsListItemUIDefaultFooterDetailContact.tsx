import { FormattedMessage } from 'react-intl';
import { selectCategoryById } from '#core/categories/selectors.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import type { MessageId } from '#core/intl.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useContactDisplayInfo } from '../contact-display/useContactDisplayInfo.ts';
import styles from './SIPCallsListItemUIDefaultFooterDetailContact.module.css';

type Props = { idCategoryLocal: string; phoneNumberRemote: string; contact?: SimpleContact };

export function SIPCallsListItemUIDefaultFooterDetailContact({ idCategoryLocal, phoneNumberRemote, contact }: Props) {
  const info = useContactDisplayInfo({ phoneNumberRemote, contact });
  const category = useAppSelector(selectCategoryById(idCategoryLocal));
  return (
    <dl className={styles.details}>
      <SIPCallsListItemUIDefaultFooterDetailContactItem
        label="SIP.Calls.UI.Contacts.label_fullname"
        value={info.contactDisplayName}
      />
      <SIPCallsListItemUIDefaultFooterDetailContactItem
        label="SIP.Calls.UI.Contacts.label_company"
        value={info.contactCompany}
      />
      <SIPCallsListItemUIDefaultFooterDetailContactItem
        label="SIP.Calls.UI.Contacts.label_category"
        value={category?.name}
        valueColor={category?.color}
      />
      <SIPCallsListItemUIDefaultFooterDetailContactItem
        label="SIP.Calls.UI.Contacts.label_phonenumber"
        value={info.callDisplayPhoneNumber}
      />
      <SIPCallsListItemUIDefaultFooterDetailContactItem
        label="SIP.Calls.UI.Contacts.label_email"
        value={info.contactEmail}
      />
    </dl>
  );
}

type ItemProps = { label: MessageId; value?: string; valueColor?: string };

function SIPCallsListItemUIDefaultFooterDetailContactItem({ label, value = '', valueColor }: ItemProps) {
  return (
    <div className={styles.row}>
      <dt className={styles.label}>
        <FormattedMessage id={label} />
      </dt>
      <dd className={value ? styles.value : styles.empty} style={{ color: value ? valueColor : undefined }}>
        {value || <FormattedMessage id="SIP.Calls.UI.Contacts.value_empty" />}
      </dd>
    </div>
  );
}
