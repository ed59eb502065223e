// How leaders move in battles: keys [time in seconds, value] by part and value. Positions are in units of the card, with y
// up. Angles are in degrees, counterclockwise.
import {xy} from '../lib/draw.mjs';

/** Keys with these values, evenly spread over a motion. */
export const swing = (length, ...values) =>
  values.map((v, i) => [Math.round(((i * length) / (values.length - 1)) * 1000) / 1000, v]);
/** Keys for the height of eyes that blink at these times. */
export const blink = (...times) => [
  [0, 1],
  ...times.flatMap((t) => xy([t, 1, t + 0.07, 0.07, t + 0.11, 0.07, t + 0.2, 1])),
];
export const breath = (length) => ({
  body: {scaleY: swing(length, 1, 1.016, 1), y: swing(length, 0, 0.8, 0)},
  hair: {turn: swing(length, -0.8, 0.8, -0.8)},
  hat: {turn: swing(length, 0.7, -0.7, 0.7)},
});
/** A gesture that begins and ends at rest. The hair and the hat follow it. */
const act = (length, face, parts) => ({
  length,
  face,
  parts: {
    ...parts,
    hair: {turn: swing(length, 0, -2, 2.5, -1.5, 0), ...parts.hair},
    hat: {turn: swing(length, 0, 2, -2.5, 1.5, 0), ...parts.hat},
  },
});

/** Raises the arm with the thing in its hand, and keeps that upright. */
const raise = (...keys) =>
  Object.fromEntries(
    [
      ['arm', 1],
      ['elbow', -0.58],
      ['hand', -0.48],
    ].map(([joint, by]) => [joint, {turn: keys.map(([t, angle]) => [t, Math.round(angle * by)])}]),
  );

const greet = act(1.7, 'skin_03', {
  free: {turn: xy([0, 0, 0.28, -98, 1.3, -98, 1.7, 0])},
  bend: {turn: xy([0, 0, 0.3, -80, 0.5, -44, 0.7, -80, 0.9, -44, 1.1, -80, 1.3, -50, 1.7, 0])},
  head: {turn: xy([0, 0, 0.3, 7, 1.3, 6, 1.7, 0])},
  body: {turn: xy([0, 0, 0.3, -2, 1.3, -2, 1.7, 0])},
});
const positive = act(1.4, 'skin_07', {
  body: {y: swing(1.4, 0, -3, 12, 0, 7, 0, 0), scaleY: swing(1.4, 1, 0.96, 1.04, 0.98, 1.02, 0.99, 1)},
  ...raise([0, 0], [0.3, 42], [1, 38], [1.4, 0]),
  free: {turn: xy([0, 0, 0.3, -74, 1, -66, 1.4, 0])},
  bend: {turn: xy([0, 0, 0.3, -74, 0.6, -50, 1, -74, 1.4, 0])},
  head: {turn: swing(1.4, 0, 5, -4, 3, 0)},
});
const negative = act(1.8, 'skin_05', {
  body: {y: xy([0, 0, 0.5, -5, 1.4, -5, 1.8, 0])},
  head: {turn: xy([0, 0, 0.5, -9, 1.4, -8, 1.8, 0]), y: xy([0, 0, 0.5, -5, 1.4, -5, 1.8, 0])},
  free: {turn: xy([0, 0, 0.5, 12, 1.4, 12, 1.8, 0])},
});
const damage = act(0.85, 'skin_02', {
  body: {x: xy([0, 0, 0.06, 11, 0.16, -9, 0.28, 6, 0.42, -4, 0.6, 0]), turn: xy([0, 0, 0.07, -9, 0.3, 5, 0.85, 0])},
  head: {turn: xy([0, 0, 0.1, -13, 0.35, 7, 0.85, 0]), y: xy([0, 0, 0.1, -5, 0.85, 0])},
  ...raise([0, 0], [0.1, 26], [0.85, 0]),
  free: {turn: xy([0, 0, 0.1, -34, 0.5, -20, 0.85, 0])},
});
const think = act(2.2, 'skin_09', {
  free: {turn: xy([0, 0, 0.4, 52, 1.8, 52, 2.2, 0])},
  bend: {turn: xy([0, 0, 0.4, 86, 1.8, 86, 2.2, 0])},
  head: {turn: xy([0, 0, 0.4, -8, 1, -5, 1.8, -8, 2.2, 0])},
  body: {turn: xy([0, 0, 0.4, 2, 1.8, 2, 2.2, 0])},
});
const shock = act(1.2, 'skin_04', {
  body: {y: xy([0, 0, 0.1, 13, 0.28, 0, 1.2, 0]), scaleY: xy([0, 1, 0.1, 1.05, 0.28, 0.97, 0.45, 1, 1.2, 1])},
  head: {y: xy([0, 0, 0.12, 5, 0.8, 2, 1.2, 0])},
  ...raise([0, 0], [0.12, 36], [0.8, 30], [1.2, 0]),
  free: {turn: xy([0, 0, 0.12, -70, 0.8, -62, 1.2, 0])},
});
/** The great gesture: the leader holds the thing up, and the cloak opens. */
const extra = (length, face = 'skin_06') =>
  act(length, face, {
    body: {
      y: xy([0, 0, 0.2, -6, 0.45, 12, length - 0.4, 9, length, 0]),
      scaleY: xy([0, 1, 0.2, 0.96, 0.45, 1.05, 0.7, 1.02, length - 0.4, 1.02, length, 1]),
    },
    ...raise([0, 0], [0.2, -12], [0.48, 74], [length - 0.4, 66], [length, 0]),
    free: {turn: xy([0, 0, 0.2, 10, 0.48, -84, length - 0.4, -76, length, 0])},
    head: {turn: xy([0, 0, 0.2, 4, 0.48, -5, length - 0.4, -3, length, 0])},
    wings: {scaleX: xy([0, 1, 0.2, 0.9, 0.48, 1.14, length - 0.4, 1.08, length, 1])},
  });
