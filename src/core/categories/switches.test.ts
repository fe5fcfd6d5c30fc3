/*
 * Checks the four switches that `buildCategoryTogglePayload` sends when a user flips one of them.
 * Each row starts from a number that is fully or mostly on or off, names the switch and its new
 * position, and lists the expected result.
 */
import { expect, test } from 'vitest';
import { buildCategoryTogglePayload } from './switches.ts';
import type { Category } from './types.ts';

const isOn = { active: true, callEnabled: true, messageEnabled: true, voicemailEnabled: true };
const isOff = { active: false, callEnabled: false, messageEnabled: false, voicemailEnabled: false };

// `sent` lists number, calls, messages and voicemail in this order. Switching the number on or off
// leaves voicemail as it was, so the first row ends in `false`. Where the last of calls and
// messages goes off, the number goes off too, but voicemail stays `true`.
test.each([
  { what: 'the number on', from: isOff, switchFor: 'category', switchTo: true, sent: [true, true, true, false] },
  {
    what: 'a trial on',
    from: isOff,
    isTrial: true,
    switchFor: 'category',
    switchTo: true,
    sent: [true, true, false, false],
  },
  { what: 'the number off', from: isOn, switchFor: 'category', switchTo: false, sent: [false, false, false, true] },
  { what: 'calls on', from: isOff, switchFor: 'calls', switchTo: true, sent: [true, true, false, false] },
  { what: 'calls off', from: isOn, switchFor: 'calls', switchTo: false, sent: [true, false, true, true] },
  {
    what: 'calls off, the last that were on',
    from: { ...isOn, messageEnabled: false },
    switchFor: 'calls',
    switchTo: false,
    sent: [false, false, false, true],
  },
  {
    what: 'messages off, the last that were on',
    from: { ...isOn, callEnabled: false },
    switchFor: 'messages',
    switchTo: false,
    sent: [false, false, false, true],
  },
  { what: 'voicemail on', from: isOff, switchFor: 'voicemails', switchTo: true, sent: [false, false, false, true] },
] as const)(
  '$what: number, calls, messages and voicemail are $sent',
  ({ from, switchFor, switchTo, sent, ...rest }) => {
    // Only the trial row has `isTrial`, and its presence is what counts, not its value.
    const virtualPhoneNumber = { b2bTrial: 'isTrial' in rest };
    const category = { id: 'office', ...from, virtualPhoneNumber } as Category;
    const { enable, callEnable, messageEnable, voicemailEnable } = buildCategoryTogglePayload({
      category,
      switchFor,
      switchTo,
    });
    expect([enable, callEnable, messageEnable, voicemailEnable]).toEqual(sent);
  },
);
