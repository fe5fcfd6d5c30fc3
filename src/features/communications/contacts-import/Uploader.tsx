import description from '@material-design-icons/svg/round/description.svg?raw';
import { type ChangeEvent, useRef } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { getImportAcceptList, isAcceptedImportFile } from '#core/contacts/import/fileTypes.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import styles from './Uploader.module.css';
import { useWindowFileDrop } from './useWindowFileDrop.ts';

const FileGlyph = createGlyph(description);

type Props = {
  file?: File;
  /** The file is being imported, and cannot be taken back. */
  isBusy: boolean;
  onFileChange: (file: File) => void;
  onFileDelete: () => void;
};

/** Takes one file, picked or dropped. */
export function Uploader({ file, isBusy, onFileChange, onFileDelete }: Props) {
  const { formatMessage } = useIntl();
  const input = useRef<HTMLInputElement>(null);
  const dropArea = useRef<HTMLButtonElement>(null);
  const hasFile = file !== undefined;
  const isDragging = useWindowFileDrop((dropped) => {
    if (isAcceptedImportFile(dropped)) onFileChange(dropped);
  }, hasFile);

  const takePickedFile = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const picked = target.files?.[0];
    if (picked) onFileChange(picked);
    // Otherwise picking the same file again would fire no change event.
    target.value = '';
  };
  const deleteFile = () => {
    onFileDelete();
    dropArea.current?.focus();
  };

  return (
    <div className={styles.uploader} data-dragging={isDragging}>
      {file && (
        <div className={styles.file}>
          <FileGlyph className={styles.glyph} />
          <span className={styles.fileName}>{file.name}</span>
          <IconButton
            size="small"
            colorScheme="black"
            aria-label={formatMessage({ id: 'Modals.ContactsImport.remove_file' })}
            disabled={isBusy}
            onClick={deleteFile}
          >
            <glyphs.CLOSE />
          </IconButton>
        </div>
      )}
      {/* A disabled button would lose the focus when the file picker closes. */}
      <button
        ref={dropArea}
        type="button"
        aria-disabled={hasFile}
        className={styles.dropArea}
        onClick={hasFile ? undefined : () => input.current?.click()}
      >
        <glyphs.FILE_UPLOAD className={styles.glyph} />
        <span className={styles.title}>
          <FormattedMessage id="Modals.ContactsImport.uploader_title" />
        </span>
        <span className={styles.hint}>
          <FormattedMessage id="Modals.ContactsImport.uploader_description" />
        </span>
      </button>
      <input ref={input} type="file" accept={getImportAcceptList()} hidden onChange={takePickedFile} />
    </div>
  );
}
