// Veteran Lancer: she is wild with joy, and her horse is bored. Evolved, it isn't any more.
import {poseOf} from '../acting.mjs';
import {eyes, mouth, onHead} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, INK, line, many} from '../kit.mjs';
import {arm, fist, leg, limb} from '../limbs.mjs';
import {ironHat} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#e8ac88';
const person = faceOf(SKIN, {hasLashes: false});
const HORSE = '#f0ecfc';
const MANE = '#6a5cd0';
const RED = '#e0343c';
const STEEL = '#a8b8e8';
const DARK = blend(HORSE, '#5a3ca0', 0.35);

function head(own, {isHurt}) {
  own(
    many(4, (i) => circle(-76 - i * 12, 26 + i * 24, 24 - i * 2)),
    '#f6f2ff',
    {shadow: 7},
  );
  own('M-72 -40C-40 -70 70 -70 84 -30C98 20 80 74 24 78C-40 76 -86 30 -72 -40Z', SKIN, {shadow: 8});
  person.cheeks(own, [-34, 34, 78, 28]);
  person.mouth(own, {at: [28, 46], size: 0.76, kind: 'laughs'}, {isHurt});
  person.eyes(own, {at: [-14, -4, 60, -8], r: [32, 29], anger: 0.7, brow: '#b8a8d8'}, {isHurt});
  person.nose(own, [32, 18], [22, 17]);
  const hat = onHead(own, {isHurt});
  hat('M20 -136C30 -188 -50 -200 -110 -156C-76 -166 -50 -150 -36 -114Z', RED, {shadow: 7});
  ironHat(hat.in({at: [0, -6], size: 0.8}));
}

function lance(own) {
  own('M-120 -10H40V-38L250 0L40 38V10H-120Z', RED, {shadow: 8});
  own('M84 -30L126 -22.500V22.500L84 30ZM168 -15L206 -8V8L168 15Z', '#fffaf0', flat);
  own('M26 -46H52V46H26Z', GOLD, {shadow: 5});
}

function horsesHead(own, {isEvolved, strikes, isHurt}) {
  const isAwake = isEvolved || strikes;
  own(
    many(5, (i) => circle(-64 - i * 22, -44 + i * 26, 34)),
    MANE,
    {shadow: 8},
  );
  own('M-40 -54C-50 -90 -30 -110 -14 -112C0 -96 4 -76 0 -54Z', HORSE, {shadow: 6});
  own('M-74 -20C-60 -80 20 -80 44 -40C80 -34 112 -10 108 24C104 56 56 66 10 54C-40 70 -84 40 -74 -20Z', HORSE, {shadow: 9}); // prettier-ignore
  own(circle(72, 16, 44, 38), '#f4a8b8', {shadow: 6});
  own(circle(92, -2, 7, 9), INK, flat);
  if (isAwake || isHurt) mouth(own, {at: [66, 26], size: 0.56, kind: 'laughs'}, {isHurt});
  else own(line([44, 36, 70, 28, 96, 34], 6, 9, 6), INK, flat);
  const [at, r] = [[-26, -22, 32, -28], [31, 27]]; // prettier-ignore
  eyes(
    own,
    {
      kind: 'dark',
      iris: '#7a5ad8',
      at,
      r,
      look: [0.5, 0.3],
      anger: isAwake ? 0.6 : null,
      brow: MANE,
      lids: isAwake ? 0 : 0.5,
      skin: DARK,
    },
    {isHurt},
  );
}

const horsesLeg = (own, points, tone) => {
  limb(own, points, [58, 48, 40], tone);
  const [x, y] = points.slice(-2);
  own(circle(x, y + 4, 27, 20), '#4a2a60', {shadow: 5});
};

