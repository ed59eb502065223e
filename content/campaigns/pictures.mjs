// The lottery's night market, its boxes, and what hangs between the stalls.
import {lantern, PALETTES, ridge, sky} from '../art/scenery.mjs';
import {blend, circle, down, Picture, polygon, random, rect, star} from '../lib/draw.mjs';
import {unlit} from '../rooms/pictures.mjs';

const GOLD = '#e8c47a';

/** Lanterns on a string that sags between two ends. */
function garland(p, [x0, y0], [x1, y1], sag, count, size, seed) {
  const at = (t) => [x0 + (x1 - x0) * t, y0 + (y1 - y0) * t + sag * 4 * t * (1 - t)];
  const next = random(seed);
  const line = [];
  for (let i = 0; i <= 40; i++) line.push(at(i / 40));
  p.fill(
    polygon([
      ...line,
      ...line
        .slice()
        .reverse()
        .map(([x, y]) => [x, y + Math.max(1.4, size / 30)]),
    ]),
    '#1a1230',
    {alpha: 0.9},
  );
  for (let i = 0; i < count; i++) {
    const [x, y] = at((i + 0.5) / count);
    const s = size * (0.85 + next() * 0.3);
    lantern(p, x, y + s * 0.62, s, next() < 0.3 ? PALETTES.banner : PALETTES.neutral, (next() - 0.5) * 0.2);
  }
}
/** Stalls under striped roofs, lit from within. */
function stalls(p, ground, size, seed) {
  const next = random(seed);
  for (let x = -size * 0.2; x < p.width + size; x += size * 1.08) {
    const w = size * 0.96;
    const h = size * (0.72 + next() * 0.14);
    const top = ground - h;
    const [dark, light] = [
      ['#8a3348', '#e8c9a0'],
      ['#34507e', '#d8cfe8'],
      ['#7a4a2c', '#f0d8a0'],
    ][Math.floor(next() * 3)];
    p.fill(
      rect(x, top + h * 0.3, w, h * 0.7),
      {
        center: [x + w / 2, top + h * 0.55],
        radius: w * 0.7,
        stops: [
          [0, '#ffdf9a'],
          [0.5, '#c9743f'],
          [1, '#47243c'],
        ],
      },
      {shadow: size * 0.05},
    );
    p.fill(rect(x + w * 0.06, top + h * 0.72, w * 0.88, h * 0.3), down(top + h * 0.72, ground, '#6a3f42', '#2c1a34'));
    const above = (i) => x + w * 0.08 + (i * w * 0.84) / 6;
    const below = (i) => x - w * 0.05 + (i * w * 1.1) / 6;
    for (let i = 0; i < 6; i++) {
      const edge = top + h * 0.36;
      const tone = i % 2 ? light : dark;
      p.fill(
        `M${below(i)} ${edge}L${above(i)} ${top}H${above(i + 1)}L${below(i + 1)} ${edge}` +
          `Q${below(i + 0.5)} ${top + h * 0.46} ${below(i)} ${edge}Z`,
        down(top, top + h * 0.4, blend(tone, '#ffffff', 0.12), blend(tone, '#1a1230', 0.35)),
        {shadow: i ? 0 : size * 0.04},
      );
    }
  }
}
function market(w, h, {seed = 3, ground = 0.98, stall = 0.5, moon = [0.76, 0.26, 0.15], dim = 0} = {}) {
  const p = new Picture(w, h);
  sky(
    p,
    {sky: ['#0c1036', '#33316f', '#b97a86'], light: '#fff0c9'},
    {seed, moon: [moon[0] * w, moon[1] * h, moon[2] * h], stars: 130, clouds: 0.6, horizon: 0.9, shine: 0.8},
  );
  ridge(p, down(h * 0.5, h, '#5f5492', '#3a3470'), {
    seed: seed + 1,
    base: ground - 0.16,
    height: 0.3,
    rough: 0.8,
    shadow: h / 40,
  });
  stalls(p, h * ground, h * stall, seed + 2);
  p.fill(rect(-9, h * ground - 2, w + 18, h), down(h * ground, h, '#2c1f48', '#141130'), {shadow: h / 50});
  garland(p, [-w * 0.02, h * 0.05], [w * 0.52, h * 0.12], h * 0.1, 7, h * 0.11, seed + 3);
  garland(p, [w * 0.48, h * 0.1], [w * 1.02, h * 0.02], h * 0.13, 7, h * 0.1, seed + 4);
  return dim ? p.fill(rect(0, 0, w, h), '#0a0b26', {alpha: dim}) : p;
}

