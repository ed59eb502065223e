// In battles, a follower that is hurt squeezes its eyes and cries. This draws what changes in its card's picture.
//
// People's faces can show that. On all others, eyes and mouth are found in a first picture. A second one leaves them out
// and has others instead.
import {Picture} from '../lib/draw.mjs';
import {cutOut} from '../lib/jpeg.mjs';

import {brightness, faceIn, marksIn, partsOf} from './card_marks.mjs';
import {EYES, INK, MOUTHS} from './faces.mjs';
import {CountedPicture, FightingPicture, HURT} from './fighting_faces.mjs';
import {headOf} from './large_heads.mjs';
import {figureOnStage} from './leaping_figures.mjs';

const PALE = '#ffe9b8'; // for eyes on dark faces
const EYE = 36; // the width of an eye in faces.mjs
const PUPIL = 20;
const MOUTH = 27;

class HurtPicture extends CountedPicture {
  #hidden = new Map(); // the hidden parts of each step
  #waiting = []; // what is drawn instead, and after which step

  moodAt(place) {
    return this.isOnFace(place) ? HURT : {};
  }

  /** Draws other eyes and another mouth on a face, as faceIn() returns it. */
  replace(marks, {eyes, mouth, turn, apart}) {
    eyes.forEach((eye, i) => {
      const scale = Math.max(eye.size / (eye.hasWhite ? EYE : PUPIL), apart / 120);
      const flip = i === 0 && eyes.length > 1 ? -1 : 1;
      this.#instead(marksIn(marks, eye), () => {
        const place = {...eye, turn, sx: scale * flip, sy: scale};
        super.paint(this.find(EYES.hurt.lid, place), this.#isDarkAt(eye) ? PALE : INK);
      });
    });
    if (!mouth) return;
    const scale = Math.max(0.42 * apart, Math.min(0.62 * apart, mouth.wide)) / MOUTH;
    this.#instead(marksIn(marks, mouth), () => {
      for (const [shape, tone] of MOUTHS.cry) super.paint(this.find(shape, {...mouth, turn, scale}), tone);
    });
  }
  #instead(marks, draw) {
    for (const {step, part} of marks) this.#hidden.set(step, [...(this.#hidden.get(step) ?? []), part]);
    this.#waiting.push({after: Math.max(0, ...marks.map(({step}) => step)), draw});
  }
  #isDarkAt({x, y}) {
    const k = (Math.round(y) * this.width + Math.round(x)) * 4;
    return brightness(this.data.subarray(k, k + 3)) < 0.22;
  }

  startStep(step, shape) {
    const ready = this.#waiting.filter(({after}) => after < step);
    this.#waiting = this.#waiting.filter(({after}) => after >= step);
    for (const {draw} of ready) draw();
    const hidden = this.#hidden.get(step);
    return hidden
      ? partsOf(shape)
          .filter((_, i) => !hidden.includes(i))
          .join('')
      : shape;
  }
  notice() {}
}

/** The part of a picture that differs from another one. Its middle is the picture's middle. */
export function changed({width, height, data}, before) {
  const differs = new Float32Array(width * height);
  let [aside, high] = [0, 0];
  for (let i = 0; i < differs.length; i++) {
    const differsIn = (c) => Math.abs(data[i * 4 + c] - before.data[i * 4 + c]) > 0.03;
    if (!differsIn(0) && !differsIn(1) && !differsIn(2)) continue;
    differs[i] = 1;
    aside = Math.max(aside, Math.abs((i % width) + 0.5 - width / 2));
    high = Math.max(high, Math.abs(Math.floor(i / width) + 0.5 - height / 2));
  }
  if (!aside) return new Picture(1, 1);
  const patch = new Picture(width, height);
  const soft = patch.blur({x: 0, y: 0, width, height, data: differs}, 2).data;
  for (let i = 0, k = 0; i < soft.length; i++, k += 4) {
    const part = Math.min(1, soft[i] * 4);
    for (let c = k; c < k + 3; c++) patch.data[c] = data[c] * part;
    patch.data[k + 3] = part;
  }
  const [w, h] = [Math.min(width / 2, Math.ceil(aside + 2)), Math.min(height / 2, Math.ceil(high + 2))];
  return patch.part(width / 2 - w, height / 2 - h, 2 * w, 2 * h);
}

/** What covers a follower's picture while it is hurt: an empty picture if its face can't change. */
export async function hurtFace(card, evolved) {
  const scene = (await import(`./card_scenes/${card.scene}.mjs`)).default;
  const head = headOf(scene, card, evolved);
  if (head) {
    const draw = (mood) => figureOnStage({scene, card, isEvolved: evolved, head, mood}, 1);
    return {png: cutOut(changed(draw(HURT), draw()))};
  }
  const eyes = scene.eyes(evolved);
  const fighting = scene.art(card, {
    evolved,
    paper: (...size) => new FightingPicture({card, isEvolved: evolved}, ...size),
  });
  const hurt = scene.art(card, {
    evolved,
    paper(...size) {
      const picture = new HurtPicture(...size);
      const {face, marks, isPerson} = fighting;
      if (!isPerson) picture.replace(marks, faceIn(marks, face, eyes));
      return picture;
    },
  });
  fighting.frown(eyes); // so that the brows are covered, too
  return {png: cutOut(changed(hurt, fighting))};
}
