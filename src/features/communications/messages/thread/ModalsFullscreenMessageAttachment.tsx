import { useState } from 'react';
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { ModalCore } from '#components/modals/ModalCore.tsx';
import { ModalSize } from '#components/modals/ModalSize.ts';
import { getMessageExcerptId, type MessageMediaType } from '#core/messages/mediaExcerpts.ts';
import { MessageType } from '#core/messages/types.ts';
import { Alert } from '#ui/alert/Alert.tsx';
import { IconButton } from '#ui/button/IconButton.tsx';
import { Loading } from '#ui/loading/Loading.tsx';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import { DialogHeading } from '#ui/modal-frame/DialogHeading.tsx';
import styles from './ModalsFullscreenMessageAttachment.module.css';

export type Attachment = { src: string; type: MessageMediaType };

type Props = { isOpen: boolean; attachment?: Attachment; onRequestClose: () => void };

export const ModalsFullscreenMessageAttachment = ({ isOpen, attachment, onRequestClose }: Props) => (
  <ModalCore isOpen={isOpen} size={ModalSize.XXL} className={styles.box} onRequestClose={onRequestClose}>
    <Dialog className={styles.dialog}>
      {attachment && <Viewer key={attachment.src} {...attachment} onClose={onRequestClose} />}
    </Dialog>
  </ModalCore>
);

function Viewer({ src, type, onClose }: Attachment & { onClose: () => void }) {
  const { formatMessage } = useIntl();
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();
  const title = formatMessage({ id: getMessageExcerptId(type) });
  const closeLabel = formatMessage({ id: 'General.Labels.close' });
  const fail = () => setOutcome('failed');

  const renderContent = () => {
    if (outcome === 'failed') {
      return (
        <Alert variant="solid" colorScheme="danger">
          {formatMessage({ id: 'Errors.oops' })}
        </Alert>
      );
    }
    if (type === MessageType.IMAGE) {
      return (
        <button type="button" aria-label={closeLabel} className={styles.picture} onClick={onClose}>
          <img src={src} alt={title} onLoad={() => setOutcome('loaded')} onError={fail} />
        </button>
      );
    }
    return (
      <div className={styles.video}>
        {/* biome-ignore lint/a11y/useMediaCaption: the service has no captions of a message. */}
        <video controls autoPlay src={src} onLoadedMetadata={() => setOutcome('loaded')} onError={fail} />
        <IconButton
          variant="solid"
          colorScheme="black"
          aria-label={closeLabel}
          className={styles.close}
          onClick={onClose}
        >
          <IconCommon name={IconName.CLOSE} />
        </IconButton>
      </div>
    );
  };

  return (
    <>
      <div hidden>
        <DialogHeading>{title}</DialogHeading>
      </div>
      {!outcome && <Loading strategy="absolute" />}
      {renderContent()}
    </>
  );
}
