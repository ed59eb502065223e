// Arms of people who are seen large. An arm is one sheet of paper from the shoulder to the fingertips: only its outline
// catches the light. All places are in units of `cut`.
import {blend, Picture, polygon} from '../lib/draw.mjs';

import {cutter, ribbon} from './card_scenes/kit.mjs';
import {hand} from './hands.mjs';
import {lay, within, without} from './paper.mjs';
import {cornerOf, cuffOn, isClosed} from './sleeves.mjs';
import {castShadow, lightOutline, shadeAway, solidOf} from './story_parts.mjs';

const flat = {shadow: 0};
const between = ([ax, ay], [bx, by], t) => [ax + (bx - ax) * t, ay + (by - ay) * t];
const unit = ([ax, ay], [bx, by]) => {
  const long = Math.hypot(bx - ax, by - ay) || 1;
  return [(bx - ax) / long, (by - ay) / long];
};

/**
 * How an elbow is bent. bent: 0 for a straight arm, up to 1; inside: the direction of its inner side; crook: how far away
 * both halves meet there, if they are 1 wide.
 */
function bendOf([from, elbow, wrist]) {
  const [a, b] = [unit(elbow, from), unit(elbow, wrist)];
  const cos = a[0] * b[0] + a[1] * b[1];
  return {
    ways: [a, b],
    bent: Math.max(0, Math.min(1, 1 + cos)),
    inside: unit([0, 0], [a[0] + b[0], a[1] + b[1]]),
    crook: Math.min(2.6, Math.sqrt(2 / Math.max(0.01, 1 - cos))),
  };
}
// half the width from the elbow to the wrist, if the elbow's is 1
const FOREARM = [1, 1.04, 1.02, 0.94, 0.85, 0.76, 0.69, 0.64];
/** The sleeve's shapes, and places beside its end: at(x, y), with y towards the hand. end: half its width there. */
function sleeveOf([from, elbow, wrist], {shoulder, wide, bell, puff}) {
  const bend = bendOf([from, elbow, wrist]);
  const [dx, dy] = unit(elbow, wrist);
  const long = Math.hypot(wrist[0] - elbow[0], wrist[1] - elbow[1]);
  const at = (x, y) => [wrist[0] + dy * x + dx * y, wrist[1] - dx * x + dy * y];
  const side = (way) =>
    Array.from({length: 22}, (_, i) => {
      const t = i / 21;
      const [k, rest] = [Math.floor(t * 7), (t * 7) % 1];
      const part = FOREARM[k] + ((FOREARM[k + 1] ?? 0) - FOREARM[k]) * rest;
      const full = 1 + puff * Math.sin(Math.PI * t ** 1.2) ** 1.5;
      return at(way * wide * part * full * (1 + (bell - 1) * t ** 1.6), long * (t - 1));
    });
  const end = wide * FOREARM.at(-1) * bell;
  const hem = [-0.8, -0.4, 0, 0.4, 0.8].map((u) => at(u * end, end * 0.28 * (1 - u * u)));
  return {
    upper: ribbon([from, elbow], 2 * shoulder, 2 * wide),
    lower:
      polygon([...side(-1), ...hem, ...side(1).reverse()]) +
      (puff
        ? ribbon(
            [from, elbow].map((at) => between(elbow, at, 0.02)),
            2 * wide,
            2 * wide,
          )
        : cornerOf(elbow, bend, wide)),
    at,
    end,
  };
}
/** Folds that spread from the inner side of the elbow, where it presses the cloth together. */
function foldsOf(way, wide) {
  const {ways, inside, crook: deep} = bendOf(way);
  if (isClosed(ways)) return [];
  const crook = way[1].map((v, k) => v + inside[k] * wide * deep);
  // along which half, how far from the crook it starts, and how long it is
  return [
    [0, 0.1, 1.5],
    [0, 0.9, 0.9],
    [1, 0.2, 1.3],
    [1, 1, 0.8],
  ].map(([half, far, long]) => {
    const along = ways[half];
    const start = crook.map((v, k) => v + along[k] * wide * far);
    const end = start.map((v, k) => v + (along[k] * 0.2 - inside[k]) * wide * long);
    const middle = between(start, end, 0.5).map((v, k) => v - along[k] * wide * 0.14);
    return ribbon([start, middle, end], wide * 0.3, wide * 0.18, 0.5);
  });
}

