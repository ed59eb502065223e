// The scene in which card packs are opened: the objects that move with its camera (the night, the light of rare cards),
// the place of the box, and the screen's buttons. Positions are in units of the scene, where 5.8 are one unit of a card in
// lists.
import {light, picture} from './box_layout.mjs';
import {GIANT as GIANT_SIZE} from './legends.mjs';
import {sea} from './sea_layout.mjs';
import {at, FAR, FIELD_OF_VIEW, NEAR, round, size, swaying} from './stage.mjs';

const turning = (seconds) => ({RotationTween: {style: 'Loop', to: [0, 0, 360], duration: seconds}});
const rocking = (angle, duration) => ({
  RotationTween: {style: 'PingPong', ease: 'InOutSine', from: [0, 0, -angle], to: [0, 0, angle], duration},
});

// ---- objects in front of the camera
/** Place and size on a 1280 x 720 screen, and the seconds for a swing. */
const lanterns = [
  [150, 130, 60, 5.2],
  [1180, 300, 84, 6.4],
  [70, 330, 76, 5.8],
  [1020, 180, 40, 7.1],
  [330, 70, 34, 6.7],
  [1225, 520, 46, 5.5],
].map(([x, y, pixels, seconds], i) => {
  const place = at(x, y, FAR);
  return {
    name: `lantern${i}`,
    ...picture('lantern', size(pixels, FAR), size(pixels, FAR), 3),
    ...swaying(place, [place[0] + 90, place[1] + 260, 0], seconds),
  };
});
const backdrop = () => ({
  name: 'backdrop',
  position: [0, 0, FAR],
  Panel: {sortingOrder: -100},
  children: [
    {name: 'sky', ...picture('night', size(1310, FAR), size(737, FAR), 0)},
    ...lanterns,
    {name: 'BgBlackTex', ...picture('dark', size(1400, FAR), size(788, FAR), 5)},
    {name: 'DarkSideTex', ...picture('dark', size(1400, FAR), size(788, FAR), 6)},
  ],
});
/**
 * Cranes that burst out from behind the card of a legend, away from it in all directions. They get larger on the way.
 * Place and size on a 1280 x 720 screen, and how far each has turned from its way
 */
const cranes = [
  [104, 112, 138, 14],
  [1066, 214, 92, -16],
  [146, 486, 80, 26],
  [1100, 560, 154, 20],
].map(([x, y, pixels, turn], i) => {
  const [dx, dy] = [x - 640, 340 - y];
  const way = Math.sign(dx);
  const start = at(640 + dx * 0.3, 340 - dy * 0.3, NEAR);
  const wing = size(pixels, NEAR);
  const beat = (depth, part, position, duration) => ({
    name: 'wing',
    position: position.map(round),
    ...picture('wing', wing * part, wing * part, depth),
    ScaleTween: {style: 'PingPong', ease: 'InOutSine', from: [1, 1, 1], to: [1, 0.2, 1], duration},
  });
  return {
    name: `crane${i}`,
    scale: [way, 1, 1],
    rotation: [0, 0, Math.round((Math.atan(dy / dx) * 180) / Math.PI) + turn],
    PositionTween: {ease: 'OutCubic', from: start, to: at(x, y, NEAR), duration: 0.9},
    children: [
      beat(8, 0.9, [-wing * 0.04, wing * 0.02, 0], 0.3 + i * 0.02),
      {name: 'body', ...picture('crane', wing, wing, 9)},
      beat(10, 1, [0, 0, 0], 0.3 + i * 0.02),
    ],
  };
});
/** Lanterns that rise a little beside the card. Place and size on a 1280 x 720 screen, and the seconds for a swing */
const risingLanterns = [
  [128, 236, 92, 5.2],
  [352, 126, 50, 6.1],
  [322, 592, 62, 5.7],
  [1150, 380, 96, 5.4],
  [1216, 112, 56, 6.6],
  [968, 594, 56, 6.3],
].map(([x, y, pixels, duration], i) => ({
  name: `risingLantern${i}`,
  ...picture('lantern', size(pixels, NEAR), size(pixels, NEAR), 4),
  ...swaying(at(x, y + 14, NEAR), at(x, y - 14, NEAR), duration),
}));
/** The middle of the giant's picture on a 1280 x 720 screen, and half its size. */
const GIANT = [GIANT_SIZE.width / 3, GIANT_SIZE.height / 3];
/**
 * Scraps of the torn card, which fly towards the player. Each has its place on a 1280 x 720 screen, its size there, one of
 * two pictures, and an angle.
 */
