// Followers on the stage of a battle glare at their enemies, or mock them. People change their expression. On all, the
// eyes are found while the picture is painted, and get bold brows that are still seen when the figure is small.
import {blend, color, hex, random} from '../lib/draw.mjs';

import {brightness, faceIn, marksOf} from './card_marks.mjs';
import {PaintedPicture} from './card_paint.mjs';
import {INK} from './faces.mjs';
import {LargeFeatures} from './large_heads.mjs';

/** Expressions of people, as `moodAt` returns them, and the angles of the bold brows: the left one, the right one. */
const GLARE = {face: ['open', 'angry', 'grin'], profile: {lid: 'open', lips: 'open', brow: -0.4}, brows: [0.42, 0.42]};
const SHOUT = {...GLARE, face: ['open', 'angry', 'merry']};
const CHEEKY = {
  face: ['aside', 'doubt', 'grin'],
  profile: {lid: 'low', lips: 'smile', brow: -0.2},
  brows: [0.36, -0.2],
};
/** With large heads, all eyes are wide open. */
const MOCKING = {...CHEEKY, face: ['open', 'doubt', 'wry'], profile: {...CHEEKY.profile, lid: 'open'}};
const MOODS = {
  usual: [GLARE, SHOUT, CHEEKY],
  large: [
    GLARE,
    SHOUT,
    MOCKING,
    {...GLARE, face: ['open', 'angry', 'cry']}, // a battle cry
    {...MOCKING, face: ['open', 'up', 'laugh'], brows: [-0.12, -0.12]},
  ],
};
/** Without brows, because the eyes are closed. */
export const HURT = {face: ['hurt', 'sad', 'cry'], profile: {lid: 'hurt', lips: 'hurt', brow: 0.5}};
const moodOf = ({id}, moods) => moods[Math.floor(random(id)() * moods.length)];

/** Its inner end is on the right. */
const BROW = 'M-52 -10C-30 -24 20 -18 50 2C56 8 50 20 40 18C12 8 -22 4 -46 8C-58 8 -60 -4 -52 -10Z';
const BROW_WIDTH = 110;

/** A card's picture whose steps of painting have numbers. */
export class CountedPicture extends PaintedPicture {
  isSmooth = true;
  #step = 0;

  cover(shape, place, margin) {
    const step = ++this.#step;
    return Object.assign(super.cover(this.startStep(step, shape), place, margin), {step, shape, place});
  }
  /** Returns what is painted of the step's shape. */
  startStep(step, shape) {
    return shape;
  }
  /** Covers something without counting it. */
  find(shape, place) {
    return super.cover(shape, place);
  }
  lay(mask, tone, isFlat, rim) {
    super.lay(mask, tone, isFlat, rim);
    this.notice(mask, {tone, isFlat});
    return this;
  }
  paint(mask, paint, options = {}) {
    super.paint(mask, paint, options);
    const isPlain = typeof paint === 'string' && !options.add && !(options.alpha < 0.6);
    if (!options.down) this.notice(mask, {tone: isPlain ? paint : undefined, isFlat: true});
    return this;
  }
  isOnFace({x, y}, margin = 0) {
    return Math.hypot(x - this.face.x, y - this.face.y) < this.face.radius + margin;
  }
}

export class FightingPicture extends CountedPicture {
  marks = []; // of the figure, around its face
  isPerson = false;
  #mood;
  #features;
  #hasFigure = false;

  /** head: of a person, if it grows. Its eyes needn't be found. mood: instead of the card's own one */
  constructor({card, head, mood = moodOf(card, head ? MOODS.large : MOODS.usual)}, ...paper) {
    super(...paper);
    this.#mood = mood;
    this.#features = head && new LargeFeatures(head);
  }
  cover(shape, place, margin) {
    const cover = (...what) => super.cover(...what, margin);
    return this.#features ? this.#features.cover(shape, place, cover) : cover(shape, place);
  }
  startFigure() {
    this.#hasFigure = true;
  }
  moodAt(place) {
    if (!this.isOnFace(place)) return {};
    this.isPerson = true;
    return this.#mood;
  }
  notice({x, y, width, height, step, shape, place}, look) {
    const {face} = this;
    if (!this.#hasFigure || !step || this.#features) return;
    const nearest = {x: Math.max(x, Math.min(x + width, face.x)), y: Math.max(y, Math.min(y + height, face.y))};
    if (!this.isOnFace(nearest, 0.3 * face.radius)) return;
    const marks = marksOf(shape, (part) => this.find(part, place), {step, ...look});
    this.marks.push(...marks.filter((mark) => this.isOnFace(mark, 0.3 * face.radius)));
  }

  /** Draws brows above the eyes. known: places of the eyes, if they can't be found */
  frown(known = this.#features?.eyes) {
    if (!this.#mood.brows) return;
    const {eyes, ...look} = faceIn(this.marks, this.face, known);
    const isProfileToLeft = eyes.length === 1 && eyes[0].x < this.face.x;
    eyes.forEach((eye, i) => this.#brow(eye, look, isProfileToLeft || i > 0));
  }
  #brow(eye, {turn, apart}, isRight) {
    const wide = Math.max(eye.size * (eye.hasWhite ? 1.15 : 1.7), 0.5 * apart);
    const scale = wide / BROW_WIDTH;
    const up = eye.high * (eye.hasWhite ? 0.5 : 0.8) + 0.16 * wide;
    const place = {
      x: eye.x + Math.sin(turn) * up,
      y: eye.y - Math.cos(turn) * up,
      turn: turn + this.#mood.brows[Number(isRight)] * (isRight ? -1 : 1),
      sx: isRight ? -scale : scale,
      sy: scale,
    };
    super.paint(this.find(BROW, place), this.#browToneAt(place));
  }
  /** A dark shade of what is there, or a pale one on the darkest faces. */
  #browToneAt({x, y}) {
    const k = (Math.round(y) * this.width + Math.round(x)) * 4;
    const own = [...this.data.subarray(k, k + 3), 1];
    return brightness(own) < (this.#features ? 0.07 : 0.16)
      ? blend(hex(own), '#ffe9b8', 0.7)
      : blend(hex(own), INK, 0.8);
  }
}
