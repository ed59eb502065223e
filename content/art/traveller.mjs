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
const HAIR = '#b4522a';
const COAT = '#3f55bc';
const LINING = '#2c2f74';
const SCARF = '#d8403c';
const GOLD = '#f2b04c';
const LEATHER = '#7a4630';

const HEAD = {at: [11, -241], size: 0.6, turn: -0.2, flip: -1};

function flyingHair(own) {
  const cut = own.in({at: [0, 14]});
  const shade = blend(HAIR, '#3a1030', 0.45);
  for (const [way, tone, ...widths] of [
    [xy([4, -280, -26, -290, -54, -276, -84, -292]), shade, 24, 28, 18, 1],
    [xy([0, -246, -30, -240, -62, -250, -96, -238]), blend(HAIR, shade, 0.6), 30, 30, 18, 1],
    [xy([4, -266, -28, -268, -60, -256, -106, -270]), HAIR, 36, 34, 18, 1],
    [xy([2, -242, -24, -230, -50, -232, -80, -216]), HAIR, 26, 22, 13, 1],
    [xy([-8, -256, -36, -254, -60, -262, -88, -256]), blend(HAIR, '#ffb060', 0.2), 16, 15, 8, 1],
  ])
    cut(ribbon(way, ...widths), tone, {shadow: 4});
  for (const way of [
    xy([-8, -274, -34, -277, -58, -265, -90, -272]),
    xy([-8, -240, -30, -234, -50, -236, -70, -226]),
    xy([-12, -258, -36, -257, -58, -264, -78, -260]),
  ])
    cut(ribbon(way, 1, 3, 2.4, 0.6), '#f0964e', {alpha: 0.7, ...flat});
}

/** One end of the scarf: a band with a fold in its shade and a stripe. */
function scarfEnd(cut, place, tone) {
  const own = cut.in(place);
  own('M0 -9C-28 -24 -48 -12 -66 -6C-84 0 -98 -8 -113 -18L-116 12C-98 22 -80 26 -62 18C-44 10 -26 0 0 11Z', tone, {
    shadow: 6,
  });
  own(
    'M-20 -13C-40 -14 -52 -4 -68 2C-84 8 -100 4 -114 -6L-116 12C-98 22 -80 26 -62 18C-46 11 -34 4 -20 3C-36 0 -34 -8 -20 -13Z',
    blend(tone, '#3c0834', 0.6),
    {alpha: 0.45, ...flat},
  );
  own('M-98 -9L-102 19L-108 16L-104 -13Z', GOLD, flat);
}
function flyingScarf(cut) {
  scarfEnd(cut, {at: [-12, -212], turn: 0.12, size: 0.98}, blend(SCARF, '#4a0c38', 0.35));
  scarfEnd(cut, {at: [-8, -200], turn: -0.3, size: 0.92}, SCARF);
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
function figure(cut) {
  flyingScarf(cut);
  flyingHair(cut);
  legs(cut);
  coat(cut);
  bag(cut);
  hood(cut);
  head(cut);
  cut(ribbon(STAFF, 7, 6.4, 6, 5), '#96592f', {shadow: 4});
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
      [0.62, '#14104070'],
      [1, '#141040b0'],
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
