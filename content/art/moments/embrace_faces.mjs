// The heads of Halvard and his captain while they hold each other. A head is about 200 units high, and its middle is at
// 0, 0.
import {blend, circle, xy} from '../../lib/draw.mjs';
import {flat, GOLD, ribbon} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {within} from '../paper.mjs';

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
export const RUDDY = '#f2b596';
const WHITE = '#f6f2fa';
/** An eye that looks up to her through its tears. */
const wetEye = (own) => {
  const put = brush(own);
  const {picture, place} = own;
  put(line([-32, 10, -4, 21, 28, 10], 4, 9, 4), '#c8203c', 3, 0.6); // red from crying
  const white = 'M-29 5C-20 -18 12 -24 29 0C22 14 -16 17 -29 5Z';
  const opening = picture.cover(white, place);
  const inside = (shape, tone) => picture.paint(within(picture.cover(shape, place), opening), tone);
  picture.paint(opening, '#fffaf0');
  inside('M-32 2C-20 -22 14 -28 32 0L28 4C14 -14 -12 -14 -29 10Z', '#d4bcd0'); // the lid's shadow
  inside(circle(6, -4, 14.4, 15.4), '#2c5c94');
  inside(circle(6, 3, 10, 7), '#7cc4ec');
  inside(circle(6, -5, 7.6, 8.6), '#140c24');
  inside('M-30 2C-16 6 12 6 30 -3L24 20H-26Z', '#dcf2ff'); // tears
  inside(line([-24, 7, -4, 12, 18, 7], 2, 4, 2), '#ffffff');
  inside(circle(12, -11, 5.4) + circle(-1, 3, 2.8) + circle(-16, 7, 2.4), '#ffffff');
  own(line([-35, 8, -22, -12, -2, -20, 18, -14, 33, 2], 5, 8, 9.4, 8, 4), INK, flat);
  put(line([-30, -20, -6, -32, 22, -25], 2, 5, 2), '#9a2c4c', 1.6, 0.6);
  put(line([-42, 4, -56, -2], 3, 1) + line([-42, 11, -56, 13], 3, 1), '#8a2440', 0.9, 0.7);
};
export const halvardsHead = (own) => {
  const put = brush(own);
  of(own, 'hair');
  own(
    'M-86 44C-118 52 -142 26 -132 2C-158 -8 -156 -46 -130 -52C-138 -84 -108 -106 -86 -98C-84 -132 -44 -152 -22 -138C-6 -166 44 -164 50 -138C80 -144 104 -116 94 -92L60 -20H-60Z',
    WHITE,
    {shadow: 8},
  );
  of(own, 'skin');
  own('M-86 -26C-112 -44 -128 -10 -114 16C-106 32 -92 28 -84 16Z', RUDDY, {shadow: 6});
  put(line([-96, -18, -110, -8, -104, 10, -96, 14], 3, 6, 6, 3), '#a02c48', 2.4, 0.5);
  own(
    'M-92 -4C-100 -84 -62 -134 2 -134C64 -134 100 -88 98 -20C100 30 84 66 60 88C36 108 -20 108 -48 90C-76 66 -92 36 -92 -4Z',
    RUDDY,
    {shadow: 9},
  );
  // brow, sockets and cheeks
  put(circle(-38, -34, 34, 16) + circle(46, -36, 30, 15), '#b0304c', 9, 0.22);
  put(circle(-50, 10, 32, 20) + circle(68, 8, 26, 19), '#ff5a48', 20, 0.62);
  put(circle(-52, -2, 15, 8) + circle(66, -4, 12, 7), '#ffe4c8', 6, 0.7);
  put(circle(10, -100, 46, 18), '#ffe8c4', 14, 0.6);
  put(line([-34, -88, 0, -94, 40, -90], 1, 3, 1) + line([-26, -76, 4, -81, 36, -78], 1, 3, 1), '#a03c54', 1.4, 0.5);
  // a nose
  put(line([-4, -34, -6, -14, -14, 4], 4, 8, 8), '#a02c48', 4, 0.3);
  own(circle(12, 6, 25, 21), blend(RUDDY, '#f0604c', 0.36), {shadow: 5});
  put(line([-8, 16, 2, 25, 20, 27, 34, 17], 1, 5, 5, 1), '#8a2440', 2, 0.5);
  put(circle(18, -2, 9, 6), '#fff4e4', 2.6, 0.85);
  // Her cheek presses one eye shut. The other one is full of tears.
  const shut = brush(own.in({at: [52, -30], size: 0.9}));
  shut(line([-30, -12, -4, -24, 26, -18], 2, 6, 2) + line([-28, 16, 0, 24, 28, 14], 2, 7, 2), '#9a2c4c', 2, 0.5);
  own(line([22, -20, 36, -27, 52, -30, 68, -27, 80, -24], 4, 8, 9.4, 8, 4), INK, flat);
  put(line([26, -36, 48, -45, 76, -36], 1, 5, 1) + line([30, -10, 52, -14, 78, -12], 1, 5, 1), '#8a2440', 1.4, 0.6);
  put(
    line([82, -26, 92, -34], 3, 1) + line([83, -20, 95, -20], 3, 1) + line([80, -13, 90, -6], 3, 1),
    '#8a2440',
    0.9,
    0.75,
  );
  wetEye(own.in({at: [-38, -25], turn: -0.12}));
  of(own, 'beard');
  own(
    'M-94 -4C-102 60 -96 120 -64 158C-40 180 -10 190 12 194C40 188 76 166 88 122C98 80 100 36 97 2C90 26 84 36 72 36L10 30L-62 38C-78 34 -88 18 -94 -4Z',
    WHITE,
    {shadow: 8},
  );
  // he laughs and cries
  const mouth = 'M-46 38C-20 28 44 26 68 32C74 76 46 110 14 111C-20 111 -46 80 -46 38Z';
  own(mouth, '#5c1030', flat);
  own('M-14 92C-6 74 34 72 44 90C34 106 0 108 -14 92Z', '#ec6a70', flat);
  own('M-45 37C-16 28 42 25 67 31L65 50C34 59 -14 60 -42 55Z', TEETH, flat);
  of(own, 'beard');
  own(
    'M10 20C-8 8 -40 8 -62 24C-76 34 -88 30 -94 20C-92 46 -70 58 -46 54C-22 50 -4 44 10 38C26 44 46 46 68 42C88 40 100 26 100 8C92 18 84 20 74 14C56 4 28 8 10 20Z',
    WHITE,
    {shadow: 6},
  );
  // brows
  for (const [x, y, turn, s] of [
    [-44, -68, -0.52, -1],
    [52, -70, 0.42, 1],
  ]) {
    const brow = own.in({at: [x, y], turn, flip: s});
    brow('M-30 8C-34 -8 -12 -18 6 -15C24 -12 38 0 42 16C34 10 30 14 24 8C16 12 8 4 0 8C-8 4 -18 12 -30 8Z', '#fbf8ff', {
      shadow: 5,
    });
  }
};

