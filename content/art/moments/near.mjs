// Dark things between the viewer and the people. They are out of focus, so that a picture gets deep.
import {Picture} from '../../lib/draw.mjs';
import {cutter} from '../card_scenes/kit.mjs';
import {lay} from '../paper.mjs';

/**
 * Calls draw(cut), and lays what it draws on the picture. The first parameter can be a `cut`, which has both members.
 * soft: how far it is out of focus, in pixels
 */
export function near({picture, light}, soft, draw) {
  const {width, height} = picture;
  const margin = 2 * soft; // otherwise, things would fade at the picture's edge
  const sheet = new Picture(width + 2 * margin, height + 2 * margin);
  draw(cutter(sheet, {x: margin, y: margin, scale: 1}, light));
  for (let c = 0; c < 4; c++) {
    const plane = Float32Array.from({length: sheet.width * sheet.height}, (_, i) => sheet.data[i * 4 + c]);
    const blurred = sheet.blur({x: 0, y: 0, width: sheet.width, height: sheet.height, data: plane}, soft).data;
    blurred.forEach((value, i) => (sheet.data[i * 4 + c] = value));
  }
  lay(picture, sheet.part(margin, margin, width, height));
}
