// Small scenes with cards, decks and packs that explain a screen at the first visit.
import {box} from '../art/matches.mjs';
import {PALETTES} from '../art/scenery.mjs';
import {pack, PACKS} from '../art/shop.mjs';
import {cardOf, stampCard} from '../art/shown_cards.mjs';
import {circle, Picture, polygon, rect, ring, star, xy} from '../lib/draw.mjs';

const GOLD = '#e0b465';
const ETHER = '#d8405e';

/** A card of the game, 168 high at scale 1. isDark: for cards that a tip isn't about. */
function card(p, x, y, turn, name, scale = 1, isDark = false) {
  const place = {x, y, scale, turn};
  p.fill(rect(-60, -80, 120, 160, 14), '#0a0b22', {place, shadow: 14});
  stampCard(p, cardOf(name), {...place, scale: (scale * 168) / 256, shadow: 0});
  if (isDark) p.fill(rect(-62, -83, 124, 166, 12), '#10112e', {place, alpha: 0.72});
}
const drop = (p, x, y, scale) => {
  p.fill('M0 -46C26 -10 34 6 34 20C34 40 18 52 0 52C-18 52 -34 40 -34 20C-34 6 -26 -10 0 -46Z', ETHER, {
    place: {x, y, scale},
    glow: 18,
    glowColor: ETHER,
  });
  p.fill(circle(-12, 22, 7, 12), '#ffd8dc', {place: {x, y, scale}});
};
const arrow = (p, x, y, turn) =>
  p.fill('M-44 -9H10V-30L46 0L10 30V9H-44Z', '#fff0cc', {
    place: {x, y, scale: 1, turn},
    glow: 10,
    glowColor: '#ff9b3d',
  });
/** Draws one picture over another. Transparent parts show the picture below. */
const lay = (p, top, left, up) =>
  p.each((x, y) => {
    const at = ((Math.floor(y) - up) * top.width + Math.floor(x) - left) * 4;
    const isIn = x >= left && x < left + top.width && y >= up && y < up + top.height;
    const [r, g, b, a] = isIn ? top.data.subarray(at, at + 4) : [0, 0, 0, 0];
    return a ? [r / a, g / a, b / a, a] : [0, 0, 0, 0];
  });
const ground = () => {
  const p = new Picture(840, 472);
  p.fill(rect(6, 6, 828, 460, 26), {
    from: [0, 0],
    to: [0, 472],
    stops: [
      [0, '#1d1e4a'],
      [1, '#0f1030'],
    ],
  });
  return p;
};
const tones = [PALETTES.thorn, PALETTES.ember, PALETTES.rune].map(({sky}) => sky[1]);

const CARDS = ['sprite', 'embermoth', 'inkcat', 'fox', 'wings', 'golem', 'dancer', 'tinker'];
/** A deck: a few cards behind the first one, which is CARDS[first]. */
const deck = (p, x, y, first, scale = 1) =>
  xy([-22, -0.16, -6, -0.05, 12, 0.06]).forEach(([by, turn], i) =>
    card(p, x + by * scale, y, turn, CARDS[(first + 6 - 3 * i) % CARDS.length], scale),
  );
const latest = (p, x, y) =>
  p.fill(ring(x, y, 46, 34) + star(x + 40, y - 34, 26, 12, 5), '#fff0cc', {glow: 10, glowColor: GOLD});
const all = (p, x, y) =>
  p.fill(ring(x - 26, y, 34, 22) + ring(x + 26, y, 34, 22), '#fff0cc', {glow: 10, glowColor: GOLD});

/** The coin that stands for pack points and spot points. */
const coin = (p, x, y, r) =>
  p
    .fill(circle(x, y, r), GOLD, {shadow: 12})
    .fill(circle(x, y, r * 0.82), '#fff0cc')
    .fill(star(x, y, r * 0.62, r * 0.24, 4), '#b0743f');

