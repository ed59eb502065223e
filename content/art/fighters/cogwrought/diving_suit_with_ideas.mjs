// Diving Suit with Ideas: an octopus drives it, and has an idea. Evolved, it has left the suit, and has more.
import {leaning, legs, poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth, onHead} from '../faces.mjs';
import {blend, brush, circle, fighter, line} from '../kit.mjs';
import {arm, limb, pointingHand} from '../limbs.mjs';
import {BRASS, BRICK, THREAD} from './things.mjs';

const PINK = '#ff5c9c';
const DARK = blend(PINK, '#6a1c9c', 0.35);
const SUIT = '#f0b870';

function face(own, {isEvolved, strikes, isHurt}) {
  cheeks(own, [-66, 30, 86, 26], 22);
  mouth(
    own,
    {at: [16, 50], size: isEvolved ? 1 : 0.7, kind: isEvolved ? 'laughs' : strikes ? 'roars' : 'oh'},
    {isHurt},
  );
  eyes(
    own,
    {at: [-32, -18, 54, -22], r: [42, 38], anger: isEvolved ? 0.2 : 0.6, brow: '#8a1c6c', iris: '#6a3ad0'},
    {isHurt},
  );
}

function helmet(own, how) {
  for (const x of [-136, 140]) own(circle(x, 0, 30, 44), '#e07c20', {shadow: 8});
  own(circle(0, -6, 142, 134), BRASS, {shadow: 14});
  own(circle(10, 2, 112, 104), THREAD, {shadow: 5});
  own(circle(10, 2, 100, 92), '#3cc0e8', {shadow: 0});
  own('M-78 60C-90 -20 -60 -78 12 -80C84 -78 110 -20 98 62C60 106 -40 106 -78 60Z', PINK, {shadow: 6});
  face(own.in({at: [2, 10], size: 0.9}), how);
  brush(own)(line([-106, -40, -84, -84, -40, -116], 5, 16, 5), '#fffbe0', 5, 0.9);
}

/** It stands on 0, 0. */
function bulb(own, tone) {
  own('M-20 4H20V-30H-20Z', '#8a94c8', {shadow: 5});
  own('M-20 -26C-26 -50 -50 -60 -48 -90C-44 -140 44 -140 48 -90C50 -60 26 -50 20 -26Z', tone, {shadow: 8});
  brush(own)(circle(12, -98, 16), '#ffffff', 8, 0.9);
}

/** Its arms hold ideas, and it stands on the others. */
const SWIMS = {
  stands: {rear: {at: [-178, -14]}, front: {at: [178, -14]}, ends: [180, 190, 196, 220], feet: [50, 200, 100, 222]},
  strikes: {
    rear: {at: [170, -70], turn: 1.1},
    front: {at: [190, 60], turn: 1.4},
    ends: [170, 180, 220, 160],
    feet: [50, 200, 100, 222],
  },
  falls: {
    rear: {at: [-190, -50], turn: -0.7},
    front: {at: [190, -30], turn: 0.7},
    ends: [190, 150, 210, 80],
    feet: [70, 220, 150, 200],
  },
};
function octopus(all, how) {
  const {rear, front, ends, feet} = poseOf(SWIMS, how);
  const cut = how.strikes ? leaning(all.in({at: [-70, 0]}), 0.2, [0, 200]) : all;
  const mirrored = (points, side) => points.map((at, i) => (i % 2 ? at : side * at));
  for (const side of [-1, 1]) limb(cut, mirrored([50, 120, 136, 130, ...ends], side), [64, 54, 36], DARK);
  for (const side of [-1, 1]) limb(cut, mirrored([34, 130, ...feet], side), [64, 54, 36], PINK);
  const idea = (side, place, tone) => {
    bulb(cut.in(place), tone);
    const [x, y] = place.at;
    limb(cut, [side * 70, 90, (side * 70 + x) / 2 + side * 36, 100, x, y + 6], [60, 52, 36], PINK);
  };
  idea(-1, rear, '#ffe23c');
  if (!how.strikes) idea(1, front, '#6af0a8');
  cut('M-90 130C-70 60 -140 20 -136 -70C-130 -200 134 -206 140 -74C142 20 80 60 100 130C50 160 -40 160 -90 130Z', PINK, {shadow: 14}); // prettier-ignore
  face(cut.in({at: [-6, -30], size: 1.15}), how);
  const crown = onHead(cut, how);
  crown('M-124 -118C-120 -240 124 -246 128 -122C60 -150 -60 -148 -124 -118Z', BRASS, {shadow: 10});
  crown(circle(6, -176, 28), '#5ce8f8', {shadow: 7});
  if (how.strikes) idea(1, front, '#6af0a8');
}

/** Its rear arm, and its front arm with a finger. */
const DIVES = {
  stands: {
    rear: [-70, 70, -150, 100, -150, 130],
    front: [76, 80, 166, 110, 192, 40],
    finger: {at: [202, 10], turn: -1.45},
  },
  strikes: {
    rear: [-70, 70, -160, 60, -190, 0],
    front: [76, 80, 150, 90, 210, 20],
    finger: {at: [234, 6], turn: -0.2, size: 1.7},
  },
  falls: {rear: [-70, 70, -160, 50, -190, -30], front: [76, 80, 160, 80, 200, 10], finger: {at: [214, -20], turn: -1}},
};
function suit(cut, how) {
  const {rear, front, finger} = poseOf(DIVES, how);
  legs(cut, {tone: SUIT, shoe: THREAD, wide: 66, size: 1.15}, how);
  const own = how.strikes ? leaning(cut, 0.32) : cut;
  arm(own, rear, {sleeve: SUIT, skin: BRICK, wide: 60, size: 1.25});
  own('M-84 20C-110 80 -104 150 -90 170H92C106 150 112 80 88 20Z', SUIT, {shadow: 12});
  limb(own, [-80, 48, 4, 66, 88, 46], [44, 50, 44], BRASS);
  helmet(own.in({at: [0, -92], turn: how.isHurt ? -0.2 : 0}), how);
  limb(own, front, [60, 54, 48], SUIT);
  pointingHand(own, {size: 1.25, skin: BRICK, ...finger});
}

export default fighter((cut, how) => {
  if (how.isEvolved) octopus(cut, how);
  else suit(cut.in({at: [how.strikes ? -80 : -22, 0], turn: -0.04}), how);
});
