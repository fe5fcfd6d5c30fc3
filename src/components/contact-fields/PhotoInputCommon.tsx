import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { testIdProps } from '#core/testIds.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { classNames } from '#ui/classNames.ts';
import { AvatarCommon } from '../avatar/AvatarCommon.tsx';
import { AvatarSize } from '../avatar/AvatarSize.ts';
import { ButtonRoundFlat } from '../buttons/ButtonRoundFlat.tsx';
import { DropdownCommon } from '../dropdowns/DropdownCommon.tsx';
import { DropdownIconOption } from '../dropdowns/DropdownIconOption.tsx';
import { isIconName } from '../dropdowns/isIconName.ts';
import { useDropdownPopover } from '../dropdowns/useDropdownPopover.ts';
import { IconColor } from '../icon/IconColor.ts';
import { IconName } from '../icon/IconName.ts';
import { IconSize } from '../icon/IconSize.ts';
import styles from './PhotoInputCommon.module.css';
import { usePhotoInput } from './usePhotoInput.ts';

type TestId = 'avatar' | 'buttonAdd' | 'buttonEdit' | 'input' | 'dropdown' | 'dropdownChange' | 'dropdownRemove';

type Props = {
  /** Receives the picked files, or null for a removed photo. */
  onChange: (files: FileList | null) => void;
  /** The photo to begin with. */
  imageUrl?: unknown;
  /** The colour of the ring around the photo. */
  backgroundColor?: string;
  className?: string;
  propTestIds?: Partial<Record<TestId, string>>;
};

/** The photo of a contact: a press picks one, or opens the menu of the one that is there. */
export function PhotoInputCommon({ onChange, imageUrl, backgroundColor, className, propTestIds = {} }: Props) {
  const { formatMessage } = useIntl();
  const { isUserB2B } = useUserCapabilities();
  const fileRef = useRef<HTMLInputElement>(null);
  const dropdownRef = useRef<HTMLUListElement>(null);
  const avatarRef = useRef<HTMLButtonElement>(null);
  const buttonRef = useRef<HTMLButtonElement>(null);
  const { imageSrc, onChangeHandler, clear } = usePhotoInput({ onChange, imageUrl, fileRef });
  const { popoverStyles, isDropdownOpen, openDropdown, closeDropdown } = useDropdownPopover({
    dropdownRef,
    buttonRef,
    popoverOptions: { placement: 'right-start', offset: 5 },
  });

  const pickFile = () => fileRef.current?.click();
  const removePhoto = () => {
    clear();
    // The focused camera button is removed together with the photo.
    avatarRef.current?.focus();
  };
  const changePhotoText = formatMessage({ id: 'PhotoInputCommon.change_photo' });
  const actions = [
    { label: changePhotoText, value: IconName.FILE_UPLOAD, propTestId: propTestIds.dropdownChange },
    {
      label: formatMessage({ id: 'PhotoInputCommon.delete' }),
      value: IconName.BASKET,
      propTestId: propTestIds.dropdownRemove,
    },
  ];

  return (
    <div className={classNames(styles.root, className)}>
      <button
        ref={avatarRef}
        type="button"
        aria-label={imageSrc ? changePhotoText : formatMessage({ id: 'PhotoInputCommon.add_photo' })}
        onClick={imageSrc ? openDropdown : pickFile}
        className={styles.avatar}
        {...testIdProps(propTestIds.buttonAdd)}
      >
        <AvatarCommon
          size={AvatarSize.LARGE}
          imageSrc={imageSrc}
          backgroundColor={imageSrc ? backgroundColor : undefined}
          hasPhotoIcon
          propTestId={propTestIds.avatar}
        />
      </button>
      {imageSrc && (
        <ButtonRoundFlat
          ref={buttonRef}
          aria-label={changePhotoText}
          iconName={IconName.CAMERA}
          iconSize={IconSize.DEFAULT}
          iconColor={IconColor.WHITE}
          onClick={openDropdown}
          className={classNames(styles.camera, isUserB2B && styles.business)}
          propTestId={propTestIds.buttonEdit}
        />
      )}
      <input
        ref={fileRef}
        type="file"
        accept=".jpg, .png, .gif, .bmp"
        hidden
        onChange={onChangeHandler}
        {...testIdProps(propTestIds.input)}
      />
      <DropdownCommon
        ref={dropdownRef}
        aria-label={changePhotoText}
        style={popoverStyles}
        isOpen={isDropdownOpen}
        options={actions}
        renderOption={({ label, value }) => isIconName(value) && <DropdownIconOption label={label} value={value} />}
        onSelect={(action) => {
          closeDropdown();
          if (action === IconName.BASKET) removePhoto();
          else pickFile();
        }}
        propTestId={propTestIds.dropdown}
      />
    </div>
  );
}
