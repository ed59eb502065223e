// What spells and amulets leave behind, without its land, for card details. It stands behind the sheet with the card's
// texts. Parts that end a little below the sheet's upper edge, such as a hand or a tail, hang over it.
// Followers show their figure of battles (fighters/) instead.
import {circle, Picture, xy} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

import {HEIGHT, WIDTH} from './cards.mjs';

// The space around the card's picture: wings and tails need more room than that.
const SIDE = 272;
const ABOVE = 120;
// Rows that the edge covers, and rows that hang over it. card_world.cpp repeats them, and HELD.
const COVERED = 20;
const HANGING = 42;
const HELD = 20; // what hangs over the edge begins at least this many rows above it, and there it appears gradually
const GROUND = 452; // below, there may be only ground, whose ends would be seen
const MOST = 275; // the height of what stands on the sheet, if its face doesn't need more

/** The room above the sheet of a follower with short texts, in units of the screen. */
const ROOM = {high: 350, wide: 770};
const PIXELS = 1.4; // of each unit. card_world.cpp repeats this
const LARGEST = 2.2; // as a figure, in units for each pixel of the card

// These figures have signs on them that can't be mirrored.
const WRITINGS = new Set(['neutral/guiding_map', 'runewright/letter_on_the_wind', 'neutral/end_of_the_road']);
const LEAST_PART = 250; // pixels, below which nothing hangs over the edge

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

/** Finds the parts of a strip that begin above it and end within it. hanging: 1 or 0 for each pixel */
function findHanging({width, height, data}) {
  const size = width * height;
  const isSeen = new Uint8Array(size);
  /** Returns all solid pixels that are connected with a row. */
  const connected = (row) => {
    const found = [];
    const visit = (i) => {
      if (i < 0 || i >= size || isSeen[i] || !isSolid(data[i * 4 + 3])) return;
      isSeen[i] = 1;
      found.push(i);
    };
    for (let x = 0; x < width; x++) visit(row * width + x);
    for (let n = 0; n < found.length; n++) {
      const i = found[n];
      if (i % width) visit(i - 1);
      if ((i + 1) % width) visit(i + 1);
      visit(i - width);
      visit(i + width);
    }
    return found;
  };
  connected(height - 1); // these go on below
  const found = connected(0);
  const hanging = new Float32Array(size);
  for (const i of found) hanging[i] = 1;
  return {hanging, count: found.filter((i) => i >= HELD * width).length};
}

