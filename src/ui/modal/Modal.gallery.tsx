import { useState } from 'react';
import { Button } from '../button/Button.tsx';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { PopupVertical } from '../popup/PopupVertical.tsx';
import { Select } from '../select/Select.tsx';
import { Modal } from './Modal.tsx';

function ModalGallery() {
  const [openCount, setOpenCount] = useState(0);
  const close = () => setOpenCount(openCount - 1);
  return (
    <GalleryRow>
      <Button onClick={() => setOpenCount(1)}>Open a modal</Button>
      {[1, 2].map((level) => (
        <Modal key={level} isOpen={openCount >= level} onClose={close}>
          <PopupVertical>
            <PopupVertical.Header>
              <PopupVertical.Heading>{level === 1 ? 'Transfer the call' : 'Are you sure?'}</PopupVertical.Heading>
            </PopupVertical.Header>
            <PopupVertical.CloseButton onClick={close} />
            <PopupVertical.Body>
              <Select usePortal placeholder="Colleague" triggerElementProps={{ 'aria-label': 'Colleague' }}>
                <Select.Item id="anne">Anne Marie Smith</Select.Item>
                <Select.Item id="jean">Jean-Pierre Dupont</Select.Item>
              </Select>
            </PopupVertical.Body>
            <PopupVertical.Footer>
              <Button variant="ghost" colorScheme="black" onClick={close}>
                Cancel
              </Button>
              <Button onClick={() => setOpenCount(level === 1 ? 2 : 0)}>Transfer</Button>
            </PopupVertical.Footer>
          </PopupVertical>
        </Modal>
      ))}
    </GalleryRow>
  );
}

export default { title: 'Modal', render: ModalGallery } satisfies GallerySection;
