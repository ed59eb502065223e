// Figures cut from paper, drawn around (0, 0) in a box about 200 high. A card's picture names them by words,
// such as "person hood lantern": what it is, then what it wears and carries.
import { blend, circle, polygon, random, rect, ring, star, stroke } from '../lib/draw.mjs';
import { SEA } from './motifs_sea.mjs';

/** Draws layers [shape, colour, options]; a colour is a palette's name for it or a colour of its own. */
function layers(picture, place, tones, list) {
  for (const [shape, tone, { shadow = 7, ...more } = {}] of list) {
    const base = tones[tone] ?? tone;
    const lit = more.glow ? base : { from: [place.x, place.y - 110 * place.scale], to: [place.x, place.y + 110 * place.scale], stops: [[0, blend(base, '#ffffff', 0.16)], [1, blend(base, '#000000', 0.22)]] };
    picture.fill(shape, lit, { place: { ...place, ...more.place }, shadow: shadow * place.scale, ...more, ...(more.place && { place: { ...place, ...more.place } }) });
  }
}
const glow = (size = 16) => ({ glow: size, glowColor: '#ffb347', shadow: 0 });
const holes = { place: { holes: true } };

// What a person wears on the head, behind it and before it.
const HEADS = {
  hood: [['M-27 -52C-30 -86 -12 -98 2 -98C18 -98 30 -84 27 -52C16 -40 -16 -40 -27 -52Z', 'middle'], ['M-14 -52C-16 -74 -6 -80 1 -80C9 -80 17 -74 15 -52C8 -45 -8 -45 -14 -52Z', 'dark', { shadow: 0 }], [circle(1, -62, 10.5, 12.5), 'skin', { shadow: 2 }]],
  hat: [[circle(0, -62, 15, 17), 'skin'], ['M-44 -68C-20 -78 20 -78 46 -66C20 -62 -20 -62 -44 -68Z', 'middle'], ['M-21 -71C-14 -104 6 -122 26 -124C16 -112 18 -90 22 -70C8 -75 -8 -75 -21 -71Z', 'middle'], ['M-20 -74C-6 -79 8 -79 21 -74L22 -69C8 -74 -8 -74 -21 -69Z', 'accent', { shadow: 0 }]],
  cap: [[circle(0, -62, 15, 17), 'skin'], ['M-18 -64C-20 -88 20 -88 18 -64C8 -70 -8 -70 -18 -64Z', 'accent'], [circle(0, -84, 4), 'light', { shadow: 2 }]],
  helm: [[circle(0, -62, 16, 18), 'light'], ['M-18 -62C-20 -90 20 -90 18 -62L5 -62V-42H-5V-62Z', 'middle'], ['M-2 -92C4 -110 24 -108 34 -92C22 -98 12 -92 4 -84Z', 'accent']],
  crest: [['M-4 -84C-34 -112 -46 -84 -42 -58C-36 -74 -22 -82 -4 -80Z', 'accent'], [circle(0, -62, 15, 17), 'skin'], ['M-18 -58C-20 -90 20 -90 18 -58L12 -66H-12Z', 'light'], ['M-3 -100H3V-78H-3Z', 'light']],
  hair: [['M-20 -66C-24 -90 22 -92 21 -64C26 -40 20 -22 12 -14C10 -30 -12 -30 -14 -12C-24 -26 -24 -44 -20 -66Z', 'accent'], [circle(0, -62, 13.5, 16), 'skin'], ['M-15 -62C-12 -82 12 -84 15 -62C6 -74 -4 -74 -15 -62Z', 'accent', { shadow: 2 }]],
  crown: [['M-19 -64C-22 -88 20 -90 20 -64C26 -38 20 -20 14 -10H-14C-22 -24 -24 -42 -19 -64Z', 'middle'], [circle(0, -61, 13.5, 16), 'skin'], ['M-17 -74L-19 -98L-9 -86L0 -104L9 -86L19 -98L17 -74Z', '#ffd66b'], [circle(0, -82, 3), 'accent', { shadow: 0 }]],
  veil: [['M-22 -68C-22 -96 22 -96 22 -68C34 -30 36 6 40 40H-40C-36 6 -34 -30 -22 -68Z', 'light'], [circle(0, -62, 13, 15.5), 'skin'], ['M-15 -68C-10 -80 10 -80 15 -68L14 -74C8 -86 -8 -86 -14 -74Z', 'accent', { shadow: 0 }]],
  wings: [['M-12 -20C-50 -90 -96 -104 -116 -88C-104 -78 -110 -64 -98 -60C-104 -46 -90 -40 -80 -38C-82 -24 -60 -14 -12 0Z', 'light'], ['M12 -20C50 -90 96 -104 116 -88C104 -78 110 -64 98 -60C104 -46 90 -40 80 -38C82 -24 60 -14 12 0Z', 'light'], [ring(0, -92, 22, 18), '#ffe08a', { ...glow(14) }], ['M-19 -64C-22 -86 20 -88 20 -64C24 -40 18 -24 12 -16H-12C-20 -26 -22 -44 -19 -64Z', 'accent'], [circle(0, -61, 13, 15.5), 'skin']],
};
const LANTERN = [['M-12 -16H12L15 2L12 20H-12L-15 2Z', '#ffd27a', glow(20)], ['M-14 -19H14V-14H-14ZM-12 18H12V23H-12ZM-2 -28H2V-18H-2Z', '#4a2a24', { shadow: 2 }]];
// What a person holds, around the hand.
const HELD = {
  lantern: [[stroke([[0, -46], [0, -28]], 2), '#4a2a24'], ...LANTERN],
  sword: [['M-3.5 10L-4.5 -82L0 -96L4.5 -82L3.5 10Z', 'light'], ['M-16 8H16V14H-16ZM-3 14H3V32H-3Z', 'accent'], [circle(0, 35, 5), 'accent']],
  spear: [['M-2.5 90V-96H2.5V90Z', 'middle'], ['M0 -128L9 -104L0 -92L-9 -104Z', 'light'], ['M2 -92L34 -84L2 -72Z', 'accent']],
  staff: [['M-3 90L-2 -74H3L4 90Z', 'middle'], [ring(0, -90, 19, 13), 'middle'], [star(0, -90, 13, 5, 4), 'accent', glow(14)]],
  banner: [['M-2.5 90V-120H2.5V90Z', 'middle'], ['M3 -118H58L46 -94L58 -68H3Z', 'accent'], [star(26, -93, 13, 5, 5), 'light', { shadow: 0 }], [circle(0, -122, 5), '#ffd66b']],
  shield: [['M-26 -30C-10 -26 10 -26 26 -30C28 8 18 32 0 44C-18 32 -28 8 -26 -30Z', 'light'], ['M-20 -23C-8 -20 8 -20 20 -23C21 6 14 26 0 36C-14 26 -21 6 -20 -23Z', 'accent', { shadow: 0 }], [star(0, 3, 13, 5, 4), 'light', { shadow: 0 }]],
  book: [['M-24 -18L0 -12L24 -18V16L0 22L-24 16Z', 'accent'], ['M-21 -21L0 -15L21 -21V11L0 17L-21 11Z', '#fff6e0'], ['M-1 -15H1V17H-1Z', 'middle', { shadow: 0 }], [star(0, -34, 8, 2, 4), 'light', glow(10)]],
  scroll: [['M-22 -12H22V18H-22Z', '#fff0d0'], ['M-26 -17H26V-9H-26ZM-26 15H26V23H-26Z', 'accent'], ['M-16 -3H14V-1H-16ZM-16 4H8V6H-16Z', 'middle', { shadow: 0 }]],
  candle: [['M-6 -10H6V24H-6Z', '#fff6e0'], ['M0 -32C6 -22 7 -18 6 -14C5 -10 -5 -10 -6 -14C-7 -18 -5 -22 0 -32Z', '#ffc04d', glow(22)]],
  bell: [['M0 -26C14 -26 17 -6 24 14H-24C-17 -6 -14 -26 0 -26Z', '#f2c45c'], [circle(0, 17, 6), '#b9822e'], [rect(-2, -36, 4, 12), 'middle']],
  pot: [['M-28 -8H28C28 20 18 28 0 28C-18 28 -28 20 -28 -8Z', 'dark'], ['M-32 -14H32V-6H-32Z', 'middle'], ['M-10 -22C-16 -34 -4 -38 -10 -50M8 -22C2 -34 14 -38 8 -50', 'light', { shadow: 0 }], [stroke([[-10, -22], [-14, -34], [-7, -48]], 3) + stroke([[9, -22], [5, -36], [12, -50]], 3), 'light', { shadow: 0 }]],
  drum: [['M-26 -14H26V22H-26Z', 'accent'], [circle(0, -14, 26, 8), '#fff0d0'], [stroke([[-26, -10], [-13, 20], [0, -8], [13, 20], [26, -10]], 2), 'light', { shadow: 0 }], [stroke([[-30, -46], [-6, -16]], 4) + stroke([[28, -48], [8, -16]], 4), 'middle']],
  hammer: [['M-3 60V-52H3V60Z', 'middle'], ['M-22 -70H22V-46H-22Z', 'light'], ['M-25 -73H-18V-43H-25ZM18 -73H25V-43H18Z', 'accent', { shadow: 0 }]],
};
HELD.blades = [['M-3 10L-22 -68L-14 -76L4 6Z', 'light'], ['M-10 8L10 2V10L-8 16Z', 'accent']];

