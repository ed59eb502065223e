// Landmarks at the far end of a table, for stages that don't use the landmark of their scene.
import {blend, circle, polygon, rect, ring, star, xy} from '../../lib/draw.mjs';

import {arch, down, flame, lit, NIGHT} from './scenes/kit.mjs';

const BRASS = '#f0cf8c';
const stripes = (n, make) => Array.from({length: n}, (_, i) => make(i)).join('');
const ray = (x, y, a, from, to, wide) => {
  const [c, s] = [Math.cos(a), Math.sin(a)];
  return polygon(
    xy([
      x + c * from - s * wide,
      y + s * from + c * wide,
      x + c * to - s * wide,
      y + s * to + c * wide,
      x + c * to + s * wide,
      y + s * to - c * wide,
      x + c * from + s * wide,
      y + s * from - c * wide,
    ]),
  );
};

// Each has a width, a height and a function that draws it. body(k): paper between light and shadow, brighter for higher
// k; dark: in its shadow; roof: a second colour; glow: the light of the place.
export const LANDMARKS = {
  portal: [
    760,
    900,
    (p, {body, dark, roof, glow}) => {
      p.fill(rect(70, 800, 620, 100, 10) + rect(130, 750, 500, 60, 8), body(0.1), {shadow: 14});
      p.fill(ring(380, 420, 350, 262), body(0.25), {shadow: 22});
      lit(p, circle(380, 420, 262), 50, {
        center: [380, 420],
        radius: 262,
        stops: [
          [0, '#ffffff'],
          [0.3, glow],
          [0.75, roof],
          [1, blend(roof, NIGHT, 0.5)],
        ],
      });
      for (let i = 0; i < 3; i++)
        p.fill(
          stripes(26, (k) => {
            const a = i * 2.09 + k * 0.16;
            const r = 20 + k * 9;
            return circle(380 + Math.cos(a) * r, 420 + Math.sin(a) * r, 14 - k * 0.35);
          }),
          '#ffffff',
          {alpha: 0.4},
        );
      p.fill(
        stripes(12, (i) => ray(380, 420, (i * Math.PI) / 6, 270, 346, 3)),
        dark,
        {alpha: 0.6},
      );
      for (let i = 0; i < 12; i++) {
        const a = ((i + 0.5) * Math.PI) / 6;
        lit(p, star(380 + Math.cos(a) * 306, 420 + Math.sin(a) * 306, 22, 8, 4), 14, glow);
      }
    },
  ],
  clock: [
    440,
    1100,
    (p, {body, dark, roof, glow}) => {
      p.fill(rect(40, 960, 360, 140, 6), body(0.1), {shadow: 14}).fill(rect(90, 300, 260, 680, 4), body(0.3), {
        shadow: 18,
      });
      p.fill(rect(66, 270, 308, 34, 6) + rect(66, 620, 308, 22, 4) + rect(50, 946, 340, 22, 4), BRASS, {shadow: 8});
      p.fill('M60 274L220 20L380 274Z', roof, {shadow: 14}).fill('M60 274L220 20L200 274Z', '#ffffff', {alpha: 0.16});
      p.fill(rect(217, 0, 6, 40) + circle(220, 14, 12), BRASS);
      lit(p, circle(220, 450, 104), 46, '#fff4d0');
      p.fill(ring(220, 450, 118, 102), BRASS, {shadow: 6});
      p.fill(
        stripes(12, (i) => ray(220, 450, (i * Math.PI) / 6, 78, 94, i % 3 ? 3 : 6)) +
          ray(220, 450, -1.9, -12, 74, 6) +
          ray(220, 450, -0.4, -12, 54, 7) +
          circle(220, 450, 12),
        dark,
      );
      lit(p, arch(130, 700, 50, 190) + arch(260, 700, 50, 190) + arch(180, 1000, 80, 100), 24, glow);
    },
  ],
  mill: [
    1000,
    1100,
    (p, {body, dark, roof, glow}) => {
      p.fill('M350 1100L410 430H590L650 1100Z', body(0.35), {shadow: 18});
      p.fill('M336 880H664L670 920H330Z', '#8a5a3c', {shadow: 8}).fill(
        stripes(12, (i) => rect(338 + i * 28, 842, 7, 42)),
        '#8a5a3c',
      );
      p.fill('M384 440C390 330 610 330 616 440Z', roof, {shadow: 12});
      lit(p, arch(462, 980, 76, 120) + rect(470, 560, 54, 74, 8) + rect(476, 730, 54, 74, 8), 24, glow);
      for (let i = 0; i < 4; i++) {
        const a = 0.42 + (i * Math.PI) / 2;
        const [c, s] = [Math.cos(a), Math.sin(a)];
        const at = (u, v) => [500 + c * u - s * v, 420 + s * u + c * v];
        p.fill(polygon([at(90, 8), at(410, 8), at(410, 100), at(90, 78)]), blend('#fff4dc', roof, (i % 2) * 0.35), {
          shadow: 12,
        });
        p.fill(
          stripes(6, (k) =>
            polygon([at(96 + k * 62, 8), at(101 + k * 62, 8), at(101 + k * 62, 96), at(96 + k * 62, 84)]),
          ) + polygon([at(0, -7), at(420, -7), at(420, 9), at(0, 9)]),
          '#6a4030',
        );
      }
      p.fill(circle(500, 420, 28), BRASS, {shadow: 8}).fill(circle(500, 420, 11), dark);
    },
  ],
  inn: [
    760,
    1000,
    (p, {body, dark, roof, glow}) => {
      // floors that overhang each other
      for (const [x, y, w, h] of [
        [170, 700, 420, 300],
        [130, 460, 500, 250],
        [90, 240, 580, 230],
      ]) {
        p.fill(rect(x, y, w, h, 4), body(0.42), {shadow: 16});
        p.fill(
          rect(x, y, w, 14) + rect(x, y + h - 14, w, 14) + stripes(5, (i) => rect(x + (i * (w - 14)) / 4, y, 14, h)),
          '#5a3a34',
        );
        lit(
          p,
          stripes(4, (i) => rect(x + 34 + (i * (w - 14)) / 4, y + 60, w / 4 - 56, h * 0.46, 6)),
          22,
          glow,
        );
      }
      p.fill('M40 250L250 40H520L720 250Z', roof, {shadow: 16}).fill(rect(520, 0, 60, 130), dark, {shadow: 6});
      p.fill(
        stripes(9, (i) => rect(70 + i * 72, 236, 50, 10, 5)),
        '#ffffff',
        {alpha: 0.16},
      );
      p.fill(arch(330, 830, 100, 170), '#4a2c2a', {shadow: 6});
      p.fill(rect(600, 640, 110, 9) + rect(640, 646, 4, 30) + rect(690, 646, 4, 30), '#3a2a2a');
      lit(p, rect(620, 674, 92, 70, 10), 26, '#ffb85a');
      p.fill(star(666, 709, 24, 9, 5), '#7a2a2a');
    },
  ],
  foundry: [
    900,
    1000,
    (p, {body, dark, roof, glow}) => {
      for (const [x, y, w] of [
        [90, 130, 90],
        [240, 40, 100],
        [700, 180, 84],
      ]) {
        p.fill(polygon(xy([x, 1000, x + 12, y, x + w - 12, y, x + w, 1000])), body(0.15), {shadow: 14});
        p.fill(rect(x + 2, y, w - 4, 22, 4) + rect(x + 6, y + 130, w - 12, 14), roof);
        lit(p, flame(x + w / 2, y + 4, 64), 40, '#ffb04a');
      }
      p.fill('M40 1000V560L230 470V560L420 470V560L610 470V560L860 470V1000Z', body(0.05), {shadow: 18});
      p.fill('M380 1000V420C380 330 640 330 640 420V1000Z', body(0.28), {shadow: 18});
      p.fill(rect(366, 560, 288, 20, 4) + rect(366, 700, 288, 20, 4), BRASS, {shadow: 5});
      lit(p, arch(430, 770, 160, 230), 60, down(1000, '#fff4c0', '#ff7a2a', 760));
      lit(
        p,
        stripes(3, (i) => rect(86 + i * 96, 700, 52, 110, 4)) +
          rect(700, 700, 52, 110, 4) +
          rect(780, 700, 40, 110, 4) +
          circle(510, 470, 46),
        24,
        glow,
      );
      p.fill(stripes(6, (i) => rect(446 + i * 26, 770, 6, 230)) + ring(510, 470, 58, 46), dark);
    },
  ],
  glasshouse: [
    960,
    900,
    (p, {body, dark, roof, glow}) => {
      lit(p, 'M60 860V560C60 60 900 60 900 560V860Z', 30, {
        center: [480, 620],
        radius: 560,
        stops: [
          [0, blend(glow, '#ffffff', 0.4)],
          [0.6, glow],
          [1, roof],
        ],
      });
      for (const [x, h, r] of [
        [200, 240, 90],
        [330, 420, 120],
        [500, 300, 100],
        [640, 460, 130],
        [780, 260, 90],
      ]) {
        p.fill(rect(x - 7, 860 - h, 14, h), dark);
        for (let i = 0; i < 7; i++) {
          const a = -2.9 + i * 0.44;
          p.fill(
            `M${x} ${860 - h}Q${x + Math.cos(a) * r * 0.6} ${860 - h + Math.sin(a) * r - 30} ${
              x + Math.cos(a) * r * 1.2
            } ${860 - h + Math.sin(a) * r * 0.5 + 30}Q${x + Math.cos(a) * r * 0.5} ${
              860 - h + Math.sin(a) * r * 0.5
            } ${x} ${860 - h}Z`,
            blend('#1f6a4a', dark, (i % 2) * 0.4),
            {shadow: 4},
          );
        }
      }
      p.fill(
        stripes(9, (i) => rect(56 + i * 105, 300 + Math.abs(i - 4) ** 2 * 16, 9, 600)) +
          rect(60, 556, 840, 12) +
          rect(60, 720, 840, 9),
        body(0.5),
      );
      p.fill('M40 870V560C40 30 920 30 920 560V870H896V560C896 66 64 66 64 560V870Z', body(0.55), {shadow: 12});
      p.fill(rect(20, 840, 920, 60, 8), body(0.2), {shadow: 10}).fill(
        rect(474, 70, 12, 110) + circle(480, 70, 22),
        BRASS,
        {shadow: 4},
      );
      p.fill(arch(410, 690, 140, 170), dark, {alpha: 0.5});
    },
  ],
  cityGate: [
    1000,
    960,
    (p, {body, dark, roof, glow}) => {
      for (const x of [40, 740]) {
        p.fill(rect(x, 330, 220, 630, 4), body(0.3), {shadow: 18});
        p.fill(
          `M${x} 330C${x - 40} 180 ${x + 70} 170 ${x + 110} 70C${x + 150} 170 ${x + 260} 180 ${x + 220} 330Z`,
          roof,
          {shadow: 12},
        );
        p.fill(rect(x + 107, 20, 6, 64) + circle(x + 110, 26, 11) + rect(x - 12, 322, 244, 22, 6), BRASS, {shadow: 5});
        lit(p, arch(x + 50, 430, 44, 130) + arch(x + 126, 430, 44, 130) + arch(x + 88, 650, 44, 130), 22, glow);
      }
      p.fill('M250 960V420' + stripes(5, (i) => `H${300 + i * 100}V${i % 2 ? 420 : 380}`) + 'H750V960Z', body(0.2), {
        shadow: 16,
      });
      p.fill(arch(330, 510, 340, 450), BRASS, {shadow: 12}).fill(arch(348, 530, 304, 430), dark);
      lit(p, arch(362, 546, 276, 414), 40, down(960, '#fff4cc', roof, 500));
      p.fill(
        stripes(7, (i) => star(290 + i * 70, 466, 16, 6, 4)),
        BRASS,
      );
    },
  ],
  pyramid: [
    1200,
    820,
    (p, {body, dark, glow}) => {
      p.fill('M0 820L600 60L1200 820Z', body(0.5), {shadow: 20}).fill('M600 60L1200 820H740Z', dark, {alpha: 0.45});
      p.fill(
        stripes(
          11,
          (i) =>
            `M${600 - (i + 1) * 50} ${60 + (i + 1) * 63}H${600 + (i + 1) * 50}V${64 + (i + 1) * 63}H${
              600 - (i + 1) * 50
            }Z`,
        ),
        dark,
        {alpha: 0.3},
      );
      p.fill('M600 60L520 162H680Z', BRASS, {glow: 30, glowColor: glow});
      p.fill('M470 820L500 560H700L730 820Z', body(0.65), {shadow: 14});
      lit(p, 'M530 820L548 610H652L670 820Z', 50, down(820, '#fff8d8', '#e8843a', 600));
      for (const x of [400, 760])
        p.fill(polygon(xy([x, 820, x + 8, 480, x + 20, 450, x + 32, 480, x + 40, 820])), body(0.6), {shadow: 10});
    },
  ],
  crystal: [
    760,
    1000,
    (p, {body, dark, roof, glow}) => {
      for (const [x, top, w, lean] of [
        [180, 470, 70, -90],
        [590, 400, 80, 90],
        [280, 240, 90, -50],
        [500, 190, 90, 50],
        [385, 20, 120, 0],
      ]) {
        const points = xy([
          x - w * 0.7,
          1000,
          x + lean - w,
          top + 130,
          x + lean,
          top,
          x + lean + w,
          top + 150,
          x + w * 0.7,
          1000,
        ]);
        lit(p, polygon(points), 26, {
          from: [0, top],
          to: [0, 1000],
          stops: [
            [0, blend(glow, '#ffffff', 0.5)],
            [0.5, roof],
            [1, blend(roof, NIGHT, 0.6)],
          ],
        });
        p.fill(polygon([points[2], points[3], points[4], [x + w * 0.1, 1000], [x + lean + w * 0.2, top + 190]]), dark, {
          alpha: 0.35,
        });
        p.fill(polygon([points[2], points[1], [x + lean - w * 0.3, top + 180]]), '#ffffff', {alpha: 0.35});
      }
      p.fill('M40 1000L130 880L220 950L320 870L430 950L540 880L640 940L720 1000Z', body(0.05), {shadow: 12});
    },
  ],
  colosseum: [
    1300,
    760,
    (p, {body, dark, roof, glow}) => {
      for (const [y, h, inset] of [
        [500, 260, 0],
        [270, 240, 50],
        [80, 200, 110],
      ]) {
        p.fill(rect(inset, y, 1300 - 2 * inset, h, 8), body(0.4 - inset / 700), {shadow: 16});
        p.fill(rect(inset - 10, y, 1320 - 2 * inset, 18, 4), BRASS, {shadow: 5});
        const n = 11;
        const step = (1300 - 2 * inset) / n;
        lit(
          p,
          stripes(n, (i) => arch(inset + step * (i + 0.22), y + 64, step * 0.56, h - 64)),
          20,
          down(y + h, glow, roof, y),
        );
      }
      for (let i = 0; i < 7; i++) {
        const x = 150 + i * 166;
        p.fill(rect(x, 0, 6, 90), '#5a3a34').fill(`M${x + 6} 6L${x + 84} 24L${x + 6} 50Z`, roof, {shadow: 4});
      }
      p.fill(arch(560, 480, 180, 280), dark, {shadow: 14});
      lit(p, arch(576, 500, 148, 260), 40, '#fff0c0');
    },
  ],
  theatre: [
    1200,
    900,
    (p, {body, dark, roof, glow}) => {
      p.fill('M40 900V330C40 60 1160 60 1160 330V900Z', body(0.15), {shadow: 20});
      lit(p, 'M110 820V350C110 130 1090 130 1090 350V820Z', 40, {
        center: [600, 480],
        radius: 620,
        stops: [
          [0, '#ffffff'],
          [0.4, glow],
          [1, blend(roof, NIGHT, 0.3)],
        ],
      });
      for (let i = 0; i < 5; i++)
        for (const s of [-1, 1])
          p.fill(
            `M${600 + s * 490} 180L${600 + s * (450 - i * 44)} 820H${600 + s * (490 - i * 30)}Z`,
            blend(roof, i % 2 ? NIGHT : '#ffffff', 0.22),
            {shadow: 6},
          );
      p.fill(
        'M80 330C110 110 1090 110 1120 330C1040 250 1000 300 940 240C880 290 800 220 740 250C680 210 520 210 460 250C400 220 320 290 260 240C200 300 160 250 80 330Z',
        roof,
        {shadow: 14},
      );
      lit(
        p,
        stripes(21, (i) => circle(66 + i * 53.4, 330 - Math.sin((i * Math.PI) / 20) * 222, 11)),
        16,
        '#fff4c0',
      );
      lit(p, star(600, 420, 130, 50, 5), 50, '#fffbe0');
      p.fill(rect(0, 816, 1200, 84, 10), body(0.4), {shadow: 12});
      lit(
        p,
        stripes(15, (i) => circle(60 + i * 77, 858, 14)),
        16,
        glow,
      );
      p.fill(rect(0, 812, 1200, 10), BRASS);
    },
  ],
  wheel: [
    1000,
    1080,
    (p, {body, dark, roof, glow}) => {
      p.fill('M470 500L250 1080H310L500 560L690 1080H750L530 500Z', body(0.3), {shadow: 14});
      p.fill(
        stripes(12, (i) => ray(500, 500, (i * Math.PI) / 6, 40, 430, 5)),
        body(0.5),
        {shadow: 4},
      );
      p.fill(ring(500, 500, 440, 424) + ring(500, 500, 340, 332), body(0.6), {shadow: 8});
      lit(
        p,
        stripes(48, (i) =>
          circle(500 + Math.cos((i * Math.PI) / 24) * 432, 500 + Math.sin((i * Math.PI) / 24) * 432, 6),
        ),
        12,
        glow,
      );
      for (let i = 0; i < 12; i++) {
        const a = (i * Math.PI) / 6;
        const x = 500 + Math.cos(a) * 432;
        const y = 500 + Math.sin(a) * 432;
        p.fill(`M${x - 40} ${y + 14}H${x + 40}L${x + 28} ${y + 66}H${x - 28}Z`, [roof, '#f0b050', '#6ac0d8'][i % 3], {
          shadow: 6,
        });
        p.fill(
          `M${x - 44} ${y + 4}Q${x} ${y - 40} ${x + 44} ${y + 4}Z`,
          blend([roof, '#f0b050', '#6ac0d8'][i % 3], '#ffffff', 0.3),
        );
      }
      lit(p, star(500, 500, 80, 34, 8), 40, '#fff4c8');
      p.fill(rect(180, 1030, 640, 50, 8), dark, {shadow: 8});
    },
  ],
  ship: [
    1100,
    1000,
    (p, {body, dark, roof, glow}) => {
      for (const [x, h, w] of [
        [280, 640, 190],
        [560, 800, 250],
        [820, 600, 170],
      ]) {
        p.fill(rect(x - 7, 800 - h, 14, h), '#5a3a34', {shadow: 4});
        for (const [k, s] of xy([0.05, 0.72, 0.42, 1]))
          p.fill(
            `M${x - w * s * 0.5} ${800 - h * (1 - k)}Q${x} ${800 - h * (1 - k) + 26} ${x + w * s * 0.5} ${
              800 - h * (1 - k)
            }Q${x + w * s * 0.72} ${800 - h * (0.82 - k)} ${x + w * s * 0.5} ${
              800 - h * (0.66 - k)
            }Q${x} ${800 - h * (0.6 - k)} ${x - w * s * 0.5} ${800 - h * (0.66 - k)}Q${
              x - w * s * 0.34
            } ${800 - h * (0.82 - k)} ${x - w * s * 0.5} ${800 - h * (1 - k)}Z`,
            {
              from: [x - w / 2, 0],
              to: [x + w / 2, 0],
              stops: [
                [0, '#fffaf0'],
                [1, blend('#e8c8b0', roof, 0.4)],
              ],
            },
            {shadow: 12},
          );
        p.fill(`M${x + 6} ${800 - h - 20}L${x + 80} ${800 - h}L${x + 6} ${800 - h + 22}Z`, roof);
      }
      p.fill(
        'M70 700L190 760H900L1050 640L960 940C940 1000 260 1000 210 940Z',
        {
          from: [0, 640],
          to: [0, 1000],
          stops: [
            [0, '#b0704a'],
            [1, '#4a2430'],
          ],
        },
        {shadow: 18},
      );
      p.fill('M76 704L190 764H900L1046 648L1040 676L906 792H184L90 732Z', BRASS);
      lit(
        p,
        stripes(8, (i) => circle(260 + i * 86, 850, 19)),
        22,
        glow,
      );
      p.fill(
        'M40 1000Q140 950 240 986Q360 940 480 984Q600 940 720 984Q840 944 940 986Q1020 960 1070 1000Z',
        body(0.6),
        {shadow: 6},
      );
    },
  ],
  lotus: [
    1100,
    860,
    (p, {body, dark, roof, glow}) => {
      p.fill(circle(550, 800, 520, 60), blend('#2f7a5a', dark, 0.3), {shadow: 12});
      for (const [n, r, h, k] of [
        [4, 480, 420, 0.1],
        [3, 330, 600, 0.3],
        [2, 180, 700, 0.5],
        [0, 0, 740, 0.65],
      ])
        for (let i = n; i >= 0; i -= Math.max(1, n))
          for (const s of i ? [-1, 1] : [0]) {
            const x = 550 + s * r;
            const foot = 550 + s * 60;
            p.fill(
              `M${foot} 820Q${x - 150} ${820 - h * 0.4} ${x + s * 30} ${820 - h}Q${x + 150} ${820 - h * 0.4} ${
                foot
              } 820Z`,
              {
                from: [0, 820 - h],
                to: [0, 820],
                stops: [
                  [0, blend(roof, '#ffffff', k)],
                  [1, blend(roof, NIGHT, 0.3)],
                ],
              },
              {shadow: 14},
            );
          }
      lit(p, flame(550, 800, 210), 70, {
        from: [0, 480],
        to: [0, 800],
        stops: [
          [0, '#ffffff'],
          [1, glow],
        ],
      });
    },
  ],
};
