// The frames of cards: hammered bronze, cut silver, gold with a ruby, and for legends mother-of-pearl with golden wings.
import {blend, circle, Picture, polygon, rect, xy} from '../lib/draw.mjs';

import {forge, METALS, pearl} from './metalwork.mjs';
import {lay} from './paper.mjs';

export const METAL_OF = [METALS.bronze, METALS.silver, METALS.gold, METALS.gold];
const W = 384;
const H = 512;
/** Room around the card for ornaments: at both sides, above and below. */
export const ROOM = [26, 52];
const HOLES = {holes: true};

/** An outline with the corners of a kind of card: round, or cut for amulets. by: how far it is inside the edges. */
export function outline(kind, [left, top, right, bottom], corner, by = 0) {
  const [l, t, r, b] = [left + by, top + by, right - by, bottom - by];
  if (kind !== 'field') return rect(l, t, r - l, b - t, Math.max(12, corner - by));
  const c = Math.max(3, corner - by * 0.6);
  return polygon(xy([l + c, t, r - c, t, r, t + c, r, b - c, r - c, b, l + c, b, l, b - c, l, t + c]));
}

/** A cut stone in a setting of metal. */
export function stone(p, {x, y, size}, tint, metal, unit = 1) {
  const place = {x, y, scale: size};
  const cut = (k) => polygon(xy([0, -1.35 * k, k, 0, 0, 1.35 * k, -k, 0]));
  forge(p, cut(1.42), metal, {place, round: 4 * unit, unit, shadow: 5 * unit});
  p.fill(cut(1), tint, {place, glow: 7 * unit, glowColor: tint});
  p.fill('M-1 0L0 -1.35L0 0Z', blend(tint, '#ffffff', 0.8), {place});
  p.fill('M1 0L0 -1.35L0 0Z', blend(tint, '#ffffff', 0.4), {place});
  p.fill('M1 0L0 1.35L0 0Z', blend(tint, '#12002c', 0.45), {place});
}

const LEAF = 'M-5 0C-18 -22 -15 -52 0 -80C15 -52 18 -22 5 0Z';
const FEATHER = 'M-10 4C-21 -28 -17 -74 10 -100C19 -70 21 -28 10 4Z';

/**
 * A wing. to: 1 for the right side, -1 for the left one; feathers: angle and size of each, from behind to the front.
 */
export function wing(p, {x, y, to, scale, feathers}, metal, unit) {
  for (const [turn, size] of feathers)
    forge(p, FEATHER, metal, {
      place: {x, y, turn: to * turn, sx: to * scale * size, sy: scale * size},
      round: 9 * unit,
      isCut: true,
      shadow: 4 * unit,
      unit,
    });
}
/** What stands on the upper edge of a legend: wings around a stone. x, y: the middle of that edge. */
export function crest(p, x, y, unit) {
  const feathers = [
    [1.45, 1.22],
    [1.14, 1.02],
    [0.8, 0.76],
    [0.42, 0.56],
  ];
  for (const to of [-1, 1])
    wing(p, {x: x + to * 8 * unit, y: y + 6 * unit, to, scale: unit, feathers}, METALS.gold, unit);
  stone(p, {x, y: y - 15 * unit, size: 16.5 * unit}, '#9a4dff', METALS.gold, unit);
}

const ORNAMENTS = [
  // bronze: straps with rivets
  (p, {sides, middle, unit, wide}) => {
    for (const x of sides)
      for (const y of [middle - 44 * unit, middle + 44 * unit]) {
        const strap = rect(-wide / 2 - 2 * unit, -13 * unit, wide + 4 * unit, 26 * unit, 5 * unit);
        forge(p, strap, METALS.bronze, {place: {x, y}, round: 5 * unit, shadow: 4 * unit, unit});
        forge(p, circle(x, y, 7 * unit), METALS.bronze, {round: 6 * unit, shadow: 3 * unit, unit});
      }
  },
  // silver: long crystals
  (p, {sides, middle, unit}) => {
    for (const x of sides) {
      forge(p, 'M0 -96L13 -14L17 0L13 14L0 96L-13 14L-17 0L-13 -14Z', METALS.silver, {
        place: {x, y: middle, scale: unit},
        isCut: true,
        round: 15 * unit,
        unit,
      });
      stone(p, {x, y: middle, size: 10 * unit}, '#3d8cf0', METALS.silver, unit);
    }
  },
  // gold: leaves around rubies
  (p, {sides, middle, unit, top, center}) => {
    const leaves = (x, y, turns, size) => {
      for (const turn of turns)
        forge(p, LEAF, METALS.gold, {
          place: {x, y, turn, scale: unit * size},
          isCut: true,
          round: 8 * unit,
          shadow: 4 * unit,
          unit,
        });
    };
    for (const x of sides) {
      leaves(x, middle, [0.26, -0.26, Math.PI - 0.26, Math.PI + 0.26], 0.74);
      leaves(x, middle, [0, Math.PI], 1);
      forge(p, circle(0, 0, 13), METALS.gold, {place: {x, y: middle, scale: unit}, round: 11 * unit, unit});
    }
    leaves(center, top, [-1.5, 1.5], 1.15);
    leaves(center, top, [-0.95, 0.95], 0.72);
    leaves(center, top, [-0.45, 0.45], 0.6);
    stone(p, {x: center, y: top - 2 * unit, size: 17 * unit}, '#e8203c', METALS.gold, unit);
  },
  // legends: wings
  (p, {sides, middle, unit}) => {
    sides.forEach((x, i) => {
      const to = i ? 1 : -1;
      const feathers = [
        [0, 1.2],
        [0.14, 0.9],
        [0.32, 0.6],
      ];
      wing(p, {x, y: middle + 40 * unit, to, scale: unit, feathers}, METALS.gold, unit);
      stone(p, {x, y: middle + 40 * unit, size: 11 * unit}, '#9a4dff', METALS.gold, unit);
    });
  },
];

