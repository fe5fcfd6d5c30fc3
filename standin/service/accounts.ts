import { createUser } from './demo/user.ts';
import { PushHistory } from './pushHistory.ts';
import { createSecondFactor } from './secondFactor.ts';

/** An account with all that the service keeps for it. Each domain adds its records here. */
export const createDemoAccount = () => ({
  password: 'Demo-1234',
  secondFactor: createSecondFactor(),
  user: createUser(),
  pushes: new PushHistory(),
});

export type Account = ReturnType<typeof createDemoAccount>;
