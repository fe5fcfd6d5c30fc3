/*
 * Lets the phone send a text, a picture or a voicemail, and shows what its own number has
 * received. Sending posts to the service and turns the answer into a delivery note. Receiving runs
 * as a loop in useInbox: each answer replaces the list, and the new list starts the next request.
 * Messages shows that list with the newest on top.
 */
import { type FormEvent, useEffect, useState } from 'react';
import type { ReceivedMessage } from '../Inboxes.ts';
import { FIRST_USER_NUMBER, formatNumber } from './numbers.ts';

const RETRY_DELAY_MS = 2000;

/** What the phone can send besides calls, and what it has received. */
export function Messages({ ownNumber }: { ownNumber: string }) {
  const [to, setTo] = useState(FIRST_USER_NUMBER);
  const [text, setText] = useState('');
  const [delivery, setDelivery] = useState('');
  const inbox = useInbox(ownNumber);

  const send = async (kind: 'text' | 'picture' | 'voicemail') => {
    setDelivery('Sending…');
    // The text goes along with every kind, but the service reads it only for a text.
    const body = JSON.stringify({ from: ownNumber, to, text });
    // A failed request or an unreadable answer counts as not arrived, so the note never stays at
    // "Sending…".
    const { hasArrived } = await fetch(`/phone/${kind}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body,
    })
      .then((response) => response.json())
      .catch(() => ({ hasArrived: false }));
    setDelivery(hasArrived ? 'Delivered' : 'Not delivered');
    // A text that did not arrive stays in the field and can be sent again.
    if (hasArrived && kind === 'text') setText('');
  };
  const sendText = (event: FormEvent) => {
    event.preventDefault();
    void send('text');
  };

  // Messages get their keys before the list is reversed, so the oldest has key 0 although it is
  // shown last.
  return (
    <form className="messages" onSubmit={sendText}>
      <input type="tel" aria-label="Number to write to" value={to} onChange={(event) => setTo(event.target.value)} />
      <input aria-label="Text" placeholder="Text" value={text} onChange={(event) => setText(event.target.value)} />
      <div className="actions">
        <button type="submit" disabled={!text}>
          Send a text
        </button>
        <button type="button" onClick={() => void send('picture')}>
          Send a picture
        </button>
        <button type="button" onClick={() => void send('voicemail')}>
          Leave a voicemail
        </button>
      </div>
      <output aria-label="Delivery">{delivery}</output>
      <ol aria-label="Received messages" className="inbox">
        {/* biome-ignore lint/suspicious/noArrayIndexKey: messages are only added, so each keeps its position. */}
        {inbox.map((message, position) => <Received key={position} {...message} />).toReversed()}
      </ol>
    </form>
  );
}

/**
 * The body is the words of a TEXT, but the address of the media for IMAGE and AUDIO.
 */
const Received = ({ from, type, body }: ReceivedMessage) => (
  <li>
    <p>{formatNumber(from)}</p>
    {type === 'TEXT' && <span>{body}</span>}
    {type === 'IMAGE' && <img src={body} alt="Received" />}
    {/* biome-ignore lint/a11y/useMediaCaption: a message has no captions. */}
    {type === 'AUDIO' && <audio controls src={body} />}
  </li>
);

/** The service holds each request until there is a new message. */
function useInbox(number: string): ReceivedMessage[] {
  const [inbox, setInbox] = useState<ReceivedMessage[]>([]);
  useEffect(() => {
    // The count tells the service what the page already has: with 3 messages it sends known=3 and
    // waits for a fourth.
    const query = new URLSearchParams({ number, known: String(inbox.length) });
    // Each answer is the whole list, not just the new part. After a failure a copy of the old list
    // is set, since only a new array makes the effect run again.
    fetch(`/phone/inbox?${query}`)
      .then((response) => response.json())
      .then(setInbox, () => setTimeout(() => setInbox([...inbox]), RETRY_DELAY_MS));
  }, [number, inbox]);
  return inbox;
}
