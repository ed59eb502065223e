// Some cards of the game, for pictures that show cards. Only their scenes are imported, so that a change to another card
// doesn't draw all these pictures again.
import {circle, xy} from '../lib/draw.mjs';

import {mounted, ROOM} from './card_frames.mjs';
import flagshipEverAfter from './card_scenes/bannerguard/flagship_ever_after.mjs';
import sovereignOfTheRedBanner from './card_scenes/bannerguard/sovereign_of_the_red_banner.mjs';
import engineOfTheTides from './card_scenes/cogwrought/engine_of_the_tides.mjs';
import furnaceOfOddsAndEnds from './card_scenes/cogwrought/furnace_of_odds_and_ends.mjs';
import patchworkColossus from './card_scenes/cogwrought/patchwork_colossus.mjs';
import submarineNumberNine from './card_scenes/cogwrought/submarine_number_nine.mjs';
import tinFox from './card_scenes/cogwrought/tin_fox.mjs';
import ballroomBear from './card_scenes/duskborn/ballroom_bear.mjs';
import cellarCat from './card_scenes/duskborn/cellar_cat.mjs';
import hostessOfTheLastBall from './card_scenes/duskborn/hostess_of_the_last_ball.mjs';
import shipsOtherCat from './card_scenes/duskborn/ships_other_cat.mjs';
import bearOfTheHighPass from './card_scenes/emberclaw/bear_of_the_high_pass.mjs';
import grandmotherTyphoon from './card_scenes/emberclaw/grandmother_typhoon.mjs';
import scaleMoth from './card_scenes/emberclaw/scale_moth.mjs';
import weatherstoneColossus from './card_scenes/emberclaw/weatherstone_colossus.mjs';
import mothOfTheLastInn from './card_scenes/gravebell/moth_of_the_last_inn.mjs';
import seralineHeraldOfDawn from './card_scenes/lumenary/seraline_herald_of_dawn.mjs';
import emberMoth from './card_scenes/neutral/ember_moth.mjs';
import oneWhoAnswers from './card_scenes/neutral/one_who_answers.mjs';
import sheWhoLitTheFirstLantern from './card_scenes/neutral/she_who_lit_the_first_lantern.mjs';
import whaleOfTheNightSky from './card_scenes/neutral/whale_of_the_night_sky.mjs';
import glassGolem from './card_scenes/runewright/glass_golem.mjs';
import inkCat from './card_scenes/runewright/ink_cat.mjs';
import professorOfEightPens from './card_scenes/runewright/professor_of_eight_pens.mjs';
import weaverOfConstellations from './card_scenes/runewright/weaver_of_constellations.mjs';
import countingFox from './card_scenes/thornkin/counting_fox.mjs';
import queenOfSmallDoors from './card_scenes/thornkin/queen_of_small_doors.mjs';
import threeWishSprite from './card_scenes/thornkin/three_wish_sprite.mjs';
import {stamp} from './paper.mjs';

const SIX =
  'M0.36 -0.74L0.26 -0.5C-0.06 -0.62 -0.26 -0.4 -0.26 -0.1C0 -0.34 0.54 -0.24 0.54 0.28C0.54 0.98 -0.54 1.02 -0.54 0.1C-0.54 -0.7 -0.04 -0.92 0.36 -0.74Z' +
  circle(0, 0.3, 0.23, 0.27);
