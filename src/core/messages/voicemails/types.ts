export type Voicemail = {
  id: string;
  /** Empty when the caller withheld it. */
  callingPartyPhone: string;
  categoryId: string;
  /** The address of the recording. */
  url?: string;
  /** In seconds. */
  audioLength?: number;
  created: string;
  /** When it was first listened to; empty or absent while it is new. */
  listened?: string;
};

export type VoicemailsPage = { data: Voicemail[]; totalCount?: number };
