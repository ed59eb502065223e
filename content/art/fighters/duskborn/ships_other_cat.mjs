// Ship's Other Cat: it rides on the captain's head, and gives orders with its claws. He is used to it. Evolved, it is
// the captain.
import {leaning, legs, poseOf} from '../acting.mjs';
import {ear, hindPaw, strikingPaw} from '../beasts.mjs';
import {eyes, mouth, onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, ring, star} from '../kit.mjs';
import {boot, limb, palm, restingArm} from '../limbs.mjs';
import {fur} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const FUR = '#ff9a34';
const DARK = '#c84c1c';
const CREAM = '#fff0d4';
const BLUE = '#2f64d8';
const SKIN = '#e8a078';
const person = faceOf(SKIN, {hasLashes: false});
const BEARD = '#6a3c34';

function catsHead(own, how) {
  const {isEvolved} = how;
  ear(own, {at: [-74, -62], turn: -0.4, size: 0.9, tone: FUR, lining: '#ff8a9c'});
  ear(own, {at: [76, -64], turn: 0.4, size: 0.9, tone: FUR, lining: '#ff8a9c'});
  fur(own, 'M4 -98C84 -98 132 -54 134 4C136 66 76 96 4 96C-70 96 -130 66 -128 4C-126 -54 -74 -98 4 -98Z', FUR, {
    from: [20, 20],
  });
  own(
    line([-22, -97, -12, -62], 26, 10) + line([12, -99, 14, -54], 26, 10) + line([46, -94, 40, -62], 26, 10),
    DARK,
    flat,
  );
  own(line([-126, 14, -94, 16], 24, 8) + line([-116, 46, -84, 42], 24, 8), DARK, flat);
  own('M-30 44C-24 14 84 12 92 42C98 76 60 84 30 80C-4 84 -36 76 -30 44Z', CREAM, {shadow: 5});
  mouth(own, {at: [32, 56], size: 0.86, kind: isEvolved && !how.strikes ? 'laughs' : 'roars'}, how);
  eyes(
    own,
    {
      kind: 'slit',
      at: [-36, -14, 74, -18],
      r: [38, 35],
      look: [0.7, 0],
      lids: isEvolved ? 0.2 : 0,
      skin: FUR,
      anger: 0.9,
      brow: DARK,
      iris: '#9ad83c',
    },
    how,
  );
  own('M12 20C20 10 46 10 54 20C48 34 38 38 32 38C26 38 18 34 12 20Z', '#f0506c', {shadow: 5});
}

function captain(own, how) {
  if (how.isHurt) legs(own.in({at: [0, 30]}), {tone: BLUE, shoe: '#6a3a4c', wide: 46, size: 0.9}, how);
  else for (const x of [-50, 50]) boot(own, {at: [x, 240], tone: '#6a3a4c', size: 0.9});
  own('M-84 110C-40 90 50 90 92 110C120 150 120 180 116 214C50 226 -50 226 -112 214C-116 180 -112 150 -84 110Z', BLUE, {shadow: 10}); // prettier-ignore
  own(
    many(2, (i) => circle(10, 172 + i * 30, 10)),
    GOLD,
    {shadow: 4},
  );
  limb(own, [-86, 136, -150, 140, -160, 80], [46, 42, 38], blend(BLUE, '#ffffff', 0.12));
  palm(own, {at: [-164, 56], turn: -0.2, skin: SKIN, size: 0.76, flip: -1});
  restingArm(own, [92, 130, 184, 146, 120, 178], {sleeve: blend(BLUE, '#ffffff', 0.24), skin: SKIN, size: 0.92});
  own('M-94 0C-90 -70 100 -70 108 0C116 70 80 120 8 122C-66 120 -102 70 -94 0Z', SKIN, {shadow: 9});
  person.eyes(own, {at: [-26, 14, 48, 12], r: [28, 26], look: [0.1, -0.8], anger: -1, brow: BEARD}, how);
  person.mouth(own, {at: [16, 94], size: 0.5, kind: 'smirks'}, how);
  own(line([14, 64, -32, 72, -66, 62, -82, 40], 30, 28, 18, 4), BEARD, flat);
  own(line([14, 64, 58, 72, 90, 60, 104, 38], 30, 28, 18, 4), BEARD, flat);
  person.nose(own, [14, 46], [25, 20]);
}

/** The cat's place, its forepaws, and how far they are turned. */
const RIDES = {
  stands: {rear: [-76, -18, 1.3], front: [158, -88, -0.3]},
  strikes: {place: {at: [72, -4], turn: 0.26}, rear: [196, -130, -0.4], front: [214, -30, 0]},
  falls: {place: {at: [0, -24], turn: 0.1}, rear: [-170, -110, -2.4], front: [170, -120, -0.8]},
};

