/*
 * Builds the demo's calling campaigns with their prospects and past attempts. Drafts name only
 * what is special about a campaign; the last step numbers them by position and fills in the rest,
 * generated prospects included. One campaign is tied to the call history passed in: up to two of
 * its calls become attempts, and those call logs are changed to point back at their prospects. The
 * history must therefore exist first, and the same objects must be used afterwards for the link to
 * show.
 */
import type { CallLog } from '#core/calls/types.ts';
import { CampaignPriority } from '#core/power-dialer/types.ts';
import type { Attempt, StoredCampaign, StoredProspect } from '../power-dialer/campaigns.ts';
import { addSeconds, daysFromNow } from './times.ts';

const DAY_SECONDS = 24 * 60 * 60;

const LONG_NOTE = [
  'Spoke to the foreman, who orders all the hardware for the workshop.',
  'They make about forty doors a month and have had three late deliveries since the spring.',
  'He wants a sample of the oak veneer and the prices for batches of twenty and of fifty.',
  'The owner signs every order, and is only there on Tuesday and Thursday mornings.',
  'Do not call between noon and two: the workshop is closed.',
].join('\n');

/**
 * The given fields are spread last and replace the defaults. The arrays are made anew for each
 * prospect, so an attempt added to one does not appear on another.
 */
const createProspect = (id: string, fields: Partial<StoredProspect>): StoredProspect => ({
  id,
  phoneNumber: '+33639980001',
  firstName: '',
  lastName: '',
  company: '',
  email: '',
  customFields: [],
  maxCallAttempts: 3,
  attempts: [],
  isCompleted: false,
  isHeldByColleague: false,
  ...fields,
});

/** A colleague's attempt. Without `seconds` the service never learned when it ended. */
const createAttempt = (startedAt: string, seconds: number | undefined, fields: Partial<Attempt>): Attempt => ({
  id: `attempt-${Date.parse(startedAt)}`,
  isOwn: false,
  startedAt,
  endedAt: seconds === undefined ? undefined : addSeconds(startedAt, seconds),
  ...fields,
});

/**
 * Takes start and length from the call, so that both describe the same conversation: a call of 60
 * seconds gives an attempt that ends a minute after its start.
 */
const createCallAttempt = ({ callId, startedAt, duration }: CallLog, fields: Partial<Attempt>) =>
  createAttempt(startedAt, duration, { isOwn: true, callId, ...fields });

/** One pass through these shows all that can happen to a call. The first and the last are the second phone. */
function createTourProspects(): StoredProspect[] {
  const people: Partial<StoredProspect>[] = [
    {
      phoneNumber: '+33 6 39 98 00 01',
      firstName: 'Honorine',
      lastName: 'Valcroze',
      company: 'Gîtes de Valcroze',
      email: 'honorine@valcroze.example',
      customFields: [
        { name: 'Town', value: 'Saint-Amblard' },
        { name: 'Project', value: 'Two staircases for a converted barn' },
        { name: 'Budget', value: '' },
      ],
    },
    { phoneNumber: '+33639989001', firstName: 'Barnaby', lastName: 'Quillstone', company: 'Quillstone Lofts' },
    { phoneNumber: '+33639989002', firstName: 'Ysaline', lastName: 'Dumarchet', email: 'ysaline@dumarchet.example' },
    { phoneNumber: '+33639989003', firstName: 'Octave', lastName: 'Ferlandier' },
    { phoneNumber: '+3363998900412345', firstName: 'Wilhelmina', lastName: 'Strathcombe' },
    {
      company: 'Auberge du Grand Tilleul',
      maxCallAttempts: 5,
      attempts: [
        createAttempt(daysFromNow(-6), 74, { callOutcome: 'UNDECIDED', salesPitch: 'PARTIALLY_ARGUED' }),
        createAttempt(daysFromNow(-2), undefined, { callOutcome: 'NO_ANSWER' }),
      ],
    },
  ];
  return people.map((fields, index) => createProspect(`prospect-${index + 1}`, fields));
}

