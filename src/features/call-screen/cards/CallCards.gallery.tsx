import { Provider } from 'react-redux';
import { InEachLanguage } from '#components/gallery/InEachLanguage.tsx';
import { setAllCategories } from '#core/categories/state.ts';
import type { Category } from '#core/categories/types.ts';
import { setSimpleContacts } from '#core/contacts/state.ts';
import { setCalls, setTransferableCall } from '#core/sip/actions.ts';
import { createCall } from '#core/sip/newCall.ts';
import { selectVisibleCalls } from '#core/sip/selectors.ts';
import type { SipCall } from '#core/sip/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { createAppStore } from '#core/store/store.ts';
import { updateUserData } from '#core/user/state.ts';
import type { UserData } from '#core/user/types.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { SIPCallsListStackableList } from './SIPCallsListStackableList.tsx';

const office = {
  id: 'office',
  name: 'Office Paris',
  color: '#4b70f9',
  isVisible: true,
  virtualPhoneNumber: { number: '+33170000000', countryIsoCode: 'FR' },
} as Category;

const ANN = '33612345678';
const JEAN_PIERRE = '33698765432';
const NOBODY = '12125550123';

const contacts = [
  {
    id: 'ann',
    firstName: 'Anne Marie',
    lastName: 'Smith',
    favorite: true,
    company: 'Smith & Daughters',
    phones: [{ number: `+${ANN}`, normalNumber: ANN, type: 'mobile' }],
    emails: [{ email: 'anne.marie@smith.example' }],
  },
  {
    id: 'jean-pierre',
    firstName: 'Jean-Pierre',
    lastName: 'Dupont de la Villardière',
    company: 'Compagnie générale des transports',
    phones: [{ number: `+${JEAN_PIERRE}`, normalNumber: JEAN_PIERRE, type: 'work' }],
  },
];

type Fields = Partial<Pick<SipCall, 'originator' | 'greeting' | 'metaData'>> & {
  number?: string;
  /** How long people have been speaking. */
  seconds?: number;
} & Partial<SipCall['statuses']>;

let callCount = 0;

function call({ number = ANN, seconds, originator = 'remote', greeting, metaData, ...statuses }: Fields): SipCall {
  callCount += 1;
  const id = String(callCount);
  const record = createCall({
    ids: { transaction: id, webRTC: id, callIdentifier: id, callTransfer: id, categoryLocal: office.id },
    statuses,
    originator,
    phoneNumbers: { local: '33170000000', remote: number },
    callCreated: 1,
    greeting,
    metaData,
  });
  const callAnswered = seconds === undefined ? 0 : Date.now() - seconds * 1000;
  const callTerminated = statuses.view === 'completed' ? Date.now() : 0;
  return { ...record, timestamps: { ...record.timestamps, callRang: 1, callAnswered, callTerminated } };
}

const incoming = { webRTC: 'ringing_180' } as const;
const active = { webRTC: 'active', seconds: 59 } as const;
const held = { webRTC: 'waiting', featureHold: 'held', seconds: 754 } as const;
const ended = { webRTC: 'terminated', view: 'completed', seconds: 30 } as const;
/** At 183 the other end sends a sound of its own, so the gallery stays silent. */
const outgoing = { originator: 'local', webRTC: 'ringing_183' } as const;

type Scene = { label: string; calls: SipCall[]; waitingParty?: SipCall; user?: Partial<UserData> };

const SCENES: Scene[] = [
  { label: 'Incoming', calls: [call(incoming)] },
  {
    label: 'Incoming, through a greeting',
    calls: [
      call({ ...incoming, number: NOBODY, greeting: { greetingNumber: '+33800123456', greetingName: 'Support' } }),
    ],
  },
  { label: 'Answered, connecting', calls: [call({ webRTC: 'answered' })] },
  { label: 'In preparation', calls: [call({ originator: 'local', callInitialising: 'initialising', number: NOBODY })] },
  { label: 'On its way', calls: [call({ originator: 'local', webRTC: 'push_outgoing' })] },
  { label: 'Ringing at the other end', calls: [call(outgoing)] },
  { label: 'In progress', calls: [call(active)] },
  {
    label: 'Recorded, on the plan with monitoring; a long name',
    user: { accountType: 'ZIVODUZU_3' },
    calls: [call({ ...active, number: JEAN_PIERRE, callRecording: 'on', seconds: 3725 })],
  },
  { label: 'Recording stopped', calls: [call({ ...active, callRecording: 'cancelled' })] },
  { label: 'Muted', calls: [call({ ...active, featureMute: 'muted' })] },
  { label: 'Muted by the system', calls: [call({ ...active, featureMute: 'os_muted' })] },
  { label: 'On hold', calls: [call(held)] },
  { label: 'Of a private user', user: { userId: 'me', b2bUser: false }, calls: [call(active)] },
  { label: 'Small', calls: [call({ ...active, view: 'minimized' })] },
  { label: 'Small, on hold, a long name', calls: [call({ ...held, view: 'minimized', number: JEAN_PIERRE })] },
  { label: 'Small, incoming', calls: [call({ ...incoming, view: 'minimized' })] },
  { label: 'Ended', calls: [call(ended)] },
  { label: 'Three ended', calls: [call(ended), call({ ...ended, number: JEAN_PIERRE }), call(ended)] },
  {
    label: 'Three at once: one rings, one is in progress, one on hold',
    calls: [call({ ...incoming, number: NOBODY }), call({ ...active, number: JEAN_PIERRE }), call(held)],
  },
  {
    label: 'Transfer: the one who is to take over has answered',
    calls: [call({ ...active, originator: 'local', number: JEAN_PIERRE, metaData: { transferType: 'transferee' } })],
    waitingParty: call({ ...held, metaData: { transferType: 'transferable' } }),
  },
];

function createScene({ calls, waitingParty, user = {}, label }: Scene) {
  const store = createAppStore();
  store.dispatch(setAllCategories([office]));
  store.dispatch(setSimpleContacts(contacts));
  store.dispatch(updateUserData(user));
  store.dispatch(setCalls(calls));
  const [leg] = calls;
  if (leg && waitingParty) {
    store.dispatch(setTransferableCall(leg.ids.callIdentifier, { ...waitingParty, ids: leg.ids }));
  }
  return { label, store };
}

const scenes = SCENES.map(createScene);

const CallCardsGallery = () => (
  <InEachLanguage>
    {scenes.map(({ label, store }) => (
      <GalleryRow key={label} label={label}>
        <Provider store={store}>
          <Calls />
        </Provider>
      </GalleryRow>
    ))}
  </InEachLanguage>
);

function Calls() {
  const { dataSIPCallsByVisibility: calls } = useAppSelector(selectVisibleCalls);
  return <SIPCallsListStackableList calls={calls} />;
}

export default { title: 'Call cards', render: CallCardsGallery } satisfies GallerySection;
