// Parts of cards in battles: frames by kind and rarity, glows around them, and backgrounds of their numbers.
import {blend, circle, down, Picture, polygon, rect, xy} from '../../lib/draw.mjs';

import {crest as crown, metalRing} from '../card_frames.mjs';

// Dark and light tone.
const RARITIES = {
  Bronze: ['#6d2c1a', '#d8834f'],
  Silver: ['#5a6f94', '#e6f0fa'],
  Gold: ['#a0580a', '#ffcc44'],
  Legend: ['#6a3fb8', '#ffcc44'],
};
export const ORDER = Object.keys(RARITIES);
const EDGE = '#0d0c22';

/** Metal that is lit from above: bright, dark, bright. */
const metal = (w, h, [dark, light]) => ({
  from: [0, 0],
  to: [w * 0.5, h],
  stops: [
    [0, blend(light, '#ffffff', 0.35)],
    [0.28, light],
    [0.55, dark],
    [0.78, light],
    [1, dark],
  ],
});

/** The colour behind every defense, in the hand and on the table. */
export const LIFE = '#7c1a26';
/** The background of a number: a deep colour under glass, so that white numbers are readable. */
export function seat(p, x, y, r, color, rim) {
  p.fill(circle(x, y, r), EDGE, {shadow: r / 4});
  p.fill(circle(x, y, r - 1.5), rim);
  p.fill(circle(x, y, r * 0.84), EDGE);
  p.fill(circle(x, y, r * 0.8), {
    center: [x, y + r * 0.25],
    radius: r * 1.05,
    stops: [
      [0, blend(color, '#ffffff', 0.18)],
      [0.7, color],
      [1, blend(color, '#000010', 0.5)],
    ],
  });
  p.fill(
    `M${x - r * 0.62} ${y - r * 0.2}` +
      `C${x - r * 0.5} ${y - r * 0.8} ${x + r * 0.5} ${y - r * 0.8} ${x + r * 0.62} ${y - r * 0.2}` +
      `C${x + r * 0.3} ${y - r * 0.42} ${x - r * 0.3} ${y - r * 0.42} ${x - r * 0.62} ${y - r * 0.2}Z`,
    '#ffffff',
    {alpha: 0.28},
  );
}

/** The disc below a damaged number: cracked, with an orange rim. */
export function hurtSeat(size) {
  const p = new Picture(size, size);
  const [c, r] = [size / 2, size * 0.47];
  const rim = 10;
  p.fill(circle(c, c, r), EDGE, {shadow: r / 4});
  p.fill(circle(c, c, r - 1.5), {from: [0, 0], to: [0, size], stops: xy([0, '#ffc04a', 0.5, '#ff8c1e', 1, '#e8600c'])});
  p.fill(circle(c, c, r - rim), EDGE);
  p.fill(circle(c, c, r - rim - 2), {
    center: [c, c * 1.2],
    radius: r,
    stops: xy([0, blend(LIFE, '#ffffff', 0.06), 0.7, LIFE, 1, blend(LIFE, '#000010', 0.5)]),
  });
  // Each crack is a jagged wedge that begins at the rim. Its lower edge is lit.
  const scale = (r - rim) / 50;
  const cracks =
    'M22 -46L13 -31L20 -25L8 -8L15 -26L8 -32L13 -49ZM-46 18L-32 15L-28 22L-10 15L-27 28L-33 21L-43 26Z' +
    'M38 32L29 22L31 16L18 9L26 18L24 24L33 37Z';
  for (const [down, tone] of xy([2.4, '#f08a5a', 0, '#1c0408']))
    p.fill(cracks, tone, {place: {x: c, y: c + down * scale, scale}});
  return {picture: p};
}

/** a without the parts that b covers. */
function subtract(a, b) {
  const data = a.data.slice();
  for (let y = 0; y < a.height; y++) {
    const by = y + a.y - b.y;
    if (by < 0 || by >= b.height) continue;
    for (let x = 0; x < a.width; x++) {
      const bx = x + a.x - b.x;
      if (bx >= 0 && bx < b.width) data[y * a.width + x] *= 1 - Math.min(1, b.data[by * b.width + bx]);
    }
  }
  return {...a, data};
}

/**
 * Light around a card, brightest at its edge. It can be tinted, and the card covers its middle. The picture reaches 30
 * units beyond the card.
 */
function glow() {
  const size = 220;
  const m = 60;
  const r = 20;
  const p = new Picture(size, size);
  const shape = (by) => rect(m - by, m - by, size - 2 * (m - by), size - 2 * (m - by), r);
  for (const [by, radius, alpha] of [
    [8, 44, 0.62],
    [4, 18, 0.6],
    [3, 5, 0.8],
  ])
    p.paint(p.blur(p.cover(shape(by), undefined, 60), radius), '#ffffff', {alpha});
  const border = m + r + 8;
  return {picture: p, border: [border, border, border, border]};
}

