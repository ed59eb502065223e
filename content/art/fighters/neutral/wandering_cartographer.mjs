// Wandering Cartographer: she swings her map like a bat. Evolved, it carries her over land that isn't drawn yet.
import {legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, line} from '../kit.mjs';
import {arm, leg} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#b86a3c';
const person = faceOf(SKIN);
const HAIR = '#ffc02c';
const DRESS = '#14a8a0';
const STRAW = '#ffe6a0';
const RED = '#e8343c';
const PAPER = '#fff4dc';

function head(own, {isEvolved, strikes, isHurt}) {
  for (const [x, y, r] of [
    [-112, 50, 40],
    [126, 44, 38],
    [-128, -6, 46],
    [138, -12, 44],
  ])
    own(circle(x, y, r), HAIR, {shadow: 9});
  own('M-108 -30C-100 -90 110 -90 118 -30C126 50 76 96 10 96C-66 96 -116 40 -108 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-66, 36, 92, 32]);
  person.mouth(
    own,
    {at: [20, 60], size: isEvolved ? 0.9 : 0.7, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'},
    {isHurt},
  );
  person.eyes(
    own,
    {at: [-28, -8, 58, -12], r: [36, 33], anger: isEvolved ? 0 : 0.8, brow: '#a8581c', iris: '#14a8a0'},
    {isHurt},
  );
  person.nose(own, [20, 22], [19, 15]);
  own('M-80 -60C-90 -150 90 -156 92 -64Z', STRAW, {shadow: 9});
  own(line([-84, -66, 8, -84, 96, -68], 30, 34, 30), DRESS, {shadow: 6});
  own('M-160 -36C-110 -80 120 -88 172 -44C180 -26 160 -22 140 -28C60 -60 -50 -56 -130 -20C-152 -14 -170 -22 -160 -36Z', STRAW, {shadow: 9}); // prettier-ignore
  own('M60 -80C70 -130 110 -160 150 -160C150 -120 120 -84 74 -66Z', RED, {shadow: 7});
}

/** The rolled map, from the hands up. */
function roll(own) {
  own('M-38 30L-52 -200H52L38 30Z', PAPER, {shadow: 11});
  own(circle(0, -200, 52, 22), '#e8c890', {shadow: 5});
  own(circle(0, -200, 26, 10), '#a8683c', {shadow: 0});
  own(line([-48, -96, 0, -86, 48, -96], 34, 34), RED, {shadow: 5});
}

function flyingMap(own) {
  own('M-230 20C-160 -50 -90 -30 -10 0C80 34 150 20 226 -40C240 10 220 50 190 70C110 110 40 90 -40 64C-110 40 -160 50 -210 90C-226 70 -236 44 -230 20Z', PAPER, {shadow: 12}); // prettier-ignore
  for (const [x, y, turn] of [
    [-160, 26, -0.3],
    [-80, 22, 0.2],
    [100, 64, 0],
    [176, 34, -0.5],
  ])
    own(line([-24, 0, 24, 0], 18, 18), RED, {at: [x, y], turn, shadow: 0});
}

/** The flag with which she marks new land, from her hand up. */
function marker(own) {
  own(line([0, 30, 0, -110], 24, 24), RED, {shadow: 7});
  own('M-18 -98H18L0 -144Z', STRAW, {shadow: 5});
}

const dress = (own) => {
  own('M-60 30C-70 100 -110 140 -120 170C-60 196 70 196 120 170C110 130 80 100 70 30Z', DRESS, {shadow: 11});
  own(line([-52, 44, 6, 64, 66, 44], 26, 30, 26), HAIR, {shadow: 6});
};

const LEGS = {tone: blend(DRESS, '#1c0c50', 0.45), shoe: '#a8482c'};
const ARMS = {sleeve: DRESS, skin: SKIN};

function flies(cut, how) {
  const {strikes} = how;
  flyingMap(cut.in({at: [0, 150], turn: strikes ? 0.2 : 0}));
  const own = cut.in(strikes ? {at: [-60, -40], turn: 0.2, size: 0.92} : {at: [0, -40], size: 0.88});
  leg(own, [-40, 140, -84, 190], LEGS);
  leg(own, [40, 140, 74, 190], LEGS);
  arm(own, [-50, 60, -120, 60, -170, 10], {...ARMS, open: true});
  dress(own);
  head(own.in({at: [10, -74]}), how);
  marker(own.in(strikes ? {at: [176, 60], turn: 1.3, size: 1.5} : {at: [160, 30], turn: 0.34}));
  if (strikes) arm(own, [60, 70, 120, 100, 160, 60], ARMS);
  else arm(own, [60, 70, 120, 90, 160, 40], {...ARMS, holds: 0.34});
}

function swings(cut, how) {
  const own = cut.in({at: [-90, 0], turn: 0.2});
  legs(cut.in({at: [-80, 0]}), LEGS, how);
  dress(own);
  head(own.in({at: [10, -74]}), how);
  roll(own.in({at: [150, 20], turn: 1.05, size: 1.2}));
  arm(own, [-50, 70, 20, 120, 110, 50], ARMS);
  arm(own, [60, 70, 130, 80, 160, 16], ARMS);
}

function falls(cut, how) {
  roll(cut.in({at: [186, -20], turn: 0.5, size: 0.8}));
  legs(cut, LEGS, how);
  raisedArms(cut, ARMS);
  dress(cut);
  head(cut.in({at: [10, -74]}), how);
}

export const draw = (cut, how) => {
  if (how.isHurt) return falls(cut, how);
  if (how.isEvolved) return flies(cut, how);
  if (how.strikes) return swings(cut, how);
  legs(cut, LEGS, how, {rear: [-40, 140, -84, 190], front: [40, 140, 74, 166], turns: [0, -0.4]});
  roll(cut.in({at: [-150, 30], turn: -0.35}));
  arm(cut, [-50, 60, -110, 90, -140, 50], ARMS);
  dress(cut);
  head(cut.in({at: [10, -74]}), how);
  arm(cut, [60, 70, 20, 120, -90, 74], ARMS);
};
export default fighter(draw);
