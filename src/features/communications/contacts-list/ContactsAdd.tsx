/*
 * Renders a button that opens a menu with two entries, one to enter a contact by hand and one to
 * import a file. The component keeps no state and does no adding itself: each entry only calls the
 * handler it was given, so the owner decides what opens next. The variant picks both the look of
 * the button and the side on which the menu opens.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { ButtonDashboard } from '#components/buttons/ButtonDashboard.tsx';
import { glyphs } from '#components/icon/glyphs.ts';
import { IconName } from '#components/icon/IconName.ts';
import type { MessageId } from '#core/intl.ts';
import { testIds } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import { Menu } from '#ui/menu/Menu.tsx';
import styles from './ContactsAdd.module.css';

type Props = {
  addContactClickHandler: () => void;
  importContactsClickHandler: () => void;
  /** The empty page has the brand button; the default one stands under the list. */
  buttonVariant?: 'default' | 'brand-button';
};

/** The button whose menu offers the two ways to add contacts. */
export function ContactsAdd({ addContactClickHandler, importContactsClickHandler, buttonVariant = 'default' }: Props) {
  // Both looks of the button show this one text, and both carry the same test id, so a test finds
  // the button whichever variant is on the page.
  const label = useIntl().formatMessage({ id: 'Contacts.add_new_contact' });
  // The button under the list opens its menu upwards, and the brand button opens it downwards. An
  // omitted variant counts as the default one, so it gives the upward menu.
  const isUnderList = buttonVariant === 'default';
  return (
    <Menu placement={isUnderList ? 'top' : 'bottom'}>
      <Menu.Trigger>
        {isUnderList ? (
          <ButtonDashboard
            text={label}
            iconName={IconName.ADD_PERSON}
            className={styles.underList}
            propTestId={testIds.contactsNewContactButton}
          />
        ) : (
          <Button iconLeft={<glyphs.ADD_PERSON />} testId={testIds.contactsNewContactButton}>
            {label}
          </Button>
        )}
      </Menu.Trigger>
      <Menu.Content>
        <Menu.Item
          icon={<glyphs.ADD_PERSON />}
          onClick={addContactClickHandler}
          testId={testIds.contactsNewContactButtonAddManually}
        >
          <AddContactOption title="Contacts.AddContacts.add_title" />
        </Menu.Item>
        <Menu.Item
          icon={<glyphs.FILE_UPLOAD />}
          onClick={importContactsClickHandler}
          testId={testIds.contactsNewContactButtonImportFromFile}
        >
          <AddContactOption title="Contacts.AddContacts.import_title" subtitle="Contacts.AddContacts.import_subtitle" />
        </Menu.Item>
      </Menu.Content>
    </Menu>
  );
}

/**
 * Lays out one menu entry. The subtitle is optional and its element is left out when there is
 * none, as with the entry for adding by hand.
 */
function AddContactOption({ title, subtitle }: { title: MessageId; subtitle?: MessageId }) {
  return (
    <span className={styles.option}>
      <FormattedMessage id={title} />
      {subtitle && (
        <span className={styles.subtitle}>
          <FormattedMessage id={subtitle} />
        </span>
      )}
    </span>
  );
}
