// Losaria from behind, large: she looks into the picture, and swings her lantern forward. The middle of her head is at
// 0, 0. Of her face, only a cheek, the lashes and the corner of a smile are seen.
import {blend, circle, Picture, star, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD} from '../card_scenes/kit.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {losaria} from '../leader_heads/losaria.mjs';
import {through} from '../menu/beings.mjs';
import {lay} from '../paper.mjs';

import {lightFrom} from './lamp_light.mjs';

const SKIN = '#ffb98a'; // deeper than elsewhere, because the lantern brightens it
const RED = '#b4304c'; // the deep shade of skin
const GLOW = '#ffe9b4'; // skin in the lantern's light
const BLUE = '#3f66e0';
const SKY = '#9cc0ff'; // blue cloth in the light
const DEEP = '#221f80';
const LINEN = '#fff0dc';
const VIOLET = '#8a62c4'; // the shade of linen
const PALE_VIOLET = '#b49ad8';
const WARM = '#fff6d4'; // linen in the lantern's light
const WOOD = '#54281f';
const TRIM = blend(GOLD, '#ffb820', 0.6);
const LIGHT = {tint: '#ffe8b0', way: [0.8, -0.5], shade: '#2a1450', strong: 0.6};

/** The middle of her lantern. */
export const LAMP = [326, -66];
const GRIP = [262, 74]; // her hand on the lantern's pole

// ---- hair, from bright to dark
const HAIR = losaria.hair;
const PALE = '#ffe98c';
const AMBER = '#c8601c';
const DIM = blend(HAIR, '#e0781c', 0.42);
const DARK = blend(HAIR, '#b04a1c', 0.62);
const DARKEST = '#a04428';
const LIT = blend(HAIR, PALE, 0.5);
/** Bold locks from back to front: the tone, the points, and the width at each. Each has a dark and a bright side. */
function locks(own, all) {
  for (const [tone, way, ...wide] of all) {
    const shape = line(way, ...wide);
    own(shape, tone, {shadow: 8});
    const paint = onto(own, shape);
    const beside = (by) => way.map((v, i) => (i % 2 ? v + by * wide[(i - 1) / 2] : v + by * 0.4 * wide[i / 2]));
    const thin = (by) => wide.map((v) => Math.max(1, v * by));
    paint(line(beside(0.34), ...thin(0.56)), blend(tone, '#98282c', 0.6), 0.7, 6);
    paint(line(beside(-0.2), ...thin(0.34)), blend(tone, '#ffe260', 0.75), 0.85, 4);
    paint(line(beside(-0.27), ...thin(0.08)), blend(tone, '#fffbd8', 0.75), 0.9, 0.8);
    paint(line(beside(0.1), ...thin(0.05)), AMBER, 0.5, 0.8);
  }
}
/** A braid around the back of her head. */
const braid = (own) => {
  const way = through(xy([74, -64, 40, -34, -4, -16, -52, -14, -98, -30]));
  const count = 11;
  for (let i = 0; i < count; i++) {
    const [[x, y], [u, v]] = [way(i / count), way((i + 1) / count)];
    const size = 0.8 + 0.3 * Math.sin((i / count) * Math.PI);
    const strand = own.in({at: [x, y], turn: Math.atan2(v - y, u - x) + (i % 2 ? 0.62 : -0.62), size});
    const shape = 'M-17 0C-12 -13 8 -15 20 -3C14 10 -8 14 -17 0Z';
    strand(shape, blend(HAIR, PALE, 0.3 - i * 0.03), {shadow: 6});
    const paint = onto(strand, shape);
    paint(line([-16, 8, 0, 11, 18, 4], 4, 8, 4), '#b04a20', 0.6, 2);
    paint(line([-12, -4, 0, -8, 14, -4], 1, 3.6, 1), '#fff4b0', 0.9, 0.6);
  }
};
/** It starts at the top of her head, and the wind of the light blows it back. */
const hair = (own) => {
  own('M84 -66C70 -118 10 -138 -44 -118C-112 -92 -124 -10 -96 60C-70 110 -20 130 6 96C26 70 20 40 34 10C48 -14 76 -24 84 -66Z', DARK, {shadow: 9}); // prettier-ignore
  locks(own, [
    [DARKEST, [40, 20, 20, 90, -30, 146, -96, 166, -150, 150, -206, 186], 30, 64, 76, 60, 34, 2],
    [DARK, [0, -20, -50, 60, -110, 104, -176, 92, -250, 140], 40, 84, 86, 56, 2],
    [DARK, [-20, -60, -90, 10, -156, 36, -220, 14, -300, 60], 50, 90, 88, 60, 2],
    [DIM, [-30, -90, -110, -44, -170, -22, -232, -46, -300, -14], 50, 84, 76, 50, 2],
    [DIM, [-10, -20, -60, 40, -112, 66, -170, 40, -216, 52], 40, 70, 64, 36, 2],
    [HAIR, [24, -10, -10, 62, -70, 112, -130, 112, -176, 84, -204, 90], 40, 66, 66, 46, 24, 2],
    // above the braid
    [DIM, [30, -112, -40, -112, -104, -82, -160, -92, -214, -66, -250, -84], 30, 60, 70, 50, 26, 2],
    [DIM, [60, -70, 10, -44, -50, -34, -110, -30, -160, -46, -204, -30], 20, 48, 56, 50, 30, 2],
    [HAIR, [66, -92, 20, -78, -40, -68, -96, -52, -150, -66, -196, -56], 20, 46, 54, 46, 26, 2],
    // what falls beside her cheek
    [HAIR, [66, -40, 46, 0, 36, 50, 4, 100, -46, 132, -100, 126, -134, 142], 30, 50, 54, 54, 44, 24, 2],
  ]);
  braid(own);
  locks(own, [
    [LIT, [93, -22, 88, -64, 66, -66, 54, -16, 58, 26, 44, 72, 10, 104, -26, 104], 6, 32, 36, 34, 32, 30, 20, 2],
    [LIT, [74, -88, 79, -56, 73, -20], 24, 22, 3],
    [LIT, [86, -50, 86, -88, 52, -118, 4, -130, -50, -116, -92, -128, -130, -112], 10, 34, 42, 38, 30, 18, 2],
  ]);
  own(line([-60, -122, -120, -140, -170, -122, -214, -134], 2, 8, 7, 1), HAIR, {shadow: 4}); // a loose strand
};

