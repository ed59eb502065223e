// Cards show many figures only down to the card's lower edge. On the stage, these get a round hem and two feet.
import {blend, circle, hex} from '../lib/draw.mjs';

import {PaintedPicture} from './card_paint.mjs';
import {INK} from './faces.mjs';
import {lay} from './paper.mjs';

/** Ships, those who fly or ride, and those whose tail or tentacles end at the card's edge. */
const WITHOUT_FEET = new Set([
  'bannerguard/flagship_ever_after',
  'bannerguard/marshal_orveld',
  'bannerguard/siege_engineer evolved',
  'cogwrought/tinkers_cart',
  'emberclaw/rider_of_the_squall',
  'emberclaw/shingleback_boar',
  'emberclaw/toll_whale',
  'gravebell/bell_diver',
  'gravebell/last_escort',
  'gravebell/restless_bones',
  'neutral/cousin_with_a_flag',
  'runewright/professor_of_eight_pens',
  'thornkin/three_wish_sprite',
]);
const SOLID = 0.72;
const NARROW = 84; // what is narrower has no feet, in pixels of the card
const WIDE = 330; // an animal or a thing that is wider is a landscape
const HANGING = 64; // how far below a person's body something may hang
const HEM = 26; // how high its shade reaches

/** The parts of a row that are solid, from left to right: {left, right}. */
function partsOfRow({width, data}, y) {
  const parts = [];
  for (let x = 0, wasSolid = false; x < width; x++) {
    const isSolid = data[(y * width + x) * 4 + 3] > SOLID;
    if (isSolid && !wasSolid) parts.push({left: x});
    if (isSolid) parts.at(-1).right = x + 1;
    wasSolid = isSolid;
  }
  return parts;
}

/** Rounds the lower corners of what ends at a row, and lets it bend away from the light there. */
function roundOff(picture, part, end, size) {
  const {width, data} = picture;
  const above = partsOfRow(picture, Math.round(end - 34 * size)).filter(
    ({left, right}) => left < part.right && right > part.left && right - left < 1.3 * (part.right - part.left),
  );
  const left = Math.min(part.left, ...above.map((other) => other.left));
  const right = Math.max(part.right, ...above.map((other) => other.right));
  const middle = (left + right) / 2;
  const half = (right - left) / 2;
  const corner = Math.min(0.5 * half, 44 * size);
  const high = 0.8 * corner;
  const sag = 0.07 * half;
  for (let x = left; x < right; x++) {
    const aside = Math.abs(x + 0.5 - middle);
    const inCorner = Math.max(0, aside - half + corner) / corner;
    const hem = end - sag * (aside / half) ** 2 - high * (1 - Math.sqrt(1 - inCorner ** 2));
    for (let y = Math.floor(hem - HEM * size); y < end; y++) {
      const k = (y * width + x) * 4;
      const cover = Math.max(0, Math.min(1, hem - y));
      const light = 1 - 0.4 * Math.max(0, 1 - (hem - y) / (HEM * size)) ** 2;
      for (let c = k; c < k + 3; c++) data[c] *= cover * light;
      data[k + 3] *= cover;
    }
  }
}

/** The colour of the clothes above the hem. Strong colours count most. */
function toneAbove({width, data}, {left, right}, end, size) {
  const sum = [0, 0, 0];
  let all = 0;
  for (let y = Math.round(end - 130 * size); y < end - 10 * size; y += 3)
    for (let x = left; x < right; x += 3) {
      const k = (y * width + x) * 4;
      if (data[k + 3] < SOLID) continue;
      const own = data.subarray(k, k + 3);
      const weight = 0.02 + (Math.max(...own) - Math.min(...own)) ** 2;
      for (let c = 0; c < 3; c++) sum[c] += own[c] * weight;
      all += weight;
    }
  return sum.map((part) => part / all);
}
/** A stronger tone of this colour. bright: its largest part */
function strongTone(tone, bright) {
  const most = Math.max(0.01, ...tone);
  return hex([...tone.map((part) => (part / most) ** 1.7 * bright), 1]);
}

