// The people in stories: the leaders' figures, larger and with moving mouths.
import {PEOPLE} from '../story/people.mjs';

import {FACES} from './faces.mjs';
import {blink, breath, figure, motions} from './leaders.mjs';
import {leaderOf, puppet} from './puppets.mjs';

const figurePath = (id) => `Story/Character/Figure/chara_${id}`;
/** Names of faces in scenes: "007", and "007_02" while the person speaks. */
const faces = Object.fromEntries(
  Object.entries(FACES).flatMap(([skin, [eyes, brows, mouth]]) => {
    const parts = (open) => [`eyes_${eyes}`, `brows_${brows}`, `mouth_${open}`];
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
/** Lamplight from the other side of the scene, and the night behind them. */
const LAMPLIGHT = {tint: '#ffe3a8', way: [0.75, -0.6], strong: 1, wide: 3.6, sides: ['#dcd6f6', '#fff0d0']};
/** People look at the other side of the scene. Those on the right are mirrored. */
const towards = (picture, id, place, pose, ...more) =>
  puppet(picture, id, place, {...pose, turned: [10, leaderOf(id).turned?.[1] ?? 1], gaze: [0.6, 0]}, ...more);

const all = Object.values(PEOPLE);
export const FIGURES = Object.fromEntries(
  all.map(({id}) => [
    figurePath(id),
    () => {
      const {png, index} = figure(id, figurePath(id), {
        isWanted: () => true,
        density: 1.6,
        moves: moves(id),
        lit: LAMPLIGHT,
        draw: towards,
      });
      return {png, index: {...index, faces}};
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
