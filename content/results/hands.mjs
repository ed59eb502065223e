// The hand of a leader that holds a card or a medal by its edge: the thumb is in front, and the fingers are behind.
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

/** The line above 0, 0 where the edge of the held thing is. The fingers vanish behind it, and the thumb reaches over it. */
const EDGE = -12;
const toneOf = (skin) => ({shade: blend(skin, '#8a1c34', 0.56), light: blend(skin, '#fff4e0', 0.7)});
/** Draws thin things, which would otherwise get dark at one end. */
function thin({picture}, draw) {
  const {depth} = picture;
  picture.depth = depth * 0.2;
  draw();
  picture.depth = depth;
}

/** The palm and the fingers up to the edge. more: how much farther the fingers go, where the held thing covers them */
export const holdBehind = (own, {skin}, more = 0) =>
  thin(own, () => {
    const {shade, light} = toneOf(skin);
    const top = EDGE - more;
    // from the little finger to the index finger
    for (const [x, tip] of xy([-19, -21, -6.5, -7.5, 6, 6, 18, 19])) {
      const finger = `M${x - 6.4} 6L${tip - 6.6} ${top}H${tip + 6.6}L${x + 6.4} 6Z`;
      own(finger, skin, {shadow: 2});
      const form = formOf(own, finger);
      form(`M${x - 8} 8L${tip - 8} ${top}H${tip - 3}L${x - 3} 8Z`, shade, 0.6, 1.6);
      form(`M-40 ${top}H40V${EDGE + 4}H-40Z`, shade, 0.7, 2); // the shadow of the held thing
    }
    const palm = 'M-25 2C-27 14 -20 24 -14 34H15C22 26 27 14 24 2C12 -3 -12 -3 -25 2Z';
    own(palm, skin, {shadow: 2});
    const on = formOf(own, palm);
    on('M-40 27H40V50H-40Z', shade, 0.5, 6);
    on('M-34 -10H-20C-22 6 -16 20 -10 40H-34Z', shade, 0.4, 4);
    on('M-12 8C-4 4 4 8 2 16C-4 20 -12 16 -12 8Z', light, 0.4, 4);
  });

/** The thumb over the edge. */
export const holdInFront = (own, {skin}) =>
  thin(own, () => {
    const {shade, light} = toneOf(skin);
    const way = xy([2, 30, 14, 14, 12, -12, -1, -33]);
    const thumb = ribbon(way, 7, 20, 15.5, 12.5);
    own(thumb, skin, {shadow: 5});
    const form = formOf(own, thumb);
    const beside = (by) => way.map(([x, y]) => [x + by, y]);
    form(ribbon(beside(-9), 2, 7, 6, 4), shade, 0.6, 2);
    form(ribbon(beside(3), 1, 7, 5, 3), light, 0.6, 2);
    own(ribbon(xy([5, -15, 9, -17, 13, -15]), 0.4, 1.4, 0.4), shade, {alpha: 0.6, ...flat});
    own(ribbon(xy([2.2, -27.4, -0.8, -33]), 7, 7.6), blend(skin, '#ff9e98', 0.5), flat);
    own(ribbon(xy([3.2, -29.4, 1.2, -33]), 1.6, 1.8), '#fff6f0', {alpha: 0.8, ...flat});
  });
