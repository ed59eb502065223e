// Scale Moth: it is sure that it looks like a dragon. Evolved, it is right.
import {poseOf} from '../acting.mjs';
import {strikingPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, many} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fire} from '../things.mjs';

const FUR = '#fffaf0';
const PINK = '#ff9ab0';
const SCALES = ['#18b0b8', '#ff3a6a', '#ff9a1c', '#ffd83a'];

/** It spreads to the right. Its scales lie in rows, and there is an eye on it. */
function wing(own, isEvolved) {
  const rows = SCALES.length;
  SCALES.forEach((tone, row) => {
    const r = 292 - row * 58;
    const count = 8 - row;
    const scale = (i) => {
      const a = -1.16 + (i * 1.9) / (count - 1);
      return circle(Math.cos(a) * r * 0.92, Math.sin(a) * r * 0.84, 50 - row * 3);
    };
    own(many(count, scale), tone, {shadow: row < rows ? 8 : 0});
  });
  own('M120 -50C150 -110 220 -110 250 -56C220 0 150 0 120 -50Z', isEvolved ? '#fff08a' : '#a8f4c8', {shadow: 5});
  own(circle(186, -54, 15, 42), '#2a1450', flat);
}

function head(own, how) {
  const {isEvolved} = how;
  if (isEvolved) {
    own('M-70 -50C-130 -90 -130 -160 -90 -196C-90 -150 -60 -120 -20 -90ZM70 -60C130 -90 140 -160 108 -196C104 -150 70 -120 30 -90Z', '#8a2cc0', {shadow: 10}); // prettier-ignore
  } else {
    own(line([-30, -70, -60, -130, -110, -160], 14, 16, 34) + line([40, -70, 80, -130, 132, -152], 14, 16, 34), GOLD, {
      shadow: 8,
    });
  }
  own(
    many(11, (i) => circle(Math.cos(i * 0.571) * 84, Math.sin(i * 0.571) * 74, 34)),
    FUR,
    {shadow: 9},
  );
  own(circle(0, 0, 98, 86), FUR, flat);
  brush(own)(circle(-60, 34, 20, 14) + circle(90, 30, 20, 14), '#ff4a7c', 10, 0.7);
  mouth(own, {at: [24, 50], size: isEvolved ? 1 : 0.8, kind: 'roars'}, how);
  if (!how.isHurt) own('M-8 24L2 52L14 26ZM34 26L46 50L54 22Z', '#ffffff', flat);
  eyes(own, {kind: 'wild', at: [-26, -16, 64, -20], r: [38, 35], anger: 1, brow: '#7a2c9a', iris: '#ff9a2c'}, how);
}

/** It dives with its claws first, wings up. */
const POSES = {
  stands: {body: {}, wings: [-0.1, -0.1], claws: [-1, 1].map((side) => [side * 100, 110, side * 112 + 10, 60])},
  strikes: {
    body: {at: [-90, -10], turn: 0.4},
    wings: [0.4, -0.9],
    claws: [
      [110, 40, 190, 20],
      [110, 140, 190, 120],
    ],
  },
  falls: {
    body: {},
    wings: [-0.5, -0.5],
    claws: [
      [-120, 60, -150, 0],
      [130, 60, 150, 0],
    ],
  },
};

export default fighter((cut, how) => {
  const {isEvolved, strikes} = how;
  const {body, wings, claws} = poseOf(POSES, how);
  const own = cut.in(isEvolved ? {at: [-20, -20]} : {}).in(body);
  const size = isEvolved && !strikes ? 0.9 : 0.76;
  wing(own.in({at: [-20, 50], flip: -1, size, turn: wings[0]}), isEvolved);
  wing(own.in({at: [20, 50], size, turn: wings[1]}), isEvolved);
  if (isEvolved) limb(own, [0, 170, -50, 236, -150, 236, -180, 180], [80, 60, 40, 14], SCALES[1]);
  own('M-62 40C-90 110 -70 200 0 226C70 200 90 110 64 40Z', isEvolved ? SCALES[2] : '#ffd8a0', {shadow: 12});
  own(
    many(3, (i) => line([-58 + i * 12, 110 + i * 38, 0, 124 + i * 38, 60 - i * 12, 110 + i * 38], 15, 19, 15)),
    FUR,
    {shadow: 4},
  );
  claws.forEach((points, i) => {
    const [x, y] = points.slice(-2);
    limb(own, [i ? 50 : -50, 90, ...points], [40, 36, 30], FUR);
    if (strikes) strikingPaw(own, {at: [x + 30, y], turn: -0.2, size: 1.1, tone: PINK, claws: '#7a2c9a'});
    else own(circle(x, y - 10, 29), blend(PINK, '#ffffff', 0.3), {shadow: 8});
  });
  own(
    many(5, (i) => circle(-64 + i * 32, 44 + 14 * Math.sin((i * Math.PI) / 4), 30)),
    FUR,
    {shadow: 8},
  );
  head(own.in({at: [0, -56], size: 1.06, turn: strikes ? -0.3 : 0}), how);
  if (isEvolved && !how.isHurt) fire(own, {at: [92, 10], turn: strikes ? 1.2 : 1.7, size: strikes ? 3 : 2.1});
});
