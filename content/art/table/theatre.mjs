// The paper theatre in which battles happen: the painted scenery behind the stage, and curtains, pelmet and footlights
// in front of it. Everything is upright, see stage_theatre.mjs.
import {blend, circle, color, mix, noise2, Picture, polygon, random, xy} from '../../lib/draw.mjs';

import {coarse, number} from './field.mjs';
import {COLORS, SCENE_COLORS} from './stage_colors.mjs';

const smooth = (t) => (t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t));
const pathOf = (id, name) => `Bg/3DField${number(id)}/${name}.png`;

// ---- the scenery: a low sun between hills
export const SET = [1900, 330];
const HORIZON = 292;
const SUN = [950, 214, 176];
function sky(p, {sky: [high, middle, low], light}) {
  const [sx, sy, r] = SUN;
  const [core, warm, dusk, deep] = [blend(light, low, 0.2), low, middle, blend(high, '#16205c', 0.3)].map(color);
  p.each((x, y) => {
    const d = Math.hypot((x - sx) * 0.62, y - sy - 30);
    const rays = 0.04 * Math.cos(Math.atan2(y - HORIZON, x - sx) * 34);
    const t = (d - 90) / 420 - rays;
    const c = t < 0.4 ? mix(core, warm, smooth(t / 0.4)) : mix(warm, dusk, smooth((t - 0.4) / 0.35));
    return [...mix(c, deep, smooth((t - 0.62) / 0.5)).slice(0, 3), 1];
  });
  const next = random(5);
  for (let i = 0; i < 60; i++) {
    const x = next() * SET[0];
    if (Math.abs(x - sx) > 420) p.fill(circle(x, next() * 190, 0.9 + next() * 1.6), '#fff2cf', {alpha: 0.8});
  }
  const disc = xy([0, '#fffbe4', 0.6, blend(light, '#ffe08a', 0.5), 1, blend(low, '#ffc050', 0.5)]);
  p.fill(circle(sx, sy, r), {center: [sx, sy], radius: r, stops: disc}, {glow: 60, glowColor: blend(low, '#ffa040', 0.5)});
}
/** Hills on both sides, which leave the middle open. */
function hills(p, {land, sky: [, middle, low], light}) {
  const [wide, high] = SET;
  const noise = noise2(17);
  for (const [k, rise, open, seed] of [
    [0, 120, 330, 2],
    [1, 150, 470, 7],
    [2, 118, 600, 12],
  ]) {
    const points = Array.from({length: 161}, (_, i) => {
      const x = (i / 160) * wide;
      const aside = Math.max(0, (Math.abs(x - SUN[0]) - open) / (SUN[0] - open));
      return [x, HORIZON + 6 - rise * Math.min(1, aside * 2.2) ** 0.7 * (0.35 + 0.9 * noise(x / 170 + seed, seed, 2))];
    });
    const tone = blend(blend(land[k], middle, 0.5 - 0.22 * k), low, 0.22 - 0.1 * k);
    const shape = polygon([[0, high], ...points, [wide, high]]);
    p.fill(shape, blend(light, tone, 0.35), {shadow: 14});
    p.fill(shape, {from: [0, 150], to: [0, high], stops: [[0, tone], [1, blend(tone, '#1a1648', 0.35)]]}, {place: {x: 0, y: 3}});
  }
}
function set(colors) {
  const p = new Picture(...SET);
  sky(p, colors);
  hills(p, colors);
  return coarse(p);
}

// ---- the curtains
export const CURTAIN = [400, 1000];
const TIE = 735;
/** How wide the curtain is at each height. */
const widthAt = (y) =>
  y < TIE ? 176 + 150 * (1 - smooth((y / TIE - 0.12) / 0.88)) : 176 + 60 * smooth((y - TIE) / 300);
