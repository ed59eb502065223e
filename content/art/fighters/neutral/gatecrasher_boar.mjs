// Gatecrasher Boar: he runs head first through everything, most of all through walls. Evolved, he wears the gate.
import {poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, many, polygon, rect} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fur, shaggy} from '../materials.mjs';

const FUR = '#a8543c';
const DARK = blend(FUR, '#2a0a40', 0.4);
const HAIR = '#4a1c3c';
const PINK = '#e8a08c';

const leg = (own, points, tone) => {
  limb(own, points, [76, 56, 46], tone);
  limb(own, points.slice(-4), [40, 50], HAIR);
};

function head(own, {isEvolved, isHurt}) {
  for (const [x, turn] of [
    [-90, -0.5],
    [84, 0.3],
  ]) {
    const ear = own.in({at: [x, -84], turn});
    ear('M-36 30C-50 -20 -20 -70 6 -80C40 -50 50 0 36 34Z', FUR, {shadow: 9});
    ear('M-18 20C-24 -10 -6 -40 6 -50C24 -30 28 0 20 22Z', PINK, {shadow: 4});
  }
  fur(own, shaggy([0, -116, 60, -106, 108, -70, 132, -20, 134, 36, 108, 86, 60, 112, 0, 118, -58, 112, -106, 86, -132, 36, -130, -20, -106, -70, -58, -106], 19), FUR, {from: [36, 30], step: 50}); // prettier-ignore
  own('M-70 -92L-60 -150L-24 -120L4 -172L34 -120L70 -146L74 -92C30 -66 -30 -66 -70 -92Z', HAIR, {shadow: 8});
  mouth(own, {at: [36, 84], size: 0.9, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(own, {kind: 'dark', at: [-46, -26, 78, -30], r: [36, 33], anger: 1.1, brow: HAIR, iris: '#c87c2c'}, {isHurt});
  own(circle(38, 34, 74, 46), PINK, {shadow: 10});
  own(circle(14, 34, 13, 20) + circle(66, 34, 13, 20), '#8a2448', {shadow: 0});
  own('M-30 84C-70 90 -90 50 -80 4C-60 40 -40 50 -6 56Z', '#fffaf0', {shadow: 8});
  own('M104 84C146 90 166 50 156 4C136 40 116 50 82 56Z', '#fffaf0', {shadow: 8});
}

/** An arch of large stones. */
function gate(own) {
  const at = (part, r) => [-Math.cos((Math.PI * part) / 7) * r, -Math.sin((Math.PI * part) / 7) * r];
  for (let i = 0; i < 7; i++)
    own(
      polygon([at(i, 216), at(i + 1, 216), at(i + 1, 150), at(i, 150)]),
      i === 3 ? '#ffc83c' : ['#9a94e8', '#7c74d0'][i % 2],
      {shadow: 6},
    );
  for (const x of [-216, 150])
    own(
      many(3, (i) => rect(x, 4 + i * 66, 66, 62, 6)),
      '#9a94e8',
      {shadow: 6},
    );
}

/** His place, his legs from the farthest to the nearest, and the places of his head and of the gate. */
const POSES = {
  stands: {place: {at: [0, -10], turn: 0.12}, far: [[-110, 100, -180, 100, -214, 160], [70, 110, 140, 140, 180, 130]], near: [[-110, 120, -130, 180, -176, 214], [20, 130, 80, 180, 130, 176]], face: {at: [36, -34], size: 1.08}, gate: {at: [24, -10], turn: 0.05}}, // prettier-ignore
  strikes: {place: {at: [-10, -40], turn: 0.9, size: 0.94}, far: [[-120, 60, -190, 30, -240, 70], [40, 110, 70, 170, 50, 210]], near: [[-120, 110, -190, 130, -240, 170], [0, 130, 0, 180, -30, 220]], face: {at: [130, -40], size: 1.3, turn: -0.7}, gate: {at: [90, 10], turn: 0.4}}, // prettier-ignore
  falls: {place: {at: [-20, 10], turn: -0.8}, far: [[-120, 100, -170, 170, -170, 220], [50, 110, 60, 180, 90, 230]], near: [[-80, 130, -80, 200, -60, 240], [70, 90, 130, 150, 170, 170]], face: {at: [36, -34], turn: 0.8}, gate: {at: [20, 60], turn: -0.6}}, // prettier-ignore
};

export const draw = (all, how) => {
  const {place, far, near, face, gate: arch} = poseOf(POSES, how);
  const cut = all.in(place);
  for (const points of far) leg(cut, points, DARK);
  fur(cut, 'M-190 60C-190 -40 -100 -80 0 -60C100 -50 130 60 90 140C40 190 -190 180 -190 60Z', FUR, {
    from: [300, -100],
    step: 52,
  });
  for (const points of near) leg(cut, points, FUR);
  if (how.isEvolved) gate(all.in(arch));
  head(cut.in(face), how);
};
export default fighter(draw);
