// People who are seen from head to foot in the wide pictures of moments. Each stands on a small sheet of its own, on
// which light falls from one side: it wraps around the edges that face it, and the other side lies in the shade.
import {blend, xy} from '../../lib/draw.mjs';
import {PEOPLE} from '../../story/people.mjs';
import {drawArm} from '../arms.mjs';
import {cutter, ribbon} from '../card_scenes/kit.mjs';
import {dressedArm, drawShoulder, GESTURES} from '../gestures.mjs';
import {onHead} from '../leader_heads/index.mjs';
import {Canvas} from '../paint.mjs';
import {aroundFace, paintPart} from '../painted_people.mjs';
import {placesOf} from '../puppets.mjs';
import {PALETTES} from '../scenery.mjs';
import {dressed} from '../story_looks.mjs';
import {shadeAway, solidOf} from '../story_parts.mjs';

/** Like Math.hypot, which is too slow for each pixel. */
export const distance = (x, y) => Math.sqrt(x * x + y * y);

/** A leg from the hip to the ankle, with a boot or shoe whose toes point to the right. toes: -1 for the left */
export function leg(own, numbers, {wide = 44, tone, boot, sole = 1, toes = 1, turn = 0}) {
  const way = xy(numbers);
  own(ribbon(way, wide, wide * 0.84, wide * 0.62), tone, {shadow: 6});
  const foot = own.in({at: way.at(-1), size: (wide / 44) * sole, flip: toes, turn: turn * toes});
  foot('M-20 -46C-8 -52 12 -52 22 -46L24 -4C44 0 62 8 62 26C62 32 56 34 48 34H-16C-24 34 -26 26 -24 12Z', boot, {shadow: 6}); // prettier-ignore
  foot('M-23 -50C-8 -57 14 -57 26 -50L26 -36C12 -42 -10 -42 -23 -36Z', boot, {shadow: 4});
}

/** Light that wraps around the edges of a sheet which face it: soft and wide, then thin and bright. */
function wrapLight(sheet, {way: [x, y], tint}, size) {
  const {solid, left, top, right, bottom} = solidOf(sheet);
  if (left >= right) return;
  const [width, height] = [right - left, bottom - top];
  const part = new Float32Array(width * height);
  for (let r = 0, i = 0; r < height; r++)
    for (let c = 0; c < width; c++, i++) part[i] = solid[(r + top) * sheet.width + c + left];
  for (const [far, soft, alpha] of [
    [18 * size, 16 * size, 0.2],
    [5, 4, 0.36],
  ]) {
    const blurred = sheet.blur({width, height, data: part}, soft).data;
    const [dx, dy] = [Math.round(x * far), Math.round(y * far)];
    const data = new Float32Array(width * height);
    for (let r = 0, i = 0; r < height; r++)
      for (let c = 0; c < width; c++, i++) {
        if (!part[i]) continue;
        const [fc, fr] = [c + dx, r + dy];
        const isInside = fc >= 0 && fr >= 0 && fc < width && fr < height;
        data[i] = part[i] * (1 - (isInside ? blurred[fr * width + fc] : 0));
      }
    sheet.paint({x: left, y: top, width, height, data}, tint, {alpha, add: true});
  }
}

/** The shadow on the ground: it begins at the feet and falls away from the light. */
function fall(picture, at, {y: ground, long = 1.4, slant = 0, alpha = 0.5}, shade) {
  const {width, height} = picture;
  const top = Math.max(0, Math.round(ground) - 12); // the blurred edge needs some room
  const high = Math.max(0, Math.min(height, Math.round(ground) + 350) - top);
  const data = new Float32Array(width * high);
  for (let y = Math.max(0, Math.round(ground)); y < top + high; y++)
    for (let x = 0; x < width; x++) {
      const away = y - ground;
      data[(y - top) * width + x] =
        at(Math.round(x - slant * away), Math.round(ground - away / long)) * Math.max(0, 1 - away / 340);
    }
  picture.paint(picture.blur({x: 0, y: top, width, height: high, data}, 5), shade, {alpha});
}

