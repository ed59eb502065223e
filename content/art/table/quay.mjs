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

/** A sea chart whose corners curl a little, w wide. */
function chart(p, place, w, h) {
  const at = {place};
  const edge = `M0 6Q${w * 0.5} -7 ${w} 4Q${w - 6} ${h * 0.5} ${w + 3} ${h}Q${w * 0.5} ${h - 9} 3 ${h + 3}Q9 ${h * 0.5} 0 6Z`;
  p.fill(
    edge,
    {from: [0, 0], to: [w, h], stops: xy([0, '#e8c894', 0.6, '#d4ac78', 1, '#a87c56'])},
    {...at, shadow: 14},
  );
  const noise = noise2(8);
  for (const [k, by] of xy([0, 0, 1, 13])) {
    const coast = Array.from({length: 41}, (_, i) => [
      w * (0.52 + 0.22 * noise(i / 9, 1, 3)) + by,
      14 + (i * (h - 26)) / 40,
    ]);
    if (!k) p.fill(polygon([...coast, [w - 12, h - 12], [w - 12, 14]]), '#b08a58', {...at, alpha: 0.5});
    else
      for (const [x, y] of coast.filter((_, i) => i % 2))
        p.fill(circle(x - 26, y, 1.6), '#7a5440', {...at, alpha: 0.8});
  }
  const [x, y, r] = [w * 0.29, h * 0.63, w * 0.19];
  p.fill(ring(x, y, r, r - 2.5) + ring(x, y, r * 0.62, r * 0.62 - 2), '#7a5440', at);
  p.fill(star(x, y, r * 1.15, r * 0.2, 4), '#8c4a3c', at);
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

/** A lantern that stands on the ground, in its own light. */
function lantern(p, x, y, r) {
  const glow = {center: [x, y], radius: r * 3.4, stops: xy([0, '#ffc46ab0', 0.3, '#ff9b3d60', 1, '#ff9b3d00'])};
  p.fill(circle(x, y, r * 3.4), glow);
  p.fill(star(x, y, r * 1.12, r * 1.02, 8), BRASS(x, y, r), {shadow: 12});
  p.fill(circle(x, y, r * 0.8), '#5a2c1c');
  p.fill(
    circle(x, y, r * 0.72),
    {center: [x, y], radius: r * 0.8, stops: xy([0, '#fffdf0', 0.4, '#ffe08a', 1, '#f0883a'])},
    {glow: 20, glowColor: '#ffb347'},
  );
  for (let i = 0; i < 4; i++)
    p.fill(rect(-r * 0.8, -3, r * 1.6, 6, 3), '#8a5428', {place: {x, y, turn: (i * Math.PI) / 4}});
  p.fill(circle(x, y, r * 0.26), BRASS(x, y, r * 0.3), {shadow: 5});
}
const BRASS = (x, y, r) => ({
  from: [x - r, y - r],
  to: [x + r, y + r],
  stops: xy([0, '#fff0c0', 0.45, '#d89c4a', 1, '#7c4a24']),
});
const coins = (p, list) => {
  for (const [x, y, r] of list) {
    p.fill(circle(x, y, r), BRASS(x, y, r), {shadow: 6});
    p.fill(ring(x, y, r * 0.8, r * 0.7) + star(x, y, r * 0.5, r * 0.2, 5), '#8a5428', {alpha: 0.8});
  }
};

/** Light that fans out from a leader over the cards. The leader is at its lower edge. */
function fan(p, w, h) {
  const smooth = (t) => Math.max(0, Math.min(1, t)) ** 2 * (3 - 2 * Math.max(0, Math.min(1, t)));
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
  cargo: [
    520,
    860,
    (p) => {
      chart(p, {x: 110, y: 230, turn: 0.14}, 320, 260);
      lantern(p, 250, 170, 66);
      coil(p, 190, 640, 92);
      coins(
        p,
        [
          [338, 570, 21],
          [374, 596, 21],
          [342, 612, 21],
          [402, 548, 18],
        ],
      );
    },
  ],
};
