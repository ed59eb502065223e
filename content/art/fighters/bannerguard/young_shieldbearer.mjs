// Young Shieldbearer: nobody gets past him, and his old shield sleeps through every blow. Evolved, it is awake,
// and he grills corn on its edge.
import {legs, raisedArms} from '../acting.mjs';
import {eyes, mouth, nose, onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, INK, line, many} from '../kit.mjs';
import {boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#9a5c3c';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#4c2430';
const BLUE = '#2f66d0';
const SLEEVE = blend(BLUE, '#ffffff', 0.1);
const BOOT = '#e0343c';
const STEEL = '#cfd6f4';
const WOOD = '#c8742e';
const WHITE = '#fffaf0';

function head(own, {isEvolved, isHurt, strikes}) {
  own(
    many(11, (i) => circle(Math.cos(i * 0.571) * 100, -36 + Math.sin(i * 0.571) * 50, 40)) + circle(0, -36, 100, 60),
    HAIR,
    {shadow: 10},
  );
  own('M-78 -40C-56 -80 74 -82 94 -42C108 20 88 86 24 92C-36 92 -88 40 -78 -40Z', SKIN, {shadow: 8});
  person.mouth(own, {at: [26, 62], size: 0.7, kind: isEvolved ? 'laughs' : strikes ? 'roars' : 'smirks'}, {isHurt});
  person.eyes(
    own,
    {at: [-20, 2, 64, -2], r: [38, 36], look: [0.7, 0.1], anger: isEvolved ? 0.3 : 0.8, brow: HAIR},
    {isHurt},
  );
  person.nose(own, [30, 32], [17, 13]);
  const hat = onHead(own, {isHurt});
  hat('M-100 -148C-70 -196 -30 -204 12 -204C60 -204 100 -190 122 -146L84 -104H-64Z', BOOT, {shadow: 8}); // its crest
  hat('M-104 -62C-106 -160 112 -166 112 -66C60 -86 -50 -86 -104 -62Z', STEEL, {shadow: 9});
  hat(line([-2, -138, 22, -104, 30, -66], 20, 24, 24), GOLD, {shadow: 5});
  hat('M-112 -50C-96 -82 96 -92 136 -54C142 -38 128 -36 112 -44C60 -66 -40 -64 -94 -38C-112 -30 -120 -38 -112 -50Z', GOLD, {shadow: 7}); // prettier-ignore
}

function shield(own, {isEvolved}) {
  own('M-104 -140C-40 -160 50 -160 112 -140C126 -10 96 110 6 152C-88 110 -118 -10 -104 -140Z', STEEL, {shadow: 11});
  own('M-84 -122C-30 -138 44 -138 92 -122C102 -10 78 92 6 128C-70 92 -94 -10 -84 -122Z', WOOD, {shadow: 4});
  own(line([-30, -128, -34, 88], 5, 5) + line([48, -128, 50, 88], 5, 5), blend(WOOD, INK, 0.4), flat);
  const brow = isEvolved ? 0.7 : -0.2;
  if (isEvolved)
    eyes(own, {kind: 'painted', iris: '#5a2c1c', at: [-20, -48, 66, -50], r: [34, 31], look: [0.7, 0], anger: null});
  else own(line([-50, -44, -20, -26, 8, -44], 8, 13, 8) + line([42, -46, 68, -28, 92, -48], 8, 13, 8), INK, flat);
  own(line([-58, -84 - brow * 26, -22, -92, 16, -84 + brow * 26], 14, 32, 22), WHITE, {shadow: 5});
  own(line([38, -84 + brow * 26, 70, -92, 102, -86 - brow * 26], 22, 32, 14), WHITE, {shadow: 5});
  if (isEvolved) mouth(own, {at: [30, 62], size: 0.8, kind: 'laughs'});
  own('M28 14C4 0 -56 0 -84 44C-50 62 4 62 28 40C52 62 98 56 120 36C100 0 50 0 28 14Z', WHITE, {shadow: 7});
  nose(own, [32, -4], [32, 28], '#e08a50');
}

/** A corn cob crosswise on a fork, which is held at 0, 0. */
function corn(own) {
  own(line([0, 54, 0, -60], 15, 15), STEEL, {shadow: 5});
  own(line([-20, -124, -20, -66, 0, -56, 20, -66, 20, -124], 11, 13, 13, 13, 11), STEEL, {shadow: 4});
  own('M-30 -88C-60 -130 -96 -130 -118 -116C-100 -108 -96 -100 -94 -90C-106 -84 -112 -74 -112 -62C-84 -56 -56 -66 -30 -88Z', '#2cae58', {shadow: 6}); // prettier-ignore
  own(
    'M-66 -89C-64 -122 -20 -122 20 -118C56 -114 78 -106 78 -89C78 -72 56 -64 20 -60C-20 -56 -64 -56 -66 -89Z',
    '#ffc81f',
    {shadow: 8},
  );
  for (const y of [-103, -89, -75])
    own(many(7, (i) => circle(-50 + i * 16 + (y === -89 ? 8 : 0), y, 6)), '#f08c1c', flat); // prettier-ignore
}

const body = (own) => {
  own('M-112 10C-80 -20 0 -20 20 20C30 90 20 150 0 180H-106C-126 140 -126 70 -112 10Z', BLUE, {shadow: 10});
};

function guards(own, how) {
  const {isEvolved} = how;
  limb(own, [-84, 150, -124, 180, -108, 214], [48, 44, 38], BLUE);
  boot(own, {at: [-122, 240], tone: BOOT});
  body(own);
  if (isEvolved) {
    limb(own, [-96, 40, -180, 30, -192, -40], [48, 44, 36], SLEEVE);
    corn(own.in({at: [-196, -56], turn: -0.42}));
    fist(own, {at: [-196, -56], turn: -1.6, skin: SKIN, size: 0.95});
  }
  head(own.in({at: [-40, isEvolved ? -104 : -92], turn: isEvolved ? -0.05 : 0.06}), how);
  shield(own.in({at: [80, 100], turn: isEvolved ? 0.08 : -0.05, size: 0.92}), how);
  fist(own, {at: [-8, 6], turn: -0.2, skin: SKIN, size: 0.8});
  if (!isEvolved) fist(own, {at: [-14, 120], turn: 0.1, skin: SKIN, size: 0.8});
}

/** The shield butts the opponent, even if it doesn't wake up. */
function rams(cut, how) {
  const {isEvolved} = how;
  const own = cut.in({at: [-60, 0], turn: 0.3});
  legs(own.in({at: [-50, 10]}), {tone: BLUE, shoe: BOOT, lean: 0.3}, how);
  body(own);
  if (isEvolved) {
    limb(own, [-60, 20, 50, -150, 130, -140], [48, 44, 36], SLEEVE);
    corn(own.in({at: [146, -132], turn: 0.25, size: 1.1}));
    fist(own, {at: [146, -132], turn: 0.1, skin: SKIN, size: 0.95});
  }
  head(own.in({at: [-60, -92], turn: -0.1}), how);
  limb(own, [-20, 60, 40, 90, 90, 60], [48, 44, 38], SLEEVE);
  shield(own.in({at: [204, 50], turn: -0.04, size: 1.06}), how);
  fist(own, {at: [100, 50], turn: -0.2, skin: SKIN});
}

function falls(own, how) {
  raisedArms(own, {sleeve: BLUE, skin: SKIN});
  legs(own, {tone: BLUE, shoe: BOOT}, how);
  body(own.in({at: [50, 0]}));
  head(own.in({at: [0, -92]}), how);
  shield(own.in({at: [70, 116], turn: 0.6, size: 0.72}), how);
}

export default fighter((cut, how) => (how.isHurt ? falls : how.strikes ? rams : guards)(cut, how));
