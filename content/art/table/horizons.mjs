// The painted horizon behind the table of each stage: a sky with its own light, and a skyline that no other stage has.
// Halls have walls instead.
import {blend, circle, color, hex, Picture, polygon, random, rect, star, xy} from '../../lib/draw.mjs';
import {ridge, sky} from '../scenery.mjs';

import {LANDMARKS} from './landmarks.mjs';
import {down, NIGHT, wall} from './scenes/kit.mjs';

export const BACKDROP = [2048, 640];
const [W, H] = BACKDROP;
const FOOT = 600; // hills cover everything below FOOT

/** Things side by side from one end to the other. make(x, width, random) returns the path of each. */
function row(next, wide, spread, make) {
  let path = '';
  for (let x = -60; x < W + 60;) {
    const w = wide * (1 - spread / 2 + next() * spread);
    path += make(x, w, next);
    x += w;
  }
  return path;
}
const windows = (next, x, top, w, n, size = 5) =>
  Array.from({length: n}, () =>
    rect(x + w * (0.15 + 0.6 * next()), top + 8 + next() * (FOOT - top - 60), size, size * 1.6, 1),
  ).join('');

// Skylines. p: the picture; next: random numbers; ink: colour of their paper; glow: light in their windows
const SKYLINES = {
  hills: (p, next, ink) => {
    for (const [i, height] of [0.34, 0.24].entries())
      ridge(p, blend(ink, '#ffffff', 0.12 - i * 0.12), {
        seed: 3 + next() * 40,
        base: 0.97,
        height,
        rough: 0.25,
        shadow: 8,
        trees: 0,
      });
  },
  peaks: (p, next, ink, glow) => {
    for (const [k, tall, wide] of [
      [0.25, 250, 330],
      [0, 180, 230],
    ]) {
      const tops = [];
      const path = row(next, wide, 0.7, (x, w) => {
        const top = FOOT - tall * (0.55 + next() * 0.5);
        const at = x + w * (0.4 + next() * 0.2);
        tops.push([at, top, w]);
        return polygon(
          xy([
            x - w * 0.45,
            FOOT + 40,
            at - w * 0.1,
            top + 34,
            at,
            top,
            at + w * 0.16,
            top + 46,
            x + w * 1.45,
            FOOT + 40,
          ]),
        );
      });
      p.fill(path, down(H, blend(ink, glow, k), blend(ink, glow, k * 0.4 + 0.1), 300), {shadow: 10});
      p.fill(
        tops
          .map(([x, y, w]) =>
            polygon(
              xy([
                x,
                y,
                x + w * 0.16,
                y + 46,
                x + w * 0.2,
                y + 60,
                x + w * 0.07,
                y + 48,
                x,
                y + 64,
                x - w * 0.07,
                y + 44,
                x - w * 0.15,
                y + 56,
                x - w * 0.1,
                y + 34,
              ]),
            ),
          )
          .join(''),
        glow,
        {alpha: 0.5},
      );
    }
  },
  mesas: (p, next, ink, glow) => {
    for (const [k, tall] of xy([0.22, 150, 0, 90]))
      p.fill(
        row(next, 260, 0.9, (x, w) => {
          const top = FOOT - tall * (0.4 + next() * 0.7);
          return polygon(
            xy([
              x - 10,
              FOOT + 40,
              x + w * 0.1,
              top + 30,
              x + w * 0.13,
              top,
              x + w * 0.6,
              top - 5,
              x + w * 0.64,
              top + 22,
              x + w * 0.82,
              top + 26,
              x + w * 0.96,
              FOOT + 40,
            ]),
          );
        }),
        down(FOOT, blend(ink, glow, k + 0.1), blend(ink, glow, k), 380),
        {shadow: 9},
      );
  },
  pyramids: (p, next, ink, glow) => {
    for (const [x, s] of xy([430, 130, 640, 210, 1380, 250, 1640, 150])) {
      p.fill(polygon(xy([x - s, FOOT + 20, x, FOOT - s * 0.95, x + s, FOOT + 20])), blend(ink, glow, 0.42), {
        shadow: 10,
      });
      p.fill(polygon(xy([x + s * 0.2, FOOT + 20, x, FOOT - s * 0.95, x + s, FOOT + 20])), ink, {alpha: 0.75});
    }
    ridge(p, blend(ink, glow, 0.2), {seed: 8, base: 0.96, height: 0.12, rough: 0, shadow: 8});
  },
  crowns: (p, next, ink, glow) => {
    // a wood of old trees
    for (const [k, tall] of xy([0.26, 170, 0.1, 110]))
      p.fill(
        row(next, 84, 0.5, (x, w) => {
          const top = FOOT - tall * (0.55 + next() * 0.5);
          return (
            circle(x, top, w * 0.75, w * 0.55) +
            circle(x + w * 0.5, top + 26, w * 0.7, w * 0.5) +
            rect(x - w * 0.3, top + 20, w * 1.4, FOOT + 40 - top)
          );
        }),
        down(FOOT, blend(ink, glow, k), blend(ink, glow, k * 0.3), 400),
        {shadow: 9},
      );
  },
  firs: (p, next, ink, glow) => {
    for (const [k, tall] of xy([0.24, 190, 0.04, 120]))
      p.fill(
        rect(-10, FOOT - 20, W + 20, 80) +
          row(next, 44, 0.6, (x, w) => {
            const top = FOOT - tall * (0.4 + next() * 0.6);
            const h = FOOT - top;
            return [0, 0.28, 0.55]
              .map((d, i) =>
                polygon(
                  xy([
                    x,
                    top + h * d * 0.8,
                    x + w * (0.4 + i * 0.25),
                    top + h * (d + 0.42),
                    x - w * (0.4 + i * 0.25),
                    top + h * (d + 0.42),
                  ]),
                ),
              )
              .join('');
          }),
        down(FOOT, blend(ink, glow, k), blend(ink, glow, k * 0.4), 400),
        {shadow: 7},
      );
  },
  town: (p, next, ink, glow) => {
    for (const [k, tall] of xy([0.2, 150, 0, 96])) {
      let light = '';
      p.fill(
        row(next, 74, 0.6, (x, w) => {
          const top = FOOT - tall * (0.5 + next() * 0.6);
          light += windows(next, x, top, w, 4);
          return (
            polygon(xy([x, FOOT + 40, x, top, x + w / 2, top - w * 0.6, x + w, top, x + w, FOOT + 40])) +
            (next() < 0.4 ? rect(x + w * 0.7, top - w * 0.5, 9, 36) : '')
          );
        }),
        down(FOOT, blend(ink, glow, k), blend(ink, glow, k * 0.4), 420),
        {shadow: 7},
      );
      p.fill(light, '#ffe09a', {glow: 5, glowColor: '#ff9b3d'});
    }
  },
  spires: (p, next, ink, glow) => {
    // a city of towers
    for (const [k, tall] of xy([0.22, 250, 0, 150])) {
      let light = '';
      p.fill(
        rect(-10, FOOT - 44, W + 20, 100) +
          row(next, 92, 0.8, (x, w) => {
            const top = FOOT - tall * (0.35 + next() * 0.65);
            const t = w * 0.42;
            light += windows(next, x, top, t, 3);
            return rect(x, top, t, FOOT + 40 - top) + polygon(xy([x - 6, top, x + t / 2, top - t * 2, x + t + 6, top]));
          }),
        down(FOOT, blend(ink, glow, k), blend(ink, glow, k * 0.4), 360),
        {shadow: 8},
      );
      p.fill(light, '#ffe09a', {glow: 5, glowColor: '#ff9b3d'});
    }
  },
  domes: (p, next, ink, glow) => {
    for (const [k, tall] of xy([0.26, 180, 0.04, 104])) {
      let light = '';
      let gold = '';
      p.fill(
        row(next, 128, 0.7, (x, w) => {
          const top = FOOT - tall * (0.4 + next() * 0.6);
          const r = w * 0.4;
          const c = x + w / 2;
          light += windows(next, x, top, w, 4);
          gold += rect(c - 1.5, top - r * 1.5, 3, r * 0.5) + circle(c, top - r * 1.5, 4);
          return (
            rect(x, top, w, FOOT + 40 - top) +
            `M${c - r} ${top}C${c - r * 1.2} ${top - r * 0.8} ${c - r * 0.3} ${top - r} ${c} ${top - r * 1.25}` +
            `C${c + r * 0.3} ${top - r} ${c + r * 1.2} ${top - r * 0.8} ${c + r} ${top}Z`
          );
        }),
        down(FOOT, blend(ink, glow, k), blend(ink, glow, k * 0.4), 400),
        {shadow: 8},
      );
      p.fill(gold, glow).fill(light, '#ffe09a', {glow: 5, glowColor: '#ff9b3d'});
    }
  },
  chimneys: (p, next, ink, glow) => {
    const smoke = [];
    for (const [k, tall] of xy([0.18, 220, 0, 120])) {
      let light = '';
      const path = row(next, 150, 0.7, (x, w) => {
        const top = FOOT - tall * (0.3 + next() * 0.4);
        const c = x + w * 0.7;
        const mouth = top - tall * (0.3 + next() * 0.3);
        light += windows(next, x, top, w, 5, 6);
        if (next() < 0.7) smoke.push([c, mouth]);
        return (
          [0, 1, 2]
            .map((i) =>
              polygon(
                xy([
                  x + (w * i) / 3,
                  FOOT + 40,
                  x + (w * i) / 3,
                  top,
                  x + (w * (i + 1)) / 3,
                  top - 22,
                  x + (w * (i + 1)) / 3,
                  FOOT + 40,
                ]),
              ),
            )
            .join('') + polygon(xy([c - 13, top + 20, c - 9, mouth, c + 9, mouth, c + 13, top + 20]))
        );
      });
      for (const [x, y] of smoke.splice(0))
        for (let i = 0; i < 6; i++)
          p.fill(circle(x + 10 + i * i * 5, y - 10 - i * 17, 10 + i * 7, 8 + i * 5), blend(ink, glow, 0.5), {
            alpha: 0.34 - i * 0.045,
          });
      p.fill(path, down(FOOT, blend(ink, glow, k), blend(ink, glow, k * 0.4), 380), {shadow: 8});
      p.fill(light, '#ffc46a', {glow: 6, glowColor: '#ff7a2d'});
    }
  },
  ruins: (p, next, ink, glow) => {
    for (const [k, tall] of xy([0.26, 210, 0.06, 130]))
      p.fill(
        rect(-10, FOOT - 24, W + 20, 80) +
          row(next, 190, 0.6, (x, w) => {
            const top = FOOT - tall * (0.5 + next() * 0.5);
            const n = 3;
            const broken = next() < 0.5;
            return (
              Array.from({length: n}, (_, i) =>
                rect(x + (i * w) / 4, top + (broken ? i * i * 16 : 0), 15, FOOT - top),
              ).join('') +
              (broken
                ? ''
                : rect(x - 8, top - 12, w / 2 + 32, 14) +
                  polygon(xy([x - 8, top - 12, x + w / 4 + 8, top - 46, x + w / 2 + 24, top - 12])))
            );
          }),
        down(FOOT, blend(ink, glow, k), blend(ink, glow, k * 0.4), 380),
        {shadow: 8},
      );
  },
  arches: (p, next, ink, glow) => {
    // a long bridge on two rows of arches
    SKYLINES.hills(p, next, blend(ink, glow, 0.1));
    const holes = [];
    for (let x = -30; x < W; x += 92) holes.push([x, 0]);
    p.fill(
      rect(-10, FOOT - 170, W + 20, 18) +
        rect(-10, FOOT - 84, W + 20, 12) +
        holes
          .map(
            ([x]) =>
              rect(x, FOOT - 160, 20, 220) +
              `M${x + 20} ${FOOT - 153}V${FOOT - 120}Q${x + 24} ${FOOT - 148} ${x + 56} ${FOOT - 150}` +
              `Q${x + 88} ${FOOT - 148} ${x + 92} ${FOOT - 120}V${FOOT - 153}Z`,
          )
          .join(''),
      down(FOOT, blend(ink, glow, 0.45), blend(ink, glow, 0.15), 420),
      {shadow: 8},
    );
  },
  crystals: (p, next, ink, glow) => {
    for (const [k, tall] of xy([0.34, 250, 0.1, 150])) {
      let light = '';
      p.fill(
        rect(-10, FOOT - 10, W + 20, 60) +
          row(next, 96, 0.9, (x, w) => {
            const top = FOOT - tall * (0.25 + next() ** 2 * 0.75);
            const lean = (next() - 0.5) * 60;
            const t = w * 0.32;
            light += polygon(
              xy([x + lean, top, x + lean + t * 0.4, top + 40, x + t * 0.2, FOOT + 30, x - t * 0.3, FOOT + 30]),
            );
            return polygon(
              xy([
                x - t,
                FOOT + 40,
                x + lean - t * 0.8,
                top + 46,
                x + lean,
                top,
                x + lean + t * 0.9,
                top + 40,
                x + t,
                FOOT + 40,
              ]),
            );
          }),
        down(FOOT, blend(ink, glow, k), ink, 340),
        {shadow: 9},
      );
      p.fill(light, glow, {alpha: 0.3});
    }
  },
  mills: (p, next, ink, glow) => {
    SKYLINES.hills(p, next, ink);
    for (const [x, s] of xy([330, 0.9, 620, 0.66, 1330, 0.74, 1560, 1.1, 1800, 0.7])) {
      const y = FOOT - 170 * s - 18;
      const paper = blend(ink, '#101830', 0.25);
      p.fill(
        polygon(xy([x - 34 * s, FOOT + 20, x - 20 * s, y, x + 20 * s, y, x + 34 * s, FOOT + 20])) +
          polygon(xy([x - 24 * s, y, x, y - 34 * s, x + 24 * s, y])),
        paper,
        {shadow: 7},
      );
      const turn = next() * 1.5;
      for (let i = 0; i < 4; i++) {
        const a = turn + (i * Math.PI) / 2;
        const [c, d] = [Math.cos(a) * s, Math.sin(a) * s];
        p.fill(
          polygon(
            xy([
              x,
              y,
              x + c * 110,
              y + d * 110,
              x + c * 106 - d * 26,
              y + d * 106 + c * 26,
              x + c * 26 - d * 22,
              y + d * 26 + c * 22,
            ]),
          ),
          blend(ink, glow, 0.62),
          {shadow: 4},
        );
      }
      p.fill(rect(x - 5, FOOT - 70 * s, 10, 18, 4), '#ffe09a', {glow: 6, glowColor: '#ff9b3d'});
    }
  },
  sea: (p, next, ink, glow) => {
    // open water, ships and a coast far off
    ridge(p, blend(ink, glow, 0.35), {seed: 5, base: 0.8, height: 0.1, rough: 0.5, shadow: 4});
    p.fill(rect(0, FOOT - 96, W, 140), down(FOOT, blend(ink, glow, 0.45), ink, FOOT - 96));
    for (let i = 0; i < 120; i++) {
      const y = FOOT - 92 + next() ** 1.5 * 90;
      const w = 20 + next() * 90;
      p.fill(rect(next() * W - w / 2, y, w, 2, 1), glow, {alpha: 0.5});
    }
    for (const [x, s] of xy([380, 1, 560, 0.6, 1350, 0.7, 1500, 1.2, 1760, 0.8])) {
      const y = FOOT - 74 + s * 24;
      p.fill(
        `M${x - 4 * s} ${y - 78 * s}V${y - 10}L${x - 40 * s} ${y - 10}ZM${x + 3 * s} ${y - 92 * s}Q${x + 50 * s} ${
          y - 40 * s
        } ${x + 42 * s} ${y - 10}H${x + 3 * s}Z`,
        blend(glow, '#ffffff', 0.3),
        {shadow: 5},
      );
      p.fill(
        `M${x - 46 * s} ${y - 6}H${x + 50 * s}L${x + 34 * s} ${y + 12 * s}H${x - 30 * s}Z`,
        blend(ink, '#301828', 0.6),
      );
    }
  },
  lilies: (p, next, ink, glow) => {
    // flowers as tall as houses
    SKYLINES.hills(p, next, ink);
    for (let i = 0; i < 15; i++) {
      const x = 60 + i * 140 + next() * 50;
      const s = 0.6 + next() * 0.8;
      const y = FOOT - 120 * s - 20;
      p.fill(rect(x - 3 * s, y, 6 * s, FOOT + 20 - y), blend(ink, '#285848', 0.4));
      for (const d of [-1.1, 1.1, -0.6, 0.6, 0])
        p.fill(
          `M${x} ${y + 12 * s}Q${x + (d * 56 - 16) * s} ${y - 20 * s} ${x + d * 46 * s} ${
            y - (70 - Math.abs(d) * 30) * s
          }Q${x + (d * 40 + 18) * s} ${y - 10 * s} ${x} ${y + 12 * s}Z`,
          blend(ink, glow, 0.9 - Math.abs(d) * 0.35),
          {shadow: 4},
        );
    }
  },
};

