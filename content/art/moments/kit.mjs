// Pictures that fill the screen at the moment of a chapter that players shall remember: "@ still snail" in a scene. Each
// leader's road and each tale has a file here. Others are in ../story_stills.mjs, and "dawn" is in ../story_map.mjs.
// The lower fifth of a picture is often covered by texts.
import {random, xy} from '../../lib/draw.mjs';
import {PEOPLE} from '../../story/people.mjs';
import {cutter, flat} from '../card_scenes/kit.mjs';
import {drawShoulder, dressedArm, GESTURES, HOLDING} from '../gestures.mjs';
import {onHead} from '../leader_heads/index.mjs';
import {ELBOW, WRIST} from '../limbs.mjs';
import {Canvas, expose, finish} from '../paint.mjs';
import {aroundFace, paintPart} from '../painted_people.mjs';
import {PARTS, placesOf} from '../puppets.mjs';
import {setBack} from '../set_back.mjs';
import {dressed} from '../story_looks.mjs';
import {castShadow, cropped, JOINTED_ARMS, lightOutline, shadeAway} from '../story_parts.mjs';
import {BACKDROPS, calm} from '../story_places.mjs';

import {distance, figure} from './cast.mjs';
import {TAN} from './things.mjs';

const WIDTH = 1170;
const HEIGHT = 720;
const SHARP = 1.2; // pixels for each unit, because screens are larger than the picture
const ORDER = PARTS.map(([name]) => name).filter((name) => !/_|fringe|hat/.test(name) && !JOINTED_ARMS.includes(name));
const SOFT = 0.5; // how strong the light along edges is: hard, bright ones would look like stickers
const FALL = '#2a0830'; // the colour of shadows on what is behind
/**
 * Lays a person on the picture with a shadow. The sheet gets darker away from the light, but the face, which is the
 * first thing that players shall see, stays bright. face: its place and radius.
 */
function lay(picture, sheet, {at: [lx, ly], far, shade}, {flip, dark, shadow, face: [fx, fy, radius]}) {
  const {width, height, data} = picture;
  const tone = [1, 3, 5].map((i) => parseInt(shade.slice(i, i + 2), 16) / 255);
  const cover = new Float32Array(width * height);
  const from = (x, y) => (y * width + (flip ? width - 1 - x : x)) * 4;
  const borders = {left: width, top: height, right: 0, bottom: 0};
  for (let y = 0, i = 0; y < height; y++)
    for (let x = 0; x < width; x++, i++) {
      if (!(cover[i] = sheet.data[from(x, y) + 3])) continue;
      if (x < borders.left) borders.left = x;
      if (x >= borders.right) borders.right = x + 1;
      if (y < borders.top) borders.top = y;
      borders.bottom = y + 1;
    }
  const mask = cropped({width, height, data: cover}, borders, Math.ceil(2 * shadow));
  picture.paint(picture.blur(mask, shadow), shade, {alpha: 0.5, down: Math.round(shadow / 3)});
  for (let y = 0, i = 0; y < height; y++)
    for (let x = 0; x < width; x++, i++) {
      if (!cover[i]) continue;
      const away = Math.min(1, distance(x - lx, y - ly) / far);
      const near = Math.sqrt(Math.max(0, 1 - distance(x - fx, y - fy) / radius));
      const by = Math.min(1, dark + away ** 1.6 * 0.5 * (1 - near));
      const k = from(x, y);
      for (let c = 0; c < 3; c++)
        data[i * 4 + c] =
          data[i * 4 + c] * (1 - cover[i]) + sheet.data[k + c] * (1 - by) + tone[c] * cover[i] * by * (0.5 + dark / 2);
      data[i * 4 + 3] = 1;
    }
}

