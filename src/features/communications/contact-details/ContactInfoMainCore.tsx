import { FormattedMessage } from 'react-intl';
import { IntegrationCRM } from '#components/crm-cards/IntegrationCRM.tsx';
import { InfoBoxSimple } from '#components/info/InfoBoxSimple.tsx';
import { getCategoryPhoneNumber } from '#core/categories/availability.ts';
import { getNormalNumber } from '#core/contacts/labels.ts';
import { getContactTitle } from '#core/contacts/names.ts';
import { selectActiveContactCategory } from '#core/contacts/selectors.ts';
import type { ContactPhone, StoredContact } from '#core/contacts/types.ts';
import { formatPhoneNumber, parseStoredNumber } from '#core/phone/phoneNumbers.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { selectUserCountryIsoCode } from '#core/user/selectors.ts';
import { DetailPane } from '../page/DetailPane.tsx';
import { InfoTopBarActions } from '../top-bar/InfoTopBarActions.tsx';
import { InfoTopBarAvatar } from '../top-bar/InfoTopBarAvatar.tsx';
import { InfoTopBarContent } from '../top-bar/InfoTopBarContent.tsx';
import { InfoTopBarLayout } from '../top-bar/InfoTopBarLayout.tsx';
import { InfoTopBarPageType } from '../top-bar/InfoTopBarPageType.ts';
import { ContactEntries } from './ContactEntries.tsx';
import styles from './ContactInfo.module.css';
import { ContactNotes } from './ContactNotes.tsx';
import { ContactPhoneActions } from './ContactPhoneActions.tsx';

const getDisplayPhoneNumber = (phone: ContactPhone, countryCode?: string) =>
  parseStoredNumber(phone.number, countryCode)?.formatInternational() ??
  (formatPhoneNumber(getNormalNumber(phone)) || phone.number);

/** One of the user's own contacts. */
export function ContactInfoMainCore({ contact }: { contact: StoredContact }) {
  const category = useAppSelector(selectActiveContactCategory);
  const countryCode = useAppSelector(selectUserCountryIsoCode);
  const { phones = [], emails = [], company } = contact;
  const phoneEntries = phones
    .map((phone) => ({ text: getDisplayPhoneNumber(phone, countryCode), type: phone.type }))
    .filter(({ text }) => text);
  const barProps = { contact, category, phoneNumberOrEmpty: getCategoryPhoneNumber(category) };

  return (
    <DetailPane>
      <InfoTopBarLayout
        leftCol={() => <InfoTopBarAvatar {...barProps} />}
        middleCol={() => (
          <InfoTopBarContent
            mainRow={getContactTitle(contact, true)}
            propTestIds={{ mainRow: testIds.contactsContactInfoName }}
          />
        )}
        rightCol={() => <InfoTopBarActions {...barProps} type={InfoTopBarPageType.PAGE_CONTACTS} />}
      />
      <div className={styles.sections}>
        {contact.blocked && (
          <InfoBoxSimple>
            <FormattedMessage id="ContactInfo.infobox_contact_blocked" />
          </InfoBoxSimple>
        )}
        <ContactEntries
          titleId="ContactInfo.subtitle_phone_number"
          entries={phoneEntries}
          renderActions={(phoneNumber) => (
            <ContactPhoneActions phoneNumber={phoneNumber} contactId={contact.id} category={category} />
          )}
          propTestIds={{ group: testIds.contactsDetailPhoneGroup, item: testIds.contactsDetailPhoneItem }}
        />
        <ContactEntries
          titleId="ContactInfo.subtitle_emails"
          entries={emails.map(({ email, type }) => ({ text: email, type }))}
          propTestIds={{ group: testIds.contactsDetailEmailGroup, item: testIds.contactsDetailEmailItem }}
        />
        <ContactEntries
          titleId="ContactInfo.subtitle_company"
          entries={company ? [{ text: company }] : []}
          propTestIds={{ group: testIds.contactsDetailCompanyGroup, item: testIds.contactsDetailCompanyItem }}
        />
        <ContactNotes contact={contact} />
        <IntegrationCRM contactId={contact.id} phoneNumbers={phoneEntries.map(({ text }) => text)} isLocalContact />
      </div>
    </DetailPane>
  );
}
