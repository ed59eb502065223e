// The traveller of the bay, who looks up past the lantern on her staff. It lights her from the right, and the night
// sky from behind. She stands on (0, 0), is 290 high, and the wind comes from the right.
import {blend, circle, Picture, rect, star, xy} from '../lib/draw.mjs';

import {PaintedPicture} from './card_paint.mjs';
import {arm, cutter, eyeInProfile, flat, many, ribbon} from './card_scenes/kit.mjs';
import {GENTLE_BROW, INK, LINE, shadeOf} from './faces.mjs';
import {edge, lay} from './paper.mjs';
import {lantern, PALETTES} from './scenery.mjs';

/** Position of her lantern. */
export const LAMP = [134, -206];
const LIGHT = {tint: '#ffd08a', way: [0.94, -0.34], strong: 0.9, wide: 2.4, shade: '#1c1648'};
const SKIN = '#efbf98';
const HAIR = '#d8692c';
const BRIGHT = '#ffb45c';
const COAT = '#3f55bc';
const LINING = '#2c2f74';
const SCARF = '#d8403c';
const GOLD = '#f2b04c';
const LEATHER = '#7a4630';

const HEAD = {at: [11, -241], size: 0.6, turn: -0.2, flip: -1};

/** One mane, whose ends curl. */
function flyingHair(own) {
  const cut = own.in({at: [0, 2]});
  const shade = blend(HAIR, '#8a2c30', 0.5);
  cut(
    'M8 -290C-18 -304 -40 -296 -58 -290C-76 -284 -88 -290 -92 -304C-106 -288 -98 -268 -80 -266C-90 -258 -102 -260 -110 -270C-114 -250 -100 -236 -80 -240C-82 -232 -90 -228 -98 -230C-88 -214 -66 -214 -50 -222C-34 -230 -16 -226 0 -218L16 -250Z',
    HAIR,
    {shadow: 6},
  );
  for (const [tone, way, ...widths] of [
    [shade, xy([4, -236, -26, -244, -52, -240, -78, -246]), 3, 8, 6, 1],
    [shade, xy([0, -262, -28, -272, -54, -264, -84, -268]), 3, 8, 6, 1],
    [BRIGHT, xy([0, -278, -30, -288, -58, -276, -86, -288]), 2, 8, 7, 1],
    [BRIGHT, xy([0, -250, -30, -258, -58, -250, -96, -254]), 2, 8, 7, 1],
    [BRIGHT, xy([-6, -228, -32, -236, -56, -230, -82, -226]), 1, 6, 5, 1],
  ])
    cut(ribbon(way, ...widths), tone, {alpha: 0.8, ...flat});
}

/** One end of the scarf: a broad band with folds, stripes and a fringe. */
function flyingScarf(cut) {
  const own = cut.in({at: [-14, -200], turn: -0.2, size: 0.96});
  const threads = many(9, (i) => ribbon(xy([-98 + i * 0.5, -16 + i * 4.8, -112 + (i % 2) * 3, -18 + i * 5.3]), 3.4, 2));
  own(threads, GOLD, {shadow: 3});
  own(
    'M4 -10C-24 -20 -42 -12 -60 -14C-78 -16 -90 -24 -102 -20L-98 26C-84 22 -72 30 -54 28C-34 26 -22 14 4 12Z',
    SCARF,
    {shadow: 6},
  );
  const fold = blend(SCARF, '#7a1040', 0.6);
  own(ribbon(xy([0, 4, -26, 2, -52, 14, -84, 10]), 2, 6, 8, 1), fold, {alpha: 0.6, ...flat});
  own(ribbon(xy([-6, -6, -32, -10, -58, -4, -84, -12]), 1, 4, 5, 1), '#ff8a70', {alpha: 0.8, ...flat});
  own('M-94 -21L-90 24L-83 23L-87 -20Z', '#ffe0a0', flat);
  own('M-80 -18L-76 25L-73 26L-77 -17Z', '#ffe0a0', flat);
}

