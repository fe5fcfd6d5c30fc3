import { CallMuteStatus, type SipCall } from '#core/sip/types.ts';

/** Also true while the user's request to mute is pending. */
export const isMutedByUser = ({ statuses: { featureMute } }: SipCall): boolean =>
  featureMute === CallMuteStatus.MUTE || featureMute === CallMuteStatus.MUTED;
