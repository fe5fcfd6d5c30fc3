/*
 * Maps each illustration name to the component that draws it, so that callers deal with names and
 * need not import single drawings. The class passes through unchanged to the chosen drawing.
 */
import type { ComponentType } from 'react';
import { AccountDelete } from './drawings/AccountDelete.tsx';
import { BlockingEmpty } from './drawings/BlockingEmpty.tsx';
import { CallLogDelete } from './drawings/CallLogDelete.tsx';
import { ContactDelete } from './drawings/ContactDelete.tsx';
import { ConversationDelete } from './drawings/ConversationDelete.tsx';
import { CreditCardLocation } from './drawings/CreditCardLocation.tsx';
import { Credits } from './drawings/Credits.tsx';
import { Devices } from './drawings/Devices.tsx';
import { Logout } from './drawings/Logout.tsx';
import { NumberRenewal } from './drawings/NumberRenewal.tsx';
import { PhoneLoupe } from './drawings/PhoneLoupe.tsx';
import { PremiumFeature } from './drawings/PremiumFeature.tsx';
import { PremiumUnlocked } from './drawings/PremiumUnlocked.tsx';
import { RecordingDelete } from './drawings/RecordingDelete.tsx';
import { SubscriptionRenewal } from './drawings/SubscriptionRenewal.tsx';
import { Success } from './drawings/Success.tsx';
import { Unsubscribe } from './drawings/Unsubscribe.tsx';
import type { IllustrationName } from './IllustrationName.ts';

/**
 * The `Record` type demands a drawing for each name: one added to `IllustrationName` fails the
 * type check until it has an entry here. The entries receive nothing but `className`.
 */
const DRAWINGS: Record<IllustrationName, ComponentType<{ className?: string }>> = {
  LOGOUT: Logout,
  CALL_LOG_DELETE: CallLogDelete,
  CONTACT_DELETE: ContactDelete,
  PHONE_LOUPE: PhoneLoupe,
  CONVERSATION_DELETE: ConversationDelete,
  CREDITS: Credits,
  CREDIT_CARD_LOCATION: CreditCardLocation,
  PREMIUM_FEATURE: PremiumFeature,
  NUMBER_RENEWAL: NumberRenewal,
  SUBSCRIPTION_RENEWAL: SubscriptionRenewal,
  RECORDING_DELETE: RecordingDelete,
  UNSUBSCRIBE: Unsubscribe,
  DEVICES: Devices,
  ACCOUNT_DELETE: AccountDelete,
  SUCCESS: Success,
  PREMIUM_UNLOCKED: PremiumUnlocked,
  BLOCKING_EMPTY: BlockingEmpty,
};

type Props = { name: IllustrationName; className?: string };

/** The large drawing of a dialog or an empty list. Its accent takes the colour of the text around it. */
export function Illustration({ name, className }: Props) {
  // The variable needs its capital letter, since JSX reads a lowercase tag as an HTML element.
  const Drawing = DRAWINGS[name];
  // By its type the lookup cannot fail, but a name from outside the type, such as `'SEARCH'`
  // forced by a cast, gives `undefined`. Without the check React would throw on an undefined
  // component; with it, the place stays empty.
  return Drawing && <Drawing className={className} />;
}
