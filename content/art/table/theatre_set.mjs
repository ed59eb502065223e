// The painted cloth behind the stage: sky, light and the large things of a set. The light comes from the paper sun
// behind the opponent's leader. Sizes are in pixels. stage_theatre.mjs puts it in place.
import {Picture, rect} from '../../lib/draw.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, GOLD} from '../card_scenes/kit.mjs';

import {coarse} from './field.mjs';
import {FOOT, LOOKS, SETS, turnColor, turnSheets} from './sets.mjs';
import {between, smooth} from './smooth.mjs';

/** The size of the picture, and how far it reaches beyond the right edge of the window, for the opening flight. */
export const SET = [2960, 450];
export const BEYOND = 440;
export const BELOW = 25; // how far it hangs down in front of the floor
const CORNER = {x: SET[0] - BEYOND - 1920, y: SET[1] - FOOT}; // of a window of 16:9
const SUN = [CORNER.x + 1667, CORNER.y + 165];
const RAYS = 15;
const PAPER = {isSmooth: true, depth: 0.6}; // large sheets would be too dark on one side
const LIGHT = {tint: '#ffe6b0', way: [0.9, -0.45], strong: 0.8, wide: 3, shade: '#1a0c48'};

function sky(p, colors) {
  const colorAt = between(colors);
  const [sx, sy] = SUN;
  p.each((x, y) => {
    const [aside, above] = [sx - x, sy - y];
    const away = Math.hypot(aside, above);
    const turn = ((Math.atan2(above, aside) / Math.PI + 1) * RAYS) % 1;
    const edge = smooth((0.25 - Math.abs(turn - 0.5)) * away * 0.2 + 0.5);
    return colorAt(Math.min(1, away / 1500) ** 0.8 - 0.1 * edge);
  });
}
/** The cloth of a set. */
export function set(name) {
  const {set, turn} = LOOKS[name];
  const {sky: colors, draw} = SETS[set];
  const p = new Picture(...SET);
  sky(
    p,
    colors.map((tone) => turnColor(tone, turn)),
  );
  paintOn(p, {light: LIGHT}, (sheet) => {
    Object.assign(sheet, PAPER);
    draw(turnSheets(cutter(sheet, {...CORNER, scale: 1}, LIGHT), turn));
    cutter(sheet, {x: 0, y: 0, scale: 1}, LIGHT)(rect(0, 0, SET[0], 14), GOLD, {shadow: 8}); // the bar that carries it
  });
  return coarse(p);
}

/** What hangs before the cloth, with its strings. */
export const HUNG = [200, 220];
function hung({set, turn}) {
  return paintOn(new Picture(...HUNG), {light: LIGHT}, (sheet) => {
    Object.assign(sheet, PAPER);
    const cut = cutter(sheet, {x: 100, y: 190, scale: 1}, LIGHT);
    cut(rect(-31, -190, 3, 150) + rect(28, -190, 3, 150), '#fff0d0', {shadow: 2});
    SETS[set].hung(turnSheets(cut, turn));
  });
}

export const PICTURES = Object.fromEntries(
  Object.entries(LOOKS).flatMap(([name, look]) => [
    [`app/Images/Stage/set_${name}.png`, () => set(name)],
    [`app/Images/Stage/hung_${name}.png`, () => hung(look)],
  ]),
);
