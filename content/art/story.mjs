// Pictures of the story: its sections, the flow chart with its lines and headers, and the nights behind them.
import { Picture, circle, rect } from '../lib/draw.mjs';
import { PLACES } from '../story/places.mjs';
import { SECTIONS, LESSONS } from '../story/tales.mjs';
import { cutOut } from './card_menu.mjs';
import { PALETTES, land, lantern, sky } from './scenery.mjs';

const GOLD = '#e8c47a', EDGE = '#0b0e26', LIT = '#ffe6a0', DIM = '#3c4270';
const NIGHT = { ...PALETTES.neutral, sky: ['#0b0f30', '#2b2c6e', '#8a6a9c'] };
const LOOKS = { 0: PALETTES.lumen, 1: PALETTES.banner, 20: NIGHT, 21: PALETTES.bell };
const look = (id) => LOOKS[id] ?? NIGHT;
const BEHIND = { 1: [NIGHT, 31, 12], 2: [PALETTES.bell, 44, 16], 18: [PALETTES.dusk, 62, 3] };  // the charts, by number of their ground

function night(w, h, palette, seed, lamps = 7) {
  const p = new Picture(w, h);
  sky(p, palette, { seed, moon: [w * 0.72, h * 0.22, h * 0.09], stars: 90, clouds: 0.6, horizon: 0.9 });
  land(p, palette, { seed, low: 0.84, trees: 6, rough: 0.5 });
  for (let i = 0; i < lamps; i++) lantern(p, w * (0.06 + (0.88 * ((i * 37) % lamps)) / lamps), h * (0.18 + 0.45 * ((i * 0.618) % 1)), h * (0.025 + 0.02 * (i % 3)), palette);
  return p;
}
/** A picture as a button, in a golden frame. Pressed, it lies a little darker. */
function framed(p, isPressed) {
  const { width: w, height: h } = p;
  if (isPressed) p.fill(rect(0, 0, w, h), '#05081a', { alpha: 0.35 });
  p.fill(rect(0, 0, w, h, 18) + rect(5, 5, w - 10, h - 10, 14), GOLD, { place: { holes: true }, shadow: 4 });
  return cutOut(p, rect(0, 0, w, h, 18));
}
/** A section's button: a window into its land. */
const button = (id, isPressed) => framed(night(560, 280, look(id), id * 7 + 3, 4), isPressed);
const shaded = (p, to = 1) => p.fill(rect(0, 0, p.width, p.height), { from: [0, 0], to: [p.width * to, 0], stops: [[0, '#070a20e0'], [1, '#070a2000']] });
/** That of an episode, or of all of a chapter's: a strip of where it takes place. */
function episode(chapter, part, isPressed) {
  const w = 1240, h = 116, place = Object.values(PLACES).find(({ header }) => header === chapter.header);
  return framed(shaded(night(w, h * 3, PALETTES[place.look[0]], place.look[1] + part * 3, 3 + part * 2).part(0, h * 0.9 | 0, w, h)), isPressed);
}
const summary = (id) => night(1400, 570, look(id), id * 5 + 2, 8);
const header = (id) => {
  const place = Object.values(PLACES).find((one) => one.header === id);
  const w = 954, h = 120, p = night(w, h * 3, place ? PALETTES[place.look[0]] : look(id), id + 11, 5).part(0, h, w, h);
  return p.fill(rect(0, 0, w, h), { from: [0, 0], to: [w, 0], stops: [[0, '#070a20e0'], [0.75, '#070a2060'], [1, '#070a2000']] });
};

