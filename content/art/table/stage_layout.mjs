// The layout of a stage, with its moving parts.
import {blend, color, hex, random, xy} from '../../lib/draw.mjs';
import {fleet} from './afloat.mjs';
import {anglesOf, FACING, FLOOR, GROUND, MARGIN, MAT, number, PAGE, paletteOf, piecesOf} from './field.mjs';
import {isOpen, landmark} from './horizons.mjs';
import {BACKDROP} from './skylines.mjs';

const spark = (color, fields) => ({
  playOnAwake: false,
  duration: 2.2,
  burst: 26,
  emissionRate: 40,
  radius: 620,
  startLifetime: 2.4,
  startSpeed: 130,
  startSize: 26,
  endSize: 0.2,
  endAlpha: 0,
  startColor: color,
  sortingOrder: -20,
  ...fields,
});

const SYSTEMS = {
  opening: (color) => spark(color),
  shake: (color) =>
    spark(color, {
      duration: 1.2,
      burst: 70,
      emissionRate: 30,
      radius: 1000,
      startSpeed: 30,
      direction: [0, 0, 1],
      spread: 50,
      startSize: 22,
      startLifetime: 1.8,
    }),
  glow: (color) =>
    spark(color, {
      loop: true,
      burst: 0,
      emissionRate: 9,
      radius: 50,
      startSpeed: 26,
      startSize: 24,
      startLifetime: 1.8,
      direction: [0, 0, -1],
      spread: 20,
      fadeIn: 0.3,
    }),
  burst: (color) =>
    spark(color, {
      duration: 1,
      burst: 34,
      emissionRate: 24,
      radius: 60,
      startSpeed: 260,
      drag: 2,
      startSize: 30,
      startLifetime: 1.4,
      variety: 0.5,
    }),
  fountain: (color) =>
    spark(color, {
      duration: 1.6,
      burst: 20,
      emissionRate: 110,
      radius: 40,
      startSpeed: 900,
      direction: [0, 0, -1],
      spread: 14,
      startSize: 60,
      startLifetime: 1.3,
      drag: 1,
      variety: 0.5,
    }),
  smoke: (color) =>
    spark(color, {
      loop: true,
      burst: 0,
      emissionRate: 5,
      radius: 700,
      startSpeed: 20,
      startSize: 260,
      endSize: 1.6,
      startLifetime: 5,
      fadeIn: 0.4,
      startColor: `${color}30`,
    }),
};

const kindOf = (name) =>
  [
    [/^opening|start|candle_road/, 'opening'],
    [/shake|leaf|book/, 'shake'],
    [/^base|^light(_l)?$|stay|fog|candle/, 'glow'],
    [/pillar/, 'fountain'],
    [/./, 'burst'],
  ].find(([what]) => what.test(name))[1];

/**
 * The layout of a stage. row: of the table of stages; scene: its parts, from the folder of stage `from`; tint: another
 * light; dust, spark: colours of its particles.
 */
