// Where every table stands: a wooden quay in the light of a large lantern, with some cargo. Each stage lies behind it.
import {blend, circle, color, mix, noise2, polygon, random, rect, xy} from '../../lib/draw.mjs';
import {lantern} from '../scenery.mjs';

const WOOD = ['#f0b070', '#b8703e', '#6a3826'];
const IRON = '#4a2c34';
const ROPE = ['#f4d49a', '#a8743c'];
const round = (x, w, [light, middle, dark]) => ({
  from: [x, 0],
  to: [x + w, 0],
  stops: xy([0, middle, 0.3, light, 0.62, middle, 1, dark]),
});

/** Long planks with joints and nails, in the light of the lamps. lamps: how bright each pixel is, from 0 to 1. */
export function planks(p, P, lamps) {
  const {width: w, height: h} = p;
  const grain = noise2(31);
  const next = random(12);
  const high = 44;
  const long = 420;
  const rows = Array.from({length: Math.ceil(h / high)}, () => ({
    shift: next() * long,
    tones: Array.from({length: 6}, () => next()),
  }));
  const [light, dark, gap] = ['#b87a4a', '#7c4a34', '#24121c'].map((tone) => color(blend(tone, P.land[1], 0.1)));
  const [night, warm] = [color('#2a1836'), color('#ffa850')];
  p.each((x, y) => {
    const row = Math.floor(y / high);
    const {shift, tones} = rows[row];
    const across = y - row * high;
    const along = (x + shift) % long;
    const tone = tones[Math.floor((x + shift) / long) % tones.length];
    const edge = Math.min(across, high - across, along, long - along);
    const nail = Math.hypot(Math.min(along, long - along) - 12, Math.min(across, high - across) - 11) < 2.6;
    const board = mix(
      dark,
      light,
      0.15 + 0.45 * tone + 0.4 * grain(x / 70, y / 5 + tone * 90, 2) + (across < 4 ? 0.2 : 0),
    );
    const wood = edge < 1.6 || nail ? gap : board;
    const lit = lamps(x, y);
    return mix(mix(wood, night, 0.62 - 0.6 * lit), warm, 0.2 * lit);
  });
}

function barrel(p, x, y, w, h) {
  const bulge = w * 0.12;
  const side = (by) =>
    `M${x + by} ${y}C${x - bulge} ${y + h * 0.3} ${x - bulge} ${y + h * 0.7} ${x + by} ${y + h}` +
    `Q${x + w / 2} ${y + h + w * 0.14} ${x + w - by} ${y + h}` +
    `C${x + w + bulge} ${y + h * 0.7} ${x + w + bulge} ${y + h * 0.3} ${x + w - by} ${y}Z`;
  p.fill(side(0), round(x - bulge, w + 2 * bulge, WOOD), {shadow: 12});
  for (const t of [0.2, 0.4, 0.6, 0.8]) p.fill(rect(x + w * t - 1, y + 6, 2.5, h), WOOD[2], {alpha: 0.55});
  for (const t of [0.16, 0.74]) {
    const out = bulge * 0.72;
    const [top, sag] = [y + h * t, w * 0.11];
    p.fill(
      `M${x - out} ${top}Q${x + w / 2} ${top + 2 * sag} ${x + w + out} ${top}V${top + h * 0.09}` +
        `Q${x + w / 2} ${top + 2 * sag + h * 0.09} ${x - out} ${top + h * 0.09}Z`,
      round(x, w, ['#ffd890', '#b07a3c', '#5a3426']),
      {shadow: 3},
    );
  }
  p.fill(circle(x + w / 2, y, w / 2, w * 0.15), WOOD[2]).fill(circle(x + w / 2, y, w / 2 - 5, w * 0.15 - 4), {
    from: [x, 0],
    to: [x + w, 0],
    stops: xy([0, '#ffd0a0', 1, WOOD[1]]),
  });
}
function crate(p, x, y, size) {
  const beam = size * 0.13;
  p.fill(rect(x, y, size, size, 6), round(x, size, ['#e09c5c', '#b06c3a', '#7a4630']), {shadow: 14});
  for (let i = 1; i < 5; i++) p.fill(rect(x + 4, y + (i * size) / 5, size - 8, 3), WOOD[2], {alpha: 0.6});
  p.fill(
    polygon(
      xy([
        x + beam,
        y + size - 2 * beam,
        x + size - 2 * beam,
        y + beam,
        x + size - beam,
        y + 2 * beam,
        x + 2 * beam,
        y + size - beam,
      ]),
    ),
    WOOD[0],
    {shadow: 4},
  );
  for (const [bx, by, bw, bh] of [
    [0, 0, size, beam],
    [0, size - beam, size, beam],
    [0, 0, beam, size],
    [size - beam, 0, beam, size],
  ])
    p.fill(rect(x + bx, y + by, bw, bh, 4), round(x, size, ['#ffc888', '#cc8648', '#8a5234']), {shadow: 4});
  for (const [dx, dy] of xy([beam, beam, size - beam, beam, beam, size - beam, size - beam, size - beam]))
    p.fill(circle(x + dx - (dx > beam ? -beam / 2 : beam / 2), y + dy - (dy > beam ? -beam / 2 : beam / 2), 4), IRON);
}
function coil(p, x, y, r) {
  for (let i = 0; i < 4; i++) {
    const top = y - i * r * 0.2;
    const wide = r * (1 - 0.05 * i);
    p.fill(circle(x, top, wide, wide * 0.36), round(x - r, 2 * r, [ROPE[0], ROPE[0], ROPE[1]]), {shadow: 5});
    for (let k = -6; k <= 6; k++)
      p.fill(`M${x + (k * wide) / 7} ${top + wide * 0.34 * Math.sqrt(1 - (k / 7) ** 2)}l7 -9l3 2l-7 9Z`, ROPE[1]);
  }
  p.fill(circle(x, y - r * 0.62, r * 0.5, r * 0.16), '#4a2a2a');
}

/** Pieces for the atlas of each scene. */
export const QUAY = {
  cargo: [
    560,
    440,
    (p) => {
      barrel(p, 60, 70, 150, 210);
      crate(p, 236, 96, 200);
      barrel(p, 142, 190, 164, 214);
      coil(p, 410, 386, 96);
    },
  ],
  beacon: [
    320,
    720,
    (p, w, h, P) => {
      const warm = {...P, light: '#ffe08c'};
      p.fill(rect(132, 250, 56, 462, 10), round(132, 56, WOOD), {shadow: 14});
      for (const y of [420, 434, 448, 462])
        p.fill(rect(126, y, 68, 13, 6), round(126, 68, [...ROPE, ROPE[1]]), {shadow: 3});
      p.fill('M116 262H204L188 292H132Z', round(116, 88, ['#ffe0a0', '#b8803c', '#5c3424']), {shadow: 8});
      lantern(p, 160, 158, 216, warm);
      p.fill('M84 62L160 14L236 62L228 76H92ZM92 246H228V264H92Z', round(84, 152, ['#ffe0a0', '#b8803c', '#5c3424']), {
        shadow: 8,
      });
    },
  ],
};
