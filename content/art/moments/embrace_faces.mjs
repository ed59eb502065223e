// The heads of Halvard and his captain while they hold each other. A head is about 200 units high, and its middle is at
// 0, 0.
import {blend, circle, star, xy} from '../../lib/draw.mjs';
import {flat, GOLD, ribbon} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {tear} from '../tears.mjs';

const TEETH = '#fff8ea';
const PUPPETS = 2.2; // heads here have finer units than puppets, for which the strands of hair are made
/** What is cut next looks like skin, hair, a beard or paper. */
const of = (own, material) => {
  const {picture, place} = own;
  picture.prepare({material, light: picture.light, place: {...place, scale: place.scale * PUPPETS}});
};
/** Paints soft shapes on a sheet. */
export const brush = (own) => (shape, tone, soft, alpha) => own.picture.touch(shape, tone, own.place, soft, alpha);
export const line = (numbers, ...widths) => ribbon(xy(numbers), ...widths);

// ---- Halvard
const RUDDY = '#f2b596';
const WHITE = '#f6f2fa';
const hat = (own) => {
  of(own, 'paper');
  own(circle(14, -180, 23, 20), '#e0483f', {shadow: 5});
  own('M-80 -84C-86 -110 -86 -136 -96 -164C-46 -184 60 -184 104 -160C94 -134 92 -110 86 -84C40 -106 -34 -106 -80 -84Z', '#27407c', {shadow: 9}); // prettier-ignore
  own('M-96 -164C-46 -184 60 -184 104 -160L98 -140C54 -162 -44 -162 -91 -142Z', GOLD, {shadow: 4});
  own(star(4, -126, 25, 11, 5), GOLD, {shadow: 4});
  own('M-88 -78C-50 -114 56 -114 94 -78C106 -64 90 -58 74 -64C40 -82 -34 -82 -66 -64C-84 -56 -102 -62 -88 -78Z', '#16224c', {shadow: 7}); // prettier-ignore
};
export const halvardsHead = (own) => {
  const put = brush(own);
  of(own, 'hair');
  own('M-70 -70C-120 -80 -140 -46 -128 -20C-150 4 -136 36 -112 38L-70 20ZM70 -70C116 -80 136 -46 126 -16C146 8 130 40 108 40L70 20Z', WHITE, {shadow: 8}); // prettier-ignore
  of(own, 'skin');
  own('M-86 -20C-112 -38 -126 -8 -114 18C-106 34 -92 30 -84 18Z', RUDDY, {shadow: 6});
  own('M-94 -4C-100 -84 -62 -120 2 -120C64 -120 100 -84 98 -10C100 40 84 80 0 100C-70 90 -94 40 -94 -4Z', RUDDY, {shadow: 9}); // prettier-ignore
  put(circle(-56, 14, 30, 20) + circle(64, 12, 28, 19), '#ff5a48', 18, 0.6);
  put(circle(-58, 4, 15, 7) + circle(66, 0, 13, 7), '#ffe4c8', 6, 0.7);
  // Laughter presses one eye shut, and her forehead the other one.
  own(line([-76, -6, -68, -22, -48, -31, -28, -24, -18, -6], 5, 10, 12.5, 10, 5), INK, flat);
  own(line([28, -28, 48, -17, 74, -11], 5, 12, 8) + line([74, -11, 50, -3, 32, 6], 8, 12, 4), INK, flat);
  put(line([-86, -12, -98, -20], 4, 1) + line([-86, -2, -100, -2], 4, 1), '#8a2440', 1, 0.7);
  put(
    line([-66, 10, -46, 16, -26, 8], 1, 5, 1) + line([82, -18, 92, -24], 4, 1) + line([84, -6, 94, -4], 4, 1),
    '#8a2440',
    1.4,
    0.6,
  );
  of(own, 'beard');
  own(
    'M-96 4C-120 30 -124 60 -112 84C-126 112 -110 142 -88 148C-82 178 -50 192 -26 182C-6 206 36 202 50 180C80 190 112 170 114 144C140 138 150 108 136 86C146 56 130 20 98 2C90 26 76 36 62 36L0 30L-62 38C-78 34 -88 18 -96 4Z',
    WHITE,
    {shadow: 8},
  );
  own('M-52 36C-20 26 44 24 66 30C76 80 46 118 10 118C-28 118 -54 84 -52 36Z', '#5c1030', flat); // laughs
  own('M-22 98C-10 76 34 74 46 92C34 112 0 116 -22 98Z', '#ec6a70', flat);
  own('M-52 36C-20 26 44 24 66 30L66 52C34 62 -14 62 -50 56Z', TEETH, flat);
  of(own, 'beard');
  own(
    'M6 18C-10 4 -44 4 -66 22C-80 34 -94 30 -102 18C-100 50 -72 62 -48 56C-24 52 -6 44 6 38C22 44 44 48 68 44C92 42 106 24 106 4C96 16 86 18 76 12C56 0 24 4 6 18Z',
    WHITE,
    {shadow: 6},
  );
  of(own, 'skin');
  own(circle(4, 2, 28, 24), blend(RUDDY, '#f0604c', 0.4), {shadow: 5});
  put(circle(12, -7, 10, 6), '#fff4e4', 2.6, 0.85);
  of(own, 'beard');
  own('M-88 -34C-92 -54 -60 -72 -20 -74C-12 -68 -14 -58 -24 -56C-44 -58 -66 -46 -88 -34Z', WHITE, {shadow: 5});
  own('M92 -40C88 -58 56 -70 24 -64C16 -58 22 -48 34 -48C56 -52 74 -48 92 -40Z', WHITE, {shadow: 5});
  hat(own);
  tear(own, xy([-78, 0, -92, 18, -88, 42]), 1.7);
  tear(own, xy([34, 8, 38, 18, 36, 32]), 1.2);
};

