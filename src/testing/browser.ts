import '../ui/styles/index.css';
import { beforeEach } from 'vitest';
import { recoverLostFocus } from '../ui/lostFocus.ts';

document.documentElement.dataset.theme = 'b2b';
recoverLostFocus();

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
