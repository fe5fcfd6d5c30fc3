/*
 * Turns raw SVG sources into glyph components for campaigns and for the stages of a sales pitch.
 */
import campaign from '@material-design-icons/svg/round/campaign.svg?raw';
import chat from '@material-design-icons/svg/round/chat.svg?raw';
import markChatRead from '@material-design-icons/svg/round/mark_chat_read.svg?raw';
import speakerNotesOff from '@material-design-icons/svg/round/speaker_notes_off.svg?raw';
import type { ComponentType } from 'react';
import type { SalesPitchStage } from '#core/power-dialer/types.ts';
import { createGlyph, type GlyphProps } from '#ui/glyphs/createGlyph.tsx';

export const CampaignIcon = createGlyph(campaign);

/**
 * Typed as a full record, so a stage added to `SalesPitchStage` does not compile until it has an
 * icon here.
 */
export const SALES_PITCH_STAGE_ICONS: Record<SalesPitchStage, ComponentType<GlyphProps>> = {
  NOT_ARGUED: createGlyph(speakerNotesOff),
  PARTIALLY_ARGUED: createGlyph(chat),
  FULLY_ARGUED: createGlyph(markChatRead),
};
