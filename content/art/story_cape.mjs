// A wide cape over both shoulders, for people in stories. Only the arm with a lantern is seen, in a wide sleeve. Skin
// and cloth are dull, as those of followers in battles.
import {blend, circle, star} from '../lib/draw.mjs';

import {line} from './brushes.mjs';
import {cutter, flat} from './card_scenes/kit.mjs';
import {FigurePicture} from './fighters/sheets.mjs';
import {hand} from './hands.mjs';
import {onto} from './leader_heads/faces.mjs';
import {lay} from './paper.mjs';
import {placesOf} from './puppets.mjs';

const BLUE = '#4a64b8';
const DEEP = '#2c3478';
const LINING = '#35429a';
const LINING_SHADE = '#222660';
const LINEN = '#f0dcc0';
const BRAID = '#dca850';

const STARS = [
  [66, 0, 11],
  [-76, 14, 12],
  [-38, 34, 7],
  [40, 34, 7],
];

const FAR_HALF =
  'M14 -50C-14 -62 -34 -68 -52 -62C-78 -53 -96 -34 -104 -6C-110 16 -106 34 -111 58C-120 104 -130 180 -146 320H14C22 230 8 130 20 60C26 20 22 -20 14 -50Z';
/** It lies on the raised arm, and opens below it. */
const NEAR_HALF =
  'M10 -50C34 -64 54 -72 70 -67C88 -61 99 -45 101 -27C103 -8 96 8 90 26C82 52 74 80 76 120L86 320H6C12 230 0 130 14 60C20 20 16 -20 10 -50Z';
/** The wide sleeve, from the shoulder to the wrist, whose lower end hangs down. */
const SLEEVE =
  'M14 -30C30 -24 38 -8 42 10C46 20 53 20 60 15C65 11 70 12 73 17C82 30 88 48 87 74C86 100 82 120 72 140C50 146 20 140 -10 130L-20 -10Z';

/** Folds that fall from the shoulders: points of each with its width in the middle. */
const folds = (own, shape, ways) => {
  const paint = onto(own, shape);
  for (const [way, wide] of ways) {
    paint(line(way, 2, wide, wide * 1.4, wide * 1.5), DEEP, 0.5, 3);
    const beside = way.map((v, i) => (i % 2 ? v : v + wide * 1.1));
    paint(line(beside, 1, wide * 0.5, wide * 0.6, wide * 0.5), '#8ca4e0', 0.26, 3);
  }
};

const PARTS = {
  /** What is seen below the cape. */
  cloak(own) {
    own('M-40 -60C-96 -40 -100 20 -110 90L-136 312H150C136 220 132 140 118 70C110 20 96 -46 40 -60Z', LINING_SHADE, {shadow: 10}); // prettier-ignore
  },
  arm(own, {skin: face}, [elbow, to]) {
    const skin = blend(face, '#d0604c', 0.12); // as on her cheeks, where the lantern's light doesn't fall
    const at = (t) => elbow.map((v, i) => v + (to[i] - v) * t);
    own('M64 13C82 8 99 38 97 74C95 102 88 124 72 140C66 90 60 50 64 13Z', LINING_SHADE, {shadow: 5}); // inside the sleeve
    own(line([...at(0.3), ...at(0.96)], 22, 15), skin, {shadow: 3});
    own(line([...at(0.3), ...at(0.76)], 26, 21), LINEN, {shadow: 3});
    own(SLEEVE, LINING, {shadow: 7});
    const paint = onto(own, SLEEVE);
    for (const [way, wide] of [
      [[20, -20, 34, 24, 58, 42, 84, 40], 7],
      [[10, 0, 26, 50, 54, 74, 90, 78], 8],
      [[0, 20, 16, 80, 44, 108, 84, 112], 8],
    ]) {
      paint(line(way, 2, wide, wide * 1.2, 3), LINING_SHADE, 0.6, 3);
      paint(line(way.map((v, i) => (i % 2 ? v - wide : v)), 1, wide * 0.5, wide * 0.6, 1), '#8ca4e0', 0.34, 3); // prettier-ignore
    }
    own(line([64, 14, 73, 18, 84, 42, 87, 74, 83, 108, 72, 139], 4, 6, 6, 6, 6, 5), BRAID, {shadow: 3});
    hand(own, 'fist', {skin, isSoft: true, at: to, size: 0.94, turn: 0.1});
  },
  mantle(own, {skin}) {
    own('M-42 -92C-20 -108 50 -108 68 -92L50 -44H-26Z', DEEP, {shadow: 5});
    const neck = 'M-14 -112H38L42 -62L12 -36L-18 -62Z';
    own(neck, skin, {shadow: 3});
    onto(own, neck)('M-30 -120H60V-74C36 -58 -6 -58 -30 -74Z', '#b8504c', 0.42, 4);
    own(FAR_HALF, BLUE, {shadow: 12});
    folds(own, FAR_HALF, [
      [[-66, -50, -86, -10, -88, 40, -104, 320], 9],
      [[-34, -48, -56, 0, -54, 70, -70, 320], 8],
      [[-8, -42, -22, 10, -16, 90, -30, 320], 7],
    ]);
    own(NEAR_HALF, BLUE, {shadow: 10});
    // they follow the arm
    folds(own, NEAR_HALF, [
      [[26, -42, 44, -6, 48, 50, 40, 320], 7],
      [[40, -54, 70, -24, 76, 20, 62, 110], 8],
      [[62, -62, 86, -44, 92, -16, 86, 20], 6],
    ]);
    const hem = [88, -58, 100, -40, 101, -20, 90, 26, 78, 70, 76, 120, 86, 318];
    own(line(hem, 0.5, 4, 6, 6, 6, 6, 6), BRAID, {shadow: 2});
    own(line([10, -46, 18, -10, 14, 60, 5, 140, 8, 318], 5, 6, 6, 6, 6), BRAID, {shadow: 2});
    for (const [x, y, r] of STARS) own(star(x, y, r, r * 0.44, 5), '#f4dc9c', {shadow: 2});
    // the high collar
    own('M-46 -94C-36 -74 -14 -58 12 -50L10 -28C-24 -32 -56 -48 -66 -70Z', LINEN, {shadow: 6});
    own('M72 -94C62 -74 38 -58 12 -50L12 -28C46 -32 80 -48 90 -70Z', LINEN, {shadow: 6});
    own(circle(11, -38, 10), BRAID, {shadow: 4});
    own(circle(13, -41, 4), '#f8e0a0', flat);
  },
};

/** Draws a part of somebody with such a cape. by: places of the elbow and the hand. Returns false for other parts */
export function drawCape(picture, look, place, {lit, by}, name) {
  if (!PARTS[name]) return false;
  const light = {tint: '#d8a888', way: lit.way, shade: '#2a1450', strong: 0.1, wide: 3};
  const sheet = new FigurePicture(picture.width, picture.height, light, undefined, Math.max(0.2, place.scale));
  sheet.depth = 0.6;
  const at = placesOf(look, place)[name === 'cloak' ? 'body' : name];
  PARTS[name](cutter(sheet, at, light), look, by);
  lay(picture, sheet.finish(0));
  return true;
}
