/*
 * Draws the two answers of a confirmation as bare siblings, the confirming one first, so that the
 * box around them in the parent does the layout. The one `isLoading` flag locks both, the first
 * through `loading` and the second through `disabled`: the action can be neither started twice nor
 * cancelled halfway.
 */
import type { MouseEventHandler } from 'react';
import { Button } from '#ui/button/Button.tsx';
import type { ModalsConfirmationColorScheme } from './ModalsConfirmationType.ts';

type Props = {
  colorScheme: ModalsConfirmationColorScheme;
  confirmText: string;
  cancelText: string;
  onConfirm: MouseEventHandler;
  onCancel: MouseEventHandler;
  isLoading: boolean;
};

export function ModalsConfirmationButtons({
  colorScheme,
  confirmText,
  cancelText,
  onConfirm,
  onCancel,
  isLoading,
}: Props) {
  return (
    <>
      <Button
        size="large"
        colorScheme={colorScheme}
        loading={isLoading}
        testId="modal-confirmation-button-confirm"
        onClick={onConfirm}
      >
        {confirmText}
      </Button>
      <Button
        size="large"
        variant="ghost"
        colorScheme="black"
        disabled={isLoading}
        testId="modal-confirmation-button-cancel"
        onClick={onCancel}
      >
        {cancelText}
      </Button>
    </>
  );
}
