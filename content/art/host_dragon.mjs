// A dragon that leans out of its card at home, in full size, and breathes fire. Places are in units of the screen, from
// the top left corner of a 16:9 one.
import {blend, circle, Picture, polygon, rect, xy} from '../lib/draw.mjs';
import {lineOf} from '../lib/font.mjs';

import {mounted, ROOM} from './card_frames.mjs';
import {paintOn} from './card_paint.mjs';
import {cutter, flat, INK, many, ribbon} from './card_scenes/kit.mjs';
import {beside, torn} from './menu/beings.mjs';
import {shine} from './menu/stage.mjs';
import {lay, stamp} from './paper.mjs';
import {setting} from './places.mjs';
import {PALETTES} from './scenery.mjs';

const SKIN = '#e2492c';
const BELLY = '#ffcf86';
const WING = '#f08a3c';
const HORN = '#fff0cf';
const WHITE = '#fffbe8';
const SHADE = blend(SKIN, '#4a0a2a', 0.45);

const CARD = {x: 735, y: 474, turn: -0.1, scale: 0.46};
const HOLE = [730, 508, 60, 24];
const HEAD = {at: [640, 202], turn: -0.26, size: 1.72};
/** From the card to the head. */
const NECK = xy([728, 550, 724, 490, 742, 420, 766, 346, 774, 280, 748, 220, 706, 190]);
/** Its fire: from the throat to the tail of the animal. */
const JET = xy([604, 262, 566, 296, 522, 336, 480, 382, 444, 428]);

/** A legend's card. numbers: cost, attack and defence; place: of its middle */
function legend(picture, art, numbers, place) {
  const card = mounted(art, 3);
  card.room = ROOM;
  const {width: w, height: h} = art;
  xy([48, 48, 48, h - 48, w - 48, h - 48]).forEach(([x, y], i) => {
    const {path, width} = lineOf(String(numbers[i]));
    const scale = 0.074;
    const at = {x: ROOM[0] + x - (width * scale) / 2, y: ROOM[1] + y + 27, scale};
    card.fill(path, '#fffaf0', {place: at, shadow: 4});
  });
  stamp(picture, card, {...place, shadow: 12});
}
// density: pixels per unit
export function dragonCard(picture, density) {
  const art = new Picture(384, 512);
  setting(art, 'pass fire', PALETTES.ember, 7).finish();
  shine(art, 192, 230, 250, '#ffc060', 0.9);
  const {x, y, turn, scale} = CARD;
  legend(picture, art, [7, 7, 5], {x: x * density, y: y * density, turn, scale: scale * density});
}

function wing(cut) {
  const own = cut.in({at: [694, 486], turn: -1.22, size: 0.96});
  const tips = xy([-8, -128, 40, -104, 70, -70, 74, -22]);
  own(
    'M-8 20C-30 -30 -34 -80 -8 -128C0 -104 18 -96 40 -104C36 -84 46 -70 70 -70C58 -52 58 -36 74 -22C48 -22 30 -6 20 24Z',
    WING,
    {shadow: 9},
  );
  own(
    tips
      .map(([x, y]) =>
        ribbon(
          [
            [4, 18],
            [x * 0.42 - 4, y * 0.6],
            [x, y],
          ],
          11,
          7,
          2,
        ),
      )
      .join(''),
    SKIN,
    {shadow: 4},
  );
}
/** The neck with its spikes, plates and scales. */
function neck(cut) {
  const at = beside(NECK, (t) => 42 + t * 22);
  const spike = (t) => polygon([at(t - 0.04, 0.86), at(t + 0.02, 1.5), at(t + 0.04, 0.86)]);
  const side = (part) => Array.from({length: 31}, (_, i) => at(i / 30, part));
  const fold = (t) => ribbon([at(t, -0.96), at(t + 0.015, -0.62), at(t, -0.32)], 1.4, 3, 1.4);
  cut(many(7, (i) => spike(0.2 + i * 0.115)), SHADE, {shadow: 5}); // prettier-ignore
  cut(ribbon(NECK, 84, 95, 106, 117, 128), SKIN, {shadow: 12});
  cut(polygon([...side(-0.98), ...side(-0.3).reverse()]), BELLY, {shadow: 3});
  cut(many(11, (i) => fold(0.06 + i * 0.085)), blend(BELLY, '#a03a2a', 0.6), {...flat, alpha: 0.8}); // prettier-ignore
  const scale = (t, part) =>
    ribbon([at(t + 0.012, part - 0.12), at(t - 0.014, part), at(t + 0.012, part + 0.12)], 1, 3.4, 1);
  const row = (i) => many(3, (k) => scale(0.1 + i * 0.045, (i % 2 ? 0.02 : 0.17) + k * 0.3));
  cut(many(18, row), SHADE, {...flat, alpha: 0.55});
}
/** What comes through the hole that the dragon has torn, and the paper in front of it. */
export function dragonNeck(picture, density, light) {
  const [x, y, wide, high] = HOLE.map((v) => v * density);
  const {hole, front} = torn(picture, x, y, wide, high);
  const being = new Picture(picture.width, picture.height);
  const place = {x: 0, y: 0, scale: density};
  paintOn(being, {light, size: density}, (sheet) => [wing, neck].forEach((draw) => draw(cutter(sheet, place, light))));
  const visible = [hole, rect(0, 0, picture.width, y)].map((path) => picture.cover(path));
  lay(picture, being, picture.union(visible));
  front(picture);
}

