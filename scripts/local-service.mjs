/*
 * Starts the local service from this process and passes its address to the page's build through an
 * environment variable, so it must finish before that build begins. A mistake in the settings ends
 * the command, and a VITE_API_ORIGIN skips the rest. Once the service runs, the accounts to sign
 * in with are printed.
 */
import { loadEnv } from 'vite';
import { findSettingsMistake } from './check-settings.mjs';
import { importSource } from './import-source.mjs';
import { stop } from './machine.mjs';

/** Starts the local service, unless the settings name a real one, and has the page built for it. */
export async function startLocalService() {
  const settings = loadEnv('production', process.cwd(), 'VITE_');
  const mistake = findSettingsMistake(settings);
  if (mistake) stop(mistake);
  if (settings.VITE_API_ORIGIN) return;
  const { startService } = await importSource('standin/service/service.ts');
  const { OTHER_USERS } = await importSource('standin/service/accounts.ts');
  const onEmail = (/** @type {{ to: string, text: string }} */ { to, text }) => console.log(`E-mail to ${to}: ${text}`);
  const service = await startService({ onEmail }).catch((/** @type {NodeJS.ErrnoException} */ error) => {
    // Only a taken port is handled: port 0 then lets the system pick a free one, which is why the
    // address is read from service.origin.
    if (error.code !== 'EADDRINUSE') throw error;
    return startService({ port: 0, onEmail });
  });
  process.env.VITE_LOCAL_SERVICE_ORIGIN = service.origin;
  console.log(`The local service runs at ${service.origin}`);
  console.log(`For calls with the program, open a phone in a browser: ${service.origin}/phone`);
  for (const { user, password } of service.state.accounts) {
    console.log(`Sign in with the e-mail ${user.email} and the password ${password}`);
  }
  for (const [email, { about }] of Object.entries(OTHER_USERS)) console.log(`or as ${email}, who ${about}`);
}
