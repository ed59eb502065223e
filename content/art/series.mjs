// Pictures of what the shops sell in series. None has words: the screens write the names on them.
import { Picture, blend, circle, polygon, random, rect, star } from '../lib/draw.mjs';
import { DECKS, LEADERS, SLEEVES } from '../shop/series.mjs';
import { cardArt } from './cards.mjs';
import { CLASSES, item, leader, sleeve } from './goods.mjs';
import { PALETTES, land, lantern, sky } from './scenery.mjs';
import { packPicture } from './shop.mjs';

const GOLD = '#e8c47a', NIGHT = { ...PALETTES.neutral, sky: ['#0d1033', '#2a2a6c', '#7a5a90'] };
/** Lays `from` on `to` with its middle at x, y, smaller by `scale` and turned. */
function lay(to, from, x, y, scale, turn = 0) {
  const [cos, sin] = [Math.cos(turn) / scale, Math.sin(turn) / scale], r = Math.hypot(from.width, from.height) * scale / 2;
  for (let v = Math.max(0, Math.floor(y - r)); v < Math.min(to.height, y + r); v++) for (let u = Math.max(0, Math.floor(x - r)); u < Math.min(to.width, x + r); u++) {
    const [a, b] = [(u - x) * cos + (v - y) * sin + from.width / 2, (v - y) * cos - (u - x) * sin + from.height / 2], step = Math.max(1, Math.round(1 / scale / 2));
    let [n, sum] = [0, [0, 0, 0, 0]];
    for (const dy of [-step / 2, step / 2]) for (const dx of [-step / 2, step / 2]) {
      const [c, d] = [Math.round(a + dx), Math.round(b + dy)];
      n++;
      if (c >= 0 && d >= 0 && c < from.width && d < from.height) for (let k = 0; k < 4; k++) sum[k] += from.data[(d * from.width + c) * 4 + k];
    }
    const at = (v * to.width + u) * 4, alpha = sum[3] / n;
    if (alpha) for (let k = 0; k < 4; k++) to.data[at + k] = sum[k] / n + to.data[at + k] * (1 - alpha);
  }
}
/** A window into a place, with light behind what stands in it. */
function stage(w, h, palette, seed) {
  const p = new Picture(w, h);
  sky(p, palette, { seed, moon: [w * 0.5, h * 0.48, h * 0.32], stars: 50, clouds: 0.5, horizon: 0.95, shine: 0.6 });
  land(p, palette, { seed, low: 0.78, trees: 4, rough: 0.5 });
  for (const [x, y, size] of [[0.08, 0.26, 0.1], [0.93, 0.32, 0.12]]) lantern(p, x * w, y * h, size * h, palette);
  return p;
}
const framed = (p) => p.fill(rect(0, 0, p.width, p.height, 14) + rect(4, 4, p.width - 8, p.height - 8, 11), GOLD, { place: { holes: true }, shadow: 3 });
const fan = (count, i) => (i - (count - 1) / 2);