/** A frame's metal, `wide` pixels from the outline inwards. shape(by): the outline, `by` pixels inside its edge. */
export function metalRing(p, rarity, shape, wide, unit = 1) {
  const metal = METAL_OF[rarity];
  const isCut = rarity === 1;
  const band = (from, to) => shape(from * unit) + shape(wide - to * unit);
  forge(p, band(0, 0), metal, {place: HOLES, round: isCut ? wide / 2 : 10 * unit, isCut, shadow: 9 * unit, unit});
  if (rarity === 3) {
    p.fill(band(5, 5), '#3a1030', {place: HOLES});
    p.fill(band(6.5, 6), pearl(unit), {place: HOLES});
    return;
  }
  // an inner moulding in a groove
  const inner = (by) => shape(wide - by * unit);
  p.fill(inner(7) + inner(5.5), metal.tones[0], {place: HOLES, alpha: 0.8});
  forge(p, inner(5.5) + inner(0), metal, {place: HOLES, round: 3 * unit, shadow: 0, unit});
}

/**
 * Draws a frame with its ornaments in a box [left, top, right, bottom]. corner: its radius; unit: 1 for a card that is 384
 * wide.
 */
export function sculpt(p, kind, rarity, {box, wide, corner, unit = 1}) {
  metalRing(p, rarity, (by) => outline(kind, box, corner, by), wide, unit);
  const [left, top, right, bottom] = box;
  ORNAMENTS[rarity](p, {
    sides: [left + wide / 2, right - wide / 2],
    middle: top + (bottom - top) * 0.47,
    center: (left + right) / 2,
    top: top + wide / 2,
    unit,
    wide,
  });
}

/** A bar of a frame's metal between its sides. */
export function beam(p, rarity, [x, y, w, h], unit) {
  forge(p, rect(x, y, w, h, 3), METAL_OF[rarity], {round: h / 2, isCut: rarity === 1, shadow: 6 * unit, unit});
}

/** A glass ball in a ring of metal, behind a number. */
function seat(p, x, y, tint, rarity) {
  const metal = METAL_OF[rarity];
  forge(p, circle(x, y, 45), metal, {round: 9, shadow: 8});
  p.fill(circle(x, y, 37.5), blend(tint, '#0b0c26', 0.7));
  p.fill(circle(x, y, 35.5), {
    center: [x - 9, y - 14],
    radius: 58,
    stops: [
      [0, blend(tint, '#ffffff', 0.38)],
      [0.6, tint],
      [1, blend(tint, '#0b0c26', 0.5)],
    ],
  });
}

/** Gives a picture the cold violet of cards that only exist for a while. */
export function haunt(p) {
  const {data} = p;
  for (let k = 0; k < data.length; k += 4) {
    const light = data[k] * 0.4 + data[k + 1] * 0.45 + data[k + 2] * 0.15;
    [0.78, 0.76, 1.24].forEach(
      (tone, c) => (data[k + c] = data[k + c] * 0.25 + Math.min(data[k + 3], light * tone) * 0.75),
    );
  }
}

/**
 * A frame with seats for cost, attack and defence. isPhantom: for cards that only exist for a while; isInHand: the crest
 * of legends is a picture of its own there, because it stands in front of the name.
 */
function cardFrame(kind, rarity, {isPhantom = false, isInHand = false} = {}) {
  const [x, y] = ROOM;
  const p = new Picture(W + 2 * x, H + 2 * y);
  const isRound = kind === 'spell' || kind === 'skill';
  const corner = isRound ? 50 : kind === 'field' ? 34 : 30;
  sculpt(p, kind, rarity, {box: [x - 5, y - 5, x + W + 5, y + H + 5], wide: 26, corner});
  if (rarity === 3 && !isInHand) crest(p, x + W / 2, y + 10, 0.94);
  if (isPhantom) haunt(p);
  if (kind === 'skill') return {picture: p};
  seat(p, x + 48, y + 48, '#2f9a5c', rarity);
  if (kind === 'unit') {
    seat(p, x + 48, y + H - 48, '#2f68c8', rarity);
    seat(p, x + W - 48, y + H - 48, '#c83c3a', rarity);
  }
  return {picture: p};
}

/** The frames of all kinds and rarities, as frame_card_KIND_RARITY, and the frame of abilities. */
export function cardFrames({isPhantom = false, isInHand = false} = {}) {
  const list = isPhantom ? {} : {frame_skill: cardFrame('skill', 2)};
  for (const kind of ['unit', 'spell', 'field'])
    for (let rarity = 0; rarity < 4; rarity++)
      list[`frame_card_${kind}_0${rarity}${isPhantom ? '_phantom' : ''}`] = cardFrame(kind, rarity, {
        isPhantom,
        isInHand,
      });
  return list;
}

/** A follower's picture in its frame, with ROOM around the card. */
export function mounted(art, rarity) {
  const [x, y] = ROOM;
  const p = new Picture(W + 2 * x, H + 2 * y);
  lay(p, new Picture(p.width, p.height).put(art, x, y), p.cover(rect(x + 8, y + 8, W - 16, H - 16, 20)));
  return lay(p, cardFrame('unit', rarity).picture);
}
