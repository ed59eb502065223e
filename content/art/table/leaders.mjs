// What belongs to leaders: the ledge that the opponent's leader looks over, the light behind a leader, and the life.
import {circle, Picture, rect, star, xy} from '../../lib/draw.mjs';

import {hurtSeat, LIFE, seat} from './frames.mjs';

const W = 440;
const metalOf = (...tones) => ({
  from: [0, 0],
  to: [W * 0.4, 60],
  stops: tones.map((tone, i) => [i / (tones.length - 1), tone]),
});
const GOLD = metalOf('#fff0c4', '#e6bd70', '#96652e', '#e8c47a', '#7d5226');

/** Ledges by the name of a leader's look or of a group of looks: metal, and the colours of the plate. */
const LEDGES = {
  '': [GOLD, ['#34366a', '#14153a']],
  _500008: [metalOf('#ffffff', '#f7dfa0', '#b98a3c', '#fff3cf', '#a87a30'), ['#8a7440', '#3c3216']],
  _ketz: [metalOf('#ffe3f0', '#d98ab4', '#7a2c5c', '#f3b8d2', '#6a2450'), ['#7a2c5c', '#34102c']],
};
function ledge([metal, plate]) {
  const p = new Picture(W, 64);
  p.fill(rect(14, 6, W - 28, 44, 12), '#0a0b22', {shadow: 10});
  p.fill(rect(15, 7, W - 30, 42, 11), metal);
  p.fill(rect(21, 13, W - 42, 30, 6), {from: [0, 13], to: [0, 43], stops: xy([0, plate[0], 1, plate[1]])});
  for (let x = 44; x < W - 30; x += 32) p.fill(star(x, 28, 9, 3.4, 4), '#ffe6ae');
  return p;
}

/** Light behind a leader, as an area and as a ring. They are white, so that they can be tinted. */
function light(...stops) {
  const [size, c] = [360, 180];
  return new Picture(size, size).fill(circle(c, c, c - 1), {center: [c, c], radius: c, stops: xy(stops)});
}

export function leaderSprites() {
  const life = new Picture(156, 156);
  for (let i = 0; i < 8; i++)
    life.fill('M-10 -58L0 -74L10 -58Z', GOLD, {place: {x: 78, y: 78, scale: 1, turn: (i * Math.PI) / 4}, shadow: 3});
  seat(life, 78, 78, 62, LIFE, {from: [0, 0], to: [80, 156], stops: GOLD.stops});
  return {
    ...Object.fromEntries(
      Object.entries(LEDGES).map(([name, look]) => [`leader_ledge${name}`, {picture: ledge(look)}]),
    ),
    leader_life: {picture: life},
    leader_life_hurt: hurtSeat(180),
    glow_class: {picture: light(0, '#ffffffd0', 0.4, '#ffffffa0', 0.7, '#ffffff40', 1, '#ffffff00')},
    ring_class: {
      picture: light(
        0,
        '#ffffff50',
        0.7,
        '#ffffff70',
        0.84,
        '#ffffff',
        0.88,
        '#ffffff',
        0.9,
        '#ffffff60',
        1,
        '#ffffff00',
      ),
    },
  };
}
