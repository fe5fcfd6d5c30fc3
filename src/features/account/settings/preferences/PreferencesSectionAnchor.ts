/**
 * Hash strings that sections of the preferences use as their anchors.
 */
export const PreferencesSectionAnchor = {
  LANGUAGE: '#language',
  AUDIO: '#audio',
  CALLING: '#calling',
  BROWSER_NOTIFICATIONS: '#browser-notifications',
} as const;
