// The people in stories: the leaders' figures, larger and with moving mouths.
import {xy} from '../lib/draw.mjs';
import {PEOPLE} from '../story/people.mjs';

import {cutter} from './card_scenes/kit.mjs';
import {FACES} from './faces.mjs';
import {dressedArm, gestureOf, GESTURES, gesturesOf, HOLDING} from './gestures.mjs';
import {blink, breath, motions} from './leader_motions.mjs';
import {figure} from './leaders.mjs';
import {Canvas} from './paint.mjs';
import {paintPart} from './painted_people.mjs';
import {leaderOf, PARTS, placesOf} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';
import {dressed} from './story_looks.mjs';
import {JOINTED_ARMS} from './story_parts.mjs';
import {drop, tear} from './tears.mjs';

const HEAD = 1.52; // a head's usual size in a puppet's units

const figurePath = (id) => `Story/Character/Figure/chara_${id}`;
const MARKS = {2: 'sweat', 4: 'start', 10: 'tears'}; // what shows a mood besides the face
/** Names of faces in scenes: "007", and "007_02" while the person speaks. */
const faces = Object.fromEntries(
  Object.entries(FACES).flatMap(([skin, [eyes, brows, mouth]]) => {
    const number = Number(skin.slice(5));
    const more = MARKS[number] ? [`mark_${MARKS[number]}`] : [];
    const parts = (open) => [`eyes_${eyes}`, `brows_${brows}`, `mouth_${open}`, ...more];
    const name = `0${skin.slice(5)}`;
    return [
      [skin, parts(mouth)],
      [name, parts(mouth)],
      [`${name}_02`, parts(mouth === 'oh' ? 'cry' : 'oh')],
    ];
  }),
);

// The posture for each mood: angles of the joints, counterclockwise. arm: the one that holds something.
const MOODS = {
  plain: {head: 2},
  smile: {head: 6, arm: 3},
  happy: {head: 6, arm: 15, body: 1},
  surprised: {head: 7, arm: 10, body: 4},
  sad: {head: -10, arm: -7, body: -3},
  crying: {head: -13, arm: -9, body: -4},
  hurt: {head: -12, arm: 9, body: 6},
  thinking: {head: -7},
  doubt: {head: 8, body: 2},
  stern: {head: -2, arm: 5, body: -3},
};
/** The movement of a mood: breathing, blinking, and small movements of the arms while speaking. */
function mood(pose, id) {
  const length = 3.2 + (id % 5) * 0.2;
  const sway = (angle = 0, by = 0.6) =>
    xy([0, angle, length * 0.25, angle + by, length * 0.6, angle - by, length, angle]);
  const {body, hair, hat} = breath(length);
  return {
    length,
    loop: true,
    parts: {
      body: {...body, turn: sway(pose.body)},
      head: {turn: sway(pose.head, 2.4)},
      free: {turn: sway(0, 3)},
      arm: {turn: sway(pose.arm, 2)},
      hair,
      hat,
      eyes: {scaleY: blink(length * 0.4, length * 0.85)},
    },
  };
}
/** The mood of a gesture's arm, and the mood that follows it. */
const ACTS = {
  idle: 'idle',
  shock: 'surprised',
  positive: 'happy',
  negative: 'sad',
  think: 'thinking',
  damage: 'hurt',
  greet: 'happy',
};
const FOLLOWED = ['shock', 'positive', 'negative', 'think'];
/**
 * Shows one drawing of the free arm, and keeps the thing in the other hand upright. isAct: made for arms with joints,
 * whose shoulders turn further.
 */
function withArms({parts: {free, arm, ...parts}, ...motion}, look, gesture, {isAct = false} = {}) {
  const scaled = (joint, by) => ({
    turn: (joint?.turn ?? [[0, 0]]).map(([t, angle]) => [t, Math.round(angle * by * 10) / 10]),
  });
  const hidden = gesturesOf(look).filter((name) => name !== gesture);
  for (const joint of ['bend', 'palm', 'elbow', 'hand']) delete parts[joint];
  return {
    ...motion,
    parts: {
      ...parts,
      free: scaled(free, isAct ? 0.12 : 1),
      arm: scaled(arm, isAct ? 0.36 : 1),
      hand: scaled(arm, isAct ? -0.36 : -1),
      ...Object.fromEntries(hidden.map((name) => [`free-${name}`, {alpha: [[0, 0]]}])),
    },
  };
}
function moves(id, look) {
  const acts = Object.entries(motions(id)).map(([name, motion]) => {
    const feeling = ACTS[Object.keys(ACTS).find((act) => name.includes(act))] ?? 'happy';
    const next = FOLLOWED.includes(name) ? {next: feeling} : {};
    return [name, {...withArms(motion, look, gestureOf(look, feeling), {isAct: name !== 'idle'}), ...next}];
  });
  const moods = Object.entries(MOODS).map(([name, pose]) => [
    name,
    withArms(mood(pose, id), look, gestureOf(look, name)),
  ]);
  return Object.fromEntries([...acts, ...moods]);
}
/** Lamplight from the middle of the scene, and the night behind them. */
const LAMPLIGHT = {tint: '#ffe3a8', way: [0.75, -0.6], strong: 1, wide: 3.6, sides: ['#d8b8d4', '#fffaf0']};