/** Folds of a wide sleeve that is gathered at its end. */
const gathers = ({at, end}, wide) =>
  [-0.72, -0.3, 0.14, 0.6].map((u, i) => {
    const long = wide * (i % 2 ? 1.5 : 1.1);
    return ribbon([at(u * end, -end * 0.5), at(u * end * 1.3, -long * 0.6), at(u * end * 1.7, -long)], end * 0.3, end * 0.24, 0.6); // prettier-ignore
  });

/** A colour that is lighter towards the light. */
const litFrom = ({way: [x, y], tint, shade}, [ax, ay], tone) => ({
  from: [ax + x * 90, ay + y * 90],
  to: [ax - x * 90, ay - y * 90],
  stops: [
    [0, blend(tone, tint, 0.3)],
    [0.45, tone],
    [1, blend(tone, shade, 0.5)],
  ],
});
/** Draws the sleeve, and returns what `cuffOn` needs, with the forearm as a mask. */
function drawSleeve(own, way, {sleeve, ...widths}) {
  const {picture, place} = own;
  const {wide} = widths;
  const {upper, lower, at, end} = sleeveOf(way, widths);
  const {inside, bent} = bendOf(way);
  const dark = blend(sleeve, '#1a0c38', 0.62);
  own(upper + lower, litFrom(own.light, way[1], sleeve), flat);
  const forearm = picture.cover(lower, place, 2);
  if (!forearm.width) return {at, end, forearm};
  // The forearm's shadow shows that it is in front of the upper arm.
  const soft = wide * 0.5 * Math.abs(place.sy);
  const under = own.in({at: inside.map((v) => v * wide * 0.4)}).place;
  const shadow = picture.blur(picture.cover(lower, under, 2 * soft), soft);
  picture.paint(without(within(shadow, picture.cover(upper, place, 2)), forearm), dark, {alpha: 0.5 * bent});
  const sheet = picture.cover(upper + lower, place, 2);
  const paintFold = (fold, alpha) => {
    const mask = picture.cover(fold, place, 4);
    picture.paint(within(picture.blur(mask, 2), sheet), dark, {alpha});
  };
  for (const fold of foldsOf(way, wide)) paintFold(fold, 0.28 * bent ** 0.5);
  if (widths.puff) for (const fold of gathers({at, end}, wide)) paintFold(fold, 0.3);
  return {at, end, forearm};
}

/** Makes the end at the shoulder fade into the clothes below it. upper: a mask without forearm and hand */
function joinBody({width, height, data}, upper, {from, elbow, wide}) {
  const [dx, dy] = unit([from.x, from.y], [elbow.x, elbow.y]);
  const reach = Math.ceil(wide * 1.5);
  const [left, top] = [from.x, from.y].map((v) => Math.max(0, Math.floor(v) - reach));
  for (let y = top; y < Math.min(height, top + 2 * reach); y++)
    for (let x = left; x < Math.min(width, left + 2 * reach); x++) {
      const along = (x - from.x) * dx + (y - from.y) * dy;
      const faded = Math.max(0, Math.min(1, 0.2 - along / wide)) * upper.data[y * width + x];
      if (faded) for (let c = 0; c < 4; c++) data[(y * width + x) * 4 + c] *= 1 - faded;
    }
}

/** Everything in a picture of this size except a mask. */
function around(mask, width, height) {
  const data = new Float32Array(width * height).fill(1);
  for (let y = 0, i = 0; y < mask.height; y++)
    for (let x = 0; x < mask.width; x++, i++) data[(mask.y + y) * width + mask.x + x] -= mask.data[i];
  return {x: 0, y: 0, width, height, data};
}

