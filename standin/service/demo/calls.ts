import type { CallTagDefinition } from '#core/calls/call-tags/types.ts';
import type { CallLog } from '#core/calls/types.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { addSeconds, createPastTimes } from './times.ts';

export const CALL_TAGS: CallTagDefinition[] = [
  { tagId: 'tag-quote', tagName: 'Devis', tagColor: '#3A5ED6' },
  { tagId: 'tag-complaint', tagName: 'Réclamation', tagColor: '#C22F27' },
  { tagId: 'tag-delivery', tagName: 'Delivery', tagColor: '#B04A0A' },
  { tagId: 'tag-measure', tagName: 'Prise de mesures', tagColor: '#0C7A54' },
  { tagId: 'tag-new', tagName: 'New customer', tagColor: '#8A3DB5' },
];

/** The number of a robot that calls everybody. */
export const SPAM_NUMBER = '33189997701';

const greeting = { greetingNumber: '+33757590001', greetingName: 'Accueil Quatrevent' };
const recording = { accessStatus: 'AVAILABLE' };

/** What happens on an ordinary day, in this order and again and again. */
const EVENTS: Partial<CallLog>[] = [
  { incoming: true, duration: 0, status: 'UNKNOWN' },
  { incoming: true, duration: 184, status: 'ANSWER', callTagIds: ['tag-quote'], callNote: 'Rappeler avec le devis.' },
  { incoming: false, duration: 372, status: 'ANSWER', callRecording: { ...recording, transcriptionStatus: 'READY' } },
  { incoming: true, duration: 26, status: 'VMS' },
  { incoming: false, duration: 0, status: 'UNKNOWN' },
  { incoming: true, duration: 61, status: 'ANSWER', greeting: { ...greeting, answeredUserName: 'Joris Amblecourt' } },
  { incoming: true, duration: 0, status: 'FRAUD_ROBOTCALL', secondPartyPhone: SPAM_NUMBER },
  {
    incoming: true,
    duration: 845,
    status: 'ANSWER',
    callRecording: { ...recording, transcriptionStatus: 'READY', evaluationStatus: 'READY' },
    callTagIds: ['tag-measure', 'tag-new'],
    callNote: 'Staircase in oak, 14 steps.\nMeasure on site before the end of the month.',
  },
  { incoming: true, duration: 0, status: 'UNKNOWN', secondPartyPhone: '' },
  { incoming: false, duration: 43, status: 'ANSWER' },
  { incoming: true, duration: 18, status: 'IVR', greeting },
  { incoming: true, duration: 228, status: 'ANSWER', callRecording: recording, callTagIds: ['tag-delivery'] },
  { incoming: true, duration: 97, status: 'ANSWER', isTransferredCall: true, transfereeNumber: '+33639981014' },
  { incoming: true, duration: 0, status: 'UNKNOWN', secondPartyPhone: '33365710977' },
  { incoming: false, duration: 1260, status: 'ANSWER', callRecording: { accessStatus: 'BLOCKED' } },
  { incoming: true, duration: 12, status: 'VMS', callTagIds: ['tag-complaint'] },
  { incoming: false, duration: 310, status: 'ANSWER', callRecording: { ...recording, transcriptionStatus: 'ERROR' } },
];

/** These happen only once, just before the latest round of ordinary events. */
const RARE_EVENTS: Partial<CallLog>[] = [
  { secondPartyPhone: '33199000001', duration: 35, status: 'ANSWER' },
  { secondPartyPhone: '33365710412', status: 'IVR', greeting: { ...greeting, callbackUserName: 'Joris Amblecourt' } },
];

export function createCallLogs(origin: string, contacts: SimpleContact[], count = 120): CallLog[] {
  const callLogs = createOrdinaryCalls(origin, contacts, count);
  const last = callLogs[EVENTS.length - 1];
  if (!last) return callLogs;

  const rareCalls = RARE_EVENTS.map((event, index) => {
    const startedAt = addSeconds(last.startedAt, -60 * (index + 1));
    const ids = { id: `call-log-rare-${index + 1}`, callId: `call-rare-${index + 1}` };
    const endedAt = addSeconds(startedAt, (event.duration ?? 0) + 9);
    return { ...last, ...ids, startedAt, endedAt, incoming: true, duration: 0, callRecording: {}, ...event };
  });
  return callLogs.toSpliced(EVENTS.length, 0, ...rareCalls);
}

function createOrdinaryCalls(origin: string, contacts: SimpleContact[], count: number): CallLog[] {
  const times = createPastTimes(count, Math.ceil(count / 24));
  return times.map((startedAt, index) => {
    const event = EVENTS[index % EVENTS.length];
    const contact = contacts[(index * 7) % contacts.length];
    const { duration = 0, callRecording } = event ?? {};
    const id = `call-log-${index + 1}`;
    return {
      id,
      callId: `call-${index + 1}`,
      categoryId: `category-${(index % 3) + 1}`,
      secondPartyPhone: contact?.phones?.[0]?.normalNumber ?? '',
      startedAt,
      endedAt: addSeconds(startedAt, duration + 9),
      inboxLabel: 'UNKNOWN',
      duration,
      status: 'UNKNOWN',
      incoming: true,
      isTransferredCall: false,
      transferorNumber: '',
      transfereeNumber: '',
      transferableNumber: '',
      callNote: '',
      callTagIds: [],
      greeting: {},
      ...event,
      callRecording: callRecording ? { ...callRecording, link: `${origin}/call-recordings/${id}.wav`, duration } : {},
    };
  });
}

export const SURVEY_REASONS = [
  { key: 'distorted-speech', value: 'The voice was distorted' },
  { key: 'one-way-audio', value: 'Only one of us was heard' },
  { key: 'echo', value: 'There was an echo' },
  { key: 'call-drop', value: 'The call broke off' },
  { key: 'other', value: 'Something else' },
];
