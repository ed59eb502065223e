// Leaders and small things that a player owns: sleeves, emblems, titles, flags, items.
import {blend, circle, down, Picture, polygon, random, rect, ring, star, stroke, xy} from '../lib/draw.mjs';

import {paintLeader} from './leader_heads/index.mjs';
import {coin, crystal} from './money.mjs';
import {figure} from './motifs.mjs';
import {lantern, PALETTES, sky} from './scenery.mjs';

const GOLD = '#e8c47a';
/** Additional looks of leaders, with their class. */
export const LOOKS = xy([500008, 7, 500011, 3, 500021, 1, 500022, 2, 500024, 4, 500025, 5, 500026, 6, 500028, 8]);
export const CLASSES = ['thorn', 'banner', 'rune', 'ember', 'bell', 'dusk', 'lumen', 'cog'];

export function leader(id, clan, w = 512, h = 640) {
  const palette = PALETTES[CLASSES[clan - 1]];
  const picture = new Picture(w, h);
  picture.fill(circle(w / 2, h * 0.42, w * 0.46), {
    center: [w / 2, h * 0.42],
    radius: w * 0.46,
    stops: [
      [0, `${palette.light}aa`],
      [0.6, `${palette.sky[2]}44`],
      [1, `${palette.sky[1]}00`],
    ],
  });
  paintLeader(picture, id, {x: w / 2 - 6, y: h * 0.5, scale: h / 545});
  return picture;
}

/** A strip with a leader's face and shoulders. Battles use it where leaders are listed beside cards. */
export function leaderHeader(id, clan, w = 384, h = 96) {
  const palette = PALETTES[CLASSES[clan - 1]];
  const p = new Picture(w, h);
  sky(p, palette, {seed: clan * 7, moon: [w * 0.3, h * 0.5, h * 0.4], stars: 20, clouds: 0.6, horizon: 1.2});
  paintLeader(p, id, {x: w * 0.72, y: h * 0.61, scale: h / 245});
  return p;
}

/** A leader in front of the land, upright, for the choice of a class. */
export function classButton(id, clan, w = 256, h = 320) {
  const palette = PALETTES[CLASSES[clan - 1]];
  const p = new Picture(w, h);
  sky(p, palette, {seed: clan * 7, moon: [w * 0.5, h * 0.42, h * 0.24], stars: 24, clouds: 0.6, horizon: 0.95});
  paintLeader(p, id, {x: w * 0.5, y: h * 0.62, scale: h / 400});
  p.fill(rect(0, 0, w, h), {
    from: [0, h * 0.6],
    to: [0, h],
    stops: [
      [0, '#0a0b2200'],
      [1, '#0a0b22d0'],
    ],
  });
  return p;
}

/** An emblem for each class, in a box from -1 to 1. */
export const SIGNS = [
  'M0 -0.8C0.6 -0.4 0.6 0.4 0 0.8C-0.6 0.4 -0.6 -0.4 0 -0.8ZM-0.04 -0.5H0.04V0.9H-0.04Z',
  'M-0.55 -0.8H-0.42V0.85H-0.55ZM-0.4 -0.75H0.65L0.4 -0.35L0.65 0.05H-0.4Z',
  stroke(xy([-0.3, 0.75, -0.3, -0.75, 0.35, -0.3, -0.3, 0.1, 0.4, 0.75]), 0.17),
  'M0.05 -0.85C0.2 -0.4 0.65 -0.2 0.55 0.35C0.45 0.85 -0.45 0.85 -0.55 0.35C-0.6 0 -0.35 -0.1 -0.3 -0.4C-0.1 -0.25 0 -0.5 0.05 -0.85Z',
  'M0 -0.75C0.4 -0.75 0.45 -0.1 0.65 0.4H-0.65C-0.45 -0.1 -0.4 -0.75 0 -0.75Z' + circle(0, 0.55, 0.17),
  'M0.3 -0.75C-0.25 -0.7 -0.6 -0.3 -0.6 0.1C-0.6 0.55 -0.2 0.85 0.3 0.75C-0.05 0.55 -0.2 0.3 -0.2 0C-0.2 -0.3 0 -0.6 0.3 -0.75Z',
  'M-0.4 -0.5H0.4L0.55 0.05L0.4 0.6H-0.4L-0.55 0.05ZM-0.06 -0.9H0.06V-0.5H-0.06ZM-0.45 0.62H0.45V0.75H-0.45Z',
  ring(0, 0, 0.55, 0.25) +
    Array.from({length: 8}, (_, i) =>
      polygon(
        xy([i, 0.15, i, -0.15])
          .flatMap(([k, s]) => [0.5, 0.82].map((r) => [Math.cos(k * 0.785 + s) * r, Math.sin(k * 0.785 + s) * r]))
          .map((p, j, all) => all[[0, 1, 3, 2][j]]),
      ),
    ).join(''),
];