/** Makes two outgoing calls of the history the last attempts on two prospects of this campaign. */
function adoptPastCalls(campaignId: string, callLogs: CallLog[]): StoredProspect[] {
  // Keeps answered outgoing calls without a recording link, in the order of the history; the first
  // two matches are used.
  const calls = callLogs.filter((call) => !call.incoming && call.status === 'ANSWER' && !call.callRecording?.link);
  // Counts back from the call, not from now, so the attempts 9, 7 and 3 days earlier stay in front
  // of it however old the call is.
  const daysBefore = (call: CallLog, days: number) => addSeconds(call.startedAt, -days * DAY_SECONDS);
  const stories = [
    (call: CallLog): Partial<StoredProspect> => ({
      firstName: 'Hugo',
      lastName: 'Tavolard',
      company: 'Menuiserie Tavolard',
      maxCallAttempts: 5,
      attempts: [
        createAttempt(daysBefore(call, 9), undefined, { callOutcome: 'NO_ANSWER' }),
        createAttempt(daysBefore(call, 7), 31, { callOutcome: 'VOICEMAIL_LEFT', salesPitch: 'NOT_ARGUED' }),
        createAttempt(daysBefore(call, 3), 125, {
          isOwn: true,
          callOutcome: 'UNDECIDED',
          salesPitch: 'PARTIALLY_ARGUED',
          notes: LONG_NOTE,
        }),
        createCallAttempt(call, { callOutcome: 'WON', salesPitch: 'FULLY_ARGUED', notes: 'Orders twenty doors.' }),
      ],
    }),
    (call: CallLog): Partial<StoredProspect> => ({
      firstName: 'Anaïs',
      lastName: 'Rocquembert',
      attempts: [createCallAttempt(call, { callOutcome: 'LOST', salesPitch: 'NOT_ARGUED' })],
    }),
  ];
  // A story without a matching call is left out, so a short history gives one prospect or none.
  // Otherwise the same id, such as campaign-2-customer-1, goes into both the call log and the
  // prospect, and the two must stay equal.
  return stories.flatMap((tell, index) => {
    const call = calls[index];
    if (!call) return [];
    const id = `${campaignId}-customer-${index + 1}`;
    call.b2bCampaign = { campaignId, campaignProspectId: id };
    const phoneNumber = `+${call.secondPartyPhone}`;
    return createProspect(id, { phoneNumber, isCompleted: true, ...tell(call) });
  });
}

const PEOPLE = ['Léonie Marchevaux', 'Rufus Hallowmere', 'Sixtine Orlhac', 'Edgar Pommerol', 'Maren Voskuijlen'];

/** The first `called` prospects are completed. The second phone answers for all of them. */
const createProspects = (campaignId: string, count: number, called: number): StoredProspect[] =>
  Array.from({ length: count }, (_, index) => {
    // Each name has exactly one space, so the split gives first and last name. The names repeat
    // after five prospects; the ids do not.
    const [firstName, lastName] = PEOPLE[index % PEOPLE.length]?.split(' ') ?? [];
    const isCompleted = index < called;
    const attempts = isCompleted ? [createAttempt(daysFromNow(-1), 60, { callOutcome: 'LOST' })] : [];
    return createProspect(`${campaignId}-prospect-${index + 1}`, { firstName, lastName, isCompleted, attempts });
  });

const TRADES = ['Architects', 'Hotels', 'Schools', 'Town halls', 'Wine merchants'];
const REGIONS = ['Brittany', 'Flanders', 'Kent', 'Normandy'];

/**
 * The size only tells how many prospects to generate and is taken out before the campaign is
 * returned.
 */
type CampaignDraft = Partial<StoredCampaign> & { name: string; size?: [count: number, called: number] };

/** The newest comes first. */
export function createPowerDialer(callLogs: CallLog[]): { campaigns: StoredCampaign[] } {
  // The order counts: ids come from the position, and the call history is linked under campaign-2,
  // so that draft must stay second. Five drafts and 4 * 5 combinations make 25 campaigns.
  const drafts: CampaignDraft[] = [
    {
      name: 'Spring staircases',
      description: 'People who asked for our staircase brochure this winter.',
      prospects: createTourProspects(),
    },
    { name: 'Trade fair follow-up', prospects: adoptPastCalls('campaign-2', callLogs) },
    { name: 'Night owls', description: 'Never within its calling hours.', refusalCode: 'outside-working-hours' },
    { name: 'Autumn shutters', size: [0, 0] },
    {
      name: 'Relance des devis sans réponse pour les escaliers, bibliothèques et dressings sur mesure en Île-de-France',
      description: `Tous les devis envoyés depuis janvier. ${'Rappeler le délai de pose et la garantie de dix ans. '.repeat(6)}`,
      size: [240, 96],
    },
    ...REGIONS.flatMap((region) => TRADES.map((trade) => ({ name: `${trade} in ${region}` }))),
  ];
  const priorities = Object.values(CampaignPriority);
  return {
    campaigns: drafts.map(({ size, ...draft }, index) => {
      // The first campaign is 10 days old and each further one 3 days older. Without a size, index
      // 5 gets 12 + 35 % 30 = 17 prospects, of which 25 % 12 = 1 is completed; that second number
      // stays below 12, so some are left to call. The draft is spread last, so prospects of its
      // own replace the generated ones.
      const id = `campaign-${index + 1}`;
      return {
        id,
        description: '',
        priority: priorities[index % priorities.length] ?? 'MEDIUM',
        createdAt: daysFromNow(-10 - index * 3),
        prospects: createProspects(id, ...(size ?? [12 + ((index * 7) % 30), (index * 5) % 12])),
        ...draft,
      };
    }),
  };
}
