// Pictures for the end of a battle: paper clouds around a light, clouds or a lake below, and the ribbon for the title.
import {lighthouse} from '../art/bay.mjs';
import {edge, within} from '../art/paper.mjs';
import {lantern, ridge} from '../art/scenery.mjs';
import {atlasOf, SCALE} from '../art/ui.mjs';
import {blend, circle, down, noise2, Picture, polygon, random, rect, ring, star, stroke, xy} from '../lib/draw.mjs';
import {rankUp, victory} from './lettering.mjs';
import {suds} from './trophy_bath.mjs';

const TAU = Math.PI * 2;

/** Clouds around a point, as a closed line that bulges inwards. */
function cloudRing(x, y, rx, ry, puffs, seed) {
  const next = random(seed);
  const widths = Array.from({length: puffs}, () => 0.55 + next());
  const points = [];
  const part = TAU / widths.reduce((sum, wide) => sum + wide, 0);
  let from = next() * TAU;
  for (const wide of widths) {
    const turn = wide * part;
    const deep = Math.min(0.17, turn * 0.27);
    for (let i = 0; i < 16; i++) {
      const a = from + (turn * i) / 16;
      const r = 1 - deep * Math.sin((Math.PI * i) / 16) ** 0.6;
      points.push([x + Math.cos(a) * rx * r, y + Math.sin(a) * ry * r]);
    }
    from += turn;
  }
  return polygon(points);
}
/**
 * tones: from the light outwards to the night. The picture is 730 x 880 units, and the light is 413 below the top of
 * its right edge. The other half is its mirror image.
 */
function clouds(tones, s = 0.75) {
  const w = Math.round(730 * s);
  const h = Math.round(880 * s);
  const p = new Picture(w + 60, h);
  const x = w;
  const y = 413 * s;
  p.fill(rect(0, 0, w + 60, h), {
    center: [x, y],
    radius: 205 * s,
    stops: [
      [0, tones[0]],
      [0.5, blend(tones[0], tones[1], 0.55)],
      [1, tones[1]],
    ],
  });
  [156, 212, 284, 372, 476].forEach((r, i) => {
    const tone = tones[i + 1];
    p.fill(
      `M-40 -40H${w + 400}V${h + 300}H-40Z` +
        cloudRing(x, y + r * 0.04 * s, r * s * 1.16, r * s * 0.88, 13 + i * 2, 51 + i * 7),
      {
        center: [x, y],
        radius: r * s * 1.5,
        stops: [
          [0.5, blend(tone, tones[i], 0.5)],
          [0.82, tone],
        ],
      },
      {place: {holes: true}, shadow: (13 + i * 3) * s},
    );
  });
  const next = random(5);
  for (let i = 0; i < 34; i++) {
    const r = 2 + next() * 4;
    p.fill(star(next() * w * 0.66, next() * h * 0.6, r, r * 0.24, 4), tones[0], {alpha: 0.35 + next() * 0.5});
  }
  return {picture: p.part(0, 0, w, h)};
}

/** Rows of clouds, whose upper edges are in the light of the stage. Both ends fit to the mirror image. */
function cloudBank(w = 720, h = 182) {
  const side = 90; // drawn, too, because light is on all edges
  const p = new Picture(w + 2 * side, h + side);
  [
    {puffs: 5, high: 74, tone: '#5a3cac', light: '#f0a8d8', seed: 3},
    {puffs: 4, high: 42, tone: '#44309c', light: '#c090ea', seed: 8},
    {puffs: 5, high: 8, tone: '#302484', light: '#9078e0', seed: 5},
  ].forEach(({puffs, high, tone, light, seed}) => {
    const next = random(seed);
    const wide = w / puffs;
    const circles = Array.from({length: puffs + 1}, (_, i) => {
      const isEnd = i % puffs === 0;
      return [side + (i + (isEnd ? 0 : (next() - 0.5) * 0.3)) * wide, wide * (isEnd ? 0.66 : 0.58 + next() * 0.16)];
    });
    const top = (x) =>
      Math.max(...circles.map(([at, r]) => Math.sqrt(Math.max(0, r * r - (x - at) ** 2)) - wide * 0.6));
    const line = Array.from({length: w + 2 * side + 1}, (_, x) => [
      x,
      h - high - 0.95 * top(side + w - Math.abs(w - Math.abs(x - side))), // the mirror image goes on at both ends
    ]);
    const sheet = polygon([[0, h + 2 * side], ...line, [w + 2 * side, h + 2 * side]]);
    p.fill(sheet, down(h - high - 20, h, blend(tone, light, 0.3), tone, blend(tone, '#140e42', 0.5)), {shadow: 12});
    const whole = p.cover(sheet);
    for (const [wide, alpha] of xy([34, 0.6, 11, 0.5, 2.6, 0.9])) {
      const inner = p.blur(whole, wide).data;
      p.paint({...whole, data: whole.data.map((part, i) => part * Math.max(0, 1 - inner[i]))}, light, {alpha});
    }
  });
  return {picture: p.part(side, 0, w, h)};
}

