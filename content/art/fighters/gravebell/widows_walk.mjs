// Widow's Walk: against every storm, she holds her lantern into her opponent's face. Evolved, her ghost is back.
import {bodyOnLegs} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, many} from '../kit.mjs';
import {arm, boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#b46838';
const person = faceOf(SKIN);
const HAIR = '#fbf6ff';
const RED = '#ff3c34';
const BLUE = '#2c6cf0';
const GHOST = '#4ce4bc';

/** It hangs from 0, 0. */
function lantern(own) {
  own('M-62 44L0 -10L62 44Z', '#443078', {shadow: 6});
  own('M-50 44H50L58 140H-58Z', '#ffe05c', {shadow: 8});
  own(circle(0, 94, 26, 34), '#fffdea', flat);
  own('M-68 134H68V158H-68Z', '#443078', {shadow: 6});
}

/** White curls at both sides of her face. They end above her chin. */
const curls = (own) => {
  for (const [x, y, r] of [[-116, -14, 25], [-124, 20, 24], [-108, 50, 24], [-80, -30, 32], [-84, 10, 32], [-78, 44, 24], [126, -16, 24], [134, 18, 23], [116, 48, 23], [94, -32, 30], [98, 8, 31], [90, 42, 23]]) own(circle(x, y, r), HAIR, {shadow: 5}); // prettier-ignore
};

function head(own, {isEvolved, isHurt}) {
  own(line([6, 60, 2, 120], 54, 60), SKIN, {shadow: 6}); // the neck
  curls(own);
  own('M-72 -34C-68 -80 80 -82 90 -34C98 34 64 84 14 86C-44 84 -80 30 -72 -34Z', SKIN, {shadow: 8});
  person.cheeks(own, [-44, 24, 76, 20]);
  person.mouth(own, {at: [22, 52], size: 0.84, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  person.eyes(own, {at: [-22, -14, 54, -18], r: [31, 28], anger: isEvolved ? -0.3 : 0.7, brow: HAIR}, {isHurt});
  person.nose(own, [20, 14], [19, 15]);
  for (const [x, y, r] of [[-64, -56, 24], [-30, -68, 24], [6, -72, 24], [42, -70, 24], [78, -58, 24]]) own(circle(x, y, r), HAIR, {shadow: 5}); // prettier-ignore
  own('M-96 -58C-110 -180 124 -184 110 -66C60 -96 -40 -94 -96 -58Z', GOLD, {shadow: 9});
  own(
    many(4, (i) => circle(-56 + i * 42, -102 - Math.sin((i * Math.PI) / 3) * 14, 14)),
    RED,
    {shadow: 3},
  );
}

function sailor(own, {isHurt}) {
  own('M-80 250C-116 -204 116 -204 84 250Z', GHOST, {shadow: 10});
  mouth(own, {at: [-4, 46], size: 0.8}, {isHurt});
  eyes(own, {at: [-36, -12, 34, -14], r: [28, 28], anger: -0.4, brow: '#0c8c7c'}, {isHurt});
  own(line([-70, -56, 0, -76, 72, -56], 30, 34, 30), BLUE, {shadow: 6});
  own('M-64 -66C-60 -130 60 -130 66 -66C30 -84 -30 -84 -64 -66Z', '#fffaff', {shadow: 6});
}

const LIGHT = blend(BLUE, '#ffffff', 0.14);
const SHOE = '#8444e0';

const gown = (own) => {
  own('M-66 24H66C96 90 110 150 118 210C60 224 -60 224 -118 210C-110 150 -96 90 -66 24Z', BLUE, {shadow: 10});
  own('M-111 168C-60 184 60 184 111 168L118 210C60 224 -60 224 -118 210Z', RED, {shadow: 5});
  for (const y of [84, 122]) own(circle(-22, y, 12) + circle(34, y, 12), GOLD, {shadow: 3});
};
const collar = (own) => {
  own(line([-58, 26, 4, 48, 64, 22], 30, 34, 30), RED, {shadow: 7});
};
/** Her scarf in the wind. */
const scarf = (own) => {
  own('M-30 20C-80 -10 -110 36 -166 0C-158 50 -176 70 -186 100C-130 130 -80 90 -30 70Z', RED, {shadow: 9});
};

/** The lantern swings into a face. Evolved, her ghost flies ahead. If she is hurt, the lantern lands on her. */
function acting(cut, how) {
  const {strikes, isEvolved} = how;
  const own = bodyOnLegs(cut, {tone: '#fff4e4', shoe: SHOE}, how);
  if (isEvolved) sailor(own.in(strikes ? {at: [160, -170], turn: 1.2} : {at: [-150, 0], turn: -0.5}), how);
  else scarf(own.in({turn: strikes ? 0.1 : -0.4, size: 1.1}));
  if (!strikes || !isEvolved)
    arm(own, [-50, 60, -120, 60, -170, 10], {sleeve: blend(BLUE, '#1c0848', 0.3), skin: SKIN, open: true});
  gown(own.in({size: 0.86, at: [0, 14]}));
  head(own.in({at: [4, -82], size: 1.06}), how);
  collar(own);
  if (strikes) {
    lantern(own.in({at: [190, 30], turn: -1.5, size: 1.15}));
    arm(own, [-40, 66, 30, 130, 160, 40], {sleeve: LIGHT, skin: SKIN, wide: 52});
    return;
  }
  lantern(own.in({at: [0, -330], turn: -0.1}));
  arm(own, [56, 66, 140, 60, 170, -20], {sleeve: LIGHT, skin: SKIN, wide: 52, open: true});
}

export default fighter((own, how) => {
  const {isEvolved} = how;
  if (how.strikes || how.isHurt) return acting(own, how);
  if (isEvolved) sailor(own.in({at: [-180, -8], turn: -0.08}), how);
  const her = own.in({at: [isEvolved ? -8 : -20, 0]});
  if (!isEvolved) scarf(her);
  boot(her, {at: [-70, 240], tone: SHOE});
  boot(her, {at: [36, 240], tone: SHOE});
  gown(her);
  head(her.in({at: [4, -82], turn: isEvolved ? -0.08 : 0.06, size: 1.1}), how);
  collar(her);
  if (!isEvolved) lantern(her.in({at: [172, 16], turn: -0.12}));
  limb(her, isEvolved ? [56, 66, 150, 40, 176, -50] : [56, 70, 110, 86, 158, 26], [52, 48, 40], LIGHT);
  if (isEvolved) lantern(her.in({at: [190, -70], turn: -0.2, size: 1.1}));
  fist(her, {at: isEvolved ? [184, -72] : [172, 10], turn: isEvolved ? -1.3 : -0.6, skin: SKIN});
  limb(her, [-60, 66, -100, 130, -50, 150], [52, 48, 42], LIGHT);
  if (isEvolved) palm(her, {at: [-112, 132], turn: -0.9, skin: SKIN});
  else fist(her, {at: [-34, 150], turn: -0.1, skin: SKIN});
});
