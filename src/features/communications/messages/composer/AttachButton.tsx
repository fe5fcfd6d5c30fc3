/*
 * Shows an icon button in place of the browser's own file field. The button passes its click to a
 * hidden input, which opens the picker, and the input hands the chosen file to the owner. Nothing
 * is kept here: the owner holds the file.
 */
import { type ChangeEvent, useRef } from 'react';
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { MESSAGE_CONSTANTS } from '#core/constants/limits.ts';
import { IconButton } from '#ui/button/IconButton.tsx';

type Props = { isDisabled: boolean; onPick: (file: File) => void };

/** Opens the file picker for a picture or a sound to send. */
export function AttachButton({ isDisabled, onPick }: Props) {
  const { formatMessage } = useIntl();
  const filePicker = useRef<HTMLInputElement>(null);

  const onChange = ({ currentTarget: input }: ChangeEvent<HTMLInputElement>) => {
    // The file must be read before the input is emptied, since emptying it also clears its list of
    // files.
    const file = input.files?.[0];
    // Otherwise picking the same file again would fire no change event.
    input.value = '';
    // There is no file if the list came back empty, and then the owner hears nothing.
    if (file) onPick(file);
  };

  return (
    <>
      <IconButton
        colorScheme="black"
        aria-label={formatMessage({ id: 'MessageForm.attach_file' })}
        disabled={isDisabled}
        onClick={() => filePicker.current?.click()}
      >
        <IconCommon name={IconName.PICTURE} />
      </IconButton>
      <input
        ref={filePicker}
        type="file"
        hidden
        accept={MESSAGE_CONSTANTS.MMS_ACCEPTED_FILE_FORMATS}
        disabled={isDisabled}
        onChange={onChange}
      />
    </>
  );
}
