// Patchwork Colossus: it has the arms of a baker, a smith, a tailor and a guard, and lets nobody pass. Evolved, it
// guards a house, too.
import {leaning, legs, poseOf} from '../acting.mjs';
import {fighter, GOLD, star} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {BRICK, clothHead, SACK, seam, TEAL, THREAD} from './things.mjs';

function shield(own) {
  own('M-84 -86C-30 -72 30 -72 84 -86C92 10 70 70 0 106C-70 70 -92 10 -84 -86Z', GOLD, {shadow: 12});
  own('M-66 -64C-24 -54 24 -54 66 -64C70 10 54 56 0 84C-54 56 -70 10 -66 -64Z', BRICK, {shadow: 4});
  own(star(0, -2, 46, 20, 5), '#fff4dc', {shadow: 6});
}

function house(own) {
  own('M-54 0V-70H54V0Z', '#fff0d4', {shadow: 8});
  own('M-78 -60L0 -128L78 -60Z', '#7a3cd0', {shadow: 8});
  own('M-18 0V-44H18V0Z', THREAD, {shadow: 0});
}

/** The ends of its arms. Those of the baker and the smith are raised. */
const GUARDS = {
  stands: {
    baker: [-170, 30, -176, -50],
    tailor: [-150, 130, -170, 150],
    smith: [170, 20, 176, -50],
    shieldAt: {at: [110, 126], turn: 0.08},
  },
  strikes: {
    baker: [-180, 20, -200, -60],
    tailor: [-170, 90, -200, 120],
    smith: [170, -50, 236, -50],
    shieldAt: {at: [200, 76], turn: -0.1, size: 1.4},
  },
  falls: {
    baker: [-180, 0, -200, -80],
    tailor: [-170, 110, -220, 70],
    smith: [180, 0, 200, -90],
    shieldAt: {at: [170, 90], turn: 0.7},
  },
  evolved: {stands: {baker: [-170, 30, -176, -100], smith: [170, 20, 176, -100]}},
};

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {baker, tailor, smith, shieldAt} = poseOf(GUARDS, how);
  const cut = all.in({at: [strikes ? -80 : 0, isEvolved ? 34 : 0], size: isEvolved ? 0.86 : 1});
  const stance = {rear: [-60, 140, -70, 180], front: [56, 140, 60, 180]};
  legs(cut, {wide: 80, size: 1.2, tone: TEAL, rearTone: SACK, shoe: BRICK}, how, stance);
  const own = strikes ? leaning(cut, 0.24) : cut;
  arm(own, [-90, 50, ...baker], {sleeve: '#ffffff', skin: '#ffd04a', wide: 56, size: 1.3});
  arm(own, [-90, 100, ...tailor], {sleeve: '#8a44d8', skin: '#5ac88a', wide: 56, size: 1.2});
  arm(own, [90, 40, ...smith], {sleeve: '#2f62d8', skin: '#f0603c', wide: 60, size: strikes ? 1.9 : 1.4});
  own('M-110 20C-124 80 -120 140 -108 168C-40 184 40 184 108 168C120 140 124 80 110 20Z', SACK, {shadow: 13});
  own('M0 20H110C124 80 120 140 108 168C70 178 36 180 0 180Z', TEAL, {shadow: 5});
  seam(own, [0, 40], [0, 176], 4);
  const kind = isEvolved ? 'laughs' : strikes ? 'roars' : 'grits';
  clothHead(own.in({at: [6, -88], turn: -0.04, size: 1.2}), {kind}, how);
  if (isEvolved) house(own.in({at: [0, -206], turn: isHurt ? -0.3 : 0}));
  if (strikes) limb(own, [80, 110, 190, 90], [60, 54], SACK);
  shield(own.in(shieldAt));
});
