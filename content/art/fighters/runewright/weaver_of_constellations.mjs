// Weaver of Constellations: of stars and a thread, she has made a bow, and she aims. Evolved, her hair is the night
// sky.
import {legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, star} from '../kit.mjs';
import {arm, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f6cda4';
const person = faceOf(SKIN);
const HAIR = '#2c2440';
const NIGHT = '#2c2ab0';
const GOWN = '#5a3ad0';
const STARLIGHT = '#7af4f4';
const WHITE = '#fffef0';

const hair = (own, isEvolved) => {
  if (!isEvolved) {
    own('M-20 -120C-120 -120 -130 -20 -130 60C-130 120 -150 150 -176 150C-150 190 -96 180 -84 100L-60 20L60 0Z', HAIR, {shadow: 10}); // prettier-ignore
    return;
  }
  own('M0 -130C-130 -150 -150 -80 -190 -80C-230 -80 -250 -110 -250 -110C-260 -30 -230 0 -204 10C-240 40 -264 30 -264 30C-250 110 -200 110 -180 104C-200 150 -226 160 -226 160C-170 210 -100 200 -86 100L-60 20L60 0Z', NIGHT, {shadow: 12}); // prettier-ignore
  for (const [x, y, r] of [[-150, -16, 32], [-200, 60, 24], [-130, 116, 34]]) own(star(x, y, r, r * 0.36, 4), WHITE, flat); // prettier-ignore
};

function head(own, how) {
  hair(own, how.isEvolved);
  own('M-86 -20C-80 -80 70 -86 94 -20C106 50 60 98 16 98C-40 98 -88 50 -86 -20Z', SKIN, {shadow: 9});
  brush(own)(circle(-44, 36, 22, 18) + circle(78, 30, 20, 18), '#ff7a84', 14, 0.32);
  const isWild = how.isEvolved || how.strikes;
  person.eyes(own, {at: [-18, -2, 64, -8], r: [33, 30], anger: 0.4, brow: HAIR}, how);
  person.mouth(own, {at: [30, 60], size: 0.8, turn: -0.06, kind: isWild ? 'laughs' : 'smirks'}, how);
  person.nose(own, [34, 26], [13, 11]);
  own('M-98 60C-116 -60 -70 -116 0 -116C70 -116 112 -70 106 20L92 20C94 -10 92 -26 86 -40C40 -50 -20 -50 -62 -38C-72 0 -74 30 -80 64Z', how.isEvolved ? NIGHT : HAIR, {shadow: 8}); // prettier-ignore
  const hat = onHead(own, how);
  hat('M-72 -84L-84 -180L-36 -136L4 -196L44 -138L90 -184L82 -84C30 -102 -30 -102 -72 -84Z', GOLD, {shadow: 9});
  hat(circle(4, -126, 17), STARLIGHT, {shadow: 4});
}

/** The arrow points to the right. */
const arrow = (own) => {
  own(line([-130, 0, 110, 0], 13, 13), WHITE, {shadow: 5});
  own(star(128, 0, 56, 26, 5, 0), GOLD, {shadow: 8});
};
const bow = (own) => {
  own(line([10, -176, 70, -90, 84, 0, 70, 90, 10, 176], 16, 22, 22, 22, 16), STARLIGHT, {shadow: 8});
  for (const y of [-176, 176]) own(star(10, y, 36, 17, 5), GOLD, {shadow: 6});
};
const string = (own, x) => own(line([10, -176, x, 0], 9, 9) + line([x, 0, 10, 176], 9, 9), WHITE, flat);

const gown = (own) => {
  own('M-50 40H54C70 110 110 180 130 236C40 248 -60 248 -140 236C-100 180 -70 110 -50 40Z', GOWN, {shadow: 12});
  own(line([-46, 42, 10, 100, 0, 120], 20, 22, 22) + line([50, 42, 0, 104, -30, 124], 20, 22, 22), WHITE, {shadow: 5}); // prettier-ignore
  own(line([-62, 130, 0, 138, 70, 130], 30, 34, 30), GOLD, {shadow: 6});
  own('M-140 236C-130 220 -124 212 -118 200C-40 214 40 214 110 200L130 236C40 250 -60 250 -140 236Z', STARLIGHT, {shadow: 4}); // prettier-ignore
};
const DARK = blend(GOWN, '#140c50', 0.2);
const LIGHT = blend(GOWN, '#ffffff', 0.2);

function aims(own, how) {
  gown(own);
  const drawn = own.in({at: [118, 66], turn: -0.06, size: how.isEvolved ? 0.98 : 0.88});
  string(drawn, -130);
  head(own.in({at: [-14, -46]}), how);
  limb(own, [44, 70, 110, 76, 170, 70], [46, 42, 38], DARK);
  bow(drawn);
  arrow(drawn);
  fist(own, {at: [196, 64], skin: SKIN, size: 0.95});
  limb(own, [-44, 76, -110, 130, -20, 84], [48, 46, 38], LIGHT);
  fist(own, {at: [4, 78], skin: SKIN, size: 0.9});
}

/** The arrow is a shooting star, and its tail is still in the bow. */
function shoots(cut, how) {
  const own = cut.in({at: [-60, 0], turn: 0.16, size: how.isEvolved ? 0.94 : 1});
  arm(own, [-44, 76, -130, 70, -180, 10], {sleeve: LIGHT, skin: SKIN, open: true, wide: 48});
  gown(own);
  head(own.in({at: [-14, -46], turn: -0.06}), how);
  limb(own, [44, 70, 100, 70, 130, 56], [46, 42, 38], DARK);
  const shot = own.in({at: [80, 50], turn: -0.1});
  string(shot, 10);
  const size = how.isEvolved ? 1.3 : 1;
  shot(`M40 0C120 ${-20 * size} 180 ${-40 * size} 250 ${-66 * size}V${66 * size}C180 ${40 * size} 120 ${20 * size} 40 0Z`, STARLIGHT, {shadow: 6}); // prettier-ignore
  shot(`M100 0C180 -10 200 ${-20 * size} 250 ${-34 * size}V${34 * size}C200 ${20 * size} 180 10 100 0Z`, WHITE, flat); // prettier-ignore
  shot(star(256, 0, 100 * size, 48 * size, 5, 0), GOLD, {shadow: 8});
  bow(shot);
  fist(own, {at: [164, 42], turn: -0.1, skin: SKIN, size: 0.95});
}

function falls(own, how) {
  const broken = own.in({at: [170, -50], turn: 0.5, size: 0.7});
  string(broken, 10);
  bow(broken);
  raisedArms(own, {sleeve: GOWN, skin: SKIN});
  legs(own, {tone: GOWN, shoe: STARLIGHT}, how);
  gown(own.in({size: 0.9}));
  head(own.in({at: [-14, -46]}), how);
}

export default fighter((cut, how) => (how.isHurt ? falls : how.strikes ? shoots : aims)(cut.in({at: [-30, 0]}), how));