/** All leaders of a series, side by side. */
function leaders({ id, leaders: list }, w, h) {
  const p = stage(w, h, PALETTES[CLASSES[list[0].clan - 1]], id * 3), wide = Math.min(w * 0.5, h);
  list.forEach(({ skin, clan }, i) => lay(p, leader(skin, clan), w / 2 + fan(list.length, i) * wide * 0.82, h * 0.6, h / 560));
  return framed(p);
}
const looks = (number) => (number < 14 ? number - 11 : number - 14 + 5);
function sleeves({ id, products }, w, h) {
  const p = stage(w, h, NIGHT, id * 5), list = products.flatMap(({ goods }) => goods).filter(([type]) => type === 6).map(([, one]) => one - 3000000).slice(0, 3);
  list.forEach((number, i) => lay(p, sleeve(looks(number)), w / 2 + fan(list.length, i) * h * 0.5, h * 0.54 + Math.abs(fan(list.length, i)) * 8, h / 660, fan(list.length, i) * 0.16));
  return framed(p);
}
/** The best cards of a deck before the land of its class. */
function deck({ clan, star: best, cards }, w, h) {
  const p = stage(w, h, PALETTES[CLASSES[clan - 1]], clan * 7 + cards.length), shown = [['person hood lantern', 0], [ART[best] ?? ART[clan], 1], ['sword', 2]];
  for (const [art, i] of [shown[0], shown[2], shown[1]]) {
    const card = cardArt({ id: best + i * 7, clan, art }), by = i - 1;
    card.fill(rect(0, 0, card.width, card.height) + rect(14, 14, card.width - 28, card.height - 28, 16), GOLD, { place: { holes: true } });
    lay(p, card, w / 2 + by * h * 0.42, h * 0.53 + Math.abs(by) * 12, h / (by ? 760 : 640), by * 0.2);
  }
  return framed(p);
}
const ART = {
  1: 'sprite lantern', 2: 'person crown sword', 3: 'person crown staff', 4: 'whale', 5: 'person crown lantern', 6: 'person crown shield', 7: 'person wings sword', 8: 'golem crystal',
  107241010: 'boat tall', 107841010: 'golem crystal', 107641010: 'person crown dagger', 107741010: 'person wings lantern', 107131010: 'crab',
};

/** A cut stone with a light of its own. */
function crystal(p, x, y, size) {
  const at = (points) => polygon(points.map(([u, v]) => [x + u * size, y + v * size]));
  p.fill(at([[0, -1], [0.72, -0.3], [0, 1], [-0.72, -0.3]]), { from: [x, y - size], to: [x, y + size], stops: [[0, '#eafaff'], [0.5, '#7fc4f4'], [1, '#2f62c0']] }, { shadow: size * 0.12, glow: size * 0.25, glowColor: '#8fd4ff' });
  p.fill(at([[0, -1], [0.3, -0.3], [0, 1], [-0.3, -0.3]]), '#ffffff', { alpha: 0.4 });
  p.fill(at([[-0.72, -0.3], [0.72, -0.3], [0, -0.16]]), '#ffffff', { alpha: 0.3 });
}
const HEAPS = [[[64, 64, 44]], [[44, 72, 34], [84, 66, 38]], [[36, 78, 28], [92, 78, 28], [64, 58, 42]], [[30, 84, 24], [98, 84, 24], [46, 58, 32], [82, 58, 32], [64, 82, 30]],
  [[26, 90, 22], [102, 90, 22], [42, 66, 30], [86, 66, 30], [64, 44, 36], [64, 88, 30]], [[22, 94, 20], [106, 94, 20], [36, 72, 26], [92, 72, 26], [50, 48, 30], [78, 48, 30], [64, 84, 36], [64, 30, 26]]];
const heap = (n) => HEAPS[n].reduce((p, [x, y, size]) => { crystal(p, x, y, size); return p; }, new Picture(128, 128));
function offer(n, isThanks = false) {
  const w = 720, h = 320, p = stage(w, h, { ...PALETTES[n === 1 ? 'rune' : 'bell'], ...(isThanks && { light: '#ffe3a0' }) }, n * 13), next = random(n * 5);
  for (let i = 0; i < (isThanks ? 12 : 7); i++) crystal(p, w * (0.16 + next() * 0.68), h * (0.62 + next() * 0.2), 24 + next() * 26);
  crystal(p, w / 2, h * 0.47, isThanks ? 108 : 92);
  p.fill(Array.from({ length: 60 }, () => star(next() * w, next() * h, 2 + next() * 6, 1, 4)).join(''), '#ffffff', { alpha: 0.75 });
  return framed(p);
}
/** What the banners of card packs announce. */
function banner(list) {
  const w = 720, h = 320, p = stage(w, h, { ...PALETTES.rune, sky: ['#0b2038', '#1f5a7c', '#7fb0b8'] }, list.length * 17);
  p.fill(circle(w / 2, h / 2, 200), { center: [w / 2, h / 2], radius: 200, stops: [[0, `${blend('#ffe3a0', '#ffffff', 0.3)}aa`], [1, '#ffe3a000']] }, { add: true });
  list.forEach(([id, clan, art], i) => {
    const card = cardArt({ id, clan, art }), by = fan(list.length, i);
    card.fill(rect(0, 0, card.width, card.height) + rect(14, 14, card.width - 28, card.height - 28, 16), GOLD, { place: { holes: true } });
    lay(p, card, w / 2 + by * 150, h * 0.53 + Math.abs(by) * 12, 0.44, by * 0.1);
  });
  return framed(p);
}