function riding(all, how) {
  const {strikes, isHurt} = how;
  const {place = {}, rear, front} = poseOf(RIDES, how);
  const still = strikes ? all.in({at: [-70, 0]}) : all;
  captain(strikes ? leaning(still, -0.1, [0, 240]) : still, how);
  const cut = still.in(place);
  cut(line([-90, -40, -150, -50, -176, -110, -160, -170], 50, 46, 42, 34), FUR, {shadow: 8});
  if (strikes) {
    limb(cut, [-80, -50, -130, -10, -170, 40], [60, 50, 40], FUR);
    hindPaw(cut, {at: [-176, 60], turn: 1, size: 0.8, tone: FUR});
  }
  fur(cut, 'M-120 -20C-130 -110 -60 -140 10 -130C90 -130 130 -80 122 -16C60 -40 -50 -40 -120 -20Z', FUR, {step: 52});
  const paw = ([x, y, turn], size, isJoined) => {
    if (isJoined) limb(cut, [Math.sign(x) * 70, -60, x * 0.76, -50, x - 12, y + 8], [56, 50, 42], FUR);
    strikingPaw(cut, {at: [x, y], turn, size, tone: FUR, claws: CREAM});
  };
  paw(rear, strikes ? 1.1 : 0.74, strikes || isHurt);
  paw(front, strikes ? 1.2 : 0.96, true);
  catsHead(cut.in({at: [strikes ? 50 : 6, -128], size: 0.78, turn: strikes ? -0.2 : 0.06}), how);
}

/** The wheel of the ship, which is also a shield. */
function wheel(own) {
  own(
    many(4, (i) =>
      line(
        [-Math.cos(i * 0.785) * 124, -Math.sin(i * 0.785) * 124, Math.cos(i * 0.785) * 124, Math.sin(i * 0.785) * 124],
        26,
        20,
        26,
      ),
    ),
    '#e89a4c',
    {shadow: 8},
  );
  own(ring(0, 0, 94, 64), '#b8622c', {shadow: 7});
  own(circle(0, 0, 27), GOLD, {shadow: 6});
}

/** The feet, the arms without their shoulders, and the wheel. */
const POSES = {
  stands: {feet: [[-50, 240], [50, 240]], rear: [-150, 50, -172, -48], front: [130, 40, 152, 88], wheel: {at: [120, 126], turn: 0.2}},
  strikes: {feet: [[-130, 240], [110, 240]], rear: [-160, 30, -220, -50], front: [130, 50, 190, 50], wheel: {at: [244, 50], turn: 0.5, size: 1.1}},
  falls: {feet: [[90, 246], [160, 180]], rear: [-150, 30, -200, -50], front: [140, 20, 180, -50], wheel: {at: [230, -90], turn: 0.6, size: 0.9}},
}; // prettier-ignore

function commanding(all, how) {
  const {strikes, isHurt} = how;
  const pose = poseOf(POSES, how);
  const still = strikes ? all.in({at: [-90, 0]}) : all;
  const cut = strikes ? leaning(still, 0.3) : still;
  cut(line([-60, 190, -160, 200, -204, 130, -180, 60], 56, 56, 50, 38), FUR, {shadow: 8});
  for (const [x, y] of pose.feet) {
    if (strikes || isHurt) limb(still, [x / 3, 170, x, y - 26], [60, 50], FUR);
    hindPaw(still, {at: [x, y], turn: isHurt ? -1 : 0, tone: FUR});
  }
  cut('M-70 20C-30 0 50 0 80 20C110 90 110 150 100 210C40 226 -40 226 -96 210C-110 150 -100 90 -70 20Z', BLUE, {shadow: 10}); // prettier-ignore
  limb(cut, [-66, 50, ...pose.rear], [56, 52, 46], blend(BLUE, '#ffffff', 0.12));
  strikingPaw(cut, {at: pose.rear.slice(2), turn: -1.8, tone: FUR, claws: CREAM});
  wheel(cut.in(pose.wheel));
  limb(cut, [76, 50, ...pose.front], [56, 52, 46], blend(BLUE, '#ffffff', 0.12));
  cut(circle(...pose.front.slice(2), 34, 31), FUR, {shadow: 7});
  const own = cut.in({at: [0, -76]});
  catsHead(own, how);
  const hat = onHead(own, how);
  hat('M-150 -60C-140 -120 -70 -170 6 -170C90 -170 160 -120 168 -62C110 -88 60 -94 8 -94C-50 -94 -100 -86 -150 -60Z', '#2c3484', {shadow: 10}); // prettier-ignore
  hat(star(12, -132, 26, 11, 5), GOLD, {shadow: 4});
}

export default fighter((cut, how) => (how.isEvolved ? commanding : riding)(cut, how));
