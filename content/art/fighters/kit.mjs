// Followers as they stand on the stage of a battle. Each has a file CLASS/CARD.mjs here, with the same name as its card's
// scene, whose default export is `fighter(draw)`. Figures are small on the screen, so they are made of few large shapes.
// docs/formats.md says what makes a good one ("A follower's figure").
//
// This file also exports the tools that all of them use. People's faces are in people.mjs. Parts that many have are in
// eyes.mjs, faces.mjs, limbs.mjs, beasts.mjs and things.mjs. acting.mjs has how people stand, strike and fall. Parts of
// a single class are in its folder.
//
// In all these files, `cut` and `own` are cut functions, see kit.mjs of card_scenes: own(shape, tone) lays a sheet of paper,
// and own.in(place) returns a cut function for a place within this one. `how` is what `fighter` passes to `draw`.
import {cutOut} from '../../lib/jpeg.mjs';
import {cutter} from '../card_scenes/kit.mjs';
import {cutFromCardboard} from '../cardboard.mjs';

import {FigurePicture} from './sheets.mjs';
import {lightOnStage} from './stage_light.mjs';

export {blend, circle, polygon, rect, ring, star, stroke, xy} from '../../lib/draw.mjs';
export {brush, line} from '../brushes.mjs';
export {flat, GOLD, many} from '../card_scenes/kit.mjs';
export {INK} from '../faces.mjs';

const LIGHT = {tint: '#fff0c8', way: [0.6, -0.7], strong: 0.4, wide: 4, shade: '#5a1c4c'}; // the sun is at the upper right
const [WIDTH, HEIGHT] = [784, 912];
const PAINT = 1.4; // the size of strokes and shades, relative to those on cards
const MARGIN = 12; // room for a soft shadow of the same picture

const SOFT_LIGHT = {glow: 0.45, edge: 0.25}; // more would look like gloss
const DUCKING = {turn: -0.2, at: [-30, 0]}; // backwards, away from the blow

/**
 * Makes a fighter. draw(cut, how) draws it. It looks to the right, its middle is at 0, 0, its feet stand at y 240, and its
 * head ends at about -240. It is at most 700 wide. how:
 *   isEvolved
 *   strikes    the moment of its blow, at an opponent right before it
 *   isHurt     it is hit and leans back, with an eye or both shut. `cut` is already turned that way
 * Returns
 *   leap(isEvolved), strike(isEvolved), hurt(isEvolved)  the figure that stands, strikes or is hit, cut out. All have the
 *                                                        same middle. src/battle/view/combat/free_figure.cpp knows the
 *                                                        scales of the last two
 *   onStage(how, scale)                                  the same figure before it is trimmed and stored, for tools
 */
export function fighter(draw) {
  const onStage = (how, scale = 1) => {
    const [width, height] = [WIDTH, HEIGHT].map((side) => 2 * Math.round((side * scale) / 2)); // even, because `trimmed` halves them
    const sheet = new FigurePicture(width, height, LIGHT, undefined, PAINT * scale);
    sheet.depth = 0.55; // stronger shade would hide the faces, because figures are small
    const cut = cutter(sheet, {x: width / 2, y: height / 2, scale}, LIGHT);
    draw(how.isHurt ? cut.in(DUCKING) : cut, how);
    return lightOnStage(cutFromCardboard(sheet.finish(0), scale), scale, SOFT_LIGHT);
  };
  const figure = (how, scale) => ({png: cutOut(trimmed(onStage(how, scale)))});
  return {
    onStage,
    leap: (isEvolved) => figure({isEvolved}, isEvolved ? 1.25 : 1), // evolving fills the screen
    strike: (isEvolved) => figure({isEvolved, strikes: true}, 1),
    hurt: (isEvolved) => figure({isEvolved, isHurt: true}, 0.8),
  };
}

/** Leaves out what is empty around a figure. It stays in the middle of its picture. */
function trimmed(picture) {
  const {width, height, data} = picture;
  let [farAside, farUp] = [0, 0]; // from the middle, in both directions
  for (let y = 0, k = 3; y < height; y++)
    for (let x = 0; x < width; x++, k += 4)
      if (data[k] > 0.06) {
        farAside = Math.max(farAside, Math.abs(x + 0.5 - width / 2));
        farUp = Math.max(farUp, Math.abs(y + 0.5 - height / 2));
      }
  const [x, y] = [Math.min(width / 2, Math.ceil(farAside) + MARGIN), Math.min(height / 2, Math.ceil(farUp) + MARGIN)];
  return picture.part(width / 2 - x, height / 2 - y, 2 * x, 2 * y);
}
