// Grandfather Thicket: "Stop, they are sleeping!" The old bear's beard is a nest, and nobody gets past his paw.
// Evolved, the bird has a house in it, and he has a lantern for a club.
import {leaning, poseOf} from '../acting.mjs';
import {hindPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, INK, line, many} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fur, shaggy} from '../materials.mjs';
import {leaf} from './things.mjs';

const FUR = '#a8643c';
const DARK = blend(FUR, '#3c1030', 0.3);
const BELLY = '#f2bc80';
const PAD = '#ffc8a8';
const PALE = '#ffe4b4';
const LEAVES = ['#2f9a4a', '#5cb83c', '#8ad04a'];

function beard(own) {
  for (const [row, count] of [
    [2, 4],
    [1, 5],
    [0, 6],
  ])
    for (let i = 0; i < count; i++) {
      const aside = (i / (count - 1)) * 2 - 1;
      leaf(
        own,
        {at: [aside * (132 - row * 24), 20 + row * 50 - aside * aside * 40], turn: Math.PI - aside * 0.6, size: 1.16},
        LEAVES[(i + row) % 3],
      );
    }
}

function bird(own, place, how) {
  const put = own.in(place);
  put('M34 -16L72 0L34 14Z', '#ff7a2c', {shadow: 4});
  put(circle(0, 0, 42, 40), '#ffd02c', {shadow: 6});
  eyes(put, {at: [-10, -8, 22, -10], r: [13, 12], anger: how.isEvolved || how.strikes ? 1 : -0.6}, how);
}
function nest(own, how) {
  if (!how.strikes) bird(own, {at: how.isHurt ? [30, -70] : [4, -22]}, how);
  own('M-70 -8C-40 6 40 6 70 -8C76 30 40 50 0 50C-40 50 -76 30 -70 -8Z', '#c07838', {shadow: 9});
  brush(own)(line([-50, 16, 0, 26, 50, 14], 4, 6, 4), '#ffd088', 1, 0.8);
}
function birdhouse(own, how) {
  own('M-56 -36H56V58H-56Z', '#e89a48', {shadow: 9});
  own(circle(4, 12, 40, 38), '#5a2434', flat);
  if (!how.strikes) bird(own, {at: [8, 16], size: 0.86}, how);
  own('M0 -92L84 -26L66 -10L0 -58L-66 -10L-84 -26Z', '#e8403c', {shadow: 7});
}

function head(own, how) {
  for (const x of [-92, 92]) {
    own(circle(x, -76, 36), FUR, {shadow: 8});
    own(circle(x, -72, 19), '#e89a7c', {shadow: 3});
  }
  for (const x of [-50, 50, -18, 22]) leaf(own, {at: [x, -78], turn: x * 0.016, size: 0.8}, LEAVES[Math.abs(x) % 3]);
  fur(own, shaggy([4, -104, 60, -94, 98, -62, 116, -18, 112, 26, 84, 64, 40, 84, -30, 84, -78, 64, -108, 26, -112, -18, -92, -62, -52, -94], 17), FUR, {from: [30, 10]}); // prettier-ignore
  beard(own.in({at: [0, 36]}));
  own('M-42 40C-42 4 0 -6 34 -6C70 -6 106 6 106 40C96 72 66 72 36 66C4 72 -32 70 -42 40Z', PALE, {shadow: 8});
  if (how.isEvolved || how.strikes || how.isHurt) mouth(own, {at: [36, 66], size: 0.86, kind: 'roars'}, how);
  else own(line([0, 54, 34, 44, 66, 54], 4, 9, 4), '#5a2030', flat);
  eyes(
    own,
    {
      kind: 'dark',
      at: [-34, -26, 60, -30],
      r: [30, 28],
      lids: how.isEvolved || how.strikes ? 0 : 0.3,
      skin: FUR,
      anger: null,
      iris: '#6a8a2c',
    },
    how,
  );
  leaf(own, {at: [-8, -50], turn: -1.1, size: 0.86}, LEAVES[2]);
  leaf(own, {at: [34, -52], turn: 1.1, size: 0.86}, LEAVES[2]);
  own(circle(38, 10, 30, 21), INK, {shadow: 5});
  brush(own)(circle(46, 2, 9, 5), '#ffffff', 2, 0.8);
}

