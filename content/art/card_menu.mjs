// The large cards on home's tabs: a scene in a golden frame, dark at its foot for the title.
import { Picture, circle, polygon, rect } from '../lib/draw.mjs';
import { figure } from './motifs.mjs';
import { PALETTES, land, lantern, sky } from './scenery.mjs';
import { PACKS, pack } from './shop.mjs';

const W = 440, H = 600, GOLD = '#e8c47a';
const SCENES = {
  card_menu_story: { palette: 'lumen', seed: 21, moon: [0.5, 0.3, 0.17], figures: [['book', 0.5, 0.47, 1.5]], lanterns: [[0.16, 0.26, 34], [0.84, 0.2, 26], [0.8, 0.62, 22]] },
  card_menu_practice: { palette: 'ember', seed: 17, moon: [0.5, 0.4, 0.26], figures: [['swords', 0.5, 0.42, 1.55]], lanterns: [[0.14, 0.64, 24], [0.88, 0.58, 30]] },
  card_menu_quest: { palette: 'dusk', seed: 9, moon: [0.36, 0.26, 0.15], figures: [['signpost', 0.52, 0.5, 1.6]], lanterns: [[0.84, 0.22, 34], [0.14, 0.56, 24]] },
  card_menu_free: { palette: 'thorn', seed: 31, moon: [0.5, 0.34, 0.2], figures: [['person hood lantern', 0.3, 0.56, 1.15], ['person helm sword', 0.7, 0.56, 1.15]], lanterns: [[0.14, 0.2, 30], [0.86, 0.24, 26]] },
  card_menu_rank: { palette: 'ember', seed: 27, moon: [0.5, 0.4, 0.27], figures: [['person crown sword', 0.5, 0.54, 1.5]], lanterns: [[0.14, 0.24, 34], [0.86, 0.2, 34], [0.16, 0.62, 22], [0.86, 0.6, 24]] },
  card_menu_room: { palette: 'rune', seed: 3, moon: [0.7, 0.2, 0.11], figures: [['candle', 0.5, 0.55, 1.5]], lanterns: [[0.2, 0.24, 30], [0.84, 0.46, 28], [0.16, 0.58, 24]] },
  card_menu_deck: { palette: 'rune', seed: 5, moon: [0.32, 0.24, 0.12], cards: [-0.34, -0.02, 0.3], lanterns: [[0.86, 0.2, 30], [0.12, 0.6, 22]] },
  card_menu_supply: { palette: 'dusk', seed: 8, moon: [0.64, 0.24, 0.12], figures: [['person crown staff', 0.34, 0.56, 1.2], ['cat', 0.7, 0.62, 0.9]], lanterns: [[0.16, 0.22, 32], [0.88, 0.44, 24]] },
  menu_shop_sleeve_special: { palette: 'ember', seed: 23, moon: [0.5, 0.34, 0.2], figures: [['person crown staff', 0.34, 0.56, 1.2], ['person crown sword', 0.68, 0.56, 1.2]], lanterns: [[0.14, 0.2, 34], [0.86, 0.2, 34], [0.5, 0.14, 28]] },
  card_menu_pack: { palette: 'ember', seed: 14, moon: [0.5, 0.42, 0.2], packs: [[0.28, 0.5, -0.2], [0.72, 0.5, 0.2], [0.5, 0.42, 0]], lanterns: [[0.12, 0.18, 30], [0.9, 0.2, 24]] },
  card_menu_crystal: { palette: 'rune', seed: 19, moon: [0.5, 0.4, 0.24], crystals: true, lanterns: [[0.14, 0.3, 26], [0.86, 0.24, 34]] },
  card_menu_challenge: { palette: 'rune', seed: 27, moon: [0.5, 0.34, 0.22], cards: [-0.3, 0, 0.3], lanterns: [[0.14, 0.2, 30], [0.88, 0.26, 24]] },
  card_menu_colosseum: { palette: 'banner', seed: 31, moon: [0.5, 0.3, 0.2], figures: [['person helm spear', 0.34, 0.54, 1.3], ['person wings sword', 0.68, 0.54, 1.3]], lanterns: [[0.12, 0.18, 32], [0.9, 0.2, 28], [0.5, 0.12, 24]] },
  menu_arena_colosseum_special: { palette: 'bell', seed: 37, moon: [0.5, 0.3, 0.24], figures: [['person helm spear', 0.34, 0.54, 1.3], ['person wings sword', 0.68, 0.54, 1.3]], lanterns: [[0.12, 0.18, 36], [0.9, 0.2, 32], [0.5, 0.12, 28]] },
  card_menu_competition: { palette: 'lumen', seed: 33, moon: [0.5, 0.36, 0.24], figures: [['person crown sword', 0.5, 0.52, 1.7]], lanterns: [[0.14, 0.22, 34], [0.86, 0.22, 34]] },
  card_menu_gatherings: { palette: 'thorn', seed: 35, moon: [0.7, 0.24, 0.14], figures: [['person hood lantern', 0.3, 0.56, 1.15], ['person crown staff', 0.7, 0.56, 1.15]], lanterns: [[0.5, 0.2, 34], [0.14, 0.3, 22]] },
  card_menu_cards: { palette: 'thorn', seed: 12, moon: [0.7, 0.22, 0.12], album: true, lanterns: [[0.14, 0.2, 28], [0.9, 0.5, 22]] },
};
const SIGNS = ['person hood lantern', 'person helm spear', 'moth', 'person wings sword', 'whale', 'candle'];

