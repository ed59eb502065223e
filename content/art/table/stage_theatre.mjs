// The layout of the paper theatre around a table: scenery behind it, land at its left, and curtains in front. All of
// this stands upright during the opening flight. Seen from above, the curtains frame the stage.
import {FACING, PAGE, STAGE} from './field.mjs';
import {FLAT} from './flats.mjs';
import {landColorOf, planOf} from './stage_colors.mjs';
import {CURTAINS, FRONT, PELMET, RAIL} from './theatre_front.mjs';
import {BEYOND, SET} from './theatre_set.mjs';
import {WAVE} from './waves.mjs';

const FOOT = 18; // the z of what stands on the stage: just above its boards, because up is -z
const common = (name) => ({sprite: `Images/Stage/${name}`});

/**
 * Something upright with several pictures. at: the middle of a picture, from the foot of the whole; size: in the table's
 * units; pixels: the picture's size; tween: how it moves; turnLight: whose turn lights it; atScreenEdge: it moves with
 * this edge of the window; source, more: as in Papers.paper
 */
function upright(papers, name, [x, y], parts) {
  papers.children.push({
    name,
    tag: PAGE,
    position: [x, y, FOOT],
    rotation: FACING,
    children: parts.map(({at, size, pixels, order, source, tween, turnLight, atScreenEdge, ...more}) => ({
      name: 'picture',
      position: [...at, 0],
      ...papers.paper(size, pixels, order, source, more),
      ...(tween && {PositionTween: tween}),
      ...(turnLight && {TurnLight: turnLight}),
      ...(atScreenEdge && {AtScreenEdge: atScreenEdge}),
    })),
  });
}
/** The sky. Its sun stays behind the opponent's leader, who is in a corner of the window. */
function placeSky(papers) {
  const edge = 1050; // of a screen of 16:9, at this distance
  const scale = 1.116;
  const size = SET.map((v) => v * scale);
  const at = [edge + (BEYOND - SET[0] / 2) * scale, size[1] / 2 - 40];
  const source = {sprite: papers.own('set')};
  const sky = {at, size, pixels: SET, order: -48, source, color: '#ffffff', atScreenEdge: {edge}};
  upright(papers, 'scenery', [0, 300], [sky]);
}
/** Rows of paper waves: y, how far they move to each side, and the seconds from end to end. */
const WAVES = [
  [262, -20, 12],
  [216, 30, 14],
];
function placeSea(papers, colors) {
  const size = [3500, 100]; // the opening flight sees more than the table's width
  WAVES.forEach(([y, way, duration], i) => {
    const middle = size[1] / 2 - 14;
    const wave = {
      at: [0, middle],
      size,
      pixels: WAVE,
      order: i - 46,
      source: common('wave'),
      color: colors[i],
      flipX: i === 1,
      tween: {from: [-way, middle, 0], to: [way, middle, 0], duration, style: 'PingPong', ease: 'InOutSine'},
    };
    upright(papers, 'wave', [0, y], [wave]);
  });
}
/** The land, at the left of the stage. */
function placeLand(papers) {
  const size = [460, (460 * FLAT[1]) / FLAT[0]];
  const edge = -1021; // of a screen of 16:9, at this distance
  const [x, y] = [edge + size[0] / 2, size[1] / 2 - 12];
  papers.gloom([x, 182, FOOT], [size[0] * 1.15, 60], -41, 0.6);
  const source = {sprite: papers.look('flat')};
  const land = {size, pixels: FLAT, order: -40, source, color: landColorOf(papers.row.id), atScreenEdge: {edge}};
  upright(
    papers,
    'land',
    [0, 186],
    [
      {...land, at: [x, y]},
      {...land, at: [x - size[0], y], flipX: true}, // only the opening flight sees what is beyond the edge
    ],
  );
}
/** Curtains and pelmet are one piece, so that they stay together during the flight. */
function placeProscenium(papers) {
  const color = papers.evening;
  const edge = 926; // of a screen of 16:9, at this distance
  const cloth = (name, side, isOutside) => {
    const size = CURTAINS[name].size.map((v) => v * 0.964); // their pixels are those of a screen with 1080 lines
    const seam = 4;
    const x = isOutside ? edge + size[0] / 2 - seam : edge - size[0] / 2;
    return {
      at: [side * x, size[1] / 2 - 377],
      size,
      pixels: CURTAINS[name].size,
      order: -36,
      source: common(name),
      color,
      flipX: isOutside ? side < 0 : side > 0,
      atScreenEdge: {edge: side * edge},
    };
  };
  const sides = [-1, 1].flatMap((side) => [cloth('drape', side, true), cloth('curtain', side, false)]);
  const pelmet = {at: [0, 908], size: [3300, 300], pixels: PELMET, order: -35, source: common('pelmet'), color};
  upright(papers, 'proscenium', [0, STAGE.near], [...sides, pelmet]);
}
/** The front of the stage. It shines during the player's turn. */
function placeFront(papers) {
  const scale = (2 * STAGE.half) / FRONT[0];
  const size = FRONT.map((v) => v * scale);
  const front = {at: [0, RAIL * scale - size[1] / 2], size, pixels: FRONT, order: -37, source: common('front')};
  const glow = {
    at: [0, 0],
    size: [2 * STAGE.half, 110],
    pixels: [256, 256],
    order: -36,
    source: papers.piece('light'),
    sharedMaterial: papers.look('shine'),
    color: '#ffb06080',
  };
  const turnLight = {isPlayer: true, rest: 0, before: 1};
  upright(
    papers,
    'front',
    [0, STAGE.near],
    [
      {...front, color: '#8c7498'},
      {...front, color: '#ffffff', turnLight},
      {...glow, turnLight},
    ],
  );
}
export function placeTheatre(papers) {
  placeSky(papers);
  placeSea(papers, planOf(papers.row.id).paper);
  placeLand(papers);
  placeFront(papers);
  placeProscenium(papers);
}
