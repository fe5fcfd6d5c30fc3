/*
 * Shows one phone as a page and starts it. The query of the page gives the number and tells
 * whether calls are answered automatically. The state flows one way: the buttons call methods of
 * the Telephone, which replaces its state and thereby renders the page anew. The heard sound is
 * the exception, since it changes without notice and has to be polled.
 */
import { type FormEvent, useEffect, useState, useSyncExternalStore } from 'react';
import { createRoot } from 'react-dom/client';
import './phone.css';
import { Messages } from './Messages.tsx';
import { FIRST_USER_NUMBER, formatNumber } from './numbers.ts';
import { type PhoneState, Telephone } from './Telephone.ts';

/**
 * The type demands words for every step, so a new step does not compile without them.
 */
const STEPS: Record<NonNullable<PhoneState['call']>['step'], string> = {
  calling: 'Calls',
  ringing: 'Rings at',
  called: 'Called by',
  talking: 'Speaks with',
};

/**
 * A call comes before everything else, even a lost registration, and a hold hides the step. The
 * outcome shows only when the phone is registered and idle.
 */
function describeState({ isRegistered, call, outcome }: PhoneState) {
  if (call) return `${call.isHeld ? 'Held by' : STEPS[call.step]} ${formatNumber(call.party)}`;
  if (!isRegistered) return 'Connects…';
  return outcome ? `Call ended: ${outcome}` : 'Ready';
}

function Phone({ telephone }: { telephone: Telephone }) {
  // The snapshot has to be the same object until something changes, which holds because Telephone
  // replaces its state only when it notifies the listeners.
  const state = useSyncExternalStore(telephone.subscribe, () => telephone.state);
  const { call, keys, notes } = state;

  return (
    <main>
      <header>
        <h1>{formatNumber(telephone.number)}</h1>
        <p role="status">{describeState(state)}</p>
      </header>
      {call ? <CallButtons telephone={telephone} isRinging={call.step === 'called'} /> : <Dialer {...{ telephone }} />}
      <dl>
        <dt>Sends</dt>
        <dd>
          <output aria-label="Sent tone">{telephone.tone} Hz</output>
        </dd>
        <dt>Hears</dt>
        <dd>{call?.step === 'talking' ? <HeardSound telephone={telephone} /> : '–'}</dd>
        <dt>Keys</dt>
        <dd>
          <output aria-label="Keys">{keys || '–'}</output>
        </dd>
        <dt>Notes</dt>
        <dd>{notes.length > 0 ? <code>{notes.join('\n')}</code> : '–'}</dd>
      </dl>
      <Messages ownNumber={telephone.number} />
    </main>
  );
}

/**
 * Leaves the page during a call, so the number and the checkbox are back at their defaults
 * afterwards.
 */
function Dialer({ telephone }: { telephone: Telephone }) {
  const [number, setNumber] = useState(FIRST_USER_NUMBER);
  const [isWithheld, setIsWithheld] = useState(false);
  const onSubmit = (event: FormEvent) => {
    event.preventDefault();
    void telephone.call(number, { isWithheld });
  };
  return (
    <form className="actions" onSubmit={onSubmit}>
      <input
        type="tel"
        aria-label="Number to call"
        value={number}
        onChange={(event) => setNumber(event.target.value)}
      />
      <button type="submit" disabled={!telephone.state.isRegistered || !number}>
        Call
      </button>
      <label className="option">
        <input type="checkbox" checked={isWithheld} onChange={(event) => setIsWithheld(event.target.checked)} />
        Withhold my number
      </label>
    </form>
  );
}

/**
 * One button declines and hangs up alike, since hangUp itself looks at the step of the call.
 */
function CallButtons({ telephone, isRinging }: { telephone: Telephone; isRinging: boolean }) {
  return (
    <div className="actions">
      <button type="button" className="danger" onClick={() => telephone.hangUp()}>
        {isRinging ? 'Decline' : 'Hang up'}
      </button>
      {isRinging && (
        <button type="button" onClick={() => telephone.answer()}>
          Answer
        </button>
      )}
    </div>
  );
}

function HeardSound({ telephone: { sound } }: { telephone: Telephone }) {
  const [{ frequency, level }, setHeard] = useState(sound.heard);
  useEffect(() => {
    // A new measurement comes every 10 ms (480 new samples at 48,000 per second), so this shows
    // about one in ten. Setting the same object again renders nothing.
    const timer = setInterval(() => setHeard(sound.heard), 100);
    return () => clearInterval(timer);
  }, [sound]);

  // The words and the meter share the limit of -60 dB, so the resting level of -100 reads as
  // silence and leaves the meter empty.
  return (
    <>
      <output aria-label="Heard sound">
        {level > -60 ? `${Math.round(frequency)} Hz, ${Math.round(level)} dB` : 'Silence'}
      </output>
      <meter aria-label="Loudness" min={-60} max={0} value={level} />
      {!sound.isAllowed && <p>Click anywhere to switch the sound on.</p>}
    </>
  );
}

const parameters = new URLSearchParams(location.search);
/**
 * Only the exact value "auto" makes the phone answer by itself.
 */
const telephone = new Telephone(parameters.get('number') ?? '', { answersItself: parameters.get('answer') === 'auto' });
createRoot(document.body).render(<Phone telephone={telephone} />);
// Connects after the first rendering, so the page says "Connects…" in the meantime.
void telephone.connect();
