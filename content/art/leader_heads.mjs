// The heads of leaders in battles and at home: hair in locks, and a face that is turned to one side.
import {blend} from '../lib/draw.mjs';

import {cutter} from './card_scenes/kit.mjs';
import {brows, eyes, face, glasses, mouth} from './leader_faces.mjs';
import {backHair, fringe} from './locks.mjs';
import {edge} from './paper.mjs';
import {placesOf} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';
import {drop} from './tears.mjs';

const LANTERN = '#ffb765'; // light from the left
export export const MOON = '#ffe08a'; // light from the right
const SHADE = '#8a86d8';
/** Cuts sheets of paper for a place on a head. whole: the leader's place. Its light falls across all parts. */
const sheets =
  (picture, place, whole) =>
  (shape, tone, {shadow = 7, rim = shadow && 3.4, alpha} = {}) => {
    const {x, y, scale} = whole;
    const lit = {
      from: [x - 120 * scale, y + 110 * scale],
      to: [x + 120 * scale, y + 30 * scale],
      stops: [
        [0, blend(tone, LANTERN, 0.34)],
        [0.5, tone],
        [1, blend(tone, SHADE, 0.2)],
      ],
    };
    picture.fill(shape, lit, {place, shadow: shadow * scale, alpha});
    if (!rim) return;
    const sheet = picture.cover(shape, place, 2);
    edge(picture, sheet, MOON, rim * scale, [0.8, -0.55], 0.9);
    edge(picture, sheet, LANTERN, rim * scale, [-0.85, 0.15], 0.9);
  };

const VEIL =
  'M-58 -40C-64 -112 64 -112 62 -40C76 10 100 60 112 128C92 140 76 128 60 138C40 148 -36 148 -56 138C-74 128 -90 140 -108 128C-96 60 -74 10 -58 -40Z';

/**
 * How to draw on the head of a leader from large_leaders.mjs. Returns
 *   on(depth)   the head's place. depth: how much it follows the turn of the face
 *   cut(depth)  cuts sheets of paper there
 *   at([x, y], {turn, wide, tall})  converts a place on the face to the picture's. wide, tall: size; negative ones mirror
 */
export function onHead(picture, leader, place, pose) {
  const {side, build, turned} = leader;
  const {head} = placesOf(leader, place, pose);
  const size = head.scale * build.head;
  const [cos, sin] = [Math.cos(head.turn), Math.sin(head.turn)];
  const moved = (x, y) => ({...head, x: head.x + x * cos - y * sin, y: head.y + x * sin + y * cos, scale: size});
  const on = (depth) => moved(...turned.map((by) => by * depth * size));
  return {
    on,
    cut: (depth) => sheets(picture, {...on(depth), sx: -side * size, sy: size}, place),
    at: ([x, y], {turn = 0, wide = 1, tall = 1} = {}) => ({
      ...moved(-side * x * size, y * size),
      turn: head.turn - side * turn,
      sx: -side * size * wide,
      sy: size * tall,
    }),
  };
}
/**
 * Draws a part of a head. Returns false if the part isn't on the head. expression: the kind of eyes, brows or mouth, see
 * FACES in faces.mjs
 */
export function drawHead(picture, leader, place, pose, part, expression) {
  const {on, cut, at} = onHead(picture, leader, place, pose);
  const {side} = leader;
  const [, middle, light, accent] = leader.colors ?? PALETTES[leader.palette].figure;
  const draw = {
    hair: () => {
      if (leader.wears === 'veil') cut(-0.4)(VEIL, light, {shadow: 9, rim: 2.4});
      backHair(cut(-0.4), leader);
    },
    head: () => face(cut(0), leader, {middle, accent}, () => picture.formFace(on(0), [side * 7, 1], leader)),
    eyes: () => eyes(picture, at, leader, expression),
    brows: () => brows(picture, at, leader, expression),
    mouth: () => mouth(picture, at, leader, expression),
    fringe: () => {
      fringe(cut(0.35), leader);
      if (leader.hasGlasses) glasses(cut(0));
    },
    // the sweat of a worried leader
    mark: () => drop(cutter(picture, on(0)), [-side * 47, -30], 1.25),
  }[part];
  draw?.();
  return Boolean(draw);
}
