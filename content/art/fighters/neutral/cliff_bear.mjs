// Cliff Bear: he comes belly first, because he is wider than any path. Evolved, he throws the mountain that was in his
// way.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, INK, line, polygon} from '../kit.mjs';
import {fur, furryLimb, shaggy} from '../materials.mjs';

export const FUR = '#5a7ec4';
const PALE = '#ece4dc';
export const DARK = blend(FUR, '#1c1458', 0.28);

/** Its claws point up. */
export function paw(own, {at, turn = 0, size = 1}) {
  const put = own.in({at, turn, size});
  for (const [x, y, by] of [
    [-36, -36, -0.4],
    [-12, -48, -0.1],
    [14, -48, 0.14],
    [38, -36, 0.42],
  ])
    put('M-11 12C-12 -8 -4 -26 8 -34C12 -14 12 0 11 12Z', '#e8d8c0', {at: [x, y], turn: by, shadow: 4});
  const shape = shaggy([-40, -34, 0, -46, 40, -34, 54, 0, 46, 32, 0, 46, -46, 32, -54, 0], 9);
  put(shape, blend(FUR, '#ffffff', 0.08), {shadow: 9});
  const pads = '#5c3c5c';
  put(circle(0, 16, 25, 18), pads, {shadow: 3});
  for (const [x, y] of [[-28, -8], [-10, -20], [12, -20], [30, -8]]) put(circle(x, y, 9, 10), pads, flat); // prettier-ignore
}

const SKULL = [0, -100, 58, -92, 96, -62, 112, -18, 118, 22, 104, 58, 66, 84, 4, 92, -58, 84, -100, 58, -116, 22, -112, -18, -96, -62, -56, -92]; // prettier-ignore
/** isAsleep: it snores, as on its card before it wakes in the first story */
export function head(own, {isEvolved, isHurt, isAsleep}) {
  for (const x of [-84, 76]) {
    own(shaggy([x, -114, x + 30, -100, x + 38, -72, x + 20, -44, x - 20, -44, x - 38, -72, x - 30, -100], 8), FUR, {shadow: 9}); // prettier-ignore
    own(circle(x + 3, -72, 19), '#8a5c7c', {shadow: 3});
  }
  fur(own, shaggy(SKULL, 17), FUR, {from: [30, 10]});
  const muzzle = shaggy([36, -16, 78, -8, 104, 18, 106, 52, 82, 82, 36, 94, -10, 82, -34, 52, -32, 18, -6, -8], 8);
  own(muzzle, PALE, {shadow: 7});
  cheeks(own, [-70, 34], 18);
  mouth(own, {at: [38, 54], size: 0.74, kind: isAsleep ? 'oh' : isEvolved ? 'laughs' : 'roars'}, {isHurt});
  if (!isHurt && !isAsleep)
    for (const x of [16, 60]) own('M-8 0H8L1 20Z', '#fff4e2', {at: [x, isEvolved ? 52 : 36], ...flat}); // fangs
  if (isAsleep)
    for (const x of [-24, 70]) own(line([x - 30, -32, x - 16, -20, x, -16, x + 16, -20, x + 30, -32], 4, 9, 11, 9, 4), INK, flat); // prettier-ignore
  else
    eyes(own, {kind: 'dark', at: [-24, -30, 70, -32], r: [30, 28], anger: 0.8, brow: DARK, iris: '#c87c2c'}, {isHurt});
  own('M14 0C14 -16 74 -16 74 0C74 14 56 24 44 26C32 24 14 14 14 0Z', '#2c1c3c', {shadow: 4});
  brush(own)(circle(52, -3, 12, 4), '#b0a0c8', 2, 0.8);
}

/** The letters "z" that rise from it while it sleeps. places: x, y, size and turn of each */
export function snores(cut, places) {
  for (const [x, y, size, turn] of places)
    cut('M-36 -42H38V-22L-6 22H38V44H-40V22L6 -22H-36Z', '#c8c0ff', {at: [x, y], size, turn, shadow: 7});
}

/** steep: how high it is for its width */
function mountain(own, {steep = 1, ...place}) {
  const put = own.in(place);
  const peaks = (points) => polygon(points.map(([x, y]) => [x, y * steep]));
  const rock = '#8c7c9c';
  const shape = peaks([[-190, 60], [-150, -14], [-96, -46], [-40, -130], [10, -96], [44, -118], [110, -34], [160, -10], [196, 66], [90, 92], [-80, 90]]); // prettier-ignore
  put(shape, rock, {shadow: 14});
  const paint = onto(put, shape);
  const slopes = [[[-40, -130], [-30, -14], [-70, 50], [-80, 100], [-200, 90], [-96, -46]], [[44, -118], [44, -10], [84, 30], [60, 100], [-10, 100], [6, -52], [10, -96]]]; // prettier-ignore
  for (const side of slopes) paint(peaks(side), '#44305c', 0.5);
  const snow = peaks([[-96, -46], [-40, -130], [10, -96], [44, -118], [110, -34], [70, -46], [44, -10], [6, -52], [-30, -14], [-56, -50]]); // prettier-ignore
  put(snow, '#f4f0f4', {shadow: 7});
  onto(put, snow)(peaks([[-40, -130], [-30, -14], [-56, -50], [-96, -46]]) + peaks([[44, -118], [44, -10], [6, -52], [10, -96]]), '#a8a8d4', 0.7); // prettier-ignore
}

/**
 * The body, how far the head is bent, elbow and hand of the arm on a side, and the mountain that he has if he is
 * evolved.
 */
const POSES = {
  stands: {
    body: {turn: -0.06},
    armAt: (side) => ({elbow: [side * 166, 6], hand: [side * 182, -88], turn: side * 0.24}),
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
  furryLimb(own, [x, 150, ...foot], [100, 90], tone);
  if (!isHurt) return own(circle(...foot, 64, 34), tone, {shadow: 9});
  own(circle(...foot, 54, 64), tone, {shadow: 9});
  own(circle(foot[0] + 12, foot[1], 28, 36), '#5c3c5c', {shadow: 4});
}

export const draw = (all, how) => {
  const {isEvolved, strikes} = how;
  const {body, nod = 0, armAt, mountainAt} = poseOf(POSES, how);
  const cut = isEvolved ? all.in({at: [0, 36], size: 0.85}) : all;
  const own = cut.in(body);
  const arm = (side, tone) => {
    const {elbow, hand, turn} = armAt(side);
    furryLimb(own, [strikes ? 70 : side * 104, 24, ...elbow, ...hand], [88, 82, 70], tone);
    paw(own, {at: hand, turn});
  };
  for (const [x, tone] of [[-76, DARK], [70, FUR]]) leg(strikes ? own : cut, x, tone, how); // prettier-ignore
  if (isEvolved && !strikes) mountain(cut, mountainAt);
  arm(-1, DARK);
  const trunk = shaggy([-60, -50, 10, -60, 90, -46, 134, 0, 160, 60, 162, 120, 134, 170, 84, 200, 20, 208, -50, 198, -104, 168, -134, 120, -142, 60, -120, 0], 18); // prettier-ignore
  fur(own, trunk, FUR, {step: 52});
  const belly = shaggy([60, 4, 112, 20, 148, 60, 152, 110, 126, 156, 70, 180, 12, 170, -24, 130, -30, 80, -4, 28], 14);
  fur(own, belly, PALE, {step: 50, shadow: 6});
  head(own.in({at: [4, -104], size: 1.08, turn: nod}), how);
  if (isEvolved && strikes) mountain(cut, mountainAt);
  arm(1, FUR);
};
export default fighter(draw);
