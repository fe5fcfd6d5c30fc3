/**
 * Names the file types that an import takes and derives from them the check of a chosen file, the
 * accept list ".csv,.xlsx" and the template's file name.
 */
export const ContactsImportFileType = { CSV: 'csv', XLSX: 'xlsx' } as const;
export type ContactsImportFileType = (typeof ContactsImportFileType)[keyof typeof ContactsImportFileType];

const EXTENSIONS: string[] = Object.values(ContactsImportFileType);

/**
 * Compares what follows the last dot, in small letters, so "list.2.XLSX" passes.
 */
export const isAcceptedImportFile = ({ name }: Pick<File, 'name'>) =>
  EXTENSIONS.includes(name.slice(name.lastIndexOf('.') + 1).toLowerCase());

export const getImportAcceptList = () => EXTENSIONS.map((extension) => `.${extension}`).join();

export const getImportTemplateFileName = (type: ContactsImportFileType) => `template.${type}`;
