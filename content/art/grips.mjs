// Hands that are seen large, at the end of battles. Their fingers taper, and have knuckles and nails.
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
const fingerSheet = ({way, wide}) => ribbon(way, wide * 0.94, wide, wide * 1.04, wide * 0.88, wide * 0.84, wide * 0.58);
/** The form of a finger, and its nail. way: its joints from the knuckle to the tip; wide: how thick it is */
function formFinger(own, skin, {way, wide}) {
  const {shade, light, warm} = tonesOf(skin);
  const form = formOf(own, fingerSheet({way, wide}));
  const beside = (by) => way.map(([x, y]) => [x, y + by * wide]);
  form(ribbon(way.slice(-2), wide * 1.4, wide * 1.4), warm, 0.5, 5);
  form(ribbon(beside(0.5).slice(1), wide * 0.2, wide * 0.5, wide * 0.4), shade, 0.7, 1.8);
  form(ribbon(beside(-0.22).slice(1), wide * 0.1, wide * 0.34, wide * 0.2), light, 0.7, 1.6);
  const [x, y] = way[2];
  for (const by of [0, 2.6]) // the folds above the joint
    own(ribbon([[x + by, y - wide * 0.26], [x + by + 0.8, y], [x + by, y + wide * 0.2]], 0.3, 0.8, 0.3), shade, {alpha: 0.3, ...flat}); // prettier-ignore
  const [from, tip] = way.slice(-2);
  const long = Math.hypot(tip[0] - from[0], tip[1] - from[1]);
  const [dx, dy] = [(tip[0] - from[0]) / long, (tip[1] - from[1]) / long];
  const on = (by, aside) => [tip[0] + dx * by - dy * aside, tip[1] + dy * by + dx * aside];
  own(ribbon([on(-4.4, 0.8), on(-1, 0.8), on(2, 0.8)], wide * 0.44, wide * 0.52, wide * 0.34), blend(skin, '#ff8e8c', 0.46), flat); // prettier-ignore
  own(ribbon([on(-3.4, 1.8), on(0.6, 1.8)], 1, 1.4), '#fff6f0', {alpha: 0.8, ...flat});
}

/**
 * A hand that holds the edge of something on its left: the fingers are in front of it, and the thumb is behind. The edge
 * is at 0, 0, and the wrist at 52, 16.
 */
export function gripEdge(own, {skin}) {
  const {shade, light, warm} = tonesOf(skin);
  const thumb = ribbon(xy([36, -4, 28, -18, 21, -28, 16, -36]), 17, 15, 12.6, 12.4, 9.4);
  own(thumb, skin, {shadow: 4});
  formOf(own, thumb)(ribbon(xy([43, -2, 34, -16, 27, -28, 21, -38]), 8, 7, 6), shade, 0.6, 2.6);
  const fingers = xy([17.6, 20, 7.4, 28, -4, 32, -15.4, 28]).map(([y, far], i) => {
    const drop = 3.4 - i * 1.8;
    return {
      way: xy([18, y + 1, 4, y - 2, -far * 0.42, y - 1.6 + drop * 0.5, -far, y + 2.4 + drop]),
      wide: [10.4, 12, 12.6, 12.2][i],
    };
  });
  const back = 'M64 4C52 -2 42 -16 30 -21C22 -24 14 -22 10 -16C6 -4 6 14 10 23C16 29 26 29 38 29C48 30 56 31 62 32Z';
  const hand = back + fingers.map(fingerSheet).join('');
  own(hand, skin, {shadow: 5});
  const form = formOf(own, hand);
  form('M0 -40H90V60H0Z', warm, 0.2, 10);
  form('M8 24C24 21 44 22 64 25L64 44H8Z', shade, 0.6, 4);
  form('M50 -30H80V50H58C50 30 58 10 50 -30Z', shade, 0.3, 6);
  for (const finger of fingers) formFinger(own, skin, finger);
  for (const [i, {way}] of fingers.slice(1).entries()) {
    const gap = way.map(([x, y], k) => [(x + fingers[i].way[k][0]) / 2, (y + fingers[i].way[k][1]) / 2]);
    own(ribbon(gap, 0.4, 1.8, 2, 1.2), blend(skin, '#5a1030', 0.6), {alpha: 0.8, ...flat});
    form(ribbon([gap[0], [gap[0][0] + 18, gap[0][1] + 5]], 4, 1), shade, 0.4, 1.8); // between the knuckles
  }
  for (const {
    way: [[x, y]],
  } of fingers)
    form(
      ribbon(
        [
          [x - 4, y - 1],
          [x + 2, y],
        ],
        6,
        5,
      ),
      light,
      0.6,
      2.4,
    );
}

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
