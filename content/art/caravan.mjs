// The picture for downloads: a cart full of cards. The fox pulls it to the right, and the cat drives.
import {blend, circle, Picture, random, rect, star, stroke, xy} from '../lib/draw.mjs';

import {cat} from './companions.mjs';
import {COAT, CREAM, FUR, SOCK} from './counting_fox.mjs';
import {foxHeadAside} from './fox_aside.mjs';
import {puff} from './motifs_things.mjs';
import {edge, lay} from './paper.mjs';
import {lantern, PALETTES} from './scenery.mjs';
import {artOf, stampCard} from './shown_cards.mjs';
import {byLamp, cutter, flat} from './wanderers.mjs';

const WOOD = '#a8653c';
const LIGHT_WOOD = '#c98a4c';
const LEATHER = '#7a3f30';
/** Lantern light on everything near [x, y]. */
function warm(picture, [x, y], reach) {
  const {width, height, data} = picture;
  const all = {x: 0, y: 0, width, height, data: data.filter((_, i) => i % 4 === 3)};
  picture.paint(all, {
    center: [x, y],
    radius: reach,
    stops: [
      [0, '#ffb43c58'],
      [0.5, '#ff9a3430'],
      [1, '#ff8a3000'],
    ],
  });
  edge(picture, all, '#ffe08a', 5, [0.85, -0.4], 0.8);
  return picture;
}
const soft = (p, path, tone, radius, alpha) =>
  p.paint(p.blur(p.cover(path, undefined, 2 * radius), radius), tone, {alpha});

/** A card of the game in a golden frame, h high. */
function framed(p, [x, y, turn], h, name) {
  const w = h * 0.75;
  const place = {x, y, turn, scale: 1};
  const box = (by) => rect(-w / 2 - by, -h / 2 - by, w + 2 * by, h + 2 * by, 4);
  p.fill(box(6), '#6b3a2a', {place, shadow: 10}).fill(box(4.5), '#f2c878', {place}).fill(box(1.5), '#8a5230', {place});
  stampCard(p, artOf(name), {...place, scale: h / 512, shadow: 0});
}

/** The fox, who pulls in a harness. He is about 170 high and 250 long, and his neck is at [72, -104]. */
function pullingFox(cut) {
  cut('M-44 -78C-60 -50 -78 -38 -98 -22L-116 -9L-104 6L-78 -4C-52 -16 -22 -26 -8 -54Z', blend(FUR, SOCK, 0.4), {
    shadow: 4,
  });
  cut('M-98 -22L-116 -9L-104 6L-78 -4Z', SOCK, flat);
  cut('M46 -62C70 -52 92 -46 112 -48L132 -40L126 -24L104 -28C76 -28 48 -36 32 -48Z', blend(FUR, SOCK, 0.4), {
    shadow: 4,
  });
  cut('M112 -48L132 -40L126 -24L104 -28Z', SOCK, flat);
  cut(
    'M-50 -98C-82 -88 -108 -90 -128 -108C-138 -117 -152 -120 -168 -114C-160 -76 -124 -42 -82 -52C-66 -56 -52 -64 -44 -76Z',
    FUR,
  );
  cut('M-128 -108C-138 -117 -152 -120 -168 -114C-164 -94 -152 -77 -136 -64L-132 -80L-117 -74L-119 -98Z', CREAM, {
    shadow: 2,
  });
  cut(
    'M-66 -80C-68 -110 -36 -118 -6 -111C18 -114 46 -128 74 -124C94 -116 92 -78 70 -58C46 -42 20 -48 -4 -46C-38 -36 -64 -50 -66 -80Z',
    FUR,
    {shadow: 9},
  );
  cut('M-16 -111C16 -113 46 -128 74 -124L66 -55C44 -44 14 -45 -8 -46C-20 -66 -22 -92 -16 -111Z', COAT, {shadow: 4});
  cut('M84 -116C96 -96 88 -68 66 -54C50 -46 30 -46 16 -46C34 -56 42 -66 46 -78L54 -74L58 -88L68 -84Z', CREAM, {
    shadow: 2,
  });
  cut(
    'M-68 -84C-80 -54 -64 -36 -40 -30C-44 -18 -54 -8 -62 0L-46 8H-26L-30 0C-20 -10 -10 -22 -4 -36C6 -66 -12 -102 -42 -100C-54 -100 -64 -94 -68 -84Z',
    blend(FUR, SOCK, 0.1),
    {shadow: 5},
  );
  cut('M-54 -8L-62 0L-46 8H-26L-30 0L-36 -10Z', SOCK, flat);
  cut(
    'M34 -74C32 -54 40 -38 46 -26C42 -16 34 -8 26 0L36 8H56L54 0C64 -12 70 -22 68 -32C66 -48 66 -62 64 -74Z',
    blend(FUR, SOCK, 0.1),
    {shadow: 5},
  );
  cut('M34 -8L26 0L36 8H56L54 0L50 -10Z', SOCK, flat);
  // the harness
  cut('M42 -124L58 -126C46 -100 46 -72 58 -48L44 -46C32 -72 32 -100 42 -124Z', LEATHER, {shadow: 4});
  for (const y of [-108, -88, -68]) cut(circle(41 + Math.abs(y + 88) * 0.12, y, 5.4), '#f6c453', {shadow: 2});
  foxHeadAside(cut.in({at: [78, -140], size: 0.3}), 'laughs');
}

