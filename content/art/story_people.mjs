// The people in stories: the leaders' figures, larger and with moving mouths.
import {xy} from '../lib/draw.mjs';
import {PEOPLE} from '../story/people.mjs';

import {cutter} from './card_scenes/kit.mjs';
import {FACES} from './faces.mjs';
import {dressedArm, gestureOf, GESTURES, gesturesOf, HOLDING} from './gestures.mjs';
import {blink, breath, motions} from './leader_motions.mjs';
import {figure, partsFor} from './leaders.mjs';
import {Canvas} from './paint.mjs';
import {paintPart} from './painted_people.mjs';
import {lay} from './paper.mjs';
import {placesOf} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';
import {drawCape} from './story_cape.mjs';
import {dressed} from './story_looks.mjs';
import {JOINTED_ARMS} from './story_parts.mjs';

const figurePath = (id) => `Story/Character/Figure/chara_${id}`;
const MARKS = {2: 'sweat', 4: 'start', 10: 'tears'}; // what shows a mood besides the face
/** Names of faces in scenes: "007", and "007_02" while the person speaks. */
const faces = Object.fromEntries(
  Object.entries(FACES).flatMap(([skin, [eyes, brows, mouth]]) => {
    const number = Number(skin.slice(5));
    const more = MARKS[number] ? [`mark_${MARKS[number]}`] : [];
    const parts = (spoken) => [`eyes_${eyes}`, `brows_${brows}`, `mouth_${spoken}`, ...more];
    const name = `0${skin.slice(5)}`;
    return [
      [skin, parts(mouth)],
      [name, parts(mouth)],
      [`${name}_02`, parts('talk')],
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
/** Below a cape, large movements would show where the arm begins. */
const smaller = (pose) => Object.fromEntries(Object.entries(pose).map(([joint, angle]) => [joint, angle * 0.4]));
function moves(id, look) {
  const acts = Object.entries(motions(id)).map(([name, motion]) => {
    const feeling = ACTS[Object.keys(ACTS).find((act) => name.includes(act))] ?? 'happy';
    const next = FOLLOWED.includes(name) ? {next: feeling} : {};
    return [name, {...withArms(motion, look, gestureOf(look, feeling), {isAct: name !== 'idle'}), ...next}];
  });
  const moods = Object.entries(MOODS).map(([name, pose]) => [
    name,
    withArms(mood(look.isCaped ? smaller(pose) : pose, id), look, gestureOf(look, name)),
  ]);
  return Object.fromEntries([...acts, ...moods]);
}
/** Lamplight from the middle of the scene, and the night behind them. */
const LAMPLIGHT = {tint: '#ffe3a8', way: [0.75, -0.6], strong: 1, wide: 3.6, sides: ['#d8b8d4', '#fffaf0']};

/** Things whose poles are shorter in battles. Here they reach the ground: the colour, and where a pole begins. */
const POLES = {lantern: ['#7a5434', -88], hammer: ['#5a3a28', -116], bell: ['#6a5a86', -121]};
const thingOf = ({holding = 'high'}) => HOLDING[holding];
function draw(picture, look, place, pose, name) {
  if (look.isCaped && drawCape(picture, look, place, {...pose, by: xy(thingOf(look))}, name)) return;
  const light = {...LAMPLIGHT, shade: '#5a4a9c'};
  const layer = new Canvas(picture.width, picture.height, {light: LAMPLIGHT});
  const [part, kind] = name.split('-');
  if (part === 'free') dressedArm(layer, look, place, {joint: part, light, ...GESTURES[kind]});
  else if (part === 'arm') dressedArm(layer, look, place, {joint: part, light, by: thingOf(look), hand: 'fist'});
  else paintPart(picture, layer, look, place, {...pose, gaze: look.gaze ?? [0.6, 0]}, name);
  const [dark, middle, pale, accent] = look.colors ?? PALETTES[look.palette].figure;
  if (part === 'item' && POLES[look.holds]) {
    const [tone, top] = POLES[look.holds];
    cutter(layer, placesOf(look, place).hand, light)(`M-3 ${top}H3L4 300H-4Z`, tone);
  }
  if (name === 'cloak') look.carries?.(cutter(layer, placesOf(look, place).body, light), {dark, middle, light: pale, accent}); // prettier-ignore
  lay(picture, layer);
}
const partsOf = (look) => {
  const parts = partsFor(faces).filter(([name]) => !JOINTED_ARMS.includes(name) && !(look.leans && name === 'mantle'));
  const arm = ['arm', 'arm'];
  if (!look.isCaped) return [...parts, ...gesturesOf(look).map((name) => [`free-${name}`, 'free']), arm];
  // the cape lies on the arm, and the chin on its collar
  const [mantle] = parts.splice(-1);
  const head = parts.findIndex(([name]) => name === 'head');
  return [...parts.slice(0, head), arm, mantle, ...parts.slice(head)];
};
/** Gives each drawing of the free arm a joint of its own, so that a motion can hide it. */
function withGestures({joints, parts, ...index}) {
  const isGesture = ({name}) => name.startsWith('free-');
  return {
    ...index,
    joints: [...joints, ...parts.filter(isGesture).map(({name}) => ({name, parent: 'free', at: [0, 0]}))],
    parts: parts.map((part) => (isGesture(part) ? {...part, joint: part.name} : part)),
  };
}

const all = Object.values(PEOPLE).filter(({figure: own}) => !own);
export const FIGURES = Object.fromEntries(
  all.map(({id}) => [
    figurePath(id),
    () => {
      const look = dressed(id);
      const {png, index} = figure(look, figurePath(id), {
        all: partsOf(look),
        faces,
        change: {body: [0, 8 + look.build.neck - 38 * look.build.head], elbow: [0, 0], hand: thingOf(look).slice(2)},
        density: 1.6,
        moves: moves(id, look),
        lit: LAMPLIGHT,
        draw,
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
