// What is behind people in pictures of stories.
const FARTHER = [0.86, 0.82, 0.92]; // how much of red, green and blue stays
const LIGHTS = [1, 0.95, 0.9];
const SOFT = 4;
/** Makes the ground softer and, except for lights, darker, so that people stand out from it. */
export function setBack(picture) {
  const {width, height, data} = picture;
  const dim = Float32Array.from({length: width * height}, (_, i) => 1 - Math.min(1, data[i * 4 + 1]) ** 2);
  for (let c = 0; c < 3; c++) {
    const plane = Float32Array.from({length: width * height}, (_, i) => Math.min(1, data[i * 4 + c]));
    const soft = picture.blur({x: 0, y: 0, width, height, data: plane}, SOFT).data;
    for (let y = 0, i = 0; y < height; y++)
      for (let x = 0; x < width; x++, i++) {
        const isAtEdge = Math.min(x, y, width - 1 - x, height - 1 - y) < SOFT; // there, the darkness around it is near
        data[i * 4 + c] = (isAtEdge ? plane : soft)[i] * (LIGHTS[c] + dim[i] * (FARTHER[c] - LIGHTS[c]));
      }
  }
}
