// Gatehouse Heron: the barrier is down, and the barrier is its leg. Evolved, it takes a visitor home: they ride
// on its back, and it carries their suitcase.
import {eyes, onHead} from '../faces.mjs';
import {blend, circle, fighter, GOLD, line, many} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const WHITE = '#f2f6ff';
const BLUE = '#3a6ae0';
const NAVY = '#243078';
const BILL = '#ff9a2a';
const RED = '#e8343c';
const SKIN = '#ffc090';
const visitorsFace = faceOf(SKIN, {hasLashes: false});

function barrier(own) {
  own(line([-20, 0, 200, 0], 44, 44), '#ffffff', {shadow: 9});
  own(
    many(3, (i) => `M${10 + i * 68} -22H${44 + i * 68}L${30 + i * 68} 22H${-4 + i * 68}Z`),
    RED,
    {shadow: 0},
  );
}

/** Where the visitor sits on its back. */
const SEAT = {at: [-164, 12], turn: -0.16, size: 0.94};
/** They enjoy the ride. */
function visitor(own, how = {}) {
  limb(own, [20, 62, 50, 88, 44, 122], [36, 34, 30], NAVY);
  for (const side of [-1, 1]) limb(own, [side * 36, 30, side * 70, 6, side * 84, -40], [28, 26, 24], RED);
  for (const side of [-1, 1]) own(circle(side * 86, -52, 19), SKIN, {shadow: 5});
  own('M-52 84C-60 -10 60 -10 52 84Z', RED, {shadow: 8});
  own(circle(0, -24, 58, 54), SKIN, {shadow: 7});
  visitorsFace.mouth(own, {at: [8, 2], size: 0.5}, how);
  visitorsFace.eyes(own, {at: [-16, -30, 28, -32], r: [18, 18], anger: null}, how);
  own('M-60 -36C-62 -102 62 -102 60 -36C20 -54 -20 -54 -60 -36Z', '#2f9a5c', {shadow: 5});
}
/** Its handle is at 0, 0. */
function suitcase(own) {
  own(line([-30, 30, -26, 0, 26, 0, 30, 30], 14, 14, 14, 14), '#7a3430', {shadow: 5});
  own('M-66 24H66C74 24 80 30 80 38V106C80 114 74 120 66 120H-66C-74 120 -80 114 -80 106V38C-80 30 -74 24 -66 24Z', '#c8743c', {shadow: 9}); // prettier-ignore
  own('M-52 24H-30V120H-52ZM30 24H52V120H30Z', GOLD, {shadow: 4});
}

function head(own, {isEvolved, strikes, isHurt}) {
  own('M-70 -30C-120 -50 -150 -20 -176 30C-130 16 -100 30 -60 30Z', NAVY, {shadow: 8});
  own('M40 30C110 34 170 60 216 84C150 104 90 100 30 84Z', blend(BILL, '#a01c3c', 0.35), {...(strikes || isHurt ? {at: [0, 10], turn: 0.34} : {}), shadow: 6}); // prettier-ignore
  own(circle(0, 10, 112, 96), WHITE, {shadow: 12});
  own('M56 -16C120 -4 186 30 230 72C160 70 90 70 46 66C30 44 34 0 56 -16Z', BILL, {shadow: 8});
  eyes(
    own,
    {
      kind: 'wild',
      iris: '#f0a02c',
      at: [-30, 2, 56, -8],
      r: [44, 40],
      lids: isEvolved || strikes ? 0 : 0.42,
      skin: '#8ab0f8',
      anger: 0.7,
      brow: NAVY,
    },
    {isHurt},
  );
  const cap = onHead(own, {isHurt});
  cap('M-124 -50C-150 -140 120 -164 130 -62C50 -90 -50 -84 -124 -50Z', BLUE, {shadow: 10});
  cap('M-116 -36C-50 -76 60 -84 130 -54L164 -24C60 -58 -40 -52 -110 -14Z', NAVY, {shadow: 7});
  cap(circle(36, -100, 25), GOLD, {shadow: 5});
}

const foot = (own, x) => {
  own('M-36 0C-30 -28 10 -34 30 -26C60 -20 72 -8 76 0Z', BILL, {at: [x, 240], shadow: 6});
};

const WING = 'M-130 70C-80 20 0 40 10 90C0 140 -60 150 -110 164C-140 184 -170 206 -200 202C-174 160 -150 120 -130 70Z';
const RAISED_WING = 'M-20 130C-110 140 -200 60 -230 -60C-190 -40 -170 -44 -140 -14C-100 -20 -30 10 0 60Z';

function body(own, wing) {
  own('M-150 110C-150 10 -40 -20 40 20C90 50 80 130 20 164C-40 190 -130 184 -180 180C-166 160 -150 140 -150 110Z', WHITE, {shadow: 12}); // prettier-ignore
  limb(own, [0, 90, 16, 20, -10, -40], [120, 104, 96], WHITE);
  own(wing, BLUE, {shadow: 10});
}

/** Its barrier, or the suitcase in its bill, hits somebody. */
function strike(cut, how) {
  limb(cut, [-90, 130, -60, 220], [34, 32], BILL);
  foot(cut, -60);
  const own = cut.in({at: [-70, 0], turn: how.isEvolved ? 0.2 : -0.1});
  body(own, how.isEvolved ? WING : RAISED_WING);
  if (how.isEvolved) visitor(own.in(SEAT));
  if (how.isEvolved) suitcase(cut.in({at: [176, 20], turn: -1.1, size: 1.15}));
  else {
    limb(own, [0, 130, 70, 120], [40, 36], BILL);
    barrier(own.in({at: [80, 120], turn: -0.1, size: 1.3}));
  }
  head(own.in({at: [20, -90], turn: how.isEvolved ? 0 : 0.1}), how);
}

function fall(cut, how) {
  limb(cut, [-40, 130, 40, 190, 130, 190], [34, 32, 32], BILL);
  foot(cut.in({at: [150, 190], turn: -1.3}).in({at: [0, -240]}), 0);
  body(cut, how.isEvolved ? WING : RAISED_WING);
  if (how.isEvolved) visitor(cut.in(SEAT), how);
  limb(cut, [0, 140, 60, 130], [38, 34], BILL);
  if (how.isEvolved) suitcase(cut.in({at: [190, 40], turn: -0.8}));
  else barrier(cut.in({at: [60, 130], turn: -0.8}));
  head(cut.in({at: [-10, -90], turn: -0.1}), how);
}

export const draw = (cut, how) => {
  if (how.isHurt) return fall(cut, how);
  if (how.strikes) return strike(cut, how);
  limb(cut, [-50, 130, -50, 220], [34, 32], BILL);
  foot(cut, -50);
  if (how.isEvolved) {
    limb(cut, [20, 130, 26, 220], [34, 32], BILL);
    foot(cut, 26);
  }
  body(cut, WING);
  if (how.isEvolved) visitor(cut.in(SEAT));
  if (!how.isEvolved) {
    limb(cut, [-10, 140, 40, 176], [38, 34], BILL);
    barrier(cut.in({at: [30, 176], turn: -0.08}));
  }
  head(cut.in({at: [-10, -90], turn: 0.06}), how);
  if (how.isEvolved) suitcase(cut.in({at: [176, 0], turn: 0.1}));
};
export default fighter(draw);
