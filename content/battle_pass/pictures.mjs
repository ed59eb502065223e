// The battle pass: pictures for each season, its sleeve and emblem, and small icons for the row of rewards.
import {paintLeader} from '../art/leader_heads/index.mjs';
import {lantern, ridge, sky} from '../art/scenery.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, down, Picture, random, rect, ring, star, xy} from '../lib/draw.mjs';

const GOLD = '#e8c47a';
const holes = {place: {holes: true}};

// Things that float through the air in a season.
const letter = (p, x, y, size, turn) =>
  p
    .fill(rect(-34, -22, 68, 44, 3), '#fff4dc', {
      place: {x, y, scale: size / 70, turn},
      shadow: 6,
      glow: size / 5,
      glowColor: '#ffc27a88',
    })
    .fill('M-34 -22L0 6L34 -22L30 -22L0 1L-30 -22Z', '#c9926a', {place: {x, y, scale: size / 70, turn}})
    .fill(circle(0, 6, 6), '#c8443c', {place: {x, y, scale: size / 70, turn}});
const flake = (p, x, y, size, turn) =>
  p.fill(star(0, 0, 40, 7, 6) + ring(0, 0, 17, 13), '#ffffff', {
    place: {x, y, scale: size / 120, turn},
    glow: size / 6,
    glowColor: '#cfe4ff',
  });
/** A piece of paper that glows a little. */
const cut = (shape, paper, fold) => (p, x, y, size, turn) => {
  const place = {x, y, scale: size / 90, turn};
  p.fill(shape, paper, {place, glow: size / 6, glowColor: `${paper}77`, shadow: size / 14});
  return fold ? p.fill(fold, '#2a2048', {place, alpha: 0.35}) : p;
};
const ember = cut(star(0, 0, 40, 12, 5), '#ffc36a', circle(0, 0, 5));
const petal = cut('M0 -40C30 -30 24 16 0 38C-24 16 -30 -30 0 -40Z', '#ffd3e4', 'M-1.5 -26H1.5V26H-1.5Z');
const drop = cut(
  'M0 -46C10 -20 28 -6 28 14C28 34 14 44 0 44C-14 44 -28 34 -28 14C-28 -6 -10 -20 0 -46Z',
  '#bfe6ff',
  'M-18 14C-18 26 -10 34 0 35C-8 30 -12 22 -12 14Z',
);
const kite = cut(
  'M0 -46L32 -10L0 38L-32 -10ZM-2 38H2V62L10 70L0 66L-10 74L-2 60Z',
  '#ffdf9a',
  'M-1.5 -46H1.5V38H-1.5ZM-32 -11H32V-8H-32Z',
);
const shell = cut(
  'M-10 38H10L38 -4C38 -44 -38 -44 -38 -4Z',
  '#ffe4d0',
  'M-1.5 36V-32H1.5V36ZM-4 36L-22 -22L-18 -24L0 36ZM4 36L22 -22L18 -24L0 36Z',
);
const firefly = (p, x, y, size) =>
  p
    .fill(circle(x, y, size * 0.16), '#f4ffb0', {glow: size * 0.5, glowColor: '#d8ff7a'})
    .fill(circle(x, y, size * 0.3), '#e8ff9a', {alpha: 0.35});