const win = act(2.4, 'skin_07', {
  body: {y: swing(2.4, 0, 12, 0, 12, 0, 10, 0, 0)},
  ...raise([0, 0], [0.3, 66], [2, 60], [2.4, 0]),
  free: {turn: xy([0, 0, 0.3, -88, 0.8, -80, 1.3, -90, 2, -82, 2.4, 0])},
  bend: {turn: xy([0, 0, 0.3, -88, 0.8, -56, 1.3, -88, 2, -56, 2.4, 0])},
  head: {turn: swing(2.4, 0, 6, -6, 6, -4, 0)},
});
const lose = act(2.6, 'skin_10', {
  body: {
    y: xy([0, 0, 0.7, -11, 2.1, -12, 2.6, 0]),
    turn: xy([0, 0, 0.7, -4, 2.1, -4, 2.6, 0]),
    scaleY: xy([0, 1, 0.7, 0.95, 2.1, 0.95, 2.6, 1]),
  },
  head: {turn: xy([0, 0, 0.7, -14, 1.4, -11, 2.1, -14, 2.6, 0]), y: xy([0, 0, 0.7, -7, 2.1, -7, 2.6, 0])},
  ...raise([0, 0], [0.7, -14], [2.1, -14], [2.6, 0]),
  free: {turn: xy([0, 0, 0.7, 40, 2.1, 40, 2.6, 0])},
});

function idle(id) {
  // leaders breathe, look around and blink at different times
  const length = 4.4 + (id % 5) * 0.35;
  const side = id % 2 ? 1 : -1;
  const twice = (keys) => [...keys, ...keys.slice(1).map(([t, v]) => [t + length / 2, v])];
  const parts = Object.fromEntries(
    Object.entries(breath(length / 2)).map(([part, values]) => [
      part,
      Object.fromEntries(Object.entries(values).map(([v, keys]) => [v, twice(keys)])),
    ]),
  );
  return {
    length,
    loop: true,
    parts: {
      ...parts,
      head: {turn: xy([0, 0, length * 0.3, 2.6 * side, length * 0.62, -2 * side, length, 0])},
      eyes: {scaleY: blink(length * 0.24, length * 0.7, length * 0.7 + 0.26)},
      arm: {turn: swing(length, 0, 2.4, 0, 1.6, 0)},
      free: {turn: swing(length, 0, -2, 0.6, -1.4, 0)},
      wings: {scaleX: swing(length, 1, 1.05, 1, 1.05, 1)},
    },
  };
}
/** All motions that the game requests, by name. Evolved leaders ("z_") have the same ones. */
export function motions(id) {
  const all = {
    idle: idle(id),
    positive,
    negative,
    extra: extra(2.6),
    damage,
    think,
    greet,
    shock,
    positive_2: win,
    negative_2: lose,
    extra_2: extra(2.2, 'skin_08'),
    extra_3: extra(3, 'skin_07'),
    negative_2_a: lose,
    damege_a: damage,
    extra_1_a: extra(2.6),
    extra_1_b: extra(2.2, 'skin_08'),
    extra_1_c: extra(3, 'skin_07'),
    extra_2_a: extra(2.6),
    extra_2_b: extra(2.2, 'skin_08'),
    extra_2_c: extra(3, 'skin_07'),
  };
  for (const name of [
    'extra_2',
    'damage',
    'greet',
    'idle',
    'negative',
    'negative_2',
    'negative_2_a',
    'positive',
    'positive_2',
    'shock',
    'think',
  ])
    all[`z_${name}`] = {...all[name], next: 'z_idle'};
  return all;
}