/** Still water with paper boats, each with a light. */
function lake(w = 720, h = 182) {
  const p = new Picture(w, h);
  const noise = noise2(8);
  ridge(p, down(0, h * 0.5, '#2c3a7a', '#1a2358'), {
    seed: 12,
    base: 0.42,
    height: 0.4,
    rough: 0.4,
    shadow: 0,
    trees: 30,
  });
  p.fill(rect(0, h * 0.4, w, h), down(h * 0.4, h, '#2f4486', '#0c1136'));
  p.each((x, y) => {
    const t = (y / h - 0.4) / 0.6;
    if (t < 0) return [0, 0, 0, 0];
    const road = Math.exp(-(((x - w / 2) / (70 + 190 * t)) ** 2));
    return [0.86, 0.92, 1, Math.max(0, noise(x / 60, y / 3.2, 2) - 0.5) * (0.3 + 2.6 * road)];
  });
  for (const [x, y, size, turn] of [
    [116, 112, 0.8, -0.04],
    [262, 92, 0.55, 0.05],
    [404, 124, 0.86, 0],
    [576, 98, 0.62, -0.05],
  ]) {
    const place = {x, y, scale: size, turn};
    p.fill(circle(0, 27, 38, 2.2) + circle(4, 34, 25, 1.8) + circle(-3, 41, 14, 1.5), '#ffc57a', {place, alpha: 0.55});
    lantern(p, x, y - 14 * size, 34 * size, {light: '#ffe0a0'}, turn);
    p.fill('M-46 -4L-12 6L0 -2L12 6L46 -4L28 22H-28Z', down(y - 8 * size, y + 22 * size, '#f4ecd8', '#8f9ac8'), {
      place,
      shadow: 5,
    });
    p.fill('M0 -2L12 6L46 -4L28 22H0Z', '#5a66a0', {place, alpha: 0.4});
  }
  return {picture: p};
}

/** A folded ribbon. tones: its light, middle and dark side, the back of the folds, and the lines along it. */
function ribbon([light, middle, dark, fold, line], w = 1140, h = 240) {
  const p = new Picture(w, h);
  const end = 148;
  const top = 22;
  const low = h - 62;
  const drop = 36;
  const mirrored = (path, paint, more) => {
    for (const [x, sx] of xy([0, 1, w, -1])) p.fill(path, paint, {...more, place: {x, sx, sy: 1}});
  };
  mirrored(
    `M16 ${top + drop}L${end + 62} ${top + drop - 6}V${low + drop}L16 ${low + drop + 8}L62 ${(top + low) / 2 + drop}Z`,
    down(top, low + drop, middle, dark),
    {shadow: 12},
  );
  mirrored(
    `M34 ${top + drop + 11}L${end + 62} ${top + drop + 5}V${top + drop + 8}L36 ${top + drop + 14}ZM36 ${
      low + drop - 7
    }L${end + 62} ${low + drop - 14}V${low + drop - 11}L34 ${low + drop - 4}Z`,
    line,
    {alpha: 0.7},
  );
  mirrored(`M${end} ${low - 2}H${end + 62}V${low + drop}Z`, fold);
  p.fill(
    rect(end, top, w - 2 * end, low - top, 3),
    {
      from: [end, 0],
      to: [w - end, 0],
      stops: [
        [0, dark],
        [0.1, middle],
        [0.5, light],
        [0.9, middle],
        [1, dark],
      ],
    },
    {shadow: 14},
  );
  p.fill(rect(end, top, w - 2 * end, low - top), down(top, low, '#ffffff1c', '#ffffff00'));
  p.fill(rect(end, top + 9, w - 2 * end, 4) + rect(end, low - 13, w - 2 * end, 4), line);
  p.fill(rect(end, top + 16, w - 2 * end, 1.6) + rect(end, low - 17.6, w - 2 * end, 1.6), line, {alpha: 0.5});
  mirrored(star(end + 50, (top + low) / 2, 26, 7, 4), line, {glow: 8});
  return {picture: p};
}

