// The niche of a leader: a golden window in the colour of the class, and the ledge in front of the leader.
import {blend, Picture, star, xy} from '../../lib/draw.mjs';
import {CLASSES} from '../goods.mjs';
import {PALETTES, ridge} from '../scenery.mjs';

import {hurtSeat, LIFE, seat} from './frames.mjs';

const W = 440;
const H = 390;
const [TOP, WIDEST, FOOT] = [50, 212, 372];
/**
 * Half the width of the arch at a height, `by` inside its edge. It is narrower at its foot, so that the leader's shoulders
 * reach over it.
 */
const halfAt = (y, by = 0) => {
  const [high, power] = y < WIDEST ? [WIDEST - TOP - by, 2.3] : [196 - by, 3];
  const off = Math.min(1, Math.abs(y - WIDEST) / high);
  return (200 - by) * (1 - off ** power) ** (1 / power);
};
/** The arch in small steps, from its left to its right foot, or back. */
const bow = (by, isBack = false) => {
  const [top, foot] = [TOP + by, FOOT - by];
  const heights = Array.from({length: 65}, (_, i) => top + (foot - top) * (1 - i / 64) ** 2);
  const points = [-1, 1].flatMap((s) =>
    (s < 0 ? heights : heights.slice().reverse()).map((y) => [W / 2 + s * halfAt(y, by), y]),
  );
  return (isBack ? points.reverse() : points).map((point) => point.join(' ')).join('L');
};
const arch = (by) => `M${bow(by)}Z`;
const gold = {
  from: [0, 0],
  to: [W * 0.4, H],
  stops: [
    [0, '#fff0c4'],
    [0.3, '#e6bd70'],
    [0.6, '#96652e'],
    [0.82, '#e8c47a'],
    [1, '#7d5226'],
  ],
};

export function encampment(clan) {
  const P = PALETTES[CLASSES[clan - 1]];
  const p = new Picture(W, H);
  p.fill(arch(0), '#0a0b22', {shadow: 16});
  const inside = p.cover(arch(4));
  const scene = new Picture(W, H);
  scene.fill(arch(0), {
    center: [W / 2, 150],
    radius: 280,
    stops: [
      [0, blend(P.sky[2], P.light, 0.5)],
      [0.45, P.sky[1]],
      [1, P.sky[0]],
    ],
  });
  for (const [i, base] of xy([0, 0.86, 1, 0.97]))
    ridge(
      scene,
      {
        from: [0, H * 0.5],
        to: [0, H],
        stops: [
          [0, blend(P.land[i], P.light, 0.15)],
          [1, P.land[i + 1]],
        ],
      },
      {seed: clan * 3 + i, base, height: 0.24, rough: 0.5, shadow: 8, trees: i * 8},
    );
  p.paint(inside, (x, y) => {
    const k = (y * W + x) * 4;
    return [scene.data[k], scene.data[k + 1], scene.data[k + 2], 1];
  });
  return archOf(p, gold);
}
function archOf(p, metal) {
  const place = {holes: true};
  // The hole runs in the opposite direction.
  const hole = (by) => `M${bow(by, true)}Z`;
  p.fill(arch(0) + hole(14), '#0a0b22', {place, shadow: 5});
  p.fill(arch(1.5) + hole(12.5), metal, {place});
  return p.fill(arch(6) + hole(8), '#0a0b22', {place, alpha: 0.45});
}

/** The ledge. metal, plate: its colours; crest: draws ornaments on the arch; isWhole: includes its own arch. */
function frameOf({metal = gold, plate = ['#34366a', '#14153a'], crest, isWhole} = {}) {
  const frame = new Picture(W, H);
  if (isWhole) archOf(frame, metal);
  frame.fill(`M4 366L24 346H${W - 24}L${W - 4} 366L${W - 22} 384H22Z`, '#0a0b22', {shadow: 8});
  frame.fill(`M7 366L25 348H${W - 25}L${W - 7} 366L${W - 23} 382H23Z`, metal);
  frame.fill(`M22 365L32 355H${W - 32}L${W - 22} 365L${W - 30} 374H30Z`, {
    from: [0, 355],
    to: [0, 374],
    stops: plate.map((tone, i) => [i, tone]),
  });
  for (let x = 48; x < W - 30; x += 24) frame.fill(star(x, 365, 8, 3, 4), '#ffe6ae');
  crest?.(frame);
  return frame;
}
const metalOf = (...tones) => ({...gold, stops: tones.map((tone, i) => [i / (tones.length - 1), tone])});
/** Special frames, for a leader's look or for a group of looks. */
const FRAMES = {
  500008: {
    metal: metalOf('#ffffff', '#f7dfa0', '#b98a3c', '#fff3cf', '#a87a30'),
    plate: ['#8a7440', '#3c3216'],
    crest: (p) => {
      // two suns, one behind the other
      for (const s of [-1, 1])
        for (const [y, r] of xy([262, 9, 214, 11, 164, 13]))
          p.fill(star(W / 2 + s * (halfAt(y) - 7), y, r, r * 0.34, 4), '#fff3cf', {glow: 7, glowColor: '#ffc85a'});
    },
  },
  ketz: {
    isWhole: true,
    metal: metalOf('#ffe3f0', '#d98ab4', '#7a2c5c', '#f3b8d2', '#6a2450'),
    plate: ['#7a2c5c', '#34102c'],
    crest: (p) => {
      // paper pleats along the sides
      for (const s of [-1, 1])
        for (let i = 0; i < 7; i++) {
          const y = 318 - i * 24;
          const x = W / 2 + s * (halfAt(y - 12) - 4);
          p.fill(`M${x} ${y}L${x + s * 13} ${y - 12}L${x} ${y - 24}Z`, i % 2 ? '#ffeaf1' : '#f0b4d0', {shadow: 3});
        }
    },
  },
};

export function leaderSprites() {
  const life = new Picture(156, 156);
  for (let i = 0; i < 8; i++)
    life.fill('M-10 -58L0 -74L10 -58Z', gold, {place: {x: 78, y: 78, scale: 1, turn: (i * Math.PI) / 4}, shadow: 3});
  seat(life, 78, 78, 62, LIFE, {from: [0, 0], to: [80, 156], stops: gold.stops});
  const glow = new Picture(W + 80, H + 80);
  const at = {x: 40, y: 40, scale: 1};
  for (const [radius, alpha] of xy([24, 0.75, 8, 0.9]))
    glow.paint(glow.blur(glow.cover(arch(-5), at, 60), radius), '#ffffff', {alpha});
  return {
    leader_frame: {picture: frameOf()},
    ...Object.fromEntries(
      Object.entries(FRAMES).map(([name, look]) => [`leader_frame_${name}`, {picture: frameOf(look)}]),
    ),
    leader_life: {picture: life},
    leader_life_hurt: hurtSeat(180),
    glow_class: {picture: glow},
  };
}