/** The rows around an edge, with only what hangs over it and its shadow. */
function hangingOver(edge, stage) {
  const picture = stage.part(0, edge - HELD, stage.width, HELD + Math.min(HANGING, stage.height - edge));
  const {width, height, data} = picture;
  const {hanging} = findHanging(picture);
  const near = picture.blur({x: 0, y: 0, width, height, data: hanging}, 6).data;
  for (let i = 0; i < hanging.length; i++) {
    const own = hanging[i] || (isSolid(data[i * 4 + 3]) ? 0 : Math.min(1, near[i] * 3));
    const part = own * Math.min(1, Math.floor(i / width) / HELD);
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
function throughWindow(picture, {x, y, scale}) {
  const radius = 168 * scale;
  const {width, data} = picture;
  for (let i = 0; i < data.length; i++) {
    const pixel = i >> 2;
    const away = Math.hypot((pixel % width) + 0.5 - x, Math.floor(pixel / width) + 0.5 - y);
    data[i] *= Math.max(0, Math.min(1, radius + 0.5 - away));
  }
  const gold = {
    from: [x - 120 * scale, y - 120 * scale],
    to: [x + 120 * scale, y + 120 * scale],
    stops: xy([0, '#fff3ba', 0.5, '#eab44c', 1, '#8a5216']),
  };
  picture.fill(circle(x, y, radius + 9 * scale) + circle(x, y, radius - 1), gold, {place: {holes: true}, shadow: 8});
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

/** How many pixels hang over an edge. */
function countHanging(stage, edge, scale) {
  const rows = Math.min(Math.round(HANGING / scale), stage.height - edge);
  return rows < 1 ? 0 : findHanging(stage.part(0, edge - HELD, stage.width, HELD + rows)).count;
}

/** How large the figure is, in its own pixels for each pixel of the card. */
const sizeOf = ({left, right, top}, edge) =>
  PIXELS * Math.min(ROOM.high / (edge - top), ROOM.wide / (right - left), LARGEST);

/** The lowest row where something ends in a straight line, because it is made to be behind an edge. */
function flatEnd({width, data}, top, bottom) {
  const least = 60;
  for (let y = bottom; y > top; y--) {
    let count = 0;
    for (let x = 0; x < width && count < least; x++) {
      const k = (y * width + x) * 4 + 3;
      count = isSolid(data[k]) && !isSolid(data[k + 2 * width * 4]) ? count + 1 : 0;
    }
    if (count >= least) return y;
  }
}

/** The lowest row of what is solid. */
const lowestRow = ({width, data}) =>
  Math.floor(data.findLastIndex((value, i) => i % 4 === 3 && isSolid(value)) / 4 / width);

/** The edge on which something whole stands. */
function edgeBelow(stage, bottom) {
  const inFront = 7; // rows before the edge
  return flatEnd(stage, bottom - 40, bottom) ?? bottom - inFront;
}

/** What is whole stands on the edge. Of others, as much as possible hangs over it. */
function thingsEdge(stage, {face, extent}) {
  const {top} = extent;
  const bottom = lowestRow(stage);
  const least = ABOVE + face.y + 2.1 * face.radius;
  const usual = Math.round(Math.min(Math.max(top + MOST, least), ABOVE + GROUND));
  if (bottom <= usual + 20) return {edge: edgeBelow(stage, bottom), isHanging: true};
  let [edge, most] = [usual, LEAST_PART];
  for (let y = Math.max(usual - 40, Math.ceil(least)); y <= Math.min(usual + 40, ABOVE + GROUND); y += 8) {
    const count = countHanging(stage, y, sizeOf(extent, y));
    if (count > most * 1.1) [edge, most] = [y, count];
  }
  return {edge, isHanging: most > LEAST_PART};
}

/**
 * Returns the part of a card's figure above the edge and, below it, the part that hangs over the edge.
 */
export async function freeFigure(card) {
  const {draw, face, canMirror} = (await import(`./card_scenes/${card.scene}.mjs`)).default.free(card);
  const drawn = (scale) => {
    const stage = new Picture(Math.ceil((WIDTH + 2 * SIDE) * scale), Math.ceil((HEIGHT + ABOVE) * scale));
    draw(stage, {x: SIDE * scale, y: ABOVE * scale, scale});
    return stage;
  };
  const window = (scale) => ({x: (SIDE + face.x) * scale, y: (ABOVE + face.y) * scale, scale});
  const draft = drawn(1);
  const isInWindow = isCutOff(draft, ABOVE + face.y + face.radius);
  if (isInWindow) throughWindow(draft, window(1));
  const extent = extentOf(draft);
  const {edge: lowest, isHanging} = thingsEdge(draft, {face, extent});
  const scale = sizeOf(extent, lowest);

  const stage = drawn(scale);
  if (isInWindow) throughWindow(stage, window(scale));
  const [left, right, top, edge] = [extent.left, extent.right, extent.top, lowest].map((at) => Math.round(at * scale));
  const high = edge - top + COVERED;
  const out = new Picture(right - left, high + HELD + HANGING);
  const put = (picture, from, rows, to) =>
    out.put(
      picture.part(left, from, Math.min(right, stage.width) - left, Math.min(rows, picture.height - from)),
      0,
      to,
    );
  put(stage, top, high, 0);
  if (isHanging) put(hangingOver(edge, stage), 0, HELD + HANGING, high);
  // Without an aftermath, it is the card's own figure, so it looks the other way.
  return {png: cutOut(canMirror && !WRITINGS.has(card.scene) ? mirrored(out) : out)};
}