// Other things in the sky.
const SIGNS = {
  rays: (p, next, light) => {
    for (let i = 0; i < 9; i++) {
      const a = -2.7 + i * 0.28;
      p.fill(
        polygon(
          xy([
            1024,
            640,
            1024 + Math.cos(a) * 1500,
            640 + Math.sin(a) * 1500,
            1024 + Math.cos(a + 0.12) * 1500,
            640 + Math.sin(a + 0.12) * 1500,
          ]),
        ),
        light,
        {alpha: 0.09},
      );
    }
  },
  aurora: (p, next, light) => {
    for (let k = 0; k < 3; k++)
      for (let i = 0; i < 106; i++) {
        const x = -20 + i * 20;
        const y = 250 + k * 46 + 60 * Math.sin(i / 11 + k * 2);
        const h = 90 + 60 * Math.sin(i / 5 + k);
        p.fill(
          rect(x, y - h, 21, h),
          {
            from: [0, y - h],
            to: [0, y],
            stops: [
              [0, `${light}00`],
              [0.8, `${light}60`],
              [1, `${light}00`],
            ],
          },
          {alpha: 0.8},
        );
      }
  },
  planet: (p, next, light) => {
    p.fill(
      circle(1440, 300, 92),
      {
        center: [1410, 268],
        radius: 150,
        stops: [
          [0, blend(light, '#ffffff', 0.5)],
          [0.6, light],
          [1, '#3a2a6a'],
        ],
      },
      {glow: 24, glowColor: light},
    );
    const along = (r, from) =>
      Array.from({length: 25}, (_, i) => {
        // the near half of its ring
        const a = (i * Math.PI) / 24;
        const x = Math.cos(a) * r;
        const y = Math.sin(a) * r * 0.22;
        return [1440 + x * 0.94 + y * 0.34, 300 - x * 0.34 + y * 0.94];
      });
    p.fill(polygon([...along(176), ...along(122).reverse()]), blend(light, '#ffffff', 0.4), {alpha: 0.85});
  },
  moons: (p, next, light) => {
    for (const [x, y, r] of [
      [1390, 300, 40],
      [1500, 230, 22],
    ])
      p.fill(circle(x, y, r), blend(light, '#ffffff', 0.4), {glow: 20, glowColor: light});
  },
  comet: (p, next, light) => {
    for (const [x, y, s] of [
      [1500, 330, 1],
      [700, 250, 0.6],
      [1260, 210, 0.5],
    ]) {
      p.fill(polygon(xy([x, y - 5 * s, x + 260 * s, y - 120 * s, x, y + 5 * s])), {
        from: [x, 0],
        to: [x + 250 * s, 0],
        stops: [
          [0, `${light}c0`],
          [1, `${light}00`],
        ],
      });
      p.fill(star(x, y, 20 * s, 7 * s, 4), '#ffffff', {glow: 12, glowColor: light});
    }
  },
  balloons: (p, next, light) => {
    for (const [x, y, s, c] of [
      [560, 330, 1, '#e8705a'],
      [1460, 280, 1.25, '#f0b050'],
      [1640, 390, 0.7, '#6aa8d8'],
    ]) {
      p.fill(
        `M${x - 44 * s} ${y}C${x - 44 * s} ${y - 60 * s} ${x + 44 * s} ${y - 60 * s} ${x + 44 * s} ${y}C${
          x + 40 * s
        } ${y + 34 * s} ${x + 12 * s} ${y + 50 * s} ${x + 9 * s} ${y + 62 * s}H${x - 9 * s}C${
          x - 12 * s
        } ${y + 50 * s} ${x - 40 * s} ${y + 34 * s} ${x - 44 * s} ${y}Z`,
        blend(c, light, 0.2),
        {shadow: 8},
      );
      p.fill(circle(x, y + 4 * s, 15 * s, 48 * s), '#fff4dc', {alpha: 0.45}).fill(
        rect(x - 10 * s, y + 70 * s, 20 * s, 15 * s, 3),
        '#5a3a34',
      );
    }
  },
  lanterns: (p, next, light) => {
    for (let i = 0; i < 46; i++) {
      const x = 200 + next() * 1650;
      const y = 200 + next() * 290;
      const s = 4 + next() * 8;
      p.fill(rect(x - s * 0.7, y - s, s * 1.4, s * 2, s * 0.4), '#ffd88a', {glow: s * 2, glowColor: light});
    }
  },
  beams: (p, next, light) => {
    for (const [x, to] of xy([380, 700, 620, 420, 900, 560, 1150, 1480, 1420, 1640, 1680, 1340]))
      p.fill(polygon(xy([x - 6, FOOT, to - 70, 40, to + 70, 40, x + 6, FOOT])), {
        from: [0, FOOT],
        to: [0, 60],
        stops: [
          [0, `${light}a0`],
          [1, `${light}00`],
        ],
      });
  },
  fire: (p, next, light) => {
    // a fire behind the roofs
    for (let i = 0; i < 9; i++) {
      const x = 140 + i * 210 + next() * 90;
      const r = 90 + next() * 70;
      p.fill(circle(x, 540, r * 1.3, r), {
        center: [x, 560],
        radius: r * 1.3,
        stops: [
          [0, light],
          [0.4, `${light}90`],
          [1, `${light}00`],
        ],
      });
      for (let k = 0; k < 8; k++)
        p.fill(circle(x + k * k * 5, 470 - k * 44, 26 + k * 13, 20 + k * 9), '#2a1420', {alpha: 0.24 - k * 0.02});
    }
  },
};

