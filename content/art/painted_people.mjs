// The parts of people in stories, painted: their heads, and clothes with folds that hang from the shoulders.
import {PaintedPicture} from './card_paint.mjs';
import {FigurePicture} from './fighters/sheets.mjs';
import {drawHead} from './leader_heads/index.mjs';
import {lay} from './paper.mjs';
import {placesOf} from './puppets.mjs';
import {drawPart} from './story_parts.mjs';

const MATERIALS = {cloak: 'cloth', mantle: 'cloth'};

/**
 * Draws a part of a leader, as `drawHead` and `drawPart` do. layer: an empty Canvas of the same size; pose.turned:
 * negative if the face looks to the left
 */
export function paintPart(picture, layer, look, place, pose, name) {
  const {head, body} = placesOf(look, place, pose);
  const light = {tint: '#d8a888', way: pose.lit.way, shade: '#2a1450'}; // dim, because finished scenes are brighter
  const face = {...head, radius: 95 * head.scale};
  const Sheet = look.isCaped ? FigurePicture : PaintedPicture;
  const sheet = new Sheet(picture.width, picture.height, light, face, Math.max(0.2, 0.8 * place.scale));
  sheet.isSmooth = true;
  if (look.isCaped) sheet.calm = 0; // strokes of a brush are seen on the face, too
  if (name === 'head') sheet.depth = 0.5; // skin is shaded evenly
  if (drawHead(sheet, {...look, side: pose.turned?.[0] < 0 ? -1 : 1}, place, pose, name)) {
    lay(picture, sheet.finish(0));
    return;
  }
  layer.prepare({material: MATERIALS[name], light: pose.lit, place: MATERIALS[name] && body});
  drawPart(layer, look, place, pose, name);
  layer.moveTo(picture);
}
/** A look whose face is at 0, 0, whatever its size. Necks then end where faces do. zoom: of the head */
export function aroundFace({build: {head, neck, ...build}, ...look}, zoom = 1) {
  const lift = 38 * head;
  return {...look, build: {...build, head: head * zoom, neck: (neck - lift) * (0.3 + zoom * 0.7), lift: lift * zoom}};
}
