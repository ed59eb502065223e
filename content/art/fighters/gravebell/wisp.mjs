// Wisp: a very small flame with a very large rage. Evolved, somebody has called it by name, and it shows its muscles.
import {fighter} from '../kit.mjs';
import {fist, limb, line, of, star} from '../parts.mjs';

import {wisp} from './things.mjs';

const BLUE = '#2f8cff';
const HAND = '#7cc4ff';

/** A golden name tag around its neck. */
function tag(own, isEvolved) {
  of(own, 'paper');
  own(line([-70, -30, 0, 10, 76, -34], 15, 17, 15), '#f4602c', {shadow: 5});
  own('M-60 4C-20 -8 30 -8 66 2L60 72C20 82 -20 82 -54 74Z', '#ffc42c', {shadow: 8});
  if (isEvolved) own(star(4, 36, 32, 14, 5), '#ff4c3c', {shadow: 3});
  else own(line([-30, 30, -10, 24, 10, 34, 34, 26], 8, 8), '#a8501c', {shadow: 0}); // nobody can read it
}

export default fighter((own, how) => {
  if (how.isEvolved) {
    for (const side of [-1, 1]) {
      limb(own, [side * 90, 80, side * 180, 90, side * 190, 0], [56, 84, 48], BLUE, 'paper');
      fist(own, {at: [side * 176, -30], turn: -1.57, flip: side, skin: HAND, size: 1.1});
    }
    wisp(own.in({at: [0, 20], size: 1.36}), {anger: 0.4, lean: 20}, how);
    tag(own.in({at: [4, 150], size: 1.1}), true);
    return;
  }
  limb(own, [-80, 70, -160, 60, -176, 0], [44, 42, 36], BLUE, 'paper');
  fist(own, {at: [-180, -22], turn: -1.3, skin: HAND});
  wisp(own.in({at: [0, 30], size: 1.2, turn: 0.16}), {kind: 'roars', anger: 1, lean: -130}, how);
  tag(own.in({at: [4, 158], turn: 0.1, size: 0.9}), false);
  limb(own, [70, 110, 120, 130, 164, 90], [44, 42, 36], BLUE, 'paper');
  fist(own, {at: [180, 74], turn: -0.5, skin: HAND, size: 1.15});
});
