// Leaders at the end of a battle. Winners hold up their weapon or tool in lantern light, and losers look at the one
// card that is left. The other hand holds a pole with a card, which the layout puts behind the picture.
import {bustOf, drawHead} from '../art/leader_heads/index.mjs';
import {PaintedPicture} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {FACES} from '../art/faces.mjs';
import {CLASSES, LOOKS} from '../art/goods.mjs';
import {gripPole} from '../art/grips.mjs';
import {moved, without} from '../art/paper.mjs';
import {PARTS, placesOf, puppet} from '../art/puppets.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {blend, color, polygon, xy} from '../lib/draw.mjs';

const W = 560;
const H = 640;

/** Sheets for a joint, lit like those of a puppet. */
const paper =
  (picture, base, {shade}) =>
  (shape, tone, {shadow = 7, alpha, glow = 0, glowColor = tone} = {}) => {
    const {x, y, scale} = base;
    picture.fill(
      shape,
      {
        from: [x - 90 * scale, y - 130 * scale],
        to: [x + 90 * scale, y + 230 * scale],
        stops: [
          [0, blend(tone, '#fff2d0', 0.2)],
          [0.45, tone],
          [1, blend(tone, shade, 0.36)],
        ],
      },
      {place: base, shadow: shadow * scale, glow: glow * scale, glowColor, alpha},
    );
  };

/** A sheet along the line between two joints. wide(way): half its width; from, to: where it starts and ends on its way */
function along([x, y], [u, v], wide, from, to) {
  const long = Math.hypot(u - x, v - y);
  const [dx, dy] = [(u - x) / long, (v - y) / long];
  const side = (s) =>
    Array.from({length: 41}, (_, i) => {
      const way = from + ((to - from) * (1 - Math.cos((Math.PI * i) / 40))) / 2;
      const w = s * wide(way);
      return [x + dx * way - dy * w, y + dy * way + dx * w];
    });
  return polygon([...side(1), ...side(-1).reverse()]);
}
/** Half the width of a sleeve at the shoulder, the elbow and the cuff. */
const [SHOULDER, ELBOW, CUFF] = [26, 19, 24];
/** Upper arm and forearm are sheets of their own, so that the elbow is clear. The last place is the wrist. */
function arm(cut, [shoulder, elbow, wrist], {sleeve: cloth, cuff, skin}) {
  const long = Math.hypot(elbow[0] - shoulder[0], elbow[1] - shoulder[1]);
  const fore = Math.hypot(wrist[0] - elbow[0], wrist[1] - elbow[1]);
  const fold = blend(cloth, '#1a0c38', 0.5);
  const round = (r, way) => Math.sqrt(Math.max(0, r * r - way * way));
  const upper = (way) => (way > long ? round(ELBOW, way - long) : SHOULDER + ((ELBOW - SHOULDER) * way) / long);
  const lower = (way) => (way < 0 ? round(ELBOW, way) : ELBOW + ((CUFF - ELBOW) * way) / fore);
  cut(along(shoulder, elbow, upper, 0, long + ELBOW), blend(cloth, '#1a0c38', 0.16), {shadow: 8});
  const on = (wide, from, to, tone, more) => cut(along(elbow, wrist, wide, from, to), tone, more);
  on(() => 12, fore - 12, fore + 12, blend(skin, '#8a3a4a', 0.1), {shadow: 4});
  on((way) => lower(way) - 2, fore - 10, fore + 2, fold, {shadow: 3});
  on(lower, -ELBOW, fore - 2, cloth, {shadow: 8});
  // folds in the bend of the elbow
  for (const [dx, dy] of xy([-7, 3, 4, 6]))
    cut(
      along(
        [elbow[0] + dx, elbow[1] + dy],
        [wrist[0] + dx, wrist[1] + dy],
        (way) => 2 * Math.sin((Math.PI * way) / 22),
        0,
        22,
      ),
      fold,
      {shadow: 0, alpha: 0.4},
    );
  on((way) => lower(way) + 1.5, fore - 12, fore - 1, cuff, {shadow: 3});
  on((way) => lower(way) + 1.5, fore - 12, fore - 10, '#fff0c0', {shadow: 0, alpha: 0.8});
}

/** A lining that is seen behind a winner and a loser. */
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
const SCALE = 1.34;
const HAND = 1.62;
/** Things that point down after a defeat. */
const SINKS = ['sword', 'hammer'];
/** Things on a pole that reaches the ground, with the colour of the pole. */
const POLES = {staff: (c) => c.middle, spear: () => '#8a6040'};

/** Eyes, brows and mouths, as in leader_heads/faces.mjs. */
const CHEERS = [
  ['starry', 'up', 'laugh'],
  ['smile', 'up', 'laugh'],
  ['wink', 'doubt', 'grin'],
];
// Positions in the picture: elbow and hand of the arm that holds something, and of the arm with the cards.
const POSES = {
  win: {
    looks: CHEERS,
    faceY: 214,
    holds: [[440, 500], [468, 318], 0.07],
    reach: xy([116, 500, 70, 322]),
    turn: -0.1,
    light: {tint: '#ffd88a', way: [-0.6, -0.8], strong: 0, shade: '#2a0c48'},
  },
  lose: {
    looks: [['sad', 'sad', 'wobble']],
    faceY: 218,
    holds: [[440, 420], [456, 506], 0.12],
    reach: xy([116, 500, 70, 322]),
    turn: -0.12,
    light: {tint: '#cfe0ff', way: [0.6, -0.8], strong: 0, shade: '#0c0a2a'},
  },
};

