// Stages: pieces of cut paper that stand on a ground around the table. In the table's space, x points right, y away
// from the player, and up is -z. Units are those of cards.
//
// A scene (scenes/) has these members:
//   palette      its colours, or their name in PALETTES; dust, spark: those of particles
//   wall         only halls: options for `wall` in scenes/kit.mjs
//   pieces       pictures by name: [width, height, draw], or a function that returns this for a palette. Every scene
//                needs tall1, tall2, house, post, bush and mark, the landmark. `piecesOf` adds those that all share
//   marks, wood  far away: [piece, x, y, height], and the number of other pieces around them
//   isFramed     the landmark fills its rectangle, and needs a frame
//   rough        hills (0) or mountains (1) at the horizon; rooted: pieces fade into the ground
//   toy          the thing that players can touch: piece, height
//   parts        things that move, and systems, the particles: by their names in the stage's row of
//                app/Json/BattleStages.json. The game reads this table, too. Their members: `moving` in
//                stage_papers.mjs, `particle` in stage_particles.mjs
//   space        only if the row's steps use other units than the table's: where these begin, and their directions
import {blend, circle, color, mix, noise2, Picture, rect, ring, star, xy} from '../../lib/draw.mjs';
import {PALETTES, ridge} from '../scenery.mjs';
import {atlasOf} from '../ui.mjs';

import {planks} from './quay.mjs';
import {light, lit} from './scenes/kit.mjs';

export const GROUND = 330;
export const number = (id) => String(id).padStart(id < 100 ? 2 : 4, '0');
// All standing pieces face the resting camera. During the opening, they turn towards the moving camera, because the
// game turns everything with this tag.
export const PAGE = 'Page';
export const FACING = [-12, 0, 0];
export const paletteOf = (scene) => (typeof scene.palette === 'string' ? PALETTES[scene.palette] : scene.palette);

/** Euler angles of an object whose x and y axes point in these directions (turned by z, then x, then y). */
export function anglesOf(right, up) {
  const cross = (a, b) => [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]];
  const z = cross(right, up);
  const degrees = 180 / Math.PI;
  const x = Math.asin(Math.max(-1, Math.min(1, -z[1])));
  if (Math.abs(z[1]) > 0.99999) return [x * degrees, 0, Math.atan2(right[1], right[0]) * degrees];
  return [x, Math.atan2(z[0], z[2]), Math.atan2(right[1], up[1])].map((v) => Math.round(v * degrees * 1000) / 1000);
}

// ---- pictures
/** Fewer steps of colour. Nobody sees the difference, and it saves a quarter of the file. */
export function coarse(p) {
  const steps = 127;
  for (let i = 0; i < p.data.length; i++) if ((i & 3) < 3) p.data[i] = Math.round(p.data[i] * steps) / steps;
  return p;
}
function land(P, isHall) {
  const p = new Picture(512, 512);
  const noise = noise2(4);
  const [far, near, deep] = P.land.map(color);
  const light = color(P.light);
  return p.each((x, y) => {
    const d = Math.hypot(x - 256, y - 256) / 256;
    const v = noise(x / 13, y / 13, 3);
    let c = isHall ? mix(near, deep, 0.72) : mix(mix(near, far, Math.min(1, d * 1.15)), deep, 0.55 * v + 0.1);
    c = mix(c, light, Math.max(0, 0.3 - d * 0.9) * 0.5);
    return [c[0], c[1], c[2], d > 1 ? 0 : Math.min(1, (1 - d) * 12)];
  });
}
export const FLOOR = [2700, 1800, 60]; // its size on the ground, and how far it is behind the middle of the table
/** Where the planks are lit. */
const LAMPS = xy([-1110, 320, 930, 440, -970, -330, 970, -330, -400, 600, 400, 600, 0, -620]);
/** The planks around the theatre. Their edges blend into the land. */
function floor(P) {
  const p = new Picture(1536, 1024);
  const {width: w, height: h} = p;
  const [wide, deep, behind] = FLOOR;
  planks(p, P, (x, y) => {
    const at = [(x / w - 0.5) * wide, (0.5 - y / h) * deep + behind];
    const dark = LAMPS.reduce((left, [lx, ly]) => {
      const d = Math.hypot(at[0] - lx, (at[1] - ly) * 1.25) / 400;
      return left * (1 - 0.8 * Math.exp(-d * d));
    }, 1);
    return 1 - dark;
  });
  for (let i = 0; i < p.data.length; i++) {
    const x = (i >> 2) % w;
    const y = Math.floor((i >> 2) / w);
    p.data[i] *= Math.min(1, Math.min(x, w - x, y, h - y) / 90);
  }
  return coarse(p);
}

/** The area of the table on which players tap. */
export const MAT = [1420, 880];
/**
 * The stage of the paper theatre: half its width, and where it ends, away from the player and towards them. Windows of
 * 21:9 show all of it.
 */
