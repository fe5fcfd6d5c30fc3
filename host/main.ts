import { startApplication } from './start.ts';

void startApplication();
