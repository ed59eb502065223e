// Cards on which a follower is seen from near, as it looks on the stage: large, before calm scenery of one colour family,
// and with a light behind it. In the hand, only x 27 to 357 and y 33 to 386 are seen, so faces belong at about 192, 200.
import {circle} from '../../lib/draw.mjs';
import {faceOf} from '../fighters/people.mjs';
import {soften} from '../grids.mjs';

import {beams, flat, many, ribbon, shine} from './kit.mjs';
import {cardScene} from './scene.mjs';

/** The light of the stage, from the upper right. */
const SUN = {tint: '#fff0c8', way: [0.6, -0.7], strong: 0.5, wide: 3.6, shade: '#4a1c54'};

/**
 * Returns a card's scene, as `cardScene` does.
 *   draw   draws the figure. Followers' files in art/fighters export theirs, so both show the same person
 *   shown  the card: {place, face, isFlat, light, sky, behind, before}. place: where the figure is. The others are as in
 *          scene.mjs, but `light` only has the colours that differ from those of the stage. Set isFlat if arms or things
 *          would rise above the frame beside the head, because the figure can't be drawn without them
 *   later  the same for the evolved form
 */
export function closeUp(draw, shown, later) {
  const moment = ({place = {}, light, behind, before = () => {}, ...others}, how) => ({
    light: {...SUN, ...light},
    behind(cut, next) {
      behind(cut, next);
      outOfFocus(cut.picture);
    },
    hero: (cut) => draw(cut.in(place), how),
    before,
    ...others,
  });
  return cardScene({...moment(shown, {}), later: later && moment(later, {isEvolved: true})});
}

/** Blurs all that is there already, so that the figure before it is clear. */
function outOfFocus({data, width, height}, radius = 3) {
  const grid = new Float32Array(width * height);
  for (let channel = 0; channel < 3; channel++) {
    for (let i = 0; i < grid.length; i++) grid[i] = Math.min(1, data[i * 4 + channel]);
    soften(grid, width, height, radius);
    for (let i = 0; i < grid.length; i++) data[i * 4 + channel] = grid[i];
  }
}

/** A light behind the figure, which spreads over the whole picture. */
export const lightBehind = (cut, next, tone, {at = [206, 176], far = 270, rays = 12, strong = 'd8'} = {}) => {
  cut(...shine(at, far, tone, strong), {add: true, ...flat});
  if (rays) cut(beams(next, at, 640, rays, 0, 2 * Math.PI, 0.07), tone, {alpha: 0.16, ...flat});
};

/** Soft hills, from the farthest to the nearest: [height, tone]. */
export const hills = (cut, ...rows) =>
  rows.forEach(([y, tone], i) => {
    const [a, b] = i % 2 ? [26, -22] : [-24, 20];
    cut(`M-20 560V${y + a}C70 ${y - a} 130 ${y + b} 210 ${y}C290 ${y - b} 330 ${y + a} 404 ${y + b}V560Z`, tone, {
      shadow: 6,
    });
  });

/** Tree trunks at both sides, in two rows. tones: of the far row and the near one */
export const woods = (cut, [far, near]) => {
  for (const [x, wide, tone] of [
    [84, 24, far],
    [296, 28, far],
    [14, 62, near],
    [372, 56, near],
  ])
    cut(ribbon([[x, -30], [x + 6, 200], [x - 4, 400], [x - 6, 560]], wide, wide * 0.86, wide, wide * 1.5), tone, {shadow: 6}); // prettier-ignore
};

/** Round bushes along the lower edge, in front of the figure. */
export const bushes = (cut, tone, y = 500) => {
  const shape = many(9, (i) => circle(-8 + i * 50, y + 44 - 22 * Math.abs(i / 4 - 1) ** 2 - (i % 2) * 10, 44));
  cut(shape, tone, {shadow: 3});
};

/** Lines of wind from left to right. */
export const wind = (cut, tone, ...ways) => {
  for (const [x, y, long, wide = 9] of ways)
    cut(ribbon([[x, y], [x + long * 0.4, y - 8], [x + long, y + 2]], 1, wide, 1), tone, {alpha: 0.6, ...flat}); // prettier-ignore
};

/**
 * A person's head without hair, about 200 wide. It looks to the right, as fighters do.
 *   look, anger, iris, brow  as `eyes` of `faceOf` takes them
 *   kind                     the mouth
 */
export function personsHead(own, {skin, kind, hasLashes = false, ...eyes}) {
  const {cheeks, mouth, nose, eyes: drawEyes} = faceOf(skin, {hasLashes});
  own('M-92 -30C-86 -92 92 -96 104 -30C112 28 76 92 16 98C-46 94 -100 32 -92 -30Z', skin, {shadow: 9});
  cheeks(own, [-52, 34, 84, 30]);
  mouth(own, {at: [24, 64], size: 0.86, kind});
  drawEyes(own, {at: [-30, -6, 60, -10], r: [37, 35], ...eyes});
  nose(own, [24, 24], [17, 15]);
}
