// Round bodies in perspective, such as whales. at(u, v) returns a point on such a body: u goes from its front to its end,
// and v around it, both from 0 to 1. Points are [x, y, z] on a screen of 480 x 270. z is 0 on the screen, and positive
// behind it.
const EYE = [240, 135, -420]; // where the viewer is
/** Numbers that each sample keeps until it is painted: u, v and the normal. */
const VALUES = 5;
const SAMPLES = 3; // for each pixel, in both directions

const minus = (a, b) => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];
const cross = (a, b) => [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]];
export const dot = (a, b) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export function unit(a) {
  const long = Math.hypot(a[0], a[1], a[2]) || 1;
  return [a[0] / long, a[1] / long, a[2] / long];
}

/** A place on a smooth curve through rows of numbers. t: from 0 to 1 */
export function along(rows, t) {
  const place = t * (rows.length - 1);
  const i = Math.min(rows.length - 2, Math.max(0, Math.floor(place)));
  const part = place - i;
  const [from, to] = [rows[i], rows[i + 1]];
  const before = rows[i - 1] ?? from.map((v, k) => 2 * v - to[k]);
  const after = rows[i + 2] ?? to.map((v, k) => 2 * v - from[k]);
  return from.map((b, k) => {
    const [a, c, d] = [before[k], to[k], after[k]];
    return b + 0.5 * part * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * b - a - 3 * c + d)));
  });
}

const nearness = (z) => EYE[2] / (EYE[2] - z);
/** Where a point is seen, and how large things are there. */
export const seen = ([x, y, z]) => ({
  at: [EYE[0] + (x - EYE[0]) * nearness(z), EYE[1] + (y - EYE[1]) * nearness(z)],
  size: nearness(z),
});

/**
 * A body around a line. rows: [x, y, z, half its width, height above, height below] as they are seen on the screen;
 * up: the direction from the line to where v is 0
 */
export function tube(rows, up) {
  const line = rows.map(([x, y, z, ...sizes]) => {
    const near = nearness(z);
    return [EYE[0] + (x - EYE[0]) / near, EYE[1] + (y - EYE[1]) / near, z, ...sizes.map((size) => size / near)];
  });
  const ringAt = (u) => {
    const [x, y, z, wide, above, below] = along(line, u);
    const way = unit(minus(along(line, Math.min(1, u + 0.01)), along(line, Math.max(0, u - 0.01))));
    const side = unit(cross(up, way));
    return {u, middle: [x, y, z], wide, above, below, side, high: cross(way, side)};
  };
  let ring = ringAt(0); // kept, because grids ask for all points of a ring in a row
  return (u, v) => {
    if (ring.u !== u) ring = ringAt(u);
    const aside = Math.sin(v * 2 * Math.PI) * ring.wide;
    const cos = Math.cos(v * 2 * Math.PI);
    const high = cos * (cos > 0 ? ring.above : ring.below);
    return ring.middle.map((p, k) => p + ring.side[k] * aside + ring.high[k] * high);
  };
}

/** Rows of corners: where each is in the picture, its depth, and its VALUES. */
function gridOf(at, [long, round], {x, y, sx: scale}) {
  const points = Array.from({length: long + 1}, (_, i) =>
    Array.from({length: round + 1}, (_, j) => at(i / long, j / round)),
  );
  return points.map((row, i) =>
    row.map((point, j) => {
      const onwards = minus(points[Math.min(long, i + 1)][j], points[Math.max(0, i - 1)][j]);
      const around = minus(row[j === round ? 1 : j + 1], row[j === 0 ? round - 1 : j - 1]);
      const [left, top] = seen(point).at;
      const normal = unit(cross(onwards, around));
      return [x + left * scale, y + top * scale, point[2], i / long, j / round, ...normal];
    }),
  );
}

