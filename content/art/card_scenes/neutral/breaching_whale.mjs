// The Whale of the Night Sky as it bursts out of its card when packs are opened. It is round, and comes towards the
// player. Places on its skin are [u, v]: from its mouth (0) to its tail (1), and from its back (0) to its belly (0.5).
import {circle, color, noise2, star, stroke, xy} from '../../../lib/draw.mjs';
import {along, dot, drawSolid, seen, tube, unit} from '../../solids.mjs';
import {flat, INK, ribbon, shine} from '../kit.mjs';
import {fountain} from './star_whale.mjs';
import {sweptBoat} from './swept_boat.mjs';

const BODY = tube(
  [
    [20, 84, -170, 4, 4, 4],
    [30, 88, -168, 40, 32, 34],
    [64, 100, -156, 78, 62, 72],
    [118, 116, -122, 95, 74, 92],
    [184, 130, -56, 84, 68, 80],
    [246, 134, 36, 57, 52, 54],
    [296, 126, 160, 29, 29, 30],
    [328, 108, 280, 13, 14, 14],
    [344, 86, 360, 6, 8, 8],
  ],
  [0.25, -0.8, 0.55],
);
const FLUKE = (way) =>
  tube(
    [
      [344, 90, 350, 6, 4, 4],
      [344 + way * 9, 74, 352, 11, 3, 3],
      [344 + way * 25, 61, 356, 9, 2, 2],
      [344 + way * 45, 57, 360, 0.4, 0.4, 0.4],
    ],
    [0.2, 0.3, 1],
  );
const NEAR_FIN = tube(
  [
    [178, 152, -110, 16, 9, 9],
    [200, 176, -130, 24, 9, 9],
    [222, 204, -150, 24, 7, 7],
    [236, 232, -170, 15, 5, 5],
    [240, 258, -184, 0.5, 0.5, 0.5],
  ],
  [0.3, 0.2, -1],
);
const FAR_FIN = tube(
  [
    [84, 180, -60, 16, 8, 8],
    [64, 206, -50, 20, 7, 7],
    [40, 228, -40, 16, 5, 5],
    [14, 240, -30, 0.4, 0.4, 0.4],
  ],
  [0.3, 0.2, -1],
);

// ---- light
const rgb = (tone) => color(tone).slice(0, 3);
const [DEEP, SKIN] = ['#1c2a78', '#4c72e0'].map(rgb);
const [PALE, GROOVE, MOUTH] = ['#f0f1ff', '#9aa2e0', '#0d0a33'].map(rgb);
const [SHADE, GOLD, MOON, DUSK] = [[0.48, 0.43, 0.7], rgb('#ffd890'), [0.6, 0.85, 1], [0.3, 0.16, 0.38]];
const FROM_MOON = unit([-0.45, -0.75, -0.5]);
const FROM_CARD = unit([0.85, -0.1, 0.35]);
const fibres = noise2(5); // of the paper

const mix = (a, b, t) => a + (b - a) * t;
const blend = (a, b, t) => [mix(a[0], b[0], t), mix(a[1], b[1], t), mix(a[2], b[2], t)];
/** From 0 at `from` to 1 at `to`. */
function rise(from, to, value) {
  const t = Math.max(0, Math.min(1, (value - from) / (to - from)));
  return t * t * (3 - 2 * t);
}

/** Moonlight from above, golden light from the card, and dusk from below. */
function lit(tone, normal) {
  const light = rise(-0.55, 0.9, dot(normal, FROM_MOON));
  const rim = (1 - Math.max(0, -normal[2])) ** 3;
  const warm = rise(0.15, 0.95, dot(normal, FROM_CARD)) * (0.05 + 1.5 * rim);
  const cold = 0.4 * rim * rise(0, 0.7, dot(normal, FROM_MOON));
  const low = Math.max(0, normal[1]) * (0.12 + 1.2 * rim);
  return tone.map((own, c) =>
    Math.min(1, own * mix(SHADE[c], 1.14, light) + DUSK[c] * low + GOLD[c] * warm * (0.4 + 0.6 * own) + MOON[c] * cold),
  );
}

// ---- its skin
const MOUTH_END = 0.3;
const LIPS = [[0.24], [0.285], [0.33], [0.352], [0.358], [0.338], [0.285]];
const lipsAt = (u) => along(LIPS, Math.min(1, u / MOUTH_END))[0];
/** Where the pale belly begins. */
const bellyAt = (u) => (u < 0.2 ? lipsAt(u) : mix(0.357, 0.5, ((u - 0.2) / 0.55) ** 1.5));

