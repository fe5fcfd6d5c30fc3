import { useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { saveFile } from '#components/saveFile.ts';
import { fetchImportTemplate } from '#core/contacts/import/api.ts';
import { type ContactsImportFileType, getImportTemplateFileName } from '#core/contacts/import/fileTypes.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { Button } from '#ui/button/Button.tsx';
import { Loading } from '#ui/loading/Loading.tsx';

/** Downloads the example file of one type. */
export function TemplateLink({ type }: { type: ContactsImportFileType }) {
  const [isLoading, setIsLoading] = useState(false);

  async function download() {
    setIsLoading(true);
    try {
      const address = URL.createObjectURL(await fetchImportTemplate(type));
      saveFile(address, getImportTemplateFileName(type));
      URL.revokeObjectURL(address);
    } catch (error) {
      handleApiError({ error });
    }
    setIsLoading(false);
  }

  return (
    <Button
      variant="outline"
      size="small"
      disabled={isLoading}
      iconLeft={isLoading ? <Loading size="small" /> : <glyphs.DOWNLOAD />}
      onClick={download}
    >
      <FormattedMessage id={`Modals.ContactsImport.${type}_template`} />
    </Button>
  );
}
