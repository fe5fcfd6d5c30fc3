import { type ComponentType, createContext } from 'react';
import type { SipCall } from '#core/sip/types.ts';

/** What the call screen shows of features that it may not import. The root hands them in. */
export type CallScreenParts = {
  /** They take the place of the usual ones in a call that the power dialer placed. */
  powerDialer?: {
    HeaderBadge: ComponentType;
    NameLine: ComponentType;
    Footer: ComponentType;
    TagsNotesPopup: ComponentType<{ call: SipCall }>;
  };
  playbooks?: {
    Button: ComponentType<{ isCallOngoing: boolean }>;
    Popup: ComponentType;
    /** Whether the user has a playbook to read in this call. */
    useHasPlaybooks: (isCallOngoing: boolean) => boolean;
  };
};

export const CallScreenPartsContext = createContext<CallScreenParts>({});
