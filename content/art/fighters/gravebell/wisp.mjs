// Wisp: a very small flame with a very large rage. Evolved, somebody has called it by name, and it shows its muscles.
import {circle, fighter, line, star} from '../kit.mjs';
import {arm, fist, limb} from '../limbs.mjs';
import {wisp} from './things.mjs';

const BLUE = '#2f8cff';
const HAND = '#7cc4ff';

/** A golden name tag under its chin. */
function tag(own, isEvolved) {
  own(circle(0, 0, 46), '#f4842c', {shadow: 7});
  own(circle(0, 0, 36), '#ffd03c', {shadow: 3});
  if (isEvolved) own(star(0, 0, 30, 13, 5), '#ff4c3c', {shadow: 3});
  else own(line([-22, 4, -8, -6, 6, 6, 22, -4], 9, 9), '#a8501c', {shadow: 0}); // nobody can read it
}

const LIMB = {sleeve: BLUE, skin: HAND};

/** It boxes with a fist as large as itself. Evolved, with both. */
function striking(own, how) {
  const {isEvolved} = how;
  if (isEvolved) arm(own, [-20, -40, 80, -150, 176, -120], {...LIMB, wide: 60, size: 1.9});
  else arm(own, [-130, 60, -200, 90, -230, 30], {...LIMB, wide: 44});
  wisp(own.in({at: [-80, 30], size: isEvolved ? 1.36 : 1.2, turn: 0.3}), {kind: 'roars', anger: 1, lean: -170}, how);
  tag(own.in({at: [-120, 166], turn: 0.3}), isEvolved);
  arm(own, [-60, 110, 60, 140, 186, 70], {...LIMB, wide: 60, size: isEvolved ? 1.9 : 2.2});
}

/** It is nearly blown out. */
function falling(own, how) {
  arm(own, [-70, 60, -150, 60, -190, 0], {...LIMB, open: true});
  wisp(own.in({at: [0, 30], size: 1.14, turn: 0.2}), {lean: 210}, how);
  tag(own.in({at: [60, 160], turn: -0.6}), how.isEvolved);
  arm(own, [80, 100, 160, 110, 210, 50], {...LIMB, open: true});
}

export default fighter((own, how) => {
  if (how.strikes) return striking(own, how);
  if (how.isHurt) return falling(own, how);
  if (how.isEvolved) {
    for (const side of [-1, 1]) {
      limb(own, [side * 90, 90, side * 190, 84], [60, 64], BLUE);
      own(circle(side * 136, 62, 40), BLUE, {shadow: 6});
      limb(own, [side * 190, 84, side * 184, 0], [62, 48], BLUE);
      fist(own, {at: [side * 176, -30], turn: -1.57, flip: side, skin: HAND, size: 1.1});
    }
    wisp(own.in({at: [0, 20], size: 1.36}), {anger: 0.4, lean: 20}, how);
    tag(own.in({at: [8, 168], size: 1.1}), true);
    return;
  }
  limb(own, [-80, 70, -160, 60, -176, 0], [44, 42, 36], BLUE);
  fist(own, {at: [-180, -22], turn: -1.3, skin: HAND});
  wisp(own.in({at: [0, 30], size: 1.2, turn: 0.16}), {kind: 'roars', anger: 1, lean: -130}, how);
  tag(own.in({at: [-4, 160], turn: 0.1, size: 0.9}), false);
  limb(own, [70, 110, 120, 130, 164, 90], [44, 42, 36], BLUE);
  fist(own, {at: [180, 74], turn: -0.5, skin: HAND, size: 1.15});
});