const DIGITS = {
  // strokes in a box of 1 x 1.6
  1: 'M-0.3 -0.45L0.05 -0.8H0.25V0.8H-0.02V-0.42L-0.2 -0.25Z',
  2: 'M-0.5 -0.35C-0.5 -1 0.5 -1 0.5 -0.35C0.5 0 0.1 0.2 -0.12 0.54H0.5V0.8H-0.52V0.56C-0.3 0.1 0.22 -0.02 0.22 -0.36C0.22 -0.62 -0.2 -0.62 -0.22 -0.35Z',
  3: 'M-0.48 -0.56C-0.3 -0.9 0.46 -0.92 0.46 -0.4C0.46 -0.16 0.3 -0.04 0.16 0C0.36 0.04 0.52 0.18 0.52 0.4C0.52 0.96 -0.36 0.94 -0.52 0.5L-0.28 0.38C-0.18 0.64 0.24 0.64 0.24 0.36C0.24 0.16 0.06 0.12 -0.16 0.12V-0.14C0.06 -0.14 0.2 -0.2 0.2 -0.38C0.2 -0.62 -0.16 -0.62 -0.26 -0.42Z',
  4: 'M0.06 -0.8H0.34V0.22H0.54V0.46H0.34V0.8H0.07V0.46H-0.54V0.24ZM0.07 -0.4L-0.24 0.22H0.07Z',
  5: 'M-0.42 -0.8H0.44V-0.54H-0.16V-0.22C0.2 -0.36 0.52 -0.1 0.52 0.24C0.52 0.98 -0.46 1 -0.52 0.4H-0.24C-0.2 0.64 0.24 0.64 0.24 0.26C0.24 -0.06 -0.08 -0.08 -0.2 0.08L-0.42 0Z',
  6: SIX,
  7: 'M-0.5 -0.8H0.52V-0.58L0.04 0.8H-0.26L0.2 -0.52H-0.5Z',
  8:
    'M0 -0.84C0.5 -0.84 0.6 -0.24 0.24 -0.05C0.7 0.14 0.62 0.84 0 0.84C-0.62 0.84 -0.7 0.14 -0.24 -0.05C-0.6 -0.24 -0.5 -0.84 0 -0.84Z' +
    circle(0, -0.42, 0.17, 0.19) +
    circle(0, 0.4, 0.25, 0.23),
  9: SIX.replace(/-?[\d.]+/g, (n) => String(-n)),
};
/** The same as framed, but twice as large */
export function framedLarge(art, rarity, numbers) {
  const {width: w, height: h} = art;
  const p = mounted(art, rarity);
  xy([48, 48, 48, h - 48, w - 48, h - 48]).forEach(([x, y], i) => {
    const place = {x: x + ROOM[0], y: y + ROOM[1], scale: 30, holes: true};
    p.fill(DIGITS[numbers[i]], '#fffaf0', {place, shadow: 4});
  });
  return Object.assign(p, {room: ROOM.map((size) => size + 12)});
}
/** A card as the game shows it, with room for the ornaments of its frame. numbers: cost, attack and defense. */
export function framed(...card) {
  const large = framedLarge(...card);
  return Object.assign(large.half(), {room: large.room.map((size) => size / 2)});
}

// Id, scene, rarity; cost, attack and defense. These repeat the rows in content/cards/cards_0.csv and so on. No test
// compares them.
const CARDS = {
  golem: [101311020, glassGolem, 0, [4, 4, 3]],
  colossus: [101411060, weatherstoneColossus, 2, [6, 4, 5]],
  moth: [102511010, mothOfTheLastInn, 0, [1, 1, 1]],
  dancer: [101611030, ballroomBear, 0, [3, 1, 6]],
  cat: [101611050, cellarCat, 0, [2, 2, 1]],
  sailor: [107611010, shipsOtherCat, 0, [1, 2, 1]],
  tinker: [101811070, tinFox, 0, [2, 2, 3]],
  furnace: [101811040, furnaceOfOddsAndEnds, 2, [5, 5, 5]],
  doll: [900811070, patchworkColossus, 0, [5, 4, 5]],
  professor: [107341010, professorOfEightPens, 3, [9, 5, 6]],
  fox: [101111020, countingFox, 0, [2, 2, 3]],
  bear: [102421010, bearOfTheHighPass, 1, [5, 5, 5]],
  submarine: [107831010, submarineNumberNine, 2, [6, 4, 5]],
  wings: [101411050, scaleMoth, 1, [5, 4, 4]],
  whale: [101041010, whaleOfTheNightSky, 3, [8, 7, 7]],
  sprite: [101111030, threeWishSprite, 2, [5, 5, 5]],
  inkcat: [101311010, inkCat, 0, [2, 2, 1]],
  sovereign: [101241010, sovereignOfTheRedBanner, 3, [8, 5, 6]],
  embermoth: [107011020, emberMoth, 0, [2, 1, 1]],
  lamplighter: [102041010, sheWhoLitTheFirstLantern, 3, [8, 6, 7]],
  eye: [107041010, oneWhoAnswers, 3, [9, 7, 8]],
  flagship: [107241010, flagshipEverAfter, 3, [8, 5, 6]],
  herald: [101741010, seralineHeraldOfDawn, 3, [9, 6, 7]],
  typhoon: [107441010, grandmotherTyphoon, 3, [10, 9, 8]],
  weaver: [101341010, weaverOfConstellations, 3, [10, 5, 5]],
  queen: [101111060, queenOfSmallDoors, 3, [7, 6, 6]],
  hostess: [101611070, hostessOfTheLastBall, 3, [10, 7, 7]],
  engine: [107841010, engineOfTheTides, 3, [9, 6, 6]],
};
/** What is painted on one of these cards, without its frame. */
export const artOf = (name) => CARDS[name][1].art({id: CARDS[name][0]});
const drawn = {};
export const cardOf = (name) => (drawn[name] ??= framed(artOf(name), ...CARDS[name].slice(2)));
/** The same as stamp in paper.mjs, but smooth at any size. */
export const stampCard = (p, sheet, {scale, ...place}) =>
  scale <= 0.5 ? stampCard(p, sheet.half(), {...place, scale: scale * 2}) : stamp(p, sheet, {...place, scale});
