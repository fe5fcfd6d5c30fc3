import '../ui/styles/index.css';
import { beforeEach } from 'vitest';

document.documentElement.dataset.theme = 'b2b';

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
