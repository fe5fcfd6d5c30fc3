import { isLoggedIn } from '#core/session/isLoggedIn.ts';

// Each of the two stands for a whole file of the build: see `START_FILES` in `vite.config.ts`.
const firstScreen = isLoggedIn() ? import('./calling/LiveCalls.tsx') : import('#features/account/LoginPage.tsx');
// The router asks for the file again, and deals with a failure.
firstScreen.catch(() => {});
