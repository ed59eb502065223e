// What stands for a deck in the deck editor: a cloth in the colour of its class, woven with its emblem, and the leader
// with room for the deck's name.
import {blend, down, Picture, rect} from '../lib/draw.mjs';

import {land} from './decks.mjs';
import {CLASSES, SIGNS} from './goods.mjs';
import {lay} from './paper.mjs';
import {leaderOf, puppet} from './puppets.mjs';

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

// the leaders' expressions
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

/** The leader in front of the land of the class, in a golden frame that cuts off high hats. */
function header(clan, w = 1244, h = 172) {
  const sheet = (by) => rect(by, by, w - 2 * by, h - 2 * by, 22 - by);
  // the land's middle is at 0.7 of its width, so this is behind the leader
  const ground = clan ? land(clan, Math.round(w * 1.2), 430).part(0, 134, w, h) : cloth(0).part(0, 100, w, h);
  const dusk = (from, to, ...stops) => ground.fill(rect(0, 0, w, h), {from, to, stops});
  dusk([0, 0], [w * 0.8, 0], [0, '#120a2698'], [0.5, '#120a2678'], [1, '#120a2600']);
  dusk([0, h * 0.5], [0, h], [0, '#120a2600'], [1, '#120a2678']);
  if (clan) {
    const scale = 0.8;
    const pose = {turned: [-6, 0], gaze: [-0.6, 0], head: {turn: 0.03}};
    const place = {x: w - 206, y: h - 6 - 60 * scale, scale};
    puppet(ground, {...leaderOf(clan), holds: () => {}}, place, pose, FACES[clan - 1]);
  }
  const p = lay(new Picture(w, h), ground, new Picture(w, h).cover(sheet(1)));
  return p.fill(sheet(0) + sheet(6), down(0, h, '#ffe9a8', '#d69a4a', '#8a5a24'), {place: {holes: true}, shadow: 8});
}

export const PICTURES = Object.fromEntries(
  ['neutral', ...CLASSES].flatMap((_, clan) => [
    [`app/Images/DeckCloths/cloth_0${clan}.png`, () => cloth(clan)],
    [`app/Images/DeckCloths/leader_0${clan}.png`, () => header(clan)],
  ]),
);
