// The leaders as small figures, who jump for joy: at a new rank, with one hand on its medal, which is at their right. They wear what they wear ahead of
// their decks; guests have coats in their own colours.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat, GOLD, ribbon} from '../art/card_scenes/kit.mjs';
import {CLASSES, LOOKS as GUESTS} from '../art/goods.mjs';
import {cutHead, onHead} from '../art/leader_heads/index.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {dressed} from '../art/story_looks.mjs';
import {LOOKS} from '../deck_editor/leader_looks.mjs';
import {blend, circle, Picture, stroke, xy} from '../lib/draw.mjs';

const LIGHT = {tint: '#ffe6b0', way: [0.4, -0.8], strong: 1, wide: 4, shade: '#4a1c5c'};
/** In pixels. The foot that stands is in the middle of the lower edge. */
export const SIZE = [600, 620];
const SCALE = 1.8; // pixels for each unit of a figure
const FOOT = [9, 184];
const REACH = [130, -2]; // the hand on the medal
/** The same in pixels from the foot, upwards. */
export const HAND = [(REACH[0] - FOOT[0]) * SCALE, (FOOT[1] - REACH[1]) * SCALE];

/** A coat and a cloak, which blows to the left. */
export function guest(id) {
  const {colors, palette} = dressed(id);
  const [dark, cloth, light, accent] = colors ?? PALETTES[palette].figure;
  const coat = blend(cloth, light, 0.25);
  return {
    legs: [blend(dark, cloth, 0.4), blend(accent, dark, 0.35)],
    sleeve: coat,
    cuff: accent,
    behind: (own) => {
      own('M-24 46C-52 62 -70 92 -112 112C-98 118 -92 124 -96 138C-76 132 -66 140 -58 152C-40 140 -10 138 20 128L26 46Z', accent, {shadow: 8}); // prettier-ignore
      own('M-24 50C-40 80 -62 104 -96 138C-76 132 -66 140 -58 152C-44 120 -26 90 -8 60Z', dark, {alpha: 0.45, ...flat});
    },
    body: (own) => {
      own('M-26 44C-36 66 -40 96 -46 118C-20 128 20 128 42 114C36 94 36 66 26 44Z', coat, {shadow: 8});
      own('M-43 106C-18 116 18 116 40 103L42 114C20 128 -20 128 -46 118Z', light, {shadow: 3});
      own('M-37 86C-14 94 16 94 36 84L37 95C16 104 -14 104 -39 97Z', dark, {shadow: 3});
      own(circle(4, 96, 8), GOLD, {shadow: 3});
      own('M-30 42C-14 58 16 58 30 42L36 54C18 74 -16 74 -36 56Z', accent, {shadow: 5});
    },
  };
}

/** One leg stands, and the other one kicks. */
function legs(own, [cloth, boot], thick = 1) {
  own(ribbon(xy([-12, 106, -15, 136, -23, 162]), 25 * thick, 22 * thick, 18 * thick), cloth, {shadow: 5});
  own('M-37 152H-10C-11 160 -8 165 2 167C12 169 16 175 14 184H-36C-40 178 -39 164 -37 152Z', boot, {shadow: 5});
  own('M-38 179H14.5L14 184H-36Z', blend(boot, '#1c0c30', 0.55), flat);
  own(stroke(xy([-40, 153, -8, 153]), 8), GOLD, {shadow: 3});
  own(ribbon(xy([12, 108, 48, 114, 84, 100]), 27 * thick, 25 * thick, 19 * thick), cloth, {shadow: 6});
  own('M74 82L86 112C98 117 108 112 111 102C114 88 124 74 123 58C116 45 102 50 99 63C97 75 88 79 74 82Z', boot, {
    shadow: 6,
  });
  own(stroke(xy([74, 80, 87, 114]), 8), GOLD, {shadow: 3});
}
/** The left arm is thrown up, and the right one holds the medal's rim. */
function arm(own, side, skin, {sleeve, cuff, hand = skin, thick = 1}) {
  const [x, y] = side > 0 ? REACH : [-104, -22];
  const wrist = side > 0 ? [x - 14, y + 9] : [x + 3, y + 16];
  const elbow = side > 0 ? [80, 46] : [-74, 48];
  own(ribbon([[side * 26, 58], elbow, wrist], 25 * thick, 23 * thick, 19 * thick), sleeve, {shadow: 6});
  if (side > 0) own(stroke([[x - 21, y - 3], [x - 5, y + 17]], 9), cuff, {shadow: 3}); // prettier-ignore
  else own(stroke([[x + 14, y + 17], [x - 8, y + 21]], 9), cuff, {shadow: 3}); // prettier-ignore
  own(circle(x, y, 14 * thick ** 0.5), hand, {shadow: 5});
  if (side < 0) return own(circle(x + 12, y + 2, 5.5), hand, {shadow: 3}); // the thumb
  for (const [u, v] of xy([5, -12, 12, -4, 13, 6])) own(circle(x + u, y + v, 5.5), hand, {shadow: 3});
}

const CHEERS = [
  ['starry', 'up', 'laugh'],
  ['smile', 'up', 'laugh'],
];
function dancer(id) {
  const look = LOOKS[id - 1] ?? guest(id);
  const {features} = dressed(id);
  const [width, height] = SIZE;
  const p = new Picture(width, height);
  const place = {x: width / 2 - FOOT[0] * SCALE, y: height - 6 - FOOT[1] * SCALE, scale: SCALE};
  return paintOn(p, {light: LIGHT, face: {...place, radius: 46 * SCALE}}, (sheet) => {
    const own = cutter(sheet, place, LIGHT);
    const head = own.in({at: [0, -16], turn: -0.07, size: 0.56});
    cutHead(head, features, 'hair');
    look.behind?.(own.in({at: [0, -5], size: 1.1}));
    legs(own.in({flip: -1}), look.legs, look.thick);
    for (const side of [-1, 1]) arm(own, side, features.skin, look);
    look.body(own);
    for (const part of onHead(CHEERS[id % CHEERS.length])) cutHead(head, features, part);
  });
}

const two = (n) => String(n).padStart(2, '0');
export const PICTURES = Object.fromEntries(
  [...CLASSES.map((_, i) => i + 1), 500002, ...GUESTS.map(([id]) => id)].map((id) => [
    `app/Images/Results/rank_leader_${two(id)}.png`,
    () => dancer(id),
  ]),
);