/** Light from a place on somebody: along the edges of the body, and of the arms. */
function lightOn({at: [lx, ly], tint}, {at: [x, y], size, flip}) {
  const [dx, dy] = [(lx - x) * (flip ? -1 : 1), ly - y];
  const long = Math.hypot(dx, dy) || 1;
  const way = [dx / long, dy / long];
  const sides = dx > 0 ? ['#d8b8d4', '#fff6ea'] : ['#fff6ea', '#d8b8d4'];
  return {
    lit: {tint, way, strong: 0.6, wide: Math.max(3, 5 / Math.max(1, size)), sides, fall: FALL},
    paper: {tint, way, strong: SOFT, wide: 5, shade: '#2a1a5c'},
  };
}
/** The joints of an arm that holds a thing at x, y. In puppets they are turned differently. */
const holdingAt = ([x, y]) => ({
  arm: {},
  elbow: {dx: x - ELBOW[0], dy: y - ELBOW[1]},
  hand: {dx: -WRIST[0], dy: -WRIST[1]},
});
/** Draws everything but the arms. */
function drawBody({sheet, look, place, pose}, face, hides) {
  const layer = new Canvas(sheet.width, sheet.height);
  ORDER.flatMap((name) => (name === 'head' ? onHead(face) : name))
    .filter((name) => !hides.includes(name))
    .forEach((name) => paintPart(sheet, layer, look, place, pose, name));
}
/** Draws an arm as described for `actor`. resting: relative to the shoulder, if the arm isn't described */
function drawLimb({sheet, look, place, pose, paper, isBare}, joint, arm, resting) {
  const shared = {joint, light: paper, body: pose.body};
  if (arm === null) {
    if (look.leans && !isBare) drawShoulder(sheet, look, place, shared);
    return;
  }
  const {by, item, ...hand} = arm ?? resting;
  const from = arm ? placesOf(look, {x: 0, y: 0, scale: 1}, pose)[joint] : {x: 0, y: 0};
  item?.(cutter(sheet, place, paper).in({at: by.slice(2)}));
  dressedArm(sheet, look, place, {...shared, by: by.map((v, i) => v - (i % 2 ? from.y : from.x)), ...hand});
}

/**
 * Draws somebody with the face at a place.
 *   who          one of PEOPLE
 *   flip         looks to the left
 *   face         eyes, brows and mouth; turned, gaze, tilt: of the head; isTearful: tears stand in open eyes
 *   lean         of the whole body, in radians
 *   left, right  arms, seen by the player before `flip`: {by, hand, grip, item}. by: x and y of elbow and hand, relative
 *                to the face; item(cut): draws a thing in the hand. null draws no arm. If left out, the arm rests
 *   hides        parts that are left out, such as "item". With "cloak", the shoulders are left out, too
 *   only         "left" or "right": draws just this arm, around what was drawn since the body
 *   dark         how much darker, up to 1 for a silhouette
 *   quiet        how much darker the ground behind the head gets. 0 if a light is there
 */
function actor({picture, light, scale}, who, options) {
  const [at, size] = [options.at.map((v) => v * scale), (options.size ?? 1) * scale];
  const {flip = false, face, turned = [8, 1], gaze = [0.6, 0], tilt, isTearful, lean = 0} = options;
  const {left, right, only, hides = [], dark = 0, quiet = 0.4} = options;
  const {lit, paper} = lightOn(light, {at, size, flip});
  const look = aroundFace(dressed(PEOPLE[who].id));
  const thing = right === undefined && !hides.includes('item') && HOLDING[look.holding ?? 'high'];
  const pose = {
    ...{turned, gaze, isTearful, lit, body: {turn: lean}},
    ...(tilt !== undefined && {head: {turn: tilt}}),
    ...(thing && holdingAt(thing.slice(2))),
  };
  const place = {x: flip ? picture.width - at[0] : at[0], y: at[1], scale: size};
  const isBare = hides.includes('cloak');
  const doll = {sheet: new Canvas(picture.width, picture.height, {light: lit}), look, place, pose, paper, isBare};
  // Pads on shoulders are drawn with the arms, because they turn with them.
  if (!only) drawBody(doll, face, [...hides, ...(thing ? [] : ['item']), ...(look.leans ? ['mantle'] : [])]);
  const {rest} = GESTURES;
  const mirrored = {...rest, by: rest.by.map((v, i) => (i % 2 ? v : -v)), thumb: -1};
  if (only !== 'right') drawLimb(doll, 'free', left, rest);
  if (only !== 'left') drawLimb(doll, 'arm', right, thing ? {by: thing, hand: 'fist'} : mirrored);
  if (quiet) calm(picture, at, 330 * size, quiet);
  lay(picture, doll.sheet, light, {flip, dark, shadow: 16 * size, face: [...at, 150 * size]});
}

