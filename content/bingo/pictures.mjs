// A bingo on the hill of the moon: silver grass, paper moons on strings, the hare with its drum, and the sheet.
import {lantern, PALETTES, ridge, sky} from '../art/scenery.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, down, Picture, random, rect, ring, star, stroke, xy} from '../lib/draw.mjs';
import {evening, strip} from '../news/pictures.mjs';

import {drawHare, hareFigure, seal} from './hare.mjs';

const GOLD = '#f2c878';
const INK = '#4a2620';
const PAPER = '#fff2d8';
const RED = '#c8423a';
const NIGHT = {sky: ['#0d1a3c', '#2a4a7c', '#c9a86a'], light: '#fff3c4'};

/** Blades of grass that bend in the wind, each with a plume. */
function grass(p, x, y, size, seed) {
  const next = random(seed);
  for (let i = 0; i < 9; i++) {
    const lean = (next() - 0.25) * size * 0.7;
    const h = size * (0.7 + next() * 0.5);
    const x0 = x + (next() - 0.5) * size * 0.5;
    const w = size * 0.014;
    const tip = [x0 + lean, y - h];
    const bow = [x0 + lean * 0.2, y - h * 0.7];
    p.fill(
      `M${x0 - w} ${y}Q${bow[0] - w} ${bow[1]} ${tip[0]} ${tip[1]}Q${bow[0] + w} ${bow[1]} ${x0 + w} ${y}Z`,
      '#7a8a5c',
      {shadow: size / 60},
    );
    if (i % 2)
      p.fill(
        `M${tip[0] - lean * 0.14} ${tip[1] + h * 0.22}` +
          `Q${tip[0] - size * 0.04} ${tip[1]} ${tip[0] + lean * 0.14} ${tip[1] - size * 0.05}` +
          `Q${tip[0] + size * 0.06} ${tip[1] + size * 0.06} ${tip[0] - lean * 0.14} ${tip[1] + h * 0.22}Z`,
        '#f0dfb0',
        {shadow: size / 50, glow: size / 40, glowColor: '#ffe9a866'},
      );
  }
}
function hill(w, h, {moon = [0.5, 0.4, 0.34], dim = 0, seed = 4} = {}) {
  const p = new Picture(w, h);
  sky(p, NIGHT, {
    seed,
    moon: [moon[0] * w, moon[1] * h, moon[2] * h],
    stars: 150,
    clouds: 0.5,
    horizon: 0.95,
    shine: 0.75,
  });
  const [mx, my, mr] = [moon[0] * w, moon[1] * h, moon[2] * h];
  for (const [x, y, r] of [
    [-0.4, -0.2, 0.2],
    [0.3, 0.3, 0.26],
    [0.4, -0.36, 0.13],
    [-0.2, 0.46, 0.15],
    [0.02, -0.1, 0.1],
  ])
    p.fill(circle(mx + x * mr, my + y * mr, r * mr), '#e8cf94', {alpha: 0.35});
  ridge(p, down(h * 0.5, h, '#4c6a8a', '#2a3f62'), {
    seed: seed + 1,
    base: 0.82,
    height: 0.2,
    rough: 0.6,
    shadow: h / 40,
  });
  ridge(p, down(h * 0.66, h, '#44583f', '#1c2a2c'), {
    seed: seed + 2,
    base: 0.94,
    height: 0.14,
    rough: 0.1,
    shadow: h / 36,
  });
  for (const [x, y, size] of [
    [0.03, 1.02, 0.42],
    [0.12, 1.04, 0.3],
    [0.9, 1.03, 0.36],
    [0.98, 1.02, 0.46],
    [0.3, 1.04, 0.2],
    [0.72, 1.04, 0.22],
  ])
    grass(p, x * w, y * h, size * h, Math.round(x * 100) + seed);
  for (const [x, y, size] of [
    [0.08, 0.2, 0.09],
    [0.2, 0.12, 0.07],
    [0.83, 0.13, 0.075],
    [0.94, 0.22, 0.09],
  ])
    lantern(p, x * w, y * h, size * h, PALETTES.neutral, 0.04);
  return dim ? p.fill(rect(0, 0, w, h), '#0a1028', {alpha: dim}) : p;
}
const banner = (w, h) => drawHare(hill(w, h, {moon: [0.5, 0.46, 0.52]}), {x: w * 0.5, y: h * 0.7, scale: h / 405});
/** The picture at home: the hare looks over the edge. */
function invitation(w = 376, h = 142) {
  return strip(drawHare(evening(w, h), {x: w * 0.5, y: h * 0.93, scale: h / 250, lop: 1.1}));
}

