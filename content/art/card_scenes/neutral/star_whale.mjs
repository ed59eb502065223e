// The Whale of the Night Sky as it is awake: its back is a saddle, so that it can carry something. It is 470 x 270, and
// looks to the left.
import {circle, random, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, INK, many, ribbon, shine} from '../kit.mjs';

const SKIN = '#4560c8';
const DEEP = '#1c2a78';
const PALE = '#e6ecff';

/** Lines from the snout to the tail: along the back, where the belly begins, and along the belly. */
const BACK = xy([34, 108, 72, 72, 116, 61, 166, 74, 214, 112, 258, 164, 308, 200, 362, 202, 404, 172]);
const SIDE = xy([20, 168, 56, 193, 104, 203, 154, 203, 208, 210, 262, 226, 316, 233, 372, 222, 418, 176]);
const BELLY = xy([26, 206, 60, 240, 104, 258, 154, 265, 208, 267, 262, 264, 316, 256, 372, 238, 424, 182]);
export const BLOWHOLE = [122, 62];
/** A line between two others. part: 0 is the first one */
const between = (one, other, part) => one.map(([x, y], i) => [x, y].map((v, k) => v + (other[i][k] - v) * part));
/** A place on a line, which can lie between two of its points. */
function along(line, at) {
  const i = Math.min(line.length - 2, Math.floor(at));
  return between([line[i]], [line[i + 1]], at - i)[0];
}

const CONSTELLATION = [
  [0.9, 0.42, 1],
  [1.7, 0.2, 1.5],
  [2.7, 0.44, 1.1],
  [3.5, 0.22, 1.3],
  [4.3, 0.56, 1.6],
  [5.3, 0.3, 1.1],
  [6.3, 0.5, 1.3],
  [7.2, 0.4, 0.9],
].map(([at, part, size]) => ({at: along(between(BACK, SIDE, part), at), size}));
const BRANCH = {from: 2, at: along(between(BACK, SIDE, 0.78), 3.3), to: 4};

function body(cut) {
  cut(
    'M10 160C8 138 17 114 34 96C51 77 77 63 108 60C139 57 166 67 189 84C212 100 232 124 250 150C280 190 330 210 368 201C396 194 407 174 409 150' +
      'C406 128 390 112 358 103C384 92 414 97 427 116C434 97 450 86 473 86C460 103 448 126 441 152' +
      'C436 198 410 234 360 246C310 262 220 268 150 265C113 263 81 253 56 235C31 217 15 192 10 160Z',
    SKIN,
    {shadow: 16},
  );
  for (const [at, radius, tone, strong] of [
    [[78, 110], 46, '#7f9cff', '80'],
    [[150, 118], 44, '#9a6cf0', '90'],
    [[214, 168], 36, '#4fc0e8', '60'],
    [[318, 216], 15, '#9a6cf0', '80'],
  ])
    cut(...shine(at, radius, tone, strong), flat);
  cut(ribbon(between(BACK, SIDE, 0.1).slice(1, -1), 1, 5, 4, 3, 1), '#b4c8ff', {alpha: 0.4, ...flat});
}

function belly(cut) {
  cut(
    'M12 170C34 194 70 206 112 203C180 198 240 232 316 234C366 234 404 214 424 176C420 208 396 236 358 245' +
      'C308 260 220 266 150 263C114 261 82 252 58 236C33 220 17 198 12 170Z',
    PALE,
    {shadow: 5},
  );
  for (let i = 1; i < 9; i++)
    cut(ribbon(between(SIDE, BELLY, i / 9).slice(0, 8 - (i % 3)), 0.6, 2, 1.8, 1.4, 0.4), '#8c9cdc', {
      alpha: 0.75,
      ...flat,
    });
}

function tail(cut) {
  cut(
    ribbon(xy([416, 158, 410, 128, 376, 106]), 3, 3, 0.8) + ribbon(xy([436, 150, 442, 118, 464, 92]), 3, 3, 0.8),
    DEEP,
    {alpha: 0.4, ...flat},
  );
}

