// Three places where leaders live: a lighthouse, a library, a field of banners; and their small pictures.
import { figure as puppet } from '../art/leaders.mjs';
import { figure } from '../art/motifs.mjs';
import { PALETTES, land, lantern, ridge, sky, titleScene } from '../art/scenery.mjs';
import { Picture, random, rect } from '../lib/draw.mjs';

const W = 1280, H = 720;
function library() {
  const p = new Picture(W, H), next = random(6), palette = PALETTES.rune;
  sky(p, palette, { seed: 14, moon: [820, 230, 130], stars: 90, clouds: 0.3 });
  ridge(p, '#2a2c66', { seed: 3, base: 0.8, height: 0.2, shadow: 10 });
  for (const [from, to] of [[0, 330], [1040, 1280]]) {
    p.fill(rect(from - 10, 0, to - from + 20, H), '#241a3c', { shadow: 20 });
    for (let shelf = 0; shelf < 6; shelf++) {
      p.fill(rect(from, shelf * 124 + 106, to - from, 12), '#7a5244', { shadow: 6 });
      for (let x = from + 8; x < to - 22;) {
        const wide = 14 + next() * 20, high = 62 + next() * 36, colors = ['#8c3b4a', '#3b5f8c', '#c79a52', '#4a7a5a', '#5a4a8c'];
        p.fill(rect(x, shelf * 124 + 106 - high, wide, high, 2), colors[Math.floor(next() * colors.length)], { shadow: 3 });
        x += wide + 3;
      }
    }
  }
  p.fill(rect(0, 640, W, 80), '#3a2440', { shadow: 16 });
  lantern(p, 420, 170, 60, palette);
  figure(p, 'candle', { x: 960, y: 590, scale: 0.5 }, palette);
  return p;
}
function banners() {
  const p = new Picture(W, H), palette = PALETTES.banner;
  sky(p, palette, { seed: 5, moon: [420, 300, 150], stars: 20, clouds: 0.8 });
  land(p, palette, { seed: 12, low: 0.76, trees: 8 });
  for (const [x, h, color] of [[120, 330, '#b8343c'], [300, 260, '#d8a24a'], [700, 240, '#b8343c'], [880, 300, '#3b5f9a'], [1130, 380, '#b8343c']]) {
    p.fill(rect(x, 640 - h, 8, h), '#4a2a2c', { shadow: 6 }).fill(`M${x + 8} ${650 - h}Q${x + 60} ${630 - h} ${x + 112} ${656 - h}L${x + 88} ${690 - h}L${x + 110} ${726 - h}Q${x + 56} ${704 - h} ${x + 8} ${722 - h}Z`, color, { shadow: 10 });
  }
  return p;
}
const PLACES = { 1: () => titleScene(W, H), 2: library, 3: banners };
export const PICTURES = Object.fromEntries(Object.entries(PLACES).flatMap(([id, make]) => [
  ...(id === '1' ? [] : [[`Ui/MyPageBackGround/bg_mypage_${id}.png`, make]]),
  ...['icon', 'random_icon'].map((kind) => [`Ui/MyPageBackGroundIcon/mypage_bg_${kind}_${id}.png`, () => make().half().half()]),
]));

/** Who lives there, by leader. */
const PEOPLE = { 1: 1, 2: 3, 3: 2 }, pathOf = (id) => `Ui/UISpine/Figure/spine_mypage_${id}`;
export const FIGURES = Object.fromEntries(Object.entries(PEOPLE).map(([id, who]) => [pathOf(id), () => puppet(who, pathOf(id), { density: 1.6 })]));
export const BUNDLED = Object.fromEntries(Object.keys(PEOPLE).map((id) => [`Ui/UISpine/Prefab/spine_mypage_${id}`, () => ({ Skeleton: { figure: pathOf(id), depth: 3 }, Animator: {} })]));