function wheel(p, x, y, r, turn) {
  const place = {x, y, holes: true, scale: r / 37};
  p.fill(circle(0, 0, 37) + circle(0, 0, 27), '#7a4630', {place, shadow: 8});
  p.fill(circle(0, 0, 35) + circle(0, 0, 31), '#f0c070', {place, alpha: 0.8});
  for (let i = 0; i < 4; i++)
    p.fill(rect(-29, -2.6, 58, 5.2, 2), '#b87446', {place: {x, y, scale: r / 37, turn: (i * Math.PI) / 4 + turn}});
  p.fill(circle(0, 0, 9), '#f6c453', {place: {x, y, scale: r / 37}, shadow: 4});
}

/** Some are the load, the wind has blown others away. */
function cards(p) {
  framed(p, [112, 132, -0.5], 74, 'embermoth');
  framed(p, [46, 216, 0.35], 74, 'sovereign');
  // the load leans back
  framed(p, [230, 160, -0.26], 130, 'whale');
  framed(p, [322, 148, -0.08], 130, 'professor');
  framed(p, [186, 238, -0.36], 112, 'golem');
  framed(p, [268, 234, -0.2], 118, 'fox');
  framed(p, [350, 236, -0.06], 104, 'sprite');
}

/** Torn from cream paper. */
function dust(p, ground) {
  for (const [cx, r] of xy([168, 22, 122, 17, 84, 12, 56, 8, 592, 13, 566, 9])) {
    p.fill(puff(cx, ground + 2 - r * 0.3, r), '#fffaf0', {shadow: 5});
    p.fill(puff(cx + 1, ground + 4 - r * 0.3, r * 0.86), {
      from: [0, ground - 30],
      to: [0, ground + 10],
      stops: [
        [0, '#fbe6c4'],
        [1, '#d8b48c'],
      ],
    });
  }
}

function caravan(w = 920, h = 400) {
  const p = new Picture(w, h);
  const next = random(12);
  const ground = h - 24;
  const x = 330;
  const lamp = {x: 520, y: 150};
  const cart = {x, y: ground, scale: 1.12};
  const foxAt = {x: 726, y: ground - 4, scale: 1.16};
  const cut = cutter(p, cart, {lamp: [170, -200], reach: 460});
  /** A shaft on each side of the fox, from the cart to the harness. */
  const shaft = (dy) =>
    cut(
      stroke(
        xy([134, -50, 200, -52, 270, -58, 340, -70, 410, -84]).map(([sx, sy]) => [sx, sy + dy]),
        7.5,
      ),
      LIGHT_WOOD,
      {shadow: 5, rim: 2},
    );
  p.fill(circle(lamp.x, lamp.y + 30, 170), {
    center: [lamp.x, lamp.y + 30],
    radius: 170,
    stops: [
      [0, '#ffb04ab0'],
      [0.5, '#ff9a4a48'],
      [1, '#ff8a3a00'],
    ],
  });
  soft(p, circle(x, ground + 5, 170, 7), '#120a2a', 7, 0.8);
  soft(p, circle(foxAt.x - 10, ground + 5, 130, 7), '#120a2a', 7, 0.8);
  cards(p);
  const load = new Picture(w, h);
  const put = cutter(load, cart, {lamp: [170, -200], reach: 460});
  cat(load, {x: 402, y: ground - 90, scale: 0.88}, [110, -130]);
  // the cart
  put('M-146 -86H148V-73H-146Z', LIGHT_WOOD, {shadow: 8});
  put('M-138 -73H140L126 -34H-124Z', WOOD, {shadow: 8});
  put('M-134 -56H134L133 -53H-133ZM-60 -73H-55L-52 -34H-57ZM62 -73H57L54 -34H59Z', '#5a3030', {...flat, alpha: 0.6});
  lay(p, warm(load, [lamp.x + 14, lamp.y + 26], 330));
  shaft(-16);
  (wheel(p, x - 92, ground - 42, 46, 0.3), wheel(p, x + 92, ground - 42, 46, 0.7));
  // the swinging lantern
  cut(stroke(xy([136, -78, 142, -170, 152, -210, 168, -222, 176, -214]), 6), '#8a5230', {rim: 2});
  lantern(p, lamp.x + 14, lamp.y + 26, 78, PALETTES.ember, -0.3);
  byLamp(p, foxAt, [-200, -190], pullingFox);
  shaft(0);
  cut(circle(410, -84, 8), '#f6c453', {shadow: 4, rim: 2});
  dust(p, ground);
  p.fill(
    Array.from({length: 12}, () => star(40 + next() * 240, ground - 16 - next() * 60, 2 + next() * 4, 1, 4)).join(''),
    '#ffe2ae',
    {alpha: 0.8},
  );
  return p;
}

export const PICTURES = {'app/Images/Dialogs/caravan.png': () => caravan()};
