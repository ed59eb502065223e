// Large paper creatures and things for the cards at home.
import {blend, circle, polygon, random, ring, star, stroke, xy} from '../../lib/draw.mjs';
import {edge, mirror, moved} from '../paper.mjs';

const paper =
  (p, place, light) =>
  (shape, tone, {shadow = 9, ...more} = {}) => {
    const ends = {from: [place.x - 90, place.y - 190], to: [place.x + 90, place.y + 150]};
    p.fill(
      shape,
      {
        ...ends,
        stops: [
          [0, blend(tone, '#fff0c8', 0.3)],
          [0.5, tone],
          [1, blend(tone, '#1a0a2a', 0.4)],
        ],
      },
      {place, shadow, ...more},
    );
    if (shadow > 4) edge(p, p.cover(shape, place, 2), light, 3, [-0.7, -0.7], 0.9);
  };
const WING =
  'M30 10C60 -90 120 -176 214 -200C206 -164 224 -140 236 -116C206 -112 204 -84 208 -56C180 -56 172 -34 168 -8C140 -14 122 4 110 34C90 20 60 30 40 50Z';
/**
 * A dragon that looks to the left. Its neck starts at (x, y). spread: width of the wings; sinks: how much lower the
 * right wing is.
 */
export function dragon(p, x, y, scale, {skin, belly, wing, spread = 1, sinks = 0}) {
  const place = {x, y, scale};
  const cut = paper(p, place, '#ffe6b0');
  const left = paper(p, {...place, sx: -scale * 0.86 * spread, sy: scale * 0.9, turn: 0.1}, '#ffe6b0');
  const right = paper(p, {...place, sx: scale * 0.9 * spread, sy: scale, y: y + sinks}, '#ffe6b0');
  for (const [draw, tone] of [
    [left, blend(wing, '#1a0a2a', 0.3)],
    [right, wing],
  ]) {
    draw(WING, tone, {shadow: 14});
    draw(
      xy([214, -200, 236, -116, 208, -56, 168, -8])
        .map((end) => stroke([[42, 24], [end[0] * 0.6, end[1] * 0.72 - 10], end], 5))
        .join(''),
      skin,
      {shadow: 4},
    );
  }
  cut(
    'M-44 240C-56 180 -66 150 -50 110C-30 70 36 50 22 0C10 -40 -30 -50 -46 -84L6 -122C56 -104 96 -54 88 4C82 60 44 80 50 130C52 170 46 200 46 240Z',
    skin,
    {shadow: 14},
  );
  cut(
    'M-44 240C-56 180 -66 150 -50 110C-30 70 36 50 22 0C14 -30 -10 -44 -30 -62L-10 -70C20 -50 48 -30 46 6C44 56 -8 80 -6 130C-4 170 -2 200 0 240Z',
    belly,
    {shadow: 3},
  );
  cut(
    xy([58, -96, 84, -60, 94, -18, 84, 24, 62, 60])
      .map(([u, v], i) => `M${u - 12} ${v - 12}L${u + 24 - i * 2} ${v - 12}L${u - 4} ${v + 16}Z`)
      .join(''),
    belly,
    {shadow: 4},
  );
  cut('M-74 -70L-112 -54L-108 -40L-62 -38C-36 -36 -10 -48 -4 -70Z', blend(skin, '#3a0a1a', 0.3), {shadow: 6});
  cut('M-96 -62L-100 -52L-90 -56L-86 -46L-78 -56L-72 -46L-64 -58Z', '#fffaf0', {shadow: 0});
  cut(
    'M22 -92C20 -134 -20 -150 -58 -138C-86 -128 -100 -112 -134 -104C-142 -94 -138 -82 -128 -78L-60 -74C-30 -60 10 -64 22 -92Z',
    skin,
    {shadow: 10},
  );
  cut('M-126 -79L-120 -68L-112 -79ZM-104 -78L-98 -66L-90 -77Z', '#fffaf0', {shadow: 0});
  cut(
    'M-12 -136C0 -176 40 -200 84 -196C54 -180 40 -156 26 -118ZM-36 -142C-34 -172 -10 -200 26 -208C4 -186 -4 -164 -8 -138Z',
    '#fff0d0',
    {shadow: 6},
  );
  cut('M-60 -118C-46 -128 -30 -124 -26 -110C-40 -104 -54 -106 -60 -118Z', '#ffe05a', {
    shadow: 0,
    glow: 10,
    glowColor: '#ffb030',
  });
  cut('M-44 -122L-39 -113L-44 -105L-48 -113Z', '#2a0a1a', {shadow: 0});
  cut('M-66 -124C-50 -140 -28 -138 -18 -116C-34 -128 -48 -128 -66 -124Z', blend(skin, '#3a0a1a', 0.45), {shadow: 3});
  cut(circle(-122, -92, 3.4), '#3a0a1a', {shadow: 0});
}
const TONGUE = 'M-16 12C-20 -10 -2 -30 34 -36C20 -20 26 2 10 16Z';
/** A curve through all points of a line. Returns a function for the position at `t`, from 0 to 1. */
export const through = (line) => (t) => {
  const last = line.length - 1;
  const i = Math.min(Math.floor(t * last), last - 1);
  const u = t * last - i;
  const [a, b, c, d] = [-1, 0, 1, 2].map((k) => line[Math.max(0, Math.min(last, i + k))]);
  return [0, 1].map(
    (k) =>
      b[k] +
      (u * (c[k] - a[k])) / 2 +
      u * u * (a[k] - 2.5 * b[k] + 2 * c[k] - d[k] / 2) +
      u ** 3 * (1.5 * (b[k] - c[k]) + (d[k] - a[k]) / 2),
  );
};
/** Beside such a curve: the position at `t`, moved to the side by a factor of the thickness there. */
export function beside(line, thick) {
  const at = through(line);
  return (t, part) => {
    const [x, y] = at(t);
    const [[ax, ay], [bx, by]] = [Math.max(0, t - 0.01), Math.min(1, t + 0.01)].map(at);
    const k = (part * thick(t)) / Math.hypot(bx - ax, by - ay);
    return [x - (by - ay) * k, y + (bx - ax) * k];
  };
}
/** A dragon's fire along a line of points from its mouth: layers of paper, each brighter than the one below. */
export function fire(p, line, wide, tones = ['#c8302a', '#ff7a2a', '#ffc04a', '#fff4c0']) {
  const at = through(line);
  const way = (t) => {
    const [[a, b], [u, v]] = [Math.max(0, t - 0.01), Math.min(1, t + 0.01)].map(at);
    return Math.atan2(v - b, u - a);
  };
  const thick = (t) => wide * Math.min(1, 0.16 + t * 2) * Math.max(0, 1 - t) ** 0.5;
  const stream = (part) => {
    const side = (s) =>
      Array.from({length: 49}, (_, i) => {
        const t = i / 48;
        const [x, y] = at(t);
        const turn = way(t);
        const w = s * part * thick(t);
        return [x - Math.sin(turn) * w, y + Math.cos(turn) * w];
      });
    return polygon([...side(1), ...side(-1).reverse()]);
  };
  const tongues = (part) =>
    [0.2, 0.34, 0.48, 0.62, 0.76, 0.9].flatMap((t, i) =>
      [-1, 1].map((s) => {
        const [x, y] = at(t + s * 0.03);
        const turn = way(t);
        const w = s * thick(t) * 0.62 * part;
        return moved(
          s > 0 ? mirror(TONGUE) : TONGUE,
          x - Math.sin(turn) * w,
          y + Math.cos(turn) * w,
          turn + (s > 0 ? 2.5 : 0.5),
          (0.5 + thick(t) / 60 + (i % 2) * 0.16) * part,
        );
      }),
    );
  [1, 0.74, 0.48, 0.22].forEach((part, i) => {
    const sheet = p.union([stream(part), ...(i < 3 ? tongues(part) : [])].map((path) => p.cover(path)));
    if (!i) p.paint(p.blur(sheet, 10), '#ff8a3a', {add: true, alpha: 0.9});
    p.paint(sheet, tones[i]);
  });
}
/** A whale in the air that looks to the right. */
export function whale(p, place) {
  const cut = paper(p, place, '#e8f4ff');
  cut(
    'M-176 2C-210 -12 -236 -46 -262 -54C-264 -24 -250 -4 -232 6C-252 20 -260 44 -252 66C-228 48 -204 22 -176 12Z',
    '#2a58b0',
  );
  cut(
    'M-190 -8C-150 -30 -110 -74 -20 -90C76 -102 158 -74 180 -20C190 6 178 24 150 32C90 58 10 64 -60 38C-110 20 -150 16 -190 12Z',
    '#3a74d0',
    {shadow: 14},
  );
  cut('M182 -10C154 6 112 6 72 8C20 14 -20 30 -64 36C8 64 90 58 150 32C174 24 186 8 182 -10Z', '#f2f6ff', {shadow: 5});
  p.fill(
    [
      [10, 30, -24, 44],
      [46, 22, 20, 50],
      [82, 18, 62, 48],
      [116, 16, 102, 42],
    ]
      .map(([a, b, c, d]) => stroke(xy([a, b, c, d]), 3))
      .join(''),
    '#8aa4dc',
    {place},
  );
  cut('M44 26C36 66 4 104 -46 112C-42 80 -16 46 4 24Z', '#2a58b0', {shadow: 9});
  p.fill(circle(126, -10, 11), '#ffffff', {place, shadow: 3});
  p.fill(circle(129, -9, 7.5), '#1a1430', {place});
  p.fill(circle(131, -13, 2.8), '#ffffff', {place});
  const stars = xy([-120, -28, -70, -54, -30, -34, 20, -62, 70, -50, 50, -22]);
  p.fill(stroke(stars, 1.8), '#ffe9a8', {place, alpha: 0.7});
  p.fill(stars.map(([x, y]) => star(x, y, 12, 4, 4)).join(''), '#fff6d0', {place, glow: 8, glowColor: '#ffd27a'});
}
const CURL = 'M-74 30C-84 -14 -66 -62 -18 -72C18 -80 46 -58 42 -32C38 -12 14 -10 12 -28C-6 -16 -4 10 30 30Z';
const DROP = 'M0 -13C6 -3 8 2 8 6C8 11 4 14 0 14C-4 14 -8 11 -8 6C-8 2 -6 -3 0 -13Z';
/** Waves that curl away from x, y, where something has broken through them, and drops of all sizes. */
export function splash(p, x, y) {
  const blues = ['#2a7ac0', '#5ab4e8', '#b8e4fa'];
  p.fill(
    'M-140 36C-150 -30 -96 -66 -40 -78C-10 -98 50 -98 76 -74C120 -66 150 -20 140 36Z',
    {
      from: [0, y - 90],
      to: [0, y + 30],
      stops: [
        [0, '#2f6ac4'],
        [1, '#123a88'],
      ],
    },
    {place: {x, y}, shadow: 10},
  );
  for (const [u, v, size, s, tone] of [
    [96, -14, 1.06, 1, 0],
    [-98, -8, 1.14, -1, 0],
    [44, -6, 0.74, 1, 1],
    [-52, 4, 0.8, -1, 1],
    [124, 16, 0.62, 1, 1],
    [-136, 18, 0.58, -1, 2],
    [84, 20, 0.5, 1, 2],
    [-14, 16, 0.56, -1, 2],
  ]) {
    const place = {x: x + u, y: y + v, sx: s * size, sy: size, scale: size};
    p.fill(CURL, '#f4fbff', {place, shadow: 9});
    p.fill(CURL, blues[tone], {place: {...place, x: x + u - s * 3, y: y + v + 6 * size, sx: s * size * 0.94}});
  }
  p.fill(
    Array.from({length: 11}, (_, i) => circle(i * 28 - 142, 40 + ((i * 7) % 12), 15 + ((i * 5) % 7))).join(''),
    '#d4ebff',
    {place: {x, y}, shadow: 9},
  );
  p.fill(
    'M-160 24C-120 6 -96 34 -56 22C-20 10 10 36 50 22C84 10 120 32 154 20C140 46 112 34 92 46C60 60 44 40 12 52C-20 64 -44 42 -72 50C-100 58 -136 46 -160 24Z',
    {
      from: [0, y],
      to: [0, y + 56],
      stops: [
        [0, '#5ab4e8'],
        [1, '#2260b0'],
      ],
    },
    {place: {x, y}, shadow: 9},
  );
  const next = random(11);
  for (const [angle, far] of xy([
    -2.8, 150, -2.62, 196, -2.5, 146, -2.34, 178, -2.2, 134, -0.42, 172, -0.56, 128, -0.7, 190, -0.84, 146, -0.24, 150,
  ]))
    p.fill(DROP, ['#ffffff', '#d4ebff', '#8ac4f6'][Math.floor(next() * 3)], {
      place: {
        x: x + Math.cos(angle) * far,
        y: y + Math.sin(angle) * far,
        scale: 0.5 + next() ** 2 * 1.3,
        turn: angle + 1.57,
      },
      shadow: 5,
    });
}

