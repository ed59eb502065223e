// The One Who Answers: something very large has risen from the sea, to throw letters back. Evolved, she has found her
// other eye, and writes the last answer.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, GOLD, line, rect, xy} from '../kit.mjs';

const SKIN = '#2c9ca4';
const DARK = blend(SKIN, '#1c1468', 0.4);
const RED = '#f03c4c';
const HEAD = 'M-160 190C-190 100 -180 -20 -160 -100C-130 -210 -60 -236 6 -236C80 -236 150 -206 172 -96C190 -20 190 110 160 190C120 160 90 160 70 216C30 250 -20 250 -50 216C-80 160 -120 160 -160 190Z'; // prettier-ignore

function tentacle(own, points, tone = SKIN) {
  const shape = line(points, 84, 70, 50, 24);
  own(shape, tone, {shadow: 10});
  const paint = onto(own, shape);
  const way = xy(points);
  for (let i = 2; i < 9; i++) {
    const part = (i / 9) * (way.length - 1);
    const n = Math.min(way.length - 2, Math.floor(part));
    const [[x, y], [u, v]] = [way[n], way[n + 1]];
    const far = Math.hypot(u - x, v - y);
    const [wide, t] = [30 - i * 2.4, part - n];
    const at = [x + (u - x) * t + ((v - y) / far) * wide * 0.7, y + (v - y) * t - ((u - x) / far) * wide * 0.7];
    paint(circle(...at, wide * 0.42), '#f4c4a8', 0.95);
    paint(circle(...at, wide * 0.2), '#a85c70', 0.9);
  }
}

function letter(own) {
  own(rect(-78, -52, 156, 104, 8), '#fff4dc', {shadow: 10});
  own('M-78 -48L0 20L78 -48Z', '#ffe0a0', {shadow: 6});
  own(circle(0, 10, 22), RED, {shadow: 5});
}

function quill(own) {
  own('M0 110C-60 20 -50 -90 40 -170C80 -90 70 20 12 110Z', '#ffffff', {shadow: 10});
  own(line([4, 150, 6, 40, 34, -120], 12, 12, 6), GOLD, {shadow: 4});
}

function face(own, {isEvolved, strikes, isHurt}) {
  cheeks(own, [-124, 50, 148, 46], 28);
  mouth(
    own,
    {at: [24, isEvolved ? 112 : 134], size: 1.1, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'},
    {isHurt},
  );
  const [x, y, r] = isEvolved ? [82, -18, 66] : [20, -30, 100];
  own(circle(x, y, r + 28, r + 34), GOLD, {shadow: 11});
  brush(own)(line([x - r * 0.9, y - r * 0.9, x, y - r * 1.3, x + r * 0.9, y - r * 0.9], 3, 10, 3), '#ffffff', 3, 0.8);
  const look = {iris: '#ff9a1c', brow: DARK};
  if (isEvolved) eyes(own, {at: [-82, -16, x, y], r: [60, r], anger: 0.4, ...look}, {isHurt});
  else eyes(own, {at: [x, y], r: [r], anger: null, lids: 0.24, skin: DARK, ...look}, {isHurt});
}

/** Her four tentacles, the last of which is in front of her, and where the letter and the quill are. */
const POSES = {
  stands: {
    rear: [[-100, 110, -150, 170, -130, 218, -190, 220], [100, 110, 150, 170, 130, 218, 190, 220], [-120, 90, -180, 80, -196, 10, -150, -40]], // prettier-ignore
    front: [120, 140, 184, 150, 220, 130, 200, 84],
    letter: {at: [190, 44], turn: 0.3},
    quill: {at: [206, 10], turn: 0.2},
  },
  strikes: {
    place: {at: [-90, 0], turn: 0.3, size: 0.92},
    rear: [[-100, 110, -140, 170, -110, 218, -150, 236], [100, 110, 130, 150, 110, 180, 170, 190], [-120, 40, -200, 0, -220, -90, -150, -150]], // prettier-ignore
    front: [110, 150, 170, 170, 220, 130, 214, 70],
    letter: {at: [270, 10], turn: 0.1, size: 1.5},
    quill: {at: [260, 100], turn: -1.75, size: 1.15},
  },
  falls: {
    rear: [[-110, 90, -170, 80, -200, 20, -170, -40], [110, 40, 180, 20, 210, -50, 170, -100], [60, 160, 130, 190, 200, 170, 210, 110]], // prettier-ignore
    front: [-20, 180, 40, 220, 110, 226, 150, 190],
    letter: {at: [190, -60], turn: 0.6},
    quill: {at: [200, -60], turn: 0.5, size: 0.8},
  },
};

export default fighter((all, how) => {
  const {place = {}, rear, front, ...props} = poseOf(POSES, how);
  const cut = all.in(place);
  const prop = () => (how.isEvolved ? quill(cut.in(props.quill)) : letter(cut.in(props.letter)));
  if (how.isHurt) prop();
  for (const points of rear) tentacle(cut, points, DARK);
  cut(HEAD, SKIN, {shadow: 14});
  const paint = onto(cut, HEAD);
  const spots = [[-104, -150, 20], [-60, -192, 14], [-130, -96, 12], [120, -150, 16], [80, -196, 20], [146, -96, 10], [-142, 60, 16], [146, 70, 18], [-110, 110, 11]]; // prettier-ignore
  for (const [x, y, r] of spots) paint(circle(x, y, r, r * 0.84), DARK, 0.5);
  face(cut.in({at: [0, -40]}), how);
  if (!how.isHurt) prop();
  tentacle(cut, front);
});
