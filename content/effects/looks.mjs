// The pictures of particles, and the materials that use them. They are white, so that each effect can colour them.
import {lantern, PALETTES} from '../art/scenery.mjs';
import {Picture, polygon, ring, star, stroke, xy} from '../lib/draw.mjs';

import {burst, wound} from './blows.mjs';
import {halo, RAYS} from './halos.mjs';

const SIZE = 128;
const MIDDLE = SIZE / 2;
const white = '#ffffff';
const light = (draw) => () => draw(new Picture(SIZE, SIZE));
/** Brightness by distance from the middle, 0 to 1. */
const round = (at) =>
  light((p) =>
    p.each((x, y) => [
      1,
      1,
      1,
      Math.max(
        0,
        Math.min(1, at(Math.hypot(x + 0.5 - MIDDLE, y + 0.5 - MIDDLE) / MIDDLE, Math.atan2(y - MIDDLE, x - MIDDLE))),
      ),
    ]),
  );
const shine = (p, path, glow = 7, alpha = 1) => p.fill(path, white, {glow, glowColor: '#ffffff99', alpha});

const shield = 'M64 10Q88 22 112 22Q116 84 64 118Q12 84 16 22Q40 22 64 10Z';
const chevron = (y) => polygon(xy([64, y, 104, y + 34, 104, y + 52, 64, y + 20, 24, y + 52, 24, y + 34]));
const frame = (inset, r) =>
  `M${20 + inset + r} ${8 + inset}H${108 - inset - r}` +
  `Q${108 - inset} ${8 + inset} ${108 - inset} ${8 + inset + r}V${120 - inset - r}` +
  `Q${108 - inset} ${120 - inset} ${108 - inset - r} ${120 - inset}H${20 + inset + r}` +
  `Q${20 + inset} ${120 - inset} ${20 + inset} ${120 - inset - r}V${8 + inset + r}` +
  `Q${20 + inset} ${8 + inset} ${20 + inset + r} ${8 + inset}Z`;

/** A bell jar over a figure on its stand. */
const dome = (inset) => {
  const [left, right, top, bottom] = [24 + inset, 104 - inset, 4 + inset, 96 - inset];
  return `M${left} ${bottom}V44C${left} 18 42 ${top} 64 ${top}C86 ${top} ${right} 18 ${right} 44V${bottom}Z`;
};

/** Ten digits in a row of sixteen places. They are white with a dark edge, and drawn twice as large as their lines say. */
const FRAMES = 16;
const CELL = 192;
function digits() {
  const arc = (x, y, rx, ry, from, to) =>
    Array.from({length: 17}, (_, i) => {
      const a = ((from + ((to - from) * i) / 16) * Math.PI) / 180;
      return [x + rx * Math.cos(a), y - ry * Math.sin(a)];
    });
  const lines = [
    [arc(48, 48, 17, 27, 0, 360)],
    [xy([37, 32, 50, 21, 50, 75])],
    [[...arc(48, 36, 16, 15, 165, -35), [32, 75], [66, 75]]],
    [[...arc(46, 35, 15, 14, 150, -90), ...arc(46, 61, 17, 14, 90, -150)]],
    [xy([56, 75, 56, 21, 29, 60, 67, 60])],
    [[[63, 21], [38, 21], [35, 45], ...arc(46, 58, 18, 17, 115, -150)]],
    [arc(48, 59, 17, 16, 0, 360), xy([58, 21, 42, 34, 32, 54])],
    [xy([31, 21, 65, 21, 44, 75])],
    [arc(48, 34, 14, 13, 0, 360), arc(48, 61, 17, 14, 0, 360)],
    [arc(48, 37, 17, 16, 0, 360), xy([64, 42, 54, 62, 38, 75])],
  ];
  const p = new Picture(FRAMES * CELL, CELL);
  lines.forEach((strokes, digit) => {
    const face = {
      from: [0, 44],
      to: [0, 156],
      stops: [
        [0, white],
        [0.5, white],
        [1, '#e8a890'],
      ],
    };
    for (const [width, colour] of [
      [22, '#2a0c1c'],
      [12, face],
    ]) {
      for (const points of strokes) p.fill(stroke(points, width), colour, {place: {x: digit * CELL, y: 0, scale: 2}});
    }
  });
  return p;
}

/** Four pieces torn off cards in a row, each folded once: cream, crimson, blue and gold. */
const SCRAPS = [
  ['M16 44L72 18L112 50L96 98L44 108Z', 'M72 18L112 50L96 98L62 64Z', '#f2dfb8', '#cfae82'],
  ['M22 20L110 36L84 64L70 112L44 72Z', 'M110 36L84 64L70 112L64 54Z', '#f0566a', '#b0304c'],
  ['M14 60L58 24L116 30L92 76L40 96Z', 'M14 60L66 66L92 76L40 96Z', '#5a86dc', '#2f4c9c'],
  ['M30 14L78 30L104 84L66 114L38 78Z', 'M30 14L62 62L66 114L38 78Z', '#f4b24a', '#b8702a'],
];
function scrap() {
  const p = new Picture(SCRAPS.length * SIZE, SIZE);
  SCRAPS.forEach(([sheet, fold, ink, shade], i) => {
    const place = {x: i * SIZE};
    p.fill(sheet, ink, {place, shadow: 3}).fill(fold, shade, {place});
  });
  return p;
}

