// What one needs to paint sheets on a Canvas (paint.mjs). `own` is a cut function, see kit.mjs of card_scenes.
import {xy} from '../lib/draw.mjs';
import {ribbon} from './ribbons.mjs';

const PUPPETS = 2.2; // `own` has finer units than puppets, for which the strands of hair are made
/** What is cut next looks like this material: skin, hair, beard, sleeve, glow or paper. Without one, it is flat. */
export const of = (own, material) => {
  const {picture, place} = own;
  picture.prepare({material, light: picture.light, place: {...place, scale: place.scale * PUPPETS}});
};
/** Paints soft shapes on a sheet. */
export const brush = (own) => (shape, tone, soft, alpha) => own.picture.touch(shape, tone, own.place, soft, alpha);
/** A line through points, with its widths there. */
export const line = (numbers, ...widths) => ribbon(xy(numbers), ...widths);
