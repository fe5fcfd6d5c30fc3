import { useState } from 'react';
import { Provider } from 'react-redux';
import { MemoryRouter } from 'react-router';
import { InEachLanguage } from '#components/gallery/InEachLanguage.tsx';
import { powerDialerApi } from '#core/power-dialer/api.ts';
import { changeWrapUpChoices, setDialledProspect, setWrapUp, startCampaignSession } from '#core/power-dialer/state.ts';
import type { Campaign, Prospect } from '#core/power-dialer/types.ts';
import { createAppStore } from '#core/store/store.ts';
import { CallScreenPartsContext } from '#features/call-screen/CallScreenParts.ts';
import { active, call, createCallGallery } from '#features/call-screen/createCallGallery.tsx';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import CallDroppedPopup from './CallDroppedPopup.tsx';
import { SALES_TOOLS_CALL_PARTS } from './callScreenParts.ts';
import PreCallPopup from './PreCallPopup.tsx';
import { CampaignCard } from './power-dialer/campaigns/CampaignCard.tsx';
import { SchedulePicker } from './schedule-picker/SchedulePicker.tsx';
import WrapUpPopup from './WrapUpPopup.tsx';

const campaign: Campaign = {
  id: 'spring',
  name: 'Spring staircases',
  description: 'People who asked for our brochure this winter.',
  priority: 'HIGH',
  hasActiveLock: false,
  totalProspects: 40,
  totalProspectsCalled: 12,
  totalProspectsCompleted: 9,
};

const CAMPAIGNS: Campaign[] = [
  campaign,
  { ...campaign, id: 'running', name: 'Hotels in Kent', priority: 'MEDIUM', hasActiveLock: true },
  {
    ...campaign,
    id: 'done',
    name: 'Trade fair',
    priority: 'LOW',
    totalProspectsCalled: 40,
    totalProspectsCompleted: 40,
  },
];

const prospect: Prospect = {
  id: 'jean-pierre',
  phoneNumber: '+33639980001',
  firstName: 'Jean-Pierre',
  lastName: 'Dupont de la Villardière-Montgeoffroy',
  company: 'Compagnie générale des transports et des entrepôts frigorifiques',
  email: '',
  customFields: [{ name: 'Town', value: 'Saint-Amblard' }],
  callAttempts: 2,
  maxCallAttempts: 5,
  previousOutcomes: [
    { value: 'UNDECIDED', startTime: '2025-03-03T10:00:00Z', endTime: '2025-03-03T10:01:14Z' },
    { value: 'NO_ANSWER' },
  ],
};

/** The prospect is put into the cache and subscribed to, so that it stays there and the service is never asked. */
function createSession() {
  const store = createAppStore();
  const arg = { campaignId: campaign.id };
  store.dispatch(startCampaignSession({ ...arg, campaignName: campaign.name }));
  store.dispatch(
    powerDialerApi.util.upsertQueryEntries([{ endpointName: 'getNextProspect', arg, value: { prospect } }]),
  );
  store.dispatch(
    powerDialerApi.endpoints.getNextProspect.initiate(arg, { subscriptionOptions: { refetchOnReconnect: false } }),
  );
  return store;
}

const beforeCall = createSession();
const afterCall = createSession();
afterCall.dispatch(setWrapUp({ callIdentifier: 'call', phoneNumber: prospect.phoneNumber, durationSeconds: 754 }));
afterCall.dispatch(changeWrapUpChoices({ salesPitch: 'FULLY_ARGUED', callOutcome: 'UNDECIDED' }));

const inCall = createSession();
inCall.dispatch(
  setDialledProspect({
    id: prospect.id,
    phoneNumber: prospect.phoneNumber,
    categoryId: 'office',
    earlierTransactionIds: [],
  }),
);
const CampaignCall = createCallGallery({
  label: 'The call of a campaign',
  store: inCall,
  calls: [call({ ...active, originator: 'local', number: prospect.phoneNumber, metaData: { isPowerDialer: true } })],
});

function TodayAtMidnight() {
  const [date, setDate] = useState<Date | null>(() => new Date());
  const [time, setTime] = useState('00:00');
  return <SchedulePicker date={date} time={time} onDateChange={setDate} onTimeChange={setTime} />;
}

const SalesToolsGallery = () => (
  <Provider store={beforeCall}>
    <MemoryRouter>
      <InEachLanguage>
        <GalleryRow label="Campaigns">
          <ul style={{ display: 'grid', gridTemplateColumns: 'repeat(3, 280px)', gap: 16, padding: 0 }}>
            {CAMPAIGNS.map((campaign) => (
              <CampaignCard key={campaign.id} campaign={campaign} isDisabled={false} />
            ))}
          </ul>
        </GalleryRow>
        <GalleryRow label="Before a call, after it, and dropped">
          <PreCallPopup />
          <Provider store={afterCall}>
            <WrapUpPopup />
          </Provider>
          <CallDroppedPopup
            campaignId={campaign.id}
            prospectId={prospect.id}
            phoneNumber={prospect.phoneNumber}
            categoryId=""
          />
        </GalleryRow>
        <GalleryRow label="Schedule picker">
          <TodayAtMidnight />
        </GalleryRow>
      </InEachLanguage>
      <CallScreenPartsContext value={{ powerDialer: SALES_TOOLS_CALL_PARTS.powerDialer }}>
        <CampaignCall />
      </CallScreenPartsContext>
    </MemoryRouter>
  </Provider>
);

export default { title: 'Sales tools', render: SalesToolsGallery } satisfies GallerySection;
