// Boy with Two Boxes: the opponent may choose which box hits them. Evolved, he wears both as armour.
import {leaning, legs, poseOf} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, polygon, rect, star} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {BRICK, clothHead, cog, TEAL} from './things.mjs';

const SKIN = '#b8683c';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#3c1c34';
const SHIRT = '#fff0d4';
const RED = '#f03c34';
const VIOLET = '#8a4ce0';
const ORANGE = '#ff8a2c';

/** The front of a box with a rim. Its middle is at 0, 0. */
function box(own, [wide, high], tone) {
  own(rect(-wide / 2, -high / 2, wide, high, 8), tone, {shadow: 12});
  own(rect(-wide / 2 - 8, -high / 2 - 6, wide + 16, 26, 8), GOLD, {shadow: 6});
}

function head(own, {isEvolved, isHurt}) {
  own('M-108 30C-130 -60 -80 -100 4 -100C90 -100 134 -60 114 30Z', HAIR, {shadow: 8});
  own('M-92 -40C-70 -70 80 -74 102 -40C112 40 74 92 8 92C-60 92 -100 40 -92 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-56, 38, 80, 34], 24);
  person.mouth(own, {at: [20, 56], size: 0.86, kind: isEvolved ? 'roars' : 'laughs'}, {isHurt});
  person.eyes(
    own,
    {
      at: [-32, -8, 58, -12],
      r: [38, 35],
      anger: isEvolved ? 0.8 : 0.3,
      brow: HAIR,
      look: isEvolved ? undefined : [0.8, 0.3],
    },
    {isHurt},
  );
  person.nose(own, [18, 20], [16, 13]);
}

function cap(own) {
  own('M-108 -44C-110 -150 110 -156 112 -50C60 -76 -50 -74 -108 -44Z', VIOLET, {shadow: 9});
  limb(own, [10, -64, 90, -66, 158, -44], [30, 34, 24], '#5a2ca8');
}

/** Where his boxes are, how far somebody looks out of the front one, and his arms. */
const CARRIES = {
  stands: {
    rearBox: {at: [-134, 140], turn: -0.06},
    frontBox: {at: [128, 136], turn: 0.04},
    out: 82,
    rear: [-60, 60, -60, 150, -96, 150],
    front: [60, 60, 20, 150, 56, 160],
  },
  strikes: {
    rearBox: {at: [-170, 10], turn: -0.6},
    frontBox: {at: [130, 70], turn: 1.1},
    out: 124,
    rear: [-60, 60, -130, 100, -150, 60],
    front: [60, 60, 60, 150, 100, 130],
  },
  falls: {
    rearBox: {at: [-176, -30], turn: -0.8},
    frontBox: {at: [150, 0], turn: 0.7},
    out: 112,
    rear: [-60, 60, -140, 70, -160, 10],
    front: [60, 60, 100, 100, 130, 50],
  },
};
function carries(own, how, arms) {
  const {rearBox, frontBox, out, rear, front} = poseOf(CARRIES, how);
  own('M-64 -20C-80 80 -76 150 -70 170H72C80 150 82 80 68 -20Z', BRICK, {shadow: 11});
  const face = own.in({at: [-10, -92], turn: -0.06});
  head(face, how);
  cap(how.isHurt ? face.in({at: [-10, -50], turn: -0.3}) : face);
  cog(own.in(rearBox).in({at: [0, -70], turn: -0.14, size: 0.6}), {}, how);
  box(own.in(rearBox), [130, 106], TEAL);
  clothHead(own.in(frontBox).in({at: [0, -out], size: 0.62}), {}, how);
  box(own.in(frontBox), [176, 124], ORANGE);
  arm(own, rear, {...arms, flip: -1});
  arm(own, front, arms);
}

/** A toy box of boards with painted shapes on it. Its middle is at 0, 0. */
function toyBox(own, [wide, high], tone) {
  const [x, y] = [wide / 2, high / 2];
  own(rect(-x, -y, wide, high, 4), tone, {shadow: 12});
  own(line([-x, 0, x, 0], 5, 5), blend(tone, '#2c0c40', 0.4), flat);
  const r = high * 0.25;
  own(circle(-x * 0.52, 0, r), RED, {shadow: 4});
  own(star(0, 0, r * 1.4, r * 0.64, 5), '#fff0d4', {shadow: 4});
  own(polygon([[x * 0.52 - r, r], [x * 0.52, -r], [x * 0.52 + r, r]]), VIOLET, {shadow: 4}); // prettier-ignore
  for (const side of [-1, 1]) own(rect(side * x - 12, -y - 4, 24, high + 8, 5), '#f0b878', {shadow: 5});
}

/** Both arms, and the box that is his hat. */
const WEARS = {
  stands: {rear: [-90, 90, -160, 90, -166, 20], front: [90, 90, 160, 90, 170, 20], hat: {at: [4, -122]}},
  strikes: {rear: [-90, 90, -150, 130, -130, 190], front: [90, 90, 130, 150, 100, 200], hat: {at: [4, -122]}},
  falls: {rear: [-90, 90, -170, 60, -190, -10], front: [90, 90, 170, 60, 200, 0], hat: {at: [-10, -160], turn: -0.3}},
};
function wears(own, how, arms) {
  const {rear, front, hat} = poseOf(WEARS, how);
  arm(own, rear, arms);
  toyBox(own.in({at: [0, 112]}), [214, 136], ORANGE);
  head(own.in({at: [0, -40]}), how);
  const top = own.in(hat);
  top(circle(-62, -50, 32), RED, {shadow: 6}); // a ball
  top(line([-90, -58, -62, -46, -34, -58], 9, 12, 9), '#fff0d4', flat);
  top(rect(36, -82, 52, 60, 5), VIOLET, {at: [0, 0], shadow: 6}); // a building block
  top(star(62, -60, 17, 8, 5), '#ffe04c', flat);
  cog(top.in({at: [0, -64], size: 0.6}), {}, how);
  toyBox(top, [196, 78], TEAL);
  arm(own, front, arms);
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const cut = strikes ? all.in({at: [isEvolved ? -90 : -50, 0]}) : all;
  legs(cut, {tone: '#2f62d8', shoe: RED, wide: 50}, how);
  const own = strikes ? leaning(cut, isEvolved ? 0.95 : 0.3) : cut;
  (isEvolved ? wears : carries)(own, how, {sleeve: SHIRT, skin: SKIN, wide: 44, size: 1.1});
});
