// The heads of Halvard and his captain while they hold each other. A head is about 200 units high, and its middle is at
// 0, 0.
import {blend, circle, star, xy} from '../../lib/draw.mjs';
import {brush, line, of} from '../brushes.mjs';
import {flat, GOLD} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {tear} from '../tears.mjs';

const TEETH = '#fff8ea';

// ---- Halvard
const RUDDY = '#f2b596';
const WHITE = '#f6f2fa';
const hat = (own) => {
  of(own, 'paper');
  own(circle(10, -156, 21, 17), '#e0483f', {shadow: 5});
  own('M-80 -80C-86 -98 -88 -118 -98 -140C-46 -160 60 -160 106 -136C96 -116 92 -100 86 -80C40 -102 -34 -102 -80 -80Z', '#27407c', {shadow: 9}); // prettier-ignore
  own('M-98 -140C-46 -160 60 -160 106 -136L100 -118C54 -140 -44 -140 -93 -120Z', GOLD, {shadow: 4});
  own(star(2, -113, 21, 9, 5), GOLD, {shadow: 4});
  own('M-88 -78C-50 -114 56 -114 94 -78C106 -64 90 -58 74 -64C40 -82 -34 -82 -66 -64C-84 -56 -102 -62 -88 -78Z', '#16224c', {shadow: 7}); // prettier-ignore
  brush(own)(line([-70, -80, -20, -98, 30, -98], 2, 7, 2), '#8aa8f0', 3, 0.7);
};
/** A face has a bright brow and a dark side, and its cheeks are round. shade: the dark side */
const model = (own, shade, cheeks) => {
  const put = brush(own);
  put(shade, '#9a2a5c', 16, 0.5);
  put(circle(-10, -62, 44, 18), '#fff0d0', 16, 0.5);
  for (const [x, y] of xy(cheeks)) {
    put(line([x - 28, y + 12, x, y + 25, x + 28, y + 12], 3, 12, 3), '#a02450', 7, 0.42);
    put(circle(x, y, 28, 20), '#ff4a3c', 12, 0.7);
    put(circle(x - 3, y - 12, 15, 7), '#fff0d0', 4, 0.85);
  }
};
export const halvardsHead = (own) => {
  const put = brush(own);
  of(own, 'hair');
  own('M-70 -70C-120 -80 -140 -46 -128 -20C-150 4 -136 36 -112 38L-70 20ZM70 -70C116 -80 136 -46 126 -16C146 8 130 40 108 40L70 20Z', WHITE, {shadow: 8}); // prettier-ignore
  of(own, 'skin');
  own('M-86 -20C-112 -38 -126 -8 -114 18C-106 34 -92 30 -84 18Z', RUDDY, {shadow: 6});
  own('M-94 -4C-100 -84 -62 -120 2 -120C64 -120 100 -84 98 -10C100 40 84 80 0 100C-70 90 -94 40 -94 -4Z', RUDDY, {shadow: 9}); // prettier-ignore
  model(own, 'M-96 -70C-104 -30 -100 20 -86 50L-76 40C-88 0 -84 -40 -70 -76Z', [-58, 14, 74, 22]);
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
    'M-96 4C-120 30 -124 60 -112 84C-126 112 -110 142 -88 148C-82 178 -50 192 -26 182C-6 206 36 202 50 180C80 190 112 170 114 144C140 138 150 108 136 86C146 70 134 50 104 42C92 50 78 50 62 40L0 30L-62 38C-78 34 -88 18 -96 4Z',
    WHITE,
    {shadow: 8},
  );
  own('M-52 36C-20 26 44 24 66 30C76 80 46 118 10 118C-28 118 -54 84 -52 36Z', '#5c1030', flat); // laughs
  own('M-22 98C-10 76 34 74 46 92C34 112 0 116 -22 98Z', '#ec6a70', flat);
  own('M-52 36C-20 26 44 24 66 30L66 52C34 62 -14 62 -50 56Z', TEETH, flat);
  of(own, 'beard');
  own(
    'M6 18C-10 4 -44 4 -66 22C-80 34 -94 30 -102 18C-100 50 -72 62 -48 56C-24 52 -6 44 6 38C22 48 44 66 72 66C96 66 112 54 114 34C102 44 86 46 74 38C54 20 26 4 6 18Z',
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
export const talvasHead = (own) => {
  const put = brush(own);
  of(own, 'paper');
  own('M30 -112C74 -168 180 -150 226 -60C244 -20 240 20 224 56C206 -10 150 -70 60 -84Z', '#e0483f', {shadow: 8});
  own('M46 -114C92 -150 166 -130 208 -58C168 -108 112 -116 56 -98Z', '#ff9a78', flat);
  of(own, 'hair');
  own('M-84 -60C-96 -20 -100 40 -86 92L80 104C110 130 150 124 172 104C136 92 130 40 122 -10C112 -80 60 -124 0 -122C-50 -120 -76 -96 -84 -60Z', blend(AUBURN, '#2a0828', 0.3), {shadow: 10}); // prettier-ignore
  of(own, 'skin');
  // Her cheek swells where it presses against his.
  own('M0 -104C-62 -104 -92 -66 -92 -18C-124 -10 -132 48 -104 62C-96 68 -88 66 -80 70C-62 102 -30 118 6 116C56 112 96 72 98 14C100 -56 62 -104 0 -104Z', TAN, {shadow: 10}); // prettier-ignore
  model(
    own,
    'M88 -60C112 0 100 70 50 104C20 122 -30 116 -50 100C0 108 50 96 72 56C88 20 88 -20 76 -60Z',
    [-88, 28, 72, 26],
  );
  // She laughs and weeps at once.
  own(line([-78, -4, -68, -24, -48, -33, -28, -25, -18, -4], 5, 11, 14, 11, 5), INK, flat);
  own(line([24, -4, 34, -26, 54, -34, 74, -25, 86, -4], 5, 11, 14, 11, 5), INK, flat);
  put(line([-84, -8, -96, -14], 4, 1) + line([90, -8, 102, -16], 4, 1), CREASE, 1.4, 0.7);
  own('M-54 34C-20 44 40 44 74 30C82 76 48 108 10 108C-26 108 -58 80 -54 34Z', '#5c1030', flat);
  own('M-24 92C-8 70 36 70 48 88C36 102 24 108 10 108C-4 108 -16 102 -24 92Z', '#ec6a70', flat);
  own('M-54 34C-20 44 40 44 74 30L73 52C40 64 -18 64 -52 54Z', TEETH, flat);
  own(circle(6, 6, 24, 21), blend(TAN, '#f0503c', 0.42), {shadow: 6});
  put(circle(13, -2, 8, 5), '#fff4e4', 2.4, 0.85);
  of(own, 'hair');
  own(line([-84, -46, -66, -64, -38, -62], 6, 16, 9) + line([32, -64, 62, -68, 86, -48], 9, 16, 6), blend(AUBURN, '#1c0818', 0.4), {shadow: 3}); // prettier-ignore
  own('M-100 -8C-104 -90 -50 -130 10 -128C76 -126 116 -80 112 0C114 50 128 80 150 92C118 98 96 78 96 40C98 -20 88 -60 44 -84C20 -66 -30 -60 -62 -76C-84 -62 -94 -36 -100 -8Z', AUBURN, {shadow: 9}); // prettier-ignore
  put(line([40, -108, 84, -74, 102, -20, 104, 40], 2, 10, 10, 2) + line([-80, -70, -54, -100, -10, -112], 1, 8, 1), '#ff9a5c', 5, 0.5); // prettier-ignore
  own('M-30 -118C-44 -142 -66 -150 -88 -146C-72 -136 -64 -124 -62 -104Z', AUBURN, {shadow: 5});
  of(own, 'paper');
  own(line([-98, -54, -70, -98, -20, -116, 40, -112, 88, -80, 110, -36], 14, 18, 20, 20, 19, 15), GOLD, {shadow: 6});
  tear(own, xy([-80, 0, -92, 18, -90, 40]), 1.5);
  tear(own, xy([84, 0, 94, 16, 92, 38]), 1.5);
};
