// Pictures for quests: a road under lanterns at night, wooden boards and notes of paper. The boss rush has a stone
// staircase.
import {leaderStrip} from '../art/decks.mjs';
import {leader} from '../art/goods.mjs';
import {arenaSprites} from '../art/matches.mjs';
import {lantern, PALETTES, ridge, sky} from '../art/scenery.mjs';
import {atlasOf, SCALE, sprites} from '../art/ui.mjs';
import {blend, circle, color, down, mix, Picture, random, rect, star, xy} from '../lib/draw.mjs';

const W = 1280;
const H = 720;
const two = (n) => String(n).padStart(2, '0');

// ---- backgrounds
const glowing = (p, places) => {
  for (const [x, y, size, tilt] of places) lantern(p, x, y, size, PALETTES.banner, tilt);
  return p;
};
const line = (p, [x0, y0], [x1, y1], sag) =>
  p.fill(
    `M${x0} ${y0}Q${(x0 + x1) / 2} ${(y0 + y1) / 2 + sag} ${x1} ${y1}L${x1} ${y1 + 3}` +
      `Q${(x0 + x1) / 2} ${(y0 + y1) / 2 + sag + 3} ${x0} ${y0 + 3}Z`,
    '#1a0f1e',
    {alpha: 0.8},
  );
function road() {
  const p = new Picture(W, H);
  sky(
    p,
    {sky: ['#140f2e', '#4a2a54', '#e08a62'], light: '#ffe6b8'},
    {seed: 31, moon: [930, 250, 128], stars: 160, clouds: 0.7, horizon: 0.9},
  );
  ridge(p, down(360, 620, '#8a4a5c', '#4a2444'), {seed: 5, base: 0.82, height: 0.26, rough: 0.8, shadow: 16});
  ridge(p, down(430, 660, '#5c2e44', '#2c1530'), {
    seed: 14,
    base: 0.9,
    height: 0.22,
    rough: 0.5,
    shadow: 18,
    trees: 16,
  });
  p.fill(
    'M760 720C800 640 940 600 900 560C880 536 930 524 960 516C950 530 916 540 936 560C990 610 1060 650 1120 720Z',
    down(510, 720, '#f0b87a', '#8a4a3c'),
    {shadow: 8, alpha: 0.8},
  );
  ridge(p, down(560, 720, '#3a1c2e', '#170a1a'), {
    seed: 23,
    base: 1.02,
    height: 0.16,
    rough: 0.3,
    shadow: 24,
    trees: 8,
  });
  line(p, [560, 60], [1300, 96], 90);
  return glowing(p, [
    [640, 118, 46, 0.05],
    [772, 150, 54, -0.03],
    [1040, 172, 58, 0.04],
    [1182, 152, 48, -0.04],
    [866, 610, 30, 0],
    [1010, 640, 36, 0],
  ]);
}
function stair() {
  const p = new Picture(W, H);
  const next = random(6);
  sky(
    p,
    {sky: ['#1a0918', '#5c1c34', '#e8704a'], light: '#ffd9a8'},
    {seed: 40, moon: [640, 236, 150], stars: 90, clouds: 0.9, horizon: 0.86},
  );
  for (let i = 7; i >= 0; i--) {
    const y = 700 - i * 44;
    const w = 1500 - i * 130;
    p.fill(
      rect(640 - w / 2, y, w, 60, 4),
      down(y, y + 56, blend('#8a5a4c', '#3a1a28', i / 9), blend('#3c1c26', '#1c0c1a', i / 9)),
      {shadow: 12},
    );
    for (let k = 0; k < 9; k++) p.fill(rect(640 - w / 2 + next() * w, y + 6, 2, 44), '#1a0c16', {alpha: 0.5});
  }
  for (const side of [-1, 1]) {
    for (let i = 0; i < 3; i++) {
      const x = 640 + side * (560 - i * 120);
      const y = 640 - i * 120;
      const s = 1 - i * 0.22;
      p.fill(
        rect(x - 24 * s, y - 330 * s, 48 * s, 340 * s, 4),
        {
          from: [x - 24 * s, 0],
          to: [x + 24 * s, 0],
          stops: [
            [0, '#6a3c3c'],
            [0.5, '#8f5c4c'],
            [1, '#321820'],
          ],
        },
        {shadow: 16},
      );
      p.fill(rect(x - 34 * s, y - 344 * s, 68 * s, 18 * s, 3), '#a87458', {shadow: 8});
      lantern(p, x, y - 388 * s, 72 * s, PALETTES.ember);
    }
  }
  return p;
}

