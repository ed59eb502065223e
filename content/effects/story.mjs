// Effects of the choice of chapters, in units of the screen: a chapter's lamp is 100 wide.
import { burst, flash, flow, glow } from './effects.mjs';

const GOLD = '#ffd27a', WHITE = '#fff4dc', SILVER = '#cfe4ff';
const around = { direction: [0, 0, 0], radius: 48, startSpeed: 12 };

export const STORY_EFFECTS = {
  scn_chapterselect_icon_1: [[glow('ring', GOLD, 132, 1.8), flow('star', GOLD, 9, 14, 16, 1.2, { ...around, fadeIn: 0.4, endSize: 0.2 })], 'loops'],
  cmn_ui_unlock_1: [[flash('ring', WHITE, 110, 0.5, { endSize: 2.2 }), burst('star', GOLD, 14, 18, 220, 0.8, { radius: 30 })]],
  cmn_ui_clear_1: [[flash('glow', GOLD, 280, 0.5), flash('ring', GOLD, 120, 0.6, { endSize: 2.4 }), burst('star', WHITE, 20, 20, 260, 0.9, { radius: 40 })]],
  cmn_ui_clear_2: [[flash('glow', SILVER, 220, 0.4), burst('star', SILVER, 10, 16, 200, 0.7, { radius: 40 })]],
};
