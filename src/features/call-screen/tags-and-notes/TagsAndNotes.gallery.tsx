import { useState } from 'react';
import { Provider } from 'react-redux';
import { InEachLanguage } from '#components/gallery/InEachLanguage.tsx';
import { setCallTags } from '#core/calls/call-tags/state.ts';
import { openSipPopup, setCalls } from '#core/sip/actions.ts';
import { setCallDetailsModalStatus } from '#core/sip/callRecords.ts';
import { createCall } from '#core/sip/newCall.ts';
import { selectSipCalls } from '#core/sip/selectors.ts';
import { CallDetailsModalStatus } from '#core/sip/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { createAppStore } from '#core/store/store.ts';
import { updateUserData } from '#core/user/state.ts';
import { Button } from '#ui/button/Button.tsx';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { CallTagsNotesPopup } from './CallTagsNotesPopup.tsx';
import { ModalsCallDetails } from './ModalsCallDetails.tsx';

const TAGS = [
  { tagId: 'quote', tagName: 'Devis', tagColor: '#3A5ED6' },
  { tagId: 'complaint', tagName: 'Réclamation', tagColor: '#C22F27' },
  { tagId: 'delivery', tagName: 'Delivery', tagColor: '#B04A0A' },
  { tagId: 'callback', tagName: 'Wants to be called back by the regional manager', tagColor: '#0C7A54' },
];

function createStore(isBusiness: boolean) {
  const store = createAppStore();
  const call = createCall({
    ids: { callIdentifier: 'call', transaction: 'transaction', webRTC: 'webRTC' },
    statuses: {},
    originator: 'remote',
    phoneNumbers: { local: '33170000000', remote: '33612345678' },
    callCreated: 1,
  });
  store.dispatch(updateUserData({ userId: 'me', b2bUser: isBusiness }));
  store.dispatch(setCallTags(TAGS, true));
  store.dispatch(
    setCalls([{ ...call, timestamps: { ...call.timestamps, callAnswered: 1000, callTerminated: 95_000 } }]),
  );
  store.dispatch(openSipPopup({ type: 'tags_notes', callId: 'call' }));
  return store;
}

function Calls() {
  const dispatch = useAppDispatch();
  const { dataSIPCalls } = useAppSelector(selectSipCalls);
  const openDetails = (propCallStatusModalCallDetails: CallDetailsModalStatus) => () =>
    dispatch(setCallDetailsModalStatus({ propCallIdTransaction: 'transaction', propCallStatusModalCallDetails }));
  return dataSIPCalls.map((call) => (
    <div key={call.ids.transaction}>
      <CallTagsNotesPopup call={call} />
      <ModalsCallDetails callData={call} />
      <Button onClick={openDetails(CallDetailsModalStatus.OPENED)}>Call details</Button>
      <Button variant="ghost" onClick={openDetails(CallDetailsModalStatus.OPENED_BY_REMINDER)}>
        Reminder
      </Button>
    </div>
  ));
}

function Example({ isBusiness }: { isBusiness: boolean }) {
  const [store] = useState(() => createStore(isBusiness));
  return (
    <Provider store={store}>
      <Calls />
    </Provider>
  );
}

const TagsAndNotesGallery = () => (
  <InEachLanguage>
    <GalleryRow label="Of a business user, of a private one">
      <Example isBusiness />
      <Example isBusiness={false} />
    </GalleryRow>
  </InEachLanguage>
);

export default { title: 'Tags and notes', render: TagsAndNotesGallery } satisfies GallerySection;
