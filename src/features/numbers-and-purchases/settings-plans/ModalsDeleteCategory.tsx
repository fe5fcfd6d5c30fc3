/*
 * Guards the removal of a number behind a set of checkboxes. The outer component supplies the
 * modal shell, and the inner one reads the number from the store and keeps the ticks. Once every
 * box is ticked the confirm button is enabled, which dispatches the removal and closes the dialog.
 * Cancelling uses the same close callback without dispatching anything.
 */
import { useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { Illustration } from '#components/illustrations/Illustration.tsx';
import { IllustrationName } from '#components/illustrations/IllustrationName.ts';
import { Info } from '#components/info/Info.tsx';
import { InputCheckbox } from '#components/inputs/InputCheckbox.tsx';
import { ModalBody } from '#components/modals/ModalBody.tsx';
import { ModalCore } from '#components/modals/ModalCore.tsx';
import { ModalFooter } from '#components/modals/ModalFooter.tsx';
import { ModalHeader } from '#components/modals/ModalHeader.tsx';
import { ModalSize } from '#components/modals/ModalSize.ts';
import { removeCategory } from '#core/categories/removal.ts';
import { selectCategoryById } from '#core/categories/selectors.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { keepDigitsTogether } from '#core/text.ts';
import { Button } from '#ui/button/Button.tsx';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import styles from './ModalsDeleteCategory.module.css';

/**
 * Each id is at once the message, the React key and the key into `ticks`. An entry added here
 * therefore gets its checkbox and becomes required for confirming, with no other change.
 */
const CONSEQUENCES = [
  'ModalDeleteCategory.confirmation_checkbox_1',
  'ModalDeleteCategory.confirmation_checkbox_2',
  'ModalDeleteCategory.confirmation_checkbox_3',
] as const;

type Props = { categoryId: string; isOpen: boolean; onRequestClose: () => void };

/** Deletes a number for good, once the user has ticked each consequence. */
export const ModalsDeleteCategory = ({ isOpen, ...contentProps }: Props) => (
  <ModalCore isOpen={isOpen} size={ModalSize.L} onRequestClose={contentProps.onRequestClose}>
    <ModalsDeleteCategoryContent {...contentProps} />
  </ModalCore>
);

/**
 * The ticks live here and not in the shell, so they last only as long as this content stays
 * mounted.
 */
function ModalsDeleteCategoryContent({ categoryId, onRequestClose }: Omit<Props, 'isOpen'>) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  // The selector may find no category; the optional chain then hands `undefined` to the formatter,
  // where a plain access would throw during render.
  const number = formatPhoneNumber(useAppSelector(selectCategoryById(categoryId))?.virtualPhoneNumber.number);
  // Starts empty, and a box not yet touched reads as `undefined`, which counts as unticked. With
  // two ids true and the third missing, `every` gives false and the button stays disabled. Each
  // change copies the record, so the other ticks are kept.
  const [ticks, setTicks] = useState<Record<string, boolean>>({});

  // Makes no check of its own and relies on the button being disabled until all boxes are ticked.
  function confirm() {
    // Not awaited, so the dialog closes at once and does not show how the removal ends.
    void dispatch(removeCategory(categoryId));
    onRequestClose();
  }

  return (
    <Dialog>
      <ModalHeader title={formatMessage({ id: 'ModalDeleteCategory.title' })} className={styles.header} />
      <ModalBody className={styles.body}>
        <Illustration name={IllustrationName.CONVERSATION_DELETE} className={styles.illustration} />
        <Info className={styles.warning} classNameIcon={styles.warningIcon}>
          <FormattedMessage id="ModalDeleteCategory.warning" />
        </Info>
        <h4 className={styles.title}>
          <FormattedMessage id="ModalDeleteCategory.confirmation_title" />
        </h4>
        {CONSEQUENCES.map((id) => (
          <InputCheckbox key={id} checked={ticks[id]} onChange={(isTicked) => setTicks({ ...ticks, [id]: isTicked })}>
            <FormattedMessage id={id} values={{ number: keepDigitsTogether(number) }} />
          </InputCheckbox>
        ))}
      </ModalBody>
      <ModalFooter>
        <Button variant="ghost" colorScheme="black" size="large" onClick={onRequestClose}>
          <FormattedMessage id="ModalDeleteCategory.button_cancel" />
        </Button>
        <Button
          colorScheme="destructive"
          size="large"
          disabled={!CONSEQUENCES.every((id) => ticks[id])}
          onClick={confirm}
        >
          <FormattedMessage id="ModalDeleteCategory.button_confirm" />
        </Button>
      </ModalFooter>
    </Dialog>
  );
}
