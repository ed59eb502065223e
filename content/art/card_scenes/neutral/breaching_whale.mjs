// The Whale of the Night Sky as it bursts out of its card when packs are opened. It is round, and comes towards the
// player. Places on its skin are [u, v]: from its mouth (0) to its tail (1), and from its back (0) to its belly (0.5).
import {circle, color, noise2, polygon, random, star, stroke, xy} from '../../../lib/draw.mjs';
import {along, dot, drawSolid, seen, tube, unit} from '../../solids.mjs';
import {drop} from '../../tears.mjs';
import {flat, INK, many, ribbon} from '../kit.mjs';
import {fountain} from './star_whale.mjs';
import {sweptBoat} from './swept_boat.mjs';

// The rows of tubes are [x, y, z, half its width, height above, height below].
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
/** side: 1 for the right half of its tail */
const fluke = (side) =>
  tube(
    [
      [344, 90, 350, 6, 4, 4],
      [344 + side * 9, 74, 352, 11, 3, 3],
      [344 + side * 25, 61, 356, 9, 2, 2],
      [344 + side * 45, 57, 360, 0.4, 0.4, 0.4],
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
const [NIGHT, SKIN, BRIGHT] = ['#2a1f9a', '#3566ee', '#78baff'].map(rgb);
const [PALE, LILAC, GROOVE] = ['#fff8f0', '#b9a8ea', '#6a5cc0'].map(rgb);
const [GOLD, MOON, GLOW] = ['#ffd070', '#b4f0ff', '#9440e4'].map(rgb);
const FROM_MOON = unit([-0.45, -0.75, -0.5]);
const FROM_CARD = unit([0.85, -0.1, 0.35]);
const PLANES = 5; // from shade to light, as if it was carved
const uneven = noise2(5);

const mix = (a, b, t) => a + (b - a) * t;
const blend = (a, b, t) => [mix(a[0], b[0], t), mix(a[1], b[1], t), mix(a[2], b[2], t)];
/** From 0 at `from` to 1 at `to`. */
function rise(from, to, value) {
  const t = Math.max(0, Math.min(1, (value - from) / (to - from)));
  return t * t * (3 - 2 * t);
}
/** Between the tones of shade, skin and light. */
const toneOf = ([dark, middle, bright], light) =>
  light < 0.5 ? blend(dark, middle, light * 2) : blend(middle, bright, light * 2 - 1);

/** Moonlight from above falls on planes with firm edges. u, v: where on the skin */
function carved(normal, u, v) {
  const light = rise(-0.7, 1.2, dot(normal, FROM_MOON)) + 0.05 * (uneven(u * 14, v * 26, 2) - 0.5);
  const plane = Math.max(1, light * PLANES);
  const part = plane % 1;
  const shadow = 0.5 * rise(0.72, 1, part) * rise(0, 1, PLANES - plane); // of the plane above
  return Math.min(1, (Math.floor(plane) + 0.62 * rise(0, 0.05, part) + 0.38 * part - shadow) / PLANES);
}
/** Light along its outline: golden from the card, which is behind its tail, and cold from the moon. */
function rimmed(tone, normal, u) {
  const outline = rise(0.3, 0.22, -normal[2]);
  const warm = outline * Math.max(rise(0.3, 0.62, u), rise(0.3, 0.7, dot(normal, FROM_CARD)));
  const cold = outline * rise(0.1, 0.5, dot(normal, FROM_MOON)) * 0.7;
  return blend(blend(tone, MOON, cold), GOLD, 0.95 * warm);
}

// ---- its skin
const MOUTH_END = 0.3;
const LIPS = [[0.24], [0.285], [0.33], [0.352], [0.358], [0.338], [0.285]];
const lipsAt = (u) => along(LIPS, Math.min(1, u / MOUTH_END))[0];
/** Where the pale belly begins. */
const bellyAt = (u) => (u < 0.2 ? lipsAt(u) : mix(0.357, 0.5, ((u - 0.2) / 0.55) ** 1.5));

/** Pleats, which end behind the fins. edge: how far the back's edge is */
function belly(light, u, v, edge) {
  const place = (((v - 0.5) * 26) % 1) + 1; // from 0 to 1, with a groove in the middle
  const deep = rise(0.74, 0.56, u) * rise(0, 0.012, edge) * rise(0.02, 0.06, u);
  const groove = rise(0.1, 0.04, Math.abs(place - 0.5)) * deep;
  const slope = (0.5 - ((place + 0.5) % 1)) * 0.34 * deep; // between two grooves, each pleat is round
  return blend(toneOf([GROOVE, LILAC, PALE], Math.max(0, Math.min(1, light + 0.22 + slope))), GROOVE, 0.85 * groove);
}
function skin(u, around, normal) {
  const v = Math.min(around, 1 - around);
  const edge = v - bellyAt(u); // positive on the belly
  const light = carved(normal, u, v);
  const tone = edge > 0 ? belly(light, u, v, edge) : toneOf([NIGHT, SKIN, BRIGHT], light);
  const shade = edge > 0 ? 0.5 * rise(0.022, 0, edge) : 0; // of the back's paper
  const glow = edge > 0 ? 0 : 0.7 * rise(0.3, 0.6, u) * rise(0.62, 0.2, light); // the card's, on planes below
  return [...rimmed(blend(blend(tone, GLOW, glow), NIGHT, shade), normal, u), 1];
}

/**
 * A fin, whose middle is a ridge. isPale: white at its end; isJoined: begins on the body, without an edge; warm: how much
 * of the card's light it gets
 */
function fin(cut, at, {isPale, isJoined, warm = 0, shadow} = {}) {
  drawSolid(
    cut,
    at,
    [60, 48],
    (u, v, normal) => {
      const ridge = Math.sin(2 * Math.PI * v) * 0.5 + 0.12 * Math.sin(u * 9);
      const light = carved(normal, u * 0.4, v * 0.4) - 0.12 - 0.2 * rise(-0.02, 0.02, ridge) - 0.16 * u;
      const tip = isPale ? rise(0.7, 0.72, u + 0.04 * Math.sin(v * 50)) : 0;
      const tone = blend(toneOf([NIGHT, SKIN, BRIGHT], Math.max(0, light)), toneOf([GROOVE, LILAC, PALE], Math.max(0, light + 0.42)), tip); // prettier-ignore
      const outline = rise(0.92, 0.95, Math.abs(Math.sin(2 * Math.PI * v))) * warm;
      return [...blend(tone, GOLD, outline), isJoined ? rise(0.02, 0.12, u) : 1];
    },
    {shadow},
  );
}

// ---- on its skin
/** Where a place on the near side of its skin is in the picture, and how large things are there: {at, size}. */
const spot = ([u, v]) => seen(BODY(u, 1 - v));
const CONSTELLATION = xy([0.42, 0.24, 0.49, 0.17, 0.56, 0.26, 0.65, 0.18, 0.72, 0.26, 0.81, 0.2]);
/** A straight line on its skin. */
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

/** Paler freckles, as dust between its stars. */
function freckles(cut) {
  const next = random(21);
  const dots = many(90, () => {
    const {at, size} = spot([0.33 + 0.5 * next(), 0.13 + 0.24 * next() ** 1.5]);
    return circle(...at, (0.5 + 1.5 * next() ** 3) * size);
  });
  cut(dots, '#c8e6ff', {alpha: 0.75, ...flat});
}
/** Folds of its skin, where its tail bends. */
function folds(cut) {
  for (const [u, from, to, bend, wide] of [
    [0.83, 0.14, 0.29, 0.008, 1.5],
    [0.855, 0.13, 0.31, 0.008, 1.7],
    [0.88, 0.14, 0.28, 0.008, 1.3],
  ]) {
    const way = [0, 0.5, 1].map((t) => spot([u + bend * Math.sin(Math.PI * t), mix(from, to, t)]).at);
    cut(ribbon(way, 0.3, wide, 0.3), '#8cc4ff', {at: [1, 0.6], alpha: 0.6, ...flat});
    cut(ribbon(way, 0.3, wide, 0.3), '#141f80', {alpha: 0.75, ...flat});
  }
}
/** Knobs on its snout. */
function knobs(cut) {
  for (const [u, v, radius] of [
    [0.055, 0.235, 1.8],
    [0.08, 0.265, 2.1],
    [0.1, 0.225, 2.5],
    [0.13, 0.262, 2.1],
    [0.125, 0.185, 2.2],
    [0.155, 0.222, 2.5],
  ]) {
    const own = cut.in({at: spot([u, v]).at, size: radius});
    own(circle(0.25, 0.4, 1.1, 1), '#1c2c90', {alpha: 0.55, ...flat});
    own(circle(0, 0, 1, 0.95), '#5c94fa', flat);
    own(circle(-0.3, -0.35, 0.4, 0.3), '#d0f2ff', flat);
  }
}
/** Water that runs off its back: [u, from v, to v, how wide], with a drop below each. */
function water(cut) {
  for (const [u, from, to, wide] of [
    [0.375, 0.06, 0.16, 2.6],
    [0.4, 0.05, 0.18, 3],
    [0.425, 0.07, 0.13, 2.2],
    [0.585, 0.05, 0.17, 2.8],
    [0.61, 0.06, 0.12, 2],
    [0.7, 0.05, 0.13, 2.2],
  ]) {
    const way = [0, 0.35, 0.7, 1].map((t) => spot([u + 0.006 * Math.sin(t * 5 + u * 60), mix(from, to, t)]).at);
    const run = ribbon(way, 0.3, wide * 0.45, wide * 0.5, wide);
    cut(run, '#14248c', {at: [0.7, 0.9], alpha: 0.5, ...flat});
    cut(run, '#a8e6ff', flat);
    drop(cut, spot([u + 0.004, to + 0.035]).at, wide * 0.11);
  }
}
/** Drops that fall from its chin and its belly. */
function drops(cut) {
  for (const [x, y, size] of [
    [14, 140, 0.26],
    [17, 158, 0.36],
    [23, 172, 0.24],
    [32, 188, 0.3],
    [268, 194, 0.34],
    [284, 186, 0.24],
    [302, 168, 0.28],
  ])
    drop(cut, [x, y], size);
}

const OPEN = 0.078; // how far its mouth is open, in the middle
/** It laughs. Behind its upper lip is the baleen. */
function laugh(cut) {
  const [from, long, steps] = [0.02, 0.275, 28];
  const places = Array.from({length: steps + 1}, (_, i) => from + (i / steps) * long);
  const open = (u) => OPEN * Math.max(0, Math.sin(Math.PI * ((u - from) / long) ** 1.1)) ** 0.75;
  /** partAt: for each place from 0 to 1 along the mouth, how far down the line is: 0 at the upper lip, 1 at the lower */
  const lineAt = (partAt) => places.map((u, i) => spot([u, lipsAt(u) + open(u) * partAt(i / steps)]).at);
  const tongueAt = (t) => 1 - 0.46 * Math.sin(Math.PI * Math.max(0, Math.min(1, (t - 0.3) / 0.62))) ** 0.6;
  const [upper, baleen, tongue, lower] = [() => 0, () => 0.34, tongueAt, () => 1].map(lineAt);
  const between = (a, b) => polygon([...a, ...b.toReversed()]);
  cut(between(upper, lower), '#4a0c3c', flat);
  cut(between(tongue, lower), '#f4688c', flat);
  cut(between(upper, baleen), '#fffaf0', {shadow: 2});
  cut(ribbon(lower, 0.8, 2.8, 3.4, 2.8, 0.8), '#fffaf4', {shadow: 2});
  const corner = [[0.296, 0.022], [0.301, 0.002], [0.298, -0.03]].map(([u, by]) => spot([u, lipsAt(0.3) + by]).at); // prettier-ignore
  cut(ribbon(upper, 1, 2.6, 3, 3, 2.4) + ribbon(corner, 0.8, 2.8, 0.8), '#141a62', flat);
}

/** It looks down at the boat. */
function eye(cut) {
  cut(circle(1, 2, 22.5, 22.5), '#1a2a90', {alpha: 0.5, ...flat});
  cut(circle(0, 0, 19.5, 20.5), '#fffdf6', {shadow: 3});
  cut(circle(-4, 5, 13, 14), '#0f7ad8', flat);
  cut(circle(-4, 9, 9.4, 8.4), '#5ce0ff', flat);
  cut(circle(-4.5, 5.5, 8.2, 9.2), INK, flat);
  cut(circle(-0.5, 0, 3.9, 4.4) + circle(-8, 10.5, 2), '#ffffff', flat);
  cut('M-21 -4C-20 -18 -11 -24 1 -24C13 -24 21 -17 22 -4C16 -13 8 -16 0 -16C-8 -16 -15 -12 -21 -4Z', '#4c84f8', {shadow: 3}); // prettier-ignore
  cut(ribbon(xy([-17, -26, -7, -31.5, 6, -32, 17, -27]), 2.4, 5.6, 5.6, 2.4), '#1c2f9c', {shadow: 3});
}

export function breachingWhale(cut) {
  fin(cut, fluke(-1), {warm: 1});
  fin(cut, fluke(1), {warm: 1});
  fountain(cut.in({at: spot([0.33, 0.05]).at, size: 0.6, turn: 0.1}));
  fin(cut, FAR_FIN, {isPale: true});
  drawSolid(cut, BODY, [150, 72], skin, {shadow: 6});
  freckles(cut);
  folds(cut);
  water(cut);
  drops(cut);
  stars(cut);
  knobs(cut);
  cut(circle(...spot([0.345, 0.285]).at, 12, 8.5), '#ff8cc8', {alpha: 0.6, ...flat});
  laugh(cut);
  eye(cut.in({at: spot([0.262, 0.245]).at, turn: 0.12}));
  sweptBoat(cut, {at: [118, 214], size: 0.84, turn: -0.08, hook: spot([0.23, lipsAt(0.23) + OPEN]).at});
  fin(cut, NEAR_FIN, {isPale: true, isJoined: true, warm: 0.8, shadow: 5});
}
