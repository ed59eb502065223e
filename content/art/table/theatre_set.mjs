// The painted scenery behind the stage: a low sun between hills. Sizes are in pixels. stage_theatre.mjs puts it in place.
import {blend, circle, color, mix, noise2, Picture, polygon, random, xy} from '../../lib/draw.mjs';

import {coarse, number} from './field.mjs';
import {farOf} from './horizons.mjs';
import {BACKDROP, SKYLINES} from './skylines.mjs';
import {smooth} from './smooth.mjs';
import {COLORS} from './stage_colors.mjs';

/** The size of the picture. */
export const SET = [2470, 354];
const SUN = [1235, 226, 172]; // its middle and radius
/** The glow of the moon, if the light is blue, or of the sun. */
const glowOf = (light) => {
  const [red, , blue] = color(light);
  return blue > red ? '#a0b4ff' : '#ffa848';
};
/** Between gold and blue, a sunset is rose. A mixture of these two would be grey. */
function between(warm, dusk) {
  const blue = warm[0] > warm[2] ? smooth((dusk[2] - dusk[1]) * 4) : 0;
  return mix(mix(warm, dusk, 0.5), color('#f08496'), 0.5 * blue);
}
/** The colours of the sky lie in rings around the sun. */
function sky(p, {sky: [high, middle, low], light}) {
  const [sx, sy] = SUN;
  const [core, warm, dusk, deep] = [
    blend(light, low, 0.3),
    blend(low, glowOf(light), 0.25),
    blend(middle, low, 0.1),
    blend(high, middle, 0.3),
  ].map(color);
  const rings = [core, warm, between(warm, dusk), dusk, deep];
  const at = [0.1, 0.44, 0.7, 0.96, 1.45];
  p.each((x, y) => {
    const t = Math.min(at[4], Math.hypot((x - sx) * 0.6, y - sy) / 350);
    const i = Math.max(0, at.findIndex((end) => t <= end) - 1);
    const c = mix(rings[i], rings[i + 1], smooth((t - at[i]) / (at[i + 1] - at[i])));
    return [...c.slice(0, 3), 1];
  });
}
/** The sun with its rays, and stars at both sides. */
function sun(p, {sky: [, , low], light}) {
  const [sx, sy, r] = SUN;
  const glow = glowOf(light);
  const pale = blend(glow, '#ffffff', 0.6).slice(0, 7);
  const rays = Array.from({length: 22}, (_, i) => {
    const [from, to] = [0, 0.075].map((more) => Math.PI * (1 + (i + 0.25) / 22) + more);
    return polygon([[sx, sy + 60], ...[from, to].map((a) => [sx + 1400 * Math.cos(a), sy + 60 + 1400 * Math.sin(a)])]);
  });
  const beam = {center: [sx, sy], radius: 760, stops: xy([0, `${pale}a0`, 0.4, `${pale}48`, 1, `${pale}0c`])};
  p.fill(rays.join(''), beam);
  const next = random(5);
  for (let i = 0; i < 60; i++) {
    const x = next() * SET[0];
    if (Math.abs(x - sx) > 480) p.fill(circle(x, next() * 190, 0.9 + next() * 1.6), '#fff2cf', {alpha: 0.8});
  }
  const disc = xy([0, '#fffdf4', 0.62, pale, 1, blend(light, glow, 0.6)]);
  p.fill(circle(sx, sy, r), {center: [sx, sy], radius: r, stops: disc}, {glow: 70, glowColor: blend(low, glow, 0.5)});
}
/** The skyline of stage `id`, on both sides of the sun. */
function skyline(p, id, {land, sky: [, middle, low]}) {
  const {far, ink} = farOf(id) ?? {far: 'hills', ink: blend(land[0], middle, 0.3)};
  const whole = new Picture(...BACKDROP);
  SKYLINES[far](whole, random(id + 5), blend(ink, middle, 0.35), blend(low, '#ffe0a8', 0.4));
  const {data, width} = whole.half();
  const top = 306 - SET[1]; // the foot of skylines is cut off
  p.each((x, y) => {
    const away = Math.floor(Math.abs(x - SUN[0]));
    const column = away < width ? away : 2 * width - 1 - away; // beyond its end, the skyline runs back
    const i = (Math.max(0, y + top) * width + width - 1 - column) * 4;
    const alpha = data[i + 3];
    return alpha ? [data[i] / alpha, data[i + 1] / alpha, data[i + 2] / alpha, alpha] : [0, 0, 0, 0];
  });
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
        const away = t * (SUN[0] - open);
        const x = SUN[0] + end * (open + away);
        return [x, foot - 2 - rise * Math.min(1, away / 200) ** 0.7 * (0.3 + 0.95 * noise(x / 170 + seed, seed, 2))];
      });
      const edge = end < 0 ? 0 : wide;
      const shape = polygon([...points, [edge, foot], [SUN[0] + end * open, foot]]);
      p.fill(shape, blend(light, tone, 0.3), {shadow: 14});
      p.fill(shape, paint, {place: {x: 0, y: 3}});
    }
  }
}
/** Gives the scenery an upper edge of scallops, with a golden rim. */
function scallopTop(p) {
  const [wide, high] = SET;
  const n = 25;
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
/** The painted scenery of stage `id`, in its colours. */
export function set(id, colors) {
  const p = new Picture(...SET);
  sky(p, colors);
  sun(p, colors);
  skyline(p, id, colors);
  hills(p, colors);
  scallopTop(p);
  return coarse(p);
}

export const PICTURES = Object.fromEntries(
  COLORS.map(([id, colorsOf]) => [`Bg/3DField${number(id)}/set.png`, () => set(id, colorsOf())]),
);
