// Leaders in battles while nothing happens. Each has an attitude of their own to the fight: a face, and a pose that leans
// towards the stage.
import {blend, circle, color} from '../lib/draw.mjs';

import {line} from './brushes.mjs';
import {onto} from './leader_heads/faces.mjs';

// What the free arm does. Angles are those of a puppet's pose: in radians, clockwise. isBusy: the hand is a fist
const FIST_AT_CHIN = {pose: {free: {turn: 1, dy: -4}, bend: {turn: 2.36}, palm: {size: 1.4}}, isBusy: true};
const HAND_ON_HIP = {pose: {free: {turn: 0.35, dy: -8}, bend: {turn: -1.3}}, isBusy: false};
/** The other hand holds up a thing beside the face. Hammers stay upright, because they would hide a follower. */
const ready = (thing) => ({
  arm: {turn: -0.15, dy: -14},
  elbow: {turn: -2.5},
  hand: {turn: thing === 'hammer' ? 2.46 : 2.68, size: 1.12},
});

/**
 * Kinds of attitude
 *   lean   how far the whole person leans towards the stage
 *   nod    how far the head is bent; negative if the chin is up
 *   face   eyes, brows and mouth, by their names in leader_heads/faces.mjs
 */
const CUNNING = {lean: 0.18, nod: 0.05, face: ['sly', 'sly', 'sly']};
const PROUD = {lean: 0.09, nod: -0.2, face: ['lofty', 'lofty', 'proud'], ...HAND_ON_HIP};
const BRAVE = {lean: 0.18, nod: -0.08, face: ['keen', 'keen', 'proud'], ...FIST_AT_CHIN};
const DEFIANT = {lean: 0.2, nod: -0.12, face: ['keen', 'dare', 'dare'], ...FIST_AT_CHIN};
/** By leader. All others are brave. */
const ATTITUDES = {
  1: CUNNING,
  3: {...CUNNING, face: ['keen', 'doubt', 'sly']},
  4: {...DEFIANT, ...HAND_ON_HIP}, // his shoulders would hide a fist
  5: {...CUNNING, nod: 0.12},
  6: {...PROUD, face: ['lofty', 'lofty', 'sly']},
  7: {...PROUD, face: ['keen', 'keen', 'proud']},
  8: DEFIANT,
  500002: {...BRAVE, ...HAND_ON_HIP, nod: 0.02, face: ['keen', 'keen', 'firm']},
  500008: {...BRAVE, ...HAND_ON_HIP}, // a fist would cover the spirit behind her
  500009: {...PROUD, lean: 0},
  500010: CUNNING,
  500011: CUNNING,
  500021: DEFIANT,
  500022: {...BRAVE, face: ['keen', 'keen', 'dare']},
  500024: DEFIANT,
  500025: {...PROUD, face: ['lofty', 'keen', 'firm']},
  500026: {...PROUD, face: ['lofty', 'lofty', 'sly']},
  500028: DEFIANT,
};
const attitudeOf = (id) => ATTITUDES[id] ?? BRAVE;

// The angles of a free arm that hangs down: of its shoulder (free) and its elbow (bend)
const HANGING = {free: -0.25, bend: 0.1};
const DEGREES = 180 / Math.PI;

/** Paints light and shade on a face, so that it looks round. */
function model(own, {face, skin}) {
  const paint = onto(own, face);
  const shade = blend(skin, '#8a2060', 0.4);
  const light = blend(skin, '#ffecc0', 0.1 + 0.6 * color(skin)[0] ** 2); // dark skin shines less
  paint('M-100 -60C-70 10 -50 80 40 124L-20 130L-110 90Z', shade, 0.54, 14); // the side away from the sun
  paint(circle(17, 43, 14, 6), shade, 0.36, 4); // of the nose
  paint(line([-4, 93, 12, 97, 30, 92], 2, 7, 2), shade, 0.36, 3); // of the lip
  paint(circle(72, 24, 15, 11), light, 0.75, 6);
  paint(circle(-26, 28, 17, 8), light, 0.5, 6);
  paint(circle(24, -62, 46, 15), light, 0.5, 9);
  paint(line([17, -18, 21, 4, 24, 18], 4, 7, 8), light, 0.6, 3);
}

/** A leader's looks in battles. look: from `bustOf` */
export function onGuard(id, look) {
  const {lean, nod, pose = {}, isBusy} = attitudeOf(id);
  const {features} = look;
  const [thick, ...place] = features.brow;
  return {
    ...look,
    isBusy,
    features: {
      ...features,
      brow: [thick + 5, ...place], // they are read from afar
      hasGloss: true,
      mark: (own, its) => {
        model(own, its);
        features.mark?.(own, its);
      },
    },
    rest: {body: {turn: lean}, head: {turn: nod, dx: 4}, ...ready(look.holds), ...pose},
  };
}
/** The parts of a leader's face at rest. */
export const calmFaceOf = (id) => attitudeOf(id).face.map((name, i) => `${['eyes', 'brows', 'mouth'][i]}_${name}`);

/**
 * Adapts motions to a leader whose free arm is raised at rest. Their angles are relative to the pose at rest, but they are
 * made for an arm that hangs down. So the difference is added, except at the beginning and the end. Loops stay as they are.
 */
export function fromGuard(id, motions) {
  const {pose} = attitudeOf(id);
  if (!pose) return motions;
  const raisedBy = Object.entries(HANGING).map(([joint, angle]) => [joint, (pose[joint].turn - angle) * DEGREES]);
  const adapt = ({parts, ...motion}) => {
    const arm = raisedBy.map(([joint, degrees]) => {
      const keys = parts[joint]?.turn ?? parts.free.turn.map(([time]) => [time, 0]);
      const isAtRest = (i) => i === 0 || i === keys.length - 1;
      const turn = keys.map(([time, angle], i) => [time, isAtRest(i) ? angle : Math.round(angle + degrees)]);
      return [joint, {...parts[joint], turn}];
    });
    return {...motion, parts: {...parts, ...Object.fromEntries(arm)}};
  };
  return Object.fromEntries(
    Object.entries(motions).map(([name, motion]) => [name, motion.loop ? motion : adapt(motion)]),
  );
}
