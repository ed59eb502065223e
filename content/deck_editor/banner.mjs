// The banner with the deck's name. The leader's picture has the same size and lies on it, with the lettering between them.
import {paintOn} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {within} from '../art/paper.mjs';
import {blend, Picture, polygon, rect, stroke, xy} from '../lib/draw.mjs';
import {BANNER, CLOTH, DENSITY} from './sizes.mjs';

export const [WIDTH, HEIGHT] = BANNER.map((v) => Math.round(v * DENSITY));
// Places are in pixels, from the middle of the cloth's upper edge.
const [HALF, FOOT, TOP] = [CLOTH.half, CLOTH.top - CLOTH.foot, CLOTH.top].map((v) => Math.round(v * DENSITY));
export const MIDDLE = {x: WIDTH / 2, y: HEIGHT - TOP, scale: 1};
export const GRIP = 200; // how far the hands are from the middle

/** The cloth of each class. */
const CLOTHS = ['#2f8a4c', '#c22836', '#6a40c8', '#d0521e', '#3c7a84', '#9c1f4c', '#b07418', '#1a8088'];
const LAMPLIGHT = {tint: '#ffe3a8', way: [0.25, -0.9], strong: 1, wide: 4.4, shade: '#5a4a9c'};

/** The cloth's upper edge from the right to the left: it hangs from the poles and the leader's hands. */
export const upperEdge = (by, half = HALF - by) =>
  `L${half} ${6 + by}C${GRIP + 120} ${16 + by} ${GRIP + 60} ${-2 + by} ${GRIP} ${-5 + by}` +
  `C${GRIP - 90} ${9 + by} ${90 - GRIP} ${9 + by} ${-GRIP} ${-5 + by}` +
  `C${-GRIP - 60} ${-2 + by} ${-GRIP - 120} ${16 + by} ${-half} ${6 + by}`;
/** The outline of the cloth. by: how far inside it */
function outline(by) {
  const [half, foot] = [HALF - by, FOOT - by];
  return (
    `M${half} ${6 + by}${upperEdge(by)}L${-half} ${foot + 2}` +
    `C-300 ${foot + 16} -230 ${foot - 4} -130 ${foot + 4}C-60 ${foot + 10} 40 ${foot + 12} 120 ${foot + 6}` +
    `C220 ${foot - 2} 300 ${foot + 16} ${half} ${foot + 2}Z`
  );
}

function pole(cut, s) {
  const x = s * (HALF + 4);
  cut(stroke(xy([x, -32, x, 170]), 11), '#9a6238', {shadow: 5});
  cut(rect(x - 15, 170, 30, 11, 5), '#7a4a34', {shadow: 4});
  cut(`M${x} -62L${x + 13} -32L${x} -20L${x - 13} -32Z`, '#ffd978', {shadow: 4});
}
/** Soft folds, which spread from the hands and the poles. */
function folds(p, tone) {
  const cloth = p.cover(outline(5), MIDDLE);
  const fold = (points, color, alpha) => {
    const soft = p.blur(p.cover(polygon(xy(points)), MIDDLE, 30), 9);
    p.paint(within(soft, cloth), color, {alpha});
  };
  const [dark, lit] = [blend(tone, '#1c0430', 0.8), blend(tone, '#ffd0a0', 0.55)];
  const foot = FOOT + 8;
  for (const s of [-1, 1]) {
    const from = (x, wide, color, alpha) =>
      fold([s * GRIP - 4, -4, s * GRIP + 4, -4, s * GRIP + x + wide, foot, s * GRIP + x - wide, foot], color, alpha);
    for (const [x, wide] of xy([-74, 16, -34, 12, 30, 12, 76, 18])) from(x, wide, dark, 0.34);
    for (const [x, wide] of xy([-54, 9, 0, 9, 54, 10])) from(x, wide, lit, 0.3);
    const [out, edge] = [HALF + 30, HALF - 8].map((x) => s * x);
    fold([out, 0, edge, 0, edge, foot, out, foot], dark, 0.5);
  }
  fold([-HALF, foot - 22, HALF, foot - 22, HALF, foot + 18, -HALF, foot + 18], dark, 0.45);
}
export function banner(clan) {
  const tone = CLOTHS[clan - 1];
  const p = new Picture(WIDTH, HEIGHT);
  const face = {x: MIDDLE.x, y: MIDDLE.y + 40, radius: 120};
  paintOn(p, {light: LAMPLIGHT, face}, (sheet) => {
    const cut = cutter(sheet, MIDDLE, LAMPLIGHT);
    for (const s of [-1, 1]) pole(cut, s);
    cut(outline(0), '#f2c25a', {shadow: 12});
    cut(outline(5), tone, {shadow: 3});
  });
  folds(p, tone);
  return p.fill(outline(10) + outline(11.6), '#f6cf7a', {place: {...MIDDLE, holes: true}, alpha: 0.75});
}
