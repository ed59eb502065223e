// The cloths on which decks lie in the deck editor: one for each class, in its colour and woven with its emblem.
import {blend, Picture, rect} from '../lib/draw.mjs';

import {CLASSES, SIGNS} from './goods.mjs';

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

export const PICTURES = Object.fromEntries(
  ['neutral', ...CLASSES].map((_, clan) => [`app/Images/DeckCloths/cloth_0${clan}.png`, () => cloth(clan)]),
);