// ---- the common sprites, made of wood and paper
const WOOD = ['#1c0e14', '#5a3428', '#c9946a'];
const EVENING = ['#160a1c', '#43204a', '#84486a'];
const FACES = {'01': '#dcbf9f', '02': '#fff4dc', '03': '#ffe4a8', '04': '#f6b8a4'};
const light = (r, g, b) => 0.3 * r + 0.55 * g + 0.15 * b;
function stain(picture, paint) {
  const {data} = picture;
  for (let i = 0; i < data.length; i += 4) {
    const a = data[i + 3];
    if (a <= 0.01) continue;
    const [r, g, b] = [data[i] / a, data[i + 1] / a, data[i + 2] / a];
    const made = paint(r, g, b);
    if (made) for (let c = 0; c < 3; c++) data[i + c] = made[c] * a;
  }
  return picture;
}
/** Turns blue night into wood, or into the evening behind a window's hills. Gold stays gold. */
const stained = (tones) => {
  const [dark, middle, bright] = tones.map(color);
  return (r, g, b) => {
    if (b < r * 0.96) return undefined;
    const t = Math.min(1, light(r, g, b) * 2.4);
    return t < 0.5 ? mix(dark, middle, t * 2) : mix(middle, bright, t * 2 - 1);
  };
};
const asWood = stained(WOOD);
const asEvening = stained(EVENING);
/** A button's face is paper, with a dark edge. */
const asPaper = (number, isPressed) => {
  const face = color(FACES[number]);
  const edge = color('#4a2620');
  const full = {'01': 0.42, '02': 0.5, '03': 0.68, '04': 0.5}[number] * (isPressed ? 1.15 : 1);
  return (r, g, b) => mix(edge, face, Math.max(0, Math.min(1, (light(r, g, b) - 0.1) / (full - 0.14))));
};
const STAINED = /^(window|panel|input|bar|btn_tab|btn_gacha|btn_unlimited|btn_prerotation|btn_close|gauge_gray)/;
const dressed = () =>
  Object.fromEntries(
    Object.entries({...sprites(), ...arenaSprites()}).flatMap(([name, sprite]) => {
      const [, number, state] = /^btn_common_(\d\d)_\w+_(on|off)$/.exec(name) ?? [];
      if (number) {
        const {width: w, height: h} = sprite.picture;
        const line = (by) => rect(by, by, w - 2 * by, h - 2 * by - 8, 26 - by);
        stain(sprite.picture, asPaper(number, state === 'on')).fill(line(14) + line(16), '#b98645', {
          place: {holes: true},
          alpha: 0.75,
        });
        return [[name, sprite]];
      }
      return STAINED.test(name)
        ? [[name, {...sprite, picture: stain(sprite.picture, name === 'window' ? asEvening : asWood)}]]
        : [];
    }),
  );

