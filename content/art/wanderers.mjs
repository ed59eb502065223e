// What a lantern lights, made of paper, and the fox who travels with the lantern's bearer (traveller.mjs). The fox sits on
// (0, 0), looks to the right and is 190 high.
import {blend} from '../lib/draw.mjs';

import {paintOn} from './card_paint.mjs';
import {cutter as cutPaper} from './card_scenes/kit.mjs';
import {sittingFox} from './fox_aside.mjs';
import {edge} from './paper.mjs';

const LIGHT = '#ffc07a';
const NIGHT = '#15123c';

/** Cuts layers of paper that are warmer near the light at `lamp`, with a bright edge towards it. */
export const cutter = (picture, place, {lamp: [lx, ly], from = place, reach = 300}) => {
  const {scale} = place;
  const center = [from.x + lx * scale, from.y + ly * scale];
  const away = Math.sign(lx) || 1;
  return (path, tone, {shadow = 7, rim = 3, alpha, way = [0.9 * away, -0.35]} = {}) => {
    const lit = {
      center,
      radius: reach * scale,
      stops: [
        [0, blend(tone, LIGHT, 0.7)],
        [0.36, blend(tone, LIGHT, 0.34)],
        [0.7, tone],
        [1, blend(tone, NIGHT, 0.5)],
      ],
    };
    picture.fill(path, lit, {place, shadow: shadow * scale, alpha});
    if (rim) edge(picture, picture.cover(path, place, 2), '#ffc880', rim * scale, way, 0.9);
  };
};
export const flat = {shadow: 0, rim: 0};

/** Draws something in a lantern's light. lamp: its position; draw(own): a cut function for `place`, see kit.mjs of card_scenes */
export function byLamp(picture, place, lamp, draw) {
  const light = {tint: LIGHT, way: [lamp[0], lamp[1] * 0.6], shade: NIGHT};
  const face = {x: place.x, y: place.y - 130 * place.scale, radius: 60 * place.scale};
  paintOn(picture, {light, face, size: Math.max(0.5, place.scale)}, (sheet) => draw(cutPaper(sheet, place, light)));
}
/** lamp: as above; tilt, hasTail: as in `sittingFox`; look: as in `foxHeadAside` */
export const fox = (picture, place, lamp = [-40, -200], tilt = 0, {look = 'grins', hasTail} = {}) =>
  byLamp(picture, place, lamp, (own) => sittingFox(own, look, {tilt, hasTail}));
