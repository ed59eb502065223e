// The box that card packs come out of, and how it opens. Its walls are 200 wide and 92 high, its flaps 200 x 100.
export const light = {shader: 'Additive'};
/** A picture of this folder. */
export const picture = (name, width, height, depth, more = {}) => ({
  Picture: {mainTexture: `Gacha/${name}`, width: Math.round(width), height: Math.round(height), depth, ...more},
});

/**
 * For each side of the box, its place in the order of drawing: 0 is the farthest from the camera. Widgets are only
 * visible from the front, so each side has two.
 */
const ORDER = [3, 1, 0, 2];
const face = (folder, name, width, height, depth, isInside) => ({
  name: `${name}${isInside ? 'In' : 'Out'}`,
  ...(isInside && {rotation: [0, 180, 0]}),
  ...picture(`${name}_${isInside ? 'in' : 'out'}`, width, height, depth, {
    pivot: 'Bottom',
    ...(!isInside && {mainTexture: `${folder}/${name}_out`}),
  }),
});
const side = (i, folder) => ({
  name: `side${i}`,
  rotation: [0, 90 * i, 0],
  children: [
    // opens together with the wall, and covers the gap at the fold
    {name: `fold${i}`, position: [0, 0, -94], children: [face(folder, 'wall', 200, 12, 4, true)]},
    {
      name: `wall${i}`,
      position: [0, 0, -100],
      children: [
        face(folder, 'wall', 200, 92, 10 + ORDER[i], true),
        face(folder, 'wall', 200, 92, 30 + ORDER[i], false),
        {
          name: `flap${i}`,
          position: [0, 92, 0],
          rotation: [90, 0, 0],
          children: [
            face(folder, 'flap', 200, 100, 20 + ORDER[i], true),
            face(folder, 'flap', 200, 100, 25 + ORDER[i], false),
          ],
        },
      ],
    },
  ],
});
/** folder: the one with the pictures for the outside of the paper */
export const box = (folder = 'Gacha') => ({
  DrawGroup: {sortingOrder: -20},
  Animator: {motions: 'Gacha/Box'},
  children: [
    {
      name: 'box',
      children: [
        {name: 'ground', position: [0, -4, 0], rotation: [90, 0, 0], ...picture('shadow', 420, 420, 1)},
        {name: 'floor', position: [0, 1, 0], rotation: [90, 0, 0], ...picture('wall_in', 200, 200, 5)},
        {
          name: 'inside',
          position: [0, 2, 0],
          rotation: [90, 0, 0],
          ...picture('glow', 300, 300, 6, {...light, color: '#FFF2C8'}),
        },
        ...[0, 1, 2, 3].map((i) => side(i, folder)),
        {name: 'seal', position: [0, 94, 0], rotation: [90, 0, 0], ...picture('seal', 62, 62, 50)},
      ],
    },
  ],
});
function openSides(parts) {
  for (let i = 0; i < 4; i++) {
    const start = 0.4 + i * 0.16;
    const wall = `box/side${i}/wall${i}`;
    parts[`${wall}/flap${i}`] = {
      turnX: [
        [0, 0],
        [start, 0],
        [start + 0.9, -98],
        [start + 1.4, -80],
      ],
    };
    parts[`box/side${i}/fold${i}`] = {
      turnX: [
        [0, 0],
        [start + 0.6, 0],
        [start + 1.2, -90],
      ],
    };
    parts[wall] = {
      turnX: [
        [0, 0],
        [start + 0.6, 0],
        [start + 1.6, -56],
        [start + 2.1, -45],
      ],
    };
  }
}

const hovering = () => ({
  length: 2.4,
  loop: true,
  parts: {
    'box/inside': {alpha: [[0, 0]]},
    box: {
      y: [
        [0, 0],
        [1.2, 7],
        [2.4, 0],
      ],
      turnY: [
        [0, 0],
        [0.6, 3],
        [1.8, -3],
        [2.4, 0],
      ],
    },
  },
});

/** First the box trembles and the seal breaks. Then the sides open one after the other. */
const motions = () => {
  const broken = [
    [0, 1],
    [0.2, 0.86],
    [0.5, 2.2],
  ];
  const parts = {
    'box/inside': {
      alpha: [
        [0, 0],
        [0.5, 0.1],
        [1.4, 1],
        [3, 0.85],
      ],
    },
    'box/seal': {
      alpha: [
        [0, 1],
        [0.25, 1],
        [0.5, 0],
      ],
      scaleX: broken,
      scaleY: broken,
    },
    box: {
      y: [
        [0, 0],
        [0.25, -9],
        [0.75, 12],
        [1.2, 0],
      ],
    },
  };
  openSides(parts);
  const end = (keys) => [[0, keys.at(-1)[1]]];
  const opened = Object.entries(parts).map(([part, values]) => [
    part,
    Object.fromEntries(Object.entries(values).map(([value, keys]) => [value, end(keys)])),
  ]);
  return {
    idle: hovering(),
    open: {length: 3, next: 'opened', parts},
    opened: {length: 3, loop: true, parts: Object.fromEntries(opened)},
  };
};

export const LAYOUTS = {'Gacha/Box.template': () => box(), 'Gacha/Box.motions': motions};
