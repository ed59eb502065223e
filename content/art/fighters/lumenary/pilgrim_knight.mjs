// Pilgrim Knight: she has caught the road that ran away from her. Evolved, she rides it.
import {bodyOnLegs} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, fighter, GOLD, line, of, star} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#a8643c';
const person = faceOf(SKIN, {hasLashes: false});
const STEEL = '#dfe4ff';
const BLUE = '#2c62d8';
const RED = '#f0403c';
const ROAD = '#f4d29c';

function head(own, {isHurt}) {
  of(own, 'paper');
  own('M-10 -110C-20 -190 -120 -190 -170 -120C-130 -140 -90 -120 -70 -80Z', RED, {shadow: 8});
  own('M-104 70C-120 -40 -100 -130 4 -132C100 -130 120 -60 106 20L70 90L-60 104Z', STEEL, {shadow: 10});
  of(own, 'skin');
  own('M-62 -34C-30 -60 70 -64 92 -34C106 20 92 76 34 86C-30 84 -74 30 -62 -34Z', SKIN, {shadow: 8});
  person.cheeks(own, [-32, 38, 84, 32], 15);
  person.mouth(own, {at: [36, 54], size: 0.74, kind: 'laughs'}, {isHurt});
  person.eyes(own, {at: [-8, -8, 66, -12], r: [34, 31], anger: 0.8, brow: '#4a2430'}, {isHurt});
  person.nose(own, [36, 20], [18, 15]);
  of(own, 'paper');
  own('M-78 -30C-60 -80 80 -90 108 -40C60 -60 -30 -60 -78 -30Z', GOLD, {shadow: 7});
}

/** The road's head looks to the right, and a signpost grows on it. */
function roadsHead(own, {isEvolved, isHurt, strikes}) {
  of(own, 'paper');
  own(line([0, -40, 4, -120], 18, 18), '#a8643c', {shadow: 5});
  own('M-50 -150H50L76 -126L50 -102H-50Z', '#d88c4c', {shadow: 7});
  own('M-70 -20C-60 -74 50 -80 74 -30C90 20 60 60 0 62C-50 62 -80 30 -70 -20Z', ROAD, {shadow: 9});
  const isBrave = isEvolved || strikes;
  mouth(own, {at: [26, 30], size: 0.56, kind: isBrave ? 'laughs' : 'wails'}, {isHurt});
  eyes(
    own,
    {
      at: [-16, -30, 46, -34],
      r: [32, 30],
      look: isBrave ? [0.6, 0] : [-0.7, -0.5],
      anger: isBrave ? 0.6 : -0.9,
      brow: '#a8643c',
    },
    {isHurt},
  );
}
const road = (own, points, widths) => {
  of(own, 'paper');
  own(line(points, ...widths), ROAD, {shadow: 10});
  own(line(points, ...widths.map((wide) => wide * 0.14)), '#fffaf0', {shadow: 0});
};

function sword(own) {
  of(own, 'paper');
  own('M-20 0V-130L0 -176L20 -130V0Z', '#fff8d0', {shadow: 8});
  own(line([-40, 0, 40, 0], 20, 20), GOLD, {shadow: 6});
}

const armour = (own) => {
  of(own, 'paper');
  own('M-74 20C-40 -4 50 -4 78 20C96 80 92 130 80 176H-80C-96 130 -94 70 -74 20Z', STEEL, {shadow: 11});
  own(star(24, 76, 44, 15, 4), GOLD, {shadow: 5});
};
const cape = (own) => {
  of(own, 'paper');
  own('M-40 10C-110 10 -150 60 -220 50C-200 100 -200 140 -230 180C-150 190 -90 180 -40 150Z', BLUE, {shadow: 9});
};

