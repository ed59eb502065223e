// The parts of people in stories. They are a puppet's, with what only large faces show, and with shade on the side that
// looks away from the light.
import {blend, circle, stroke, xy} from '../lib/draw.mjs';

import {cutter, flat, GOLD} from './card_scenes/kit.mjs';
import {INK} from './faces.mjs';
import {placesOf, puppet} from './puppets.mjs';

/** The parts of a puppet's arms. In stories, `dressedArm` draws whole arms instead. */
export const JOINTED_ARMS = ['free', 'lower', 'palm', 'cards', 'arm', 'fore', 'hand', 'hem'];

// how much of red, green and blue stays
const SHADE = [0.78, 0.66, 0.88];
const FACE_SHADE = [0.9, 0.76, 0.82]; // warm, because violet makes skin look grey
/** The opaque parts of a layer, without their shadows, and where they are. */
export function solidOf({width, height, data}) {
  const solid = new Float32Array(width * height);
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0, i = 0; y < height; y++)
    for (let x = 0; x < width; x++, i++) {
      if (data[i * 4 + 3] <= 0.8) continue;
      solid[i] = Math.min(1, data[i * 4 + 3] * 5 - 4);
      if (x < left) left = x;
      if (x >= right) right = x + 1;
      if (y < top) top = y;
      bottom = y + 1;
    }
  return {solid, left, top, right, bottom};
}
/** The part of a mask between these borders and `margin` around them, as a mask of its own. */
export function cropped({width, height, data}, {left, top, right, bottom}, margin) {
  const [x, y] = [Math.max(0, left - margin), Math.max(0, top - margin)];
  const [w, h] = [Math.max(0, Math.min(width, right + margin) - x), Math.max(0, Math.min(height, bottom + margin) - y)];
  const part = new Float32Array(w * h);
  for (let r = 0; r < h; r++) part.set(data.subarray((y + r) * width + x, (y + r) * width + x + w), r * w);
  return {x, y, width: w, height: h, data: part};
}
/** Shades a layer on the side that looks away from the light. way: to the light; wide: how far the shade reaches. */
export function shadeAway(picture, [x, y], wide, tone = SHADE) {
  const {width, height, data} = picture;
  const {solid, left, top, right, bottom} = solidOf(picture);
  if (left >= right) return;
  const far = -wide / (Math.hypot(x, y) || 1);
  const [dx, dy] = [Math.round(x * far), Math.round(y * far)];
  const shade = new Float32Array((right - left) * (bottom - top));
  for (let r = top, i = 0; r < bottom; r++) {
    const row = Math.max(0, Math.min(height - 1, r + dy)) * width; // nothing ends at the picture's border
    for (let c = left; c < right; c++, i++) {
      const part = solid[r * width + c];
      if (part) shade[i] = part * (1 - solid[row + Math.max(0, Math.min(width - 1, c + dx))]);
    }
  }
  const soft = picture.blur({width: right - left, height: bottom - top, data: shade}, wide * 0.2).data;
  for (let r = top, i = 0; r < bottom; r++)
    for (let c = left; c < right; c++, i++) {
      const part = soft[i] * solid[r * width + c];
      if (part) for (let k = 0; k < 3; k++) data[(r * width + c) * 4 + k] *= 1 - part * (1 - tone[k]);
    }
}
/**
 * Light along the outline of a layer. It begins at a distance from the place `from`, where the layer is joined to
 * another one. far: the distance with full light
 */
