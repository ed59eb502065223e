// The people in stories: the leaders' figures, larger and with moving mouths.
import {circle} from '../lib/draw.mjs';
import {PEOPLE} from '../story/people.mjs';

import {cutter, hand} from './card_scenes/kit.mjs';
import {FACES} from './faces.mjs';
import {blink, breath, figure, motions} from './leaders.mjs';
import {leaderOf, PARTS, placesOf, puppet} from './puppets.mjs';

const HEAD = 1.52; // a head's size in a puppet's units

const figurePath = (id) => `Story/Character/Figure/chara_${id}`;
/** How the free hand is held with each face, and what else shows the mood. */
const HANDS = ['open', 'open', 'open', 'open', 'curl', 'point', 'open', 'point', 'point', 'curl'];
const MARKS = {2: 'sweat', 4: 'start', 7: 'blush', 10: 'tears'};
/** Names of faces in scenes: "007", and "007_02" while the person speaks. */
const faces = Object.fromEntries(
  Object.entries(FACES).flatMap(([skin, [eyes, brows, mouth]]) => {
    const number = Number(skin.slice(5));
    const more = [`palm_${HANDS[number - 1]}`, ...(MARKS[number] ? [`mark_${MARKS[number]}`] : [])];
    const parts = (open) => [`eyes_${eyes}`, `brows_${brows}`, `mouth_${open}`, ...more];
    const name = `0${skin.slice(5)}`;
    return [
      [skin, parts(mouth)],
      [name, parts(mouth)],
      [`${name}_02`, parts(mouth === 'oh' ? 'cry' : 'oh')],
    ];
  }),
);

// The posture for each mood: angles of the joints, counterclockwise.
const MOODS = {
  plain: {free: -20, bend: -94, palm: -34, head: 2},
  smile: {free: -8, bend: -74, palm: -30, head: 6},
  happy: {free: -62, bend: -70, palm: -20, arm: 38, elbow: -22, hand: -18, head: 6},
  surprised: {free: 40, bend: 114, palm: 14, arm: 34, elbow: -20, hand: -16, head: 7, body: 4},
  sad: {free: 34, bend: 84, palm: 10, head: -10, body: -3},
  crying: {free: 40, bend: 112, palm: 10, head: -13, body: -4},
  hurt: {free: -40, bend: -60, head: -12, body: 6, arm: 20, elbow: -12, hand: -10},
  thinking: {free: 44, bend: 100, palm: 10, head: -7},
  doubt: {free: -42, bend: 96, palm: 10, head: 8, body: 2},
  stern: {free: -42, bend: 96, palm: 10, head: -2, body: -3},
};
/** The movement of a mood: breathing, blinking, and small movements of the hands while speaking. */
function mood(pose, id) {
  const length = 3.2 + (id % 5) * 0.2;
  const sway = {free: 3, bend: 9, palm: 6, head: 2.4, arm: 2, elbow: -1.2, hand: -0.8};
  const {body, hair, hat} = breath(length);
  const turn = Object.fromEntries(
    Object.entries(pose).map(([joint, angle]) => {
      const by = sway[joint] ?? 0.6;
      return [
        joint,
        {
          turn: [
            [0, angle],
            [length * 0.25, angle + by],
            [length * 0.6, angle - by],
            [length, angle],
          ],
        },
      ];
    }),
  );
  return {
    length,
    loop: true,
    parts: {...turn, body: {...body, ...turn.body}, hair, hat, eyes: {scaleY: blink(length * 0.4, length * 0.85)}},
  };
}
/** The mood that follows a gesture. */
const ENDS = {shock: 'surprised', positive: 'happy', negative: 'sad', think: 'thinking'};
function moves(id) {
  const all = motions(id);
  for (const [gesture, next] of Object.entries(ENDS)) all[gesture] = {...all[gesture], next};
  return {...all, ...Object.fromEntries(Object.entries(MOODS).map(([name, pose]) => [name, mood(pose, id)]))};
}
/** Lamplight from the middle of the scene, and the night behind them. */
const LAMPLIGHT = {tint: '#ffe3a8', way: [0.75, -0.6], strong: 1, wide: 3.6, sides: ['#b4a8e0', '#fff0d0']};

