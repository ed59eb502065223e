// The leader of a class, who leans over a banner with the deck's name. Leader and banner are two pictures of the same
// size that lie on each other: the banner's lettering is between them and the hands.
import {PaintedPicture, paintOn} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {dressedArm} from '../art/gestures.mjs';
import {edge, lay, within} from '../art/paper.mjs';
import {placesOf} from '../art/puppets.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {dressed} from '../art/story_looks.mjs';
import {drawPart, solidOf} from '../art/story_parts.mjs';
import {blend, circle, Picture, polygon, stroke, xy} from '../lib/draw.mjs';
import {BANNER, DENSITY} from './sizes.mjs';

const [WIDTH, HEIGHT] = BANNER.map((v) => Math.round(v * DENSITY));
// Places are in pixels, from the middle of the cloth's upper edge.
const MIDDLE = {x: WIDTH / 2, y: HEIGHT - 184, scale: 1};
const CLOTH = {half: 412, foot: 112};
const GRIP = 196; // how far the hands are from the middle

/** The cloth's tones: its own, and those of its folds in light and shade. */
const CLOTHS = ['#2f8a4c', '#c22836', '#6a40c8', '#d0521e', '#3c7a84', '#9c1f4c', '#d09428', '#1a8088'];
const LAMPLIGHT = {
  tint: '#ffe3a8',
  way: [0.25, -0.9],
  strong: 1,
  wide: 4.4,
  sides: ['#fff4e0', '#fffaf0'],
  shade: '#5a4a9c',
};

/** The outline of the cloth, which hangs from the poles and the leader's hands. by: how far inside it */
function outline(by) {
  const [half, foot, g] = [CLOTH.half - by, CLOTH.foot - by, GRIP];
  return (
    `M${-half} ${6 + by}C${-g - 120} ${16 + by} ${-g - 60} ${-2 + by} ${-g} ${-5 + by}` +
    `C${-g + 90} ${9 + by} ${g - 90} ${9 + by} ${g} ${-5 + by}C${g + 60} ${-2 + by} ${g + 120} ${16 + by} ${half} ${6 + by}` +
    `L${half} ${foot + 2}C300 ${foot + 16} 220 ${foot - 2} 120 ${foot + 6}C40 ${foot + 12} -60 ${foot + 10} -130 ${foot + 4}` +
    `C-230 ${foot - 4} -300 ${foot + 16} ${-half} ${foot + 2}Z`
  );
}

function pole(cut, s) {
  const x = s * (CLOTH.half + 4);
  cut(stroke(xy([x, -32, x, 190]), 11), '#9a6238', {shadow: 5});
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
  const foot = CLOTH.foot + 8;
  for (const s of [-1, 1]) {
    const from = (x, wide, color, alpha) =>
      fold([s * GRIP - 4, -4, s * GRIP + 4, -4, s * GRIP + x + wide, foot, s * GRIP + x - wide, foot], color, alpha);
    for (const [x, wide] of xy([-74, 16, -34, 12, 30, 12, 76, 18])) from(x, wide, dark, 0.34);
    for (const [x, wide] of xy([-54, 9, 0, 9, 54, 10])) from(x, wide, lit, 0.3);
    const [out, edge] = [CLOTH.half + 30, CLOTH.half - 8].map((x) => s * x);
    fold([out, 0, edge, 0, edge, foot, out, foot], dark, 0.5);
  }
  fold([-CLOTH.half, foot - 22, CLOTH.half, foot - 22, CLOTH.half, foot + 18, -CLOTH.half, foot + 18], dark, 0.45);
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

/**
 * How each leader leans over the banner: eyes, brows and mouth, and
 *   size   of the figure
 *   lean   how far the head is tilted
 *   chin   how far the middle of the head is above the cloth's edge
 */
const POSES = [
  {face: ['open', 'up', 'laugh'], lean: 0.05},
  {face: ['open', 'up', 'laugh'], lean: 0.05},
  {face: ['open smile', 'doubt', 'grin'], lean: 0.05},
  {face: ['open', 'angry', 'laugh'], lean: 0.05},
  {face: ['open', 'up', 'smile'], lean: -0.07},
  {face: ['open', 'doubt', 'fang'], lean: 0.05},
  {face: ['open', 'up', 'laugh'], lean: 0.05},
  {face: ['open', 'up', 'laugh'], lean: 0.05},
];

export function leader(clan) {
  const p = new Picture(WIDTH, HEIGHT);
  const turned = [4, 3];
  const look = dressed(clan, turned);
  const {face, size = 1.3, lean, chin = 84} = POSES[clan - 1];
  const {head: at} = placesOf(look, {x: 0, y: 0, scale: size});
  const place = {x: MIDDLE.x - at.x, y: MIDDLE.y - chin * size - at.y, scale: size};
  const body = {turn: 0};
  const pose = {turned, gaze: [0.1, 0.3], lit: LAMPLIGHT, body, head: {turn: lean}};
  const joints = placesOf(look, place, pose);
  const drawn = (draw) => {
    const layer = new PaintedPicture(WIDTH, HEIGHT, LAMPLIGHT, {...joints.head, radius: 90 * size});
    draw(layer);
    return layer.finish();
  };
  const behind = p.cover(`M${-WIDTH} -900H${WIDTH}V6H${GRIP}C90 18 -90 18 ${-GRIP} 6H${-WIDTH}Z`, MIDDLE);
  const parts = ['head', ...['eyes', 'brows', 'mouth'].map((kind, i) => `${kind}_${face[i]}`)];
  for (const name of ['aura', 'wings', 'hair', 'cloak', ...parts, 'fringe', 'hat', 'mantle'])
    lay(
      p,
      drawn((layer) => drawPart(layer, look, place, pose, face, name)),
      behind,
    );
  for (const [joint, s] of [
    ['free', -1],
    ['arm', 1],
  ]) {
    const {x, y} = joints[joint];
    const hand = [(MIDDLE.x + s * GRIP - x) / size, (MIDDLE.y - 4 - y) / size];
    const elbow = [hand[0] * 0.72, hand[1] - 52];
    const arm = drawn((layer) =>
      dressedArm(layer, look, place, {joint, light: LAMPLIGHT, body, by: [...elbow, ...hand], hand: 'back', thumb: -s}),
    );
    lay(p, arm, p.union([behind, p.cover(circle(s * GRIP, 20, 60), MIDDLE)]));
  }
  const {solid} = solidOf(p);
  edge(p, {x: 0, y: 0, width: WIDTH, height: HEIGHT, data: solid}, PALETTES[look.palette].light, 5, [0.3, -0.9], 0.8);
  return p;
}
