// What stands for a deck in the deck editor: a cloth in the colour of its class, woven with its emblem, and the leader
// with room for the deck's name.
import {blend, down, Picture, rect} from '../lib/draw.mjs';

import {land} from './decks.mjs';
import {classIcon, CLASSES, SIGNS} from './goods.mjs';
import {cutOut, stamp} from './paper.mjs';
import {puppet} from './puppets.mjs';

const TONES = ['#39446a', '#1f5c40', '#8c1f2e', '#3d3286', '#964020', '#2e5868', '#661a3c', '#80642a', '#1a5465'];

function cloth(clan, w = 1280, h = 416) {
  const p = new Picture(w, h);
  const tone = blend(TONES[clan], '#140e24', 0.56); // darker than the cards on it
  const all = rect(0, 0, w, h);
  p.fill(all, tone);
  const step = 64;
  if (clan)
    for (let row = 0; row * step * 0.5 < h + step; row++)
      for (let x = (row % 2) * step * 0.5; x < w + step; x += step)
        p.fill(SIGNS[clan - 1], blend(tone, '#ffe0b0', 0.4), {place: {x, y: row * step * 0.5, scale: 11}, alpha: 0.2});
  // soft folds, from the upper edge downwards
  p.each((x, y) => {
    const fold = Math.sin(x / 47 + Math.sin(y / 160) * 0.8) * Math.sin(x / 131 + 1);
    return fold > 0 ? [1, 0.9, 0.75, fold * 0.09] : [0.05, 0, 0.1, -fold * 0.2];
  });
  const light = (radius, ...stops) => ({center: [w / 2, h * 0.62], radius, stops});
  p.fill(all, light(w * 0.42, [0, '#ffd8a02c'], [0.5, '#ffc07a14'], [1, '#ffc07a00']), {add: true});
  return p.fill(all, light(w * 0.62, [0, '#12061c00'], [0.5, '#12061c18'], [1, '#12061cb0']));
}

// How high hats and crowns rise above the middle of the leaders' faces, and the leaders' expressions.
const TOPS = [162, 138, 222, 196, 152, 166, 182, 156];
const FACES = [
  ['open', 'doubt', 'smirk'],
  ['open', 'level', 'grin'],
  ['open smile', 'doubt', 'grin'],
  ['open', 'angry', 'laugh'],
  ['open', 'level', 'smile'],
  ['open', 'doubt', 'smirk'],
  ['open', 'up', 'smile'],
  ['open', 'up', 'laugh'],
];

/** The leader from the crown to the shoulders, in front of the land of the class. */
function portrait(clan, w, h) {
  const p = land(clan, Math.round(w * 1.13), 290).part(0, 50, w, h);
  const top = TOPS[clan - 1];
  const scale = (h - 16) / (top + 78);
  const pose = {turned: [-6, 0], gaze: [-0.6, 0], head: {turn: 0.03}};
  puppet(p, clan, {x: w * 0.79, y: 14 + top * scale, scale}, pose, FACES[clan - 1]);
  return p;
}

function leader(clan, w = 1244, h = 204) {
  const p = clan ? portrait(clan, w, h) : new Picture(w, h).put(cloth(0).part(0, 100, w, h), 0, 0);
  const sheet = (by) => rect(by, by, w - 2 * by, h - 2 * by, 22 - by);
  p.fill(rect(0, 0, w, h), {
    from: [0, 0],
    to: [w * 0.72, 0],
    stops: [
      [0, '#0a0b22f0'],
      [0.8, '#0a0b22d8'],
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
