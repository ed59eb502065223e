// The look of the sample's pictures: cut paper by lantern light. Layers with soft shadows over a glowing sky.
import {blend, circle, color, mix, noise2, Picture, polygon, random, star} from '../lib/draw.mjs';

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

/** The title's picture: a lighthouse over a bay of paper hills, lanterns rising. */
export function titleScene(w = 1920, h = 1080) {
  const p = {sky: ['#0e1538', '#3f3f86', '#f3a684'], light: '#fff0c9', land: ['#655a9c', '#3a3573', '#1d1d4d']};
  const picture = new Picture(w, h);
  const s = h / 1080;
  sky(picture, p, {seed: 12, moon: [w * 0.5, h * 0.36, h * 0.2], stars: 260, clouds: 0.8, horizon: 0.8});
  for (const [x, y, r] of [
           [-0.07, -0.05, 0.045], [0.05, 0.06, 0.06], [0.09, -0.07, 0.03], [-0.04, 0.1, 0.035], [-0.11, 0.04, 0.022],
           [0.01, -0.12, 0.02]]) {
    picture.fill(circle(w * 0.5 + x * h, h * 0.36 + y * h, r * h), '#d9b9a6', {alpha: 0.3});
    picture.fill(
        circle(w * 0.5 + (x + r * 0.12) * h, h * 0.36 + (y + r * 0.15) * h, r * h * 0.86), '#fff1d6', {alpha: 0.35});
  }
  ridge(
      picture, {from: [0, h * 0.45], to: [0, h * 0.8], stops: [[0, '#7b6bab'], [1, '#c98a95']]},
      {seed: 3, base: 0.74, height: 0.32, rough: 0.95, shadow: 14 * s});
  ridge(
      picture, {from: [0, h * 0.5], to: [0, h * 0.85], stops: [[0, '#574d94'], [1, '#95658f']]},
      {seed: 8, base: 0.79, height: 0.26, rough: 0.8, shadow: 18 * s});
  // the bay, with the moon's road on it
  const noise = noise2(5);
  picture.each((x, y) => {
    const t = (y - h * 0.73) / (h * 0.27);
    if (t < 0) return [0, 0, 0, 0];
    const road = Math.exp(-(((x - w * 0.5) / (h * (0.13 + t * 0.25))) ** 2));
    const wave = noise((x / h) * (14 - t * 6), (y / h) * 110, 2);
    const glint = road * Math.max(0, wave - 0.42) * 2.2;
    const c =
        mix(mix([0.62, 0.42, 0.56], [0.1, 0.11, 0.3], Math.min(1, t * 1.5)), [1, 0.9, 0.72],
            Math.min(0.95, glint + road * 0.18));
    return [c[0], c[1], c[2], Math.min(1, t * 40)];
  });
  // headlands on both sides
  const side = (points, c, shadow) => picture.fill(
      'M' + points.map(([x, y]) => `${x * w} ${y * h}`).join('L') + 'Z',
      {from: [0, h * 0.5], to: [0, h], stops: [[0, blend(c, '#f0b0a0', 0.25)], [1, c]]}, {shadow: shadow * s});
  const cliff = (from, to, top, base, seed) => {
    const n = noise2(seed), out = [];
    for (let i = 0; i <= 60; i++) {
      const t = i / 60, fall = t ** 1.7;
      out.push([from + (to - from) * t, top + (base - top) * fall - 0.035 * n(t * 9, 1, 4) + 0.017]);
    }
    return [[from, 1.05], ...out, [to, 1.05]];
  };
  side(cliff(1.02, 0.53, 0.56, 1.03, 21), '#2f2b66', 26);
  side(cliff(-0.02, 0.44, 0.64, 1.03, 22), '#2a2760', 26);
  // the lighthouse on the right headland
  const lx = w * 0.815, ly = h * 0.69, u = s * 2.35;
  for (const [turn, alpha] of [[Math.PI + 0.16, 0.34], [-0.12, 0.22]]) {
    const beam = {x: lx, y: ly - 150 * u, scale: 1, turn};
    picture.fill(
        `M0 -3L${w} ${- h * 0.1}L${w} ${h * 0.1}L0 3Z`,
        {center: [lx, ly - 150 * u], radius: w * 0.62, stops: [[0, '#fff3c4ff'], [0.5, '#ffe0a055'], [1, '#ffd08000']]},
        {place: beam, alpha, add: true});
  }
  const tower = {x: lx, y: ly, scale: u};
  picture.fill(
      'M-21 24L-13 -128H13L21 24Z',
      {from: [lx - 21 * u, 0], to: [lx + 21 * u, 0], stops: [[0, '#fff1dc'], [0.45, '#e6c3b4'], [1, '#7d6a9a']]},
      {place: tower, shadow: 16 * s});
  picture.fill(
      'M-19.4 -8L-18 -34H18L19.4 -8ZM-16.7 -60L-15.4 -86H15.4L16.7 -60Z',
      {from: [lx - 20 * u, 0], to: [lx + 20 * u, 0], stops: [[0, '#d8594f'], [1, '#7c3257']]}, {place: tower});
  picture.fill(
      'M-19 -134H19V-127H-19ZM-12 -160H-9V-134H-12ZM9 -160H12V-134H9ZM-1.5 -160H1.5V-134H-1.5ZM-17 -160L0 -180L17 -160ZM-1 -192H1V-178H-1Z',
      '#2a2458', {place: tower});
  picture.fill(circle(0, -148, 8), '#fffbe6', {place: tower, glow: 70 * s, glowColor: '#ffdf8e'});
  picture.fill(
      'M-4 24V10Q-4 4 0 4Q4 4 4 10V24ZM-3 -44H3V-36H-3ZM-2.6 -98H2.6V-91H-2.6Z', '#ffd27a',
      {place: tower, glow: 10 * s});
  // a village at its feet, windows lit
  const next = random(41);
  for (let i = 0; i < 9; i++) {
    const at = [0.7, 0.725, 0.745, 0.862, 0.885, 0.91, 0.94, 0.962, 0.985][i], x = w * at,
          z = s * (0.75 + next() * 0.45);
    const y = h * (0.56 + 0.47 * ((1.02 - at) / 0.49) ** 1.7 + 0.004 + (i % 3) * 0.011);
    picture.fill(
        'M-26 60V0L0 -22L26 0V60Z',
        {from: [0, y - 22 * z], to: [0, y + 55 * z], stops: [[0, blend('#5a4a86', '#3a3270', next())], [1, '#39326e']]},
        {place: {x, y, scale: z}});
    picture.fill('M-14 8H-4V20H-14ZM5 8H15V20H5Z', '#ffcf7a', {place: {x, y, scale: z}, glow: 9 * s});
  }
  // the foreground with grass and a traveller looking out
  const level = ridge(
      picture, {from: [0, h * 0.84], to: [0, h], stops: [[0, '#1d1c4b'], [1, '#0a0b24']]},
      {seed: 33, base: 1.0, height: 0.13, rough: 0.25, shadow: 30 * s});
  let grass = '';
  for (let i = 0; i < 420; i++) {
    const x = next() * w, y = level(x) + 4, l = (10 + next() * 26) * s, lean = (next() - 0.4) * l;
    grass +=
        `M${x - 2 * s} ${y}Q${x} ${y - l * 0.6} ${x + lean} ${y - l}Q${x + 2 * s} ${y - l * 0.4} ${x + 2 * s} ${y}Z`;
  }
  picture.fill(grass, '#12133a');
  const tx = w * 0.245, ty = level(w * 0.245) + 10 * s;
  const traveller = {x: tx, y: ty, scale: s * 1.5};
  picture.fill(
      'M-7 -92C-16 -92 -19 -80 -15 -71C-27 -62 -31 -30 -38 2H28C22 -26 17 -58 4 -71C9 -82 4 -92 -7 -92ZM20 -80L23 -81L34 2H30Z',
      '#080a22', {place: traveller, shadow: 12 * s});
  picture.fill(
      'M-15 -71C-6 -62 2 -62 4 -71C16 -74 24 -66 36 -70C28 -60 14 -58 4 -62C-2 -58 -12 -60 -15 -71Z', '#b8453f',
      {place: traveller});
  lantern(picture, tx + 42 * s, ty - 108 * s, 26 * s, p);
  for (const [x, y, size, tilt] of [
           [0.09, 0.2, 62, 0.1], [0.19, 0.42, 40, -0.08], [0.31, 0.13, 30, 0.05], [0.36, 0.55, 22, 0],
           [0.64, 0.2, 26, -0.1], [0.72, 0.43, 20, 0.1], [0.9, 0.14, 48, -0.06], [0.95, 0.4, 28, 0.05],
           [0.46, 0.7, 13, 0], [0.57, 0.64, 14, 0], [0.25, 0.68, 16, 0.1]]) {
    lantern(picture, x * w, y * h, size * s, p, tilt);
  }
  return picture;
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
