// The boxes of card packs. Each set has its own paper and emblem. The plain one is in box_pictures.mjs.
import {lay} from '../art/paper.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {PACKS as LOOKS} from '../art/shop.mjs';
import {artOf, stampCard} from '../art/shown_cards.mjs';
import {blend, circle, Picture, ring} from '../lib/draw.mjs';
import {PACKS} from '../shop/packs.mjs';

import {box} from './box_layout.mjs';
import {flap, wall} from './box_pictures.mjs';

const SETS = [...new Set(PACKS.map(({id, show = id}) => show))];
const folder = (set) => `PackBox/md_gachabox_${set}`;

function look(set) {
  const {palette, card} = LOOKS[set];
  const colors = PALETTES[palette];
  const [dark, middle] = colors.sky;
  return {
    paper: {
      from: [0, 0],
      to: [0, 290],
      stops: [
        [0, blend(middle, colors.light, 0.22)],
        [0.5, middle],
        [1, blend(dark, middle, 0.3)],
      ],
    },
    sign: (p, x, y, scale) => {
      // a round window
      const place = {x, y, scale};
      const inside = new Picture(p.width, p.height);
      stampCard(inside, artOf(card), {x, y: y + 9 * scale, scale: 0.22 * scale, shadow: 0});
      lay(p, inside, p.cover(circle(0, 0, 37), place));
      p.fill(ring(0, 0, 39, 36), '#f0cc84', {place, shadow: 2 * scale});
    },
  };
}
export const PICTURES = Object.fromEntries(
  SETS.flatMap((set) => [
    [`${folder(set)}/wall_out.png`, wall(false, look(set))],
    [`${folder(set)}/flap_out.png`, flap(false, look(set))],
  ]),
);
export const BUNDLED = Object.fromEntries(
  SETS.map((set) => [`PackBox/prefab/md_gachabox_${set}`, () => box(folder(set))]),
);
