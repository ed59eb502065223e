// In battles, a follower that is hurt squeezes its eyes and cries. This draws what changes in its card's picture.
import {Picture} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

import {faceIn, marksOf} from './card_marks.mjs';
import {PaintedPicture} from './card_paint.mjs';
import {EYES, INK, MOUTHS} from './faces.mjs';

/** People have faces that can change. On all others, the eyes are found and replaced. */
const HURT = {face: ['hurt', 'sad', 'cry'], profile: {lid: 'hurt', lips: 'open', brow: 0.5}};

/** A card's picture that counts the steps in which it is painted, so that a second one can leave out some of them. */
class CountedPicture extends PaintedPicture {
  #step = 0;
  cover(shape, place, margin) {
    const step = ++this.#step;
    return Object.assign(super.cover(this.kept(shape, place, step), place, margin), {step, shape, place});
  }
  kept(shape) {
    return shape;
  }
  lay(mask, tone, isFlat, rim) {
    super.lay(mask, tone, isFlat, rim);
    this.painted(mask, tone, isFlat);
    return this;
  }
  paint(mask, paint, options = {}) {
    super.paint(mask, paint, options);
    const isPlain = typeof paint === 'string' && !options.add && !(options.alpha < 0.6);
    if (!options.down) this.painted(mask, isPlain && paint, true);
    return this;
  }
  boxOf(shape, place) {
    return super.cover(shape, place);
  }
}

/** Remembers the marks on the figure. */
class CalmPicture extends CountedPicture {
  marks = [];
  #hasFigure = false;
  startFigure() {
    this.#hasFigure = true;
  }
  moodAt({x, y}) {
    if (Math.hypot(x - this.face.x, y - this.face.y) < this.face.radius) this.isPerson = true;
    return {};
  }
  painted(mask, tone, isFlat) {
    if (!this.#hasFigure || !tone || !mask.shape) return;
    const {x, y, radius} = this.face;
    const isNear =
      mask.x < x + 1.3 * radius &&
      mask.x + mask.width > x - 1.3 * radius &&
      mask.y < y + 1.3 * radius &&
      mask.y + mask.height > y - 1.3 * radius;
    if (isNear) this.marks.push(...marksOf(this, mask, tone, isFlat));
  }
}

class HurtPicture extends CountedPicture {
  found; // the face, if it isn't a person's
  moodAt({x, y}) {
    return Math.hypot(x - this.face.x, y - this.face.y) < this.face.radius ? HURT : {};
  }
  kept(shape, place, step) {
    const {eyes, mouth} = this.found ?? {eyes: []};
    const zones = [...eyes, mouth].filter((zone) => zone && step >= zone.step && step <= zone.last + 3);
    if (!zones.length) return shape;
    const parts = shape.match(/M[^M]*/g) ?? [];
    if (parts.length > 12) return shape;
    const boxes = parts.map((part) => {
      const {x, y, width, height} = this.boxOf(part, place);
      return {x: x + width / 2, y: y + height / 2, size: Math.max(width, height)};
    });
    const isIn = (zone, box) =>
      box.size < 1.42 * zone.size &&
      Math.abs(box.x - zone.x) < zone.wide / 2 + 0.12 * zone.size &&
      Math.abs(box.y - zone.y) < zone.high / 2 + 0.12 * zone.size;
    // the hole of a ring, such as of glasses
    const isHole = (zone, box) =>
      boxes.some((o) => o.size > 1.42 * zone.size && Math.hypot(o.x - box.x, o.y - box.y) < 3);
    return parts.filter((_, i) => !zones.some((zone) => isIn(zone, boxes[i]) && !isHole(zone, boxes[i]))).join('');
  }
  painted({step}) {
    if (!this.found || !step) return;
    const {eyes, mouth, turn, apart} = this.found;
    const put = (shape, tone, {x, y}, scale, flip = 1) =>
      super.paint(this.boxOf(shape, {x, y, turn, sx: scale * flip, sy: scale}), tone, {isFlat: true});
    eyes.forEach((eye, i) => {
      if (eye.isDone || step < eye.last) return;
      eye.isDone = true;
      const size = Math.max(eye.size / (eye.hasWhite ? 36 : 20), apart / 120);
      put(EYES.hurt.lid, INK, eye, size, eyes.length > 1 && i === 0 ? -1 : 1);
    });
    if (!mouth || mouth.isDone || step < mouth.last) return;
    mouth.isDone = true;
    const size = Math.max(0.42 * apart, Math.min(0.62 * apart, mouth.wide)) / 27;
    for (const [shape, tone] of MOUTHS.cry) put(shape, tone, mouth, size);
  }
}

/** The part of a picture that differs from another one. Its middle is the picture's middle. */
function changed(picture, before) {
  const {width, height, data} = picture;
  const differs = new Float32Array(width * height);
  let [aside, high] = [0, 0];
  for (let i = 0; i < differs.length; i++) {
    const most = Math.max(...[0, 1, 2].map((c) => Math.abs(data[i * 4 + c] - before.data[i * 4 + c])));
    if (most < 0.03) continue;
    differs[i] = 1;
    aside = Math.max(aside, Math.abs((i % width) + 0.5 - width / 2));
    high = Math.max(high, Math.abs(Math.floor(i / width) + 0.5 - height / 2));
  }
  if (!aside) return new Picture(1, 1);
  const soft = new Picture(width, height).blur({x: 0, y: 0, width, height, data: differs}, 2);
  const patch = new Picture(width, height).each((x, y) => {
    const i = y * width + x;
    return [data[i * 4], data[i * 4 + 1], data[i * 4 + 2], Math.min(1, soft.data[i] * 4)];
  });
  [aside, high] = [aside, high].map((v) => Math.ceil(v + 2));
  [aside, high] = [Math.min(aside, width / 2), Math.min(high, height / 2)];
  return patch.part(width / 2 - aside, height / 2 - high, 2 * aside, 2 * high);
}

/** What covers a follower's picture while it is hurt. It is empty if its face can't change. */
export async function hurtFace(card, evolved) {
  const scene = (await import(`./card_scenes/${card.scene}.mjs`)).default;
  const calm = scene.art(card, {evolved, paper: (...paper) => new CalmPicture(...paper)});
  const found = calm.isPerson ? undefined : faceIn(calm.marks, calm.face);
  if (!calm.isPerson && !found) return new Picture(1, 1);
  const paper = (...size) => Object.assign(new HurtPicture(...size), {found});
  return {png: cutOut(changed(scene.art(card, {evolved, paper}), calm))};
}