const RED = ['#ee4458', '#d02c4e', '#981c44', '#4a0828', '#ffd478'];

/** What says how to continue: dark red cloth with a golden hem. */
function sign(w = 160, h = 116) {
  const p = new Picture(w, h);
  const cloth = (by) => {
    const [l, t, r, b] = [8 + by, 6 + by, w - 8 - by, h - 14 - by];
    const n = 16;
    return `M${l + n} ${t}H${r - n}Q${r - n} ${t + n} ${r} ${t + n}V${b - n}Q${r - n} ${b - n} ${r - n} ${b}H${l + n}Q${l + n} ${b - n} ${l} ${b - n}V${t + n}Q${l + n} ${t + n} ${l + n} ${t}Z`;
  };
  p.fill(cloth(0), down(6, h - 14, '#ffe6a0', '#e0a04a', '#a85f2c'), {shadow: 9});
  p.fill(cloth(5), down(10, h - 18, '#a82a42', '#7a1c3a', '#581430'), {shadow: 3});
  p.fill(cloth(11) + cloth(13), '#ffd98a', {place: {holes: true}, alpha: 0.6});
  return {picture: p, border: [36, 34, 36, 42]};
}

/** A golden ticket with room for words. Its seal is on the red stub on the left. */
function ticket(w = 280, h = 116) {
  const p = new Picture(w, h);
  const low = h - 10;
  const stub = 116;
  const from = stub - 9;
  const to = stub + 9;
  const sheet = `M20 6H${from}C${from} 18 ${to} 18 ${to} 6H${w - 20}C${w - 20} 16 ${w - 16} 20 ${w - 6} 20V${
    low - 14
  }C${w - 16} ${low - 14} ${w - 20} ${low - 10} ${w - 20} ${low}H${to}C${to} ${low - 12} ${from} ${
    low - 12
  } ${from} ${low}H20C20 ${low - 10} 16 ${low - 14} 6 ${low - 14}V20C16 20 20 16 20 6Z`;
  p.fill(sheet, down(6, low, '#fffaf0', '#ffeec8', '#f0cf94'), {shadow: 8});
  const whole = p.cover(sheet);
  p.paint(within(p.cover(rect(0, 0, stub, h)), whole), down(6, low, '#7a62c8', '#50409a', '#33276e'));
  edge(p, whole, '#fffdf0', 2.4, [-0.3, -0.9], 0.9);
  const lines = (x, to) => rect(x, 17, to - x, 2.4) + rect(x, low - 13, to - x, 2.4);
  p.fill(lines(30, stub - 18) + lines(stub + 18, w - 28) + rect(w - 19, 30, 2.4, low - 54), '#d8953a');
  p.fill([22, 36, 50, 64, 78].map((y) => rect(stub - 1.4, y, 2.8, 8, 1.4)).join(''), '#33276e', {alpha: 0.7});
  return {picture: p, border: [stub + 18, 30, 30, 34]};
}
/** A seal of red wax, with a star. */
function seal(w = 96) {
  const p = new Picture(w, w);
  const c = w / 2;
  const wax = polygon(
    Array.from({length: 48}, (_, i) => {
      const a = (i * TAU) / 48;
      const r = 37 + 2.6 * Math.sin(a * 5 + 1) + 1.6 * Math.sin(a * 8);
      return [c + Math.cos(a) * r, c + Math.sin(a) * r];
    }),
  );
  p.fill(wax, down(8, w - 8, '#e8525a', '#8e1c36'), {shadow: 7});
  p.fill(circle(c, c, 27), down(c - 27, c + 27, '#96203a', '#d23c4c'));
  p.fill(star(c, c, 23, 10, 5), '#ffdc92', {shadow: 3});
  return {picture: p};
}