/** The back lies in the shadow of the belly's paper. far: to its edge */
const back = (far) => blend(SKIN, DEEP, 0.55 * rise(0.035, 0, far));
/** Pleats, which end behind the fins. far: to the back */
function belly(u, v, far) {
  const fold = 1 - Math.abs(Math.cos((v - 0.5) * 24 * Math.PI));
  const deep = rise(0.72, 0.5, u) * rise(0, 0.03, far) * rise(0, 0.05, u);
  return blend(PALE, GROOVE, deep * rise(0.72, 0.95, fold));
}
/** Paper has grain. */
const grained = (tone, u, v) => tone.map((own) => own * (1 + 0.13 * (fibres(u * 400, v * 800, 1) - 0.5)));
function skin(u, around, normal) {
  const v = Math.min(around, 1 - around);
  const edge = v - bellyAt(u);
  const light = lit(grained(edge > 0 ? belly(u, v, edge) : back(-edge), u, around), normal);
  if (u > MOUTH_END) return [...light, 1];
  const below = v - lipsAt(u);
  const shade = below > 0 ? 0.35 * rise(0.05, 0, below) * rise(0.3, 0.2, u) : 0;
  const wide = 0.01 * rise(MOUTH_END + 0.01, 0.2, u) + 0.002;
  const lips = rise(wide, 0.5 * wide, Math.abs(below)) * rise(MOUTH_END, MOUTH_END - 0.004, u);
  return [...blend(light, MOUTH, Math.max(shade, lips)), 1];
}

/** isPale: white at its end; isJoined: begins on the body, without an edge */
function fin(cut, at, {isPale, isJoined} = {}) {
  drawSolid(cut, at, [50, 32], (u, v, normal) => {
    const tone = isPale ? blend(SKIN, PALE, 0.6 * rise(0.3, 1, u)) : SKIN;
    return [...lit(grained(tone, u * 0.4, v * 0.4), normal), isJoined ? rise(0.02, 0.3, u) : 1];
  });
}

// ---- on its skin
/** The side that is seen. */
const spot = ([u, v]) => seen(BODY(u, 1 - v));
const CONSTELLATION = xy([0.42, 0.24, 0.49, 0.17, 0.56, 0.26, 0.65, 0.18, 0.72, 0.26, 0.81, 0.2]);
const line = (from, to) =>
  stroke(
    Array.from({length: 9}, (_, i) => spot([0, 1].map((k) => mix(from[k], to[k], i / 8))).at),
    0.8,
  );

function stars(cut) {
  cut(
    CONSTELLATION.slice(1)
      .map((to, i) => line(CONSTELLATION[i], to))
      .join(''),
    '#d6e4ff',
    {alpha: 0.8, ...flat},
  );
  const points = CONSTELLATION.map((place, i) => {
    const {at, size} = spot(place);
    return star(...at, (8 + (i % 2) * 3) * size, 2.4 * size, 4);
  });
  cut(points.join(''), '#ffffff', {glow: 5, glowColor: '#8fb8ff', ...flat});
}

function eye(cut) {
  cut(...shine([0, 1], 34, '#070c3c', 'f0'), flat);
  cut(circle(0, 0, 17, 16.5), '#f4f8ff', {shadow: 2});
  cut(circle(-3, 0, 13.5, 14.5), '#1c46c8', flat);
  cut(circle(-3, 3.5, 10.5, 10), '#48d4ff', {alpha: 0.85, ...flat});
  cut(circle(-3, 0, 8.2, 9.4), INK, flat);
  cut(star(1.5, -5, 7, 2.5, 4) + circle(-7.5, 5, 2.6), '#ffffff', flat);
  cut('M-20 3C-19 -13 -10 -20 2 -19.5C13 -19 20 -11 21 5C15 -6 9 -9.5 1 -9.5C-8 -9.5 -14 -6 -20 3Z', '#2a48b8', {
    alpha: 1,
    shadow: 3,
  });
  cut(ribbon(xy([-21, 5, -12, -7.5, 1, -10.5, 13, -7, 22, 6]), 0.8, 2.2, 2.6, 2.2, 0.8), '#0a0e3a', flat);
  cut('M-17 8C-11 13 -4 15.5 2 15C9 14.5 14 12 18 7C16 15 10 19 1 19C-8 19 -14 15 -17 8Z', '#2f52c8', {
    alpha: 1,
    ...flat,
  });
  cut(ribbon(xy([-18, -19, -6, -26, 8, -26, 20, -18]), 0.5, 1.6, 1.6, 0.5), '#8fb4ff', {alpha: 0.55, ...flat});
  cut(ribbon(xy([-16, 23, -2, 27, 14, 22]), 0.5, 1.4, 0.5), '#0a0e3a', {alpha: 0.4, ...flat});
}

export function breachingWhale(cut) {
  fin(cut, FLUKE(-1));
  fin(cut, FLUKE(1));
  fountain(cut.in({at: spot([0.33, 0.05]).at, size: 0.6, turn: 0.1}));
  fin(cut, FAR_FIN, {isPale: true});
  drawSolid(cut, BODY, [150, 72], skin, {shadow: 6});
  stars(cut);
  cut(...shine(spot([0.312, 0.293]).at, 17, '#ff7ab0', 'b0'), flat);
  eye(cut.in({at: spot([0.262, 0.26]).at, turn: 0.12}));
  sweptBoat(cut, {at: [138, 215], size: 0.46, turn: -0.16});
  fin(cut, NEAR_FIN, {isPale: true, isJoined: true});
}
