// The toy chest below the road, in which the collection's cards stand.
import {forge, METALS} from '../art/metalwork.mjs';
import {circle, color, down, noise2, Picture, random, rect} from '../lib/draw.mjs';
import {CHEST, DENSITY} from './sizes.mjs';

const [WIDTH, HEIGHT] = CHEST.map((v) => Math.round(v * DENSITY));
const RIM = 34; // the rim's lower edge
const CORNER = 960; // how far the brass corners are from the middle, at the edges of a usual screen

/** The lining of each class in the light, beside it, and in the chest's corners. It differs from the cards' frames. */
const LININGS = [
  ['#a8607a', '#6a3560', '#2e1a40'],
  ['#a45a86', '#5f3276', '#2a1a4c'],
  ['#4a8aa8', '#2c5484', '#1a2450'],
  ['#5a78a8', '#3a4a80', '#1e2450'],
  ['#9a70a8', '#5a4284', '#261e4c'],
  ['#5c7cb0', '#3c4886', '#201e4e'],
  ['#7a70c0', '#4a4a92', '#22265a'],
  ['#b06a6a', '#70405e', '#301e40'],
].map((tones) => tones.map(color));
const CELL = 112; // of the quilting
const mixed = (a, b, t, light) => [0, 1, 2].map((i) => Math.max(0, (a[i] + (b[i] - a[i]) * t) * light)).concat(1);

/** Quilted velvet with the road's light on it. */
function lining(p, [bright, plain, dark]) {
  const pile = noise2(4);
  p.each((px, py) => {
    const [x, y] = [px - WIDTH / 2, py - RIM];
    const [u, v] = [(x + y) / CELL, (x - y) / CELL].map((t) => (t - Math.floor(t) - 0.5) * Math.PI);
    const [puffU, puffV] = [Math.cos(u), Math.cos(v)];
    const slope = Math.sin(u) * puffV - Math.sin(v) * puffU; // faces down
    const seam = 1 - Math.min(1, Math.min(puffU, puffV) * 5);
    const light = 1.03 - 0.17 * slope - 0.2 * seam + (pile(px * 0.5, py * 0.5, 2) - 0.5) * 0.08;
    const far = Math.min(2, Math.hypot(x / 1000, (y - 60) / 330) * 1.5);
    return far < 1 ? mixed(bright, plain, far, light) : mixed(plain, dark, far - 1, light);
  });
  const knots = [];
  for (let row = 0; row * CELL < 2 * HEIGHT; row++)
    for (let x = (row % 2) * (CELL / 2) - CELL * 12; x < CELL * 12; x += CELL)
      knots.push(circle(WIDTH / 2 + x, RIM + (row * CELL) / 2, 6));
  p.fill(knots.join(''), '#f0c878', {shadow: 7});
}

/** A beam of wood from one side of the picture to the other. */
function beam(p, y, high, seed) {
  const next = random(seed);
  p.fill(rect(-20, y + 2, WIDTH + 40, high), '#1c0c14', {shadow: 18});
  p.fill(rect(-20, y, WIDTH + 40, high), down(y, y + high, '#e0a26a', '#a8683f', '#7a4630', '#4a2624'));
  for (let i = 0; i < 110; i++) {
    const grain = rect(next() * WIDTH, y + 3 + next() * (high - 7), 60 + next() * 240, 1.3, 0.6);
    p.fill(grain, next() < 0.5 ? '#3a1a1a' : '#f0c088', {alpha: 0.25});
  }
  p.fill(rect(-20, y - 1, WIDTH + 40, 3), '#ffe4b0', {alpha: 0.9});
}
const brass = (p, shape) => forge(p, shape, METALS.gold, {round: 7, shadow: 8});
const rivet = (p, x, y) => forge(p, circle(x, y, 5.5), METALS.gold, {round: 5, shadow: 3});

function fittings(p) {
  for (const s of [-1, 1]) {
    const hinge = WIDTH / 2 + s * 745;
    brass(p, rect(hinge - 46, 2, 92, 32, 7));
    for (const side of [-32, 32]) rivet(p, hinge + side, 18);
    const x = WIDTH / 2 + s * CORNER;
    brass(
      p,
      `M${x - 70} 2H${x + 70}C${x + 80} 2 ${x + 80} 36 ${x + 64} 38C${x + 38} 40 ${x + 26} 52 ${x + 24} 78` +
        `C${x + 22} 92 ${x - 22} 92 ${x - 24} 78C${x - 26} 52 ${x - 38} 40 ${x - 64} 38C${x - 80} 36 ${x - 80} 2 ${x - 70} 2Z`,
    );
    for (const [dx, y] of [[-50, 18], [50, 18], [0, 70]]) rivet(p, x + dx, y); // prettier-ignore
  }
}

export function chest(clan) {
  const p = new Picture(WIDTH, HEIGHT);
  lining(p, LININGS[clan - 1]);
  p.fill(rect(0, RIM, WIDTH, 80), down(RIM, RIM + 80, '#0a0418b0', '#0a041800'));
  beam(p, 0, RIM, 6);
  fittings(p);
  return p;
}