const ROOM = [-270, -236, 250, 520];
/** Joins a person's sheet with the picture. Far from the light, it gets darker. */
function join({picture, light}, sheet, {at: [x, y], size, flip, dark, ground, shadow}, [left, top]) {
  const {width, height, data} = picture;
  const way = flip ? -1 : 1;
  const offset = [x + way * left * size, y + top * size].map(Math.round);
  const indexOf = (px, py) => {
    const [c, r] = [way * (px - offset[0]), py - offset[1]];
    return c >= 0 && r >= 0 && c < sheet.width && r < sheet.height ? (r * sheet.width + c) * 4 : -1;
  };
  const coverOf = (px, py) => {
    const k = indexOf(px, py);
    return k < 0 ? 0 : sheet.data[k + 3];
  };
  if (ground) fall(picture, coverOf, ground, light.shade);
  const from = Math.max(0, flip ? offset[0] - sheet.width : offset[0]);
  const to = Math.min(width, from + sheet.width + 1);
  const [first, last] = [Math.max(0, offset[1]), Math.min(height, offset[1] + sheet.height)];
  const cover = new Float32Array(Math.max(0, to - from) * Math.max(0, last - first));
  for (let py = first, i = 0; py < last; py++) for (let px = from; px < to; px++, i++) cover[i] = coverOf(px, py);
  const mask = {x: from, y: first, width: to - from, height: last - first, data: cover};
  if (shadow) picture.paint(picture.blur(mask, 14 * size + 4), light.shade, {alpha: shadow, down: 4});
  const tone = [1, 3, 5].map((i) => parseInt(light.shade.slice(i, i + 2), 16) / 255);
  for (let py = first, i = 0; py < last; py++)
    for (let px = from; px < to; px++, i++) {
      if (!cover[i]) continue;
      const away = Math.min(1, distance(px - light.at[0], py - light.at[1]) / light.far);
      const near = Math.sqrt(Math.max(0, 1 - distance(px - x, py - y) / (130 * size))); // faces stay bright
      const by = Math.min(1, dark + away ** 1.6 * 0.5 * (1 - near));
      const [k, to4] = [indexOf(px, py), (py * width + px) * 4];
      for (let c = 0; c < 3; c++)
        data[to4 + c] = data[to4 + c] * (1 - cover[i]) + sheet.data[k + c] * (1 - by) + tone[c] * cover[i] * by;
      data[to4 + 3] = 1;
    }
}

const {rest} = GESTURES;
const RESTING = {left: rest, right: {...rest, by: rest.by.map((v, i) => (i % 2 ? v : -v)), thumb: -1}};
const JOINTS = {left: 'free', right: 'arm'};
/** Draws an arm in somebody's usual clothes. arm: elbow and hand relative to the face, or null for none */
function usualArm({sheet, look, place, middle, paper, body}, side, arm) {
  const shared = {joint: JOINTS[side], light: paper, body};
  if (arm === null) {
    if (look.leans) drawShoulder(sheet, look, place, shared);
    return;
  }
  const {by, isBehind, ...hand} = arm ?? RESTING[side];
  const at = placesOf(look, place, {body})[shared.joint];
  const from = arm ? {x: (at.x - middle.x) / place.scale, y: (at.y - middle.y) / place.scale} : {x: 0, y: 0};
  dressedArm(sheet, look, place, {...shared, by: by.map((v, i) => v - (i % 2 ? from.y : from.x)), ...hand});
}
/** Clothes that end higher, so that legs are seen. */
const shortened = (dress, hem) => {
  const end = (path) => path.replace(/ 312(?=\D|$)/g, ` ${hem}`);
  return (cut, ...more) =>
    dress(
      (path, tone, {strands, ...options} = {}) => {
        const marks = strands?.map(([mark, ...look]) => [end(mark), ...look]);
        cut(end(path), tone, {...options, ...(marks && {strands: marks})});
      },
      ...more,
    );
};
const IN_TROUSERS = ['divev', 'losaria', 'tolly'];
/** The shoes of somebody who stands. */
const shoes = (own, tone) => {
  for (const s of [-1, 1])
    own(`M${s * 8} 286H${s * 50}V306C${s * 66} 312 ${s * 70} 330 ${s * 54} 332H${s * 12}C${s * 6} 332 ${s * 6} 320 ${s * 8} 310Z`, tone, {shadow: 5}); // prettier-ignore
};

/** Where somebody's parts are, so that the face is at 0, 0 however far the body leans. */
function stand(who, {zoom = 0.86, hem, lean}, [left, top], size) {
  const look = aroundFace(dressed(PEOPLE[who].id), zoom);
  const {neck} = look.build;
  if (hem) look.dress = shortened(look.dress, hem);
  const [x, y] = [-left * size, -top * size];
  const leaning = [Math.sin(lean) * neck * size, (1 - Math.cos(lean)) * neck * size];
  return {look, middle: {x, y, scale: size}, place: {x: x - leaning[0], y: y - leaning[1], scale: size}};
}
/** The sheet that somebody is drawn on, with all that its parts share. way: to the light, as the sheet sees it */
function dollOf(who, options, {tint}, way, size) {
  const {turned, gaze = [0.6, 0], tilt = 0, isTearful, lean, room} = options;
  const [width, height] = [(room[2] - room[0]) * size, (room[3] - room[1]) * size].map(Math.ceil);
  const {look, place, middle} = stand(who, options, room, size);
  // Shade is always on one side, because below people it looks like a dirty hem.
  const aside = [(way[0] < 0 ? -1 : 1) * Math.max(0.8, Math.abs(way[0])), way[1] * 0.3];
  const sides = way[0] > 0 ? ['#d0a8cc', '#fff6ea'] : ['#fff6ea', '#d0a8cc'];
  const lit = {tint, way: aside, strong: 0.6, wide: 4, sides};
  const paper = {tint, way, strong: 0.35, wide: 2.6, shade: '#2a1a5c'};
  const sheet = new Canvas(width, height, {light: lit, material: 'paper'});
  const layer = new Canvas(width, height, {light: lit});
  const pose = {turned, gaze, isTearful, lit, body: {turn: lean}, head: {turn: tilt - lean}};
  const [dark, cloak, light, accent] = look.colors ?? PALETTES[look.palette].figure;
  const usual = {sleeve: look.sleeve ?? cloak, cuff: accent, skin: look.skin, ...look.arms};
  const own = cutter(sheet, middle, paper);
  own.arm = (points, more) => drawArm(own, xy(points), {...usual, ...more});
  const part = (name) => paintPart(sheet, layer, look, place, pose, name);
  const colors = {dark, middle: cloak, light, accent, skin: look.skin, hair: look.hair};
  return {who, sheet, look, place, middle, paper, body: pose.body, aside, own, colors, part};
}

