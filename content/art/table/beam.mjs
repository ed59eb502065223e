// The light of a lamp above the stage.
import {Picture} from '../../lib/draw.mjs';

import {smooth} from './smooth.mjs';

export const BEAM = [340, 400];
/** A soft cone of light from the upper left corner. It is white, so that it can have any colour. */
function beam() {
  const [wide, high] = BEAM;
  const aim = Math.atan2(high, wide);
  return new Picture(...BEAM).each((x, y) => {
    const far = Math.hypot(x / wide, y / high);
    const aside = Math.abs(Math.atan2(y + 20, x + 20) - aim) / 0.24;
    const light = smooth(1 - aside) * smooth((1.2 - far) * 1.1);
    return [1, 1, 1, light * smooth(Math.min(wide - x, high - y) / 90) * smooth(Math.min(x, y) / 60)];
  });
}

export const PICTURES = {'app/Images/Stage/beam.png': beam};