function withCatch(cut, how) {
  const own = cut.in({at: [-40, 0], turn: 0.04});
  cape(own.in({size: 0.9}));
  limb(own, [-36, 150, -70, 190, -76, 214], [54, 50, 44], BLUE);
  boot(own, {at: [-84, 240], tone: '#8a9ad8'});
  limb(own, [34, 150, 60, 190, 60, 214], [54, 50, 44], BLUE);
  boot(own, {at: [60, 238], tone: '#a4b4f0'});
  armour(own);
  road(own, [-166, 226, -130, 160, -66, 118, 30, 124, 100, 112, 150, 70], [30, 56, 70, 72, 72, 72]);
  roadsHead(own.in({at: [168, 44], turn: 0.1}), how);
  head(own.in({at: [0, -80], turn: 0.08}), how);
  limb(own, [-66, 50, -60, 110, 20, 96], [54, 50, 44], blend(STEEL, BLUE, 0.2));
  fist(own, {at: [46, 104], turn: 1.2, skin: SKIN, size: 1.05});
  limb(own, [70, 46, 104, 70, 110, 90], [52, 48, 44], blend(STEEL, BLUE, 0.1));
  fist(own, {at: [114, 104], turn: 1.4, skin: SKIN, size: 1.05});
}

function onRoad(cut, how) {
  const own = cut.in({at: [-30, 0]});
  cape(own.in({at: [10, -50], size: 0.84}));
  limb(own, [-50, 10, -120, 0, -140, -50], [48, 44, 38], blend(STEEL, BLUE, 0.3));
  sword(own.in({at: [-148, -76], turn: -0.24}));
  fist(own, {at: [-144, -60], turn: -1.7, skin: SKIN});
  armour(own.in({at: [0, -30], size: 0.84}));
  road(own, [-220, 150, -170, 220, -80, 180, 20, 150, 110, 200, 190, 150, 180, 60], [24, 66, 92, 96, 92, 84, 78]);
  limb(own, [10, 100, 60, 120, 50, 170], [58, 52, 44], BLUE);
  boot(own, {at: [46, 206], tone: '#a4b4f0'});
  roadsHead(own.in({at: [196, 26], turn: -0.06, size: 1.08}), how);
  head(own.in({at: [0, -98], turn: 0.06, size: 0.96}), how);
  limb(own, [60, 10, 100, 40, 140, 30], [48, 44, 40], blend(STEEL, BLUE, 0.1));
  fist(own, {at: [148, 30], turn: 0, skin: SKIN, size: 0.9});
}

const SLEEVE = {sleeve: blend(STEEL, BLUE, 0.15), skin: SKIN, wide: 52};

/** The road is a whip. Evolved, the sword comes down as well. */
function striking(cut, how) {
  const own = bodyOnLegs(cut, {tone: BLUE, shoe: '#a4b4f0'}, how);
  cape(own.in({at: [0, -30], turn: 0.2, size: 0.9}));
  armour(own);
  if (how.isEvolved) {
    sword(own.in({at: [184, -150], turn: 1.1, size: 1.2}));
    arm(own, [60, 40, 130, -50, 160, -124], SLEEVE);
  }
  head(own.in({at: [0, -80]}), how);
  const low = how.isEvolved ? 60 : 0;
  road(own, [-160, 130, -110, 80, -30, 110, 60, 130, 140, 100 + low / 2, 230, 40 + low], [30, 56, 66, 70, 72, 72]);
  roadsHead(own.in({at: [266, 24 + low], turn: 0.1, size: how.isEvolved ? 1.1 : 1.3}), how);
  arm(own, [-60, 50, -60, 110, 20, 106], SLEEVE);
}

/** The road has tripped her up. */
function falling(cut, how) {
  const own = bodyOnLegs(cut, {tone: BLUE, shoe: '#a4b4f0'}, how);
  cape(own.in({at: [20, 0], turn: -0.4, size: 0.9}));
  arm(own, [-60, 50, -130, 80, -180, 30], {...SLEEVE, open: true});
  armour(own);
  head(own.in({at: [0, -80]}), how);
  road(own, [-110, 180, -50, 130, 60, 150, 110, 90, 170, 30], [30, 60, 66, 66, 64]);
  roadsHead(own.in({at: [186, -20], turn: 0.4}), how);
}

export default fighter((own, how) => {
  if (how.strikes) striking(own, how);
  else if (how.isHurt) falling(own, how);
  else if (how.isEvolved) onRoad(own, how);
  else withCatch(own, how);
});
