// Moth of the Last Inn: it attacks with the quill of the guest book. Evolved, it has found a lamp, and sees stars.
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, ring, star, xy} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const BLUE = '#3c6cf4';
const VIOLET = '#a85cf4';
const PALE = '#a8c8ff';
const WHITE = '#fffaff';

/** A pair of wings on one side. They spread to the left. */
function wings(own, tone) {
  own('M10 10C-60 60 -150 60 -170 110C-170 170 -80 190 -30 150C10 120 20 60 10 10Z', tone, {shadow: 9});
  own('M20 30C-40 60 -180 50 -220 -30C-256 -110 -230 -200 -180 -206C-90 -190 10 -90 20 30Z', tone, {shadow: 10});
  own(circle(-140, -96, 54, 58), '#ffc42c', {shadow: 5});
  own(circle(-136, -96, 34, 38), '#ff6c2c', flat);
  own(circle(-132, -96, 18, 20), '#2c1858', flat);
}

function head(own, {isEvolved, isHurt}) {
  for (const [x, y] of [
    [-70, -160],
    [90, -160],
  ]) {
    own(line([x * 0.3, -70, x * 0.6, -120, x, y], 16, 14, 12), PALE, {shadow: 5});
    own(
      many(4, (i) => circle(x * (0.66 + i * 0.13), -122 - i * 14, 17 - i)),
      PALE,
      {shadow: 5},
    );
  }
  own(circle(4, 0, 106, 98), BLUE, {shadow: 10});
  cheeks(own, [-62, 40, 84, 36]);
  mouth(own, {at: [24, 58], size: 0.78, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  const at = [-30, -14, 58, -18];
  eyes(own, {kind: 'wild', iris: '#f8c03c', at, r: [40, 36], anger: isEvolved ? null : 0.7, brow: '#1c2c8c'}, {isHurt});
  for (const [i, [x, y]] of xy(at).entries()) {
    if (isEvolved && !isHurt) own(star(x + 4, y, 34 - i * 3, 15, 5), '#ffb41c', {shadow: 3});
    own(ring(x, y, 52 - i * 4, 41 - i * 4), GOLD, {shadow: 5, holes: true});
  }
}

/** It is held at 0, 0, and its feather rises from there. */
function quill(own) {
  own('M-20 30L2 96L20 30Z', '#2c1858', {shadow: 5});
  own('M-16 -20C-60 -60 -64 -110 -40 -130L-58 -140C-50 -200 0 -240 104 -262C112 -216 96 -176 70 -156L84 -142C76 -90 50 -50 16 -20Z', WHITE, {shadow: 9}); // prettier-ignore
  own(line([0, 50, 0, -60, 40, -200], 20, 16, 8), '#ff9c3c', {shadow: 4});
}

function lamp(own) {
  own('M-62 -50H62L74 70H-74Z', '#ffe46c', {shadow: 9});
  own(circle(0, 10, 32, 42), '#fffdec', flat);
  own('M-84 -46L0 -104L84 -46Z', '#f4602c', {shadow: 7});
  own('M-82 62H82V88H-82Z', '#f4602c', {shadow: 6});
}

/** How its wings are turned, rear and front, where it is, and what it does with its arms and with quill or lamp. */
const FLIGHTS = {
  stands: {
    wings: [0.1, -0.1],
    body: {},
    arms: [[-54, 70, -76, 130, -20, 136], [50, 76, 90, 120, 144, 98]], // prettier-ignore
    quill: {at: [142, 96], turn: 0.12, size: 1.05},
  },
  strikes: {
    wings: [-1.2, -0.3],
    body: {at: [-60, -30], turn: 0.4},
    arms: [[-40, 70, 0, 130, 90, 70], [50, 70, 130, 90, 210, 10]], // prettier-ignore
    quill: {at: [236, -10], turn: -0.6, size: 1.1},
    lamp: {at: [220, 10], turn: -0.7, size: 1.4},
  },
  falls: {
    wings: [0.8, -0.7],
    body: {at: [20, 20]},
    arms: [[-54, 70, -120, 100, -170, 60], [50, 76, 130, 70, 170, 0]], // prettier-ignore
    quill: {at: [-170, 50], turn: -0.9, size: 0.9},
    lamp: {at: [-10, -230], turn: -0.2},
  },
  evolved: {
    stands: {
      wings: [-0.1, 0.1],
      body: {},
      arms: [[-54, 70, -76, 130, -20, 136], [60, 70, 120, 80, 84, 140]], // prettier-ignore
      lamp: {at: [30, 130], turn: 0.08},
    },
  },
};

export default fighter((cut, how) => {
  const {isEvolved} = how;
  const flight = poseOf(FLIGHTS, how);
  const own = cut.in(flight.body);
  wings(own.in({at: [30, 20], flip: -1, turn: flight.wings[0]}), blend(VIOLET, '#2c1858', 0.25));
  wings(own.in({at: [-20, 20], turn: flight.wings[1]}), VIOLET);
  for (const [y, r] of [[176, 30], [140, 44], [92, 56]]) own(circle(-6 - (y - 92) * 0.3, y, r, r * 0.86), PALE, {shadow: 7}); // prettier-ignore
  head(own.in({at: [6, -70], turn: 0.04}), how);
  own(
    many(7, (i) => circle(-66 + i * 24, 38 + Math.sin((i * Math.PI) / 6) * 16, 24)),
    WHITE,
    {shadow: 7},
  );
  if (isEvolved) lamp(own.in(flight.lamp));
  else quill(own.in(flight.quill));
  for (const points of flight.arms) limb(own, points, [36, 34, 40], BLUE);
});
