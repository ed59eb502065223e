// Ship's Other Cat: it rides on the captain's shoulder, and gives orders with its claws. He is used to it. Evolved, it
// is the captain.
import {leaning, legs, poseOf} from '../acting.mjs';
import {ear, hindPaw, strikingPaw} from '../beasts.mjs';
import {eyes, mouth, onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, ring, star} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {fur} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const FUR = '#ff9a34';
const DARK = '#c84c1c';
const CREAM = '#fff0d4';
const BLUE = '#2f64d8';
const SKIN = '#e8a078';
const person = faceOf(SKIN, {hasLashes: false});
const BEARD = '#6a3c34';
const WHITE = '#fffaf0';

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

/** He stands at the left of his front shoulder, which is the cat's place. */
function captain(all, how) {
  const sleeve = blend(BLUE, '#ffffff', 0.16);
  legs(all.in({at: [-14, 0]}), {tone: '#2c3484', shoe: '#6a3a4c', wide: 56}, how);
  const own = all.in({at: [0, -34]});
  own('M-120 92C-60 70 40 70 106 88C130 120 126 160 112 196C50 210 -70 210 -132 196C-146 160 -144 120 -120 92Z', BLUE, {shadow: 10}); // prettier-ignore
  own(
    many(2, (i) => circle(-16, 146 + i * 32, 10)),
    GOLD,
    {shadow: 4},
  );
  arm(own, [96, 122, 148, 150, 146, 184], {sleeve, skin: '#f4b080', wide: 54, size: 0.86}); // the cat shades this hand
  const head = own.in({at: [-64, 22], size: 0.92});
  head('M-104 -30C-116 20 -106 60 -84 70L90 66C112 50 116 10 104 -30Z', BEARD, {shadow: 7});
  head('M-90 -30C-84 -84 92 -84 98 -30C106 50 74 92 6 94C-62 92 -98 50 -90 -30Z', SKIN, {shadow: 9});
  person.eyes(head, {at: [-26, -14, 52, -16], r: [29, 27], look: [0.9, -0.7], anger: -1, brow: BEARD}, how);
  person.mouth(head, {at: [16, 68], size: 0.5, kind: 'smirks'}, how);
  head(line([14, 40, -32, 48, -66, 38, -82, 16], 28, 26, 16, 4), BEARD, flat);
  head(line([14, 40, 58, 48, 90, 36, 104, 14], 28, 26, 16, 4), BEARD, flat);
  person.nose(head, [14, 22], [25, 20]);
  const cap = onHead(head, how);
  cap('M-104 -50C-130 -120 -60 -136 4 -136C70 -136 134 -120 110 -50Z', WHITE, {shadow: 9});
  cap('M-98 -40C-60 -66 70 -66 106 -40L104 -74C60 -94 -50 -94 -98 -74Z', '#2c3484', {shadow: 6});
  cap('M-40 -52C10 -60 90 -60 124 -34C90 -30 10 -34 -40 -34Z', '#1c2460', {shadow: 6});
  cap(star(14, -86, 20, 9, 5), GOLD, {shadow: 3});
  // he salutes
  arm(own, [-116, 126, -212, 96, -188, 6], {sleeve, skin: SKIN, wide: 52, size: 0.8, open: true, turn: 0.5, flip: -1});
}

/** The cat's place on his shoulder, and its forepaws with how far they are turned. */
const RIDES = {
  stands: {place: {at: [92, 58]}, rear: [-34, -50, -0.2], front: [116, -56, -0.4]},
  strikes: {place: {at: [110, 34], turn: 0.5}, rear: [156, -162, -0.7], front: [180, -66, -0.3]},
  falls: {place: {at: [98, 54], turn: 0.1}, rear: [-66, -70, -2.3], front: [116, -76, -0.7]},
};

function riding(all, how) {
  const {strikes} = how;
  const {place, rear, front} = poseOf(RIDES, how);
  const still = all.in({at: [strikes ? -96 : -20, 0]});
  captain(still, how);
  const cut = still.in(place);
  const tail = strikes ? [-30, -30, -86, -56, -110, -130] : [30, -20, 96, 0, 118, 50, 92, 92];
  cut(line(tail, 38, 38, 32, 22), FUR, {shadow: 8});
  fur(cut, 'M-62 8C-80 -60 -50 -130 6 -130C62 -130 84 -60 66 8C30 22 -30 22 -62 8Z', FUR, {step: 52});
  for (const x of [-34, 34]) hindPaw(cut, {at: [x, 22], size: 0.64, tone: FUR});
  for (const [[x, y, turn], side] of [
    [rear, -1],
    [front, 1],
  ]) {
    limb(cut, [side * 34, -84, (side * 34 + x) / 2, (y - 84) / 2 + 12, x, y], [46, 42, 38], FUR);
    strikingPaw(cut, {at: [x, y], turn, size: strikes ? 1 : 0.76, tone: FUR, claws: CREAM});
  }
  catsHead(cut.in({at: [12, -150], size: 0.8, turn: strikes ? -0.4 : 0.04}), how);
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
  stands: {feet: [[-50, 240], [50, 240]], rear: [-150, 50, -172, -48], front: [120, 60, 148, 96], wheel: {at: [120, 126], turn: 0.2}},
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
