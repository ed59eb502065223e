// What is behind people in pictures of stories.
const FARTHER = [0.86, 0.82, 0.92]; // how much of red, green and blue stays
const LIGHTS = [1, 0.95, 0.9];
const SOFT = 4;
/**
 * Makes the ground softer and, except for lights, darker, so that people stand out from it. staysSharp: it only
 * gets darker, because it has small things to see
 */
export function setBack(picture, {staysSharp} = {}) {
  const {width, height, data} = picture;
  const dim = new Float32Array(width * height);
  for (let i = 0; i < dim.length; i++) dim[i] = 1 - Math.min(1, data[i * 4 + 1]) ** 2;
  const plane = new Float32Array(width * height);
  for (let c = 0; c < 3; c++) {
    for (let i = 0; i < plane.length; i++) plane[i] = Math.min(1, data[i * 4 + c]);
    const soft = staysSharp ? plane : picture.blur({x: 0, y: 0, width, height, data: plane}, SOFT).data;
    const [light, less] = [LIGHTS[c], FARTHER[c] - LIGHTS[c]];
    for (let y = 0, i = 0; y < height; y++) {
      const isEdge = y < SOFT || y >= height - SOFT; // there, the darkness around it is near
      for (let x = 0; x < width; x++, i++) {
        const isSharp = isEdge || x < SOFT || x >= width - SOFT;
        data[i * 4 + c] = (isSharp ? plane[i] : soft[i]) * (light + dim[i] * less);
      }
    }
  }
}
