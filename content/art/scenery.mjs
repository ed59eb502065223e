// The look of the sample's pictures: cut paper by lantern light. Layers with soft shadows over a glowing sky.
import {blend, circle, color, mix, noise2, Picture, polygon, random, rect, star} from '../lib/draw.mjs';

// sky from top to horizon, the light, three layers from far to near, and the figure's colours: dark, middle, light,
// accent
export const PALETTES = {
  neutral: {
    sky: ['#1d2a4d', '#4a6a8f', '#e8c9a0'],
    light: '#fff2cf',
    land: ['#5f7f95', '#35536f', '#182a42'],
    figure: ['#22304a', '#7f93ad', '#f2ead8', '#e0a458']
  },
  thorn: {
    sky: ['#10302c', '#2f7360', '#d9e8a4'],
    light: '#f5ffc9',
    land: ['#4d8f6d', '#245a48', '#0d2b27'],
    figure: ['#12332c', '#5fa36b', '#eef7c8', '#f08a6b']
  },
  banner: {
    sky: ['#3a1f2e', '#a8573f', '#ffd68a'],
    light: '#fff0b8',
    land: ['#b0743f', '#6b3d33', '#2b1820'],
    figure: ['#3b1e26', '#b98a3c', '#fff1c4', '#c8423a']
  },
  rune: {
    sky: ['#1a1440', '#54459e', '#e5b3e8'],
    light: '#fbe2ff',
    land: ['#7560b0', '#3b2f77', '#161038'],
    figure: ['#1c1547', '#7d6bc4', '#f0e4ff', '#49d3d9']
  },
  ember: {
    sky: ['#2c0f14', '#a3352a', '#ffb25c'],
    light: '#ffe5a3',
    land: ['#a4503a', '#5c2525', '#240d12'],
    figure: ['#2e1014', '#c4562e', '#ffe0a8', '#ffcf3f']
  },
  bell: {
    sky: ['#14122b', '#4b3d6e', '#a9c7b8'],
    light: '#dfffe9',
    land: ['#625a86', '#332b54', '#110e26'],
    figure: ['#191531', '#6d6494', '#e0efe4', '#7fe0b0']
  },
  dusk: {
    sky: ['#1c0a1f', '#6e1f42', '#f08f76'],
    light: '#ffd9c2',
    land: ['#7d3350', '#431732', '#180817'],
    figure: ['#220b22', '#8f2f50', '#ffe3da', '#ff4d5e']
  },
  lumen: {
    sky: ['#22305e', '#6f86bd', '#f6dfae'],
    light: '#fff4d6',
    land: ['#a9b2c9', '#66709a', '#2a3358'],
    figure: ['#2c3563', '#a79a6a', '#fffbea', '#f5c94c']
  },
  cog: {
    sky: ['#0f2230', '#2f6675', '#f0c08a'],
    light: '#ffe9c7',
    land: ['#4f7f87', '#284c58', '#0d1e29'],
    figure: ['#112431', '#8a7a5c', '#f3e3c4', '#35c2c9']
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
    const x = next() * w, y = next() ** 1.4 * h * horizon * 0.8, r = (0.5 + next() ** 4 * 2) * Math.min(w, h) / 620;
    if (Math.hypot(x - mx, y - my) > mr * 1.6) path += r > 1.7 ? star(x, y, r * 2.6, r * 0.5, 4) : circle(x, y, r);
  }
  if (path) picture.fill(path, palette.light, {alpha: 0.85, add: true});
  picture.fill(
      circle(mx, my, mr), {
        center: [mx - mr * 0.3, my - mr * 0.3],
        radius: mr * 1.7,
        stops: [[0, blend(palette.light, '#ffffff', 0.6)], [1, blend(palette.light, palette.sky[1], 0.25)]]
      },
      {glow: mr * 0.4 * shine});
  return picture;
}

/** One ridge of hills (rough 0) or mountains (rough 1) as a layer of paper. */
export function ridge(picture, paint, {seed, base, height, rough = 0.5, shadow = 10, trees = 0, glow}) {
  const {width: w, height: h} = picture;
  const noise = noise2(seed), next = random(seed);
  const level = (x) =>
      h * (base - height * ((1 - rough) * noise((x / w) * 2.6, 3, 1) + rough * noise((x / w) * 5, 9, 5)));
  const points = [[-20, h + 20]];
  for (let x = -20; x <= w + 20; x += Math.max(2, w / 240)) points.push([x, level(x)]);
  points.push([w + 20, h + 20]);
  let path = polygon(points);
  for (let i = 0; i < trees; i++) {
    const x = next() * w, y = level(x) + 4, s = h * (0.03 + next() * 0.05);
    path += `M${x} ${y - s * 2.4}L${x + s * 0.42} ${y - s}L${x + s * 0.2} ${y - s}` +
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
        picture, {
          from: [0, h * (base - 0.2)],
          to: [0, h * (base + 0.25)],
          stops: [[0, blend(c, palette.light, 0.22 - i * 0.08)], [1, c]]
        },
        {
          seed: seed * 5 + i,
          base,
          height: 0.26 - i * 0.07,
          rough: rough - i * 0.15,
          shadow: h / 40,
          trees: i ? trees * i : 0
        });
  });
  return picture;
}

