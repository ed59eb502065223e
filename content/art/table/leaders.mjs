// The niche in which a leader stands: a window in the light of the class, and the golden arch in front of it.
import { Picture, blend, star } from '../../lib/draw.mjs';
import { CLASSES } from '../goods.mjs';
import { PALETTES, ridge } from '../scenery.mjs';
import { seat } from './frames.mjs';

const W = 360, H = 390;
const arch = (by) => `M${18 + by} ${372 - by}V${150 + by * 0.3}C${18 + by} ${14 + by * 1.3} ${342 - by} ${14 + by * 1.3} ${342 - by} ${150 + by * 0.3}V${372 - by}Z`;
const gold = { from: [0, 0], to: [W * 0.4, H], stops: [[0, '#fff0c4'], [0.3, '#e6bd70'], [0.6, '#96652e'], [0.82, '#e8c47a'], [1, '#7d5226']] };

export function encampment(clan) {
  const P = PALETTES[CLASSES[clan - 1]], p = new Picture(W, H);
  p.fill(arch(0), '#0a0b22', { shadow: 16 });
  const inside = p.cover(arch(4)), scene = new Picture(W, H);
  scene.fill(arch(0), { center: [W / 2, 150], radius: 250, stops: [[0, blend(P.sky[2], P.light, 0.5)], [0.45, P.sky[1]], [1, P.sky[0]]] });
  for (const [i, base] of [[0, 0.86], [1, 0.97]]) ridge(scene, { from: [0, H * 0.5], to: [0, H], stops: [[0, blend(P.land[i], P.light, 0.15)], [1, P.land[i + 1]]] }, { seed: clan * 3 + i, base, height: 0.24, rough: 0.5, shadow: 8, trees: i * 8 });
  return p.paint(inside, (x, y) => { const k = (y * W + x) * 4; return [scene.data[k], scene.data[k + 1], scene.data[k + 2], 1]; });
}

export function leaderSprites() {
  const frame = new Picture(W, H), place = { holes: true };
  // The hole runs the other way round.
  const hole = (by) => `M${18 + by} ${372 - by}H${342 - by}V${150 + by * 0.3}C${342 - by} ${14 + by * 1.3} ${18 + by} ${14 + by * 1.3} ${18 + by} ${150 + by * 0.3}Z`;
  frame.fill(arch(0) + hole(14), '#0a0b22', { place, shadow: 5 });
  frame.fill(arch(1.5) + hole(12.5), gold, { place });
  frame.fill(arch(6) + hole(8), '#0a0b22', { place, alpha: 0.45 });
  frame.fill('M6 352L30 330H330L354 352L330 384H30Z', '#0a0b22', { shadow: 8 });
  frame.fill('M9 352L31 332H329L351 352L329 382H31Z', gold);
  frame.fill('M20 352L36 338H324L340 352L324 376H36Z', { from: [0, 338], to: [0, 376], stops: [[0, '#34366a'], [1, '#14153a']] });
  for (const x of [64, W - 64]) frame.fill(star(x, 356, 10, 3.4, 4), '#ffe6ae', { glow: 6, glowColor: '#ff9b3d' });
  const life = new Picture(156, 156);
  for (let i = 0; i < 8; i++) life.fill('M-10 -58L0 -74L10 -58Z', gold, { place: { x: 78, y: 78, scale: 1, turn: (i * Math.PI) / 4 }, shadow: 3 });
  seat(life, 78, 78, 62, '#b5362f', { from: [0, 0], to: [80, 156], stops: gold.stops });
  const glow = new Picture(W + 80, H + 80), at = { x: 40, y: 40, scale: 1 };
  for (const [radius, alpha] of [[24, 0.75], [8, 0.9]]) glow.paint(glow.blur(glow.cover(arch(-5), at, 60), radius), '#ffffff', { alpha });
  return { leader_frame: { picture: frame }, leader_life: { picture: life }, glow_class: { picture: glow } };
}
