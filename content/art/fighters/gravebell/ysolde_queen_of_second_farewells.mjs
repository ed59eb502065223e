// Ysolde, Queen of Second Farewells: she waves her opponent goodbye, long before the end. Evolved, she lets a soul
// shine.
import {bodyOnLegs} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, GOLD, line} from '../kit.mjs';
import {arm, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffdccc';
const person = faceOf(SKIN);
const HAIR = '#fbf4ff';
const GOWN = '#2c50e0';
const TEAL = '#14d4b0';

function crown(own) {
  own('M-84 10L-104 -90L-50 -50L2 -116L54 -52L108 -96L90 8C40 -12 -30 -12 -84 10Z', '#ffc42c', {shadow: 9});
  own(circle(4, -36, 20, 22), TEAL, {shadow: 4});
}

function head(own, {isEvolved, isHurt, strikes}) {
  own('M-74 -40C-70 -90 84 -92 94 -40C100 30 66 86 16 90C-44 86 -80 30 -74 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-46, 26, 80, 22], 18);
  person.mouth(own, {at: [24, 54], size: 0.76, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'smirks'}, {isHurt});
  person.eyes(
    own,
    {
      at: [-22, -10, 56, -14],
      r: [34, 31],
      lids: isEvolved || strikes ? 0 : 0.4,
      skin: '#c4a4f4',
      iris: TEAL,
      anger: strikes ? 0.9 : isEvolved ? -0.3 : 0.3,
      brow: '#a88cd0',
    },
    {isHurt},
  );
  person.nose(own, [28, 20], [11, 9]);
  own('M-86 40C-120 -60 -60 -116 10 -116C80 -116 122 -60 104 20C94 -20 70 -50 14 -74C-20 -50 -66 -30 -86 40Z', HAIR, {shadow: 7}); // prettier-ignore
  crown(own.in(isHurt ? {at: [-30, -110], turn: -0.5} : {at: [4, -88], size: 0.94}));
}

/** Hair like a coat. */
function hair(own, isEvolved) {
  if (isEvolved) {
    for (const side of [-1, 1])
      for (const [x, y] of [[170, 250], [236, 150], [256, 20]]) // prettier-ignore
        own(line([side * 20, -60, side * x * 0.6, y * 0.5 - 30, side * x, y - 20], 110, 104, 20), HAIR, {shadow: 8});
  }
  else own('M20 -110C-90 -120 -120 -40 -130 40C-146 130 -180 190 -200 260C-160 326 -60 330 20 300L110 60C120 -40 90 -100 20 -110Z', HAIR, {shadow: 10}); // prettier-ignore
}

function soul(own, how) {
  own('M6 -140C16 -80 88 -50 82 20C76 70 40 84 0 84C-44 84 -84 64 -82 14C-80 -50 -10 -70 6 -140Z', '#3cf0c4', {
    shadow: 9,
  });
  mouth(own, {at: [10, 40], size: 0.6}, how);
  eyes(own, {at: [-22, 0, 34, -2], r: [23, 21], anger: null}, how);
}

const LIGHT = blend(GOWN, '#ffffff', 0.16);

const gown = (own) => {
  own('M-64 24H64C94 90 124 160 140 232C60 246 -60 246 -140 232C-124 160 -94 90 -64 24Z', GOWN, {shadow: 10});
  own('M-24 24H44C60 100 70 170 74 238C30 244 -20 244 -50 240C-44 170 -36 100 -24 24Z', TEAL, {shadow: 6});
};
const collar = (own) => {
  own('M-56 0H60L56 40L6 92L-50 40Z', SKIN, {shadow: 0}); // her neck is bare
  own(line([-66, 24, -40, 54, 4, 96, 46, 54, 70, 22], 24, 26, 26, 26, 24), GOLD, {shadow: 7});
};

/** The hand that slaps. Its fingers are together, because a palm with spread fingers is an insult in some countries. */
function slap(own, place) {
  const put = own.in(place);
  put(circle(0, 4, 31, 30), SKIN, {shadow: 5});
  [-46, -58, -61, -52].forEach((tip, i) => {
    const x = -23 + i * 15.5;
    put(line([x, 4, x, tip / 2, x * 0.94, tip], 18, 17.5, 15), SKIN, {shadow: 3});
  });
  put(line([8, 16, -18, 14, -42, -2, -50, -24], 20, 22, 20, 15), SKIN, {shadow: 5}); // the thumb
}

/** Her waving hand is a slap now. Evolved, the soul flies into a face. */
function acting(cut, how) {
  const {strikes, isEvolved} = how;
  const own = bodyOnLegs(cut, {tone: TEAL, shoe: GOLD}, how);
  hair(own.in({at: [-10, -70], turn: strikes ? 0.7 : 0.2, size: 0.9}), false);
  arm(own, [-50, 60, -120, 70, -180, 30], {sleeve: blend(GOWN, '#1c0848', 0.3), skin: SKIN, open: true});
  gown(own.in({size: 0.84, at: [0, 10]}));
  head(own.in({at: [0, -80], size: 1.04}), how);
  collar(own);
  const near = {sleeve: LIGHT, skin: SKIN, wide: 52, open: true};
  if (!strikes) arm(own, [56, 66, 140, 60, 170, -20], near);
  else if (isEvolved) {
    arm(own, [-40, 70, 40, 130, 130, 70], near);
    soul(own.in({at: [240, -10], size: 1.3, turn: 0.1}), how);
  } else {
    limb(own, [-40, 70, 50, 110, 160, 10], [52, 47, 42], LIGHT);
    slap(own, {at: [204, -14], turn: 0.5, size: 1.8});
  }
}

export default fighter((own, how) => {
  const {isEvolved} = how;
  if (how.strikes || how.isHurt) return acting(own, how);
  const top = own.in({at: [-4, -76], turn: isEvolved ? 0 : -0.04});
  hair(top, isEvolved);
  gown(own);
  head(top.in({size: 1.06}), how);
  collar(own);
  if (isEvolved) {
    soul(own.in({at: [6, 140], size: 0.96}), how);
    for (const side of [-1, 1]) {
      limb(own, [side * 64, 70, side * 136, 150, side * 96, 196], [52, 50, 42], LIGHT);
      fist(own, {at: [6 + side * 74, 200], turn: side * 0.5, skin: SKIN, flip: -side});
    }
    return;
  }
  limb(own, [-60, 70, -110, 140, -40, 160], [52, 50, 42], LIGHT);
  palm(own, {at: [-14, 158], turn: 1.2, skin: SKIN, size: 0.9});
  limb(own, [60, 66, 140, 90, 164, 10], [52, 50, 42], LIGHT);
  palm(own, {at: [170, -28], turn: 0.2, skin: SKIN, size: 1.3, flip: -1});
});
