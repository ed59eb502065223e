// Duchess of the Red Tide: a vampire of rank looks over her fan while the tide behind her turns red. Evolved, her parasol
// is her boat.
import {blend, circle, polygon, rect, stroke, xy} from '../../../lib/draw.mjs';
import {HAIR, SKIN} from '../../fighters/duskborn/duchess_of_the_red_tide.mjs';
import {onto, soft} from '../../leader_heads/faces.mjs';
import {arm, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

import {eyes, nose, skin} from './noble_face.mjs';

const WINE = '#7c1438';
const DEEP = '#3c0c34';
const [SILVER, LILAC, VIOLET] = [blend(HAIR, '#ffffff', 0.34), HAIR, blend(HAIR, '#2c1460', 0.5)];

/** Plain pictures only measure her, and need no soft paint. */
const takesPaint = ({picture}) => {
  picture.dab ??= () => {};
};

/** Locks of hair, each with its own light, shade and strands: [tone, points, ...widths] */
const locks = (own, all) => {
  for (const [tone, way, ...wide] of all) {
    const points = xy(way);
    const shape = ribbon(points, ...wide);
    own(shape, tone, {shadow: 4});
    const paint = onto(own, shape);
    const most = Math.max(...wide);
    const beside = (by) => points.map(([x, y]) => [x + by * most * 0.5, y + by * most]);
    paint(ribbon(beside(0.28), 2, most * 0.4, 2), VIOLET, 0.6, 2);
    paint(ribbon(beside(-0.18), 1, most * 0.2, 1), '#fff4ff', 0.5, 1.6);
    for (const by of [-0.3, -0.06, 0.12]) paint(ribbon(beside(by), 0.6, 1.7, 0.6), VIOLET, 0.55);
  }
};

/** Her open parasol, seen from inside: calm and dark. Its middle is at 0, 0. */
function parasol(own) {
  const r = 172;
  const on = (t, far) => [Math.cos(t) * far, Math.sin(t) * far];
  const edge = many(12, (i) => {
    const [a, b] = [i, i + 1].map((k) => (k / 12) * Math.PI * 2);
    return `${i ? '' : `M${on(a, r)}`}Q${on((a + b) / 2, r * 0.9)} ${on(b, r)}`;
  });
  own(`${edge}Z`, '#2c1848', {shadow: 12});
  const paint = onto(own, `${edge}Z`);
  for (let i = 0; i < 12; i += 2) paint(polygon([[0, 0], on((i / 6) * Math.PI, 260), on(((i + 1) / 6) * Math.PI, 260)]), '#4a2868', 0.5); // prettier-ignore
  paint(circle(-30, 10, 110), '#8a5aa8', 0.4, 40);
  own(many(12, (i) => ribbon([on((i / 6) * Math.PI, 8), on((i / 6) * Math.PI, r)], 3, 2)), '#b08a58', {alpha: 0.7, ...flat}); // prettier-ignore
  own(
    many(12, (i) => circle(...on((i / 6) * Math.PI, r + 2), 5)),
    GOLD,
    {shadow: 3},
  );
}

/** A silk fan. Her hand is at 0, 0. */
function fan(own) {
  const on = (t, far) => [Math.sin(t) * far, -Math.cos(t) * far];
  const count = 11;
  const wide = 1.04;
  const at = (i) => -wide + (i / count) * 2 * wide;
  for (let i = 0; i < count; i++) {
    const [a, b] = [at(i), at(i + 1)];
    const leaf = (from, to) => polygon([on(a, from), on(a, to), on((a + b) / 2, to + 5), on(b, to), on(b, from)]);
    own(leaf(46, 126), i % 2 ? '#e4c8a8' : '#fff0d8', {shadow: i ? 2 : 9});
    own(leaf(102, 126), i % 2 ? '#8c1438' : '#b81c40', flat);
    own(leaf(99, 100), GOLD, flat);
    own(ribbon([on(a, 4), on(a, 122)], 5, 2.4), '#c8923c', {shadow: 2});
  }
  const arc = (far) => Array.from({length: 12}, (_, i) => on(at(i), far));
  own(ribbon(arc(88), 3, 3), '#2c7c88', {alpha: 0.8, ...flat});
  own(ribbon(arc(52), 6, 6), GOLD, {shadow: 2});
  own(
    many(count, (i) => circle(...on((at(i) + at(i + 1)) / 2, 114), 3.4)),
    '#ffd890',
    flat,
  );
  own(ribbon([on(at(count), 4), on(at(count), 126)], 6, 4), GOLD, {shadow: 3});
}

/** The end of a wide sleeve, out of which the fan comes. On cards, it is behind the attack value. */
function fanSleeve(own) {
  own('M-33 -6C-38 24 -50 50 -56 90H60C52 50 40 24 35 -6C18 4 -16 4 -33 -6Z', '#8c1840', {shadow: 8});
  own(ribbon(xy([-35, -4, 1, 5, 37, -4]), 8, 10, 8), GOLD, {shadow: 4});
}

// ---- the lady herself, with her face at 0, 0

/** What is behind her face: a high collar, and hair that is put up. */
function behindHer(own) {
  own('M-6 128C-56 118 -88 84 -96 30C-70 50 -40 56 -10 60H62C88 54 108 40 128 18C132 74 106 114 66 128Z', DEEP, {shadow: 9}); // prettier-ignore
  const edge = xy([-94, 32, -86, 72, -58, 106, -20, 124]);
  own(ribbon(edge, 3, 6, 7, 5) + ribbon(xy([126, 20, 122, 66, 102, 102, 74, 120]), 3, 6, 7, 5), GOLD, {shadow: 3});
  own('M-46 -30C-72 -98 -20 -138 30 -134C84 -130 104 -84 84 -36C80 4 66 34 40 44L10 0Z', VIOLET, {shadow: 9});
}

function neckAndDress(own, isBare) {
  const neck = 'M-10 34C-4 64 -4 86 -16 104C0 128 50 128 70 100C50 86 42 60 42 8Z';
  own(neck, SKIN, {shadow: 5});
  const paint = onto(own, neck);
  paint('M-20 20H60V34C40 62 10 78 -20 74Z', '#a04c6c', 0.55, 6); // the chin's shadow
  paint('M26 20C30 60 34 90 50 120H90V10Z', '#9a4870', 0.4, 6);
  paint(ribbon(xy([2, 76, 4, 96, 14, 112]), 4, 10, 4), '#fff0d0', 0.7, 3);
  const dress =
    'M-22 98C-44 108 -70 112 -86 130C-84 180 -56 206 -46 244C-60 300 -70 340 -80 400H150C134 330 112 290 104 244C112 200 130 170 128 132C112 114 92 106 72 96C56 126 0 130 -22 98Z';
  own(dress, WINE, {shadow: 9});
  const silk = onto(own, dress);
  for (const way of [
    [-50, 120, -44, 170, -22, 236],
    [100, 120, 94, 180, 84, 240],
    [-30, 250, -46, 310, -60, 390],
    [70, 250, 90, 310, 110, 390],
  ]) {
    silk(ribbon(xy(way), 6, 18, 12), '#2c0428', 0.6, 6);
    silk(ribbon(xy(way.map((v, i) => (i % 2 ? v : v - 15))), 2, 9, 5), '#f0607c', 0.5, 4);
  }
  own('M-8 114C10 126 42 126 58 112C64 160 48 210 26 246C2 210 -14 160 -8 114Z', '#50102c', {shadow: 4});
  own(ribbon(xy([-8, 114, -10, 160, 4, 210, 26, 246]), 5, 6, 5) + ribbon(xy([58, 112, 60, 160, 48, 210, 26, 246]), 5, 6, 5), GOLD, {shadow: 3}); // prettier-ignore
  own(many(3, (i) => polygon(xy([25, 156 + i * 24, 33 - i, 166 + i * 24, 25, 176 + i * 24, 17 + i, 166 + i * 24]))), GOLD, {shadow: 2}); // prettier-ignore
  own(ribbon(xy([-24, 98, 0, 116, 26, 121, 54, 114, 74, 96]), 7, 9, 10, 9, 7), GOLD, {shadow: 4});
  own(ribbon(xy([-22, 96, 0, 113, 26, 118, 54, 111]), 1, 3, 3, 1), '#fff4c0', flat);
  own(circle(25, 126, 14, 16), GOLD, {shadow: 4});
  own(circle(25, 126, 9.4, 11.4), '#e01c44', flat);
  own(circle(22, 121, 3, 3.6), '#ffd8dc', flat);
  if (!isBare) own('M-50 238C-20 250 70 250 106 238L108 254C70 266 -20 266 -54 254Z', GOLD, {shadow: 5});
}

/** A smile with one corner up. */
const smirk = (own) => {
  const on = own.in({at: [26, 66], size: 0.98});
  on(
    'M-27 -3C-14 -4 -8 -8 -1 -8C3 -8 4 -6 7 -6C11 -9 17 -8 30 -15C23 8 13 16 1 16C-10 15 -20 8 -27 -3Z',
    '#c02844',
    flat,
  );
  on(ribbon(xy([-31, -4, -18, 2, 0, 3.4, 16, -1, 34, -18]), 1, 4, 4, 3.4, 1), '#6a1430', flat);
  soft(on, [4, 9], [10, 3.6], '#ffb8b0', 0.8);
};
/** It looks to the left, but her eyes look back. */
function face(own, isAside = true) {
  const on = own.in({at: [2, -2], size: 0.53, flip: -1});
  skin(on);
  for (const [at, size] of [[[-27, -22], [34, 13]], [[56, -22], [24, 12]]]) soft(on, at, size, '#8a4aa0', 0.5); // prettier-ignore
  eyes(on, isAside);
  smirk(on);
  nose(on);
  on(ribbon(xy([-64, -40, -46, -56, -22, -55, 0, -43]), 1.4, 6, 7.6, 5), '#6a4888', {shadow: 1.5});
  on(ribbon(xy([36, -41, 50, -50, 64, -49, 80, -38]), 5, 7, 5, 1.4), '#6a4888', {shadow: 1.5});
  on(circle(-30, 52, 3), '#5a2030', flat);
}

function hairAndCrown(own) {
  onto(own, 'M-42 -66H48V20H-42Z')(ribbon(xy([-40, -44, -14, -60, 24, -52, 40, -20, 40, 20]), 4, 12, 12, 10, 4), '#a0304c', 0.4, 4); // prettier-ignore
  locks(own, [
    [VIOLET, [50, 32, 74, 6, 92, -34, 84, -84], 12, 28, 34, 20],
    [LILAC, [46, 34, 66, 14, 86, -16, 96, -56], 8, 20, 24, 12],
    [LILAC, [-38, -26, -66, -62, -54, -112, 8, -134], 12, 27, 32, 14],
    [LILAC, [46, -16, 88, -48, 96, -104, 44, -134], 8, 28, 34, 14],
    [SILVER, [-38, -46, -50, -76, -34, -112, 16, -132], 15, 24, 28, 12],
    [LILAC, [42, -34, 70, -60, 76, -102, 40, -132], 6, 24, 28, 12],
    [LILAC, [-28, -59, -32, -82, -14, -110, 22, -130], 16, 23, 26, 12],
    [SILVER, [32, -56, 50, -72, 56, -104, 36, -130], 16, 23, 25, 12],
    [SILVER, [-14, -66, -12, -85, 4, -108, 26, -128], 17, 22, 24, 12],
    [LILAC, [18, -66, 30, -80, 36, -104, 32, -128], 17, 22, 23, 12],
    [LILAC, [2, -69, 8, -85, 18, -106, 29, -127], 17, 21, 22, 12],
    [LILAC, [34, -50, 46, -32, 54, -8, 50, 26], 4, 16, 19, 6],
    [SILVER, [24, -56, 38, -40, 45, -14, 43, 18], 3, 10, 12, 3],
    // curls fall on her shoulder
    [VIOLET, [58, 14, 82, 36, 70, 62, 92, 86, 82, 118, 92, 134], 12, 20, 18, 18, 10, 2],
    [LILAC, [54, 16, 74, 42, 58, 66, 78, 94, 66, 124, 74, 142], 10, 18, 17, 16, 10, 2],
    [SILVER, [48, 20, 60, 42, 50, 60, 62, 80, 54, 98], 8, 13, 12, 9, 2],
  ]);
  own(ribbon(xy([-30, -50, -39, -36, -42, -18, -37, -6]), 4, 5, 4, 1), LILAC, {shadow: 2}); // a wisp
  own(circle(46, 24, 4.4), GOLD, {shadow: 3});
  own('M46 28L52 40L46 52L40 40Z', '#e01c44', {shadow: 3});
  const crown = own.in({at: [22, -122], turn: 0.08, size: 0.86});
  crown('M-42 12L-50 -22L-26 -8L-16 -36L2 -12L16 -40L28 -12L46 -30L46 8C20 -2 -16 0 -42 12Z', GOLD, {shadow: 6});
  crown(ribbon(xy([-42, 10, -14, 1, 18, -1, 46, 6]), 5, 7, 7, 5), '#fff0b0', {shadow: 2});
  crown(circle(1, -10, 5, 6), '#e01c44', {shadow: 2});
  crown(circle(-16, -37, 4) + circle(16, -41, 4) + circle(-50, -23, 3.4) + circle(46, -31, 3.4), '#fff4d8', {
    shadow: 2,
  });
}

/** A wide sleeve's puff on her shoulder, with golden ribs. */
function puff(own, at, flip) {
  const on = own.in({at, flip});
  const shape = 'M-24 -16C0 -40 46 -30 54 8C58 42 28 56 2 46C-20 36 -34 10 -24 -16Z';
  on(shape, '#8c1840', {shadow: 8});
  const paint = onto(on, shape);
  for (const way of [xy([-12, -22, 6, 8, 8, 48]), xy([12, -30, 28, 4, 24, 50]), xy([34, -24, 48, 6, 40, 40])]) {
    paint(ribbon(way.map(([x, y]) => [x - 6, y]), 4, 11, 5), '#2c0428', 0.55, 4); // prettier-ignore
    paint(ribbon(way, 2, 3.4, 2), GOLD, 1);
  }
  on(ribbon(xy([0, 48, 30, 52, 52, 28]), 6, 9, 6), GOLD, {shadow: 4});
}
const ARM = {wide: 30, sleeve: '#68102f', cuff: GOLD, skin: SKIN, hand: 'fist', size: 1.24};

/** A sea at dusk, whose tide turns red. */
function sea(cut, next) {
  cut(...shine([52, 196], 230, '#ffd8a0', 'ff'), {add: true, ...flat});
  cut(circle(52, 192, 30), '#ffe8c0', {glow: 18, glowColor: '#f0a070', ...flat});
  cut('M-10 204H394V530H-10Z', '#1c6474', {shadow: 3});
  cut(many(30, () => rect(next() * 380 - 20, 208 + next() * 60, 12 + next() * 40, 1.8)), '#a8ecdc', {alpha: 0.6, ...flat}); // prettier-ignore
  for (const [y, tone, foam] of [
    [246, '#9c2450', '#e8a0a8'],
    [276, '#b82444', '#ffc8c0'],
    [360, '#c8283c', '#ffe0d4'],
  ]) {
    const way = xy([-20, y + 8, 30, y - 8, 84, y + 6, 140, y - 6, 220, y + 8, 300, y - 8, 350, y + 4, 410, y - 6]);
    cut(`M-20 ${y + 8}C20 ${y - 16} 50 ${y - 8} 84 ${y + 6}C120 ${y - 14} 180 ${y - 6} 220 ${y + 8}C260 ${y - 16} 310 ${y - 12} 350 ${y + 4}L410 ${y - 6}V540H-20Z`, tone, {shadow: 6}); // prettier-ignore
    cut(ribbon(way, 3, 5, 3, 5, 3), foam, {alpha: 0.8, ...flat});
  }
}

function waiting(cut, {isBare}) {
  takesPaint(cut);
  if (!isBare) parasol(cut.in({at: [270, 190], turn: 0.12}));
  const own = cut.in({at: [204, 240], size: 1.26});
  behindHer(own);
  neckAndDress(own, isBare);
  if (!isBare) arm(cut, xy([344, 400, 366, 470, 350, 560]), {...ARM, side: -1});
  puff(own, [98, 140], 1);
  face(own);
  hairAndCrown(own);
  puff(own, [-62, 146], -1);
  if (isBare) return;
  fan(cut.in({at: [50, 462], turn: 0.08, size: 1.4}));
  fanSleeve(cut.in({at: [50, 462], turn: 0.04}));
}

function crab(cut) {
  cut(
    many(6, (i) => {
      const [s, leg] = [i < 3 ? -1 : 1, i % 3];
      return stroke(xy([s * 16, 4, s * (34 + leg * 5), -8 + leg * 12, s * (38 + leg * 5), 8 + leg * 12]), 4);
    }),
    '#a83a30',
    {shadow: 3},
  );
  cut(circle(0, 0, 26, 17), '#d85a44', {shadow: 6});
  cut(circle(-9, -22, 6) + circle(9, -22, 6), '#fffaf0', {shadow: 3});
  cut(circle(-10, -22, 3) + circle(8, -22, 3), '#1a1430', flat);
}

function highTide(cut, next) {
  cut(
    many(40, () => circle(next() * 384, next() * 300, 0.8 + next() * 1.8)),
    '#ffffff',
    flat,
  );
  cut(circle(70, 116, 50), '#fff4e4', {glow: 34, glowColor: '#8a6af0', ...flat});
  cut('M-10 340H394V540H-10Z', '#6a1448', {shadow: 5});
  cut(
    'M420 40C330 10 232 50 226 130C270 96 330 110 322 170C316 250 240 330 130 372C80 390 30 392 -10 400V560H420Z',
    '#b81c3c',
    {shadow: 14},
  );
  cut(
    'M420 96C380 80 340 90 346 150C350 240 270 350 130 396C80 410 30 412 -10 420V436C120 430 300 390 372 250C390 210 400 170 420 160Z',
    '#f0566a',
    {shadow: 0, alpha: 0.6},
  );
  // foam
  for (const [x, y, r] of [
    [226, 132, 17],
    [238, 108, 20],
    [262, 88, 19],
    [290, 76, 17],
    [246, 140, 12],
    [320, 66, 15],
    [352, 60, 12],
  ])
    cut(circle(x, y, r), '#ffe4e4', {shadow: 5});
}

/** The parasol, upside down. Its stripes meet at the bottom. */
function boat(cut) {
  // u: from the left end (-1) to the right one (1); v: from the rim (0) to the bottom (1)
  const at = (u, v) => [194 + u * 150 * Math.cos(v * 1.5), 372 + 14 * (1 - u * u) + Math.sin(v * 1.57) * 92];
  const steps = [0, 0.2, 0.4, 0.6, 0.8, 1];
  for (let i = 0; i < 9; i++) {
    const [from, to] = [i, i + 1].map((k) => Math.sin(((k / 9) * 2 - 1) * 1.571));
    cut(
      polygon([...steps.map((v) => at(from, v)), ...steps.map((v) => at(to, 1 - v))]),
      i % 2 ? '#8a68b4' : '#442468',
      {shadow: i ? 3 : 12},
    );
  }
  cut(
    ribbon(
      [-1, -0.5, 0, 0.5, 1].map((u) => at(u, 0)),
      9,
      10,
      10,
      10,
      9,
    ),
    GOLD,
    {shadow: 6},
  );
}

function sailing(cut, {isBare}) {
  takesPaint(cut);
  if (!isBare) {
    cut(circle(194, 372, 150, 24), '#8a1830', {shadow: 8});
    cut(stroke(xy([282, 400, 300, 84]), 9), '#5a2a24', {shadow: 7});
    cut('M304 92C326 76 342 108 384 92L370 120L384 146C348 158 332 130 301 142Z', '#d8283e', {shadow: 8});
  }
  const own = cut.in({at: [176, 206], size: 0.96});
  behindHer(own);
  neckAndDress(own, isBare);
  face(own, false);
  hairAndCrown(own);
  if (!isBare) {
    const arms = {...ARM, wide: 26, size: 1.06};
    arm(cut, xy([280, 348, 322, 372, 290, 268]), {...arms, side: -1});
    arm(cut, xy([108, 350, 62, 366, 40, 290]), {...arms, hand: 'point'});
  }
  puff(own, [98, 140], 1);
  puff(own, [-62, 142], -1);
}

/** Two crabs sit in it. */
function boatAtSea(cut) {
  crab(cut.in({at: [92, 372], size: 0.86, turn: -0.1}));
  crab(cut.in({at: [318, 370], size: 0.74, turn: 0.14}));
  boat(cut);
  cut(
    'M-10 560V430C30 416 60 446 96 440C140 430 150 452 190 452C240 452 250 428 296 436C336 446 360 416 394 424V560Z',
    '#a01438',
    {shadow: 11},
  );
  cut(
    ribbon(
      xy([-10, 434, 40, 428, 96, 446, 150, 446, 196, 458, 250, 442, 300, 442, 350, 434, 400, 426]),
      6,
      10,
      6,
      10,
      6,
    ),
    '#ffe4e4',
    flat,
  );
}

export default cardScene({
  face: {x: 202, y: 236, radius: 84},
  light: {tint: '#ffdcb0', way: [-0.8, -0.4], strong: 0.7, wide: 3, shade: '#1c0c38'},
  sky: ['#0e2c48', '#2c7c88', '#f0c0a0'],
  behind: sea,
  hero: waiting,
  before() {},
  later: {
    face: {x: 176, y: 202, radius: 70},
    light: {tint: '#dcd4ff', way: [-0.75, -0.6], strong: 0.95, wide: 3.4, shade: '#100834'},
    sky: ['#0e0c44', '#3a2c8c', '#9a6ac0'],
    behind: highTide,
    hero: sailing,
    before: boatAtSea,
  },
});
