// Masked Duelist: she lunges, and the hats of her last opponents are still on her rapier. Evolved, she wears them all.
import {leaning, legs, poseOf} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#9a5838';
const person = faceOf(SKIN);
const HAIR = '#3a2040';
const COAT = '#1c9ca8';
const SCARF = '#ff8a2c';
const GLOVE = '#ffd05c';
const MASK = '#ffdc3c';

/** A hat, 150 wide. Its brim is at y 0. */
function hat(own, place, tone, band) {
  const put = own.in(place);
  put('M-46 0C-50 -40 -40 -70 -20 -72C0 -66 10 -66 26 -72C44 -70 50 -40 46 0Z', tone, {shadow: 7});
  put('M-48 -4C-50 -14 -48 -24 -46 -30C-20 -24 20 -24 46 -30C48 -24 50 -14 48 -4Z', band, flat);
  put('M-82 -10C-40 10 40 10 82 -10C74 22 40 28 0 28C-40 28 -74 22 -82 -10Z', tone, {shadow: 7});
}

function rapier(own, isEvolved) {
  own('M-11 0L-8 -232L0 -262L8 -232L11 0Z', '#e8f2ff', {shadow: 6});
  if (!isEvolved) {
    hat(own, {at: [0, -92], turn: 0.1}, '#2f78e0', GOLD);
    hat(own, {at: [0, -168], turn: -0.1, size: 0.9}, '#2fb05c', '#fff0a0');
  }
  own(circle(0, 0, 44, 17), '#8a3a78', {shadow: 6}); // in the glove's colour, it would be a finger
}

function head(own, how) {
  const {isEvolved, strikes} = how;
  own('M-60 -30C-120 -10 -150 50 -200 60C-170 100 -90 90 -50 50Z', HAIR, {shadow: 9});
  own('M-80 -40C-56 -88 70 -88 92 -40C108 20 86 80 14 90C-64 80 -96 20 -80 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-44, 42, 80, 36]);
  person.mouth(own, {at: [26, 54], size: 0.72, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'smirks'}, how);
  own('M-88 -34C-50 -54 80 -58 102 -38C112 6 80 22 46 10C30 4 10 4 -4 12C-50 30 -90 10 -88 -34Z', MASK, {shadow: 6});
  person.eyes(
    own,
    {
      at: [-28, -12, 60, -16],
      r: [28, 26],
      look: [0.8, 0],
      lids: isEvolved || strikes ? 0 : 0.26,
      skin: MASK,
      anger: null,
    },
    how,
  );
  person.nose(own, [28, 20], [17, 14]);
  own('M-70 -60C-80 -120 -60 -150 -30 -154C0 -144 20 -144 50 -156C80 -150 92 -110 88 -60Z', '#7a2a5c', {shadow: 8});
  own('M-150 -70C-80 -30 90 -34 164 -78C150 -20 80 -26 10 -24C-70 -22 -140 -20 -150 -70Z', '#7a2a5c', {shadow: 8});
  if (!isEvolved) return;
  hat(own, {at: [6, -104], size: 1.1, turn: -0.05}, '#2f78e0', GOLD);
  hat(own, {at: [2, -150], turn: 0.08}, '#2fb05c', '#fff0a0');
}

/** The place of the rapier, and elbow and wrist of both arms. */
const POSES = {
  stands: {blade: {at: [160, 24], turn: 0.14}, rear: [-140, 70, -160, 10], front: [120, 76, 148, 46]},
  strikes: {blade: {at: [190, 50], turn: 1.36, size: 1.1}, rear: [-150, 40, -210, -20], front: [120, 66, 174, 52]},
  falls: {blade: {at: [184, -50], turn: 0.8}, rear: [-140, 40, -186, -40], front: [134, 40, 174, -30]},
};

export default fighter((cut, how) => {
  const {isEvolved, strikes} = how;
  const {blade, rear, front} = poseOf(POSES, how);
  const upright = strikes ? cut.in({at: [-120, 0]}) : cut;
  const own = strikes ? leaning(upright, 0.34) : upright;
  const onGuard = {rear: [-30, 140, -100, 176, -138, 190], front: [30, 140, 100, 150, 94, 190], turns: [0.16, 0]};
  legs(upright, {tone: '#6a4a9c', shoe: '#8a4a2c', wide: 56}, how, onGuard);
  limb(own, [-56, 60, ...rear], [50, 46, 40], blend(COAT, '#3a1050', 0.2));
  fist(own, {at: [rear[2] - 4, rear[3] - 18], turn: -1.4, skin: GLOVE, size: 0.84});
  own('M-60 30C-30 10 50 10 72 30C90 80 86 130 96 176C30 196 -50 196 -100 170C-80 130 -80 80 -60 30Z', COAT, {
    shadow: 10,
  });
  own(line([-88, 134, 0, 146, 90, 134], 26, 28, 26), '#6a3a5c', {shadow: 5});
  own(circle(10, 144, 22), GOLD, {shadow: 4});
  rapier(own.in(blade), isEvolved);
  limb(own, [56, 64, ...front], [52, 48, 42], blend(COAT, '#ffffff', 0.12));
  fist(own, {at: [front[2] + 14, front[3] - 8], turn: blade.turn, skin: GLOVE, size: 0.9});
  own('M-20 50C-40 80 -50 100 -44 124C-20 120 6 100 20 60Z', SCARF, {shadow: 6});
  own(line([-62, 24, 10, 52, 76, 24], 38, 46, 38), SCARF, {shadow: 7});
  head(own.in({at: [0, -62], turn: strikes ? -0.14 : 0.06, size: isEvolved ? 1.06 : 1}), how);
});
