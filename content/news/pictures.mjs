// Banners: a place of the game each, seen from afar.
import { figure } from '../art/motifs.mjs';
import { PALETTES, land, lantern, sky } from '../art/scenery.mjs';
import { pack } from '../art/shop.mjs';
import { Picture } from '../lib/draw.mjs';

const BANNERS = {
  banner_packs: { palette: 'rune', seed: 4, packs: [[0.2, -0.2], [0.5, 0], [0.8, 0.2]] },
  banner_news: { palette: 'lumen', seed: 9, figures: [['book', 0.5, 1]] },
  banner_arena: { palette: 'ember', seed: 12, figures: [['person crown sword', 0.3, 1], ['person helm spear', 0.7, 1]] },
  banner_story: { palette: 'dusk', seed: 21, figures: [['signpost', 0.3, 0.9], ['person hood lantern', 0.66, 1]] },
  banner_leaders: { palette: 'thorn', seed: 30, figures: [['person crown staff', 0.24, 1], ['person wings sword', 0.52, 1], ['cat', 0.8, 0.8]] },
  lottery: { palette: 'bell', seed: 52, packs: [[0.5, 0.1]] },
  crossover: { palette: 'ember', seed: 61, figures: [['person crown sword', 0.32, 1], ['person hood staff', 0.68, 1]] },
  treasure_box: { palette: 'bell', seed: 64, figures: [['candle', 0.24, 0.8], ['person hood lantern', 0.5, 1], ['candle', 0.76, 0.8]] },
  card_vote: { palette: 'lumen', seed: 55, figures: [['moth', 0.5, 1]] },
  leader_skin_vote: { palette: 'thorn', seed: 58, figures: [['person crown staff', 0.34, 1], ['person wings sword', 0.66, 1]] },
  banner_vote: { palette: 'bell', seed: 33, figures: [['candle', 0.3, 0.9], ['moth', 0.7, 0.9]] },
  banner_missions: { palette: 'banner', seed: 41, figures: [['swords', 0.5, 1]] },
  banner_cards: { palette: 'cog', seed: 47, figures: [['whale', 0.5, 1]] },
};
function banner({ palette: name, seed, figures = [], packs = [] }, w, h) {
  const p = new Picture(w, h), palette = PALETTES[name], unit = h / 184;
  sky(p, palette, { seed, moon: [w * 0.5, h * 0.4, h * 0.3], stars: 30, clouds: 0.4 });
  land(p, palette, { seed, low: 0.8, trees: 4 });
  for (const [x, size] of [[0.06, 34], [0.94, 28]]) lantern(p, w * x, h * 0.26, size * unit, palette);
  for (const [words, x, scale] of figures) figure(p, words, { x: w * x, y: h * 0.6, scale: scale * unit * 0.62 }, palette);
  for (const [x, turn] of packs) pack(p, { x: w * x, y: h * 0.54, scale: unit * 0.4, turn, palette: name, art: 'whale' });
  return p;
}
export const PICTURES = Object.fromEntries([
  ...Object.entries(BANNERS).map(([name, look]) => [`UiDownload/${name}.png`, () => banner(look, 504, 184)]),
  ...['banner_packs', 'banner_arena'].map((name) => [`UiDownload/${name}_small.png`, () => banner(BANNERS[name], 328, 124)]),
  ['UiDownload/announcement.png', () => banner(BANNERS.banner_packs, 1080, 450)],
  ...['banner_story', 'banner_leaders'].map((name) => [`UiDownload/Info/${name}_info.png`, () => banner(BANNERS[name], 1200, 510)]),
]);
