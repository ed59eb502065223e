// What stands for a deck in the deck editor: a cloth in the colour of its class, woven with its emblem, and the leader
// with room for the deck's name.
import {blend, down, Picture, rect} from '../lib/draw.mjs';

import {leaderStrip} from './decks.mjs';
import {classIcon, CLASSES, SIGNS} from './goods.mjs';
import {cutOut, stamp} from './paper.mjs';

const TONES = ['#39446a', '#1f5c40', '#8c1f2e', '#3d3286', '#964020', '#2e5868', '#661a3c', '#80642a', '#1a5465'];

function cloth(clan, w = 1280, h = 416) {
  const p = new Picture(w, h);
  const tone = TONES[clan];
  const all = rect(0, 0, w, h);
  p.fill(all, tone);
  const step = 64;
  if (clan)
    for (let row = 0; row * step * 0.5 < h + step; row++)
      for (let x = (row % 2) * step * 0.5; x < w + step; x += step)
        p.fill(SIGNS[clan - 1], blend(tone, '#ffe0b0', 0.4), {place: {x, y: row * step * 0.5, scale: 11}, alpha: 0.34});
  // soft folds, from the upper edge downwards
  p.each((x, y) => {
    const fold = Math.sin(x / 47 + Math.sin(y / 160) * 0.8) * Math.sin(x / 131 + 1);
    return fold > 0 ? [1, 0.9, 0.75, fold * 0.09] : [0.05, 0, 0.1, -fold * 0.2];
  });
  const light = (radius, ...stops) => ({center: [w / 2, h * 0.62], radius, stops});
  p.fill(all, light(w * 0.42, [0, '#ffd8a02c'], [0.5, '#ffc07a14'], [1, '#ffc07a00']), {add: true});
  return p.fill(all, light(w * 0.62, [0, '#12061c00'], [0.5, '#12061c18'], [1, '#12061cb0']));
}

function leader(clan, w = 1244, h = 204) {
  const p = clan ? leaderStrip(clan, clan, [w, 290], 50, h) : new Picture(w, h).put(cloth(0).part(0, 100, w, h), 0, 0);
  const sheet = (by) => rect(by, by, w - 2 * by, h - 2 * by, 22 - by);
  p.fill(rect(0, 0, w, h), {
    from: [0, 0],
    to: [w * 0.62, 0],
    stops: [
      [0, '#0a0b22c0'],
      [0.7, '#0a0b2290'],
      [1, '#0a0b2200'],
    ],
  });
  // the land ends before the picture does
  p.fill(rect(0, 0, w, h), {
    from: [w * 0.82, 0],
    to: [w * 0.94, 0],
    stops: [
      [0, '#0a0b2200'],
      [1, '#0a0b22e8'],
    ],
  });
  if (clan) stamp(p, classIcon(clan, 116), {x: 84, y: h / 2});
  p.fill(sheet(0) + sheet(5), down(0, h, '#ffe9a8', '#d69a4a', '#8a5a24'), {place: {holes: true}, shadow: 10});
  return cutOut(p, sheet(0));
}

export const PICTURES = Object.fromEntries(
  ['neutral', ...CLASSES].flatMap((_, clan) => [
    [`app/Images/DeckCloths/cloth_0${clan}.png`, () => cloth(clan)],
    [`app/Images/DeckCloths/leader_0${clan}.png`, () => leader(clan)],
  ]),
);
