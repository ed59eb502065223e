// Stages: pieces of cut paper that stand on a ground around the table. In the table's space x runs to the right, y away
// from the player, and up is -z; a unit is that of cards.
import { Picture, blend, circle, color, mix, noise2, polygon, random, rect, ring, star, stroke } from '../../lib/draw.mjs';
import { PALETTES, lantern, ridge, sky } from '../scenery.mjs';
import { atlasOf } from '../ui.mjs';

const GROUND = 330;
const two = (n) => String(n).padStart(2, '0');

/** Angles of an object whose x and y axes point there (turned by z, then x, then y). */
function anglesOf(right, up) {
  const cross = (a, b) => [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]];
  const z = cross(right, up), degrees = 180 / Math.PI;
  const x = Math.asin(Math.max(-1, Math.min(1, -z[1])));
  if (Math.abs(z[1]) > 0.99999) return [x * degrees, 0, Math.atan2(right[1], right[0]) * degrees];
  return [x, Math.atan2(z[0], z[2]), Math.atan2(right[1], up[1])].map((v) => Math.round(v * degrees * 1000) / 1000);
}

function pieces(P) {
  const tone = (k, by, to = P.light) => blend(P.land[k], to, by);
  const across = (w, a, b) => ({ from: [0, 0], to: [w, 0], stops: [[0, a], [1, b]] });
  const on = (w, h, draw) => { const picture = new Picture(w, h); draw(picture, w, h); return { picture }; };
  const fir = (seed) => on(256, 400, (p) => {
    const next = random(seed);
    p.fill('M119 400V250H137V400Z', P.land[2], { shadow: 4 });
    for (const [y, w] of [[320, 116], [255, 98], [190, 80], [130, 58], [80, 36]]) {
      const d = (next() - 0.5) * 10;
      p.fill(`M${128 + d} ${y - 96}C${136 + d} ${y - 50} ${128 + w * 0.6} ${y - 20} ${128 + w} ${y}C${128 + w * 0.5} ${y - 12} ${128 - w * 0.5} ${y - 12} ${128 - w} ${y}C${128 - w * 0.6} ${y - 20} ${120 + d} ${y - 50} ${128 + d} ${y - 96}Z`, across(256, tone(1, 0.3), blend(P.land[2], '#0c1020', 0.2)), { shadow: 9 });
      p.fill(`M${128 + d} ${y - 96}C${120 + d} ${y - 50} ${128 - w * 0.6} ${y - 20} ${128 - w} ${y}C${128 - w * 0.4} ${y - 30} ${122 + d} ${y - 60} ${128 + d} ${y - 96}Z`, P.light, { alpha: 0.13 });
    }
  });
  const windows = '#ffd98a';
  return {
    fir1: fir(3), fir2: fir(8),
    house: on(384, 340, (p) => {
      p.fill('M60 340V160L192 60L324 160V340Z', across(384, tone(0, 0.28), P.land[2]), { shadow: 12 });
      p.fill('M262 150V52H294V150Z', blend(P.land[1], P.land[2], 0.4), { shadow: 6 });
      p.fill('M32 176L192 44L352 176L332 192L192 76L52 192Z', P.figure[3], { shadow: 9 });
      p.fill('M32 176L192 44L192 60L44 184Z', '#fff0c8', { alpha: 0.35 });
      p.fill(rect(104, 210, 48, 58, 5) + rect(232, 210, 48, 58, 5) + rect(170, 256, 44, 84, 20) + circle(192, 142, 16), windows, { glow: 24, glowColor: '#ff9b3d' });
      p.fill(rect(126, 210, 4, 58) + rect(104, 237, 48, 4) + rect(254, 210, 4, 58) + rect(232, 237, 48, 4), P.land[2], { alpha: 0.7 });
    }),
    tower: on(256, 768, (p) => {
      p.fill('M78 768L96 190H160L178 768Z', { from: [78, 0], to: [178, 0], stops: [[0, '#fff1dc'], [0.5, '#e6c3b4'], [1, '#7d6a9a']] }, { shadow: 14 });
      p.fill('M80 700L84 580H172L176 700ZM89 460L93 330H163L167 460Z', across(256, '#d8594f', '#7c3257'));
      p.fill('M80 176H176V196H80ZM104 110H110V176H104ZM146 110H152V176H146ZM88 110L128 40L168 110ZM125 10H131V44H125Z', '#2a2458', { shadow: 6 });
      p.fill(circle(128, 142, 22), '#fffbe6', { glow: 60, glowColor: '#ffdf8e' });
    }),
    post: on(192, 448, (p) => {
      p.fill('M90 448V96H102V448ZM96 90C96 60 130 56 140 80L134 84C126 68 104 70 104 96Z', '#4a2a3a', { shadow: 6 });
      lantern(p, 136, 128, 74, P);
    }),
    bush: on(256, 128, (p) => {
      for (const [x, y, r, k] of [[60, 96, 44, 0.1], [190, 96, 48, 0.05], [126, 82, 62, 0.22]]) p.fill(circle(x, y, r) + rect(x - r, y, 2 * r, 128 - y), across(256, tone(1, k + 0.1), P.land[2]), { shadow: 8 });
      p.fill([[60, 70], [100, 56], [150, 44], [196, 74], [130, 90], [84, 96]].map(([x, y]) => star(x, y, 7, 3, 5)).join(''), P.figure[3], { glow: 4 });
    }),
    light: on(256, 256, (p) => p.fill(circle(128, 128, 127), { center: [128, 128], radius: 127, stops: [[0, '#ffc46ab0'], [0.45, '#ff9b3d40'], [1, '#ff9b3d00']] })),
  };
}