const leaf = cut(
  'M0 -44C36 -22 30 20 0 40C-30 20 -36 -22 0 -44ZM-2 38H2V54H-2Z',
  '#f0a05a',
  'M-1.5 -36H1.5V38H-1.5ZM0 -6L20 -20L21 -17L0 -1ZM0 14L18 0L19 3L0 19ZM0 -6L-20 -20L-21 -17L0 -1ZM0 14L-18 0L-19 3L0 19Z',
);
const crane = cut(
  'M-46 6L-8 -2L-2 -38L10 0L30 -8L36 -26L48 -18L38 -14L14 16L0 32L-12 14Z',
  '#f4f0ff',
  'M-8 -2L10 0L0 32Z',
);
const bell = cut(
  'M-32 28C-16 14 -24 -32 0 -36C24 -32 16 14 32 28ZM-7 31H7V42H-7ZM-4 -44H4V-34H-4Z',
  '#f4d38a',
  'M-28 18H28V22H-28Z',
);
const spark = cut(star(0, 0, 42, 9, 4), '#fff6d8');
// By season. Their sleeves and emblems are numbered in this order, with the same ids as in seasons.mjs,
// sleeve_master.csv and emblem_data.csv.
const LOOKS = {
  2: {
    sky: ['#12123c', '#54306e', '#f09a66'],
    light: '#ffe6b0',
    land: ['#5a3a78', '#33245c', '#171336'],
    leader: 2,
    sleeve: ['#5a2440', '#221034'],
    floats: (p, x, y, size, turn, look) => lantern(p, x, y, size, look, turn / 6),
  },
  3: {
    sky: ['#0b1c40', '#2a6088', '#f0cfa0'],
    light: '#fff2cf',
    land: ['#3f7790', '#234c70', '#10243e'],
    leader: 3,
    sleeve: ['#205068', '#0c1c3c'],
    floats: letter,
  },
  4: {
    sky: ['#101a40', '#4c60a0', '#d6e4f6'],
    light: '#f4f9ff',
    land: ['#8ea4cc', '#536a9e', '#1f2c58'],
    leader: 5,
    sleeve: ['#3c4f8c', '#131a40'],
    floats: flake,
  },
  5: {
    sky: ['#1c0d24', '#7a2c34', '#ffb066'],
    light: '#ffd890',
    land: ['#8a4038', '#4e2434', '#1e1024'],
    leader: 4,
    sleeve: ['#7a2c28', '#240e20'],
    floats: ember,
  },
  6: {
    sky: ['#241c4c', '#8a5a94', '#ffd0d0'],
    light: '#fff0ee',
    land: ['#a0709c', '#5c4078', '#261c48'],
    leader: 1,
    sleeve: ['#8c4a78', '#2a1840'],
    floats: petal,
  },
  7: {
    sky: ['#101c34', '#38586c', '#a8c8c8'],
    light: '#e4f6f4',
    land: ['#54788a', '#2c4a60', '#101e34'],
    leader: 6,
    sleeve: ['#2c5468', '#0e1a30'],
    floats: drop,
  },
  8: {
    sky: ['#143058', '#4c8cac', '#ffe0a0'],
    light: '#fff4cc',
    land: ['#6c9c7c', '#386458', '#142c34'],
    leader: 8,
    sleeve: ['#2c6484', '#10244c'],
    floats: kite,
  },
  9: {
    sky: ['#10284c', '#38808c', '#ffd8b8'],
    light: '#fff0dc',
    land: ['#4c949c', '#245c70', '#0e283e'],
    leader: 7,
    sleeve: ['#2c7078', '#0c2840'],
    floats: shell,
  },
  10: {
    sky: ['#0a1828', '#1e4c48', '#9cc078'],
    light: '#f0ffc0',
    land: ['#2c6450', '#163c3a', '#08181e'],
    leader: 1,
    sleeve: ['#1e5444', '#081c20'],
    floats: firefly,
  },
  11: {
    sky: ['#28183c', '#8c4c3c', '#ffc878'],
    light: '#ffe8b4',
    land: ['#a06038', '#5c342c', '#241420'],
    leader: 2,
    sleeve: ['#84482c', '#281424'],
    floats: leaf,
  },
  12: {
    sky: ['#1c1c50', '#6460a8', '#f0c8d8'],
    light: '#fff0f8',
    land: ['#7c74b0', '#443c80', '#1c1844'],
    leader: 3,
    sleeve: ['#544c9c', '#1c1848'],
    floats: crane,
  },
  13: {
    sky: ['#18142c', '#544474', '#d8b48c'],
    light: '#ffecc8',
    land: ['#6c5c84', '#3c3058', '#181430'],
    leader: 5,
    sleeve: ['#54406c', '#18122c'],
    floats: bell,
  },
  14: {
    sky: ['#080a24', '#242c68', '#8890d0'],
    light: '#e8ecff',
    land: ['#3c4484', '#20265c', '#0a0c28'],
    leader: 7,
    sleeve: ['#2c3478', '#0a0c2c'],
    floats: spark,
  },
};
const ids = Object.keys(LOOKS);

