/*
 * Walks through three steps: it explains the request, waits for the system's answer, and then
 * offers the devices. A refusal closes the dialog at once, and so does a permission that was
 * granted from outside while the first step was still showing.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { requestMicrophonePermission } from '#calling/permissions/microphonePermission.ts';
import styles from '#components/modals/dialogWithDrawing.module.css';
import { declineMicrophone } from '#core/interface/browser-permissions/operations.ts';
import { selectMicrophonePermission } from '#core/interface/browser-permissions/selectors.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { DeviceSelection } from './media-permission/DeviceSelection.tsx';
import { GrantPermissions } from './media-permission/GrantPermissions.tsx';
import { MicrophoneDrawing } from './media-permission/MicrophoneDrawing.tsx';

/** Says what the microphone is for, has the system ask for it, and lets the user choose the devices for calls. */
export default function ModalMicrophonePermission() {
  const dispatch = useAppDispatch();
  const { close } = useModalInstance();
  // The step also tells who got the permission. During this dialog's own request it is
  // `requesting`, so the grant does not count as one from elsewhere and the devices can still be
  // chosen.
  const [step, setStep] = useState<'prompt' | 'requesting' | 'granted'>('prompt');

  // As when the user has answered a call above this dialog.
  const isGrantedElsewhere = useAppSelector(selectMicrophonePermission) === 'granted' && step === 'prompt';
  // Reads the latest `close` without being a dependency, so the effect runs only when the flag
  // changes.
  const closeDialog = useEffectEvent(() => close());
  useEffect(() => {
    if (isGrantedElsewhere) closeDialog();
  }, [isGrantedElsewhere]);

  const request = async () => {
    setStep('requesting');
    if (await requestMicrophonePermission(dispatch)) setStep('granted');
    else close();
  };

  return (
    <PopupVertical>
      <PopupVertical.Body className={styles.body}>
        <MicrophoneDrawing />
        {step === 'granted' ? (
          <DeviceSelection onConfirm={close} />
        ) : (
          <GrantPermissions
            isRequesting={step === 'requesting'}
            onGrantPermissions={request}
            onDismiss={() => {
              // Only a dismissal is recorded as declined here; a request that was not granted
              // merely closes the dialog.
              dispatch(declineMicrophone());
              close();
            }}
          />
        )}
      </PopupVertical.Body>
    </PopupVertical>
  );
}