const orb = (p, x, y, r, isWon) => {
  p.fill(circle(x, y, r), isWon ? GOLD : '#5a66a8', {shadow: 12, ...(isWon && {glow: 16, glowColor: '#ff9b3d'})}).fill(
    circle(x, y, r * 0.86),
    isWon ? '#ffb347' : '#232a5c',
  );
  return isWon
    ? p.fill(star(x, y, r * 0.62, r * 0.24, 4), '#fffdeb')
    : p.fill(
        polygon(
          xy([
            x + r * 0.16,
            y - r * 0.56,
            x - r * 0.28,
            y + r * 0.1,
            x - r * 0.02,
            y + r * 0.1,
            x - r * 0.16,
            y + r * 0.56,
            x + r * 0.28,
            y - r * 0.1,
            x + r * 0.02,
            y - r * 0.1,
          ]),
        ),
        '#0f1030',
      );
};

export const PICTURES = {
  'Uilang/FirstTips/tips_challenge': () => {
    // one of two pairs, a deck, a box
    const p = ground();
    xy([96, 130, 186, 130, 96, 342, 186, 342]).forEach(([x, y], i) => card(p, x, y, 0, CARDS[i], 0.66));
    p.fill(rect(40, 56, 202, 148, 12) + rect(46, 62, 190, 136, 8), '#ffe3a0', {
      place: {holes: true},
      glow: 8,
      glowColor: GOLD,
    });
    arrow(p, 298, 236, 0);
    deck(p, 448, 236, 0, 1.1);
    arrow(p, 574, 236, 0);
    return lay(p, box(4, true, 250), 590, 90);
  },
  'Uilang/FirstTips/tips_sealed': () => {
    // packs, a deck, a box
    const p = ground();
    [10001, 10007, 10001].forEach((id, i) =>
      pack(p, {x: 96 + i * 52, y: 236, scale: 0.8, turn: (i - 1) * 0.12, ...PACKS[id]}),
    );
    arrow(p, 310, 236, 0);
    deck(p, 448, 236, 2, 1.1);
    arrow(p, 574, 236, 0);
    return lay(p, box(4, true, 250), 590, 90);
  },
  'Uilang/FirstTips/tips_colosseum': () => {
    // a round leads to one of two groups, and then to the final
    const p = ground();
    const gate = (x, y, tone, size) =>
      p
        .fill(rect(-58, -66, 116, 132, 12), GOLD, {place: {x, y, scale: size}, shadow: 12})
        .fill(circle(0, -8, 42) + rect(-42, -8, 84, 64), tone, {place: {x, y, scale: size}});
    gate(130, 236, tones[2], 1.15);
    arrow(p, 264, 174, -0.5);
    arrow(p, 264, 298, 0.5);
    gate(400, 126, tones[1], 0.95);
    gate(400, 346, tones[0], 0.95);
    arrow(p, 536, 174, 0.5);
    arrow(p, 536, 298, -0.5);
    p.fill(star(690, 236, 96, 38, 8), '#fff0cc', {glow: 24, glowColor: '#ff9b3d'});
    coin(p, 690, 236, 48);
    return p;
  },
  'Uilang/FirstTips/tips_colosseum_final': () => {
    // a row of wins, and the best box
    const p = ground();
    [110, 240, 370].forEach((x, i) =>
      p
        .fill(circle(x, 236, 50), GOLD, {glow: 14 + 4 * i, glowColor: '#ff9b3d'})
        .fill(circle(x, 236, 42), '#3a2c62')
        .fill(star(x, 236, 30, 12, 5), '#fff0cc'),
    );
    arrow(p, 490, 236, 0);
    return lay(p, box(5, true, 250), 560, 90);
  },
  'Uilang/FirstTips/tips_competition': () => {
    // one deck, and many wins
    const p = ground();
    deck(p, 150, 236, 0, 1.2);
    arrow(p, 290, 236, 0);
    for (let i = 0; i < 8; i++) orb(p, 400 + (i % 4) * 108, 168 + (i >> 2) * 136, 44, i < 5);
    return p;
  },
  // The end of the free battles.
  'UiDownload/competition_dialog_0001_win': () => {
    const p = ground();
    p.fill(star(420, 236, 210, 80, 8), '#fff0cc', {glow: 30, glowColor: '#ff9b3d', alpha: 0.5});
    orb(p, 420, 236, 112, true);
    return p;
  },
  'UiDownload/competition_dialog_0001_lose': () => {
    const p = ground();
    orb(p, 420, 236, 112, false);
    return p;
  },
  'Uilang/FirstTips/tips_points': () => {
    // many packs bring a card of the player's choice
    const p = ground();
    [10002, 10001, 10007].forEach((id, i) =>
      pack(p, {x: 104 + i * 60, y: 236, scale: 0.76, turn: (i - 1) * 0.1, ...PACKS[id]}),
    );
    arrow(p, 366, 236, 0);
    coin(p, 470, 236, 46);
    arrow(p, 574, 236, 0);
    card(p, 722, 236, 0.04, 'whale', 1.3);
    return p;
  },
  'Uilang/FirstTips/tips_spot': () => {
    // coins for a lent card
    const p = ground();
    xy([190, 190, 276, 262, 168, 306]).forEach(([x, y], i) => coin(p, x, y, 56 - i * 6));
    arrow(p, 400, 236, 0);
    card(p, 570, 236, -0.05, 'sovereign', 1.35);
    p.fill(circle(700, 120, 46), '#fff0cc', {shadow: 10})
      .fill(circle(700, 120, 38), '#0a0b22')
      .fill(rect(697, 92, 6, 31, 3) + rect(697, 117, 24, 6, 3), '#fff0cc');
    return p;
  },
  'Uilang/FirstTips/tips_battle': () => {
    // two decks, and the winner's reward
    const p = ground();
    deck(p, 180, 260, 0, 1.3);
    deck(p, 660, 260, 1, 1.3);
    p.fill(star(420, 236, 92, 34, 8), '#fff0cc', {glow: 24, glowColor: '#ff9b3d'});
    coin(p, 420, 236, 44);
    return p;
  },
  'Uilang/FirstTips/tips_formats': () => {
    const p = ground();
    latest(p, 220, 112);
    all(p, 620, 112);
    deck(p, 220, 312, 2, 1.1);
    [-120, 0, 120].forEach((by, i) => deck(p, 610 + by, 312, i, 0.78));
    return p;
  },
  'Uilang/FirstTips/tips_decks_1': () => {
    const p = ground();
    [150, 420, 690].forEach((x, i) => deck(p, x, 236, i, i === 1 ? 1.35 : 0.85));
    p.fill(ring(420, 236, 190, 184), '#fff0cc', {glow: 12, glowColor: '#ff9b3d'});
    return p;
  },
  'Uilang/FirstTips/tips_decks_2': () => {
    const p = ground();
    latest(p, 330, 92);
    all(p, 510, 92);
    [170, 670].forEach((x, i) => deck(p, x, 322, i * 2, 1));
    arrow(p, 420, 284, 0);
    arrow(p, 420, 362, Math.PI);
    return p;
  },
  'Uilang/FirstTips/tips_card_create': () => {
    const p = ground();
    card(p, 190, 236, -0.12, 'embermoth', 1.25);
    arrow(p, 390, 190, 0);
    arrow(p, 390, 286, Math.PI);
    drop(p, 600, 180, 1.25);
    drop(p, 700, 280, 0.9);
    drop(p, 540, 316, 0.7);
    return p;
  },
  'Uilang/FirstTips/tips_card_destruct': () => {
    const p = ground();
    p.fill(rect(60, 50, 720, 170, 18), '#0a0b22', {glow: 8, glowColor: GOLD});
    [150, 420, 690].forEach((x, i) => card(p, x, 366, 0, CARDS[i], 0.95));
    card(p, 420, 136, 0.08, CARDS[1], 0.8);
    arrow(p, 300, 236, -Math.PI / 2);
    return p;
  },
  'Uilang/FirstTips/tips_deck_1': () => {
    const p = ground();
    p.fill(rect(60, 50, 720, 170, 18), '#0a0b22', {glow: 8, glowColor: GOLD});
    [150, 270].forEach((x, i) => card(p, x, 136, 0, CARDS[5 - i], 0.8));
    [150, 420, 690].forEach((x, i) => card(p, x, 366, 0, CARDS[i], 0.95));
    card(p, 420, 136, 0.08, CARDS[1], 0.8);
    arrow(p, 300, 246, -Math.PI / 2);
    arrow(p, 560, 246, Math.PI / 2);
    return p;
  },
};
