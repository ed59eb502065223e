// Grandmother Typhoon: she comes for a hug, and nobody can stop her. Evolved, she dances, and a house has to dance,
// too.
import {poseOf} from '../acting.mjs';
import {glasses} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, line, rect} from '../kit.mjs';
import {limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const CLOUD = '#d4e6ff';
const WHITE = '#ffffff';
const STORM = '#5a7af0';
const SHAWL = '#b03af0';
const RED = '#f03a4a';

const puffs = (own, places, tone = WHITE) => own(places.map((place) => circle(...place)).join(''), tone, {shadow: 9});

/** Instead of legs, she has a whirlwind. */
function whirl(own) {
  [
    [0, 60, 130, 54],
    [-14, 118, 104, 44],
    [12, 168, 74, 34],
    [-4, 210, 44, 26],
  ].forEach(([x, y, r, high], i) => {
    own(circle(x, y, r, high), i % 2 ? blend(STORM, '#ffffff', 0.4) : STORM, {shadow: 10});
    brush(own)(
      line([x - r * 0.6, y + high * 0.4, x, y + high * 0.66, x + r * 0.6, y + high * 0.3], 3, 9, 3),
      '#ffffff',
      3,
      0.8,
    );
  });
}

function head(own, how) {
  const person = faceOf(CLOUD);
  const {isEvolved} = how;
  own(line([-90, -190, 90, -166], 13, 13) + circle(-92, -190, 17) + circle(92, -166, 17), RED, {shadow: 6});
  puffs(own, [[0, -164, 56]]);
  puffs(own, [[-104, -50, 52], [-112, 20, 46], [-70, -104, 56], [0, -116, 60], [72, -100, 54], [112, -40, 48], [112, 24, 42]]); // prettier-ignore
  own(circle(4, 4, 100, 92), CLOUD, {shadow: 8});
  puffs(own, [
    [-54, -78, 34],
    [4, -88, 38],
    [62, -78, 32],
  ]);
  person.cheeks(own, [-48, 40, 84, 36], 26);
  person.mouth(own, {at: [28, 60], size: isEvolved ? 1.05 : 0.95, turn: -0.06, kind: 'laughs'}, how);
  const look = {at: [-22, -8, 66, -12], r: [35, 32]};
  person.eyes(own, {...look, anger: isEvolved ? 0 : -0.5, brow: '#7a8ae0', iris: '#3a8af0'}, how);
  if (!how.isHurt) glasses(own, look);
  person.nose(own, [28, 24], [18, 15]);
}

function house(own) {
  own(rect(-50, -60, 100, 90, 4), '#ffe0a0', {shadow: 8});
  own(rect(-18, -24, 36, 54), '#8a3a4c', flat);
  own('M-76 -52L0 -128L76 -52Z', RED, {shadow: 8});
}

/** Ends of her arms. In a blow, she hugs. */
const POSES = {
  stands: {turn: 0.1, rear: [-160, 20, -184, -40], front: [170, 66, 196, 0]},
  strikes: {turn: 0.34, rear: [100, -120, 230, -110], front: [170, 110, 240, 60]},
  falls: {turn: 0, rear: [-170, 0, -200, -70], front: [180, 40, 200, -40]},
  evolved: {
    stands: {turn: -0.08, rear: [-170, 60, -196, -30], front: [190, 70, 206, 10], houseAt: {at: [204, -94], turn: 0.2}},
    strikes: {
      turn: 0.28,
      rear: [-170, 20, -196, -60],
      front: [170, 40, 206, 10],
      houseAt: {at: [260, 0], turn: 1.5, size: 1.4},
    },
    falls: {turn: 0, rear: [-170, 0, -200, -70], front: [180, 40, 200, -40], houseAt: {at: [180, -150], turn: -0.5}},
  },
};

export default fighter((cut, how) => {
  const {isEvolved, strikes} = how;
  const {turn, rear, front, houseAt} = poseOf(POSES, how);
  const own = cut.in({at: [strikes ? -80 : 0, 0], turn});
  const reach = (side, [x, y, u, v], tone) => {
    limb(own, [side * 90, side * 5 + 45, x, y, u, v], [76, 66, 52], tone);
    const hand =
      strikes && u > 0
        ? {at: [u + 30, v + 6], turn: 1.7, flip: -side}
        : {at: [u + 6 * side, v - 30], turn: side * 0.3, flip: side};
    palm(own, {size: strikes ? 1.4 : 1.1, skin: WHITE, ...hand});
  };
  whirl(own);
  if (houseAt) house(own.in(houseAt));
  reach(-1, rear, STORM);
  own('M-110 20C-60 -10 70 -10 116 20C140 60 120 90 90 96C40 120 -40 120 -90 96C-120 90 -134 60 -110 20Z', SHAWL, {shadow: 10}); // prettier-ignore
  reach(1, front, blend(STORM, '#ffffff', 0.2));
  head(own.in({at: [0, -58], size: 0.94, turn: isEvolved ? 0.1 : 0}), how);
});
