// Leaders at home: seen to the knees, grown up and dressed for the wind, with cards of the game in one hand.
import {blend, circle, Picture, rect, star} from '../lib/draw.mjs';

import {cardArt} from './cards.mjs';
import {FACES} from './faces.mjs';
import {blink, breath} from './leaders.mjs';
import {dragon, whale} from './menu/beings.mjs';
import {realCard, shine} from './menu/stage.mjs';
import {stamp} from './paper.mjs';
import {setting} from './places.mjs';
import {leaderOf} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';
import {WARDROBE} from './wardrobe.mjs';

const GOLD = '#e6bd62';

/** A picture's middle further to the right: another card lies over its left side. */
const shifted = (art, by) => new Picture(art.width, art.height).put(art.part(0, 0, art.width - by, art.height), by, 0);
/** What he has drawn, as the game shows it. */
const hand = () => {
  const scene = (where, palette, draw) => {
    const p = new Picture(384, 512), {finish} = setting(p, where, PALETTES[palette], 7);
    finish();
    draw(p);
    return p;
  };
  return [
    realCard(
        scene(
            'sea night', 'rune',
            (p) => {
              shine(p, 192, 220, 200, '#a8d0ff', 0.6);
              whale(p, {x: 170, y: 236, scale: 0.86, sx: -0.86, sy: 0.86, turn: 0.5});
            }),
        2, [5, 7, 5]),
    realCard(shifted(cardArt({id: 450, clan: 4, art: 'beast flame wide ahead / pass fire near'}), 76), 2, [5, 5, 7]),
    realCard(
        scene(
            'pass fire', 'ember',
            (p) => {
              shine(p, 192, 200, 220, '#ffc060', 0.7);
              dragon(p, 200, 250, 1, {skin: '#d8452f', belly: '#ffd08a', wing: '#f0863a'});
            }),
        3, [7, 7, 5]),
  ];
};
/** Held as a fan, with a golden light around. */
const fan = (picture, {x, y, turn, scale}) => {
  const cards = hand();
  for (const [i, lean, off] of [[0, -0.58, -14], [1, 0.46, 12], [2, -0.06, 0]]) {
    const angle = turn + lean, far = 54 * scale;
    const at = {x: x + off * scale + Math.sin(angle) * far, y: y - Math.cos(angle) * far - 8 * scale, turn: angle};
    picture.fill(
        rect(-39, -51.5, 78, 103, 7), GOLD,
        {place: {...at, scale}, shadow: 8 * scale, glow: 13 * scale, glowColor: '#ffb04a'});
    stamp(picture, cards[i], {...at, scale: 74 * scale / cards[i].width, shadow: 0});
  }
};

const both = (draw) => [-1, 1].forEach(draw);
/** A cloak that the wind takes to the right. */
const cloak = (cut, c) => {
  cut('M-48 -24C-70 40 -84 130 -96 250H96C112 210 146 176 176 100C142 112 114 88 96 50C84 20 70 -10 44 -26Z', c.dark,
      {shadow: 12});
  cut('M40 -10C62 20 76 60 100 84C122 106 146 112 164 108C140 160 108 200 92 240L40 250Z', blend(c.dark, c.middle, 0.6),
      {shadow: 0});
  cut('M44 -26C70 -10 84 20 96 50C114 88 142 112 176 100L173 107C138 116 110 92 92 53C80 22 66 -6 42 -20Z', GOLD,
      {shadow: 3});
};
/** A bodice with an open neck, a belt, and a skirt of long leaves. */
const gown = (palette) => (cut, c) => {
  cut('M-42 50C-56 110 -86 190 -104 270H104C86 190 56 110 42 50Z', c.dark, {shadow: 10});
  const leaf = (x, lean, long, tone) => {
    const at = [x, 46], way = {at, turn: lean};
    cut(`M-15 0C-30 50 -30 ${long - 60} 0 ${long}C30 ${long - 60} 30 50 15 0Z`, tone, {...way, shadow: 7});
    cut(`M-1.4 8H1.4L0.6 ${long - 22}H-0.6Z`, blend(tone, '#fff0b0', 0.5), {...way, shadow: 0, alpha: 0.7});
  };
  const pale = blend(c.middle, c.light, 0.3);
  for (const [x, lean, long, tone] of [
           [36, -0.42, 190, c.middle], [-36, 0.42, 190, c.middle], [24, -0.22, 210, pale], [-24, 0.22, 210, pale],
           [0, 0, 226, c.light]])
    leaf(x, lean, long, tone);
  cut('M-12 -96H12L14 -68C18 -62 28 -60 38 -58L0 -10L-38 -58C-28 -60 -18 -62 -14 -68Z', blend(c.skin, '#8a3a4a', 0.08),
      {shadow: 0});
  cut('M-12 -90H12L13 -72C4 -64 -6 -64 -13 -74Z', blend(c.skin, '#7a2a4a', 0.5), {shadow: 0, alpha: 0.5});
  cut('M-34 -60C-52 -56 -64 -46 -66 -30C-60 -8 -54 6 -48 22C-43 36 -41 44 -43 56H43C41 44 43 36 48 22C54 6 60 -8 66 -30C64 -46 52 -56 34 -60L0 -14Z',
      c.middle, {shadow: 9});
  cut('M-18 -38L0 -14L18 -38L24 56H-24Z', c.light, {shadow: 4});
  WARDROBE[palette].trim(cut, c);
  both((s) => cut(`M${s * 34} -62L0 -16L0 0L${s * 46} -54Z`, c.accent, {shadow: 5}));
  cut('M-46 40C-16 50 16 50 46 40L48 57C16 68 -16 68 -48 57Z', blend(c.accent, '#3a1420', 0.35), {shadow: 6});
  cut(circle(0, 55, 13), GOLD, {shadow: 4});
  cut(star(0, 55, 9, 3.4, 4), c.accent, {shadow: 0});
  cut(circle(0, -10, 10), '#ffe7a8', {glow: 9, glowColor: c.accent});
  cut(star(0, -10, 7.5, 3, 4), c.accent, {shadow: 0});
};
/** Hair that stands out from the moon. */
const HAIRS = {
  1: '#b2c95c'
};
const LOCKS =
    'M-50 -36C-58 -100 58 -100 52 -36C60 10 78 44 112 66C100 76 84 76 72 72C84 92 104 104 122 106C100 124 66 118 46 96C50 116 60 130 72 140C40 138 18 112 10 76H-24C-28 100 -42 122 -60 130C-54 110 -56 96 -60 84C-68 60 -64 6 -50 -36Z';

