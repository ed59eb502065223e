// Followers as they stand on the stage of a battle. Each has a file CLASS/CARD.mjs here, with the same name as its card's
// scene, whose default export is `fighter(draw)`. Figures are small on the screen, so they are made of few large shapes.
// docs/formats.md says what makes a good one ("A follower's figure").
//
// This file also has what all of them are cut with. Parts that many have are in faces.mjs, limbs.mjs, beasts.mjs and
// things.mjs, and those of a single class in its folder.
import {Picture} from '../../lib/draw.mjs';
import {cutOut} from '../../lib/jpeg.mjs';
import {of} from '../brushes.mjs';
import {cutter} from '../card_scenes/kit.mjs';
import {cutFromCardboard} from '../cardboard.mjs';
import {Canvas, expose} from '../paint.mjs';

export {blend, circle, polygon, rect, ring, star, stroke, xy} from '../../lib/draw.mjs';
export {brush, line, of} from '../brushes.mjs';
export {flat, GOLD, many} from '../card_scenes/kit.mjs';
export {INK} from '../faces.mjs';

const LIGHT = {tint: '#fff0c4', way: [0.55, -0.8], fall: '#2a0830'}; // the sun is at the upper right
const [WIDTH, HEIGHT] = [784, 912];
const MARGIN = 12; // room for a soft shadow of the same picture

/**
 * Makes a fighter. draw(cut, {isEvolved, isHurt}) draws it from head to foot. It looks to the right, its middle is at 0, 0,
 * its feet stand at y 240, and its head ends at about -240. It may be 700 wide. Only the face changes if it is hurt.
 * Returns
 *   leap(isEvolved)       the figure as it stands on the stage
 *   hurt(isEvolved)       what covers it while it is hurt
 *   picture(look, scale)  the figure before it is cut out. look: what `draw` gets
 */
export function fighter(draw) {
  const picture = (look, scale = 1) => {
    const canvas = new Canvas(WIDTH * scale, HEIGHT * scale, {material: 'paper', light: LIGHT});
    const place = {x: canvas.width / 2, y: canvas.height / 2, scale};
    draw(cutter(canvas, place, {...LIGHT, strong: 0.45, wide: 4, shade: '#241046'}), look);
    expose(canvas);
    return canvas;
  };
  return {
    picture,
    leap(isEvolved) {
      const scale = isEvolved ? 1.25 : 1; // evolving fills the screen
      return {png: cutOut(trimmed(cutFromCardboard(picture({isEvolved}, scale), scale)))};
    },
    hurt: (isEvolved) => ({png: cutOut(changed(picture({isEvolved, isHurt: true}), picture({isEvolved})))}),
  };
}

/** Lays a sheet of a material, see `of`. */
export function lay(own, material, shape, tone, shadow = 8) {
  of(own, material);
  own(shape, tone, {shadow});
}

/** The part around the middle that is within `aside` and `high` of it. */
const middleOf = (picture, aside, high) => {
  const [x, y] = [Math.min(picture.width / 2, Math.ceil(aside)), Math.min(picture.height / 2, Math.ceil(high))];
  return picture.part(picture.width / 2 - x, picture.height / 2 - y, 2 * x, 2 * y);
};

/** Leaves out what is empty around a figure. It stays in the middle of its picture. */
function trimmed(picture) {
  const {width, height, data} = picture;
  let [aside, high] = [0, 0];
  for (let y = 0, k = 3; y < height; y++)
    for (let x = 0; x < width; x++, k += 4)
      if (data[k] > 0.06) {
        aside = Math.max(aside, Math.abs(x + 0.5 - width / 2));
        high = Math.max(high, Math.abs(y + 0.5 - height / 2));
      }
  return middleOf(picture, Math.ceil(aside) + MARGIN, Math.ceil(high) + MARGIN);
}

/** The part of a picture that differs from another one, with soft edges. It has the same middle. */
function changed({width, height, data}, before) {
  const differs = new Float32Array(width * height);
  let [aside, high] = [0, 0];
  for (let i = 0; i < differs.length; i++) {
    const differsIn = (c) => Math.abs(data[i * 4 + c] - before.data[i * 4 + c]) > 0.03;
    if (!differsIn(0) && !differsIn(1) && !differsIn(2)) continue;
    differs[i] = 1;
    aside = Math.max(aside, Math.abs((i % width) + 0.5 - width / 2));
    high = Math.max(high, Math.abs(Math.floor(i / width) + 0.5 - height / 2));
  }
  const patch = new Picture(width, height);
  const soft = patch.blur({x: 0, y: 0, width, height, data: differs}, 2).data;
  for (let i = 0, k = 0; i < soft.length; i++, k += 4) {
    const part = Math.min(1, soft[i] * 4);
    for (let c = k; c < k + 3; c++) patch.data[c] = data[c] * part;
    patch.data[k + 3] = part;
  }
  return middleOf(patch, aside + 2, high + 2);
}
