// The painted cloth behind the stage: the sky after sunset with a moon, and the large things of a set. Sizes are in
// pixels. stage_theatre.mjs puts it in place.
import {blend, circle, color, Picture, rect, star} from '../../lib/draw.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, GOLD} from '../card_scenes/kit.mjs';

import {blurAndDim, LIGHT, moonlit} from './backdrop.mjs';
import {coarse} from './field.mjs';
import {FOOT, LOOKS, SETS, turnColor, turnSheets} from './sets.mjs';
import {between, smooth} from './smooth.mjs';

/** The size of the picture, and how far it reaches beyond the right edge of the window, for the opening flight. */
export const SET = [2960, 450];
export const BEYOND = 440;
export const BELOW = 25; // how far it hangs down in front of the floor
const LOW = 40; // how far the floor hides the foot of the drawing, so that its tops stay in sight
const CORNER = {x: SET[0] - BEYOND - 1920, y: SET[1] - FOOT + LOW}; // of a window of 16:9
const HEM = 30; // how softly the cloth ends on the floor
const PAPER = {isSmooth: true, depth: 0.6}; // large sheets would be too dark on one side

/** Skies soon after sunset, from the horizon up. Sets with green or blue air have the cool one. */
const EVENINGS = {
  warm: ['#ffb070', '#e0708c', '#8a48b0', '#42309c', '#1e1860'],
  cool: ['#ffd08a', '#d88aa8', '#5a68c8', '#2c449c', '#141c60'],
};
const eveningOf = (air) => {
  const [red, green] = color(air);
  return green > red ? EVENINGS.cool : EVENINGS.warm;
};
const MOON = {x: CORNER.x + 1050, y: CORNER.y + 112, r: 96};
function sky(p, tones) {
  const colorAt = between(tones);
  const horizon = CORNER.y + FOOT - 60; // hills hide what is below
  p.each((x, y) => colorAt(1 - y / horizon));
  for (let i = 0; i < 90; i++) {
    const [x, y] = [(i * 1237) % SET[0], 16 + ((i * 331) % 190)];
    p.fill(star(x, y, 4 + (i % 4) * 2, 1.4, 4), '#fff4d8', {alpha: 0.9 - y / 300});
  }
  const {x, y, r} = MOON;
  const around = (radius, ...stops) => ({center: [x, y], radius, stops});
  p.fill(circle(x, y, r * 2.6), around(r * 2.6, [0.3, '#ffb87ab0'], [0.55, '#ff9a8a50'], [1, '#ff8a9a00']));
  p.fill(circle(x, y, r), around(r, [0, '#ffe2a0'], [0.75, '#ffd088'], [1, '#ffe8b4']));
  for (const [dx, dy, size] of [
    [-0.42, -0.34, 0.2],
    [0.3, -0.5, 0.13],
    [0.36, 0.1, 0.26],
    [-0.2, 0.4, 0.17],
    [-0.66, 0.16, 0.1],
  ])
    p.fill(circle(x + dx * r, y + dy * r, size * r), '#e8a868', {alpha: 0.3});
}
/** Returns a `cut` whose sheets take on the colour of the air: the first ones most. count: how many there are */
function distant(cut, air, count) {
  let i = 0;
  const own = (shape, tone, more) => {
    const far = 0.55 * Math.max(0, 1 - i++ / count);
    cut(shape, more?.glow ? tone : blend(tone, air, far), more);
  };
  return Object.assign(own, cut);
}
/** Lets the lower edge of the cloth melt into the floor. */
function fadeFoot(p) {
  for (let y = SET[1] - HEM; y < SET[1]; y++) {
    const stays = smooth((SET[1] - y) / HEM);
    for (let i = y * SET[0] * 4; i < (y + 1) * SET[0] * 4; i++) p.data[i] *= stays;
  }
}
/** The cloth of a set. */
export function set(name) {
  const {set, turn} = LOOKS[name];
  const {sky: colors, draw} = SETS[set];
  const p = new Picture(...SET);
  const tones = eveningOf(turnColor(colors[1], turn));
  sky(p, tones);
  let sheets = 0;
  draw(() => sheets++);
  paintOn(p, {light: LIGHT}, (sheet) => {
    Object.assign(sheet, PAPER);
    const cut = distant(cutter(sheet, {...CORNER, scale: 1}, LIGHT), tones[2], sheets);
    draw(turnSheets(moonlit(cut), turn));
    cutter(sheet, {x: 0, y: 0, scale: 1}, LIGHT)(rect(0, 0, SET[0], 14), GOLD, {shadow: 8}); // the bar that carries it
  });
  fadeFoot(blurAndDim(p));
  return coarse(p);
}

/** What hangs before the cloth, with its strings. */
export const HUNG = [200, 220];
function hung({set, turn}) {
  const picture = paintOn(new Picture(...HUNG), {light: LIGHT}, (sheet) => {
    Object.assign(sheet, PAPER);
    const cut = cutter(sheet, {x: 100, y: 190, scale: 1}, LIGHT);
    cut(rect(-31, -190, 3, 150) + rect(28, -190, 3, 150), '#fff0d0', {shadow: 2});
    SETS[set].hung(turnSheets(cut, turn));
  });
  return blurAndDim(picture);
}

export const PICTURES = Object.fromEntries(
  Object.entries(LOOKS).flatMap(([name, look]) => [
    [`app/Images/Stage/set_${name}.png`, () => set(name)],
    [`app/Images/Stage/hung_${name}.png`, () => hung(look)],
  ]),
);
