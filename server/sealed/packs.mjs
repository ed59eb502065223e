// The packs of a run with sealed decks, the cards that are lent for it, and the page with the drop rates.
import {randomInt} from 'node:crypto';

import {RARITY} from '../base/cards.mjs';
import {languageOf, textIn} from '../base/languages.mjs';
import {chances, PREMIUM} from '../base/odds.mjs';
import {classesPage, classIn, page, ratesOf} from '../base/pages.mjs';
import {releaseOf} from '../base/release.mjs';

const PACKS = 5;
const LENT_CARDS = 4; // two of them are shown when the player chooses a class
const SETS_WITHOUT_PACKS = [10000, 10002]; // the basic cards, and reprints
const WORDS = {
  Eng: {title: 'Drop Rates', pack: (from, to) => (from < to ? `Packs ${from} to ${to}` : `Pack ${to}`)},
  Jpn: {title: '提供割合', pack: (from, to) => (from < to ? `${from}～${to}パック目` : `${to}パック目`)},
};

/** The set of each pack: one of every released set, and the first set for the remaining packs. */
export const setsOfPacks = (server) => {
  const [first, ...others] = releaseOf(server)
    .sets.filter((set) => !SETS_WITHOUT_PACKS.includes(set))
    .sort((a, b) => a - b);
  return [...Array(PACKS - others.length).fill(first), ...others];
};
/** The cards of a class and neutral ones, from these sets. */
export const cardsFrom = ({cards}, classId, sets) =>
  cards().ordinary.filter(({set, clan}) => sets.includes(set) && [0, classId].includes(clan));
/** Different rare cards of a class. At least one is golden, so that the player can keep it without a win. */
export const drawLent = (server, classId) => {
  const all = cardsFrom(server, classId, setsOfPacks(server))
    .filter(({clan, rarity}) => clan === classId && rarity >= RARITY.gold)
    .sort((a, b) => b.rarity - a.rarity || randomInt(3) - 1);
  const golds = all.filter(({rarity}) => rarity === RARITY.gold);
  return [...all.filter(({rarity}) => rarity === RARITY.legendary).slice(0, LENT_CARDS - 1), ...golds]
    .slice(0, LENT_CARDS)
    .map(({id, rarity}) => ({card_id: id, is_phantom: 1, rarity}));
};

/** They depend on the class, so each class has its page. */
export const ratesPage = (server, {url}) => {
  const language = languageOf(url);
  const {title, pack} = textIn(WORDS, language);
  const ofClass = classIn(url, language);
  if (!ofClass) return classesPage(language);
  const {id, name} = ofClass;
  const sets = server.store.change(() => setsOfPacks(server));
  const tables = [...new Set(sets)].map((set) => {
    const places = chances(cardsFrom(server, id, [set]));
    const heading = pack(sets.indexOf(set) + 1, sets.lastIndexOf(set) + 1);
    return `<h2>${heading}</h2>` + ratesOf({places, shining: PREMIUM, names: server.cards().shop.names, language});
  });
  return page(`${title}: ${name}`, `<h1>${name}</h1>${tables.join('')}`, language);
};
