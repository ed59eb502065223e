// The wishing tree beside the missions. It has a lantern for each completed mission, and an open box at its foot.
import {box} from '../art/matches.mjs';
import {ridge, sky} from '../art/scenery.mjs';
import {blend, circle, down, Picture, polygon, random, ring, star, stroke, xy} from '../lib/draw.mjs';

const W = 800;
const H = 960;
/** [start, width there, end, width there] */
const BRANCHES = [
  [[404, 760], 46, [396, 500], 30],
  [[398, 560], 30, [250, 400], 13],
  [[396, 520], 26, [420, 330], 13],
  [[402, 540], 26, [560, 390], 12],
  [[300, 450], 14, [130, 430], 6],
  [[262, 410], 12, [210, 270], 6],
  [[420, 350], 12, [350, 200], 5],
  [[422, 350], 12, [500, 220], 5],
  [[540, 400], 13, [690, 420], 6],
  [[556, 394], 11, [620, 270], 5],
  [[404, 640], 22, [600, 560], 7],
  [[400, 650], 22, [210, 580], 7],
];
const limb = ([[ax, ay], a, [bx, by], b]) => {
  const d = Math.hypot(bx - ax, by - ay);
  const x = -(by - ay) / d;
  const y = (bx - ax) / d;
  const mx = (ax + bx) / 2 + x * 16;
  const my = (ay + by) / 2 + y * 16;
  return [
    `M${ax + (x * a) / 2} ${ay + (y * a) / 2}` +
      `Q${mx + (x * a) / 3} ${my + (y * a) / 3} ${bx + (x * b) / 2} ${by + (y * b) / 2}` +
      `L${bx - (x * b) / 2} ${by - (y * b) / 2}` +
      `Q${mx - (x * a) / 3} ${my - (y * a) / 3} ${ax - (x * a) / 2} ${ay - (y * a) / 2}Z`,
    circle(bx, by, b / 2),
    circle(ax, ay, a / 2),
  ];
};
const leaf = (x, y, size, turn) => {
  const at = (a, b) =>
    `${x + (Math.cos(turn) * a - Math.sin(turn) * b) * size} ${y + (Math.sin(turn) * a + Math.cos(turn) * b) * size}`;
  return `M${at(-1, 0)}Q${at(-0.1, -0.75)} ${at(1, 0)}Q${at(-0.1, 0.75)} ${at(-1, 0)}Z`;
};
const COLORS = [
  ['#a04a5c', '#5a2348'],
  ['#d0693f', '#8a3440'],
  ['#7a3a66', '#3c1f52'],
  ['#e69a4a', '#a8503a'],
  ['#8c3f58', '#4a2048'],
];

function tree() {
  const p = new Picture(W, H);
  const next = random(17);
  p.fill(
    circle(404, 330, 218),
    {
      center: [350, 270],
      radius: 330,
      stops: [
        [0, '#fffbe6'],
        [0.6, '#ffe9b8'],
        [1, '#e8b58c'],
      ],
    },
    {glow: 90, glowColor: '#8a6a9a'},
  );
  for (const [x, y, r] of [
    [330, 250, 34],
    [450, 380, 46],
    [500, 250, 24],
    [360, 420, 26],
  ])
    p.fill(circle(x, y, r), '#e6c199', {alpha: 0.35});
  p.fill('M4 960C190 800 290 768 404 768C520 768 620 800 796 960Z', down(770, 950, '#3a2f66', '#1b1a42'), {shadow: 10});
  p.fill('M340 800C380 770 384 740 386 700H424C426 740 432 772 480 802Z', '#3a1f3c', {shadow: 6});
  const clusters = BRANCHES.slice(1).flatMap(([[ax, ay], , [bx, by]]) =>
    [0.55, 0.8, 1].map((t) => [ax + (bx - ax) * t, ay + (by - ay) * t]),
  );
  const leaves = (number, spread, dark) => {
    for (let i = 0; i < number; i++) {
      const [x, y] = clusters[Math.floor(next() * clusters.length)];
      const turn = next() * Math.PI * 2;
      const far = Math.sqrt(next()) * spread;
      const [light, deep] = COLORS[Math.floor(next() * COLORS.length)];
      const lx = x + Math.cos(turn) * far;
      const ly = y + Math.sin(turn) * far * 0.8;
      p.fill(
        leaf(lx, ly, 13 + next() * 12, next() * 6.3),
        down(ly - 14, ly + 14, blend(light, '#1a1440', dark), blend(deep, '#1a1440', dark)),
        {shadow: 4},
      );
    }
  };
  leaves(150, 84, 0.45);
  for (const branch of BRANCHES) for (const part of limb(branch)) p.fill(part, down(200, 800, '#4a2548', '#2c1736'));
  leaves(190, 74, 0);
  for (let i = 0; i < 16; i++)
    p.fill(leaf(80 + next() * 640, 640 + next() * 220, 10 + next() * 7, next() * 6), COLORS[i % 5][0], {shadow: 3});
  return p;
}
/** A folded paper crane that looks to the left. */
const crane = () =>
  new Picture(150, 120)
    .fill('M6 44L40 34L66 62L50 76Z', '#cfc4dc', {shadow: 5})
    .fill('M58 60L46 8L92 58Z', down(8, 60, '#ffffff', '#b9accf'), {shadow: 5})
    .fill('M48 74L70 56L104 62L84 92Z', down(56, 92, '#fff8ea', '#cdbfd8'), {shadow: 4})
    .fill('M96 62L142 34L104 78Z', '#e6dcec', {shadow: 4})
    .fill('M72 60L112 14L104 66Z', down(14, 66, '#fff8ea', '#d6c8de'), {shadow: 4})
    .fill('M6 44L22 40L18 48Z', '#e0584f');
const points = () =>
  new Picture(160, 160)
    .fill(star(80, 80, 74, 60, 12), down(10, 150, '#f6dca0', '#a9793f'), {shadow: 6})
    .fill(circle(80, 80, 54), down(26, 134, '#4f7fd0', '#2b3f8a'))
    .fill('M52 46H108V112L80 94L52 112Z', '#fff1c8', {shadow: 4})
    .fill(star(80, 70, 17, 7, 5), '#d8483f');
const stamp = () =>
  new Picture(160, 160)
    .fill(ring(80, 80, 72, 62), '#d8483f', {alpha: 0.92})
    .fill(circle(80, 80, 57), '#d8483f', {alpha: 0.9})
    .fill(star(80, 76, 44, 15, 4) + polygon(xy([50, 112, 110, 112, 104, 120, 56, 120])), '#fff3d8')
    .fill(stroke(xy([80, 24, 80, 30]), 3), '#fff3d8');

function night() {
  const p = new Picture(1280, 720);
  sky(
    p,
    {sky: ['#0b1038', '#2a2c70', '#6a5a9a'], light: '#fff0c9'},
    {seed: 21, moon: [1070, 300, 2], stars: 150, clouds: 0.35, horizon: 0.95, shine: 0.5},
  );
  ridge(p, down(420, 720, '#4a4590', '#2b2a66'), {seed: 5, base: 0.86, height: 0.26, rough: 0.8, shadow: 10});
  ridge(p, down(560, 720, '#2a2866', '#191a48'), {seed: 12, base: 1, height: 0.2, rough: 0.4, shadow: 14, trees: 14});
  return p;
}

export const PICTURES = {
  'app/Missions/night.png': night,
  'app/Missions/tree.png': tree,
  'app/Missions/crane.png': crane,
  'app/Missions/box.png': () => box(4, true, 300),
  'app/Missions/pass_points.png': points,
  'app/Missions/stamp.png': stamp,
};
