// Effects of drafts. In these units, a card in lists is 150 wide and 200 high. Effects around offered cards are white,
// because each pair gives them its own colour.
import {burst, flash, flow, glow} from './parts.mjs';

const WHITE = '#ffffff';
const GOLD = '#ffd27a';
const CREAM = '#fff4dc';
const DUSK = '#5a4f8a';
// Where this is used, its startSpeed replaces the speed in the call.
const around = {direction: [0, 0, 0], startSpeed: 12, fadeIn: 0.4, endSize: 0.2};
/** Sparks that drift over the whole screen, in front of the crowd's lights. */
const embers = (color, more) => [
  [
    flow('glow', color, 7, 13, 26, 7, {radius: 620, spread: 40, fadeIn: 0.3}),
    flow('star', more, 3, 12, 34, 6, {radius: 620, spread: 40, fadeIn: 0.3}),
  ],
  'loops',
];
const offered = (...more) => [[glow('frame', `${WHITE}b0`, 240, 2.2), ...more], 'loops'];

/** The box of a special Grand Prix opens. The better it is, the more flies out. */
const treasure = (grade) => [
  [
    flash('ring', '#8af0d0', 160, 0.7, {endSize: 3}),
    flash('rune', `${CREAM}90`, 260, 1.2, {endSize: 1.4, fadeIn: 0.2, spin: 40}),
    burst('star', '#8af0d0', 10 + 6 * grade, 18 + grade, 300, 1.4, {radius: 40}),
    burst('streak', CREAM, 4 + 2 * grade, 40, 380, 0.8, {radius: 60, alongWay: true}),
  ],
];

export const ARENA_EFFECTS = {
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((grade) => [`cmn_arena_treasure_gp_${grade}`, treasure(grade)])),
  cmn_bg_colosseum_1: embers('#ffc890', CREAM),
  cmn_bg_colosseum_2: embers('#ffb050', GOLD),
  cmn_bg_gp_special_01: embers('#8af0d0', CREAM),
  cmn_bg_gp_special_02: embers('#ff7a60', GOLD),
  cmn_arena_class_1: [
    [
      flash('ring', `${CREAM}4c`, 340, 1.4, {endSize: 1.5}),
      flow('star', GOLD, 16, 20, 18, 1.5, {...around, radius: 210}),
    ],
    'loops',
  ],
  cmn_arena_class_2: [
    [
      flash('glow', CREAM, 620, 0.6),
      flash('ring', GOLD, 220, 0.8, {endSize: 3}),
      burst('star', GOLD, 34, 28, 460, 1.2, {radius: 90}),
    ],
  ],
  cmn_arena_arcane_1: [
    [
      flash('rune', WHITE, 330, 1.1, {endSize: 1.3, fadeIn: 0.2, spin: 50}),
      flash('glow', `${WHITE}88`, 420, 0.8),
      burst('star', WHITE, 16, 20, 260, 0.9, {radius: 70}),
    ],
  ],
  cmn_sealed_class_1: [[flow('star', WHITE, 9, 17, 34, 2.2, {radius: 130})], 'loops'], // coloured by the class
  cmn_arena_frame_1: offered(flow('star', WHITE, 4, 15, 20, 1.4, {...around, radius: 95})),
  cmn_arena_frame_2: offered(flow('glow', `${WHITE}aa`, 3, 20, 16, 1.6, {...around, radius: 95})),
  cmn_arena_frame_3: offered(flow('streak', WHITE, 4, 22, 40, 1, {radius: 80})),
  cmn_arena_decide_1: [
    [
      flow('star', GOLD, 60, 20, 16, 0.5, {
        direction: [0, 0, 0],
        worldSpace: true,
        radius: 30,
        fadeIn: 0,
        duration: 0.4,
      }),
    ],
  ],
  cmn_arena_decide_2: [[burst('smoke', DUSK, 7, 60, 90, 0.7, {endSize: 1.6}), burst('star', DUSK, 8, 16, 150, 0.6)]],
  cmn_arena_decide_3: [
    [
      flash('frame', CREAM, 240, 0.45, {endSize: 1.35}),
      flash('glow', GOLD, 340, 0.35),
      burst('star', CREAM, 12, 20, 300, 0.7, {radius: 80}),
    ],
  ],
  cmn_arena_deck_1: [
    [flash('ring', GOLD, 110, 0.5, {endSize: 2.4}), burst('star', GOLD, 16, 20, 260, 0.8, {radius: 40})],
  ],
};
