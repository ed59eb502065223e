// On the stage of a battle, figures are small. So people have large heads, like in a caricature, with large eyes and
// mouths.
import {Picture} from '../lib/draw.mjs';

import {PaintedPicture} from './card_paint.mjs';
import {LIPS} from './card_scenes/kit.mjs';
import {BROW, EYES, GENTLE_BROW, MOUTHS} from './faces.mjs';
import {moved} from './paper.mjs';

/** How much a head grows. size: of its own units, in pixels of the card. Small ones grow most */
const growthOf = (size) => Math.max(1.35, Math.min(1.8, 2 / size));
const CHIN = 36; // below the middle of a head, in its own units
const WIDE = 64; // from the chin to what is beside the head
const HIGH = 150; // from the chin to the top of a usual hat
const REACH = 5; // how far around the head everything is moved aside, in heads

/** What the parts of faces are multiplied by: width, height. */
const eyes = Object.values(EYES).flatMap(({white, lid}) => [white, lid]);
const LARGER = new Map([
  ...eyes.map((shape) => [shape, [1.42, 1.72]]),
  ...Object.values(MOUTHS).flatMap((shapes) => shapes.map(([shape]) => [shape, [1.4, 1.4]])),
]);
/** What is drawn instead of a part: round eyes, large mouths in profile, and no brows, because `frown` draws these. */
const INSTEAD = new Map([
  [EYES.open.white, EYES.wide.white],
  [EYES.open.lid, EYES.wide.lid],
  [moved(EYES.open.lid, 0, 3.4), moved(EYES.wide.lid, 0, 3.4)], // the lid's shadow
  [LIPS.open, 'M-51 10C-42 7 -31 8 -22 6C-19 18 -30 31 -42 27C-47 25 -48 18 -46 16Z'],
  [LIPS.smile, 'M-51 11C-41 15 -30 12 -21 4C-15 17 -27 32 -41 28C-46 26 -47 20 -45 18Z'],
  [LIPS.hurt, 'M-51 15C-47 1 -27 0 -19 25C-28 18 -39 20 -45 27C-48 24 -46 18 -51 15Z'],
  [BROW, ''],
  [GENTLE_BROW, ''],
]);
const WHITES = new Set(Object.values(EYES).map(({white}) => white));

/** Notices where a person's head is, without painting anything. */
class HeadFinder extends PaintedPicture {
  head;

  constructor(light, face) {
    super(1, 1, light, face);
  }
  #find(place, size, isProfile) {
    const away = Math.hypot(place.x - this.face.x, place.y - this.face.y);
    if (away < Math.min(this.face.radius, this.head?.away ?? Infinity))
      this.head = {x: place.x, y: place.y, turn: place.turn, size, growth: growthOf(size), isProfile, away};
  }
  formFace(place) {
    this.#find(place, place.scale, false);
  }
  formProfile(place) {
    this.#find(place, Math.abs(place.sy), true);
  }
  /** For heads that are drawn in another way. */
  noticeHead(place) {
    this.#find(place, Math.abs(place.sy), false);
  }
  startForeground() {}
}

/** The head of a card's figure, {x, y, turn, size, growth, isProfile}. Undefined if it isn't a person's. */
export function headOf(scene, card, isEvolved) {
  const paper = (light, face) => new HeadFinder(light, face);
  return scene.alone(card, isEvolved, {paper, x: 0, y: 0, scale: 1}).head;
}

/** Enlarges eyes and mouth while a head is drawn. */
export class LargeFeatures {
  eyes = []; // from left to right: {x, y, size, high}
  #head;
  #last; // the place of an eye or a mouth, and how much larger it is

  constructor(head) {
    this.#head = head;
  }
  /** Calls cover(shape, place) with what is there instead. */
  cover(shape, place, cover) {
    const {x, y, size} = this.#head;
    if (!place || Math.hypot(place.x - x, place.y - y) > 60 * size) return cover(shape, place);
    if (LARGER.has(shape)) this.#last = {place, larger: LARGER.get(shape)};
    const mask = cover(INSTEAD.get(shape) ?? shape, this.#last?.place === place ? this.#larger(place) : place);
    if (WHITES.has(shape)) this.#addEye(mask);
    return mask;
  }
  #larger({scale, sx = scale, sy = scale, ...place}) {
    const [wide, high] = this.#last.larger;
    return {...place, sx: sx * wide, sy: sy * high};
  }
  #addEye({x, y, width, height}) {
    const high = height * (this.#head.isProfile ? 0.7 : 1); // so that the brow isn't on a hat
    this.eyes.push({x: x + width / 2, y: y + height / 2, size: width, high});
    this.eyes.sort((a, b) => a.x - b.x);
  }
}

/** How far a point is from the chin before the head grows. growth: without the head's own size */
function distanceBefore(far, high, growth) {
  if (far < high * (1 + growth)) return far / (1 + growth);
  // What is beside the head moves outwards, and less so the farther away it is.
  const part = growth / (REACH - 1);
  return far < high * REACH ? (far - part * REACH * high) / (1 - part) : far;
}

const STEPS = [-0.25, 0.25];

/** Adds the colour between the pixels around x, y. */
function addColour({width, height, data}, x, y, sum) {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  if (left < 0 || top < 0 || left >= width - 1 || top >= height - 1) return;
  const [u, v] = [x - left, y - top];
  const k = (top * width + left) * 4;
  const below = k + width * 4;
  for (let c = 0; c < 4; c++)
    sum[c] +=
      (data[k + c] * (1 - u) + data[k + 4 + c] * u) * (1 - v) +
      (data[below + c] * (1 - u) + data[below + 4 + c] * u) * v;
}

/** Returns a smaller picture, in which the head has grown from the neck. head: in the new picture */
export function growHead(picture, {width, height}, {x, y, turn, size, growth}) {
  const sharp = picture.width / width;
  const up = [Math.sin(turn), -Math.cos(turn)];
  const chin = [x - up[0] * CHIN * size, y - up[1] * CHIN * size];
  const out = new Picture(width, height);
  const sum = new Float32Array(4);
  for (let row = 0, k = 0; row < height; row++)
    for (let column = 0; column < width; column++, k += 4) {
      const [dx, dy] = [column + 0.5 - chin[0], row + 0.5 - chin[1]];
      const far = Math.hypot(dx, dy) || 1;
      const steep = (dx * up[0] + dy * up[1]) / far;
      const above = Math.max(0, Math.min(1, (steep + 0.55) / 0.45)); // shoulders stay as they are
      const grown = (growth - 1) * above * above * (3 - 2 * above);
      const part = distanceBefore(far, (WIDE + (HIGH - WIDE) * Math.max(0, steep)) * size, grown) / far;
      const [fromX, fromY] = [chin[0] + dx * part, chin[1] + dy * part];
      sum.fill(0);
      for (const v of STEPS)
        for (const u of STEPS)
          addColour(picture, (fromX + u * part) * sharp - 0.5, (fromY + v * part) * sharp - 0.5, sum);
      for (let c = 0; c < 4; c++) out.data[k + c] = sum[c] / 4;
    }
  return out;
}