/** Fills a triangle of the grid where nothing nearer is. */
function fillTriangle({left, top, width, height, depth, values}, a, b, c) {
  const [ax, ay, bx, by, cx, cy] = [a, b, c].flatMap(([x, y]) => [x - left, y - top]);
  const area = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax);
  if (Math.abs(area) < 1e-6) return;
  const [right, bottom] = [Math.min(width - 1, Math.max(ax, bx, cx)), Math.min(height - 1, Math.max(ay, by, cy))];
  for (let y = Math.max(0, Math.ceil(Math.min(ay, by, cy))); y <= bottom; y++)
    for (let x = Math.max(0, Math.ceil(Math.min(ax, bx, cx))); x <= right; x++) {
      const ofB = ((x - ax) * (cy - ay) - (y - ay) * (cx - ax)) / area;
      const ofC = ((bx - ax) * (y - ay) - (by - ay) * (x - ax)) / area;
      const ofA = 1 - ofB - ofC;
      if (ofA < -1e-3 || ofB < -1e-3 || ofC < -1e-3) continue;
      const i = y * width + x;
      const z = ofA * a[2] + ofB * b[2] + ofC * c[2];
      if (z >= depth[i]) continue;
      depth[i] = z;
      for (let k = 0; k < VALUES; k++) values[i * VALUES + k] = ofA * a[k + 3] + ofB * b[k + 3] + ofC * c[k + 3];
    }
}

/** The body's samples, with their VALUES. They cover whole pixels of the picture. margin: around the body, in pixels */
function samplesOf(grid, picture, margin) {
  const corners = grid.flat();
  const [xs, ys] = [0, 1].map((k) => corners.map((corner) => corner[k] / SAMPLES));
  const [left, top] = [xs, ys].map((all) => Math.max(0, Math.floor(Math.min(...all)) - margin));
  const width = (Math.min(picture.width, Math.ceil(Math.max(...xs)) + margin) - left) * SAMPLES;
  const height = (Math.min(picture.height, Math.ceil(Math.max(...ys)) + margin) - top) * SAMPLES;
  const depth = new Float32Array(width * height).fill(Infinity);
  const values = new Float32Array(width * height * VALUES);
  const samples = {left: left * SAMPLES, top: top * SAMPLES, width, height, depth, values};
  for (let i = 1; i < grid.length; i++)
    for (let j = 1; j < grid[i].length; j++) {
      fillTriangle(samples, grid[i - 1][j - 1], grid[i][j - 1], grid[i][j]);
      fillTriangle(samples, grid[i - 1][j - 1], grid[i][j], grid[i - 1][j]);
    }
  return samples;
}

/** The colours of the body's pixels, multiplied by alpha. Each is the mean of its samples, so that edges are smooth. */
function colorsOf({width, height, depth, values}, paint) {
  const wide = width / SAMPLES;
  const colors = new Float32Array((wide * height * 4) / SAMPLES);
  const part = 1 / SAMPLES ** 2;
  for (let y = 0, i = 0; y < height; y++)
    for (let x = 0; x < width; x++, i++) {
      if (depth[i] === Infinity) continue;
      const k = i * VALUES;
      const [r, g, b, alpha] = paint(values[k], values[k + 1], [values[k + 2], values[k + 3], values[k + 4]]);
      const to = (Math.floor(y / SAMPLES) * wide + Math.floor(x / SAMPLES)) * 4;
      colors[to] += r * alpha * part;
      colors[to + 1] += g * alpha * part;
      colors[to + 2] += b * alpha * part;
      colors[to + 3] += alpha * part;
    }
  return colors;
}

/**
 * Draws a body. cut: as `cutter` returns it; steps: how fine its grid is; paint(u, v, normal): its colour there,
 * [red, green, blue, alpha]; shadow: how soft the one is that it casts on what is behind it
 */
export function drawSolid(cut, at, steps, paint, {shadow = 0} = {}) {
  const {picture, place} = cut;
  const soft = shadow * place.sx;
  const fine = {x: place.x * SAMPLES, y: place.y * SAMPLES, sx: place.sx * SAMPLES};
  const samples = samplesOf(gridOf(at, steps, fine), picture, 3 + Math.ceil(2 * soft));
  const [x, y, width, height] = ['left', 'top', 'width', 'height'].map((key) => samples[key] / SAMPLES);
  const colors = colorsOf(samples, paint);
  if (soft) {
    const mask = {x, y, width, height, data: Float32Array.from({length: width * height}, (_, i) => colors[i * 4 + 3])};
    picture.paint(picture.blur(mask, soft), '#050814', {alpha: 0.6, down: Math.round(soft / 2)});
  }
  const {data} = picture;
  for (let i = 0; i < colors.length; i += 4) {
    const to = ((y + Math.floor(i / 4 / width)) * picture.width + x + ((i / 4) % width)) * 4;
    for (let c = 0; c < 4; c++) data[to + c] = data[to + c] * (1 - colors[i + 3]) + colors[i + c];
  }
}
