// What belongs to leaders: their theatre boxes, the light behind them, and their life.
import {circle, Picture, rect, star, xy} from '../../lib/draw.mjs';

import {hurtSeat, LIFE, seat} from './frames.mjs';

const metalOf = (from, to, ...tones) => ({from, to, stops: tones.map((tone, i) => [i / (tones.length - 1), tone])});
const GOLD = ['#fff0b8', '#f0b858', '#945a2a'];
const LIFE_RIM = metalOf([0, 0], [176, 60], '#fff0c4', '#e6bd70', '#96652e', '#e8c47a', '#7d5226');

/** Theatre boxes by the name of a leader's look or of a group of looks: metal, and the velvet from light to dark. */
const BOXES = {
  '': [GOLD, ['#d04858', '#8e2444', '#3e0e34']],
  _500008: [
    ['#ffffff', '#f7dfa0', '#b98a3c'],
    ['#b89a58', '#74602c', '#302810'],
  ],
  _ketz: [
    ['#ffe3f0', '#e49ac0', '#7a2c5c'],
    ['#b85a94', '#702858', '#2c0c28'],
  ],
};
/** The front of a theatre box: a padded rail, and velvet with swags below it. The right end is never seen. */
function box([metal, [light, middle, dark]]) {
  const [w, h, rail, swags] = [600, 178, 50, 4];
  const p = new Picture(w, h);
  const gold = metalOf([0, 6], [0, rail], ...metal);
  const cloth = (by) =>
    `M${14 + by} 30H${w}V${h - 12 - by}H${44 + by}Q${14 + by} ${h - 12 - by} ${14 + by} ${h - 42 - by}Z`;
  p.fill(cloth(0), gold, {shadow: 12});
  p.fill(cloth(5), {from: [0, 40], to: [0, h], stops: xy([0, middle, 1, dark])});
  const wide = (w - 20) / swags;
  for (let i = 0; i < swags * 3; i++) p.fill(rect(34 + (i * wide) / 3, 50, 9, h - 74, 4), dark, {alpha: 0.4});
  for (let i = 0; i < swags; i++) {
    const swag = (deep) => `M0 0C${wide * 0.2} ${deep} ${wide * 0.8} ${deep} ${wide} 0Z`;
    const place = {x: 18 + i * wide, y: 42};
    p.fill(swag(64), gold, {place, shadow: 6});
    p.fill(swag(58), {from: [0, 42], to: [0, 92], stops: xy([0, dark, 0.4, middle, 1, light])}, {place});
  }
  p.fill(rect(4, 6, w + 30, rail - 6, 21), gold, {shadow: 8});
  p.fill(rect(20, 12, w, 7, 3.5), '#fffbe0', {alpha: 0.7});
  return p;
}

/** The night sky in a golden ring, behind a leader in their box. */
function sky() {
  const [w, h, r] = [720, 360, 170];
  const [x, y] = [w / 2, h / 2];
  const p = new Picture(w, h);
  p.fill(circle(x, y, r), '#a87c5c', {shadow: 8});
  p.fill(circle(x, y, r - 5), '#1c164c');
  p.fill(circle(x, y, r - 8), {
    center: [x, y + 50],
    radius: 230,
    stops: xy([0, '#6a58c8', 0.5, '#43379a', 1, '#221b5c']),
  });
  const stars = [
    [222, 138, 5],
    [262, 70, 8],
    [312, 44, 4],
    [400, 40, 5],
    [472, 92, 8],
    [500, 150, 4],
  ];
  for (const [at, up, size] of stars) p.fill(star(at, up, size, size * 0.35, 4), '#cbbcf4', {alpha: 0.7});
  return p;
}

/** Light behind a leader, as an area and as a ring. They are white, so that they can be tinted. */
function light(...stops) {
  const [size, c] = [360, 180];
  return new Picture(size, size).fill(circle(c, c, c - 1), {center: [c, c], radius: c, stops: xy(stops)});
}

export function leaderSprites() {
  const life = new Picture(156, 156);
  for (let i = 0; i < 8; i++)
    life.fill('M-10 -58L0 -74L10 -58Z', LIFE_RIM, {
      place: {x: 78, y: 78, scale: 1, turn: (i * Math.PI) / 4},
      shadow: 3,
    });
  seat(life, 78, 78, 62, LIFE, {from: [0, 0], to: [80, 156], stops: LIFE_RIM.stops});
  return {
    ...Object.fromEntries(Object.entries(BOXES).map(([name, look]) => [`leader_box${name}`, {picture: box(look)}])),
    leader_sun: {picture: sky()}, // the old name, because program and atlas may be updated at different times
    leader_life: {picture: life},
    leader_life_hurt: hurtSeat(180),
    glow_class: {picture: light(0, '#ffffffd0', 0.4, '#ffffffa0', 0.7, '#ffffff40', 1, '#ffffff00')},
    ring_class: {
      picture: light(
        0,
        '#ffffff50',
        0.7,
        '#ffffff70',
        0.84,
        '#ffffff',
        0.88,
        '#ffffff',
        0.9,
        '#ffffff60',
        1,
        '#ffffff00',
      ),
    },
  };
}