/** The season's night, with a road of lights to the moon. who: where the leader stands. */
function scene(look, w, h, {seed = 4, moon = 0.74, who} = {}) {
  const p = new Picture(w, h);
  const next = random(seed);
  const size = Math.min(w, h * 2.4);
  sky(p, look, {seed, moon: [w * moon, h * 0.42, h * 0.25], stars: 90, clouds: 0.5, horizon: 1, shine: 0.8});
  look.land.forEach((color, i) =>
    ridge(p, down(h * (0.5 + i * 0.14), h, blend(color, look.light, 0.2), color), {
      seed: seed * 5 + i,
      base: 0.86 + i * 0.09,
      height: 0.3 - i * 0.09,
      rough: 0.8 - i * 0.25,
      shadow: 12,
      trees: i * 9,
    }),
  );
  for (let i = 0; i < 15; i++) {
    const t = (i + 0.5) / 15;
    const x = w * (0.03 + t * 0.94);
    const near = Math.abs(t - moon);
    look.floats(
      p,
      x,
      h * (0.2 + 0.5 * next()),
      size * (0.035 + 0.05 * near + 0.025 * next()),
      (next() - 0.5) * 1.6,
      look,
    );
  }
  if (who) paintLeader(p, look.leader, {x: w * who, y: h * 0.7, scale: h / 330});
  return p;
}
/** The leader with the contents of the premium pass: the season's sleeve, and a shining card behind it. */
const wares = (look, w, h) => {
  const p = scene(look, w, h, {moon: 0.3, who: 0.28});
  const cover = seasonSleeve(look);
  xy([0.6, -0.16, 0.73, 0.02, 0.86, 0.18]).forEach(([x, turn], i) =>
    lay(p, cover, w * x, h * (0.54 + Math.abs(i - 1) * 0.04), (h * 0.74) / cover.height, turn),
  );
  return p;
};
function lay(p, picture, cx, cy, scale, turn) {
  const cos = Math.cos(turn) / scale;
  const sin = Math.sin(turn) / scale;
  const {width: w, height: h} = picture;
  const r = (Math.hypot(w, h) * scale) / 2;
  p.fill(rect(-w / 2, -h / 2, w, h, 20), '#000000', {place: {x: cx, y: cy, scale, turn}, shadow: 18, alpha: 0.8});
  const parts = [-0.33, 0, 0.33].flatMap((x) => [-0.33, 0, 0.33].map((y) => [x, y])); // offsets within a pixel
  for (let y = Math.max(0, Math.floor(cy - r)); y < Math.min(p.height, cy + r); y++) {
    for (let x = Math.max(0, Math.floor(cx - r)); x < Math.min(p.width, cx + r); x++) {
      const sum = [0, 0, 0, 0];
      const at = (y * p.width + x) * 4;
      for (const [dx, dy] of parts) {
        const u = Math.round((x + dx - cx) * cos + (y + dy - cy) * sin + w / 2);
        const v = Math.round((y + dy - cy) * cos - (x + dx - cx) * sin + h / 2);
        if (u >= 0 && v >= 0 && u < w && v < h)
          for (let i = 0; i < 4; i++) sum[i] += picture.data[(v * w + u) * 4 + i] / parts.length;
      }
      for (let i = 0; i < 4; i++) p.data[at + i] = sum[i] + p.data[at + i] * (1 - sum[3]);
    }
  }
}

function seasonSleeve(look) {
  const w = 384;
  const h = 512;
  const p = new Picture(w, h);
  const next = random(look.leader);
  const [light, dark] = look.sleeve;
  p.fill(rect(0, 0, w, h, 22), {
    center: [w / 2, h / 2],
    radius: h * 0.6,
    stops: [
      [0, blend(light, look.light, 0.35)],
      [0.5, light],
      [1, dark],
    ],
  });
  for (let i = 0; i < 26; i++)
    p.fill(star(30 + next() * (w - 60), 30 + next() * (h - 60), 3 + next() * 6, 1, 4), look.light, {alpha: 0.6});
  p.fill(circle(w / 2, h / 2, 136), {
    center: [w / 2, h / 2],
    radius: 136,
    stops: [
      [0, `${look.light}aa`],
      [0.5, `${look.light}44`],
      [1, `${look.light}00`],
    ],
  }).fill(ring(w / 2, h / 2, 146, 141) + ring(w / 2, h / 2, 156, 154), GOLD, {shadow: 2});
  look.floats(p, w / 2, h / 2, 190, 0, look);
  for (let i = 0; i < 8; i++)
    look.floats(p, w / 2 + Math.sin((i * Math.PI) / 4) * 150, h / 2 + Math.cos((i * Math.PI) / 4) * 196, 34, i, look);
  for (const [m, width] of xy([12, 5, 24, 2]))
    p.fill(
      rect(m, m, w - 2 * m, h - 2 * m, 16) + rect(m + width, m + width, w - 2 * (m + width), h - 2 * (m + width), 14),
      GOLD,
      holes,
    );
  return p;
}
function seasonEmblem(look, size) {
  const p = new Picture(size, size);
  const c = size / 2;
  p.fill(
    star(c, c, size * 0.48, size * 0.4, 12),
    {
      from: [0, 0],
      to: [size, size],
      stops: [
        [0, '#fff3cf'],
        [0.5, GOLD],
        [1, '#93622a'],
      ],
    },
    {shadow: size / 20},
  );
  p.fill(circle(c, c, size * 0.36), {
    center: [c, c * 0.7],
    radius: size * 0.5,
    stops: [
      [0, blend(look.sleeve[0], '#ffffff', 0.35)],
      [1, look.sleeve[1]],
    ],
  });
  look.floats(p, c, c, size * 0.46, 0, look);
  return p;
}

