// In battles, followers stand on the stage as figures of cardboard, and leap at their targets. This draws them.
import {cutOut} from '../lib/jpeg.mjs';

import {cutFromCardboard} from './cardboard.mjs';
import {HEIGHT, WIDTH} from './cards.mjs';
import {FightingPicture} from './fighting_faces.mjs';

const SIDE = 200; // the space around the card's picture, for wings and tails
const LEAST_PART = 0.03; // how much of a thing in the foreground must touch the figure if it belongs to it
/** The size relative to the card's picture. Evolving fills the screen; attacks are as small as the cards in play. */
const scaleOf = (isEvolved) => (isEvolved ? 1.25 : 0.75);

/** Leaves out land in the foreground, but not what the figure holds or sits on. */
class LeapingPicture extends FightingPicture {
  #isForeground = false;
  #eyes;

  constructor(card, eyes, ...paper) {
    super(card, ...paper);
    this.#eyes = eyes;
    this.startFigure();
  }
  startForeground() {
    this.frown(this.#eyes);
    this.#isForeground = true;
  }

  cover(shape, place, margin = 0) {
    const mask = super.cover(shape, place, margin);
    if (!this.#isForeground || !mask.width || this.#isHeld(mask, margin)) return mask;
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
function trimmed(picture) {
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

/** A follower's figure. Its middle is that of the card's picture, so that it lies exactly on the figure there. */
export async function leapingFigure(card, isEvolved) {
  const scene = (await import(`./card_scenes/${card.scene}.mjs`)).default;
  const scale = scaleOf(isEvolved);
  const side = SIDE * scale;
  const eyes = scene
    .eyes(isEvolved)
    ?.map(({x, y, size}) => ({x: x * scale + side, y: y * scale + side, size: size * scale}));
  const paper = (light, face) =>
    new LeapingPicture(card, eyes, WIDTH * scale + 2 * side, HEIGHT * scale + 2 * side, light, face, scale);
  const picture = scene.alone(card, isEvolved, {paper, x: side, y: side, scale});
  picture.data.fill(0, (side + HEIGHT * scale) * picture.width * 4); // the card's lower edge
  return {png: cutOut(trimmed(cutFromCardboard(picture, scale)))};
}
