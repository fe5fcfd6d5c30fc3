import stun from '@material-design-icons/svg/round/dns.svg?raw';
import error from '@material-design-icons/svg/round/error.svg?raw';
import checklist from '@material-design-icons/svg/round/fact_check.svg?raw';
import audio from '@material-design-icons/svg/round/graphic_eq.svg?raw';
import connectivity from '@material-design-icons/svg/round/swap_horiz.svg?raw';
import network from '@material-design-icons/svg/round/wifi.svg?raw';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';

export const NetworkGlyph = createGlyph(network);
export const ConnectivityGlyph = createGlyph(connectivity);
export const StunGlyph = createGlyph(stun);
export const AudioGlyph = createGlyph(audio);
export const ErrorGlyph = createGlyph(error);
export const ChecklistGlyph = createGlyph(checklist);