function legs(cut) {
  const trousers = '#3a3266';
  cut(ribbon(xy([14, -104, 26, -60, 30, -16]), 30, 26, 19), blend(trousers, '#100c30', 0.35), {shadow: 4});
  cut('M18 -40C26 -44 36 -44 42 -40L41 -16C50 -14 58 -8 58 0H18Z', blend(LEATHER, '#1c0c28', 0.35), {shadow: 4});
  cut(ribbon(xy([-8, -104, -10, -60, -14, -16]), 34, 28, 20), trousers, {shadow: 5});
  cut('M-28 -46C-18 -50 -8 -50 0 -46L-2 -17C8 -15 17 -9 17 1H-27Z', LEATHER, {shadow: 5});
  cut('M-30 -48C-18 -53 -6 -53 2 -48L1 -38C-8 -42 -20 -42 -29 -38Z', blend(LEATHER, GOLD, 0.35), {shadow: 3});
}

/** A coat that the wind opens below the belt. */
function coat(cut) {
  cut('M-22 -150C-44 -116 -62 -84 -98 -60C-84 -48 -58 -42 -34 -44L26 -60L24 -140Z', LINING, {shadow: 6});
  cut(
    'M-26 -208C-38 -186 -34 -164 -28 -146C-42 -112 -56 -82 -78 -52C-54 -40 -22 -38 6 -46C16 -78 22 -112 24 -144C32 -164 36 -190 26 -210C10 -218 -12 -218 -26 -208Z',
    COAT,
    {shadow: 8},
  );
  cut('M24 -144C30 -116 40 -86 52 -62C44 -54 32 -50 22 -52C18 -84 16 -112 14 -142Z', COAT, {shadow: 6});
  const fold = blend(COAT, '#120c3c', 0.6);
  for (const way of [
    xy([-22, -142, -36, -106, -58, -58]),
    xy([-8, -140, -18, -96, -32, -48]),
    xy([8, -140, 4, -96, -6, -50]),
  ])
    cut(ribbon(way, 2, 5, 10), fold, {alpha: 0.5, ...flat});
  // its front edge, with buttons
  cut('M14 -212C22 -190 20 -168 15 -146L20 -146C26 -168 28 -192 22 -212Z', blend(COAT, '#ffc070', 0.35), {
    alpha: 0.8,
    ...flat,
  });
  cut(
    many(3, (i) => circle(9 - i * 0.6, -190 + i * 14, 2.6)),
    GOLD,
    {shadow: 1.5},
  );
  cut('M-80 -54C-54 -41 -22 -39 5 -47L7 -54C-20 -47 -50 -49 -75 -61Z', GOLD, {shadow: 2});
  cut('M22 -53C32 -51 44 -55 52 -62L48 -69C40 -62 32 -59 22 -60Z', GOLD, {shadow: 2});
  cut(
    many(4, (i) => star(-54 + i * 17, -64 + [0, 4, 5, 3][i], 5, 1.8, 4)),
    '#ffd890',
    flat,
  );
  cut('M-30 -154C-12 -144 12 -144 28 -152L27 -140C10 -132 -12 -132 -29 -141Z', LEATHER, {shadow: 4});
  cut(rect(8, -150, 13, 13, 3), GOLD, {shadow: 2});
}

function bag(cut) {
  cut(ribbon(xy([18, -208, -6, -176, -30, -140]), 6, 6), LEATHER, {shadow: 3});
  cut('M-52 -142C-44 -148 -26 -148 -18 -142L-16 -112C-26 -106 -46 -106 -56 -112Z', '#9a5c38', {shadow: 6});
  cut('M-54 -142C-44 -149 -26 -149 -17 -142L-18 -126C-28 -120 -46 -120 -55 -127Z', '#b87446', {shadow: 3});
  cut(star(-36, -125, 6, 2.4, 4), GOLD, {shadow: 2});
}

/** The hood lies on her back. */
function hood(cut) {
  cut(
    'M-38 -206C-54 -222 -48 -246 -24 -243C-4 -240 14 -226 18 -206C0 -194 -26 -194 -38 -206Z',
    blend(COAT, LINING, 0.3),
    {shadow: 6},
  );
  cut('M-40 -212C-46 -226 -38 -238 -24 -236C-34 -228 -32 -212 -22 -202C-30 -202 -36 -206 -40 -212Z', LINING, {
    alpha: 0.6,
    ...flat,
  });
  cut(ribbon(xy([-28, -242, -8, -236, 10, -218]), 4, 5.4, 4), GOLD, {shadow: 2});
}

