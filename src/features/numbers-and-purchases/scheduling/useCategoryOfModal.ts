import { useEffect } from 'react';
import { selectCategoryById } from '#core/categories/selectors.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { useAppSelector } from '#core/store/hooks.ts';

/** The number that a dialog is about. When the number is deleted, the dialog closes. */
export function useCategoryOfModal(categoryId: string) {
  const { close } = useModalInstance();
  const category = useAppSelector(selectCategoryById(categoryId));
  useEffect(() => {
    if (!category) close();
  }, [category, close]);
  return category;
}
