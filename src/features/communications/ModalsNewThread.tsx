import { FormattedMessage } from 'react-intl';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import type { ModalProps } from '#core/modals/modalIds.ts';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import styles from './ModalsNewThread.module.css';
import { ModalsNewThreadContent } from './messages/new-thread/ModalsNewThreadContent.tsx';
import { useNewThreadDraft } from './messages/new-thread/useNewThreadDraft.ts';

/** Writes to one or more numbers; the service finds their conversation, or begins one. */
export default function ModalsNewThread(props: ModalProps['NEW_THREAD']) {
  const { close } = useModalInstance();
  const { draft, discard } = useNewThreadDraft(props);

  return (
    <PopupWide className={styles.card}>
      <PopupWide.Header className={styles.header}>
        <PopupWide.Heading>
          <FormattedMessage id="ModalNewThread.title" />
        </PopupWide.Heading>
      </PopupWide.Header>
      <PopupWide.CloseButton
        onClick={() => {
          discard();
          close();
        }}
      />
      <PopupWide.Body className={styles.body}>
        {draft && <ModalsNewThreadContent key={draft.id} draft={draft} />}
      </PopupWide.Body>
    </PopupWide>
  );
}
