// Leaders as they look in battles, after them, and at home: with bold heads, which faces.mjs explains.
import {blend, xy} from '../../lib/draw.mjs';
import {cutter} from '../card_scenes/kit.mjs';
import {gown} from '../gowns.mjs';
import {leaderOf, PARTS, placesOf, puppet} from '../puppets.mjs';
import {dressed} from '../story_looks.mjs';
import {drop, tear} from '../tears.mjs';

import {CLASSES} from './classes.mjs';
import {GUESTS} from './guests.mjs';
import {brows, eyes, mouth, nose, skin} from './faces.mjs';

const HEADS = {...CLASSES, ...GUESTS};
const SHOULDER = 62; // the usual distance from the middle
/** Clothes, and the neck that they leave free. */
const onNeck = (dress) => (cut, c, body) => {
  cut('M-17 -118H17C15 -90 18 -72 30 -58L0 -30L-30 -58C-18 -72 -15 -90 -17 -118Z', blend(c.skin, '#8a3a4a', 0.3));
  dress(cut, c, body);
};
/**
 * The looks of leader `id`, who wears the same clothes as in stories. side: where the leader looks, -1 for the left or 1
 * for the right; head, neck: as jointsOf in puppets.mjs has them
 */
export function boldLookOf(id, side, {head, neck}) {
  const leader = leaderOf(id);
  const bold = HEADS[id];
  const {dress = gown(leader.palette), shoulder, arms, build} = dressed(id);
  return {
    ...leader,
    bold,
    side,
    skin: bold.skin,
    dress: onNeck(dress),
    shoulder: bold.shoulder ?? shoulder,
    sleeve: arms?.sleeve,
    build: {head, neck, shoulder: build?.shoulder ?? SHOULDER},
  };
}

const CLEAN = {strong: 0}; // without light along the edges
const MARKS = {
  sweat: (own) => drop(own, [-88, -62], 2.3),
  tears: (own) => {
    tear(own, xy([-44, 14, -66, 50, -64, 92]), 2.4);
    tear(own, xy([66, 10, 84, 40, 82, 74]), 2);
  },
};

/**
 * Draws a part of a head. Returns false if the part isn't on the head. leader: from `boldLookOf`; expression: the kind of
 * eyes, brows, mouth or mark
 */
export function drawBoldHead(picture, leader, place, pose, part, expression) {
  const {bold, side, build} = leader;
  const {head} = placesOf(leader, place, pose);
  const size = head.scale * build.head;
  const own = cutter(picture, {...head, sx: side * size, sy: size, scale: size}, CLEAN);
  const draw = {
    hair: () => bold.back(own, bold),
    head: () => skin(own, bold),
    eyes: () => eyes(own, bold, expression),
    brows: () => brows(own, bold, expression),
    mouth: () => mouth(own, bold, expression),
    fringe: () => {
      nose(own, bold);
      bold.front(own, bold);
    },
    hat: () => bold.hat?.(own, bold),
    mark: () => MARKS[expression](own),
  }[part];
  draw?.();
  return Boolean(draw);
}

/** Draws a leader without the hem, as `puppet` does. face: the kinds of eyes, brows and mouth */
export function drawBoldLeader(picture, leader, place, pose = {}, face = ['open', 'level', 'calm']) {
  const [eyeKind, browKind, mouthKind] = face;
  const onHead = (part, expression) => drawBoldHead(picture, leader, place, pose, part, expression);
  const isOfFace = (part) => part.includes('_'); // such as "eyes_open"
  for (const [part] of PARTS.filter(([name]) => name !== 'hem' && !isOfFace(name))) {
    if (!onHead(part)) puppet(picture, leader, place, pose, 'skin_01', part);
    if (part === 'head') {
      onHead('eyes', eyeKind);
      onHead('mouth', mouthKind);
    }
    if (part === 'hat') onHead('brows', browKind); // they lie on the hair and the hat
  }
}
