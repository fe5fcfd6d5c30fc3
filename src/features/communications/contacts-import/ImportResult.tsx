import { Fragment, type ReactNode } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import type {
  ContactsImportErrors,
  ContactsImportFieldError,
  ContactsImportResult,
} from '#core/contacts/import/types.ts';
import { API_ERROR_CODES } from '#core/http/errorCodes.ts';
import type { MessageId } from '#core/intl.ts';
import { Alert, AlertColorScheme, AlertSize, AlertVariant } from '#ui/alert/Alert.tsx';
import styles from './ImportResult.module.css';

/** Tells how an import went, and lists the rows that were skipped or are wrong. */
export function ImportResult({ errors, duplicateRows }: ContactsImportResult) {
  if (errors) {
    return (
      <Outcome colorScheme={AlertColorScheme.DANGER} messageId="Modals.ContactsImport.error_message">
        <ErrorDetails errors={errors} />
      </Outcome>
    );
  }
  if (duplicateRows.length === 0) {
    return <Outcome colorScheme={AlertColorScheme.SUCCESS} messageId="Modals.ContactsImport.success_message" />;
  }
  return (
    <Outcome colorScheme={AlertColorScheme.SUCCESS} messageId="Modals.ContactsImport.success_with_duplicates_message">
      <RowList rows={duplicateRows} getDetails={({ numbers }) => numbers.join(', ')} />
    </Outcome>
  );
}

type OutcomeProps = { colorScheme: AlertColorScheme; messageId: MessageId; children?: ReactNode };

function Outcome({ colorScheme, messageId, children }: OutcomeProps) {
  return (
    <div role="alert" className={styles.outcome}>
      <Alert role="none" colorScheme={colorScheme} variant={AlertVariant.TRANSLUCENT} size={AlertSize.SMALL}>
        <FormattedMessage id={messageId} />
      </Alert>
      {children && <div className={styles.details}>{children}</div>}
    </div>
  );
}

function ErrorDetails({ errors }: { errors: ContactsImportErrors }) {
  const { CONTACTS } = API_ERROR_CODES;
  switch (errors.code) {
    case CONTACTS.INVALID_XLSX_FILE:
      return <FormattedMessage id="Modals.ContactsImport.Errors.invalid_file_message" />;
    case CONTACTS.IMPORT_EMPTY_FILE:
      return <FormattedMessage id="Modals.ContactsImport.Errors.empty_file_message" />;
    case CONTACTS.IMPORT_HEADERS_INVALID: {
      const columns = <b>{errors.headers.map(({ column }) => column + 1).join(', ')}</b>;
      return <FormattedMessage id="Modals.ContactsImport.Errors.headers_invalid" values={{ columns }} />;
    }
    case CONTACTS.IMPORT_VALIDATION_FAILED:
      return <RowList rows={errors.rows} getDetails={(row) => <FieldErrors errors={row.errors} />} />;
  }
}

/** An error for which the catalog has no text shows its key. */
function FieldErrors({ errors }: { errors: ContactsImportFieldError[] }) {
  const { messages } = useIntl();
  return errors.map(({ field, message }, index) => {
    const key = message.replaceAll('-', '_');
    const id = `Modals.ContactsImport.Errors.${key}`;
    return (
      <Fragment key={`${field} ${message}`}>
        {index > 0 && ', '}
        {id in messages ? <FormattedMessage id={id as MessageId} values={{ value: <b>{field}</b> }} /> : key}
      </Fragment>
    );
  });
}

type RowListProps<Row> = { rows: Row[]; getDetails: (row: Row) => ReactNode };

function RowList<Row extends { row: number; preview: string }>({ rows, getDetails }: RowListProps<Row>) {
  return (
    <ul className={styles.rows}>
      {rows.map((entry) => (
        <li key={entry.row}>
          <FormattedMessage
            id="Modals.ContactsImport.Errors.error_detail"
            values={{ row: <b>({entry.row})</b>, preview: entry.preview, details: getDetails(entry) }}
          />
        </li>
      ))}
    </ul>
  );
}
