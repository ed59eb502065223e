// Patchwork Colossus: it has the arms of a baker, a smith, a tailor and a guard, and lets nobody pass. Evolved, it
// guards a house, too.
import {leaning, legs, poseOf} from '../acting.mjs';
import {blend, fighter, flat, GOLD, line, star} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {cloth, wood} from '../materials.mjs';
import {BRICK, clothHead, patch, SACK, seam, TEAL, THREAD} from './things.mjs';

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

const [CREAM, VIOLET, BLUE] = ['#ecdcc0', '#8454b4', '#3c68b4'];

/** A rolling pin, 190 long. Its middle is in a hand. */
function rollingPin(own) {
  own(line([0, -104, 0, 104], 20, 20), BRICK, {shadow: 5});
  wood(own, line([0, -66, 0, 66], 46, 46), '#d89858', 7);
}
/** A smith's hammer. Its handle is in a hand. */
function hammer(own) {
  own(line([0, 50, 0, -90], 20, 18), '#a8643c', {shadow: 5});
  own('M-58 -132L-46 -140H52L60 -128V-84L52 -76H-46L-58 -84Z', '#8c90ac', {shadow: 8});
  own('M-40 -136H48L52 -124H-44Z', '#d4d8e8', flat);
}

/** An arm of one cloth from the shoulder to the fingers, sewn on at the wrist. */
function clothArm(own, points, tone, {wide = 60, size}) {
  arm(own, points, {sleeve: tone, skin: blend(tone, '#ffffff', 0.1), wide, size});
  cloth(own, line(points, wide, wide * 0.9, wide * 0.8), tone, 0);
  const [x0, y0, x, y] = points.slice(-4);
  const far = Math.hypot(x - x0, y - y0);
  const [u, v] = [((y0 - y) / far) * 26, ((x - x0) / far) * 26];
  own(line([x - u, y - v, x + u, y + v], 10, 10), THREAD, flat);
  seam(own, [x - u, y - v], [x + u, y + v], 3, 0.8);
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
  rollingPin(own.in({at: [baker[2] - 4, baker[3] - 30], turn: 0.5, size: 0.9}));
  clothArm(own, [-90, 50, ...baker], CREAM, {size: 1.2});
  clothArm(own, [-90, 100, ...tailor], VIOLET, {size: 1.1});
  if (!strikes) hammer(own.in({at: [smith[2] + 4, smith[3] - 30], turn: 0.2, size: 0.9}));
  clothArm(own, [90, 40, ...smith], BLUE, {size: strikes ? 1.9 : 1.2});
  cloth(own, 'M-110 20C-124 80 -120 140 -108 168C-40 184 40 184 108 168C120 140 124 80 110 20Z', SACK, 13);
  cloth(own, 'M0 20L110 20C124 80 120 140 108 168C70 178 36 180 0 180Z', TEAL, 5);
  patch(own, [[-94, 84], [-42, 78], [-38, 132], [-90, 138]], VIOLET); // prettier-ignore
  seam(own, [0, 40], [0, 176], 4);
  const kind = isEvolved ? 'laughs' : strikes ? 'roars' : 'grits';
  clothHead(own.in({at: [6, -88], turn: -0.04, size: 1.2}), {kind}, how);
  if (isEvolved) house(own.in({at: [0, -206], turn: isHurt ? -0.3 : 0}));
  if (strikes) limb(own, [80, 110, 190, 90], [60, 54], SACK);
  shield(own.in(shieldAt));
});
