// Last Ship In: a ship with a face bears down on its opponent. Evolved, it laughs so wide that its passengers look out.
import {poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {circle, fighter, flat, line} from '../kit.mjs';

const HULL = '#4448d8';
const SAIL = '#4ce0c0';
const GHOST = '#8cfce0';

function sails(own, tone) {
  own(line([0, 60, 0, -236], 26, 20), '#b8602c', {shadow: 6});
  own('M-96 -214C-20 -196 60 -200 110 -222C150 -190 156 -150 140 -120C70 -96 -30 -100 -112 -116C-84 -150 -84 -190 -96 -214Z', tone, {shadow: 8}); // prettier-ignore
  own('M-136 -110C-40 -88 70 -92 148 -116C196 -70 196 -20 170 20C70 40 -60 40 -156 16C-116 -30 -116 -80 -136 -110Z', tone, {shadow: 9}); // prettier-ignore
}

function lantern(own) {
  own(line([0, 90, 0, 20], 18, 18), '#b8602c', {shadow: 5});
  own('M-34 -40H34L42 34H-42Z', '#ffdc5c', {shadow: 6});
  own('M-48 -36L0 -76L48 -36Z', '#f47c2c', {shadow: 5});
  own(circle(0, 2, 16, 22), '#fffce0', flat);
}

function ghost(own, how) {
  own('M-42 40C-54 -66 54 -66 42 40Z', GHOST, {shadow: 6});
  eyes(own, {at: [-13, -4, 19, -6], r: [14, 13], anger: null}, how);
}

/** Its jaws hold passengers. */
function laugh(own, how) {
  own('M-150 -20C-60 10 90 10 176 -34C190 60 130 136 20 138C-90 138 -160 70 -150 -20Z', '#5c1030', flat);
  for (const [i, x] of [-70, 20, 108].entries())
    ghost(own.in({at: [x, [40, 54, 30][i]], size: i === 1 ? 1.05 : 0.9}), how);
  own('M-126 62C-60 96 90 96 160 48C140 110 90 138 20 138C-60 138 -110 110 -126 62Z', '#ff4c6c', {shadow: 5});
  own('M-152 -24C-60 8 90 8 178 -38L172 -4L146 22L122 4L92 32L66 10L34 38L6 12L-26 34L-52 8L-84 24L-108 -2L-138 12Z', '#fffaf0', {shadow: 5}); // prettier-ignore
}

/** The ship, its sails, its lantern and its eyes. It rams, or a wave turns it over. */
const COURSES = {
  stands: {ship: {}, rig: {at: [-50, -4], turn: 0.05}, light: {at: [-218, -40]}, eyesAt: [16, 82, 156, 64]},
  strikes: {ship: {at: [-30, -10], turn: 0.36, size: 0.96}, rig: {at: [-60, 0], turn: -0.3}, light: {at: [-218, -40], turn: -0.6}, eyesAt: [16, 40, 156, 14]}, // prettier-ignore
  falls: {
    ship: {turn: -0.3, size: 0.92},
    rig: {at: [-70, 10], turn: 0.5},
    light: {at: [-230, -40], turn: -0.5},
    eyesAt: [16, 96, 156, 74],
  },
  evolved: {stands: {eyesAt: [-10, 30, 122, 10]}, strikes: {eyesAt: [-10, 30, 122, 10]}},
};

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {ship, rig, light, eyesAt: at} = poseOf(COURSES, how);
  const own = cut.in(ship);
  sails(own.in(rig), isEvolved ? '#ffb83c' : SAIL);
  lantern(own.in(light));
  if (strikes && isEvolved) ghost(own.in({at: [250, -90], size: 1.9, turn: 0.4}), how);
  own('M-262 20C-140 40 100 40 276 -40C276 60 230 190 130 240H-150C-220 200 -256 110 -262 20Z', HULL, {shadow: 11});
  own(line([-262, 24, -130, 44, 100, 34, 280, -42], 30, 32, 32, 36), SAIL, {shadow: 7});
  if (isEvolved && !isHurt) laugh(own.in({at: [46, 110], turn: -0.06, size: 0.88}), how);
  else if (strikes) mouth(own, {at: [120, 150], size: 1.9, turn: -0.16, kind: 'roars'}, how);
  else mouth(own, {at: [96, 176], size: 1.5, turn: -0.08, kind: 'grits'}, how);
  eyes(
    own,
    {
      kind: 'lamp',
      at,
      r: isHurt ? [42, 38] : [54, 48],
      iris: '#5cf8c8',
      look: [0.7, 0],
      anger: isEvolved && !strikes ? -0.2 : 0.9,
      brow: '#241460',
    },
    how,
  );
});
