// Banner Recruit: he charges with a sausage fork for a spear. Evolved, his plate is a shield,
// and the tablecloth is his banner.
import {legs, raisedArms} from '../acting.mjs';
import {onto} from '../../leader_heads/faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, many} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {recruitsHead, SKIN} from './recruit.mjs';

const RED = '#e2303c';
const YELLOW = '#ffc42e';
const WHITE = '#fffaf0';

/** A long fork with a sausage. */
function spear(own) {
  own(line([-130, 0, 116, 0], 18, 18), '#b06a3c', {shadow: 6});
  own(line([110, 0, 140, 0], 16, 14) + line([200, -24, 146, -24, 134, 0, 146, 24, 200, 24], 7, 12, 13, 12, 7), '#d4dcf8', {shadow: 6}); // prettier-ignore
  own(line([164, -62, 180, 0, 164, 62], 38, 44, 38), '#d8502c', {shadow: 8});
  brush(own)(line([176, -50, 190, 0, 178, 46], 5, 8, 5), '#ffd0a0', 3, 0.8);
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

const LEGS = {tone: '#f4ecff', shoe: '#5c3050', lean: 0.3, size: 0.9, wide: 46};
const RUNS = {rear: [-24, 140, -74, 172, -104, 192], front: [26, 140, 64, 164, 62, 195], turns: [0.5, 0]};

function body(own, kind, how) {
  own(line([4, 0, 6, 44], 46, 50), blend(SKIN, '#a83c2c', 0.25), {shadow: 4}); // his neck
  const coat = 'M-58 44C-40 22 50 22 70 44C82 80 78 120 84 164C40 178 -30 178 -72 164C-62 120 -70 80 -58 44Z';
  own(coat, RED, {shadow: 10});
  onto(own, coat)(line([16, 40, 18, 180], 5, 5), '#7c1030', 0.7, 2);
  own(line([-72, 132, 6, 142, 84, 132], 17, 18, 17), WHITE, {shadow: 4});
  own(many(2, (i) => circle(-4, 74 + i * 32, 8) + circle(42, 74 + i * 32, 8)) + circle(20, 141, 13), GOLD, {shadow: 4});
  own(line([-38, 38, 10, 50, 56, 36], 22, 24, 22), YELLOW, {shadow: 5}); // the collar
  recruitsHead(own.in({at: [4, -72], size: 1.04}), kind, how);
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
