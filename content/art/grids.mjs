// Light and shade that are computed for squares of several pixels.

/** Blurs a grid of numbers in place, with its border repeated. */
export function soften(grid, width, height, radius) {
  const line = new Float32Array(Math.max(width, height));
  const all = 2 * radius + 1;
  const run = (start, step, count) => {
    for (let i = 0; i < count; i++) line[i] = grid[start + i * step];
    let sum = line[0] * radius;
    for (let i = 0; i <= radius; i++) sum += line[Math.min(count - 1, i)];
    for (let i = 0; i < count; i++) {
      grid[start + i * step] = sum / all;
      sum += line[Math.min(count - 1, i + radius + 1)] - line[Math.max(0, i - radius)];
    }
  };
  for (let pass = 0; pass < 2; pass++) {
    for (let y = 0; y < height; y++) run(y * width, 1, width);
    for (let x = 0; x < width; x++) run(x, width, height);
  }
}

/** Writes the values at height v, between two rows of a grid, into `line`. */
export function rowAt(grid, wide, v, line) {
  const row = Math.floor(v) * wide;
  const t = v - Math.floor(v);
  for (let k = 0; k < wide; k++) line[k] = grid[row + k] * (1 - t) + grid[row + wide + k] * t;
}
