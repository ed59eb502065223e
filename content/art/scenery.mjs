// The style of all pictures: cut paper in lantern light. Layers with soft shadows in front of a glowing sky.
import {blend, circle, color, mix, noise2, polygon, random, star} from '../lib/draw.mjs';

// sky from top to horizon, the light, three layers of land from far to near, and the figure's colours: dark, middle,
// light, accent; magic: the colour of its spells, if that is different
export const PALETTES = {
  neutral: {
    sky: ['#1d2a4d', '#4a6a8f', '#e8c9a0'],
    light: '#fff2cf',
    land: ['#5f7f95', '#35536f', '#182a42'],
    figure: ['#22304a', '#7f93ad', '#f2ead8', '#e0a458'],
    magic: '#6fb0f0',
  },
  thorn: {
    sky: ['#10302c', '#2f7360', '#d9e8a4'],
    light: '#f5ffc9',
    land: ['#4d8f6d', '#245a48', '#0d2b27'],
    figure: ['#12332c', '#5fa36b', '#eef7c8', '#f08a6b'],
    magic: '#7fdc5c',
  },
  banner: {
    sky: ['#3a1f2e', '#a8573f', '#ffd68a'],
    light: '#fff0b8',
    land: ['#b0743f', '#6b3d33', '#2b1820'],
    figure: ['#3b1e26', '#b98a3c', '#fff1c4', '#c8423a'],
  },
  rune: {
    sky: ['#1a1440', '#54459e', '#e5b3e8'],
    light: '#fbe2ff',
    land: ['#7560b0', '#3b2f77', '#161038'],
    figure: ['#1c1547', '#7d6bc4', '#f0e4ff', '#49d3d9'],
  },
  ember: {
    sky: ['#2c0f14', '#a3352a', '#ffb25c'],
    light: '#ffe5a3',
    land: ['#a4503a', '#5c2525', '#240d12'],
    figure: ['#2e1014', '#c4562e', '#ffe0a8', '#ffcf3f'],
    magic: '#ffa02e',
  },
  bell: {
    sky: ['#14122b', '#4b3d6e', '#a9c7b8'],
    light: '#dfffe9',
    land: ['#625a86', '#332b54', '#110e26'],
    figure: ['#191531', '#6d6494', '#e0efe4', '#7fe0b0'],
  },
  dusk: {
    sky: ['#1c0a1f', '#6e1f42', '#f08f76'],
    light: '#ffd9c2',
    land: ['#7d3350', '#431732', '#180817'],
    figure: ['#220b22', '#8f2f50', '#ffe3da', '#ff4d5e'],
  },
  lumen: {
    sky: ['#22305e', '#6f86bd', '#f6dfae'],
    light: '#fff4d6',
    land: ['#a9b2c9', '#66709a', '#2a3358'],
    figure: ['#2c3563', '#a79a6a', '#fffbea', '#f5c94c'],
  },
  cog: {
    sky: ['#0f2230', '#2f6675', '#f0c08a'],
    light: '#ffe9c7',
    land: ['#4f7f87', '#284c58', '#0d1e29'],
    figure: ['#112431', '#8a7a5c', '#f3e3c4', '#35c2c9'],
  },
};