function curtain(cloth) {
  const p = new Picture(...CURTAIN);
  const [dark, body, bright, warm] = [
    blend(cloth, '#0a0628', 0.72),
    blend(cloth, '#140a30', 0.2),
    blend(cloth, '#ffb070', 0.34),
    '#ffcf8a',
  ].map(color);
  const [wide, high] = CURTAIN;
  const points = Array.from({length: 101}, (_, i) => [widthAt((i / 100) * high), (i / 100) * high]);
  const mask = p.cover(polygon([[0, 0], ...points, [0, high]]), undefined, 60);
  p.paint(p.blur(mask, 30), '#06041c', {alpha: 0.6});
  p.paint(mask, (x, y) => {
    const u = x / widthAt(y);
    const gather = Math.exp(-(((y - TIE) / 120) ** 2));
    const fold = 0.5 + 0.5 * Math.cos(u * 31 + 0.7 * Math.sin(y / 190) + 1.4 * u * Math.sin(y / 330));
    const lit = 0.3 + 0.7 * smooth(u * 1.25 - 0.1);
    let c = mix(dark, body, (0.25 + 0.75 * fold) * (0.55 + 0.45 * lit));
    c = mix(c, bright, fold ** 3 * lit * 0.72);
    c = mix(c, dark, 0.4 * gather * (1 - fold));
    return [...mix(c, warm, 0.5 * smooth((u - 0.955) / 0.03)).slice(0, 3), 1];
  });
  tie(p);
  return coarse(p);
}
/** A golden rope with a tassel. */
function tie(p) {
  const gold = {from: [0, TIE - 20], to: [0, TIE + 30], stops: xy([0, '#ffe9a8', 0.5, '#e0a04a', 1, '#8a4a28'])};
  const w = widthAt(TIE);
  p.fill(`M0 ${TIE - 34}Q${w * 0.6} ${TIE + 14} ${w + 5} ${TIE - 12}V${TIE + 10}Q${w * 0.6} ${TIE + 38} 0 ${TIE - 8}Z`, gold, {shadow: 10});
  const x = w - 22;
  p.fill(`M${x - 9} ${TIE + 12}H${x + 9}L${x + 20} ${TIE + 92}Q${x} ${TIE + 100} ${x - 20} ${TIE + 92}Z`, {from: [x - 20, 0], to: [x + 20, 0], stops: xy([0, '#a8602e', 0.4, '#ffd98a', 1, '#b06a34'])}, {shadow: 9});
  p.fill(circle(x, TIE + 12, 15), gold, {shadow: 6});
}

export const PELMET = [1000, 150];
function pelmet(cloth) {
  const p = new Picture(...PELMET);
  const [wide] = PELMET;
  const n = 9;
  let path = `M0 0H${wide}V92`;
  for (let i = n - 1; i >= 0; i--) path += `Q${((i + 0.5) / n) * wide} 168 ${(i / n) * wide} 92`;
  p.fill(`${path}Z`, '#ffcf7a', {shadow: 10});
  const [dark, body, bright] = [blend(cloth, '#0a0628', 0.6), cloth, blend(cloth, '#ffb070', 0.4)].map(color);
  p.paint(p.cover(`${path}Z`, {x: 0, y: -9}), (x, y) => {
    const u = ((x / wide) * n) % 1;
    const fold = 0.5 + 0.5 * Math.cos((y + 260 * (u - 0.5) ** 2) / 6);
    return [...mix(mix(dark, body, 0.4 + 0.6 * fold), bright, fold ** 3 * 0.6).slice(0, 3), 1];
  });
  return p;
}

export const FOOTLIGHTS = [1200, 96];
/** Lamps behind golden shells, as the audience sees them. */
function footlights() {
  const p = new Picture(...FOOTLIGHTS);
  const [wide, high] = FOOTLIGHTS;
  const n = 15;
  for (let i = 0; i < n; i++) {
    const x = ((i + 0.5) / n) * wide;
    p.fill(circle(x, 60, 30, 26), '#ffe9b0', {glow: 20, glowColor: '#ffab4a'});
    let shell = `M${x - 34} ${high}`;
    for (let k = 0; k < 5; k++) {
      const at = (k + 1) / 5;
      const a = Math.PI * (1 - at);
      const m = Math.PI * (1 - at + 0.1);
      shell += `Q${x + 47 * Math.cos(m)} ${high - 8 - 49 * Math.sin(m)} ${x + 36 * Math.cos(a)} ${high - 38 * Math.sin(a)}`;
    }
    p.fill(`${shell}Z`, {center: [x, high], radius: 44, stops: xy([0, '#5a2a2c', 0.7, '#a8683a', 1, '#ffd98a'])}, {shadow: 5});
  }
  return p;
}

const CLOTHS = {1: '#1c7a5c', 2: '#7a3a9a', 3: '#b03a24', 4: '#b8283c', 5: '#2f5cb8', 6: '#a03438', 7: '#1c6c8c', 9: '#b42c44'};
export const PICTURES = Object.fromEntries([
  ...COLORS.map(([id, colorsOf]) => [pathOf(id, 'set'), () => set(colorsOf())]),
  ...SCENE_COLORS.flatMap(([id]) => [
    [pathOf(id, 'curtain'), () => curtain(CLOTHS[id])],
    [pathOf(id, 'pelmet'), () => pelmet(CLOTHS[id])],
    [pathOf(id, 'footlights'), footlights],
  ]),
]);
