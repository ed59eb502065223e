// Shingleback Boar: a roof that charges. Evolved, its chimney smokes, and the bird that gave it advice holds on.
import {poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, many, rect} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fur} from '../materials.mjs';

const HIDE = '#b0685c';
const PINK = '#ff9a9a';
const TILE = '#f0502c';
const BIRD = '#3a6af0';

function roof(own) {
  own(rect(-96, -222, 62, 110, 4), '#c8483c', {shadow: 8});
  own(rect(-108, -236, 86, 30, 6), '#ff8a5a', {shadow: 6});
  own('M-214 60C-220 -70 -140 -140 -20 -140C70 -140 110 -70 110 60Z', blend(TILE, '#5a0c30', 0.4), {shadow: 12});
  for (const [y, from, count] of [[46, -184, 5], [-8, -160, 4], [-60, -128, 4], [-104, -70, 2]]) // prettier-ignore
    own(many(count, (i) => `M${from + i * 66 - 36} ${y - 34}h72v30C${from + i * 66 + 36} ${y + 44} ${from + i * 66 - 36} ${y + 44} ${from + i * 66 - 36} ${y - 4}Z`), y % 4 ? TILE : blend(TILE, '#ffb03a', 0.3), {shadow: 6}); // prettier-ignore
}

function head(own, how) {
  own('M-70 -70C-100 -120 -60 -150 -30 -140C-16 -120 -20 -90 -20 -70ZM30 -84C30 -130 70 -150 96 -132C100 -100 80 -80 70 -60Z', HIDE, {shadow: 8}); // prettier-ignore
  fur(own, 'M-110 0C-110 -80 -50 -104 10 -104C84 -104 124 -60 124 0C124 70 70 100 0 100C-70 100 -110 60 -110 0Z', HIDE, {from: [50, 20]}); // prettier-ignore
  mouth(
    own,
    {
      at: [34, 74],
      size: how.isEvolved ? 1.1 : 0.9,
      turn: -0.08,
      kind: how.isEvolved ? 'laughs' : how.strikes ? 'roars' : 'grits',
    },
    how,
  );
  eyes(own, {kind: 'dark', iris: '#a8642c', at: [-30, -34, 60, -40], r: [36, 34], anger: 1, brow: '#4a1c34'}, how);
  own(circle(50, 20, 68, 46), PINK, {shadow: 9});
  own(circle(28, 20, 12, 17) + circle(74, 18, 12, 17), '#8a2450', flat);
  own('M-40 66C-70 50 -80 20 -66 -12C-44 0 -30 20 -14 46ZM116 56C142 40 150 10 134 -20C116 -6 104 14 94 38Z', '#fff6e0', {shadow: 8}); // prettier-ignore
}

function bird(own, how) {
  own('M-40 40C-80 30 -110 0 -120 -40C-90 -30 -60 -30 -40 -14C-40 -70 50 -70 52 -10C54 30 10 56 -40 40Z', BIRD, {shadow: 8}); // prettier-ignore
  own('M42 -22L100 -10L44 14Z', '#ffb02a', {shadow: 5});
  eyes(own, {at: [-4, -18, 34, -20], r: [19, 17], anger: -1}, how);
}

/** Its legs from the rear to the front, those of the far side first, and its head. */
const POSES = {
  stands: {
    legs: [
      [-110, 90, -130, 150, -130, 216],
      [30, 110, 60, 160, 40, 216],
      [-160, 110, -176, 160, -176, 216],
      [0, 120, -10, 170, -20, 216],
    ],
    skull: {at: [130, 30], turn: 0.16},
  },
  strikes: {
    legs: [
      [-110, 90, -200, 100, -250, 150],
      [50, 110, 90, 170, 70, 210],
      [-130, 120, -210, 160, -240, 220],
      [20, 130, 30, 180, -10, 210],
    ],
    skull: {at: [170, 30], turn: -0.2, size: 1.2},
  },
  falls: {
    legs: [
      [-110, 90, -60, 190, -10, 230],
      [50, 110, 150, 150, 200, 110],
      [-130, 120, -120, 200, -60, 240],
      [20, 130, 110, 200, 170, 180],
    ],
    skull: {at: [130, 20], turn: -0.2},
  },
  evolved: {
    stands: {
      legs: [
        [-110, 90, -190, 130, -230, 190],
        [50, 110, 130, 170, 190, 170],
        [-130, 120, -170, 180, -150, 220],
        [20, 130, 70, 190, 130, 210],
      ],
      skull: {at: [130, 30]},
    },
  },
};

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {legs, skull} = poseOf(POSES, how);
  const own = strikes ? cut.in({at: [-60, 10], turn: 0.3, size: 0.94}) : cut.in({turn: isEvolved ? -0.12 : 0});
  const leg = (i, widths, tone) => limb(own, legs[i], widths, tone);
  const dark = blend(HIDE, '#3a0c3a', 0.4);
  leg(0, [84, 70, 56], dark);
  leg(1, [80, 66, 54], dark);
  fur(own, 'M-200 40C-210 150 -120 186 -20 184C90 184 130 130 120 30Z', HIDE, {step: 52});
  if (isEvolved) own(circle(-80, -250, 40) + circle(-130, -274, 46) + circle(-190, -264, 38), '#f4f0ff', {shadow: 8});
  roof(isHurt ? own.in({at: [-20, -30], turn: -0.16}) : own);
  if (isEvolved) bird(own.in(strikes ? {at: [270, -130], turn: 0.1, size: 1.5} : {at: [30, -170], turn: -0.3}), how);
  leg(2, [88, 72, 58], HIDE);
  leg(3, [84, 70, 58], HIDE);
  head(own.in(skull), how);
});