// ---- what is seen of her face
const CHEEK =
  'M10 -80H66C78 -62 86 -44 86 -26C83 -18 82 -12 86 -5C97 4 106 18 104 34C102 48 95 56 91 64C90 74 86 82 78 89C66 100 52 106 36 105C14 102 0 90 -10 70Z';
/** They stand out behind her cheek. */
const lashes = (own) =>
  own(
    'M74 -16C90 -14 103 -21 113 -36C113 -26 110 -19 105 -13C113 -13 119 -16 125 -22C120 -8 106 1 76 -3Z',
    '#4a1620',
    flat,
  );
const face = (own) => {
  own('M90 4C99 4 107 8 111 14C113 19 108 25 100 27Z', blend(SKIN, GLOW, 0.4), flat); // the tip of her nose
  own(CHEEK, SKIN, {shadow: 6});
  const paint = onto(own, CHEEK);
  paint('M-20 -90H40C36 -20 40 40 60 120H-20Z', RED, 0.6, 14);
  paint('M30 116C60 104 76 92 82 74L110 84L80 130Z', RED, 0.34, 7);
  paint(circle(78, 32, 20, 15), '#ff4a48', 0.5, 12);
  paint('M116 -50C90 -40 88 -14 94 0C104 16 105 36 97 52L120 60V-50Z', GLOW, 0.95, 2.5);
  paint(line([104, 58, 92, 59, 82, 50], 3, 5, 2), '#8a2038', 1, 0.5);
  paint(line([83, 45, 79, 50, 80, 56], 1.4, 3, 1.4), '#b84a50', 0.8, 0.6); // a dimple
};

// ---- her clothes
/** Draws a sheet with folds. folds: the points of each, its tone, and its width where it ends */
function folded(own, shape, tone, folds) {
  own(shape, tone, {shadow: 10});
  const paint = onto(own, shape);
  for (const [way, shade, wide] of folds) paint(line(way, 2, wide * 0.6, wide), shade, 0.75, wide * 0.2);
}
const neck = (own) => {
  const shape = 'M-40 40C-36 90 -44 120 -60 150H70C54 128 50 110 56 84Z';
  own(shape, SKIN, {shadow: 6});
  onto(own, shape)('M-60 20H60V104C30 120 0 130 -60 150Z', '#8a2c60', 0.66, 8);
};
const tunic = (own) =>
  folded(own, 'M0 190H128C142 250 130 310 150 440H0Z', LINEN, [
    [[120, 230, 96, 300, 110, 440], VIOLET, 40],
    [[134, 250, 124, 320, 140, 440], PALE_VIOLET, 16],
  ]);
const SLEEVE =
  'M70 156C104 138 150 138 198 154C224 160 246 168 266 180C270 204 258 228 236 238C214 241 190 242 166 248C130 258 96 264 66 264Z';