/** The experience of a class, as a bar with a bright end. */
function experience(w = 160, h = 68) {
  const p = new Picture(w, h);
  const low = h - 12;
  const tip = w - 30;
  const y = h / 2;
  p.fill(rect(10, 10, w - 38, low - 8, 16), '#5e2a24');
  p.fill(rect(13, 13, w - 44, low - 14, 14), down(13, low, '#ffe694', '#f4a03a', '#d8642c'));
  p.fill(rect(20, 17, w - 58, 7, 3.5), '#ffffff', {alpha: 0.45});
  p.fill(circle(tip, y, 29), {
    center: [tip, y],
    radius: 29,
    stops: [
      [0, '#ffffff'],
      [0.3, '#fff2b0e0'],
      [0.6, '#ffb84a70'],
      [1, '#ff9a3000'],
    ],
  });
  p.fill(star(tip, y, 28, 4, 4) + star(tip, y, 15, 4, 4, 0), '#ffffff');
  return {picture: p, border: [30, 30, 62, 30]};
}

/** A round window on a lighthouse by night. */
function night(p, x, y, r) {
  p.fill(circle(x, y, r), down(y - r, y + r, '#ffe6a0', '#c8863a'), {shadow: 9});
  const pane = p.cover(circle(x, y, r - 7));
  const place = {x, y};
  const onPane = (path, paint, more) => p.paint(within(p.cover(path, place), pane), paint, more);
  p.paint(pane, down(y - r, y + r, '#12123e', '#2c2260', '#6a3468', '#d8784e'));
  onPane(circle(0, -30, 70), {
    center: [x, y - 30],
    radius: 58,
    stops: [
      [0, '#ffe6a0'],
      [0.4, '#ffb04a90'],
      [1, '#ffb04a00'],
    ],
  });
  onPane('M0 -30L-90 -62V-10ZM0 -30L90 -58V-14Z', '#fff2b4', {alpha: 0.85});
  onPane(star(-34, -38, 5, 1.4, 4) + star(30, 8, 4, 1.2, 4) + star(-26, 6, 4, 1.2, 4), '#fffbe4');
  lighthouse(p, {isNight: true, isDay: false}, x, y + 40, 0.48);
  onPane('M-70 38C-40 26 40 26 70 38V80H-70Z', '#33205c');
}

/** Below the medal: its ribbon, and the place for the level. */
function ribbonOfMedal(p) {
  const red = down(280, 390, '#d84a54', '#8e1c36');
  for (const s of [-1, 1])
    p.fill(`M${s * 10} 0H${s * 52}L${s * 70} 128L${s * 42} 112L${s * 22} 134Z`, red, {
      place: {x: 142, y: 258},
      shadow: 6,
    });
  p.fill('M-84 -30H84L70 0L84 30H-84L-70 0Z', red, {place: {x: 142, y: 318}, shadow: 9});
  p.fill('M-70 -24H70V-21.500H-70ZM-70 21.500H70V24H-70Z', '#ffd98a', {place: {x: 142, y: 318}});
}

/**
 * The sheet that shows a class's experience. It hangs on two cords, with a ribbon for the medal, and a lighthouse where
 * the bar leads.
 */