function jaws(own) {
  // the throat, and the lower jaw, which has dropped open
  own('M-66 2C-30 16 -24 44 -44 84L6 76L56 20L20 0Z', '#5a0c2c', flat);
  own('M-20 18C-14 34 -12 46 -18 64L12 52L26 14Z', '#a81c34', flat);
  own('M62 6C66 54 34 106 -14 126C-42 138 -76 130 -80 106C-82 92 -70 86 -56 86C-26 84 2 58 8 20Z', SKIN, {shadow: 10});
  own(
    'M-78 98C-76 90 -66 86 -56 86C-26 84 2 58 8 20L19 18C16 66 -18 98 -54 100C-64 100 -72 102 -78 112Z',
    '#ff8a7a',
    flat,
  );
  own('M-66 90L-66 70L-52 87ZM-46 86L-41 68L-30 80ZM-24 76L-15 61L-10 66Z', WHITE, {shadow: 2});
  own('M-62 122C-40 130 -14 122 8 106C-4 124 -34 136 -62 122Z', BELLY, {...flat, alpha: 0.75});
  own(
    'M60 -38C44 -66 4 -76 -22 -58C-40 -44 -54 -38 -74 -42C-92 -54 -122 -48 -132 -26C-138 -8 -130 6 -114 6C-84 4 -52 6 -24 20C0 36 46 46 66 24C82 4 78 -18 60 -38Z',
    SKIN,
    {shadow: 10},
  );
  own('M-118 5L-110 20L-102 4ZM-98 3L-93 12L-87 2ZM-82 2L-75 15L-67 3ZM-62 4L-57 11L-51 5Z', WHITE, {shadow: 2});
  own('M-124 -28C-112 -42 -92 -44 -76 -34C-92 -36 -108 -34 -120 -22Z', blend(SKIN, '#ffc080', 0.6), {
    ...flat,
    alpha: 0.7,
  });
  own(circle(-113, -20, 7, 5), SHADE, flat);
  own(circle(8, 12, 17, 11), '#ff9a5a', {...flat, alpha: 0.6});
  own(circle(34, -8, 4) + circle(46, 4, 3.4) + circle(40, -24, 3), BELLY, {...flat, alpha: 0.7});
}
/** Both eyes look at the animal in front of it. */
function eyes(own) {
  own(circle(-52, -48, 15, 17), WHITE, {shadow: 3});
  own(circle(-58, -44, 8, 11), INK, flat);
  own(circle(-60, -49, 3), '#ffffff', flat);
  own(circle(-14, -36, 25, 28), WHITE, {shadow: 5});
  own(circle(-22, -30, 16, 20), '#f0a020', flat);
  own(circle(-24, -29, 11, 16), INK, flat);
  own(circle(-28, -38, 5.4, 6) + circle(-18, -20, 2.6), '#ffffff', flat);
  own('M-41 -52C-34 -77 9 -73 15 -37C4 -56 -20 -65 -41 -52Z', SHADE, {shadow: 3});
}
/** The head looks to the left, and is delighted about what it has done. */
export function dragonHead(cut) {
  const own = cut.in(HEAD);
  own('M4 -54C10 -84 38 -98 84 -92C62 -84 52 -72 46 -46Z', blend(HORN, '#8a5a6a', 0.4), {shadow: 5});
  const fin = own.in({at: [52, 2], turn: 0.42, size: 0.76});
  fin('M-4 -18C22 -48 52 -60 82 -56C72 -44 70 -36 76 -24C62 -22 56 -14 58 0C40 -6 18 4 2 12Z', WING);
  fin(ribbon(xy([0, -8, 40, -36, 82, -56]), 9, 6, 2) + ribbon(xy([2, -2, 40, -16, 76, -24]), 8, 5, 2), SKIN, {
    shadow: 3,
  });
  jaws(own);
  own('M20 -46C28 -80 64 -96 118 -78C92 -74 76 -58 66 -28C54 -42 36 -50 20 -46Z', HORN);
  const rings = ribbon(xy([32, -67, 50, -60, 66, -46]), 2, 4, 2) + ribbon(xy([54, -80, 68, -73, 79, -62]), 2, 4, 2);
  own(rings, '#c89a78', {...flat, alpha: 0.7});
  eyes(own);
}
/** A jet of fire, which widens towards the animal's tail. Tongues of flame leave its sides and its end. */
export function jet(cut) {
  const wide = (t) => 12 + 34 * t;
  const at = beside(JET, wide);
  const tongue = (t, aside, part) => {
    const size = part * wide(t);
    const way = [at(t - 0.12, aside * 0.5), at(t + 0.04, aside * part), at(t + 0.2, aside * part * 1.45)];
    return ribbon(way, size * 0.9, size * 0.8, 1);
  };
  const tongues = xy([0.3, 1, 0.42, -1, 0.56, 1, 0.68, -1, 0.82, 1, 0.92, -1, 0.96, 0.1]);
  const steps = Array.from({length: 9}, (_, i) => i / 8);
  for (const [part, tone, more] of [
    [1, '#e8432a', {glow: 34, glowColor: '#ff8a3a'}],
    [0.76, '#ff8a2a'],
    [0.52, '#ffc84a'],
    [0.28, '#fff6cc'],
  ]) {
    const stream = ribbon(
      steps.map((t) => at(t, 0)),
      ...steps.map((t) => 2 * part * wide(t)),
    );
    cut(stream + many(tongues.length, (i) => tongue(...tongues[i], part)), tone, {...flat, ...more});
  }
}
