/*
 * Shows the attached file as a chip with its name and an icon for its kind.
 */
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { RemovableChip } from './RemovableChip.tsx';

type Props = { file: File; isDisabled: boolean; onClickToRemove: () => void };

/**
 * Goes by the media type that the browser reports: "image/png" gives the picture and "audio/mpeg"
 * the note. Any other type, an empty one included, gets the general file icon.
 */
function getIconName({ type }: File): IconName {
  if (type.startsWith('image')) return IconName.PICTURE;
  return type.startsWith('audio') ? IconName.MUSIC_NOTE : IconName.FILE_UPLOAD;
}

export function SMSButtonAttachment({ file, isDisabled, onClickToRemove }: Props) {
  const { formatMessage } = useIntl();
  return (
    <RemovableChip
      icon={<IconCommon name={getIconName(file)} size={IconSize.TINY} />}
      label={file.name}
      removeLabel={formatMessage({ id: 'MessageForm.remove_file' }, { fileName: file.name })}
      isDisabled={isDisabled}
      onRemove={onClickToRemove}
    />
  );
}
