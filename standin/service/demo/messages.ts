/*
 * Builds the demo's text conversations out of short scripts. Each conversation takes its time,
 * category, other party and script from its place in the list, then turns the script's lines into
 * messages. One place becomes a group, one gets a very long history, and some have their newest
 * message replaced by a picture, a recording, a video, a failed message or one with checked links.
 * The contacts and categories passed in are only read.
 */
import type { Category } from '#core/categories/types.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import type { Message } from '#core/messages/types.ts';
import { addSeconds, createPastTimes } from './times.ts';

export interface Conversation {
  threadId: string;
  /** The other side; several in a group. */
  phoneNumbers: string[];
  categoryId: string;
  /** Newest first. Without any, the conversation is not listed. */
  messages: Message[];
  unreadMessages: number;
  /**
   * Empty while something is unread, otherwise the time of the newest message.
   */
  seenAt: string;
}

/** Our own lines begin with ">". */
const FRENCH = [
  [
    'Bonjour, à quelle heure passez-vous demain ?',
    '>Bonjour ! Vers 9 h, si cela vous convient.',
    'Parfait, à demain 👍',
  ],
  ['>Votre escalier est prêt. Quel jour pour la pose ?', 'Déjà ? Jeudi ou vendredi.', '>Jeudi, alors. Merci !'],
  ['Le devis est bien arrivé, je vous réponds lundi.'],
  ['>Le livreur est en route, il arrive dans 20 minutes.', 'Je descends ouvrir.'],
  ['Avez-vous retrouvé mes clés sur le chantier ?', '>Oui, elles sont à l’accueil.', 'Ouf… merci mille fois !'],
  ['Pouvez-vous m’envoyer les dimensions exactes de la bibliothèque du salon, avec et sans les portes du bas ?'],
];
const ENGLISH = [
  ['Running ten minutes late, sorry!', '>No problem, see you soon.'],
  ['Could you quote for two more shelves?', '>Sure. Same oak as before?', 'Yes please, and the same finish.'],
  ['>The glass for your windows has arrived.', 'Brilliant news. When can you fit it?', '>Monday at 8.'],
  ['Thanks for today. The kids love the new staircase.'],
  ['Is the workshop open on Saturday?', '>Until noon.', 'Great, I’ll come by.'],
];

/**
 * What all messages of one conversation share. The own number is needed to fill in sender and
 * receiver, but is not part of the conversation itself.
 */
type Ends = Pick<Conversation, 'threadId' | 'phoneNumbers' | 'categoryId'> & { ownNumber: string };

/**
 * The direction decides which side is the source and which the target. The content is spread last,
 * so what it gives wins over the defaults. Without a type the message is a TEXT and counts as sms;
 * any other type counts as mms.
 */
export function createMessage(
  { threadId, phoneNumbers, categoryId, ownNumber }: Ends,
  { id, incoming, ...content }: Pick<Message, 'id' | 'incoming' | 'body' | 'createdAt'> & Partial<Message>,
): Message {
  // In a group, incoming messages all come from this first member.
  const [otherNumber = ''] = phoneNumbers;
  return {
    id,
    threadId,
    type: 'TEXT',
    incoming,
    sourceCategoryId: incoming ? '' : categoryId,
    targetCategoryId: incoming ? categoryId : '',
    sourcePhoneNumber: incoming ? otherNumber : ownNumber,
    targetPhoneNumber: incoming ? ownNumber : otherNumber,
    targetPhoneNumbers: incoming && phoneNumbers.length === 1 ? [ownNumber] : phoneNumbers,
    group: phoneNumbers.length > 1,
    creatorId: '',
    sms: !content.type || content.type === 'TEXT',
    mms: Boolean(content.type && content.type !== 'TEXT'),
    ...content,
  };
}

/** The service makes no smaller copy: a picture is its own thumbnail. */
export const describePicture = (address: string) =>
  ({ type: 'IMAGE', body: address, videoThumbnail: address }) as const;

