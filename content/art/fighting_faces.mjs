// Followers on the stage of a battle show what they think of it: some glare, others laugh or are afraid. People change
// their expression. On all, the eyes are found while the picture is painted, and get bold brows that are still seen when
// the figure is small.
import {blend, color, hex, random} from '../lib/draw.mjs';

import {brightness, faceIn, marksOf} from './card_marks.mjs';
import {PaintedPicture} from './card_paint.mjs';
import {INK} from './faces.mjs';
import {LargeFeatures} from './large_heads.mjs';

/**
 * Expressions of people, as `moodAt` returns them, and the bold brows of everybody: the angles of the left and the right
 * one, and how far they are raised, in widths of a brow.
 */
const mood = (face, [lid, lips], brows, raised = 0) => ({face, profile: {lid, lips, brow: -0.2}, brows, raised});
const GLARES = mood(['open', 'angry', 'grin'], ['open', 'open'], [0.42, 0.42]);
const LAUGHS = mood(['open', 'up', 'laugh'], ['open', 'open'], [-0.14, -0.14], 0.1);
const AFRAID = mood(['wide', 'sad', 'hurt'], ['open', 'hurt'], [-0.42, -0.42], 0.1);
const ASLEEP = mood(['shut', 'level', 'oh'], ['shut', 'oh'], [-0.2, -0.2]);
/** These suit the evolved, too. */
const BOLD = [
  GLARES,
  LAUGHS,
  mood(['open', 'up', 'smirk'], ['open', 'smile'], [0.12, 0.12], 0.12), // is proud
  mood(['open', 'doubt', 'wry'], ['open', 'smile'], [0.36, -0.2]), // mocks
  mood(['open', 'up', 'merry'], ['open', 'smile'], [-0.24, -0.24], 0.1), // is cheerful
  mood(['open', 'angry', 'merry'], ['open', 'open'], [0.34, 0.34]), // laughs at danger
];
const MOODS = [
  ...BOLD,
  AFRAID,
  mood(['wide', 'up', 'oh'], ['up', 'oh'], [-0.12, -0.12], 0.24), // is surprised
  mood(['smile', 'up', 'laugh'], ['open', 'open'], [-0.24, 0.3]), // laughs with closed eyes; animals lift one brow
];
/** Of those whose cards say how they feel. All others have one by their number. */
const KNOWN_MOODS = {
  'bannerguard/captain_of_the_watch': ASLEEP,
  'bannerguard/siege_engineer': LAUGHS,
  'bannerguard/young_shieldbearer': AFRAID,
  'neutral/cliff_bear': AFRAID,
  'neutral/harbor_mastiff': GLARES,
  'runewright/archivist_maelin': ASLEEP,
  'thornkin/mosslight_hunter': GLARES,
};
/** Without brows, because the eyes are closed. */
export const HURT = {face: ['hurt', 'sad', 'cry'], profile: {lid: 'hurt', lips: 'hurt', brow: 0.5}};
function moodOf({id, scene}, isEvolved) {
  const moods = isEvolved ? BOLD : MOODS;
  const byNumber = moods[Math.floor(random(id)() * moods.length)];
  return (!isEvolved && KNOWN_MOODS[scene]) || byNumber;
}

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
  constructor({card, isEvolved, head, mood = moodOf(card, isEvolved)}, ...paper) {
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
    const usual = Math.max(eye.size * (eye.hasWhite ? 1.15 : 1.7), 0.5 * apart);
    const wide = Math.min(usual, 0.84 * apart); // so that the two don't touch
    const scale = wide / BROW_WIDTH;
    const up = eye.high * (eye.hasWhite ? 0.5 : 0.8) + (0.16 + this.#mood.raised) * wide;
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
