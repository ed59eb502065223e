// The leaders in their own clothes, large: between the cards that they hold up after a victory, and beside the medal of
// a new rank. Hands are always behind what they hold.
import {paintOn} from '../art/card_paint.mjs';
import {cutter} from '../art/card_scenes/kit.mjs';
import {CLASSES, LOOKS as GUESTS} from '../art/goods.mjs';
import {drawHead, GRAIN, onHead} from '../art/leader_heads/index.mjs';
import {puppet} from '../art/puppets.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {cuffOn, drawSleeve} from '../art/sleeves.mjs';
import {dressed} from '../art/story_looks.mjs';
import {Picture} from '../lib/draw.mjs';

const WARM = {tint: '#ffe6b0', way: [0.4, -0.8], strong: 0.9, wide: 4, shade: '#4a1c5c'};
const COOL = {...WARM, tint: '#cfe0ff', shade: '#141c50'};
const NECK = 128;
const SHOULDER = [52, NECK - 20]; // from the middle of the face

function leaderOf(id, light) {
  const look = dressed(id);
  return {
    ...look,
    colors: look.colors ?? PALETTES[look.palette].figure,
    build: {...look.build, head: 0.84, neck: NECK},
    lit: light,
  };
}
/**
 * way: shoulder, elbow and wrist, from the middle of the face; hidden: how far the sleeve reaches behind a card or the
 * medal. Its band is ahead of that.
 */
function sleeve(own, {arms = {}, colors, sleeve: cloth = colors[1]}, way, hidden) {
  const wide = Math.max(20, Math.min(27, arms.wide ?? 22));
  const end = drawSleeve(own, way, {sleeve: cloth, shoulder: wide * 1.1, elbow: wide * 1.1, bell: 2.7});
  const band = {at: (x, y) => end.at(x, y - hidden), end: end.end * 0.84};
  cuffOn(own, band, arms.cuff ?? colors[3], {long: 15, wide: 0.97});
}
/** Paints a leader. place: of the face; behind, front: draw an arm behind the clothes and in front of them */
function paint([width, height], id, {place, light = WARM, pose = {}, face, behind, front}) {
  const leader = leaderOf(id, light);
  return paintOn(
    new Picture(width, height),
    {light, face: {...place, radius: 130 * place.scale}, grain: GRAIN, size: 2},
    (sheet) => {
      const own = cutter(sheet, place, light);
      drawHead(sheet, leader, place, pose, 'hair');
      behind?.(own, leader);
      puppet(sheet, leader, place, pose, 'skin_01', 'cloak');
      front?.(own, leader);
      puppet(sheet, leader, place, pose, 'skin_01', 'mantle');
      for (const part of onHead(face)) drawHead(sheet, leader, place, pose, part);
    },
  );
}

// ---- after a battle
const TITLE = [616, 704]; // like the small figures, of which the title doesn't show the legs either
const FACE = {x: 308, y: 324, scale: 1.08};
const title = (id, more) => paint(TITLE, id, {place: FACE, ...more});
/** Both arms, as wide as the fan of cards. */
export const ARMS = [760, 400];
function arms(id) {
  const place = {x: ARMS[0] / 2, y: ARMS[1] - 214, scale: FACE.scale};
  return paintOn(new Picture(...ARMS), {light: WARM, grain: GRAIN, size: 2}, (sheet) => {
    const own = cutter(sheet, place, WARM);
    for (const side of [-1, 1]) {
      const [x, y] = SHOULDER;
      sleeve(own, leaderOf(id, WARM), [[side * (x - 14), y + 14], [side * 168, 92], [side * 274, -84]], 62); // prettier-ignore
    }
  });
}

// ---- at a new rank
/** In pixels. The lower edge is behind the stage. */
export const HUG = [780, 760];
const hug = (id) =>
  paint(HUG, id, {
    place: {x: 390, y: 376, scale: 1.62},
    pose: {head: {turn: 0.12}, gaze: [0.5, 0.1]},
    face: ['open', 'up', 'smile'],
    behind: (own, leader) => sleeve(own, leader, [[SHOULDER[0] - 10, SHOULDER[1] + 12], [110, 104], [190, 60]], 0), // prettier-ignore
    front: (own, leader) => sleeve(own, leader, [[-SHOULDER[0], SHOULDER[1] + 16], [-58, 188], [160, 132]], 60), // prettier-ignore
  });

const two = (n) => String(n).padStart(2, '0');
export const PICTURES = Object.fromEntries(
  [...CLASSES.map((_, i) => i + 1), 500002, ...GUESTS.map(([id]) => id)].flatMap((id) =>
    Object.entries({
      title_win: () => title(id, {face: ['smile', 'up', 'laugh']}),
      title_lose: () => title(id, {face: ['sad', 'sad', 'wobble'], light: COOL, pose: {head: {turn: 0.08}}}),
      title_arms: () => arms(id),
      rank_leader: () => hug(id),
    }).map(([name, make]) => [`app/Images/Results/${name}_${two(id)}.png`, make]),
  ),
);
