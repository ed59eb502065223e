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
const TAN = '#e2a078';
const AUBURN = '#8a3026';
const CREASE = '#8a2440';
/** Her upper lip, from corner to corner. */
const TREMBLING = Array.from({length: 29}, (_, i) => {
  const aside = i / 14 - 1;
  return [aside * 53 - 11, 47 - 14 * aside ** 4 + Math.sin(i * 0.56) * 2.6];
});
/** An eye that laughs and can hardly stay open: it looks up to him, and tears gather in it. */
const wetEye = (own) => {
  own('M-2 6C6 -18 50 -26 64 0C50 -6 18 -4 -2 6Z', '#fff8f0', flat);
  own('M9 1C6 -12 16 -21 26 -20C36 -18 41 -10 38 -3C28 -4 18 -2 9 1Z', '#7c3c1c', flat);
  own('M15 -1C13 -10 18 -16 24 -16C31 -15 34 -9 32 -4C26 -4 20 -3 15 -1Z', INK, flat);
  own(circle(19, -11, 4.4) + circle(31, -7, 2.4), '#ffffff', flat);
  own(line([0, 6, 20, -2, 44, -4, 62, 0], 2, 5, 6, 4), '#c8eeff', flat);
  own(line([-5, 9, 6, -10, 28, -22, 52, -15, 68, 4], 4, 10, 13, 11, 4), INK, flat);
  own(line([58, -9, 72, -13], 6, 1) + line([48, -17, 61, -26], 6, 1), INK, flat);
};
export const talvasHead = (own) => {
  const put = brush(own);
  of(own, 'paper');
  own('M30 -112C74 -168 180 -150 226 -60C244 -20 240 20 224 56C206 -10 150 -70 60 -84Z', '#e0483f', {shadow: 8});
  own('M46 -114C92 -150 166 -130 208 -58C168 -108 112 -116 56 -98Z', '#ff9a78', flat);
  of(own, 'hair');
  own(
    'M-10 -112C80 -130 122 -70 116 -4C120 30 130 56 152 72C136 78 124 74 114 66C116 86 124 100 138 110C110 112 92 104 80 90C70 104 50 112 30 112L-20 60Z',
    blend(AUBURN, '#2a0828', 0.35),
    {shadow: 8},
  );
  own('M-40 -104C-52 -124 -70 -130 -90 -126C-78 -122 -72 -112 -70 -96ZM-14 -108C-20 -130 -34 -142 -50 -144C-40 -134 -40 -122 -42 -104Z', AUBURN, {shadow: 5}); // prettier-ignore
  of(own, 'skin');
  // Her cheek is pressed into his beard.
  own(
    'M-6 -106C-58 -108 -84 -78 -82 -40C-83 -28 -92 -16 -99 0C-108 24 -98 50 -74 62C-62 88 -40 108 -14 108C30 106 66 74 76 24C86 -50 54 -104 -6 -106Z',
    TAN,
    {shadow: 9},
  );
  put(circle(-70, 30, 27, 22) + circle(42, 34, 26, 18), '#f8463c', 14, 0.62);
  put(circle(-76, 14, 14, 7) + circle(44, 22, 12, 5), '#ffe0b4', 5, 0.7);
  put(line([-92, 50, -72, 58, -56, 50], 1, 6, 1), CREASE, 2.4, 0.55);
  // The cheek shuts one eye.
  own(line([-88, 0, -78, -15, -60, -21, -44, -15, -34, 0], 4, 10, 12, 10, 4), INK, flat);
  put(line([-76, 4, -62, -1, -46, 4], 1, 5, 1) + line([-30, -12, -24, -22], 4, 1), CREASE, 1.6, 0.6);
  wetEye(own);
  put(line([12, 11, 32, 6, 54, 10], 1, 4, 1), CREASE, 1.6, 0.5);
  own(line([-82, -36, -68, -42, -50, -50, -38, -62], 4, 11, 12, 6), blend(AUBURN, '#1c0818', 0.4), {shadow: 2});
  own(line([-4, -66, 12, -54, 36, -42, 62, -34], 6, 12, 12, 4), blend(AUBURN, '#1c0818', 0.4), {shadow: 2});
  put(line([-20, -56, -22, -44], 1, 4) + line([-8, -56, -10, -46], 1, 4), CREASE, 1.8, 0.5);
  // a nose that has wept
  put(line([-12, -22, -16, 0, -10, 16], 1, 7, 3), '#b04c3c', 4, 0.4);
  own('M-34 22C-36 10 -24 4 -16 6C-6 4 2 14 -2 24C-8 32 -28 32 -34 22Z', blend(TAN, '#f0503c', 0.36), {shadow: 3});
  put(circle(-22, 13, 6, 4), '#fff0dc', 2, 0.85);
  // a smile that trembles
  own('M-60 42C-52 51 -44 46 -34 47C-24 49 -18 44 -8 46C4 50 12 45 20 47C28 48 34 45 38 38C40 62 18 84 -12 84C-42 84 -58 66 -60 42Z', '#5c1030', flat); // prettier-ignore
  own('M-58 46C-50 51 -44 46 -34 47C-24 49 -18 44 -8 46C4 50 12 45 20 47C28 48 34 46 37 44C37 50 35 55 32 59C14 64 -34 66 -53 60C-56 56 -57 52 -58 46Z', TEETH, flat); // prettier-ignore
  own('M-34 77C-24 67 0 67 10 76C-2 85 -22 86 -34 77Z', '#ec6a70', flat);
  own(ribbon(TREMBLING, 3, 5, 6, 6, 6, 5, 3), '#5c1030', flat);
  put(line([32, 30, 45, 37, 45, 50], 1, 5, 1), CREASE, 2, 0.6);
  put(line([-26, 91, -14, 88, -2, 91], 1, 5, 1), CREASE, 2, 0.4);
  of(own, 'hair');
  own(
    'M8 -114C-34 -122 -78 -106 -88 -62C-90 -50 -90 -44 -96 -36C-78 -40 -70 -50 -64 -62C-62 -54 -64 -48 -68 -42C-48 -50 -38 -66 -32 -82C-10 -84 30 -74 48 -46C62 -24 66 4 60 40C58 56 50 66 40 74C58 76 70 68 76 58C78 74 74 84 66 94C88 90 98 76 100 60C108 72 120 76 130 74C112 50 122 16 112 -30C102 -86 60 -114 8 -114Z',
    AUBURN,
    {shadow: 8},
  );
  put(
    line([30, -98, 70, -66, 90, -10, 86, 40], 2, 9, 9, 2) + line([-70, -70, -54, -92, -20, -100], 1, 6, 1),
    '#ff9a5c',
    5,
    0.5,
  );
  // locks that have come loose
  own('M-14 -108C4 -96 8 -72 -8 -50C-12 -42 -20 -38 -28 -38C-18 -50 -16 -62 -22 -74ZM24 -106C40 -90 42 -70 34 -54C30 -62 24 -70 12 -76Z', blend(AUBURN, '#ff8a50', 0.2), {shadow: 5}); // prettier-ignore
  of(own, 'paper');
  own(line([-92, -58, -70, -96, -20, -112, 40, -106, 90, -72, 114, -26], 12, 16, 18, 18, 17, 13), GOLD, {shadow: 6});
  tear(own, xy([-70, 2, -77, 14, -76, 30]), 1.1);
  tear(own, xy([49, 4, 57, 14, 57, 30]), 1.25);
};