// sky: at the top, in the middle, at the horizon; light; ink: the skyline's paper; moon: position and size; mark: the
// landmark above the table, whose roofs have the colour `roof`
const HORIZONS = {
  1: {
    sky: ['#1b5a5c', '#6fb08a', '#f4f0b4'],
    light: '#f9ffd0',
    ink: '#3f8468',
    far: 'crowns',
    sign: 'rays',
    moon: [620, 330, 44],
  },
  11: {
    sky: ['#0a1230', '#1d3f66', '#5fb0a0'],
    light: '#c8f8e8',
    ink: '#1c4a58',
    far: 'crowns',
    sign: 'lanterns',
    moon: [1400, 270, 96],
  },
  3: {
    sky: ['#1d0a12', '#7a2520', '#ffae58'],
    light: '#ffe0a3',
    ink: '#5a2a28',
    far: 'peaks',
    moon: [560, 300, 40],
    clouds: 1.3,
  },
  5: {
    sky: ['#2f62ae', '#8ab8e8', '#fdf0d0'],
    light: '#fffbe8',
    ink: '#8ca4cc',
    far: 'arches',
    moon: [1470, 280, 70],
    clouds: 1.5,
  },
  15: {
    sky: ['#0b1038', '#2a3c80', '#8a98d8'],
    light: '#dfe8ff',
    ink: '#3c4c88',
    far: 'arches',
    sign: 'comet',
    moon: [600, 270, 52],
  },
  8: {
    sky: ['#141040', '#4a58b0', '#a8d8f0'],
    light: '#d8f4ff',
    ink: '#4a5a98',
    far: 'ruins',
    sign: 'planet',
    mark: 'portal',
    roof: '#5a8af0',
  },
  18: {
    sky: ['#1c0a38', '#6a3a9a', '#f0a8d8'],
    light: '#ffd8f8',
    ink: '#5a3a80',
    far: 'crystals',
    sign: 'moons',
    mark: 'portal',
    roof: '#d05ac0',
  },
  9: {
    sky: ['#182552', '#4a6296', '#f4c89a'],
    light: '#ffeec4',
    ink: '#3a5a78',
    far: 'town',
    sign: 'lanterns',
    moon: [620, 280, 46],
  },
  10: {
    sky: ['#2a4a8a', '#c08a7a', '#ffdc98'],
    light: '#fff0c8',
    ink: '#8a5a60',
    far: 'domes',
    sign: 'balloons',
    moon: [900, 420, 60],
    mark: 'clock',
    roof: '#c85a4a',
  },
  20: {
    sky: ['#160a1c', '#6a1c24', '#f0703a'],
    light: '#ffb070',
    ink: '#401a26',
    far: 'domes',
    sign: 'fire',
    moon: [1420, 240, 34],
    mark: 'clock',
    roof: '#7a2a2a',
  },
  21: {
    sky: ['#3a8ac0', '#98d0d8', '#fbf4c8'],
    light: '#fffbe0',
    ink: '#6aa07a',
    far: 'mills',
    moon: [760, 300, 54],
    clouds: 1.1,
    mark: 'mill',
    roof: '#d8604a',
  },
  23: {
    sky: ['#20101c', '#8a2c24', '#ff9a4a'],
    light: '#ffc88a',
    ink: '#5a2a26',
    far: 'mills',
    sign: 'fire',
    moon: [760, 260, 40],
    mark: 'mill',
    roof: '#8a3030',
  },
  22: {
    sky: ['#180f30', '#5a3a78', '#e09ab0'],
    light: '#ffdcec',
    ink: '#46305e',
    far: 'spires',
    moon: [1420, 270, 76],
    mark: 'inn',
    roof: '#8a4a8a',
  },
  30: {
    sky: ['#2a1c20', '#8a5a40', '#f4b070'],
    light: '#ffe0b0',
    ink: '#54382e',
    far: 'chimneys',
    moon: [700, 320, 58],
    mark: 'foundry',
    roof: '#b8603a',
  },
  31: {
    sky: ['#08282c', '#1f7060', '#a8f0b8'],
    light: '#d8ffe0',
    ink: '#1f5a50',
    far: 'lilies',
    sign: 'aurora',
    mark: 'glasshouse',
    roof: '#2f9a70',
  },
  32: {
    sky: ['#4a3a1c', '#c89a48', '#fff0a8'],
    light: '#fffbd0',
    ink: '#96703a',
    far: 'lilies',
    sign: 'rays',
    moon: [1024, 380, 70],
    mark: 'glasshouse',
    roof: '#d8603a',
  },
  33: {
    sky: ['#26080e', '#9a2a30', '#ff9a78'],
    light: '#ffc8a8',
    ink: '#5c1c26',
    far: 'chimneys',
    sign: 'fire',
    mark: 'foundry',
    roof: '#a02a30',
  },
  34: {
    sky: ['#0a0c30', '#2c3a90', '#90a8f8'],
    light: '#d0dcff',
    ink: '#283878',
    far: 'chimneys',
    sign: 'beams',
    mark: 'foundry',
    roof: '#4a6ad0',
  },
  41: {
    sky: ['#3a78b8', '#d8c0a0', '#fff0c0'],
    light: '#fffbe0',
    ink: '#c09060',
    far: 'domes',
    moon: [1440, 280, 64],
    mark: 'cityGate',
    roof: '#3a8ab0',
  },
  42: {
    sky: ['#0a1028', '#28385e', '#7a8ab0'],
    light: '#d8e4ff',
    ink: '#26345a',
    far: 'town',
    moon: [1420, 250, 92],
    mark: 'inn',
    roof: '#40588a',
  },
  43: {
    sky: ['#4a5a98', '#e8a068', '#ffe8a8'],
    light: '#fff4c8',
    ink: '#c08048',
    far: 'pyramids',
    moon: [1020, 380, 84],
    mark: 'pyramid',
    roof: '#c87a3a',
  },
  51: {
    sky: ['#20568a', '#80c0e0', '#eefaff'],
    light: '#ffffff',
    ink: '#6a9cc0',
    far: 'firs',
    sign: 'aurora',
    moon: [640, 280, 50],
    mark: 'crystal',
    roof: '#70b8e8',
  },
  52: {
    sky: ['#6a5aa8', '#f0a0c0', '#fff0dc'],
    light: '#fff4f4',
    ink: '#d88aa8',
    far: 'crowns',
    sign: 'balloons',
    moon: [1024, 330, 60],
    mark: 'lotus',
    roof: '#e87aa8',
  },
  61: {
    sky: ['#10082c', '#4a2a8a', '#c88af0'],
    light: '#f0d0ff',
    ink: '#40287a',
    far: 'crystals',
    sign: 'comet',
    mark: 'crystal',
    roof: '#9a4ae0',
  },
  62: {
    sky: ['#06181c', '#1c5a5c', '#8ae0c8'],
    light: '#d0fff0',
    ink: '#1e4c50',
    far: 'ruins',
    sign: 'aurora',
    moon: [1400, 290, 80],
  },
  1001: {
    sky: ['#4a2038', '#c86a4a', '#ffe0a0'],
    light: '#fff0c8',
    ink: '#8a4a40',
    far: 'spires',
    sign: 'beams',
    mark: 'colosseum',
    roof: '#c8483a',
  },
  1002: {
    sky: ['#5a4a90', '#f09a90', '#fff0d0'],
    light: '#fff4e0',
    ink: '#b87a88',
    far: 'ruins',
    sign: 'rays',
    moon: [1024, 360, 66],
  },
  1003: {
    sky: ['#1c3a78', '#7aa0d8', '#f0f4ff'],
    light: '#ffffff',
    ink: '#5a78a8',
    far: 'peaks',
    moon: [1420, 280, 60],
    mark: 'cityGate',
    roof: '#4a78c0',
  },
  1004: {
    sky: ['#20083c', '#8a2a90', '#ff9ad8'],
    light: '#ffd0f8',
    ink: '#541c68',
    far: 'domes',
    sign: 'beams',
    mark: 'theatre',
    roof: '#c8307a',
  },
  1005: {
    sky: ['#081440', '#2a4a98', '#98b8f0'],
    light: '#e0ecff',
    ink: '#24407a',
    far: 'sea',
    sign: 'comet',
    moon: [1100, 320, 74],
    mark: 'ship',
    roof: '#3a68c0',
  },
  1006: {
    sky: ['#1a0a40', '#a03aa0', '#ffa8c8'],
    light: '#ffd8f0',
    ink: '#4a2070',
    far: 'chimneys',
    sign: 'planet',
    mark: 'wheel',
    roof: '#e04a90',
  },
  1007: {
    sky: ['#0a1c44', '#2a689a', '#b0e8f0'],
    light: '#e8ffff',
    ink: '#3a6c94',
    far: 'peaks',
    sign: 'aurora',
    mark: 'crystal',
    roof: '#4ac0c8',
  },
  1008: {
    sky: ['#4a4a9a', '#f0b860', '#fff4b0'],
    light: '#fffbd8',
    ink: '#b88440',
    far: 'spires',
    sign: 'balloons',
    moon: [1024, 370, 60],
    mark: 'wheel',
    roof: '#e06a3a',
  },
  1009: {
    sky: ['#0c4a60', '#50b8b0', '#e8fff0'],
    light: '#f4fff8',
    ink: '#2f8a8c',
    far: 'sea',
    sign: 'balloons',
    moon: [1160, 300, 56],
    mark: 'ship',
    roof: '#e0785a',
  },
  1010: {
    sky: ['#1c2448', '#7080b8', '#e8e8ff'],
    light: '#ffffff',
    ink: '#5a689a',
    far: 'spires',
    sign: 'moons',
    mark: 'clock',
    roof: '#5a70b8',
  },
  1011: {
    sky: ['#40508a', '#f0a8b8', '#fff4e0'],
    light: '#fff8f4',
    ink: '#c07a98',
    far: 'lilies',
    sign: 'lanterns',
    moon: [1024, 340, 72],
    mark: 'lotus',
    roof: '#f080a8',
  },
};

