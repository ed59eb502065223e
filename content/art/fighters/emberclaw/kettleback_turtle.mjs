// Kettleback Turtle: its kettle boils, and it sings as loud as it can. Evolved, tea is ready, in the largest cup of the
// coast.
import {leaning, poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {brush, circle, fighter, flat, line, many, polygon, xy} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fire} from '../things.mjs';

const COPPER = '#ff8a2c';
const DARK = '#c0483c';
const GREEN = '#5ad04a';
const STEAM = '#ffffff';
const TEA = '#8a3a1c';

function kettle(own) {
  own(line([-110, -110, -100, -206, 0, -236, 100, -206, 110, -110], 24, 28, 30, 28, 24), '#7a3a5c', {shadow: 9});
  own(line([100, 40, 200, 10, 220, -90], 70, 44, 38), COPPER, {shadow: 10});
  own(circle(0, -150, 30, 24), '#ffd03a', {shadow: 8});
  own('M-150 120C-190 -20 -120 -134 0 -134C120 -134 190 -20 150 120C100 170 -100 170 -150 120Z', COPPER, {shadow: 12});
  own('M-96 -100C-60 -150 60 -150 96 -100C40 -84 -40 -84 -96 -100Z', '#ffb04a', {shadow: 6});
  const plate = (x, y) =>
    own(
      polygon(xy([x - 34, y, x - 17, y - 30, x + 17, y - 30, x + 34, y, x + 17, y + 30, x - 17, y + 30])),
      DARK,
      flat,
    );
  for (const [x, y] of [[-108, -20], [-112, 60], [-40, -56], [40, -56], [108, -20]]) plate(x, y); // prettier-ignore
}

function head(own, how) {
  own('M-100 10C-104 -70 -50 -92 0 -92C60 -92 108 -66 106 12C106 76 60 96 0 96C-60 96 -100 76 -100 10Z', GREEN, {shadow: 12}); // prettier-ignore
  brush(own)(circle(40, -62, 36, 16), '#f0ffb0', 10, 0.7);
  mouth(own, {at: [24, 44], size: 1.05, kind: how.isEvolved ? 'laughs' : 'roars'}, how);
  eyes(
    own,
    {
      kind: 'slit',
      at: [-30, -36, 60, -40],
      r: [35, 33],
      anger: how.isEvolved ? 0 : 0.6,
      brow: '#1c6a3a',
      iris: '#ffc02c',
    },
    how,
  );
}

const steam = (own) => own(circle(0, 0, 40) + circle(-44, -40, 46) + circle(14, -60, 50), STEAM, {shadow: 8});
/** They stand at these x, or kick. */
const feet = (own, {isHurt}, places) =>
  places.forEach((x, i) =>
    own(isHurt ? circle(x + 70, 210 - i * 50, 34, 56) : circle(x, 212, 56, 30), GREEN, {shadow: 8}),
  );

/** Steam that shoots out of the spout at 0, 0, to the right. */
const blast = (own) =>
  own('M-10 -16C40 -30 60 -50 80 -84C100 -120 150 -100 146 -66C190 -70 200 -20 172 -4C200 20 180 66 144 54C130 90 84 80 76 48C50 36 30 26 -10 18Z', STEAM, {shadow: 9}); // prettier-ignore

/** The elbows and hands, and the head. */
const SINGS = {
  stands: {rear: [-160, 150, -176, 190], front: [160, 160, 176, 196], face: {at: [10, 62], turn: -0.08, size: 1.08}},
  strikes: {rear: [-180, 90, -200, 20], front: [170, 170, 220, 150], face: {at: [20, 80], turn: -0.1}},
  falls: {rear: [-190, 90, -210, 20], front: [190, 130, 220, 60], face: {at: [0, 70], turn: -0.1}},
};
function sings(all, how) {
  const {rear, front, face} = poseOf(SINGS, how);
  const cut = how.strikes ? all.in({at: [-110, 0]}) : all;
  if (!how.isHurt) for (const x of [-96, -10, 84]) fire(cut, {at: [x, 244], size: how.strikes ? 1.3 : 0.9});
  const own = how.strikes ? leaning(cut, 0.3, [30, 230]) : cut;
  if (how.strikes) blast(own.in({at: [206, -56], turn: -0.5, size: 1.1}));
  else steam(own.in({at: [214, -90], size: 0.9}));
  kettle(own.in({at: [-10, 40]}));
  feet(own, how, [-80, 80]);
  limb(own, [-110, 130, ...rear], [62, 56, 50], GREEN);
  limb(own, [120, 140, ...front], [62, 56, 50], GREEN);
  head(own.in(face), how);
}

function cup(own) {
  own(line([70, 10, 128, 6, 126, 74, 56, 84], 20, 22, 22, 20), '#3a8af0', {shadow: 8});
  own('M-96 -34H96C96 60 60 110 0 112C-60 110 -96 60 -96 -34Z', '#ffffff', {shadow: 12});
  own(line([-88, 24, 0, 36, 88, 24], 18, 18, 18), '#3a8af0', flat);
  own(circle(0, -34, 96, 30), '#e8f0ff', {shadow: 5});
  own(circle(0, -32, 80, 21), '#b05a24', flat);
}

/** The elbows and hands, and the cup. */
const POURS = {
  stands: {rear: [-226, 70, -226, -20], front: [90, 180, 150, 150], cupAt: {at: [190, 84]}},
  strikes: {rear: [-226, 60, -236, -30], front: [120, 120, 170, 80], cupAt: {at: [204, 0], turn: 1}},
  falls: {rear: [-226, 60, -236, -30], front: [110, 130, 140, 80], cupAt: {at: [190, 20], turn: -0.4}},
};
/** The opponent gets its tea all at once. */
function pours(all, how) {
  const {rear, front, cupAt} = poseOf(POURS, how);
  const own = how.strikes ? leaning(all.in({at: [-60, 0]}), 0.2, [0, 230]) : all;
  feet(own, how, [-110, 30]);
  if (!how.strikes) own(line([156, -48, 186, -40, 196, 60], 15, 18, 16), TEA, flat);
  kettle(own.in({at: [-70, 10], turn: 0.16}));
  own(
    many(3, (i) => circle(-140 + i * 40, -246 - (i % 2) * 20, 36)),
    STEAM,
    {shadow: 8},
  );
  limb(own, [-180, 90, ...rear], [62, 56, 50], GREEN);
  head(own.in({at: [-50, 40], turn: -0.06}), how);
  if (how.strikes) own('M200 -80C270 -150 350 -110 370 -30C396 0 400 60 370 80C352 80 354 50 340 40C352 90 340 160 306 150C280 140 300 80 276 60C250 60 230 70 220 40Z', TEA, {shadow: 10}); // prettier-ignore
  cup(own.in({size: 0.98, ...cupAt}));
  limb(own, [40, 130, ...front], [62, 56, 50], GREEN);
}

export default fighter((cut, how) => (how.isEvolved ? pours : sings)(cut, how));
