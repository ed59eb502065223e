// Pictures that are shown while the game loads.
import {Picture, random, xy} from '../lib/draw.mjs';

import {through, whale} from './menu/beings.mjs';
import {figure} from './motifs.mjs';
import {land, lantern, PALETTES, ridge, sky} from './scenery.mjs';
import {traveller} from './traveller.mjs';
import {fox} from './wanderers.mjs';

const NIGHT = {
  sky: ['#060816', '#11133a', '#2c2763'],
  light: '#ffe9bd',
  land: ['#211f52', '#15143a', '#0a0a22'],
  figure: ['#0a0a22', '#15143a', '#ffe9bd', '#e0a458'],
};

/** A calm night behind texts: stars above, hills far below, and a few lanterns in the air. */
export function night(w = 1280, h = 720) {
  const picture = new Picture(w, h);
  sky(picture, NIGHT, {
    seed: 31,
    moon: [w * 0.84, h * 0.2, h * 0.05],
    stars: 150,
    clouds: 0.22,
    horizon: 0.95,
    shine: 0.35,
  });
  ridge(picture, NIGHT.land[0], {seed: 4, base: 0.93, height: 0.2, rough: 0.9, shadow: 12});
  ridge(picture, NIGHT.land[1], {seed: 9, base: 0.98, height: 0.14, rough: 0.7, shadow: 14});
  ridge(picture, NIGHT.land[2], {seed: 14, base: 1.02, height: 0.1, rough: 0.4, shadow: 16, trees: 26});
  const next = random(5);
  for (const [x, y, size] of [
    [0.12, 0.3, 30],
    [0.24, 0.62, 16],
    [0.62, 0.16, 20],
    [0.72, 0.52, 26],
    [0.9, 0.66, 14],
    [0.44, 0.44, 11],
  ])
    lantern(picture, x * w, y * h, size, NIGHT, (next() - 0.5) * 0.3);
  return picture;
}

/** A soft shadow behind a few words: darkest in the middle, transparent at the edges. */
export function shade(w = 256, h = 128) {
  return new Picture(w, h).each((x, y) => {
    const d = Math.hypot((x + 0.5) / w - 0.5, (y + 0.5) / h - 0.5) * 2;
    return [1, 1, 1, d < 1 ? 0.86 * (1 - d * d) ** 1.6 : 0];
  });
}

const EVENING = {sky: ['#0d1450', '#473c98', '#ff9f7c'], light: '#ffd9a0', land: ['#7a5c9c', '#4a3c88', '#27235e']};
const SUNSET = {sky: ['#3a1f58', '#c04a50', '#ffc46c'], light: '#fff0b8', land: ['#c06a60', '#74385a', '#2c1638']};
const STARRY = {sky: ['#100e44', '#43389a', '#c88ad0'], light: '#fbe2ff', land: ['#6a58ac', '#3a2f80', '#18123e']};
/** The nearest hill, whose middle is near `top`. */
function hill(p, tone, top) {
  const {width: w, height: h} = p;
  p.fill(`M-20 ${h}V${top + 34}Q${w * 0.4} ${top - 30} ${w + 20} ${top + 40}V${h + 20}H-20Z`, tone, {shadow: 16});
}
/** Lanterns that mark a path through the air, from near to far. */
function lights(p, palette, way, near, far) {
  const at = through(way);
  const count = 9;
  for (let i = count - 1; i >= 0; i--) {
    const t = i / (count - 1);
    lantern(p, ...at(t), near + (far - near) * t ** 0.7, palette, Math.sin(i * 2) * 0.12);
  }
}

// Pictures for the story that is shown during the first download.
const STORY = [
  (p, w, h) => {
    // the lantern road
    sky(p, EVENING, {seed: 3, moon: [w * 0.66, h * 0.36, h * 0.2], stars: 130, clouds: 0.3, shine: 0.9});
    land(p, EVENING, {seed: 3, low: 0.74, trees: 6, rough: 0.5});
    lights(p, EVENING, xy([556, 326, 590, 250, 690, 210, 640, 130, 500, 96, 430, 60]), 62, 14);
    hill(p, '#1a184c', 440);
    traveller(p, {x: 240, y: 446, scale: 1.12});
    fox(p, {x: 420, y: 450, scale: 0.92}, [-60, -190], -0.1);
  },
  (p, w, h) => {
    // the red banner
    sky(p, SUNSET, {seed: 8, moon: [w * 0.5, h * 0.42, h * 0.3], stars: 20, clouds: 0.6, shine: 0.9});
    land(p, SUNSET, {seed: 8, low: 0.78, trees: 5, rough: 0.5});
    hill(p, '#2c1638', 420);
    for (const [words, x, y, scale] of [
      ['person helm spear', 0.14, 0.68, 1.2],
      ['person helm shield', 0.86, 0.68, 1.2],
      ['person helm sword lifts', 0.3, 0.67, 1.45],
      ['person helm spear cross', 0.7, 0.67, 1.45],
      ['person crest banner lifts', 0.5, 0.62, 1.9],
    ])
      figure(p, words, {x: x * w, y: y * h, scale}, PALETTES.banner);
  },
  (p, w, h) => {
    // the whale of the night sky
    sky(p, STARRY, {seed: 12, moon: [w * 0.62, h * 0.34, h * 0.25], stars: 220, clouds: 0.4, shine: 0.8});
    land(p, STARRY, {seed: 12, low: 0.86, trees: 7, rough: 0.5});
    whale(p, {x: 480, y: 190, scale: 1.02, turn: -0.16});
    hill(p, '#120e34', 462);
    traveller(p, {x: 150, y: 472, scale: 0.46});
    fox(p, {x: 224, y: 472, scale: 0.39}, [-60, -190], -0.3);
  },
];
export const STORY_PAGES = STORY.length;
export function storyPage(n, w = 800, h = 500) {
  const picture = new Picture(w, h);
  STORY[n - 1](picture, w, h);
  return picture;
}