/** The sky all round, as one strip; a moon over the far end of the table. */
function heaven(P) {
  const p = sky(new Picture(2048, 768), P, { seed: 12, moon: [2048 * 0.25, 768 * 0.6, 56], stars: 560, clouds: 0.8, horizon: 0.97 });
  for (let i = 0; i < p.data.length; i++) p.data[i] *= Math.min(1, (i >> 13) / 120);  // above it is the camera's own colour
  return p;
}

function land(P) {
  const p = new Picture(1024, 1024), noise = noise2(4), [far, near, deep] = P.land.map(color), light = color(P.light);
  return p.each((x, y) => {
    const d = Math.hypot(x - 512, y - 512) / 512, v = noise(x / 26, y / 26, 4);
    let c = mix(mix(near, far, Math.min(1, d * 1.15)), deep, 0.55 * v + 0.1);
    c = mix(c, light, Math.max(0, 0.3 - d * 0.9) * 0.5);
    return [c[0], c[1], c[2], d > 1 ? 0 : Math.min(1, (1 - d) * 12)];
  });
}

/** What is seen around the table: layers of meadow with a path, a pond, flowers, light under the lanterns. */
function meadow(P, w = 1536, h = 1024) {
  const p = new Picture(w, h), noise = noise2(9), next = random(5), soft = (x, y) => Math.min(1, Math.min(x, w - x, y, h - y) / 190);
  const [, near, deep] = P.land.map(color), light = color(P.light);
  p.each((x, y) => {
    const v = noise(x / 210, y / 170, 3) * 5, step = Math.floor(v), edge = v - step;
    let c = mix(near, deep, 0.62 - step * 0.13 + Math.max(0, 0.16 - edge) * 0.9);  // each layer lies in the next one's shade
    c = mix(c, light, edge > 0.985 ? 0.1 : 0.03 + 0.03 * noise(x / 6, y / 6, 2));
    return [c[0], c[1], c[2], soft(x, y)];
  });
  const path = Array.from({ length: 54 }, (_, i) => [200 + 70 * Math.sin(i / 8 + 1) + 30 * Math.sin(i / 3.1), i * 20 - 10]);
  for (const way of [path, path.map(([x, y]) => [w - x, y])]) p.paint(p.cover(stroke(way, 52)), blend(P.land[0], P.light, 0.16), { alpha: 0.34 });
  for (let i = 0; i < 260; i++) {
    const x = next() * w, y = next() * h;
    if (Math.abs(x - w / 2) < 470 && Math.abs(y - h / 2) < 300) continue;
    const r = 2 + next() * 3.5;
    p.fill(star(x, y, r, r * 0.45, 5), next() < 0.5 ? P.figure[3] : P.figure[2], { alpha: 0.75, shadow: 2 });
  }
  return p;
}

