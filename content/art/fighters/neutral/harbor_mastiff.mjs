// Harbor Mastiff: nobody gets past her, and nobody wants to. Evolved, she has fetched an anchor, so now no ship can
// leave.
import {happyEyes, panting, strikingPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, GOLD, INK, line, ring} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fur, shaggy} from '../materials.mjs';

const FUR = '#e0a04c';
const DARK = blend(FUR, '#7a1c3c', 0.34);
const MASK = '#6a3050';
const STEEL = '#58b4f0';

function leg(own, x, tone) {
  limb(own, [x, 90, x, 200], [96, 86], tone);
  own(circle(x + 12, 206, 64, 38), tone, {shadow: 9});
  own(line([x + 4, 212, x + 6, 232], 5, 7), MASK, {shadow: 0});
  own(line([x + 34, 210, x + 36, 230], 5, 7), MASK, {shadow: 0});
}
/** A leg that is in the air. */
function flyingLeg(own, points, tone) {
  limb(own, points, [96, 86, 80], tone);
  own(circle(...points.slice(-2), 52), tone, {shadow: 9});
  own(circle(...points.slice(-2), 26), '#ff9fa8', {shadow: 4});
}

/** It lies across her mouth like a bone. */
function anchor(own) {
  own(ring(-168, 0, 38, 18), STEEL, {shadow: 8, holes: true});
  own(line([-136, 0, 170, 0], 36, 36), STEEL, {shadow: 9});
  own(line([96, -112, 168, -84, 192, 0, 168, 84, 96, 112], 12, 44, 50, 44, 12), STEEL, {shadow: 9});
}

function jaws(own, {isEvolved, strikes, isHurt}) {
  own('M-64 56C-56 128 150 128 158 50Z', blend(MASK, '#ff9aa8', 0.3), {shadow: 9});
  if (isEvolved && !isHurt)
    anchor(own.in(strikes ? {at: [50, 96], turn: 0.2, size: 1.15} : {at: [36, 84], turn: -0.06}));
  own('M-90 44C-96 -20 0 -44 48 -44C104 -44 184 -20 176 48C172 96 114 94 98 64C70 52 30 52 2 64C-20 100 -80 92 -90 44Z', MASK, {shadow: 10}); // prettier-ignore
  if (isHurt) return mouth(own, {at: [46, 76], size: 0.8}, {isHurt});
  if (!isEvolved) panting(own, {at: [48, 78], size: strikes ? 1.3 : 0.8});
}

function head(own, how) {
  fur(own, 'M-126 -10C-136 -90 -70 -128 10 -128C90 -128 136 -80 134 -10C136 60 90 96 0 96C-90 96 -126 60 -126 -10Z', FUR, {from: [50, 30]}); // prettier-ignore
  jaws(own, how);
  const both = {at: [-40, -48, 76, -52], r: [40, 36]};
  if (how.strikes) happyEyes(own, both, MASK);
  else
    eyes(
      own,
      {kind: 'dark', ...both, lids: how.isEvolved ? 0 : 0.3, skin: DARK, anger: -0.2, brow: MASK, iris: '#a85c2c'},
      how,
    );
  own(circle(60, -22, 42, 27), INK, {shadow: 6});
  brush(own)(circle(72, -32, 13, 6), '#ffffff', 2, 0.8);
  const [left, right] = how.isHurt ? [1.9, -1.1] : how.strikes ? [0.9, -2.6] : [0, 0]; // how far her ears fly
  own('M0 0C-66 -28 -106 32 -94 122C-86 162 -50 156 -40 112C-32 72 -20 42 0 0Z', DARK, {at: [-84, -112], turn: left, shadow: 9}); // prettier-ignore
  own('M0 0C54 -28 94 18 84 88C76 122 50 116 42 88C32 48 18 28 0 0Z', DARK, {at: [96, -108], turn: right, shadow: 9});
}

function body(own) {
  fur(own, 'M-130 0C-170 100 -150 220 -60 220L60 220C150 220 160 100 130 0Z', FUR, {step: 52});
  fur(
    own,
    shaggy([32, 34, 70, 50, 92, 90, 92, 140, 68, 176, 32, 190, -4, 176, -28, 140, -28, 90, -6, 50], 12),
    '#f4e4cc',
    {shadow: 6},
  );
}
function collar(own) {
  own(line([-134, 20, 10, 66, 136, 18], 40, 50, 40), '#e8303c', {shadow: 8});
  own(circle(40, 92, 40), GOLD, {shadow: 8});
}

function leaps(own, how) {
  flyingLeg(own, [-60, 190, -90, 230, -140, 240], DARK);
  body(own);
  flyingLeg(own, [20, 190, 10, 230, -30, 256], FUR);
  collar(own);
  limb(own, [60, 120, 150, 130, 210, 70], [90, 80, 70], DARK);
  strikingPaw(own, {at: [224, 60], turn: -0.4, size: 1.2, tone: FUR});
  head(own.in({at: [30, -84], turn: -0.5, size: 1.1}), how);
}

function falls(own, how) {
  flyingLeg(own, [-90, 60, -170, 50, -210, -20], DARK);
  flyingLeg(own, [90, 60, 180, 40, 210, -30], FUR);
  body(own);
  flyingLeg(own, [-60, 180, 0, 210, 50, 210], DARK);
  flyingLeg(own, [70, 170, 130, 180, 180, 150], FUR);
  collar(own);
  if (how.isEvolved) anchor(own.in({at: [20, 130], turn: 0.3}));
  head(own.in({at: [-4, -84], size: 1.06}), how);
}

export const draw = (cut, how) => {
  if (how.isHurt) return falls(cut.in({size: 0.9}), how);
  if (how.strikes) return leaps(cut.in({at: [-46, 0], turn: 0.5, size: 0.9}), how);
  leg(cut, -112, DARK);
  body(cut);
  leg(cut, -46, FUR);
  leg(cut, 100, FUR);
  collar(cut);
  head(cut.in({at: [-4, -84], size: 1.06}), how);
};
export default fighter(draw);
