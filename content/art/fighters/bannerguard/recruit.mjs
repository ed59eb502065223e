// Recruits are small, round and everywhere.
import {onHead} from '../faces.mjs';
import {circle, GOLD, line, star} from '../kit.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffc09c';
const person = faceOf(SKIN, {hasLashes: false});

/** A recruit's head, about 200 units high. kind: of `mouth` */
export function recruitsHead(own, kind, how = {}) {
  own(circle(0, 10, 92, 84), SKIN, {shadow: 9});
  person.cheeks(own, [-52, 44, 80, 40]);
  person.mouth(own, {at: [20, 58], size: 0.7, kind}, how);
  person.eyes(own, {at: [-24, 4, 56, 0], r: [34, 32], anger: null}, how);
  person.nose(own, [22, 26], [15, 12]);
  const hat = onHead(own, how);
  hat('M-96 -24C-90 -130 86 -136 96 -30C40 -50 -40 -48 -96 -24Z', '#e2303c', {shadow: 8});
  hat(star(14, -74, 29, 10.5, 4), GOLD, {shadow: 4});
  hat(line([-92, -22, 0, -46, 94, -28], 32, 36, 32), '#fffaf4', {shadow: 6});
}
