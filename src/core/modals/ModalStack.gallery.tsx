import { IntlProvider } from 'react-intl';
import { Button } from '#ui/button/Button.tsx';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import { messagesByLocale } from '../intl.ts';
import { useModalInstance } from './ModalInstance.ts';
import { ModalProvider, type StackableModalRegistry } from './ModalProvider.tsx';
import { showModal } from './modalStackStore.ts';

const openCredits = () => void showModal('PURCHASE_CREDITS', {});

function NewMessage() {
  const { close } = useModalInstance();
  return (
    <PopupWide>
      <PopupWide.Header>
        <PopupWide.Heading>New message</PopupWide.Heading>
      </PopupWide.Header>
      <PopupWide.CloseButton onClick={() => close()} />
      <PopupWide.Body>The credits do not suffice for this message.</PopupWide.Body>
      <PopupWide.Footer>
        <Button onClick={openCredits}>Buy credits</Button>
      </PopupWide.Footer>
    </PopupWide>
  );
}

function Credits() {
  const { close } = useModalInstance();
  return (
    <PopupVertical>
      <PopupVertical.Header>
        <PopupVertical.Heading>Buy credits</PopupVertical.Heading>
      </PopupVertical.Header>
      <PopupVertical.Body>Then the message can be sent.</PopupVertical.Body>
      <PopupVertical.Footer>
        <Button onClick={() => close()}>Buy</Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}

const modals: StackableModalRegistry = { NEW_THREAD: NewMessage, PURCHASE_CREDITS: Credits };

function ModalStackGallery() {
  return (
    <IntlProvider locale="en" messages={messagesByLocale.EN}>
      <ModalProvider modals={modals}>
        <GalleryRow>
          <Button onClick={() => void showModal('NEW_THREAD', {})}>Open the first dialog</Button>
        </GalleryRow>
      </ModalProvider>
    </IntlProvider>
  );
}

export default { title: 'Stacked dialogs', render: ModalStackGallery } satisfies GallerySection;
