/*
 * Composes the shared layout, avatar, text and actions into one bar for a single other party. The
 * number and contact decide the text shown, and the same props go on to the actions.
 */
import type { ComponentProps, ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { getPhoneNumberDisplayLabel } from '#core/contacts/labels.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { InfoTopBarActions } from './InfoTopBarActions.tsx';
import { InfoTopBarAvatar } from './InfoTopBarAvatar.tsx';
import { InfoTopBarContent } from './InfoTopBarContent.tsx';
import { InfoTopBarLayout } from './InfoTopBarLayout.tsx';

type Props = ComponentProps<typeof InfoTopBarActions> & {
  hasSpamIcon?: boolean;
  /** Stands before the avatar. */
  backButton?: ReactNode;
};

/** The top bar of a call, a voicemail or a conversation with one other party. */
export function PartyTopBar({ hasSpamIcon, backButton, ...actionProps }: Props) {
  // These are only read here. They also remain in `actionProps`, because the actions need them as
  // well.
  const { phoneNumberOrEmpty, contact, category } = actionProps;
  const { formatMessage } = useIntl();
  const number = formatPhoneNumber(phoneNumberOrEmpty);
  // The second row appears only when it adds something. A contact labelled "Ann" gets the
  // formatted number below the name; a contact whose label is that same number, or a party without
  // a contact, gets one row.
  const name = getPhoneNumberDisplayLabel({
    phoneNumberOrEmpty,
    contact,
    clirText: formatMessage({ id: 'App.clir_calling_line_identification_restriction' }),
    hideUnknownContactNumber: true,
  });

  return (
    <InfoTopBarLayout
      leftCol={() => (
        <>
          {backButton}
          <InfoTopBarAvatar
            phoneNumberOrEmpty={phoneNumberOrEmpty}
            contact={contact}
            category={category}
            hasSpamIcon={hasSpamIcon}
          />
        </>
      )}
      middleCol={() => (
        <InfoTopBarContent mainRow={name} additionalRow={contact && number !== name ? number : undefined} />
      )}
      rightCol={() => <InfoTopBarActions {...actionProps} />}
    />
  );
}
