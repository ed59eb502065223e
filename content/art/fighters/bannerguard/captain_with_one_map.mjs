// Captain with One Map: she marches on, and has eyes only for her map. Evolved, she has found the island once more, and
// takes it.
import {legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, star} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#8a5038';
const person = faceOf(SKIN);
const HAIR = '#f4f0ff';
const RED = '#e2303c';
const BLUE = '#2c5cc8';
const GREEN = '#2cb060';
const TROUSERS = '#c08c54';
const BOOT = '#a84a38';

const braid = (own, x, by) => {
  own(
    many(4, (i) => circle(x + by * i, 20 + i * 32, 26 - i)),
    HAIR,
    {shadow: 7},
  );
};

function head(own, {isEvolved, strikes, isHurt}) {
  braid(own, -88, -6);
  own('M-80 -40C-50 -76 74 -80 90 -40C108 20 96 84 26 94C-40 92 -92 40 -80 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-46, 36, 86, 32], 15);
  person.mouth(own, {at: [30, 60], size: 0.76, kind: isEvolved || strikes ? 'roars' : 'laughs'}, {isHurt});
  person.eyes(
    own,
    {
      at: [-18, -10, 62, -14],
      r: [37, 34],
      look: isEvolved || strikes ? [0.6, -0.2] : [0.75, 0.7],
      anger: isEvolved || strikes ? 0.8 : -0.5,
      brow: '#d8ccf4',
    },
    {isHurt},
  );
  person.nose(own, [30, 20], [20, 16]);
  const hat = onHead(own, {isHurt});
  hat('M-150 -50C-130 -90 -90 -100 -70 -120C-30 -170 50 -170 80 -124C100 -100 140 -100 164 -60C120 -30 60 -60 10 -62C-40 -60 -110 -10 -150 -50Z', '#24408c', {shadow: 10}); // prettier-ignore
  hat(line([-146, -50, -60, -56, 10, -66, 80, -58, 160, -60], 14, 18, 18, 18, 14), GOLD, {shadow: 5});
  hat(star(10, -108, 36, 12, 4), '#fff8ea', {shadow: 4});
}

const mountain = 'M-80 60C-50 40 -40 -30 -10 -50H14C40 -30 50 40 84 60C40 76 -40 76 -80 60Z';
function map(own) {
  own('M-92 -84C-40 -70 30 -100 92 -80C86 -20 100 30 92 84C40 70 -30 100 -92 80C-100 30 -86 -20 -92 -84Z', '#ffe9bc', {shadow: 9}); // prettier-ignore
  own(mountain, GREEN, {size: 0.8, shadow: 4});
  own(line([-70, -54, -46, -30], 10, 10) + line([-46, -54, -70, -30], 10, 10), RED, flat);
}

function flag(own) {
  own(line([0, 180, 0, -150], 20, 20), '#c88a3c', {shadow: 6});
  own('M0 -146C50 -170 90 -120 150 -146L126 -86L150 -24C90 0 50 -50 0 -26Z', RED, {shadow: 9});
  own('M108 -86C92 -118 46 -122 24 -92L2 -112V-60L24 -80C46 -50 92 -54 108 -86Z', '#fff8ea', {at: [12, 0], shadow: 4}); // a fish
  own('M44 -104C48 -130 74 -132 86 -128C80 -120 78 -110 80 -102Z', '#ffc928', {shadow: 3});
  own(circle(94, -92, 7), '#24408c', flat);
  own(line([72, -104, 66, -86, 72, -68], 5, 7, 5), '#ff9a3c', flat);
}

const body = (own) => {
  own('M-76 20C-40 -6 50 -6 80 20C96 80 96 140 84 186C30 200 -30 200 -84 186C-96 130 -92 70 -76 20Z', BLUE, {shadow: 11}); // prettier-ignore
  own('M-30 10L20 80L64 8Z', '#fff8ea', {shadow: 4});
  own(circle(-74, 34, 36, 24) + circle(80, 32, 34, 24), GOLD, {shadow: 7});
};
const SLEEVE = blend(BLUE, '#ffffff', 0.12);

function marches(own, how) {
  const {isEvolved} = how;
  if (isEvolved) {
    own(mountain, GREEN, {at: [140, 178], size: 1.05, shadow: 10});
    own('M-22 -36L-10 -50H14L26 -36C10 -26 -8 -26 -22 -36Z', '#f4fff0', {at: [140, 178], size: 1.05, ...flat});
  }
  limb(own, [-30, 150, -50, 190, -60, 214], [54, 50, 42], TROUSERS);
  boot(own, {at: [-66, 240], tone: '#7a3430'});
  const knee = isEvolved ? [110, 80, 136, 96] : [90, 136, 106, 160];
  limb(own, [30, 150, ...knee], [60, 56, 44], TROUSERS);
  boot(own, isEvolved ? {at: [140, 138], tone: BOOT} : {at: [130, 200], turn: -0.6, tone: BOOT});
  limb(own, [-60, 50, -124, 80, -130, 30], [54, 50, 42], blend(BLUE, '#1c0c40', 0.25));
  fist(own, {at: [-130, 20], turn: -1.4, skin: SKIN});
  body(own);
  head(own.in({at: [0, -76], turn: 0.06}), how);
  if (isEvolved) {
    limb(own, [72, 44, 130, 40, 176, -20], [54, 50, 42], SLEEVE);
    flag(own.in({at: [194, -50], turn: 0.06, size: 0.86}));
    fist(own, {at: [188, -26], turn: -1.4, skin: SKIN});
    return;
  }
  map(own.in({at: [170, 40], turn: 0.1}));
  limb(own, [66, 50, 80, 100, 104, 80], [54, 50, 42], SLEEVE);
  fist(own, {at: [104, 78], turn: -0.4, skin: SKIN});
}

/** She swats with her map, or rams the flag into the ground, and into its neighbour's feet. */
function strikes(own, how) {
  const {isEvolved} = how;
  legs(own, {tone: TROUSERS, shoe: BOOT, lean: 0.3}, how);
  if (!isEvolved)
    arm(own, [-60, 50, -130, 60, -170, 0], {sleeve: blend(BLUE, '#1c0c40', 0.25), skin: SKIN, open: true});
  body(own);
  head(own.in({at: [0, -76], turn: -0.06}), how);
  if (isEvolved) flag(own.in({at: [206, 56], turn: 1.2, size: 1.16}));
  else map(own.in({at: [218, 4], turn: 0.3, size: 1.16}));
  const hand = isEvolved ? [150, 66] : [178, 6];
  limb(own, [72, 44, 130, isEvolved ? 110 : 60, ...hand], [54, 50, 42], SLEEVE);
  fist(own, {at: hand, turn: isEvolved ? 0 : 0.3, skin: SKIN, size: 1.1});
  if (!isEvolved) return;
  limb(own, [-60, 50, -50, 130, 20, 80], [54, 50, 42], blend(BLUE, '#1c0c40', 0.12));
  fist(own, {at: [36, 68], skin: SKIN, size: 1.1});
}

function falls(own, how) {
  if (how.isEvolved) flag(own.in({at: [196, 20], turn: 0.3, size: 0.8}));
  else map(own.in({at: [204, -50], turn: 0.7}));
  raisedArms(own, {sleeve: BLUE, skin: SKIN});
  legs(own, {tone: TROUSERS, shoe: BOOT}, how);
  body(own);
  head(own.in({at: [0, -76], turn: 0.06}), how);
}

export default fighter((cut, how) => {
  const own = cut.in(how.strikes ? {at: [-90, 0], turn: 0.3} : {at: [-30, 0], turn: how.isEvolved ? 0 : -0.05});
  (how.isHurt ? falls : how.strikes ? strikes : marches)(own, how);
});
