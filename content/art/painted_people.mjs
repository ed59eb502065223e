// The parts of people in stories, painted: soft faces, strands of hair, and folds that hang from the shoulders.
import {blend} from '../lib/draw.mjs';

import {cutter} from './card_scenes/kit.mjs';
import {drawHairs, formCloseUp} from './close_faces.mjs';
import {modelFace} from './paint.mjs';
import {placesOf} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';
import {drawPart} from './story_parts.mjs';
import {drawMouth} from './turned_faces.mjs';

/** What the parts of people are made of, and the joint from which hair and folds fall. */
const PAINTED = {
  hair: ['hair', 'head'],
  cloak: ['cloth', 'body'],
  head: ['skin', 'head'],
  fringe: ['hair', 'head'],
  hat: ['hat', 'head'],
  eyes: ['paper', 'head'],
  mantle: ['cloth', 'body'],
};
/** A veil that flows down to the knees. */
const VEIL =
  'M-60 -40C-62 -112 62 -112 60 -40C76 20 96 120 122 246C108 262 94 248 80 262C66 274 54 256 38 268C20 280 -8 260 -30 270C-50 278 -64 256 -82 266C-98 272 -110 256 -122 246C-96 120 -76 20 -60 -40Z';
const veiled = (look) => ({
  ...look,
  wears: undefined,
  locks: VEIL,
  hair: (look.colors ?? PALETTES[look.palette].figure)[2],
});
const HEAD = 1.52; // a head's usual size in a puppet's units

/** Draws a part on an empty Canvas, as `drawPart` does. Returns the canvas. pose.isClose: the face is seen from near */
export function paintPart(canvas, look, place, pose, face, name) {
  const [kind] = name.split('_');
  const [material, joint] = PAINTED[kind] ?? [];
  const at = joint && placesOf(look, place, pose)[joint];
  const own = at && {...at, scale: at.scale * (joint === 'head' ? (look.build?.head ?? HEAD) : 1)};
  if (kind === 'mouth' && pose.isClose) {
    const head = placesOf(look, place, pose).head;
    canvas.prepare({light: pose.lit});
    drawMouth(canvas, {...head, scale: head.scale * (look.build?.head ?? HEAD)}, pose.turned, look, face[2]);
    return canvas;
  }
  const hair = blend(look.hair, '#fff2d0', 0.06); // as `puppet` lights it
  const others = {head: look.beard && {[hair]: 'beard'}, hat: {[hair]: 'hair'}}[kind] || undefined;
  const iris = [blend(look.eye, '#140c24', 0.8), blend(look.eye, '#ffffff', 0.12)];
  const draw = (looks, of = material) => {
    canvas.prepare({material: of, light: pose.lit, place: own, others, iris});
    drawPart(canvas, looks, place, pose, face, name);
  };
  if (kind === 'fringe' && look.glasses) {
    draw({...look, glasses: false});
    draw({...look, cut: undefined}, 'paper'); // the glasses alone
  } else draw(kind === 'hair' && look.wears === 'veil' ? veiled(look) : look);
  if (kind === 'head') modelFace(canvas, own, pose.turned);
  if (kind === 'head' && pose.isClose) formCloseUp(canvas, own, pose.turned, face, look);
  return canvas;
}

/** Draws the lashes and single hairs of a face that is seen from near. */
export function paintHairs(canvas, look, place, pose, face) {
  const at = placesOf(look, place, pose).head;
  canvas.prepare({light: pose.lit});
  drawHairs(cutter(canvas, {...at, scale: at.scale * (look.build?.head ?? HEAD)}, pose.lit), pose.turned, face, look);
  return canvas;
}
