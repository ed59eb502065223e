// Banner Recruit: he charges with his lunch on the spear. Evolved, his plate is a shield,
// and the tablecloth is his banner.
import {legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {recruitsHead} from './recruit.mjs';

const SKIN = '#ffc09c';
const RED = '#e2303c';
const YELLOW = '#ffc42e';
const WHITE = '#fffaf0';

function spear(own) {
  own(line([-130, 0, 120, 0], 20, 20), '#b06a3c', {shadow: 6});
  own(line([40, -54, 54, 0, 40, 56], 50, 56, 50), '#d8402c', {shadow: 7});
  own(circle(104, 0, 32, 50), GOLD, {shadow: 6});
  own('M126 -32L206 0L126 32Z', '#c8d0f4', {shadow: 7});
}

function tablecloth(own) {
  own(line([0, 150, 0, -130], 18, 18), '#b06a3c', {shadow: 6});
  own('M0 -124C-40 -146 -80 -100 -136 -124V-12C-80 10 -40 -34 0 -12Z', WHITE, {shadow: 8});
  own('M0 -124C-22 -134 -46 -126 -68 -118V-64C-46 -70 -22 -78 0 -68ZM-68 -64C-90 -56 -112 -56 -136 -68V-12C-112 0 -90 -2 -68 -10Z', RED, flat); // prettier-ignore
}

function plate(own) {
  own(circle(0, 0, 84, 90), WHITE, {shadow: 9});
  own(circle(4, 0, 56, 62), '#c4d4f8', {shadow: 4});
  own(circle(10, 0, 50, 56), WHITE, flat);
}

const LEGS = {tone: YELLOW, shoe: '#a84a38', lean: 0.3};
const RUNS = {rear: [-30, 150, -80, 176, -104, 182], front: [30, 150, 66, 170, 66, 186], turns: [0.5, 0]};

function body(own, kind, how) {
  own('M-76 50C-40 20 50 20 80 50C104 100 100 150 90 184C30 200 -40 198 -88 184C-100 140 -100 100 -76 50Z', RED, {shadow: 11}); // prettier-ignore
  recruitsHead(own.in({at: [0, -66], size: 1.42}), kind, how);
}

function charges(own, how) {
  const {strikes} = how;
  legs(own, LEGS, how, RUNS);
  body(own, strikes ? 'roars' : 'smirks', how);
  const hand = strikes ? [104, 84] : [164, 84];
  const way = strikes ? [-70, 80, 0, 140, 86, 88] : [64, 84, 110, 136, 152, 98];
  limb(own, way, [52, 48, 42], blend(YELLOW, '#ffffff', 0.1));
  spear(own.in(strikes ? {at: [214, 22], turn: -0.5, size: 1.1} : {at: [186, 30], turn: -1.2, size: 0.94}));
  fist(own, {at: hand, turn: -0.5, skin: SKIN});
}

function hasBanner(own, how) {
  const {strikes} = how;
  legs(own, LEGS, how, RUNS);
  limb(own, [-60, 70, -120, 80, -150, 40], [50, 46, 40], YELLOW);
  tablecloth(own.in({at: [-160, -10], turn: strikes ? -0.7 : -0.14}));
  fist(own, {at: [-156, 34], turn: -1.6, skin: SKIN});
  body(own, 'roars', how);
  const hand = strikes ? [210, 70] : [130, 120];
  limb(own, [70, 80, 110, strikes ? 90 : 120, ...hand], [52, 48, 42], YELLOW);
  plate(own.in({at: [hand[0] + 12, hand[1] + 4], size: strikes ? 1.3 : 1}));
}

function falls(own, how) {
  (how.isEvolved ? plate : spear)(own.in({at: [206, -60], turn: -1.1}));
  raisedArms(own, {sleeve: YELLOW, skin: SKIN});
  legs(own, LEGS, how);
  body(own, 'wails', how);
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const own = cut.in(
    strikes ? {turn: 0.3, at: [isEvolved ? -40 : -90, 0]} : {turn: isEvolved ? 0 : 0.12, at: [-20, 0]},
  );
  (isHurt ? falls : isEvolved ? hasBanner : charges)(own, how);
});
