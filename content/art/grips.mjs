// A hand that is seen large, at the end of battles. Its fingers taper and have knuckles.
import {blend, xy} from '../lib/draw.mjs';
import {within} from './paper.mjs';
import {ribbon} from './ribbons.mjs';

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

const tonesOf = (skin) => ({
  shade: blend(skin, '#8a1c34', 0.56),
  light: blend(skin, '#fff4e0', 0.7),
  warm: blend(skin, '#ff7a50', 0.4),
});

/** A hand around something upright at 0, 0, seen from the fingers' side. */
export function gripPole(own, {skin}) {
  const {shade, light, warm} = tonesOf(skin);
  const back = 'M-16 -14C-22 -4 -21 12 -14 20C-6 28 12 28 19 20C26 10 22 -6 14 -19C6 -24 -12 -22 -16 -14Z';
  own(back, skin, {shadow: 5});
  formOf(own, back)('M-30 18L40 14V50H-30Z', shade, 0.5, 6);
  const fingers = xy([17, 10, 8, 10.8, -2, 11.6, -12, 11.4]).map(([y, wide], i) => ({
    way: xy([20 - i, y + 3, 8, y - 1, -4, y - 1, -14 + (i === 3 ? 1 : 0), y + 2.4]),
    wide,
  }));
  for (const {way, wide} of fingers) {
    const sheet = ribbon(way, wide * 0.9, wide * 1.04, wide * 1.04, wide * 0.8);
    own(sheet, skin, {shadow: 2.4});
    const on = formOf(own, sheet);
    const beside = (by) => way.map(([x, y]) => [x, y + by * wide]);
    on(ribbon(way.slice(0, 2), wide, wide), warm, 0.4, 4);
    on(ribbon(beside(0.5), wide * 0.4, wide * 0.5, wide * 0.3), shade, 0.7, 1.8);
    on(ribbon(beside(-0.2), wide * 0.1, wide * 0.4, wide * 0.1), light, 0.7, 1.6);
  }
  const thumb = ribbon(xy([-8, 18, -12, 11, -10, 3, -1, -3, 8, -5]), 14, 14, 12, 11, 10.4, 7);
  own(thumb, skin, {shadow: 4});
  const on = formOf(own, thumb);
  on(ribbon(xy([-2, 26, -6, 14, -4, 8, 2, 3, 10, 0]), 5, 5, 4, 4), shade, 0.6, 2);
  on(ribbon(xy([-14, 8, -9, -1, 0, -6]), 3, 3.4, 2), light, 0.7, 1.8);
  own(ribbon(xy([3, -4.6, 9, -6]), 5.4, 4.6), blend(skin, '#ff8e8c', 0.46), flat);
  own(ribbon(xy([4, -6, 8, -6.8]), 1, 1.4), '#fff6f0', {alpha: 0.8, ...flat});
}