function person(words) {
  const [head, held] = [words.find((w) => HEADS[w]) ?? 'hair', words.find((w) => HELD[w])];
  const hand = [44, -6];
  const item = HELD[held]?.map(([shape, tone, more = {}]) => [shape, tone, { ...more, offset: hand }]) ?? [];
  const second = held === 'blades' ? HELD.blades.map(([s, t, m = {}]) => [s, t, { ...m, offset: [-44, -6], mirror: true }]) : [];
  const behind = ['wings', 'veil'].includes(head) ? HEADS[head].slice(0, head === 'wings' ? 2 : 1) : [];
  return [
    ...behind,
    ['M-20 -44C-44 -30 -54 40 -60 108H60C54 40 44 -30 20 -44C8 -38 -8 -38 -20 -44Z', 'dark'],
    ['M-16 -44C-30 -20 -30 50 -32 108H32C30 50 30 -20 16 -44C6 -36 -6 -36 -16 -44Z', 'middle'],
    ['M-5 -38L5 -38L8 108H-8Z', 'light', { shadow: 2 }],
    ['M-30 26C-10 32 10 32 30 26V35C10 41 -10 41 -30 35Z', 'accent', { shadow: 2 }],
    ...HEADS[head].slice(behind.length),
    ...second,
    ...item,
    ['M16 -40C36 -36 50 -18 52 -2L38 4C34 -8 26 -14 12 -16Z', 'dark'],
    [circle(45, 0, 7), 'skin', { shadow: 2 }],
    ...(second.length ? [['M-16 -40C-36 -36 -50 -18 -52 -2L-38 4C-34 -8 -26 -14 -12 -16Z', 'dark'], [circle(-45, 0, 7), 'skin', { shadow: 2 }]] : []),
  ];
}

