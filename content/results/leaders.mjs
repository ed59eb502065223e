// The leaders at the end of a battle, as small figures. Winners throw up their arms, and losers are sad.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat, GOLD, ribbon} from '../art/card_scenes/kit.mjs';
import {CLASSES, LOOKS as GUESTS} from '../art/goods.mjs';
import {cutHead, onHead} from '../art/leader_heads/index.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {dressed} from '../art/story_looks.mjs';
import {LOOKS} from '../deck_editor/leader_looks.mjs';
import {blend, circle, Picture, stroke, xy} from '../lib/draw.mjs';

const WARM = {tint: '#ffe6b0', way: [0.4, -0.8], strong: 1, wide: 4, shade: '#4a1c5c'};
const COOL = {...WARM, tint: '#cfe0ff', shade: '#141c50'};
const [WIDTH, HEIGHT] = [616, 704];
const SCALE = 1.76; // pixels for each unit of a figure
const FOOT = 184;

/** A coat and a cloak, which blows to the left. */
function guest(id) {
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

function stands(own, [cloth, boot], thick = 1) {
  for (const side of [-1, 1]) {
    const at = (x) => side * (20 + x);
    own(ribbon(xy([side * 13, 106, side * 17, 136, side * 20, 162]), 25 * thick, 22 * thick, 18 * thick), cloth, {shadow: 5}); // prettier-ignore
    own(`M${at(-13)} 152H${at(13)}V169C${at(22)} 171 ${at(30)} 174 ${at(32)} 184H${at(-13)}Z`, boot, {shadow: 5});
  }
}
/** An arm that is thrown up. */
function raised(own, side, skin, {sleeve, cuff, hand = skin, thick = 1}) {
  const [x, y] = [side * 104, -22];
  own(ribbon([[side * 26, 58], [side * 74, 48], [x - side * 3, y + 16]], 25 * thick, 23 * thick, 19 * thick), sleeve, {shadow: 6}); // prettier-ignore
  own(stroke([[x - side * 14, y + 17], [x + side * 8, y + 21]], 9), cuff, {shadow: 3}); // prettier-ignore
  own(circle(x, y, 14 * thick ** 0.5), hand, {shadow: 5});
  own(circle(x - side * 12, y + 2, 5.5), hand, {shadow: 3}); // the thumb
}

/** An arm that hangs down. */
function hanging(own, side, skin, {sleeve, cuff, hand = skin, thick = 1}) {
  const [x, y] = [side * 60, 122];
  own(circle(x, y, 14 * thick ** 0.5), hand, {shadow: 5});
  own(ribbon([[side * 26, 58], [side * 52, 76], [x, y - 14]], 25 * thick, 23 * thick, 19 * thick), sleeve, {shadow: 6}); // prettier-ignore
  own(stroke([[x - side * 11, y - 13], [x + side * 11, y - 15]], 9), cuff, {shadow: 3}); // prettier-ignore
}

const POSES = {
  win: {
    faces: [
      ['starry', 'up', 'laugh'],
      ['smile', 'up', 'laugh'],
    ],
    light: WARM,
    turn: -0.07,
    arm: raised,
  },
  lose: {faces: [['sad', 'sad', 'wobble']], light: COOL, turn: 0.1, arm: hanging},
};
function figure(id, {faces, light, turn, arm}) {
  const look = LOOKS[id - 1] ?? guest(id);
  const {features} = dressed(id);
  const p = new Picture(WIDTH, HEIGHT);
  const place = {x: WIDTH / 2, y: HEIGHT - 12 - FOOT * SCALE, scale: SCALE};
  return paintOn(p, {light, face: {...place, radius: 46 * SCALE}, size: 2}, (sheet) => {
    const own = cutter(sheet, place, light);
    const head = own.in({at: [0, -16], turn, size: 0.56});
    cutHead(head, features, 'hair');
    look.behind?.(own.in({at: [0, -5], size: 1.1}));
    stands(own, id === 1 ? ['#3c7a48', look.legs[1]] : look.legs, look.thick); // Mirel in leggings
    for (const side of [-1, 1]) arm(own, side, features.skin, look);
    look.body(own);
    for (const part of onHead(faces[id % faces.length])) cutHead(head, features, part);
  });
}

const two = (n) => String(n).padStart(2, '0');
export const PICTURES = Object.fromEntries(
  [...CLASSES.map((_, i) => i + 1), 500002, ...GUESTS.map(([id]) => id)].flatMap((id) =>
    Object.entries(POSES).map(([end, pose]) => [
      `Ui/ClassChar/Textures/Base/class_${two(id)}_base_${end}.png`,
      () => figure(id, pose),
    ]),
  ),
);