const FOREARM = 'M192 188C196 156 216 124 230 96L276 112C278 148 268 190 240 224C220 232 196 216 192 188Z';
const BRACER = 'M206 150C214 128 222 108 230 92L282 110C282 134 278 158 268 182C248 178 226 166 206 150Z';
/** It swings the lantern forward. Her sleeve ends at the elbow, and a leather bracer protects her forearm. */
const arm = (own) => {
  own(line([198, 154, 232, 158, 264, 180], 14, 26, 14), '#4a2a78', flat); // the inside of her sleeve
  own(FOREARM, SKIN, {shadow: 6});
  onto(own, FOREARM)('M180 170L232 190L262 180L240 240H180Z', RED, 0.5, 6);
  own(BRACER, '#a4523c', {shadow: 7});
  const paint = onto(own, BRACER);
  paint(line([204, 160, 218, 120, 232, 88], 22, 20, 16), '#4c1c4c', 0.6, 6);
  paint(line([270, 180, 280, 140, 280, 108], 12, 12, 10), '#ffc884', 0.9, 3);
  for (const [x, y] of [
    [238, 154],
    [246, 130],
  ])
    own(line([x - 12, y - 10, x + 12, y + 12], 4, 4) + line([x + 12, y - 4, x - 12, y + 4], 4, 4), '#ffd88c', {
      shadow: 2,
    });
  own(line([228, 92, 254, 98, 284, 110], 10, 11, 10), TRIM, {shadow: 5});
  own(SLEEVE, LINEN, {shadow: 10});
  const cloth = onto(own, SLEEVE);
  cloth(line([60, 270, 150, 262, 226, 246, 262, 222], 70, 56, 40, 14), VIOLET, 0.85, 11);
  cloth(line([90, 140, 96, 200, 80, 270], 30, 34, 40), VIOLET, 0.7, 9); // the cape's shadow
  for (const crease of [
    [204, 160, 226, 184, 242, 220],
    [200, 160, 204, 196, 214, 236],
    [194, 158, 178, 190, 172, 240],
    [184, 154, 150, 176, 130, 220],
  ]) {
    cloth(line(crease, 2, 12, 2), '#7a54b8', 0.8, 1.6);
    cloth(
      line(
        crease.map((v, i) => (i % 2 ? v : v + 9)),
        1,
        7,
        1,
      ),
      WARM,
      0.9,
      1.4,
    );
  }
  own(line([196, 156, 232, 164, 268, 184], 12, 14, 12), TRIM, {shadow: 6});
};
/** The back of her right hand. Her fingers close around the pole on its other side. */
const fist = (own) => {
  const on = own.in({at: GRIP, turn: 0.34, size: 1.2});
  const back = 'M-19 30C-28 12 -28 -10 -18 -22C-4 -30 12 -27 20 -18C26 0 22 18 18 30Z';
  on(line([-14, -12, -8, -30, 8, -36, 22, -32], 18, 18, 16, 12), SKIN, {shadow: 5});
  on(back, SKIN, {shadow: 5});
  for (const way of [
    [8, 21, 24, 24],
    [10, 9, 29, 12],
    [10, -4, 31, -2],
    [8, -17, 28, -16],
  ])
    on(line(way, 14, 15.5), SKIN, {shadow: 3});
  const paint = onto(on, back);
  paint(line([-24, 30, -24, 0, -16, -24], 16, 14, 8), RED, 0.5, 5);
  for (const y of [-10, 3, 15]) paint(line([-6, y + 3, 8, y + 1, 18, y + 2], 1, 2.6, 3), RED, 0.4, 0.8);
};
const CAPE =
  'M-64 112C-20 138 44 138 70 118C104 128 138 150 150 178C156 206 150 240 136 268C112 262 100 276 92 300C84 350 70 400 60 460H-330V250C-250 250 -180 190 -130 160C-108 146 -86 126 -64 112Z';
