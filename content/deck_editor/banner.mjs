// The flag with the deck's name. The leader carries its pole, so it blows to the left.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat} from '../art/card_scenes/kit.mjs';
import {within} from '../art/paper.mjs';
import {blend, Picture, polygon} from '../lib/draw.mjs';
import {CLOTHS} from './lands.mjs';
import {DENSITY, FLAG} from './sizes.mjs';

const [WIDTH, HEIGHT] = FLAG.map((v) => Math.round(v * DENSITY));
const MARGIN = 14;
const HIGH = HEIGHT - 2 * MARGIN - 26; // of the cloth
const NOTCH = 44; // of its end

const DAYLIGHT = {tint: '#ffe3a8', way: [0.5, -0.85], strong: 1, wide: 4, shade: '#5a2a7c'};

/** How far the cloth is lifted at x, from 0 at its end to 1 at the pole. */
const wave = (x) => Math.sin(x * 8.2 + 0.5) * 9 * (1.1 - x) + 13 * x;
/** The cloth's outline. by: how far inside it */
function outline(by) {
  const steps = Array.from({length: 41}, (_, i) => i / 40);
  const at = (x, y) => [MARGIN + by + x * (WIDTH - MARGIN - by), MARGIN + 13 + y - wave(x)];
  return polygon([
    ...steps.map((x) => at(x, by)),
    ...[...steps].reverse().map((x) => at(x, HIGH - by)),
    [MARGIN + NOTCH + by * 1.6, MARGIN + 13 + HIGH / 2 - wave(0.08)],
  ]);
}
/** Light and shade on the waves of the cloth. */
function folds(p, tone) {
  const cloth = p.cover(outline(5));
  const [dark, lit] = [blend(tone, '#1c0430', 0.8), blend(tone, '#ffd0a0', 0.6)];
  const fold = (x, wide, color, alpha) => {
    const [middle, half] = [x * WIDTH, wide * WIDTH];
    const shape = [[middle - half, 0], [middle + half, 0], [middle + half - 26, HEIGHT], [middle - half - 26, HEIGHT]]; // prettier-ignore
    p.paint(within(p.blur(p.cover(polygon(shape), undefined, 60), 24), cloth), color, {alpha});
  };
  for (const [x, wide] of [[0.13, 0.03], [0.5, 0.045], [0.93, 0.04]]) fold(x, wide, dark, 0.42); // prettier-ignore
  for (const [x, wide] of [[0.27, 0.035], [0.74, 0.05], [0.99, 0.015]]) fold(x, wide, lit, 0.34); // prettier-ignore
}
export function banner(clan) {
  const tone = CLOTHS[clan - 1];
  const p = new Picture(WIDTH, HEIGHT);
  paintOn(p, {light: DAYLIGHT, face: {x: WIDTH / 2, y: HEIGHT / 2, radius: 160}}, (sheet) => {
    const cut = cutter(sheet, {x: 0, y: 0, scale: 1}, DAYLIGHT);
    cut(outline(0), '#f2c25a', {shadow: 10});
    cut(outline(5), tone, {shadow: 3});
  });
  folds(p, tone);
  cutter(p, {x: 0, y: 0, scale: 1})(outline(11) + outline(12.6), '#f6cf7a', {holes: true, alpha: 0.7, ...flat});
  return p;
}
