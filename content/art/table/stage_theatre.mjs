// The layout of the paper theatre around a table: scenery behind it, wings at its sides, and curtains in front. All of
// this stands upright during the opening flight. Seen from above, the curtains frame the stage.
import {FACING, PAGE, STAGE} from './field.mjs';
import {landmark} from './horizons.mjs';
import {CURTAIN, FOOTLIGHTS, PELMET, SET} from './theatre.mjs';
import {GLITTER, WAVE} from './waves.mjs';

const FLOOR = 18;
/** Pieces of the scene on the shores: place, height. The landmark is on the right. */
const WINGS = [
  ['tall1', -700, 324, 290],
  ['house', -590, 320, 165],
  ['tall2', 716, 324, 270],
  ['mark', 585, 320, 180],
  ['bush', -650, 304, 80],
  ['bush', 650, 304, 80],
  ['tall2', -810, 120, 330],
  ['tall1', 810, 120, 330],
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
/** Rows of waves: place, height, seconds for a way. Neighbours move in opposite directions. */
const WAVES = [
  [246, 0.8, 9],
  [140, 0.95, 8],
  [-124, 1.2, 10],
  [-268, 1.35, 9],
  [-404, 1.5, 11],
];
const drift = (x, y, way, duration) => ({
  PositionTween: {from: [x - way, y, 20], to: [x + way, y, 20], duration, style: 'PingPong', ease: 'InOutSine'},
});
function placeSea(papers) {
  const add = (name, way, at, size, picture, more) =>
    papers.children.push({
      name,
      position: [0, at, 20],
      ...papers.paper(size, picture, -44, {sprite: papers.look(name)}, {color: '#ffffff', ...more}),
      ...drift(0, at, ...way),
    });
  WAVES.forEach(([y, scale, time], i) => {
    const size = [2 * STAGE.half - 70, WAVE[1] * scale * 1.2];
    const color = y > 22 ? '#ffe0c4' : '#c4e2ff'; // as the water of that side
    add('wave', [i % 2 ? 34 : -34, time], y - size[1] * 0.22, size, WAVE, {color, flipX: i % 2 > 0});
  });
  add('glitter', [-16, 3.1], -110, [680, 940], GLITTER);
  add('glitter', [16, 4.3], -84, [560, 870], GLITTER, {flipX: true});
}
function placeScenery(papers, source) {
  const wide = 2120;
  const high = (wide * SET[1]) / SET[0];
  upright(
    papers,
    'scenery',
    [0, 338],
    [[0, high / 2 - 40, [wide, high], SET, -41, source('set'), {color: source('set').color}]],
  );
  for (const [kind, x, y, height] of WINGS) {
    const own = kind === 'mark' && landmark(papers.row.id);
    const size = own ? own.size : papers.sizes[kind];
    const picture = own ? {sprite: papers.own('mark')} : papers.piece(kind);
    const wing = (size[0] * height) / size[1];
    papers.gloom([x, y - 4, FLOOR], [wing * 1.4, 60], -41, 0.7);
    upright(papers, kind, [x, y], [[0, height / 2 - 6, [wing, height], size, -40, picture, {color: papers.evening}]]);
  }
}
/** Curtains, pelmet and footlights are one piece, so that they stay together during the flight. */
function placeProscenium(papers) {
  const [wide, high] = [455, 1137];
  const own = (name) => ({sprite: papers.look(name)});
  // Wide screens show a second curtain on each side, which is the first one's mirror image.
  const parts = [-1, 1].flatMap((end) =>
    [false, true].map((isOuter) => {
      const x = end * (880 + (isOuter ? 0.5 : -0.5) * wide);
      const more = {color: papers.evening, flipX: end > 0 !== isOuter};
      return [x, high / 2, [wide, high], CURTAIN, -36, own('curtain'), more];
    }),
  );
  parts.push([0, 1130, [2300, 300], PELMET, -35, own('pelmet'), {color: papers.evening}]);
  upright(papers, 'proscenium', [0, -560], parts);
  const lights = [0, 40, [1640, 148], FOOTLIGHTS, -35, own('footlights'), {color: '#ffffff'}];
  upright(papers, 'footlights', [0, -552], [lights]);
}
/** source: returns the stage's own picture, or that of its scene. */
export function placeTheatre(papers, source) {
  placeSea(papers);
  placeScenery(papers, source);
  placeProscenium(papers);
}
