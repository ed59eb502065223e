// What card details show: a desk, and the page with the card's texts, with the land of its class at the foot. Class 0
// are neutral cards.
import {blend, circle, down, Picture, rect, star} from '../lib/draw.mjs';

import {lighthouse} from './bay.mjs';
import {land} from './decks.mjs';
import {CLASSES} from './goods.mjs';
import {edge, lay} from './paper.mjs';
import {board} from './shelves.mjs';
import {land as plainLand, lantern, PALETTES, sky} from './scenery.mjs';

// Rising lanterns by position and size.
const RISING = [
  [0.42, 0.36, 0.1],
  [0.5, 0.52, 0.07],
  [0.6, 0.4, 0.06],
  [0.88, 0.46, 0.11],
];
const smooth = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));

/** The coast where all classes meet. */
const COAST = {...PALETTES.neutral, sky: ['#3b4f8c', '#c58ba4', '#ffd9a4'], land: ['#94809f', '#5f5d8c', '#39426f']};
function landOf(clan, w, h) {
  if (clan) return land(clan, w, h);
  const p = new Picture(w, h);
  const x = w * 0.7;
  sky(p, COAST, {seed: 5, moon: [x, h * 0.5, h * 0.3], stars: 30, clouds: 0.6, horizon: 0.95});
  plainLand(p, COAST, {seed: 5, low: 0.7, trees: 12});
  lighthouse(p, {isNight: true}, w * 0.24, h * 0.74, h / 380);
  for (const [at, y, size] of RISING) lantern(p, w * at, h * y, h * size, PALETTES.ember);
  return p;
}

/** The desk on which card and page lie, in the light of a lamp above the card. */
function desk(w = 1280, h = 720) {
  const p = new Picture(w, h);
  const plank = h / 5;
  for (let i = 0; i < 5; i++) {
    p.put(board(w, plank, 40 + i).picture, 0, i * plank);
    p.fill(rect(0, i * plank, w, 1.6), '#e0a07a', {alpha: 0.3});
    p.fill(rect(0, (i + 1) * plank - 3, w, 3), '#12081a', {alpha: 0.7});
  }
  const middle = [w * 0.3, h * 0.45];
  const around = (radius, ...stops) => ({center: middle, radius, stops});
  const all = rect(0, 0, w, h);
  p.fill(all, around(w * 0.52, [0, '#ffa85c70'], [0.5, '#e8804a28'], [1, '#e8804a00']), {add: true});
  return p.fill(all, around(w * 0.86, [0, '#12081c40'], [0.4, '#12081c68'], [1, '#12081ce0']));
}

/** Draws the class's land at the foot of a page, where `mask` allows it. It fades out upwards, where texts are. */
function drawFoot(page, clan, mask) {
  const high = 360;
  const top = page.height - high;
  const view = new Picture(page.width, page.height).put(landOf(clan, page.width, high), 0, top);
  const shown = mask.data.map((part, i) => {
    const y = mask.y + Math.floor(i / mask.width) - top;
    return part * 0.9 * smooth((y / high - 0.18) / 0.62);
  });
  lay(page, view, {...mask, data: shown});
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
  drawFoot(p, clan, p.cover(sheet(18, 4)));
  edge(p, p.cover(sheet(0)), '#ffffff', 2, [-0.5, -0.8], 0.8);

  const line = blend(PALETTES[CLASSES[clan - 1] ?? 'neutral'].land[1], '#8a5a34', 0.4);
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
  'app/Images/CardPages/desk.png': () => desk(),
  'app/Images/CardPages/shadow.png': () => shadow(),
  ...Object.fromEntries(
    ['neutral', ...CLASSES].map((_, clan) => [`app/Images/CardPages/page_0${clan}.png`, () => page(clan)]),
  ),
};
