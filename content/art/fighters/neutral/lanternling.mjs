// Lanternling: a lantern that can't wait to fight, although it is no taller than a boot. Evolved, it kicks with the
// boots that it has run after all its life.
import {legs} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, fighter, rect, ring} from '../kit.mjs';
import {fist, leg, limb} from '../limbs.mjs';
import {tin} from '../materials.mjs';

const METAL = '#c4583a';
const DARK = blend(METAL, '#2a0a40', 0.4);
const GLOVE = '#ffd24a';
const RED = '#e8383c';
const LEATHER = '#8a4a9c';

function lantern(own, {isEvolved, isHurt}) {
  own('M-112 -96H112L128 104H-128Z', '#ff9c24', {shadow: 10});
  own('M20 -98C40 -62 108 -50 104 24C100 84 60 102 0 102C-60 102 -106 80 -104 24C-100 -36 -24 -50 20 -98Z', '#fff3b4', {shadow: 6}); // prettier-ignore
  cheeks(own, [-66, 46, 82, 42], 22);
  mouth(own, {at: [16, 62], size: 0.74, kind: isEvolved ? 'roars' : 'laughs'}, {isHurt});
  eyes(own, {kind: 'lamp', at: [-32, -4, 58, -8], r: [40, 37], anger: 0.7, brow: '#8a2c1c', iris: '#ffc42c'}, {isHurt});
  for (const s of [-1, 1]) own(rect(-10, -100, 20, 206, 8), METAL, {at: [s * 118, 0], turn: -s * 0.07, shadow: 6});
  const lid = own.in(isHurt ? {at: [-30, -50], turn: -0.3} : {});
  lid(ring(0, -186, 36, 18), DARK, {shadow: 8, holes: true});
  tin(lid, 'M-152 -84C-116 -134 -50 -162 0 -166C50 -162 116 -134 152 -84C60 -100 -60 -100 -152 -84Z', METAL, 12);
  tin(own, 'M-146 92C-60 106 60 106 146 92L130 134H-130Z', METAL, 10);
}

/** The wanderer's boot, which is taller than the lantern's legs. Its sole is at y 0. */
function tallBoot(own) {
  own('M-52 -150H44L48 -80C92 -78 124 -50 120 -8H-56C-62 -60 -52 -100 -52 -150Z', LEATHER, {shadow: 12});
  own('M-62 -164C-20 -156 20 -156 54 -164V-126C20 -118 -20 -118 -62 -126Z', '#ffc23c', {shadow: 8});
  own('M-60 -18H124V0C124 8 118 12 110 12H-50C-58 12 -62 6 -60 -18Z', '#2a1430', {shadow: 5});
}

/** An arm of metal with a boxing glove at its end. */
function punch(own, points, size, tone = METAL) {
  const [x, y, u, v] = points.slice(-4);
  limb(own, points, [36, 34, 32], tone);
  fist(own, {at: [u, v], turn: Math.atan2(v - y, u - x), skin: GLOVE, size});
}

const LEGS = {tone: DARK, shoe: RED, wide: 36, size: 1.2};

/** It kicks with one boot, or flies at somebody with both. */
function kick(cut, how) {
  const {strikes} = how;
  const own = cut.in(strikes ? {at: [-96, -40], turn: -0.3, size: 0.9} : {at: [-30, -40], turn: -0.2, size: 0.9});
  cut('M-40 -130C-110 -150 -150 -110 -226 -130C-200 -60 -236 0 -220 80C-180 60 -140 110 -100 120C-60 110 -40 90 -20 80Z', RED, {at: [strikes ? -50 : 0, 0], shadow: 10}); // prettier-ignore
  tallBoot(cut.in(strikes ? {at: [170, 186], turn: -1, size: 1.1} : {at: [-50, 228]}));
  punch(own, [-110, 30, -170, 40, -188, -30], 1.3, DARK);
  lantern(own, how);
  tallBoot(cut.in(strikes ? {at: [260, 0], turn: -1.66, size: 1.2} : {at: [214, 96], turn: -1.3}));
}

export const draw = (cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isHurt) {
    legs(cut.in({at: [0, -30]}), LEGS, how);
    punch(cut, [-110, 40, -180, 30, -200, -50], 1.3, DARK);
    punch(cut, [110, 40, 180, 10, 190, -60], 1.3);
    return lantern(cut, how);
  }
  if (isEvolved) return kick(cut, how);
  const own = cut.in(strikes ? {turn: 0.24, at: [-90, -10]} : {turn: 0.06, at: [-16, -10]});
  leg(cut, strikes ? [-130, 110, -190, 150, -230, 130] : [-60, 110, -110, 160, -140, 150], {...LEGS, turn: 0.9});
  leg(cut, strikes ? [-30, 110, 50, 150, 40, 180] : [30, 110, 66, 160, 40, 180], LEGS);
  punch(own, [-120, 40, -166, 40, -170, -20], 1.2, DARK);
  lantern(own, how);
  punch(own, strikes ? [110, 50, 190, 20, 270, -20] : [110, 50, 150, 70, 196, 8], strikes ? 2.2 : 1.4);
};
export default fighter(draw);