const scraps = [
  [716, 36, 74, 1, 20],
  [1092, 62, 66, 2, 130],
  [1134, 150, 104, 1, 250],
  [1106, 400, 84, 2, 60],
  [1168, 560, 150, 1, 170],
  [214, 60, 62, 1, 210],
].map(([x, y, pixels, kind, angle], i) => {
  const inGiant = (...place) => at(...place, NEAR).map((v, k) => round(v - at(...GIANT, NEAR)[k]));
  const turned = (by) => [0, 0, angle + by];
  return {
    name: `scrap${i}`,
    ...picture(`scrap_${kind}`, size(pixels, NEAR), size(pixels, NEAR), 6),
    PositionTween: {ease: 'OutCubic', from: inGiant(860, 300), to: inGiant(x, y), duration: 1 + i * 0.08},
    RotationTween: {style: 'PingPong', ease: 'InOutSine', from: turned(-25), to: turned(25), duration: 2.4 + i * 0.3},
  };
});
/** What is around giants besides their light, by their cards' ids. Code shows it. */
const surroundings = {
  name: 'surroundings',
  children: [{name: '101041010', active: false, children: sea}], // Whale of the Night Sky
};
/**
 * The figure of a legendary card, which has left it and drifts across the screen in its own light. Code sets its
 * picture, one of those in legends.mjs.
 */
const giant = () => {
  const [width, height] = GIANT.map((half) => 2 * half);
  const drift = {
    name: 'drift',
    ...swaying([-40, -30, 0], [50, 40, 0], 3.6),
    children: [
      {
        name: 'giantLight',
        position: at(400, 330, NEAR),
        ...picture('glow', size(1250, NEAR), size(1150, NEAR), 4, {...light, color: '#8FA8FFB0'}),
      },
      {
        name: 'giantFigure',
        position: at(...GIANT, NEAR),
        Panel: {}, // code puts it in front of the card, or behind all cards
        ...picture('glow', size(width, NEAR), size(height, NEAR), 5),
        children: scraps,
      },
    ],
  };
  // Code adapts the room to the screen's shape, and moves the giant in it.
  return {name: 'giantRoom', children: [{name: 'giant', active: false, children: [drift]}, surroundings]};
};
/**
 * Light around a card. Code puts it in place. card: the card's width on a 1280 x 720 screen. near: the colour of the
 * rays. Directly around the card it is dark, so that the frame stands out. With `far`, the light is made of sheets of
 * paper: `far` is the colour of the large ones, and `near` that of the small ones. more: what is in front of the light
 */
const glory = (name, {sky, alpha, near, far, ring, card, more = []}) => ({
  name,
  active: false,
  position: [0, 0, NEAR],
  Panel: {sortingOrder: 10, alpha: 0},
  children: [
    {name: 'radiance', ...picture('radiance', size(1500, NEAR), size(844, NEAR), 0, {color: sky, alpha})},
    {
      name: `${name}Rays`,
      children: far
        ? [
            {
              name: 'largePaper',
              ...picture('paper_far', size(1240, NEAR), size(1240, NEAR), 1, {color: far}),
              ...rocking(5, 7),
            },
            {
              name: 'smallPaper',
              ...picture('paper_near', size(800, NEAR), size(800, NEAR), 3, {color: near}),
              ...rocking(-5, 6),
            },
          ]
        : [
            {
              name: 'rays',
              ...picture('rays_1', size(1560, NEAR), size(1560, NEAR), 1, {...light, color: near}),
              ...turning(26),
            },
            {
              name: 'circles',
              ...picture('circles', size(ring, NEAR), size(ring, NEAR), 3, {...light, color: '#FFEBC0'}),
              ...turning(60),
              ScaleTween: {ease: 'OutBack', from: [0.4, 0.4, 1], to: [1, 1, 1], duration: 0.5},
            },
            {
              name: 'shade',
              ...picture('halo', size(card * 2.1, NEAR), size(card * 2.5, NEAR), 9, {color: '#120A3AF0'}),
            },
          ],
    },
    ...more,
  ],
});