function sheet() {
  const s = 760;
  const p = new Picture(s, s);
  const inner = rect(52, 52, s - 104, s - 104, 16);
  p.fill(
    rect(14, 14, s - 28, s - 28, 34),
    {
      from: [0, 0],
      to: [s, s],
      stops: [
        [0, '#b9794a'],
        [0.5, '#7a4630'],
        [1, '#4a2820'],
      ],
    },
    {shadow: 14},
  );
  for (const [m, width] of xy([24, 4, 40, 2]))
    p.fill(
      rect(m, m, s - 2 * m, s - 2 * m, 26) + rect(m + width, m + width, s - 2 * (m + width), s - 2 * (m + width), 24),
      GOLD,
      {place: {holes: true}},
    );
  p.fill(
    inner,
    {
      center: [s / 2, s / 2],
      radius: s * 0.66,
      stops: [
        [0, '#fff1cf'],
        [1, '#d9b27a'],
      ],
    },
    {shadow: 6},
  );
  const next = random(8);
  for (let i = 0; i < 60; i++)
    p.fill(circle(60 + next() * (s - 120), 60 + next() * (s - 120), next() * 2.6), '#a87a48', {alpha: 0.35});
  for (const [x, y] of xy([33, 33, s - 33, 33, 33, s - 33, s - 33, s - 33]))
    p.fill(circle(x, y, 13), GOLD, {shadow: 5}).fill(circle(x, y, 6), '#8a5a2c');
  return p;
}
function rays() {
  const w = 1024;
  const h = 512;
  const p = new Picture(w, h);
  const mx = w / 2;
  const my = h / 2;
  for (let i = 0; i < 28; i++) {
    const a = (i / 28) * Math.PI * 2;
    const b = a + 0.11;
    const r = 620;
    p.fill(
      `M${mx} ${my}L${mx + Math.cos(a) * r} ${my + Math.sin(a) * r * 0.6}` +
        `L${mx + Math.cos(b) * r} ${my + Math.sin(b) * r * 0.6}Z`,
      {
        center: [mx, my],
        radius: 500,
        stops: [
          [0, '#fff1b8ff'],
          [0.55, '#ffc85a88'],
          [1, '#ffb34700'],
        ],
      },
    );
  }
  return p;
}
function ticket() {
  const p = new Picture(128, 128);
  const turn = -0.3;
  const place = {x: 64, y: 64, turn};
  // Paths can't have arcs (A), so curves replace the notches at both ends.
  p.fill(
    'M-52 -30H52V-10A1 1 0 0 1 52 10V30H-52V10V-10Z'
      .replace('A1 1 0 0 1 52 10', 'Q42 0 52 10')
      .replace('V10V-10Z', 'V10Q-42 0 -52 -10Z'),
    {
      from: [20, 30],
      to: [110, 100],
      stops: [
        [0, '#fff6dc'],
        [1, '#f0cf94'],
      ],
    },
    {place, shadow: 8},
  );
  p.fill(rect(-44, -23, 88, 3) + rect(-44, 20, 88, 3), RED, {place});
  const mark = new Picture(60, 60);
  seal(mark, 60, RED);
  for (let y = 0; y < 60; y++)
    for (let x = 0; x < 60; x++) {
      const a = mark.data[(y * 60 + x) * 4 + 3];
      if (a <= 0.01) continue;
      const k = ((y + 34) * 128 + x + 34) * 4;
      const from = (y * 60 + x) * 4;
      for (let c = 0; c < 4; c++) p.data[k + c] = p.data[k + c] * (1 - a) + mark.data[from + c];
    }
  return p;
}

// ---- numbers, squares and balls
const arc = (x, y, rx, ry, from, to) =>
  Array.from({length: 17}, (_, i) => {
    const a = ((from + ((to - from) * i) / 16) * Math.PI) / 180;
    return [x + rx * Math.cos(a), y - ry * Math.sin(a)];
  });
