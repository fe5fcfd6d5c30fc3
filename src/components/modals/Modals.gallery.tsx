/*
 * Shows the modals for trying out by hand: `ModalCore` with its parts in each size, the
 * confirmation in each type, and the outcome cards. The buttons and cards are made from the values
 * of the size and type objects, so a value added there appears here without a change. The first
 * two rows each own a single modal: a button sets the variant and opens it. The cards stand in the
 * page itself, with no modal around them.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '#core/store/store.ts';
import { Button } from '#ui/button/Button.tsx';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import { ModalBody } from './ModalBody.tsx';
import { ModalCore } from './ModalCore.tsx';
import { ModalFooter } from './ModalFooter.tsx';
import { ModalHeader } from './ModalHeader.tsx';
import { ModalSize } from './ModalSize.ts';
import { ModalsConfirmation } from './ModalsConfirmation.tsx';
import { ModalsConfirmationType } from './ModalsConfirmationType.ts';
import { ModalsDialog } from './ModalsDialog.tsx';
import { ModalsDialogType } from './ModalsDialogType.ts';

/**
 * The confirmation and the cards read the user's capabilities, which follow the store. Made once
 * for the module, it outlives the renders of the gallery.
 */
const store = createAppStore();

function CoreRow() {
  const [isOpen, setIsOpen] = useState(false);
  // Undefined until a button is pressed; `ModalCore` then falls back to its default, `M`.
  const [size, setSize] = useState<ModalSize>();
  const close = () => setIsOpen(false);
  return (
    <GalleryRow label="ModalCore">
      {Object.values(ModalSize).map((value) => (
        <Button
          key={value}
          variant="outline"
          onClick={() => {
            // React puts both updates into one render, so the modal opens in its new size at once.
            setSize(value);
            setIsOpen(true);
          }}
        >
          {value}
        </Button>
      ))}
      <ModalCore isOpen={isOpen} size={size} onRequestClose={close}>
        <Dialog>
          <ModalHeader title="Export contacts" onCloseButtonClick={close} />
          <ModalBody>Your contacts are sent to you as a table. It can take some minutes.</ModalBody>
          <ModalFooter>
            <Button variant="ghost" colorScheme="black" onClick={close}>
              Cancel
            </Button>
            <Button onClick={close}>Export</Button>
          </ModalFooter>
        </Dialog>
      </ModalCore>
    </GalleryRow>
  );
}

function ConfirmationRow() {
  const [isOpen, setIsOpen] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  // Has to start with a real type, since the confirmation is mounted, though closed, before a
  // button is pressed.
  const [type, setType] = useState<ModalsConfirmationType>(ModalsConfirmationType.DEFAULT);
  return (
    <GalleryRow label="ModalsConfirmation">
      {Object.values(ModalsConfirmationType).map((value) => (
        <Button
          key={value}
          variant="outline"
          size="small"
          onClick={() => {
            setType(value);
            setIsOpen(true);
          }}
        >
          {value}
        </Button>
      ))}
      <ModalsConfirmation
        isOpen={isOpen}
        type={type}
        title="Are you sure?"
        content={'All that belongs to it goes too.\nThis cannot be undone.'}
        confirmButtonText="Continue"
        cancelButtonText="Cancel"
        isLoading={isLoading}
        onConfirm={() => {
          // The timer plays an action of 1.5 seconds. Both buttons are locked until it ends, so a
          // second click cannot start a second timer.
          setIsLoading(true);
          setTimeout(() => {
            // Reset along with the closing: the row keeps its state, and the next opening would
            // otherwise start with locked buttons.
            setIsLoading(false);
            setIsOpen(false);
          }, 1500);
        }}
        onCancel={() => setIsOpen(false)}
      />
    </GalleryRow>
  );
}

function ModalsGallery() {
  return (
    <Provider store={store}>
      <CoreRow />
      <ConfirmationRow />
      <GalleryRow label="ModalsDialog">
        {Object.values(ModalsDialogType).map((type) => (
          <ModalsDialog
            key={type}
            type={type}
            title="Thank you for your purchase!"
            content="Your new credits are ready to use."
            buttonText="Start calling"
            onButtonClick={() => {}}
          />
        ))}
      </GalleryRow>
    </Provider>
  );
}

/**
 * `satisfies` has the compiler check the shape of the section and keeps the exact type of the
 * object.
 */
export default { title: 'App modals', render: ModalsGallery } satisfies GallerySection;
