// The sheets of paper that figures are made of. Cloth, fur, skin and wood are dull and show the strokes of a brush. Only
// metal shines, otherwise all figures would look like plastic.
import {color} from '../../lib/draw.mjs';
import {PaintedPicture} from '../card_paint.mjs';
import {GOLD} from '../card_scenes/kit.mjs';

/** Sheets of exactly these colours are drawn as metal, all others as dull. */
const METALS = new Set([
  ...[GOLD, '#ffc53a', '#ffe79a', '#f0a024', '#f0ac34', '#ffc436'], // gold and brass
  ...['#d0a040', '#f07a2c', '#ff8a2c', '#d4743c', '#c4583a', '#ff7a2c'], // bronze and copper
  ...['#dfe4ff', '#98a4c8', '#6a90e8', '#a8b8e8', '#cfd6f4', '#8a9ae0', '#90a4e0', '#a8ccf4', '#dce8ff', '#b4c8f4'],
  ...['#a8c0f0', '#a8b0cc', '#58b4f0', '#4a4290', '#6c68b4', '#5a5aa8', '#5a50c8', '#4a4a8c'], // steel and iron
]);
const METAL = {gloss: 1.2, bristles: 1, sheen: 0.14};
const DULL = {gloss: 0.35, bristles: 2, sheen: 0};
const PALE = {...DULL, bristles: 1.3}; // strong strokes would look like dirt
const DULL_EDGE = 0.08; // how bright the edge of dull sheets is

/** Chooses the material of each sheet by its colour. */
export class FigurePicture extends PaintedPicture {
  lay(mask, tone, isFlat, rim) {
    const isMetal = METALS.has(tone);
    Object.assign(this, isMetal ? METAL : Math.min(...color(tone)) > 0.68 ? PALE : DULL);
    return super.lay(mask, tone, isFlat, rim && !isMetal ? {...rim, strong: DULL_EDGE} : rim);
  }
}
