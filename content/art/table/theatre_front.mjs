// What is in front of the stage: curtains, pelmet, and the front with its rail. Sizes are in pixels. stage_theatre.mjs
// puts all of this in place.
import {circle, color, down, mix, Picture, polygon, rect, xy} from '../../lib/draw.mjs';

import {coarse} from './field.mjs';
import {smooth} from './smooth.mjs';

const CURTAIN_HEIGHT = 1260;
/** Returns how wide something is at each height: a smooth curve near these points, [height, width]… */
const widthNear = (points) => {
  const at = (y) => {
    const i = points.findIndex(([to]) => to > y);
    if (i <= 0) return points.at(i)[1];
    const [[y0, w0], [y1, w1]] = [points[i - 1], points[i]];
    return w0 + ((w1 - w0) * (y - y0)) / (y1 - y0);
  };
  const curve = Array.from({length: CURTAIN_HEIGHT + 1}, (_, y) => {
    let sum = 0;
    for (let k = -6; k <= 6; k++) sum += at(y + 14 * k) * (7 - Math.abs(k));
    return sum / 49; // the sum of all weights
  });
  return (y) => curve[Math.min(CURTAIN_HEIGHT, Math.round(y))];
};
/**
 * The cloths of a curtain. One is drawn aside, so that it leaves the stage free. The other hangs beyond the edge of the
 * screen, where only the opening flight sees it, and is tied with a rope.
 */
export const CURTAINS = {
  curtain: {
    size: [170, CURTAIN_HEIGHT],
    folds: 9,
    widthAt: widthNear(xy([0, 150, 100, 116, 220, 76, 330, 40, 430, 22, 560, 15, 1260, 15])),
  },
  drape: {
    size: [640, CURTAIN_HEIGHT],
    folds: 36,
    widthAt: widthNear(xy([0, 600, 420, 570, 790, 540, 960, 560, 1260, 600])),
    tie: 790,
  },
};
const HEM = '#b8804c';
const [FOLD, BODY, BRIGHT, WARM, GOLD] = ['#3a0a30', '#74163a', '#a02c44', '#d06a58', HEM].map(color);
/** The golden hem of a cloth: a twisted cord, with a dark seam beside it. */
const hemAt = (fromEdge, y) => {
  const shade = fromEdge > 8 ? 1 : 0.25 + 0.3 * Math.sin(y / 2.6);
  return mix(fromEdge < 2 ? WARM : GOLD, BODY, shade);
};
/** A red cloth in the light of the stage. It hangs from the picture's left edge. */
function hang({size, folds, widthAt, tie}) {
  const p = new Picture(...size);
  const [, high] = size;
  const points = Array.from({length: 101}, (_, i) => [widthAt((i / 100) * high), (i / 100) * high]);
  const mask = p.cover(polygon([[0, 0], ...points, [0, high]]), undefined, 60);
  p.paint(p.blur(mask, 30), '#1a0630', {alpha: 0.7});
  p.paint(mask, (x, y) => {
    const w = widthAt(y);
    const u = x / w; // 0 at the left, 1 at the hem
    const gather = tie ? Math.exp(-(((y - tie) / 90) ** 2)) : 0;
    const wave = 0.5 + 0.5 * Math.cos(u * folds + 0.9 * Math.sin(y / 240) + 1.2 * u * Math.sin(y / 330));
    const lit = 0.3 + 0.7 * smooth(u * 1.3);
    let c = mix(FOLD, BODY, (0.12 + 0.88 * wave) * (0.4 + 0.6 * lit));
    c = mix(c, BRIGHT, wave ** 3 * lit ** 2 * 0.6);
    c = mix(c, WARM, 0.3 * smooth((u - 0.6) * 2.5) * wave);
    c = mix(c, FOLD, 0.5 * gather * (1 - wave));
    if (w - x < 11) c = hemAt(w - x, y);
    return [...c.slice(0, 3), 1];
  });
  if (tie) tieBack(p, tie, widthAt(tie));
  return coarse(p);
}
export const curtain = () => hang(CURTAINS.curtain);
/** A golden rope with a tassel, at this height and width. */
function tieBack(p, y, w) {
  const gold = {from: [0, y - 20], to: [0, y + 30], stops: xy([0, '#ffe9a8', 0.5, '#e0a04a', 1, '#8a4a28'])};
  const from = `120 ${y - 22}`; // nothing of it is at the picture's edge, which is seen when a blow shakes the stage
  p.fill(`M${from}Q${w * 0.6} ${y + 14} ${w + 5} ${y - 12}V${y + 6}Q${w * 0.6} ${y + 32} ${from}Z`, gold, {shadow: 10});
  const x = w - 20;
  p.fill(
    `M${x - 8} ${y + 12}H${x + 8}L${x + 17} ${y + 66}Q${x} ${y + 73} ${x - 17} ${y + 66}Z`,
    {from: [x - 17, 0], to: [x + 17, 0], stops: xy([0, '#a8602e', 0.4, '#ffd98a', 1, '#b06a34'])},
    {shadow: 9},
  );
  p.fill(circle(x, y + 10, 13), gold, {shadow: 6});
}

export const PELMET = [1000, 150];
function pelmet() {
  const p = new Picture(...PELMET);
  const [wide] = PELMET;
  const bows = 9; // along the lower edge
  let path = `M0 0H${wide}V112`;
  for (let i = bows - 1; i >= 0; i--) path += `Q${((i + 0.5) / bows) * wide} 148 ${(i / bows) * wide} 112`;
  p.fill(`${path}Z`, HEM, {shadow: 10});
  p.paint(p.cover(`${path}Z`, {x: 0, y: -9}), (x, y) => {
    const u = ((x / wide) * bows) % 1;
    const fold = 0.5 + 0.5 * Math.cos((y + 260 * (u - 0.5) ** 2) / 6);
    return [...mix(mix(FOLD, BODY, 0.3 + 0.7 * fold), BRIGHT, fold ** 3 * 0.4).slice(0, 3), 1];
  });
  return p;
}

/** The front of the stage: a golden rail, and a red cloth with scallops below it. */
export const FRONT = [2360, 350]; // windows of 4:3 show its lower end
export const RAIL = 34; // how far the rail is below the picture's upper edge
const SCALLOPS = 25;
/** The lower edge of the cloth. drop: how far it hangs down */
const scallops = (drop) =>
  Array.from({length: SCALLOPS}, (_, i) => {
    const wide = FRONT[0] / SCALLOPS;
    const x = i * wide;
    const [top, low] = [RAIL + 14, RAIL + drop];
    return `M${x} ${RAIL}H${x + wide}V${top}C${x + 78} ${low} ${x + 16} ${low} ${x} ${top}Z`;
  }).join('');
function front() {
  const p = new Picture(...FRONT);
  const [wide, high] = FRONT;
  p.fill(rect(0, RAIL, wide, high - RAIL), down(RAIL, high, '#7a2450', '#4a1650', '#280e3c'));
  p.fill(scallops(62), '#ffc870', {shadow: 12}).fill(scallops(57), down(RAIL, RAIL + 56, '#b02848', '#7c1a44'));
  p.fill(rect(0, RAIL - 5, wide, 11), down(RAIL - 5, RAIL + 6, '#ffe6a8', '#e8a850', '#8a4a30'), {shadow: 7});
  return coarse(p);
}

const path = (name) => `app/Images/Stage/${name}.png`;
export const PICTURES = {
  [path('curtain')]: curtain,
  [path('drape')]: () => hang(CURTAINS.drape),
  [path('pelmet')]: pelmet,
  [path('front')]: front,
};
