// The audience: a calm row of large dark heads before the stage, seen from behind. At attacks, all
// raise an arm. src/battle/view/scene/audience.cpp moves them.
import {circle, Picture, polygon, xy} from '../../lib/draw.mjs';
import {many, ribbon} from '../card_scenes/kit.mjs';

/** The size of each picture. */
export const SPECTATOR = [340, 400];
const MIDDLE = {x: 170, y: 214, scale: 0.94}; // of the head, which is about 190 wide
const DARK = '#1e0f30';
const both = (draw) => draw(-1) + draw(1);

const roundEars = both((side) => circle(side * 70, -66, 34));
const pointedEars = (wide, high) =>
  both((side) =>
    polygon([
      [side * (54 + wide), -30],
      [side * (66 + wide * 0.2), -60 - high],
      [side * (54 - wide * 0.9), -56],
    ]),
  );
/** The shapes of their heads. */
const PEOPLE = {
  bear: [roundEars, circle(0, 0, 100, 92)],
  cat: [pointedEars(34, 62), circle(0, 4, 100, 86)],
  fox: [
    pointedEars(40, 70),
    'M-122 34C-104 -20 -100 -86 0 -86C100 -86 104 -20 122 34C84 44 60 92 0 92C-60 92 -84 44 -122 34Z',
  ],
  wizard: [
    'M-64 -70C-124 -20 -116 120 -88 176H88C116 120 124 -20 64 -70Z',
    'M-124 -62C-80 -100 80 -100 124 -62C80 -38 -80 -38 -124 -62Z',
    'M-80 -76C-64 -134 -40 -176 40 -206C26 -170 60 -120 80 -76C40 -62 -40 -62 -80 -76Z',
  ],
  drummer: [many(12, (i) => circle(Math.cos(i * 0.524) * 88, Math.sin(i * 0.524) * 88 - 36, 36)), circle(0, -36, 96)],
  captain: [circle(0, 4, 92, 88), 'M-96 -24C-124 -60 -122 -104 0 -122C122 -104 124 -60 96 -24Z'],
  sprout: [
    'M4 -84C58 -88 94 -124 90 -168C40 -170 4 -132 4 -84Z',
    'M-4 -84C-8 -124 -40 -150 -84 -146C-84 -106 -50 -80 -4 -84Z',
    'M0 -104C66 -92 102 -46 102 10C102 66 60 94 0 94C-60 94 -102 66 -102 10C-102 -46 -66 -92 0 -104Z',
  ],
  knight: [
    'M-10 -96C-30 -190 60 -216 130 -150C150 -120 140 -70 120 -50C112 -110 60 -130 20 -92Z',
    'M-100 60C-116 -70 -70 -108 0 -108C70 -108 116 -70 100 60C50 84 -50 84 -100 60Z',
  ],
};
const NAMES = Object.keys(PEOPLE);
/** The people on each seat, from left to right. Those who come to one stage sit in another order at the next. */
export const seatsOf = (stage) => Array.from({length: 14}, (_, i) => NAMES[(i * 3 + stage) % NAMES.length]);

const SHOULDERS = 'M-150 220C-150 112 -96 84 0 84C96 84 150 112 150 220Z';
/** A raised arm, between two heads. */
const ARM = [
  ribbon(xy([96, 190, 108, 60, 110, -60]), 56, 46, 36),
  circle(110, -84, 30, 32),
  ...xy([62, -104, 84, -144, 112, -156, 140, -142, 160, -100]).map((tip) => ribbon([[110, -80], tip], 24, 19)),
];
function silhouette(shapes) {
  const p = new Picture(...SPECTATOR);
  for (const shape of shapes) p.fill(shape, DARK, {place: MIDDLE});
  return p;
}

const path = (name) => `app/Images/Stage/audience_${name}.png`;
export const PICTURES = {
  ...Object.fromEntries(
    Object.entries(PEOPLE).map(([name, head]) => [path(name), () => silhouette([SHOULDERS, ...head])]),
  ),
  [path('arms')]: () => silhouette(ARM),
};
