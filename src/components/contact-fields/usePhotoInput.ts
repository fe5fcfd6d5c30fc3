import { type ChangeEvent, type RefObject, useState } from 'react';

type Options = {
  /** Receives the picked files, or null for a removed photo. */
  onChange: (files: FileList | null) => void;
  /** The photo to begin with. */
  imageUrl?: unknown;
  fileRef: RefObject<HTMLInputElement | null>;
};

/** The photo of a form, shown as soon as it is picked. */
export function usePhotoInput({ onChange, imageUrl, fileRef }: Options) {
  const [imageSrc, setImageSrc] = useState(typeof imageUrl === 'string' ? imageUrl : '');

  const onChangeHandler = ({ target: { files } }: ChangeEvent<HTMLInputElement>) => {
    const file = files?.[0];
    if (!file) return;
    const reader = new FileReader();
    reader.onload = () => setImageSrc(String(reader.result));
    reader.readAsDataURL(file);
    onChange(files);
  };

  const clear = () => {
    // Otherwise picking the same file again would fire no change event.
    if (fileRef.current) fileRef.current.value = '';
    setImageSrc('');
    onChange(null);
  };

  return { imageSrc, onChangeHandler, clear };
}
