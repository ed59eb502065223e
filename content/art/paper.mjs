// Light on cut paper: it is on the edges that face it. Also folds and strands inside a shape.

/** The part of `inner` that is on `outer`. Both are results of Picture.cover. */
export function within(inner, outer) {
  const {data: own} = inner;
  const {width, height, data: other} = outer;
  const data = new Float32Array(own.length);
  const [left, top] = [inner.x - outer.x, inner.y - outer.y];
  for (let i = 0, y = top; y < top + inner.height; y++)
    for (let x = left; x < left + inner.width; x++, i++)
      if (x >= 0 && y >= 0 && x < width && y < height) data[i] = own[i] * other[y * width + x];
  return {...inner, data};
}

/** The part of `mask` that isn't on `other`. */
export function without(mask, other) {
  const both = within(mask, other);
  return {...mask, data: mask.data.map((part, i) => part - both.data[i])};
}

/** Light along a layer's edges, `wide` pixels from the side [x, y] of the light. */
export function edge(picture, sheet, light, wide, [x, y] = [-0.7, -0.7], alpha = 0.5) {
  const dx = Math.round(x * wide);
  const dy = Math.round(y * wide);
  const {width, height} = sheet;
  const data = new Float32Array(sheet.data.length);
  if (!dx && !dy) return;
  for (let row = 0, i = 0; row < height; row++)
    for (let column = 0; column < width; column++, i++) {
      if (sheet.data[i] <= 0.002) continue;
      const r = row + dy;
      const c = column + dx;
      const isInside = r >= 0 && c >= 0 && r < height && c < width;
      data[i] = sheet.data[i] * (1 - (isInside ? sheet.data[r * width + c] : 0));
    }
  picture.paint(wide > 2.5 ? within(picture.blur({...sheet, data}, 2), sheet) : {...sheet, data}, light, {alpha});
}

/** Draws a picture over another of the same size, where `mask` allows it. Without a mask: everywhere. */
export function lay(picture, sheet, mask) {
  const {data, width} = picture;
  const {data: over} = sheet;
  const from = mask ?? {x: 0, y: 0, width, height: picture.height};
  const right = from.x + from.width;
  for (let y = from.y, i = 0; y < from.y + from.height; y++)
    for (let x = from.x, k = (y * width + x) * 4; x < right; x++, i++, k += 4) {
      const part = mask ? mask.data[i] : 1;
      const rest = 1 - over[k + 3] * part;
      if (part <= 0 || rest === 1) continue;
      for (let c = k; c < k + 4; c++) data[c] = data[c] * rest + over[c] * part;
    }
  return picture;
}

/**
 * Draws a small picture on another, with its middle at x, y, turned and with a shadow. Its edge must be transparent.
 * sheet.room: how far the shadow's edges are inside the sheet.
 */
export function stamp(picture, sheet, {x, y, scale = 1, turn = 0, shadow = 14, alpha = 1}) {
  const {width: w, height: h} = sheet;
  const cos = Math.cos(turn) / scale;
  const sin = Math.sin(turn) / scale;
  const reach = (Math.hypot(w, h) * scale) / 2 + 2;
  const left = Math.max(0, Math.floor(x - reach));
  const top = Math.max(0, Math.floor(y - reach));
  const right = Math.min(picture.width, Math.ceil(x + reach));
  const bottom = Math.min(picture.height, Math.ceil(y + reach));
  if (shadow) {
    const [dx, dy] = sheet.room ?? [6, 6];
    picture.fill(`M${-w / 2 + dx} ${-h / 2 + dy}H${w / 2 - dx}V${h / 2 - dy}H${-w / 2 + dx}Z`, '#05081400', {
      place: {x, y, scale, turn},
      shadow,
    });
  }
  for (let py = top; py < bottom; py++)
    for (let px = left; px < right; px++) {
      const dx = px + 0.5 - x;
      const dy = py + 0.5 - y;
      const u = dx * cos + dy * sin + w / 2 - 0.5;
      const v = dy * cos - dx * sin + h / 2 - 0.5;
      const c = Math.floor(u);
      const r = Math.floor(v);
      if (c < 0 || r < 0 || c + 1 >= w || r + 1 >= h) continue;
      const a = u - c;
      const b = v - r;
      const k = (r * w + c) * 4;
      const to = (py * picture.width + px) * 4;
      const s = sheet.data;
      const at = (i) =>
        ((s[k + i] * (1 - a) + s[k + 4 + i] * a) * (1 - b) +
          (s[k + w * 4 + i] * (1 - a) + s[k + w * 4 + 4 + i] * a) * b) *
        alpha;
      const rest = 1 - at(3);
      if (rest === 1) continue;
      for (let i = 0; i < 4; i++) picture.data[to + i] = picture.data[to + i] * rest + at(i);
    }
  return picture;
}

/** Removes everything outside a path, which must reach all edges of the picture. */
export function cutOut(p, path) {
  p.cover(path).data.forEach((part, i) => {
    for (let c = 0; c < 4; c++) p.data[i * 4 + c] *= part;
  });
  return p;
}

// Mirrors, moves, turns and scales paths that only use the commands M, L, C and Z.
const PLACE = /(-?[\d.]+) (-?[\d.]+)/g;
export const mirror = (path) => path.replace(PLACE, (_, x, y) => `${-x} ${y}`);
export function moved(path, x, y, turn = 0, size = 1) {
  const cos = Math.cos(turn) * size;
  const sin = Math.sin(turn) * size;
  return path.replace(
    PLACE,
    (_, u, v) => `${(x + u * cos - v * sin).toFixed(1)} ${(y + u * sin + v * cos).toFixed(1)}`,
  );
}
