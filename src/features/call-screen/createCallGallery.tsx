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
import { type AppStore, createAppStore } from '#core/store/store.ts';
import { updateUserData } from '#core/user/state.ts';
import type { UserData } from '#core/user/types.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import { SIPCallsListStackableList } from './cards/SIPCallsListStackableList.tsx';

const office = {
  id: 'office',
  name: 'Office Paris',
  color: '#4b70f9',
  isVisible: true,
  virtualPhoneNumber: { number: '+33170000000', countryIsoCode: 'FR' },
} as Category;

const ANN = '33612345678';
export const JEAN_PIERRE = '33698765432';
export const NOBODY = '12125550123';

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

export function call({
  number = ANN,
  seconds,
  originator = 'remote',
  greeting,
  metaData,
  ...statuses
}: Fields): SipCall {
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

export const incoming = { webRTC: 'ringing_180' } as const;
export const active = { webRTC: 'active', seconds: 59 } as const;
export const held = { webRTC: 'waiting', featureHold: 'held', seconds: 754 } as const;

type Scene = { label: string; calls: SipCall[]; waitingParty?: SipCall; user?: Partial<UserData>; store?: AppStore };

function createScene({ calls, waitingParty, user = {}, label, store = createAppStore() }: Scene) {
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

/** The component of a gallery section: what the calls panel shows of these calls, in each language. */
export function createCallGallery(...scenes: Scene[]) {
  const prepared = scenes.map(createScene);
  return () => (
    <InEachLanguage>
      {prepared.map(({ label, store }) => (
        <GalleryRow key={label} label={label}>
          <Provider store={store}>
            <Calls />
          </Provider>
        </GalleryRow>
      ))}
    </InEachLanguage>
  );
}

function Calls() {
  const { dataSIPCallsByVisibility: calls } = useAppSelector(selectVisibleCalls);
  return <SIPCallsListStackableList calls={calls} />;
}