/** A small card with a figure: its corner (x, y) turned about its middle. */
function card(p, x, y, scale, turn, look, sign) {
  const palette = PALETTES[look], place = { x, y, scale, turn };
  p.fill(rect(-62, -86, 124, 172, 12), GOLD, { place, shadow: 12 });
  p.fill(rect(-56, -80, 112, 160, 8), { from: [x, y - 80 * scale], to: [x, y + 80 * scale], stops: [[0, palette.sky[0]], [0.6, palette.sky[1]], [1, palette.sky[2]]] }, { place });
  p.fill(circle(0, -18, 34), palette.light, { place, alpha: 0.85, glow: 14 * scale });
  figure(p, sign, { x, y: y + 8 * scale, scale: scale * 0.44 }, palette);
}

/** A cut stone with a light of its own. */
function crystal(p, x, y, size) {
  const at = (points) => polygon(points.map(([u, v]) => [x + u * size, y + v * size]));
  p.fill(at([[0, -1], [0.72, -0.3], [0, 1], [-0.72, -0.3]]), { from: [x, y - size], to: [x, y + size], stops: [[0, '#eafaff'], [0.5, '#7fc4f4'], [1, '#2f62c0']] }, { shadow: 10, glow: size * 0.3, glowColor: '#8fd4ff' });
  p.fill(at([[0, -1], [0.3, -0.3], [0, 1], [-0.3, -0.3]]), '#ffffff', { alpha: 0.4 });
  p.fill(at([[-0.72, -0.3], [0.72, -0.3], [0, -0.16]]), '#ffffff', { alpha: 0.3 });
}

function scene({ palette: name, seed, moon, figures = [], lanterns = [], cards, album, packs = [], crystals }) {
  const palette = PALETTES[name], p = new Picture(W, H);
  sky(p, palette, { seed, moon: [moon[0] * W, moon[1] * H, moon[2] * W], stars: 70, clouds: 0.6, shine: 0.6 });
  land(p, palette, { seed, low: 0.7, trees: 6, rough: 0.5 });
  for (const [x, y, size] of lanterns) lantern(p, x * W, y * H, size, palette, (x - 0.5) * 0.4);
  for (const [words, x, y, scale] of figures) figure(p, words, { x: x * W, y: y * H, scale }, palette);
  cards?.forEach((turn, i) => card(p, W / 2 + (i - 1) * 88, H * 0.45 + Math.abs(i - 1) * 18, 1.25, turn, ['banner', 'lumen', 'dusk'][i], SIGNS[i]));
  packs.forEach(([x, y, turn], i) => pack(p, { x: x * W, y: y * H, scale: i === 2 ? 1.05 : 0.8, turn, ...PACKS[[10002, 90001, 10007][i]] }));
  if (crystals) for (const [x, y, size] of [[0.3, 0.52, 70], [0.7, 0.5, 84], [0.5, 0.42, 120]]) crystal(p, x * W, y * H, size);
  if (album) for (let i = 0; i < 6; i++) card(p, W / 2 + ((i % 3) - 1) * 122, H * (i < 3 ? 0.27 : 0.585), 0.88, 0, ['bell', 'ember', 'rune', 'cog', 'neutral', 'dusk'][i], SIGNS[i]);
  p.fill(rect(0, 0, W, H), { from: [0, H * 0.7], to: [0, H * 0.9], stops: [[0, '#0a0b2200'], [1, '#0a0b22e8']] });
  return p;
}
/** Nothing stays outside of a path. */
export function cutOut(p, path) {
  p.cover(path).data.forEach((part, i) => { for (let c = 0; c < 4; c++) p.data[i * 4 + c] *= part; });
  return p;
}
/** Rounded, with two golden lines along its edge. */
export function cardMenu(name) {
  const p = scene(SCENES[name]), r = 26, holes = { place: { holes: true } };
  p.fill(rect(0, 0, W, H, r) + rect(6, 6, W - 12, H - 12, r - 6), GOLD, holes);
  p.fill(rect(12, 12, W - 24, H - 24, r - 11) + rect(14, 14, W - 28, H - 28, r - 13), `${GOLD}90`, holes);
  return new Picture(W + 12, H + 12).put(cutOut(p, rect(0, 0, W, H, r)), 6, 6);  // an edge that nothing is drawn at stays smooth when it is turned
}
export const CARD_MENUS = Object.keys(SCENES);
