// Heads of people whose surprise fills the screen: few large shapes, huge eyes and mouths, and noses like in a caricature.
// A head is about 220 units high, and its middle is at 0, 0. They look to the right.
import {blend, circle, star} from '../../lib/draw.mjs';
import {brush, line, of} from '../brushes.mjs';
import {flat, GOLD} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';

const TEETH = '#fff8ea';
const THROAT = '#5c1030';
const TONGUE = '#ec6a70';

// ---- Odrine
const PALE = '#f6cfae';
const SILVER = '#ece4fa';
const VIOLET = '#7a5cc8';
/** An eye that fills its lens and looks up to the right. */
const lens = (own, x, y, r, iris) => {
  own(circle(x, y, r + 8), GOLD, {shadow: 8});
  own(circle(x, y, r), '#fffdf6', flat);
  const [u, v] = [x + r * 0.3, y - r * 0.24];
  own(circle(u, v, r * 0.56), iris, flat);
  own(circle(u, v, r * 0.33), INK, flat);
  own(star(u + r * 0.12, v - r * 0.14, r * 0.3, r * 0.14, 5, -0.3), '#ffe88a', flat); // what she sees
};
const hat = (own) => {
  of(own, 'paper');
  const put = brush(own);
  own('M-104 -104C-92 -210 -60 -310 40 -400C64 -300 76 -200 110 -112C40 -138 -40 -134 -104 -104Z', VIOLET, {
    shadow: 12,
  });
  put(line([30, -380, 44, -290, 66, -200, 96, -126], 6, 24, 34, 26), '#ff9a50', 14, 0.6); // the fire shines on it
  own('M-106 -100C-50 -138 50 -142 112 -110L104 -150C46 -176 -40 -172 -98 -142Z', '#38c8d0', {shadow: 5});
  own(star(-14, -232, 42, 13, 4), '#fff2c4', {shadow: 4});
  own('M-214 -78C-140 -140 120 -150 236 -96C170 -64 60 -74 0 -74C-80 -74 -150 -56 -214 -78Z', '#33245e', {shadow: 12});
  put(line([40, -100, 130, -90, 200, -84], 4, 14, 8), '#ff7a30', 8, 0.7);
};
/** Her third spell is ready, and she forgets everything else. */
export const odrinesHead = (own) => {
  const put = brush(own);
  of(own, 'hair');
  own('M-80 -84C-140 -30 -136 90 -196 220C-150 226 -110 206 -92 172C-88 214 -100 240 -116 262C-60 256 -30 220 -20 180L60 150C66 190 92 226 140 232C118 190 122 160 130 130C140 152 156 162 176 164C140 110 132 0 88 -84Z', SILVER, {shadow: 12}); // prettier-ignore
  of(own, 'skin');
  own('M-84 -84C-104 -20 -94 36 -70 70C-62 120 -28 160 22 160C66 158 92 116 92 62C106 20 104 -40 92 -84Z', PALE, {
    shadow: 10,
  });
  put(circle(-62, 48, 24, 18) + circle(88, 44, 16, 16), '#ff5a48', 14, 0.6);
  own('M-46 66C-16 58 44 56 82 44C98 84 70 142 22 144C-22 144 -54 104 -46 66Z', THROAT, flat);
  own('M-20 122C-8 96 48 94 62 114C50 136 36 144 22 144C4 144 -10 136 -20 122Z', TONGUE, flat);
  own('M-46 66C-16 58 44 56 82 44C86 54 87 62 87 70C50 82 -10 88 -44 88C-47 80 -48 72 -46 66Z', TEETH, flat);
  own(line([20, 62, 22, 80], 3, 3), THROAT, flat);
  of(own, 'hair');
  own('M-92 -92C-40 -110 -40 -90 -74 -66C-92 -48 -98 -10 -100 60C-118 50 -124 0 -92 -92Z', SILVER, {shadow: 8});
  lens(own, -34, -18, 41, '#2ab4c0');
  lens(own, 62, -26, 35, '#2ab4c0');
  own(line([-78, -18, -104, -26], 7, 6), GOLD, {shadow: 3});
  of(own, 'skin');
  own('M8 -10C34 -14 62 6 84 22C96 34 88 50 70 46C46 46 10 42 4 24C2 12 2 0 8 -10Z', blend(PALE, '#f0604c', 0.22), {
    shadow: 8,
  });
  put(circle(66, 24, 12, 7), '#fff4e4', 3, 0.8);
  hat(own);
};