/** Somebody's usual clothes, with shoes or what `legs` draws. */
function drawClothes({who, sheet, look, place, body, paper, colors, part}, legs) {
  const below = cutter(sheet, placesOf(look, place, {body}).body, paper);
  const isInTrousers = IN_TROUSERS.includes(who); // so the shoes are in front
  const feet = () => shoes(below, blend(colors.dark, '#2a1434', 0.5));
  if (legs) legs(below, colors);
  else if (!isInTrousers) feet();
  part('cloak');
  if (!legs && isInTrousers) feet();
}
/** Draws everybody from back to front. */
function drawAll(doll, options) {
  const {look, own, colors, part} = doll;
  const {behind, body, front, legs, parts} = options;
  const arms = body || parts ? [] : ['left', 'right'];
  const arm = (side) => usualArm(doll, side, options[side]);
  behind?.(own, colors);
  if (parts) parts.forEach(part);
  else {
    part('hair');
    arms.filter((side) => options[side]?.isBehind).forEach(arm);
    if (body) body(own, colors);
    else drawClothes(doll, legs);
    onHead(options.face)
      .filter((name) => !options.hides?.includes(name))
      .forEach(part);
    arms.filter((side) => !options[side]?.isBehind).forEach(arm);
  }
  front?.(own, colors);
}

/** How far a sheet has to reach to the left, top, right and bottom, with room for arms that are stretched out. */
function roomFor({left, right}) {
  const hands = [left, right].filter(Boolean).map(({by}) => by.slice(2));
  const far = (k, ...more) => [...hands.map((at) => at[k]), ...more];
  const [from, top, to, bottom] = ROOM;
  const hand = 56;
  return [Math.min(...far(0, from + hand)) - hand, Math.min(...far(1, top + hand)) - hand, Math.max(...far(0, to - hand)) + hand, bottom]; // prettier-ignore
}
/**
 * Draws somebody from head to foot. Places are relative to the face, in units of the head: the chin is at y 50, and the
 * shoulders are at 84.
 *   who          one of PEOPLE
 *   at, size     the place of the face; flip: looks to the left
 *   face         eyes, brows and mouth; turned, gaze, tilt: of the head; isTearful: tears stand in open eyes
 *   zoom         size of the head compared with the body; lean: of the body around the face, in radians
 *   left, right  arms, seen by the player before `flip`: {by, hand, grip, thumb}. by: x and y of elbow and hand;
 *                isBehind: the arm is behind the body. null draws no arm. If left out, the arm rests
 *   hem          where the clothes end, if higher than on the ground. legs(own, colors) draws what is below, in units of
 *                the clothes: shoulders at y -60, ground at 312
 *   behind, front  draw(own, colors): behind and in front of everything. own.arm(points, options) draws an arm through
 *                shoulder, elbow and hand
 *   body         the same, instead of the usual clothes and arms
 *   hides        parts of the head that are left out
 *   parts        only these parts are drawn; none for just an arm in front of somebody else
 *   way          where the light comes from. Without it: from the light's place
 *   dark         up to 1 for a silhouette; shadow: strength of the one behind the person; shade: how far it reaches on
 *                the side that looks away from the light
 *   ground       {y, long, slant}: where the feet stand, and how the shadow falls
 *   room         how far the sheet reaches to the left, top, right and bottom, if more than arms need it
 */
export function figure(stage, who, {turned = [8, 1], lean = 0, room, ...options}) {
  const {flip = false, dark = 0, shadow = 0.4, shade = 26, ground} = options;
  const {light, scale} = stage;
  const [at, size] = [options.at.map((v) => v * scale), (options.size ?? 1) * scale];
  const [dx, dy] = options.way ?? [light.at[0] - at[0], light.at[1] - at[1]];
  const long = Math.hypot(dx, dy) || 1;
  const way = [((flip ? -1 : 1) * dx) / long, dy / long];
  const borders = room ?? roomFor(options);
  const doll = dollOf(who, {...options, turned, lean, room: borders}, light, way, size);
  drawAll(doll, {...options, turned});
  shadeAway(doll.sheet, doll.aside, shade * size, [0.86, 0.78, 0.92]);
  wrapLight(doll.sheet, {way, tint: light.tint}, size);
  const floor = ground && {...ground, y: ground.y * scale};
  join(stage, doll.sheet, {at, size, flip, dark, shadow, ground: floor}, borders);
}
