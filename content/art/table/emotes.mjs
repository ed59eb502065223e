// Icons of the emote wheel: paper seals in different colours. The one under the finger shines.
import {blend, circle, Picture, polygon, rect, ring, star, xy} from '../../lib/draw.mjs';

const SIGNS = {
  greet: [
    '#4f8fd8',
    rect(-15, -4, 29, 27, 10) +
      [-14.5, -7, 0.5, 8].map((x, i) => rect(x, [-19, -26, -25, -18][i], 6.4, 26, 3.2)).join('') +
      polygon(xy([12, 8, 22, -4, 26, 0, 16, 18])),
  ],
  thank: ['#d8607c', 'M0 24C-31 4 -28 -20 -12 -20C-5 -20 0 -15 0 -9C0 -15 5 -20 12 -20C28 -20 31 4 0 24Z'],
  apology: ['#5f78c4', 'M0 -27C13 -8 18 0 18 9C18 20 10 27 0 27C-10 27 -18 20 -18 9C-18 0 -13 -8 0 -27Z'],
  praise: ['#d89a3c', star(0, 1, 28, 12, 5)],
  surprise: ['#c8743c', 'M-8 -28H8L5 8H-5Z' + circle(0, 20, 6.5)],
  confuse: ['#7a66b8', circle(-18, 0, 6.5) + circle(0, 0, 6.5) + circle(18, 0, 6.5)],
  provocation: [
    '#b8404a',
    'M-26 -26L-17 -24L9 4L14 -1L18 3L12 9L21 18L17 22L8 13L2 19L-2 15L3 10L-24 -17Z' +
      'M26 -26L17 -24L4 -10L9 -4L24 -17ZM-8 3L-2 9L-8 13L-17 22L-21 18L-12 9L-18 3L-14 -1Z',
  ],
};
const GOLD = (w, lit) => ({
  from: [0, 0],
  to: [0, w],
  stops: lit
    ? [
        [0, '#fff6da'],
        [0.5, '#ffd98a'],
        [1, '#c88a3c'],
      ]
    : [
        [0, '#d8bc86'],
        [0.5, '#a8834c'],
        [1, '#6b4a26'],
      ],
});

function seal(tone, sign, lit) {
  const w = 156;
  const c = w / 2;
  const p = new Picture(w, w);
  p.fill(circle(c, c, 66), '#0a0b22', {shadow: 10});
  p.fill(circle(c, c, 65), GOLD(w, lit), lit ? {glow: 12, glowColor: '#ffb347'} : {});
  p.fill(circle(c, c, 58), {
    center: [c, c * 0.8],
    radius: 80,
    stops: lit
      ? [
          [0, blend(tone, '#ffffff', 0.55)],
          [0.6, tone],
          [1, blend(tone, '#1a1030', 0.3)],
        ]
      : [
          [0, blend(tone, '#14153a', 0.35)],
          [1, blend(tone, '#0b0c24', 0.75)],
        ],
  });
  p.fill(ring(c, c, 53, 51), '#ffffff', {alpha: lit ? 0.5 : 0.18});
  p.fill(sign, lit ? '#fffdf0' : '#e4dcc8', {place: {x: c, y: c, scale: 1.25}, shadow: 4});
  return {picture: p};
}
export const emoteSprites = () =>
  Object.fromEntries(
    Object.entries(SIGNS).flatMap(([name, [tone, sign]]) =>
      ['off', 'on'].map((state) => [`battle_btn_emote_${name}_${state}`, seal(tone, sign, state === 'on')]),
    ),
  );