/** A soft line around a card in the hand that can be played. It can be tinted, and also lies on covered cards. */
function rim() {
  const p = new Picture(96, 96);
  const line = subtract(p.cover(rect(6, 6, 84, 84, 16), undefined, 8), p.cover(rect(11, 11, 74, 74, 12), undefined, 8));
  p.paint(p.blur(line, 5), '#ffffff', {alpha: 0.8}).paint(line, '#ffffff', {alpha: 0.9});
  return {picture: p, border: [30, 30, 30, 30]};
}

/** The shadow of a card on the table. It is white, so that it can be tinted. */
function shadow() {
  const p = new Picture(240, 240);
  p.paint(p.blur(p.union([p.cover(rect(66, 66, 108, 108, 30))]), 40), '#ffffff');
  return {picture: p, border: [110, 110, 110, 110]};
}

/** Light on the table around a card that can act. It is white, so that it can be tinted. */
function pool() {
  const p = new Picture(160, 160);
  const alpha = (t) => Math.round(245 * (1 - Math.max(0, (t - 0.4) / 0.6)) ** 2);
  const stops = Array.from({length: 17}, (_, i) => [
    i / 16,
    `#ffffff${alpha(i / 16)
      .toString(16)
      .padStart(2, '0')}`,
  ]);
  return {picture: p.fill(circle(80, 80, 79), {center: [80, 80], radius: 79, stops})};
}

/** The frame of a card in the hand that others cover: only a rim, so that its picture is free. */
function covered(rarity) {
  const p = new Picture(96, 96);
  metalRing(p, ORDER.indexOf(rarity), (by) => rect(by, by, 96 - 2 * by, 96 - 2 * by, 22 - by), 14);
  return {picture: p, border: [30, 30, 30, 30]};
}

/** The winged stone on the upper edge of a legendary card in the hand. */
function crownSprite() {
  const p = new Picture(312, 100);
  crown(p, 156, 58, 1.07);
  return {picture: p};
}

/** Rays of light behind a legendary card in the hand. */
function rays() {
  const size = 400;
  const p = new Picture(size, size);
  const c = size / 2;
  const light = {
    center: [c, c],
    radius: c,
    stops: xy([0, '#ffdf80f0', 0.45, '#ffc23cb0', 0.75, '#ffab2a48', 1, '#ff9b2000']),
  };
  const count = 18;
  for (let i = 0; i < count; i++) {
    const [turn, wide] = [(i * 2 * Math.PI) / count, i % 2 ? 0.075 : 0.12];
    const at = (by) => [c + Math.cos(turn + by) * c, c + Math.sin(turn + by) * c];
    p.fill(polygon([[c, c], at(-wide), at(wide)]), light, {alpha: i % 2 ? 0.7 : 1});
  }
  return {picture: p};
}

/** Dusk at the foot of a picture, behind the name. */
function nameShade() {
  const [w, h] = [64, 128];
  const dusk = {from: [0, 0], to: [0, h], stops: xy([0, '#0a083000', 0.45, '#0a0830a0', 1, '#0a0830e8'])};
  return {picture: new Picture(w, h).fill(rect(0, 0, w, h), dusk)};
}

export function cardSprites() {
  const list = {shadow_card: shadow(), pool_card: pool()};
  for (const rarity of ORDER) list[`CardFrame_HAND_${rarity}`] = covered(rarity);
  list.shade_name = nameShade();
  list.life_hurt = hurtSeat(112);
  list.glow_card = glow();
  list.rim_card = rim();
  list.crown_card = crownSprite();
  list.rays_card = rays();
  const gem = (color, size = 96) => {
    const p = new Picture(size, size);
    seat(p, size / 2, size / 2, size * 0.46, color, metal(size, size, RARITIES.Gold));
    return {picture: p};
  };
  // Two resting blades: this follower can't attack any more in this turn.
  const tired = gem('#4a4d68');
  const blade = 'M-5 -30L0 -37L5 -30L4 12H11V17H4V30H-4V17H-11V12H-4Z';
  for (const turn of [-0.75, 0.75])
    tired.picture.fill(blade, '#e6ebff', {place: {x: 48, y: 48, scale: 0.95, turn}, shadow: 4});
  list.battle_attack_finished = tired;
  Object.assign(list, {icon_cost: gem('#2c8a55'), icon_atk: gem('#2f62b8'), icon_life: gem(LIFE)});
  return list;
}
