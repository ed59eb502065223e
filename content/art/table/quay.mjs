// Where every table stands: a wooden quay. The camera looks down on it, so what lies there is drawn from above. Each stage
// lies behind it.
import {blend, circle, color, mix, noise2, polygon, random, rect, ring, star, xy} from '../../lib/draw.mjs';

/** Long planks, in the light of the lamps. lamps: how bright each pixel is, from 0 to 1. */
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
  const [light, dark, gap] = ['#6c6290', '#413a70', '#17142e'].map((tone) => color(blend(tone, P.land[1], 0.1)));
  const [night, warm] = [color('#14123a'), color('#ffa850')];
  p.each((x, y) => {
    const row = Math.floor(y / high);
    const {shift, tones} = rows[row];
    const across = y - row * high;
    const along = (x + shift) % long;
    const tone = tones[Math.floor((x + shift) / long) % tones.length];
    const edge = Math.min(across, high - across, along, long - along);
    const board = mix(
      dark,
      light,
      0.25 + 0.24 * tone + 0.34 * grain(x / 70, y / 5 + tone * 90, 2) + (across < 4 ? 0.1 : 0),
    );
    const wood = edge < 1.6 ? mix(board, gap, 0.6) : board;
    const lit = lamps(x, y);
    return mix(mix(wood, night, 0.66 - 0.6 * lit), warm, 0.34 * lit);
  });
}

/** The point x, y of something that lies turned at a place. */
const pointOn = ({x: left, y: top, turn}, x, y) => ({
  x: left + x * Math.cos(turn) - y * Math.sin(turn),
  y: top + x * Math.sin(turn) + y * Math.cos(turn),
});

/** A sea chart whose corners curl a little, w wide. A route leads around an island to a cross. */
function chart(p, place, w, h) {
  const at = {place};
  const edge = `M0 6Q${w * 0.5} -7 ${w} 4Q${w - 6} ${h * 0.5} ${w + 3} ${h}Q${w * 0.5} ${h - 9} 3 ${h + 3}Q9 ${h * 0.5} 0 6Z`;
  p.fill(edge, '#f0d6a4', {...at, shadow: 14});
  p.fill(rect(12, 14, w - 26, h - 28, 6), '#8fb8b4', at);
  const noise = noise2(8);
  const island = (x, y, r, seed) =>
    polygon(
      Array.from({length: 28}, (_, i) => {
        const turn = (i / 28) * 2 * Math.PI;
        const out = r * (0.65 + 0.7 * noise(Math.cos(turn) + seed, Math.sin(turn) + seed, 2));
        return [x + Math.cos(turn) * out * 1.25, y + Math.sin(turn) * out];
      }),
    );
  for (const [x, y, r, seed] of [
    [w * 0.64, h * 0.4, h * 0.24, 3],
    [w * 0.26, h * 0.26, h * 0.12, 9],
    [w * 0.86, h * 0.78, h * 0.1, 14],
  ])
    p.fill(island(x, y, r * 1.12, seed), '#d8e4c8', at).fill(island(x, y, r, seed), '#c89a58', at);
  for (let i = 0; i < 13; i++) {
    const turn = 2.5 - i * 0.2;
    p.fill(circle(w * 0.62 + Math.cos(turn) * w * 0.3, h * 0.44 + Math.sin(turn) * h * 0.38, 3.4), '#a8343c', at);
  }
  p.fill('M-11 -15L0 -5L11 -15L16 -10L6 0L16 10L11 15L0 5L-11 15L-16 10L-6 0L-16 -10Z', '#a8343c', {
    place: {...place, ...pointOn(place, w * 0.9, h * 0.42)},
  });
  const [x, y, r] = [w * 0.2, h * 0.72, w * 0.12];
  p.fill(ring(x, y, r, r - 2.5), '#5c4a50', at).fill(star(x, y, r * 1.2, r * 0.24, 4), '#a8343c', at);
}
/** A rope that somebody has coiled neatly. */
function coil(p, x, y, r) {
  const strand = r / 7;
  p.fill(circle(x, y, r), '#3a2028', {shadow: 14, alpha: 0.8});
  for (let k = 0; k < 5; k++) {
    const out = r - k * strand;
    p.fill(ring(x, y, out, out - strand + 1), {
      from: [x - r, y - r],
      to: [x + r, y + r],
      stops: xy([0, '#f0cf98', 0.55, '#c8985e', 1, '#8a5c3c']),
    });
    const count = Math.round(out * 0.55);
    for (let i = 0; i < count; i++) {
      const turn = (i / count) * 2 * Math.PI;
      const [from, to] = [out - 1.5, out - strand + 2.5].map((d, end) => [
        x + Math.cos(turn + end * 0.1) * d,
        y + Math.sin(turn + end * 0.1) * d,
      ]);
      p.fill(polygon([from, to, [to[0] + 1.6, to[1] + 1.6], [from[0] + 1.6, from[1] + 1.6]]), '#7a4c34', {alpha: 0.6});
    }
  }
}

const brass = (x, y, r) => ({
  from: [x - r, y - r],
  to: [x + r, y + r],
  stops: xy([0, '#fff0c0', 0.45, '#d89c4a', 1, '#7c4a24']),
});
/** A lit lantern, from above. */
function lantern(p, x, y, r) {
  const glass = {center: [x, y], radius: r, stops: xy([0, '#fffef4', 0.45, '#ffe590', 0.85, '#ffb04a', 1, '#d8702a'])};
  p.fill(star(x, y, r * 1.16, r * 1.06, 6), brass(x, y, r), {shadow: 10});
  p.fill(circle(x, y, r * 0.92), '#6a3418').fill(circle(x, y, r * 0.86), glass);
  for (let i = 0; i < 3; i++)
    p.fill(rect(-r * 0.9, -2.5, r * 1.8, 5, 2), '#a8642c', {place: {x, y, turn: (i * Math.PI) / 3}});
  p.fill(star(x, y, r * 0.42, r * 0.38, 6), brass(x, y, r * 0.4), {shadow: 5});
}
const coins = (p, list) => {
  for (const [x, y, r] of list) {
    p.fill(circle(x, y, r), brass(x, y, r), {shadow: 6});
    p.fill(ring(x, y, r * 0.8, r * 0.7) + star(x, y, r * 0.5, r * 0.2, 5), '#8a5428', {alpha: 0.8});
  }
};

/** Light that fans out from a leader over the cards. The leader is at its lower edge. */
function fan(p, w, h) {
  const smooth = (t) => (t >= 1 ? 1 : t > 0 ? t * t * (3 - 2 * t) : 0);
  p.each((x, y) => {
    const aside = Math.abs(x / w - 0.5) * 2;
    const away = 1 - y / h;
    const turn = Math.atan2(x / w - 0.5, away + 0.35);
    const rays = 0.8 + 0.2 * Math.cos(turn * 26) * smooth(away * 2);
    const light = smooth((1 - aside) * 1.5) * smooth(away * 5) * smooth((1 - away) * 4) * (1 - 0.35 * away);
    return [1, 0.93, 0.76, 0.62 * rays * light];
  });
}

/** Pieces for the atlas of each scene. */
export const QUAY = {
  fan: [512, 256, fan],
  lamp: [160, 160, (p) => lantern(p, 80, 80, 62)],
  cargo: [
    520,
    760,
    (p) => {
      chart(p, {x: 110, y: 110, turn: 0.14}, 330, 270);
      coil(p, 190, 580, 88);
      coins(p, [
        [338, 490, 23],
        [380, 518, 23],
        [344, 536, 23],
        [408, 470, 20],
      ]);
    },
  ],
};
