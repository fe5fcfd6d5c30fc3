import '../ui/styles/index.css';
import { beforeEach } from 'vitest';
import { recoverLostFocus } from '../ui/lostFocus.ts';
import { ignoreStrayPresses } from '../ui/strayPresses.ts';

document.documentElement.dataset.theme = 'b2b';
// As in the program.
ignoreStrayPresses();
recoverLostFocus();

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