const MAT = [1420, 880];
function mat(P) {
  const [w, h] = MAT, p = new Picture(w, h), gold = { from: [0, 0], to: [0, h], stops: [[0, '#f6dda4'], [0.5, '#c8954e'], [1, '#f0cf8c']] };
  const loop = (m, width, r) => {
    const outer = rect(m, m, w - 2 * m, h - 2 * m, r), i = m + width, k = Math.max(2, r - width);
    return outer + `M${i + k} ${i}Q${i} ${i} ${i} ${i + k}V${h - i - k}Q${i} ${h - i} ${i + k} ${h - i}H${w - i - k}Q${w - i} ${h - i} ${w - i} ${h - i - k}V${i + k}Q${w - i} ${i} ${w - i - k} ${i}Z`;
  };
  p.fill(rect(22, 18, w - 44, h - 44, 62), '#0a0b22', { shadow: 22 });
  p.fill(rect(22, 18, w - 44, h - 44, 62), { center: [w / 2, h / 2], radius: w * 0.6, stops: [[0, blend(P.land[1], '#16203c', 0.3)], [0.55, blend(P.land[2], '#141c38', 0.3)], [1, blend(P.land[2], '#070a1c', 0.6)]] });
  const noise = noise2(31);  // the grain of cloth
  p.paint(p.cover(rect(22, 18, w - 44, h - 44, 62)), (x, y) => { const v = noise(x * 0.9, y / 5, 2); return [0.7, 0.8, 1, 0.05 * v]; });
  p.fill(loop(40, 6, 46), gold, { shadow: 5 });
  p.fill(loop(56, 2, 34), gold, { alpha: 0.6 });
  // the two halves and the ring between them: quiet, so that cards are the brightest
  p.fill(ring(w / 2, h / 2, 214, 211) + ring(w / 2, h / 2, 178, 176.5), P.light, { alpha: 0.15 });
  p.fill(Array.from({ length: 16 }, (_, i) => star(w / 2 + Math.cos(i * 0.3927) * 195, h / 2 + Math.sin(i * 0.3927) * 195, i % 4 ? 8 : 17, i % 4 ? 3 : 5, 4)).join(''), P.light, { alpha: 0.2 });
  for (const s of [-1, 1]) p.fill(`M${w / 2 + s * 232} ${h / 2 - 1.5}L${w / 2 + s * 610} ${h / 2 - 0.6}V${h / 2 + 0.6}L${w / 2 + s * 232} ${h / 2 + 1.5}Z`, P.light, { alpha: 0.3 });
  for (const x of [86, w - 86]) for (const y of [84, h - 88]) p.fill(star(x, y, 27, 8, 4), '#ffe3a0', { glow: 14, glowColor: '#ff9b3d' });
  return p;
}

/** The ground on which a deck lies. */
const tray = () => {
  const p = new Picture(256, 320);
  p.fill(rect(14, 12, 228, 288, 30), '#0a0b22', { shadow: 16, alpha: 0.85 });
  p.fill(rect(16, 14, 224, 284, 28), '#c8954e');
  p.fill(rect(21, 19, 214, 274, 24), { from: [0, 0], to: [0, 320], stops: [[0, '#20305a'], [1, '#101834']] });
  p.fill(star(128, 156, 40, 12, 4), '#e8c47a', { alpha: 0.35 });
  return p;
};

const side = (P) => {
  const p = new Picture(1024, 224);
  p.fill(rect(0, 0, 1024, 224), { from: [0, 0], to: [0, 224], stops: [[0, blend(P.land[2], P.light, 0.25)], [1, '#0a0b24']] });
  for (let i = 0; i < 9; i++) p.fill(`M${60 + i * 113} 224V130C${60 + i * 113} 70 ${132 + i * 113} 70 ${132 + i * 113} 130V224Z`, '#ffcf7a', { glow: 16, glowColor: '#ff9b3d', alpha: 0.85 });
  return p;
};

function hill(P, k, v) {
  const p = new Picture(1024, 320), tone = [0, 0, 1][k];
  ridge(p, { from: [0, 60], to: [0, 320], stops: [[0, blend(P.land[tone], P.light, 0.3 - k * 0.1)], [1, blend(P.land[tone], P.land[2], 0.2 + k * 0.2)]] }, { seed: [3, 8, 5][k] * 7 + v, base: 0.92, height: 0.75, rough: 0.7 - k * 0.2, shadow: 6, trees: k ? 26 : 0 });
  for (let i = 0; i < p.data.length; i++) {  // neighbours run into each other
    const x = (i >> 2) % 1024;
    p.data[i] *= Math.min(1, x / 90, (1023 - x) / 90);
  }
  return p;
}

