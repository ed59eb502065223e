// Fingers of large leaders that hold a thing from behind. They come around its edge, and the rest of the hand is hidden.
import {flat, ribbon} from '../art/card_scenes/kit.mjs';
import {blend, xy} from '../lib/draw.mjs';

/** Fingers from the little one to the index finger: place along the edge, length and turn. They touch. */
const FINGERS = [
  [25, 27, -0.12],
  [9, 35, -0.04],
  [-8, 36, 0.04],
  [-25, 30, 0.12],
];
/** An arm's sleeve and its width, its cuff, and the colour of the hand or its glove. */
export const armOf = ({arms = {}, colors, features, sleeve = colors[1]}) => ({
  sleeve,
  wide: Math.max(20, Math.min(27, arms.wide ?? 22)),
  cuff: arms.cuff ?? colors[3],
  skin: arms.glove?.tone ?? features.skin,
});
/** hold: a place on the edge, as `cut.in` takes it. There, the thing is on the left. */
export function fingers(own, leader, hold) {
  const {skin} = armOf(leader);
  for (const [y, long, turn] of FINGERS) {
    const one = own.in(hold).in({at: [0, y], turn});
    one(ribbon(xy([2, 0, -long * 0.5, 0, 9 - long, 0]), 17, 18, 15), skin, {shadow: 6});
    one(ribbon(xy([-long * 0.42, -5, -long * 0.45, 0, -long * 0.42, 5]), 1, 1.8, 1), blend(skin, '#8a2c40', 0.4), {...flat, alpha: 0.7}); // prettier-ignore
    if (!leader.arms?.glove)
      one(ribbon(xy([15 - long, 0, 7 - long, 0]), 8, 9), blend(skin, '#fff4ec', 0.6), {...flat, alpha: 0.8});
  }
}
/** A forearm that rises to the hand, whose palm is behind the thing. */
export function forearm(own, leader) {
  const {sleeve, wide, cuff, skin} = armOf(leader);
  own('M14 -30C-2 -34 -16 -26 -20 -10C-24 6 -24 20 -22 44H4C6 32 14 28 24 24Z', blend(skin, '#8a3c50', 0.1), {
    shadow: 6,
  });
  own(ribbon(xy([-30, 150, -25, 100, -13, 52]), 2.5 * wide, 2.3 * wide, 1.7 * wide), sleeve, {shadow: 8});
  own(ribbon(xy([-14, 140, -10, 100, 0, 56]), 5, 7, 2), blend(sleeve, '#120a34', 0.4), {...flat, alpha: 0.5});
  const wrist = own.in({at: [-11, 42], turn: 0.26, size: wide / 24});
  wrist('M-25 -6C-10 -10 10 -10 25 -6C28 -1 28 5 25 10C10 6 -10 6 -25 10C-28 5 -28 -1 -25 -6Z', cuff, {shadow: 5});
}