/** True if a stage is outdoors. */
export const isOpen = (id) => id in HORIZONS;
/** The landmark of stage `id`, if it has its own: size and picture. */
export function landmark(id) {
  const {
    mark,
    roof,
    ink,
    light,
    sky: [, , low],
  } = HORIZONS[id] ?? {sky: []};
  if (!mark) return null;
  const [w, h, draw] = LANDMARKS[mark];
  const body = (k) => ({
    from: [0, 0],
    to: [w, 0],
    stops: xy([0, blend(blend(ink, low, 0.2), light, k), 1, blend(ink, NIGHT, 0.5 - k * 0.4)]),
  });
  const make = () => {
    const p = new Picture(w, h);
    draw(p, {body, dark: blend(ink, NIGHT, 0.65), roof, glow: blend(low, '#ffe8a8', 0.6)});
    return p;
  };
  return {size: [w, h], make};
}
/** Limits the brightness of a colour, because cards are in front of it. */
function calm(tone, most) {
  const [r, g, b] = color(tone);
  const bright = 0.3 * r + 0.59 * g + 0.11 * b;
  return hex([r, g, b, 1].map((v, i) => (i < 3 ? v * Math.min(1, most / bright) : v)));
}
/** Makes a colour at least this saturated, from 0 to 1. Mixtures of warm and cold tones are grey otherwise. */
function vivid(tone, least) {
  const rgb = color(tone).slice(0, 3);
  const most = Math.max(...rgb);
  const by = Math.max(1, (least * most) / (most - Math.min(...rgb) || 1));
  return hex([...rgb.map((v) => most - (most - v) * by), 1]);
}
/** Colours for the bay on the table, as in mat.mjs, so that it fits the sky. */
export function bayOf(id) {
  const {
    sky: [high, middle, low],
    ink,
    light,
    roof,
  } = HORIZONS[id];
  const water = vivid(blend(middle, '#1468b0', 0.7), 0.72);
  return {
    sides: [calm(vivid(blend(blend(low, middle, 0.45), roof, 0.45), 0.64), 0.44), calm(water, 0.4)],
    sky: [blend(high, NIGHT, 0.3), calm(vivid(middle, 0.45), 0.4), calm(low, 0.6)],
    sea: [blend(low, middle, 0.6), blend(water, middle, 0.3), blend(high, water, 0.5), blend(high, '#102a58', 0.6)],
    land: [blend(ink, light, 0.12), ink, blend(ink, NIGHT, 0.35)],
    light,
    roof,
  };
}
/** The painted picture of stage `id`. P: colours of its scene; walls: draws the walls of a hall. */
export function backdrop(id, P, walls) {
  const p = new Picture(...BACKDROP);
  const own = HORIZONS[id];
  if (own) {
    const {light, ink, far, sign, moon = [-900, 0, 40], clouds = 0.8} = own;
    const next = random(id + 5);
    sky(
      p,
      {...P, sky: own.sky, light},
      {seed: 12 + id, horizon: 0.9, stars: own.sky[0] < '#28' ? 300 : 30, clouds, moon},
    );
    if (sign) SIGNS[sign](p, next, light);
    SKYLINES[far](p, next, ink, blend(own.sky[2], light, 0.3));
  } else wall(p, P, {...walls, windows: 11});
  // fades out at the top, where the camera's own colour is
  for (let i = 0; i < p.data.length; i++) p.data[i] *= Math.min(1, (i >> 13) / 50);
  return p;
}
