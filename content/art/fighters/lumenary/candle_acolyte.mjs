// Candle Acolyte: he storms as fast as a candle can, and a snail overtakes him. Evolved, he rides on it.
import {bodyOnLegs} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, flat, line} from '../kit.mjs';
import {arm, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

export const WAX = '#ffe0c0';
export const ROBE = '#3c7ce0';
const SLEEVE = blend(ROBE, '#ffffff', 0.14);
export const TROUSERS = '#5a4ab0';
const person = faceOf(WAX);
const FIRE = '#ff9a1c';
const SHELL = '#f0507c';
const SNAIL = '#f4c890';

export function head(own, {isEvolved, isHurt, strikes}) {
  own('M-76 -40C-110 -110 -60 -140 -50 -230C20 -200 110 -130 76 -36Z', FIRE, {shadow: 9});
  own('M-40 -50C-56 -100 -16 -120 -14 -170C30 -140 62 -100 40 -50Z', '#ffe45a', flat);
  own('M-70 0C-110 -50 -150 -50 -176 -40C-160 0 -120 40 -76 40Z', WAX, {shadow: 7});
  own('M-84 -30C-50 -76 74 -80 92 -34C110 26 96 84 24 92C-46 92 -98 40 -84 -30Z', WAX, {shadow: 9});
  person.cheeks(own, [-50, 36, 88, 32]);
  person.mouth(own, {at: [28, 58], size: 0.76, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'}, {isHurt});
  person.eyes(own, {at: [-20, -10, 64, -14], r: [38, 35], anger: 0.8, brow: '#d8641c'}, {isHurt});
  person.nose(own, [30, 22], [19, 15]);
}

/** A snail. Its foot is at y 0. */
export function snail(own, {isEvolved}) {
  own(line([96, -30, 112, -104], 20, 16) + line([124, -30, 156, -94], 20, 16), SNAIL, {shadow: 5});
  own('M-130 -8C-60 -40 30 -40 70 -60C90 -84 140 -80 150 -46C156 -10 130 0 90 0H-120C-134 0 -140 -4 -130 -8Z', SNAIL, {shadow: 8}); // prettier-ignore
  own(line([100, -24, 122, -16, 140, -28], 5, 9, 5), '#8a3c30', flat);
  eyes(own, {
    kind: 'dark',
    iris: '#8a4a2c',
    at: [110, -112, 160, -104],
    r: [23, 22],
    look: [0.7, 0],
    anger: isEvolved ? 0.8 : null,
  });
  own(circle(-22, -76, 76, 72), SHELL, {shadow: 9});
  own(line([-22, -76, 2, -92, 10, -58, -34, -42, -62, -80, -30, -118, 30, -106], 13, 15, 15, 15, 15, 15, 13), '#ffd0dc', flat); // prettier-ignore
}

function body(own) {
  own('M-56 0H60C76 60 84 100 80 130H-80C-84 90 -74 50 -56 0Z', ROBE, {shadow: 10});
  own('M-64 -10H70C74 20 64 40 56 40C44 40 50 70 34 70C18 70 24 44 8 44C-8 44 0 84 -18 84C-36 84 -28 40 -44 40C-60 40 -68 10 -64 -10Z', '#ffffff', {shadow: 6}); // prettier-ignore
}
const leg = (own, points, turn = 0) => {
  limb(own, points, [46, 42, 36], TROUSERS);
  const foot = own.in({at: points.slice(-2), turn});
  foot('M-26 -20C10 -30 62 -12 64 18H-28C-36 4 -34 -12 -26 -20Z', '#e8844c', {shadow: 6});
};

const FAR = blend(ROBE, '#1c0c40', 0.25);

/** He throws the snail, which has never been so fast. Evolved, he boxes from its back. */
function striking(cut, how) {
  const {isEvolved} = how;
  if (isEvolved) snail(cut.in({at: [-50, 236], size: 1.5, turn: -0.16}), how);
  const own = isEvolved
    ? cut.in({at: [-70, -40], size: 0.9, turn: 0.36})
    : bodyOnLegs(cut, {tone: TROUSERS, shoe: '#e8844c'}, how);
  arm(own, [-46, 70, -120, 60, -170, 100], {sleeve: FAR, skin: WAX, wide: 42});
  body(own.in({at: [0, 44]}));
  if (isEvolved) leg(own, [0, 160, 84, 164, 80, 216], -0.36);
  head(own.in({at: [0, -24], turn: isEvolved ? -0.2 : 0.1}), how);
  if (!isEvolved) snail(own.in({at: [240, 120], size: 0.96, turn: -0.1}), {isEvolved: true});
  arm(own, [40, 80, 90, 110, isEvolved ? 190 : 130, isEvolved ? -60 : 50], {
    sleeve: SLEEVE,
    skin: WAX,
    wide: 42,
    size: isEvolved ? 1.9 : 1,
  });
}

/** The snail sits down on his flame. */
function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: TROUSERS, shoe: '#e8844c'}, how);
  arm(own, [-46, 70, -120, 90, -170, 50], {sleeve: FAR, skin: WAX, wide: 42, open: true});
  body(own.in({at: [0, 44]}));
  head(own.in({at: [0, -24]}), how);
  snail(own.in({at: [-10, -86], size: 1.05, turn: 0.1}), {isEvolved: false});
  arm(own, [50, 74, 130, 80, 170, 10], {sleeve: SLEEVE, skin: WAX, wide: 42, open: true});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (how.strikes) return striking(cut, how);
  if (how.isHurt) return falling(cut, how);
  if (isEvolved) snail(cut.in({at: [-20, 240], size: 1.36}), how);
  const own = cut.in(isEvolved ? {at: [-50, -36], size: 0.86} : {at: [-50, 0], turn: 0.1});
  limb(own, [-46, 70, -126, 92, -164, 58], [42, 38, 32], FAR);
  fist(own, {at: [-174, 46], turn: -2.2, flip: -1, skin: WAX, size: 0.8});
  if (!isEvolved) {
    leg(own, [-24, 160, -90, 180, -140, 190], 0.9);
    leg(own, [24, 160, 80, 180, 56, 216]);
  }
  body(own.in({at: [0, 44]}));
  if (isEvolved) leg(own, [20, 160, 90, 150, 96, 210]);
  head(own.in({at: [0, -24], turn: 0.04}), how);
  limb(own, [50, 74, 90, 110, 134, 80], [42, 38, 32], SLEEVE);
  fist(own, {at: [142, 72], turn: -0.5, skin: WAX, size: 0.8});
  if (!isEvolved) snail(cut.in({at: [120, 242], size: 0.72}), how);
});
