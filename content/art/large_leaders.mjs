// How leaders look where they are large: in battles, after them, and at home. They wear the same clothes as in stories.
import {blend} from '../lib/draw.mjs';

import {gown} from './gowns.mjs';
import {foldedHat, wreath} from './headdresses.mjs';
import {mirror} from './paper.mjs';
import {leaderOf} from './puppets.mjs';
import {crest, dressed, looseCrest} from './story_looks.mjs';

/** Its tip falls to the left. */
const mirroredHat = (cut, c) => foldedHat((shape, ...more) => cut(mirror(shape), ...more), c);

/**
 * By leader: what differs from leader_looks.mjs, which explains the names. Only here:
 *   shade   colour of the hair's shaded side
 *   isMan   has no lashes
 *   isOld   has wrinkles
 *   build   instead of the one in stories, see jointsOf in puppets.mjs
 */
const LOOKS = {
  1: {hair: '#8fc24e', shade: '#124a3c', skin: '#fad6b2', wears: wreath, mark: 'leaves', rests: 'smile'},
  2: {
    hair: '#a8382c',
    shade: '#3a1030',
    eyes: [1.16, 1.06, 0.04],
    brow: [1.1, 1, 0.08],
    rests: 'wry',
    jaw: 'oval',
    wears: crest,
  },
  3: {shade: '#5a4a9c', isOld: true, rests: 'smile', eyes: [1.0, 0.96, -0.1], wears: mirroredHat},
  4: {
    hair: '#6a2c1c',
    shade: '#2a1020',
    isMan: true,
    eyes: [0.9, 0.82, 0],
    rests: 'grin',
    brow: [2, 1, 0.06],
    build: {head: 1.22, neck: 114, shoulder: 78},
  },
  5: {
    hair: '#a99ad8',
    shade: '#4a3a84',
    skin: '#f4e2dc',
    rests: 'smile',
    eyes: [1.28, 1.32, -0.06],
    brow: [0.7, 9, -0.1],
  },
  6: {
    hair: '#2e1a34',
    shade: '#12081c',
    skin: '#f6e2d6',
    isMan: true,
    eyes: [1.06, 0.8, 0.2],
    brow: [0.5, 0, 0.3],
    rests: 'fang',
  },
  7: {hair: '#f0c860', shade: '#8a4a3a', rests: 'smile', eyes: [1.16, 0.98, -0.06]},
  8: {hair: '#e87838', shade: '#8a2430', isMan: true, rests: 'merry', eyes: [1.1, 1.14, 0]},
  500002: {wears: looseCrest, hair: '#8a4a5c', skin: '#d8b0a4'},
  500008: {hair: '#fff0c0', shade: '#c08a5a', rests: 'smile'},
  500010: {isMan: true, rests: 'wry'},
  500011: {rests: 'smile'},
  500021: {isMan: true, shade: '#5a2030', rests: 'wry'},
  500022: {hair: '#f0eef8', shade: '#7a7ab0', isMan: true, isOld: true, rests: 'grin', skin: '#eeb392'},
  500025: {shade: '#6a8ac0', rests: 'calm'},
  500026: {rests: 'smile'},
  500028: {shade: '#a05030', rests: 'merry', build: {head: 1.2, neck: 134, shoulder: 58}}, // above a thick scarf
};
const HEAD = 1.2;
const CHIN = 44; // below the middle of a face, if its size is 1
/** The same shoulders as in stories, below a smaller head, whose chin is 8 units higher. */
const buildOf = ({head, neck, shoulder} = {head: HEAD, neck: 114, shoulder: 62}) => ({
  head: HEAD,
  neck: neck + 8 - CHIN * (head - HEAD),
  shoulder,
});
/** Clothes, and the neck that they leave free. */
const onNeck = (dress) => (cut, c, body) => {
  cut('M-17 -118H17C15 -90 18 -72 30 -58L0 -30L-30 -58C-18 -72 -15 -90 -17 -118Z', blend(c.skin, '#8a3a4a', 0.3));
  dress(cut, c, body);
};
/** Headdresses that hang down at the back of the head, if it looks to the left. Those in LOOKS are for the other side. */
const LOOKING_LEFT = {2: 'crest', 3: foldedHat}; // 'crest' is in puppets.mjs
/** The looks of leader `id` where they are large. side: where the leader looks, -1 for the left or 1 for the right */
export function lookOf(id, side = 1) {
  const leader = leaderOf(id);
  const {dress = gown(leader.palette), shoulder, arms, build} = dressed(id);
  return {
    ...leader,
    dress: onNeck(dress),
    shoulder,
    sleeve: arms?.sleeve,
    side,
    build: buildOf(build),
    turned: [side * 5, 1],
    ...LOOKS[id],
    ...(side < 0 && LOOKING_LEFT[id] && {wears: LOOKING_LEFT[id]}),
  };
}
