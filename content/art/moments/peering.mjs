// A street lamp has gone out. The Counting Fox peers through its glass, which magnifies the fox's face. Cliff Bear sleeps on.
import {circle, Picture, rect, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {paintOn} from '../card_paint.mjs';
import {cutter, flat, GOLD, INK, many, shine} from '../card_scenes/kit.mjs';
import {CHEEKS, chest, COAT, CREAM, foxHead, FUR, HEAD, openEye, rims, SOCK, tail, toes} from '../counting_fox.mjs';
import {furryLimb, fur, shaggy} from '../fighters/materials.mjs';
import {
  DARK as BEAR_SHADE,
  FUR as BEAR_FUR,
  head as bearHead,
  paw as bearPaw,
  snores,
} from '../fighters/neutral/cliff_bear.mjs';
import {flame} from '../host_pets.mjs';
import {onto} from '../leader_heads/faces.mjs';
import {lay} from '../paper.mjs';
import {runningKeeper} from '../story_keeper.mjs';

import {moments} from './kit.mjs';
import {lightFrom} from './lamp_light.mjs';
import {lampRoad} from './lamp_road.mjs';
import {near} from './near.mjs';

const GLASS = {at: [660, 316], size: [206, 176]}; // its middle, half its width and height
const FOX = {at: [876, 308], size: 0.86}; // the fox's head, half of which is behind the glass
const FIRE = [842, 436]; // the burning match
const LIGHT = {tint: '#ffe0a0', way: [0.75, 0.5], shade: '#1c1048', strong: 0.7};
const IRON = '#332c78';

// ---- what is seen through the glass
/**
 * The half of the fox's face that is behind the glass, whose middle is 0, 0. `foxBeside` draws the other half. Nose, glasses
 * and cheeks of both have to meet at the glass's edge.
 */
function faceBehindGlass(own) {
  const head = own.in({at: [231, 4], size: 1.9});
  head(HEAD, FUR, {shadow: 12});
  onto(head, HEAD)(circle(-130, 0, 90, 110), '#f08038', 0.75, 14); // without it, its fur would be red in the shade
  head(CHEEKS, CREAM, {shadow: 4});
  own('M96 112C130 128 190 128 260 122C250 170 130 170 96 112Z', '#5c1030', {shadow: 3});
  own('M124 122L138 146L152 126Z', '#fffdf4', flat);
  own(line([74, 98, 96, 112, 150, 126, 260, 122], 4, 8, 8, 6), SOCK, flat);
  const nose = 'M260 -12L231 -18C190 -38 118 -34 110 20C106 62 180 64 231 29L260 24Z';
  own(nose, INK, {shadow: 5});
  own(circle(156, 0, 20, 8), '#ffffff', {alpha: 0.85, ...flat});
  openEye(own, [4, -34, 68, 72], [0.06, 0.34]);
  rims(own, [[4, -34, 80, 84]], 15);
  own(line([84, -46, 130, -64, 180, -58, 250, -40], 15, 16, 13, 9), GOLD, {shadow: 4});
}
/** Lays a picture on another through a round glass. It magnifies the middle, and is dark along its edge. */
function magnify(picture, seen, scale) {
  const [[cx, cy], [wide, high]] = [GLASS.at, GLASS.size].map((pair) => pair.map((v) => v * scale));
  const {width, data} = seen;
  const dark = [0.1, 0.06, 0.3];
  const colorAt = (x, y) => {
    const [u, v] = [(x - cx) / wide, (y - cy) / high];
    const far = Math.hypot(u, v);
    const by = 0.8 + 0.32 * Math.min(1.1, far) ** 3;
    const [sx, sy] = [cx + u * wide * by, cy + v * high * by];
    const [column, row] = [Math.floor(sx), Math.floor(sy)];
    const [a, b] = [sx - column, sy - row];
    const k = (row * width + column) * 4;
    const below = k + width * 4;
    const edge = Math.max(0, Math.min(1, (far - 0.78) / 0.22)) ** 1.6 * 0.8;
    const mixed = (from, c) => data[from + c] * (1 - a) + data[from + 4 + c] * a;
    return [...dark.map((tone, c) => (mixed(k, c) * (1 - b) + mixed(below, c) * b) * (1 - edge) + tone * edge), 1];
  };
  const shape = circle(...GLASS.at, ...GLASS.size);
  const mask = picture.cover(shape, {x: 0, y: 0, sx: scale, sy: scale, turn: 0});
  Picture.prototype.paint.call(picture, mask, colorAt); // because a canvas would add brush strokes
}

/** Everything near the match gets the colour of its light. at, reach: in pixels */
function warm({width, height, data}, {at: [fx, fy], reach}) {
  for (let y = 0, k = 0; y < height; y++)
    for (let x = 0; x < width; x++, k += 4) {
      if (!data[k + 3]) continue;
      const near = Math.max(0, 1 - Math.hypot(x - fx, y - fy) / reach);
      const by = near * Math.min(1, data[k] / (data[k + 2] + 0.01)) ** 2; // what is blue stays blue
      data[k + 1] *= 1 - 0.15 * by;
      data[k + 2] *= 1 - 0.5 * by;
    }
}

// ---- the lamp
function burner(own) {
  own('M-44 178C-40 150 -26 146 -16 142H16C26 146 40 150 44 178Z', IRON, {shadow: 6});
  own(rect(-17, 122, 34, 24, 5), GOLD, {shadow: 4});
  own(line([0, 124, -1, 112, 4, 104], 11, 10, 7), '#140c1c', {shadow: 3});
  own(circle(3, 104, 3.4), '#ff6a30', {glow: 8, glowColor: '#ff4a10', ...flat});
}
function smoke(cut) {
  const way = [664, 416, 668, 396, 640, 380, 596, 372, 566, 346, 584, 314, 570, 280, 534, 262, 536, 228, 566, 206];
  near(cut, 4, (soft) => soft(line(way, 3, 8, 12, 14, 16, 18, 20, 22, 22, 8), '#6a58b8', {alpha: 0.7, ...flat}));
  near(cut, 1, (soft) => soft(line(way, 2, 4, 6, 7, 8, 9, 10, 10, 9, 2), '#f0eaff', {alpha: 0.85, ...flat}));
}
/** What the glass reflects. */
function reflections(cut) {
  const own = cut.in({at: GLASS.at});
  own(line([-176, -40, -158, -92, -112, -132], 4, 20, 4), '#d8ccff', {alpha: 0.7, ...flat});
  own(line([-94, -142, -82, -147], 9, 8), '#d8ccff', {alpha: 0.7, ...flat});
  own(line([188, 20, 172, 70, 132, 118], 3, 13, 3), '#ffd080', {alpha: 0.9, ...flat});
}
/** The lamp's frame, roof and foot. 0, 0 is the middle of the glass. */
function metal(own) {
  const [wide, high] = GLASS.size;
  own(circle(0, 0, wide + 10, high + 10) + circle(0, 0, 3 - wide, high - 3), IRON, {shadow: 9});
  own('M-24 -236L-28 -194H28L24 -236Z', IRON, {shadow: 6});
  own('M-46 -228C-30 -258 30 -258 46 -228C24 -220 -24 -220 -46 -228Z', IRON, {shadow: 8});
  own(line([-46, -228, 0, -220, 46, -228], 6, 8, 6), GOLD, {shadow: 4});
  own(circle(0, -256, 9), GOLD, {shadow: 4});
  const roof = 'M-40 -204C-12 -211 12 -211 40 -204C74 -194 140 -176 172 -138C96 -112 -96 -112 -172 -138C-140 -176 -74 -194 -40 -204Z'; // prettier-ignore
  own(roof, IRON, {shadow: 12});
  const paint = onto(own, roof);
  for (const x of [-116, -40, 40, 116]) {
    const fold = [x * 0.3, -210, x * 0.72, -176, x, -110];
    paint(line(fold, 4, 7, 9), '#120c40', 0.6, 2);
    paint(line(fold.map((v, i) => (i % 2 ? v : v + 6)), 2, 4, 5), '#a890f0', 0.6, 1); // prettier-ignore
  }
  own(line([-174, -138, -90, -121, 0, -116, 90, -121, 174, -138], 11, 14, 15, 14, 11), GOLD, {shadow: 6});
  own(line([-42, -203, 0, -209, 42, -203], 7, 9, 7), GOLD, {shadow: 4});
  own('M-60 176H60C62 196 78 204 96 222H-96C-78 204 -62 196 -60 176Z', IRON, {shadow: 8});
  own('M-112 146C-60 172 60 172 112 146C104 172 84 188 60 194H-60C-84 188 -104 172 -112 146Z', IRON, {shadow: 10});
  own(line([-114, 146, -60, 164, 0, 170, 60, 164, 114, 146], 10, 14, 15, 14, 10), GOLD, {shadow: 6});
  own(line([-62, 194, 0, 198, 62, 194], 8, 9, 8), GOLD, {shadow: 4});
}

// ---- the animals
function match(own) {
  own(line([0, 60, 0, -30], 9, 8), '#e8b880', {shadow: 5});
  own(circle(0, -32, 7, 10), '#3c1c2c', flat);
  flame(own.in({at: [-6, -40], size: 0.95}));
}
/** The half of the fox that is beside the glass, in its usual size. */
function foxBeside(cut) {
  const own = cut.in(FOX);
  chest(own.in({at: [22, -2], size: 0.8}));
  foxHead(own, 'peers');
}
/** The fox's arm leans on the wall and holds the match. */
function foxArm(cut) {
  const limb = line([964, 456, 1006, 488, 984, 522, 930, 520, 874, 506], 40, 50, 50, 42, 34);
  const tufts = [[1004, 470, 1024, 486, 1040, 488], [1010, 500, 1026, 518, 1042, 522], [980, 530, 994, 544, 1008, 548]]; // prettier-ignore
  const furry = limb + tufts.map((way) => line(way, 26, 18, 1)).join('');
  cut(furry, FUR, {shadow: 9});
  const paint = onto(cut, furry);
  paint(line([1010, 450, 1034, 510, 990, 548, 900, 534], 10, 20, 22, 10), '#c0342c', 0.45, 6);
  for (const [x, y] of xy([990, 478, 1002, 500, 984, 512, 960, 514, 940, 508, 972, 528, 1012, 516]))
    paint(line([x - 6, y - 4, x, y + 2, x + 8, y + 2], 1, 4, 1), '#d0401c', 0.7, 0.6);
  cut('M906 404C948 396 984 412 996 446C974 448 956 462 950 492L922 496C930 470 926 440 906 404Z', COAT, {shadow: 7});
  cut(line([997, 446, 974, 450, 957, 466, 950, 493], 6, 8, 8, 6), GOLD, {shadow: 4});
  match(cut.in({at: [850, 486], turn: -0.06}));
  const sock = [[918, 506], [924, 518], [914, 530]].map(([x, y]) => line([884, 514, x, y], 26, 2)).join(''); // prettier-ignore
  cut(line([888, 514, 858, 502], 38, 38) + sock, SOCK, {shadow: 5});
  toes(cut.in({at: [870, 500], size: 0.44}));
}
const BEAR = {at: [456, 426], size: 0.62, flip: -1};
function bearBody(cut) {
  fur(cut.in(BEAR), shaggy([-70, 20, 40, 0, 120, 40, 170, 130, 180, 300, -100, 300, -110, 120], 17), BEAR_SHADE);
}
function bearInFront(cut) {
  const own = cut.in(BEAR);
  furryLimb(own, [90, 110, -20, 150, -190, 128], [100, 84, 60], BEAR_FUR);
  bearPaw(own, {at: [-206, 122], turn: -1.3, size: 0.7});
  bearHead(own.in({at: [-4, 0], turn: -0.42, size: 1.06}), {isAsleep: true});
}
function wall(cut) {
  const front = 'M330 546H1200V740H330Z';
  cut(front, '#251f5c', {shadow: 14});
  const stones = (row) =>
    many(9, (i) => {
      const x = 334 + i * 112 - (row % 2) * 56;
      return rect(x, 562 + row * 44, 104 + ((i * 7 + row * 3) % 5) - 2, 38, 9);
    });
  for (let row = 0; row < 4; row++) onto(cut, front)(stones(row), '#352d70', 1, 1.5);
  const top = 'M318 534C600 527 900 527 1200 532V558H322Z';
  cut(top, '#54489a', {shadow: 8});
  const paint = onto(cut, top);
  for (let x = 420, i = 0; x < 1180; x += 96 + ((i++ * 37) % 50)) paint(line([x, 520, x + 2, 544, x - 1, 562], 3, 4, 3), '#1c1450', 0.8); // prettier-ignore
}

/** Losaria comes running, with the light of her lantern and her shadow on the road. */
function keeper(cut, put) {
  cut(...shine([282, 440], 130, '#ffa040', '90'), {add: true, ...flat});
  for (let i = 1; i < 9; i++) cut(circle(250, 518, 11 * i, 2 * i), '#ffb060', {alpha: 0.09, ...flat});
  for (let i = 1; i < 6; i++) cut(circle(226, 519, 9 * i, 1.4 * i), '#140a40', {alpha: 0.16, ...flat});
  put((own) => runningKeeper(own.in({at: [232, 452], size: 0.28})), {at: [282, 412], reach: 160, shade: 0.5});
}

const peering = {
  light: {at: FIRE, far: 1000, tint: '#ffe0a0', shade: '#0c0a3c', way: [-0.7, 0.4]},
  behind: ({cut, next}) => lampRoad(cut, next),
  people({cut}) {
    const {picture, place} = cut;
    const scale = place.sy;
    /** Returns a sheet that is lit from `at`: by the match, or by Losaria's lantern. */
    const lit = (draw, {reach = 620, shade = 0.8, at = FIRE} = {}) => {
      const sheet = new Picture(picture.width, picture.height);
      paintOn(sheet, {light: LIGHT, size: scale, grain: 0.3}, (own) => draw(cutter(own, place, LIGHT)));
      const from = {at: at.map((v) => v * scale), reach: reach * scale};
      lightFrom(sheet, {...from, unit: scale, shade});
      warm(sheet, from);
      return sheet;
    };
    const put = (draw, light) => lay(picture, lit(draw, light));
    keeper(cut, put);
    put((own) => tail(own.in({at: [898, 392], size: 0.78, turn: 0.1})), {reach: 360, shade: 1});
    put(foxBeside, {reach: 430, shade: 0.95});
    put(bearBody, {shade: 0.95});
    const inside = lit(
      (own) => {
        own(rect(-20, -20, 1230, 760), '#1a1248', flat);
        faceBehindGlass(own.in({at: GLASS.at}));
      },
      {reach: 700, shade: 0.6},
    );
    magnify(picture, inside, scale);
    put((own) => burner(own.in({at: GLASS.at})));
    smoke(cut);
    reflections(cut);
    put((own) => metal(own.in({at: GLASS.at})), {reach: 440, shade: 0.9});
    put(wall);
    put(bearInFront, {shade: 0.95});
    put(foxArm);
    cut(...shine(FIRE, 150, '#ff8020', '68'), {add: true, ...flat});
    snores(cut, [
      [420, 326, 0.26, -0.2],
      [394, 284, 0.36, 0.1],
      [358, 234, 0.48, -0.14],
    ]);
  },
};

export const {PICTURES, BUNDLED} = moments({peering});