const FACE =
  'M-27 -68C-37 -58 -43 -46 -42 -34C-42 -28 -40.500 -24 -42 -19C-44 -13 -48 -9 -53 -6.500C-56 -4 -54 1 -47 2C-46 3.500 -46 5 -46.500 6.500' +
  'C-50 8 -50.500 11 -47 12.500C-49.500 14.500 -49 18 -46 19.500C-45 21 -44.500 22 -45 24C-47 30 -44 37 -37 38.500C-24 40 -6 33 8 22' +
  'C16 15 22 6 24 -6C52 -30 40 -84 0 -84C-12 -84 -21 -77 -27 -68Z';
function head(cut) {
  const own = cut.in(HEAD);
  const shade = shadeOf(SKIN);
  own('M-10 22C-8 40 -2 56 -4 74H36C30 52 28 24 26 -4Z', blend(SKIN, shade, 0.3), {shadow: 4});
  own(FACE, SKIN, {shadow: 6});
  own('M-38 38C-22 35 -8 24 -2 8C2 -4 10 -12 24 -6C22 6 16 15 8 22C-6 33 -24 40 -38 38Z', shade, {
    alpha: 0.26,
    ...flat,
  });
  own.picture.formProfile(own.place, SKIN);
  own('M-49 1.600C-45 1 -43 -2 -42 -7C-38.500 -2 -39 3.600 -44 3.400Z', shade, {alpha: 0.4, ...flat});
  eyeInProfile(own, '#2f9a64', 'up');
  own('M-15 -15C-11 -17 -8 -20 -6 -24C-5 -18 -8 -12 -14 -10Z', INK, flat);
  own(GENTLE_BROW, '#7a3020', {at: [-25, -32], turn: 0.06, size: 0.92, ...flat});
  own(
    'M-49 11.500C-45 10 -41 10.600 -38 11C-39 16 -43 19.600 -47.500 18.600C-48.600 16 -48 14 -49 11.500Z',
    '#c8443c',
    flat,
  );
  own('M-49 12C-42 15.600 -35 13 -30 6.600C-33 14 -41 16.600 -48 14Z', blend(LINE, INK, 0.5), flat);
  own(
    many(5, (i) => circle(-32 + i * 4.6, 1 + ((i * 7) % 5), 1.1)),
    '#b05a34',
    {alpha: 0.6, ...flat},
  );
  own('M14 -14C20 -26 36 -22 32 -6C30 4 24 12 17 8C13 4 12 -6 14 -14Z', SKIN, {shadow: 3});
  own('M19 -10C23 -17 29 -14 27 -6C25 0 22 3 20 2Z', blend(SKIN, '#8a3a4a', 0.42), {alpha: 0.7, ...flat});
  own(circle(20, 12, 3), GOLD, {shadow: 2});
  hairOn(own);
}
/** Combed back by the wind, with loose strands. */
function hairOn(own) {
  own(
    'M-38 -52C-40 -84 -8 -106 30 -94C62 -82 66 -34 52 10C46 26 34 30 26 22C36 6 34 -14 22 -24C10 -24 0 -36 -4 -48C-14 -42 -28 -42 -38 -52Z',
    HAIR,
    {shadow: 5},
  );
  own('M-38 -52C-30 -70 -8 -80 14 -74C4 -68 -2 -58 -4 -48C-14 -42 -28 -42 -38 -52Z', blend(HAIR, '#ffb060', 0.3), {
    shadow: 3,
  });
  own(
    ribbon(xy([-36, -50, -30, -66, -8, -88, 20, -104, 40, -104]), 1, 7, 7, 1) +
      ribbon(xy([-2, -40, 5, -24, 7, -6, 2, 12]), 5, 6, 4, 0.6),
    HAIR,
    {shadow: 2},
  );
  for (const way of [
    xy([-6, -60, 14, -62, 36, -42, 42, -4]),
    xy([2, -44, 18, -38, 36, -22, 40, 8]),
    xy([-22, -78, 10, -88, 42, -66, 54, -26]),
    xy([-28, -60, -12, -68, 0, -70, 10, -72]),
  ])
    own(ribbon(way, 1, 4, 3, 0.6), '#f8a55c', {alpha: 0.65, ...flat});
  for (const way of [xy([-10, -72, 22, -72, 44, -44, 48, -8]), xy([10, -46, 28, -32, 40, -12, 40, 14])])
    own(ribbon(way, 0.6, 3, 2.6, 0.6), '#6a2030', {alpha: 0.55, ...flat});
}