function medal(size, color, draw) {
  const picture = new Picture(size, size);
  const c = size / 2;
  picture.fill(
    star(c, c, size * 0.47, size * 0.41, 16),
    {
      from: [0, 0],
      to: [size, size],
      stops: [
        [0, '#fff3cf'],
        [0.5, GOLD],
        [1, '#93622a'],
      ],
    },
    {shadow: size / 20},
  );
  picture.fill(circle(c, c, size * 0.36), {
    center: [c, c * 0.7],
    radius: size * 0.5,
    stops: [
      [0, blend(color, '#ffffff', 0.3)],
      [1, blend(color, '#000000', 0.45)],
    ],
  });
  draw(picture, c, size);
  return picture;
}

export const classIcon = (clan, size = 64) => {
  const palette = PALETTES[CLASSES[clan - 1]];
  return medal(size, palette.figure[1], (p, c) =>
    p.fill(SIGNS[clan - 1], palette.figure[2], {place: {x: c, y: c, scale: size * 0.27}, shadow: 3}),
  );
};

export const emblem = (n, size) =>
  medal(size, ['#3b5f9a', '#5a4a8c', '#8c6a2f', '#2f7f8c', '#3b6fa0', '#7a3a6c', '#5a7a9a', '#3f7a4a'][n], (p, c) => {
    if (n === 0) lantern(p, c, c + size * 0.03, size * 0.34, PALETTES.neutral);
    else if (n === 1) p.fill(SIGNS[5], '#fff3cf', {place: {x: c, y: c, scale: size * 0.28}, glow: size / 16});
    else if (n === 2) p.fill(SIGNS[0], '#fff0b0', {place: {x: c, y: c, scale: size * 0.28, turn: 0.5}, shadow: 3});
    else
      figure(
        p,
        ['bottle dry', 'boat dry', 'moth', 'heron', 'fox'][n - 3],
        {x: c, y: c, scale: size * 0.0028},
        PALETTES.lumen,
      );
  });

/** The ribbon behind a title. */
export function degree(color, w, h) {
  const p = new Picture(w, h);
  p.fill(
    `M${h * 0.1} ${h * 0.14}H${w - h * 0.1}L${w - h * 0.45} ${h / 2}` +
      `L${w - h * 0.1} ${h * 0.86}H${h * 0.1}L${h * 0.45} ${h / 2}Z`,
    GOLD,
    {shadow: 4},
  );
  p.fill(
    `M${h * 0.3} ${h * 0.2}H${w - h * 0.3}L${w - h * 0.58} ${h / 2}` +
      `L${w - h * 0.3} ${h * 0.8}H${h * 0.3}L${h * 0.58} ${h / 2}Z`,
    {
      from: [0, 0],
      to: [w, 0],
      stops: [
        [0, blend(color, '#000000', 0.4)],
        [0.5, color],
        [1, blend(color, '#000000', 0.4)],
      ],
    },
  );
  return p;
}

const FLAGS = {
  FRA: ['|', '#24408e', '#ffffff', '#d0313a'],
  ITA: ['|', '#1e8449', '#ffffff', '#c8363c'],
  DEU: ['-', '#1c1c1c', '#c8302c', '#f0c440'],
  NLD: ['-', '#b02a35', '#ffffff', '#27468c'],
  POL: ['-', '#ffffff', '#d03048'],
};
export function flag(country, w) {
  const h = Math.round((w * 2) / 3);
  const p = new Picture(w, h, '#ffffff');
  const [way, ...stripes] = FLAGS[country] ?? ['-', '#ffffff'];
  stripes.forEach((color, i) =>
    p.fill(
      way === '|'
        ? rect((i * w) / stripes.length, 0, w / stripes.length, h)
        : rect(0, (i * h) / stripes.length, w, h / stripes.length),
      color,
    ),
  );
  if (country === 'JPN') p.fill(circle(w / 2, h / 2, h * 0.3), '#bc1f36');
  return p;
}

