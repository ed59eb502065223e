// Small things at the edges of the stage, and the light of its lamps.
import {blend, circle, down, Picture, polygon, rect, stroke, xy} from '../../lib/draw.mjs';

import {smooth} from './smooth.mjs';

export const CRATE = [240, 220];
const WOOD = {light: '#d89a62', body: '#a8663e', dark: '#5c2c30'};
/** A mouse that looks out of its hole. The hole is around 0, 0. */
function mouse(p, place) {
  const draw = (path, paint, more) => p.fill(path, paint, {place, ...more});
  draw(circle(0, 0, 47), WOOD.light).fill(circle(0, 2, 43), '#24102c', {place});
  for (const side of [-1, 1]) {
    draw(circle(side * 22, -14, 17), '#c8b4c4', {shadow: 4});
    draw(circle(side * 22, -13, 11), '#f0a0a4');
  }
  draw(`M-27 12C-27 -16 27 -16 27 12C27 34 10 40 0 40C-10 40 -27 34 -27 12Z`, down(-10, 40, '#e8dce4', '#a48cac'));
  for (const side of [-1, 1]) {
    draw(circle(side * 11, 9, 6.5, 7.5), '#241430');
    draw(circle(side * 11 - 2, 6, 2.4), '#ffffff');
    for (const y of [20, 27]) draw(stroke(xy([side * 9, 23, side * 31, y]), 1.6), '#fff0e8', {alpha: 0.7});
  }
  draw(circle(0, 21, 5, 4), '#e8708a');
}
function crate() {
  const p = new Picture(...CRATE);
  p.fill(polygon(xy([16, 40, 42, 14, 198, 14, 224, 40])), down(14, 40, WOOD.body, WOOD.light), {shadow: 6});
  p.fill(rect(16, 38, 208, 172, 5), WOOD.dark, {shadow: 8});
  for (let i = 0; i < 4; i++) {
    const y = 42 + i * 42;
    p.fill(rect(20, y, 200, 38, 3), down(y, y + 38, blend(WOOD.light, WOOD.body, 0.3 + 0.15 * i), WOOD.body));
  }
  for (const x of [16, 196]) p.fill(rect(x, 38, 28, 172, 4), down(38, 210, WOOD.light, WOOD.body), {shadow: 5});
  for (const [x, y] of xy([30, 52, 210, 52, 30, 196, 210, 196])) p.fill(circle(x, y, 4), WOOD.dark);
  mouse(p, {x: 120, y: 136, scale: 1.32});
  return p;
}

export const ROPE = [240, 130];
/** A coil of rope with a loose end. */
function rope() {
  const p = new Picture(...ROPE);
  const turn = (y, r) => {
    const points = Array.from({length: 41}, (_, i) => {
      const a = (i * Math.PI) / 20;
      return [110 + r * Math.cos(a), y + 0.36 * r * Math.sin(a)];
    });
    p.fill(stroke(points, 17), '#6a3c30', {shadow: 4}).fill(stroke(points, 12), '#d8a868');
    for (const [x, at] of points) p.fill(stroke(xy([x - 3, at + 5, x + 3, at - 5]), 2), '#8c5838');
  };
  const end = xy([170, 100, 196, 112, 226, 108]);
  p.fill(stroke(end, 15), '#6a3c30', {shadow: 4}).fill(stroke(end, 11), '#d8a868');
  for (let i = 0; i < 4; i++) turn(84 - 14 * i, 82 - 3 * i);
  return p;
}

export const BEAM = [340, 400];
/** A cone of light from the upper left corner. It is white, so that it can have any colour. */
function beam() {
  const [wide, high] = BEAM;
  const aim = Math.atan2(high, wide);
  return new Picture(...BEAM).each((x, y) => {
    const far = Math.hypot(x / wide, y / high);
    const aside = Math.abs(Math.atan2(y + 14, x + 14) - aim) / 0.17;
    const light = smooth((1 - aside) * 2.4) * smooth((1.25 - far) * 1.1);
    return [1, 1, 1, light * smooth(Math.min(wide - x, high - y) / 90)];
  });
}

export const PICTURES = {
  'app/Images/Stage/crate.png': crate,
  'app/Images/Stage/rope.png': rope,
  'app/Images/Stage/beam.png': beam,
};
