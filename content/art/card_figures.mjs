// A card's figure without its land. In card details it stands beside the card, behind the upper edge of a sheet of paper.
// Parts that end a little below this edge, such as a hand or a tail, hang over the paper.
import {Picture} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

import {HEIGHT, WIDTH} from './cards.mjs';

// The space around the card's picture: wings and tails need more room than that.
const SIDE = 168;
const ABOVE = 120;
// Rows that the sheet covers, and rows that hang over it. card_world.cpp repeats both.
const COVERED = 20;
const HANGING = 28;
const GROUND = 452; // below, there is only ground, whose ends would be seen
const MOST = 250; // the height that is shown if the face doesn't need more

// These figures have signs on them that can't be mirrored.
const WRITINGS = new Set(['neutral/guiding_map', 'runewright/letter_on_the_wind', 'neutral/end_of_the_road']);
const LEAST_PART = 250; // pixels, below which nothing hangs over the paper

const isSolid = (alpha) => alpha > 0.5;

/** The part that has something in it: {left, right, top, bottom}. */
function extentOf({width, height, data}) {
  const extent = {left: width, right: 0, top: height, bottom: 0};
  for (let y = 0, k = 3; y < height; y++)
    for (let x = 0; x < width; x++, k += 4)
      if (data[k] > 0.06) {
        extent.left = Math.min(extent.left, x);
        extent.right = Math.max(extent.right, x + 1);
        extent.top = Math.min(extent.top, y);
        extent.bottom = y + 1;
      }
  return extent;
}

/** Finds the parts of a strip that end within it, so that they can hang over the paper. hanging: 1 or 0 for each pixel */
function findHanging({width, height, data}) {
  const size = width * height;
  const goesOn = new Uint8Array(size);
  const next = [];
  const visit = (i) => {
    if (i < 0 || i >= size || goesOn[i] || !isSolid(data[i * 4 + 3])) return;
    goesOn[i] = 1;
    next.push(i);
  };
  for (let x = 0; x < width; x++) visit(size - 1 - x);
  while (next.length) {
    const i = next.pop();
    if (i % width) visit(i - 1);
    if ((i + 1) % width) visit(i + 1);
    visit(i - width);
    visit(i + width);
  }
  const hanging = new Float32Array(size);
  let count = 0;
  for (let i = 0; i < size; i++) {
    if (goesOn[i] || !isSolid(data[i * 4 + 3])) continue;
    hanging[i] = 1;
    count++;
  }
  return {hanging, count};
}

/** Leaves only what hangs over the paper, with its shadow. */
function keepHanging(picture) {
  const {width, height, data} = picture;
  const {hanging} = findHanging(picture);
  const near = picture.blur({x: 0, y: 0, width, height, data: hanging}, 6).data;
  for (let i = 0; i < hanging.length; i++) {
    const part = hanging[i] || (isSolid(data[i * 4 + 3]) ? 0 : Math.min(1, near[i] * 3));
    for (let k = i * 4; k < i * 4 + 4; k++) data[k] *= part;
  }
  return picture;
}

/** The figure looks the other way than in the card. */
function mirrored({width, height, data}) {
  const out = new Picture(width, height);
  for (let y = 0, i = 0; y < height; y++)
    for (let x = 0; x < width; x++, i += 4) {
      const from = (y * width + width - 1 - x) * 4;
      out.data.set(data.subarray(from, from + 4), i);
    }
  return out;
}

/**
 * Returns the part of a card's figure above the edge and, below it, the part that hangs over the paper. A picture of one
 * pixel means that nothing can be shown.
 */
export async function freeFigure(card, evolved) {
  const {draw, face} = (await import(`./card_scenes/${card.scene}.mjs`)).default.free(card, evolved);
  const stage = new Picture(WIDTH + 2 * SIDE, HEIGHT + ABOVE);
  draw(stage, {x: SIDE, y: ABOVE});
  const {left, right, top, bottom} = extentOf(stage);
  if (right - left === stage.width && top === 0) return {png: new Picture(1, 1)}; // it fills the whole picture
  const width = right - left;
  const below = (edge) => stage.part(left, edge, width, Math.min(HANGING, stage.height - edge));
  const least = ABOVE + face.y + 1.4 * face.radius;
  const usual = Math.round(Math.min(Math.max(top + MOST, least), ABOVE + GROUND, bottom));
  // where most hangs over the paper
  let [edge, most] = [usual, LEAST_PART];
  for (let at = Math.max(usual - 40, Math.ceil(least)); at <= Math.min(usual + 40, ABOVE + GROUND, bottom); at += 8) {
    const {count} = findHanging(below(at));
    if (count > most * 1.1) [edge, most] = [at, count];
  }
  const high = edge - top + COVERED;
  const sheet = new Picture(width, high + HANGING);
  sheet.put(stage.part(left, top, width, Math.min(high, stage.height - top)), 0, 0);
  if (most > LEAST_PART) sheet.put(keepHanging(below(edge)), 0, high);
  // Spells and amulets have only one form, so their card shows the same figure.
  return {png: cutOut(evolved || WRITINGS.has(card.scene) ? sheet : mirrored(sheet))};
}
