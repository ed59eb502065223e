// The toy theatre in card details, on which the card's figure stands: a little stage at night, with lights at its foot.
// All but the light behind the figure is dark and plain, so that the figure leads. Places are in units of the screen,
// from the middle of the stage's foot. Long rules below it make the stage lower, but not narrower.
import {circle, color, down, mix, Picture, polygon, random, rect, star} from '../lib/draw.mjs';

import {many} from './card_scenes/kit.mjs';
import {edge} from './paper.mjs';

const SCALE = 1.5; // pixels for each unit. Sheets have whole numbers of both

/** The layout of card details has the same sizes. */
const [WIDE, HIGH] = [644, 306];
const EDGE = WIDE / 2;
const place = {x: EDGE * SCALE, y: HIGH * SCALE, scale: SCALE};

const FLOOR = -58; // where the stage ends at the cloth
const GOLD = ['#ffe9ac', '#dc9c48'];

const [FOLD, BODY, BRIGHT] = ['#1e0a38', '#6a1a4c', '#b03c5c'].map(color);
/** A curtain, drawn aside and tied. side: -1 for the left one */
function curtain(p, side) {
  const [top, tie, foot] = [-HIGH, -112, 4];
  const widthAt = (y) => {
    const t = y < tie ? (tie - y) / (tie - top) : (y - tie) / (foot - tie);
    return y < tie ? 66 + 146 * t ** 1.8 : 66 + 36 * t ** 0.6;
  };
  const lineAt = (from, to, inward) =>
    Array.from({length: 61}, (_, i) => {
      const y = from + ((to - from) * i) / 60;
      return [side * (EDGE - widthAt(y) + inward), y];
    });
  const cloth = polygon([[side * EDGE, top], ...lineAt(top, foot, 0), [side * EDGE, foot]]);
  const mask = p.cover(cloth, place, 40);
  p.paint(p.blur(mask, 16), '#0c0326', {alpha: 0.75, down: 4});
  p.paint(mask, (x, y) => {
    const v = (y - place.y) / SCALE;
    const u = (EDGE - Math.abs(x - place.x) / SCALE) / widthAt(v);
    const wave = 0.5 + 0.5 * Math.cos(u * 33 + 0.6 * Math.sin(v / 34));
    const lamp = 0.75 + 0.35 * Math.exp(-(((v + 20) / 90) ** 2));
    const c = mix(
      mix(FOLD, BODY, (0.25 + 0.75 * wave) * (0.35 + 0.65 * u) * lamp),
      BRIGHT,
      wave ** 2 * u * 0.62 * lamp,
    );
    return [...c.slice(0, 3), 1];
  });
  const hem = polygon([...lineAt(top, foot, 1.5), ...lineAt(top, foot, 4.5).reverse()]);
  p.fill(hem, down(0, p.height, ...GOLD), {place, alpha: 0.9});
  const [x, y] = [side * (EDGE - 67), tie + 2];
  const cord = `M${side * EDGE} ${tie - 22}Q${side * (EDGE - 30)} ${tie + 2} ${x} ${y - 4}V${y + 5}Q${side * (EDGE - 30)} ${tie + 12} ${side * EDGE} ${tie - 12}Z`;
  const tassel = `M${x - 3} ${y}H${x + 3}L${x + 7} ${y + 34}Q${x} ${y + 38} ${x - 7} ${y + 34}Z`;
  const tones = down((HIGH + tie - 20) * SCALE, (HIGH + tie + 40) * SCALE, '#fff0b8', '#e8a848', '#a8602c');
  p.fill(cord, tones, {place, shadow: 6}).fill(tassel, tones, {place, shadow: 6});
  p.fill(circle(x, y, 6.5), tones, {place, shadow: 4});
}
/** The short cloth above the stage. */
function pelmet(p) {
  const [bows, top] = [7, -HIGH];
  const wide = WIDE / bows;
  const bow = (by) => (i) => {
    const x = -EDGE + i * wide;
    const [a, b] = [top + 18 + by, top + 50 + by];
    return `M${x} ${top}H${x + wide}V${a}C${x + wide * 0.8} ${b} ${x + wide * 0.2} ${b} ${x} ${a}Z`;
  };
  p.fill(many(bows, bow(3)), down(14 * SCALE, 46 * SCALE, ...GOLD), {place, shadow: 12});
  p.fill(many(bows, bow(0)), down(0, 42 * SCALE, '#34103c', '#982c58'), {place});
}
/** Round clouds of paper behind the floor: [x, radius]… */
function cloud(p, tone, balls) {
  const mask = p.union(balls.map(([x, r]) => p.cover(circle(x, FLOOR + 6, r), place)));
  p.paint(p.blur(mask, 8), '#0c0326', {alpha: 0.4}).paint(mask, tone);
  edge(p, mask, '#b8a0ff', 2, [0, -1], 0.35);
}
/** A lamp in a golden shell at the front of the stage. */
function footlight(p, x) {
  p.fill(circle(x, -9, 15, 10), '#ffb040', {place, alpha: 0.3, glow: 20, glowColor: '#e88420', add: true});
  const shell = `M${x - 15} 1C${x - 17} -10 ${x - 9} -17 ${x} -17C${x + 9} -17 ${x + 17} -10 ${x + 15} 1Z`;
  p.fill(shell, down((HIGH - 17) * SCALE, HIGH * SCALE, '#fff2c0', '#f0ac48', '#9c5428'), {place, shadow: 5});
  const ribs = [-8, -2.8, 2.8, 8].map((by) =>
    polygon([
      [x + by * 0.4, 0],
      [x + by - 0.6, -14],
      [x + by + 0.6, -14],
    ]),
  );
  p.fill(ribs.join(''), '#7c3c1c', {place, alpha: 0.6});
}
function stage() {
  const p = new Picture(WIDE * SCALE, HIGH * SCALE);
  const wall = (HIGH + FLOOR) * SCALE;
  p.fill(rect(-EDGE, -HIGH, WIDE, HIGH), down(0, wall, '#17124c', '#2c2380', '#4a3aa8'), {place});
  const chance = random(7);
  const stars = Array.from({length: 34}, () => {
    const [x, y, size] = [(chance() - 0.5) * 460, -HIGH + 40 + chance() * 170, 1.2 + 2.6 * chance() ** 3];
    return star(x, y, size, size * 0.36, 4);
  });
  p.fill(stars.join(''), '#d8c8ff', {place, alpha: 0.7});
  p.fill(circle(0, -148, 128), down(30 * SCALE, 280 * SCALE, '#5a4cc4', '#7a66d0', '#b488c0'), {
    place,
    glow: 44,
    glowColor: '#6858d8',
  });
  cloud(p, '#43349a', [
    [-214, 40],
    [-166, 58],
    [-112, 36],
    [112, 34],
    [160, 54],
    [214, 42],
  ]);
  cloud(p, '#33267c', [
    [-240, 52],
    [-190, 34],
    [-148, 22],
    [150, 24],
    [196, 38],
    [240, 50],
  ]);
  p.fill(rect(-EDGE, FLOOR, WIDE, -FLOOR), down(wall, p.height, '#36205e', '#74405c'), {place});
  p.each(
    (x, y) => {
      const [u, v] = [(x - place.x) / SCALE, (y - place.y) / SCALE];
      const onFloor = v < FLOOR ? 0 : 0.46 * Math.exp(-((u / 170) ** 2) - ((v + 20) / 22) ** 2);
      return [1, 0.62, 0.2, onFloor + 0.26 * Math.exp(-((u / 260) ** 2) - (v / 60) ** 2)];
    },
    {add: true},
  );
  for (const side of [-1, 1]) curtain(p, side);
  for (const x of [-180, -108, -36, 36, 108, 180]) footlight(p, x);
  pelmet(p);
  const within = p.cover(rect(-EDGE, -HIGH, WIDE, HIGH + 30, 12), place, 99).data;
  p.data.forEach((value, i) => (p.data[i] = value * within[i >> 2]));
  return p;
}

export const PICTURES = {'app/Images/CardPages/theatre_stage.png': stage};
