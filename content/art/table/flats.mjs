// The land at the left of the stage: painted paper with something large of its set.
import {blend, circle, color, Picture, polygon, rect, stroke, xy} from '../../lib/draw.mjs';
import {paintOn} from '../card_paint.mjs';
import {wheel} from '../card_scenes/cogwrought/things.mjs';
import {cutter, flat, GOLD, many} from '../card_scenes/kit.mjs';

import {blurAndDim, LIGHT, moonlit} from './backdrop.mjs';
import {coarse} from './field.mjs';
import {LOOKS, puff, tent, tower, turnSheets, windows} from './sets.mjs';

const SCALE = 1.2; // pixels for each unit of the drawings below, which are 440 x 430
export const FLAT = [440 * SCALE, 430 * SCALE];

/** The ground, up to the round end of a low hill. */
const bank = (cut, tone) =>
  cut('M-20 430V372C60 340 150 352 230 376C290 362 368 358 402 386C418 400 422 416 422 430Z', tone, {shadow: 10});
const tree = (cut, [x, foot], high, r, tone) => {
  const top = foot - high;
  const trunk = `M${x - r * 0.13} ${top}C${x - r * 0.16} ${foot - 60} ${x - r * 0.2} ${foot - 20} ${x - r * 0.36} ${foot}`;
  cut(
    `${trunk}H${x + r * 0.36}C${x + r * 0.2} ${foot - 20} ${x + r * 0.16} ${foot - 60} ${x + r * 0.13} ${top}Z`,
    '#a05a48',
    {shadow: 9},
  );
  const crown = (by) =>
    many(8, (i) => circle(x + Math.cos(i * 0.785) * r * 0.7, top + Math.sin(i * 0.785) * r * 0.54, r * by)) +
    circle(x, top, r * 0.8);
  cut(crown(0.48), tone, {shadow: 14});
  cut(crown(0.4), blend(tone, '#e8ff9a', 0.35), {at: [r * 0.12, -r * 0.14], shadow: 4});
};
const toadstool = (cut, [x, foot], size) => {
  const own = cut.in({at: [x, foot], size});
  own('M-22 0C-12 -40 -14 -60 -12 -90H12C14 -60 12 -40 22 0Z', '#fff0dc', {shadow: 8});
  own('M-84 -70C-80 -150 80 -150 84 -70C40 -50 -40 -50 -84 -70Z', '#f0483c', {shadow: 9});
  own(circle(-40, -92, 15, 12) + circle(8, -112, 18, 12) + circle(48, -86, 13, 11), '#fff4e4', {shadow: 3});
};
const rock = (cut, [x, foot], [wide, high], tone) => {
  const at = (part, up) => [x + part * wide, foot - up * high];
  cut(polygon([at(-0.6, 0), at(-0.42, 0.6), at(-0.08, 1), at(0.2, 0.82), at(0.38, 0.44), at(0.6, 0)]), tone, {
    shadow: 10,
  });
};

