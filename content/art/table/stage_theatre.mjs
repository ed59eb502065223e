// The layout of the paper theatre around a table: scenery behind it, wings at its sides, and curtains in front. All of
// this stands upright during the opening flight. Seen from above, the curtains frame the stage.
import {blend} from '../../lib/draw.mjs';
import {FACING, PAGE, STAGE} from './field.mjs';
import {landmark} from './horizons.mjs';
import {CURTAIN, FOOTLIGHTS, LAMPS, PELMET, SET, SHORE} from './theatre.mjs';
import {GLITTER, WAVE} from './waves.mjs';

const FLOOR = 18;
/** Pieces of the scene on the shores: place, height. The landmark is on the right. */
const WINGS = [
  ['tall1', -960, 324, 290],
  ['tall2', 940, 324, 270],
  ['house', 820, 320, 165],
  ['bush', 880, 304, 80],
  ['mark', -650, 62, 290],
  ['bush', -700, 50, 95],
  ['bush', -585, 44, 62],
];
/** Something upright with several pictures. parts: [x, y, size, picture, order, source, more], from its foot. */
function upright(papers, name, [x, y], parts) {
  papers.children.push({
    name,
    tag: PAGE,
    position: [x, y, FLOOR],
    rotation: FACING,
    children: parts.map(([left, high, size, picture, order, source, more]) => ({
      name: 'picture',
      position: [left, high, 0],
      ...papers.paper(size, picture, order, source, more),
    })),
  });
}
/**
 * The pictures of the last piece from this one on shine during a side's turn. rest: how much light is left in the other
 * side's turn.
 */
function lit(papers, isPlayer, rest, first = 0) {
  const piece = papers.children.at(-1);
  for (const picture of piece.children?.slice(first) ?? [piece]) picture.TurnLight = {isPlayer, rest, before: 1};
}
/** Rows of waves: place, size, seconds for a way. Neighbours move in opposite directions. */
const WAVES = [
  [246, 0.55, 9],
  [160, 0.8, 8],
  [-96, 1, 10],
  [-236, 1.15, 9],
  [-372, 1.3, 11],
];
const drift = (x, y, way, duration) => ({
  PositionTween: {from: [x - way, y, 20], to: [x + way, y, 20], duration, style: 'PingPong', ease: 'InOutSine'},
});
function placeSea(papers) {
  const add = (name, way, at, size, picture, {look = name, ...more} = {}) =>
    papers.children.push({
      name,
      position: [0, at, 20],
      ...papers.paper(size, picture, -44, {sprite: papers.look(look)}, more),
      ...drift(0, at, ...way),
    });
  WAVES.forEach(([y, scale, time], i) => {
    const size = [2 * STAGE.half - 40, WAVE[1] * scale * 1.36];
    const color = y > 22 ? '#ffa884' : '#8cc4ff'; // as the water of that side
    add('wave', [i % 2 ? 34 : -34, time], y - size[1] * 0.11, size, WAVE, {
      look: `wave${i % 2}`,
      color,
      flipX: i % 4 > 1,
    });
  });
  papers.place('glow', [0, 338, 20], [1, 0, 0], [0, 1, 0], [2000, 300], [256, 256], -42, papers.piece('light'), {
    sharedMaterial: papers.look('shine'),
    color: '#ffc890',
  });
  lit(papers, false, 0.6);
  add('glitter', [-16, 3.1], -110, [680, 940], GLITTER, {color: '#ffffff'});
  add('glitter', [16, 4.3], -84, [560, 870], GLITTER, {color: '#ffffff', flipX: true});
}
function placeScenery(papers, source) {
  const wide = 2120;
  const high = (wide * SET[1]) / SET[0];
  const set = (more) => [0, high / 2 - 40, [wide, high], SET, -41, source('set'), more];
  const {color} = source('set');
  upright(papers, 'scenery', [0, 338], [set({color: blend(color, '#7c4a98', 0.5)}), set({color})]);
  lit(papers, false, 0.85, 1);
  papers.place('shore', [-630, -160, 19], [1, 0, 0], [0, 1, 0], [480, 660], SHORE, -42, source('shore'), {
    color: source('shore').color,
  });
  for (const [kind, x, y, height] of WINGS) {
    const own = kind === 'mark' && landmark(papers.row.id);
    const size = own ? own.size : papers.sizes[kind];
    const picture = own ? {sprite: papers.own('mark')} : papers.piece(kind);
    const wing = (size[0] * height) / size[1];
    papers.gloom([x, y - 4, FLOOR], [wing * 1.1, 50], -41, 0.7);
    upright(
      papers,
      kind,
      [x, y],
      [
        [0, height / 2 - 6, [wing, height], size, -40, picture, {color: papers.evening, flipX: x < 0}], // lit by the sun
      ],
    );
  }
}
/** Curtains and pelmet are one piece, so that they stay together during the flight. */
function placeProscenium(papers) {
  const [wide, high] = CURTAIN.map((v) => v * 1.137);
  const look = (name) => ({sprite: papers.look(name)});
  // Wide screens show a second curtain on each side, which is the first one's mirror image. The left one is stretched,
  // because nothing is painted behind it.
  const parts = [-1, 1].flatMap((end) =>
    [false, true].map((isOuter) => {
      const width = wide * (isOuter && end < 0 ? 1.9 : 1);
      const x = end * (880 + (isOuter ? 0.5 : -0.5) * width);
      const more = {color: papers.evening, flipX: end > 0 !== isOuter};
      return [x, high / 2 - 125, [width, high], CURTAIN, -36, look(end < 0 ? 'curtain' : 'drape'), more];
    }),
  );
  parts.push([0, 1228, [2300, 300], PELMET, -35, look('pelmet'), {color: papers.evening}]);
  upright(papers, 'proscenium', [0, -560], parts);
}
/** The lanterns at the front of the stage, and their light on the water. */
function placeFootlights(papers) {
  const scale = (2 * STAGE.half) / FOOTLIGHTS[0];
  const size = FOOTLIGHTS.map((v) => v * scale);
  const middle = 98 - (FOOTLIGHTS[1] / 2 - 146) * scale;
  const source = {sprite: papers.look('footlights')};
  const lamps = (color) => [0, middle, size, FOOTLIGHTS, -37, source, {color}];
  const glow = (x) => {
    const shine = {sharedMaterial: papers.look('shine'), color: '#ffc070ff'};
    return [(x - FOOTLIGHTS[0] / 2) * scale, middle + 40, [300, 300], [256, 256], -36, papers.piece('light'), shine];
  };
  upright(papers, 'footlights', [0, -552], [lamps('#5c5488'), lamps('#ffffff'), ...LAMPS.map(glow)]);
  lit(papers, true, 0, 1);
  for (const x of LAMPS) {
    const pool = {sharedMaterial: papers.look('shine'), color: '#ffffff'};
    const at = [(x - FOOTLIGHTS[0] / 2) * scale * 1.03, -425, 19];
    papers.place('pool', at, [1, 0, 0], [0, 1, 0], [560, 280], [256, 256], -42, papers.piece('light'), pool);
    lit(papers, true, 0.1);
  }
}
/** source: returns the stage's own picture, or that of its scene. */
export function placeTheatre(papers, source) {
  placeSea(papers);
  placeScenery(papers, source);
  placeProscenium(papers);
  placeFootlights(papers);
}