export const STAGE = {half: 1400, far: 380, near: -283};
/** A row of hills from one side to the other, with k rows in front of it. Its foot blends into the ground. */
function hill(P, k, rough = 0.7) {
  const p = new Picture(2048, 256);
  const [far, , deep] = P.land;
  const own = P.land[k];
  ridge(
    p,
    {
      from: [0, 40],
      to: [0, 256],
      stops: [
        [0, blend(own, P.light, 0.24 - k * 0.1)],
        [1, blend(far, deep, 0.5)],
      ],
    },
    {
      seed: 21 + k * 14,
      base: 0.72,
      height: 0.66,
      rough: Math.max(0, rough - k * 0.2),
      shadow: 6,
      trees: rough < 0.9 ? 50 : 0,
    },
  );
  for (let i = 0; i < p.data.length; i++) p.data[i] *= Math.min(1, (255 - (i >> 13)) / 90);
  return p;
}
/** A paper screen on a stand. It is white, so that it can be coloured. */
const screen = [
  320,
  240,
  (p) => {
    p.fill(rect(6, 6, 308, 206, 14), '#8a7a68', {shadow: 10}).fill(
      rect(70, 210, 14, 30) + rect(236, 210, 14, 30),
      '#8a7a68',
    );
    p.fill(rect(18, 18, 284, 182, 8), {
      center: [160, 100],
      radius: 190,
      stops: [
        [0, '#ffffff'],
        [1, '#a8a8b8'],
      ],
    });
    p.fill(star(160, 108, 56, 20, 8) + ring(160, 108, 76, 71), '#6a6a80', {alpha: 0.5});
  },
];
/** Shadows on the ground. */
const shade = [
  128,
  64,
  (p) =>
    p.fill(circle(64, 32, 62, 31), {
      center: [64, 32],
      radius: 62,
      stops: [
        [0, '#050716c0'],
        [0.5, '#05071670'],
        [1, '#05071600'],
      ],
    }),
];
export function sign(kind) {
  const p = new Picture(320, 240);
  const [dark, bright] = [
    ['#5a1a2a', '#f0cf8c'],
    ['#14305a', '#8ae8ff'],
    ['#2a1a4a', '#ffb0e8'],
  ][kind % 3];
  p.fill(rect(0, 0, 320, 240, 10), {
    center: [160, 120],
    radius: 210,
    stops: [
      [0, blend(dark, bright, 0.35)],
      [1, dark],
    ],
  });
  p.fill(star(160, 120, 84, 30, 8) + ring(160, 120, 104, 98), bright, {glow: 16}).fill(
    star(160, 120, 40, 14, 4),
    '#fffbe6',
  );
  return p.fill([40, 280].map((x) => [40, 120, 200].map((y) => star(x, y, 14, 5, 4)).join('')).join(''), bright);
}
export const piecesOf = (scene, P) =>
  Object.fromEntries(
    Object.entries({...scene.pieces, light: light('#ffb060'), screen, shade}).map(([name, piece]) => [
      name,
      typeof piece === 'function' ? piece(P) : piece,
    ]),
  );

/** Golden light on all edges of a picture that face left, where the sun is. */
export function sunlit(p) {
  const {width, data} = p;
  const gold = color('#ffd08a');
  const cover = data.filter((_, i) => (i & 3) === 3);
  const wide = Math.round(width / 100);
  for (let i = wide; i < cover.length; i++) {
    const by = 0.9 * Math.max(0, cover[i] - cover[i - wide]) * Math.min(1, (i % width) / wide);
    for (let k = 0; by > 0.02 && k < 3; k++) data[i * 4 + k] += (gold[k] * cover[i] - data[i * 4 + k]) * by;
  }
  return p;
}
/** Rounds the upper corners of a picture that fills its rectangle, and gives it a golden edge. */
export function framed(p) {
  const {width: w, height: h, data} = p;
  const shape = (inset) => p.cover(rect(inset, inset, w - 2 * inset, h + 400, 0.2 * w - inset));
  const inner = shape(11);
  const all = p.union([inner]).data;
  const outer = p.union([shape(0)]).data;
  const fade = (i) => Math.min(1, Math.max(0, (0.86 - i / w / h) * 12));
  p.paint({x: 0, y: 0, width: w, height: h, data: outer.map((v, i) => (v - all[i]) * fade(i))}, '#f0c078');
  for (let i = 0; i < data.length; i++) data[i] *= outer[i >> 2];
  return p;
}
/** Pictures and atlases of a scene, in the folder of stage `id`. */
export function scenery(id, scene) {
  const P = paletteOf(scene);
  const look = (name) => `Bg/3DField${number(id)}/${name}`;
  const atlas = (name, make) => [
    look(name),
    () => {
      const {picture, sprites} = atlasOf(make());
      return {png: picture.png(), index: {texture: `${look(name)}_image`, scale: 1, sprites}};
    },
  ];
  const pieces = () =>
    Object.fromEntries(
      Object.entries(piecesOf(scene, P)).map(([name, [w, h, draw]]) => {
        const picture = new Picture(w, h);
        draw(picture, w, h, P);
        if (scene.rooted && /tall|bush|mark/.test(name))
          for (let i = 0; i < picture.data.length; i++)
            picture.data[i] *= Math.min(1, (h - Math.floor((i >> 2) / w)) / h / 0.14);
        return [name, {picture: name === 'mark' ? (scene.isFramed ? framed : sunlit)(picture) : picture}];
      }),
    );
  const pictures = {
    land: () => land(P, scene.wall),
    floor: () => floor(P),
    hill0: () => hill(P, 0, scene.rough),
    hill1: () => hill(P, 1, scene.rough),
  };
  return {
    PICTURES: Object.fromEntries(Object.entries(pictures).map(([name, make]) => [`${look(name)}.png`, make])),
    ATLASES: Object.fromEntries([atlas('pieces', pieces)]),
  };
}
