// The painted cloth behind the stage: a clear evening sky and the large things of a set, paler the further they are.
// Sizes are in pixels. stage_theatre.mjs puts it in place.
import {blend, color, Picture, rect} from '../../lib/draw.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, GOLD} from '../card_scenes/kit.mjs';

import {calmed} from './backdrop.mjs';
import {coarse} from './field.mjs';
import {FOOT, LOOKS, SETS, turnColor, turnSheets} from './sets.mjs';
import {between, smooth} from './smooth.mjs';

/** The size of the picture, and how far it reaches beyond the right edge of the window, for the opening flight. */
export const SET = [2960, 450];
export const BEYOND = 440;
export const BELOW = 25; // how far it hangs down in front of the floor
const CORNER = {x: SET[0] - BEYOND - 1920, y: SET[1] - FOOT}; // of a window of 16:9
const HEM = 30; // how softly the cloth ends on the floor
const PAPER = {isSmooth: true, depth: 0.6}; // large sheets would be too dark on one side
const LIGHT = {tint: '#ffe6b0', way: [0.9, -0.45], strong: 0.8, wide: 3, shade: '#1a0c48'};

/** Clear evening skies, from the horizon up. Sets with green or blue air have the cool one. */
const EVENINGS = {warm: ['#ffe4a4', '#ff9ca0', '#7c6cec'], cool: ['#fff0b8', '#8ce0dc', '#4a90f0']};
const eveningOf = (air) => {
  const [red, green] = color(air);
  return green > red ? EVENINGS.cool : EVENINGS.warm;
};
function sky(p, tones) {
  const colorAt = between(tones);
  const horizon = CORNER.y + FOOT - 60; // hills hide what is below
  p.each((x, y) => colorAt(1 - y / horizon));
}
/** Returns a `cut` whose sheets lie in the evening air: the first ones most. count: how many there are */
function distant(cut, light, count) {
  let i = 0;
  const own = (shape, tone, more) => cut(shape, blend(tone, light, 0.55 * Math.max(0, 1 - i++ / count)), more);
  return Object.assign(own, cut);
}
/** Lets the lower edge of the cloth melt into the floor. */
function soften(p) {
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
    draw(
      turnSheets(distant(cutter(sheet, {...CORNER, scale: 1}, LIGHT), blend(tones[0], tones[1], 0.4), sheets), turn),
    );
    cutter(sheet, {x: 0, y: 0, scale: 1}, LIGHT)(rect(0, 0, SET[0], 14), GOLD, {shadow: 8}); // the bar that carries it
  });
  soften(calmed(p));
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
  return calmed(picture);
}

export const PICTURES = Object.fromEntries(
  Object.entries(LOOKS).flatMap(([name, look]) => [
    [`app/Images/Stage/set_${name}.png`, () => set(name)],
    [`app/Images/Stage/hung_${name}.png`, () => hung(look)],
  ]),
);