/** Layers of jagged paper, with white heat in the middle. */
function blast() {
  const p = new Picture(2 * SIZE, 2 * SIZE);
  const points = 15;
  for (const [size, ink] of [
    [1, '#b82c34'],
    [0.86, '#f0642c'],
    [0.7, '#ffb043'],
    [0.5, '#ffe9a8'],
  ]) {
    const corners = Array.from({length: 2 * points}, (_, i) => {
      const far = size * (i % 2 ? 78 : 104 + 18 * Math.sin(i * 2.3));
      const a = (i * Math.PI) / points;
      return [SIZE + far * Math.cos(a), SIZE + far * Math.sin(a)];
    });
    p.fill(polygon(corners), ink, size < 0.6 ? {glow: 10, glowColor: '#ffe08a'} : {shadow: 4});
  }
  return p;
}

/** A hand that points to the upper left. Its fingertip is in the middle. */
const finger = light((p) => {
  const hand =
    'M66 62C61 57 53 64 58 70L78 92L70 88C63 85 58 93 64 97L84 110C94 120 112 118 118 106C122 98 120 90 116 84L104 70C99 65 93 66 91 70C88 65 82 65 80 70L79 75Z';
  return p
    .fill(hand, '#2a1a2c', {glow: 6, glowColor: '#2a1a2ccc'})
    .fill(hand, white, {place: {x: 2.6, y: 2.6, scale: 0.96}});
});

/** A torn corner. Its edge is white where it was torn. */
const shard = light((p) =>
  p
    .fill('M16 28L108 14L114 36L98 46L102 62L82 72L76 88L60 92L52 108L34 114L28 96Z', white, {shadow: 4})
    .fill('M20 31L105 18L107 31L88 40L90 54L72 64L64 80L50 84L42 98L34 100Z', {
      from: [30, 18],
      to: [80, 90],
      stops: [
        [0, '#eeeaf2'],
        [1, '#b4b0c0'],
      ],
    }),
);

/** Both halves of a torn card, each in its place. */
function halves() {
  const p = new Picture(2 * SIZE, SIZE);
  const tear = xy([70, 4, 58, 22, 72, 38, 56, 58, 70, 76, 60, 94, 68, 124]);
  for (const side of [0, 1]) {
    const edge = side ? 132 : -4;
    const place = {x: side * SIZE};
    const cut = polygon([...tear.map(([x, y]) => [x + side * 3, y]), [edge, 124], [edge, 4]]);
    const part = p.cover(cut, place);
    const card = new Picture(2 * SIZE, SIZE);
    card.fill(frame(0, 10), '#c8954e', {place}).fill(frame(4, 8), '#f2e6cc', {place});
    card.fill(
      frame(14, 5),
      {
        from: [0, 10],
        to: [0, 118],
        stops: [
          [0, '#8f86b8'],
          [1, '#3a3566'],
        ],
      },
      {place},
    );
    p.paint(part, (x, y) => {
      const i = (y * card.width + x) * 4;
      const a = card.data[i + 3] || 1;
      return [card.data[i] / a, card.data[i + 1] / a, card.data[i + 2] / a, card.data[i + 3]];
    });
    p.fill(
      stroke(
        tear.map(([x, y]) => [x + side * 3, Math.min(118, Math.max(10, y))]),
        3,
      ),
      white,
      {place},
    );
  }
  return p;
}

/** Splinters of a broken shield: three facets, each with its own light. */
const splinter = light((p) =>
  p
    .fill('M58 6L108 66L74 122L22 84Z', white, {shadow: 4})
    .fill('M58 6L62 70L22 84Z', '#d8e6f4')
    .fill('M62 70L108 66L74 122Z', '#8ea6c8')
    .fill('M62 70L74 122L22 84Z', '#b4c8e0'),
);

/** Clear in the middle, so that the face stays visible. */
const guard = light((p) => {
  const mask = p.cover(shield, undefined, 12);
  const soft = p.blur(mask, 12);
  p.paint({...mask, data: mask.data.map((v, i) => v * Math.max(0, 1 - soft.data[i]) ** 1.2)}, white, {alpha: 0.45});
  return p.fill(`${shield}${'M64 15Q88 26 108 26Q110 82 64 113Q18 82 20 26Q40 26 64 15Z'}`, white, {
    place: {holes: true},
    glow: 4,
    glowColor: '#ffffff99',
  });
});

