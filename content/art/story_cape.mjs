// A wide cape over both shoulders, for people in stories. It hides the arms except for the forearm with a lantern. Skin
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
const LINEN = '#f0dcc0';
const BRAID = '#dca850';

const STARS = [
  [76, 10, 12],
  [-84, 16, 12],
  [-44, 32, 7],
  [46, 36, 7],
];

const FAR_HALF =
  'M12 -50C-20 -62 -44 -68 -60 -64C-92 -56 -112 -30 -121 6C-132 52 -146 110 -160 320H20C26 120 22 30 12 -50Z';
// its hem lies on the forearm
const NEAR_HALF =
  'M10 -50C36 -64 58 -68 70 -62C92 -52 103 -28 108 -4C111 14 116 30 118 46C112 66 104 92 100 124L90 320H8C0 120 4 30 10 -50Z';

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
    own('M-40 -60C-96 -40 -116 20 -124 90L-140 312H140L124 90C112 40 96 -40 40 -60Z', DEEP, {shadow: 10});
  },
  arm(own, {skin: face}, [elbow, to]) {
    const skin = blend(face, '#d0604c', 0.12); // as on her cheeks, where the lantern's light doesn't fall
    const at = (t) => elbow.map((v, i) => v + (to[i] - v) * t);
    own(line([...at(0.6), ...at(0.98)], 20, 19), skin, {shadow: 3});
    own(line([0, 14, ...elbow], 30, 40), LINEN, flat); // seen when the arm moves
    const sleeve = line([...elbow, ...at(0.4), ...at(0.7)], 40, 35, 28);
    own(sleeve, LINEN, {shadow: 6});
    const [x, y] = at(0.7);
    const [dx, dy] = elbow.map((v, i) => (to[i] - v) * 0.14);
    own(line([x - dy, y + dx, x + dx * 0.3, y + dy * 0.3, x + dy, y - dx], 8, 9, 8), BRAID, {shadow: 3}); // the cuff
    hand(own, 'fist', {skin, isSoft: true, at: to, size: 1.24, turn: 0.1});
  },
  mantle(own, {skin}) {
    own('M-42 -92C-20 -108 50 -108 68 -92L50 -44H-26Z', DEEP, {shadow: 5});
    const neck = 'M-14 -112H38L42 -62L12 -36L-18 -62Z';
    own(neck, skin, {shadow: 3});
    onto(own, neck)('M-30 -120H60V-74C36 -58 -6 -58 -30 -74Z', '#b8504c', 0.42, 4);
    own(FAR_HALF, BLUE, {shadow: 12});
    folds(own, FAR_HALF, [
      [[-84, -46, -100, 10, -108, 80, -116, 320], 9],
      [[-50, -52, -62, 10, -68, 90, -70, 320], 8],
      [[-18, -46, -24, 20, -26, 100, -26, 320], 7],
    ]);
    own(NEAR_HALF, BLUE, {shadow: 10});
    folds(own, NEAR_HALF, [
      [[36, -50, 38, 10, 36, 90, 34, 320], 7],
      [[64, -50, 74, 0, 72, 80, 66, 320], 8],
      [[78, -42, 94, -8, 102, 20, 106, 50], 6],
    ]);
    const hem = [106, -12, 110, 12, 116, 46, 109, 68, 101, 96, 97, 130, 90, 318];
    own(line(hem, 0.5, 3, 6, 6, 6, 6, 6), BRAID, {shadow: 2});
    own(line([11, -46, 6, 30, 6, 110, 10, 318], 5, 6, 6, 6), BRAID, {shadow: 2});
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
