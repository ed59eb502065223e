// Arms of large leaders that hold something by its edge: a sleeve, and the hand's back behind that thing. The fingers
// come around the edge from behind, so they are a picture of their own, in front of it.
import {flat, ribbon} from '../art/card_scenes/kit.mjs';
import {onto} from '../art/leader_heads/faces.mjs';
import {blend, xy} from '../lib/draw.mjs';

// A hold is a place on the edge, as `cut.in` takes it. There, the thing is on the left and the wrist on the right.
const WRIST = 62;
/** A place beside a hold, in the units of what is around it. */
const beside = ({at: [x, y], turn, size, flip = 1}, [u, v]) => {
  const [dx, dy] = [u * size * flip, v * size];
  return [x + dx * Math.cos(turn) - dy * Math.sin(turn), y + dx * Math.sin(turn) + dy * Math.cos(turn)];
};
const skinOf = ({arms, features}) => arms?.glove?.tone ?? features.skin;

/** Fingers from the little one to the index finger: place along the edge, length and turn. They overlap. */
const FINGERS = [
  [20, 17, -0.16],
  [8, 24, -0.05],
  [-5, 25, 0.05],
  [-18, 19, 0.17],
];
export function fingers(own, leader, hold) {
  const skin = skinOf(leader);
  for (const [y, long, turn] of FINGERS) {
    const one = own.in(hold).in({at: [18 - long, y], turn});
    one('M11 -8C4 -9 -6 -8.4 -14 -6C-20.4 -4 -20.4 4 -14 6C-6 8.4 4 9 11 8C21 6 21 -6 11 -8Z', skin, {shadow: 5});
    if (!leader.arms?.glove)
      one('M-15.4 -3.2C-12 -4.6 -9 -4.6 -7 -4C-8 -1 -8 1 -7.6 2.6C-11 3.6 -14 2.6 -16 1Z', blend(skin, '#fff0e0', 0.45), {...flat, alpha: 0.7}); // prettier-ignore
  }
}

/** Folds of a sleeve. They spread from the inner side of each bend, and end before the other side. */
const creases = (way, wide) =>
  way.slice(1, -1).flatMap(([x, y], i) => {
    const [[ax, ay], [bx, by]] = [way[i], way[i + 2]];
    const long = Math.hypot(bx - ax, by - ay);
    const [dx, dy] = [(bx - ax) / long, (by - ay) / long];
    const inner = Math.sign((x - ax) * (by - y) - (y - ay) * (bx - x)) || 1;
    const at = (along, across) => [
      x + wide * (dx * along - dy * inner * across),
      y + wide * (dy * along + dx * inner * across),
    ];
    return [
      [at(-0.1, 1.4), at(-0.3, 0.5), at(-0.9, -0.4)],
      [at(0.5, 1.4), at(0.56, 0.3), at(0.3, -0.8)],
    ];
  });
/** way: places of the sleeve from the shoulder on; it ends at the hold */
export function holdingArm(own, leader, way, hold) {
  const {arms = {}, colors, sleeve: cloth = colors[1]} = leader;
  const hand = own.in(hold);
  hand('M-12 -31H6C22 -33 34 -24 46 -18L74 -16V17L46 19C34 27 22 31 6 30H-12Z', blend(skinOf(leader), '#8a3c50', 0.1), {shadow: 6}); // prettier-ignore
  const wide = Math.max(20, Math.min(27, arms.wide ?? 22));
  const whole = [...way, beside(hold, [WRIST + 6, 0])];
  const shape = ribbon(whole, 2.9 * wide, 2.8 * wide, 2.5 * wide, 2.1 * wide);
  own(shape, cloth, {shadow: 8});
  const paint = onto(own, shape);
  for (const fold of creases(whole, wide)) {
    const lit = fold.map(([x, y]) => [x + 4, y + 1]);
    paint(ribbon(lit, wide * 0.4, wide * 0.3, 1), blend(cloth, '#fff6d0', 0.5), 0.45, 2);
    paint(ribbon(fold, wide * 0.42, wide * 0.26, 1), blend(cloth, '#1a0c38', 0.66), 0.52, 2);
  }
  const cuff = hand.in({at: [WRIST, 0], size: wide / 24});
  const tone = arms.cuff ?? colors[3];
  cuff('M-9 -28C-14 -10 -14 10 -9 28C-3 32 6 32 11 28C6 10 6 -10 11 -28C6 -32 -3 -32 -9 -28Z', tone, {shadow: 5});
  cuff(ribbon(xy([5, -26, 0, 0, 5, 26]), 3, 3.4, 3), blend(tone, '#fff6d8', 0.6), flat);
}
