// Cards that float above the open hand of a leader at home.
import {blend, circle, Picture, rect, star, xy} from '../lib/draw.mjs';
import {lineOf} from '../lib/font.mjs';

import {mounted, ROOM} from './card_frames.mjs';
import {paintOn} from './card_paint.mjs';
import {beams, shine} from './menu/stage.mjs';
import {lay, stamp} from './paper.mjs';
import {setting} from './places.mjs';
import {ribbon} from './ribbons.mjs';
import {PALETTES} from './scenery.mjs';
import {artOf} from './shown_cards.mjs';
import {rising} from './title.mjs';

/** A follower as lists show it, with nothing over its picture. numbers: cost, attack and defence. */
function listed(art, rarity, numbers) {
  const {width: w, height: h} = art;
  const p = mounted(art, rarity);
  xy([48, 48, 48, h - 48, w - 48, h - 48]).forEach(([x, y], i) => {
    const {path, width: wide} = lineOf(String(numbers[i]));
    const scale = 0.074;
    p.fill(path, '#fffaf0', {place: {x: ROOM[0] + x - (wide * scale) / 2, y: ROOM[1] + y + 27, scale}, shadow: 4});
  });
  return p.half();
}
/** A dragon rises from its card, which is in the middle of the picture. Its head is above the card. */
function dragonCard() {
  const p = new Picture(400, 480);
  const [x, y] = [(p.width - 192) / 2, (p.height - 256) / 2];
  const art = new Picture(384, 512);
  setting(art, 'pass fire', PALETTES.ember, 7).finish();
  shine(art, 192, 200, 240, '#ffc060', 0.8);
  const card = new Picture(p.width, p.height);
  card.put(listed(art, 3, [7, 7, 5]), x - ROOM[0] / 2, y - ROOM[1] / 2);
  lay(p, card);
  const looks = {skin: '#d8452f', belly: '#ffd08a', wing: '#f0863a'};
  paintOn(p, {light: {tint: '#ffe0a0', way: [-0.6, -0.7], shade: '#3a0a2a'}}, (sheet) =>
    rising(sheet, [x + 107, y + 80], 0.48, looks, [112, 46, 21]),
  );
  return lay(p, card, p.cover(circle(x + 24, y + 24, 22))); // its cost stays visible
}

// From back to front: picture, position of the middle, angle and size.
const cards = () => [
  [listed(artOf('whale'), 3, [8, 7, 7]), [-92, 11], -0.19, 0.52],
  [listed(artOf('sprite'), 2, [5, 5, 5]), [96, 11], 0.19, 0.52],
  [dragonCard(), [0, -4], 0, 0.6],
];
/** Draws the cards around x, y, and behind them the light that carries them. */
export function floatingCards(picture, {x, y, scale}) {
  const at = (u, v) => [x + u * scale, y + v * scale];
  const light = at(0, 96);
  const reach = 110 * scale;
  picture.fill(circle(...light, reach), {
    center: light,
    radius: reach,
    stops: [
      [0, '#fff6c8'],
      [0.22, '#ffe07ae0'],
      [0.55, '#ffb85060'],
      [1, '#ffa04000'],
    ],
  });
  const rays = {count: 6, far: 150 * scale, color: '#fff0b0', alpha: 0.52, from: -2.7, to: -0.44, seed: 3};
  beams(picture, ...at(4, 114), rays);
  for (const [card, place, turn, size] of cards()) {
    const [cx, cy] = at(...place);
    const on = {x: cx, y: cy, turn, scale: size * scale};
    picture.fill(rect(-98, -130, 196, 260, 17), '#e6bd62', {
      place: on,
      shadow: 8 * scale,
      glow: 11 * scale,
      glowColor: '#ffb04a',
    });
    stamp(picture, card, {...on, shadow: 0});
  }
}

// The fingers of an open hand that faces up, from the index finger to the little one, which is in front.
const FINGERS = [
  xy([-6, 0, -29, -4, -45, -12, -55, -24]),
  xy([-8, 5, -33, 2, -51, -6, -62, -19]),
  xy([-8, 11, -32, 11, -50, 4, -60, -8]),
  xy([9, 18, -22, 19, -40, 14, -49, 5]),
];
/** An open hand that faces up. Its fingers point to the left, and the wrist comes from the lower right. */
export function openHand(cut, skin) {
  const shade = (by) => blend(skin, '#8a3a4a', by);
  const tone = shade(0.03);
  const fold = {shadow: 0, alpha: 0.7};
  cut(ribbon(xy([20, 20, 16, 2, 7, -11, -3, -20]), 15, 15, 11.6, 8.4), shade(0.12), {shadow: 4, rim: 1.6});
  const fingers = FINGERS.map((way) => ribbon(way, 12.4, 12, 10.6, 7.8));
  fingers.slice(0, 3).forEach((one) => cut(one, tone, {shadow: 3.4, rim: 1.3}));
  const palm = ribbon(xy([27, 46, 22, 27, 11, 13, -2, 8, -12, 9]), 23, 22, 26, 27, 19);
  cut(palm + fingers[3], tone, {shadow: 3.4, rim: 1.3});
  // covers the edges of the palm between the fingers
  cut(ribbon(xy([2, 6.4, -12, 6, -19, 6]), 18, 19, 17), tone, {shadow: 0});
  const lines = [xy([-29, -3.6, -20, -2, -11, 0]), xy([-29, 4.6, -20, 5, -11, 6]), xy([-29, 12.8, -18, 12.8, -7, 11])];
  cut(lines.map((way) => ribbon(way, 1.4, 1.7, 0.5)).join(''), shade(0.42), fold);
  cut(ribbon(xy([3, -3, 9, 3, 12, 11, 10, 18]), 0.6, 1.7, 1.7, 0.6), shade(0.42), fold);
}
/** Stars that rise from the hand to the cards. */
export function sparks(picture, {x, y, scale}) {
  for (const [u, v, r] of [
    [-20, -20, 9],
    [-50, -34, 5],
    [12, -36, 5],
    [-70, -44, 3.4],
  ])
    picture.fill(star(x + u * scale, y + v * scale, r * scale, r * scale * 0.26, 4), '#fffbe6', {
      glow: 6 * scale,
      glowColor: '#ffc860',
    });
}
