// The hole that a legend tears into its card when packs are opened: light shines through it, and paper curls around it.
import {Picture, polygon, random, xy} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

// In units of a card in lists, which is 150 x 200.
const SIZE = [230, 280]; // pack_page.cpp repeats it
const HALF = [64, 90]; // of the hole
const SHARP = 3.4; // pixels for each unit
const CURLS = 30; // strips of torn paper around the hole
const MIDDLE = SIZE.map((side) => (side * SHARP) / 2);

/** A place around the hole, which is nearly a rectangle. far: 1 is its edge */
function at(angle, far) {
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  const round = far * SHARP * (Math.abs(c) ** 3.4 + Math.abs(s) ** 3.4) ** (-1 / 3.4);
  return [MIDDLE[0] + c * HALF[0] * round, MIDDLE[1] + s * HALF[1] * round];
}
const path = (numbers) => numbers.map((v) => (Array.isArray(v) ? v.map((n) => n.toFixed(1)).join(' ') : v)).join('');
const between = (a, b, t) => a.map((v, i) => v + (b[i] - v) * t);

/** Night, with the light of another world in its middle. */
function light(p, rim, next) {
  const [x, y] = MIDDLE;
  const radius = HALF[1] * SHARP * 1.02;
  const sun = {center: [x, y - 0.06 * radius], radius};
  p.fill(polygon(rim.map(([angle, far]) => at(angle, far))), {
    ...sun,
    stops: [
      [0, '#ffffff'],
      [0.2, '#fff3c4'],
      [0.42, '#ffc477'],
      [0.62, '#c85fc4'],
      [0.8, '#4a2aa0'],
      [1, '#150c3c'],
    ],
  });
  for (let i = 0; i < 18; i++) {
    const angle = ((i + 0.5 * next()) * Math.PI) / 9;
    const wide = 0.04 + 0.07 * next();
    p.fill(
      polygon([sun.center, at(angle - wide, 0.95), at(angle + wide, 0.95)]),
      {
        ...sun,
        stops: [
          [0.1, '#fff6d0c0'],
          [0.95, '#ffe0a000'],
        ],
      },
      {add: true},
    );
  }
}

// Colours of torn paper, from the hole to the tip.
export const BLANK = xy([0, '#ffc46c', 0.14, '#ffeac0', 0.45, '#fffcf4', 0.75, '#f2d6b0', 1, '#c09070']);
const PRINTED = xy([0, '#ffb070', 0.12, '#7a62dc', 0.45, '#5a78e8', 0.75, '#34449c', 1, '#1c1e60']);
/** The other side of the paper, where a corner is folded over. */
const CORNER = xy([0, '#8a5c58', 0.4, '#f4dcb8', 1, '#fffdf4']);

/**
 * A strip of the card that is bent outwards, with its corner folded over. way: along the rim; wide: half its width; hook:
 * how far its tip is bent aside; paper: BLANK or PRINTED
 */
export function curl(p, {root, tip, way, wide, hook, paper}) {
  const beside = ([x, y], by) => [x + way[0] * by, y + way[1] * by];
  const side = Math.sign(hook);
  const [left, right, end] = [beside(root, -wide), beside(root, wide), beside(tip, hook)];
  const bow = (by) => beside(between(root, tip, 0.62), by * wide * 0.42 - hook * 0.25);
  const strip = path(['M', left, 'Q', bow(-1), ' ', end, 'Q', bow(1), ' ', right, 'Z']);
  p.fill(strip, {from: root, to: tip, stops: paper}, {shadow: 4 * SHARP});
  const fold = beside(between(root, tip, 0.5), side * wide * 0.1);
  const edge = between(side < 0 ? left : right, end, 0.55);
  const bend = between(between(root, tip, 0.66), end, 0.5);
  const corner = path(['M', end, 'Q', bend, ' ', fold, 'Q', between(fold, edge, 0.6), ' ', edge, 'Z']);
  p.fill(corner, {from: end, to: fold, stops: CORNER}, {shadow: 1.5 * SHARP});
}

function hole() {
  const p = new Picture(...SIZE.map((side) => side * SHARP));
  const next = random(23);
  const step = (2 * Math.PI) / CURLS;
  const rim = Array.from({length: CURLS}, (_, i) => [(i + 0.6 * next()) * step, 0.9 + 0.14 * next()]);
  p.fill(polygon(rim.map(([angle, far], i) => at(angle, far + (i % 2 ? 0.1 : 0.03)))), '#fff0d4', {shadow: 5 * SHARP});
  light(p, rim, next);
  // mixed, so that neighbours overlap in both directions
  const order = [...rim.keys()].sort((a, b) => ((a * 7) % CURLS) - ((b * 7) % CURLS));
  for (const i of order) {
    const [angle, far] = rim[i];
    const isLarge = i % 5 === 1;
    const long = isLarge ? 0.26 + 0.14 * next() : 0.07 + 0.13 * next();
    const wide = SHARP * (isLarge ? 16 : 7 + 5 * next());
    const way = [-Math.sin(angle), Math.cos(angle)];
    const tip = at(angle + (next() - 0.5) * step, far + long);
    const hook = (next() < 0.5 ? -1 : 1) * wide * (0.5 + 0.7 * next());
    curl(p, {root: at(angle, far - 0.02), tip, way, wide, hook, paper: i % 7 === 3 ? PRINTED : BLANK});
  }
  return {png: cutOut(p)};
}

/** A scrap that flies away. */
const scrap = (paper) => () => {
  const p = new Picture(160, 160);
  const place = {x: 80, y: 80, scale: 1.1};
  p.fill(
    'M-58 22C-40 -14 -12 -40 26 -52C22 -34 34 -22 58 -20C40 0 28 26 22 54C-2 34 -30 24 -58 22Z',
    {from: [26, 60], to: [140, 104], stops: paper},
    {place, shadow: 9},
  );
  return p.fill(
    'M58 -20C40 -16 22 -4 14 14C24 18 30 24 30 30C36 10 46 -6 58 -20Z',
    {from: [140, 60], to: [96, 100], stops: CORNER},
    {place, shadow: 4},
  );
};
export const PICTURES = {
  'app/Gacha/torn_card.png': hole,
  'app/Gacha/scrap_1.png': scrap(BLANK),
  'app/Gacha/scrap_2.png': scrap(PRINTED),
};
