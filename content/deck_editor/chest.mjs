// The toy chest below the road, in which the collection's cards stand.
import {forge, METALS} from '../art/metalwork.mjs';
import {ribbon} from '../art/ribbons.mjs';
import {circle, color, down, hex, noise2, Picture, random, rect, xy} from '../lib/draw.mjs';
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

const FLOOR = 246; // where the quilted back ends, behind the cards

/** Quilted velvet with the road's light on it, and a smooth floor. */
function lining(p, [bright, plain, dark]) {
  const pile = noise2(4);
  p.each((px, py) => {
    const [x, y] = [px - WIDTH / 2, py - RIM];
    const far = Math.min(2, Math.hypot(x / 1000, (y - 60) / 360) * 1.5);
    const nap = (pile(px * 0.5, py * 0.5, 2) - 0.5) * 0.08;
    if (py > FLOOR) {
      const near = Math.min(1, (py - FLOOR) / 60); // its far edge is in the back's shade
      return mixed(bright, plain, Math.min(1, (x / 1100) ** 2), 0.5 + 0.42 * near + nap);
    }
    const [u, v] = [(x + y) / CELL, (x - y) / CELL].map((t) => (t - Math.floor(t) - 0.5) * Math.PI);
    const [puffU, puffV] = [Math.cos(u), Math.cos(v)];
    const slope = Math.sin(u) * puffV - Math.sin(v) * puffU; // faces down
    const seam = 1 - Math.min(1, Math.min(puffU, puffV) * 5);
    const light = 1.08 - 0.17 * slope - 0.2 * seam + nap;
    return far < 1 ? mixed(bright, plain, far, light) : mixed(plain, dark, far - 1, light);
  });
  const knots = [];
  for (let row = 0; RIM + (row * CELL) / 2 < FLOOR - 8; row++)
    for (let x = (row % 2) * (CELL / 2) - CELL * 12; x < CELL * 12; x += CELL)
      knots.push(circle(WIDTH / 2 + x, RIM + (row * CELL) / 2, 6));
  p.fill(knots.join(''), hex(bright), {shadow: 7});
  p.fill(rect(-20, FLOOR - 5, WIDTH + 40, 8, 4), down(FLOOR - 5, FLOOR + 3, '#ffe0a0', '#b87838'), {shadow: 10});
}

/** Small lamps on a cord below the rim. */
function lamps(p) {
  const gap = 131 * DENSITY;
  for (let x = WIDTH / 2 - 6 * gap; x < WIDTH; x += gap) {
    const center = [x, RIM + 14];
    const stops = xy([0, '#ffd890a0', 0.3, '#ffb86050', 1, '#ffa04000']);
    p.fill(circle(...center, 150), {center, radius: 150, stops}, {add: true});
    const cord = xy([x, RIM - 2, x + gap / 2, RIM + 12, x + gap, RIM - 2]);
    p.fill(ribbon(cord, 2.5, 2.5), '#3a1a24', {shadow: 3});
    p.fill(rect(x - 4, RIM - 4, 8, 9, 2), '#8a5a30', {shadow: 3});
    p.fill(circle(x, RIM + 12, 7.5, 9), '#fff6c8', {glow: 9, glowColor: '#ffb040'});
  }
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
      `M${x - 76} 2H${x + 76}C${x + 58} 12 ${x + 58} 24 ${x + 76} 34H${x - 76}C${x - 58} 24 ${x - 58} 12 ${x - 76} 2Z`,
    );
    for (const side of [-44, 44]) rivet(p, x + side, 18);
  }
}

export function chest(clan) {
  const p = new Picture(WIDTH, HEIGHT);
  lining(p, LININGS[clan - 1]);
  p.fill(rect(0, RIM, WIDTH, 80), down(RIM, RIM + 80, '#0a0418b0', '#0a041800'));
  beam(p, 0, RIM, 6);
  lamps(p);
  fittings(p);
  return p;
}