/** Pictures, atlases and the layout of stage `id`; `model` and `particles` are the names its class asks for. */
export function stage(id, { palette, model, particles }) {
  const P = PALETTES[palette], folder = `Bg/3DField${two(id)}`, look = (name) => `${folder}/${name}`;
  const pictures = {
    land: () => land(P), meadow: () => meadow(P), mat: () => mat(P), tray, side: () => side(P),
  };
  const strips = () => {  // sky and hills, which are cut into parts
    const list = {};
    const whole = heaven(P), part = whole.width / 12;
    for (let i = 0; i < 12; i++) list[`sky${i}`] = { picture: whole.part(Math.floor(i * part), 0, Math.ceil(part), whole.height) };
    for (let k = 0; k < 3; k++) for (let v = 0; v < 2; v++) list[`hill${k}${v}`] = { picture: hill(P, k, v) };
    return list;
  };
  const layout = () => {
    const children = [];
    const place = (name, at, right, up, [w, h], [pw, ph], order, source, more = {}) => children.push({
      name, position: at.map(Math.round), rotation: anglesOf(right, up), scale: [w / pw, h / ph, 1],
      SpriteRenderer: { ...source, sharedMaterial: look('paper'), pixelsPerUnit: 1, sortingOrder: order, ...more },
    });
    const flat = (name, w, h, at, size, order) => place(name, at, [1, 0, 0], [0, 1, 0], [w, h], size, order, { sprite: look(name) });
    /** Stands at angle a and faces the table. */
    const around = (name, w, h, a, r, order, sprite, size, { lift = 0, atlas = 'pieces' } = {}) => {
      const [c, s] = [Math.cos(a), Math.sin(a)];
      place(name, [c * r, s * r, GROUND - lift - h / 2], [s, -c, 0], [0, 0, -1], [w, h], size, order, { atlas: look(atlas), spriteName: sprite });
    };
    for (let i = 0; i < 12; i++) around(`sky${i}`, 4400, 9400, i * Math.PI / 6, 8000, -100, `sky${11 - i}`, [171, 768], { atlas: 'strips', lift: -200 });
    flat('land', 13000, 13000, [0, 0, GROUND], [1024, 1024], -90);
    for (const [k, radius, height] of [[0, 6600, 1500], [1, 4700, 950], [2, 3300, 560]]) {
      for (let i = 0; i < 9; i++) around('hill', radius * 0.86, height, (i + k * 0.4) * Math.PI * 2 / 9, radius, -80 + k, `hill${k}${i % 2}`, [1024, 320], { atlas: 'strips', lift: -40 });
    }
    flat('meadow', 3600, 2500, [0, 60, GROUND - 2], [1536, 1024], -70);
    const sizes = { fir1: [256, 400], fir2: [256, 400], house: [384, 340], tower: [256, 768], post: [192, 448], bush: [256, 128] };
    const light = (x, y, glow) => place('light', [x, y, GROUND - 3], [1, 0, 0], [0, 1, 0], [glow, glow * 0.8], [256, 256], -65, { atlas: look('pieces'), spriteName: 'light' });
    const next = random(9), far = [['tower', 1250, 2300, 1500]];
    for (let i = 0; i < 44; i++) {
      const a = next() * Math.PI * 2, r = 1750 + next() * 1300;
      if (Math.abs(Math.sin(a)) < 0.42 && r < 2900 && Math.cos(a) > 0) continue;  // there the camera comes flying
      far.push([next() < 0.78 ? (next() < 0.5 ? 'fir1' : 'fir2') : 'house', Math.cos(a) * r, Math.sin(a) * r * 0.9, 330 + next() * 330]);
    }
    // Further ones first: they lie behind.
    far.sort((a, b) => Math.hypot(b[1], b[2]) - Math.hypot(a[1], a[2])).forEach(([kind, x, y, height]) => around(kind, sizes[kind][0] * height / sizes[kind][1], height, Math.atan2(y, x), Math.hypot(x, y), -62, kind, sizes[kind]));
    // What the resting camera sees leans back, like the pages of a pop-up book, so that it looks upright from there.
    const near = [['fir2', 20, 900, 330], ['fir1', 150, 860, 250], ['post', -930, -330, 300]];
    for (const s of [-1, 1]) {
      near.push(['house', s * 520 + 30, 700, 300], ['fir1', s * 300, 790, 330], ['fir2', s * 730, 760, 380], ['fir1', s * 900, 690, 330], ['bush', s * 380, 650, 90], ['post', s * 850, 500, 330], ['fir2', s * 1150, 620, 400], ['fir1', s * 1060, 480, 290],
        ['bush', s * 960, 330, 100], ['fir2', s * 1180, 250, 350], ['fir1', s * 1230, -40, 340], ['bush', s * 1090, 60, 90], ['fir2', s * 1190, -330, 330], ['bush', s * 900, -560, 90]);
    }
    near.sort((a, b) => b[2] - a[2]).forEach(([kind, x, y, height]) => {
      const [w, h] = sizes[kind], lean = (y > 400 ? 40 : 55) * Math.PI / 180, up = [0, Math.sin(lean), -Math.cos(lean)];
      if (kind === 'post') light(x + 50, y - 40, 560);
      if (kind === 'house') light(x, y - 90, 620);
      place(kind, [x, y + up[1] * height / 2, GROUND + up[2] * height / 2], [1, 0, 0], up, [w * height / h, height], [w, h], -61, { atlas: look('pieces'), spriteName: kind });
    });
    // The table stands on a lit plinth.
    for (const [x, y, w, right] of [[0, 406, 1310, [-1, 0, 0]], [-655, 22, 768, [0, 1, 0]], [655, 22, 768, [0, -1, 0]], [0, -362, 1310, [1, 0, 0]]]) {
      place('side', [x, y, (GROUND + 20) / 2], right, [0, 0, -1], [w, GROUND - 20], [1024, 224], -50, { sprite: look('side') });
    }
    flat('mat', ...MAT, [0, 22, 20], MAT, -40);
    for (const [x, y] of [[850, -190], [865, 180]]) flat('tray', 176, 220, [x, y, 30], [256, 320], -41);
    const area = (tag, z, size) => ({ name: tag, tag, position: [0, 0, z], BoxCollider: { size: [...size, 2] } });
    const dust = { duration: 10, loop: true, burst: 0, radius: 1000, startLifetime: 7, startSpeed: 14, startSize: 12, endSize: 0.5, endAlpha: 0, emissionRate: 6, startColor: '#FFC878', sortingOrder: -30 };
    return {
      layer: 'Battle', AudioList: { names: `se_field_${two(id)}_appear_1` },
      children: [
        { name: 'SetMaterialColorBGManager', SetShaderGlobalColorBG: {} },
        { name: model, children: [
          ...children,
          { name: particles, children: [
            { name: 'opening', position: [0, 0, 10], ParticleSystem: { playOnAwake: false, duration: 2.2, burst: 26, emissionRate: 40, radius: 620, startLifetime: 2.4, startSpeed: 130, startSize: 26, endSize: 0.2, endAlpha: 0, startColor: '#FFC46A', sortingOrder: -20 } },
            { name: 'dust', position: [0, 60, 0], ParticleSystem: dust }] }] },
        area('TapEffectArea1', 24, [MAT[0] - 60, MAT[1] - 60]), area('TapEffectArea2', GROUND, [5000, 4000])],
    };
  };
  const named = (list) => Object.fromEntries(Object.entries(list).map(([name, make]) => [`${look(name)}.png`, make]));
  const atlas = (name, make) => [look(name), () => {
    const { picture, sprites } = atlasOf(make());
    return { png: picture.png(), index: { texture: `${look(name)}_image`, scale: 1, sprites } };
  }];
  return { pictures: named(pictures), atlases: Object.fromEntries([atlas('pieces', () => pieces(P)), atlas('strips', strips)]), materials: { [look('paper')]: { shader: 'Field/Paper', colors: { _ColorBG: [1, 1, 1, 1] } } }, layouts: { [`${folder}/_Battle3DField${two(id)}`]: layout } };
}
