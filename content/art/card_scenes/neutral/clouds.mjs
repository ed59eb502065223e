// Clouds, as somebody sees them who is above them.
import {circle} from '../../../lib/draw.mjs';
import {many} from '../kit.mjs';

/** A sea of clouds from the height y down to the picture's end. size: of its waves. */
export function cloudSea(cut, next, y, tone, {size = 1, ...more} = {}) {
  const count = Math.ceil(440 / (46 * size));
  const puff = (i) => {
    const r = (30 + next() * 22) * size;
    return circle(-20 + i * 46 * size, y + r * 0.6 + next() * 16 * size, r, r * 0.8);
  };
  cut(`M-30 ${y + 36 * size}H414V560H-30Z${many(count, puff)}`, tone, {shadow: 10, ...more});
}

/** A single cloud, flat below. */
export const cloud = (cut, tone, place) =>
  cut(
    'M-74 18C-92 18 -92 -8 -68 -8C-66 -34 -32 -42 -18 -24C-4 -52 44 -46 44 -14C66 -22 88 -6 78 10C76 16 70 18 62 18Z',
    tone,
    {shadow: 6, ...place},
  );
