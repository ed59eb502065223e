// The leader of a class, who marches ahead of the deck with its flag. The flag's cloth is in banner.mjs.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, GOLD, ribbon} from '../art/card_scenes/kit.mjs';
import {cutHead, onHead} from '../art/leader_heads/index.mjs';
import {dressed} from '../art/story_looks.mjs';
import {circle, Picture, stroke, xy} from '../lib/draw.mjs';
import {LOOKS} from './leader_looks.mjs';
import {DENSITY, LEADER, POLE as FROM_MIDDLE} from './sizes.mjs';

const LIGHT = {tint: '#ffe6b0', way: [0.5, -0.8], strong: 1, wide: 4, shade: '#4a1c5c'};
const SCALE = 0.627; // pixels for each unit of a figure
const POLE = (FROM_MIDDLE * DENSITY) / SCALE;
const HANDS = [
  [POLE, 34],
  [70, 22],
];

/** One leg pushes, and the other one is thrown forward. */
function legs(own, [cloth, boot], thick = 1) {
  own(ribbon(xy([-12, 106, -16, 130, -30, 150]), 24 * thick, 20 * thick, 16 * thick), cloth, {shadow: 5});
  own('M-42 140H-17V158C-8 160 0 162 2 172H-42Z', boot, {shadow: 5});
  own(ribbon(xy([12, 108, 48, 112, 86, 98]), 27 * thick, 25 * thick, 19 * thick), cloth, {shadow: 6});
  own('M74 82L86 112C98 117 108 112 111 102C114 88 124 74 123 58C116 45 102 50 99 63C97 75 88 79 74 82Z', boot, {
    shadow: 6,
  });
  own(stroke(xy([106, 112, 116, 86, 125, 62]), 5), '#e8c8a0', {shadow: 3});
  own(stroke(xy([74, 80, 87, 114]), 8), GOLD, {shadow: 3});
}
function arm(own, side, skin, {sleeve, cuff, hand = skin, thick = 1}) {
  const [x, y] = HANDS[side < 0 ? 0 : 1];
  const elbow = side < 0 ? [-62, 78] : [60, 70];
  own(ribbon([[side * 26, 56], elbow, [x, y + 12]], 24 * thick, 22 * thick, 17 * thick), sleeve, {shadow: 6});
  own(
    ribbon(
      [
        [x + (elbow[0] - x) * 0.3 - 9, y + 20],
        [x + 9, y + 20],
      ],
      9,
      9,
    ),
    cuff,
    {shadow: 3},
  );
  own(circle(x, y, 12 * thick ** 0.5), hand, {shadow: 5});
  own([-5, 1, 7].map((by) => stroke(xy([x - 8, y + by - 1, x + 4, y + by - 1]), 1.6)).join(''), '#5a2c3c', {
    alpha: 0.5,
    shadow: 0,
  });
}

export function leader(clan) {
  const look = LOOKS[clan - 1];
  const {features} = dressed(clan);
  const [width, height] = LEADER.map((v) => Math.round(v * DENSITY));
  const p = new Picture(width, height);
  const place = {x: width / 2, y: height - 177 * SCALE, scale: SCALE};
  return paintOn(p, {light: LIGHT, face: {...place, radius: 46 * SCALE}}, (sheet) => {
    const own = cutter(sheet, place, LIGHT);
    const head = own.in({at: [0, -16], turn: 0.05, size: 0.54});
    cutHead(head, features, 'hair');
    look.behind?.(own.in({at: [0, -5], size: 1.1}));
    own(stroke(xy([POLE, 172, POLE, -84]), 8), '#a86c3c', {shadow: 5});
    own(`M${POLE} -112L${POLE + 11} -92L${POLE} -78L${POLE - 11} -92Z`, GOLD, {shadow: 4});
    legs(own, look.legs, look.thick);
    look.body(own);
    look.holds(own.in({at: HANDS[1], turn: 0.22}));
    for (const side of [-1, 1]) arm(own, side, features.skin, look);
    for (const part of onHead(look.face)) cutHead(head, features, part);
  });
}