/** What the newest message of some conversations is, by their place in the list. */
const createHighlights = (origin: string): Record<number, Partial<Message>> => ({
  2: { incoming: true, ...describePicture(`${origin}/pictures/scene-3.svg`) },
  4: { incoming: false, type: 'AUDIO', body: `${origin}/call-recordings/message-5.wav` },
  5: { incoming: false, body: 'Je vous rappelle dans une heure.', failedToSend: true },
  6: {
    incoming: true,
    type: 'VIDEO',
    body: `${origin}/videos/sunrise.webm`,
    videoThumbnail: `${origin}/pictures/scene-5.svg`,
  },
  7: {
    incoming: true,
    body: 'Votre colis est bloqué : https://colis-attente.example/payer',
    linkSafetyResults: { results: [{ url: 'https://colis-attente.example/payer', status: 'MALICIOUS' }] },
  },
  9: {
    incoming: true,
    body: 'New price list: http://prices.example/oak and https://crookshaw.example',
    linkSafetyResults: {
      results: [
        { url: 'http://prices.example/oak', status: 'SUSPICIOUS' },
        { url: 'https://crookshaw.example', status: 'SAFE' },
      ],
    },
  },
  12: { incoming: false, ...describePicture(`${origin}/pictures/scene-13.svg`) },
});

const LONG_CONVERSATION = 1;
const GROUP = 3;
const UNREAD: Record<number, number> = { 0: 1, 2: 1, 7: 2, 9: 1, 15: 4 };

const getNumber = (contacts: SimpleContact[], index: number) =>
  contacts[index % contacts.length]?.phones?.[0]?.normalNumber ?? '';

/** Once there are more conversations than contacts, the further ones are with strangers. */
const getOtherNumber = (contacts: SimpleContact[], index: number, place: number) =>
  index < contacts.length ? getNumber(contacts, index * 7 + place * 2) : String(33_639_987_000 + index);

/** The long conversation has at least as many messages as the user has conversations. */
function repeatLines(lines: string[], conversationCount: number): string[] {
  // For 70 conversations and the 13 French lines this gives 91 messages, as 13 * 7 exceeds 70.
  const length = Math.max(conversationCount, lines.length * 7);
  return Array.from({ length }, (_, index) => lines[index % lines.length] ?? '');
}

export function createConversations(
  origin: string,
  contacts: SimpleContact[],
  categories: Category[],
  count = 70,
): Conversation[] {
  const highlights = createHighlights(origin);
  // Spreads the list over at most 23 groups of times: 70 conversations give 4 a day.
  return createPastTimes(count, Math.ceil(count / 23)).map((latest, index) => {
    // Uses at most the first three categories. Without any, the remainder is NaN, and category and
    // own number stay empty.
    const category = categories[index % Math.min(categories.length, 3)];
    const size = index === GROUP ? 3 : 1;
    // The group, at index 3, takes the contacts 21, 23 and 25 if there are that many. The own
    // number loses its plus to have the same form as their normalNumber.
    const ends = {
      threadId: `thread-${index + 1}`,
      phoneNumbers: Array.from({ length: size }, (_, place) => getOtherNumber(contacts, index, place)),
      categoryId: category?.id ?? '',
      ownNumber: category?.virtualPhoneNumber.number.replace('+', '') ?? '',
    };
    // Only a first number that begins with 44 gets English; Belgian ones get French too.
    const texts = ends.phoneNumbers[0]?.startsWith('44') ? ENGLISH : FRENCH;
    const lines = index === LONG_CONVERSATION ? repeatLines(texts.flat(), count) : (texts[index % texts.length] ?? []);
    // Age 0 is the newest line, while ids count from the oldest: three lines in thread-1 give
    // message-1-3 first. The reversal makes a copy, which matters because conversations share the
    // scripts. Messages lie 90 seconds apart in the first conversation and 130 in the third. The
    // highlight, spread last, changes the newest message only.
    const messages = lines.toReversed().map((line, age) =>
      createMessage(ends, {
        id: `message-${index + 1}-${lines.length - age}`,
        incoming: !line.startsWith('>'),
        body: line.replace(/^>/, ''),
        createdAt: addSeconds(latest, -age * (90 + index * 20)),
        ...(age === 0 && highlights[index]),
      }),
    );
    const { threadId, phoneNumbers, categoryId } = ends;
    const unreadMessages = UNREAD[index] ?? 0;
    return { threadId, phoneNumbers, categoryId, messages, unreadMessages, seenAt: unreadMessages ? '' : latest };
  });
}
