import { Provider } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { InEachLanguage } from '#components/gallery/InEachLanguage.tsx';
import styles from '#components/modals/dialogWithDrawing.module.css';
import { startCallQualitySurvey } from '#core/calls/call-quality-survey/state.ts';
import { ModalInstanceContext } from '#core/modals/ModalInstance.ts';
import { createAppStore } from '#core/store/store.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import ModalMicrophonePermission from '../ModalMicrophonePermission.tsx';
import ModalsCallQualitySurvey from '../ModalsCallQualitySurvey.tsx';
import { DeviceSelection } from '../media-permission/DeviceSelection.tsx';
import UserAnnouncements from '../UserAnnouncements.tsx';

const store = createAppStore();
store.dispatch(
  startCallQualitySurvey({
    reasons: [
      { key: 'distorted-speech', value: 'Distorted speech' },
      { key: 'one-way-audio', value: 'One of us could not hear the other' },
      { key: 'echo', value: 'Echo' },
      { key: 'call-drop', value: 'Background noise' },
      { key: 'other', value: 'Other' },
    ],
  }),
);

const instance = {
  modalId: 'CALL_QUALITY_SURVEY',
  position: { current: 1, total: 1 },
  isTop: true,
  close() {},
} as const;

const CallDialogsGallery = () => (
  <Provider store={store}>
    <MemoryRouter>
      <ModalInstanceContext value={instance}>
        <InEachLanguage>
          <GalleryRow dark>
            <ModalMicrophonePermission />
            <PopupVertical>
              <PopupVertical.Body className={styles.body}>
                <DeviceSelection onConfirm={() => {}} />
              </PopupVertical.Body>
            </PopupVertical>
            <UserAnnouncements />
            <ModalsCallQualitySurvey />
          </GalleryRow>
        </InEachLanguage>
      </ModalInstanceContext>
    </MemoryRouter>
  </Provider>
);

export default { title: 'Dialogs around calls', render: CallDialogsGallery } satisfies GallerySection;
