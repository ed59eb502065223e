// Engine of the Tides: a bull of iron with a furnace for a belly. Evolved, it comes on a wave, and a colossus rides on
// it.
import {leaning, legs, poseOf} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, line, many, polygon, rect} from '../kit.mjs';
import {arm} from '../limbs.mjs';
import {tin} from '../materials.mjs';
import {BRASS, clothHead, TEAL, THREAD} from './things.mjs';

const RED = '#f0442c';
const DARK = blend(RED, '#7a0c5c', 0.4);
const HORN = '#fff0d0';

function jaws(own, {isEvolved, isHurt}) {
  const high = isHurt ? 0.6 : isEvolved ? 1.2 : 1;
  const put = own.in({at: [10, 62]});
  put(rect(-82, -32 * high, 164, 68 * high, 18), THREAD, flat);
  put(rect(-60, 6 * high, 120, 24 * high, 12), '#ffa01c', flat);
  if (isHurt) return;
  put(many(4, (i) => polygon([[-78 + i * 40, -34 * high], [-42 + i * 40, -34 * high], [-60 + i * 40, 8]])), HORN, {shadow: 3}); // prettier-ignore
}

function head(own, how) {
  for (const flip of [-1, 1])
    own('M70 -10C130 -10 156 -60 132 -150C210 -90 214 30 90 50Z', HORN, {at: [4, -20], flip, shadow: 10});
  tin(own, 'M-108 -90C-60 -120 70 -122 116 -92C130 -20 128 60 106 112H-94C-120 60 -122 -20 -108 -90Z', RED, 13);
  own('M-18 -116H28V-20H-18Z', BRASS, {shadow: 6});
  jaws(own, how);
  eyes(own, {kind: 'lamp', at: [-42, -30, 60, -34], r: [42, 38], anger: 1, brow: THREAD, iris: '#ff5c3c'}, how);
}

function furnace(own) {
  own(circle(0, 0, 72), BRASS, {shadow: 9});
  own(circle(0, 0, 56), '#f0401c', flat);
  own(circle(0, 12, 42, 38), '#ffa01c', flat);
  own(circle(0, 24, 26, 22), '#fff4a0', flat);
  own(rect(-29, -54, 16, 108, 6) + rect(13, -54, 16, 108, 6), THREAD, {shadow: 4});
}

function body(own) {
  tin(own, 'M-110 0C-150 40 -130 150 -96 176H100C136 150 156 40 116 0Z', DARK, 13);
  furnace(own.in({at: [4, 100]}));
}

function wave(own, breaks) {
  const crest = breaks
    ? 'C20 206 70 170 110 90C150 10 270 0 300 96C262 66 226 84 226 130C226 180 250 220 280 240Z'
    : 'C-50 190 0 204 60 184C100 160 140 136 196 146C214 170 214 210 206 240Z';
  own(`M-210 240C-220 180 -180 150 -120 166${crest}`, '#1c9ce8', {shadow: 13});
  const shine = breaks ? [-150, 206, 0, 222, 100, 180, 160, 80] : [-150, 206, -60, 222, 60, 216, 160, 186];
  brush(own)(line(shine, 6, 14, 14, 6), '#a8f0ff', 5, 0.9);
  const foam = breaks
    ? [[-186, 176, 28], [-140, 164, 32], [180, 30, 30], [236, 34, 34], [286, 74, 36], [300, 122, 24]] // prettier-ignore
    : [[-186, 176, 28], [-140, 164, 32], [-92, 178, 26]]; // prettier-ignore
  for (const [x, y, r] of foam) own(circle(x, y, r), '#ffffff', {shadow: 7});
}

const ARMS = {sleeve: TEAL, skin: BRASS, wide: 62, size: 1.5};

/** Both arms, and the colossus that rides on it. */
const RIDES = {
  stands: {rear: [-100, 50, -180, 60, -190, -10], front: [106, 50, 180, 60, 196, -10], passenger: {at: [6, -236]}},
  strikes: {
    rear: [-100, 50, -180, 40, -210, -40],
    front: [106, 50, 190, 0, 240, -60],
    passenger: {at: [30, -236], turn: 0.2},
  },
  falls: {
    rear: [-100, 50, -180, 40, -210, -40],
    front: [106, 50, 190, 60, 220, 0],
    passenger: {at: [-40, -256], turn: -0.5},
  },
};
function rides(all, how) {
  const {rear, front, passenger} = poseOf(RIDES, how);
  const cut = how.strikes ? all.in({at: [-50, 0]}) : all;
  const own = cut.in({at: [0, 50], turn: how.strikes ? 0.24 : 0, size: 0.86});
  clothHead(own.in({size: 0.66, ...passenger}), {kind: 'laughs', anger: 0.3}, how);
  arm(own, rear, ARMS);
  arm(own, front, ARMS);
  body(own);
  head(own.in({at: [0, -70], turn: -0.06}), how);
  wave(cut, how.strikes);
}

/** Both arms, and the head. */
const CHARGES = {
  stands: {
    rear: [-100, 50, -170, 70, -176, 110],
    front: [100, 50, 150, 110, 176, 100],
    skull: {at: [10, -74], turn: 0.1},
  },
  strikes: {
    rear: [-100, 50, -180, 20, -210, -50],
    front: [100, 50, 60, 130, 0, 150],
    skull: {at: [60, -50], turn: 0.6},
  },
  falls: {
    rear: [-100, 50, -180, 40, -210, -30],
    front: [100, 50, 180, 60, 210, -10],
    skull: {at: [-10, -90], turn: -0.2},
  },
};
function charges(all, how) {
  const {rear, front, skull} = poseOf(CHARGES, how);
  const cut = all.in({at: [how.strikes ? -70 : -10, 14], size: 0.94});
  legs(cut, {tone: DARK, shoe: THREAD, wide: 70, size: 1.2}, how, {
    rear: [-60, 150, -76, 180],
    front: [64, 150, 76, 180],
  });
  const own = how.strikes ? leaning(cut, 0.4) : cut;
  arm(own, rear, ARMS);
  body(own);
  head(own.in(skull), how);
  arm(own, front, ARMS);
}

export default fighter((cut, how) => (how.isEvolved ? rides : charges)(cut, how));
