// The Whale of the Night Sky as it bursts out of its card when packs are opened. It is round, and comes towards the
// player. Places on its skin are [u, v]: from its mouth (0) to its tail (1), and from its back (0) to its belly (0.5).
import {circle, color, noise2, random, star, stroke, xy} from '../../../lib/draw.mjs';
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
const [DEEP, SKIN, BRIGHT, VIOLET, CYAN] = ['#101a5c', '#2c4fc4', '#5f96ff', '#8a4ce0', '#38c0f0'].map(rgb);
const [PALE, EDGE, GROOVE, MOUTH] = ['#eef0ff', '#86a4f4', '#5a5cb4', '#0d0a33'].map(rgb);
const [SHADE, GOLD, MOON, DUSK] = [[0.36, 0.3, 0.58], rgb('#ffd890'), [0.6, 0.85, 1], [0.3, 0.16, 0.38]];
const FROM_MOON = unit([-0.45, -0.75, -0.5]);
const FROM_CARD = unit([0.85, -0.1, 0.35]);
const SHINE = unit([-0.45, -0.75, -1.5]); // where wet skin mirrors the moon
const [rough, clouds] = [noise2(5), noise2(9)];

const mix = (a, b, t) => a + (b - a) * t;
const blend = (a, b, t) => [mix(a[0], b[0], t), mix(a[1], b[1], t), mix(a[2], b[2], t)];
/** From 0 at `from` to 1 at `to`. */
function rise(from, to, value) {
  const t = Math.max(0, Math.min(1, (value - from) / (to - from)));
  return t * t * (3 - 2 * t);
}

/** Moonlight from above, golden light from the card, and dusk from below. bump: how far the skin leans `around` */
function lit(tone, normal, around, {bump, wet}) {
  const n = unit(normal.map((v, k) => v + around[k] * bump));
  const light = rise(-0.55, 0.9, dot(n, FROM_MOON));
  const rim = (1 - Math.max(0, -n[2])) ** 3;
  const warm = rise(0.15, 0.95, dot(n, FROM_CARD)) * (0.05 + 1.9 * rim);
  const cold = 0.75 * rim * rise(0, 0.7, dot(n, FROM_MOON)) + 0.8 * wet * Math.max(0, dot(n, SHINE)) ** 22;
  const low = Math.max(0, n[1]) * (0.12 + 1.5 * rim);
  return tone.map((own, c) =>
    Math.min(1, own * mix(SHADE[c], 1.14, light) + DUSK[c] * low + GOLD[c] * warm * (0.4 + 0.6 * own) + MOON[c] * cold),
  );
}

// ---- its skin
const MOUTH_END = 0.3;
const LIPS = [[0.27], [0.3], [0.33], [0.352], [0.358], [0.338], [0.285]];
const lipsAt = (u) => along(LIPS, Math.min(1, u / MOUTH_END))[0];
/** Where the pale belly begins. */
const bellyAt = (u) => (u < 0.2 ? lipsAt(u) : mix(0.357, 0.5, ((u - 0.2) / 0.55) ** 1.5));

/** The night sky. edge: how far its place is from the belly */
function back(u, v, edge, grain) {
  const sky = blend(SKIN, DEEP, 0.75 * rise(0.25, 0, v));
  const violet = blend(sky, VIOLET, 0.9 * rise(0.5, 0.8, clouds(u * 9 + 3, v * 14 + 5, 3)));
  const tone = blend(violet, CYAN, 0.8 * rise(0.55, 0.85, clouds(u * 7 + 30, v * 12 + 50, 3)));
  const spots = 0.3 * rise(0.52, 0.74, rough(u * 100, v * 190, 2));
  const light = blend(tone, BRIGHT, Math.max(spots, 0.6 * rise(0.06, 0, edge)));
  return {tone: blend(light, EDGE, rise(0.004, 0, edge)), bump: grain * 0.6 + spots, wet: 0.55 + grain};
}
/** Pleats, which end behind the fins. edge: how far its place is from the back */
function belly(u, v, edge, grain) {
  const fold = (v - 0.5) * 58 * Math.PI;
  const deep = rise(0.72, 0.5, u) * rise(0, 0.03, edge) * rise(0, 0.05, u);
  const tone = blend(PALE, GROOVE, 0.95 * deep * (1 - Math.abs(Math.cos(fold))) ** 2.5);
  const light = blend(tone, BRIGHT, 0.2 * Math.max(0, grain));
  return {tone: blend(light, EDGE, rise(0.05, 0, edge)), bump: Math.sin(2 * fold) * 0.35 * deep, wet: 0.25};
}
function skin(u, around, normal, way) {
  const v = Math.min(around, 1 - around);
  const grain = rough(u * 34 + 10, around * 60 + 10, 3) - 0.5;
  const edge = v - bellyAt(u);
  const {tone, ...form} = edge > 0 ? belly(u, v, edge, grain) : back(u, v, -edge, grain);
  const light = lit(
    tone.map((own) => own * (1 + grain * 0.25)),
    normal,
    way,
    form,
  );
  if (u > MOUTH_END) return [...light, 1];
  const below = v - lipsAt(u);
  const shade = below > 0 ? 0.35 * rise(0.05, 0, below) * rise(0.3, 0.2, u) : 0;
  const wide = 0.01 * rise(MOUTH_END + 0.01, 0.2, u) + 0.002;
  const lips = rise(wide, 0.5 * wide, Math.abs(below)) * rise(MOUTH_END, MOUTH_END - 0.004, u);
  return [...blend(light, MOUTH, Math.max(shade, lips)), 1];
}

