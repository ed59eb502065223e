// The boxes of card packs. Each set has its own: folded like the plain one, with its own colours and emblem.
import {figure} from '../art/motifs.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {PACKS as LOOKS} from '../art/shop.mjs';
import {blend, circle, ring} from '../lib/draw.mjs';
import {PACKS} from '../shop/packs.mjs';

import {box} from './layouts.mjs';
import {flap, wall} from './pictures.mjs';

const SETS = [...new Set(PACKS.map(({id, show = id}) => show))];
const folder = (set) => `PackBox/md_gachabox_${set}`;

function look(set) {
  const {palette, art, zoom} = LOOKS[set];
  const colors = PALETTES[palette];
  const [dark, middle, low] = colors.sky;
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
      // a round window with the moon
      const place = {x, y, scale};
      p.fill(
        circle(0, 0, 37),
        {
          from: [x, y - 37 * scale],
          to: [x, y + 37 * scale],
          stops: [
            [0, dark],
            [0.6, middle],
            [1, low],
          ],
        },
        {place},
      );
      p.fill(circle(0, -4, 22), colors.light, {place, glow: 10 * scale, alpha: 0.95});
      figure(p, art, {x, y: y + 2 * scale, scale: scale * zoom * 0.4}, colors);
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
