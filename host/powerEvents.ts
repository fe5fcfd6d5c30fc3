import { type BrowserWindow, powerMonitor } from 'electron';
import { POWER_EVENTS } from './bridge.ts';
import { sendToPage } from './pageMessages.ts';

export function forwardPowerEvents(main: BrowserWindow): void {
  for (const event of POWER_EVENTS) {
    // The types know each name alone, but not their union.
    powerMonitor.on(event as 'resume', () => sendToPage(main, 'power-event', event));
  }
}
