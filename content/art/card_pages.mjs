// What card details show: a desk, and the page with the card's texts, with lines in the colour of its class. Class 0
// are neutral cards.
import {blend, circle, down, Picture, rect, star} from '../lib/draw.mjs';

import {CLASSES} from './goods.mjs';
import {edge} from './paper.mjs';
import {board} from './shelves.mjs';
import {PALETTES} from './scenery.mjs';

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
