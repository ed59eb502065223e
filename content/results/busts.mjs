// The leaders in their own clothes, large.
import {paintOn} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {CLASSES, LOOKS as GUESTS} from '../art/goods.mjs';
import {drawHead, GRAIN, onHead} from '../art/leader_heads/index.mjs';
import {puppet} from '../art/puppets.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {dressed} from '../art/story_looks.mjs';
import {Picture} from '../lib/draw.mjs';

export const WARM = {tint: '#ffe6b0', way: [0.4, -0.8], strong: 0.9, wide: 4, shade: '#4a1c5c'};
export const COOL = {...WARM, tint: '#cfe0ff', shade: '#141c50'};
const NECK = 128;

export function leaderOf(id, light) {
  const look = dressed(id);
  return {
    ...look,
    colors: look.colors ?? PALETTES[look.palette].figure,
    build: {...look.build, head: 0.84, neck: NECK},
    lit: light,
  };
}
/** Paints a leader. place: of the face; front: draws an arm in front of the clothes; changed: returns other features */
export function paint([width, height], id, {place, light = WARM, pose = {}, face, front, changed}) {
  const leader = leaderOf(id, light);
  leader.features = {...leader.features, ...changed?.(leader.features)};
  return paintOn(
    new Picture(width, height),
    {light, face: {...place, radius: 130 * place.scale}, grain: GRAIN, size: 2},
    (sheet) => {
      const own = cutter(sheet, place, light);
      drawHead(sheet, leader, place, pose, 'hair');
      puppet(sheet, leader, place, pose, 'skin_01', 'cloak');
      front?.(own, leader);
      puppet(sheet, leader, place, pose, 'skin_01', 'mantle');
      for (const part of onHead(face)) drawHead(sheet, leader, place, pose, part);
    },
  );
}

const two = (n) => String(n).padStart(2, '0');
const HOLLOW_TALVA = 500002;
/** make: returns the pictures of a leader, by name; pathOf: returns the path for a name and a leader's number */
export const forLeaders = (make, pathOf = (name, number) => `app/Images/Results/${name}_${number}.png`) =>
  Object.fromEntries(
    [...CLASSES.map((_, i) => i + 1), HOLLOW_TALVA, ...GUESTS.map(([id]) => id)].flatMap((id) =>
      Object.entries(make(id)).map(([name, draw]) => [pathOf(name, two(id)), draw]),
    ),
  );
