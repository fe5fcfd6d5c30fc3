import { type ComponentType, Suspense, useEffect, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import { ModalFrame } from '#ui/modal-frame/ModalFrame.tsx';
import { ModalErrorBoundary } from './ModalErrorBoundary.tsx';
import { ModalInstanceContext, type ModalStackPosition } from './ModalInstance.ts';
import { closeModal, type ModalStackEntry, modalStackStore } from './modalStackStore.ts';
import styles from './StackedModal.module.css';

type Props = {
  entry: ModalStackEntry;
  /** Absent for a dialog that does not exist; its opener is answered at once. */
  Modal: ComponentType<object> | undefined;
  isTop: boolean;
  /** One overlay is enough for all; it must not blink when dialogs take turns. */
  hasOverlay: boolean;
  position: ModalStackPosition;
};

const { dismissTopModal, unmountModal } = modalStackStore;

export function StackedModal({ entry, Modal, isTop, hasOverlay, position }: Props) {
  const { key, modalId, props, state, dismissable, comesByItself } = entry;
  const close = (result?: unknown) => closeModal(modalId, result as never);
  const [isDrawn, setIsDrawn] = useState(isTop);
  if (isTop && !isDrawn) setIsDrawn(true);

  const isCovered = state === 'open' && !isTop;

  // A dialog that does not exist, or that was closed before a page could draw it, has nothing that could fade out.
  const exists = Modal !== undefined;
  useEffect(() => {
    if (!exists) closeModal(modalId);
    if (!exists || (state === 'closing' && !isDrawn)) unmountModal(modalId);
  }, [exists, isDrawn, modalId, state]);

  return (
    Modal &&
    isDrawn && (
      <ModalFrame
        isOpen={state === 'open'}
        canOverlayClose={dismissable}
        canEscClose={dismissable}
        onRequestClose={dismissTopModal}
        isBackdrop={comesByItself === 'asBackdrop'}
        onCloseAnimationEnd={() => unmountModal(modalId)}
        className={styles.box}
        classNameLayer={isCovered ? styles.covered : undefined}
        classNameOverlay={classNames(!hasOverlay && styles.clearOverlay, position.total > 1 && styles.steadyOverlay)}
      >
        <Dialog>
          <ModalInstanceContext value={{ modalId, position, isTop, close }}>
            <ModalErrorBoundary onError={close}>
              <Suspense fallback={<Loading />}>
                {/* Shown again while it still fades out, a dialog must not keep what it held. */}
                <Modal key={key} {...props} />
              </Suspense>
            </ModalErrorBoundary>
            {!isCovered && <ModalStackIndicator position={position} />}
          </ModalInstanceContext>
        </Dialog>
      </ModalFrame>
    )
  );
}

function ModalStackIndicator({ position: { current, total } }: { position: ModalStackPosition }) {
  if (total <= 1) return null;
  return (
    <div className={styles.indicator}>
      <FormattedMessage id="Modals.StackableModals.N_out_of_M" values={{ currentCount: current, totalCount: total }} />
    </div>
  );
}
