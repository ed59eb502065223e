// Icons for the bonuses of a rotation: a heart, a rising light, a spark. They are dark after the bonus was used up.
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, Picture, polygon, star, xy} from '../lib/draw.mjs';

const SIGNS = {
  1: ['#b8434f', 'M0 26C-26 6 -30 -8 -22 -18C-14 -27 -3 -23 0 -13C3 -23 14 -27 22 -18C30 -8 26 6 0 26Z'],
  2: ['#3c8f6a', polygon(xy([0, -28, 22, -4, 9, -4, 9, 24, -9, 24, -9, -4, -22, -4]))],
  3: ['#b4763a', star(0, 0, 28, 10, 6)],
};
function sign([color, path], isDark) {
  const size = 96;
  const half = size / 2;
  const p = new Picture(size, size);
  const dim = (one) => (isDark ? blend(one, '#3a3a48', 0.72) : one);
  p.fill(circle(half, half, 43), dim('#e8c47a'), {shadow: 5});
  p.fill(circle(half, half, 38), {
    center: [half - 8, half - 12],
    radius: 56,
    stops: [
      [0, dim(blend(color, '#ffffff', 0.3))],
      [0.6, dim(color)],
      [1, dim(blend(color, '#000000', 0.45))],
    ],
  });
  p.fill(path, dim('#fff3dc'), {place: {x: half, y: half, scale: 1}, shadow: 4});
  return {picture: p};
}
const sprites = () =>
  Object.fromEntries(
    Object.entries(SIGNS).flatMap(([id, look]) => [
      [`my_rotation_ability_icon_${id}`, sign(look, false)],
      [`my_rotation_ability_icon_dark_${id}`, sign(look, true)],
    ]),
  );
export const ATLASES = {
  'app/Atlas/MyRotation': () => {
    const {picture, sprites: index} = atlasOf(sprites());
    return {png: picture.png(), index: {texture: 'Atlas/MyRotation_image', scale: SCALE, sprites: index}};
  },
};
