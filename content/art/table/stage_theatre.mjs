// The layout of the paper theatre around a table: scenery behind it, land at its left, curtains and audience in front.
// All of this stands upright during the opening flight. Seen from above, the curtains frame the stage.
import {blend} from '../../lib/draw.mjs';

import {seatsOf, SPECTATOR} from './audience.mjs';
import {FACING, PAGE, STAGE} from './field.mjs';
import {FLAT} from './flats.mjs';
import {setNameOf} from './sets.mjs';
import {CURTAINS, FRONT, PELMET, RAIL} from './theatre_front.mjs';
import {BELOW, BEYOND, HUNG, SET} from './theatre_set.mjs';

const FOOT = 18; // the z of what stands on the stage: just above its boards, because up is -z
const stagePicture = (name) => ({sprite: `Images/Stage/${name}`});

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
/** What hangs before the cloth: x, y, how far it moves up and down, and the seconds from end to end. */
const HANGING = [
  [-490, 246, 7, 3.1],
  [-150, 268, -9, 3.7],
  [180, 254, 8, 2.9], // beside the opponent's hand
];
/** The painted cloth. Its light comes from behind the opponent's leader, who is in a corner of the window. */
function placeSet(papers) {
  const edge = 1043.8; // of a screen of 16:9, at this distance
  const scale = edge / 960; // so that its pixels are those of a screen with 1080 lines
  const size = SET.map((v) => v * scale);
  const at = [edge + (BEYOND - SET[0] / 2) * scale, size[1] / 2 - BELOW * scale];
  const source = stagePicture(`set_${setNameOf(papers.row.id)}`);
  const cloth = {at, size, pixels: SET, order: -48, source, color: '#fff2ee', atScreenEdge: {edge}};
  const glow = {
    at: [0, 4],
    size: [2 * edge, 130],
    pixels: [256, 256],
    order: -46,
    source: papers.piece('light'),
    sharedMaterial: papers.look('shine'),
    color: '#ffb87848',
  };
  upright(papers, 'scenery', [0, 290], [cloth, glow]);
  HANGING.forEach(([x, y, sway, duration], i) => {
    const [from, to] = [-sway, sway].map((by) => [x * scale, (y + by) * scale, 0]);
    const thing = {
      at: from.slice(0, 2),
      size: HUNG.map((v) => v * scale),
      pixels: HUNG,
      order: -47,
      source: stagePicture(`hung_${setNameOf(papers.row.id)}`),
      color: '#a890b4', // as dark as the cloth, whose picture lies in moonlight
      flipX: i === 1,
      tween: {from, to, duration, style: 'PingPong', ease: 'InOutSine'},
    };
    upright(papers, 'hung', [0, 288], [thing]);
  });
}
/** The land, at the left of the stage. */
function placeLand(papers) {
  const size = [460, (460 * FLAT[1]) / FLAT[0]];
  const edge = -1036; // of a screen of 16:9, at this distance
  const [x, y] = [edge + size[0] / 2, size[1] / 2 - 12];
  papers.gloom([x, 256, FOOT], [size[0] * 1.15, 60], -41, 0.6);
  const source = stagePicture(`land_${setNameOf(papers.row.id)}`);
  const land = {size, pixels: FLAT, order: -40, source, color: '#f0e2e6', atScreenEdge: {edge}};
  upright(
    papers,
    'land',
    [0, 260],
    [
      {...land, at: [x, y]},
      {...land, at: [x - size[0], y], flipX: true}, // only the opening flight sees what is beyond the edge
    ],
  );
}
/** Curtains and pelmet are one piece, so that they stay together during the flight. */
function placeProscenium(papers) {
  const color = blend(papers.evening, '#80709c', 0.3); // darker than the stage
  const edge = 926; // of a screen of 16:9, at this distance
  const cloth = (name, side) => {
    const isOutside = name === 'drape';
    const size = CURTAINS[name].size.map((v) => v * 0.964); // their pixels are those of a screen with 1080 lines
    const seam = 4;
    const x = isOutside ? edge + size[0] / 2 - seam : edge - size[0] / 2;
    return {
      at: [side * x, size[1] / 2 - 377],
      size,
      pixels: CURTAINS[name].size,
      order: -36,
      source: stagePicture(name),
      color,
      flipX: isOutside ? side < 0 : side > 0, // pictures hang from their left edge, which is at the edge of the screen
      atScreenEdge: {edge: side * edge},
    };
  };
  const sides = [-1, 1].flatMap((side) => [cloth('drape', side), cloth('curtain', side)]);
  const pelmet = {at: [0, 908], size: [3300, 300], pixels: PELMET, order: -35, source: stagePicture('pelmet'), color};
  upright(papers, 'proscenium', [0, STAGE.near], [...sides, pelmet]);
}
/** The front of the stage. It shines during the player's turn. */
function placeFront(papers) {
  const scale = (2 * STAGE.half) / FRONT[0];
  const size = FRONT.map((v) => v * scale);
  const front = {at: [0, RAIL * scale - size[1] / 2], size, pixels: FRONT, order: -37, source: stagePicture('front')};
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
      {...front, color: '#6a5478'},
      {...front, color: '#bca4b8', turnLight},
      {...glow, turnLight},
    ],
  );
}
/** The audience, from end to end of the widest window. */
function placeAudience(papers) {
  const scale = 926 / 960; // so that their pixels are those of a screen with 1080 lines
  const [between, low] = [215 * scale, -168];
  const size = SPECTATOR.map((v) => v * scale);
  const picture = (name, kind, order) => ({
    name: kind,
    ...papers.paper(size, SPECTATOR, order, stagePicture(`audience_${name}`)),
  });
  papers.children.push({
    name: 'audience',
    tag: PAGE,
    position: [0, STAGE.near, FOOT],
    rotation: FACING,
    Audience: {},
    children: seatsOf(papers.row.id).map((name, i, all) => ({
      name,
      position: [(i - (all.length - 1) / 2) * between, low - ((i * 5) % 3) * 12, 0],
      children: [picture('arms', 'arms', -35), picture(name, 'head', -34)],
    })),
  });
}
export function placeTheatre(papers) {
  placeSet(papers);
  placeLand(papers);
  placeFront(papers);
  placeAudience(papers);
  placeProscenium(papers);
}