const SEA = '#8a78dc'; // as on its card
/** An octopus's arm along a line of points, or only its end, starting at `from`. */
export function tentacle(p, line, wide, from = 0) {
  const aside = beside(line, (t) => wide * (1 - 0.78 * t));
  const side = (part) => Array.from({length: 41}, (_, i) => aside(from + ((1 - from) * i) / 40, part));
  const [x, y] = line.at(-1);
  const whole = polygon([...side(-1), ...side(1).reverse()]) + circle(x, y, wide * 0.24);
  p.fill(
    whole,
    {
      from: line[0],
      to: [x, y],
      stops: [
        [0, '#4a3c9a'],
        [0.6, SEA],
        [1, '#b0a0f4'],
      ],
    },
    {shadow: 9},
  );
  edge(p, p.cover(whole), '#ece4ff', 3, [-0.5, -0.8], 0.7);
  for (let t = Math.max(0.3, from); t < 0.97; t += 0.08)
    p.fill(circle(...aside(t, 0.5), wide * 0.26 * (1 - 0.7 * t)), '#e4dcff', {alpha: 0.85});
}
/** The head of a well-read octopus. */
export function octopus(p, place) {
  const cut = paper(p, place, '#ece4ff');
  const flat = {shadow: 0};
  cut('M-96 44C-132 -60 -92 -160 0 -160C92 -160 132 -60 96 44C88 92 50 108 0 108C-50 108 -88 92 -96 44Z', SEA, {
    shadow: 16,
  });
  cut(
    circle(-66, -86, 15, 19) + circle(-38, -112, 9, 11) + circle(72, -70, 11, 15) + circle(84, -36, 7, 9),
    '#c8b8f4',
    {...flat, alpha: 0.6},
  );
  for (const x of [-40, 40]) {
    cut(circle(x, 8, 31, 34), '#fffaf0', {shadow: 4});
    p.fill(circle(x, 14, 21, 24), '#c8782a', {place});
    p.fill(circle(x, 16, 13, 17), '#1a1240', {place});
    p.fill(circle(x - 7, 4, 7.5) + circle(x + 8, 24, 3.6), '#ffffff', {place});
    p.fill(ring(x, 8, 38, 32), '#f2c050', {place: {...place, holes: true}, shadow: 5});
  }
  cut('M-6 4C-3 0 3 0 6 4L6 10C3 7 -3 7 -6 10Z', '#f2c050', flat);
  cut(circle(-74, 50, 14, 9) + circle(74, 50, 14, 9), '#ff8a8a', {...flat, alpha: 0.55});
  cut('M-22 58C-9 66 9 66 22 58C18 88 -18 88 -22 58Z', '#6a1c44', flat);
  cut('M-12 74C-6 67 6 67 12 74C6 81 -6 81 -12 74Z', '#f08a8a', flat);
  cut('M-70 -112C-40 -92 40 -92 70 -112L66 -148H-66Z', '#12103a', {shadow: 6});
  cut('M-128 -152L0 -196L128 -152L0 -108Z', '#26246a', {shadow: 12});
  cut(stroke(xy([0, -152, 96, -142, 100, -104]), 4.5), '#f2c050', {shadow: 3});
  cut('M92 -106H108L114 -72H86Z', '#f2c050', {shadow: 4});
  cut(circle(0, -152, 7), '#f2c050', {shadow: 2});
}
