// Last Escort: a fine old lady charges behind her open umbrella. Evolved, a skeleton has taken her arm.
import {bodyOnLegs} from '../acting.mjs';
import {blend, circle, fighter, GOLD, line, star} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {bone, boneHand, skull} from './things.mjs';

const SKIN = '#b46c44';
const person = faceOf(SKIN);
const HAIR = '#f8f2ff';
const COAT = '#5850ec';
const PINK = '#ff3c8c';

/** It opens upwards, and is 320 wide. Its stick is 220 long. */
function umbrella(own) {
  own(line([0, -30, 0, 210], 18, 18), '#ffc46c', {shadow: 6});
  own('M-170 10C-170 -90 -90 -140 0 -140C90 -140 170 -90 170 10C130 -20 90 -20 56 6C20 -22 -20 -22 -56 6C-90 -20 -130 -20 -170 10Z', PINK, {shadow: 10}); // prettier-ignore
  own('M-56 6C-56 -70 -30 -120 0 -140C30 -120 56 -70 56 6C20 -22 -20 -22 -56 6Z', '#ff8cbc', {shadow: 4});
  own(line([0, -136, 0, -160], 18, 12), GOLD, {shadow: 4});
}

/** Closed, it is a club. It is held at 0, 0, and its tip is at the right. */
function closedUmbrella(own) {
  own(line([-60, 0, 220, 0], 18, 16), '#ffc46c', {shadow: 6});
  own('M20 -30C80 -66 130 -46 200 -8V8C130 46 80 66 20 30C34 10 34 -10 20 -30Z', PINK, {shadow: 9});
  own('M24 -10C90 -24 140 -16 196 -4V4C140 16 90 20 24 14Z', '#ff8cbc', {shadow: 4});
}
/** The wind has turned it inside out. */
function brokenUmbrella(own) {
  own(line([0, 90, 0, -90], 18, 18), '#ffc46c', {shadow: 6});
  own('M0 -60C-60 -70 -120 -120 -140 -200L-70 -160L0 -206L70 -160L140 -200C120 -120 60 -70 0 -60Z', PINK, {shadow: 10});
}

/** White curls at both sides of her face. They end above her chin. */
const curls = (own) => {
  for (const [x, y, r] of [[-116, -14, 25], [-124, 20, 24], [-108, 50, 24], [-80, -30, 32], [-84, 10, 32], [-78, 44, 24], [126, -16, 24], [134, 18, 23], [116, 48, 23], [94, -32, 30], [98, 8, 31], [90, 42, 23]]) own(circle(x, y, r), HAIR, {shadow: 5}); // prettier-ignore
};

