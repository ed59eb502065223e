// The parts of people in stories. They are a puppet's, with what only large faces show, and with shade on the side that
// looks away from the light.
import {puppet} from './puppets.mjs';

/** The parts of a puppet's arms. In stories, `dressedArm` draws whole arms instead. */
export const JOINTED_ARMS = ['free', 'lower', 'palm', 'cards', 'arm', 'fore', 'hand', 'hem'];

// how much of red, green and blue stays
const SHADE = [0.78, 0.66, 0.88];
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

const SHADED = {cloak: 30, mantle: 15}; // how far, in units of a puppet
/** Draws a part of somebody's clothes on a picture of its own, as `puppet` does. */
export function drawPart(picture, look, place, pose, name) {
  puppet(picture, look, place, pose, 'skin_01', name);
  if (SHADED[name]) shadeAway(picture, pose.lit.way, SHADED[name] * place.scale);
}
