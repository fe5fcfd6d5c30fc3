import { CallMuteStatus, type SipCall } from '#core/sip/types.ts';

/** Or about to be. */
export const isMutedByUser = ({ statuses: { featureMute } }: SipCall): boolean =>
  featureMute === CallMuteStatus.MUTE || featureMute === CallMuteStatus.MUTED;
