// The bracket of a tournament: places, the lines between them, and tabs. All of them can stretch.
import {atlasOf, SCALE} from '../art/ui.mjs';
import {circle, down, Picture, polygon, rect, star} from '../lib/draw.mjs';

const px = (units) => Math.round(units * SCALE);

/**
 * From the upper left to the lower right, with a corner near the left edge. The ends are 7 units from the edges,
 * half of `thick` in TournamentCell::UpdateLine.
 */
function line(color, glow) {
  const w = px(48);
  const h = px(48);
  const y = px(7);
  const thick = px(2.4);
  const turn = px(16);
  const p = new Picture(w, h);
  const shape =
    rect(0, y - thick / 2, turn + thick / 2, thick) +
    rect(turn - thick / 2, y - thick / 2, thick, h - 2 * y + thick) +
    rect(turn - thick / 2, h - y - thick / 2, w - turn + thick / 2, thick);
  return {
    picture: p.fill(shape, color, glow ? {glow: px(3), glowColor: glow} : {}),
    border: [px(22), px(13), px(4), px(13)],
  };
}
const plate = ([top, bottom], rim) => {
  const w = px(48);
  const p = new Picture(w, w);
  const shape = (by) => rect(px(2) + by, px(2) + by, w - px(4) - 2 * by, w - px(4) - 2 * by, px(9) - by);
  return {picture: p.fill(shape(0), rim).fill(shape(px(1.4)), down(0, w, top, bottom)), border: Array(4).fill(px(14))};
};
const tab = (side, isOn) => {
  const w = px(60);
  const h = px(40);
  const r = px(18);
  const p = new Picture(w, h);
  const flat = rect(side < 0 ? w / 2 : 0, px(1), w / 2, h - px(2));
  return {
    picture: p.fill(
      rect(px(1), px(1), w - px(2), h - px(2), r) + flat,
      isOn ? down(0, h, '#ffe6ac', '#d99a4e') : down(0, h, '#3a3a70', '#24244e'),
    ),
    border: [px(22), px(4), px(22), px(4)],
  };
};
function crown() {
  const w = px(56);
  const p = new Picture(w, w);
  const m = w / 2;
  const at = (x, y) => [x * w, y * w];
  p.fill(
    polygon([
      at(0.12, 0.74),
      at(0.08, 0.3),
      at(0.32, 0.5),
      at(0.5, 0.16),
      at(0.68, 0.5),
      at(0.92, 0.3),
      at(0.88, 0.74),
    ]),
    down(0, w, '#fff0b8', '#e0a040'),
    {glow: px(4), glowColor: '#ffb04a'},
  );
  return {
    picture: p
      .fill(rect(w * 0.12, w * 0.78, w * 0.76, w * 0.1, px(2)), '#ffe6a0')
      .fill(star(m, w * 0.6, w * 0.1, w * 0.04, 4), '#fffbe8')
      .fill(circle(m, w * 0.15, w * 0.05), '#fffbe8'),
  };
}
const sprites = () => ({
  Line_tournament: line('#7d7fb8'),
  Line_tournament_active: line('#ffd98a', '#ff9a3c'),
  Line_win_tournament: line('#f0b45a'),
  Line_tournament_Final: line('#7d7fb8'),
  Line_win_tournament_Final: line('#f0b45a'),
  place: plate(['#2b2c5c', '#1d1e48'], '#6f6ca8'),
  place_active: plate(['#6a4a34', '#3c2a40'], '#ffd98a'),
  place_win: plate(['#5a4a38', '#38304a'], '#f0b45a'),
  place_lose: plate(['#24244a', '#1a1a3a'], '#4c4c78'),
  place_champion: plate(['#a8762c', '#5a3a3c'], '#ffe6a0'),
  crown: crown(),
  pilltab_02_left_on: tab(-1, true),
  pilltab_02_left_off: tab(-1, false),
  pilltab_02_right_on: tab(1, true),
  pilltab_02_right_off: tab(1, false),
});
export const ATLASES = {
  'app/Atlas/Gathering': () => {
    const {picture, sprites: index} = atlasOf(sprites());
    return {png: picture.png(), index: {texture: 'Atlas/Gathering_image', scale: SCALE, sprites: index}};
  },
};
