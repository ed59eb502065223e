// Furnace of Odds and Ends: it has a spoon, and is hungry for the opponent. Evolved, it has eaten enough to lift a
// bridge.
import {leaning, legs, poseOf} from '../acting.mjs';
import {cheeks, eyes} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, line, many, polygon, rect} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {tin} from '../materials.mjs';
import {BRASS, BRICK, TEAL} from './things.mjs';

const IRON = '#5a50c8';
const DARK = blend(IRON, '#1c0840', 0.45);

/** Its mouth is the furnace's door: a square one in a brass frame, below a riveted band. */
function door(own, isHurt) {
  own(line([-140, 12, 8, 26, 154, 12], 22, 24, 22), BRASS, {shadow: 6});
  own(
    many(7, (i) => circle(-114 + i * 41, 16 + 9 * Math.cos((i - 3) / 2.2), 6)),
    DARK,
    flat,
  );
  const put = own.in({at: [10, 94]});
  const opening = (side, high) =>
    `M${-side} ${-high}H${side}L${side - 10} ${high - 18}Q${side - 14} ${high} ${side - 34} ${high}H${34 - side}Q${14 - side} ${high} ${10 - side} ${high - 18}Z`;
  put(opening(102, 60), BRASS, {shadow: 8});
  put(opening(84, 44), '#c8301c', flat);
  put('M-62 44C-58 10 -40 6 -34 -16C-18 -8 -14 6 -6 10C-2 -10 8 -20 14 -28C28 -8 30 4 36 14C42 6 44 0 48 -6C62 10 62 30 62 44Z', '#ffa01c', flat); // prettier-ignore
  put('M-34 44C-30 24 -16 22 -8 8C4 14 8 22 14 26C26 22 30 32 32 44Z', '#fff08c', flat);
  if (isHurt) return;
  put(many(4, (i) => polygon([[-74 + i * 38, -45], [-44 + i * 38, -45], [-59 + i * 38, -16]])), '#fff8ea', {shadow: 3}); // prettier-ignore
}

function spoon(own) {
  limb(own, [0, 40, 0, -70], [24, 22], '#b8c8f0');
  own(circle(0, -108, 40, 52), '#dce8ff', {shadow: 9});
  own(circle(0, -110, 24, 35), '#94a8e0', {shadow: 3});
}

function bridge(own) {
  for (const x of [-150, -50, 50, 150]) own(rect(x - 13, -66, 26, 70, 5), BRASS, {shadow: 5});
  limb(own, [-180, -50, 0, -74, 180, -50], [22, 24, 22], BRASS);
  limb(own, [-190, 16, 0, -14, 190, 16], [46, 50, 46], BRICK);
}

function chimney(own) {
  own(circle(-112, -204, 34) + circle(-72, -214, 30), '#ffffff', {shadow: 8});
  own(rect(-104, -190, 56, 100, 6), DARK, {shadow: 8});
  own(rect(-114, -192, 76, 28, 8), BRASS, {shadow: 6});
}

function stove(own, {isEvolved, isHurt}) {
  tin(own, 'M-140 60C-150 -60 -90 -150 8 -150C106 -150 160 -60 152 60C146 150 90 176 6 176C-80 176 -134 150 -140 60Z', IRON, 14); // prettier-ignore
  brush(own)(line([-112, 10, -96, -60, -56, -104], 6, 20, 6), '#b8b8ff', 6, 0.8);
  door(own, isHurt);
  cheeks(own, [-92, 0, 118, -4], 24);
  eyes(
    own,
    {
      kind: 'lamp',
      at: [-34, -56, 66, -60],
      r: [44, 40],
      anger: isEvolved ? 0.3 : 0.8,
      brow: '#2c1068',
      iris: '#ff8a2c',
    },
    {isHurt},
  );
}

const ARMS = {sleeve: DARK, skin: TEAL, wide: 40, size: 1.2};

/** Both arms, and the spoon. */
const EATS = {
  stands: {
    rear: [-120, 60, -176, 70, -176, 120],
    front: [130, 70, 176, 100, 180, 50],
    spoonAt: {at: [180, 10], turn: 0.12},
  },
  strikes: {
    rear: [-120, 60, -190, 30, -200, -40],
    front: [130, 70, 180, 10, 210, 0],
    spoonAt: {at: [226, 0], turn: 1.4, size: 1.1},
  },
  falls: {
    rear: [-120, 60, -190, 40, -210, -20],
    front: [130, 70, 190, 50, 200, -10],
    spoonAt: {at: [200, -60], turn: 0.6},
  },
};
function eats(own, how) {
  const {rear, front, spoonAt} = poseOf(EATS, how);
  chimney(own);
  arm(own, rear, ARMS);
  stove(own, how);
  spoon(own.in(spoonAt));
  arm(own, front, ARMS);
}

/** Both arms, and the bridge. */
const LIFTS = {
  stands: {rear: [-120, 60, -186, 10, -170, -90], front: [126, 60, 190, 10, 174, -90], load: {at: [0, -170]}},
  strikes: {
    rear: [-60, -40, 70, -150, 150, -90],
    front: [126, 80, 190, 110, 200, 70],
    load: {at: [210, 10], turn: 1.2},
  },
  falls: {rear: [-120, 60, -190, 30, -200, -50], front: [126, 60, 190, 30, 200, -50], load: {at: [0, -132], turn: 0.2}},
};
/** What it strikes with is a bridge. */
function lifts(own, how) {
  const {rear, front, load} = poseOf(LIFTS, how);
  const put = own.in({at: [0, 34], size: 0.92});
  if (!how.strikes) bridge(own.in(load));
  stove(put, how);
  if (how.strikes) bridge(own.in(load));
  arm(own, rear, ARMS);
  arm(own, front, ARMS);
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const cut = strikes ? all.in({at: [-80, 0]}) : all;
  legs(cut, {tone: DARK, shoe: BRICK, wide: 48}, how, {rear: [-60, 150, -70, 190], front: [56, 150, 66, 190]});
  (isEvolved ? lifts : eats)(strikes ? leaning(cut, 0.26) : cut, how);
});
