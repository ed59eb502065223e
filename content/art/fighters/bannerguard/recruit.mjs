// Recruits are everywhere. They are boys with freckles, and their caps are too large for them.
import {onHead} from '../faces.mjs';
import {blend, brush, circle, GOLD, line, star} from '../kit.mjs';
import {faceOf} from '../people.mjs';

export const SKIN = '#f4b48c';
const HAIR = '#a84a24';
const CAP = '#2f62c0';
const person = faceOf(SKIN, {hasLashes: false});

/** A recruit's head, about 200 units high. kind: of `mouth` */
export function recruitsHead(own, kind, how = {}) {
  own('M-88 -36C-112 0 -104 44 -84 58C-70 66 -58 40 -52 10L60 -40Z', HAIR, {shadow: 7});
  own('M-72 -36C-56 -70 68 -74 88 -36C104 10 92 62 34 88C-28 92 -78 50 -78 8C-78 -12 -76 -26 -72 -36Z', SKIN, {shadow: 9}); // prettier-ignore
  person.cheeks(own, [-42, 38, 78, 32]);
  const freckles = brush(own);
  for (const [x, y] of [
    [-48, 28],
    [-34, 36],
    [-52, 42],
    [64, 28],
    [78, 22],
    [74, 36],
  ])
    freckles(circle(x, y, 3.6), blend(SKIN, '#8c3414', 0.6), 1, 0.8);
  person.mouth(own, {at: [24, 56], size: 0.68, kind}, how);
  person.eyes(own, {at: [-18, 0, 56, -4], r: [27, 25], anger: 0.2, brow: HAIR, iris: '#3c8c5c'}, how);
  person.nose(own, [24, 24], [17, 13]);
  own(circle(-76, 14, 19, 23), SKIN, {shadow: 6}); // his ear
  own(line([-82, 6, -72, 12, -78, 24], 4, 7, 4), blend(SKIN, '#a83c2c', 0.5), {shadow: 0});
  own(line([-64, -44, -56, -22, -60, -6], 26, 20, 5), HAIR, {shadow: 4});
  own(line([90, -48, 62, -28, 22, -32], 24, 24, 6) + line([40, -48, 8, -30, -26, -36], 24, 22, 6), HAIR, {shadow: 4});
  const hat = onHead(own, how);
  hat('M-94 -38C-112 -96 -60 -128 4 -126C72 -126 112 -98 100 -44C50 -66 -40 -64 -94 -38Z', CAP, {shadow: 8});
  hat(line([-90, -40, 0, -64, 98, -46], 22, 26, 22), '#e2303c', {shadow: 5});
  hat('M20 -52C60 -60 104 -58 132 -34C106 -32 60 -32 24 -36Z', '#3a2450', {shadow: 6}); // its peak
  hat(star(24, -88, 24, 9, 4), GOLD, {shadow: 4});
}