/** Leader `id` at home. lit: as a puppet's pose has it. */
export const hostOf = (id) => {
  const leader = leaderOf(id);
  return {
    ...leader,
    ...(HAIRS[id] && {hair: HAIRS[id]}),
    build: {head: 1.17, neck: 126, shoulder: 60},
    ...(['wild', 'long'].includes(leader.cut) && {locks: LOCKS}),
    behind: cloak,
    dress: gown(leader.palette),
    cards: fan,
    rests: 'merry',
    turned: [-5, 1],
    tilt: -0.1,
    rest: {...leader.rest, free: {turn: 0.36}, bend: {turn: 2.2}, palm: {turn: -2.76}}
  };
};
/** The parts of one who has one face only. */
export const isSeenAtHome = (name) => {
  const [kind, look] = name.split('_');
  return kind !== 'hem' && (!look || FACES.skin_01.includes(look));
};
/** There he looks out over his land, and shows his cards now and then. */
export function atHome() {
  const length = 14, [wave, end] = [8, 10.4];
  const rest = (value, ...acts) => [[0, value], ...acts, [length, value]];
  const moved = (value, ...acts) => rest(value, [wave, value], ...acts, [end, value]);
  const {body, hair, hat} = breath(length / 4),
                     often = (keys) => [0, 1, 2, 3].flatMap(
                         (n) => keys.slice(n ? 1 : 0).map(
                             ([t, v]) => [Math.round((t + n * length / 4) * 1000) / 1000, v]));
  const each = (part) => Object.fromEntries(Object.entries(part).map(([value, keys]) => [value, often(keys)]));
  const idle = {
    length,
    loop: true,
    parts: {
      body: {...each(body), turn: rest(2, [3, 3], [6, 1], [wave, 2], [end, 3])},
      hair: each(hair),
      hat: each(hat),
      wings: {turn: rest(0, [3.5, 2.4], [7, -0.8], [10.5, 2])},
      head: {turn: rest(4, [2.4, 7], [4.6, 6], [6, -2], [wave + 0.4, -5], [end, 3])},
      eyes: {scaleY: blink(1.6, 4.9, 5.2, 7.4, 11.3, 13)},
      arm: {turn: rest(0, [3.5, 3], [7, -1], [10.5, 3])},
      free: {turn: moved(0, [wave + 0.5, -16], [end - 0.5, -14])},
      bend: {turn: moved(0, [wave + 0.5, 10], [wave + 1, 24], [wave + 1.5, 10], [end - 0.5, 16])},
      palm: {turn: moved(0, [wave + 0.5, 8], [wave + 1, -14], [wave + 1.5, 8], [end - 0.5, -4])}
    }
  };
  return {idle};
}
