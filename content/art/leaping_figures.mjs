// In battles, followers stand on the stage as figures of cardboard, and leap at their targets. This draws them.
import {cutOut} from '../lib/jpeg.mjs';

import {cutFromCardboard} from './cardboard.mjs';
import {HEIGHT, WIDTH} from './cards.mjs';
import {standOnFeet} from './feet.mjs';
import {FightingPicture} from './fighting_faces.mjs';
import {growHead, headOf} from './large_heads.mjs';

const SIDE = 200; // the space around the card's picture, for wings and tails
const LEAST_PART = 0.03; // how much of a thing in the foreground must touch the figure if it belongs to it
/** The size relative to the card's picture. Evolving fills the screen. */
const scaleOf = (isEvolved) => (isEvolved ? 1.25 : 1);

const SHARPER = 1.4; // how much larger people are drawn before their heads grow

/** Leaves out land in the foreground, but not what the figure holds or sits on. */
class LeapingPicture extends FightingPicture {
  #hasLand = false; // from here on
  #eyes;

  constructor({eyes, ...look}, ...paper) {
    super(look, ...paper);
    this.#eyes = eyes;
    this.startFigure();
  }
  startForeground({hasLand}) {
    this.frown(this.#eyes);
    this.#hasLand = hasLand;
  }

  cover(shape, place, margin = 0) {
    const mask = super.cover(shape, place, margin);
    if (!this.#hasLand || !mask.width || this.#isHeld(mask, margin)) return mask;
    return {...mask, width: 0, height: 0, data: new Float32Array(0)};
  }

  #isHeld({x: left, y: top, width, height, data}, margin) {
    const side = SIDE * this.size;
    const isAtLeft = left + margin <= side + 2;
    const isAtRight = left + width - margin >= this.width - side - 2;
    const isHigh = height - 2 * margin > 0.8 * HEIGHT * this.size;
    if ((isAtLeft && isAtRight) || ((isAtLeft || isAtRight) && isHigh)) return false;
    let [all, touching] = [0, 0];
    for (let i = 0; i < data.length; i++) {
      if (data[i] < 0.5) continue;
      all++;
      const at = (top + Math.floor(i / width)) * this.width + left + (i % width);
      if (this.data[at * 4 + 3] > 0.85) touching++;
    }
    return touching > all * LEAST_PART;
  }
}

const MARGIN = 12; // room for a soft shadow of the same picture

/** The part that has something in it. It keeps the picture's middle. */
export function trimmed(picture) {
  const {width, height, data} = picture;
  let [aside, high] = [0, 0];
  for (let y = 0, k = 3; y < height; y++)
    for (let x = 0; x < width; x++, k += 4)
      if (data[k] > 0.06) {
        aside = Math.max(aside, Math.ceil(Math.abs(x + 0.5 - width / 2)));
        high = Math.max(high, Math.ceil(Math.abs(y + 0.5 - height / 2)));
      }
  aside = Math.min(aside + MARGIN, width / 2);
  high = Math.min(high + MARGIN, height / 2);
  return picture.part(width / 2 - aside, height / 2 - high, 2 * aside, 2 * high);
}

export const sizeAt = (scale) => ({
  width: Math.round((WIDTH + 2 * SIDE) * scale),
  height: Math.round((HEIGHT + 2 * SIDE) * scale),
});
const scaled = ({x, y, size, ...more}, scale) => ({
  ...more,
  x: (x + SIDE) * scale,
  y: (y + SIDE) * scale,
  size: size * scale,
});

/** The card's figure with SIDE around it. scale: relative to the card's picture; mood: instead of the figure's own one */
function drawFigure({scene, card, isEvolved, head, mood}, scale) {
  const eyes = scene.eyes(isEvolved)?.map((eye) => scaled(eye, scale));
  const look = {card, isEvolved, eyes, mood, head: head && scaled(head, scale)};
  const {width, height} = sizeAt(scale);
  const paper = (light, face) => new LeapingPicture(look, width, height, light, face, scale);
  const picture = scene.alone(card, isEvolved, {paper, x: SIDE * scale, y: SIDE * scale, scale});
  picture.data.fill(0, Math.round((SIDE + HEIGHT) * scale) * width * 4); // the card's lower edge
  return picture;
}

/** The same, but people have large heads. */
export function figureOnStage(figure, scale) {
  if (!figure.head) return drawFigure(figure, scale);
  return growHead(drawFigure(figure, scale * SHARPER), sizeAt(scale), scaled(figure.head, scale));
}

/** The whole figure as it is cut from cardboard. */
export function standingFigure(figure, scale) {
  const {card, isEvolved} = figure;
  const look = {card, isEvolved, size: scale, head: figure.head && scaled(figure.head, scale)};
  return cutFromCardboard(standOnFeet(figureOnStage(figure, scale), look), scale);
}

/** A follower's figure. Its middle is that of the card's picture, so that it lies exactly on the figure there. */
export async function leapingFigure(card, isEvolved) {
  const scene = (await import(`./card_scenes/${card.scene}.mjs`)).default;
  const scale = scaleOf(isEvolved);
  const figure = {scene, card, isEvolved, head: headOf(scene, card, isEvolved)};
  return {png: cutOut(trimmed(standingFigure(figure, scale)))};
}
