// The background of guild chats: a wooden wall in lantern light, with notes of paper. Also the stamps.
import {figure} from '../art/motifs.mjs';
import {lantern, PALETTES} from '../art/scenery.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, down, Picture, random, rect} from '../lib/draw.mjs';

const GOLD = '#e8c47a';

function wall(w = 1248, h = 744) {
  const p = new Picture(w, h);
  const next = random(7);
  const r = 22;
  p.fill(rect(8, 6, w - 16, h - 16, r), GOLD, {shadow: 12}).fill(rect(12, 10, w - 24, h - 24, r - 3), '#171436');
  for (let i = 0, boards = 9, tall = (h - 36) / boards; i < boards; i++) {
    const light = 0.24 + next() * 0.1;
    p.fill(
      rect(18, 16 + i * tall, w - 36, tall - 3, 4),
      {
        center: [w / 2, 90],
        radius: w * 0.62,
        stops: [
          [0, '#8a5a58'],
          [light, '#573a5c'],
          [1, '#25214c'],
        ],
      },
      {shadow: 4},
    );
    for (let line = 0; line < 3; line++)
      p.fill(rect(30 + next() * 300, 26 + i * tall + next() * (tall - 24), 300 + next() * 500, 1.6), '#171436', {
        alpha: 0.3,
      });
  }
  return p;
}
function hanging() {
  const p = new Picture(132, 186);
  p.fill(rect(64, 0, 4, 50), GOLD);
  lantern(p, 66, 104, 84, PALETTES.neutral);
  return p;
}
/** A note whose tip points to its author: -1 to the left. Its edges can stretch. */
function note(side, top, bottom) {
  const w = 120;
  const h = 104;
  const p = new Picture(w, h);
  const left = 16;
  const right = w - 16;
  const tip = side < 0 ? `L${left} 44L3 30L${left} 26` : '';
  const other = side > 0 ? `L${right} 26L${w - 3} 30L${right} 44` : '';
  return {
    border: [36, 36, 36, 52],
    picture: p.fill(
      `M${left + 12} 8H${right - 12}Q${right} 8 ${right} 20${other}V${h - 26}` +
        `Q${right} ${h - 14} ${right - 12} ${h - 14}H${left + 12}` +
        `Q${left} ${h - 14} ${left} ${h - 26}${tip}V20Q${left} 8 ${left + 12} 8Z`,
      down(0, h, top, bottom),
      {shadow: 8},
    ),
  };
}
const sprites = () => ({note_own: note(1, '#fff0c8', '#f2cf8e'), note_other: note(-1, '#fffaf0', '#e9dcc6')});

// Each stamp says something without words. The server has their number in base/chats.mjs.
const STAMPS = [
  ['lantern', 'neutral'],
  ['fox', 'banner'],
  ['cat', 'rune'],
  ['swords', 'ember'],
  ['heron', 'lumen'],
  ['bear', 'thorn'],
  ['sun', 'ember'],
  ['hourglass', 'cog'],
  ['moth', 'dusk'],
  ['whale', 'cog'],
  ['candle out', 'bell'],
  ['banner', 'banner'],
];
function stamp(words, palette) {
  const w = 300;
  const h = 240;
  const p = new Picture(w, h);
  const c = [w / 2, h / 2];
  const colors = PALETTES[palette];
  const bumps = 18;
  const edge = Array.from({length: bumps}, (_, i) => {
    const a = (i / bumps) * Math.PI * 2;
    return circle(c[0] + Math.cos(a) * 98, c[1] + Math.sin(a) * 98, 15);
  }).join('');
  p.fill(edge + circle(...c, 102), '#fff6e0', {shadow: 10}).fill(circle(...c, 94), {
    center: [c[0], c[1] - 20],
    radius: 120,
    stops: [
      [0, colors.light],
      [0.35, colors.sky[2]],
      [1, blend(colors.sky[1], colors.sky[0], 0.3)],
    ],
  });
  figure(p, words, {x: c[0], y: c[1] + 4, scale: 0.68}, colors);
  return p;
}
export const FIRST_STAMP = 100001;

export const PICTURES = {
  'app/Chat/wall.png': () => wall(),
  'app/Chat/lantern.png': hanging,
  ...Object.fromEntries(STAMPS.map((about, i) => [`Uilang/Stamp/stamp_${FIRST_STAMP + i}.png`, () => stamp(...about)])),
};
export const ATLASES = {
  'app/Atlas/Chat': () => {
    const {picture, sprites: index} = atlasOf(sprites());
    return {png: picture.png(), index: {texture: 'Atlas/Chat_image', scale: SCALE, sprites: index}};
  },
};