function head(own, {isEvolved, isHurt, strikes}) {
  own(line([8, 60, 6, 94], 50, 50), SKIN, {shadow: 6}); // the neck
  own(line([-34, 92, 6, 108, 46, 90], 26, 30, 26), '#fffaff', {shadow: 6});
  curls(own);
  own('M-74 -34C-70 -80 80 -82 92 -34C98 34 62 84 14 86C-44 84 -80 30 -74 -34Z', SKIN, {shadow: 8});
  person.cheeks(own, [-46, 24, 78, 20]);
  person.mouth(own, {at: [22, 52], size: 0.78, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'}, {isHurt});
  person.eyes(own, {at: [-22, -16, 54, -20], r: [30, 27], anger: isEvolved ? -0.2 : 0.8, brow: HAIR}, {isHurt});
  person.nose(own, [20, 12], [16, 13]);
  own('M-74 -60L-66 -136C-30 -150 50 -150 84 -138L88 -64Z', COAT, {shadow: 7});
  own(line([-74, -66, 6, -80, 88, -70], 24, 26, 24), '#ff5ca0', {shadow: 4});
  own(line([-120, -42, 6, -66, 132, -50], 24, 32, 24), blend(COAT, '#ffffff', 0.12), {shadow: 7});
  own(star(62, -78, 26, 12, 5), '#ffe47c', {shadow: 4});
}

const coat = (own) => {
  own('M-66 20H66C84 90 100 150 104 200H-104C-100 150 -84 90 -66 20Z', COAT, {shadow: 10});
  own('M-14 20H50L22 84Z', '#fffaff', {shadow: 4});
};

const LIGHT = blend(COAT, '#ffffff', 0.14);

/** The skeleton that has taken her arm, without its limbs. */
function friend(own, how) {
  own('M-54 40H56C72 100 72 160 62 206H-48C-58 160 -64 100 -54 40Z', '#1c8cc4', {shadow: 9});
  own('M0 76L-38 52V102ZM0 76L38 52V102Z', '#ff3c50', {shadow: 5, holes: true});
  skull(own.in({at: [0, -46], size: 0.9, turn: 0.08}), {jaw: 24, anger: how.strikes ? 0.9 : 0}, how);
}

/** She closes her umbrella, and stabs with it. Evolved, the skeleton boxes beside her. */
function striking(cut, how) {
  const own = bodyOnLegs(cut, {tone: HAIR, shoe: PINK}, how);
  if (how.isEvolved) {
    const dead = own.in({at: [60, -10]});
    friend(dead, how);
    bone(dead, [40, 60, 100, 40, 176, -60], 30);
    boneHand(dead, {at: [186, -74], turn: 1, size: 1.2});
  }
  const her = own.in({at: [how.isEvolved ? -60 : 0, 0]});
  coat(her.in({size: 0.86, at: [0, 14]}));
  head(her.in({at: [0, -74], size: how.isEvolved ? 0.96 : 1.1}), how);
  closedUmbrella(own.in({at: [130, 40], turn: -0.06, size: 1.2}));
  arm(her, [-50, 70, 10, 130, how.isEvolved ? 160 : 100, 58], {sleeve: LIGHT, skin: SKIN, wide: 50, holds: 1.5});
}

function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: HAIR, shoe: PINK}, how);
  if (how.isEvolved) {
    const dead = own.in({at: [-140, 10], turn: -0.9});
    bone(dead, [-40, 70, -110, 60, -120, 0], 26);
    boneHand(dead, {at: [-122, -14], turn: -0.1});
    friend(dead, how);
  } else arm(own, [-50, 60, -110, 60, -150, 0], {sleeve: blend(COAT, '#1c0848', 0.3), skin: SKIN});
  coat(own.in({size: 0.86, at: [0, 14]}));
  head(own.in({at: [0, -74], size: 1.1}), how);
  brokenUmbrella(own.in({at: [192, 10], turn: 0.4, size: 0.9}));
  arm(own, [50, 70, 100, 90, 156, 50], {sleeve: LIGHT, skin: SKIN, wide: 50, holds: 0.4});
}

export default fighter((cut, how) => {
  if (how.strikes) return striking(cut, how);
  if (how.isHurt) return falling(cut, how);
  const own = cut.in(how.isEvolved ? {at: [10, 24], size: 0.9} : {at: [-40, 0]});
  if (how.isEvolved) {
    umbrella(own.in({at: [4, -140], size: 1.1}));
    boot(own, {at: [-130, 240], tone: PINK});
    boot(own, {at: [-60, 240], tone: PINK});
    coat(own.in({at: [-90, 0]}));
    bone(own, [86, 180, 80, 214], 30);
    bone(own, [136, 180, 140, 214], 30);
    boot(own, {at: [78, 240], tone: '#1c8cc4', size: 0.66});
    boot(own, {at: [138, 240], tone: '#1c8cc4', size: 0.66});
    bone(own, [146, 80, 206, 100, 212, 40], 26);
    boneHand(own, {at: [214, 26], turn: 0.2});
    friend(own.in({at: [104, 0]}), how);
    head(own.in({at: [-92, -40], size: 0.92, turn: -0.04}), how);
    limb(own, [-50, 70, -10, 130, 20, 110], [48, 46, 40], LIGHT);
    fist(own, {at: [24, 90], turn: -1, skin: SKIN});
    return;
  }
  boot(own, {at: [-104, 226], tone: PINK, turn: 0.3});
  boot(own, {at: [20, 240], tone: PINK});
  coat(own.in({at: [-40, 0], turn: 0.08}));
  umbrella(own.in({at: [124, 76], turn: 1.36}));
  head(own.in({at: [-30, -74], turn: 0.08, size: 1.16}), how);
  limb(own, [-80, 70, -70, 140, 10, 120], [52, 50, 42], LIGHT);
  fist(own, {at: [30, 112], turn: -0.2, skin: SKIN, size: 1.05});
});
