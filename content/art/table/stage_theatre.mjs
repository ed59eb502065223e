// The layout of the paper theatre around a table: scenery behind it, wings at its sides, and curtains in front. All of
// this stands upright during the opening flight. Seen from above, the curtains frame the stage.
import {FACING, PAGE, STAGE} from './field.mjs';
import {landmark} from './horizons.mjs';
import {CURTAIN, FOOTLIGHTS, PELMET, SET} from './theatre.mjs';

const FLOOR = 18;
/** Pieces of the scene on the shores: place, height. The landmark is on the right. */
const WINGS = [
  ['tall1', -700, 324, 290],
  ['house', -590, 320, 165],
  ['tall2', 716, 324, 270],
  ['mark', 585, 320, 215],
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
function placeScenery(papers, source) {
  const wide = 2 * STAGE.half + 160;
  const high = (wide * SET[1]) / SET[0];
  upright(papers, 'scenery', [0, 338], [[0, high / 2 - 40, [wide, high], SET, -41, source('set'), {color: '#ffffff'}]]);
  for (const [kind, x, y, height] of WINGS) {
    const own = kind === 'mark' && landmark(papers.row.id);
    const size = own ? own.size : papers.sizes[kind];
    const picture = own ? {sprite: papers.own('mark')} : papers.piece(kind);
    const wing = (size[0] * height) / size[1];
    papers.gloom([x, y - 4, FLOOR], [wing * 1.4, 60], -41, 0.7);
    upright(papers, kind, [x, y], [[0, height / 2 - 6, [wing, height], size, -40, picture]]);
  }
}
/** Curtains, pelmet and footlights are one piece, so that they stay together during the flight. */
function placeProscenium(papers) {
  const [wide, high] = [455, 1137];
  const own = (name) => ({sprite: papers.look(name)});
  const parts = [];
  for (const end of [-1, 1]) {
    const flip = end > 0 && {flipX: true};
    for (const [shift, order, color] of [
      [640, -37, '#5c5478'],
      [0, -36, '#ffffff'],
    ])
      parts.push([end * (880 - wide / 2 + shift * 0.5), high / 2, [wide, high], CURTAIN, order, own('curtain'), {color, ...flip}]);
  }
  parts.push([0, 1160, [2300, 300], PELMET, -35, own('pelmet'), {color: '#ffffff'}]);
  upright(papers, 'proscenium', [0, -560], parts);
  const lights = [0, 44, [1640, 131], FOOTLIGHTS, -35, own('footlights'), {color: '#ffffff'}];
  upright(papers, 'footlights', [0, -575], [lights]);
}
/** source: returns the stage's own picture, or that of its scene. */
export function placeTheatre(papers, source) {
  placeScenery(papers, source);
  placeProscenium(papers);
}