/** Planks in lantern light, for the rewards. */
function road() {
  const w = 1280;
  const h = 482;
  const p = new Picture(w, h, '#1d1638');
  const next = random(6);
  for (let i = 0; i < 7; i++) {
    const y = i * 70;
    const tone = 0.1 * next();
    p.fill(
      rect(-10, y + 2, w + 20, 66),
      {
        center: [w / 2, 90],
        radius: 760,
        stops: [
          [0, blend('#8a5450', '#ffca8a', tone)],
          [0.45, blend('#4d2f50', '#000000', tone)],
          [1, '#211a42'],
        ],
      },
      {shadow: 6},
    );
    for (let k = 0; k < 3; k++) p.fill(rect(next() * w, y + 2, 3, 66), '#1d1638', {alpha: 0.6});
    for (let k = 0; k < 9; k++)
      p.fill(rect(next() * w - 60, y + 8 + next() * 52, 60 + next() * 160, 1.6, 0.8), '#1d1638', {alpha: 0.25});
  }
  return p;
}

// ---- icons
const on = (w, h, draw, border) => {
  const picture = new Picture(w, h);
  draw(picture);
  return {picture, ...(border && {border})};
};
/** A plate below a reward. */
const plate = (rim, top, bottom) =>
  on(
    96,
    96,
    (p) =>
      p
        .fill(rect(5, 4, 86, 86, 16), '#06071c', {shadow: 8, alpha: 0.7})
        .fill(rect(5, 4, 86, 86, 16), rim)
        .fill(rect(8, 7, 80, 80, 13), down(6, 90, top, bottom)),
    [30, 30, 30, 30],
  );
const sprites = () => ({
  icon_battlepass_normal: on(160, 160, (p) => {
    // paper as blue as moonlight
    const place = {x: 80, y: 86, scale: 0.84};
    p.fill(
      'M-26 -40H26L34 0L26 42H-26L-34 0Z',
      {
        center: [80, 92],
        radius: 50,
        stops: [
          [0, '#ffffff'],
          [0.5, '#b9ccff'],
          [1, '#6f83d8'],
        ],
      },
      {place, glow: 18, glowColor: '#7f96ff'},
    ).fill(
      'M-28 -46H28V-38H-28ZM-24 40H24V48H-24ZM-2 -62H2V-44H-2ZM-12 -40H-9L-13 0L-9 42H-12L-17 0ZM12 -40H9L13 0L9 42H12L17 0Z',
      '#2c2f66',
      {place},
    );
  }),
  icon_battlepass_premium: on(160, 160, (p) => lantern(p, 80, 86, 84, LOOKS[2])),
  pass_free: plate('#8f8cc4', '#32346a', '#1b1c46'),
  pass_premium: plate(GOLD, '#6a3f5c', '#38203f'),
  pass_lock: on(64, 64, (p) =>
    p
      .fill(ring(32, 24, 15, 9), '#f3e2b8', {shadow: 5, place: {}})
      .fill(rect(13, 27, 38, 29, 7), down(27, 56, '#f6dda4', '#b07c38'), {shadow: 5})
      .fill(circle(32, 39, 5) + rect(30, 40, 4, 9), '#4a2a24'),
  ),
  pass_done: on(64, 64, (p) =>
    p
      .fill(circle(32, 31, 25), '#fff0d0', {shadow: 5})
      .fill(circle(32, 31, 22), down(8, 54, '#5fb08a', '#2c7a62'))
      .fill('M19 32L28 41L46 22L42 18L28 33L23 28Z', '#fffbe8'),
  ),
});

export const PICTURES = Object.fromEntries([
  ['app/BattlePass/road.png', road],
  ...ids.flatMap((id, i) => {
    const look = LOOKS[id];
    const at = `Ui/BattlePass/${id}`;
    return Object.entries({
      [`${at}_battle_pass_poster`]: () => scene(look, 1600, 300, {who: 0.69, moon: 0.66}),
      [`${at}_1_battle_pass_buy_confirm`]: () => wares(look, 800, 300),
      [`${at}_1_battle_pass_detail`]: () => wares(look, 1100, 420),
      [`${at}_premium_pass_appeal`]: () => scene(look, 1100, 240, {who: 0.12, moon: 0.5}),
      [`Sleeve/Textures/sleeve_${3000024 + i}`]: () => seasonSleeve(look),
      [`Ui/Emblem/S/emblem_${100000008 + i}_s`]: () => seasonEmblem(look, 64),
      [`Ui/Emblem/M/emblem_${100000008 + i}_m`]: () => seasonEmblem(look, 160),
    }).map(([name, make]) => [`${name}.png`, make]);
  }),
]);
export const ATLASES = {
  'app/Atlas/BattlePass': () => {
    const {picture, sprites: index} = atlasOf(sprites());
    return {png: picture.png(), index: {texture: 'Atlas/BattlePass_image', scale: SCALE, sprites: index}};
  },
};