// ---- parts of the screen, in units of the screen
const text = (name, position, fontSize, width, height, depth, more = {}) => ({
  name,
  position,
  Label: {
    fontSize,
    width,
    height,
    depth,
    color: '#FFFDEB',
    effect: 'Outline8',
    effectColor: '#120F2A',
    effectDistance: 1.2,
    ...more,
  },
});
/** At an edge or corner of the screen, on screens of any shape. */
const near = (side, x, y) => ({ScreenAnchor: {side, pixelOffset: [x, y], runOnlyOnce: false}});
const button = (name, place, sprite, width, height, fontSize, id) => ({
  name,
  ...place,
  Sprite: {atlas: 'Atlas/Common', spriteName: sprite, type: 'Sliced', width, height, depth: 5},
  BoxCollider: {},
  Button: {pressedScale: 0.95},
  children: [
    {...text(`${name}Text`, [0, 1], fontSize, width - 20, height - 10, 6), StaticTextForUILabel: {m_textID: id}},
  ],
});
const screen = () => ({
  name: 'screen',
  layer: 'UI',
  Panel: {sortingOrder: 5},
  children: [
    button('SkipBtn', near('TopRight', -62, -34), 'btn_common_01_s_off', 104, 42, 18, 'Scenario_0003'),
    button('OkBtn', near('BottomRight', -68, 42), 'btn_common_02_m_off', 116, 56, 24, 'Common_0004'),
    {
      ...text('LabelPackUnit', [0, 0], 20, 240, 30, 5, {pivot: 'Left', color: '#D9D2F0'}),
      ...near('BottomLeft', 12, 30),
    },
    {
      name: 'TouchObj',
      ...near('Bottom', 0, 58),
      Sprite: {
        atlas: 'Atlas/Common',
        spriteName: 'pill',
        type: 'Sliced',
        width: 250,
        height: 40,
        depth: 4,
        color: '#0B0C26C0',
      },
      AlphaTween: {style: 'PingPong', ease: 'InOutSine', from: 1, to: 0.45, duration: 0.8},
      children: [{...text('touchText', [0, 1], 20, 230, 30, 5), StaticTextForUILabel: {m_textID: 'Common_0009'}}],
    },
    {
      name: 'namePlate',
      ...near('Bottom', 0, 54),
      Panel: {depth: 3, alpha: 0},
      children: [
        {name: 'plate', position: [0, -2], ...picture('name_ribbon', 500, 110, 1)},
        {name: 'ranks', position: [-4, 19], ...picture('ranks', 168, 42, 2, {pivot: 'Right'})},
        text('rarityLabel', [6, 20], 32, 180, 40, 2, {pivot: 'Left', effectColor: '#2A1048'}),
        text('nameLabel', [0, -13], 24, 370, 34, 2, {color: '#FFFFFF', effectColor: '#1C1050'}),
      ],
    },
  ],
});

const gachaObj = () => ({
  comment: 'The opening of card packs.',
  children: [
    {
      name: 'GachaCamera',
      layer: 'MyPageCardList',
      // sees only the layer MyPageCardList
      Camera: {
        fieldOfView: FIELD_OF_VIEW,
        nearClipPlane: 0.05,
        farClipPlane: 100,
        depth: -1,
        cullingMask: 1 << 18,
        clearFlags: 'Depth',
      },
      children: [
        backdrop(),
        glory('silver', {sky: '#5b7cc0', alpha: 0.48, near: '#CFE4FF70', ring: 600, card: 200}),
        glory('gold', {sky: '#E09A34', alpha: 0.75, near: '#FFD98AA0', ring: 620, card: 300}),
        glory('legend', {
          sky: '#33207C',
          alpha: 1, // hides the other cards
          near: '#FFFFFF', // the sheets are golden
          far: '#4A3494',
          more: [...risingLanterns, giant(), ...cranes],
        }),
      ],
    },
    {
      name: 'GachaBox',
      layer: 'MyPageCardList',
      scale: [4.6, 4.6, 4.6],
      children: [
        {name: 'tilt', rotation: [-35, 0, 0], children: [{name: 'boxPlace', rotation: [0, 40, 0]}]},
        {
          name: 'boxLight',
          position: [0, 20, 0],
          active: false,
          Panel: {sortingOrder: -10},
          children: [
            {
              name: 'shine',
              ...picture('shine', 560, 620, 1, {...light, pivot: 'Bottom'}),
              ScaleTween: {
                style: 'PingPong',
                ease: 'InOutSine',
                from: [0.94, 0.97, 1],
                to: [1.05, 1.03, 1],
                duration: 1.3,
              },
            },
          ],
        },
      ],
    },
    screen(),
  ],
});

export const LAYOUTS = {'Gacha/GachaObj.template': gachaObj};
