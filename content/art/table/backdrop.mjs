// What stands behind the stage is calm, so that followers stand out.
const GREY = 0.12; // how much of its colour is taken away
const BLUR = 3; // in pixels

/** Takes some of a picture's colour, and softens its edges. */
export function calmed(p) {
  const {width, height, data} = p;
  for (let i = 0; i < data.length; i += 4) {
    const bright = 0.213 * data[i] + 0.715 * data[i + 1] + 0.072 * data[i + 2];
    for (let k = i; k < i + 3; k++) data[k] += (bright - data[k]) * GREY;
  }
  for (let k = 0; k < 4; k++) {
    const channel = new Float32Array(width * height).map((_, i) => data[i * 4 + k]);
    p.blur({width, height, data: channel}, BLUR).data.forEach((v, i) => (data[i * 4 + k] = v));
  }
  return p;
}
