// Recruiting Sergeant: he points at the opponent, who is to sign the shopping list. Evolved, he has done the shopping,
// and strikes with the fish.
import {legs, raisedArms} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, INK, line, star} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f8b48c';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#f2701e';
const BLUE = '#2c6ad8';
const RED = '#e2303c';

function head(own, how) {
  own(circle(-70, 0, 34, 50), HAIR, {shadow: 8});
  own('M-70 -60C-40 -80 64 -84 80 -60C92 0 88 80 26 96C-40 92 -80 20 -70 -60Z', SKIN, {shadow: 8});
  person.cheeks(own, [76, 34, -40, 40]);
  person.mouth(own, {at: [32, 70], size: 0.72, kind: how.isEvolved ? 'laughs' : 'roars'}, how);
  person.eyes(own, {at: [-16, -20, 58, -24], r: [34, 31], anger: 0.8, brow: '#a83c10'}, how);
  own('M32 26C0 6 -50 50 -100 40C-128 34 -132 10 -116 0C-150 0 -160 50 -120 66C-70 80 0 70 32 44C70 70 130 70 170 50C204 30 188 -14 156 -8C170 4 160 28 140 30C100 40 64 6 32 26Z', '#8a3a1c', {shadow: 8}); // prettier-ignore
  person.nose(own, [34, 14], [22, 20]);
  const hat = onHead(own, how);
  hat('M-78 -60L-92 -170C-40 -190 60 -190 108 -170L88 -60C40 -84 -40 -84 -78 -60Z', RED, {shadow: 9});
  hat(star(18, -126, 35, 12.5, 4), GOLD, {shadow: 5});
  hat(line([-80, -62, 0, -84, 96, -66], 24, 28, 24), '#3a1c44', {shadow: 6});
}

function list(own) {
  own('M-50 -90H54C50 -30 60 30 52 100C20 86 -20 110 -52 96C-46 30 -56 -30 -50 -90Z', '#fff6dc', {shadow: 9});
  own('M-42 10C-20 -26 14 -20 24 -2L44 -22V30L24 12C14 32 -20 36 -42 10Z', '#3f9ce8', flat);
  own(line([-34, 60, 0, 54, 34, 62], 8, 8) + line([-34, 80, 0, 76, 30, 82], 8, 8), '#8a5a6a', flat);
}

function fish(own) {
  own('M-14 0C-60 -90 -50 -190 0 -230C54 -190 60 -90 14 0L50 50C20 36 -20 36 -50 50Z', '#46b0ee', {shadow: 9});
  own('M14 -6C54 -90 50 -180 4 -226C26 -160 24 -70 0 0Z', '#dff4ff', flat);
  own(circle(-4, -178, 17), '#ffffff', flat);
  own(circle(-2, -182, 8), INK, flat);
}

const SLEEVE = blend(BLUE, '#ffffff', 0.1);
const TROUSERS = '#fff4e4';
const BOOT = '#5a3474';

const body = (own) => {
  own('M-72 20C-40 0 50 0 78 20C92 90 92 150 80 190C30 200 -30 200 -78 190C-90 140 -88 80 -72 20Z', BLUE, {shadow: 11});
  own(line([-70, 40, 0, 110, 76, 150], 30, 32, 30), RED, {shadow: 6});
  own(line([-50, 20, 6, 32, 60, 20], 34, 38, 34), GOLD, {shadow: 7});
};

function points(own, how) {
  const {isEvolved} = how;
  limb(own, [-40, 170, -60, 200, -60, 216], [50, 44, 38], TROUSERS);
  boot(own, {at: [-66, 240], tone: '#4a2a60'});
  limb(own, [34, 170, 56, 196, 60, 216], [50, 44, 38], TROUSERS);
  boot(own, {at: [58, 238], tone: BOOT});
  if (isEvolved) {
    limb(own, [-60, 50, -130, 40, -140, -20], [54, 48, 40], blend(BLUE, '#1c0c40', 0.25));
    fish(own.in({at: [-150, -40], turn: -0.2, size: 0.9}));
    fist(own, {at: [-146, -36], turn: -1.6, skin: SKIN});
  }
  body(own);
  if (!isEvolved) {
    list(own.in({at: [-126, 122], turn: 0.12, size: 1.14}));
    limb(own, [-66, 50, -124, 50, -122, 30], [52, 48, 42], SLEEVE);
    fist(own, {at: [-122, 32], turn: 1.4, skin: SKIN, size: 0.9});
  }
  head(own.in({at: [-6, -64], turn: isEvolved ? 0.06 : -0.04}), how);
  limb(own, [66, 56, 120, 90, 168, 70], [54, 48, 42], SLEEVE);
  if (!isEvolved) own(line([190, 42, 266, 26], 28, 23), SKIN, {shadow: 6});
  fist(own, {at: [188, 66], turn: -0.2, skin: SKIN, size: 1.1});
}

/** He slaps the opponent with his list, or with the fish. */
function slaps(own, how) {
  legs(own, {tone: TROUSERS, shoe: BOOT, lean: 0.3}, how);
  arm(own, [-60, 50, -130, 70, -170, 20], {sleeve: blend(BLUE, '#1c0c40', 0.25), skin: SKIN});
  body(own);
  head(own.in({at: [-6, -64], turn: -0.1}), how);
  if (how.isEvolved) fish(own.in({at: [176, 10], turn: 1.5, size: 1.06}));
  else list(own.in({at: [250, -6], turn: 1.1, size: 1.3}));
  limb(own, [66, 56, 130, 70, 164, 16], [54, 48, 42], SLEEVE);
  fist(own, {at: [176, 4], turn: -0.2, skin: SKIN, size: 1.1});
}

function falls(own, how) {
  if (how.isEvolved) fish(own.in({at: [186, -20], turn: 0.7, size: 0.8}));
  else list(own.in({at: [200, -60], turn: 0.6}));
  raisedArms(own, {sleeve: BLUE, skin: SKIN});
  legs(own, {tone: TROUSERS, shoe: BOOT}, how);
  body(own);
  head(own.in({at: [-6, -64]}), how);
}

export default fighter((cut, how) => {
  const own = cut.in(how.strikes ? {turn: 0.3, at: [-90, 0]} : {turn: how.isEvolved ? 0.06 : 0.03, at: [-16, 0]});
  (how.isHurt ? falls : how.strikes ? slaps : points)(own, how);
});
