// The leader of a class, who looks over the ribbon with the deck's name. The fingers on its edge are on the ribbon's
// picture, see ribbon.mjs.
import {flat, ribbon} from '../art/card_scenes/kit.mjs';
import {paint} from '../results/busts.mjs';
import {armOf} from '../results/holds.mjs';
import {blend, xy} from '../lib/draw.mjs';
import {DENSITY, LEADER} from './sizes.mjs';

export const LIGHT = {tint: '#ffe6b0', way: [0.3, -0.9], strong: 0.9, wide: 4, shade: '#3a1c5c'};
const HEAD_SCALE = 0.55;
/** How far the hands are from the ribbon's middle, in pixels. */
export const HANDS = 186;
const FACE = 114; // above the picture's foot
const EDGE = 30; // the ribbon's upper edge at the hands, above the picture's foot
/** By class: eyes, brows and mouth. */
const MOODS = [
  ['open', 'up', 'smile'],
  ['open', 'up', 'laugh'],
  ['open', 'up', 'smile'],
  ['smile', 'up', 'laugh'],
  ['open', 'up', 'smile'],
  ['open', 'up', 'laugh'],
  ['smile', 'up', 'laugh'],
  ['open', 'up', 'laugh'],
];
/** Both arms, from the shoulders to the hands on the ribbon. */
function arms(own, who) {
  const {sleeve, cuff, skin} = armOf(who);
  const cloth = blend(sleeve, '#fff0e0', 0.15); // stands out from the clouds
  const [x, y] = [HANDS / HEAD_SCALE, (FACE - EDGE) / HEAD_SCALE];
  for (const flip of [1, -1]) {
    const arm = own.in({flip});
    arm(ribbon(xy([x - 34, y - 16, x - 4, y + 2]), 44, 50), blend(skin, '#8a3c50', 0.1), {shadow: 5});
    arm(ribbon(xy([46, y + 34, 126, y - 8, 206, y - 40, x - 52, y - 26]), 84, 80, 76, 62), cloth, {shadow: 18});
    arm(ribbon(xy([92, y + 16, 160, y - 10, 236, y - 26]), 4, 8, 2), blend(sleeve, '#120a34', 0.3), {
      ...flat,
      alpha: 0.5,
    });
    arm(ribbon(xy([x - 53, y - 56, x - 42, y - 24, x - 52, y + 12]), 15, 17, 15), cuff, {shadow: 6});
  }
}
export function leader(clan) {
  const size = LEADER.map((v) => Math.round(v * DENSITY));
  return paint(size, clan, {
    place: {x: size[0] / 2, y: size[1] - FACE, scale: HEAD_SCALE},
    light: LIGHT,
    face: MOODS[clan - 1],
    front: arms,
  });
}
