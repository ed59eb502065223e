// The fingertips of a leader who stands behind a medal: they reach over its rim from both sides.
import {PaintedPicture} from '../art/card_paint.mjs';
import {within} from '../art/paper.mjs';
import {ribbon} from '../art/ribbons.mjs';
import {blend, xy} from '../lib/draw.mjs';

/** The medal in the picture of a leader, which is 560 wide. */
const [X, Y, R] = [280, 464, 170];
/** Each finger from the index finger down: its angle at the rim, how far it reaches over it, and its width. */
const FINGERS = xy([-0.03, 30, 0.115, 35, 0.26, 33, 0.395, 26]);
const WIDE = [23, 24, 23, 20];

export function fingertips({skin}) {
  const p = new PaintedPicture(2 * X, 640, {strong: 0}, {x: X, y: Y, radius: 300});
  p.isSmooth = true;
  p.depth *= 0.2;
  const shade = blend(skin, '#8a1c34', 0.56);
  const light = blend(skin, '#fff4e0', 0.5);
  for (const side of [-1, 1])
    FINGERS.forEach(([angle, long], i) => {
      const wide = WIDE[i];
      // x: inwards from the rim; y: across the finger
      const place = {
        x: X + side * Math.cos(angle) * R,
        y: Y + Math.sin(angle) * R,
        turn: side * angle,
        sx: -side,
        sy: 1,
      };
      const finger = ribbon(xy([-4, 0, long * 0.5, -1, long, 0]), wide, wide, wide * 0.84);
      p.fill(finger, skin, {place, shadow: 7});
      const mask = p.cover(finger, place);
      const form = (shape, tone, alpha, blur) =>
        p.paint(within(p.blur(p.cover(shape, place, 2 * blur), blur), mask), tone, {isFlat: true, alpha});
      form(`M-30 -20H-5V20H-30Z`, shade, 0.8, 4); // where it bends behind the rim
      form(`M-30 ${wide * 0.3}H60V30H-30Z`, shade, 0.65, 3);
      form(ribbon(xy([2, -wide * 0.2, long * 0.6, -wide * 0.2]), 6, 5), light, 0.7, 2);
      const nail = ribbon(xy([long - 1, -0.5, long + 4, -0.5]), wide * 0.56, wide * 0.52);
      p.paint(within(p.cover(nail, place), mask), blend(skin, '#ffa8a0', 0.36), {isFlat: true});
      form(ribbon(xy([long - 1, -3, long + 4, -3]), 3, 2.4), '#fff6f0', 0.6, 1);
    });
  return p.finish(0);
}
