// Scenes for the tips of a first visit: a road at night, and the people on it. The tips about cards and decks are in
// cards.mjs.
import {figure} from '../art/motifs.mjs';
import {cutOut} from '../art/paper.mjs';
import {land, lantern, PALETTES, sky} from '../art/scenery.mjs';
import {drawHare} from '../bingo/hare.mjs';
import {circle, Picture, rect, star} from '../lib/draw.mjs';

const W = 840;
const H = 472;
const GOLD = '#e8c47a';
const ROUND = 26;
/** figures: [words, x, y, scale]; lights: [x, y, size]. */
function scene({palette: name, seed, moon = [0.5, 0.42, 0.24], figures = [], lights = [], more}) {
  const p = new Picture(W, H);
  const palette = PALETTES[name];
  sky(p, palette, {seed, moon: [moon[0] * W, moon[1] * H, moon[2] * H], stars: 60, clouds: 0.5});
  land(p, palette, {seed, low: 0.78, trees: 7});
  for (const [x, y, size] of lights) lantern(p, x * W, y * H, size, palette, (x - 0.5) * 0.3);
  more?.(p, palette);
  for (const [words, x, y, scale] of figures) figure(p, words, {x: x * W, y: y * H, scale}, palette);
  const edge = {place: {holes: true}};
  p.fill(rect(0, 0, W, H, ROUND) + rect(6, 6, W - 12, H - 12, ROUND - 6), GOLD, edge);
  return cutOut(p, rect(0, 0, W, H, ROUND));
}
/** A road of lights that leads up to a tower. Three are lit. */
const road = () =>
  scene({
    palette: 'lumen',
    seed: 34,
    moon: [0.8, 0.36, 0.3],
    lights: [
      [0.1, 0.2, 46],
      [0.5, 0.14, 34],
    ],
    figures: [['tower', 0.82, 0.56, 1.3]],
    more: (p, palette) => {
      for (let i = 0; i < 6; i++) {
        const x = 80 + i * 92;
        const y = 330 - i * 26;
        const isLit = i < 3;
        p.fill(circle(x, y, 26), isLit ? GOLD : '#3a3d74', {shadow: 8}).fill(
          circle(x, y, 21),
          isLit ? '#ffb347' : '#1b1d48',
        );
        if (isLit) p.fill(star(x, y, 16, 6, 4), palette.light, {glow: 16, glowColor: '#ff9b3d'});
      }
    },
  });
const people = (...all) =>
  all.map((words, i) => [`person ${words}`, 0.5 + (i - (all.length - 1) / 2) * 0.2, 0.62, 1.35]);

const SCENES = {
  tips_home: () =>
    scene({
      palette: 'neutral',
      seed: 12,
      figures: [
        ['signpost', 0.26, 0.6, 1.4],
        ['person hood lantern', 0.54, 0.62, 1.5],
        ['fox', 0.78, 0.74, 0.7],
      ],
      lights: [
        [0.1, 0.3, 50],
        [0.9, 0.24, 42],
      ],
    }),
  tips_story: () =>
    scene({
      palette: 'lumen',
      seed: 21,
      figures: [['book', 0.5, 0.56, 1.7]],
      lights: [
        [0.14, 0.26, 54],
        [0.86, 0.3, 44],
      ],
    }),
  tips_assist: () =>
    scene({
      palette: 'thorn',
      seed: 25,
      figures: people('hood lantern', 'helm sword'),
      lights: [
        [0.14, 0.24, 46],
        [0.86, 0.24, 46],
      ],
    }),
  tips_pass_1: road,
  tips_quest: () =>
    scene({
      palette: 'dusk',
      seed: 9,
      moon: [0.3, 0.34, 0.2],
      figures: [
        ['signpost', 0.34, 0.56, 1.5],
        ['person helm spear', 0.68, 0.62, 1.35],
      ],
      lights: [
        [0.1, 0.24, 48],
        [0.88, 0.22, 40],
      ],
    }),
  tips_quest_puzzle: () =>
    scene({
      palette: 'rune',
      seed: 28,
      figures: [['rune', 0.5, 0.46, 1.4]],
      lights: [
        [0.14, 0.28, 50],
        [0.86, 0.28, 50],
      ],
    }),
  tips_boss_rush: () =>
    scene({
      palette: 'ember',
      seed: 17,
      moon: [0.5, 0.46, 0.34],
      figures: [
        ['person crown sword', 0.5, 0.56, 1.75],
        ['cat', 0.76, 0.72, 0.8],
      ],
      lights: [
        [0.12, 0.24, 50],
        [0.9, 0.24, 50],
      ],
    }),
  tips_convention: () =>
    scene({
      palette: 'dusk',
      seed: 64,
      moon: [0.5, 0.3, 0.3],
      figures: [
        ['hall', 0.5, 0.46, 1.1],
        ['person helm sword', 0.2, 0.66, 1.25],
        ['person crown staff', 0.8, 0.66, 1.25],
        ['person hood lantern', 0.5, 0.78, 0.8],
      ],
      lights: [
        [0.08, 0.2, 46],
        [0.92, 0.2, 46],
      ],
    }),
  tips_guild: () =>
    scene({
      palette: 'bell',
      seed: 37,
      figures: [...people('crown staff', 'hood lantern', 'helm sword'), ['candle', 0.86, 0.74, 0.6]],
      lights: [
        [0.12, 0.22, 50],
        [0.7, 0.14, 36],
      ],
    }),
  tips_bingo: () =>
    scene({
      palette: 'neutral',
      seed: 46,
      moon: [0.5, 0.5, 0.4],
      lights: [
        [0.14, 0.26, 54],
        [0.86, 0.3, 48],
      ],
      more: (p) => drawHare(p, {x: W / 2, y: 320, scale: 1.05}),
    }),
  tips_vote: () =>
    scene({
      palette: 'lumen',
      seed: 55,
      figures: [
        ['whale', 0.22, 0.5, 0.9],
        ['moth', 0.5, 0.42, 1.1],
        ['fox', 0.78, 0.52, 0.9],
      ],
      lights: [
        [0.1, 0.18, 40],
        [0.9, 0.16, 40],
      ],
    }),
  tips_vote_leader: () =>
    scene({
      palette: 'thorn',
      seed: 58,
      figures: people('crown staff', 'wings sword'),
      lights: [
        [0.12, 0.22, 50],
        [0.88, 0.22, 50],
      ],
    }),
};
export const PICTURES = Object.fromEntries(
  Object.entries(SCENES).map(([name, draw]) => [`Uilang/FirstTips/${name}.png`, draw]),
);