/** A pack that is sold early has a seal; what it brings lies on a picture of its own. */
function early(id, height) {
  const p = packPicture(id, height), size = height * 0.11, x = p.width - size * 1.25;
  return p.fill(star(x, size * 1.5, size, size * 0.86, 16), { from: [0, size * 0.5], to: [0, size * 2.5], stops: [[0, '#f2775f'], [1, '#a82f3a']] }, { shadow: 8 }).fill(star(x, size * 1.5, size * 0.55, size * 0.2, 4), '#fff0c4');
}
function bonus(w = 300, h = 428) {
  const p = stage(w, h, NIGHT, 23);
  lay(p, sleeve(5), w / 2, h * 0.42, 0.4, -0.08);
  for (const [x, y] of [[0.3, 0.8], [0.5, 0.84], [0.7, 0.8]]) lay(p, item(10007), x * w, y * h, 0.9, (x - 0.5) * 0.8);
  return framed(p);
}

const pictures = {};
for (const [kind, folder, list, draw] of [['skin', 'ClassSkin', LEADERS, leaders], ['sleeve', 'Sleeve', SLEEVES, sleeves], ['build_deck', 'BuildDeck', DECKS, ({ decks }, w, h) => deck(decks[0], w, h)]]) {
  for (const one of list) {
    pictures[`Uilang/Shop/${folder}/${kind}_series_${one.id}_drumroll`] = () => draw(one, 400, 200);
    pictures[`Uilang/Shop/${folder}/${kind}_series_${one.id}_title`] = () => draw(one, 800, 260);
  }
}
for (const one of LEADERS.filter(({ set }) => set)) pictures[`Uilang/Shop/ClassSkin/class_skin_set_${one.id}`] = () => leaders(one, 500, 400);
for (const { id, decks } of DECKS) decks.forEach((one, i) => { pictures[`Uilang/Shop/BuildDeck/build_deck_thumbnail_${id * 100 + i + 1}`] = () => deck(one, 400, 320); });
for (const id of [60001, 70001]) for (const more of ['', '_right_down']) pictures[`Uilang/Shop/Ticket/ticket_${id}_icon${more}`] = () => item(id);
for (const id of [10001, 10002, 10007, 90001]) pictures[`Uilang/Shop/CardPack/card_pack_${id}_icon`] = () => item(id);
HEAPS.forEach((_, n) => { pictures[`Ui/Item/crystal_${n + 1}`] = () => heap(n); });
Object.assign(pictures, {
  'Uilang/Shop/CardPack/card_pack_10007_poster_pre': () => early(10007, 640), 'Uilang/Shop/CardPack/card_pack_10007_logo_01_pre': () => early(10007, 420), 'Uilang/Shop/CardPack/card_pack_10007_poster_bonus': () => bonus(),
  'Uilang/Shop/CardPack/card_pack_95001_poster_sub': () => leaders({ leaders: LEADERS[2].leaders.slice(0, 2) }, 300, 428),
  'Uilang/LegendCrystal/special_crystal_1': () => offer(1), 'Uilang/LegendCrystal/special_crystal_1_thanks': () => offer(1, true), 'Uilang/LegendCrystal/special_crystal_2': () => offer(2),
  'Uilang/Shop/CardPack/card_pack_10007_banner_1': () => banner([[107011010, 0, 'heron'], [107314010, 3, 'bottle'], [107131010, 1, 'crab']]),
  'Uilang/Shop/CardPack/card_pack_10007_banner_2': () => banner([[107341010, 3, 'octopus'], [107041010, 0, 'whale'], [107241010, 2, 'boat tall'], [107641010, 6, 'person crown dagger']]),
});
/** By path: how to draw it. */
export const SHOP_PICTURES = pictures;
