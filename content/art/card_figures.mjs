// What spells and amulets leave behind, without its land. In card details, it stands behind the rail of the toy theatre.
// Followers show their figure of battles there (fighters/).
import {circle, Picture, xy} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

import {HEIGHT, WIDTH} from './cards.mjs';

// The space around the card's picture: wings and tails need more room than that.
const SIDE = 272;
const ABOVE = 120;
const GROUND = 452; // below, there may be only ground, whose ends would be seen
const MOST = 275; // the height of what is shown, if its face doesn't need more

/** The largest size at which the theatre shows it, in pixels of a screen that is 1920 wide. */
const ROOM = {high: 370, wide: 680};

// These figures have signs on them that can't be mirrored.
const WRITINGS = new Set(['neutral/guiding_map', 'runewright/letter_on_the_wind', 'neutral/end_of_the_road']);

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

/** The lowest row where something ends in a straight line, because it is made to be behind the rail. */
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

/** The row where the figure ends: at its foot, unless it goes on far below what is shown. */
function endOf(stage, {face, extent}) {
  const bottom = lowestRow(stage);
  const least = ABOVE + face.y + 2.1 * face.radius;
  const usual = Math.round(Math.min(Math.max(extent.top + MOST, least), ABOVE + GROUND));
  const near = 60;
  return bottom <= usual + near ? (flatEnd(stage, bottom - 40, bottom) ?? bottom) + 1 : usual;
}

/** Returns the figure of a spell or amulet, as large as the theatre shows it. */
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
  const end = endOf(draft, {face, extent});
  const scale = Math.min(ROOM.high / (end - extent.top), ROOM.wide / (extent.right - extent.left));

  const stage = drawn(scale);
  if (isInWindow) throughWindow(stage, window(scale));
  const [left, right, top, bottom] = [extent.left, extent.right, extent.top, end].map((at) => Math.round(at * scale));
  const out = stage.part(left, top, Math.min(right, stage.width) - left, Math.min(bottom, stage.height) - top);
  // Without an aftermath, it is the card's own figure, so it looks the other way.
  return {png: cutOut(canMirror && !WRITINGS.has(card.scene) ? mirrored(out) : out)};
}
