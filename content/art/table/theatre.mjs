// The paper theatre in which battles happen: the painted scenery behind the stage, and curtains, pelmet and footlights
// in front of it. Everything is upright, see stage_theatre.mjs.
import {blend, circle, color, mix, noise2, Picture, polygon, random, xy} from '../../lib/draw.mjs';

import {coarse, number} from './field.mjs';
import {COLORS, SCENE_COLORS} from './stage_colors.mjs';
import {smooth} from './waves.mjs';

const pathOf = (id, name) => `Bg/3DField${number(id)}/${name}.png`;

// ---- the scenery: a low sun between hills
export const SET = [1900, 330];
export const HORIZON = 292;
const SUN = [950, 214, 176];
function sky(p, {sky: [high, middle, low], light}) {
  const [sx, sy, r] = SUN;
  const [core, warm, dusk, deep] = [
    blend(light, low, 0.3),
    blend(low, '#ff9a50', 0.25),
    blend(middle, low, 0.16),
    blend(high, '#1a2468', 0.35),
  ].map(color);
  p.each((x, y) => {
    const t = Math.hypot((x - sx) * 0.6, y - sy) / 350;
    const c = t < 0.5 ? mix(core, warm, smooth((t - 0.1) / 0.4)) : mix(warm, dusk, smooth((t - 0.5) / 0.32));
    return [...mix(c, deep, smooth((t - 0.78) / 0.4)).slice(0, 3), 1];
  });
  const rays = Array.from({length: 22}, (_, i) => {
    const [from, to] = [0, 0.075].map((more) => Math.PI * (1 + (i + 0.25) / 22) + more);
    return polygon([[sx, sy + 60], ...[from, to].map((a) => [sx + 1100 * Math.cos(a), sy + 60 + 1100 * Math.sin(a)])]);
  });
  const beam = {center: [sx, sy], radius: 760, stops: xy([0, '#fff2b8a0', 0.4, '#ffdca048', 1, '#ffd0a00c'])};
  p.fill(rays.join(''), beam);
  const next = random(5);
  for (let i = 0; i < 60; i++) {
    const x = next() * SET[0];
    if (Math.abs(x - sx) > 480) p.fill(circle(x, next() * 190, 0.9 + next() * 1.6), '#fff2cf', {alpha: 0.8});
  }
  const disc = xy([0, '#fffdee', 0.62, '#fff0b4', 1, blend(light, '#ffc050', 0.7)]);
  p.fill(
    circle(sx, sy, r),
    {center: [sx, sy], radius: r, stops: disc},
    {glow: 70, glowColor: blend(low, '#ffa040', 0.5)},
  );
}
/** Hills on both sides, which leave the middle open. */
function hills(p, {land, sky: [, middle, low], light}) {
  const [wide] = SET;
  const noise = noise2(17);
  for (const [k, rise, open, seed] of [
    [0, 130, 290, 2],
    [1, 150, 430, 7],
    [2, 112, 560, 12],
  ]) {
    const tone = blend(blend(land[k], middle, 0.5 - 0.2 * k), low, 0.26 - 0.1 * k);
    const paint = {from: [0, 130], to: [0, HORIZON + 20], stops: xy([0, tone, 1, blend(tone, '#1a1648', 0.3)])};
    for (const end of [-1, 1]) {
      const points = Array.from({length: 81}, (_, i) => {
        const t = i / 80;
        const x = SUN[0] + end * (open + t * (SUN[0] - open));
        return [x, HORIZON - rise * Math.min(1, t * 2.4) ** 0.7 * (0.3 + 0.95 * noise(x / 170 + seed, seed, 2))];
      });
      const edge = end < 0 ? 0 : wide;
      const shape = polygon([...points, [edge, HORIZON + 6 + 12 * k], [SUN[0] + end * open, HORIZON + 4]]);
      p.fill(shape, blend(light, tone, 0.3), {shadow: 14});
      p.fill(shape, paint, {place: {x: 0, y: 3}});
    }
  }
}
/** Cuts the scenery out: scallops above, and the horizon below, which hides the end of the sea. */
function cutOut(p) {
  const [wide, high] = SET;
  const n = 19;
  let top = `M0 ${high}V40`;
  for (let i = 0; i < n; i++) {
    const rise = (at) => 40 - 34 * Math.sin((Math.PI * at) / n);
    top += `Q${((i + 0.5) / n) * wide} ${rise(i + 0.5) - 30} ${((i + 1) / n) * wide} ${rise(i + 1)}`;
  }
  const mask = p.union([p.cover(`${top}V${high}Z`)]).data;
  const rim = mask.map((v, i) => v - (mask[i - 6 * wide] ?? 0));
  p.paint({x: 0, y: 0, width: wide, height: high, data: rim}, '#ffdca0');
  for (let i = 0; i < p.data.length; i++) p.data[i] *= mask[i >> 2];
}
/** The painted scenery in the colours of a stage. */
export function set(colors) {
  const p = new Picture(...SET);
  sky(p, colors);
  hills(p, colors);
  cutOut(p);
  return coarse(p);
}