export function lightOutline(picture, {way, tint, strong, wide}, {scale, from, far}) {
  const {width, height} = picture;
  const {solid, left, top, right, bottom} = solidOf(picture);
  const [dx, dy] = way.map((v) => Math.round(v * wide * Math.min(1.5, scale)));
  const data = new Float32Array(width * height);
  for (let y = top; y < bottom; y++)
    for (let x = left; x < right; x++) {
      const part = solid[y * width + x];
      if (!part) continue;
      const [c, r] = [Math.max(0, Math.min(width - 1, x + dx)), Math.max(0, Math.min(height - 1, y + dy))];
      const near = Math.min(1, Math.max(0, Math.hypot(x - from.x, y - from.y) / far - 0.5) * 2);
      data[y * width + x] = part * (1 - solid[r * width + c]) * near;
    }
  const light = picture.blur(cropped({width, height, data}, {left, top, right, bottom}, 6), 1.5);
  picture.paint(light, tint, {alpha: 0.85 * strong});
}
/** The shadow of a layer that is laid on another picture next. */
export function castShadow(picture, layer, soft) {
  const {solid, ...borders} = solidOf(layer);
  const mask = cropped({...layer, data: solid}, borders, Math.ceil(2 * soft) + 4);
  picture.paint(picture.blur(mask, soft), '#050814', {alpha: 0.5, down: Math.round(soft / 3)});
}

const SHADED = {cloak: 30, head: 22, hat: 22, hair: 16, mantle: 15, fringe: 8}; // how far, in units of a puppet
/** Places on a face that is turned: the side that looks away is narrower. */
const onSide = (s, aside) => 1 - Math.max(0, s * aside) * 0.024;
/** Round glasses on a turned face. */
function glasses(cut, [aside, down]) {
  const lens = (s) => [s * 19.5 * onSide(s, aside) + aside, down - 10, 17.6 * onSide(s, aside)];
  const near = aside > 0 ? -1 : 1;
  const [x0, , r0] = lens(near);
  cut(stroke(xy([x0 + near * (r0 - 1), down - 12, near * 34, down * 0.6 - 14.4]), 2.6), GOLD, {shadow: 3}); // to the ear
  const [[left, y, wide], [right, , narrow]] = [-1, 1].map(lens);
  for (const [x, , r] of [-1, 1].map(lens))
    cut(circle(x, y, r, 16.4) + circle(x, y, r - 2.6, 13.8), GOLD, {holes: true, shadow: 3});
  cut(stroke(xy([left + wide - 1, y - 3, right - narrow + 1, y - 3]), 2.8), GOLD, flat);
}

/** Lids that narrow open eyes from above and below, and tears between them. */
function tearfulLids(cut, {skin, eyes: [wide, tall, slant] = [1.22, 1.22, 0]}, [aside, down]) {
  for (const s of [-1, 1]) {
    const narrow = onSide(s, aside);
    const {x, y, turn, sx, sy} = cut.in({at: [s * 19.5 * narrow + aside, down], turn: -s * slant}).place;
    const place = {x, y, turn, sx: sx * s * 0.6 * wide * narrow, sy: sy * 0.6 * tall};
    const put = (shape, tone, alpha) => cut.picture.fill(shape, tone, {place, alpha});
    put('M-20 4C-17 -14 -1 -20 11 -17C18 -15 22 -8 21 4C12 -7 -9 -10 -20 4Z', blend(skin, '#8a3a4a', 0.06));
    put('M-19 5C-11 -13 12 -12 21 3C20 6 18 6 16.4 4.6C9 -5 -9 -5 -19 5Z', INK);
    put('M-15 4C-9 9 8 8.500 17 3C10 13 -9 13 -15 4Z', '#ffffff', 0.85);
  }
}

/** Draws a part on a picture of its own, as `puppet` does. */
export function drawPart(picture, look, place, pose, face, name) {
  puppet(picture, look, place, pose, face, name);
  const [kind] = name.split('_');
  const {turned = [0, 0], lit} = pose;
  const at = placesOf(look, place, pose);
  const on = ({x, y, turn, scale}) => cutter(picture, {x, y, turn, scale: scale * (look.build?.head ?? 1.52)}, lit);
  if (kind === 'eyes' && pose.isTearful) tearfulLids(on(at.eyes), look, turned);
  if (SHADED[kind])
    shadeAway(picture, lit.way, SHADED[kind] * place.scale, kind === 'head' && !look.beard ? FACE_SHADE : SHADE);
  if (kind === 'fringe' && look.glasses) glasses(on(at.head), turned);
}
