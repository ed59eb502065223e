// What players can touch on the stage: something small at its left side, made of the same paper as the scenery.
import {circle, polygon, rect, xy} from '../../lib/draw.mjs';
import {paintOn} from '../card_paint.mjs';
import {recruit} from '../card_scenes/bannerguard/things.mjs';
import {catHead} from '../card_scenes/duskborn/things.mjs';
import {wisp} from '../card_scenes/gravebell/things.mjs';
import {cutter, FLAME, flat, GOLD, many} from '../card_scenes/kit.mjs';
import {fire} from '../card_scenes/lumenary/things.mjs';
import {paperGolem} from '../card_scenes/runewright/things.mjs';
import {fern, mossLight, toadstool} from '../card_scenes/thornkin/things.mjs';

const LIGHT = {tint: '#ffd8a0', way: [0.6, -0.7], strong: 0.9, wide: 3, shade: '#1a0c48'};
/** A piece for a scene's atlas. */
const toy = (wide, high, draw) => [
  wide,
  high,
  (p) => paintOn(p, {light: LIGHT}, (sheet) => draw(cutter(sheet, {x: 0, y: 0, scale: 1}, LIGHT))),
];

/** A hollow tree, in which Moss Lights live. */
export const TRUNK = toy(260, 250, (cut) => {
  cut('M60 60C66 130 56 200 18 240H242C204 200 194 130 200 60Z', '#8a5a4c', {shadow: 10});
  cut(circle(130, 60, 71, 24), '#e8c088', {shadow: 5});
  for (const [size, tone] of [
    [50, '#b4805c'],
    [45, '#e8c088'],
    [24, '#b4805c'],
    [20, '#e8c088'],
  ])
    cut(circle(130, 60, size, size * 0.34), tone, flat);
  cut('M88 240V170C88 112 172 112 172 170V240Z', '#3c1c3c', {shadow: 4});
  mossLight(cut, [130, 196], 0.62);
  toadstool(cut, [42, 240], 1.05, '#e0584a', -0.1);
  toadstool(cut, [216, 242], 0.8, '#e8884a', 0.1);
  fern(cut, [192, 242], 0.5, 0.4, '#4cab6a');
});
/** A chest with a blue flame in it. */
export const CHEST = toy(260, 230, (cut) => {
  cut('M30 104L44 26C80 6 180 6 216 26L230 104Z', '#a85c3c', {shadow: 9});
  cut('M44 104L56 40C90 26 170 26 204 40L216 104Z', '#3a1c48', flat);
  wisp(cut, [130, 92], 0.86);
  cut(rect(24, 120, 212, 104, 8), '#c87848', {shadow: 10});
  for (const x of [48, 184]) cut(rect(x, 120, 28, 104), GOLD, {shadow: 4});
  cut(rect(18, 114, 224, 20, 5), GOLD, {shadow: 6});
  cut(rect(110, 122, 40, 44, 8), GOLD, {shadow: 5});
  cut(circle(130, 140, 7) + polygon(xy([127, 142, 133, 142, 136, 158, 124, 158])), '#4a2440', flat);
});
/** A recruit on guard. */
export const GUARD = toy(220, 270, (cut) => {
  cut(rect(24, 226, 172, 36, 8), '#8c3c58', {shadow: 9});
  cut(rect(18, 220, 184, 14, 5), GOLD, {shadow: 5});
  recruit(cut, [110, 106], 1.14, {look: [1, 0]});
});
/** A flame on its pillar. */
export const BEACON = toy(180, 290, (cut) => {
  cut(rect(56, 150, 68, 118), '#f4e8f4', {shadow: 9});
  cut(
    many(3, (i) => rect(68 + i * 20, 164, 5, 92)),
    '#b4a4d0',
    flat,
  );
  cut(rect(38, 262, 104, 22, 5) + rect(44, 136, 92, 20, 5), GOLD, {shadow: 7});
  fire(cut, {at: [90, 88], size: 0.9});
});
const CAT = {tone: '#5a4c84', pale: '#d8c8e0', iris: '#ffe07a', eyes: 0};
/** A tall clock with a cat on it. */
export const CLOCK = toy(190, 330, (cut) => {
  catHead(cut.in({at: [95, 44], size: 0.56}), CAT);
  cut('M30 92L95 58L160 92V320H30Z', '#a8583c', {shadow: 10});
  cut(rect(20, 304, 150, 22, 5) + rect(22, 88, 146, 12, 4), GOLD, {shadow: 6});
  cut(rect(58, 184, 74, 112, 8), '#3a1c40', {shadow: 4});
  cut(rect(92, 186, 6, 66) + circle(95, 258, 17), GOLD, {shadow: 4});
  cut(circle(95, 138, 38), GOLD, {shadow: 6});
  cut(circle(95, 138, 31), '#fff6dc', {glow: 12, glowColor: FLAME, ...flat});
  cut(polygon(xy([92, 140, 95, 114, 98, 140])) + polygon(xy([95, 135, 114, 146, 94, 142])), '#4a2440', flat);
});
/** A golem of paper. */
export const GOLEM = toy(170, 270, (cut) => paperGolem(cut, {at: [85, 86], size: 1.06, gaze: [1, 0]}));
