import type { PaymentSession } from '#core/billing/purchase/types.ts';
import { PAYMENT_SETTINGS } from '#core/settings.ts';
import { type CardComponent, loadCardProvider } from '../cardProvider.ts';

export const CHECKOUT_FLOW_CONTAINER_ID = 'flow-container';

const fontFamily = 'Inter, -apple-system, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';

/** The fields live in a frame of the provider, which cannot read our style tokens. */
const CHECKOUT_FLOW_APPEARANCE = {
  colorAction: '#273348',
  colorPrimary: '#273348',
  colorSecondary: '#9298a2',
  colorError: '#f54436',
  colorBackground: '#ffffff',
  colorFormBackground: '#ffffff',
  colorBorder: '#e1e3e6',
  colorFormBorder: '#e1e3e6',
  colorOutline: '#bec1c8',
  borderRadius: ['10px', '10px'],
  label: { fontFamily, fontSize: '14px', fontWeight: 700, letterSpacing: 'normal', lineHeight: '20px' },
  input: { fontFamily, fontSize: '14px', fontWeight: 400, letterSpacing: '0.3px', lineHeight: '20px' },
  button: { fontFamily, fontSize: '16px', fontWeight: 600, lineHeight: '24px' },
};

/** The modal asks for the names itself. */
const CHECKOUT_FLOW_COMPONENT_OPTIONS = { card: { displayCardholderName: 'hidden' } };

type Options = {
  publicKey: string;
  locale: string;
  paymentSession: PaymentSession;
  onValidityChange: (isValid: boolean) => void;
  onError: () => void;
  /** Unmounts the component and silences its handlers. Before the component is mounted, it rejects the promise. */
  signal: AbortSignal;
};

/** Puts the provider's card fields into the modal. After a failure the caller still has to fire the signal. */
export async function mountCardComponent(options: Options): Promise<CardComponent> {
  const { publicKey, locale, paymentSession, onValidityChange, onError, signal } = options;
  const createComponents = await loadCardProvider();
  signal.throwIfAborted();
  const components = await createComponents({
    publicKey,
    environment: PAYMENT_SETTINGS.CARD_ENVIRONMENT,
    locale,
    appearance: CHECKOUT_FLOW_APPEARANCE,
    componentOptions: CHECKOUT_FLOW_COMPONENT_OPTIONS,
    paymentSession: {
      id: paymentSession.id,
      payment_session_secret: paymentSession.paymentSessionSecret,
      payment_session_token: paymentSession.paymentSessionToken,
    },
    onChange: ({ isValid }) => signal.aborted || onValidityChange(isValid),
  });
  signal.throwIfAborted();

  const card = components.create('card', { showPayButton: false, onError: () => signal.aborted || onError() });
  signal.addEventListener('abort', () => {
    try {
      card.unmount();
    } catch {
      // A component that was never mounted may refuse.
    }
  });
  if (!(await card.isAvailable())) throw new Error('The card component is not available');
  signal.throwIfAborted();
  const container = document.getElementById(CHECKOUT_FLOW_CONTAINER_ID);
  if (!container) throw new Error('The container of the card component is missing');
  card.mount(container);
  return card;
}
