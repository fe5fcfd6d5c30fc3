/*
 * Joins two sources: ENTRIES knows the text and icon of a settings page, getSettingsRoutes knows
 * whether this user has it. The caller gives the order.
 */
import lock from '@material-design-icons/svg/round/lock.svg?raw';
import { glyphs, type IconGlyph } from '#components/icon/glyphs.ts';
import { AppRoute } from '#core/constants/routes.ts';
import type { MessageId } from '#core/intl.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { getSettingsRoutes } from '../routes/pages.ts';

/**
 * `satisfies` checks the values but keeps the exact keys, from which SettingsPath is made; asking
 * for a path without an entry is thus a type error.
 */
const ENTRIES = {
  [AppRoute.SETTINGS_ACCOUNT]: { labelId: 'Settings.account_information', Icon: glyphs.PERSON },
  [AppRoute.SETTINGS_PLANS]: { labelId: 'Settings.account_plans', Icon: glyphs.SMARTPHONE },
  [AppRoute.SETTINGS_PLAYBOOK]: { labelId: 'Settings.playbooks', Icon: glyphs.BOOK },
  [AppRoute.SETTINGS_BILLING]: { labelId: 'Settings.billing', Icon: glyphs.CREDIT_CARD },
  [AppRoute.SETTINGS_PREFERENCES]: { labelId: 'Settings.preferences', Icon: glyphs.SETTINGS },
  [AppRoute.SETTINGS_SECURITY]: { labelId: 'Settings.security', Icon: createGlyph(lock) },
  [AppRoute.SETTINGS_BLOCKED]: { labelId: 'Settings.blocked_numbers', Icon: glyphs.BLOCK },
} satisfies Partial<Record<AppRoute, { labelId: MessageId; Icon: IconGlyph }>>;

type SettingsPath = keyof typeof ENTRIES;

/** Gives the menu entries, with text and icon, for those of the named pages that this user has. */
export function useSettingsEntries(order: SettingsPath[]) {
  const routes = getSettingsRoutes(useUserCapabilities());
  // Filtering keeps the caller's order, not that of the routes. A route that nobody asks for, such
  // as the playbook detail page, gets no entry.
  return order
    .filter((path) => routes.some((route) => route.path === path))
    .map((path) => ({ path, ...ENTRIES[path] }));
}
