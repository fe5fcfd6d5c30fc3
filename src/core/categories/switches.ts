/*
 * Turns the flip of one switch into the full set of switches that the service expects. It starts
 * from the number's present switches and overrides those that the flip affects.
 */
import type { CategorySwitches } from './service.ts';
import { type Category, CategorySwitchTarget } from './types.ts';

type Switch = { category: Category; switchTo: boolean; switchFor: CategorySwitchTarget };

/** A number is on as long as its calls or its messages are; its voicemail does not count. */
export function buildCategoryTogglePayload({ category, switchTo, switchFor }: Switch): CategorySwitches {
  // Switches that a case below does not name are sent with these present values.
  const current: CategorySwitches = {
    categoryId: category.id,
    enable: category.active,
    callEnable: category.callEnabled,
    messageEnable: category.messageEnabled,
    voicemailEnable: category.voicemailEnabled,
  };
  switch (switchFor) {
    case CategorySwitchTarget.CATEGORY: {
      // In a trial, messages stay off even when the number goes on.
      const messageEnable = switchTo && !category.virtualPhoneNumber.b2bTrial;
      return { ...current, enable: switchTo, callEnable: switchTo, messageEnable };
    }
    case CategorySwitchTarget.CALLS:
      // With messages on, turning calls off keeps the number on; with messages off, it turns the
      // number off as well.
      return { ...current, callEnable: switchTo, enable: switchTo || category.messageEnabled };
    case CategorySwitchTarget.MESSAGES:
      return { ...current, messageEnable: switchTo, enable: switchTo || category.callEnabled };
    case CategorySwitchTarget.VOICEMAILS:
      // `enable` is left alone, so voicemail can be on while the number is off.
      return { ...current, voicemailEnable: switchTo };
  }
}
