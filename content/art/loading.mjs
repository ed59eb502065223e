// What there is to look at while the game loads.
import {circle, Picture, random} from '../lib/draw.mjs';

import {figure} from './motifs.mjs';
import {land, lantern, PALETTES, ridge, sky} from './scenery.mjs';

const NIGHT = {
  sky: ['#060816', '#11133a', '#2c2763'],
  light: '#ffe9bd',
  land: ['#211f52', '#15143a', '#0a0a22'],
  figure: ['#0a0a22', '#15143a', '#ffe9bd', '#e0a458']
};

/** A calm night behind texts: stars above, hills far below, a few lanterns on their way. */
export function night(w = 1280, h = 720) {
  const picture = new Picture(w, h);
  sky(picture, NIGHT,
      {seed: 31, moon: [w * 0.84, h * 0.2, h * 0.05], stars: 150, clouds: 0.22, horizon: 0.95, shine: 0.35});
  ridge(picture, NIGHT.land[0], {seed: 4, base: 0.93, height: 0.2, rough: 0.9, shadow: 12});
  ridge(picture, NIGHT.land[1], {seed: 9, base: 0.98, height: 0.14, rough: 0.7, shadow: 14});
  ridge(picture, NIGHT.land[2], {seed: 14, base: 1.02, height: 0.1, rough: 0.4, shadow: 16, trees: 26});
  const next = random(5);
  for (const [x, y, size] of [
           [0.12, 0.3, 30], [0.24, 0.62, 16], [0.62, 0.16, 20], [0.72, 0.52, 26], [0.9, 0.66, 14], [0.44, 0.44, 11]])
    lantern(picture, x * w, y * h, size, NIGHT, (next() - 0.5) * 0.3);
  return picture;
}

/** A soft shade behind a few words: darkest in the middle, gone at the edges. */
export function shade(w = 256, h = 128) {
  return new Picture(w, h).each((x, y) => {
    const d = Math.hypot((x + 0.5) / w - 0.5, (y + 0.5) / h - 0.5) * 2;
    return [1, 1, 1, d < 1 ? 0.86 * (1 - d * d) ** 1.6 : 0];
  });
}

const STORY = [
  {
    palette: 'lumen',
    seed: 3,
    moon: [0.3, 0.3, 0.13],
    figures: [['person hood lantern', 0.62, 0.66, 1.5]],
    lanterns: [[0.2, 0.5, 26], [0.4, 0.2, 18], [0.85, 0.25, 34]]
  },
  {
    palette: 'banner',
    seed: 8,
    moon: [0.72, 0.34, 0.16],
    figures: [['person crest banner', 0.3, 0.64, 1.35], ['person helm spear', 0.5, 0.68, 1.2]],
    lanterns: []
  },
  {
    palette: 'rune',
    seed: 12,
    moon: [0.5, 0.36, 0.2],
    figures: [['whale', 0.5, 0.46, 1.5]],
    lanterns: [[0.12, 0.66, 24], [0.88, 0.6, 30]]
  },
];
/** The pictures of the story that is told during the first download. */
export const STORY_PAGES = STORY.length;
export function storyPage(n, w = 800, h = 500) {
  const {palette: name, seed, moon, figures, lanterns} = STORY[n - 1], palette = PALETTES[name];
  const picture = new Picture(w, h);
  sky(picture, palette, {seed, moon: [moon[0] * w, moon[1] * h, moon[2] * h], stars: 90, clouds: 0.6, shine: 0.7});
  land(picture, palette, {seed, low: 0.72, trees: 7, rough: 0.5});
  for (const [x, y, size] of lanterns) lantern(picture, x * w, y * h, size, palette, (x - 0.5) * 0.4);
  for (const [words, x, y, scale] of figures) figure(picture, words, {x: x * w, y: y * h, scale}, palette);
  picture.fill(circle(w / 2, h * 1.9, h), palette.land[2], {shadow: 20});
  return picture;
}