export function lantern(picture, x, y, size, palette, tilt = 0) {
  const place = {x, y, scale: size / 100, turn: tilt};
  const light = blend(palette.light, '#ffb347', 0.45);
  picture.fill(
      circle(0, 0, 34, 42), light, {place, glow: size * 0.9, glowColor: blend(light, '#ff8a2b', 0.5), alpha: 0.6});
  picture.fill(
      'M-26 -40H26L34 0L26 42H-26L-34 0Z',
      {center: [x, y + size * 0.1], radius: size * 0.6, stops: [[0, '#fffbe0'], [0.5, light], [1, '#e07b2e']]},
      {place});
  picture.fill(
      'M-28 -46H28V-38H-28ZM-24 40H24V48H-24ZM-2 -62H2V-44H-2ZM-12 -40H-9L-13 0L-9 42H-12L-17 0ZM12 -40H9L13 0L9 42H12L17 0Z',
      '#5a2a1e', {place, alpha: 0.75});
}

// The logo's letters, drawn by hand in a box 100 high.
const LETTERS = {
  Q: [
    92,
    'M46 0C14 0 0 24 0 50C0 76 14 100 46 100C50 100 54 99.6 58 98.6C64 108 76 116 96 114C86 110 78 104 74 93C86 83 92 68 92 50C92 24 78 0 46 0ZM46 8C26 8 16 26 16 50C16 74 26 92 46 92C48 92 50 91.8 52 91.4C48 84 42 78 32 76C44 70 58 76 65 85C72 77 76 65 76 50C76 26 66 8 46 8Z'
  ],
  U: [
    84,
    'M0 0H32V5L23 8V62C23 80 30 89 45 89C60 89 68 80 68 62V8L58 5V0H86V5L77 8V62C77 86 64 100 43 100C20 100 8 86 8 62V8L0 5Z'
  ],
  I: [34, 'M0 0H34V5L25 8V92L34 95V100H0V95L9 92V8L0 5Z'],
  V: [90, 'M0 0H34V5L25 8L50 78L73 8L63 5V0H92V5L83 8L50 102H44L8 8L0 5Z'],
  E: [70, 'M0 0H66V24H60L56 9H25V44H46L49 35H53V62H49L46 53H25V91H58L64 74H70V100H0V95L9 92V8L0 5Z'],
  L: [68, 'M0 0H36V5L25 8V91H56L63 70H69V100H0V95L9 92V8L0 5Z'],
};
export function logo(text = 'QUIVEL', w = 1024, h = 320) {
  const picture = new Picture(w, h);
  const gap = 16, scale = (h * 0.56) / 100;
  const total = [...text].reduce((sum, c) => sum + LETTERS[c][0] + gap, -gap) * scale;
  let x = (w - total) / 2, path = [];
  const y = h * 0.17;
  for (const c of text) {
    path.push([LETTERS[c][1], {x, y, scale, holes: true}]);
    x += (LETTERS[c][0] + gap) * scale;
  }
  const gold = {
    from: [0, y],
    to: [0, y + 100 * scale],
    stops: [[0, '#fffdf0'], [0.45, '#ffe3a0'], [0.52, '#e9a94a'], [1, '#fff0c0']]
  };
  const whole = picture.union(path.map(([shape, place]) => picture.cover(shape, place)));
  const edge = picture.blur(whole, 9);
  edge.data = edge.data.map((v) => Math.min(1, v * 3.2));
  picture.paint(picture.blur(edge, 24), '#0a0d2c', {alpha: 0.75});
  picture.paint(edge, '#1b1a4c', {alpha: 0.95});
  picture.paint(whole, gold);
  const line = h * 0.88, middle = w / 2;
  picture.fill(
      `M${middle - total * 0.46} ${line}L${middle - 24} ${line - 2}` +
          `V${line + 2}ZM${middle + total * 0.46} ${line}L${middle + 24} ${line - 2}` +
          `V${line + 2}Z`,
      '#ffe3a0', {shadow: 6});
  picture.fill(star(middle, line, 16, 5, 4), '#ffe9b8', {glow: 10, glowColor: '#ff9b3d'});
  return picture;
}

/** The window's: the first letter on a card of the night. */
export function icon(size = 128) {
  const picture = new Picture(size, size), scale = size * 0.0062, x = size * 0.5 - 48 * scale,
        y = size * 0.5 - 52 * scale;
  const night = {from: [0, 0], to: [0, size], stops: [[0, '#3a3f9a'], [0.6, '#1c1d5c'], [1, '#5a2f6e']]};
  picture.fill(rect(4, 4, size - 8, size - 8, size * 0.2), '#f2c878');
  picture.fill(rect(9, 9, size - 18, size - 18, size * 0.17), night);
  const gold = {from: [0, y], to: [0, y + 100 * scale], stops: [[0, '#fffdf0'], [0.5, '#ffe3a0'], [1, '#e9a94a']]};
  picture.paint(picture.cover(LETTERS.Q[1], {x, y, scale, holes: true}), gold);
  return picture;
}
