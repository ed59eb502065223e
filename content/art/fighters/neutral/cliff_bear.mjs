// Cliff Bear: he comes belly first, because he is wider than any path. Evolved, he throws the mountain that was in his
// way.
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, INK, line, polygon} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const FUR = '#5f86dc';
const PALE = '#dfe8ff';
const DARK = blend(FUR, '#1c1458', 0.28);

/** Its claws point up. */
function paw(own, {at, turn = 0, size = 1}) {
  const put = own.in({at, turn, size});
  for (const [x, y, by] of [
    [-34, -44, -0.3],
    [0, -56, 0],
    [34, -44, 0.3],
  ])
    put('M-15 14C-14 -10 -8 -30 0 -40C8 -30 14 -10 15 14Z', '#fff8ea', {at: [x, y], turn: by, shadow: 5});
  put(circle(0, 0, 54, 48), blend(FUR, '#ffffff', 0.12), {shadow: 9});
  put(circle(0, 10, 26, 20), '#ff9fa8', {shadow: 4});
}

function head(own, {isEvolved, isHurt}) {
  for (const x of [-84, 74]) {
    own(circle(x, -76, 36), FUR, {shadow: 9});
    own(circle(x + 3, -72, 19), '#ff9fa8', {shadow: 4});
  }
  own('M-112 4C-118 -74 -62 -98 0 -98C64 -98 116 -70 114 2C116 62 70 90 4 90C-66 90 -110 62 -112 4Z', FUR, {shadow: 12}); // prettier-ignore
  own(circle(36, 40, 70, 50), PALE, {shadow: 8});
  cheeks(own, [-66, 26, 102, 20], 20);
  mouth(own, {at: [38, 56], size: 0.72, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(own, {at: [-22, -28, 66, -30], r: [30, 28], anger: 0.8, brow: DARK}, {isHurt});
  own(circle(44, 6, 28, 19), INK, {shadow: 5});
  brush(own)(circle(52, 0, 10, 5), '#ffffff', 2, 0.8);
}

/** steep: how high it is for its width */
function mountain(own, {steep = 1, ...place}) {
  const put = own.in(place);
  const peaks = (points) => polygon(points.map(([x, y]) => [x, y * steep]));
  put(peaks([[-190, 60], [-150, -14], [-96, -46], [-40, -130], [10, -96], [44, -118], [110, -34], [160, -10], [196, 66], [90, 92], [-80, 90]]), '#a878b8', {shadow: 14}); // prettier-ignore
  put(peaks([[-96, -46], [-40, -130], [10, -96], [44, -118], [110, -34], [70, -46], [44, -10], [6, -52], [-30, -14], [-56, -50]]), '#ffffff', {shadow: 7}); // prettier-ignore
}

/**
 * The body, how far the head is bent, elbow and hand of the arm on a side, and the mountain that he has if he is
 * evolved.
 */
const POSES = {
  stands: {
    body: {turn: -0.06},
    armAt: (side) => ({elbow: [side * 158, 0], hand: [side * 158, -96], turn: side * 0.24}),
  },
  strikes: {
    body: {at: [-30, 20], turn: 0.75, size: 0.94},
    nod: -0.45,
    armAt: (side) => ({elbow: [170, side * 50 - 30], hand: [side * 30 + 220, side * 56 - 90], turn: 1.2}),
  },
  falls: {
    body: {},
    armAt: (side) => ({elbow: [side * 150, -30], hand: [side * 210, side * 30 - 90], turn: side * 0.6}),
    mountainAt: {at: [-110, -200], turn: -0.2, size: 0.8},
  },
  evolved: {
    stands: {
      body: {},
      armAt: (side) => ({elbow: [side * 186, -40], hand: [side * 156, -164], turn: 0}),
      mountainAt: {at: [0, -254]},
    },
    strikes: {
      body: {at: [-130, -30], turn: 0.2},
      nod: 0,
      armAt: (side) => ({elbow: [145 - side * 25, side * 45 + 25], hand: [182 - side * 23, side * 85 - 25], turn: 2.1}),
      mountainAt: {at: [130, 56], turn: 0.06, size: 1.12, steep: 1.8},
    },
  },
};

function leg(own, x, tone, {isHurt}) {
  const foot = isHurt ? [x + 120, 160] : [x + 14, 208];
  limb(own, [x, 150, ...foot], [100, 90], tone);
  if (!isHurt) return own(circle(...foot, 64, 34), tone, {shadow: 9});
  own(circle(...foot, 54, 64), tone, {shadow: 9});
  own(circle(foot[0] + 12, foot[1], 28, 36), '#ff9fa8', {shadow: 4});
}

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const {body, nod = 0, armAt, mountainAt} = poseOf(POSES, how);
  const cut = isEvolved ? all.in({at: [0, 36], size: 0.85}) : all;
  const own = cut.in(body);
  const arm = (side, tone) => {
    const {elbow, hand, turn} = armAt(side);
    limb(own, [strikes ? 70 : side * 100, 30, ...elbow, ...hand], [84, 80, 70], tone);
    paw(own, {at: hand, turn});
  };
  for (const [x, tone] of [[-76, DARK], [70, FUR]]) leg(strikes ? own : cut, x, tone, how); // prettier-ignore
  if (isEvolved && !strikes) mountain(cut, mountainAt);
  arm(-1, DARK);
  own('M-120 0C-90 -70 90 -70 130 -10C190 60 180 200 30 206C-110 206 -160 100 -120 0Z', FUR, {shadow: 14});
  own(circle(66, 96, 98, 92), PALE, {shadow: 8});
  own(line([92, 104, 104, 112, 116, 104], 5, 9, 5), DARK, {shadow: 0});
  head(own.in({at: [4, -104], size: 1.08, turn: nod}), how);
  if (isEvolved && strikes) mountain(cut, mountainAt);
  arm(1, FUR);
});