/** Sleeves with a figure in front of the moon: name of the palette, and the figure's words. */
const FIGURED = [
  ['rune', 'whale'],
  ['ember', 'fox'],
  ['bell', 'wolf'],
  ['lumen', 'lantern tall'],
  ['dusk', 'moth'],
  ['cog', 'papers'],
  ['thorn', 'heron'],
  ['bell', 'octopus'],
  ['banner', 'boat dry'],
  ['lumen', 'shell'],
];
function figuredSleeve([name, words]) {
  const w = 384;
  const h = 512;
  const p = new Picture(w, h);
  const palette = PALETTES[name];
  const place = {holes: true};
  p.fill(rect(0, 0, w, h, 22), {
    from: [0, 0],
    to: [0, h],
    stops: [
      [0, blend(palette.sky[0], '#000000', 0.25)],
      [1, blend(palette.sky[1], '#000000', 0.15)],
    ],
  });
  const next = random(words.length * 31 + name.length);
  p.fill(
    Array.from({length: 60}, () => star(30 + next() * (w - 60), 30 + next() * (h - 60), 1.5 + next() * 4, 0.9, 4)).join(
      '',
    ),
    palette.light,
    {alpha: 0.6},
  );
  p.fill(circle(w / 2, h / 2, 124), palette.light, {glow: 40, alpha: 0.9});
  figure(p, words, {x: w / 2, y: h / 2 + 8, scale: 0.98}, palette);
  p.fill(ring(w / 2, h / 2, 152, 147) + ring(w / 2, h / 2, 160, 158), GOLD, {shadow: 2});
  for (const [m, width] of xy([12, 5, 24, 2]))
    p.fill(
      rect(m, m, w - 2 * m, h - 2 * m, 16) + rect(m + width, m + width, w - 2 * (m + width), h - 2 * (m + width), 14),
      GOLD,
      {place},
    );
  for (const [x, y] of xy([54, 54, w - 54, 54, 54, h - 54, w - 54, h - 54]))
    p.fill(star(x, y, 15, 5, 4), GOLD, {shadow: 3});
  return p;
}

// How each sleeve that players can have looks, by its id. Looks 3 and 4 are the last cards of a deck.
export const SLEEVE_LOOKS = new Map([0, 1, 2, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14].map((look, i) => [3000011 + i, look]));
export function sleeve(n) {
  if (n > 4) return figuredSleeve(FIGURED[n - 5]);
  const w = 384;
  const h = 512;
  const p = new Picture(w, h);
  const [dark, light] = [
    ['#24305e', '#f2c878'],
    ['#171437', '#b9c6ff'],
    ['#3a2415', '#f5d98a'],
    ['#1c1a26', '#8f8aa6'],
    ['#8a5a10', '#fff0b0'],
  ][n];
  p.fill(rect(0, 0, w, h, 22), {
    center: [w / 2, h / 2],
    radius: h * 0.62,
    stops: [
      [0, blend(dark, '#ffffff', 0.25)],
      [1, dark],
    ],
  });
  for (const [m, width] of xy([14, 5, 28, 2]))
    p.fill(
      rect(m, m, w - 2 * m, h - 2 * m, 16) + rect(m + width, m + width, w - 2 * (m + width), h - 2 * (m + width), 14),
      light,
      {place: {holes: true}},
    );
  const next = random(n + 3);
  for (let i = 0; i < 3; i++) p.fill(ring(w / 2, h / 2, 130 - i * 26, 127 - i * 26), light, {alpha: 0.8});
  for (let i = 0; i < 12; i++)
    p.fill(star(w / 2 + Math.cos(i * 0.5236) * 116, h / 2 + Math.sin(i * 0.5236) * 116, 9, 3, 4), light);
  if (n === 0) lantern(p, w / 2, h / 2, 84, PALETTES.neutral);
  else p.fill(SIGNS[n === 1 ? 5 : 0], light, {place: {x: w / 2, y: h / 2, scale: 62}, glow: 16});
  for (let i = 0; i < 40; i++)
    p.fill(circle(40 + next() * (w - 80), 40 + next() * (h - 80), next() * 2), light, {alpha: 0.5});
  return p;
}

