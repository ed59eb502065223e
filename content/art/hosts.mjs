// Leaders at home, who look out from behind the card of a dragon. host_event.mjs shows them.
import {blend, circle, star, xy} from '../lib/draw.mjs';

import {bustOf, drawHead} from './leader_heads/index.mjs';
import {paintOn} from './card_paint.mjs';
import {flat, many, ribbon} from './card_scenes/kit.mjs';
import {glow, solid} from './menu/stage.mjs';
import {placesOf, puppet} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';

/** The light of the dragon's fire. */
export const FIRELIGHT = {tint: '#ffd69a', way: [-0.85, -0.1], shade: '#1a1048', strong: 0.7};

const sleeveOf = ({palette, arms}) =>
  arms?.sleeve ?? blend(PALETTES[palette].figure[1], PALETTES[palette].figure[2], 0.12);
/** Fingers over an edge at 0, 0, from the little one to the index finger: height, length and turn. They overlap. */
const FINGERS = [
  [20, 13, -0.2],
  [8, 19, -0.07],
  [-5, 20, 0.06],
  [-17, 15, 0.2],
];
const FINGER = 'M15 -8C4 -9 -6 -8 -14 -5.5C-20 -3.5 -20 4 -14 5.5C-6 8 4 9 15 8Z';
const HAND = {at: [880, 520], turn: 0.16, size: 1.16};
/** The hand that holds the edge is behind the card, and only its fingers come around it. Its wrist is at 52, 16. */
const palm = (own, {skin}) =>
  own('M-8 -32H8C26 -34 42 -22 50 -8L68 8L58 34L36 29C26 31 16 31 -8 29Z', blend(skin, '#8a3c50', 0.1), {shadow: 6});
export function fingers(cut, {skin}) {
  const own = cut.in(HAND);
  for (const [y, long, turn] of FINGERS) {
    const one = own.in({at: [18 - long, y], turn});
    one(FINGER, skin, {shadow: 5});
    one('M-15 -3C-12 -4.5 -9 -4.5 -7 -4C-8 -1 -8 1 -8 2C-11 3 -14 2 -16 1Z', blend(skin, '#fff0e0', 0.45), {
      ...flat,
      alpha: 0.6,
    });
  }
}
/** A bent arm in a full sleeve, from the shoulder around the elbow to the wrist. */
const SLEEVE =
  'M938 484C942 456 976 452 992 482C1012 516 1014 560 994 576C976 588 950 580 934 572L944 518C952 514 954 510 950 506C942 502 936 494 938 484Z';
/** The arm whose hand holds the right edge of the card, without the fingers. Places are in units of the screen. */
export function nearArm(cut, leader) {
  const cloth = sleeveOf(leader);
  const {figure} = PALETTES[leader.palette];
  palm(cut.in(HAND), leader);
  cut(SLEEVE, cloth, {shadow: 9});
  cut(ribbon(xy([956, 512, 968, 517, 980, 530]), 3, 4, 1), blend(cloth, '#120a34', 0.5), flat); // where it is bent
  const cuff = cut.in({at: [943, 547], turn: 0.2});
  cuff('M-7 -32C-13 -12 -13 12 -7 32C-2 35 6 35 10 32C5 12 5 -12 10 -32C6 -35 -2 -35 -7 -32Z', figure[3], {shadow: 5});
  cuff(ribbon(xy([4, -30, -1, 0, 4, 30]), 3, 3.4, 3), blend(figure[3], '#fff6d8', 0.6), flat);
}

// ---- clothes from the waist down to the ground, beside the card. Places are in units of the screen.
/** The outline of a skirt. by: how much smaller it is than the whole one */
const bell = (by = 0) =>
  `M872 452C910 440 962 444 982 476C${994 - by} 530 ${1022 - by} 566 ${1056 - by} ${594 - by}` +
  `C${1030 - by} ${608 - by} 940 ${616 - by} 850 ${606 - by}Z`;
