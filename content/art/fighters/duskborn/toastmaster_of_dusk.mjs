// Toastmaster of Dusk: he drinks to his opponent, who will get the milkshake in the face. Evolved, a cat
// comes with it.
import {leaning, legs, poseOf} from '../acting.mjs';
import {ear} from '../beasts.mjs';
import {eyes, mouth, onHead} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, star} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#a8643c';
const person = faceOf(SKIN, {hasLashes: false});
const WHITE = '#f4f2ff';
const PURPLE = '#7a3ac8';
const SASH = '#f02c4c';
const MILKSHAKE = '#ff9cc0';
const CREAM = '#fffaf0';

function cat(own, how) {
  const tone = '#5a3ab8';
  ear(own, {at: [-34, -40], size: 0.5, turn: -0.3, tone, lining: '#f07aa0'});
  ear(own, {at: [38, -40], size: 0.5, turn: 0.3, tone, lining: '#f07aa0'});
  own(circle(0, 0, 66, 56), tone, {shadow: 7});
  mouth(own, {at: [6, 26], size: 0.5, kind: 'roars'}, how);
  eyes(own, {at: [-24, -10, 32, -12], r: [19, 18], anger: 1, brow: '#2a1454', iris: '#ffd02c'}, how);
}

/** Whipped cream with a cherry. */
function cream(own) {
  own(circle(-34, -104, 32, 26) + circle(34, -104, 32, 26) + circle(0, -126, 36, 30), CREAM, {shadow: 6});
  own(circle(-14, -160, 19), '#f0243c', {shadow: 5});
}

/** A tall glass of strawberry milkshake with a straw, 190 high. It stands on 0, 80. */
export function glass(own, how) {
  if (how.strikes)
    own('M-56 -80C-150 -150 -110 -200 -66 -176C-70 -250 -20 -270 0 -220C20 -280 84 -250 66 -190C120 -200 140 -140 56 -80Z', MILKSHAKE, {shadow: 7}); // prettier-ignore
  if (how.isEvolved) cat(own.in(how.strikes ? {at: [0, -190], size: 1.4, turn: -1.3} : {at: [0, -126]}), how);
  const straw = how.isEvolved ? [40, 20, 84, -190, 144, -214] : [10, 20, 44, -180, 104, -204];
  own(line(straw, 20, 20, 20), '#ff5a8a', {shadow: 5});
  if (!how.isEvolved) cream(own);
  own('M-64 -104L-40 66H-52V80H52V66H40L64 -104Z', '#e0ecff', {shadow: 8});
  own('M-53 -92L-32 56H32L53 -92Z', MILKSHAKE, flat);
  brush(own)(line([-44, -40, -40, -10, -28, 20], 10, 12, 6), '#ffffff', 2, 0.9);
}

function head(own, how) {
  const isAwake = how.isEvolved || how.strikes;
  own('M-90 -60C-140 0 -130 90 -150 140L130 140C120 90 140 0 100 -60Z', WHITE, {shadow: 9});
  own('M-82 -46C-50 -96 70 -96 94 -46C108 10 90 70 10 80C-70 70 -96 10 -82 -46Z', SKIN, {shadow: 9});
  beard(own, 'M-96 10C-50 30 70 30 108 6C130 70 90 150 20 210C-50 150 -110 80 -96 10Z', WHITE, [16, 0], 9);
  person.mouth(own, {at: [26, 56], size: 0.9, kind: isAwake ? 'roars' : 'laughs'}, how);
  beard(own, 'M24 20C-10 10 -50 30 -76 60C-40 66 0 56 24 36C50 56 84 62 110 50C90 24 60 8 24 20Z', WHITE, [24, 0], 6);
  person.cheeks(own, [-56, 14, 88, 8]);
  person.eyes(
    own,
    {at: [-24, -24, 58, -28], r: [32, 30], look: [0.7, 0.2], anger: isAwake ? 0.6 : -0.3, brow: WHITE, iris: '#ff9a2c'},
    how,
  );
  person.nose(own, [24, 8], [25, 20]);
  cap(onHead(own, how));
}
function cap(own) {
  own('M-84 -44C-60 -90 -50 -140 -56 -184C0 -166 60 -120 88 -66C30 -84 -30 -74 -84 -44Z', '#2fb88a', {shadow: 8});
  own('M-58 -94C-52 -116 -52 -130 -54 -150C-30 -144 36 -100 54 -86C20 -96 -20 -100 -58 -94Z', '#ffb02c', flat);
  own(circle(-58, -182, 22), '#ff5a6a', {shadow: 6});
}

/** The arms without their shoulders, and the glass. */
const POSES = {
  stands: {rear: [-130, 100, -92, 172], front: [130, 110, 188, 20], glass: {at: [198, -40], turn: 0.2}},
  strikes: {rear: [-140, 60, -200, 10], front: [120, 70, 176, 50], glass: {at: [184, 44], turn: 1.3}},
  falls: {rear: [-140, 40, -186, -40], front: [140, 40, 186, -40], glass: {at: [214, -90], turn: 0.8}},
};

export default fighter((cut, how) => {
  const {strikes} = how;
  const {rear, front, glass: place} = poseOf(POSES, how);
  const still = cut.in({at: [strikes ? -136 : -30, 0]});
  const own = strikes ? leaning(still, 0.26) : still;
  legs(still, {tone: PURPLE, shoe: '#e0a02c'}, how);
  own('M-60 30C-30 10 50 10 70 30C100 100 110 150 116 208C50 226 -60 226 -124 208C-110 150 -90 90 -60 30Z', PURPLE, {shadow: 10}); // prettier-ignore
  own('M-104 150L100 204L110 180L-92 110Z', SASH, {shadow: 5});
  own(star(70, 176, 27, 12, 5), GOLD, {shadow: 5});
  limb(own, [-56, 66, ...rear], [52, 50, 44], blend(PURPLE, '#ffffff', 0.14));
  fist(own, {at: rear.slice(2), turn: 0.6, skin: SKIN, size: 0.9});
  head(own.in({at: [0, -70], turn: -0.08}), how);
  glass(own.in(place), how);
  limb(own, [60, 66, ...front], [52, 50, 44], blend(PURPLE, '#ffffff', 0.14));
  fist(own, {at: front.slice(2), turn: -0.3, skin: SKIN, size: 0.94});
});