/** A paw that says: stop. */
function raisedPaw(own) {
  own(
    many(4, (i) => circle(-45 + i * 30, -42 - (i % 3 ? 14 : 0), 22, 26)),
    FUR,
    {shadow: 6},
  );
  own(circle(0, 4, 60, 54), FUR, {shadow: 5});
  own(circle(0, 14, 32, 26), '#f0a488', {shadow: 3});
  own(
    many(4, (i) => circle(-42 + i * 28, -38 - (i % 3 ? 12 : 0), 11)),
    '#f0a488',
    flat,
  );
}
function lantern(own) {
  own('M-44 -40H44L54 54H-54Z', '#fff4a0', {shadow: 7});
  own(circle(0, 12, 24, 32), '#ff9a2c', flat);
  own('M0 -86L60 -34H-60ZM-62 48H62V72H-62Z', GOLD, {shadow: 6});
}

/** A leg from the hip to the foot, which shows its sole. */
function kickedUpLeg(own, {hip, foot, turn}, tone) {
  limb(own, [...hip, ...foot], [104, 88], tone);
  const put = own.in({at: foot, turn});
  put(circle(0, 0, 62, 68), blend(tone, '#ffffff', 0.1), {shadow: 10});
  put(circle(0, 18, 35, 29), PAD, {shadow: 3});
  put(
    many(3, (i) => circle(-32 + i * 32, i % 2 ? -40 : -28, 13)),
    PAD,
    flat,
  );
}
/** He is thrown onto his back, so his belly and his soles are seen. */
function fallingBody(own) {
  kickedUpLeg(own, {hip: [60, 150], foot: [212, 164], turn: 0.5}, DARK);
  own('M-120 -20C-60 -60 70 -60 120 -20C176 50 176 150 110 206C50 254 -60 254 -120 200C-184 140 -170 40 -120 -20Z', FUR, {shadow: 12}); // prettier-ignore
  own(circle(-6, 124, 116, 100), BELLY, {shadow: 7});
  kickedUpLeg(own, {hip: [36, 206], foot: [92, 232], turn: 0.2}, FUR);
}

/** Both arms without their shoulders, what is in the front one, and the hind paws. */
const POSES = {
  stands: {rear: [-176, 90, -120, 150], front: [170, 50, 180, -6], held: {at: [184, -34], turn: 0.1}, feet: [[-96, 240], [70, 240]]}, // prettier-ignore
  strikes: {rear: [-196, 0, -220, -90], front: [180, 40, 230, 30], held: {at: [254, 40], turn: 1.3, size: 1.3}, feet: [[-150, 240], [130, 240]]}, // prettier-ignore
  falls: {rear: [-190, 10, -230, -60], front: [180, 0, 216, -80], held: {at: [230, -130], turn: 0.5}}, // prettier-ignore
  evolved: {
    stands: {rear: [-176, 90, -120, 150], front: [170, 50, 180, -30], held: {at: [184, -116], turn: 0.12}, feet: [[-96, 240], [70, 240]]}, // prettier-ignore
    strikes: {rear: [-196, 0, -220, -90], front: [180, 66, 224, 76], held: {at: [276, 112], turn: 2.1, size: 1.2}, feet: [[-150, 240], [130, 240]]}, // prettier-ignore
  },
};

export const draw = (all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {rear, front, held, feet} = poseOf(POSES, how);
  const still = strikes ? all.in({at: [-50, 0]}) : all;
  const cut = strikes ? leaning(still, 0.24, [0, 200]) : still;
  if (isHurt) fallingBody(cut);
  else {
    fur(cut, 'M-120 -20C-60 -60 70 -60 120 -20C170 60 180 150 150 214C60 230 -80 230 -156 214C-190 150 -170 50 -120 -20Z', FUR, {step: 56}); // prettier-ignore
    for (const at of feet) hindPaw(still, {at, size: 1.16, tone: blend(FUR, '#ffffff', 0.1)});
  }
  limb(cut, [-110, 40, ...rear], [84, 78, 66], FUR);
  const frontArm = () => {
    if (isEvolved) lantern(cut.in(held));
    limb(cut, [100, 40, ...front], [84, 74, 62], FUR);
    if (isEvolved) cut(circle(...front.slice(2), 46, 40), FUR, {shadow: 7});
    else raisedPaw(cut.in(held));
  };
  if (!strikes) frontArm();
  head(cut.in({at: [-8, -106]}), how);
  if (strikes) frontArm();
  if (strikes) bird(cut, {at: [160, -40], size: 1.2}, how); // it defends its home, too
  if (isEvolved) birdhouse(cut.in({at: [-10, 90]}), how);
  else nest(cut.in({at: [-10, 96]}), how);
  cut(circle(...(strikes || isHurt ? rear.slice(2) : [-96, 156]), 44, 34), FUR, {shadow: 7});
};
export default fighter(draw);
