/*
 * Prepares the page for browser tests: styles, theme and the program's page-wide helpers are set
 * up once, and both storages are emptied before each test.
 */
import '../ui/styles/index.css';
import { beforeEach } from 'vitest';
import { watchForActivity } from '../ui/dialog-order/dialogTurns.ts';
import { recoverLostFocus } from '../ui/lostFocus.ts';
import { ignoreStrayPresses } from '../ui/strayPresses.ts';

document.documentElement.dataset.theme = 'b2b';
// As in the program.
ignoreStrayPresses();
recoverLostFocus();
watchForActivity();

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