/** What shows a mood besides the face, in units of the head. */
const SIGNS = {
  sweat: (cut) => drop(cut, [-50, -34], 1.1),
  start: (cut) => {
    for (const [x, y, turn] of [
      [-60, -62, -0.95],
      [-70, -36, -1.3],
      [-42, -82, -0.6],
    ])
      cut('M0 4L-6 -25C-4 -31 4 -31 6 -25Z', '#fff0a8', {at: [x, y], turn, shadow: 4});
  },
  tears: (cut) => {
    tear(cut, xy([-11, 4, -17, 11, -15, 19, -21, 28]), 0.74);
  },
};
/** People look at the other side of the scene. Those on the right are mirrored. */
const turnedOf = (id) => [10, leaderOf(id).turned?.[1] ?? 1];
const thingOf = ({holding = 'high'}) => HOLDING[holding];
const drawer = (turned) => (whole, look, place, pose, face, name) => {
  const paper = new Canvas(whole.width, whole.height);
  drawOn(paper.prepare({light: LAMPLIGHT}), turned, look, place, pose, face, name);
  paper.moveTo(whole);
};
function drawOn(picture, turned, look, place, pose, face, name) {
  const at = placesOf(look, place);
  const light = {...LAMPLIGHT, shade: '#5a4a9c'};
  const cutAt = ({x, y, scale}, size = 1) => cutter(picture, {x, y, scale: scale * size}, light);
  const [part, kind] = name.split(/[-_]/);
  if (part === 'free') return dressedArm(picture, look, place, {joint: part, light, ...GESTURES[kind]});
  if (part === 'arm') return dressedArm(picture, look, place, {joint: part, light, by: thingOf(look), hand: 'fist'});
  if (part === 'mark') return SIGNS[kind](cutAt(at.head, look.build?.head ?? HEAD));
  paintPart(picture, look, place, {...pose, turned, gaze: [0.6, 0]}, face, name);
  const [dark, middle, pale, accent] = look.colors ?? PALETTES[look.palette].figure;
  if (name === 'cloak') look.carries?.(cutAt(at.body), {dark, middle, light: pale, accent});
}
const partsOf = (look) => [
  ...PARTS.filter(([name]) => !JOINTED_ARMS.includes(name) && !(look.leans && name === 'mantle')),
  ...Object.keys(SIGNS).map((name) => [`mark_${name}`, 'head']),
  ...gesturesOf(look).map((name) => [`free-${name}`, 'free']),
  ['arm', 'arm'],
];
/** Gives each drawing of the free arm a joint of its own, so that a motion can hide it. */
function withGestures({joints, parts, ...index}) {
  const isGesture = ({name}) => name.startsWith('free-');
  return {
    ...index,
    joints: [...joints, ...parts.filter(isGesture).map(({name}) => ({name, parent: 'free', at: [0, 0]}))],
    parts: parts.map((part) => (isGesture(part) ? {...part, joint: part.name} : part)),
  };
}

const all = Object.values(PEOPLE);
export const FIGURES = Object.fromEntries(
  all.map(({id}) => [
    figurePath(id),
    () => {
      const look = dressed(id, turnedOf(id));
      const {png, index} = figure(look, figurePath(id), {
        all: partsOf(look),
        faces,
        change: {elbow: [0, 0], hand: thingOf(look).slice(2)},
        density: 1.6,
        moves: moves(id, look),
        lit: LAMPLIGHT,
        draw: drawer(turnedOf(id)),
      });
      return {png, index: withGestures(index)};
    },
  ]),
);
export const BUNDLED = Object.fromEntries(
  all.map(({id}) => [
    `Story/Character/chara_${id}`,
    () => ({
      children: [
        {
          name: 'Figure',
          position: [0, 42],
          scale: [1.22, 1.22, 1],
          Skeleton: {figure: figurePath(id), depth: 3},
          Animator: {},
        },
      ],
    }),
  ]),
);
