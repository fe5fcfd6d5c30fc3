import type { ComponentProps } from 'react';
import { FormattedMessage } from 'react-intl';
import { ContactsImportFileType } from '#core/contacts/import/fileTypes.ts';
import { testIds } from '#core/testIds.ts';
import { Button } from '#ui/button/Button.tsx';
import { classNames } from '#ui/classNames.ts';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import styles from './ContactsImport.module.css';
import { ImportResult } from './ImportResult.tsx';
import { TemplateLink } from './TemplateLink.tsx';
import { Uploader } from './Uploader.tsx';
import { useContactsImport } from './useContactsImport.ts';

type Props = { isOpen: boolean; onClose: () => void };

/** The dialog that adds many contacts from a CSV or XLSX file. It starts afresh at each opening. */
export function ContactsImport({ isOpen, onClose }: Props) {
  return (
    <Modal isOpen={isOpen} onClose={onClose}>
      <ContactsImportCard onClose={onClose} />
    </Modal>
  );
}

/** `Modal` makes the card a dialog through its props, which must therefore reach the element. */
function ContactsImportCard({
  onClose,
  className,
  ...dialogProps
}: Pick<Props, 'onClose'> & ComponentProps<'section'>) {
  const { file, result, isImporting, importFile, chooseFile, reset } = useContactsImport();
  const hasDetails = result !== undefined && (result.errors !== undefined || result.duplicateRows.length > 0);

  return (
    <PopupVertical {...dialogProps} size="large" className={classNames(styles.card, className)}>
      <PopupVertical.Header className={styles.header}>
        <PopupVertical.Heading data-testid={testIds.modalContactsImportTitle}>
          <FormattedMessage id="Modals.ContactsImport.title" />
        </PopupVertical.Heading>
      </PopupVertical.Header>
      <PopupVertical.Body className={styles.body}>
        <div>
          <FormattedMessage id="Modals.ContactsImport.description" values={{ b: (text) => <b>{text}</b> }} />
        </div>
        <div className={styles.templates}>
          {Object.values(ContactsImportFileType).map((type) => (
            <TemplateLink key={type} type={type} />
          ))}
        </div>
        {result && <ImportResult {...result} />}
        {!hasDetails && <Uploader file={file} isBusy={isImporting} onFileChange={chooseFile} onFileDelete={reset} />}
      </PopupVertical.Body>
      <PopupVertical.Footer className={styles.footer}>
        <Button
          colorScheme="black"
          variant="ghost"
          size="large"
          onClick={onClose}
          testId={testIds.modalContactsImportButtonCancel}
        >
          <FormattedMessage id="Modals.ContactsImport.cancel_button" />
        </Button>
        {hasDetails ? (
          // A new element: the second press of a double click on "Import file" must not take the result away.
          <Button key="reset" size="large" onClick={reset}>
            <FormattedMessage id={`Modals.ContactsImport.${result.errors ? 'retry' : 'another_file'}_button`} />
          </Button>
        ) : (
          <Button
            size="large"
            disabled={!file}
            loading={isImporting}
            onClick={importFile}
            testId={testIds.modalContactsImportButtonImport}
          >
            <FormattedMessage id="Modals.ContactsImport.import_button" />
          </Button>
        )}
      </PopupVertical.Footer>
    </PopupVertical>
  );
}