export function stageLayout(row, scene, from, {tint = '#ffffff', dust = scene.dust, spark: sparks = scene.spark} = {}) {
  const look = (name) => `Bg/3DField${number(from)}/${name}`;
  const P = paletteOf(scene);
  const sizes = piecesOf(scene, P);
  const children = [];
  const ownPieces = row.id === from;
  const node = (name, at, right, up, rest) => ({
    name,
    position: at.map(Math.round),
    rotation: anglesOf(right, up),
    ...rest,
  });
  const paper = ([w, h], [pw, ph], order, source, more) => ({
    scale: [w / pw, h / ph, 1],
    SpriteRenderer: {
      ...source,
      sharedMaterial: look('paper'),
      pixelsPerUnit: 1,
      sortingOrder: order,
      ...(tint !== '#ffffff' && {color: tint}),
      ...more,
    },
  });
  const piece = (name) => ({atlas: look('pieces'), spriteName: name});
  /** Everything around the table is darkened, the more the further away it is. */
  const shaded = (tone) => ({color: hex(color(tint).map((v, i) => v * color(tone)[i]))});
  const glowing = shaded('#b8a4ac');
  const dusk = (x, y) =>
    shaded(blend('#8c88b4', '#2c2e58', Math.max(0, Math.min(1, (Math.hypot(x * 0.8, y) - 600) / 520))));
  const place = (name, at, right, up, size, picture, order, source, more) =>
    children.push(node(name, at, right, up, paper(size, picture, order, source, more)));
  const flat = (name, w, h, at, size, order, more) =>
    place(name, at, [1, 0, 0], [0, 1, 0], [w, h], size, order, {sprite: look(name)}, more);
  /** A piece that stands on the ground and faces the camera. */
  const standing = (name, [x, y], size, picture, order, source, {sink = 0, ...more} = {}) =>
    children.push({
      name,
      tag: PAGE,
      position: [x, y, GROUND],
      rotation: FACING,
      children: [{name: 'picture', position: [0, size[1] / 2 - sink, 0], ...paper(size, picture, order, source, more)}],
    });
  /** A shadow at the foot, however wide that is. Things in the air have a deep one. */
  const shadow = (x, y, wide) =>
    place(
      'shade',
      [x, y, GROUND - 3],
      [1, 0, 0],
      [0, 1, 0],
      [wide, Math.min(wide * 0.4, 200)],
      sizes.shade,
      -64,
      piece('shade'),
      {color: '#ffffff'},
    );

  // ---- far away
  const hall = !isOpen(row.id);
  const far = hall ? [2500, 12600] : [3500, 16000];
  flat('land', 13000, 13000, [0, 0, GROUND], [512, 512], -90);
  standing(
    'backdrop',
    [0, far[0]],
    [far[1], (far[1] * BACKDROP[1]) / BACKDROP[0]],
    BACKDROP,
    -89,
    {sprite: `Bg/3DField${number(row.id)}/backdrop`},
    {color: hall ? tint : '#ffffff'},
  );
  if (!hall)
    for (const [k, y, wide] of [
      [0, 2700, 13600],
      [1, 1900, 11200],
    ])
      standing(
        `hill${k}`,
        [0, y],
        [wide, wide / 14],
        [2048, 256],
        -88 + k,
        {sprite: look(`hill${k}`)},
        {sink: wide / 60},
      );
  flat('floor', FLOOR[0], FLOOR[1], [0, FLOOR[2], GROUND - 2], [1536, 1024], -70, dusk(0, 0));
  const next = random(9);
  const all = [...scene.marks];
  for (let i = 0; i < (scene.wood ?? (hall ? 8 : 22)); i++) {
    const x = (i % 2 ? 1 : -1) * (900 + next() * 1900);
    const y = 1150 + next() * 900;
    const kind = next();
    const size = next();
    all.push([kind < 0.94 || hall ? (kind < 0.4 ? 'tall1' : 'tall2') : 'house', x, y, (hall ? 600 : 280) + size * 260]);
  }
  const own = landmark(row.id);
  for (const [kind, x, y, height] of all) {
    if (own && kind !== 'mark' && Math.abs(x) < 400) continue; // it would cover the landmark
    const isOwn = own && kind === 'mark';
    const size = isOwn ? own.size : sizes[kind];
    const tall = isOwn ? (1900 * size[1]) / 1000 : height;
    const wide = (size[0] * tall) / size[1];
    shadow(isOwn ? 0 : x, y, wide * 1.2);
    if (kind === 'mark') {
      // low things hide its lower end
      const [w, h] = sizes.bush;
      const n = Math.round(wide / 210);
      for (let i = 0; i <= n; i++) {
        const size = 105 + ((i * 37) % 50);
        standing(
          'bush',
          [(isOwn ? 0 : x) + (i / n - 0.5) * wide, y - 20 - ((i * 29) % 40)],
          [(w / h) * size, size],
          [w, h],
          -61,
          piece('bush'),
          shaded('#b4b0cc'),
        );
      }
    }
    if (isOwn)
      standing(kind, [0, y], [wide, tall], size, -62, {sprite: `Bg/3DField${number(row.id)}/mark`}, {color: '#ffffff'});
    else standing(kind, [x, y], [wide, tall], size, -62, piece(kind));
  }

  // ---- parts that the resting camera sees, too
  const light = (x, y, glow) =>
    place('light', [x, y, GROUND - 3], [1, 0, 0], [0, 1, 0], [glow, glow * 0.8], [256, 256], -65, piece('light'));
  const toy = scene.toy ??
    Object.values(scene.parts ?? {}).find((part) => part.toy) ?? {at: [-930, 210], height: 230, piece: 'house'};
  const toyAt = toy.at ?? [-780, 600];
  const taken = [
    ...(row.gimic?.length ? [toyAt] : []),
    ...Object.values(scene.parts ?? {})
      .filter((part) => part.at)
      .map((part) => part.at),
  ];
  const near = [
    ['tall2', 20, 900, 330],
    ['tall1', 150, 860, 250],
    ['post', -1010, -340, 380],
    ['house', -1125, 190, 330],
  ];
  for (const s of [-1, 1]) {
    near.push(
      ['tall2', s * 520 + 30, 700, 340],
      ['tall1', s * 300, 790, 330],
      ['tall2', s * 730, 760, 380],
      ['tall1', s * 900, 690, 330],
      ['bush', s * 380, 650, 90],
      ['post', s * 850, 500, 330],
      ['tall2', s * 1150, 620, 400],
      ['tall1', s * 1060, 480, 290],
      ['bush', s * 960, 330, 100],
      ['tall2', s * 1180, 250, 350],
      ['tall1', s * 1230, -40, 340],
      ['bush', s * 1090, 60, 90],
      ['tall2', s * 1190, -330, 330],
      ['bush', s * 900, -560, 90],
    );
  }
  near.forEach(([kind, x, y, height]) => {
    if (taken.some(([tx, ty]) => Math.hypot(tx - x, (ty - y) * 1.3) < (kind === 'house' ? 320 : 150))) return;
    const [w, h] = sizes[kind];
    const wide = (w * height) / h;
    shadow(x, y, wide * 1.2);
    if (kind === 'post') light(x + 50, y - 40, 560);
    if (kind === 'house') light(x, y - 90, 620);
    standing(kind, [x, y], [wide, height], [w, h], -61, piece(kind), /post|house/.test(kind) ? glowing : dusk(x, y));
  });

  // ---- the lit plinth of the table
  const before = children.length;
  for (const [x, y, w, right] of [
    [0, 406, 1310, [-1, 0, 0]],
    [-655, 22, 768, [0, 1, 0]],
    [655, 22, 768, [0, -1, 0]],
    [0, -362, 1310, [1, 0, 0]],
  ]) {
    place('side', [x, y, (GROUND + 20) / 2], right, [0, 0, -1], [w, GROUND - 20], [1024, 224], -50, {
      sprite: look('side'),
    });
  }
  const {side, above, below} = MARGIN;
  const sheet = [MAT[0] + 2 * side, MAT[1] + above + below];
  // The table has its own lamps, but cards stay the brightest things on it.
  place(
    'mat',
    [0, 22 + (above - below) / 2, 20],
    [1, 0, 0],
    [0, 1, 0],
    sheet,
    sheet,
    -40,
    {sprite: own ? `Bg/3DField${number(row.id)}/mat` : look('mat')},
    {color: own ? '#e8e8f4' : blend(blend(tint, '#ffffff', 0.4), '#5a5878', 0.25)},
  );
  children.push(...fleet((size, own, name) => paper(size, own, -39, piece(name), glowing)));
  for (const [x, y] of xy([850, -190, 865, 180])) {
    // each on its own foot
    place(
      'foot',
      [x, y - 96, (GROUND + 34) / 2],
      [1, 0, 0],
      [0, 0, -1],
      [150, GROUND - 34],
      [256, 320],
      -50,
      {sprite: look('tray')},
      shaded('#6c6a8c'),
    );
    flat('tray', 176, 220, [x, y, 30], [256, 320], -41);
  }
  children.push({name: 'table', children: children.splice(before)});

  // ---- named parts, each at its path below the model
  const model = {name: row.model, children: []};
  const put = (path, made) => {
    let list = model.children;
    const names = path.split('/');
    const last = names.pop();
    for (const name of names) {
      let found = list.find((child) => child.name === name);
      if (!found) list.push((found = {name}));
      list = found.children ??= [];
    }
    const found = list.find((child) => child.name === last);
    if (found) Object.assign(found, {...made, children: [...(found.children ?? []), ...(made.children ?? [])]});
    else list.push({...made, name: last});
    return list;
  };
  /** A piece that turns around its foot. Doors have hinges at one side. */
  const moving = ({piece: kind, at: [x, y], height, lift = 0, pivot = 'foot', color: own, toy: isToy}) => {
    const [w, h] = sizes[kind];
    const wide = (w * height) / h;
    const hinge = {foot: 0, left: -0.5, right: 0.5}[pivot] * wide;
    const middle = [-hinge, lift + height / 2, 0];
    const sprite = paper([wide, height], [w, h], -60, piece(kind), {
      ...glowing,
      ...(own && {color: own}),
      ...(pivot === 'right' && {flipX: true}),
    });
    if (!lift) shadow(x, y, wide * 1.2);
    return {
      tag: PAGE,
      position: [x + hinge, y, GROUND],
      rotation: FACING,
      Animator: {motions: 'Animation/Stage'},
      children: [
        {name: 'it', children: [{name: 'picture', position: middle, ...sprite}]},
        ...(isToy
          ? [{name: 'touch', tag: 'FieldGimic1', position: middle, BoxCollider: {size: [wide, height, 30]}}]
          : []),
      ],
    };
  };
  const parts = (row.parts ?? '')
    .split(' ')
    .filter((word) => word && word !== '@')
    .map((word) => {
      const [key, path] = word.split('=');
      return [key, path ?? row.prefix + key];
    });
  const SPOTS = xy([
    -880, 560, 880, 560, -1050, 60, 1060, -60, -420, 800, 420, 800, -1060, 420, 1060, 420, -1000, -250, 1000, -330,
  ]);
  const ROLES = ['post', 'tall1', 'tall2', 'house'];
  const COLORS = ['#ffffff', '#ffd2a0', '#a8e8ff', '#ffb0d8', '#c8ffb0'];
  const bush = (i) => ({
    position: [i % 2 ? 110 : -110, 60, 0],
    Animator: {motions: 'Animation/Stage'},
    children: [{name: 'it', ...paper([120, 60], sizes.bush, -59, piece('bush'))}],
  });
  const screenOf = (i) => ({
    piece: 'screen',
    at: [-1090, -130],
    height: 170,
    color: blend(COLORS[i % COLORS.length], '#2c2e58', 0.5),
  });
  const plain = (i) => {
    const at = SPOTS[i % SPOTS.length];
    return {piece: ROLES[i % 4], at, height: 250, ...dusk(...at)};
  };
  let hasToy = false;
  parts.forEach(([key, path], i) => {
    const own = ownPieces && scene.parts?.[key];
    const isScreen = /screen|monitor|noise/.test(path);
    const depth = path.split('/').length;
    if (own?.own) return; // these follow below, in the model's own space
    const made = own ? moving(own) : depth > 1 ? bush(i) : moving(isScreen ? screenOf(i) : plain(i));
    hasToy ||= !!own?.toy;
    put(path, made);
  });
  if (row.shows)
    row.shows
      .split(' ')
      .forEach((path, i) =>
        put(path, {
          tag: PAGE,
          position: [...xy([-1060, -150, 1120, -510, -1060, 240, -420, 790, 420, 790, 0, 830])[i % 6], GROUND],
          rotation: FACING,
          children: [
            {
              name: 'picture',
              position: [0, 82, 0],
              ...paper([220, 165], sizes.screen, -60, piece('screen'), shaded('#6c6a8c')),
            },
          ],
        }),
      );
  if (scene.space && ownPieces) {
    // The model has a space of its own. Everything else uses the table's space again.
    const {scale, right, up, at} = scene.space;
    const z = [
      right[1] * up[2] - right[2] * up[1],
      right[2] * up[0] - right[0] * up[2],
      right[0] * up[1] - right[1] * up[0],
    ];
    const home = [right, up, z].map((axis) => -axis.reduce((sum, v, i) => sum + v * at[i], 0) / scale);
    Object.assign(model, {position: at, scale: [scale, scale, scale], rotation: anglesOf(right, up)});
    const back = (axis) => [right[axis], up[axis], z[axis]];
    for (const [key, path] of parts) {
      const part = scene.parts[key];
      const [w, h] = sizes[part.piece];
      const height = part.height / scale;
      const size = [(w / h) * height, height];
      put(path, {
        position: part.own,
        children: [
          ...[
            [-50, 0, 0],
            [0, 90, 0],
          ].map((rotation) => ({
            name: 'picture',
            tag: 'Aloft',
            rotation,
            scale: [size[0] / w, size[1] / h, 1],
            SpriteRenderer: {...piece(part.piece), sharedMaterial: look('paper'), pixelsPerUnit: 1, sortingOrder: -58},
          })),
          {name: 'touch', tag: 'FieldGimic1', BoxCollider: {size: [...size, 0.1]}},
        ],
      });
      hasToy = true;
    }
    model.back = {position: home, scale: [1 / scale, 1 / scale, 1 / scale], rotation: anglesOf(back(0), back(1))};
  }
  if (row.gimic?.length && !hasToy) {
    const made = moving({...toy, at: toyAt, toy: true, pivot: 'foot'});
    children.push({...made, name: 'toy'});
  }

  // ---- particles
  const system = (name, fields, at, more) => ({name, position: at, ParticleSystem: fields, ...more});
  const particle = (name) => {
    const own = (ownPieces && scene.systems?.[name]) || {};
    const at =
      own.at ?? (/opening|start|candle_road|shake|leaf/.test(name) ? [0, 0, 10] : [toyAt[0], toyAt[1] + 60, 120]);
    const count = own.ten ? 10 : /^gimic_on/.test(name) ? 3 : name === 'base' ? 2 : 0;
    if (count) {
      const children = Array.from({length: count}, (_, i) => {
        const a = count === 10 ? Math.PI * (0.06 + i * 0.0978) : Math.PI * (0.25 + i * 0.25);
        return system(
          `${name}_${i}`,
          {
            ...SYSTEMS[own.rises ? 'fountain' : name === 'base' ? 'glow' : 'burst'](own.ten ?? sparks),
            ...(own.ten && !own.rises && {loop: true, duration: 1, startSpeed: 30, startSize: 40, emissionRate: 12}),
            ...(own.rises && {startSpeed: 300, startSize: 24}),
          },
          [Math.cos(a) * 960, Math.sin(a) * 640 + 60, 200],
        );
      });
      return system(name, {playOnAwake: false, emission: false, burst: 0, duration: 1}, [0, 0, 0], {children});
    }
    const kind = Object.keys(own).find((key) => SYSTEMS[key]) ?? kindOf(name);
    return system(name, SYSTEMS[kind](own[kind] ?? sparks), at);
  };
  const dusty = system(
    'dust',
    {
      duration: 10,
      loop: true,
      burst: 0,
      radius: 1000,
      startLifetime: 7,
      startSpeed: 14,
      startSize: 12,
      endSize: 0.5,
      endAlpha: 0,
      emissionRate: 6,
      startColor: dust,
      sortingOrder: -30,
    },
    [0, 60, 0],
  );
  // They rise above the shores, so that they never cover a card or a boat.
  const lanterns = {
    name: 'lanterns',
    children: [-1, 1].map((end) =>
      system(
        'rising',
        {
          duration: 10,
          loop: true,
          burst: 1,
          radius: 110,
          startLifetime: 12,
          startSpeed: 34,
          direction: [0.1 * end, 1, 0],
          spread: 6,
          startSize: 170,
          endSize: 0.12,
          endAlpha: 0.9,
          fadeIn: 0.12,
          variety: 0.35,
          emissionRate: 0.14,
          startColor: '#ffffff',
          texture: look('lantern'),
          sortingOrder: -30,
        },
        [570 * end, -230, 10],
      ),
    ),
  };
  const root = {name: row.particles, children: row.particles ? [dusty, lanterns] : []};
  if (model.back) Object.assign(root, model.back);
  for (const word of (row.systems ?? '').split(' ').filter(Boolean)) {
    const [name, path] = word.split('=');
    if (path) put(path, system(name, SYSTEMS[kindOf(name)](sparks), [0, 120, 0]));
    else root.children.push(particle(name));
  }
  const stand = {name: 'scenery', children, ...model.back};
  delete model.back;
  if (row.particles) model.children.push(root);
  const area = (tag, z, size) => ({name: tag, tag, position: [0, 0, z], BoxCollider: {size: [...size, 2]}});
  const calls = [...JSON.stringify([row.opening, row.gimic]).matchAll(/audio (\d)/g)].map(([, index]) => Number(index));
  const sounds = Array.from(
    {length: Math.max(-1, ...calls) + 1},
    (_, i) => `se_field_${number(row.effects ?? row.id)}_toy_${i + 1}`,
  );
  return {
    layer: 'Battle',
    AudioList: {names: sounds.join(' ')},
    children: [
      {name: 'SetMaterialColorBGManager', SetShaderGlobalColorBG: {}},
      ...(row.model ? [{...model, children: [stand, ...model.children]}] : [stand, dusty, lanterns]),
      area('TapEffectArea1', 24, [MAT[0] - 60, MAT[1] - 60]),
      area('TapEffectArea2', GROUND, [5000, 4000]),
    ],
  };
}
