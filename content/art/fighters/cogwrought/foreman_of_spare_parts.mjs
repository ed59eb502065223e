// Foreman of Spare Parts: he shows whom to attack, with an arm that he had left over. Evolved, all spare arms join in.
import {pointingHand} from '../hands.mjs';
import {fighter} from '../kit.mjs';
import {arm, leg} from '../neutral/limbs.mjs';
import {blend, eyes, limb, mouth, of, rect} from '../parts.mjs';
import {BRICK, TEAL, THREAD} from './things.mjs';

const TIN = '#a8ccf4';
const STEEL = blend(TIN, '#2c3c8c', 0.4);
const YELLOW = '#ffc41c';
const VEST = '#ff7a1c';
const GLOVE = '#ffffff';

function head(own, {isEvolved, isHurt}) {
  of(own, 'paper');
  own(rect(-136, -30, 40, 64, 14) + rect(104, -30, 40, 64, 14), YELLOW, {shadow: 8});
  own('M-108 -80H116C124 -20 122 50 104 100C50 116 -40 116 -96 100C-116 50 -118 -20 -108 -80Z', TIN, {shadow: 12});
  mouth(own, {at: [18, 72], size: 0.84, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(
    own,
    {
      at: [
        [-38, -26],
        [62, -30],
      ],
      r: [42, 38],
      anger: 0.8,
      brow: THREAD,
    },
    {isHurt},
  );
  of(own, 'hair');
  own('M14 14C50 4 96 16 130 60C90 64 50 56 14 42C-24 58 -66 64 -104 58C-74 16 -24 4 14 14Z', '#8a3c1c', {shadow: 9});
  of(own, 'paper');
  own('M-118 -64C-124 -180 130 -186 126 -68Z', YELLOW, {shadow: 10});
  own(rect(-14, -156, 36, 90, 12), '#ffe478', {shadow: 5});
  limb(own, [-134, -64, 0, -76, 142, -66], [28, 32, 28], YELLOW, 'paper');
}

function body(own) {
  of(own, 'paper');
  own('M-72 20C-90 80 -84 150 -76 170H78C86 150 92 80 74 20Z', VEST, {shadow: 12});
  own('M-26 20H34L24 170H-16Z', TIN, {shadow: 5});
}

export default fighter((cut, how) => {
  const legs = {tone: STEEL, shoe: THREAD, wide: 46};
  const arms = {sleeve: STEEL, skin: GLOVE, wide: 42, size: 1.1};
  if (how.isEvolved) {
    const spare = {wide: 46, size: 1.15, open: true};
    arm(cut, [-60, 60, -140, 30, -158, -60], {...spare, sleeve: BRICK, skin: '#ffc49c'});
    arm(cut, [60, 60, 140, 30, 162, -60], {...spare, sleeve: '#8a44d8', skin: '#b8683c', flip: -1});
    arm(cut, [-60, 90, -110, 120, -148, 110], {...arms, sleeve: TEAL});
    arm(cut, [60, 90, 110, 120, 150, 110], {...arms, sleeve: '#2f62d8'});
    leg(cut, [-36, 150, -50, 190], legs);
    leg(cut, [36, 150, 50, 190], legs);
    body(cut);
    head(cut.in({at: [0, -74]}), how);
    return;
  }
  const own = cut.in({at: [-50, 0]});
  leg(own, [-36, 150, -50, 190], legs);
  leg(own, [36, 150, 60, 190], legs);
  arm(own, [-60, 60, -130, 90, -90, 140], arms);
  body(own);
  head(own.in({at: [0, -74], turn: 0.04}), how);
  limb(own, [96, 130, 200, 70], [62, 50], BRICK);
  pointingHand(own.in({at: [214, 62], turn: -0.5}), {at: [0, 0], size: 1.1, skin: '#ffc49c'});
  arm(own, [56, 70, 60, 140, 100, 140], arms);
});