// ---- lines: 24 units wide, drawn twice as large. `ways`: where they lead, up, down, left, right.
const W = 48, ROAD = { frame: [4, EDGE, DIM], on: [12, LIT, '#fff6d8'] };
function line(ways, kind) {
  const p = new Picture(W, W), [margin, outer, inner] = ROAD[kind];
  const arm = { up: [margin, 0, W - margin * 2, W / 2], down: [margin, W / 2, W - margin * 2, W / 2], left: [0, margin, W / 2, W - margin * 2], right: [W / 2, margin, W / 2, W - margin * 2] };
  const thin = (by) => ways.map((way) => {
    const [x, y, w, h] = arm[way], isUpright = way === 'up' || way === 'down';
    return isUpright ? rect(x + by, y, w - by * 2, h) : rect(x, y + by, w, h - by * 2);
  }).join('') + circle(W / 2, W / 2, W / 2 - margin - by);
  return p.fill(thin(0), outer).fill(thin(5), inner);
}
/** A chapter's lamp, lit or not. */
function lamp(isLit) {
  const w = 200, c = w / 2, p = new Picture(w, w), paint = isLit ? { center: [c, c * 0.8], radius: c, stops: [[0, '#fff8de'], [0.5, '#ffd27a'], [1, '#b8702e']] } : { center: [c, c * 0.8], radius: c, stops: [[0, '#6a6f9c'], [1, '#2a2f58']] };
  return p.fill(circle(c, c, 84), isLit ? '#6a3f1e' : '#14183a', { shadow: 8 }).fill(circle(c, c, 84) + circle(c, c, 76), isLit ? GOLD : '#5a608c', { place: { holes: true } }).fill(circle(c, c, 68), paint, isLit ? { glow: 14 } : {});
}
/** On a chapter that is still closed. */
function lock() {
  const w = 88, c = w / 2, p = new Picture(w, w);
  p.fill(circle(c, 32, 20) + circle(c, 32, 12), GOLD, { place: { holes: true }, shadow: 3 }).fill(rect(14, 38, w - 28, 40, 8), { from: [0, 38], to: [0, 78], stops: [[0, '#ffe2a0'], [1, '#b8863c']] }, { shadow: 4 });
  return p.fill(circle(c, 54, 6), EDGE).fill(rect(c - 2.5, 56, 5, 12, 2), EDGE);
}
const SHAPES = { I: ['up', 'down'], leftcorner: ['down', 'right'], rightcorner: ['down', 'left'], X: ['up', 'down', 'left', 'right'] };

// ---- scenes
const place = (name) => {
  const [palette, seed, lamps] = PLACES[name].look, p = night(1600, 900, PALETTES[palette], seed, lamps);
  if (name === 'fog') for (let i = 0; i < 5; i++) p.fill(rect(0, 420 + i * 90, 1600, 200), { from: [0, 420 + i * 90], to: [0, 620 + i * 90], stops: [[0, '#dfe8f000'], [0.5, '#dfe8f055'], [1, '#dfe8f000']] });
  return p;
};

/** A chapter with episodes has a button for all of them, and one for each. */
const EPISODES = SECTIONS.flatMap(({ id, chapters = [] }) => chapters.filter(({ parts }) => parts).flatMap((one) => Array.from({ length: one.parts.length + 1 }, (_, part) => [`btn_story_select_${id}_0_${one.id}_1${part ? `_subchapter${part}` : ''}`, one, part])));
const HEADERS = [10, ...Object.values(PLACES).flatMap(({ header }) => header ?? [])];

export const PICTURES = {
  ...Object.fromEntries(Object.keys(PLACES).filter((name) => PLACES[name].at).map((name) => [`Story/EndingStill/still_${name}.png`, () => place(name).half()])),
  ...Object.fromEntries(Object.keys(PLACES).map((name) => [`Story/Background/bg_scene_${name}.png`, () => place(name)])),
  ...Object.fromEntries(EPISODES.flatMap(([name, chapter, part]) => [[false, 'off'], [true, 'on']].map(([isPressed, state]) => [`Ui/Story/StorySelect/${name}_${state}.png`, () => episode(chapter, part, isPressed)]))),
  'Ui/Story/bg_limited_story.png': () => night(1600, 900, PALETTES.dusk, 37, 16),
  'Ui/ClassChar/Textures/Story/class_00_story.png': () => shaded(night(760, 150, NIGHT, 31, 5), 0.8),
  'Ui/FlowChart/btn_chapter_on.png': () => lamp(true), 'Ui/FlowChart/btn_chapter_off.png': () => lamp(false), 'Ui/FlowChart/chapter_lock.png': lock,
  ...Object.fromEntries(Object.entries(BEHIND).map(([id, which]) => [`Ui/Background/bg_story_chapterselect_${id}.png`, () => night(1600, 1000, ...which)])),
  ...Object.fromEntries(Object.entries(SHAPES).flatMap(([name, ways]) => Object.keys(ROAD).map((kind) => [`Ui/FlowChart/line_chapter_${name}_${kind}.png`, () => line(ways, kind)]))),
  ...Object.fromEntries([LESSONS, ...SECTIONS].flatMap(({ id }) => [[false, 'off'], [true, 'on']].map(([isPressed, name]) => [`Ui/Story/section_${String(id).padStart(2, '0')}_${name}.png`, () => button(id, isPressed)]))),
  ...Object.fromEntries(SECTIONS.map(({ id }) => [`Ui/Story/SectionSummary/bg_story_section_summary_${String(id).padStart(2, '0')}.png`, () => summary(id)])),
  ...Object.fromEntries(HEADERS.map((id) => [`Ui/Story/ChapterHeader/story_chapter_header_${id}.png`, () => header(id)])),
};