/** Ten digits as strokes, each 40 by 60. */
const DIGITS = [
  [arc(20, 30, 13, 22, 0, 360)],
  [xy([10, 16, 22, 8, 22, 52])],
  [[...arc(20, 20, 13, 12, 165, -35), [7, 52], [35, 52]]],
  [[...arc(19, 19, 12, 11, 150, -90), ...arc(19, 41, 14, 11, 90, -150)]],
  [xy([27, 52, 27, 8, 5, 40, 36, 40])],
  [[[33, 8], [11, 8], [9, 27], ...arc(19, 38, 14, 14, 115, -150)]],
  [arc(20, 39, 14, 13, 0, 360), xy([28, 8, 15, 19, 7, 35])],
  [xy([6, 8, 34, 8, 17, 52])],
  [arc(20, 19, 11, 11, 0, 360), arc(20, 41, 14, 11, 0, 360)],
  [arc(20, 21, 14, 13, 0, 360), xy([33, 25, 25, 41, 12, 52])],
];
function digit(n, scale, look) {
  const p = new Picture(Math.round(44 * scale), Math.round(64 * scale));
  const place = {x: 2 * scale, y: 2 * scale, scale};
  for (const [width, color] of look) for (const points of DIGITS[n]) p.fill(stroke(points, width), color, {place});
  return {picture: p};
}
const drawn = (size, make) => {
  const picture = new Picture(size, size);
  make(picture, size);
  return {picture};
};
const square = (p, s) => {
  p.fill(
    rect(5, 5, s - 10, s - 10, 18),
    {
      from: [0, 0],
      to: [0, s],
      stops: [
        [0, '#fffaf0'],
        [1, '#f0dcb8'],
      ],
    },
    {shadow: 8},
  );
  p.fill(rect(12, 12, s - 24, s - 24, 13) + rect(15, 15, s - 30, s - 30, 11), '#c9a06a', {place: {holes: true}});
};
const ballOf = (isFront) => (p, s) => {
  const m = s / 2;
  const tone = isFront ? '#f4b03c' : '#d8584c';
  p.fill(
    circle(m, m, m - 12),
    {
      center: [m * 0.72, m * 0.62],
      radius: s * 0.72,
      stops: [
        [0, '#ffffff'],
        [0.28, blend(tone, '#ffffff', 0.35)],
        [0.7, tone],
        [1, blend(tone, '#3a1420', 0.5)],
      ],
    },
    {shadow: 10},
  );
  if (isFront) p.fill(circle(m, m, m * 0.56), PAPER, {shadow: 4}).fill(ring(m, m, m * 0.56, m * 0.52), GOLD);
  else p.fill(ring(m, m, m * 0.5, m * 0.46), GOLD).fill(star(m, m, m * 0.4, m * 0.17, 5), '#ffe9b0', {shadow: 4});
};
const sprites = () => ({
  bingo_square: drawn(180, square),
  bingo_ball_front: drawn(280, ballOf(true)),
  bingo_ball_back: drawn(280, ballOf(false)),
  ...Object.fromEntries(DIGITS.map((_, n) => [`bingo_square_${n}`, digit(n, 1.6, [[9, INK]])])),
  ...Object.fromEntries(DIGITS.map((_, n) => [`bingo_ball_${n}`, digit(n, 1.9, [[10, RED]])])),
});

const figurePath = 'Ui/UISpine/Figure/spine_bingo_01';
export const PICTURES = {
  'app/Bingo/ground.png': () => hill(1280, 720, {moon: [0.47, 0.42, 0.36], dim: 0.22}),
  'Ui/Bingo/bingosheet.png': sheet,
  'Ui/Bingo/bingo_lines.png': rays,
  'Ui/Bingo/tweet_banner.png': () => banner(960, 192),
  'Ui/Bingo/bingo_square_stamp.png': () => seal(new Picture(180, 180).fill(circle(90, 90, 80), '#f8e6c8'), 180, RED),
  'Ui/ClassChar/Textures/Base/class_3808_base.png': () =>
    drawHare(new Picture(512, 640), {x: 240, y: 430, scale: 1.5}, 'eyes_open'),
  'UiDownload/bingo.png': () => invitation(),
  'Ui/Item/item_2001.png': ticket,
  'app/Bingo/ticket.png': ticket,
};
export const ATLASES = {
  'app/Atlas/Bingo': () => {
    const {picture, sprites: index} = atlasOf(sprites());
    return {png: picture.png(), index: {texture: 'Atlas/Bingo_image', scale: SCALE, sprites: index}};
  },
};
export const FIGURES = {[figurePath]: () => hareFigure(figurePath)};
export const FIGURE = figurePath;