// ---- Varno
const ASHEN = '#f2e6f4';
const RAVEN = '#2c1838';
const crown = (own) => {
  of(own, 'paper');
  own('M-92 10L-118 -96L-50 -46L0 -124L50 -46L118 -96L92 10C40 -8 -40 -8 -92 10Z', GOLD, {shadow: 12});
  own('M-92 10C-40 -8 40 -8 92 10L96 -16C40 -34 -40 -34 -96 -16Z', '#fff0b0', {shadow: 4});
  own(circle(0, -60, 19) + circle(-56, -40, 12) + circle(56, -40, 12), '#e0304c', {shadow: 4});
};
/** A round eye that has nearly left its face. */
const bulging = (own, x, y, r, pupil) => {
  own(circle(x, y, r), '#fffdf6', {shadow: 9});
  own(circle(x + r * 0.42, y + r * 0.04, pupil), '#c8243c', flat);
  own(circle(x + r * 0.46, y + r * 0.04, pupil * 0.56), INK, flat);
  own(circle(x + r * 0.32, y - pupil * 0.4, pupil * 0.28), '#ffffff', flat);
};
/** Daylight sits in his chair. His crown leaps off his head. */
export const varnosHead = (own) => {
  const put = brush(own);
  of(own, 'hair');
  own('M-96 -60C-120 -130 -50 -164 20 -160C84 -156 116 -116 106 -40C112 20 110 60 96 96L-86 96C-110 50 -112 -10 -96 -60Z', RAVEN, {shadow: 10}); // prettier-ignore
  of(own, 'skin');
  own('M-84 -26C-124 -86 -150 -100 -164 -98C-162 -40 -130 16 -80 28Z', ASHEN, {shadow: 7}); // a bat's ear
  own('M-92 -24C-118 -64 -136 -78 -150 -82C-144 -42 -120 -6 -88 8Z', '#e08aa8', flat);
  own('M-88 -70C-70 -140 80 -142 100 -70C112 -10 104 50 84 96C72 142 52 190 22 208C-10 196 -46 140 -66 92C-92 40 -98 -20 -88 -70Z', ASHEN, {shadow: 10}); // prettier-ignore
  put(circle(-66, 44, 22, 32), '#8a4ab0', 14, 0.5); // hollow cheeks
  of(own, 'hair');
  own('M-92 -50C-104 -130 -30 -150 10 -146C60 -146 112 -130 104 -50C98 -90 74 -112 44 -110C26 -104 18 -88 12 -66C2 -90 -12 -106 -34 -108C-66 -106 -86 -84 -92 -50Z', RAVEN, {shadow: 6}); // prettier-ignore
  put(line([-70, -112, -30, -132, 10, -134], 2, 7, 2), '#9a6ad0', 3, 0.7);
  own('M-28 74C0 56 50 54 80 64C92 104 76 168 34 176C-4 172 -34 118 -28 74Z', THROAT, flat);
  own('M-2 148C8 122 56 120 68 140C60 162 50 174 34 176C18 174 6 164 -2 148Z', TONGUE, flat);
  own('M-26 74C0 56 50 54 80 64L83 78C50 72 4 74 -28 88Z', TEETH, flat);
  own('M-14 76L2 120L18 73ZM44 70L62 116L74 72Z', TEETH, {shadow: 3});
  of(own, 'paper');
  bulging(own, -32, -18, 44, 15);
  bulging(own, 58, -30, 35, 11);
  own(line([-88, -56, -56, -96, -14, -86], 6, 19, 10), RAVEN, {shadow: 4});
  own(line([36, -92, 70, -104, 98, -72], 10, 17, 5), RAVEN, {shadow: 4});
  of(own, 'skin');
  own('M10 -12C34 -4 66 20 80 44C62 54 28 52 8 38C2 22 4 4 10 -12Z', blend(ASHEN, '#d880b0', 0.2), {shadow: 8});
  put(line([22, 4, 50, 26, 66, 40], 3, 8, 3), '#fffdf8', 3, 0.7);
  crown(own.in({at: [-8, -168], turn: -0.2, size: 0.88}));
};
