// Dark things between the viewer and the people. They are out of focus, so that a picture gets deep.
import {Picture} from '../../lib/draw.mjs';
import {cutter} from '../card_scenes/kit.mjs';

const COARSE = 3; // pixels of the picture for one of the sheet, because nobody sees details there

/** Lays a coarse sheet on the picture. margin: its border that isn't seen */
function layCoarse({width, height, data}, sheet, margin) {
  for (let y = 0; y < height; y++) {
    const v = (y + 0.5) / COARSE - 0.5 + margin;
    const [row, b] = [Math.floor(v), v % 1];
    for (let x = 0; x < width; x++) {
      const u = (x + 0.5) / COARSE - 0.5 + margin;
      const column = Math.floor(u);
      const a = u - column;
      const k = (row * sheet.width + column) * 4;
      const low = k + sheet.width * 4;
      const at = (c) =>
        (sheet.data[k + c] * (1 - a) + sheet.data[k + 4 + c] * a) * (1 - b) +
        (sheet.data[low + c] * (1 - a) + sheet.data[low + 4 + c] * a) * b;
      const rest = 1 - at(3);
      if (rest >= 0.999) continue;
      const to = (y * width + x) * 4;
      for (let c = 0; c < 3; c++) data[to + c] = data[to + c] * rest + at(c);
    }
  }
}

/**
 * Calls draw(cut), and lays what it draws on the picture. The first parameter can be a `cut`, which has these members.
 * soft: how far it is out of focus, in units of the picture
 */
export function near({picture, light, place}, soft, draw) {
  const scale = place.sy / COARSE;
  const margin = Math.ceil(2 * soft * scale) + 1; // otherwise, things would fade at the picture's edge
  const [width, height] = [picture.width, picture.height].map((v) => Math.ceil(v / COARSE) + 2 * margin);
  const sheet = new Picture(width, height);
  draw(cutter(sheet, {x: margin, y: margin, scale}, light));
  const plane = new Float32Array(width * height);
  for (let c = 0; c < 4; c++) {
    for (let i = 0; i < plane.length; i++) plane[i] = sheet.data[i * 4 + c];
    const {data} = sheet.blur({x: 0, y: 0, width, height, data: plane}, soft * scale);
    for (let i = 0; i < plane.length; i++) sheet.data[i * 4 + c] = data[i];
  }
  layCoarse(picture, sheet, margin);
}
