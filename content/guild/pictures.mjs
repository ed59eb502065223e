// The emblems that guilds can choose: a shield on cloth, each with its own creature or thing.
import {figure} from '../art/motifs.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {blend, Picture} from '../lib/draw.mjs';

const GOLD = '#e8c47a';
const FIRST = 100000101;
// The server has their number in guild/index.mjs.
const CRESTS = [
  ['lantern', 'neutral'],
  ['fox', 'banner'],
  ['wolf', 'cog'],
  ['bear', 'thorn'],
  ['boar', 'ember'],
  ['cat', 'rune'],
  ['heron', 'lumen'],
  ['horse', 'banner'],
  ['moth', 'dusk'],
  ['whale', 'cog'],
  ['sprite', 'ember'],
  ['banner', 'neutral'],
  ['swords', 'ember'],
  ['hall', 'lumen'],
  ['candle', 'bell'],
  ['rune', 'rune'],
  ['shrine', 'thorn'],
  ['sun', 'ember'],
  ['tower', 'lumen'],
  ['hourglass', 'neutral'],
  ['book', 'rune'],
  ['wheel', 'cog'],
  ['scroll', 'dusk'],
  ['dagger', 'bell'],
  ['signpost', 'thorn'],
  ['turtle', 'cog'],
  ['crab', 'banner'],
  ['octopus', 'dusk'],
  ['boat dry', 'neutral'],
  ['shell', 'bell'],
];
// Shields in a box from -1 to 1: pointed, round, and with a notched top.
const SHIELDS = [
  'M-0.82 -0.86H0.82V0.08C0.82 0.52 0.4 0.8 0 0.96C-0.4 0.8 -0.82 0.52 -0.82 0.08Z',
  'M-0.84 -0.62C-0.5 -0.72 -0.2 -0.84 0 -0.96C0.2 -0.84 0.5 -0.72 0.84 -0.62C0.92 0.2 0.62 0.72 0 0.96C-0.62 0.72 -0.92 0.2 -0.84 -0.62Z',
  'M-0.84 -0.88L-0.42 -0.76L0 -0.9L0.42 -0.76L0.84 -0.88L0.78 0.3C0.7 0.62 0.36 0.82 0 0.96C-0.36 0.82 -0.7 0.62 -0.78 0.3Z',
];

function crest(place, size) {
  const p = new Picture(size, size);
  const c = size / 2;
  const [words, name] = CRESTS[place];
  const palette = PALETTES[name];
  const shape = SHIELDS[place % SHIELDS.length];
  const at = (scale) => ({x: c, y: c, scale: size * scale});
  p.fill(
    shape,
    {
      from: [0, 0],
      to: [size, size],
      stops: [
        [0, '#fff3cf'],
        [0.5, GOLD],
        [1, '#93622a'],
      ],
    },
    {place: at(0.48), shadow: size / 24},
  );
  p.fill(
    shape,
    {
      center: [c, c * 0.7],
      radius: size * 0.62,
      stops: [
        [0, blend(palette.sky[2], palette.sky[1], 0.35)],
        [0.5, palette.sky[1]],
        [1, palette.sky[0]],
      ],
    },
    {place: at(0.42)},
  );
  figure(p, words, at(0.0027), palette);
  return p;
}

export const PICTURES = Object.fromEntries(
  CRESTS.flatMap((_, i) =>
    [
      ['S', 64],
      ['M', 160],
    ].map(([name, size]) => [`Ui/Emblem/${name}/emblem_${FIRST + i}_${name.toLowerCase()}.png`, () => crest(i, size)]),
  ),
);