/** Draws a hand at `at`, with a wrist that begins inside the sleeve, at `wrist`. Options are as in `drawArm`. */
function drawHand(cut, [wrist, at], {kind, grip, thumb, size, tone, of, isSoft}) {
  const [dx, dy] = unit(wrist, at);
  const look = {skin: tone, wrist: grip, glove: of, isSoft, at};
  if (kind !== 'fist') {
    hand(cut, kind, {...look, turn: Math.atan2(dy, dx) - Math.PI / 2 + grip, size, flip: thumb});
    return;
  }
  cut(ribbon([wrist, at], 18 * size, 17 * size), blend(tone, '#8a3a4a', 0.1), {shadow: 4});
  hand(cut, kind, {...look, turn: grip, size: size * 1.14, flip: dx < 0 ? -1 : 1});
}

/**
 * An arm through three points: shoulder, elbow, hand.
 *   wide          half the width at the shoulder
 *   hand          a kind of hand, see hands.mjs
 *   grip          how far the hand is turned; thumb: -1 for the other side
 *   bell          how much the sleeve widens towards the hand
 *   puff          how much wider it is between elbow and hand
 *   isSoft        the hand has short round fingers
 *   glove         {of, tone, long}: 'cloth' or 'steel', its colour, and how far it reaches up the sleeve
 *   dress         lays clothes over the shoulder. It gets two masks: everything except forearm and hand, which are in
 *                 front of these clothes, and the part of this mask around the upper arm
 */
export function drawArm(
  cut,
  [from, elbow, to],
  {
    wide = 26,
    sleeve,
    cuff,
    skin,
    glove,
    hand: kind = 'open',
    grip = 0,
    thumb = 1,
    size = 0.86 + wide * 0.0125, // slender people have small hands
    bell = 1,
    puff = 0,
    isSoft = false,
    dress,
  },
) {
  const {picture, place, light} = cut;
  const {width, height} = picture;
  const scale = Math.abs(place.sy);
  const [dx, dy] = unit(elbow, to);
  const back = (far) => [to[0] - dx * far * size, to[1] - dy * far * size];
  const sheet = picture.like?.('sleeve') ?? new Picture(width, height);
  const own = cutter(sheet, place, {...light, strong: 0});
  const arm = drawSleeve(own, [from, elbow, back(23)], {shoulder: wide, wide: wide * 0.8, bell, puff, sleeve});

  // The hand is in front of everything but its own sleeve.
  const hands = picture.like?.('skin') ?? new Picture(width, height);
  const shade = glove ? light.shade : blend(skin, '#b0405c', 0.34);
  const tone = glove?.tone ?? skin;
  drawHand(cutter(hands, place, {...own.light, shade}), [back(40), to], {
    kind,
    grip,
    thumb,
    size,
    tone,
    of: glove?.of,
    isSoft,
  });
  const beside = around(arm.forearm, width, height);
  const {solid} = solidOf(hands);
  const front = {...beside, data: beside.data.map((part, i) => part * (1 - solid[i]))};
  lay(sheet, hands, beside);
  if (cuff) cuffOn(own, arm, cuff);
  if (glove) cuffOn(own, arm, glove.tone, {long: glove.long, wide: 1.2 + glove.long * 0.008});

  const [shoulder, bend] = [from, elbow].map((at) => own.in({at}).place); // in pixels
  shadeAway(sheet, light.way, 8 * size * scale);
  lightOutline(sheet, light, {scale, from: shoulder, far: 2 * wide * scale});
  joinBody(sheet, front, {from: shoulder, elbow: bend, wide: wide * scale});
  castShadow(picture, sheet, 7 * scale);
  lay(picture, sheet);
  const aboveArm = picture.cover(ribbon([from, elbow], 2 * wide + 40, 2 * wide + 20), place, 2);
  dress?.(front, within(aboveArm, front));
}
