// What card details show: the land of the card's class, and the page with the card's texts, with lines in the colour of
// the class. Class 0 are neutral cards.
import {blend, circle, down, Picture, rect, ring, star} from '../lib/draw.mjs';

import {land} from './decks.mjs';
import {CLASSES, SIGNS} from './goods.mjs';
import {edge} from './paper.mjs';
import {lantern, land as wilds, PALETTES, sky} from './scenery.mjs';

function neutralLand(w, h) {
  const p = new Picture(w, h);
  const palette = PALETTES.neutral;
  sky(p, palette, {seed: 5, moon: [w * 0.7, h * 0.5, h * 0.3], stars: 50, clouds: 0.6});
  wilds(p, palette, {seed: 5});
  for (const [x, y, size] of [
    [0.1, 0.2, 60],
    [0.34, 0.12, 44],
    [0.5, 0.34, 90],
    [0.94, 0.2, 80],
    [0.62, 0.84, 70],
  ])
    lantern(p, x * w, y * h, size, palette);
  return p;
}

/** Where the card comes from: far away, a little out of focus, with its light behind the card. */
function distance(clan, w = 1280, h = 720) {
  const whole = clan ? land(clan, w, h) : neutralLand(w, h);
  const small = whole.half();
  const p = new Picture(small.width, small.height);
  const {width, height} = p;
  const reach = 1;
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const sum = [0, 0, 0];
      for (let dy = -reach; dy <= reach; dy++)
        for (let dx = -reach; dx <= reach; dx++) {
          const row = Math.max(0, Math.min(height - 1, y + dy));
          const column = Math.max(0, Math.min(width - 1, x + dx));
          for (let c = 0; c < 3; c++) sum[c] += small.data[(row * width + column) * 4 + c];
        }
      const to = (y * width + width - 1 - x) * 4; // mirrored: its light comes from the right, but the card is on the left
      const grey = (sum[0] + sum[1] + sum[2]) / 3;
      for (let c = 0; c < 3; c++)
        p.data[to + c] = Math.max(0, Math.min(1, (grey + (sum[c] - grey) * 1.7) / (2 * reach + 1) ** 2)); // richer
      p.data[to + 3] = 1;
    }
  const middle = [width * 0.3, height * 0.46];
  const all = rect(0, 0, width, height);
  return p.fill(all, {
    center: middle,
    radius: width * 0.8,
    stops: [
      [0, '#12081c00'],
      [0.5, '#12081c30'],
      [1, '#12081c90'],
    ],
  });
}

/** The page. It has a margin for its shadow. */
function page(clan, w = 1240, h = 1064) {
  const margin = 20;
  const sheet = (by, r = 10) => rect(margin + by, margin + by - 6, w - 2 * (margin + by), h - 2 * (margin + by), r);
  const p = new Picture(w, h);
  p.fill(sheet(0), '#d9b98a', {place: {x: 7, y: 9}, shadow: 16}); // the page below it
  const lamplight = {
    center: [0, h * 0.3],
    radius: w * 1.15,
    stops: [
      [0, '#fff6e0'],
      [0.5, '#faeaca'],
      [1, '#e6c898'],
    ],
  };
  p.fill(sheet(0), lamplight, {shadow: 8});
  edge(p, p.cover(sheet(0)), '#ffffff', 2, [-0.5, -0.8], 0.8);

  const line = blend(PALETTES[CLASSES[clan - 1] ?? 'neutral'].land[1], '#8a5a34', 0.4);
  // the emblem of the class, printed on the paper
  const seal = {x: w / 2, y: h * 0.66, scale: 1};
  p.fill(star(0, 0, 262, 236, 32), line, {place: seal, alpha: 0.05});
  p.fill(ring(0, 0, 222, 214) + ring(0, 0, 206, 203), line, {place: seal, alpha: 0.13});
  p.fill(SIGNS[clan - 1] ?? star(0, 0, 1, 0.36, 8), line, {place: {...seal, scale: 160}, alpha: 0.1});
  const place = {holes: true};
  p.fill(sheet(16, 5) + sheet(19, 4), line, {place, alpha: 0.75});
  p.fill(sheet(24, 3) + sheet(25.4, 3), line, {place, alpha: 0.5});
  for (const x of [margin + 17, w - margin - 17])
    for (const y of [margin + 11, h - margin - 23]) {
      p.fill(circle(x, y, 15), '#faeaca');
      p.fill(star(x, y, 15, 5, 4), down(y - 14, y + 14, '#f0c070', '#a8692e'), {shadow: 3});
    }
  return p;
}

/** The card's shadow. */
function shadow(w = 200, h = 256) {
  const p = new Picture(w, h);
  return p.paint(p.blur(p.cover(rect(24, 24, w - 48, h - 48, 8), undefined, 24), 18), '#06040f', {alpha: 0.85});
}

export const PICTURES = {
  'app/Images/CardPages/shadow.png': () => shadow(),
  ...Object.fromEntries(
    ['neutral', ...CLASSES].flatMap((_, clan) => [
      [`app/Images/CardPages/page_0${clan}.png`, () => page(clan)],
      [`app/Images/CardPages/land_0${clan}.png`, () => distance(clan)],
    ]),
  ),
};