/** How the horse leans, its legs from the belly (far ones first), its head, and the lance. */
const POSES = {
  stands: {lean: {}, legs: [[120, 170, 160, 200], [-150, 180, -196, 190], [70, 190, 60, 216], [-120, 190, -92, 216]], horse: {at: [130, 70], turn: 0.16}, lance: {at: [40, -4], turn: -0.2}}, // prettier-ignore
  strikes: {lean: {turn: 0.1, at: [-90, -20]}, legs: [[150, 130, 206, 150], [-170, 170, -226, 206], [130, 170, 170, 200], [-150, 200, -196, 230]], horse: {at: [146, 80], turn: 0.2}, lance: {at: [112, -20], turn: 0, size: 1.16}}, // prettier-ignore
  falls: {lean: {}, legs: [[130, 130, 190, 120], [-150, 200, -190, 240], [130, 180, 190, 190], [-110, 210, -130, 250]], horse: {at: [136, 50], turn: -0.3}, lance: {at: [84, -10], turn: -1.1, size: 0.8}}, // prettier-ignore
  evolved: {
    stands: {lean: {turn: -0.24, at: [0, 10]}, horse: {at: [130, 70], turn: -0.1}},
    strikes: {lean: {turn: -0.3, at: [-90, -20]}, legs: [[170, 140, 256, 150], [-140, 180, -170, 220], [130, 190, 210, 206], [-110, 200, -120, 236]], horse: {at: [150, 98], turn: 0.1, size: 1.1}, lance: {at: [200, 4], turn: 0.34}}, // prettier-ignore
  },
};

export const draw = (cut, how) => {
  const {strikes, isHurt} = how;
  const {lean, legs, horse, lance: held} = poseOf(POSES, how);
  const own = cut.in(lean);
  horsesLeg(own, [60, 130, ...legs[0]], DARK);
  horsesLeg(own, [-110, 140, ...legs[1]], DARK);
  own('M-150 90C-210 80 -220 130 -238 150C-200 160 -160 150 -130 120Z', MANE, {shadow: 7});
  own('M-60 -30C-140 -40 -180 10 -236 20C-200 60 -130 90 -40 60Z', RED, {shadow: 9});
  own('M-156 110C-150 50 -60 50 0 60C40 50 90 60 96 110C96 170 40 186 -30 184C-110 186 -156 170 -156 110Z', HORSE, {shadow: 10}); // prettier-ignore
  horsesLeg(own, [50, 150, ...legs[2]], HORSE);
  horsesLeg(own, [-100, 150, ...legs[3]], HORSE);
  const rider = isHurt ? own.in({at: [-20, -30], turn: -0.3}) : own;
  if (!isHurt) {
    const [x, y] = horse.at;
    const reins = [104, -104, 150, -104, 172, -56, x + 50, y - 30];
    own(line(reins, 15, 15), '#a0482c', {shadow: 5});
  }
  arm(rider, [10, 6, 90, -20, 106, -92], {
    sleeve: blend(STEEL, '#1c0c40', 0.2),
    skin: SKIN,
    wide: 42,
    size: 0.8,
    open: isHurt,
  });
  rider('M-90 -30C-60 -56 10 -56 26 -20C36 40 20 80 10 96H-84C-100 60 -104 10 -90 -30Z', STEEL, {shadow: 9});
  horsesHead(own.in(horse), how);
  leg(own, [-50, 84, 12, 108, -10, 160], {tone: blend(STEEL, '#2c3c90', 0.3), shoe: RED, wide: 56, size: 0.84});
  head(rider.in({at: [-34, -104], turn: 0.04}), how);
  lance(own.in(held));
  const hand = [held.at[0] - 36, held.at[1] + 8];
  const elbow = isHurt ? [-60, 50] : strikes ? [-10, 50] : [-70, 44];
  const shoulder = isHurt ? [-76, -4] : [-60, -6];
  limb(own, [...shoulder, ...elbow, hand[0] - 20, hand[1] + 12], [46, 42, 36], blend(STEEL, '#ffffff', 0.25));
  fist(own, {at: hand, turn: held.turn - 0.1, skin: SKIN, size: 0.8});
  brush(own)(circle(-40, 90, 60, 16), '#ffffff', 14, 0.5);
};
export default fighter(draw);
