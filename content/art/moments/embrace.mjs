// Halvard and his captain: she holds him from behind, and he holds on to her arm.
import {blend, circle, star, xy} from '../../lib/draw.mjs';
import {drawArm} from '../arms.mjs';
import {GOLD, many, ribbon} from '../card_scenes/kit.mjs';
import {drum, drumstick, shako} from '../story_looks.mjs';
import {wetTrail} from '../tears.mjs';

import {brush, halvardsHead, line, plume, RUDDY, talvasHair, talvasHead, TAN} from './embrace_faces.mjs';

/** A hand that holds on to an arm. Its fingertips are behind that arm. */
const clasp = (skin) => [
  [line([4, -8, 15, -4, 21, 5, 22, 14], 12, 12, 10, 8), skin, {shadow: 4}],
  ['M-8 -20C-9 -12 -15 -8 -16 2C-16 8 -14 12 -10 13H12C15 8 15 -2 12 -8C9 -12 8 -16 8 -20Z', skin, {shadow: 5}],
  ...[
    [-11, 19],
    [-3.6, 23],
    [4, 23],
    [11, 19],
  ].map(([x, y]) => [line([x * 0.9, 6, x, y - 8, x * 0.98, y], 9, 9.6, 8.6), skin, {shadow: 2.4}]),
];
const hers = {sleeve: '#b8283c', cuff: GOLD, skin: TAN, hand: 'back'};
const his = {
  ...{sleeve: '#3a5a9c', cuff: GOLD, skin: RUDDY, glove: {of: 'cloth', tone: '#fffaf2', long: 15}},
  ...{wide: 50, size: 2.3, hand: clasp},
};
const HER_HEAD = {at: [692, 232], turn: -0.26, size: 1.26};
const HIS_HEAD = {at: [462, 280], turn: 0.16, size: 1.24};

