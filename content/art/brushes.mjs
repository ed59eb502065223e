// What one needs to paint sheets of cut paper. `own` is a cut function, see kit.mjs of card_scenes.
import {Picture, xy} from '../lib/draw.mjs';
import {ribbon} from './ribbons.mjs';

const PUPPETS = 2.2; // `own` has finer units than puppets, for which the strands of hair are made
/**
 * On a Canvas (paint.mjs), what is cut next looks like this material: skin, hair, beard, sleeve, glow or paper. Without
 * one, it is flat. Other pictures have only one material, so nothing changes there.
 */
export const of = ({picture, place}, material) =>
  picture.prepare?.({material, light: picture.light, place: {...place, scale: place.scale * PUPPETS}});

/** Paints a soft shape on what is there, and nothing beside it. place: as in `cover`; soft: in the place's units */
export function touch(picture, shape, tone, place, soft, alpha) {
  const radius = soft * place.scale;
  const mask = picture.blur(picture.cover(shape, place, 2 * radius), radius);
  const {data, width} = picture;
  for (let y = 0, i = 0; y < mask.height; y++)
    for (let x = 0; x < mask.width; x++, i++) mask.data[i] *= data[((mask.y + y) * width + mask.x + x) * 4 + 3];
  // The picture's own `paint` would take the shape for a further sheet, and shade it.
  Picture.prototype.paint.call(picture, mask, tone, {alpha});
}
/** Paints soft shapes on a sheet. */
export const brush =
  ({picture, place}) =>
  (shape, tone, soft, alpha) =>
    touch(picture, shape, tone, place, soft, alpha);
/** A line through points, with its widths there. */
export const line = (numbers, ...widths) => ribbon(xy(numbers), ...widths);
