import { useEffect, useEffectEvent, useState } from 'react';
import { selectDisplayCategories } from '#core/categories/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { ModalCore } from '../modals/ModalCore.tsx';
import { ModalSize } from '../modals/ModalSize.ts';
import { type ContactDialogProps, ModalsAddEditContactContent } from './ModalsAddEditContactContent.tsx';

type Props = ContactDialogProps & { isOpen: boolean };

/**
 * The dialog that adds a contact, or changes the one whose id is in `formDataDefault`. A contact belongs to one of the
 * user's numbers, so the dialog closes with the last of them.
 */
export function ModalsAddEditContact({ isOpen, ...contentProps }: Props) {
  const categoryList = useAppSelector(selectDisplayCategories);
  // A dialog that is opened while it still fades out must start afresh too.
  const [opening, setOpening] = useState({ isOpen, count: 0 });
  if (isOpen !== opening.isOpen) setOpening({ isOpen, count: opening.count + Number(isOpen) });

  const hasNumbers = categoryList.length > 0;
  const close = useEffectEvent(() => contentProps.onClose());
  useEffect(() => {
    if (isOpen && !hasNumbers) close();
  }, [isOpen, hasNumbers]);

  if (!hasNumbers) return null;
  return (
    <ModalCore isOpen={isOpen} size={ModalSize.XXL} onRequestClose={() => contentProps.onClose()}>
      <ModalsAddEditContactContent key={opening.count} categoryList={categoryList} {...contentProps} />
    </ModalCore>
  );
}
