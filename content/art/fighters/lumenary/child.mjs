// Children hide behind the large lumenary fighters.
import {blend, circle, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';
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

/** A child that cheers with both arms up. Its head is at 0, 0, and its coat ends at y 170. */
export function cheeringChild(own, looks, how) {
  const {skin = '#e8a070', cap = '#ffc42e'} = looks;
  const coat = blend(cap, '#ffffff', 0.2);
  own('M-46 64C-30 52 34 52 48 64L66 170H-64Z', coat, {shadow: 8});
  childsHead(own, looks, how);
  for (const side of [-1, 1]) {
    limb(own, [side * 44, 92, side * 108, 84, side * 124, 16], [36, 34, 30], coat);
    own(circle(side * 128, -6, 24, 25), skin, {shadow: 5});
  }
}
