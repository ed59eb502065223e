// Keeper of the Far Shore: an angel whose lamp shows boats the way. She strikes with a hug. Evolved, she has
// two ducklings.
import {bodyOnLegs} from '../acting.mjs';
import {cheeks, eyes} from '../faces.mjs';
import {blend, circle, fighter, flat, INK, line, many} from '../kit.mjs';
import {arm, boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {cuffedSleeve, featheredWing, GOLD, gown, lamp} from './lights.mjs';

const SKIN = '#9c5c38';
const person = faceOf(SKIN);
const HAIR = '#6a3428';
const WHITE = '#fbf6ff';
const BLUE = '#48a0f0';
const YELLOW = '#ffd83c';
const FEATHERS = ['#f0b8e4', '#fbdcf2', '#ffffff'];
const wing = (own) => featheredWing(own, FEATHERS);

function head(own, {isHurt, strikes}) {
  own(
    many(13, (i) => circle(Math.cos(i * 0.483) * 100, -30 + Math.sin(i * 0.483) * 84, 42)) + circle(0, -30, 108, 92),
    HAIR,
    {shadow: 10},
  );
  const halo = isHurt ? {at: [-60, -20], turn: -0.5} : {};
  own(circle(10, -118, 78, 26) + circle(10, -118, -52, 11), '#ffd23c', {shadow: 6, holes: true, ...halo});
  own('M-78 -36C-50 -72 74 -76 92 -36C110 20 96 84 28 94C-40 92 -92 40 -78 -36Z', SKIN, {shadow: 8});
  person.cheeks(own, [-42, 34, 84, 30], 19);
  person.mouth(own, {at: [30, 56], size: strikes ? 0.8 : 0.66, kind: strikes ? 'laughs' : 'smirks'}, {isHurt});
  if (!strikes) person.eyes(own, {at: [-18, -4, 62, -8], r: [34, 31], anger: -0.2, brow: '#4a2420'}, {isHurt});
  else own(line([-54, 2, -22, -28, 10, 0], 9, 16, 9) + line([36, -2, 66, -32, 94, -6], 9, 16, 9), INK, flat);
  person.nose(own, [32, 24], [15, 13]);
}

/** Her gown with a blue panel and a golden collar. how: as in `gown` */
function dress(own, how) {
  gown(own, how);
  own(line([4, -20, 4, 20], 44, 50), blend(SKIN, '#4a1230', 0.25), {shadow: 4});
  own('M-56 14C-26 0 34 0 62 14C72 50 62 84 56 116H-52C-58 84 -66 50 -56 14Z', WHITE, {shadow: 9});
  const [low, aside] = [how.hem - 4, how.sway ?? 0];
  own(`M-18 20C0 28 10 28 26 20C34 80 ${44 - aside * 0.6} 140 ${46 - aside} ${low}C${20 - aside} ${low + 6} ${-14 - aside} ${low + 6} ${-36 - aside} ${low}C${-32 - aside * 0.6} 140 -24 80 -18 20Z`, BLUE, {shadow: 5}); // prettier-ignore
  own(line([-54, 16, 4, 42, 60, 16], 22, 28, 22), GOLD, {shadow: 6});
  own(line([-50, 112, 4, 120, 56, 112], 17, 18, 17), GOLD, {shadow: 5});
}
/** A duckling, about 180 units high, with a scarf of this colour. */
function duckling(own, scarf, how) {
  own(line([0, -60, -6, -96, -34, -104], 18, 18, 10) + line([4, -60, 14, -92, 34, -92], 18, 16, 10), YELLOW, {shadow: 5}); // prettier-ignore
  own(circle(0, 50, 84, 62), YELLOW, {shadow: 9});
  own(circle(0, -4, 78, 72), YELLOW, {shadow: 8});
  own(line([-62, 48, 4, 70, 68, 48], 28, 34, 28), scarf, {shadow: 6});
  cheeks(own, [-40, 26, 66, 22], 16);
  eyes(own, {at: [-20, -10, 48, -14], r: [25, 23], anger: null}, how);
  own('M-12 20C10 4 40 4 66 18C60 50 4 54 -12 20Z', '#f0602c', {shadow: 4});
  own('M-16 18C6 -4 44 -6 72 14C44 28 10 30 -16 18Z', '#ff9c2c', {shadow: 5});
}

const HEAD = {at: [2, -84], size: 0.84};

const SLEEVE = {sleeve: WHITE, skin: SKIN, wide: 56};
const FAR = {...SLEEVE, sleeve: blend(WHITE, '#a890e0', 0.25)};

/** Her hug is like a trap. Evolved, two ducklings look on from behind her. */
function striking(cut, how) {
  const own = bodyOnLegs(cut, {tone: FAR.sleeve, shoe: '#d88c4c'}, how);
  for (const flip of [-1, 1]) wing(own.in({at: [-flip * 30, 36], flip, turn: 0.1, size: 0.84}));
  if (how.isEvolved) {
    duckling(own.in({at: [-130, 20], size: 0.74, turn: -0.3}), '#2cb46c', how);
    duckling(own.in({at: [-120, 130], size: 0.74, turn: -0.2}), '#f0503c', how);
  }
  arm(own, [50, 30, 130, -80, 210, -100], {...FAR, open: true, size: 1.6});
  dress(own, {hem: 178, wide: 92, sway: 20});
  head(own.in(HEAD), how);
  arm(own, [-40, 70, 60, 130, 190, 50], {...SLEEVE, open: true, size: 1.6});
}

function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: FAR.sleeve, shoe: '#d88c4c'}, how);
  for (const flip of [-1, 1]) wing(own.in({at: [-flip * 30, 40], flip, turn: -0.3, size: 0.84}));
  arm(own, [-50, 50, -130, 80, -190, 50], {...FAR, open: true});
  dress(own, {hem: 190, wide: 94, sway: -8});
  head(own.in(HEAD), how);
  arm(own, [60, 60, 150, 60, 180, -10], {...SLEEVE, open: true});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes) return striking(cut, how);
  if (how.isHurt) return falling(cut, how);
  const own = cut.in({at: [0, -20]});
  for (const flip of [-1, 1]) wing(own.in({at: [-flip * 32, 44], flip, size: 0.98}));
  if (!isEvolved) cuffedSleeve(own, [-48, 34, -104, 86, -16, 124], FAR.sleeve); // the far hand is behind her gown
  for (const x of [-52, 42]) boot(cut, {at: [x, 238], tone: '#d88c4c', size: 0.8});
  dress(own, {hem: 228, wide: 104});
  head(own.in(HEAD), how);
  if (!isEvolved) {
    cuffedSleeve(own, [56, 36, 112, 70, 156, -22]);
    lamp(own.in({at: [172, -52], size: 0.96}));
    fist(own, {at: [168, -52], turn: -1.3, skin: SKIN, size: 0.76});
    return;
  }
  for (const side of [-1, 1])
    limb(own, [4 + side * 62, 40, 4 + side * 128, 84, 4 + side * 124, 150], [48, 48, 46], WHITE);
  duckling(own.in({at: [10, -206], size: 0.56}), '#2cb46c');
  duckling(own.in({at: [4, 96], size: 0.9}), '#f0503c');
  for (const side of [-1, 1])
    limb(own, [4 + side * 124, 148, 4 + side * 100, 186, 4 + side * 46, 188], [46, 44, 38], WHITE);
  palm(own, {at: [-22, 186], turn: 1.5, skin: SKIN, size: 0.84});
  palm(own, {at: [38, 190], turn: -1.5, flip: -1, skin: SKIN, size: 0.84});
});