/** A ticket with a lamp on it. Until the ticket is won, the lamp is unlit. */
function slip(isLit) {
  const p = new Picture(192, 192);
  const paper = 'M40 30H152V70Q142 80 152 90V162H40V90Q50 80 40 70Z';
  if (!isLit) return unlit(p, 96, 104, 130, ['#c8d0ff', '#7a82d0', '#9a9fe0']); // the game shows it darker
  p.fill(paper, down(30, 162, '#fff6dc', '#e6c79a'), {shadow: 10})
    .fill(rect(52, 42, 88, 5), '#b8453f')
    .fill(rect(52, 146, 88, 5), '#b8453f');
  lantern(p, 96, 96, 62, PALETTES.neutral);
  return p;
}
function chest() {
  const p = new Picture(192, 192);
  p.fill(circle(96, 100, 84), {
    center: [96, 100],
    radius: 84,
    stops: [
      [0, '#ffd98a99'],
      [1, '#ffb34700'],
    ],
  });
  p.fill('M26 86Q28 44 60 42H132Q164 44 166 86Z', down(42, 90, '#a8573f', '#6b2f3c'), {shadow: 10}).fill(
    'M24 92H168V158H24Z',
    down(92, 158, '#8a4038', '#42203a'),
    {shadow: 10},
  );
  p.fill(
    rect(20, 84, 152, 12, 4) + rect(40, 44, 12, 114) + rect(140, 44, 12, 114),
    {
      from: [20, 40],
      to: [170, 160],
      stops: [
        [0, '#ffe9b0'],
        [0.5, '#c98a3c'],
        [1, '#f0cc84'],
      ],
    },
    {shadow: 4},
  );
  return p.fill(circle(96, 100, 17), GOLD, {shadow: 5}).fill(star(96, 100, 12, 4, 4), '#fff8e0');
}
function prize(size) {
  const p = new Picture(size, size);
  const m = size / 2;
  p.fill(circle(m, m, m), {
    center: [m, m],
    radius: m,
    stops: [
      [0, '#ffe6a8cc'],
      [0.6, '#ffb34744'],
      [1, '#ffb34700'],
    ],
  });
  lantern(p, m, m * 1.04, size * 0.62, PALETTES.neutral);
  for (const [x, y, r] of [
    [0.2, 0.26, 0.06],
    [0.82, 0.34, 0.05],
    [0.74, 0.8, 0.045],
    [0.24, 0.74, 0.04],
  ])
    p.fill(star(x * size, y * size, r * size, r * size * 0.25, 4), '#fff6d0', {glow: size / 40});
  return p;
}

