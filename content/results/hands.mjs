// The hand of a leader that holds a card or a medal by its edge: the fingers are in front, and the thumb is behind.
import {within} from '../art/paper.mjs';
import {ribbon} from '../art/ribbons.mjs';
import {blend, xy} from '../lib/draw.mjs';

const flat = {shadow: 0};

/** Light and shade of one sheet. They end at its edge. */
function formOf({picture, place}, sheet) {
  const mask = picture.cover(sheet, place);
  const scale = Math.abs(place.sy);
  return (shape, tone, alpha, blur) => {
    const edge = Math.max(1, blur * scale);
    const soft = picture.blur(picture.cover(shape, place, 2 * edge), edge);
    picture.paint(within(soft, mask), tone, {isFlat: true, alpha});
  };
}

/** The line above 0, 0 where the edge of the held thing is. The fingers reach over it, and the thumb ends there. */
const EDGE = -12;
// x at the knuckle and at the tip, where the tip is, and the width, from the little finger to the index finger
const FINGERS = [
  [-17, -21, -33, 11],
  [-6, -8, -41, 12.4],
  [6, 6, -42, 12.6],
  [17, 19, -36, 12],
];
export function holdEdge(own, {skin}, hasThumb = true) {
  const shade = blend(skin, '#8a1c34', 0.56);
  const light = blend(skin, '#fff4e0', 0.7);
  const {picture} = own;
  const {depth} = picture;
  picture.depth = depth * 0.2; // fingers are thin, so they would get dark at one end
  const thumb = `M16 20C28 12 33 -4 33 ${EDGE - 6}L46 ${EDGE - 8}C49 0 42 22 22 32Z`;
  if (hasThumb) {
    own(thumb, skin, {shadow: 4});
    formOf(own, thumb)(`M20 ${EDGE - 26}H60V${EDGE - 2}L20 ${EDGE + 3}Z`, shade, 0.7, 3); // below the edge
  }
  const back = 'M-24 -12C-27 4 -22 20 -15 32H17C25 20 27 4 24 -12C12 -20 -12 -20 -24 -12Z';
  own(back, skin, {shadow: 5});
  const on = formOf(own, back);
  on('M-40 24H40V50H-40Z', shade, 0.5, 6);
  on('M-34 -20H-18C-20 0 -16 20 -10 40H-34Z', shade, 0.4, 5);
  on('M-6 -4C4 -8 16 -4 16 8C10 16 -6 12 -6 -4Z', light, 0.4, 5);
  for (const [x, tipX, tip, wide] of FINGERS) {
    const way = xy([x, -4, (x + tipX) / 2 + (tipX > 0 ? 1 : -1), (tip - 4) / 2, tipX, tip]);
    const sheet = ribbon(way, wide, wide * 1.06, wide * 0.84);
    own(sheet, skin, {shadow: 3});
    const form = formOf(own, sheet);
    const beside = (by) => way.map(([u, v]) => [u + by * wide, v]);
    form(ribbon(beside(-0.5), wide * 0.4, wide * 0.5, wide * 0.3), shade, 0.6, 1.8);
    form(ribbon(beside(0.16), wide * 0.2, wide * 0.4, wide * 0.2), light, 0.6, 1.8);
    const fold = (tip - 6) / 2;
    own(ribbon(xy([x - 3, fold, x, fold - 1.4, x + 3, fold]), 0.4, 1.2, 0.4), shade, {alpha: 0.6, ...flat});
    own(ribbon(xy([tipX, tip + 4, tipX, tip - 1]), 6, 6.4), blend(skin, '#ff9e98', 0.5), flat);
    own(ribbon(xy([tipX + 1, tip + 1, tipX + 1, tip - 1.4]), 1.4, 1.6), '#fff6f0', {alpha: 0.8, ...flat});
  }
  picture.depth = depth;
}