// Kinds of goods, each on a coin.
const SIGNS_OF_GOODS = {
  thumbnail_card: ['#3f5fa8', 'M48 32H84V92H48Z M54 38V66H78V38Z'],
  thumbnail_emblem: ['#7a4ab0', 'M64 28L94 38V62C94 82 80 94 64 102C48 94 34 82 34 62V38Z'],
  thumbnail_title: ['#3b8a6a', 'M26 52H102L92 64L102 76H26L36 64Z'],
  thumbnail_leader: ['#a0503b', circle(64, 46, 16) + 'M34 98C36 74 50 66 64 66C78 66 92 74 94 98Z'],
  thumbnail_spotpoint: ['#2f8fa0', 'M64 28L74 54L100 64L74 74L64 100L54 74L28 64L54 54Z'],
  thumbnail_mypage_custom_bg: ['#4a6fb0', 'M28 92L52 50L68 74L80 58L100 92Z' + circle(84, 43, 9)],
};
const ITEMS = {
  1: ['#3b6fa0', 2],
  2: ['#a0503b', 3],
  1000: ['#7a4ab0', 0],
  1001: ['#9a86c8', 4],
  10001: ['#b0863b', 1],
  10002: ['#7a5a3b', 1],
  10007: ['#2f7f9c', 1],
  60001: ['#3f7a4a', 2],
  70001: ['#8c3b6a', 3],
  90001: ['#6a5ad0', 4],
  thumbnail_liquid: ['#c0485a', 0],
};
/** Three splinters of an orb. */
function splinters(p, color) {
  for (const [x, y, turn, r] of [
    [46, 54, -0.4, 34],
    [84, 66, 0.5, 30],
    [56, 92, 1.9, 24],
  ])
    p.fill(
      polygon(xy([-r * 0.5, r * 0.6, -r * 0.3, -r * 0.7, r * 0.5, -r, r * 0.7, r * 0.4])),
      {
        from: [0, y - r],
        to: [0, y + r],
        stops: [
          [0, '#f4ecff'],
          [1, color],
        ],
      },
      {place: {x, y, scale: 1, turn}, shadow: 6, glow: 8, glowColor: color},
    );
  return p;
}

function orb(p, color) {
  p.fill(
    circle(64, 64, 46),
    {
      center: [50, 46],
      radius: 70,
      stops: [
        [0, '#ffffff'],
        [0.25, blend(color, '#ffffff', 0.5)],
        [1, blend(color, '#000000', 0.4)],
      ],
    },
    {shadow: 8, glow: 14, glowColor: color},
  );
  return p;
}

function ticket(p, color, n) {
  p.fill('M14 34H114V52C104 54 104 74 114 76V94H14V76C24 74 24 54 14 52Z', GOLD, {shadow: 8});
  p.fill('M20 40H108V48C96 54 96 74 108 80V88H20V80C32 74 32 54 20 48Z', {
    from: [0, 40],
    to: [0, 88],
    stops: [
      [0, blend(color, '#ffffff', 0.25)],
      [1, blend(color, '#000000', 0.3)],
    ],
  });
  p.fill(star(64, 64, 17, 7, 3 + n), '#fff3cf', {shadow: 3});
  return p;
}

/** What signs are on. */
function badge(p, color) {
  const ground = down(14, 114, blend(color, '#ffffff', 0.2), blend(color, '#000000', 0.35));
  p.fill(circle(64, 64, 58), GOLD, {shadow: 8}).fill(circle(64, 64, 50), ground);
}
export function item(id) {
  if (id === 'thumbnail_rupy') return coin(new Picture(192, 192), 96, 94, 86);
  if (id === 'thumbnail_crystal') return crystal(new Picture(192, 192), 96, 94, 88);
  const s = 128;
  const p = new Picture(s, s);
  if (SIGNS_OF_GOODS[id]) {
    const [color, sign] = SIGNS_OF_GOODS[id];
    badge(p, color);
    return p.fill(sign, '#fff1c0', {shadow: 3, place: {holes: true}});
  }
  const [color, n] = ITEMS[id];
  if (id === 'thumbnail_liquid') {
    // as in the bar at home
    badge(p, color);
    return p.fill('M64 28C84 56 88 68 88 76C88 92 76 100 64 100C52 100 40 92 40 76C40 68 44 56 64 28Z', '#fff1c0', {
      shadow: 3,
    });
  }
  if (id === 1001) {
    return splinters(p, color);
  }
  if (n === 0) {
    return orb(p, color);
  }
  return ticket(p, color, n);
}
