import type { CallLog } from '#core/calls/types.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import type { Thread } from '#core/messages/threads/types.ts';
import type { Voicemail } from '#core/messages/voicemails/types.ts';
import { createCategories } from './demo/categories.ts';
import { createUser } from './demo/user.ts';
import { PushHistory } from './pushHistory.ts';
import { createSecondFactor } from './secondFactor.ts';

/** An account with all that the service keeps for it. Each domain adds its records here. */
export const createDemoAccount = () => ({
  password: 'Demo-1234',
  secondFactor: createSecondFactor(),
  user: createUser(),
  pushes: new PushHistory(),
  categories: createCategories(),
  callLogs: [] as CallLog[],
  contacts: [] as SimpleContact[],
  blockedNumbers: [] as string[],
  threads: [] as Thread[],
  voicemails: [] as Voicemail[],
});

export type Account = ReturnType<typeof createDemoAccount>;
