// What stands behind the stage is calm, so that followers stand out.
const GREY = 0.42; // how much of its colour is taken away
const AIR = [0.46, 0.6]; // how bright the evening air is, and how much of it lies before everything
const BLUR = 3; // in pixels

/** Takes some of a picture's colour and contrast, and softens its edges. */
export function calmed(p) {
  const {width, height, data} = p;
  for (let i = 0; i < data.length; i += 4) {
    const bright = 0.213 * data[i] + 0.715 * data[i + 1] + 0.072 * data[i + 2];
    const closer = (AIR[0] * data[i + 3] - bright) * AIR[1]; // colours are multiplied by their alpha
    for (let k = i; k < i + 3; k++) data[k] += (bright - data[k]) * GREY + closer;
  }
  for (let k = 0; k < 4; k++) {
    const channel = new Float32Array(width * height).map((_, i) => data[i * 4 + k]);
    p.blur({width, height, data: channel}, BLUR).data.forEach((v, i) => (data[i * 4 + k] = v));
  }
  return p;
}
