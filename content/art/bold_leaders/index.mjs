// The heads of leaders in battles.
import {cutter} from '../card_scenes/kit.mjs';
import {lookOf} from '../large_leaders.mjs';
import {placesOf} from '../puppets.mjs';
import {drop, tear} from '../tears.mjs';
import {xy} from '../../lib/draw.mjs';
import {CLASSES} from './classes.mjs';
import {GUESTS} from './guests.mjs';
import {brows, eyes, mouth, nose, skin} from './faces.mjs';

const HEADS = {...CLASSES, ...GUESTS};
/** The looks of leader `id` with a bold head. side: where the leader looks, -1 for the left or 1 for the right */
export function boldLookOf(id, side = 1) {
  const look = lookOf(id, side);
  return {...look, bold: HEADS[id], shoulder: HEADS[id].shoulder ?? look.shoulder};
}

const MARKS = {
  sweat: (own) => drop(own, [-88, -62], 2.3),
  tears: (own) => {
    tear(own, xy([-44, 14, -66, 50, -64, 92]), 2.4);
    tear(own, xy([66, 10, 84, 40, 82, 74]), 2);
  },
};

/**
 * Draws a part of a head. Returns false if the part isn't on the head. leader: from `boldLookOf`; expression: the kind of eyes, brows, mouth or mark
 */
export function drawBoldHead(picture, leader, place, pose, part, expression) {
  const {bold, side, build, lit} = leader;
  const {head} = placesOf(leader, place, pose);
  const size = head.scale * build.head;
  const own = cutter(picture, {...head, sx: side * size, sy: size, scale: size}, lit);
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
