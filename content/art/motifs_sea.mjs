// Figures for cards of the sea, like those in motifs.mjs: layers [shape, colour, options] around (0, 0).
import { blend, circle, polygon, star, stroke } from '../lib/draw.mjs';

const glow = (size) => ({ glow: size, glowColor: '#ffb347', shadow: 0 });
const flat = { shadow: 0 };
const eye = (x, y, r = 3.6) => [circle(x, y, r), '#fff3b0', glow(5)];
/** Water below a thing that swims; none if it's "dry". */
const swell = (y, words = []) => (words.includes('dry') ? [] : [[0, 1, 'middle'], [17, -1, 'dark']]).map(([down, way, tone]) => {
  const waves = Array.from({ length: 12 }, (_, i) => `Q${-181 + i * 33} ${y + down + (i % 2 ? -9 : 9) * way} ${-165 + i * 33} ${y + down}`);
  return [`M-198 ${y + down}${waves.join('')}V${y + 130}H-198Z`, tone, { shadow: 4 }];
});

export const SEA = {
  turtle: () => [
    ['M-64 42L-88 94H-46L-30 50ZM40 50L50 94H90L70 40Z', 'light'], ['M-96 40C-116 34 -128 40 -130 52C-116 56 -104 54 -88 48Z', 'light'],
    ['M74 20C88 -20 124 -24 132 4C136 30 110 40 82 42Z', 'light'], ['M-92 34C-86 -44 -42 -76 4 -76C50 -76 82 -42 86 34Z', 'middle'],
    ['M-100 30H94C96 50 72 56 -2 56C-76 56 -102 50 -100 30Z', 'accent', { shadow: 4 }],
    [polygon([[-22, -54], [24, -54], [40, -20], [22, 12], [-20, 12], [-38, -20]]) + 'M-48 -20L-30 16L-44 28H-80C-78 2 -70 -16 -60 -30ZM50 -20L32 16L46 28H76C74 2 66 -16 58 -30Z', 'accent', { alpha: 0.75, shadow: 3 }],
    [polygon([[-12, -42], [14, -42], [24, -20], [12, 0], [-10, 0], [-22, -20]]), 'light', { alpha: 0.5, shadow: 0 }], eye(114, 2)],
  crab: () => [
    [[-1, 1].flatMap((s) => [[30, 24, 84, 20, 98, 62], [26, 36, 72, 44, 80, 88], [18, 44, 50, 62, 52, 100]].map(([a, b, c, d, e, f]) => stroke([[a * s, b], [c * s, d], [e * s, f]], 10))).join(''), 'dark'],
    [stroke([[-46, 0], [-86, -22], [-80, -52]], 15) + stroke([[46, 0], [86, -22], [80, -52]], 15), 'middle'],
    ['M-80 -44C-112 -56 -116 -94 -92 -112C-90 -94 -84 -86 -76 -82C-72 -94 -66 -100 -54 -102C-44 -80 -56 -50 -80 -44Z', 'accent'], ['M80 -44C112 -56 116 -94 92 -112C90 -94 84 -86 76 -82C72 -94 66 -100 54 -102C44 -80 56 -50 80 -44Z', 'accent'],
    ['M-68 14C-66 -34 -30 -46 0 -46C30 -46 66 -34 68 14C60 48 30 58 0 58C-30 58 -60 48 -68 14Z', 'accent'], ['M-52 30C-30 42 30 42 52 30C42 48 24 54 0 54C-24 54 -42 48 -52 30Z', 'light', { shadow: 2 }],
    [stroke([[-18, -42], [-22, -66]], 5) + stroke([[18, -42], [22, -66]], 5), 'dark', { shadow: 2 }], eye(-22, -70, 7), eye(22, -70, 7), [circle(-21, -70, 3) + circle(21, -70, 3), 'dark', flat]],
  octopus: () => [
    [[[-14, 20, -60, 40, -104, 10, -112, -30], [-18, 26, -54, 74, -104, 70, -116, 44], [-12, 30, -30, 84, -66, 104, -92, 96], [14, 20, 60, 40, 104, 10, 112, -30], [18, 26, 54, 74, 104, 70, 116, 44], [12, 30, 30, 84, 66, 104, 92, 96]]
      .map((p) => stroke([[p[0], p[1]], [p[2], p[3]], [p[4], p[5]], [p[6], p[7]]], 17)).join(''), 'middle'],
    ['M-50 26C-72 -30 -66 -104 0 -106C66 -104 72 -30 50 26C30 44 -30 44 -50 26Z', 'accent'], ['M-30 -60C-32 -84 -16 -94 -4 -94C-16 -84 -20 -74 -18 -58Z', 'light', { alpha: 0.7, shadow: 0 }],
    [circle(-20, -6, 13, 15) + circle(20, -6, 13, 15), '#fffaf0', { shadow: 3 }], [circle(-17, -4, 6, 9) + circle(17, -4, 6, 9), 'dark', flat],
    [[[-70, 50], [-92, 62], [-44, 82], [70, 50], [92, 62], [44, 82]].map(([x, y]) => circle(x, y, 4)).join(''), 'light', { alpha: 0.7, shadow: 0 }]],
  boat: (words) => (words.includes('tall') ? [
    [stroke([[-40, 40], [-40, -108]], 7) + stroke([[34, 40], [34, -92]], 7), 'dark'],
    ['M-36 -104C6 -98 14 -76 8 -50H-36ZM-36 -44C14 -40 20 -16 12 18H-36Z', 'light'], ['M38 -88C74 -82 82 -60 76 -40H38ZM38 -34C80 -30 88 -8 80 18H38Z', 'light'], ['M-44 -40L-100 22H-44Z', 'light', { alpha: 0.85 }],
    ['M-40 -120L-8 -112L-40 -102Z', 'accent'], ['M-116 22H112C104 56 92 76 72 88H-76C-98 74 -110 50 -116 22Z', 'accent'], ['M-110 38H106L102 48H-106Z', 'light', { alpha: 0.6, shadow: 0 }],
    [[-66, -32, 2, 36, 70].map((x) => circle(x, 64, 5)).join(''), '#ffcf7a', glow(8)], ...swell(78, words)] : [
    ['M-2 -92L54 14H-58Z', 'light'], ['M-2 -92L54 14H6Z', 'accent', { alpha: 0.5, shadow: 0 }], ['M-116 4L-40 14H40L116 4L70 72H-70Z', '#fff6e0'], ['M-40 14H40L0 72Z', 'light', { shadow: 3 }], ['M40 14L116 4L70 72H0Z', 'accent', { alpha: 0.32, shadow: 0 }],
    [circle(0, -104, 8), '#ffcf7a', glow(20)], ...swell(64, words)]),
  bottle: (words) => [
    ['M-30 -44C-44 -24 -46 -10 -46 8V84C-46 96 46 96 46 84V8C46 -10 44 -24 30 -44V-84H-30Z', '#bfe6ea', { alpha: 0.72, place: { turn: 0.42 } }],
    ['M-26 2H26V70H-26Z', '#fff0d0', { place: { turn: 0.42 } }], ['M-32 -6H32V6H-32ZM-32 66H32V76H-32Z', 'accent', { place: { turn: 0.42 }, shadow: 3 }], [stroke([[-14, 22], [14, 22]], 3) + stroke([[-14, 34], [10, 34]], 3) + stroke([[-14, 46], [14, 46]], 3), 'dark', { place: { turn: 0.42 }, shadow: 0, alpha: 0.6 }],
    ['M-22 -104H22V-78H-22Z', '#a9754a', { place: { turn: 0.42 } }], ['M-36 0C-36 -14 -34 -22 -26 -34L-20 -28C-26 -18 -28 -10 -28 2V70H-36Z', '#ffffff', { place: { turn: 0.42 }, alpha: 0.6, shadow: 0 }], ...swell(58, words)],
  wave: () => [
    ['M-124 100C-120 -6 -60 -96 36 -92C92 -90 122 -46 108 2C96 -28 62 -44 34 -24C4 -2 12 52 64 100Z', 'middle'], ['M-100 100C-92 18 -44 -50 26 -54C-4 -24 -10 44 26 100Z', 'accent', { shadow: 3 }], ['M-66 100C-58 46 -34 6 0 -14C-14 24 -10 64 4 100Z', 'light', { alpha: 0.55, shadow: 0 }],
    [[[36, -92, 15], [64, -88, 18], [92, -70, 16], [108, -40, 14], [110, -12, 10], [14, -84, 11]].map(([x, y, r]) => circle(x, y, r)).join(''), '#ffffff', { shadow: 4 }], [[[92, -108, 5], [118, -84, 4], [70, -116, 3.5], [128, -50, 3]].map(([x, y, r]) => circle(x, y, r)).join(''), '#ffffff', flat], ...swell(88)],
  shell: () => [
    [[-3, -2, -1, 0, 1, 2, 3].map((i) => { const a = i * 0.36, b = 0.19; return `M0 74L${Math.sin(a - b) * 128} ${74 - Math.cos(a - b) * 128}C${Math.sin(a - b) * 152} ${74 - Math.cos(a - b) * 152} ${Math.sin(a + b) * 152} ${74 - Math.cos(a + b) * 152} ${Math.sin(a + b) * 128} ${74 - Math.cos(a + b) * 128}Z`; }).join(''), 'accent', { shadow: 5 }],
    [[-3, -1, 1, 3].map((i) => { const a = i * 0.36, b = 0.12; return `M0 74L${Math.sin(a - b) * 118} ${74 - Math.cos(a - b) * 118}L${Math.sin(a + b) * 118} ${74 - Math.cos(a + b) * 118}Z`; }).join(''), 'light', { alpha: 0.55, shadow: 0 }],
    ['M-40 66L0 52L40 66L28 96H-28Z', 'middle'], [circle(0, 18, 17), blend('#ffffff', '#ffd9e6', 0.4), { glow: 24, glowColor: '#ffd7a0' }], [star(-6, 11, 6, 2, 4), '#ffffff', flat]],
};
