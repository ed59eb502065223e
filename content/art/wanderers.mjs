// The fox who travels with the lantern's bearer (traveller.mjs), made of paper and lit by the lantern. He stands on
// (0, 0), looks to the right and is 180 high.
import {blend, circle} from '../lib/draw.mjs';

import {paintOn} from './card_paint.mjs';
import {edge} from './paper.mjs';

const LIGHT = '#ffc07a';
const NIGHT = '#15123c';
const INK = '#241430';
const CREAM = '#fff0d8';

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
/** The same place, turned around one of its points. */
const turned = ({x, y, scale}, [px, py], turn) => ({
  x: x + (px - (px * Math.cos(turn) - py * Math.sin(turn))) * scale,
  y: y + (py - (px * Math.sin(turn) + py * Math.cos(turn))) * scale,
  scale,
  turn,
});
export const flat = {shadow: 0, rim: 0};

/** lamp: position of the light; tilt: of the head. */
export function fox(picture, place, lamp = [-40, -200], tilt = 0) {
  const light = {tint: LIGHT, way: [lamp[0], lamp[1] * 0.6], shade: NIGHT};
  const face = {x: place.x, y: place.y - 130 * place.scale, radius: 60 * place.scale};
  paintOn(picture, {light, face, size: Math.max(0.5, place.scale)}, (sheet) => drawFox(sheet, place, lamp, tilt));
}
function drawFox(picture, place, lamp, tilt) {
  const light = {lamp, from: place, reach: 280};
  const red = '#e0683a';
  let cut = cutter(picture, place, light);
  cut('M-26 -4C-84 8 -122 -22 -112 -70C-108 -94 -88 -104 -84 -126C-58 -104 -54 -66 -36 -44Z', red);
  cut('M-112 -70C-108 -94 -88 -104 -84 -126C-70 -114 -63 -98 -58 -84L-72 -88L-78 -70L-92 -80L-98 -60Z', CREAM, {
    rim: 0,
    shadow: 3,
  });
  cut('M-40 0C-58 -34 -36 -92 0 -112C26 -112 38 -84 36 -56C36 -30 36 -14 40 0Z', red);
  cut('M-40 0C-54 -26 -34 -56 -10 -44C6 -36 8 -14 2 0Z', '#c9542e', {shadow: 4});
  cut('M6 -112C34 -108 42 -78 32 -40L24 -52L18 -36L12 -56L2 -50C0 -74 -2 -94 6 -112Z', CREAM, {shadow: 3});
  cut('M10 -46C12 -26 10 -12 10 0H40C42 -8 34 -12 32 -14C33 -28 34 -40 32 -50Z', '#d8603a', {shadow: 4});
  cut('M9 -14H33C34 -12 42 -8 40 0H10Z', '#4a2430', {shadow: 0, rim: 0});
  const head = turned(place, [2, -112], tilt);
  cut = cutter(picture, head, light);
  cut('M12 -146L24 -192L40 -144Z', '#a8422c', {shadow: 4});
  cut(
    'M-24 -124C-24 -158 16 -168 36 -154C48 -146 62 -150 78 -154C82 -150 82 -146 79 -142C66 -124 44 -106 18 -104C-8 -102 -24 -110 -24 -124Z',
    red,
  );
  cut(
    'M79 -142C66 -124 44 -106 18 -104C2 -102 -10 -106 -18 -112L-8 -116L-12 -124L4 -122C24 -122 50 -132 79 -146Z',
    CREAM,
    {shadow: 2, rim: 0},
  );
  cut('M-22 -134L-30 -190L12 -154Z', red);
  cut('M-16 -144L-22 -176L2 -154Z', '#4a2430', flat);
  cut(circle(78, -150, 6.4, 5.6), INK, {shadow: 2, rim: 0});
  cut(circle(30, -138, 9.4, 11.4), CREAM, flat);
  cut(circle(32.4, -139.6, 7.4, 9.6), '#e89a34', flat);
  cut(circle(33.2, -140.4, 5.2, 7.6), INK, flat);
  picture.fill(circle(35.4, -144, 2.8) + circle(31, -136, 1.5), '#ffffff', {place: head});
  cut(
    'M18 -143C21 -153 36 -155 42 -145C35 -150 26 -150 18 -143ZM20 -156C25 -161 33 -161 38 -157C32 -158 26 -158 20 -156Z',
    INK,
    flat,
  );
  cut('M74 -137C66 -130 56 -127 47 -129C52 -122 66 -124 75 -132Z', INK, {...flat, alpha: 0.8});
  cut = cutter(picture, place, light);
  cut('M-18 -108C4 -94 24 -96 38 -108L40 -96C26 -82 0 -80 -18 -94Z', '#3f8a8a', {shadow: 4});
}