/** isPale: white at its end; isJoined: begins on the body, without an edge */
function fin(cut, at, {isPale, isJoined} = {}) {
  drawSolid(cut, at, [50, 32], (u, v, normal, around) => {
    const grain = rough(u * 12 + 10, v * 30 + 10, 3) - 0.5;
    const edge = Math.abs(Math.sin(v * 2 * Math.PI));
    const pale = (isPale ? 0.7 * rise(0.2, 0.9, u) : 0) + 0.35 * rise(0.9, 1, edge);
    const tone = blend(blend(SKIN, DEEP, 0.3 + 0.5 * grain), PALE, pale);
    const bones = Math.sin(edge * 18) * 0.12 * rise(0.9, 0.3, u);
    return [...lit(tone, normal, around, {bump: bones + 0.4 * grain, wet: 0.5}), isJoined ? rise(0.02, 0.3, u) : 1];
  });
}

// ---- on its skin
/** The side that is seen. */
const spot = ([u, v]) => seen(BODY(u, 1 - v));
const CONSTELLATION = xy([0.36, 0.2, 0.43, 0.13, 0.5, 0.24, 0.57, 0.15, 0.64, 0.27, 0.71, 0.17, 0.79, 0.26, 0.87, 0.2]);
const BRANCH = [0.52, 0.34];
const line = (from, to) =>
  stroke(
    Array.from({length: 9}, (_, i) => spot([0, 1].map((k) => mix(from[k], to[k], i / 8))).at),
    0.8,
  );

function stars(cut) {
  const next = random(12);
  const dust = Array.from({length: 260}, () => {
    const place = [0.05 + next() * 0.9, 0.08 + next() * 0.33];
    const {at, size} = spot(place);
    return place[1] < bellyAt(place[0]) - 0.03 ? circle(...at, (0.25 + next() ** 3 * 1.1) * size) : '';
  });
  cut(dust.join(''), '#f4f8ff', {alpha: 0.9, ...flat});
  const [, , third, , fifth] = CONSTELLATION;
  const lines = CONSTELLATION.slice(1).map((to, i) => line(CONSTELLATION[i], to));
  cut([...lines, line(third, BRANCH), line(BRANCH, fifth)].join(''), '#d6e4ff', {alpha: 0.8, ...flat});
  const points = [...CONSTELLATION, BRANCH].map((place, i) => {
    const {at, size} = spot(place);
    return star(...at, (7 + (i % 3) * 2) * size, 1.7 * size, 4);
  });
  cut(points.join(''), '#ffffff', {glow: 6, glowColor: '#8fb8ff', ...flat});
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

/** Shells that grow on old whales. */
function barnacles(cut) {
  const next = random(31);
  for (const [u, v, count] of [
    [0.1, 0.26, 8],
    [0.17, 0.2, 5],
    [0.1, 0.38, 7],
    [0.21, 0.4, 5],
  ])
    for (let i = 0; i < count; i++) {
      const {at, size} = spot([u + (next() - 0.5) * 0.035, v + (next() - 0.5) * 0.06]);
      const radius = (0.7 + next() * 0.9) * size;
      cut(circle(...at, radius * 1.15, radius), '#a9b0dc', {shadow: 1});
      cut(circle(at[0], at[1] - 0.15 * radius, radius * 0.5, radius * 0.36), '#4a4a90', flat);
    }
}

export function breachingWhale(cut) {
  fin(cut, FLUKE(-1));
  fin(cut, FLUKE(1));
  fountain(cut.in({at: spot([0.33, 0.05]).at, size: 0.6, turn: 0.1}));
  fin(cut, FAR_FIN, {isPale: true});
  drawSolid(cut, BODY, [150, 72], skin, {shadow: 6});
  stars(cut);
  barnacles(cut);
  cut(...shine(spot([0.312, 0.293]).at, 17, '#ff7ab0', 'b0'), flat);
  eye(cut.in({at: spot([0.262, 0.26]).at, turn: 0.12}));
  sweptBoat(cut, {at: [138, 215], size: 0.46, turn: -0.16});
  fin(cut, NEAR_FIN, {isPale: true, isJoined: true});
}
