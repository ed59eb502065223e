// Pilgrim Knight: she stands on the road that ran away from her, and shows it the way. Evolved, she rides it.
import {bodyOnLegs, legs, raisedArms} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, star, stroke, xy} from '../kit.mjs';
import {arm, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#a8643c';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#4a2430';
const STEEL = '#dfe4ff';
const IRON = '#98a4c8';
const BLUE = '#2c62d8';
const RED = '#f0403c';
const ASPHALT = '#7478a4';

function head(own, {isHurt}) {
  own('M-10 -110C-20 -190 -120 -190 -170 -120C-130 -140 -90 -120 -70 -80Z', RED, {shadow: 8});
  own('M-100 60C-120 -40 -100 -120 4 -122C100 -120 120 -60 108 20L84 70L-60 92Z', HAIR, {shadow: 10});
  own('M-62 -34C-30 -60 70 -64 92 -34C106 20 92 76 34 86C-30 84 -74 30 -62 -34Z', SKIN, {shadow: 8});
  person.cheeks(own, [-32, 38, 84, 32], 15);
  person.mouth(own, {at: [36, 54], size: 0.74, kind: 'laughs'}, {isHurt});
  person.eyes(own, {at: [-8, -8, 66, -12], r: [34, 31], anger: 0.8, brow: HAIR}, {isHurt});
  person.nose(own, [36, 20], [18, 15]);
  own('M-112 -30C-112 -110 -60 -142 4 -142C74 -142 116 -104 116 -38C60 -62 -50 -62 -112 -30Z', IRON, {shadow: 10});
  own(line([-112, -34, -50, -54, 4, -58, 60, -56, 116, -42], 24, 26, 26, 26, 24), GOLD, {shadow: 7});
  const rivets = many(5, (k) => circle(-84 + 44 * k, [-44, -54, -58, -56, -49][k], 6));
  own(rivets, IRON, {shadow: 3});
}

/** The road's front end looks to the right, and carries a signpost. */
function roadsFace(own, {isHurt}) {
  own(line([0, -50, 4, -116], 18, 18), '#a8643c', {shadow: 5});
  own('M-50 -146H50L76 -122L50 -98H-50Z', '#e8a04c', {shadow: 7});
  mouth(own, {at: [16, 36], size: 0.5, kind: 'laughs'}, {isHurt});
  eyes(own, {iris: '#7a5ae0', at: [-24, -14, 36, -16], r: [26, 25], look: [0.6, 0], anger: null}, {isHurt});
}
/** A flat grey road with white edges and a dashed line. points: x, y, x, y and so on */
function road(own, points, wide) {
  const way = xy(points);
  own(stroke(way, wide), '#f4f2ff', {shadow: 9});
  own(stroke(way, wide * 0.84), ASPHALT, flat);
  for (let i = 0; i + 1 < way.length; i++) {
    const [[x, y], [toX, toY]] = [way[i], way[i + 1]];
    const count = Math.max(1, Math.round(Math.hypot(toX - x, toY - y) / 56));
    const at = (part) => [x + (toX - x) * part, y + (toY - y) * part];
    own(
      many(count, (k) => stroke([at((k + 0.22) / count), at((k + 0.78) / count)], wide * 0.1)),
      '#ffe27a',
      flat,
    );
  }
}

function sword(own) {
  own('M-20 0V-130L0 -176L20 -130V0Z', '#fff8d0', {shadow: 8});
  own(line([-40, 0, 40, 0], 20, 20), GOLD, {shadow: 6});
}

const armour = (own) => {
  own('M-74 20C-40 -4 50 -4 78 20C96 80 92 130 80 176H-80C-96 130 -94 70 -74 20Z', RED, {shadow: 11});
  own(star(24, 76, 44, 24, 8), GOLD, {shadow: 5});
};
const cape = (own) => {
  own('M-40 10C-110 10 -150 60 -220 50C-200 100 -200 140 -230 180C-150 190 -90 180 -40 150Z', BLUE, {shadow: 9});
};

const SLEEVE = {sleeve: blend(STEEL, BLUE, 0.15), skin: SKIN, wide: 52};

/** The road lies below her boots. Its front end stands up before her, with its face. */
function roadBelow(cut, how, {turn = 0, end = [196, 96]} = {}) {
  const own = cut.in({turn});
  road(own, [-150, 218, end[0] - 76, 218, end[0], 172, ...end], 80);
  roadsFace(own.in({at: [end[0], end[1] - 4], turn: 0.08}), how);
}

/** She points out the way. Evolved, she raises her sword, and the road takes her along. */
function standing(cut, how) {
  const {isEvolved} = how;
  roadBelow(cut, how, {turn: isEvolved ? -0.12 : 0});
  const own = cut.in({at: [-50, -36], turn: isEvolved ? 0.08 : 0.02, size: 0.92});
  cape(own.in({size: 0.9}));
  if (isEvolved) {
    sword(own.in({at: [-150, -66], turn: -0.2}));
    arm(own, [-50, 50, -130, 60, -146, -20], SLEEVE);
  }
  legs(own, {tone: BLUE, shoe: '#a4b4f0'}, how);
  armour(own);
  head(own.in({at: [0, -80], turn: 0.05}), how);
  if (!isEvolved) {
    limb(own, [-66, 50, -120, 90, -84, 130], [54, 50, 44], SLEEVE.sleeve);
    fist(own, {at: [-70, 136], turn: 0.3, skin: SKIN});
  }
  arm(own, [66, 50, 120, 60, 156, 0], {...SLEEVE, open: !isEvolved});
}

/** The road rushes at the opponent, and she comes with it. Evolved, the sword comes down as well. */
function striking(cut, how) {
  roadBelow(cut, how, {end: [260, 106]});
  const own = bodyOnLegs(cut.in({at: [0, -34], size: 0.94}), {tone: BLUE, shoe: '#a4b4f0'}, how);
  cape(own.in({at: [0, -30], turn: 0.2, size: 0.9}));
  arm(own, [-60, 50, -130, 50, -170, 0], SLEEVE);
  armour(own);
  head(own.in({at: [0, -80]}), how);
  if (how.isEvolved) sword(own.in({at: [170, -70], turn: 0.9, size: 1.2}));
  arm(own, [60, 50, 120, 10, 156, -40], {...SLEEVE, size: how.isEvolved ? 1 : 1.7});
}

/** She has slipped on the road. */
function falling(cut, how) {
  roadBelow(cut.in({at: [-20, 10], turn: 0.4, flip: -1}), how);
  const own = bodyOnLegs(cut.in({at: [0, -20]}), {tone: BLUE, shoe: '#a4b4f0'}, how);
  cape(own.in({at: [20, 0], turn: -0.4, size: 0.9}));
  raisedArms(own, SLEEVE);
  armour(own);
  head(own.in({at: [0, -80]}), how);
}

export default fighter((own, how) => (how.strikes ? striking : how.isHurt ? falling : standing)(own, how));
