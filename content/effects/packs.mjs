// Effects for opening card packs. In these units, a card in lists is 150 wide and 200 high. Rarer cards have more
// effects.
import {after, burst, flash, flow, glow} from './parts.mjs';

const WHITE = '#fff4dc';
const SILVER = '#cfe4ff';
const GOLD = '#ffd27a';
const AMBER = '#ffb03a';
const VIOLET = '#a884ff';
const TEAL = '#7fd8ff';
const behind = (piece) => ({...piece, ParticleSystem: {...piece.ParticleSystem, sortingOrder: -1}});
// Where this is used, its startSpeed replaces the speed in the call.
const around = {direction: [0, 0, 0], radius: 95, startSpeed: 12};
/** Stars that rise around a card as long as it is shown. */
const staying = (color, rate, size) => [
  flow('star', color, rate, size, 14, 1.3, {...around, fadeIn: 0.4, endSize: 0.2}),
];

export const PACK_EFFECTS = {
  cmn_gacha_move_1: [[flow('star', GOLD, 26, 15, 20, 0.8, {...around, radius: 80, duration: 1.3})]],
  cmn_gacha_open_2: [
    [behind(flash('ring', SILVER, 190, 0.5, {endSize: 2})), burst('star', SILVER, 10, 18, 260, 0.7, {radius: 70})],
  ],
  cmn_gacha_open_3: [
    [
      behind(flash('glow', AMBER, 420, 0.5)),
      flash('frame', WHITE, 300, 0.45, {endSize: 1.3}),
      behind(flash('ring', GOLD, 200, 0.6, {endSize: 2.4})),
      burst('star', GOLD, 20, 22, 330, 0.9, {radius: 80}),
      burst('streak', AMBER, 10, 30, 420, 0.5, {alongWay: true, drag: 4, radius: 80}),
    ],
  ],
  cmn_gacha_open_4: [
    [
      behind(flash('glow', '#fff4dc99', 560, 0.6)),
      flash('plate', '#ffffffcc', 290, 0.3, {endSize: 1.05}),
      flash('frame', WHITE, 300, 0.6, {endSize: 1.5}),
      behind(flash('ring', TEAL, 220, 0.5, {endSize: 3})),
      after(0.08, behind(flash('ring', VIOLET, 220, 0.45, {endSize: 3.4}))),
      burst('star', WHITE, 26, 26, 380, 1.2, {radius: 90}),
      burst('star', VIOLET, 18, 34, 260, 1.3, {radius: 90}),
      burst('streak', TEAL, 14, 36, 520, 0.6, {alongWay: true, drag: 4, radius: 80}),
    ],
  ],
  cmn_gacha_stay_2: [staying(SILVER, 2, 11), 'loops'],
  cmn_gacha_stay_3: [staying(GOLD, 5, 14), 'loops'],
  cmn_gacha_stay_4: [[...staying(WHITE, 6, 17), ...staying(VIOLET, 4, 24)], 'loops'],
  cmn_gacha_special_1: [[behind(glow('rays', GOLD, 420, 2.4, {spin: 24})), ...staying(GOLD, 6, 16)], 'loops'],
  cmn_shop_icon_1:
    // for new things
    [[flow('star', GOLD, 5, 22, 8, 1.2, {direction: [0, 0, 0], radius: 30, fadeIn: 0.4})], 'loops'],
  // for free things
  cmn_frame_glow_1: [[flow('star', GOLD, 12, 20, 10, 1.1, {direction: [0, 0, 0], radius: 56, fadeIn: 0.4})], 'loops'],
  gch_result_skin_1: [
    [
      glow('frame', GOLD, 170, 1.8),
      flow('star', GOLD, 12, 16, 16, 1.2, {direction: [0, 0, 0], radius: 66, fadeIn: 0.4}),
    ],
    'loops',
  ],
  cmn_gacha_cursor_1: [
    [
      flow('ring', GOLD, 1.3, 260, 0, 0.9, {radius: 0, variety: 0, endSize: 1.9, spread: 0}),
      flash('finger', WHITE, 560, 1, {duration: 0.5, loop: true, fadeIn: 0.05, endSize: 0.94}),
    ],
    'loops',
  ],
  gch_box_special_1: [
    [behind(glow('rays', GOLD, 620, 2.6, {spin: 20})), flow('star', GOLD, 14, 20, 70, 1.4, {radius: 150})],
    'loops',
  ],
  gch_box_special_2: [
    [
      behind(flash('rays', WHITE, 900, 2.4, {fadeIn: 0.2, spin: 40})),
      burst('star', GOLD, 30, 26, 420, 1.3, {radius: 90}),
    ],
  ],
};
// Each set has its own light.
for (const [set, color, other] of [
  [10001, GOLD, WHITE],
  [10002, AMBER, GOLD],
  [10007, TEAL, WHITE],
  [90001, VIOLET, GOLD],
]) {
  PACK_EFFECTS[`gch_box_idle_1_${set}`] = [[flow('star', color, 8, 13, 40, 1.7, {radius: 150})], 'loops'];
  PACK_EFFECTS[`gch_box_tap_1_${set}`] = [
    [
      flash('ring', other, 180, 0.6, {endSize: 2.4}),
      burst('star', color, 14, 18, 300, 0.8, {radius: 60}),
      flow('streak', color, 26, 22, 190, 0.7, {duration: 0.9, radius: 110}),
    ],
  ];
  PACK_EFFECTS[`gch_box_shine_1_${set}`] = [
    [
      after(0.9, flash('glow', other, 560, 0.7)),
      after(0.8, flow('star', color, 46, 17, 330, 1.6, {duration: 3.4, radius: 60, spread: 26})),
      after(1, flow('glow', color, 12, 40, 240, 1.5, {duration: 3, radius: 50, spread: 20})),
    ],
  ];
}
