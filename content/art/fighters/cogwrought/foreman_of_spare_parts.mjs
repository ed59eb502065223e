// Foreman of Spare Parts: he shows whom to attack, with an arm that he had left over. Evolved, all spare arms join in.
import {leaning, legs, poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, fighter, rect} from '../kit.mjs';
import {arm, limb, pointingHand} from '../limbs.mjs';
import {tin} from '../materials.mjs';
import {BRICK, TEAL, THREAD} from './things.mjs';

const TIN = '#a8ccf4';
const STEEL = blend(TIN, '#2c3c8c', 0.4);
const YELLOW = '#ffc41c';
const VEST = '#ff7a1c';
const GLOVE = '#ffffff';

function head(own, {isEvolved, isHurt}) {
  own(rect(-136, -30, 40, 64, 14) + rect(104, -30, 40, 64, 14), YELLOW, {shadow: 8});
  tin(own, 'M-108 -80H116C124 -20 122 50 104 100C50 116 -40 116 -96 100C-116 50 -118 -20 -108 -80Z', TIN, 12);
  mouth(own, {at: [18, 72], size: 0.84, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(own, {kind: 'lamp', iris: '#ffc03c', at: [-38, -26, 62, -30], r: [42, 38], anger: 0.8, brow: THREAD}, {isHurt});
  own('M14 14C50 4 96 16 130 60C90 64 50 56 14 42C-24 58 -66 64 -104 58C-74 16 -24 4 14 14Z', '#8a3c1c', {shadow: 9});
  own('M-118 -64C-124 -180 130 -186 126 -68Z', YELLOW, {shadow: 10});
  own(rect(-14, -156, 36, 90, 12), '#ffe478', {shadow: 5});
  limb(own, [-134, -64, 0, -76, 142, -66], [28, 32, 28], YELLOW);
}

function body(own) {
  own('M-72 20C-90 80 -84 150 -76 170H78C86 150 92 80 74 20Z', VEST, {shadow: 12});
  own('M-26 20H34L24 170H-16Z', TIN, {shadow: 5});
}

const ARMS = {sleeve: STEEL, skin: GLOVE, wide: 42, size: 1.1};

/** The ends of his own arms, and the spare one. */
const SHOWS = {
  stands: {rear: [-130, 90, -90, 140], spare: [96, 130, 200, 70]},
  strikes: {rear: [-140, 60, -170, 0], spare: [96, 130, 170, 20, 240, 30]},
  falls: {rear: [-140, 40, -180, -20], spare: [96, 110, 150, 40, 190, 30]},
};
/** His spare arm points at the opponent, or slaps them. */
function shows(own, how) {
  const {rear, spare} = poseOf(SHOWS, how);
  arm(own, [-60, 60, ...rear], ARMS);
  body(own);
  head(own.in({at: [0, -74], turn: 0.04}), how);
  const skin = '#ffd04a';
  if (how.strikes) arm(own, spare, {sleeve: BRICK, skin, wide: 62, size: 1.9, open: true});
  else {
    limb(own, spare, [62, 50], BRICK);
    const [x, y] = spare.slice(-2);
    pointingHand(own, {at: [x + 14, y - 8], turn: -0.5, size: 1.1, skin});
  }
  arm(own, [56, 70, 60, 140, 100, 140], ARMS);
}

/** The ends of four arms, from above. */
const HITS = {
  stands: {
    spare: [-140, 30, -158, -60],
    other: [140, 30, 162, -60],
    rear: [-110, 120, -148, 110],
    front: [110, 120, 150, 110],
  },
  strikes: {
    spare: [100, -80, 200, -120],
    other: [170, 0, 256, -40],
    rear: [60, 170, 180, 160],
    front: [170, 90, 250, 70],
  },
  falls: {
    spare: [-130, 0, -170, -80],
    other: [150, 30, 190, -70],
    rear: [-120, 130, -190, 100],
    front: [130, 120, 210, 60],
  },
};
function hits(own, how) {
  const {spare, other, rear, front} = poseOf(HITS, how);
  const look = {wide: 46, size: how.strikes ? 1.4 : 1.15, open: !how.strikes};
  arm(own, [-60, 60, ...spare], {...look, sleeve: BRICK, skin: '#ffd04a'});
  arm(own, [60, 60, ...other], {...look, sleeve: '#8a44d8', skin: '#5ac88a', flip: -1});
  arm(own, [-60, 90, ...rear], {...ARMS, sleeve: TEAL});
  arm(own, [60, 90, ...front], {...ARMS, sleeve: '#2f62d8'});
  body(own);
  head(own.in({at: [0, -74]}), how);
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const cut = all.in({at: [strikes ? -80 : isEvolved ? 0 : -50, 0]});
  legs(cut, {tone: STEEL, shoe: THREAD, wide: 46}, how);
  (isEvolved ? hits : shows)(strikes ? leaning(cut, 0.3) : cut, how);
});