/** A stage with a curtain, under the same lanterns. */
function stage(w, h, dim) {
  const p = new Picture(w, h);
  sky(
    p,
    {sky: ['#120f34', '#43306c', '#c07a6c'], light: '#ffe9c0'},
    {seed: 31, moon: [w * 0.5, h * 0.34, h * 0.24], stars: 120, clouds: 0.4, horizon: 0.95, shine: 0.7},
  );
  ridge(p, down(h * 0.4, h, '#5a4a84', '#2c2656'), {seed: 5, base: 0.8, height: 0.26, rough: 0.7, shadow: h / 40});
  p.fill(
    `M-9 ${h * 0.82}Q${w / 2} ${h * 0.74} ${w + 9} ${h * 0.82}V${h + 9}H-9Z`,
    down(h * 0.76, h, '#8a5a44', '#2c1836'),
    {shadow: h / 40},
  );
  for (const side of [0, 1])
    for (let i = 0; i < 6; i++) {
      const x0 = i * w * 0.035;
      const x1 = (i + 1) * w * 0.035;
      const at = (x) => (side ? w - x : x);
      const bulge = w * 0.012;
      p.fill(
        `M${at(x0)} -9L${at(x1)} -9` +
          `Q${at(x1 + bulge)} ${h * 0.5} ${at(x1 - w * 0.01 * (i > 3 ? i : 0))} ${h + 9}` +
          `L${at(x0)} ${h + 9}Z`,
        {
          from: [at(x0), 0],
          to: [at(x1), 0],
          stops: [
            [0, '#5a1c34'],
            [0.5, '#b04248'],
            [1, '#4a1830'],
          ],
        },
        {shadow: i === 5 ? h / 40 : 0},
      );
    }
  garland(p, [w * 0.14, h * 0.02], [w * 0.86, h * 0.02], h * 0.09, 9, h * 0.1, 8);
  return dim ? p.fill(rect(0, 0, w, h), '#0a0b26', {alpha: dim}) : p;
}
/** A stall for each class, in its colours: four above, four below. */
function stallsOfClasses(width, height) {
  const p = new Picture(width, height);
  const w = width / 4;
  const h = height / 2;
  ['thorn', 'banner', 'rune', 'ember', 'bell', 'dusk', 'lumen', 'cog'].forEach((clan, i) => {
    const x = (i % 4) * w + 3;
    const y = Math.floor(i / 4) * h + 3;
    const {
      sky: [dark, middle, low],
      light,
    } = PALETTES[clan];
    p.fill(
      rect(x, y, w - 6, h - 6, 14),
      {
        center: [x + w / 2, y + h * 0.62],
        radius: h * 0.9,
        stops: [
          [0, blend(low, middle, 0.35)],
          [0.4, middle],
          [1, dark],
        ],
      },
      {alpha: 0.85},
    );
    p.fill(rect(x + 14, y + h - 20, w - 34, 4, 2), light, {alpha: 0.5});
    for (const side of [0.09, 0.9]) lantern(p, x + w * side, y + h * 0.2, h * 0.2, PALETTES[clan]);
  });
  return p;
}
const noCard = () =>
  new Picture(192, 256)
    .fill(rect(0, 0, 192, 256), '#1d1f4a')
    .fill(circle(96, 128, 52), '#3a3d78')
    .fill(rect(88, 96, 16, 64) + rect(64, 120, 64, 16), '#a3a5e0');

export const PICTURES = {
  'app/Campaigns/stage.png': () => stage(1280, 720, 0.25),
  'Ui/PopularityVote/Leader/leader_vote_tweet_base.png': () => stage(960, 540, 0.1),
  'Ui/PopularityVote/Neutral/neutral_vote_tweet_base.png': () =>
    market(960, 540, {seed: 19, ground: 0.96, stall: 0.3, dim: 0.2}),
  'Ui/PopularityVote/Leader/leader_vote_class_bg_m.png': () => stallsOfClasses(880, 372),
  'Ui/PopularityVote/Leader/leader_vote_class_bg_l.png': () => stallsOfClasses(1040, 400),
  'Ui/PopularityVote/Leader/Thumbnail_S/leader_vote_thumb_empty_s.png': noCard,
  'Ui/PopularityVote/Neutral/Thumbnail_S/neutral_vote_thumb_empty_s.png': noCard,
  'Ui/Background/bg_lottery.png': () => market(1280, 720, {ground: 0.93, stall: 0.42, dim: 0.34}),
  'Ui/Lottery/lottery_banner.png': () =>
    market(1240, 248, {seed: 9, ground: 0.96, stall: 0.56, moon: [0.5, 0.42, 0.3]}),
  'Ui/Lottery/lottery_apply.png': () =>
    market(1120, 224, {seed: 14, ground: 0.96, stall: 0.56, moon: [0.28, 0.42, 0.3]}),
  'Ui/Lottery/thumbnail_blank.png': () => slip(false),
  'Ui/Lottery/box_lottery_01_close.png': () => slip(true),
  'Ui/Lottery/box_lottery_02_close.png': chest,
  'Ui/Lottery/thumbnail_lottery.png': () => prize(192),
  'app/Campaigns/lantern.png': () => prize(300),
};