/** Folds that spread from where cloth is held. to: where each ends; wide: there; sag: how far they hang down */
const folds = (own, [x, y], to, {wide = 30, sag = 30, dark = '#5c0a38', bright = '#ff7a5c'} = {}) => {
  const put = brush(own);
  for (const [i, [tx, ty]] of xy(to).entries()) {
    const broad = wide * (0.8 + (i % 3) * 0.24);
    const way = (aside) =>
      [0.08, 0.35, 0.7, 1].map((t) => [x + (tx - x) * t + aside * t, y + (ty - y) * t + Math.sin(t * Math.PI) * sag]);
    put(ribbon(way(0), 3, broad * 0.5, broad * 0.8, broad), dark, broad * 0.2, 0.62);
    put(ribbon(way(broad * 0.9), 2, broad * 0.3, broad * 0.5, broad * 0.6), bright, broad * 0.16, 0.5);
  }
};
const RED = '#c8283c';
/** The captain's cloak flies in the wind. */
const cloak = (own) => {
  own(
    'M300 770V430C400 380 760 360 880 396C960 410 1010 400 1060 372C1090 356 1130 350 1164 366C1140 400 1150 440 1176 480C1196 530 1180 600 1200 770Z',
    RED,
    {shadow: 16},
  );
  folds(own, [880, 430], [1120, 380, 1170, 470, 1190, 580, 1180, 720, 1080, 790, 980, 800]);
  own(line([1164, 366, 1142, 400, 1150, 442, 1176, 482, 1186, 560, 1190, 660, 1200, 770], 12, 15, 15, 15, 15), GOLD, {
    shadow: 5,
  });
};
/** She pulls it around Halvard's back. */
const wing = (own) => {
  own(
    'M250 348C300 366 322 420 316 470C300 540 330 640 340 770H-20C30 700 20 650 60 600C90 556 70 520 96 486C130 450 170 430 196 392C212 362 230 344 250 348Z',
    RED,
    {shadow: 14},
  );
  folds(own, [262, 364], [100, 500, 64, 610, 20, 740, 110, 790, 210, 800, 290, 800], {wide: 34, sag: -10});
  own(line([250, 350, 300, 376, 318, 430, 314, 480, 306, 560, 326, 660, 342, 770], 10, 14, 15, 15, 15, 15), GOLD, {
    shadow: 5,
  });
  own(line([98, 484, 74, 530, 84, 566, 54, 606, 24, 660, 20, 700, -20, 770], 10, 14, 15, 15, 15), GOLD, {shadow: 5});
};
const epaulette = (own) => {
  own(
    many(13, (i) => line([-74 + i * 12, 6, -82 + i * 13.6, 44 + Math.sin(i * 2) * 4], 13, 11)),
    '#d8993c',
    {shadow: 6},
  );
  own('M-84 18C-92 -20 -54 -42 0 -42C54 -42 92 -20 84 18C50 30 -50 30 -84 18Z', '#f0c456', {shadow: 6});
  brush(own)(line([-62, -8, 0, -26, 62, -8], 3, 8, 3), '#fff4c0', 3, 0.7);
  own(line([-84, 14, -40, 24, 40, 24, 84, 14], 8, 9, 9, 8), '#fff0b0', {shadow: 3});
};
const coat = (own) => {
  own(
    'M250 770C262 640 268 520 330 468C370 440 420 420 480 420C540 420 580 372 640 356C700 346 760 360 790 410C810 540 800 660 800 770Z',
    '#4468a8',
    {shadow: 14},
  );
  folds(own, [360, 500], [420, 700, 470, 680, 380, 720], {wide: 20, dark: '#1c2c70', bright: '#8ab4e0'});
  folds(own, [800, 470], [640, 440, 620, 500, 660, 560], {wide: 18, dark: '#1c2c70', bright: '#8ab4e0'});
  epaulette(own.in({at: [334, 478], turn: -0.5, size: 0.92}));
  epaulette(own.in({at: [700, 396], turn: 0.14, size: 1}));
};
/** The armour on her shoulder. */
const pauldron = (own) => {
  own('M-92 96C-108 30 -60 -20 14 -16C84 -10 118 50 104 118C50 96 -30 88 -92 96Z', '#8a94bc', {shadow: 10});
  own(line([-92, 96, -30, 88, 50, 96, 104, 118], 8, 9, 9, 8), GOLD, {shadow: 4});
  own('M-88 56C-104 -4 -58 -62 12 -62C82 -58 114 6 100 76C44 54 -28 48 -88 56Z', '#c0c8e0', {shadow: 9});
  own(line([-88, 56, -28, 48, 44, 55, 99, 76], 8, 9, 9, 8), GOLD, {shadow: 4});
  own(
    many(5, (i) => circle(-72 + i * 38, 74 + (i - 1.4) ** 2 * 2, 5)),
    GOLD,
    {shadow: 3},
  );
  brush(own)(line([-62, 8, -44, -30, 0, -46], 4, 10, 4), '#ffffff', 4, 0.8);
  own(star(8, -4, 30, 13, 5), '#e0483f', {shadow: 4});
};
const tears = (cut) => {
  const his = cut.in(HIS_HEAD);
  wetTrail(his, xy([-66, -18, -78, 0, -74, 22]), 2);
  wetTrail(his, xy([62, -20, 72, -2, 64, 16]), 1.7);
  wetTrail(cut.in(HER_HEAD), xy([54, -6, 64, 16, 58, 42]), 2.1);
};
/** What Halvard has dropped. */
const dropped = (own) => {
  shako(own.in({at: [188, 262], turn: -0.62, size: 1.4}), {dark: '#1d2a4c', accent: '#d9483f', light: '#f2f7ff'});
  drum(own.in({at: [1040, 232], turn: 0.42, size: 1.1}), {accent: '#d9483f'});
  drumstick(own.in({at: [1096, 150], turn: 0.9, size: 0.7}));
  drumstick(own.in({at: [950, 316], turn: -0.5, size: 0.7}));
};

/** Draws both, from back to front. The parameter is what `people` of a moment receives. */
export function embrace({cut, thing}) {
  const arm = (way, look) => thing(way.slice(2, 4), (paper) => drawArm(paper, xy(way), look));
  const face = {shade: [0.86, 0.68, 0.72], rim: 1.6};
  thing([800, 200], (paper) => {
    plume(paper.in(HER_HEAD));
    talvasHair(paper.in(HER_HEAD));
  });
  thing([600, 500], cloak, {wide: 30});
  thing([585, 232], dropped);
  thing([600, 500], (paper) => paper(line([740, 300, 770, 470], 110, 130), blend(TAN, '#7a1c44', 0.36))); // her neck
  thing([540, 560], coat, {wide: 30});
  thing(HIS_HEAD.at, (paper) => halvardsHead(paper.in(HIS_HEAD)), face);
  arm([250, 620, 232, 420, 322, 230], {...hers, wide: 48, size: 2.3});
  thing([260, 500], wing, {wide: 20});
  thing(HER_HEAD.at, (paper) => talvasHead(paper.in(HER_HEAD)), face);
  arm([880, 440, 870, 570, 366, 486], {...hers, wide: 54, size: 2.4, thumb: -1});
  thing([870, 440], (paper) => pauldron(paper.in({at: [872, 424], turn: 0.16})));
  arm([400, 900, 440, 760, 500, 510], his);
  arm([700, 900, 690, 760, 620, 524], {...his, thumb: -1});
  tears(cut);
}