/** Shapes with the toes to the right. Their origin is where the leg meets the foot. */
const SHOE = 'M-19 -16C-24 4 -24 17 -19 20H44C54 16 53 -9 32 -12C22 -13 17 -10 14 -18C6 -24 -12 -24 -19 -16Z';
const SOLE = 'M-22 14C-22 25 -18 26 -12 26H42C50 26 53 20 51 13C30 18 0 18 -22 14Z';
const LEG = 'M-13 -70H13V-6H-13Z';
const PAW = 'M-24 -34C-34 0 -32 24 -12 25H26C48 24 50 -6 28 -12L20 -34Z';
const TOES = 'M18 25C15 17 15 10 19 4C20 10 20 18 22 25ZM33 24C30 17 30 11 33 6C35 11 35 18 37 23Z';

function drawFeet(picture, {left, right}, end, {size, isPerson}) {
  const wide = right - left;
  const own = toneAbove(picture, {left, right}, end, size);
  const sheet = new PaintedPicture(picture.width, picture.height, {}, undefined, size);
  sheet.isSmooth = true;
  const scale = Math.max(0.8 * size, Math.min(1.35 * size, wide / 135));
  for (const side of [-1, 1]) {
    const place = {
      x: (left + right) / 2 + side * 0.2 * wide,
      y: end + 18 * scale,
      sx: side * scale,
      sy: scale,
      turn: 0,
    };
    const cut = (shape, tone, isFlat) => sheet.lay(sheet.cover(shape, place), tone, isFlat);
    if (isPerson) {
      const shoe = strongTone(own, 0.5);
      cut(LEG, strongTone(own, 0.36));
      cut(SHOE, shoe);
      cut(SOLE, blend(shoe, INK, 0.6), true);
      cut(circle(31, -2, 9, 5), blend(shoe, '#ffffff', 0.6), true);
    } else {
      cut(PAW, strongTone(own, 0.66));
      cut(TOES, strongTone(own, 0.3), true);
    }
  }
  return sheet;
}

/** Returns where a figure is cut off, {left, right, end}, or undefined if it is complete. */
function cutOf(picture, {size, head}) {
  const widest = (y) =>
    partsOfRow(picture, y)
      .filter(({left, right}) => !head || Math.max(left - head.x, head.x - right) < 30 * size)
      .reduce((a, b) => (b.right - b.left > a.right - a.left ? b : a), {left: 0, right: 0});
  const widthAt = (y) => widest(Math.round(y)).right - widest(Math.round(y)).left;
  let lowest = picture.height - 1;
  while (lowest > 0 && !widthAt(lowest)) lowest--;
  const highest = lowest - (head ? HANGING * size : 1);
  for (let end = lowest + 1; end > highest; end--) {
    const wide = widthAt(end - 3);
    const isCut = wide > NARROW * size && widthAt(end + 3) < 0.7 * wide && widthAt(end - 10 * size) < 1.08 * wide;
    if (isCut) return {...widest(end - 3), end};
  }
}

/** Completes a figure that ends in a straight cut. size: relative to the card's picture; head: a person's, if it has one */
export function standOnFeet(picture, {card, isEvolved, size, head}) {
  const cut = cutOf(picture, {size, head});
  if (!cut) return picture;
  const {end} = cut;
  const wide = (cut.right - cut.left) / size;
  const hasFeet = (head || wide < WIDE) && !WITHOUT_FEET.has(card.scene + (isEvolved ? ' evolved' : ''));
  const feet = hasFeet && drawFeet(picture, cut, end, {size, isPerson: Boolean(head) || picture.isPerson});
  for (const part of partsOfRow(picture, end - 3)) roundOff(picture, part, end, size);
  return feet ? lay(feet, picture) : picture;
}