const rune = light((p) => {
  p.fill(ring(MIDDLE, MIDDLE, 60, 57), white, {glow: 3, glowColor: '#ffffff77'}).fill(
    ring(MIDDLE, MIDDLE, 46, 44),
    white,
  );
  for (const turn of [0, Math.PI / 4]) {
    const corners = [0, 1, 2, 3, 0].map((i) => [
      MIDDLE + 45 * Math.cos(turn + (i * Math.PI) / 2),
      MIDDLE + 45 * Math.sin(turn + (i * Math.PI) / 2),
    ]);
    p.fill(stroke(corners, 1.8), white);
  }
  for (let i = 0; i < 8; i++)
    p.fill(
      star(
        MIDDLE + 52 * Math.cos((i * Math.PI) / 4 + 0.39),
        MIDDLE + 52 * Math.sin((i * Math.PI) / 4 + 0.39),
        6,
        1.5,
        4,
      ),
      white,
    );
  return p.fill(star(MIDDLE, MIDDLE, 20, 4, 4), white, {glow: 4, glowColor: '#ffffff88'});
});

const corners = light((p) => {
  // four corners around a target
  for (let i = 0; i < 4; i++)
    p.fill('M-52 -26V-52H-26V-44H-44V-26Z', white, {
      place: {x: MIDDLE, y: MIDDLE, turn: (i * Math.PI) / 2},
      glow: 5,
      glowColor: '#ffffff88',
    });
  return p;
});

const rising = light((p) => {
  lantern(p, MIDDLE, MIDDLE + 4, 76, PALETTES.lumen);
  for (let i = 0; i < p.data.length; i++) {
    // the light must end before the edge of the picture
    const n = i >> 2;
    const far = Math.hypot((n % SIZE) + 0.5 - MIDDLE, ((n / SIZE) | 0) + 0.5 - MIDDLE) / MIDDLE;
    p.data[i] *= Math.max(0, Math.min(1, (1 - far) * 4));
  }
  return p;
});

/** name: [picture, shader] */
export const LOOKS = {
  ...Object.fromEntries(RAYS.map((_, clan) => [`halo_${clan}`, [() => halo(clan), 'Plain']])),
  burst: [burst, 'Plain'],
  wound: [wound, 'Plain'],
  finger: [finger, 'Plain'],
  digits: [digits, 'Plain'],
  scrap: [scrap, 'Plain'],
  glow: [round((d) => Math.max(0, 1 - d) ** 2 * (1 + d)), 'Additive'],
  halo:
    // light on the surroundings
    [round((d) => (Math.max(0, 1 - d) * Math.min(1, d * 1.7)) ** 1.5 * 2.4), 'Additive'],
  ring: [
    round((d) => Math.exp(-(((d - 0.82) / 0.035) ** 2)) + 0.35 * Math.exp(-(((d - 0.78) / 0.1) ** 2))),
    'Additive',
  ],
  rays: [round((d, a) => (1 - d) * (0.35 + 0.65 * Math.abs(Math.sin(a * 6)) ** 3) * Math.min(1, d * 5)), 'Additive'],
  star: [light((p) => shine(p, star(MIDDLE, MIDDLE, 52, 9, 4), 9)), 'Additive'],
  streak: [light((p) => shine(p, 'M64 4Q71 70 64 124Q57 70 64 4Z', 5)), 'Additive'],
  slash: [light((p) => shine(p, 'M8 96Q60 84 120 12Q84 88 8 96Z', 6)), 'Additive'],
  blast: [blast, 'Plain'],
  shard: [shard, 'Plain'],
  splinter: [splinter, 'Plain'],
  halves: [halves, 'Plain'],
  confetti: [
    light((p) =>
      p
        .fill('M40 22L86 12L96 62L46 70Z', white, {shadow: 4})
        .fill('M46 70L96 62L84 112L38 116Z', '#b4b0c4', {shadow: 4}),
    ),
    'Plain',
  ],
  smoke: [round((d) => 0.75 * Math.max(0, 1 - d) ** 1.4), 'Plain'],
  up: [
    light((p) => {
      shine(p, chevron(16));
      return shine(p, chevron(52), 5, 0.6);
    }),
    'Additive',
  ],
  shield: [guard, 'Additive'],
  frame: [
    light((p) =>
      p.fill(`${frame(0, 12)}${frame(3.2, 9.5)}`, white, {place: {holes: true}, glow: 8, glowColor: '#ffffffaa'}),
    ),
    'Additive',
  ],
  dome: [
    light((p) =>
      p
        .fill(`${dome(0)}${dome(2.6)}`, white, {place: {holes: true}, glow: 7, glowColor: '#ffffffaa'})
        .fill('M33 62V44C33 32 38 22 46 16C41 24 38 34 38 44V62Z', white, {alpha: 0.5}),
    ),
    'Additive',
  ],
  plate: [light((p) => p.fill(frame(2, 10), white, {glow: 4, glowColor: '#ffffff66'})), 'Additive'],
  rune: [rune, 'Additive'],
  mark: [corners, 'Additive'],
  lantern: [rising, 'Plain'],
  drop: [light((p) => shine(p, 'M64 12Q94 58 94 80Q94 112 64 112Q34 112 34 80Q34 58 64 12Z', 6)), 'Additive'],
};