const eye = (x, y, r = 3.4, color = '#fff3b0') => [circle(x, y, r), color, glow(5)];
const rays = (n, r1, r2, width = 0.12) => Array.from({ length: n }, (_, i) => {
  const a = (i / n) * Math.PI * 2;
  return polygon([[Math.cos(a - width) * r1, Math.sin(a - width) * r1], [Math.cos(a) * r2, Math.sin(a) * r2], [Math.cos(a + width) * r1, Math.sin(a + width) * r1]]);
}).join('');

const MOTIFS = {
  ...SEA,
  person,
  wolf: () => [
    ['M-84 96C-92 40 -70 10 -34 2C-20 -6 -14 -20 -16 -44L-8 -74L8 -52C20 -54 30 -50 36 -42L70 -26C74 -18 66 -10 52 -10C46 4 40 18 42 44L48 96H24L16 52C0 58 -20 58 -36 52L-44 96Z', 'middle'],
    ['M-84 96C-112 80 -112 40 -96 24C-92 50 -84 60 -66 66Z', 'middle'], ['M-8 -74L8 -52L-4 -46Z', 'dark', { shadow: 2 }], ['M14 -8C24 0 30 24 28 48C18 40 8 20 14 -8Z', 'light', { shadow: 3 }], [circle(68, -21, 4), 'dark', { shadow: 0 }], eye(28, -36),
  ],
  fox: () => [
    ['M-30 60C-96 70 -128 20 -104 -30C-96 6 -70 14 -30 24Z', 'accent'], ['M-104 -30C-112 -10 -110 4 -104 14C-96 2 -96 -14 -104 -30Z', 'light', { shadow: 2 }],
    ['M-60 60C-40 16 0 0 26 -6L24 -40L46 -24L70 -38L66 -8L86 14C74 26 52 26 40 24C36 44 58 66 84 76L78 88C44 84 20 66 10 54C-8 66 -40 80 -74 84L-78 74C-66 72 -62 66 -60 60Z', 'accent'], ['M48 10C62 8 74 12 86 14C74 26 52 26 40 24Z', 'light', { shadow: 2 }], eye(60, 4),
  ],
  bear: () => [
    ['M-70 100C-84 20 -60 -36 -28 -44C-34 -66 -16 -78 -6 -62C4 -66 14 -66 22 -62C32 -78 50 -64 42 -44C74 -30 88 24 74 100Z', 'middle'], ['M-24 100C-34 50 -22 24 6 22C34 24 46 50 36 100Z', 'light', { shadow: 4 }], [circle(8, -26, 19, 14), 'light', { shadow: 3 }], [circle(8, -32, 7, 5), 'dark', { shadow: 0 }], eye(-10, -44), eye(26, -44),
  ],
  boar: () => [
    ['M-92 64C-98 10 -60 -32 -10 -34C30 -36 60 -16 92 22C98 34 90 44 76 42C64 54 50 58 40 58L44 96H24L14 64C-10 70 -36 68 -50 62L-56 96H-76L-72 66Z', 'middle'], ['M-60 -14C-50 -50 -44 -34 -36 -54C-28 -34 -20 -56 -10 -34C-26 -30 -44 -24 -60 -14Z', 'dark'], ['M66 40C74 28 74 16 64 8C78 10 88 26 78 42Z', 'light', { shadow: 2 }], ['M24 -32L34 -54L46 -24Z', 'dark', { shadow: 2 }], eye(54, 4, 3.4, '#ff8a5c'),
  ],
  cat: () => [
    ['M-50 90C-110 92 -112 30 -84 6C-90 40 -76 62 -40 64Z', 'dark'], ['M-54 96C-62 40 -34 8 -12 -2C-22 -20 -20 -44 -20 -62L-2 -46C6 -48 18 -48 26 -46L44 -62C44 -44 46 -20 34 -2C52 14 58 60 52 96Z', 'dark'], ['M-4 26C6 20 18 20 28 26L22 96H2Z', 'middle', { shadow: 3 }], eye(2, -26, 5, 'accent'), eye(24, -26, 5, 'accent'), [circle(13, -14, 3), 'light', { shadow: 0 }],
  ],
  heron: () => [
    ['M-10 100L-6 30H-1L2 100ZM16 100L8 34L13 32L24 100Z', '#d98a4a'], ['M-86 30C-60 -16 -10 -24 18 -14C14 -44 6 -66 22 -86C34 -98 48 -92 54 -84L96 -78L54 -72C44 -66 36 -58 40 -40C46 0 26 40 -14 44C-42 46 -66 42 -86 30Z', 'light'], ['M-86 30C-56 8 -24 2 6 8C-12 28 -50 38 -86 30Z', 'middle', { shadow: 3 }], ['M24 -88C4 -100 -14 -96 -26 -86C-10 -88 6 -84 20 -76Z', 'dark'], eye(42, -82, 3, '#3a2a20'),
  ],
  horse: () => [
    ['M-96 100L-82 50C-92 10 -60 -4 -20 -2C0 -4 10 -14 18 -36L14 -58L28 -48C50 -46 70 -26 86 -8C84 2 76 8 66 4L50 -4C46 20 38 34 34 46L62 78L52 88L16 54C-10 60 -34 56 -48 52L-70 100Z', 'middle'], ['M18 -36C0 -40 -4 -10 -26 -2C-10 -6 14 -2 22 -18Z', 'accent', { shadow: 2 }], ['M-82 50C-112 50 -116 80 -104 100C-104 80 -94 70 -80 66Z', 'accent'],
    ['M-34 0C-34 -40 -26 -62 -10 -66C6 -62 10 -40 8 0Z', 'accent'], [circle(-10, -76, 14, 15), 'light'], ['M-25 -76C-26 -98 6 -98 5 -76L-4 -78V-66H-12V-78Z', 'middle'], [stroke([[-70, 10], [104, -72]], 4), 'light'], ['M100 -78L124 -82L106 -64Z', 'light'], eye(60, -20),
  ],
  moth: () => [
    ['M0 -6C-30 -80 -100 -84 -104 -46C-106 -14 -60 0 -6 6ZM0 -6C30 -80 100 -84 104 -46C106 -14 60 0 6 6Z', 'accent'], ['M-4 6C-50 4 -84 30 -70 60C-56 84 -16 56 -2 20ZM4 6C50 4 84 30 70 60C56 84 16 56 2 20Z', 'middle'], [circle(-66, -42, 15) + circle(66, -42, 15), 'light', glow(14)], [circle(-66, -42, 7) + circle(66, -42, 7), 'dark', { shadow: 0 }], [circle(0, 10, 8, 32), 'light'], [stroke([[-3, -20], [-14, -42], [-30, -52]], 2.4) + stroke([[3, -20], [14, -42], [30, -52]], 2.4), 'light'],
  ],
  whale: () => [
    ['M-112 -6C-90 -56 -10 -66 40 -44C74 -30 88 -8 104 -14C112 -34 126 -38 136 -34C128 -22 128 -14 134 -2C120 4 106 4 98 -2C72 32 10 52 -44 44C-88 38 -116 20 -112 -6Z', 'middle'], ['M-110 4C-70 22 -10 22 40 6C10 40 -30 48 -50 44C-86 38 -108 24 -110 4Z', 'light'], ['M-10 30C-4 54 -24 74 -40 78C-38 58 -40 44 -34 34Z', 'dark'], eye(-82, -12), [star(-30, -34, 8, 2, 4) + star(12, -38, 5, 1.4, 4) + star(44, -22, 6, 1.6, 4) + star(-58, -40, 4, 1, 4), 'light', glow(10)],
  ],
  sprite: () => [
    ['M0 -76C36 -30 48 10 34 46C22 72 -22 72 -34 46C-48 10 -34 -22 -12 -38C-6 -50 -6 -62 0 -76Z', '#ffb84d', glow(50)], ['M2 -30C20 -4 28 18 20 42C12 56 -12 56 -20 42C-28 18 -14 2 2 -30Z', '#fff3c4', glow(16)], [circle(-9, 18, 4, 6) + circle(9, 18, 4, 6), 'dark', { shadow: 0 }],
    ...HELD.lantern.map(([s, t, m = {}]) => [s, t, { ...m, offset: [56, 50] }]),
  ],
  golem: (words) => {
    const [body, face] = words.includes('paper') ? ['#f4ead4', 'accent'] : words.includes('crystal') ? ['#9fdcf0', 'light'] : ['middle', 'accent'];
    return [
      ['M-86 -20L-52 -38L-44 10L-56 62L-88 58Z', body], ['M86 -20L52 -38L44 10L56 62L88 58Z', body], ['M-46 40L-8 40L-12 104L-54 104ZM46 40L8 40L12 104L54 104Z', body], ['M-58 -42L-20 -56H20L58 -42L46 48H-46Z', body], ['M-26 -92L22 -96L30 -52L-24 -48Z', body],
      [polygon([[-58, -42], [-20, -56], [-6, -4], [-46, 48]]), blend('#ffffff', '#ffffff', 0), { alpha: 0.16, shadow: 0 }],
      ...(words.includes('lantern') ? LANTERN.map(([s, t, m = {}]) => [s, t, { ...m, offset: [0, -4] }]) : [[star(0, -6, 17, 6, 4), face, glow(16)]]), eye(-10, -74, 4, face), eye(12, -75, 4, face),
    ];
  },
  book: (words) => [
    [rays(12, 30, 130, 0.08), 'light', { alpha: 0.35, shadow: 0 }], ['M-92 -30L0 -10L92 -30V60L0 82L-92 60Z', 'accent'], ['M-84 -38C-54 -46 -20 -38 0 -20C20 -38 54 -46 84 -38V48C54 42 20 50 0 66C-20 50 -54 42 -84 48Z', '#fff6e0'], ['M-1.5 -20H1.5V66H-1.5Z', 'middle', { shadow: 0 }],
    ...(words.includes('open') ? [] : [[Array.from({ length: 5 }, (_, i) => rect(-70, -22 + i * 13, 50 - (i % 2) * 12, 3) + rect(20, -22 + i * 13, 50 - (i % 3) * 10, 3)).join(''), 'middle', { shadow: 0, alpha: 0.6 }]]), [star(0, -74, 20, 5, 4), 'light', glow(30)],
  ],
  papers: () => [[-70, -30, 0.3], [64, -44, -0.4], [-46, 44, -0.2], [50, 40, 0.5], [0, -4, 0.05]].flatMap(([x, y, turn], i) => [['M-34 14L0 -30L34 14L0 2Z', '#fff6e0', { offset: [x, y], turn }], ['M0 -30L34 14L0 2Z', i % 2 ? 'accent' : 'light', { offset: [x, y], turn, shadow: 0, alpha: 0.6 }]]),
  scroll: () => [['M-60 -60H60V60H-60Z', '#fff0d0'], ['M-70 -72H70V-54H-70ZM-70 54H70V72H-70Z', 'accent'], [stroke([[-40, 30], [-16, 4], [10, 16], [38, -30]], 3.5), '#b0503c', { shadow: 0 }], [star(38, -32, 11, 4, 5), '#b0503c', { shadow: 0 }]],
  lantern: (words) => {
    const k = words.includes('tall') ? 1.25 : 1;
    return [[circle(0, 0, 100 * k), '#ffb347', { alpha: 0.16, shadow: 0 }], [`M${-42 * k} ${-52 * k}H${42 * k}L${54 * k} 0L${42 * k} ${52 * k}H${-42 * k}L${-54 * k} 0Z`, '#ffd27a', glow(60)], [`M0 ${-26 * k}C${20 * k} 0 ${22 * k} ${14 * k} ${14 * k} ${28 * k}C${6 * k} ${38 * k} ${-6 * k} ${38 * k} ${-14 * k} ${28 * k}C${-22 * k} ${14 * k} ${-12 * k} 0 0 ${-26 * k}Z`, '#fffbe6', glow(14)], [`M${-50 * k} ${-62 * k}H${50 * k}V${-50 * k}H${-50 * k}ZM${-46 * k} ${50 * k}H${46 * k}V${62 * k}H${-46 * k}ZM-4 ${-92 * k}H4V${-60 * k}H-4ZM${-20 * k} ${-52 * k}H${-16 * k}L${-22 * k} 0L${-16 * k} ${52 * k}H${-20 * k}L${-26 * k} 0ZM${20 * k} ${-52 * k}H${16 * k}L${22 * k} 0L${16 * k} ${52 * k}H${20 * k}L${26 * k} 0Z`, 'dark']];
  },
  banner: (words) => [
    ['M-58 110V-110H-50V110Z', 'middle'], [circle(-54, -114, 8), '#ffd66b'], ['M-50 -104C-20 -116 20 -92 76 -104C66 -76 66 -60 80 -30C30 -18 -10 -44 -50 -30Z', 'accent'], [star(8, -68, 23, 9, 5), 'light', { shadow: 2 }],
    ...(words.includes('tall') ? [['M-110 112C-60 84 40 84 110 112Z', 'dark']] : [['M-90 112C-86 80 -74 70 -66 92C-60 66 -46 66 -42 92C-34 70 -22 72 -18 112ZM6 112C10 84 22 74 30 94C36 70 50 70 54 94C62 76 74 78 78 112Z', 'dark']]),
  ],
  sword: () => [['M-7 40L-9 -84L0 -110L9 -84L7 40Z', 'light', { turn: 0.6 }], ['M-34 36H34V47H-34ZM-6 47H6V84H-6Z', 'accent', { turn: 0.6 }], [circle(0, 90, 9), '#ffd66b', { turn: 0.6 }], [stroke([[-96, 0], [-30, 22], [20, 14], [100, 44]], 7), 'middle']],
  swords: () => [0.7, -0.7].flatMap((turn) => [['M-7 40L-9 -92L0 -116L9 -92L7 40Z', 'light', { turn }], ['M-30 36H30V47H-30ZM-6 47H6V82H-6Z', 'accent', { turn }]]),
  dagger: () => [['M-9 10L-11 -62L0 -92L11 -62L9 10Z', 'light', { turn: 0.5 }], ['M-30 8H30V18H-30ZM-7 18H7V62H-7Z', 'accent', { turn: 0.5 }], [star(62, -58, 20, 4, 4), 'light', glow(20)]],
  rune: (words) => [
    [ring(0, 0, 92, 84) + ring(0, 0, 66, 62), 'accent', glow(24)], [stroke([[-24, 44], [-24, -44], [22, -14], [-24, 12], [28, 44]], 8), 'light', glow(26)],
    [Array.from({ length: 8 }, (_, i) => star(Math.cos(i * 0.785) * 75, Math.sin(i * 0.785) * 75, 7, 2.4, 4)).join(''), 'light', { shadow: 0 }], ...(words.includes('storm') ? [[rays(9, 94, 150, 0.06), 'accent', glow(16)]] : []),
  ],
  candle: (words) => (words.includes('out')
    ? [['M-20 -6H20V92H-20Z', '#fff0d8'], [stroke([[0, -6], [2, -22]], 4), 'dark'], [stroke([[2, -28], [-14, -50], [10, -70], [-8, -92], [8, -112]], 5), 'light', { alpha: 0.6 }]]
    : [['M-20 -6H20V92H-20Z', '#fff0d8'], HELD.candle[1]]),
  wheel: () => [[ring(0, -10, 78, 62), 'accent'], [Array.from({ length: 4 }, (_, i) => stroke([[Math.cos(i * 0.785) * 70, -10 + Math.sin(i * 0.785) * 70], [-Math.cos(i * 0.785) * 70, -10 - Math.sin(i * 0.785) * 70]], 6)).join(''), 'light'], [circle(0, -10, 18), '#ffd66b', glow(12)], ['M-10 60H10L24 110H-24Z', 'middle']],
  sun: () => [[rays(16, 50, 128, 0.1), '#fff0b0', glow(24)], [circle(0, 0, 48), '#fffbe6', glow(50)]],
  hall: () => [['M-110 -18L0 -88L110 -18V-4H-110Z', 'light'], [[-88, -48, 28, 68].map((x) => rect(x, 0, 20, 86)).join(''), 'light'], [rect(-14, 20, 28, 66, 12), '#ffcf7a', glow(20)], ['M-114 84H114V104H-114Z', 'middle'], [star(0, -42, 15, 6, 4), 'accent', { shadow: 0 }]],
  hourglass: () => [['M-46 -84C-46 -34 -8 -18 -8 0C-8 18 -46 34 -46 84H46C46 34 8 18 8 0C8 -18 46 -34 46 -84Z', '#cfe8f2', { alpha: 0.75 }], ['M-36 -50H36C30 -28 6 -16 4 0V44L38 80H-38L-4 44V0C-6 -16 -30 -28 -36 -50Z', '#ffcf7a', glow(12)], ['M-60 -98H60V-82H-60ZM-60 82H60V98H-60ZM-56 -84H-50V84H-56ZM50 -84H56V84H50Z', 'accent']],
  tower: () => [['M-34 108L-26 -40H26L34 108Z', 'middle'], ['M-44 -40C-44 -96 44 -96 44 -40Z', 'light'], ['M0 -74L60 -118L70 -106L14 -62Z', 'dark'], [circle(66, -112, 9), 'accent', glow(10)], [rect(-7, 0, 14, 24, 7) + rect(-7, 54, 14, 24, 7), '#ffcf7a', glow(10)]],
  shrine: () => [['M-80 -34C-50 -40 -20 -60 0 -82C20 -60 50 -40 80 -34V-20H-80Z', 'accent'], [rect(-56, -20, 112, 88), 'light'], [rect(-24, 0, 48, 68, 22), 'dark', { shadow: 2 }], [circle(0, 40, 11), '#ffcf7a', glow(26)], ['M-76 66H76V86H-76ZM-90 86H90V106H-90Z', 'middle'], [star(-62, 60, 10, 4, 5) + star(-46, 64, 8, 3, 5) + star(60, 62, 9, 4, 5), '#f28a7a', { shadow: 2 }]],
  signpost: () => [['M-6 108V-96H6V108Z', 'middle'], ['M-4 -84H72L92 -66L72 -48H-4Z', 'light'], ['M4 -34H-70L-90 -16L-70 2H4Z', 'accent'], [stroke([[14, -66], [62, -66]], 4) + stroke([[-14, -16], [-62, -16]], 4), 'dark', { shadow: 0 }]],
};

export function figure(picture, words, place, palette) {
  const [dark, middle, light, accent] = palette.figure;
  const tones = { dark, middle, light, accent, skin: '#f0c9a4' };
  const [name, ...rest] = words.split(' ');
  const make = MOTIFS[name];
  if (!make) throw new Error(`no motif "${name}"`);
  for (const [shape, tone, { offset = [0, 0], turn = 0, mirror, ...more } = {}] of make(rest)) {
    const at = { ...place, x: place.x + offset[0] * place.scale, y: place.y + offset[1] * place.scale, turn, ...(mirror && { sx: -place.scale, sy: place.scale }) };
    if (more.glow) more.glow *= place.scale;
    layers(picture, at, tones, [[shape, tone, more]]);
  }
  if (/sparks/.test(words)) {
    const next = random(words.length * 97);
    let path = '';
    for (let i = 0; i < 26; i++) path += star(place.x + (next() - 0.5) * 260 * place.scale, place.y + (next() - 0.5) * 260 * place.scale, (3 + next() * 9) * place.scale, 1.6 * place.scale, 4);
    picture.fill(path, light, { glow: 8 * place.scale, glowColor: accent });
  }
}
