// The light of a lantern on a drawing that is alone on its picture. Edges towards the lantern are warm, and those on the far
// side have the night's violet.

const WARM = [1, 0.8, 0.42];
const NIGHT = [0.5, 0.4, 0.86]; // how much of red, green and blue stays in full shade
const SKY = [0.5, 0.36, 0.95]; // a thin edge on the far side
const STEPS = 8;

/**
 * Changes the picture.
 *   at     the lantern, in pixels
 *   reach  how far its light is seen, in pixels
 *   unit   pixels for each unit of the drawing
 *   shade  how dark the far side gets, up to 1
 */
export function lightFrom({width, height, data}, {at: [lx, ly], reach, unit, shade = 0.8}) {
  const alphas = Float32Array.from({length: width * height}, (_, i) => data[i * 4 + 3]);
  /** How much of the way from x, y is empty: 0 inside the sheet, and nearly 1 beside its edge. */
  const emptiness = (x, y, dx, dy, far) => {
    let sum = 0;
    for (let i = 1; i <= STEPS; i++) {
      const u = Math.round(x + (dx * far * i) / STEPS);
      const v = Math.round(y + (dy * far * i) / STEPS);
      if (u >= 0 && v >= 0 && u < width && v < height) sum += 1 - alphas[v * width + u];
    }
    return sum / STEPS;
  };
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      const alpha = data[k + 3];
      if (!alpha) continue;
      const away = Math.hypot(lx - x, ly - y) || 1;
      const [dx, dy] = [(lx - x) / away, (ly - y) / away];
      const near = Math.max(0, 1 - away / reach);
      const lit = emptiness(x, y, dx, dy, 9 * unit) ** 1.5 * Math.min(1, near * 2.4);
      const turned = emptiness(x, y, -dx, -dy, 46 * unit);
      const dark = shade * Math.min(1, turned * 0.7 + (1 - near) ** 1.5 * 0.72);
      const sky = emptiness(x, y, -dx, -dy, 5 * unit) ** 2 * 0.55 * shade;
      const glow = near ** 1.5 * 0.9;
      for (let c = 0; c < 3; c++) {
        const tone = data[k + c] * (1 - dark * (1 - NIGHT[c]));
        const own = tone + tone * (alpha - tone) * glow * WARM[c]; // colours stay strong
        data[k + c] = own + (alpha - own) * Math.min(1, WARM[c] * lit * 0.85 + SKY[c] * sky);
      }
    }
}
