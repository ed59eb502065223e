// The painted sky behind the stage. Its light comes from the paper sun behind the opponent's leader. Sizes are in
// pixels. stage_theatre.mjs puts it in place.
import {blend, circle, color, mix, Picture, random, xy} from '../../lib/draw.mjs';

import {number} from './field.mjs';
import {landmark, skylineOf} from './horizons.mjs';
import {BACKDROP, SKYLINES} from './skylines.mjs';
import {between, smooth} from './smooth.mjs';
import {planOf, STAGE_IDS} from './stage_colors.mjs';

/** The size of the picture, and how far it reaches beyond the right edge of the window, for the opening flight. */
export const SET = [2900, 354];
export const BEYOND = 420;
/** The sun. Only the opening flight sees it, because later the leader's own one is in front of it. */
const SUN = {at: [SET[0] - BEYOND - 250, 231], radius: 112};
const [FOOT, HORIZON] = [600, 296]; // the foot of skylines, and where it is here
const RAYS = 22; // around the sun, as many as the leader's

function sky(p, {sky: colors}) {
  const [sx, sy] = SUN.at;
  const colorAt = between(colors);
  p.each((x, y) => {
    const [aside, above] = [x - sx, Math.abs(y - sy)];
    const away = Math.hypot(aside, above);
    const turn = (Math.atan2(above, -aside) * RAYS) / (2 * Math.PI); // one ray and its gap are 1
    const inside = 0.25 - Math.abs((Math.max(0.25, turn) % 1) - 0.25); // a level edge would look like a horizon
    const ray = smooth(inside * away * 0.28 + 0.5) * Math.min(1, away / 160);
    const dusk = smooth(Math.min(1, Math.hypot(aside, above * 1.6) / 1700) ** 0.8);
    return colorAt(dusk - 0.09 * ray);
  });
  const {at, radius} = SUN;
  p.fill(
    circle(...at, radius),
    {center: at, radius, stops: xy([0.4, '#fff8dc', 1, '#ffe09a'])},
    {glow: 60, glowColor: colors[0]},
  );
}
/**
 * Paints a picture as a distant shape of paper. The sun outshines what is near it. left, top: where the picture's corner
 * is; hint: how much of the picture's own light and shade is left
 */
function silhouette(p, {width, height, data}, [left, top], {tone, alpha, hint = 0}) {
  const [dark, bright] = [tone, '#ffffff'].map(color);
  const cover = data.filter((_, i) => (i & 3) === 3);
  p.paint({x: left, y: top, width, height, data: cover}, (x, y) => {
    const i = ((y - top) * width + x - left) * 4;
    const light = (0.3 * data[i] + 0.6 * data[i + 1] + 0.1 * data[i + 2]) / (data[i + 3] || 1);
    const away = Math.hypot(x - SUN.at[0], y - SUN.at[1]);
    return [...mix(dark, bright, hint * light).slice(0, 3), alpha * smooth((away - SUN.radius) / 360)];
  });
}
/** What stands at the horizon of stage `id`: its landmark on soft hills, or else its skyline. */
function horizon(p, id, {paper: [far, near]}) {
  const picture = landmark(id)?.make();
  const skyline = new Picture(...BACKDROP);
  // only its shape counts, not its colours
  SKYLINES[picture ? 'hills' : skylineOf(id)](skyline, random(id + 5), '#808080', '#808080');
  const [wide, high] = BACKDROP;
  silhouette(p, skyline.part(0, FOOT - HORIZON, wide, high - FOOT + HORIZON), [SUN.at[0] - wide, 0], {
    tone: far,
    alpha: 0.5,
  });
  if (picture) stand(p, picture, blend(far, near, 0.5));
}
function stand(p, picture, tone) {
  while (picture.height > 270) picture = picture.half();
  silhouette(p, picture, [1690 - (picture.width >> 1), HORIZON + 6 - picture.height], {tone, alpha: 0.7, hint: 0.22});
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
/** The sky of stage `id`, with its skyline and its landmark. */
export function set(id) {
  const p = new Picture(...SET);
  const plan = planOf(id);
  sky(p, plan);
  horizon(p, id, plan);
  scallopTop(p);
  return p;
}

export const PICTURES = Object.fromEntries(STAGE_IDS.map((id) => [`Bg/3DField${number(id)}/set.png`, () => set(id)]));
