// Weatherstone Colossus: behind its arms, as behind a wall, its smallest friend is safe. Evolved, it has caught the
// lightning.
import {leaning, poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {circle, fighter, flat, line, polygon, rect, xy} from '../kit.mjs';
import {arm, leg} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const STONE = '#8aa4d8';
const DARK = '#5a72b4';
const MOSS = '#5ac04a';

const rock = (own, numbers, tone = STONE, shadow = 10) => own(polygon(xy(numbers)), tone, {shadow: shadow});

function friend(own, how) {
  const skin = '#ffcf9a';
  const person = faceOf(skin);
  const arms = {sleeve: '#ff7a54', skin, wide: 28, size: 0.56, open: true};
  for (const x of [-20, 20]) leg(own, [x, 80, x, 90, x, 98], {tone: '#3a5cb8', shoe: '#7a4a34', wide: 30, size: 0.5});
  own('M-44 90C-50 30 -30 20 0 20C30 20 50 30 44 90Z', '#ff5a3c', {shadow: 8});
  arm(own, [-32, 46, -62, 40, -70, 8], {...arms, flip: -1});
  arm(own, [32, 46, 62, 40, 70, 8], arms);
  own(circle(0, 0, 44, 40), skin, {shadow: 8});
  own('M-46 -6C-50 -60 50 -60 46 -8C20 -20 -20 -20 -46 -6Z', '#ffd03a', {shadow: 6});
  person.eyes(own, {at: [-8, 4, 22, 2], r: [13, 12], anger: null}, how);
  person.mouth(own, {at: [8, 24], size: 0.24}, how);
}

function head(own, how) {
  const {isEvolved} = how;
  rock(own, [-120, -30, -84, -104, 0, -128, 90, -104, 126, -20, 104, 90, 20, 116, -90, 92], STONE, 12);
  rock(own, [-84, -104, 0, -128, 30, -76, -40, -60], '#b4c8f0', 0);
  own('M-118 -44C-110 -100 -60 -140 0 -140C60 -140 104 -110 116 -60C90 -70 84 -100 50 -96C20 -92 10 -110 -20 -100C-50 -90 -60 -74 -80 -76C-100 -76 -110 -60 -118 -44Z', MOSS, {shadow: 8}); // prettier-ignore
  own('M0 -136C-20 -190 -70 -190 -90 -170C-70 -140 -30 -130 0 -136ZM4 -136C10 -180 50 -200 86 -180C74 -150 40 -132 4 -136Z', MOSS, {shadow: 8}); // prettier-ignore
  cheeks(own, [-66, 36, 100, 32], 24);
  mouth(
    own,
    {at: [22, 64], size: isEvolved ? 1.1 : 0.9, kind: isEvolved ? 'laughs' : how.strikes ? 'roars' : 'smirks'},
    how,
  );
  eyes(own, {at: [-30, -16, 70, -20], r: [38, 36], anger: isEvolved ? 0.6 : 0.3, brow: MOSS, iris: '#c8781c'}, how);
  rock(own, [12, 0, 36, 0, 54, 38, 4, 42], '#a8bce8', 6);
}

/** How far both legs are moved. */
const LEGS = {
  stands: {rear: {}, front: {}},
  strikes: {rear: {at: [-10, 0], turn: 0.2}, front: {at: [40, 0]}},
  falls: {rear: {at: [-20, 20], turn: 0.25}, front: {at: [20, 20], turn: -0.3}},
};
function legs(own, how) {
  const {rear, front} = poseOf(LEGS, how);
  rock(own.in(rear), [-116, 150, -20, 150, -16, 240, -130, 240], DARK);
  rock(own.in(front), [16, 150, 110, 150, 130, 240, 16, 240], DARK);
}

/** A forearm of stones, 270 long. */
function wall(own) {
  own(rect(-140, -44, 280, 88, 18), '#a8bcec', {shadow: 12});
  own(
    line([-130, 0, 130, 0], 8, 8) +
      line([-60, -38, -60, 0], 8, 8) +
      line([40, -38, 40, 0], 8, 8) +
      line([-14, 0, -14, 38], 8, 8) +
      line([88, 0, 88, 38], 8, 8),
    DARK,
    flat,
  );
}

/** The friend, and both forearms. */
const PROTECTS = {
  stands: {friendAt: {at: [116, 20]}, walls: {low: {at: [-30, 150], turn: 0.06}, high: {at: [70, 100], turn: -0.06}}},
  strikes: {
    friendAt: {at: [-150, -44], turn: -0.2},
    walls: {low: {at: [160, 130], turn: 0.1}, high: {at: [190, 40], turn: -0.06}},
  },
  falls: {
    friendAt: {at: [122, 34], turn: 0.2},
    walls: {low: {at: [-230, -36], turn: 1.1, size: 0.8}, high: {at: [230, -36], turn: -1.1, size: 0.8}},
  },
};
/** In a blow, the wall falls on the opponent. */
function protects(own, how) {
  const {friendAt, walls} = poseOf(PROTECTS, how);
  rock(own, [-150, 0, -70, -40, 80, -40, 156, 0, 130, 170, -126, 170], DARK, 12);
  head(own.in({at: [0, -90]}), how);
  if (how.strikes) friend(own.in(friendAt), how);
  rock(own, [-190, 20, -120, -10, -90, 60, -110, 150, -190, 140]);
  rock(own, [190, 20, 120, -10, 90, 60, 110, 150, 190, 140]);
  if (!how.strikes) friend(own.in(friendAt), how);
  wall(own.in(walls.low));
  wall(own.in(walls.high));
}

const lightning = (own) =>
  own('M-210 -280L-90 -270L-150 -170L-80 -176L-250 60L-210 -100L-280 -90Z', '#ffe03a', {shadow: 10});
const trunk = (own) => rock(own, [-150, 0, -70, -40, 80, -40, 156, 0, 130, 170, -126, 170], STONE, 12);

function storms(own, how) {
  const thrower = own.in(how.isHurt ? {at: [-10, 10], turn: -0.3} : {});
  rock(thrower, [-110, 30, -190, 10, -220, -80, -150, -90], DARK);
  lightning(thrower);
  rock(thrower, [-234, -130, -180, -160, -130, -130, -130, -70, -190, -50, -236, -76]);
  trunk(own);
  head(own.in({at: [10, -70]}), how);
  friend(own.in(how.isHurt ? {at: [220, -40], turn: 0.4, size: 1.1} : {at: [210, -38], size: 1.1}), how);
  rock(own, [110, 20, 160, 10, 200, 70, 170, 130, 100, 110], DARK);
  rock(own, [140, 66, 286, 50, 296, 90, 240, 130, 170, 126]);
}

/** The lightning strikes, and its friend cheers on its shoulder. */
function stabs(own, how) {
  rock(own, [-150, 0, -90, -10, -90, 90, -160, 130, -200, 80], DARK);
  trunk(own);
  head(own.in({at: [10, -70]}), how);
  friend(own.in({at: [-166, -66], turn: -0.2, size: 1.05}), how);
  lightning(own.in({at: [384, -120], turn: -1.5, size: 1.1}));
  rock(own, [90, 20, 170, 0, 230, 20, 220, 90, 110, 110], DARK);
  rock(own, [196, -10, 250, -26, 286, 10, 280, 70, 226, 90, 190, 56]);
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const cut = strikes ? all.in({at: [-110, 0]}) : all;
  legs(cut, how);
  const own = strikes ? leaning(cut, 0.24) : cut;
  if (!isEvolved) protects(own, how);
  else if (strikes) stabs(own, how);
  else storms(own, how);
});