/**
 * Draws a thing on a single sheet of paper. Only its outline catches the light, and its far side is shaded, as with
 * people. at: its place, from which the direction of the light follows; wide: how far the shade reaches;
 * shines: it has no shadow; shade: how much of red, green and blue stays on the far side; rim: how bright the outline is
 */
function thing(stand, at, draw, {wide = 16, shines = false, shade, rim = 1} = {}) {
  const {picture, light, scale} = stand;
  stand.sheet ??= new Canvas(picture.width, picture.height); // all things share it, because it is large
  const sheet = stand.sheet.prepare({material: 'paper', light});
  const {paper} = lightOn(light, {at: at.map((v) => v * scale), size: scale});
  draw(cutter(sheet, {x: 0, y: 0, scale}, {...paper, strong: 0}));
  shadeAway(sheet, paper.way, wide * scale, shade);
  lightOutline(sheet, {...paper, strong: paper.strong * rim}, {scale, from: {x: -picture.width, y: 0}, far: 1});
  if (!shines) castShadow(picture, sheet, 14 * scale);
  sheet.moveTo(picture);
}

const pathOf = (name) => `Story/Character/Still/pf_st_${name}`;
/**
 * What a file of moments exports. scenes: {name: {light, behind, beings, people, before}}, light: {at, far, tint, shade,
 * way}. The others draw, one after the other. What is behind gets softer and darker. Each receives
 *   cut              lays paper on the picture
 *   next             random numbers
 *   actor, thing     see above
 *   figure           draws somebody from head to foot, see cast.mjs
 *   backdrop(name, place)  a place of the story, seen from nearer or farther: {at, size, turn}
 *   dim(tone, alpha) covers everything so far
 */
export function moments(scenes) {
  const draw = (name) => {
    const scene = scenes[name];
    const seen = {at: [585, 200], far: 1100, tint: '#ffe6b0', shade: '#140c38', way: [0, -1], ...scene.light};
    const light = {...seen, at: seen.at.map((v) => v * SHARP), far: seen.far * SHARP, fall: FALL};
    const paper = {tint: light.tint, way: light.way, strong: SOFT, wide: 5, shade: light.shade};
    const picture = new Canvas(WIDTH * SHARP, HEIGHT * SHARP, {light});
    const stand = {picture, light, scale: SHARP};
    const sheets = (strong) => cutter(picture, {x: 0, y: 0, scale: SHARP}, {...paper, strong});
    const cut = sheets(paper.strong);
    const scenery = {...paper, strong: 0.1}; // bright edges are for people
    const all = 'M-9 -9H1180V730H-9Z';
    const next = random(name.length * 31 + name.charCodeAt(0));
    const stage = {
      cut,
      next,
      actor: (who, options) => actor(stand, who, options),
      figure: (who, options) => figure(stand, who, options),
      thing: (...more) => thing(stand, ...more),
      backdrop: (place, {at: [x, y] = [-19, 0], size = 1, turn = 0} = {}) =>
        BACKDROPS[place](
          cutter(picture, {x: x * SHARP, y: y * SHARP, scale: 0.755 * size * SHARP, turn}, scenery),
          next,
        ),
      dim: (tone, alpha) => cut(all, tone, {alpha, ...flat}),
    };
    scene.behind?.({...stage, cut: sheets(scenery.strong)});
    expose(picture);
    setBack(picture);
    picture.prepare({material: 'paper', light, others: {[TAN]: 'skin'}});
    scene.beings?.(stage);
    scene.people?.(stage);
    scene.before?.(stage);
    picture.material = undefined;
    const clear = `${light.shade}00`;
    const corners = xy([0, clear, 0.62, clear, 1, `${light.shade}b0`]);
    cut(all, {center: [585, 330], radius: 800, stops: corners}, flat);
    finish(picture);
    return picture;
  };
  return {
    PICTURES: Object.fromEntries(Object.keys(scenes).map((name) => [`${pathOf(name)}.png`, () => draw(name)])),
    BUNDLED: Object.fromEntries(
      Object.keys(scenes).map((name) => [
        `Story/Character/pf_st_${name}`,
        () => ({
          children: [
            {
              name: 'Still',
              position: [0, 80, 0],
              Picture: {mainTexture: pathOf(name), width: WIDTH, height: HEIGHT, depth: 6},
            },
          ],
        }),
      ]),
    ),
  };
}
