// Icons and frames of the battle log.
import {circle, Picture, polygon, rect, star, stroke, xy} from '../../lib/draw.mjs';

const W = 48;
const C = W / 2;
const INK = '#fffbe8';
/** A round icon. layers: [shape, colour, options]. */
const sign = (top, bottom, ...layers) => {
  const p = new Picture(W, W);
  p.fill(circle(C, C, 20), '#0b0c22', {shadow: 4});
  p.fill(circle(C, C, 18), {from: [0, 4], to: [0, W - 4], stops: xy([0, top, 1, bottom])});
  for (const [shape, tone = INK, options] of layers) p.fill(shape, tone, options);
  return {picture: p};
};
const arrow = (x, up, s = 1) =>
  polygon(
    xy([
      x,
      C - 11 * up * s,
      x + 9 * s,
      C,
      x + 4 * s,
      C,
      x + 4 * s,
      C + 11 * up * s,
      x - 4 * s,
      C + 11 * up * s,
      x - 4 * s,
      C,
      x - 9 * s,
      C,
    ]),
  );
const card = (x, y, w = 14, h = 19) => rect(x - w / 2, y - h / 2, w, h, 3);
const swords = stroke(xy([14, 14, 34, 34]), 5) + stroke(xy([34, 14, 14, 34]), 5);

// Each kind of card has its own corners: round for followers, square for amulets, cut for spells, hollow for leaders.
const cut = (x, y, w, h, c) =>
  polygon(
    xy([
      x + c,
      y,
      x + w - c,
      y,
      x + w,
      y + c,
      x + w,
      y + h - c,
      x + w - c,
      y + h,
      x + c,
      y + h,
      x,
      y + h - c,
      x,
      y + c,
    ]),
  );
const hollow = (x, y, w, h, c) =>
  polygon(
    xy([
      x + c,
      y,
      x + w - c,
      y,
      x + w - c,
      y + c,
      x + w,
      y + c,
      x + w,
      y + h - c,
      x + w - c,
      y + h - c,
      x + w - c,
      y + h,
      x + c,
      y + h,
      x + c,
      y + h - c,
      x,
      y + h - c,
      x,
      y + c,
      x + c,
      y + c,
    ]),
  );
const shapes = {
  chara: (x, y, w, h, c) => rect(x, y, w, h, c),
  feeld: (x, y, w, h) => rect(x, y, w, h, 1),
  spell: cut,
  user: (x, y, w, h, c) => hollow(x, y, w, h, c / 2),
};
const frame = (shape, rim, top, bottom) => {
  const p = new Picture(64, 64);
  p.fill(shape(3, 3, 58, 56, 10), '#070818', {shadow: 6});
  p.fill(shape(4, 4, 56, 54, 9), rim);
  p.fill(shape(6, 6, 52, 50, 7), {from: [0, 0], to: [0, 64], stops: xy([0, top, 1, bottom])});
  return {picture: p, border: [20, 20, 20, 20]};
};
const chosen = (shape) => {
  const p = new Picture(64, 64);
  p.fill(shape(3, 3, 58, 56, 10) + shape(7, 7, 50, 48, 7), '#ffcd45', {shadow: 4, place: {x: 0, y: 0, holes: true}});
  return {picture: p, border: [20, 20, 20, 20]};
};
const frames = () =>
  Object.fromEntries(
    Object.entries(shapes).flatMap(([kind, shape]) => {
      const name = `battle_log_${kind}`;
      return [
        [`${name}_player`, frame(shape, '#7aa8f0', '#2a3f78', '#141c40')],
        [`${name}_enemy`, frame(shape, '#e88a7a', '#6a2a34', '#2c1020')],
        [`${name}_player_on`, chosen(shape)],
      ];
    }),
  );
const book = () => {
  const p = new Picture(64, 56);
  p.fill(polygon(xy([6, 10, 30, 15, 30, 50, 6, 44])) + polygon(xy([58, 10, 34, 15, 34, 50, 58, 44])), INK, {shadow: 5});
  for (let i = 0; i < 3; i++) {
    const left = stroke(xy([11, 19 + i * 8, 25, 22 + i * 8]), 2.5);
    p.fill(left + stroke(xy([53, 19 + i * 8, 39, 22 + i * 8]), 2.5), '#6a6c92');
  }
  return {picture: p};
};
const accelerate = polygon(xy([13, 13, 24, C, 13, 35])) + polygon(xy([24, 13, 36, C, 24, 35]));
const necromance = circle(C, C - 3, 10, 9) + rect(C - 5, C + 4, 10, 8, 2);
const summon = circle(C, 17, 6) + polygon(xy([C, 23, 35, 36, 13, 36]));
const hole = {place: {x: 0, y: 0, holes: true}};

export const logSprites = () => ({
  battle_log_icon_play: sign('#5f8de0', '#2a4a9a', [card(C, C)]),
  battle_log_icon_enhance: sign('#e0a64a', '#8a5218', [star(C, C, 15, 6, 5)]),
  battle_log_icon_accelerate: sign('#4ac0b0', '#1a6a72', [accelerate]),
  battle_log_icon_fight: sign('#d86a4a', '#7a241c', [swords]),
  battle_log_icon_destroy: sign('#8a4a5a', '#38141f', [swords, '#ffb8a8']),
  battle_log_icon_necromance: sign('#8a6ad8', '#3a2278', [necromance]),
  battle_log_icon_draw: sign('#6aa85a', '#28602c', [card(C - 4, C + 1), '#cfe8c4'], [card(C + 4, C - 1)]),
  battle_log_icon_overdraw: sign('#a8905a', '#5c4520', [card(C, C)], [stroke(xy([15, 33, 33, 15]), 4), '#7a241c']),
  battle_log_icon_summon: sign('#58a0c8', '#1f4a78', [summon]),
  battle_log_icon_buff: sign('#6ac070', '#226a3a', [arrow(C, 1)]),
  battle_log_icon_debuff: sign('#c86a9a', '#6a2252', [arrow(C, -1)]),
  battle_log_icon_banish: sign('#7a80a8', '#2c3058', [circle(C, C, 12) + circle(C, C, 7), INK, hole]),
  ...frames(),
  battle_log_book: book(),
});
