// Leaders as they are drawn everywhere: battles, stories, home, results, decks, news, lessons… Each has one head, which
// faces.mjs explains, and the clothes of story_looks.mjs.
import {circle, xy} from '../../lib/draw.mjs';
import {line} from '../brushes.mjs';
import {cutter, flat} from '../card_scenes/kit.mjs';
import {paintOn} from '../card_paint.mjs';
import {FACES} from '../faces.mjs';
import {PARTS, placesOf, puppet} from '../puppets.mjs';
import {dressed} from '../story_looks.mjs';
import {drop, tear} from '../tears.mjs';

import {brows, eyes, mouth, nose, skin} from './faces.mjs';

/** The looks of leader `id` on a short body. side: where the leader looks, -1 for the left or 1 for the right */
export function bustOf(id, {side = 1, head = 0.78, neck = 146} = {}) {
  const look = dressed(id);
  return {...look, side, build: {...look.build, head, neck}};
}

const CUT = {tint: '#fff0c4', way: [0.7, -0.6], strong: 0.6, wide: 3}; // light along the edges of the paper
export const GRAIN = 0.35; // of the paper; more would need much space
const CALM = 400; // around a face, sheets have calm colours without strokes of a brush. So far, this is all of the head, unless a picture has its own `calm`
/** What shows a mood besides the face. */
const MARKS = {
  sweat: (own) => drop(own, [-96, -66], 2.2),
  start(own, {starts: far = 1}) {
    const rays = [
      [-94, -142, -112, -170],
      [-121, -117, -151, -136],
      [-137, -84, -166, -92],
    ];
    own(
      rays
        .map((way) =>
          line(
            way.map((v) => v * far),
            6,
            9,
          ),
        )
        .join(''),
      '#ffd25c',
      {glow: 5, glowColor: '#c8701c', ...flat},
    );
  },
  tears: (own) => {
    tear(own, xy([-50, 18, -66, 44, -64, 76]), 1.8);
    tear(own, xy([66, 16, 80, 38, 78, 64]), 1.6);
  },
};

/**
 * Draws a part of a head, whose middle is at 0, 0 and which is 240 high. own: a cut function for a PaintedPicture;
 * features: the leader's; part: one of PARTS, but eyes, brows, mouths and marks are those of faces.mjs and MARKS
 * ("eyes_open"). Returns false if the part isn't on the head
 */
export function cutHead(own, features, part, {gaze, isTearful} = {}) {
  const [kind, expression] = part.split('_');
  const {draws = {}} = features; // the eyes, brows and nose that a leader has of their own
  const draw = {
    hair: () => features.back(own, features),
    head: () => skin(own, features),
    eyes: () => (draws.eyes ?? eyes)(own, {...features, isTearful}, expression, gaze),
    brows: () => (draws.brows ?? brows)(own, features, expression),
    mouth: () => mouth(own, features, expression),
    fringe: () => {
      if (!features.isBearded) (draws.nose ?? nose)(own, features);
      features.front(own, features);
      if (features.isBearded) nose(own, features); // in front of the moustache
    },
    hat: () => features.hat?.(own, features),
    mark: () => MARKS[expression](own, features),
  }[kind];
  if (!draw) return false;
  const {picture, place} = own;
  const {face} = picture;
  picture.face = {x: place.x, y: place.y, radius: (picture.calm ?? CALM) * Math.abs(place.sy)};
  draw();
  picture.face = face;
  return true;
}
/** Paints parts of a head on any picture. own: a cut function for that; the others are those of `cutHead` */
export function paintHead(own, features, parts, how) {
  const {picture, place, light} = own;
  const scale = Math.abs(place.sy);
  own(circle(0, -30, 250), '#000000', {alpha: 0, shadow: 0}); // a Canvas only moves places where something was cut
  paintOn(picture, {light, face: {...place, radius: 120 * scale}, grain: GRAIN}, (sheet) => {
    sheet.isSmooth = true;
    const on = cutter(sheet, {...place, scale}, CUT);
    for (const part of parts) cutHead(on, features, part, how);
  });
}
/** The same for a puppet. leader: from `bustOf` or `dressed` */
export function drawHead(picture, leader, place, pose, part) {
  const {features, side = 1, build} = leader;
  const {x, y, turn, scale} = placesOf(leader, place, pose).head;
  const size = scale * build.head * (features.size ?? 1);
  const up = (build.lift ?? 0) * scale;
  const at = {x: x + Math.sin(turn) * up, y: y - Math.cos(turn) * up, turn};
  const own = cutter(picture, {...at, sx: side * size, sy: size, scale: size}, CUT);
  const {gaze, isTearful} = pose;
  return cutHead(own, features, part, {gaze: gaze && [gaze[0] * side, gaze[1]], isTearful});
}
/** The parts of a face and what lies on it, from back to front. Brows are seen on hair and hats. */
export const onHead = ([eyeKind, browKind, mouthKind]) => ['head', `eyes_${eyeKind}`, `mouth_${mouthKind}`, 'fringe', 'hat', `brows_${browKind}`]; // prettier-ignore

/** Draws a leader without the hem on a PaintedPicture. face: one of FACES, or eyes, brows and mouth */
export function drawLeader(picture, leader, place, pose = {}, face = 'skin_01') {
  for (const [part] of PARTS) {
    if (part === 'head') for (const name of onHead(FACES[face] ?? face)) drawHead(picture, leader, place, pose, name);
    else if (!/_|fringe|hat|hem/.test(part) && !drawHead(picture, leader, place, pose, part))
      puppet(picture, leader, place, pose, 'skin_01', part);
  }
}

const LIGHT = {tint: '#fff2d0', way: [0.7, -0.6], strong: 0};
/** Paints leader `id` on any picture, with the face at x, y of `place`. Options are those of `drawLeader` and `bustOf`. */
export const paintLeader = (picture, id, place, {pose, face, light = LIGHT, ...look} = {}) =>
  paintOn(picture, {light, face: {...place, radius: CALM * place.scale}, grain: GRAIN}, (sheet) => {
    sheet.isSmooth = true;
    drawLeader(sheet, {...bustOf(id, look), lit: light}, place, pose, face);
  });