// ---- icons
const sign = (make, size = 64) => {
  const picture = new Picture(size, size);
  make(picture, size);
  return {picture};
};
const pointUp = (count) =>
  sign((p, w) => {
    p.fill(circle(w / 2, w / 2, w * 0.44), '#f6d08a', {shadow: 5}).fill(
      circle(w / 2, w / 2, w * 0.39),
      down(8, 56, blend('#8a4a3c', '#e8893c', count / 3), blend('#3a1c26', '#a83c2c', count / 3)),
    );
    for (let i = 0; i < 3; i++)
      p.fill(
        `M${w / 2 - 13} ${w * 0.66 - i * 12}L${w / 2} ${w * 0.5 - i * 12}` +
          `L${w / 2 + 13} ${w * 0.66 - i * 12}L${w / 2 + 13} ${w * 0.76 - i * 12}` +
          `L${w / 2} ${w * 0.6 - i * 12}L${w / 2 - 13} ${w * 0.76 - i * 12}Z`,
        i < count ? '#fff3c8' : '#5c3430',
        i < count ? {glow: 4, glowColor: '#ffb347'} : {},
      );
  }, 88);
const own = () => ({
  achievement_star_01: sign((p, w) =>
    p
      .fill(star(w / 2, w / 2, w * 0.44, w * 0.2, 5), '#2c141c', {shadow: 3})
      .fill(star(w / 2, w / 2, w * 0.32, w * 0.15, 5), '#6a4238'),
  ),
  achievement_star_02: sign((p, w) =>
    p
      .fill(star(w / 2, w / 2, w * 0.44, w * 0.2, 5), '#ffe9a8', {glow: 5, glowColor: '#ff9b3d'})
      .fill(star(w / 2, w / 2, w * 0.32, w * 0.15, 5), down(10, 54, '#fffbe0', '#ffbf4a')),
  ),
  heart: sign(
    (p, w) =>
      p
        .fill('M44 78C16 58 8 44 8 30C8 14 30 6 44 24C58 6 80 14 80 30C80 44 72 58 44 78Z', '#f6d08a', {shadow: 5})
        .fill(
          'M44 71C20 54 14 42 14 31C14 18 32 12 44 32C56 12 74 18 74 31C74 42 68 54 44 71Z',
          down(12, 72, '#f2806a', '#a82a3c'),
        )
        .fill('M22 30C22 22 30 18 35 22C28 24 25 30 25 36Z', '#ffffff', {
          alpha: 0.5,
          place: {x: 0, y: 0, scale: w / 88},
        }),
    88,
  ),
  ...Object.fromEntries([0, 1, 2, 3].map((count) => [`point_up_0${count + 1}`, pointUp(count)])),
});

// ---- opponents: [leader, class]
const WIDE = xy([500021, 1, 500022, 2, 500024, 4, 500011, 3, 500026, 6, 500028, 8, 500008, 7, 5, 5]);
const wide = (id, clan) => () => leaderStrip(id, clan, [807, 256], 80, 135);
const thumbnail = (name) => `Ui/ClassChar/Textures/WideThumbnail/chara_select_thumbnail_wide_class_${name}.png`;
const full = (name) => `Ui/ClassChar/Textures/Base/class_${name}_base.png`;
export const PICTURES = {
  'Ui/Background/bg_quest.png': road,
  'Ui/Background/bg_boss_rush.png': stair,
  ...Object.fromEntries(WIDE.map(([id, clan]) => [thumbnail(two(id)), wide(id, clan)])),
  [thumbnail('boss_rush')]: wide(500010, 6),
  [full('boss_rush')]: () => leader(500010, 6),
  [thumbnail('event_story')]: wide(7, 7),
  [full('event_story')]: () => leader(7, 7),
  ...Object.fromEntries(
    xy([500002, 2, 500010, 6]).map(([id, clan]) => [
      `Ui/ClassChar/Textures/SkinThumbnail/class_skin_${id}.png`,
      () => leader(id, clan, 240, 300),
    ]),
  ),
};
export const ATLASES = {
  'app/Atlas/Quest': () => {
    const {picture, sprites: index} = atlasOf({...dressed(), ...own()});
    return {png: picture.png(), index: {texture: 'Atlas/Quest_image', scale: SCALE, sprites: index}};
  },
};
