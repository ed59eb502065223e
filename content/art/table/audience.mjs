// The audience before the stage: dark heads, seen from behind, with the light of the stage on their upper edges. Cards
// of the hand lie in front of them, so all is calm.
import {blend, circle, down, polygon, rect, stroke, xy} from '../../lib/draw.mjs';

// Each head is a list of shapes around its middle, and about 100 wide.
const HEAD = circle(0, 0, 45, 47);
const SHOULDERS = 'M-92 190C-92 92 -70 68 -26 58V30H26V58C70 68 92 92 92 190Z';
const both = (draw) => [draw(-1), draw(1)];

const HEADS = {
  bun: [HEAD, circle(0, -54, 21)],
  cat: [circle(0, 4, 52, 44), ...both((side) => `M${side * 12} -34L${side * 44} -72L${side * 52} 0Z`)],
  bear: [circle(0, 2, 52, 48), ...both((side) => circle(side * 40, -36, 19))],
  hat: [HEAD, rect(-60, -34, 120, 11, 5), 'M-38 -28L-42 -92Q0 -102 42 -92L38 -28Z'],
  rabbit: [
    circle(0, 4, 46, 44),
    'M-30 -28C-48 -92 -30 -112 -20 -108C-6 -102 -4 -62 -6 -32Z',
    'M6 -32C6 -74 16 -96 34 -96C56 -94 66 -70 62 -56C52 -70 40 -68 32 -24Z',
  ],
  wizard: [HEAD, 'M-70 -14Q0 -44 70 -14Q0 8 -70 -14Z', 'M-44 -20C-30 -60 -18 -92 22 -112C12 -92 26 -56 44 -20Z'],
  curls: [
    HEAD,
    ...[-160, -130, -100, -70, -40, -10, 170, 190].map((a) =>
      circle(44 * Math.cos((a * Math.PI) / 180), 44 * Math.sin((a * Math.PI) / 180), 19),
    ),
  ],
  crown: [HEAD, polygon(xy([-36, -26, -42, -76, -20, -56, 0, -84, 20, -56, 42, -76, 36, -26]))],
  mouse: [circle(0, 8, 44, 40), ...both((side) => circle(side * 42, -30, 28))],
  straw: [HEAD, circle(0, -20, 74, 15), 'M-36 -22C-36 -70 36 -70 36 -22Z'],
  pigtails: [HEAD, ...both((side) => circle(side * 58, 8, 17, 26)), ...both((side) => circle(side * 46, -10, 9))],
  bird: [circle(0, 0, 44, 50), 'M-10 -40C-22 -66 -16 -78 -6 -84C-6 -70 2 -64 4 -86C14 -78 16 -62 12 -40Z'],
  // a child with a flag, on somebody's shoulders
  child: [
    HEAD,
    'M-34 -20C-40 -66 -24 -74 0 -74C24 -74 40 -66 34 -20Z',
    circle(0, -98, 29, 30),
    ...both((side) => circle(side * 24, -50, 13, 22)),
    stroke(xy([30, -62, 58, -92, 60, -150]), 7),
    'M62 -152L102 -140L62 -124Z',
  ],
};
const FAR = 'straw bun mouse crown curls hat pigtails cat bird bun wizard bear curls hat'.split(' ');
const NEAR = 'cat curls hat bear pigtails rabbit bun child wizard mouse straw cat crown bear'.split(' ');

/** A row of people. top: the middle of their heads; tones: their colour, above and below; light: that on their edges */
function row(p, heads, {top, between, first, size, tones, light}) {
  heads.forEach((name, i) => {
    const scale = size * (0.94 + 0.06 * ((i * 5) % 4));
    const place = {x: first + i * between + ((i * 37) % 23) - 11, y: top + ((i * 29) % 26), scale};
    place.turn = (((i * 7) % 5) - 2) * 0.045;
    const shapes = [SHOULDERS, ...HEADS[name]];
    const shade = (from, to, ...colors) => down(place.y + from * scale, place.y + to * scale, ...colors);
    const edge = shade(-90, 110, light, blend(light, tones[0], 0.25), tones[0]);
    for (const shape of shapes) p.fill(shape, edge, {place, shadow: 6});
    for (const shape of shapes) p.fill(shape, shade(-70, 130, ...tones), {place: {...place, y: place.y + 3}});
  });
}
/** Draws the audience into the front of the stage. y: where the cloth ends */
export function audience(p, y) {
  row(p, FAR, {top: y + 62, between: 136, first: 66, size: 0.74, tones: ['#2c1238', '#1c0c2e'], light: '#5c2c54'});
  row(p, NEAR, {top: y + 132, between: 136, first: -2, size: 1, tones: ['#1e0e30', '#120822'], light: '#46224a'});
}