/** By set. */
const LANDS = {
  forest(cut) {
    tree(cut, [126, 412], 270, 132, '#1c9468');
    tree(cut, [296, 404], 180, 74, '#3cbc74');
    bank(cut, '#178a5c');
    toadstool(cut, [352, 414], 0.78);
    toadstool(cut, [288, 410], 0.42);
  },
  castle(cut) {
    tower(cut, [300, 420], [80, 200], '#8a6ae0', '#ff6a6a');
    tower(cut, [140, 420], [150, 260], '#a488f0', '#f0485c');
    windows(cut, xy([140, 190, 300, 250]), [34, 52]);
    bank(cut, '#2c3cb0');
  },
  volcano(cut) {
    rock(cut, [290, 420], [170, 250], '#7a2450');
    rock(cut, [130, 420], [250, 390], '#a0305a');
    cut(
      'M96 40C120 90 96 130 124 180C144 220 120 270 140 330C156 380 150 400 156 430H92C104 380 84 340 92 290C100 230 74 190 84 140Z',
      '#ffb03a',
      {glow: 16, glowColor: '#ff5a2a', ...flat},
    );
    bank(cut, '#5c1840');
  },
  circus(cut) {
    tent(cut, [150, 412], [170, 330], ['#fff0d8', '#4a7cf0']);
    bank(cut, '#a82c78');
    [
      [330, 150, '#ffd24a'],
      [376, 206, '#ff5a6c'],
      [296, 216, '#4ad0d8'],
    ].forEach(([x, y, tone]) => {
      cut(stroke(xy([x, y, 338, 392]), 3), '#fff0d8', flat);
      cut(circle(x, y, 38, 44), tone, {shadow: 8});
    });
  },
  sky(cut) {
    for (const [x, top] of xy([70, 60, 190, 60, 310, 150])) {
      cut(rect(x - 32, top, 64, 350), '#fff2e4', {shadow: 10});
      cut(
        many(3, (i) => rect(x - 20 + i * 16, top + 20, 7, 340)),
        '#d6d0dc',
        flat,
      );
      cut(rect(x - 46, top - 6, 92, 30, 8), GOLD, {shadow: 7});
    }
    cut(rect(-20, 16, 270, 42, 8), '#ffe6c0', {shadow: 9});
    cut(puff(60, 410, 90) + puff(210, 424, 96) + puff(340, 420, 72), '#ffffff', {shadow: 12});
  },
  village(cut) {
    tower(cut, [300, 416], [120, 160], '#a468d8', '#4ab8c8');
    tower(cut, [130, 416], [190, 230], '#c084e8', '#ff7a6a');
    windows(cut, xy([94, 214, 166, 214, 300, 280]), [36, 54]);
    bank(cut, '#4c2490');
  },
  observatory(cut) {
    wheel(cut, [312, 250], 92, 10, '#e85c5c');
    wheel(cut, [140, 190], 150, 12, '#f0b84a', 0.1);
    bank(cut, '#0c6070');
  },
  harbour(cut) {
    // a lighthouse
    const side = (y) => 92 - (400 - y) * 0.11;
    const band = (from, to) =>
      polygon(xy([190 - side(from), from, 190 + side(from), from, 190 + side(to), to, 190 - side(to), to]));
    cut(band(110, 400), '#fff4e4', {shadow: 12});
    for (const y of [110, 226, 342]) cut(band(y, Math.min(400, y + 58)), '#f0485c', flat);
    cut(rect(146, 44, 88, 60, 6), '#ffe28a', {glow: 26, glowColor: '#ff9a3a', ...flat});
    cut('M128 50C140 -6 240 -6 252 50Z', '#f0485c', {shadow: 8});
    cut(rect(112, 100, 156, 18, 6), '#8a3a5a', {shadow: 7});
    bank(cut, '#a85c4c');
  },
};

/** The opponent's counts lie before it, so it is calmer than the set behind the followers. */
function recede(p) {
  const [night, part] = [color('#2a1c5e'), 0.55];
  for (let i = 0; i < p.data.length; i += 4)
    for (let k = 0; k < 3; k++) p.data[i + k] += part * (night[k] * p.data[i + 3] - p.data[i + k]);
  return p;
}
/** The land of a set. */
function flatOf({set, turn}) {
  const picture = paintOn(new Picture(...FLAT), {light: LIGHT, size: SCALE}, (sheet) => {
    sheet.isSmooth = true;
    LANDS[set](turnSheets(moonlit(cutter(sheet, {x: 0, y: 0, scale: SCALE}, LIGHT)), turn));
  });
  return coarse(recede(blurAndDim(picture)));
}

export const PICTURES = Object.fromEntries(
  Object.entries(LOOKS).map(([name, look]) => [`app/Images/Stage/land_${name}.png`, () => flatOf(look)]),
);