// ---- Talva
export const TAN = '#dc9870';
const AUBURN = '#7a2c24';
/** What is behind her head. */
export const talvasHair = (own) => {
  of(own, 'hair');
  own('M-70 -60C-130 0 -124 90 -100 170H60L70 0Z', blend(AUBURN, '#2a0828', 0.3), {shadow: 10});
  own(
    'M-60 -108C20 -150 108 -110 112 -30C116 40 150 90 190 130C160 136 140 130 120 118C130 150 150 170 170 184C110 190 50 160 30 90Z',
    AUBURN,
    {shadow: 10},
  );
};
const talvasFace = (own) => {
  const put = brush(own);
  of(own, 'skin');
  own(
    'M-80 -30C-88 -112 84 -120 88 -34C91 8 78 46 50 80C34 101 6 112 -16 102C-44 88 -70 70 -87 46C-97 28 -91 8 -84 -6Z',
    TAN,
    {shadow: 9},
  );
  put(circle(-44, -24, 26, 14) + circle(36, -26, 30, 15), '#7a1c44', 9, 0.26);
  put(circle(-58, 26, 30, 20) + circle(52, 20, 32, 20), '#f0483c', 21, 0.5);
  put(circle(-60, 12, 14, 7) + circle(54, 8, 15, 8), '#ffd8a8', 6, 0.6);
  // a nose
  put(line([-8, -34, -16, -8, -22, 8], 4, 7, 7), '#7a1c3c', 4, 0.34);
  put(line([0, -30, -6, -4, -8, 8], 3, 6, 8), '#ffd0a0', 3, 0.6);
  put(circle(-26, 12, 7, 7) + circle(9, 12, 8, 7), '#7a1c3c', 4, 0.3);
  put(line([-24, 19, -15, 17, -8, 22, 0, 17, 9, 18], 1, 4, 3, 4, 1), '#5c1030', 1.2, 0.7);
  put(circle(-8, 9, 8, 6), '#ffe8c8', 3.4, 0.75);
  // eyes that are pressed shut
  for (const [x, y, s, size, turn] of [
    [-48, -18, -1, 0.84, 0.16],
    [38, -18, 1, 1, 0],
  ]) {
    const eye = own.in({at: [x, y], flip: s, size, turn});
    const on = brush(eye);
    on(line([-24, -14, 0, -20, 26, -12], 2, 4, 2), '#7a1c3c', 1.2, 0.6);
    eye(line([-27, -4, -14, 6, 4, 9, 20, 4, 31, -7], 4, 8, 9, 8, 4), INK, flat);
    eye(line([6, 9, 9, 18], 4, 1) + line([16, 7, 22, 15], 4, 1) + line([25, 1, 34, 7], 4, 1), INK, flat);
    on(line([-22, 18, 2, 24, 26, 14], 1, 5, 1), '#7a1c3c', 3, 0.3);
  }
  // his head pushes this cheek up
  put(line([-92, 4, -72, 12, -46, 10, -26, 2], 1, 6, 6, 1), '#7a1c3c', 2.4, 0.45);
  put(line([-88, 16, -70, 22, -48, 20], 3, 8, 3), '#ffd8a8', 4, 0.5);
  put(line([-86, 50, -72, 62, -56, 66], 1, 6, 1), '#7a1c3c', 3, 0.4);
  // a crooked smile
  put(line([45, 30, 54, 41, 50, 54], 1, 5, 1), '#7a1c3c', 2, 0.5);
  put('M-48 54C-24 50 14 48 46 36C40 80 -20 92 -48 54Z', '#c83a4c', 2, 0.8);
  own('M-46 56C-20 56 16 52 44 38C38 70 -20 82 -46 56Z', '#5c1030', flat);
  own('M-42 57C-18 58 16 54 41 41C38 54 32 58 24 61C2 68 -26 66 -42 57Z', TEETH, flat);
  // brows
  own(
    line([-78, -40, -64, -52, -44, -56, -26, -62], 5, 11, 12, 6) +
      line([6, -62, 26, -60, 52, -54, 72, -36], 6, 13, 12, 4),
    blend(AUBURN, '#1c0818', 0.4),
    {shadow: 2},
  );
};
const talvasFringe = (own) => {
  of(own, 'hair');
  own(
    'M-20 -104C-60 -96 -84 -66 -88 -20C-104 -50 -98 -96 -60 -118C-20 -140 60 -136 92 -96C116 -60 112 0 124 50C100 30 92 0 88 -30C70 -50 30 -70 -20 -104Z',
    AUBURN,
    {shadow: 8},
  );
  of(own, 'paper');
  own(line([-84, -72, -50, -104, 10, -114, 70, -98, 102, -62], 14, 17, 18, 17, 14), GOLD, {shadow: 6});
  own('M-4 -104L8 -146L26 -106L12 -88Z', '#e8483c', {shadow: 5});
};
/** Her helmet's crest, which is behind her head. */
export const plume = (own) => {
  of(own, 'paper');
  own('M40 -112C84 -168 180 -140 220 -50C234 -14 232 20 216 50C206 -20 150 -80 66 -80Z', '#e0483f', {shadow: 8});
  own('M52 -112C96 -150 170 -124 208 -44C168 -104 116 -116 60 -98Z', '#ff9a78', flat);
};
export const talvasHead = (own) => {
  talvasFace(own);
  talvasFringe(own);
};
