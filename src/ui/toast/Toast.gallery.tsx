import { Button } from '../button/Button.tsx';
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Notification } from './Notification.tsx';
import { ToastNotificationContainer } from './ToastNotificationContainer.tsx';
import { showSuccessToast } from './toastNotifications.ts';

const TYPES = ['success', 'error', 'warning', 'info'] as const;
const close = () => {};
const actions = [
  { label: 'Open contact', onClick: close },
  { label: 'Undo', onClick: close, variant: 'secondary' as const },
];

function ToastGallery() {
  return (
    <>
      <GalleryRow label="Shown for five seconds, longer under the pointer">
        <Button
          onClick={() =>
            showSuccessToast({ heading: 'Contact saved', message: 'Anne Marie is in your contacts.', closable: true })
          }
        >
          Show a toast
        </Button>
        <ToastNotificationContainer />
      </GalleryRow>
      {(['default', 'solid'] as const).map((variant) => (
        <GalleryRow key={variant} label={`Variant ${variant}`}>
          {TYPES.map((type) => (
            <Notification
              key={type}
              type={type}
              variant={variant}
              title="Contact saved"
              description="Anne Marie Smith is now in your contacts."
              actions={actions}
              onClose={close}
            />
          ))}
        </GalleryRow>
      ))}
      <GalleryRow label="Without a heading, and with a long one">
        <Notification type="info" description="Call recording is disabled for this call." onClose={close} />
        <Notification type="error" variant="solid" description="The call failed." onClose={close} />
        <Notification
          type="warning"
          title="Le numéro de Jean-Pierre Dupont de la Villardière est désactivé"
          description={'Something went wrong, please try again or contact customer support. '.repeat(12)}
          onClose={close}
        />
      </GalleryRow>
    </>
  );
}

export default { title: 'Toast', render: ToastGallery } satisfies GallerySection;
