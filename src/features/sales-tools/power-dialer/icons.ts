/*
 * Makes the icon components of the power dialer from SVG files, which `?raw` imports as text. They
 * are created once, when the module loads: a component made during rendering would be a new type
 * each time, and React would mount it anew.
 */
import dragHandle from '@material-design-icons/svg/round/drag_handle.svg?raw';
import eventAvailable from '@material-design-icons/svg/round/event_available.svg?raw';
import flag from '@material-design-icons/svg/round/flag.svg?raw';
import doubleArrowDown from '@material-design-icons/svg/round/keyboard_double_arrow_down.svg?raw';
import doubleArrowUp from '@material-design-icons/svg/round/keyboard_double_arrow_up.svg?raw';
import replay from '@material-design-icons/svg/round/replay.svg?raw';
import skipNext from '@material-design-icons/svg/round/skip_next.svg?raw';
import stop from '@material-design-icons/svg/round/stop.svg?raw';
import type { ComponentType } from 'react';
import type { CampaignPriority, ProspectOutcome } from '#core/power-dialer/types.ts';
import { createGlyph, type GlyphProps } from '#ui/glyphs/createGlyph.tsx';

type Icon = ComponentType<GlyphProps>;

export const PriorityFilterIcon = createGlyph(flag);
export const SkipIcon = createGlyph(skipNext);
export const StopIcon = createGlyph(stop);

/**
 * A full `Record`, so the type checker asks for an icon as soon as a priority is added.
 */
export const CAMPAIGN_PRIORITY_ICONS: Record<CampaignPriority, Icon> = {
  HIGH: createGlyph(doubleArrowUp),
  MEDIUM: createGlyph(dragHandle),
  LOW: createGlyph(doubleArrowDown),
};

/**
 * `Partial`, because only these outcomes have an icon. For others the lookup gives undefined,
 * which the reader has to handle.
 */
export const PROSPECT_OUTCOME_ICONS: Partial<Record<ProspectOutcome, Icon>> = {
  CALLBACK: createGlyph(eventAvailable),
  REQUEUE: createGlyph(replay),
};
