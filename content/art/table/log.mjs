// Signs and frames of the battle log.
import { Picture, circle, polygon, rect, star, stroke } from '../../lib/draw.mjs';

const W = 48, C = W / 2;
const sign = (top, bottom, draw) => {
  const p = new Picture(W, W);
  p.fill(circle(C, C, 20), '#0b0c22', { shadow: 4 });
  p.fill(circle(C, C, 18), { from: [0, 4], to: [0, W - 4], stops: [[0, top], [1, bottom]] });
  draw(p);
  return { picture: p };
};
const INK = '#fffbe8';
const arrow = (x, up, s = 1) => polygon([[x, C - 11 * up * s], [x + 9 * s, C], [x + 4 * s, C], [x + 4 * s, C + 11 * up * s], [x - 4 * s, C + 11 * up * s], [x - 4 * s, C], [x - 9 * s, C]]);
const card = (x, y, w = 14, h = 19) => rect(x - w / 2, y - h / 2, w, h, 3);
const swords = stroke([[14, 14], [34, 34]], 5) + stroke([[34, 14], [14, 34]], 5);

const frame = (rim, top, bottom) => {
  const p = new Picture(64, 64);
  p.fill(rect(3, 3, 58, 56, 10), '#070818', { shadow: 6 });
  p.fill(rect(4, 4, 56, 54, 9), rim);
  p.fill(rect(6, 6, 52, 50, 7), { from: [0, 0], to: [0, 64], stops: [[0, top], [1, bottom]] });
  return { picture: p, border: [20, 20, 20, 20] };
};

export const logSprites = () => ({
  battle_log_icon_play: sign('#5f8de0', '#2a4a9a', (p) => p.fill(card(C, C), INK)),
  battle_log_icon_enhance: sign('#e0a64a', '#8a5218', (p) => p.fill(star(C, C, 15, 6, 5), INK)),
  battle_log_icon_accelerate: sign('#4ac0b0', '#1a6a72', (p) => p.fill(polygon([[13, 13], [24, C], [13, 35]]) + polygon([[24, 13], [36, C], [24, 35]]), INK)),
  battle_log_icon_fight: sign('#d86a4a', '#7a241c', (p) => p.fill(swords, INK)),
  battle_log_icon_destroy: sign('#8a4a5a', '#38141f', (p) => p.fill(swords, '#ffb8a8')),
  battle_log_icon_necromance: sign('#8a6ad8', '#3a2278', (p) => p.fill(circle(C, C - 3, 10, 9) + rect(C - 5, C + 4, 10, 8, 2), INK)),
  battle_log_icon_draw: sign('#6aa85a', '#28602c', (p) => { p.fill(card(C - 4, C + 1), '#cfe8c4'); p.fill(card(C + 4, C - 1), INK); }),
  battle_log_icon_overdraw: sign('#a8905a', '#5c4520', (p) => { p.fill(card(C, C), INK); p.fill(stroke([[15, 33], [33, 15]], 4), '#7a241c'); }),
  battle_log_icon_summon: sign('#58a0c8', '#1f4a78', (p) => p.fill(circle(C, 17, 6) + polygon([[C, 23], [35, 36], [13, 36]]), INK)),
  battle_log_icon_buff: sign('#6ac070', '#226a3a', (p) => p.fill(arrow(C, 1), INK)),
  battle_log_icon_debuff: sign('#c86a9a', '#6a2252', (p) => p.fill(arrow(C, -1), INK)),
  battle_log_icon_banish: sign('#7a80a8', '#2c3058', (p) => p.fill(circle(C, C, 12) + circle(C, C, 7), INK, { place: { x: 0, y: 0, holes: true } })),
  battle_log_frame_player: frame('#7aa8f0', '#2a3f78', '#141c40'),
  battle_log_frame_enemy: frame('#e88a7a', '#6a2a34', '#2c1020'),
  battle_log_book: (() => {
    const p = new Picture(64, 56);
    p.fill(polygon([[6, 10], [30, 15], [30, 50], [6, 44]]) + polygon([[58, 10], [34, 15], [34, 50], [58, 44]]), INK, { shadow: 5 });
    for (let i = 0; i < 3; i++) p.fill(stroke([[11, 19 + i * 8], [25, 22 + i * 8]], 2.5) + stroke([[53, 19 + i * 8], [39, 22 + i * 8]], 2.5), '#6a6c92');
    return { picture: p };
  })(),
});