const cape = (own) => {
  folded(own, CAPE, BLUE, [
    [[-40, 136, -100, 230, -240, 330], DEEP, 60],
    [[-10, 142, -30, 260, -110, 460], DEEP, 56],
    [[30, 142, 40, 250, 0, 460], DEEP, 44],
    [[84, 136, 110, 200, 96, 290], DEEP, 26],
    [[-60, 134, -130, 200, -300, 270], SKY, 20],
    [[-24, 142, -66, 250, -180, 420], SKY, 20],
    [[12, 144, 12, 250, -46, 460], SKY, 18],
    [[62, 136, 78, 230, 46, 420], SKY, 20],
    [[104, 140, 138, 180, 134, 250], '#c4dcff', 14],
  ]);
  own(line([150, 178, 155, 212, 137, 268, 112, 264, 93, 300, 80, 370, 60, 460], 9, 10, 10, 9, 10, 10, 10), TRIM, {shadow: 4}); // prettier-ignore
};
/** Golden stars on her cape: the middle, the size and the turn of each */
const stars = (own) => {
  for (const [x, y, size, turn] of [
    [-96, 226, 24, 0.2],
    [-6, 206, 17, -0.2],
    [44, 262, 27, 0.1],
    [108, 214, 17, 0.3],
    [-44, 296, 20, 0.4],
    [-180, 268, 18, -0.1],
    [-150, 330, 26, 0.2],
  ])
    own(star(x, y, size, size * 0.48, 5, turn - Math.PI / 2), '#ffcf4a', {shadow: 3});
};
const collar = (own) => {
  const shape = 'M-58 84C-30 112 40 114 66 88C82 100 90 118 88 134C44 164 -44 162 -84 132C-80 112 -72 96 -58 84Z';
  folded(own, shape, LINEN, [
    [[-60, 96, -50, 124, -62, 140], VIOLET, 26],
    [[0, 108, 0, 130, -6, 150], PALE_VIOLET, 16],
    [[64, 96, 72, 116, 62, 140], WARM, 14],
  ]);
  own(line([-84, 132, -44, 154, 0, 158, 44, 154, 88, 134], 6, 7, 7, 7, 6), TRIM, {shadow: 3});
};

/** Its pole leans forward. */
const lantern = (own) => {
  const [[x, y], [u, v]] = [LAMP, GRIP];
  const on = own.in({at: LAMP, turn: -Math.atan2(u - x, v - y), size: 1.4});
  const pole = line([0, 40, 0, 200], 10, 10);
  on(pole, '#c08a58', {shadow: 6});
  onto(on, pole)(line([-4, 40, -4, 250], 4, 4), '#7a4840', 0.7, 1);
  const glass = 'M-24 -36H24C34 -14 32 16 20 36H-20C-32 16 -34 -14 -24 -36Z';
  on(glass, '#ffb83c', {glow: 26, glowColor: '#ff9c38', ...flat});
  onto(on, glass)(circle(0, 4, 18, 29), '#fffbe0', 1, 6);
  on(line([-11, -36, -15, 0, -9, 36], 3, 3, 3) + line([11, -36, 15, 0, 9, 36], 3, 3, 3), WOOD, flat);
  on(line([-24, -36, -31, -2, -20, 36], 4, 4, 4) + line([24, -36, 31, -2, 20, 36], 4, 4, 4), WOOD, {shadow: 2});
  on('M-24 34H24L18 48H-18Z', WOOD, {shadow: 4});
  on(line([-24, 35, 0, 36, 24, 35], 5, 6, 5), TRIM, {shadow: 3});
  on('M-38 -33L0 -74L38 -33Z', WOOD, {shadow: 5});
  on('M0 -74L38 -33H12Z', '#9a5038', flat);
  on(line([-38, -33, 0, -31, 38, -33], 5, 6, 5), TRIM, {shadow: 3});
};

/** place: {x, y, scale} of the middle of her head */
export const drawLosaria = (picture, {x, y, scale}) => {
  const lamp = cutter(picture, {x, y, scale}).in({at: LAMP}).place;
  const beside = Math.ceil(60 * scale); // soft edges need room beyond the picture's border
  const layer = (...draws) => {
    const sheet = new Picture(picture.width + beside, picture.height + beside);
    const place = {x: x + beside, y, scale};
    paintOn(sheet, {light: LIGHT, face: {x: 0, y: 0, radius: 0}, size: scale, grain: 0.3}, (on) => {
      for (const draw of draws) draw(cutter(on, place, LIGHT));
    });
    return sheet.part(beside, 0, picture.width, picture.height);
  };
  const lit = (sheet, shade = 1) => {
    lightFrom(sheet, {at: [lamp.x, lamp.y], reach: 540 * scale, unit: scale, shade});
    lay(picture, sheet);
  };
  lay(picture, layer(lantern));
  lit(layer(tunic, fist, arm));
  lit(layer(neck, cape));
  lay(picture, layer(stars));
  lit(layer(collar));
  lay(picture, layer(lashes));
  lit(layer(face), 0.6);
  lit(layer(hair), 0.5);
  lay(
    picture,
    layer((own) => losaria.hat(own.in({at: [-14, 40], turn: -0.08}))),
  );
};