function certificate(w = 880, h = 462) {
  const p = new Picture(w, h);
  const top = 80;
  const low = h - 26;
  const [left, right] = [16, w - 16];
  const next = random(8);
  for (const x of [200, w - 200]) {
    p.fill(stroke(xy([x, 0, x, top + 17]), 5), '#6a3a48', {shadow: 4});
    p.fill(stroke(xy([x - 1, 0, x - 1, top + 17]), 1.6), '#f0b890');
  }
  const side = (from, to) =>
    Array.from({length: 24}, (_, i) => [0, 1].map((k) => from[k] + ((to[k] - from[k]) * i) / 24 + (next() - 0.5) * 4));
  const corners = xy([left, top, right, top, right, low, left, low]);
  const sheet = polygon(corners.flatMap((from, i) => side(from, corners[(i + 1) % 4])));
  p.fill(
    sheet,
    {
      center: [w * 0.62, top + 120],
      radius: w * 0.62,
      stops: [
        [0, '#fffaea'],
        [0.5, '#ffefcd'],
        [1, '#eec592'],
      ],
    },
    {shadow: 20},
  );
  const whole = p.cover(sheet);
  const onIt = (path, paint, alpha) => p.paint(within(p.cover(path), whole), paint, {alpha});
  // the land, in the colours of the paper
  const hill = (base, high, turn, from) =>
    polygon([
      [left, h],
      ...Array.from({length: 61}, (_, i) => {
        const t = i / 60;
        return [
          left + (right - left) * t,
          base - high * Math.sin(t * 5.2 + turn) - high * 0.5 * Math.sin(t * 11 + turn),
        ];
      }),
      [right, h],
    ]);
  onIt(hill(344, 22, 0.4), '#e8b088', 0.4);
  onIt(hill(374, 18, 2.6), '#d8907a', 0.4);
  onIt(hill(416, 12, 4.4), '#c0706a', 0.5);
  edge(p, whole, '#ffffff', 3, [-0.3, -0.9], 0.9);
  const frame = (by) => rect(left + by, top + by, right - left - 2 * by, low - top - 2 * by, 5);
  p.fill(frame(12) + frame(15), '#c8863a', {place: {holes: true}});
  p.fill(frame(19) + frame(20.4), '#c8863a', {place: {holes: true}, alpha: 0.7});
  for (const x of [200, w - 200]) p.fill(ring(x, top + 17, 11, 5), '#f0c060', {place: {holes: true}, shadow: 3});
  // the place for the name
  const [dark, light] = [down(112, 224, '#5a4a9c', '#33286c'), '#ffd98a'];
  const name = {x: 546, y: 172};
  p.fill('M-282 -54H282L262 0L282 54H-282L-262 0Z', dark, {place: name, shadow: 10});
  p.fill('M-262 -46H262V-43.500H-262ZM-262 43.500H262V46H-262Z', light, {place: name});
  night(p, w - 112, 322, 66);
  ribbonOfMedal(p);
  return {picture: p};
}

/** The same paper for everything else that a battle has brought. */
function sheet(w = 128, h = 128) {
  const p = new Picture(w, h);
  const frame = (by) => rect(8 + by, 6 + by, w - 16 - 2 * by, h - 20 - 2 * by, 4);
  p.fill(frame(0), down(6, h - 14, '#fff6de', '#f4d6a6'), {shadow: 12});
  edge(p, p.cover(frame(0)), '#ffffff', 2.4, [-0.3, -0.9], 0.9);
  p.fill(frame(9) + frame(11.5), '#c8863a', {place: {holes: true}});
  return {picture: p, border: [34, 34, 34, 40]};
}

/** The same picture for the middle and for the sides. */
const both = (name, sprite) => ({[name]: sprite, [`${name}_sides`]: sprite});
const sprites = () => ({
  clouds_win: clouds(['#6a50d0', '#5a44c0', '#4836a6', '#36288a', '#261b6a', '#140e42']),
  clouds_calm: clouds(['#c9d8fb', '#8aa3dc', '#4c66ac', '#2c3d80', '#1b265c', '#0e1439']),
  ...both('cloud_bank', cloudBank()),
  ...both('lake', lake()),
  result_top_win: ribbon(RED),
  result_top_lose: ribbon(['#5470b4', '#374d90', '#1c2a60', '#0c1232', '#dfe8ff']),
  ticket: ticket(),
  seal: seal(),
  experience: experience(),
  certificate: certificate(),
  sheet: sheet(),
  sign: sign(),
  suds: suds(),
  victory_Eng: victory(),
  rank_up_Eng: rankUp(),
});
export const ATLASES = {
  'app/Atlas/Results': () => {
    const {picture, sprites: index} = atlasOf(sprites());
    return {png: picture.png(), index: {texture: 'Atlas/Results_image', scale: SCALE, sprites: index}};
  },
};
