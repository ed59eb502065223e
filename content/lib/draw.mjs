// Draws pictures: filled shapes with smooth edges, gradients, glows and soft shadows.
import {deflateSync} from 'node:zlib';

const colors = new Map();
/** '#rrggbb' or '#rrggbbaa' as four numbers from 0 to 1. */
export function color(text) {
  let c = colors.get(text);
  if (!c) {
    const n = text
      .slice(1)
      .match(/../g)
      .map((h) => parseInt(h, 16) / 255);
    colors.set(text, (c = [n[0], n[1], n[2], n[3] ?? 1]));
  }
  return c;
}
export const mix = (a, b, t) => [
  a[0] + (b[0] - a[0]) * t,
  a[1] + (b[1] - a[1]) * t,
  a[2] + (b[2] - a[2]) * t,
  a[3] + (b[3] - a[3]) * t,
];
export const hex = (c) =>
  '#' +
  c
    .map((v) =>
      Math.round(Math.max(0, Math.min(1, v)) * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('');
export const blend = (a, b, t) => hex(mix(color(a), color(b), t));

/** Random numbers from 0 to 1 that are the same on every run. */
export function random(seed) {
  let a = seed >>> 0 || 1;
  return () => {
    a = (a + 0x6d2b79f5) | 0;
    let t = Math.imul(a ^ (a >>> 15), 1 | a);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

/** Smooth noise from 0 to 1. */
export function noise2(seed) {
  const hash = (x, y) => {
    let h = Math.imul(x, 374761393) + Math.imul(y, 668265263) + Math.imul(seed, 1274126177);
    h = Math.imul(h ^ (h >>> 13), 1274126177);
    return ((h ^ (h >>> 16)) >>> 0) / 4294967296;
  };
  const at = (x, y) => {
    const xi = Math.floor(x);
    const yi = Math.floor(y);
    const u = (x - xi) ** 2 * (3 - 2 * (x - xi));
    const v = (y - yi) ** 2 * (3 - 2 * (y - yi));
    const a = hash(xi, yi);
    const b = hash(xi + 1, yi);
    const c = hash(xi, yi + 1);
    const d = hash(xi + 1, yi + 1);
    return a + (b - a) * u + (c - a + (a - b - c + d) * u) * v;
  };
  return (x, y, octaves = 4) => {
    let sum = 0;
    let weight = 0.5;
    let total = 0;
    for (let i = 0; i < octaves; i++, weight /= 2, x *= 2, y *= 2) {
      sum += at(x, y) * weight;
      total += weight;
    }
    return sum / total;
  };
}

/** A vertical gradient. */
export const down = (from, to, ...colors) => ({
  from: [0, from],
  to: [0, to],
  stops: colors.map((c, i) => [i / (colors.length - 1), c]),
});

/** Returns the points of a flat list of coordinates: xy([1, 2, 3, 4]) is [[1, 2], [3, 4]]. */
export function xy(numbers) {
  return Array.from({length: numbers.length / 2}, (_, i) => [numbers[2 * i], numbers[2 * i + 1]]);
}

// Shapes are SVG paths with the commands M L H V C Q Z, absolute or relative.
export const circle = (x, y, r, ry = r) => {
  const k = 0.5523;
  return (
    `M${x + r} ${y}C${x + r} ${y + ry * k} ${x + r * k} ${y + ry} ${x} ${y + ry}` +
    `C${x - r * k} ${y + ry} ${x - r} ${y + ry * k} ${x - r} ${y}` +
    `C${x - r} ${y - ry * k} ${x - r * k} ${y - ry} ${x} ${y - ry}` +
    `C${x + r * k} ${y - ry} ${x + r} ${y - ry * k} ${x + r} ${y}Z`
  );
};
export const rect = (x, y, w, h, r = 0) =>
  r
    ? `M${x + r} ${y}H${x + w - r}Q${x + w} ${y} ${x + w} ${y + r}V${y + h - r}` +
      `Q${x + w} ${y + h} ${x + w - r} ${y + h}H${x + r}Q${x} ${y + h} ${x} ${y + h - r}` +
      `V${y + r}Q${x} ${y} ${x + r} ${y}Z`
    : `M${x} ${y}H${x + w}V${y + h}H${x}Z`;
export const polygon = (points) => 'M' + points.map((p) => p.join(' ')).join('L') + 'Z';
export const star = (x, y, r, inner, n, turn = -Math.PI / 2) =>
  polygon(
    Array.from({length: n * 2}, (_, i) => {
      const a = turn + (i * Math.PI) / n;
      const d = i % 2 ? inner : r;
      return [x + Math.cos(a) * d, y + Math.sin(a) * d];
    }),
  );
/** A ring. Its hole runs in the opposite direction. */
export const ring = (x, y, r, inner) =>
  circle(x, y, r) +
  `M${x + inner} ${y}` +
  (() => {
    const k = inner * 0.5523;
    return (
      `C${x + inner} ${y - k} ${x + k} ${y - inner} ${x} ${y - inner}` +
      `C${x - k} ${y - inner} ${x - inner} ${y - k} ${x - inner} ${y}` +
      `C${x - inner} ${y + k} ${x - k} ${y + inner} ${x} ${y + inner}` +
      `C${x + k} ${y + inner} ${x + inner} ${y + k} ${x + inner} ${y}Z`
    );
  })();
/** A line of this width through the points. */
export const stroke = (points, width) =>
  points
    .slice(1)
    .map((b, i) => {
      const a = points[i];
      const dx = b[0] - a[0];
      const dy = b[1] - a[1];
      const d = Math.hypot(dx, dy) || 1;
      const ox = ((-dy / d) * width) / 2;
      const oy = ((dx / d) * width) / 2;
      return (
        polygon(xy([a[0] + ox, a[1] + oy, a[0] - ox, a[1] - oy, b[0] - ox, b[1] - oy, b[0] + ox, b[1] + oy])) +
        circle(b[0], b[1], width / 2)
      );
    })
    .join('') + circle(points[0][0], points[0][1], width / 2);

const STEPS = 14; // lines that stand for a curve
/** Draws a cubic or quadratic curve as lines: to(x, y). p: its other points, as in a path. */
function curve(to, ax, ay, p) {
  const [x1, y1, x2, y2, x3, y3] =
    p.length === 6
      ? p
      : [
          ax + ((p[0] - ax) * 2) / 3,
          ay + ((p[1] - ay) * 2) / 3,
          p[2] + ((p[0] - p[2]) * 2) / 3,
          p[3] + ((p[1] - p[3]) * 2) / 3,
          p[2],
          p[3],
        ];
  for (let s = 1; s <= STEPS; s++) {
    const t = s / STEPS;
    const u = 1 - t;
    to(
      u * u * u * ax + 3 * u * u * t * x1 + 3 * u * t * t * x2 + t * t * t * x3,
      u * u * u * ay + 3 * u * u * t * y1 + 3 * u * t * t * y2 + t * t * t * y3,
    );
  }
}
/** A path as lines, with four numbers for each: from x, y to x, y. */
function flatten(path, {x = 0, y = 0, scale = 1, sx = scale, sy = scale, turn = 0} = {}) {
  const cos = Math.cos(turn);
  const sin = Math.sin(turn);
  const lines = [];
  let cx = 0;
  let cy = 0;
  let startX = 0;
  let startY = 0;
  const to = (nx, ny) => {
    lines.push(
      x + cx * sx * cos - cy * sy * sin,
      y + cx * sx * sin + cy * sy * cos,
      x + nx * sx * cos - ny * sy * sin,
      y + nx * sx * sin + ny * sy * cos,
    );
    cx = nx;
    cy = ny;
  };
  for (const [, command, rest] of path.matchAll(/([MLHVCQZ])([^MLHVCQZ]*)/gi)) {
    const n = (rest.match(/-?\d*\.?\d+(?:e-?\d+)?/g) ?? []).map(Number);
    const small = command > 'Z';
    const X = (v) => (small ? cx + v : v);
    const Y = (v) => (small ? cy + v : v);
    switch (command.toUpperCase()) {
      case 'M':
        if (cx !== startX || cy !== startY) to(startX, startY);
        [cx, cy] = [X(n[0]), Y(n[1])];
        [startX, startY] = [cx, cy];
        for (let i = 2; i < n.length; i += 2) to(X(n[i]), Y(n[i + 1]));
        break;
      case 'L':
        for (let i = 0; i < n.length; i += 2) to(X(n[i]), Y(n[i + 1]));
        break;
      case 'H':
        for (const v of n) to(X(v), cy);
        break;
      case 'V':
        for (const v of n) to(cx, Y(v));
        break;
      case 'C':
      case 'Q': {
        const step = command.toUpperCase() === 'C' ? 6 : 4;
        for (let i = 0; i < n.length; i += step) {
          const [ax, ay] = [cx, cy];
          const points = n.slice(i, i + step).map((v, k) => (small ? v + (k % 2 ? ay : ax) : v));
          curve(to, ax, ay, points);
        }
        break;
      }
      case 'Z':
        to(startX, startY);
        break;
    }
  }
  if (cx !== startX || cy !== startY) to(startX, startY);
  return lines;
}

function boundsOf(lines) {
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  for (let i = 0; i < lines.length; i += 4) {
    const x = lines[i];
    const y = lines[i + 1];
    if (x < left) left = x;
    if (x > right) right = x;
    if (y < top) top = y;
    if (y > bottom) bottom = y;
  }
  return [left, top, right, bottom];
}

/** The cover of all pixels. changes: how much it differs from the pixel to the left, with one more for each row. */
function coverFrom(changes, width, height, hasHoles) {
  const data = new Float32Array(width * height);
  for (let y = 0; y < height; y++) {
    for (let x = 0, sum = 0; x < width; x++) {
      sum += changes[y * (width + 1) + x];
      const depth = Math.abs(sum);
      data[y * width + x] = hasHoles ? 1 - Math.abs(1 - (depth % 2)) : depth < 1 ? depth : 1;
    }
  }
  return data;
}

const byte = (v) => (v <= 0 ? 0 : v >= 1 ? 255 : Math.round(v * 255));

export class Picture {
  constructor(width, height, background) {
    this.width = width;
    this.height = height;
    this.data = new Float32Array(width * height * 4); // premultiplied colour, and alpha
    if (background) this.fill(rect(0, 0, width, height), background);
  }

  /**
   * How much of each pixel a path covers, from 0 to 1. The result only has the part of the picture with the path and a
   * `margin` around it. With place.holes, a shape inside another cuts a hole.
   */
  cover(path, place, margin = 0) {
    const lines = flatten(path, place);
    const [left, top, right, bottom] = boundsOf(lines);
    const x0 = Math.max(0, Math.floor(left - margin));
    const y0 = Math.max(0, Math.floor(top - margin));
    const width = Math.min(this.width, Math.ceil(right + margin) + 1) - x0;
    const height = Math.min(this.height, Math.ceil(bottom + margin) + 1) - y0;
    if (!(width > 0 && height > 0)) return {x: 0, y: 0, width: 0, height: 0, data: new Float32Array(0)};
    const stride = width + 1;
    const changes = new Float32Array(stride * height + 2);
    for (let i = 0; i < lines.length; i += 4) {
      const way = lines[i + 1] < lines[i + 3] ? 1 : -1;
      const start = way > 0 ? i : i + 2;
      const end = way > 0 ? i + 2 : i;
      const sx = lines[start] - x0;
      const sy = lines[start + 1] - y0;
      const ex = lines[end] - x0;
      const ey = lines[end + 1] - y0;
      if (sy === ey) continue;
      const slope = (ex - sx) / (ey - sy);
      for (let y = Math.max(0, Math.floor(sy)); y < Math.min(height, Math.ceil(ey)); y++) {
        const from = Math.max(y, sy);
        const to = Math.min(y + 1, ey);
        const dy = (to - from) * way;
        let near = sx + (from - sy) * slope;
        let far = sx + (to - sy) * slope;
        if (near > far) [near, far] = [far, near];
        near = Math.max(0, Math.min(width, near));
        far = Math.max(0, Math.min(width, far));
        const first = Math.floor(near);
        const last = Math.floor(far);
        const row = y * stride;
        if (first === last) {
          const middle = (near + far) / 2 - first;
          changes[row + first] += dy * (1 - middle);
          changes[row + first + 1] += dy * middle;
        } else {
          const step = dy / (far - near);
          let before = 0;
          for (let x = first; x <= last; x++) {
            const a = Math.max(near, x);
            const b = Math.min(far, x + 1);
            const part = (b - a) * step;
            const inside = (x + 1 - (a + b) / 2) * part;
            changes[row + x] += inside + before;
            before = part - inside;
          }
          changes[row + last + 1] += before;
        }
      }
    }
    return {x: x0, y: y0, width, height, data: coverFrom(changes, width, height, Boolean(place?.holes))};
  }

  /** Joins several shapes. */
  union(masks) {
    const data = new Float32Array(this.width * this.height);
    for (const m of masks) {
      for (let i = 0; i < m.data.length; i++) {
        const k = (m.y + ((i / m.width) | 0)) * this.width + m.x + (i % m.width);
        data[k] = Math.max(data[k], m.data[i]);
      }
    }
    return {x: 0, y: 0, width: this.width, height: this.height, data};
  }

  blur(mask, radius) {
    const {width, height} = mask;
    const r = Math.max(1, Math.round(radius / 2));
    const all = 2 * r + 1;
    const size = width * height;
    let from = mask.data;
    let to = new Float32Array(size);
    const sums = new Float64Array(width);
    for (let pass = 0; pass < 4; pass++) {
      if (pass % 2 === 0) {
        for (let start = 0; start < size; start += width) {
          let sum = 0;
          for (let i = -r; i < width; i++) {
            if (i + r < width) sum += from[start + i + r];
            if (i - r - 1 >= 0) sum -= from[start + i - r - 1];
            if (i >= 0) to[start + i] = sum / all;
          }
        }
      } else {
        // row by row, because memory is read faster that way than column by column
        sums.fill(0);
        for (let y = -r; y < height; y++) {
          const below = (y + r) * width;
          const above = (y - r - 1) * width;
          if (below < size) for (let x = 0; x < width; x++) sums[x] += from[below + x];
          if (above >= 0) for (let x = 0; x < width; x++) sums[x] -= from[above + x];
          if (y >= 0) for (let x = 0; x < width; x++) to[y * width + x] = sums[x] / all;
        }
      }
      [from, to] = [to, pass === 0 ? new Float32Array(size) : from];
    }
    return {...mask, data: from};
  }

  /**
   * paint: a colour, {from, to, stops} or {center, radius, stops}, where stops are [[place, colour]…]. add: adds light.
   */
  paint(mask, paint, {alpha = 1, add = false, down = 0} = {}) {
    const {data, width} = this;
    const {x: left, data: cover} = mask;
    const right = left + mask.width;
    const bottom = Math.min(this.height, mask.y + down + mask.height);
    const at = shade(paint);
    const isLevel = typeof paint === 'string' || (paint.from && paint.from[0] === paint.to[0]); // one tone in each row
    for (let i = 0, y = mask.y + down; y < bottom; y++) {
      const level = isLevel && at(left, y);
      for (let x = left, k = (y * width + left) * 4; x < right; x++, i++, k += 4) {
        const part = cover[i];
        if (part <= 0.002) continue;
        const tone = level || at(x, y);
        const a = part * tone[3] * alpha;
        const keep = add ? 1 : 1 - a;
        data[k] = data[k] * keep + tone[0] * a;
        data[k + 1] = data[k + 1] * keep + tone[1] * a;
        data[k + 2] = data[k + 2] * keep + tone[2] * a;
        data[k + 3] = data[k + 3] * (1 - a) + a;
      }
    }
    return this;
  }

  fill(path, paint, {place, alpha, add, shadow = 0, glow = 0, glowColor} = {}) {
    const mask = this.cover(path, place, 2 * Math.max(shadow, glow));
    if (shadow) this.paint(this.blur(mask, shadow), '#050814', {alpha: 0.55, down: Math.round(shadow / 3)});
    if (glow) this.paint(this.blur(mask, glow), glowColor ?? paint, {add: true, alpha: 0.9});
    return this.paint(mask, paint, {alpha, add});
  }

  /**
   * Colours every pixel: at(x, y) returns [r, g, b, a]. Don't spread a typed array into that: its numbers are stored in
   * another way than usual, and a worker that has seen this paints all its later pictures more slowly.
   */
  each(at, options) {
    return this.paint(
      {x: 0, y: 0, width: this.width, height: this.height, data: new Float32Array(this.width * this.height).fill(1)},
      at,
      options,
    );
  }

  part(x, y, width, height) {
    const out = new Picture(width, height);
    for (let r = 0; r < height; r++)
      out.data.set(
        this.data.subarray(((y + r) * this.width + x) * 4, ((y + r) * this.width + x + width) * 4),
        r * width * 4,
      );
    return out;
  }

  /** What was drawn, without the empty edges, and its position. Null if the picture is empty. */
  drawn() {
    const {width, height, data} = this;
    let [left, top, right, bottom] = [width, height, -1, -1];
    for (let i = 3, n = 0; i < data.length; i += 4, n++) {
      if (data[i] < 0.004) continue;
      const x = n % width;
      const y = (n / width) | 0;
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = Math.max(bottom, y);
    }
    return right < 0 ? null : {picture: this.part(left, top, right - left + 1, bottom - top + 1), left, top};
  }

  half() {
    const out = new Picture(this.width >> 1, this.height >> 1);
    const row = this.width * 4;
    for (let i = 0; i < out.data.length; i++) {
      const pixel = i >> 2;
      const k = ((pixel / out.width) | 0) * 2 * row + (pixel % out.width) * 8 + (i & 3);
      out.data[i] = (this.data[k] + this.data[k + 4] + this.data[k + row] + this.data[k + row + 4]) / 4;
    }
    return out;
  }
  put(other, x, y) {
    for (let r = 0; r < other.height; r++)
      this.data.set(
        other.data.subarray(r * other.width * 4, (r + 1) * other.width * 4),
        ((y + r) * this.width + x) * 4,
      );
    return this;
  }

  isOpaque() {
    for (let k = 3; k < this.data.length; k += 4) if (byte(this.data[k]) < 255) return false;
    return true;
  }

  png() {
    const {width, height, data} = this;
    const isOpaque = this.isOpaque();
    // Transparent pictures use half as many tones. Nobody sees the difference, and it saves an eighth of the space.
    const tone = (v) => (isOpaque || v <= 0 || v >= 1 ? byte(v) : Math.round(v * 127) * 2 + (v > 0.5 ? 1 : 0));
    const size = isOpaque ? 3 : 4;
    const row = width * size;
    const raw = Buffer.alloc((row + 1) * height);
    // Each row is stored as differences from the previous pixels or from the row above, whichever are smaller.
    let now = Buffer.alloc(row);
    let above = Buffer.alloc(row);
    for (let y = 0; y < height; y++) {
      for (let k = y * width * 4, end = k + width * 4, at = 0; k < end; k += 4, at += size) {
        const a = data[k + 3];
        const isSeen = a > 0.001;
        now[at] = isSeen ? tone(data[k] / a) : 0;
        now[at + 1] = isSeen ? tone(data[k + 1] / a) : 0;
        now[at + 2] = isSeen ? tone(data[k + 2] / a) : 0;
        if (!isOpaque) now[at + 3] = isSeen ? byte(a) : 0;
      }
      let before = 0;
      let over = 0;
      for (let i = 0; i < row; i++) {
        before += Math.abs(((now[i] - (i < size ? 0 : now[i - size])) << 24) >> 24);
        over += Math.abs(((now[i] - above[i]) << 24) >> 24);
      }
      const start = y * (row + 1);
      const isAbove = over < before;
      raw[start] = isAbove ? 2 : 1;
      for (let i = 0; i < row; i++) raw[start + 1 + i] = now[i] - (isAbove ? above[i] : i < size ? 0 : now[i - size]);
      [now, above] = [above, now];
    }
    const chunk = (name, body) => {
      const out = Buffer.alloc(body.length + 12);
      out.writeUInt32BE(body.length);
      out.write(name, 4);
      body.copy(out, 8);
      out.writeUInt32BE(crc(out.subarray(4, body.length + 8)), body.length + 8);
      return out;
    };
    const head = Buffer.alloc(13);
    head.writeUInt32BE(width);
    head.writeUInt32BE(height, 4);
    head.set([8, isOpaque ? 2 : 6, 0, 0, 0], 8);
    return Buffer.concat([
      Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
      chunk('IHDR', head),
      chunk('IDAT', deflateSync(raw, {level: 7, memLevel: 9})), // 9 saves 4 % of the space, but takes five times as long
      chunk('IEND', Buffer.alloc(0)),
    ]);
  }
}

function shade(paint) {
  if (typeof paint === 'function') return paint;
  if (typeof paint === 'string') {
    const c = color(paint);
    return () => c;
  }
  const stops = paint.stops.map(([at, c]) => [at, color(c)]);
  const pick = (t) => {
    for (let i = 1; i < stops.length; i++) {
      if (t < stops[i][0])
        return t <= stops[i - 1][0]
          ? stops[i - 1][1]
          : mix(stops[i - 1][1], stops[i][1], (t - stops[i - 1][0]) / (stops[i][0] - stops[i - 1][0]));
    }
    return stops.at(-1)[1];
  };
  const steps = Array.from({length: 513}, (_, i) => pick(i / 512));
  const quick = (t) => steps[Math.max(0, Math.min(512, Math.round(t * 512)))];
  if (paint.center) {
    const [x, y] = paint.center;
    return (px, py) => quick(Math.sqrt((px - x) ** 2 + (py - y) ** 2) / paint.radius); // Math.hypot is slow
  }
  const [[ax, ay], [bx, by]] = [paint.from, paint.to];
  const dx = bx - ax;
  const dy = by - ay;
  const d = dx * dx + dy * dy;
  return (px, py) => quick(((px - ax) * dx + (py - ay) * dy) / d);
}

const table = Array.from({length: 256}, (_, n) => {
  for (let k = 0; k < 8; k++) n = n & 1 ? 0xedb88320 ^ (n >>> 1) : n >>> 1;
  return n >>> 0;
});
function crc(bytes) {
  let c = 0xffffffff;
  for (const b of bytes) c = table[(c ^ b) & 255] ^ (c >>> 8);
  return (c ^ 0xffffffff) >>> 0;
}
