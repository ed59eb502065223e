// All stages. Eight have their own scene; the others use one of these scenes in another light. field_rows.h explains
// the table of stages, field.mjs what a scene can have. The layouts are made by stage_layout.mjs, which isn't imported
// here, because each change of it would draw all pictures again.
import {readFileSync} from 'node:fs';

import {coarse, number, paletteOf, sign, sunlit} from './field.mjs';
import {backdrop, landmark} from './horizons.mjs';
import arena from './scenes/arena.mjs';
import castle from './scenes/castle.mjs';
import chateau from './scenes/chateau.mjs';
import forest from './scenes/forest.mjs';
import laboratory from './scenes/laboratory.mjs';
import palace from './scenes/palace.mjs';
import temple from './scenes/temple.mjs';
import volcano from './scenes/volcano.mjs';

export const scenes = {1: forest, 2: castle, 3: volcano, 4: palace, 5: temple, 6: chateau, 7: laboratory, 9: arena};

/** Rows of the table that the game reads. Each includes the values of the row that it is based on (`like`). */
export const ROWS = [];
for (const row of JSON.parse(readFileSync(new URL('../../app/Json/BattleStages.json', import.meta.url), 'utf8')))
  ROWS.push({...ROWS.find(({id}) => id === row.like), ...row});
/** The id of the stage whose scene a stage uses. */
export const sceneOf = (row) => (scenes[row.id] ? row.id : (row.scenery ?? row.like));

// Colours of the light, of the dust in it, and of sparks.
export const LIGHTS = {
  8: ['#a8c8ff', '#8ad8ff', '#6ac8ff'],
  10: ['#ffe0b8', '#FFE0A0', '#FFD27A'],
  11: ['#8098e0', '#A8D8FF', '#C8F0FF'],
  14: ['#9a90e0', '#C8B0FF', '#D8C8FF'],
  15: ['#8a90d8', '#C8D8FF', '#B8C8FF'],
  17: ['#a088d0', '#C8A0FF', '#D8A8FF'],
  18: ['#c8a0f0', '#E0A8FF', '#F0A0FF'],
  20: ['#f0907a', '#FF9A5A', '#FF7A4A'],
  21: ['#d8f0b0', '#F0FFB0', '#E8FFA0'],
  22: ['#c0a0d0', '#E8B8FF', '#FFC0E0'],
  23: ['#e08a7a', '#FF8A5A', '#FF6A4A'],
  30: ['#d0a088', '#FFB07A', '#FF9A5A'],
  31: ['#a0e8c0', '#A0FFC8', '#8AFFB8'],
  32: ['#f0d090', '#FFE08A', '#FFD86A'],
  33: ['#f0a0a0', '#FF9A9A', '#FF8A7A'],
  34: ['#98a8f0', '#A8B8FF', '#98A8FF'],
  41: ['#ffe8c0', '#FFE8B0', '#FFE09A'],
  42: ['#90a0d0', '#A8B8F0', '#C0D0FF'],
  43: ['#ffdca0', '#FFE0A0', '#FFD88A'],
  51: ['#c0e8ff', '#C0F0FF', '#A8F0FF'],
  52: ['#ffc8e0', '#FFD0E8', '#FFB8E0'],
  61: ['#c0a0ff', '#D0A8FF', '#C08AFF'],
  62: ['#90e0d0', '#A0FFE8', '#8AFFE0'],
  1001: ['#ffd8a8', '#FFE0A0', '#FFC87A'],
  1002: ['#ffc8b8', '#FFD8C8', '#FFB8A0'],
  1003: ['#c8e0ff', '#D8E8FF', '#B8D8FF'],
  1004: ['#e0b0ff', '#FFC8FF', '#FFB0F0'],
  1005: ['#a0c0ff', '#B0D0FF', '#A0C8FF'],
  1006: ['#ffb8e8', '#FFC8F0', '#FFA8E8'],
  1007: ['#a8d0ff', '#B8E0FF', '#A0D8FF'],
  1008: ['#ffe8a0', '#FFF0B0', '#FFE88A'],
  1009: ['#a8f0e0', '#B8FFF0', '#A0FFE8'],
  1010: ['#b8c8ff', '#C8D8FF', '#B0C8FF'],
  1011: ['#ffc0d8', '#FFD0E8', '#FFB0D8'],
};

