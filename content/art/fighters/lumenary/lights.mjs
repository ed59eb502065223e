// What several lumenary fighters carry or wear.
import {blend, circle, flat, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {flame} from '../things.mjs';

export const GOLD = '#ffc53a';
export const CLOTH = '#f4eeff';
export const SHADE = '#b9aaf0';

/** An angel's wing, which points to the upper left. Its root is at 0, 0. */
export function wing(own, tone = '#f8f4ff') {
  own('M10 30C-40 60 -100 60 -150 30C-130 24 -120 20 -110 12C-160 10 -200 -20 -220 -60C-190 -50 -170 -50 -156 -54C-200 -80 -220 -120 -220 -170C-130 -150 -30 -110 20 -20Z', tone, {shadow: 9}); // prettier-ignore
  own(line([-10, 10, -60, 14, -106, 8], 5, 9, 4) + line([-10, -10, -90, -26, -152, -54], 5, 9, 4), '#b8a8ec', flat);
}
/** A lamp with a handle, about 150 units high. The handle's top is at 0, 0. */
export function lamp(own) {
  own(circle(0, 16, 24) + circle(0, 16, -12), '#b8642e', {shadow: 5, holes: true});
  own('M-46 54L-56 136H56L46 54Z', '#ffd23c', {shadow: 8});
  flame(own, {at: [0, 126], size: 0.66});
  own('M-60 60C-50 30 -20 26 0 26C20 26 50 30 60 60Z', '#d8803c', {shadow: 6});
  own(line([-52, 140, 52, 140], 24, 24), '#d8803c', {shadow: 6});
}

/** A wing that points to the upper left, of three rows of feathers. Its root is at 0, 0. */
export function featheredWing(own, [far, middle, near] = ['#e2d9fc', '#f1ebff', '#ffffff']) {
  const row = (count, [from, to], [long, short], wide, tone) => {
    for (let i = count - 1; i >= 0; i--) {
      const part = i / (count - 1);
      const end = -(long + (short - long) * part);
      own(`M0 ${-wide * 0.5}C${end * 0.4} ${-wide} ${end * 0.9} ${-wide} ${end} ${-wide * 0.2}C${end * 1.02} ${wide * 0.5} ${end * 0.8} ${wide} ${end * 0.5} ${wide}C${end * 0.3} ${wide} 0 ${wide * 0.8} 0 ${wide * 0.5}Z`, blend(tone, SHADE, 0.4 * part), {turn: from + (to - from) * part, shadow: 6}); // prettier-ignore
    }
  };
  row(6, [1.16, -0.5], [292, 130], 31, far);
  row(5, [1.1, -0.3], [204, 100], 28, middle);
  row(4, [1.0, 0], [122, 70], 25, near);
}

/** A sleeve with a golden cuff. points: shoulder, elbow, wrist */
export function cuffedSleeve(own, points, tone = CLOTH) {
  limb(own, points, [42, 40, 32], tone);
  const [x0, y0, x, y] = points.slice(-4);
  const far = Math.hypot(x - x0, y - y0);
  const at = (back) => [x - ((x - x0) * back) / far, y - ((y - y0) * back) / far];
  own(line([...at(22), ...at(2)], 40, 42), GOLD, {shadow: 5});
}

/** A long gown from the belt down. hem: its lower edge; wide: half of its width there; sway: how far it blows to the left */
export function gown(own, {hem, wide, sway = 0, tone = CLOTH, fold = SHADE}) {
  const [left, right] = [-wide - sway, wide - sway];
  const side = (x, y) => `${x} ${y}`;
  own(`M-48 100C-60 140 ${side(left + 14, hem - 50)} ${side(left, hem)}C${side(left + wide * 0.6, hem + 16)} ${side(right - wide * 0.6, hem + 16)} ${side(right, hem)}C${side(right - 12, hem - 50)} 62 140 52 100Z`, tone, {shadow: 10}); // prettier-ignore
  const folds = [-0.62, -0.16, 0.36].map((part) =>
    line([part * 60, 126, part * wide * 0.85 - sway * 0.5, (hem + 120) / 2, part * wide - sway, hem - 6], 4, 11, 16),
  );
  own(folds.join(''), fold, flat);
  own(line([left + 4, hem - 4, left + wide, hem + 9, right - 4, hem - 4], 13, 13, 13), GOLD, {shadow: 4});
}
