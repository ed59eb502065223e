// The layout of the paper theatre around a table: scenery behind it, flats at its sides, and curtains in front. All of
// this stands upright during the opening flight. Seen from above, the curtains frame the stage.
import {blend} from '../../lib/draw.mjs';
import {BEAM} from './beam.mjs';
import {FACING, PAGE, STAGE} from './field.mjs';
import {FLAT} from './flats.mjs';
import {landmark} from './horizons.mjs';
import {CURTAINS, FRONT, PELMET, RAIL} from './theatre_front.mjs';
import {SET} from './theatre_set.mjs';
import {WAVE} from './waves.mjs';

const FOOT = 18; // the z of what stands on the stage: just above its boards, because up is -z
const LIGHT = [256, 256]; // the size of the picture of a light
const common = (name) => ({sprite: `Images/Stage/${name}`});

/**
 * Something upright with several pictures. at: the middle of a picture, from the foot of the whole; size: in the table's
 * units; pixels: the picture's size; tween: how it moves; turnLight: made by `litIn`; atScreenEdge: it moves with the edge of the window; source, more: as in Papers.paper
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
/** The light of a side's turn. isPlayer: the side; rest: how much of the light is left during the other side's turn */
const litIn = (isPlayer, rest) => ({isPlayer, rest, before: 1});
const glow = (papers, at, size, order, color) => ({
  at,
  size,
  pixels: LIGHT,
  order,
  source: papers.piece('light'),
  sharedMaterial: papers.look('shine'),
  color,
});

/** Sky and sun. They are darker during the player's turn. */
function placeSky(papers, source) {
  const wide = 2756;
  const high = (wide * SET[1]) / SET[0];
  const {color, ...set} = source('set');
  const sky = {at: [0, high / 2 - 40], size: [wide, high], pixels: SET, order: -48, source: set};
  upright(
    papers,
    'scenery',
    [0, 300],
    [
      {...sky, color: blend(color, '#8a58a0', 0.3)},
      {...sky, color, turnLight: litIn(false, 0.7)},
    ],
  );
}
/** The stage's own landmark stands on the horizon. */
function placeLandmark(papers) {
  const own = landmark(papers.row.id);
  if (!own) return;
  const high = 236;
  const size = [(own.size[0] * high) / own.size[1], high];
  const source = {sprite: papers.own('mark')};
  const mark = {at: [0, high / 2 - 24], size, pixels: own.size, order: -47, source, color: '#a888c8'};
  upright(papers, 'mark', [400, 290], [mark]);
}
/** Rows of waves: y, how far they move to each side, and the seconds from end to end. Neighbours move in opposite ways. */
const WAVES = [
  [282, -18, 9],
  [250, 26, 8],
  [216, -34, 10],
];
function placeSea(papers, sea) {
  const size = [2 * STAGE.half + 80, 100];
  WAVES.forEach(([y, way, duration], i) => {
    const order = 2 * i - 46;
    const middle = size[1] / 2 - 14;
    const wave = {
      at: [0, middle],
      size,
      pixels: WAVE,
      order,
      source: common('wave'),
      color: blend(blend(sea[i], sea[i + 1], 0.4), '#3c2c80', 0.28),
      flipX: i === 1,
      tween: {from: [-way, middle, 0], to: [way, middle, 0], duration, style: 'PingPong', ease: 'InOutSine'},
    };
    upright(papers, 'wave', [0, y], [wave, glow(papers, [0, 54], [700 + 160 * i, 110], order + 1, '#ffb468a0')]);
  });
}
/** The land and its folk, at both sides of the stage. */
function placeFlats(papers) {
  const size = [460, (460 * FLAT[1]) / FLAT[0]];
  const color = blend(papers.evening, '#7a58b0', 0.36);
  const edge = 1021; // of a screen of 16:9, at this distance
  for (const [name, side] of [
    ['flat_left', -1],
    ['flat_right', 1],
  ]) {
    const x = side * (edge - size[0] / 2);
    papers.gloom([x, 182, FOOT], [size[0] * 1.15, 60], -41, 0.6);
    const source = {sprite: papers.look(name)};
    const flat = {size, pixels: FLAT, order: -40, source, color, atScreenEdge: {edge}};
    const y = size[1] / 2 - 12;
    upright(
      papers,
      name,
      [0, 186],
      [
        {...flat, at: [x, y], flipX: x > 0},
        {...flat, at: [x + side * size[0], y], flipX: x < 0}, // only the opening flight sees what is beyond the edge
      ],
    );
  }
}
/** Two spotlights above the curtains. Their light meets on the cards. */
function placeBeams(papers) {
  const beam = {size: [680, 800], pixels: BEAM, order: -39, source: common('beam')};
  const light = {...beam, sharedMaterial: papers.look('shine'), color: '#ffd89c58'};
  const parts = [
    {...light, at: [-250, 400]},
    {...light, at: [250, 400], flipX: true},
  ];
  upright(papers, 'beams', [0, STAGE.near], parts);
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
      atScreenEdge: {edge},
    };
  };
  const sides = [-1, 1].flatMap((side) => [cloth('drape', side, true), cloth('curtain', side, false)]);
  const pelmet = {at: [0, 936], size: [3300, 300], pixels: PELMET, order: -35, source: common('pelmet'), color};
  upright(papers, 'proscenium', [0, STAGE.near], [...sides, pelmet]);
}
/** The front of the stage. It shines during the player's turn. */
function placeFront(papers) {
  const scale = (2 * STAGE.half) / FRONT[0];
  const size = FRONT.map((v) => v * scale);
  const front = {at: [0, RAIL * scale - size[1] / 2], size, pixels: FRONT, order: -37, source: common('front')};
  upright(
    papers,
    'front',
    [0, STAGE.near],
    [
      {...front, color: '#8c7498'},
      {...front, color: '#ffffff', turnLight: litIn(true, 0)},
      {...glow(papers, [0, 0], [2 * STAGE.half, 150], -36, '#ffb060a0'), turnLight: litIn(true, 0)},
    ],
  );
}
/** source: returns the stage's own picture, or that of its scene. sea: colours of the waves, from far to near. */
export function placeTheatre(papers, source, sea) {
  placeSky(papers, source);
  placeLandmark(papers);
  placeSea(papers, sea);
  placeFlats(papers);
  placeBeams(papers);
  placeFront(papers);
  placeProscenium(papers);
}
