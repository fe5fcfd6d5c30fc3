/*
 * Shows the device list in each language, filled from a store of its own with made-up devices. The
 * list is rendered as MODAL, which sends no request, so the devices set here stay as they are.
 * They cover a desktop, a very long name with a long time zone, and a device without any details.
 */
import { Provider } from 'react-redux';
import { InEachLanguage } from '#components/gallery/InEachLanguage.tsx';
import { createAppStore } from '#core/store/store.ts';
import { setDevices } from '#core/user/multi-device/state.ts';
import type { ConnectedDevice } from '#core/user/multi-device/types.ts';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { MultiDeviceListCore } from './MultiDeviceListCore.tsx';

/**
 * The given fields are spread last and win over the defaults. With {} the name stays empty, so the
 * row falls back to the text for an unknown device.
 */
const device = (deviceId: string, fields: Partial<ConnectedDevice>): ConnectedDevice => ({
  deviceId,
  name: '',
  os: '',
  hardware: '',
  timeZone: '',
  loggedIn: true,
  deviceType: 'MOBILE',
  isOwnDevice: false,
  ...fields,
});

const store = createAppStore();
store.dispatch(
  setDevices([
    device('1', { name: 'Front desk', os: 'Windows 11', hardware: 'PC', deviceType: 'DESKTOP' }),
    device('2', {
      name: 'Tablette de l’atelier du rez-de-chaussée, à côté de la grande scie circulaire',
      os: 'Android 14',
      hardware: 'Tablet',
      timeZone: 'America/Argentina/Buenos_Aires',
    }),
    device('3', {}),
  ]),
);

const DevicesGallery = () => (
  <Provider store={store}>
    <InEachLanguage>
      <MultiDeviceListCore type="MODAL" />
    </InEachLanguage>
  </Provider>
);

export default { title: 'Connected devices', render: DevicesGallery } satisfies GallerySection;
