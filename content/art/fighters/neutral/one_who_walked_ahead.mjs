// One Who Walked Ahead: he doesn't stop for opponents, he steps over them. Evolved, he has arrived, and it is bright there.
import {fighter} from '../kit.mjs';
import {blend, cheeks, eyes, line, mouth, nose, of, rect} from '../parts.mjs';
import {arm, leg} from './limbs.mjs';

const SKIN = '#a8603c';
const COAT = '#d8343c';
const PACK = '#f0782c';
const HAT = '#8a5034';
const SCARF = '#ffd02c';
const WHITE = '#ffffff';

function head(own, {isEvolved, isHurt}) {
  of(own, 'beard');
  own('M-100 -50C-130 0 -120 60 -84 76L-50 -40Z', WHITE, {shadow: 8});
  of(own, 'skin');
  own('M-86 -50C-86 -90 100 -90 102 -50C108 50 60 84 8 84C-52 84 -92 40 -86 -50Z', SKIN, {shadow: 9});
  cheeks(own, [[-50, 26], [84, 22]]); // prettier-ignore
  mouth(own, {at: [24, 60], size: isEvolved ? 0.8 : 0.5, kind: isEvolved ? 'laughs' : 'oh'}, {isHurt});
  const look = isEvolved ? {anger: 0} : {anger: null, lids: 0.36, skin: blend(SKIN, '#3a1450', 0.4)};
  eyes(own, {at: [[-20, -18], [62, -22]], r: [35, 32], ...look, brow: WHITE}, {isHurt}); // prettier-ignore
  of(own, 'beard');
  own(line([26, 34, -20, 34, -74, 66], 30, 40, 8), WHITE, {shadow: 7});
  own(line([26, 34, 72, 32, 120, 58], 30, 40, 8), WHITE, {shadow: 7});
  nose(own, [28, 16], [38, 26], SKIN);
  const hat = own.in({at: [0, -22], turn: isEvolved ? -0.1 : 0.04});
  of(own, 'hat');
  hat('M-80 -60C-80 -160 -40 -166 10 -150C60 -166 96 -150 94 -60Z', HAT, {shadow: 9});
  hat(line([-82, -66, 8, -76, 96, -66], 34, 34, 34), SCARF, {shadow: 6});
  hat('M-156 -40C-100 -70 120 -76 170 -46C160 -14 110 -22 70 -28C10 -36 -80 -20 -116 -16C-140 -12 -160 -24 -156 -40Z', HAT, {shadow: 10}); // prettier-ignore
}

function pack(own) {
  of(own, 'paper');
  own(rect(-80, -90, 160, 190, 40), PACK, {shadow: 11});
  own(rect(-86, -96, 172, 80, 34), blend(PACK, '#7a1c3c', 0.3), {shadow: 8});
  own(line([-84, -124, 84, -124], 66, 66), '#2cb0b8', {shadow: 9});
}

function lantern(own) {
  of(own, 'paper');
  own(line([-30, -50, 0, -90, 30, -50], 12, 14, 12), HAT, {shadow: 6});
  of(own, 'glow');
  own(rect(-42, -50, 84, 96, 14), '#ffe04a', {shadow: 9});
  own('M2 -34C24 -6 26 26 0 30C-26 26 -22 -6 2 -34Z', '#fffbe0', {shadow: 3});
  of(own, 'paper');
  own(rect(-54, -64, 108, 26, 10), HAT, {shadow: 7});
  own(rect(-54, 36, 108, 26, 10), HAT, {shadow: 7});
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  const legs = {tone: '#3c3478', shoe: '#5a78d8', wide: 46};
  const arms = {sleeve: COAT, skin: SKIN, wide: 50, size: 1.1};
  pack(cut.in({at: [-104, 60], turn: -0.14, size: 0.92}));
  leg(cut, [-30, 140, -56, 168], {...legs, size: 1.4});
  if (isEvolved) leg(cut, [40, 140, 60, 168], {...legs, size: 1.4});
  of(cut, 'cloth');
  cut('M-70 40C-90 100 -96 130 -90 160H90C96 130 90 90 80 40Z', COAT, {shadow: 11});
  if (!isEvolved) leg(cut, [30, 140, 90, 120, 120, 130], {...legs, size: 1.8, turn: -0.7});
  head(cut.in({at: [10, -70]}), how);
  of(cut, 'paper');
  cut(line([-74, 30, 10, 56, 90, 26], 40, 46, 40), SCARF, {shadow: 9});
  if (isEvolved) {
    lantern(cut.in({at: [206, 66]}));
    arm(cut, [70, 80, 140, 70, 180, 10], {...arms, size: 1});
  } else {
    arm(cut, [-60, 80, -70, 130, -10, 130], arms);
  }
});