/** A pleat of it. at: place from the left (0) to the right (1); wide: part of the hem */
function pleat(at, wide, by = 8) {
  const waist = (u) => [880 + u * 98, 462 + u * 14];
  const hem = (u) => [850 + u * 206 - by, 606 - by + 26 * u * (1 - u) - 12 * u ** 3];
  const side = (u) => {
    const [[x, y], [far, low]] = [waist(u), hem(u)];
    return `${(x + far) / 2 - 16 * u} ${(y + low) / 2 + 8}`;
  };
  const [from, to] = [at - wide / 2, at + wide / 2];
  return `M${waist(at).join(' ')}Q${side(from)} ${hem(from).join(' ')}L${hem(at).join(' ')}L${hem(to).join(' ')}Q${side(to)} ${waist(at).join(' ')}Z`; // prettier-ignore
}
const pleats = (count, wide, shift = 0.5) => many(count, (i) => pleat((i + shift) / count, wide));
const SKIRTS = {
  /** Long leaves over a dark gown. */
  thorn(cut, [dark, middle, light]) {
    cut(bell(), blend(dark, middle, 0.4), {shadow: 9});
    for (const [x, turn, long, tone] of [
      [978, -0.62, 138, blend(middle, dark, 0.3)],
      [900, 0.1, 146, blend(middle, dark, 0.3)],
      [962, -0.4, 146, middle],
      [916, -0.02, 150, middle],
      [940, -0.2, 152, blend(middle, light, 0.4)],
    ]) {
      const leaf = cut.in({at: [x, 462], turn});
      leaf(`M-12 0C-36 50 -30 ${long - 40} 0 ${long}C30 ${long - 40} 36 50 12 0Z`, tone, {shadow: 7});
      leaf(ribbon(xy([0, 10, 0, long * 0.6, 0, long - 10]), 4, 3, 1), blend(tone, '#fff0b0', 0.45), flat);
    }
  },
  /** A scholar's wide gown with stars above its hem. */
  rune(cut, [dark, middle, light, accent]) {
    const cloth = blend(middle, dark, 0.5);
    cut(bell(), accent, {shadow: 9});
    cut(bell(8), cloth, {shadow: 3});
    cut(pleats(5, 0.09), blend(cloth, '#120a34', 0.55), flat);
    cut(pleats(5, 0.05, 0.8), blend(cloth, light, 0.3), {...flat, alpha: 0.7});
    cut(star(908, 574, 12, 5.2, 5) + star(1014, 580, 9, 4, 5), '#ffe7a8', {shadow: 3});
  },
  /** A surcoat in two colours with a golden hem. */
  banner(cut, [dark, , , accent]) {
    cut(bell(), '#e6bd62', {shadow: 9});
    cut(bell(8), accent, {shadow: 3});
    cut(pleats(5, 0.1), blend(accent, dark, 0.62), flat);
    cut(pleats(5, 0.04, 0.8), blend(accent, '#ffd8a0', 0.4), {...flat, alpha: 0.7});
  },
};
/** What a leader wears below the waist. */
export function skirt(cut, {palette}) {
  cut(circle(950, 604, 124, 12), '#0c0828', {...flat, alpha: 0.4});
  SKIRTS[palette](cut, PALETTES[palette].figure);
}

/** The fire shines on the front of the face. */
function shineOn(sheet, {x, y, turn, scale}, {skin, build}) {
  const up = (build.lift ?? 0) * scale;
  const place = {x: x + Math.sin(turn) * up, y: y - Math.cos(turn) * up, turn, scale: scale * build.head};
  for (const [at, size, tone, alpha] of [
    [[-60, 10], [90, 150], '#ff8a3c', 0.5],
    [[-80, 20], [34, 96], blend(skin, '#ffcf94', 0.8), 0.95],
    [[70, 60], [60, 110], '#6a3a80', 0.2],
  ])
    sheet.dab(place, at, size, tone, alpha);
}

/** Draws a part of a leader at home: one of PARTS in puppets.mjs, or 'eyes'. */
export function host(picture, leader, place, pose, part) {
  const {x, y, scale} = place;
  const {head} = placesOf(leader, place, pose);
  const around = {...head, radius: 60 * leader.build.head * scale};
  paintOn(picture, {light: FIRELIGHT, face: around, size: 0.8 * scale, grain: 0}, (sheet) => {
    sheet.isSmooth = true;
    drawPart(sheet, leader, place, pose, part);
  });
  glow(picture, x - 250 * scale, y + 20 * scale, 540 * scale, '#ff5a10', part === 'eyes' ? 0.15 : 0.42);
  if (part !== 'head') return;
  const stops = [[0, '#ffa050'], [1, '#ffa05000']]; // prettier-ignore
  const center = [head.x - 88 * scale, head.y + 16 * scale]; // the cheek beside the fire
  picture.paint(solid(picture), {center, radius: 95 * scale, stops}, {alpha: 0.6});
}
/** How they look at the animal whose tail burns because of them: eyes, brows and mouth. */
const REACTIONS = {thorn: ['worried', 'sad', 'oh'], banner: ['worried', 'sad', 'smirk'], rune: ['wide', 'sad', 'oh']};
function drawPart(picture, leader, place, pose, part) {
  const [eyes, brows, mouth] = REACTIONS[leader.palette];
  const onHead = (name) => drawHead(picture, leader, place, pose, name);
  if (part === 'eyes') return onHead(`eyes_${eyes}`);
  if (!onHead(part)) puppet(picture, leader, place, pose, 'skin_01', part);
  if (part === 'head') {
    shineOn(picture, placesOf(leader, place, pose).head, leader);
    onHead(`mouth_${mouth}`);
  }
  if (part === 'hat') onHead(`brows_${brows}`);
}

/** Leader `id` at home. */
export const hostOf = (id) => ({
  ...bustOf(id, {side: -1, head: 0.84, neck: 158}),
  behind: undefined,
  sleeve: undefined,
  tilt: -0.1,
});