/** How the pole with the card leans, as in layouts.mjs. */
const LEAN = (-8 * Math.PI) / 180;
/** Where the wrist of a fist is. */
const wristBelow = ([elbow, hand]) => {
  const far = Math.hypot(elbow[0] - hand[0], elbow[1] - hand[1]);
  return hand.map((at, k) => at + ((elbow[k] - at) * 38) / far);
};

/** A stance whose hand is at a place relative to the body. */
function poseOf(stance, [x, y], turn) {
  const straight = {turn: 0};
  return {...stance, arm: straight, elbow: straight, hand: {turn, dx: x - 102, dy: y - 64}};
}
function colorsOf({colors, palette, skin}) {
  const [dark, cloth, light, accent] = colors ?? PALETTES[palette].figure;
  return {dark, middle: palette === 'lumen' ? blend(cloth, light, 0.6) : cloth, light, accent, skin};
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

function ending(id, how) {
  const {looks, reach, turn, light, faceY} = POSES[how];
  const [elbow, hand, lean] = POSES[how].holds;
  const usual = bustOf(id, {side: -1, head: 0.66, neck: 146});
  const leader = {...usual, build: {...usual.build, shoulder: 64}, lit: light};
  const p = new PaintedPicture(W, H, light, {x: W / 2, y: faceY, radius: 90 * SCALE});
  p.isSmooth = true;
  const place = {x: W / 2 - 4, y: faceY, scale: SCALE};
  const stance = {head: {turn}};
  const {body} = placesOf(leader, place, stance);
  const inBody = ([x, y]) => [(x - body.x) / SCALE, (y - body.y) / SCALE];
  const isUpsideDown = how === 'lose' && SINKS.includes(leader.holds);
  const pose = poseOf(stance, inBody(hand), lean + (isUpsideDown ? Math.PI : 0));
  const at = placesOf(leader, place, pose);
  const face = looks[id % looks.length];
  const colors = colorsOf(leader);
  const on = (joint) => paper(p, joint, light);
  const look = {sleeve: leader.sleeve ?? colors.middle, cuff: colors.accent, skin: leader.skin};
  const still = {...at.hand, scale: 1.3}; // the same size for all leaders
  /** Keeps the position of its joint, but has another size. */
  const resized = (name, joint, size, up = 0) => {
    const to = placesOf(leader, {x: 0, y: 0, scale: size}, pose)[joint];
    puppet(p, leader, {x: at[joint].x - to.x, y: at[joint].y - to.y - up, scale: size}, pose, face, name);
  };
  const usually = (name) => {
    if (!drawHead(p, leader, place, pose, name)) puppet(p, leader, place, pose, face, name);
  };
  const parts = {
    aura: () => resized('aura', 'aura', SCALE * 0.68, 84), // above the cards, which are behind the leader
    wings: () => resized('wings', 'wings', SCALE * 0.68, 84),
    hair: () => {
      usually('hair');
      cape(on(body), colors);
    },
    fringe: () => {
      if (how !== 'lose' && !leader.features.isBearded) warmEdge(p, leader, at.head);
      usually('fringe');
    },
    hat: () => {
      usually('hat');
      usually(`brows_${face[1]}`);
    },
    item: () => {
      resized('item', 'hand', 1.3);
      if (POLES[leader.holds]) on(still)('M-4 -146L4 -146L5 460L-5 460Z', POLES[leader.holds](colors), {shadow: 5});
    },
    free: () => {
      arm(on(body), [[-64, -30], inBody(reach[0]), inBody(wristBelow(reach))], look);
      const [x, y] = reach[1];
      gripPole(cutter(p, {x, y, scale: HAND}, {strong: 0}).in({flip: -1, turn: LEAN}), leader);
    },
    arm: () => {
      arm(on(body), [[64, -30], inBody(elbow), inBody(wristBelow([elbow, hand]))], look);
    },
    hand: () => gripPole(cutter(p, {...still, scale: HAND}, {strong: 0}), leader),
    [`eyes_${FACES.skin_01[0]}`]: () => {
      usually(`eyes_${face[0]}`);
      usually(`mouth_${face[2]}`);
    },
  };
  // From back to front. Names with an underscore are kinds of eyes, brows and mouths. The first of them draws
  // eyes and mouth, and the others draw nothing. Nor do the parts that `robe`, `arm` and `hold` replace.
  for (const [name] of PARTS)
    if (parts[name]) parts[name]();
    else if (!/_|palm|lower|fore|hem/.test(name)) usually(name);
  return p.finish(0);
}

const two = (n) => String(n).padStart(2, '0');
export const PICTURES = Object.fromEntries(
  [...CLASSES.map((_, i) => i + 1), 500002, ...LOOKS.map(([id]) => id)].flatMap((id) =>
    Object.keys(POSES).map((how) => [
      `Ui/ClassChar/Textures/Base/class_${two(id)}_base_${how}.png`,
      () => ending(id, how),
    ]),
  ),
);
