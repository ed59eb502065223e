// The paper theatre in which battles happen: the painted scenery behind the stage, and curtains, pelmet and footlights
// in front of it. Everything is upright, see stage_theatre.mjs.
import {blend, circle, color, mix, noise2, Picture, polygon, random, xy} from '../../lib/draw.mjs';

import {lantern} from '../scenery.mjs';
import {coarse, number} from './field.mjs';
import {COLORS, SCENE_COLORS} from './stage_colors.mjs';
import {cutWave, smooth} from './waves.mjs';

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
  const [wide, foot] = SET;
  const noise = noise2(17);
  for (const [k, rise, open, seed] of [
    [0, 104, 330, 2],
    [1, 92, 500, 7],
    [2, 62, 640, 12],
  ]) {
    const tone = blend(blend(land[k], middle, 0.5 - 0.2 * k), low, 0.26 - 0.1 * k);
    const paint = {from: [0, 130], to: [0, foot], stops: xy([0, tone, 1, blend(tone, '#1a1648', 0.3)])};
    for (const end of [-1, 1]) {
      const points = Array.from({length: 81}, (_, i) => {
        const t = i / 80;
        const x = SUN[0] + end * (open + t * (SUN[0] - open));
        return [x, foot - 2 - rise * Math.min(1, t * 2.4) ** 0.7 * (0.3 + 0.95 * noise(x / 170 + seed, seed, 2))];
      });
      const edge = end < 0 ? 0 : wide;
      const shape = polygon([...points, [edge, foot], [SUN[0] + end * open, foot]]);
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
export const CURTAIN = [440, 1170];
/** A smooth curve near these points: [height, width]… */
const through = (points) => {
  const at = (y) => {
    const i = points.findIndex(([to]) => to > y);
    if (i <= 0) return points.at(i)[1];
    const [[y0, w0], [y1, w1]] = [points[i - 1], points[i]];
    return w0 + ((w1 - w0) * (y - y0)) / (y1 - y0);
  };
  const curve = Array.from({length: CURTAIN[1] + 1}, (_, y) => {
    let sum = 0;
    for (let k = -6; k <= 6; k++) sum += at(y + 14 * k) * (7 - Math.abs(k));
    return sum / 49;
  });
  return (y) => curve[Math.min(CURTAIN[1], Math.round(y))];
};
/**
 * How wide each curtain is, from top to bottom, and where it is tied. The left one is drawn aside. The right one is as
 * wide as the buttons and decks that lie on it.
 */
const SIDES = {
  left: {
    tie: 620,
    widthAt: through(xy([0, 350, 130, 306, 300, 190, 460, 126, 620, 106, 770, 134, 880, 182, 1040, 194, 1100, 230])),
  },
  right: {tie: 780, widthAt: through(xy([0, 424, 190, 414, 350, 300, 620, 280, 780, 236, 1040, 290, 1100, 340]))},
};
/** A curtain of the stages with scene `id`. It is lit by the stage, and dark at its outer side. */
export function curtain(id, side = 'left') {
  const cloth = CLOTHS[id];
  const {tie, widthAt} = SIDES[side];
  const p = new Picture(...CURTAIN);
  const [dark, body, bright, warm, gold] = [
    blend(cloth, '#0c0828', 0.84),
    blend(cloth, '#1c0c38', 0.42),
    blend(cloth, '#ff9a68', 0.26),
    '#ffb46c',
    '#f4c070',
  ].map(color);
  const [, high] = CURTAIN;
  const points = Array.from({length: 101}, (_, i) => [widthAt((i / 100) * high), (i / 100) * high]);
  const mask = p.cover(polygon([[0, 0], ...points, [0, high]]), undefined, 60);
  p.paint(p.blur(mask, 34), '#06041c', {alpha: 0.75});
  p.paint(mask, (x, y) => {
    const w = widthAt(y);
    const u = x / w;
    const gather = Math.exp(-(((y - tie) / 90) ** 2));
    const fold = 0.5 + 0.5 * Math.cos(u * 25 + 0.9 * Math.sin(y / 240) + 1.2 * u * Math.sin(y / 330));
    const lit = smooth((u - 0.42) * 1.9);
    let c = mix(dark, body, (0.3 + 0.7 * fold) * (0.42 + 0.58 * lit));
    c = mix(c, bright, fold ** 2 * lit ** 2 * 0.8);
    c = mix(c, warm, 0.34 * lit ** 3 * fold * smooth((y - 680) / 330));
    c = mix(c, dark, 0.45 * gather * (1 - fold));
    const hem = w - x;
    if (hem < 13) c = mix(hem < 2 ? warm : gold, body, hem > 9 ? 1 : 0.25 + 0.3 * Math.sin(y / 2.6));
    return [...c.slice(0, 3), 1];
  });
  tieBack(p, tie, widthAt(tie));
  return coarse(p);
}
/** A golden rope with a tassel, at this height and width. */
function tieBack(p, y, w) {
  const gold = {from: [0, y - 20], to: [0, y + 30], stops: xy([0, '#ffe9a8', 0.5, '#e0a04a', 1, '#8a4a28'])};
  p.fill(`M0 ${y - 34}Q${w * 0.6} ${y + 14} ${w + 5} ${y - 12}V${y + 6}Q${w * 0.6} ${y + 32} 0 ${y - 14}Z`, gold, {
    shadow: 10,
  });
  const x = w - 20;
  p.fill(
    `M${x - 8} ${y + 12}H${x + 8}L${x + 17} ${y + 66}Q${x} ${y + 73} ${x - 17} ${y + 66}Z`,
    {from: [x - 17, 0], to: [x + 17, 0], stops: xy([0, '#a8602e', 0.4, '#ffd98a', 1, '#b06a34'])},
    {shadow: 9},
  );
  p.fill(circle(x, y + 10, 13), gold, {shadow: 6});
}

export const PELMET = [1000, 150];
function pelmet(cloth) {
  const p = new Picture(...PELMET);
  const [wide] = PELMET;
  const n = 9;
  let path = `M0 0H${wide}V112`;
  for (let i = n - 1; i >= 0; i--) path += `Q${((i + 0.5) / n) * wide} 148 ${(i / n) * wide} 112`;
  p.fill(`${path}Z`, '#ffcf7a', {shadow: 10});
  const [dark, body, bright] = [
    blend(cloth, '#0c0828', 0.8),
    blend(cloth, '#1c0c38', 0.4),
    blend(cloth, '#ff9a68', 0.2),
  ].map(color);
  p.paint(p.cover(`${path}Z`, {x: 0, y: -9}), (x, y) => {
    const u = ((x / wide) * n) % 1;
    const fold = 0.5 + 0.5 * Math.cos((y + 260 * (u - 0.5) ** 2) / 6);
    return [...mix(mix(dark, body, 0.4 + 0.6 * fold), bright, fold ** 3 * 0.6).slice(0, 3), 1];
  });
  return p;
}

/** Lanterns that float in front of the stage, and the last, dark wave, in their light. Its foot hangs over the stage. */
export const FOOTLIGHTS = [1888, 350];
export const LAMPS = [520, 776, 1180, 1368];
function footlights(id) {
  const p = new Picture(...FOOTLIGHTS);
  const [wide, high] = FOOTLIGHTS;
  const {mask, rim, light} = cutWave(p, 146, 20, 21);
  for (const [i, x] of LAMPS.entries())
    lantern(p, x, 106 - (i % 3 ? 0 : 6), 92, {light: '#ffd8a0'}, i % 2 ? 0.05 : -0.06);
  const [near, deep] = [blend(CLOTHS[id], '#1c1c58', 0.8), blend(CLOTHS[id], '#10103a', 0.9)].map(color);
  const isLit = Array.from({length: wide}, (_, x) =>
    LAMPS.reduce((sum, at) => sum + Math.exp(-(((x - at) / 84) ** 2)), 0),
  );
  const dim = (of, by, rest = 0) => ({
    ...of,
    data: of.data.map((v, i) => v * by * (rest + isLit[of.x + (i % of.width)])),
  });
  p.paint(p.blur(mask, 16), '#050820', {alpha: 0.5});
  p.paint(mask, (x, y) => mix(near, deep, smooth((y - 150) / 110)));
  p.paint(dim(mask, 1), (x, y) => [1, 0.56, 0.24, 0.62 * smooth(1 - (y - 140) / 80)]);
  p.paint(dim(light, 0.7, 0.2), '#ffb060');
  p.paint(dim(rim, 1, 0.3), '#ffe0a0');
  const n = 21;
  const hem = (lift) => {
    let path = `M0 0V${high - 26 - lift}`;
    for (let i = 0; i < n; i++)
      path += `Q${((i + 0.5) / n) * wide} ${high + 18 - lift} ${((i + 1) / n) * wide} ${high - 26 - lift}`;
    return p.union([p.cover(`${path}V0Z`)]).data;
  };
  const [outer, inner] = [hem(0), hem(7)];
  p.paint({x: 0, y: 0, width: wide, height: high, data: outer.map((v, i) => v - inner[i])}, '#e8b468');
  for (let i = 0; i < p.data.length; i++) p.data[i] *= outer[i >> 2];
  return coarse(p, 80);
}

/** The coast at the left side of the stage, in layers of paper: two capes, on which the landmark and the toy stand. */
export const SHORE = [480, 660];
const COAST = through(xy([0, 90, 60, 310, 150, 372, 240, 120, 350, 100, 425, 380, 540, 390, 640, 60]));
function shore({land, light, sky}) {
  const p = new Picture(...SHORE);
  const noise = noise2(12);
  const grain = noise2(3);
  const sand = blend(land[0], '#ffb070', 0.78);
  const grass = blend(blend(land[0], land[1], 0.2), '#ffb478', 0.3);
  for (const [k, tone, inset] of [
    [0, sand, 0],
    [1, blend(sand, grass, 0.55), 36],
    [2, grass, 78],
  ]) {
    const points = Array.from({length: 111}, (_, i) => {
      const y = 16 + (i / 110) * 626;
      return [COAST(y) + (26 + 16 * k) * noise(y / 60, 2 + 5 * k, 2) - inset, y + 4 * k];
    });
    const shape = polygon([[-20, 16], ...points, [-20, 642]]);
    const [bright, dark] = [blend(tone, sky[2], 0.35), blend(tone, '#1c1a50', 0.42)].map(color);
    p.fill(shape, blend(light, tone, 0.15), {shadow: 13});
    // the sun is behind the stage, so the coast is darker near the player
    p.fill(
      shape,
      (x, y) => mix(dark, bright, 1.12 - y / 900 - (1 - x / 400) * 0.12 + 0.12 * (grain(x / 40, y / 9, 2) - 0.5)),
      {place: {x: -2, y: 2.5}},
    );
  }
  return coarse(p, 64);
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
  ...COLORS.flatMap(([id, colorsOf]) => [
    [pathOf(id, 'set'), () => set(colorsOf())],
    [pathOf(id, 'shore'), () => shore(colorsOf())],
  ]),
  ...SCENE_COLORS.flatMap(([id]) => [
    [pathOf(id, 'curtain'), () => curtain(id)],
    [pathOf(id, 'drape'), () => curtain(id, 'right')],
    [pathOf(id, 'pelmet'), () => pelmet(CLOTHS[id])],
    [pathOf(id, 'footlights'), () => footlights(id)],
  ]),
]);