/** The joint of each part of an arm. Arms are longer than in battles, so that gestures are seen from afar. */
const ARMS = {free: 'free', lower: 'bend', palm: 'palm', arm: 'arm', fore: 'elbow', hand: 'hand'};
const LONGER = 1.24;
const longer = (id) => {
  const at = placesOf(id, {x: 0, y: 0, scale: LONGER});
  const from = (joint, parent) => [at[joint].x - at[parent].x, at[joint].y - at[parent].y];
  return {
    bend: from('bend', 'free'),
    palm: from('palm', 'bend'),
    elbow: from('elbow', 'arm'),
    hand: from('hand', 'elbow'),
  };
};
const TEAR = 'M0 -13C5 -4 8 0 8 5C8 13 -8 13 -8 5C-8 0 -5 -4 0 -13Z';
/** What shows a mood besides the face, in units of the head. */
const SIGNS = {
  sweat: (cut) => cut(TEAR, '#a8e4ff', {at: [-50, -34], size: 1.1, shadow: 4}),
  start: (cut) => {
    for (const [x, y, turn] of [
      [-60, -62, -0.95],
      [-70, -36, -1.3],
      [-42, -82, -0.6],
    ])
      cut('M0 4L-6 -25C-4 -31 4 -31 6 -25Z', '#fff0a8', {at: [x, y], turn, shadow: 4});
  },
  blush: (cut) => cut(circle(-27, 12, 12, 7) + circle(31, 12, 10, 7), '#ff6a5a', {alpha: 0.42, shadow: 0}),
  tears: (cut) => {
    cut('M-32 2C-38 18 -36 34 -26 40C-18 34 -20 18 -22 4ZM24 4C22 18 24 32 32 36C38 28 38 14 34 2Z', '#a8e4ff', {
      alpha: 0.85,
      shadow: 0,
    });
    cut(TEAR, '#d8f6ff', {at: [-28, 40], shadow: 3});
  },
};
/** People look at the other side of the scene. Those on the right are mirrored. */
function towards(picture, id, place, pose, face, name) {
  const look = {...pose, turned: [10, leaderOf(id).turned?.[1] ?? 1], gaze: [0.6, 0]};
  const [part, kind] = name.split('_');
  if (part !== 'mark' && !ARMS[part]) return puppet(picture, id, place, look, face, name);
  const at = placesOf(id, place)[ARMS[part] ?? 'head'];
  const light = {...LAMPLIGHT, shade: '#5a4a9c'};
  if (part === 'mark') return SIGNS[kind](cutter(picture, {...at, scale: at.scale * HEAD}, light));
  if (part === 'palm')
    return hand(cutter(picture, {...at, scale: at.scale * LONGER * 1.12}, light), kind, {skin: leaderOf(id).skin});
  const [x, y] = ['x', 'y'].map((axis) => at[axis] - (at[axis] - place[axis]) * LONGER);
  return puppet(picture, id, {x, y, scale: place.scale * LONGER}, look, face, name);
}
/** Forearms and hands are in front of everything else. */
const IN_FRONT = ['lower', 'fore', 'hand'];
const parts = [
  ...PARTS.filter(([name]) => ![...IN_FRONT, 'palm', 'cards'].includes(name)),
  ...Object.keys(SIGNS).map((name) => [`mark_${name}`, 'head']),
  ...[...new Set(HANDS)].map((name) => [`palm_${name}`, 'palm']),
  ...PARTS.filter(([name]) => IN_FRONT.includes(name)),
];

const all = Object.values(PEOPLE);
export const FIGURES = Object.fromEntries(
  all.map(({id}) => [
    figurePath(id),
    () => {
      const {png, index} = figure(id, figurePath(id), {
        all: parts,
        faces,
        change: longer(id),
        isWanted: () => true,
        density: 1.6,
        moves: moves(id),
        lit: LAMPLIGHT,
        draw: towards,
      });
      return {png, index};
    },
  ]),
);
export const BUNDLED = Object.fromEntries(
  all.map(({id}) => [
    `Story/Character/chara_${id}`,
    () => ({
      children: [{name: 'Figure', position: [0, 62], Skeleton: {figure: figurePath(id), depth: 3}, Animator: {}}],
    }),
  ]),
);
