// Children hide behind the large lumenary fighters.
import {circle, line} from '../kit.mjs';
import {faceOf} from '../people.mjs';

/** A child's head with a woollen cap, about 180 units high. kind: of `mouth` */
export function childsHead(own, {skin = '#e8a070', cap = '#ffc42e', kind = 'laughs', look}, how) {
  const person = faceOf(skin);
  own(circle(0, 10, 84, 78), skin, {shadow: 9});
  person.cheeks(own, [-44, 42, 72, 38]);
  person.mouth(own, {at: [20, 52], size: 0.66, kind}, how);
  person.eyes(own, {at: [-22, 4, 50, 0], r: [31, 29], look, anger: null}, how);
  own(circle(0, -104, 24), '#fffaf2', {shadow: 6});
  own('M-88 -20C-84 -116 78 -122 88 -26C40 -46 -40 -44 -88 -20Z', cap, {shadow: 8});
  own(line([-84, -20, 0, -42, 86, -26], 26, 30, 26), '#fffaf2', {shadow: 6});
}
