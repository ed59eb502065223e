// The emblems of the ranks: enamel in the colour of the rank, and a star that has more points from rank to rank. Below
// the star are three gems on the rim. Those that are lit count the steps within the rank.
import {blend, circle, down, Picture, polygon, rect, ring, star} from '../lib/draw.mjs';

const TIERS = ['#c8642c', '#d0a04e', '#e88a2c', '#cc4338', '#3c78d0', '#7c54cc', '#10a08a', '#e09a1c'];
const STEPS = 4; // of each rank; masters have none
const MASTER = 25;

/** A star of folded paper: each point has a lit side and a dark side. */
function folded(p, x, y, r, inner, points, [light, dark], shadow) {
  const at = (i) => {
    const a = (i * Math.PI) / points;
    const from = i % 2 ? inner : r;
    return [x + Math.sin(a) * from, y - Math.cos(a) * from];
  };
  const halves = (side) =>
    Array.from({length: points}, (_, i) => polygon([[x, y], at(2 * i), at(2 * i + side)])).join('');
  p.fill(star(x, y, r, inner, points), light, {shadow});
  p.fill(halves(1), dark);
}

/** A gem in a golden setting. Without light, it is dark glass. */
function gem(p, x, y, r, isLit, tones = ['#fff6c8', '#ffc93c', '#f07a1c']) {
  p.fill(circle(x, y, r * 1.42), down(y - r * 1.4, y + r * 1.4, '#fff0bc', '#e0a040', '#8a4c1c'), {shadow: r * 0.6});
  p.fill(circle(x, y, r * 1.08), '#3a1430');
  if (!isLit) return p.fill(circle(x, y + r * 0.1, r * 0.8), '#5c3450');
  p.fill(circle(x, y, r), down(y - r, y + r, ...tones), {glow: r * 1.1, glowColor: '#ffd24a'});
  return p.fill(circle(x - r * 0.25, y - r * 0.34, r * 0.34), '#ffffff', {alpha: 0.95});
}

function rankIcon(rank, size) {
  const p = new Picture(size, size);
  const c = size / 2;
  const isMaster = rank >= MASTER;
  const tier = isMaster ? rank - MASTER + 6 : Math.floor((rank - 1) / STEPS);
  const tone = TIERS[tier];
  const u = size / 100;
  p.fill(star(c, c, 47 * u, 41.5 * u, 16), down(0, size, '#fff6d0', '#f0bc58', '#8e5420'), {shadow: 4 * u});
  p.fill(ring(c, c, 39.6 * u, 38.4 * u), '#fffbe4', {alpha: 0.8});
  p.fill(circle(c, c, 37 * u), blend(tone, '#1c0830', 0.66));
  p.fill(circle(c, c + 0.6 * u, 35 * u), {
    center: [c, c - 12 * u],
    radius: 50 * u,
    stops: [
      [0, blend(tone, '#fff0c0', 0.42)],
      [0.5, tone],
      [1, blend(tone, '#1c0830', 0.6)],
    ],
  });
  const points = 4 + Math.min(tier, 4);
  const y = c - (isMaster ? 0 : 4.5 * u);
  folded(p, c, y, (isMaster ? 28 : 27) * u, (9 + Math.min(tier, 4)) * u, points, ['#fffdf0', '#ecc98e'], 3 * u);
  if (isMaster) {
    gem(p, c, y, 7 * u, true, rank > MASTER ? ['#ffc0b0', '#f03048', '#8a0c34'] : ['#d8fff0', '#28c8a0', '#0c6a5c']);
    return p;
  }
  const steps = (rank - 1) % STEPS;
  const r = size < 100 ? 6.4 * u : 5.2 * u; // larger on small emblems, where they would be lost
  const [wide, high] = [r * 10, r * 3.3];
  const middle = size < 100 ? 85 * u : 88 * u; // on the rim, below the star
  const [x, top] = [c - wide / 2, middle - high / 2];
  p.fill(rect(x, top, wide, high, high / 2), down(top, top + high, '#fff0bc', '#e0a040', '#8a4c1c'), {shadow: 3 * u});
  p.fill(rect(x + 1.6 * u, top + 1.6 * u, wide - 3.2 * u, high - 3.2 * u, high / 2), '#4a1a38');
  for (let i = 0; i < STEPS - 1; i++) gem(p, c + (i - 1) * r * 3, middle, r, i < steps);
  return p;
}

const two = (n) => String(n).padStart(2, '0');
export const PICTURES = Object.fromEntries(
  Array.from({length: MASTER + 1}, (_, i) => i + 1).flatMap((rank) => [
    [`Uilang/RankIcon/S/icon_rank_${two(rank)}_s.png`, () => rankIcon(rank, 64)],
    [`Uilang/RankIcon/L/icon_rank_${two(rank)}_l.png`, () => rankIcon(rank, 256)],
  ]),
);
