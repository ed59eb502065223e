// The layout of the paper theatre around a table: scenery behind it, wings at its sides, and curtains in front. All of
// this stands upright during the opening flight. Seen from above, the curtains frame the stage.
import {FACING, PAGE, STAGE} from './field.mjs';
import {CURTAIN, FOOTLIGHTS, PELMET, SET} from './theatre.mjs';

const FLOOR = 18;
/** Pieces of the scene on both sides of the stage: how far from the middle, how far away, height. */
const WINGS = [
  ['tall1', -640, 318, 250],
  ['house', -500, 322, 120],
  ['tall2', 640, 318, 250],
  ['house', 500, 322, 120],
  ['tall2', -735, 150, 300],
  ['tall1', 735, 150, 300],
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
  upright(papers, 'scenery', [0, 338], [[0, high / 2 - 38, [wide, high], SET, -44, source('set'), {color: '#ffffff'}]]);
  for (const [kind, x, y, height] of WINGS) {
    const size = papers.sizes[kind];
    const wing = (size[0] * height) / size[1];
    papers.gloom([x, y - 4, FLOOR], [wing * 1.5, 70], -42, 0.8);
    upright(papers, kind, [x, y], [[0, height / 2 - 6, [wing, height], size, -41, papers.piece(kind), papers.onTable]]);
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
  parts.push([0, 1105, [2300, 300], PELMET, -35, own('pelmet'), {color: '#ffffff'}]);
  parts.push([0, 52, [1500, 120], FOOTLIGHTS, -35, own('footlights'), {color: '#ffffff'}]);
  upright(papers, 'proscenium', [0, -560], parts);
}
/** source: returns the stage's own picture, or that of its scene. */
export function placeTheatre(papers, source) {
  placeScenery(papers, source);
  placeProscenium(papers);
}
