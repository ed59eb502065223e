// Lamp Oil Peddler: he opens his coat, and the first drop is free. Evolved, he sells a bottle of night.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, of} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {candle, fire} from '../things.mjs';

const SKIN = '#c88050';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#4a2430';
const COAT = '#8440d0';
const SHIRT = '#18a090';

function head(own, {isEvolved, isHurt, strikes}) {
  of(own, 'skin');
  own('M-74 -40C-50 -70 64 -74 84 -40C100 20 90 80 26 96C-40 86 -86 30 -74 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-44, 30, 82, 26], 15);
  of(own, 'beard');
  own('M-4 76C10 64 50 64 64 74C60 110 44 130 30 140C14 130 0 110 -4 76Z', HAIR, {shadow: 7});
  person.mouth(own, {at: [32, 66], size: 0.7, kind: 'laughs'}, {isHurt});
  const [at, r] = [[-16, -12, 60, -16], [35, 32]]; // prettier-ignore
  person.eyes(own, {at, r, look: [0.85, 0], anger: isEvolved || strikes ? 0.5 : -0.3, brow: HAIR}, {isHurt});
  of(own, 'beard');
  own('M34 36C10 24 -16 40 -42 34C-54 30 -58 22 -54 14C-72 30 -58 54 -34 56C-8 60 16 52 34 48C54 54 78 58 98 50C118 42 122 24 110 14C110 28 98 34 84 34C62 36 50 26 34 36Z', HAIR, {shadow: 7}); // prettier-ignore
  person.nose(own, [36, 22], [26, 20]);
  const hat = own.in(isHurt ? {at: [-26, -10], turn: -0.3} : {at: [0, -18]});
  for (const x of [-98, 110]) candle(hat, {at: [x, -106], wide: 15, tall: 44});
  of(hat, 'paper');
  hat('M-70 -60C-80 -140 -40 -170 10 -160C60 -170 96 -140 84 -60Z', COAT, {shadow: 9});
  hat(line([-72, -74, 6, -64, 84, -76], 28, 30, 28), GOLD, {shadow: 5});
  hat('M-134 -66C-90 -50 -50 -64 6 -64C60 -64 104 -52 146 -70C136 -26 90 -24 6 -34C-70 -24 -126 -22 -134 -66Z', COAT, {shadow: 9}); // prettier-ignore
}

function bottle(own, tone, light) {
  of(own, 'paper');
  own(line([0, -50, 0, -20], 24, 26), '#c8743c', {shadow: 4});
  own('M-12 -30H12C14 -10 44 0 42 30C40 60 -40 60 -42 30C-44 0 -14 -10 -12 -30Z', tone, {shadow: 7});
  own(circle(6, 22, 18, 14), light, flat);
}

/** He holds the coat open, and bottles glow on its lining. */
function openCoat(own) {
  of(own, 'paper');
  own('M-70 0C-130 40 -180 90 -204 150C-190 190 -160 206 -110 206H120C170 206 200 180 216 140C190 90 140 40 80 0Z', COAT, {shadow: 12}); // prettier-ignore
  own('M-60 10C-110 50 -160 100 -180 148C-170 178 -140 190 -100 192H110C150 190 180 170 192 138C170 90 130 50 70 10Z', '#ff7a2c', {shadow: 5}); // prettier-ignore
  own('M-40 4C-20 -10 30 -10 50 4C64 70 66 140 60 204H-52C-58 140 -56 70 -40 4Z', SHIRT, {shadow: 9});
  for (const [x, y] of [[-112, 130], [128, 128]]) bottle(own.in({at: [x, y], size: 1.15}), '#ffd23c', '#fffbd0'); // prettier-ignore
}

const FAR = blend(COAT, '#1c0c40', 0.2);
const LIGHT = blend(COAT, '#ffffff', 0.12);

const closedCoat = (own) => {
  of(own, 'paper');
  own('M-76 20C-40 0 50 0 80 20C110 90 120 150 110 206H-112C-118 150 -104 80 -76 20Z', COAT, {shadow: 11});
  own('M-20 6C0 0 30 0 46 6C60 70 60 140 54 206H-30C-34 140 -34 70 -20 6Z', SHIRT, {shadow: 5});
};
function bottledNight(own) {
  bottle(own.in({size: 1.9}), '#2c3cc0', '#2c3cc0');
  own('M18 -24C-2 -10 -2 26 28 32C14 46 -20 30 -16 2C-12 -18 6 -26 18 -24Z', '#ffe45a', flat);
}

/** Light or night: either bottle is a good club. */
function acting(cut, how) {
  const {strikes, isEvolved} = how;
  const own = bodyOnLegs(cut, {tone: SHIRT, shoe: '#8a3c30'}, how);
  arm(own, [-60, 50, -130, 60, -180, strikes ? 90 : 30], {sleeve: FAR, skin: SKIN, open: true});
  closedCoat(own.in({size: 0.86, at: [0, 14]}));
  head(own.in({at: [6, -66]}), how);
  if (strikes && !isEvolved) fire(own, {at: [250, 44], turn: 1.3, size: 1.7});
  if (isEvolved) bottledNight(own.in(strikes ? {at: [220, 10], turn: -1.3, size: 1.3} : {at: [190, -80], turn: 0.5}));
  else
    bottle(
      own.in({...(strikes ? {at: [226, 30], turn: 1.4} : {at: [190, -80], turn: 0.5}), size: 1.9}),
      '#ffd23c',
      '#fffbd0',
    );
  arm(own, strikes ? [-50, 60, 30, 120, 120, 40] : [60, 60, 140, 70, 170, 0], {sleeve: LIGHT, skin: SKIN, wide: 54});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes || how.isHurt) return acting(cut, how);
  const own = cut.in({turn: isEvolved ? 0 : 0.06});
  boot(own, {at: [-74, 240], tone: '#7a3430'});
  boot(own, {at: [36, 240], tone: '#8a3c30'});
  if (!isEvolved) {
    openCoat(own);
    fist(own, {at: [-196, 128], turn: -1.2, skin: SKIN});
    fist(own, {at: [208, 118], turn: -1.9, skin: SKIN});
    head(own.in({at: [6, -66], turn: 0.06}), how);
    return;
  }
  limb(own, [-70, 60, -140, 110, -84, 136], [58, 54, 46], FAR);
  closedCoat(own);
  fist(own, {at: [-78, 138], turn: 0.1, skin: SKIN});
  head(own.in({at: [-14, -66], turn: 0.04}), how);
  limb(own, [70, 60, 130, 90, 168, 60], [58, 54, 44], LIGHT);
  bottledNight(own.in({at: [184, -20], turn: 0.1}));
  fist(own, {at: [168, 76], turn: -1.2, skin: SKIN});
});