export function sky(picture, palette, {seed = 1, moon, stars = 60, clouds = 0.5, horizon = 0.72, shine = 1} = {}) {
  const {width: w, height: h} = picture;
  const [top, middle, low] = palette.sky.map(color);
  const light = color(palette.light);
  const noise = noise2(seed);
  const [mx, my, mr] = moon ?? [w * 0.7, h * 0.24, Math.min(w, h) * 0.13];
  const grain = 5 / Math.min(w, h);
  picture.each((x, y) => {
    const t = y / (h * horizon);
    let c = t < 0.6 ? mix(top, middle, t / 0.6) : mix(middle, low, Math.min(1, (t - 0.6) / 0.4));
    const d = Math.hypot(x - mx, y - my) / mr;
    const halo = Math.exp(-d * 0.8) * 0.7 + Math.exp(-d * 0.25) * 0.18;
    const cloud = clouds * Math.max(0, noise(x * grain * 0.5, y * grain * 1.5, 4) - 0.46) * 2.1 * (0.35 + halo);
    c = mix(c, light, Math.min(0.92, (halo * 0.7 + cloud) * shine));
    return [c[0], c[1], c[2], 1];
  });
  const next = random(seed + 7);
  let path = '';
  for (let i = 0; i < stars; i++) {
    const x = next() * w;
    const y = next() ** 1.4 * h * horizon * 0.8;
    const r = ((0.5 + next() ** 4 * 2) * Math.min(w, h)) / 620;
    if (Math.hypot(x - mx, y - my) > mr * 1.6) path += r > 1.7 ? star(x, y, r * 2.6, r * 0.5, 4) : circle(x, y, r);
  }
  if (path) picture.fill(path, palette.light, {alpha: 0.85, add: true});
  picture.fill(
    circle(mx, my, mr),
    {
      center: [mx - mr * 0.3, my - mr * 0.3],
      radius: mr * 1.7,
      stops: [
        [0, blend(palette.light, '#ffffff', 0.6)],
        [1, blend(palette.light, palette.sky[1], 0.25)],
      ],
    },
    {glow: mr * 0.4 * shine},
  );
  return picture;
}

/** A row of hills (rough 0) or mountains (rough 1) as a layer of paper. */
export function ridge(picture, paint, {seed, base, height, rough = 0.5, shadow = 10, trees = 0, glow}) {
  const {width: w, height: h} = picture;
  const noise = noise2(seed);
  const next = random(seed);
  const level = (x) =>
    h * (base - height * ((1 - rough) * noise((x / w) * 2.6, 3, 1) + rough * noise((x / w) * 5, 9, 5)));
  const points = [[-20, h + 20]];
  for (let x = -20; x <= w + 20; x += Math.max(2, w / 240)) points.push([x, level(x)]);
  points.push([w + 20, h + 20]);
  let path = polygon(points);
  for (let i = 0; i < trees; i++) {
    const x = next() * w;
    const y = level(x) + 4;
    const s = h * (0.03 + next() * 0.05);
    path +=
      `M${x} ${y - s * 2.4}L${x + s * 0.42} ${y - s}L${x + s * 0.2} ${y - s}` +
      `L${x + s * 0.6} ${y + 4}L${x - s * 0.6} ${y + 4}L${x - s * 0.2} ${y - s}` +
      `L${x - s * 0.42} ${y - s}Z`;
  }
  picture.fill(path, paint, {shadow, glow});
  return level;
}

export function land(picture, palette, {seed = 1, low = 0.74, trees = 6, rough = 0.6} = {}) {
  const {height: h} = picture;
  palette.land.forEach((c, i) => {
    const base = low + i * 0.1;
    ridge(
      picture,
      {
        from: [0, h * (base - 0.2)],
        to: [0, h * (base + 0.25)],
        stops: [
          [0, blend(c, palette.light, 0.22 - i * 0.08)],
          [1, c],
        ],
      },
      {
        seed: seed * 5 + i,
        base,
        height: 0.26 - i * 0.07,
        rough: rough - i * 0.15,
        shadow: h / 40,
        trees: i ? trees * i : 0,
      },
    );
  });
  return picture;
}

export function lantern(picture, x, y, size, palette, tilt = 0) {
  const place = {x, y, scale: size / 100, turn: tilt};
  const light = blend(palette.light, '#ffb347', 0.45);
  picture.fill(circle(0, 0, 34, 42), light, {
    place,
    glow: size * 0.9,
    glowColor: blend(light, '#ff8a2b', 0.5),
    alpha: 0.6,
  });
  picture.fill(
    'M-26 -40H26L34 0L26 42H-26L-34 0Z',
    {
      center: [x, y + size * 0.1],
      radius: size * 0.6,
      stops: [
        [0, '#fffbe0'],
        [0.5, light],
        [1, '#e07b2e'],
      ],
    },
    {place},
  );
  picture.fill(
    'M-28 -46H28V-38H-28ZM-24 40H24V48H-24ZM-2 -62H2V-44H-2ZM-12 -40H-9L-13 0L-9 42H-12L-17 0ZM12 -40H9L13 0L9 42H12L17 0Z',
    '#5a2a1e',
    {place, alpha: 0.75},
  );
}