// ---- Talva
const TAN = '#dc9870';
const AUBURN = '#7a2c24';
export const talvasHead = (own) => {
  const put = brush(own);
  of(own, 'paper');
  own('M30 -112C74 -168 180 -150 226 -60C244 -20 240 20 224 56C206 -10 150 -70 60 -84Z', '#e0483f', {shadow: 8});
  own('M46 -114C92 -150 166 -130 208 -58C168 -108 112 -116 56 -98Z', '#ff9a78', flat);
  of(own, 'hair');
  own('M10 -110C90 -124 130 -60 120 10C118 40 118 60 122 80C80 96 30 100 -10 104Z', blend(AUBURN, '#2a0828', 0.3), {
    shadow: 8,
  });
  of(own, 'skin');
  own(
    'M20 -100C-30 -108 -70 -90 -76 -50C-77 -38 -76 -30 -79 -22C-84 -10 -98 -2 -103 6C-107 16 -98 23 -86 22C-85 30 -93 35 -93 42C-93 48 -86 50 -81 51C-87 55 -89 62 -83 67C-80 74 -84 82 -79 92C-70 110 -38 112 -14 98C20 78 44 50 50 0C54 -60 50 -90 20 -100Z',
    TAN,
    {shadow: 9},
  );
  put(circle(-34, 32, 28, 19), '#f0483c', 14, 0.6);
  put(circle(-40, 22, 13, 6) + circle(-92, 4, 5, 5), '#ffd8a8', 5, 0.7);
  put(line([-88, 24, -78, 20, -76, 10], 1, 5, 1), '#7a1c3c', 2, 0.6);
  // an eye that is pressed shut
  put(line([-66, -24, -40, -30, -10, -26], 1, 5, 1), '#7a1c3c', 1.6, 0.5);
  own(line([-68, -8, -56, 3, -36, 6, -16, 0, -2, -14], 5, 9, 11, 9, 4), INK, flat);
  own(line([-14, 0, -4, 8], 4, 1) + line([-6, -6, 8, -2], 4, 1) + line([-26, 4, -20, 13], 4, 1), INK, flat);
  own(line([-72, -60, -54, -60, -32, -51, -10, -36], 8, 13, 12, 4), blend(AUBURN, '#1c0818', 0.4), {shadow: 2});
  // an ear
  own('M18 8C26 -8 50 -4 50 20C50 40 34 52 24 46C16 38 14 22 18 8Z', TAN, {shadow: 4});
  put(line([26, 10, 40, 10, 42, 24, 32, 34], 2, 5, 5, 2), '#7a1c3c', 2, 0.5);
  // a smile
  own(line([-86, 48, -72, 54, -57, 50, -48, 42, -44, 32], 3, 6, 7, 6, 3), '#6a1434', flat);
  put(line([-80, 62, -68, 62], 2, 3), '#ffb088', 2, 0.5);
  put(line([-48, 26, -37, 31, -36, 43], 1, 5, 1), '#7a1c3c', 2, 0.5);
  of(own, 'hair');
  own('M24 -108C-20 -116 -66 -104 -80 -62C-50 -80 -20 -70 -4 -46C8 -26 10 2 -2 30C14 22 24 8 28 -6C40 -8 52 4 50 24C48 40 38 50 28 50C32 62 30 74 24 86C44 96 60 92 74 78C84 90 104 96 134 88C110 60 124 16 112 -30C104 -84 70 -108 24 -108Z', AUBURN, {shadow: 8}); // prettier-ignore
  put(
    line([36, -92, 70, -60, 84, -10, 82, 30], 2, 9, 9, 2) + line([4, -96, 44, -60, 58, -14], 1, 6, 1),
    '#ff9a5c',
    5,
    0.5,
  );
  put(line([66, -88, 98, -44, 100, 20, 98, 60], 1, 6, 6, 1), '#ffb070', 4, 0.4);
  of(own, 'paper');
  own(line([-80, -66, -44, -102, 20, -114, 80, -94, 114, -40], 14, 17, 18, 17, 14), GOLD, {shadow: 6});
  tear(own, xy([-24, 10, -12, 24, -12, 44]), 1.25);
};