function wrappedScarf(cut) {
  cut(
    'M-26 -220C-10 -206 18 -206 32 -222C40 -214 42 -204 35 -196C16 -182 -14 -186 -27 -200C-32 -208 -31 -216 -26 -220Z',
    SCARF,
    {shadow: 6},
  );
  for (const way of [xy([-26, -209, 2, -198, 34, -209]), xy([-18, -196, 4, -190, 24, -196])])
    cut(ribbon(way, 1, 3.6, 1), blend(SCARF, '#4a0c38', 0.6), {alpha: 0.7, ...flat});
}

const STAFF = xy([84, 4, 88, -90, 90, -170, 94, -244, 104, -264, 122, -266, 133, -254, 134, -242]);
/** Lines between the fingers around the staff. */
function fingers(own) {
  const lines = [xy([-3, 10.5, 6, 10.5, 13, 9.6]), xy([-4, 2, 6, 2.4, 15, 1.4]), xy([0, -7.6, 8, -7.4, 14, -8])];
  own(lines.map((way) => ribbon(way, 0.8, 2.2, 1)).join(''), '#8c3a34', {alpha: 0.8, ...flat});
}
/** The far hand holds the staff below the near one. */
function farHand(cut) {
  cut(ribbon(xy([74, -129, 78, -122, 75, -114]), 5, 7, 5), GOLD, {shadow: 3});
  const skin = blend(SKIN, shadeOf(SKIN), 0.25);
  cut('M78 -129C84 -135 95 -134 97 -128C100 -124 98 -113 94 -111C88 -108 80 -110 78 -115Z', skin, {shadow: 4});
  cut(
    many(2, (i) => ribbon(xy([85, -125 + i * 7, 91, -125 + i * 7, 97, -126 + i * 7]), 0.6, 1.6, 0.8)),
    '#8c3a34',
    {alpha: 0.7, ...flat},
  );
}
function figure(cut) {
  flyingScarf(cut);
  flyingHair(cut);
  legs(cut);
  cut(ribbon(xy([12, -184, 50, -126, 82, -122]), 16, 14, 14), blend(COAT, LINING, 0.6), {shadow: 5}); // the far arm
  coat(cut);
  bag(cut);
  hood(cut);
  head(cut);
  cut(ribbon(STAFF, 7, 6.4, 6, 5), '#96592f', {shadow: 4});
  farHand(cut);
  arm(cut, xy([-10, -186, 22, -146, 88, -166]), {
    wide: 15,
    sleeve: COAT,
    cuff: GOLD,
    skin: SKIN,
    hand: 'fist',
    size: 0.76,
  });
  fingers(cut.in({at: [88, -166], size: 0.76, flip: -1}));
  wrappedScarf(cut);
}

export function traveller(picture, place) {
  const {x, y, scale} = place;
  const at = ([u, v]) => [x + u * scale, y + v * scale];
  const [fx, fy] = at(HEAD.at);
  const size = Math.max(0.5, scale * 0.8);
  const sheet = new PaintedPicture(picture.width, picture.height, LIGHT, {x: fx, y: fy, radius: 34 * scale}, size);
  figure(cutter(sheet, place, LIGHT));
  const her = lay(new Picture(picture.width, picture.height), sheet.finish());
  const shape = {x: 0, y: 0, width: her.width, height: her.height, data: her.data.filter((_, i) => i % 4 === 3)};
  const center = at(LAMP);
  her.paint(shape, {
    center,
    radius: 330 * scale,
    stops: [
      [0, '#14104000'],
      [0.34, '#14104000'],
      [0.62, '#14104040'],
      [1, '#14104070'],
    ],
  });
  her.paint(
    shape,
    {
      center,
      radius: 200 * scale,
      stops: [
        [0, '#ff9a3880'],
        [0.5, '#ff7a2a34'],
        [1, '#ff7a2a00'],
      ],
    },
    {add: true},
  );
  edge(her, shape, '#a8c0ff', 3 * scale, [-0.9, -0.4], 0.85);
  lay(picture, her);
  lantern(picture, ...center, 74 * scale, PALETTES.ember);
}
