// A card's figure without its land. In card details it stands beside the card, behind the upper edge of a sheet of paper.
// Parts that end a little below this edge, such as a hand or a tail, hang over the paper.
import {circle, Picture, xy} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

import {HEIGHT, WIDTH} from './cards.mjs';

// The space around the card's picture: wings and tails need more room than that.
const SIDE = 248;
const ABOVE = 120;
// Rows that the sheet covers, and rows that hang over it. card_world.cpp repeats both.
const COVERED = 20;
const HANGING = 28;
const GROUND = 452; // below, there is only ground, whose ends would be seen
const MOST = 275; // the height that is shown if the face doesn't need more

// These figures have signs on them that can't be mirrored.
const WRITINGS = new Set(['neutral/guiding_map', 'runewright/letter_on_the_wind', 'neutral/end_of_the_road']);
const LEAST_PART = 250; // pixels, below which nothing hangs over the paper

const isSolid = (alpha) => alpha > 0.5;

/** The part that has something in it: {left, right, top, bottom}. */
export function extentOf({width, height, data}) {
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

/** Whether the figure ends at a side of the card's picture, so that it would have a straight edge here. */
function isCutOff({width, data}, bottom) {
  const isThere = (x, y) => isSolid(data[(y * width + x) * 4 + 3]);
  const most = 110;
  for (let x = 2; x < width - 2; x++) {
    if (x > SIDE - 6 && x < SIDE + WIDTH + 6) continue;
    const outwards = x < SIDE ? -2 : 2;
    let rows = 0;
    for (let y = 0; y < bottom; y++) if (isThere(x, y) && !isThere(x + outwards, y)) rows++;
    if (rows > most) return true;
  }
  return isThere(2, ABOVE + 100) && isThere(width - 3, ABOVE + 100);
}

/** Shows only what is in a round window with a golden frame. */
function throughWindow(picture, {x, y}) {
  const radius = 168;
  const {width, data} = picture;
  for (let i = 0; i < data.length; i++) {
    const pixel = i >> 2;
    const away = Math.hypot((pixel % width) + 0.5 - x, Math.floor(pixel / width) + 0.5 - y);
    data[i] *= Math.max(0, Math.min(1, radius + 0.5 - away));
  }
  const gold = {
    from: [x - 120, y - 120],
    to: [x + 120, y + 120],
    stops: xy([0, '#fff3ba', 0.5, '#eab44c', 1, '#8a5216']),
  };
  picture.fill(circle(x, y, radius + 9) + circle(x, y, radius - 1), gold, {place: {holes: true}, shadow: 8});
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
 * Returns the part of a card's figure above the edge and, below it, the part that hangs over the paper.
 */
export async function freeFigure(card, evolved) {
  const {draw, face, canMirror} = (await import(`./card_scenes/${card.scene}.mjs`)).default.free(card, evolved);
  const stage = new Picture(WIDTH + 2 * SIDE, HEIGHT + ABOVE);
  draw(stage, {x: SIDE, y: ABOVE});
  if (isCutOff(stage, ABOVE + face.y + face.radius)) throughWindow(stage, {x: SIDE + face.x, y: ABOVE + face.y});
  const {left, right, top, bottom} = extentOf(stage);
  const width = right - left;
  const below = (edge) => stage.part(left, edge, width, Math.min(HANGING, stage.height - edge));
  const least = ABOVE + face.y + 2.1 * face.radius;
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
  // Without an aftermath, it is the card's own figure, so it looks the other way.
  return {png: cutOut(canMirror && !WRITINGS.has(card.scene) ? mirrored(sheet) : sheet)};
}
