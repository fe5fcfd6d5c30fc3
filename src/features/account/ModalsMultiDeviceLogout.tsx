/*
 * Shows the list of signed-in devices in a dialog that closes itself. Nothing here signs a device
 * out or counts devices: the list component does its own work, and the store's selector says
 * whether there are still too many. When that turns false, the effect closes the dialog.
 */
import { useEffect, useEffectEvent } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { Illustration } from '#components/illustrations/Illustration.tsx';
import { IllustrationName } from '#components/illustrations/IllustrationName.ts';
import { Info } from '#components/info/Info.tsx';
import { ModalBody } from '#components/modals/ModalBody.tsx';
import { ModalHeader } from '#components/modals/ModalHeader.tsx';
import { MULTI_DEVICE_CONSTANTS } from '#core/constants/limits.ts';
import { useModalInstance } from '#core/modals/ModalInstance.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { selectHasTooManyLoggedInDevices } from '#core/user/multi-device/selectors.ts';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import styles from './ModalsMultiDeviceLogout.module.css';
import { MultiDeviceListCore } from './settings/devices/MultiDeviceListCore.tsx';
import { MultiDeviceListType } from './settings/devices/useMultiDeviceListDevices.ts';

/** Holds the program back until few enough devices are signed in; there is no other way out. */
export default function ModalsMultiDeviceLogout() {
  const { formatMessage } = useIntl();
  const { close } = useModalInstance();
  const hasTooManyDevices = useAppSelector(selectHasTooManyLoggedInDevices);

  // An effect event calls the latest close without being a dependency, so a new function from a
  // later render does not run the effect again.
  const closeDialog = useEffectEvent(() => close());
  useEffect(() => {
    // The effect also runs at mount, so a dialog that opens when the number is already low enough
    // closes straight away.
    if (!hasTooManyDevices) closeDialog();
  }, [hasTooManyDevices]);

  // No close button or handler is passed on. The limit in the text comes from a constant, while
  // the decision to close rests on the selector alone.
  return (
    <PopupWide>
      <ModalHeader title={formatMessage({ id: 'Devices.modal_device_logout_title' })} />
      <ModalBody>
        <Illustration name={IllustrationName.DEVICES} className={styles.illustration} />
        <Info>
          <FormattedMessage
            id="Devices.modal_device_logout_body"
            values={{ maxConnectedDevices: MULTI_DEVICE_CONSTANTS.MAX_CONNECTED_DEVICES }}
          />
        </Info>
        <MultiDeviceListCore type={MultiDeviceListType.MODAL} />
      </ModalBody>
    </PopupWide>
  );
}