// ---- the curtains
export const CURTAIN = [400, 1000];
const TIE = 712;
/** How wide the curtain is at each height. */
const widthAt = (y) =>
  y < TIE ? 176 + 150 * (1 - smooth((y / TIE - 0.12) / 0.88)) : 176 + 60 * smooth((y - TIE) / 300);
/** The left curtain of the stages with scene `id`. */
export function curtain(id) {
  const cloth = CLOTHS[id];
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
    const lit = 0.12 + 0.88 * smooth((u - 0.3) * 1.5);
    let c = mix(dark, body, (0.3 + 0.7 * fold) * (0.5 + 0.5 * lit));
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
  p.fill(
    `M0 ${TIE - 34}Q${w * 0.6} ${TIE + 14} ${w + 5} ${TIE - 12}V${TIE + 10}Q${w * 0.6} ${TIE + 38} 0 ${TIE - 8}Z`,
    gold,
    {shadow: 10},
  );
  const x = w - 22;
  p.fill(
    `M${x - 9} ${TIE + 12}H${x + 9}L${x + 20} ${TIE + 74}Q${x} ${TIE + 82} ${x - 20} ${TIE + 74}Z`,
    {from: [x - 20, 0], to: [x + 20, 0], stops: xy([0, '#a8602e', 0.4, '#ffd98a', 1, '#b06a34'])},
    {shadow: 9},
  );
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

export const FOOTLIGHTS = [1200, 108];
/** Lamps behind golden shells, as the audience sees them. */
function footlights() {
  const p = new Picture(...FOOTLIGHTS);
  const [wide, high] = FOOTLIGHTS;
  const foot = high - 18;
  const n = 13;
  const arc = (x, r, from, to) =>
    Array.from({length: 41}, (_, i) => {
      const a = Math.PI * (from + ((to - from) * i) / 40);
      const far = r * (0.86 + 0.14 * Math.abs(Math.sin(5 * a)));
      return [x - far * Math.cos(a), foot - far * Math.sin(a)];
    });
  for (let i = 0; i < n; i++) {
    const x = 70 + (i / (n - 1)) * (wide - 140);
    const gold = {
      center: [x, foot + 6],
      radius: 58,
      stops: xy([0, '#4a2030', 0.55, '#a45f38', 0.9, '#f0b45c', 1, '#fff0b4']),
    };
    p.fill(polygon(arc(x, 54, 0, 1)), gold, {glow: 16, glowColor: '#ffb050'});
    for (const k of [1, 2, 3, 4]) {
      const [c, s] = [Math.cos((Math.PI * k) / 5), Math.sin((Math.PI * k) / 5)];
      p.fill(
        polygon([
          [x, foot],
          [x - 45 * c - 2 * s, foot - 45 * s],
          [x - 45 * c + 2 * s, foot - 45 * s],
        ]),
        '#4a2030',
        {alpha: 0.5},
      );
    }
  }
  return p;
}

const CLOTHS = {
  1: '#1c7a5c',
  2: '#a02850',
  3: '#b03a24',
  4: '#b8283c',
  5: '#2f5cb8',
  6: '#a03438',
  7: '#1c6c8c',
  9: '#b42c44',
};
export const PICTURES = Object.fromEntries([
  ...COLORS.map(([id, colorsOf]) => [pathOf(id, 'set'), () => set(colorsOf())]),
  ...SCENE_COLORS.flatMap(([id]) => [
    [pathOf(id, 'curtain'), () => curtain(id)],
    [pathOf(id, 'pelmet'), () => pelmet(CLOTHS[id])],
    [pathOf(id, 'footlights'), footlights],
  ]),
]);
