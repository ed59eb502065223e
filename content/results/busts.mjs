// Leaders at the end of a battle, as busts in a cape. Winners laugh, and losers are sad.
import {bustOf, drawHead} from '../art/leader_heads/index.mjs';
import {PaintedPicture} from '../art/card_paint.mjs';
import {FACES} from '../art/faces.mjs';
import {CLASSES, LOOKS} from '../art/goods.mjs';
import {moved, without} from '../art/paper.mjs';
import {PARTS, placesOf, puppet} from '../art/puppets.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {blend, color, xy} from '../lib/draw.mjs';

const W = 560;
const H = 640;
const SCALE = 1.22;
const FACE_Y = 232;

/** Eyes, brows and mouths, as in leader_heads/faces.mjs. */
const CHEERS = [
  ['starry', 'up', 'laugh'],
  ['smile', 'up', 'laugh'],
  ['wink', 'doubt', 'grin'],
];
const MOODS = {
  win: {looks: CHEERS, turn: -0.1, light: {tint: '#ffd88a', way: [-0.6, -0.8], strong: 0, shade: '#2a0c48'}},
  lose: {
    looks: [['sad', 'sad', 'wobble']],
    turn: -0.12,
    light: {tint: '#cfe0ff', way: [0.6, -0.8], strong: 0, shade: '#0c0a2a'},
  },
};

function colorsOf({colors, palette}) {
  const [dark, , , accent] = colors ?? PALETTES[palette].figure;
  return {dark, accent};
}
/** Sheets on the shoulders, lit like those of a puppet. */
const paper =
  (picture, base, {shade}) =>
  (shape, tone, {shadow = 7, alpha} = {}) => {
    const {x, y, scale} = base;
    const paint = {
      from: [x - 90 * scale, y - 130 * scale],
      to: [x + 90 * scale, y + 230 * scale],
      stops: [
        [0, blend(tone, '#fff2d0', 0.2)],
        [0.45, tone],
        [1, blend(tone, shade, 0.36)],
      ],
    };
    picture.fill(shape, paint, {place: base, shadow: shadow * scale, alpha});
  };
function cape(cut, c) {
  const [red, , blue] = color(c.accent);
  const lining = blend(c.accent, red > blue ? '#8a1f34' : '#241468', 0.5);
  cut(
    'M-40 -56C-118 -42 -146 24 -156 130C-164 200 -206 240 -214 330L-214 440L214 440C226 380 250 330 262 262C226 262 190 232 172 170C168 84 152 -38 40 -56Z',
    lining,
    {shadow: 12},
  );
  cut(
    'M262 262C226 262 190 232 172 170C180 226 196 262 226 284C220 330 200 380 190 440L214 440C226 380 250 330 262 262Z',
    c.dark,
    {shadow: 4},
  );
  // Folds widen towards the hem, each with a lit side.
  const [deep, lit] = [blend(lining, '#140828', 0.6), blend(lining, '#fff0c8', 0.4)];
  const fold = (x, to, wide, tone, alpha) =>
    cut(`M${x} -20Q${x * 1.25} 60 ${to} 270H${to + wide}Q${x * 1.25 + wide} 60 ${x} -20Z`, tone, {shadow: 0, alpha});
  for (const [x, to] of xy([-92, -134, -107, -159, -117, -183, 84, 106, 106, 138, 124, 168])) {
    fold(x, to, 17, deep, 0.75);
    fold(x + 2, to + 16, 8, lit, 0.7);
  }
}

/** Warm light from behind along the cheeks. */
function warmEdge(p, {features, build, side}, {x, y, turn, scale}) {
  const size = scale * build.head * (features.size ?? 1);
  const up = (build.lift ?? 0) * scale;
  const place = {x: x + Math.sin(turn) * up, y: y - Math.cos(turn) * up, turn, sx: side * size, sy: size};
  const face = p.cover(features.face, place);
  for (const [by, alpha] of [
    [9, 0.25],
    [4, 0.55],
  ])
    // prettier-ignore
    for (const way of [-1, 1])
      p.paint(without(face, p.cover(moved(features.face, way * by, -by * 0.4), place)), '#ffe2a0', {isFlat: true, alpha});
}

function bust(id, mood) {
  const {looks, turn, light} = MOODS[mood];
  const usual = bustOf(id, {side: -1, head: 0.82, neck: 160});
  const leader = {...usual, build: {...usual.build, shoulder: 64}, lit: light};
  const p = new PaintedPicture(W, H, light, {x: W / 2, y: FACE_Y, radius: 110 * SCALE});
  p.isSmooth = true;
  const place = {x: W / 2 - 4, y: FACE_Y, scale: SCALE};
  const pose = {head: {turn}};
  const at = placesOf(leader, place, pose);
  const face = looks[id % looks.length];
  const usually = (name) => {
    if (!drawHead(p, leader, place, pose, name)) puppet(p, leader, place, pose, face, name);
  };
  /** What is behind a leader, small enough for the picture. */
  const behind = (name) => {
    const size = SCALE * 0.76;
    const to = placesOf(leader, {x: 0, y: 0, scale: size}, pose)[name];
    puppet(p, leader, {x: at[name].x - to.x, y: at[name].y - to.y - 84, scale: size}, pose, face, name);
  };
  const parts = {
    aura: () => behind('aura'),
    wings: () => behind('wings'),
    hair: () => {
      usually('hair');
      cape(paper(p, at.body, light), colorsOf(leader));
    },
    fringe: () => {
      if (mood === 'win' && !leader.features.isBearded) warmEdge(p, leader, at.head);
      usually('fringe');
    },
    hat: () => {
      usually('hat');
      usually(`brows_${face[1]}`);
    },
    [`eyes_${FACES.skin_01[0]}`]: () => {
      usually(`eyes_${face[0]}`);
      usually(`mouth_${face[2]}`);
    },
  };
  // From back to front. Names with an underscore are kinds of eyes, brows and mouths: the first of them draws eyes and
  // mouth, and the others draw nothing. The cape covers the arms.
  for (const [name] of PARTS)
    if (parts[name]) parts[name]();
    else if (!/_|palm|lower|fore|hem|item|free|arm|hand/.test(name)) usually(name);
  return p.finish(0);
}

export const PICTURES = Object.fromEntries(
  [...CLASSES.map((_, i) => i + 1), 500002, ...LOOKS.map(([id]) => id)].flatMap((id) =>
    Object.keys(MOODS).map((mood) => [
      `Ui/ClassChar/Textures/Base/class_${String(id).padStart(2, '0')}_base_${mood}.png`,
      () => bust(id, mood),
    ]),
  ),
);
