/*
 * Turns what a CRM returned into labelled rows, or into a skeleton or a "not found" text when
 * there is nothing to lay out yet. The fixed rows keep their place even when a value is missing,
 * and custom fields follow in the order received.
 */
import { FormattedMessage } from 'react-intl';
import type { IntegrationContactDetails, IntegrationCustomField } from '#core/contacts/integrations/types.ts';
import { getContactFullName } from '#core/contacts/names.ts';
import { dayjs } from '#core/dates.ts';
import type { MessageId } from '#core/intl.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { isHttpUrl } from '#core/webAddress.ts';
import { InformationRowCore } from '../cards/InformationRowCore.tsx';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import { LoadingSkeleton } from '../loading-skeleton/LoadingSkeleton.tsx';
import styles from './IntegrationCRMCardContent.module.css';

type Props = { details?: IntegrationContactDetails; isLoading: boolean };

export function IntegrationCRMCardContent({ details, isLoading }: Props) {
  // Loading is tested first: during a first load the details are missing too, and the other order
  // would show "not found" too early.
  if (isLoading) return <LoadingSkeleton />;
  if (!details) {
    return (
      <p className={styles.notFound}>
        <FormattedMessage id="Integrations.contact_not_found" />
      </p>
    );
  }

  const { contactUrl = '', emails, phones, companyName, contactOwnerName, customFields = [] } = details;
  // The address comes from the CRM's data, so it becomes a link only if `isHttpUrl` accepts it.
  // Otherwise the row stays, without a link.
  const link = isHttpUrl(contactUrl) && (
    <a href={contactUrl} target="_blank" rel="noopener noreferrer" className={styles.link}>
      <FormattedMessage id="Integrations.contact_view_link" />
      <IconCommon name={IconName.NEW_TAB} size={IconSize.TINY} />
    </a>
  );
  return (
    <>
      <InformationRowCore label={<FormattedMessage id="InfoRow.ContactsInfo.url" />} value={link} />
      <Rows label="InfoRow.ContactsInfo.contact_full_name" values={[getContactFullName(details)]} />
      <Rows label="InfoRow.ContactsInfo.contact_email" values={emails} />
      <Rows label="InfoRow.ContactsInfo.contact_phone_number" values={phones?.map(formatPhoneNumber)} />
      <Rows label="InfoRow.ContactsInfo.contact_company" values={[companyName]} />
      <Rows label="InfoRow.ContactsInfo.assignee" values={[contactOwnerName]} />
      {customFields.map((field, index) => (
        <InformationRowCore key={field.fieldName || index} label={field.label} value={formatCustomField(field)} />
      ))}
    </>
  );
}

/** One row for each value, and an empty row when there is none. */
function Rows({ label, values = [] }: { label: MessageId; values?: (string | undefined)[] }) {
  // The value is also the React key, so the Set removes repeats: A, A, B gives two rows. An empty
  // list becomes one empty text, and a list holding only undefined gets its empty text from the
  // default in `map`.
  return [...new Set(values.length > 0 ? values : [''])].map((value = '') => (
    <InformationRowCore key={value} label={<FormattedMessage id={label} />} value={value} />
  ));
}

function formatCustomField({ fieldType, value }: IntegrationCustomField): string {
  // Parsing undefined with dayjs gives the current time, which is valid, so the next line tests
  // the value itself as well. A date that can't be parsed is shown as received.
  const time = dayjs(value);
  return fieldType === 'DATETIME' && value && time.isValid() ? time.format('DD/MM/YY, HH:mm') : value;
}