const listOf = (rows, make) => Object.fromEntries(rows.map(make));
export const PICTURES = {
  ...listOf(ROWS, (row) => {
    const scene = scenes[sceneOf(row)];
    return [`Bg/3DField${number(row.id)}/backdrop.png`, () => coarse(backdrop(row.id, paletteOf(scene), scene.wall))];
  }),
  ...Object.assign(
    {},
    ...ROWS.filter(({id}) => landmark(id)).map(({id}) => ({
      [`Bg/3DField${number(id)}/mark.png`]: () => sunlit(landmark(id).make()),
    })),
  ),
  // pictures on screens and tapestries, by the player's language; the sample's contain no text
  ...listOf(
    ROWS.filter((row) => row.picture),
    (row, i) => [`Uilang/3DField/${row.picture}.png`, () => sign(i)],
  ),
};

const effectsOf = (row) => row.effects ?? row.id;
const owners = [...new Map(ROWS.map((row) => [effectsOf(row), ROWS.find(({id}) => id === effectsOf(row))])).values()];

/** Effects that are loaded in advance for each stage: for taps, and for heavy things that land. */
export const EFFECT_LISTS = Object.fromEntries(
  owners.map((row) => {
    const from = sceneOf(row);
    const taps = [...new Set(row.taps.flatMap((area) => area.split(' ').filter(Boolean)))];
    return [
      `Json/FIeld${number(row.id)}EffectData`,
      [
        {TYPE: `CMN_FIELD_SET_${row.set ?? row.id}`, PATH: `cmn_field_set_${from}`, NUM: 3, SEPATH: ''},
        ...taps.map((tap) => ({TYPE: `CMN_FIELD_TAP_${tap}`, PATH: `cmn_field_tap_${from}`, NUM: 4, SEPATH: ''})),
      ],
    ];
  }),
);

// ---- sounds: the steps of a stage tell which ones it needs
const VOICES = {
  // the stage's toy, and the music
  1: ['se_wood', 'bgm_battle_2'],
  2: ['se_stone', 'bgm_battle_3'],
  3: ['se_rumble', 'bgm_battle_3'],
  4: ['se_armor', 'bgm_battle'],
  5: ['se_chime', 'bgm_battle_2'],
  6: ['se_clock', 'bgm_battle'],
  7: ['se_steam', 'bgm_battle_3'],
  9: ['se_chime', 'bgm_battle'],
};
const ORDINARY = 8; // most battles take place on the stages up to this one
export const CUES = owners.flatMap((row) => {
  const n = number(row.id);
  const [toy, music] = VOICES[sceneOf(row)];
  const steps = [row.opening, row.gimic].flat().join(';');
  const names = [...steps.matchAll(/se (\w+?_)(\?|\d)/g)].flatMap(([, name, last]) =>
    last === '?' ? [1, 2, 3].map((i) => name + i) : [name + last],
  );
  for (const [, index] of steps.matchAll(/audio (\d)/g)) names.push(`toy_${Number(index) + 1}`);
  const cue = (name) => ({
    sheet: `se_field_${n}`,
    folder: 's',
    cue: `se_field_${n}_${name}`,
    category: 'SE',
    sound: name === 'appear_1' ? 'se_flight' : toy,
    loop: '',
    stream: '',
  });
  return [
    {
      sheet: `bgm_field_${n}`,
      folder: 'b',
      cue: `bgm_field_${n}`,
      category: 'BGM',
      sound: row.id <= ORDINARY ? `${music}_long` : music,
      loop: 'loop',
      stream: 'stream',
    },
    ...[...new Set(names.length ? names : ['appear_1'])].map(cue),
  ];
});
