/*
 * Starts the service, on port 4780 unless PORT is set, then prints the sign-ins.
 */
import { startService } from './service.ts';

const { origin, state } = await startService({ port: Number(process.env.PORT ?? 4780) });
console.log(`The local service runs at ${origin}`);
for (const { user, password } of state.accounts) console.log(`Sign in with ${user.email} and ${password}`);
