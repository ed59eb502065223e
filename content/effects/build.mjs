// Turns the tables of effects into layouts, materials and lists.
import {ARENA_EFFECTS} from './arena.mjs';
import {BACKGROUND_EFFECTS} from './backgrounds.mjs';
import {BINGO_EFFECTS} from './bingo.mjs';
import {EFFECTS, TOUCHES} from './effects.mjs';
import {LISTS} from './lists.mjs';
import {LOOKS} from './looks.mjs';
import {MOMENTS} from './moments.mjs';
import {PACK_EFFECTS} from './packs.mjs';
import {STORY_EFFECTS} from './story.mjs';

const json = (value) => Buffer.from(JSON.stringify(value));
const TABLE_LAYER = 'Battle';
const SCREEN_SCALE = 1 / 540;
const ABOVE_CARDS = 4;

/** The root plays as long as its parts, because code waits for the root. */
export function layout([parts, loops, size = 1, place = TABLE_LAYER], {layer = place, scale = size} = {}) {
  const duration = Math.max(...parts.flatMap(({ParticleSystem: p}) => (p ? (p.startDelay ?? 0) + p.duration : [])));
  const children = parts.map((part, i) => ({
    layer,
    ...part,
    ...(part.ParticleSystem && {
      ParticleSystem: {sortingOrder: ABOVE_CARDS + i, ...(loops && {loop: true}), ...part.ParticleSystem},
    }),
  }));
  return {
    layer,
    scale: [scale, scale, scale],
    ParticleSystem: {emission: false, burst: 0, duration, loop: !!loops},
    children,
  };
}

/** Returns {app: {file: data}, objects: [{path, kind, data}]}. */
export function buildEffects() {
  const objects = [];
  const app = {};
  for (const [look, [, shader]] of Object.entries(LOOKS)) {
    const material = {shader: `Effect/${shader}`, textures: {_MainTex: `Effect/Images/Textures/ef_${look}`}};
    objects.push({path: `Effect/Images/Materials/ef_${look}`, kind: 'material', data: json(material)});
  }
  for (const [name, effect] of Object.entries({
    ...EFFECTS,
    ...MOMENTS,
    ...PACK_EFFECTS,
    ...STORY_EFFECTS,
    ...ARENA_EFFECTS,
    ...BINGO_EFFECTS,
    ...BACKGROUND_EFFECTS,
  }))
    objects.push({path: `Effect/Effects/${name}`, kind: 'template', data: json(layout(effect))});
  for (const [name, effect] of Object.entries(TOUCHES)) {
    const made = layout(effect, {layer: effect[3] ?? 'Loading', scale: SCREEN_SCALE});
    for (const {name: look, ParticleSystem: particles} of made.children) {
      particles.sharedMaterial = `Prefab/Effect/${look}`; // these ship inside the application with their materials
      const [, shader] = LOOKS[look.slice(3)];
      app[`Prefab/Effect/${look}.material.json`] = json({
        shader: `Effect/${shader}`,
        textures: {_MainTex: `Prefab/Effect/${look}_image`},
      });
    }
    app[`Prefab/Effect/${name}.template.json`] = json(made);
  }
  for (const [name, rows] of Object.entries(LISTS)) {
    app[`Json/${name}.json`] = json(rows.map(([TYPE, PATH, NUM, SEPATH]) => ({TYPE, PATH, NUM, SEPATH})));
  }
  app['Json/TouchEffectData.json'] = json(
    [
      ['CMN_INPUT_TOUCH_1', 'touch_1', 4],
      ['CMN_INPUT_TOUCH_2', 'touch_2', 4],
      ['CMN_INPUT_DRAG_1', 'drag_1', 1],
      ['CMN_MYPAGE_EVO_1', 'mypage_evo_1', 1],
    ].map(([TYPE, name, NUM]) => ({TYPE, PATH: `Prefab/Effect/${name}`, NUM})),
  );
  return {app, objects};
}