/** The fin that holds what lies on its back. The belly covers its joint. */
function fin(cut) {
  cut(
    'M142 214C160 186 190 170 222 160C244 152 266 146 282 143C293 142 294 150 286 157C274 168 268 182 254 196C238 211 218 220 210 236Z',
    SKIN,
    {shadow: 10},
  );
  cut('M182 224C214 212 246 186 280 149C276 164 266 180 252 194C238 208 218 217 208 230Z', '#9ab0f4', {
    alpha: 0.75,
    ...flat,
  });
  for (const [x, y, bend] of [
    [264, 156, -9],
    [250, 170, -6],
    [232, 186, -3],
  ])
    cut(ribbon(xy([172, 212, (172 + x) / 2, (212 + y) / 2 + bend, x, y]), 0.6, 1.5, 0.5), DEEP, {alpha: 0.35, ...flat});
}

/** Stars instead of water. They come from its blowhole, which is at BLOWHOLE. */
export function fountain(cut) {
  const ways = xy([-76, 10, -50, -20, -20, -40, 14, -44, 48, -26, 78, 8]).map(([x, y]) =>
    xy([0, 2, x * 0.24, y * 0.4 - 24, x * 0.66, y * 0.8 - 18, x, y]),
  );
  cut(ways.map((way) => ribbon(way, 5, 5, 3, 1)).join(''), '#b8e4ff', {alpha: 0.85, glow: 7, glowColor: '#4a90ff'});
  ways.forEach(([, , , [x, y]], i) =>
    cut(star(x, y, 9 + (i % 3) * 2, 4 + (i % 3), 5, i), '#fffbe0', {glow: 7, glowColor: '#ffa03a', ...flat}),
  );
}

function eye(cut) {
  cut(circle(0, 0, 17, 16), DEEP, {alpha: 0.45, ...flat});
  cut(circle(0, 1, 13, 13.5), '#ffffff', {shadow: 3});
  cut(circle(2, 0, 10, 11), '#2f6fe0', flat);
  cut(circle(2, 3, 7, 7), '#58c8ff', {alpha: 0.7, ...flat});
  cut(circle(2, 0, 6, 7), INK, flat);
  cut(star(5, -5, 5, 1.8, 4) + circle(-2, 5, 1.8), '#ffffff', flat);
  cut('M-16 1C-14 -14 -5 -19 4 -18C12 -17 17 -9 17 0C12 -8 6 -11 0 -11C-7 -11 -12 -6 -16 1Z', '#3450b4', {shadow: 3});
  cut(ribbon(xy([-13, -7, -20, -12]), 2, 0.6) + ribbon(xy([-8, -13, -13, -20]), 2, 0.6), INK, flat);
}

function smile(cut) {
  cut(...shine([112, 188], 18, '#ff7ab0', 'e0'), flat);
  cut(ribbon(xy([11, 166, 36, 190, 72, 203, 108, 200, 124, 184]), 1.5, 4, 4, 3.4, 1.6), '#18205c', flat);
}

function stars(cut) {
  const points = CONSTELLATION.map(({at}) => at);
  cut(stroke(points, 1.3) + stroke([points[BRANCH.from], BRANCH.at, points[BRANCH.to]], 1.3), '#d6e4ff', {
    alpha: 0.75,
    ...flat,
  });
  const next = random(12);
  const dust = many(90, () =>
    circle(...along(between(BACK, SIDE, 0.08 + next() * 0.7), 0.4 + next() * 6.6), 0.3 + next() ** 2 * 1.1),
  );
  cut(dust, '#f4f8ff', {alpha: 0.85, ...flat});
  cut(
    [...CONSTELLATION, {at: BRANCH.at, size: 1}].map(({at, size}) => star(...at, 7 * size, 1.7 * size, 4)).join(''),
    '#ffffff',
    {glow: 6, glowColor: '#8fb8ff', ...flat},
  );
}

export function starWhale(cut) {
  body(cut);
  stars(cut);
  fin(cut);
  belly(cut);
  tail(cut);
  smile(cut);
  eye(cut.in({at: [88, 160], size: 1.1}));
}
